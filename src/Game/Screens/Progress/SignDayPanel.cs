namespace Marivos;

public sealed class SignDayPanelExecutor() : DialogExecutor(EUILayer.top, typeof(SignDayPanel))
{
    public override bool Escape() => InvokeUnlessGuided(SignDayPanel.InvokeHidePanel);
}

/// <summary>The week of the captain's log, and the button that signs today.</summary>
public sealed class SignDayPanel : DailyPanel, IShowsToday
{
    public const int InvokeHidePanel = 0;
    public const int SmallCardCont = SignDayManager.Days - 1;

    public required SlabButton SignBtn { get; init; }
    public required Box SignBtnTagTips { get; init; }

    /// <summary>By day; the last is the big one.</summary>
    public required IReadOnlyList<SignDayItem> signDayItemDic { get; init; }

    private SignDayManager Book => field ??= Get<SignDayManager>();

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        CloseBtn.Clicked += ClosePanel;
        SignBtn.OnClick(Sign);
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == InvokeHidePanel)
            ClosePanel();
    }

    public void BeginDay() => UpdatePanel();

    protected override void UpdatePanel()
    {
        base.UpdatePanel();
        foreach ((int day, SignDayItem card) in signDayItemDic.Index())
            card.Init(day);
        SignBtn.Glints = SignBtnTagTips.Active = Book.IsCanSign;
        SignBtn.Tone = Book.IsCanSign ? Theme.Yellow : Theme.Grey;
        SignBtn.Caption.Label.Key = Book.IsCanSign ? R.Strings.Task_button_receive : R.Strings.Portrait_button_completed;
    }

    private void Sign()
    {
        if (!Book.IsCanSign)
        {
            Get<ToastUIExecutor>().Say(R.Strings.Turntable_des_tomorrow);
            return;
        }
        bool endsTheWeek = signDayItemDic[Book.GetSignSaveData.SignDayIndex].IsBigItem;
        Paid = new GetRewardInfo
        {
            Type = GetRewardPanelType.SignDay,
            IsEveryday = !endsTheWeek,
            CanWatchAD = Book.GetBagGiftBySaveData().Enable,
        };
        foreach (GiftSignInfo gift in Book.GetGiftBagListInfo() ?? [])
            if (Pay(gift.Type, gift.num, AddPropertyType.SignDay) is { } line)
                Paid.RewardInfos.Add(line);
        Book.AddSignDay();
        Get<MainUIExecutor>().RefreshSignDayBtn();
        ClosePanel();
    }
}

/// <summary>One day of the week.</summary>
public sealed class SignDayItem : Box
{
    private int _mineIndex;

    public required Label ItemTitle { get; init; }
    public required Icon ItemIcon { get; init; }
    public required Plate selfBg { get; init; }
    public required Box RewardContentObj { get; init; }
    public required Func<SignSmallRewardItem> RewardItem { get; init; }
    public required Box Ring { get; init; }
    public required Box alreadyGet { get; init; }
    public bool IsBigItem { get; init; }

    public SignDayItemState MineState => Book.GetSignDayItemState(_mineIndex);
    public int CurDayIndex => _mineIndex + 1;

    private SignDayManager Book => field ??= Get<SignDayManager>();

    public void Init(int itemIndex)
    {
        _mineIndex = itemIndex;
        if (!IsBigItem)
            ItemIcon.Shows = Book.GetGiftBagByIndex(itemIndex)?.Icon;
        foreach (Node chip in RewardContentObj.Children.ToArray())
            chip.Destroy();
        foreach (GiftSignInfo gift in Book.GetGiftBagListInfo(itemIndex) ?? [])
        {
            SignSmallRewardItem chip = RewardItem();
            RewardContentObj.Add(chip);
            chip.Init(gift.Type, gift.num);
        }
        RefreshUI();
    }

    public void RefreshUI()
    {
        SignDayItemState state = MineState;
        bool signed = state is SignDayItemState.Overed or SignDayItemState.OveredToday;
        if (state is SignDayItemState.Enable or SignDayItemState.OveredToday)
            ItemTitle.Say(R.Strings.Signin_des_today);
        else
            ItemTitle.Say(R.Strings.Signin_des_days, CurDayIndex);
        Ring.Active = state == SignDayItemState.Enable;
        alreadyGet.Active = signed;
        RewardContentObj.Active = !signed;
        selfBg.Tone =
            signed ? Theme.Green
            : Ring.Active ? Theme.Yellow
            : Theme.Blue;
        ItemTitle.Outline = selfBg.Tone.Contour;
        ItemIcon.Alpha = signed ? 0.45f : 1;
    }
}

public sealed class SignSmallRewardItem : Box
{
    public required Amount View { get; init; }

    public void Init(GoodsType type, int num) => View.Show(Utils.GetSmallIconSpriteName(type), $"x{num}");
}

/// <summary>The way to the log on the main screen.</summary>
public sealed class SignDayBtn : Sticker
{
    public void Refresh() => Dot.Active = Get<SignDayManager>().IsCanSign;
}
