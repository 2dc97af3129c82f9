namespace Marivos;

/// <summary>Over a deck's desk: the lobby manager with the rent in the safe, or the offer to hire one.</summary>
public sealed class LobbyMgrView : Node
{
    private LobbyManager _lobbyManager = null!;
    private LobbyMgrSaveData _data = null!;
    private int _counted;

    public required Marker notSetBtn { get; init; }
    public required WideMarker headBtn { get; init; }

    /// <summary>The time that is left of a hire.</summary>
    public required Badge progressCon { get; init; }

    public Badge maxCon => headBtn.Badge;

    public void Init(LobbyManager lobbyManager, LobbyMgrSaveData lobbyMgrSaveData, Action onClick)
    {
        _lobbyManager = lobbyManager;
        _data = lobbyMgrSaveData;
        _counted = lobbyMgrSaveData.StoreCoinCount;
        notSetBtn.Init(onClick);
        headBtn.Init(onClick);
        RefreshUI();
    }

    public void RefreshUI()
    {
        bool full = _lobbyManager.IsStoreCoinCountMax(_data);
        notSetBtn.Active = _data.State == LobbyMgrState.None;
        headBtn.Active = _data.State != LobbyMgrState.None;
        headBtn.Amount.Show("coin", $"{_data.StorageCash}");
        headBtn.Tone = full ? Theme.Yellow : Theme.Cream;
        headBtn.WantsPause = _data.StorageCash == BigNum.Zero; // now it is a door, and no till
        progressCon.Active = _data.State == LobbyMgrState.AD;
        maxCon.Active = full && _data.State == LobbyMgrState.Owned;
        if (_data.StoreCoinCount > _counted)
            headBtn.Amount.Icon.Bounce();
        _counted = _data.StoreCoinCount;
    }

    public void SetProgress(string timeStr) => progressCon.Text = timeStr;
}

/// <summary>While the desk is managed: hire the lobby manager or raise him. It is yellow when the player can pay.</summary>
public sealed class LobbyMgrUpgradeView : Node
{
    private LobbyMgrSaveData _data = null!;
    private LobbyManagerConfig _config = null!;

    public required Marker setBtn { get; init; }

    private bool Owned => _data.State == LobbyMgrState.Owned;

    /// <summary>What the next step costs; none at the top.</summary>
    private LobbyManagerUpgrade? Next => _config.Infos.ElementAtOrDefault(Owned ? _data.Lv : _data.Lv - 1);

    public void Init(LobbyMgrSaveData lobbyMgrSaveData, LobbyManagerConfig config, Action onClick)
    {
        _data = lobbyMgrSaveData;
        _config = config;
        setBtn.Init(onClick);
        RefreshUI();
    }

    public void RefreshUI()
    {
        setBtn.Body.Shows =
            !Owned ? "sign/invite"
            : Get<LobbyManager>().IsLobbyMgrMaxLv(_data) ? "sign/crown"
            : "sign/upgrade";
        RefreshBg();
    }

    public void RefreshBg() =>
        setBtn.Body.Tone = Next is { } next && Get<MarivosSaveModel>().Affords(next.PayType, next.Cost) ? Theme.Yellow : Theme.Green;
}
