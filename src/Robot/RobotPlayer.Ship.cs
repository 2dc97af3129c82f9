namespace Marivos;

// What it does on the main screen, the most pressing first.
public sealed partial class RobotPlayer
{
    private const int MostDrags = 5;
    private const float DeckRound = 120;

    private Vector2 Middle => new Vector2(_robot.Get<IScreen>().Width, _robot.Get<IScreen>().Height) / 2;

    private bool RunTheShip(MainPanel main)
    {
        _mission = null;
        _improves = false;
        _tried.Clear();
        return Search()
            || OpenMissions(main)
            || AnswerBanners(main.eventBtnControl)
            || FollowDots(main)
            || SetSail(main)
            || HireEngineer(main)
            || VisitPorts(main)
            || TakeFreeSpeedUp(main.speedUpBtn)
            || OpenPass(main)
            || OpenWardrobe(main)
            || GoShopping(main)
            || WalkTheDeck()
            || ChangeDeck(main.floorSelect)
            || BrowseMissions(main);
    }

    private bool AnswerBanners(EventBtnControl banners) =>
        TapAndRest(banners.sailingEventBtn.Tab, 10)
        || TapAndRest(banners.TipEventBtn.Tab, 10)
        || TapAndRest(banners.treasureEventBtn.Tab, 60);

    private bool Search()
    {
        TreasureItem lost = _robot.Get<MarivosManager>().MarivosBody.treasureItem;
        if (Save.VisitorEventSaveData.TreasureEventType == SailingEventType.None || !lost.Shown || !IsRested(lost.Button))
            return false;
        return Fetch(lost.Button, 5) && Did(Deed.Find);
    }

    private bool FollowDots(MainPanel main) =>
        ((Sticker[])[main.offlineBtn, main.SignDayBtn, main.RewardWheelBtn, main.roleCollectBtn]).Any(sticker =>
            sticker.Dot.Shown && TapAndRest(sticker, 180)
        );

    private bool HireEngineer(MainPanel main) =>
        !Buildings.HadIdleBuildEngineer
        && !Buildings.IsBuildEnengineerMax
        && Counter.CanAfford(Assets.gift_boatman.Keys.First())
        && TapAndRest(main.buildEngineerBtn, 60);

    /// <summary>Does the most pressing thing that a marker on this deck asks for; among equals the nearest.</summary>
    private bool WalkTheDeck()
    {
        decimal spare = SpareCoins();
        (Button Marker, Chore Chore)[] chores =
        [
            .. from marker in _robot.Look().OfType<Button>()
            where marker.InScene && IsRested(marker)
            let chore = ChoreAt(marker, spare)
            where chore != null
            orderby chore.Rank, Vector2.Distance(_robot.PixelOf(marker), Middle)
            select (marker, chore),
        ];
        if (chores is not [var (nearest, what), ..])
            return false;
        _improves = true;
        if (Fetch(nearest, what.Rest) && what.Deed is { } deed)
            Did(deed);
        return true;
    }

    private Chore? ChoreAt(Button marker, decimal spare) =>
        marker.Name switch
        {
            "manualBtn" or "orderBox" or "payBox" or "enterBuildingBox" => new(0, 0, Deed.HandWork),
            "clearBtn" when FloorManager.CurFloorId != FloorManager.LowerHold => new(1, 30, Deed.Clear),
            "collectRentBtn" => new(1, 5, Deed.Rent),
            "collectCoinBtn" when marker.Above<BuildingCollectCoin>() is { HoldsCoins: true } => new(1, 20, Deed.Till),
            "residentBtn" when HasBetterResident(marker.Above<BuildingOptionView>()!.BConfig) => new(1, 30),
            "rentProgressBtn" when HasBetterResident(marker.Above<Building>()!.Config) => new(2, 120),
            "buildBtn" or "upgradeBtn" when CanSpareWorkOn(marker.Above<BuildingOptionView>()!.BConfig, spare) => new(
                marker.Name == "buildBtn" ? 2 : 3,
                60
            ),
            _ when marker.Above<LobbyMgrView>() is { } desk => marker == desk.notSetBtn ? new(2, 600) : ChoreAtSafe(),
            _ => null,
        };

    /// <summary>Only an empty safe opens the manager's dialog, so for an upgrade it taps twice in a row.</summary>
    private Chore? ChoreAtSafe()
    {
        bool upgrades = CanSpareLargerSafe(FloorManager.CurFloorId);
        return _robot.Get<LobbyManager>().GetLobbyMgrSaveData(FloorManager.CurFloorId).StoreCoinCount > 0
                ? new(1, upgrades ? 0 : 30, Deed.Safe)
            : upgrades ? new(1, 30)
            : null;
    }

    /// <summary>Certificates go to the staff first, as long as a mission asks for that.</summary>
    private bool CanSpareLargerSafe(int floor) =>
        _robot.Get<LobbyManager>().GetLobbyMgrSaveData(floor) is { State: LobbyMgrState.Owned } manager
        && Assets.LobbyManagerConfigDic[floor].Infos.ElementAtOrDefault(manager.Lv) is { } next
        && Save.Affords(next.PayType, next.Cost)
        && !Missions().Any(mission => mission.MissionConfig.Type == MissionType.EmployeeLevel);

    private static bool IsBetter(SolicitingVisitorInfo guest, IEnumerable<SolicitingVisitorInfo> all) =>
        guest is { Id: not RoleType.None, IsLocked: false } && all.All(other => !other.InUse || other.Level < guest.Level);

    private bool HasBetterResident(BuildingConfig cabin) =>
        _robot.Get<SolicitingManager>().GetResidentList(cabin.BType, cabin.Id) is var guests
        && guests.Exists(guest => IsBetter(guest, guests));

    /// <summary>The last idle engineer is kept for the missions, as long as one of them needs him.</summary>
    private bool CanSpareWorkOn(BuildingConfig room, decimal spare) =>
        Buildings.HadIdleBuildEngineer
        && !Missions().Any(NeedsEngineer)
        && room.LvInfos.ElementAtOrDefault(Buildings.GetBuilding(room.Id, true)?.Data.Level ?? 0)?.CoinCost <= spare;

    /// <summary>Drags the scene until the marker is within reach, and taps it.</summary>
    private bool Fetch(Box marker, float rest)
    {
        for (int drags = 0; drags < MostDrags && marker.Shown && _robot.Reach(marker) == null && FrontPanel() is MainPanel; drags++)
        {
            if (IsRested(nameof(Robot.Wheel)))
            {
                _rests[nameof(Robot.Wheel)] = Now + 20;
                _robot.Wheel(Middle, -10);
                continue;
            }
            Vector2 way = Vector2.Clamp(Middle - _robot.PixelOf(marker), Middle * -0.9f, Middle * 0.9f);
            _robot.Drag(Middle - way / 2, Middle + way / 2, 0.4f);
        }
        bool tapped = _robot.TryTap(marker);
        _rests[marker] = Now + (tapped ? rest : 5);
        return tapped;
    }

    /// <summary>It lives on the first deck, and now and then looks at the others.</summary>
    private bool ChangeDeck(FloorSelect lift) =>
        FloorManager.CurFloorId != 1
            ? TapAndRest(lift.Stops[1], 3)
            : lift.Stops.Any(stop =>
                stop.Key is not (1 or FloorManager.Outside) && !stop.Value.Lock.Active && TapAndRest(stop.Value, DeckRound)
            );

    /// <param name="Rest">Seconds until the same marker is worth another tap.</param>
    /// <param name="Deed">None if the tap only opens a screen.</param>
    private sealed record Chore(int Rank, float Rest, Deed? Deed = null);
}
