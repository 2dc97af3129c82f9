/*
 * Looks after a deck's lobby manager: it counts down a temporary hire, hands the stored rent to
 * the player and keeps the two views over the desk up to date. The state in the save data decides
 * nearly everything. A hire in state AD runs out in OnUpdate and passes through EndHire to
 * WaitReceive if cash is left, or to None if not. Clicking the desk first empties the safe, and
 * opens a panel only when there was nothing to take. Changes of level, money or building mode come
 * in through listeners set up once in SetUp.
 */
namespace Marivos;

/// <summary>The desk of a deck. Its lobby manager keeps the rent of all cabins there, until the safe is full or the hire is over.</summary>
public class ServiceCenterBase(RoomParts parts) : Building(parts)
{
    private const float SaveEvery = 1;
    private const float WriteEvery = 0.4f;

    /// <summary>
    /// Both timers run only during a hire of state AD, and count seconds since the last save and
    /// the last writing of the countdown.
    /// </summary>
    private float _saveDataTimer;
    private float _refreshUITimer;

    /// <summary>The building mode is open on this desk. Beside another room its pin would float over the dark, out of reach.</summary>
    private bool _isManaged;

    public LobbyMgrView lobbyMgrView { get; set; } = null!;
    public LobbyMgrUpgradeView lobbyMgrUpgradeView { get; set; } = null!;

    /// <summary>
    /// True for WaitReceive as well, when the hire is over but its cash still lies in the safe.
    /// </summary>
    public bool HasManager => LobbyData.State != LobbyMgrState.None;

    /// <summary>
    /// Looked up on first use and then kept, so the views and this desk work on the same object.
    /// </summary>
    private LobbyMgrSaveData LobbyData => field ??= LobbyManager.GetLobbyMgrSaveData(Config.Floor);
    private LobbyManagerConfig LobbyConfig => field ??= AssetsManager.LobbyManagerConfigDic[Config.Floor];
    private bool Offered => SaveModel.GetLv() >= LobbyConfig.Level;

    protected override void SetUp()
    {
        base.SetUp();
        // Both views need their data before the listeners and ShowViews below can refresh them.
        lobbyMgrView.Init(LobbyManager, LobbyData, OnLobbyMgrViewClick);
        lobbyMgrUpgradeView.Init(LobbyData, LobbyConfig, OnLobbyMgrUpgradeViewClick);
        MarivosManager.I.ListenDIYModeChanged(_ => ShowViews());
        SaveModel.ListenLevelUp(OnLevelUp);
        SaveModel.ListenPropertyChanged(OnPropertyChanged);
        ShowViews();
        WriteCountdown();
    }

    public override void UpdateText()
    {
        base.UpdateText();
        lobbyMgrView.RefreshUI();
    }

    public override void OnDiyModeChanged(DIYMode diyMode)
    {
        base.OnDiyModeChanged(diyMode);
        // Only the upgrade mode counts as managing this desk; any other mode hides the upgrade pin
        // again.
        _isManaged = diyMode == DIYMode.Upgrade;
        ShowLobbyMgrUpgradeView();
    }

    protected override void OnUpdate(float deltaTime)
    {
        base.OnUpdate(deltaTime);
        if (LobbyData.State != LobbyMgrState.AD)
            return;
        LobbyData.Timer -= deltaTime;
        _saveDataTimer += deltaTime;
        _refreshUITimer += deltaTime;
        // The end is checked before saving, so a timer that fell below zero, say from 0.3 to -0.2,
        // is set to 0 by EndHire and not stored as it is.
        if (LobbyData.Timer <= 0)
        {
            EndHire();
            return;
        }
        if (_saveDataTimer >= SaveEvery)
        {
            _saveDataTimer = 0;
            LobbyManager.SaveData(LobbyData);
        }
        if (_refreshUITimer >= WriteEvery)
            WriteCountdown();
    }

    public void ShowLobbyMgrView() => lobbyMgrView.Active = Offered && MarivosManager.I.CurDiyMode == DIYMode.None;

    public void ShowLobbyMgrUpgradeView() => lobbyMgrUpgradeView.Active = Offered && _isManaged;

    public void OnLobbyMgrViewClick()
    {
        if (!HasManager || !ReceiveStorageCash())
            OpenPanel();
    }

    public void OnLobbyMgrUpgradeViewClick()
    {
        Get<DiyUIExecutor>().ShowBalances(false);
        OpenPanel();
    }

    /// <summary>False if the safe was empty.</summary>
    public bool ReceiveStorageCash()
    {
        BigNum cash = LobbyData.StorageCash;
        if (cash == BigNum.Zero)
            return false;
        // Has to be read before the count is set to zero below, after which the safe would no
        // longer look full. It decides whether collecting, which stops at a full safe, must be
        // started again.
        bool wasFull = LobbyManager.IsStoreCoinCountMax(LobbyData);
        // The last cash of a finished hire is being taken, so the desk is vacant from now on, and
        // the next click offers a new hire.
        if (LobbyData.State == LobbyMgrState.WaitReceive)
            LobbyData.State = LobbyMgrState.None;
        LobbyData.StorageCash = BigNum.Zero;
        LobbyData.StoreCoinCount = 0;
        SaveModel.AddCoin(cash, AddPropertyType.room_rev);
        if (wasFull)
            LobbyManager.ResetAndBeginCollectCoin(LobbyData);
        lobbyMgrView.headBtn.FlyCoins();
        LobbyManager.SaveData(LobbyData);
        RefreshLobbyMgrView();
        if (wasFull)
            LobbyManager.CheckAutoCollectCoin(LobbyData);
        return true;
    }

    public void RefreshLobbyMgrView()
    {
        lobbyMgrView.RefreshUI();
        // More than a redraw: a safe found full also stops the collecting.
        if (LobbyManager.IsStoreCoinCountMax(LobbyData))
            LobbyManager.StopCollectCoin(LobbyData);
    }

    public void RefreshLobbyMgrUpgradeView()
    {
        if (MarivosManager.I.CurDiyMode != DIYMode.None)
            lobbyMgrUpgradeView.RefreshUI();
    }

    /// <summary>After a hire, a purchase or an upgrade.</summary>
    public void RefreshLobbyMgr()
    {
        RefreshLobbyMgrView();
        ShowViews();
        WriteCountdown();
        LobbyManager.CheckAutoCollectCoin(LobbyData);
    }

    public void OnLevelUp(int lv) => ShowViews();

    /// <summary>
    /// Whatever the property, the pin is refreshed, because its colour tells whether the player can
    /// pay for the next step.
    /// </summary>
    public void OnPropertyChanged(PropertyType type, PropertyChange change) => RefreshLobbyMgrUpgradeView();

    private void ShowViews()
    {
        ShowLobbyMgrView();
        ShowLobbyMgrUpgradeView();
        RefreshLobbyMgrUpgradeView();
    }

    private void WriteCountdown()
    {
        _refreshUITimer = 0;
        // The cast drops the fraction, so 59.9 seconds are shown as 59.
        lobbyMgrView.SetProgress(Utils.MinutesSeconds((int)LobbyData.Timer));
    }

    private void EndHire()
    {
        LobbyData.Timer = 0;
        _saveDataTimer = 0;
        _refreshUITimer = 0;
        // Leftover cash keeps the state away from None, so the button with the money stays visible
        // until it is collected.
        LobbyData.State = LobbyData.StorageCash == BigNum.Zero ? LobbyMgrState.None : LobbyMgrState.WaitReceive;
        LobbyManager.SaveData(LobbyData);
        RefreshLobbyMgrView();
        // The offer to hire again is queued, not opened at once, and is left out during a tutorial
        // or while the player has no ship.
        if (Get<MainUIExecutor>().PlayerHasShip && Get<TutorialManager>().CurMode() == TutMode.None)
            AutoPopLayerManger.I.Insert2PopList(new PanelPopData(Get<BuyLobbyMgrUIExecutor>(), [this, LobbyData]));
    }

    private void OpenPanel()
    {
        UIExecutor panel = HasManager ? Get<LobbyMgrUpgradeUIExecutor>() : Get<BuyLobbyMgrUIExecutor>();
        panel.Show(this, LobbyData);
    }
}
