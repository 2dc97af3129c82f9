namespace Marivos;

public sealed class LevelUpdateUIExecutor() : DialogExecutor(EUILayer.top, typeof(LevelUpdatePanel));

/// <summary>Celebrates a new level, grants what it brings, and opens what follows from it.</summary>
public sealed class LevelUpdatePanel : FeastPanel
{
    public const float UnlockItemW = 192;
    public const float UnlockItemPadding = 43;

    private const float PopSeconds = 0.35f;
    private const float CardDelay = 0.07f;
    private const float WidestRow = 1860;

    private readonly List<Goods> _unlockItems = [];
    private MarivosLvInfo _lvInfo = null!;

    public required Label lvText { get; init; }
    public required Box levelCon { get; init; }
    public required Box starCon { get; init; }
    public required Sparks Sparks { get; init; }
    public required Box unlockItemCon { get; init; }
    public required Goods unlockSignDay { get; init; }
    public required Goods unlockTrunTable { get; init; }
    public required Goods unlockPortDevelopItem { get; init; }
    public required Goods unlockBuildItem { get; init; }
    public required Goods unlockPortItem { get; init; }
    public required Goods unlockCapacityItem { get; init; }
    public required Goods unlockStaminaItem { get; init; }
    public required Goods unlockCertificateItem { get; init; }
    public required Goods UnlockInvest { get; init; }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();

    public override void Show(object?[] args)
    {
        base.Show(args);
        PauseScene(); // or the liner might reach its port, and an arrival clears the screen
        _lvInfo = Save.CurLvInfo!;
        lvText.Text = _lvInfo.Level.ToString();
        MarivosManager.I.MarivosBody?.RefreshRubbish();
        AudioManager.PlayOnce("se_LevelUp");
        Grant();
        GiftManager.I.BeginOffersOfFeast();
        ChooseCards();
        ShowAnim();
    }

    protected override void Continue()
    {
        if (SendGoodsHome())
            LeaveBehindGoods(ClosePanel);
        else
            Leave(Animate(), ClosePanel);
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (!GameEnds)
            QueueWhatFollows();
    }

    /// <summary>False if there are none.</summary>
    private bool SendGoodsHome()
    {
        CoinAnimUIExecutor flights = Get<CoinAnimUIExecutor>();
        if (_lvInfo.LvUpOliReward > 0)
            flights.FlyHome(unlockStaminaItem.WorldPlace, GoodsType.Oil);
        if (_lvInfo.LvUpcertificate > 0)
            flights.FlyHome(unlockCertificateItem.WorldPlace, GoodsType.EmployeeCertificate);
        return _lvInfo.LvUpOliReward > 0 || _lvInfo.LvUpcertificate > 0;
    }

    // All at once: a player who quits in the middle of the feast loses nothing.
    private void Grant()
    {
        Save.GrantLevelRewards();
        if (_lvInfo.PortResearchUnlock)
            Get<TrackManager>().Guide(TutMode.PortRd);
    }

    private void ChooseCards()
    {
        Offer(unlockSignDay, _lvInfo.signinUnlock);
        Offer(unlockTrunTable, _lvInfo.TurntableUnlock);
        Offer(unlockPortDevelopItem, _lvInfo.PortResearchUnlock);
        Offer(unlockBuildItem, _lvInfo.BuildingUnlock);
        Offer(
            unlockPortItem,
            Get<AssetsManager>().GetPortDic().Any(port => port.Key != PortType.None && port.Value.UnlockLevel == _lvInfo.Level)
        );
        Count(unlockCapacityItem, _lvInfo.PeopleUnlock);
        Count(unlockStaminaItem, _lvInfo.LvUpOliReward);
        Count(unlockCertificateItem, _lvInfo.LvUpcertificate);
        Count(UnlockInvest, _lvInfo.LvUpinvest);
        unlockItemCon.Width = _unlockItems.Count * (UnlockItemW + UnlockItemPadding) - UnlockItemPadding;
        unlockItemCon.Scale = WidestRow / MathF.Max(WidestRow, unlockItemCon.Width);

        void Count(Goods card, int amount)
        {
            card.Amount.Text = $"+{amount}";
            Offer(card, amount > 0);
        }

        void Offer(Goods card, bool brought)
        {
            card.Active = brought;
            card.Scale = 0;
            card.X = _unlockItems.Count * (UnlockItemW + UnlockItemPadding) + UnlockItemW / 2;
            if (brought)
                _unlockItems.Add(card);
        }
    }

    private void ShowAnim()
    {
        levelCon.Scale = starCon.Scale = 0;
        Sequence feast = Opening();
        float start = feast.Seconds;
        feast
            .Append(PopSeconds, levelCon.Scaling(0, 1), Ease.OutBack)
            .Join(PopSeconds * 1.6f, levelCon.Turning(-144, 0), Ease.OutBack)
            .Call(start + PopSeconds / 2, Sparks.Burst)
            .Insert(start + PopSeconds, PopSeconds, starCon.Scaling(0.2f, 1), Ease.OutBack)
            .Then(OfferToContinue);
        foreach ((int place, Goods card) in _unlockItems.Index())
            feast.Insert(start + 0.1f + place * CardDelay, PopSeconds, card.Scaling(0, 1), Ease.OutBack);
    }

    // The last comes first: while the hull still grows, that is its feast.
    private void QueueWhatFollows()
    {
        GiftManager gifts = GiftManager.I;
        if (gifts.BeginEndlessOffer())
            Queue(Get<EndlessGiftExecutor>());
        if (unlockPortItem.Active)
            Queue(Get<ResearchPortRewardUIExecutor>(), _lvInfo);
        else if (_lvInfo.signinUnlock || _lvInfo.TurntableUnlock)
            Queue(Get<UnLockNewSystemPanelExecutor>(), _lvInfo);
        foreach (string chest in gifts.UnlockChests())
            Queue(Get<ProgressGiftExecutor>(), chest);
        Get<MainUIExecutor>().CheckFloorUnlock();
        if (Get<MarivosSkinManager>().IsShowShipLvUp)
            Queue(Get<ShipBodyLevelUpUIExecutor>());
        Get<TutorialManager>().BeginAfterFeasts();

        static void Queue(UIExecutor screen, params object?[] args) => AutoPopLayerManger.I.Insert2PopList(new PanelPopData(screen, args));
    }
}

/// <summary>Shown with the <see cref="MarivosLvInfo"/> of a level that brings the wheel or the captain's log.</summary>
public sealed class UnLockNewSystemPanelExecutor() : DialogExecutor(EUILayer.top, typeof(UnLockNewSystemPanel));

/// <summary>Presents a new feature on a card, which then flies to its button.</summary>
public sealed class UnLockNewSystemPanel : FeastPanel
{
    public const float animContinu = 0.6f;

    private Box? _targetBtn;

    public required Box UnLockSystemItem { get; init; }
    public required Box UnLockSystemItemBg { get; init; }
    public required Icon LogoItem { get; init; }
    public required Label NameText { get; init; }
    public required Sparks Sparks { get; init; }

    private MainUIExecutor Main => field ??= Get<MainUIExecutor>();

    public override void Show(object?[] args)
    {
        base.Show(args);
        PauseScene();
        if (((MarivosLvInfo)args[0]!).TurntableUnlock)
        {
            _targetBtn = Main.GetTurnTable();
            LogoItem.Shows = "wheel";
            NameText.Key = R.Strings.Turntable_des_turntable;
            Main.PrepareWheelDisplay();
        }
        else
        {
            _targetBtn = Main.GetSignDay();
            LogoItem.Shows = "calendar";
            NameText.Key = R.Strings.Turntable_des_signin;
            Main.PrepareSignDayDisplay();
        }
        AudioManager.PlayOnce("se_Reward");
        UnLockSystemItem.Scale = 0;
        Opening().Insert(0.1f, 0.4f, UnLockSystemItem.Scaling(0, 1), Ease.OutBack).Call(0.3f, Sparks.Burst).Then(OfferToContinue);
    }

    protected override void Continue()
    {
        Vector2 goal = _targetBtn is { Destroyed: false } ? _targetBtn.ToWorld(_targetBtn.Centre) : UnLockSystemItem.WorldPlace;
        Animate()
            .Append(animDismissTextDua, allConCanvasGroup.Fading(1, 0))
            .Append(animContinu, UnLockSystemItem.MovingInWorld(goal), Ease.InOutCubic)
            .Join(animContinu, UnLockSystemItem.Scaling(1, 80 / LogoItem.Width), Ease.InOutCubic)
            .Join(animContinu, UnLockSystemItemBg.Fading(1, 0), Ease.InCubic)
            .Then(ClosePanel);
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (!GameEnds)
            Main.RefreshLimitBtn();
    }
}
