namespace Marivos;

/// <summary>Shown with a reception desk and the record of its deck, as the next.</summary>
public sealed class BuyLobbyMgrUIExecutor() : DialogExecutor(EUILayer.center, typeof(BuyLobbyMgrPanel), late: true)
{
    public override string AddressableSyncPath => UICommon.AddressableSyncLobbyMgrPath;

    public override bool Escape() => CloseUnlessGuided();
}

public sealed class LobbyMgrUpgradeUIExecutor() : DialogExecutor(EUILayer.center, typeof(LobbyMgrUpgradePanel), late: true)
{
    public override string AddressableSyncPath => UICommon.AddressableSyncLobbyMgrPath;

    public override bool Escape() => CloseUnlessGuided();
}

/// <summary>A dialog about the manager of a deck. It stops the ship and has the top line to itself.</summary>
public abstract class LobbyMgrPanel : CommonPopUpPanel
{
    public const int InvokeHidePanel = 0;

    public required Button closeBtn { get; init; }
    public required Box Balances { get; init; }

    protected ServiceCenterBase Desk { get; private set; } = null!;
    protected LobbyMgrSaveData Data { get; private set; } = null!;
    protected LobbyManagerConfig Config => Get<AssetsManager>().LobbyManagerConfigDic[Data.FloorId];
    protected LobbyManager Lobbies => field ??= Get<LobbyManager>();

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(ClosePanel);
        Balances.OpenBalances();
    }

    public override void Show(object?[] args)
    {
        Desk = (ServiceCenterBase)args[0]!;
        Data = (LobbyMgrSaveData)args[1]!;
        base.Show(args);
        PauseScene();
        ShowAnim();
        Get<MainUIExecutor>().ShowAllMainUI(false);
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == InvokeHidePanel)
            ClosePanel();
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (GameEnds)
            return;
        if (MarivosManager.I.CurDiyMode == DIYMode.None)
            Get<MainUIExecutor>().ShowAllMainUI(true);
        else
            Get<DiyUIExecutor>().ShowBalances(true);
    }
}

/// <summary>A manager on trial, the first time for free and then for a sponsor break, or for good.</summary>
public sealed class BuyLobbyMgrPanel : LobbyMgrPanel, IShowsToday
{
    public const float DiamondBtnLongW = 450;

    public required Label desText { get; init; }
    public required PriceButton freeBtn { get; init; }
    public required PriceButton adBtn { get; init; }
    public required Label adCountText { get; init; }
    public required PriceButton diamondBuyBtn { get; init; }

    private TrackManager Track => field ??= Get<TrackManager>();
    private string AdId => Data.FloorId is 2 or 3 ? $"ad_manager_{Data.FloorId}" : "ad_manager";

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        freeBtn.OnClick(() => HandleBuy(isAd: false, isTrial: true));
        adBtn.OnClick(OnAdBtnClick);
        diamondBuyBtn.OnClick(OnDiamondBuyBtnClick);
    }

    public override void UpdateText()
    {
        ResetADDate();
        int left = Config.ManageADLimit - Data.ADCount;
        desText.Say(R.Strings.Manage_des_lobbymanager, Data.FloorId);
        freeBtn.Text = adBtn.Text = I18n.GetFormattedText(R.Strings.Manage_button_time, Config.ManageSpan / 60);
        adCountText.Text = $"{I18n.GetText(R.Strings.Accelerate_title_surplus)}{left}/{Config.ManageADLimit}";
        freeBtn.Active = !Data.UseFree;
        diamondBuyBtn.Active = Data.UseFree;
        diamondBuyBtn.ShowPrice(PayType.Diamond, Config.Price);
        Track.RemoveIncentiveListener(UpdateADBtn);
        adBtn.Active = adCountText.Active = Data.UseFree && left > 0;
        diamondBuyBtn.Width = adBtn.Active ? adBtn.Width : DiamondBtnLongW;
        if (adBtn.Active)
            Track.AddIncentiveListener(UpdateADBtn);
    }

    public void BeginDay() => UpdateText();

    protected override void OnHide()
    {
        base.OnHide();
        Track.RemoveIncentiveListener(UpdateADBtn);
    }

    private void UpdateADBtn(bool ready) => adBtn.ShowSponsor(AdId, ready);

    private void ResetADDate()
    {
        if (TimeSystem.DaysSince(Data.ADDateTimeEx) == 0)
            return;
        Data.ADCount = 0;
        Data.SetAdDTToday();
        Lobbies.SaveData(Data);
    }

    private void OnAdBtnClick()
    {
        Get<SponsorBreakExecutor>().Promise("timer", Units.Duration(Config.ManageSpan));
        Track.ShowIncentiveVideo(
            AdId,
            rewarded =>
            {
                if (rewarded)
                    HandleBuy(isAd: true, isTrial: true);
            }
        );
    }

    private void OnDiamondBuyBtnClick()
    {
        if (Get<MarivosSaveModel>().GetDiamond() < Config.Price)
        {
            var shortage = Get<NotEnoughDiamondExecutor>();
            int price = Config.Price;
            ClosePanel(); // first, or it would let the ship go on under the next dialog
            shortage.Show(NotEnoughType.Diamond, price);
        }
        else if (this.TryPay(PayType.Diamond, Config.Price, UsePropertyType.buy_manager))
            HandleBuy(isAd: false, isTrial: false);
    }

    private void HandleBuy(bool isAd, bool isTrial)
    {
        if (isTrial)
            Data.Timer = Config.ManageSpan;
        if (isAd && ++Data.ADCount >= Config.ManageADLimit)
            Get<NotificationManager>().AdCountResetNoti();
        if (isAd)
            Get<TrackManager>().TrialLobbyMgr(Config.Id);
        else if (!isTrial)
            Get<TrackManager>().BuyLobbyMgr(Config.Id);
        Data.UseFree = true;
        Data.Lv = 1;
        Data.State = isTrial ? LobbyMgrState.AD : LobbyMgrState.Owned;
        Lobbies.SaveData(Data);
        Desk.RefreshLobbyMgr();
        ClosePanel();
    }
}

/// <summary>The safe of a manager who is hired for good, now and at the next level; on trial, the time that is left.</summary>
public sealed class LobbyMgrUpgradePanel : LobbyMgrPanel
{
    public required Label titleText { get; init; }
    public required Box trialCon { get; init; }
    public required Label taskText { get; init; }
    public required Label trialText { get; init; }
    public required Button trialOkBtn { get; init; }
    public required GrowthRow storage { get; init; }
    public required PriceButton upgradeBtn { get; init; }
    public required Button maxLvBtn { get; init; }
    public required Sparks Sparks { get; init; }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private bool OnTrial => Data.State is LobbyMgrState.AD or LobbyMgrState.WaitReceive;
    private LobbyManagerUpgrade? NextStep => OnTrial ? null : Config.Infos.ElementAtOrDefault(Data.Lv);

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        trialOkBtn.OnClick(ClosePanel);
        maxLvBtn.OnClick(ClosePanel);
        upgradeBtn.OnClick(OnUpgradeBtnClick);
        Save.ListenPropertyChanged(SetResText);
    }

    public override void UpdateText()
    {
        bool top = !OnTrial && NextStep == null;
        titleText.Text = $"{I18n.GetText(R.Strings.Manage_title_lobbymanager)} {I18n.GetFormattedText(R.Strings.Map_des_grade, Data.Lv)}";
        taskText.Say(R.Strings.Manage_des_lobbymanager, Data.FloorId);
        trialText.Compose(() =>
            I18n.GetFormattedText(R.Strings.Manage_des_remainder, Units.TimeLeft(TimeSpan.FromSeconds((int)Data.Timer)))
        );
        trialCon.Active = OnTrial;
        Balances.Active = !OnTrial;
        storage.Active = !OnTrial;
        upgradeBtn.Active = NextStep != null;
        maxLvBtn.Active = top;
        storage.View.Show(top ? null : Lobbies.CaluStoreCoinStr(Data, Data.Lv), Lobbies.CaluStoreCoinStr(Data, Data.Lv + (top ? 0 : 1)));
        SetResText(PropertyType.All, PropertyChange.None);
    }

    protected override void OnHide()
    {
        base.OnHide();
        Save.RemovePropertyChanged(SetResText);
    }

    private void SetResText(PropertyType type, PropertyChange change)
    {
        foreach (CurrencyCounter balance in Balances.All<CurrencyCounter>())
            balance.RefreshUI(PropertyChange.None, false);
        if (NextStep is { } step)
            upgradeBtn.ShowPrice(step.PayType, step.Cost);
    }

    private void OnUpgradeBtnClick()
    {
        if (
            NextStep is not { } step
            || !this.TryPay(step.PayType, step.Cost, step.PayType == PayType.EmployeeCertificate ? UsePropertyType.manage_lvup : null)
        )
            return;
        Lobbies.LobbyManagerUpgrade(Data);
        storage.UpLevelAnima();
        Sparks.Burst();
        UpdateText();
        Desk.RefreshLobbyMgr();
    }
}
