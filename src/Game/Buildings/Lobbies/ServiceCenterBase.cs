namespace Marivos;

/// <summary>The desk of a deck. Its lobby manager keeps the rent of all cabins there, until the safe is full or the hire is over.</summary>
public class ServiceCenterBase : Building
{
    private const float SaveEvery = 1, WriteEvery = 0.4f;

    private float _saveDataTimer, _refreshUITimer;

    public LobbyMgrView lobbyMgrView { get; set; } = null!;
    public LobbyMgrUpgradeView lobbyMgrUpgradeView { get; set; } = null!;

    private MarivosSaveModel Saved => field ??= Get<MarivosSaveModel>();
    private LobbyManager Lobby => field ??= Get<LobbyManager>();
    private LobbyMgrSaveData LobbyData => field ??= Lobby.GetLobbyMgrSaveData(Config.Floor);
    private LobbyManagerConfig LobbyConfig => field ??= Get<AssetsManager>().LobbyManagerConfigDic[Config.Floor];
    private bool Offered => Saved.GetLv() >= LobbyConfig.Level;

    public override void SetUp()
    {
        base.SetUp();
        lobbyMgrView.Init(Lobby, LobbyData, OnLobbyMgrViewClick);
        lobbyMgrUpgradeView.Init(LobbyData, LobbyConfig, OnLobbyMgrUpgradeViewClick);
        MarivosManager.I.ListenDIYModeChanged(_ => ShowViews());
        Saved.ListenLevelUp(OnLevelUp);
        Saved.ListenPropertyChanged(OnPropertyChanged);
        ShowViews();
        WriteCountdown();
    }

    public override void UpdateText()
    {
        base.UpdateText();
        lobbyMgrView.RefreshUI();
    }

    public override void OnUpdate(float deltaTime)
    {
        base.OnUpdate(deltaTime);
        if (LobbyData.State != LobbyMgrState.AD)
            return;
        LobbyData.Timer -= deltaTime;
        _saveDataTimer += deltaTime;
        _refreshUITimer += deltaTime;
        if (LobbyData.Timer <= 0)
        {
            EndHire();
            return;
        }
        if (_saveDataTimer >= SaveEvery)
        {
            _saveDataTimer = 0;
            Lobby.SaveData(LobbyData);
        }
        if (_refreshUITimer >= WriteEvery)
            WriteCountdown();
    }

    public void ShowLobbyMgrView() => lobbyMgrView.Active = Offered && MarivosManager.I.CurDiyMode == DIYMode.None;

    public void ShowLobbyMgrUpgradeView() => lobbyMgrUpgradeView.Active = Offered && MarivosManager.I.CurDiyMode == DIYMode.Upgrade;

    public void OnLobbyMgrViewClick()
    {
        if (LobbyData.State == LobbyMgrState.None || !ReceiveStorageCash())
            OpenPanel();
    }

    public void OnLobbyMgrUpgradeViewClick()
    {
        //~ Get<DiyUIExecutor>().Invoke(20, false);
        OpenPanel();
    }

    /// <summary>False if the safe was empty.</summary>
    public bool ReceiveStorageCash()
    {
        BigNum cash = LobbyData.StorageCash;
        if (cash == 0)
            return false;
        bool wasFull = Lobby.IsStoreCoinCountMax(LobbyData);
        if (LobbyData.State == LobbyMgrState.WaitReceive)
            LobbyData.State = LobbyMgrState.None;
        (LobbyData.StorageCash, LobbyData.StoreCoinCount) = (0, 0);
        Saved.AddCoin(cash, AddPropertyType.room_rev, false);
        if (wasFull)
            Lobby.ResetAndBeginCollectCoin(LobbyData);
        lobbyMgrView.headBtn.FlyCoins();
        Lobby.SaveData(LobbyData);
        RefreshLobbyMgrView();
        if (wasFull)
            Lobby.CheckAutoCollectCoin(LobbyData);
        return true;
    }

    public void RefreshLobbyMgrView()
    {
        lobbyMgrView.RefreshUI();
        if (Lobby.IsStoreCoinCountMax(LobbyData))
            Lobby.StopCollectCoin(LobbyData);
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
        Lobby.CheckAutoCollectCoin(LobbyData);
    }

    public void OnLevelUp(int lv) => ShowViews();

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
        int seconds = (int)LobbyData.Timer;
        lobbyMgrView.SetProgress($"{seconds / 60:00}:{seconds % 60:00}");
    }

    private void EndHire()
    {
        (LobbyData.Timer, _saveDataTimer, _refreshUITimer) = (0, 0, 0);
        LobbyData.State = LobbyData.StorageCash == 0 ? LobbyMgrState.None : LobbyMgrState.WaitReceive;
        Lobby.SaveData(LobbyData);
        RefreshLobbyMgrView();
        //~ bool busy = Get<SceneCreator>().InvokeReturn(101, false) is true || Get<PortBuildingManager>().IsPortBuilding;
        //~ if (!busy && Get<TutorialManager>().CurMode == TutMode.None)
        //~     Get<BuyLobbyMgrUIExecutor>().Show(this, LobbyData);
    }

    private void OpenPanel()
    {
        //~ UIExecutor panel = LobbyData.State == LobbyMgrState.None ? Get<BuyLobbyMgrUIExecutor>() : Get<LobbyMgrUpgradeUIExecutor>();
        //~ panel.Show(this, LobbyData);
    }
}
