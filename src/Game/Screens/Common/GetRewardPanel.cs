namespace Marivos;

/// <summary>Shown with a <see cref="GetRewardInfo"/>. One that comes while another is shown waits its turn.</summary>
public sealed class GetRewardUIExecutor() : DialogExecutor(EUILayer.pop, typeof(GetRewardPanel))
{
    public void ShowGoods(GoodsType type, int value, bool everyday = false) =>
        Show(new GetRewardInfo { IsEveryday = everyday, RewardInfos = [new RewardInfo(type, value)] });

    /// <summary>In diamonds, for the coins of a voyage once more; none if a sponsor pays for it.</summary>
    public int? PriceToDouble(int earning)
    {
        int gradeReward = Get<AssetsManager>().GetMarivosLvGradeReward(Get<MarivosSaveModel>().GetLv());
        bool isSponsored = earning <= 3L * gradeReward && Get<TrackManager>().HasAd(AdType.VIDEO);
        return isSponsored ? null : GetRewardPanel.DoublePrice(earning, gradeReward);
    }
}

/// <summary>Every grant ends here: cards rise, a tap sends their goods to the counters, and what follows the grant opens.</summary>
public sealed partial class GetRewardPanel : FeastPanel
{
    public const float ItemWidth = 264;
    public const float ItemPadding = 80;
    public const float NormalTypeItemContentY = 30;
    public const float ButtonTypeItemContentY = 54;
    public const float animItemDua = 0.4f;
    public const float itemDismissScale = 1.1f;
    public const float itemDismissDua1 = 0.1f;
    public const float itemDismissDua2 = 0.2f;

    private const float ItemDelay = 0.1f;
    private const float UntilMostHaveLanded = 0.5f;
    private const float WidestRow = 5 * ItemWidth + 4 * ItemPadding;

    private readonly List<GetRewardItem> _items = [];
    private readonly Queue<GetRewardInfo> _waiting = [];
    private GetRewardInfo _getRewardInfo = null!;
    private bool _open;

    public required SlabButton GetRewardBtn { get; init; }
    public required PriceButton GetDoubleRewardBtn { get; init; }
    public required Box BtnContent { get; init; }
    public required Tag describeCon { get; init; }
    public required Box itemContent { get; init; }
    public required Func<GetRewardItem> rewardItemObj { get; init; }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private TrackManager Track => field ??= Get<TrackManager>();
    private SettlementUIExecutor Voyages => field ??= Get<SettlementUIExecutor>();
    private CoinAnimUIExecutor Flights => field ??= Get<CoinAnimUIExecutor>();

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        Shade.GoesOn = true;
        Shade.OnClick(GoOn);
        GetRewardBtn.OnClick(GoOn);
        GetDoubleRewardBtn.OnClick(OnClickGetDoubleRewardBtn);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        var info = (GetRewardInfo)args[0]!;
        if (_open)
        {
            _waiting.Enqueue(info);
            return;
        }
        _getRewardInfo = info;
        _open = true;
        OfferDouble();
        RewardInfo[] sorted = [.. info.RewardInfos.OrderBy(line => line.Type)];
        info.RewardInfos.Clear();
        info.RewardInfos.AddRange(sorted);
        PauseScene();
        LayOut();
        if (info.IsEveryday)
            EnterAsCard();
        else
            Enter();
    }

    protected override void Continue()
    {
        if (_getRewardInfo.Type != GetRewardPanelType.Settlement)
        {
            PlayRewardAnim();
            return;
        }
        // The voyage's coins have flown already.
        Track.ShowInterstitial("int_voyageend");
        if (Voyages.FillPiggyBank(GetRewardBtn))
            LeaveBehindGoods(Finish);
        else
            Leave(Animate(), Finish);
    }

    protected override void OnHide()
    {
        base.OnHide();
        Track.RemoveIncentiveListener(UpdateBtn);
        if (!_open || GameEnds)
            return;
        _open = false;
        Flights.ShowBalances();
        Conclude(_getRewardInfo);
        while (_waiting.TryDequeue(out GetRewardInfo? unseen))
            Conclude(unseen);
    }

    private void LayOut()
    {
        List<RewardInfo> lines = _getRewardInfo.RewardInfos;
        itemContent.Width = lines.Count * (ItemWidth + ItemPadding) - ItemPadding;
        itemContent.Scale = WidestRow / MathF.Max(WidestRow, itemContent.Width);
        foreach ((int place, RewardInfo line) in lines.Index())
        {
            GetRewardItem item = rewardItemObj();
            itemContent.Add(item);
            item.Anchor = new Vector2(0, 0.5f);
            item.X = place * (ItemWidth + ItemPadding) + ItemWidth / 2;
            item.Init(line, _getRewardInfo.diyShinId);
            _items.Add(item);
        }
    }

    private void Enter()
    {
        BtnContent.Active = false;
        Sequence entry = Opening().Call(() => AudioManager.PlayOnce("se_Reward"));
        float start = entry.Seconds;
        foreach ((int place, GetRewardItem item) in _items.Index())
        {
            float below = item.Y = -(Height + item.Height) / 2 / itemContent.Scale - 135;
            float at = start + place * ItemDelay;
            entry
                .Insert(at, animItemDua, item.MovingY(below, 0), Ease.OutBack)
                .Insert(at, animItemDua, item.Turning(place % 2 == 0 ? -24 : 24, 0), Ease.OutBack)
                .Call(at + animItemDua * 0.45f, item.Sparks.Burst);
        }
        entry.Then(() =>
        {
            BtnContent.Active = CanClose = true;
            Animate().Append(animContinueTextDua, continueText.Fading(0, 1));
        });
    }

    /// <param name="delay">Time to read a doubled number.</param>
    private void PlayRewardAnim(float delay = 0)
    {
        BtnContent.Active = false;
        Sequence dismissal = Animate();
        foreach ((int place, GetRewardItem item) in _items.Index())
        {
            float at = delay + place * ItemDelay;
            dismissal
                .Insert(at, itemDismissDua1, item.Scaling(1, itemDismissScale))
                .Call(at + itemDismissDua1 / 2, () => Flights.FlyHome(item.WorldPlace, item.GetItemType()))
                .Insert(at + itemDismissDua1, itemDismissDua2, item.Scaling(itemDismissScale, 0), Ease.InQuad);
        }

        if (_getRewardInfo.IsEveryday)
            LeaveAsCard(dismissal, FinishAfterLanding);
        else
            Leave(dismissal, FinishAfterLanding);
    }

    /// <summary>What follows a mission or a voyage would lie before the goods that fly home.</summary>
    private void FinishAfterLanding()
    {
        bool isFollowed = _getRewardInfo.Type is GetRewardPanelType.Mission or GetRewardPanelType.Settlement;
        if (isFollowed && !GuideRuns)
            Animate().Call(UntilMostHaveLanded, Finish);
        else
            Finish();
    }

    // What follows opens after this one has gone, since it may be another reward.
    private void Finish()
    {
        _open = false;
        ClosePanel();
        Conclude(_getRewardInfo);
        while (_waiting.TryDequeue(out GetRewardInfo? next))
            Executor.Show(next);
    }

    private void Conclude(GetRewardInfo info)
    {
        if (info.ShowLvUp)
            AutoPopLayerManger.I.Insert2PopList(new PanelPopData(Get<LevelUpdateUIExecutor>(), []));
        info.OnComplete?.Invoke();
        TutorialManager guides = Get<TutorialManager>();
        guides.MissionRewardStep6();
        guides.FindGoods10();
        switch (info.Type)
        {
            case GetRewardPanelType.Settlement:
                Voyages.Conclude();
                break;
            case GetRewardPanelType.EndlessGift:
                Get<EndlessGiftExecutor>().GoOnAfterReward();
                break;
            case GetRewardPanelType.Mission when !GuideRuns && !info.ShowLvUp:
                if (!guides.RecruitEmployee() && !guides.DIY())
                    Get<MissionUIExecutor>().Show();
                break;
        }
    }
}

/// <summary>One card of the reward popup.</summary>
public sealed class GetRewardItem : Box
{
    private GoodsType _itemType;

    public required Goods View { get; init; }
    public required Sparks Sparks { get; init; }

    public GoodsType GetItemType() => _itemType;

    public void Init(RewardInfo info, string diyShinId)
    {
        _itemType = info.Type;
        OnRefreshText(info.Value);
        CurrencyLook? look = Currency.Of(info.Type)?.Look;
        bool isExperience = info.Type == GoodsType.Exp;
        View.Tone = look?.Tone ?? (isExperience ? Theme.Blue : Theme.Yellow);
        View.Title.Key = look?.Title ?? (isExperience ? R.Strings.Task_text_experience : null);
        View.Icon.Shows = info.Type == GoodsType.DIYShin ? diyShinId : Utils.GetBigIconSpriteName(info.Type);
    }

    public void OnRefreshText(int unm) => View.Amount.Text = "+" + new BigNum(unm);

    public void ShowDoubled(int value)
    {
        OnRefreshText(value);
        Sparks.Burst();
        Animate().Append(0.4f, View.Amount.Scaling(1.8f, 1), Ease.OutBack);
    }
}
