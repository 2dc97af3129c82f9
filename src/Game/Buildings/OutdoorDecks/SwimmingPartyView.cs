using static Marivos.VisitorAnimState;

namespace Marivos;

/// <summary>A guest dances on a raft in the pool, and others cheer. It pays now and then, and for every tap.</summary>
public sealed class SwimmingPartyView : Node, ITouched
{
    private static readonly Dictionary<RoleType, VisitorAnimState> Dances = new()
    {
        [RoleType.Balei] = Front_dance,
        [RoleType.Geshou] = Front_popdance,
        [RoleType.Dancer] = Front_popdance,
        [RoleType.Caoqun] = Front_huladance,
        [RoleType.Douniu] = Front_stepdance,
    };

    private readonly List<Visitor> _guests = [];

    public required Node singerPoint { get; init; }
    public required IReadOnlyList<Node> viewerPoints { get; init; }
    public required Node coinAnimPoint { get; init; }
    public required Node addResViewCon { get; init; }

    /// <summary>Both take taps. The marker's ring shows how much of the party is left.</summary>
    public required Node Raft { get; init; }
    public required Marker btn { get; init; }

    /// <summary>The row that says what the party pays. Unless one is given, it is that of the event under way.</summary>
    public EventControlDetail? EventDetail
    {
        get => field ?? Get<AssetsManager>().GetEventControlDetail(Save.VisitorEventSaveData.EventType);
        set;
    }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private EventManager Events => field ??= Get<EventManager>();

    public void Init()
    {
        Active = false;
        btn.Init(OnPointerClick);
    }

    /// <summary>Only if the guest whom the event has chosen can dance.</summary>
    public void Show()
    {
        RoleType star = Save.VisitorEventSaveData.EventRole;
        if (!Dances.TryGetValue(star, out VisitorAnimState dance))
            return;
        Reset();
        Active = true;
        Invite(star, singerPoint).PlayAnimation(dance, true);
        foreach (Node point in viewerPoints)
        {
            Visitor viewer = Invite(Get<RandomSource>().Pick(Get<AssetsManager>().NormalRoleTypes), point);
            viewer.PersonSk.Number = _guests.Count;
            viewer.PersonSk.Attire = Attire.Swim;
            viewer.PlayAnimation(Back_jushou, false);
        }
        KeepPace();
        UpdateProgress(0);
        btn.PopIn();
        AddCoin();
    }

    public void AddCoin() => Pay(EventDetail?.EachCoin ?? 0, AddPropertyType.Poolparty_clickcash);

    public void Touch(TouchPhase phase)
    {
        if (phase == TouchPhase.Click && Get<Pointer>().Target == Raft && Get<GlobalClickedUtils>().AllowClicked)
            OnPointerClick();
    }

    public void OnPointerClick()
    {
        Events.AddEventClickCount();
        Pay(EventDetail?.ClickCoin ?? 0, AddPropertyType.Poolparty_autocash);
        coinAnimPoint.FlyCoins();
        singerPoint.Bounce();
    }

    public void Focus()
    {
        FloorManager.ChangeFloor1(true);
        var camera = Get<SceneViewCtrl>();
        camera.Focus(WorldPlace, camera.GetCurSizeMax);
    }

    public void UpdateProgress(float progress) => btn.Done.Part = 1 - Math.Clamp(progress, 0, 1);

    /// <summary>Its guests are only for show, so nobody else tells them of a pause or a hurry.</summary>
    public void KeepPace()
    {
        MarivosManager ship = MarivosManager.I;
        _guests.ForEach(guest => guest.PauseAnim(ship.PauseMark));
        All<Plume>().ForEach(confetti => confetti.Speed = ship.PauseMark ? 0 : ship.GameSpeed);
    }

    public void Reset()
    {
        _guests.ForEach(VisitorManager.I.Push);
        _guests.Clear();
        Active = false;
    }

    private Visitor Invite(RoleType role, Node point)
    {
        Visitor guest = VisitorManager.I.CreateTempVisitor(role);
        point.Add(guest);
        guest.Place = default;
        guest.Z = 0;
        guest.HideShadow(true);
        _guests.Add(guest);
        return guest;
    }

    private void Pay(float share, AddPropertyType source)
    {
        int coins = Events.GetEventCoinReward(share);
        if (coins == 0)
            return;
        Save.AddCoin(coins, source);
        MarivosManager.I.PopEventAddResView().Play(coins, addResViewCon, default);
    }
}
