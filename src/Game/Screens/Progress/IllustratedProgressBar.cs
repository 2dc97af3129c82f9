namespace Marivos;

/// <summary>How full a page is, a chest at every mark, and the one button that takes what waits in them.</summary>
public sealed class IllustratedProgressBar : Box
{
    public enum GetAllGiftBtnState
    {
        Disable = 1,
        Enable,
        AlreadyGetAll,
    }

    public const float DefaultBarWidth = 1007;

    private readonly List<IllustratedProgressBarBtn> _chests = [];
    private IllustratedType _curShowType;
    private ProgressBarData _progressBarData = null!;

    public required Icon Emblem { get; init; }
    public required Box progressBg { get; init; }
    public required Bar progressBarImage { get; init; }
    public required Label tmpCurValue { get; init; }
    public required Func<bool, IllustratedProgressBarBtn> barBtnObj { get; init; }
    public required SlabButton getAllGiftBtn { get; init; }
    public required Box GetAllGiftBtnRedPoint { get; init; }

    public GetAllGiftBtnState giftBtnCurState =>
        Gifts.Exists(gift => gift.Waits) ? GetAllGiftBtnState.Enable
        : Gifts.TrueForAll(gift => gift.isPickUped) ? GetAllGiftBtnState.AlreadyGetAll
        : GetAllGiftBtnState.Disable;

    private CollectIllustratedManager Album => field ??= Get<CollectIllustratedManager>();
    private List<ProgressBarGift> Gifts => _progressBarData.progressBarGifts;

    public void Init(IllustratedType type)
    {
        _curShowType = type;
        Emblem.Shows = type switch
        {
            IllustratedType.Person => "guests",
            IllustratedType.Port => "pin",
            _ => "camera",
        };
        getAllGiftBtn.OnClick(OnClickGetAllGifBtn);
        RefreshMineUi(true);
    }

    public void RefreshMineUi(bool isInit)
    {
        _progressBarData = Album.GetRefreshProgressBarDataByType(_curShowType);
        tmpCurValue.Text = $"{_progressBarData.curReachedNum}";
        progressBarImage.Glide(_progressBarData.progressPercent, 0.7f);
        foreach ((int place, ProgressBarGift gift) in Gifts.Index())
        {
            if (isInit)
            {
                _chests.Add(barBtnObj(place == Gifts.Count - 1));
                progressBg.Add(_chests[place]);
                _chests[place].Init(gift);
            }
            _chests[place].RefreshProgressBtn(_progressBarData.curReachedNum);
        }
        RefreshGetAllGiftBtn();
    }

    public void RefreshGetAllGiftBtn()
    {
        bool waits = giftBtnCurState == GetAllGiftBtnState.Enable;
        bool allTaken = giftBtnCurState == GetAllGiftBtnState.AlreadyGetAll;
        GetAllGiftBtnRedPoint.Active = getAllGiftBtn.Glints = waits;
        getAllGiftBtn.Tone = waits ? Theme.Yellow : Theme.Grey;
        getAllGiftBtn.Interactable = !allTaken;
        getAllGiftBtn.Caption.Label.Key = allTaken ? R.Strings.Portrait_button_completed : R.Strings.Main_des_getall;
    }

    public void OnClickGetAllGifBtn()
    {
        if (giftBtnCurState != GetAllGiftBtnState.Enable)
        {
            TellWhatIsMissing();
            return;
        }
        MarivosSaveModel save = Get<MarivosSaveModel>();
        RewardInfo diamonds = new(GoodsType.diamond, 0);
        RewardInfo coins = new(GoodsType.coin, 0);
        foreach (ProgressBarGift gift in Gifts.FindAll(gift => gift.Waits))
        {
            Album.SetIsPickUpedTrueById(gift.progressId, _curShowType, null);
            diamonds.Value = diamonds.Value.Plus(gift.DiamondReward);
            coins.Value = coins.Value.Plus(gift.CoinReward);
        }
        if (diamonds.Value > 0)
            save.AddDiamond(diamonds.Value, AddPropertyType.Collection);
        if (coins.Value > 0)
            save.AddCoin(coins.Value, AddPropertyType.Collection);
        Get<GetRewardUIExecutor>().Show(new GetRewardInfo { RewardInfos = [.. new[] { diamonds, coins }.Where(line => line.Value > 0)] });
        Get<IllustratedPanelUIExecutor>().Invoke(IllustratedPanel.ReceiveAward, _curShowType);
    }

    private void TellWhatIsMissing()
    {
        IllustratedProgressBarBtn? next = _chests.Find(static chest => chest.barBtn.State == ChestState.Locked);
        CloseOtherBtnTips(next?.barGiftBtnData);
        next?.SetBubbleTipActive(true);
    }

    /// <summary>A bubble is open.</summary>
    public bool Tells => _chests.Exists(static chest => chest.Tells);

    public void CloseOtherBtnTips(ProgressBarGift? gift)
    {
        foreach (IllustratedProgressBarBtn chest in _chests.Where(chest => chest.barGiftBtnData != gift))
            chest.SetBubbleTipActive(false);
    }
}

/// <summary>A chest on the bar. A tap only tells what is in it.</summary>
public sealed class IllustratedProgressBarBtn : Box
{
    public const float ScaleTime = 0.3f;
    public const float scaleSmall = 0.88f;
    public const float scaleBig = 1;
    public const float AutoCloseTime = 3;

    private Sequence? _showTipsSeq;

    public required Chest barBtn { get; init; }
    public required IllustratedBtnScaleAnim Pulse { get; init; }

    /// <summary>Its bubble is open.</summary>
    public bool Tells { get; private set; }
    public required Badge Mark { get; init; }
    public required Box bubbleTipTransform { get; init; }
    public required Label textTipStr { get; init; }
    public required Amount textDiamond { get; init; }
    public required Amount textMoney { get; init; }

    public ProgressBarGift barGiftBtnData { get; private set; } = null!;

    public void Init(ProgressBarGift gift)
    {
        barGiftBtnData = gift;
        Anchor = new Vector2(gift.giftBtnPos, 0.5f);
        Mark.Text = $"{gift.targetValue}";
        textDiamond.Text = $"x{gift.DiamondReward}";
        textDiamond.Active = gift.DiamondReward > 0;
        textMoney.Text = "x" + new BigNum(gift.CoinReward);
        textMoney.Active = gift.CoinReward > 0;
        barBtn.Name = $"Chest{gift.progressId}";
        barBtn.OnClick(OnClickGetGiftBtn);
    }

    public void RefreshProgressBtn(int reachedNum)
    {
        ProgressBarGift gift = barGiftBtnData;
        SetBubbleTipActive(false);
        barBtn.State =
            gift.isPickUped ? ChestState.Taken
            : gift.Waits ? ChestState.Ready
            : ChestState.Locked;
        barBtn.SetNomalScaleValue(gift.Waits ? scaleBig : scaleSmall);
        Pulse.Active = gift.Waits;
        Mark.Tone = gift.isCanPickedUp ? Theme.Green : Theme.Blue;
        if (barBtn.State == ChestState.Locked)
            textTipStr.Say(R.Strings.Portrait_des_lackof, gift.targetValue - reachedNum);
        else
            textTipStr.Say(gift.Waits ? R.Strings.Portrait_des_get : R.Strings.Portrait_des_received);
    }

    /// <summary>An open bubble closes by itself after a while.</summary>
    public void SetBubbleTipActive(bool active)
    {
        if (Tells == active)
            return;
        _showTipsSeq?.Kill();
        Box bubble = bubbleTipTransform;
        Tells = active;
        if (active)
        {
            bubble.Active = true;
            bubble.Scale = 0;
        }
        _showTipsSeq = active
            ? Animate().Append(ScaleTime, bubble.Scaling(0, 1), Ease.OutBack).Call(AutoCloseTime, () => SetBubbleTipActive(false))
            : Animate().Append(ScaleTime, bubble.Scaling(bubble.Scale, 0.3f), Ease.InBack).Then(() => bubble.Active = false);
    }

    private void OnClickGetGiftBtn()
    {
        Get<IllustratedPanelUIExecutor>().Invoke(IllustratedPanel.CloseCurShowPageOtherBtnTip, barGiftBtnData);
        SetBubbleTipActive(!Tells);
    }
}

/// <summary>Lets its parent swell and sink for as long as it is switched on.</summary>
public sealed class IllustratedBtnScaleAnim : Node
{
    public const float biggerScale = 0.2f;
    public const float scaleDur = 1;
    public const float interTime = 0.2f;

    public void DoAnim()
    {
        StopAnim();
        Animate()
            .Append(scaleDur, Parent!.Scaling(1, 1 + biggerScale))
            .Append(scaleDur, Parent!.Scaling(1 + biggerScale, 1))
            .Interval(interTime)
            .Loop();
    }

    public void StopAnim()
    {
        this.StopAnimations();
        Parent?.Scale = 1;
    }

    protected override void OnShown(bool shown)
    {
        if (shown)
            DoAnim();
        else
            StopAnim();
    }
}
