namespace Marivos;

// What it does on the main screen, the most pressing first.
public sealed partial class RobotPlayer
{
    private const int MostDrags = 5;

    /// <summary>A full deck always has another chore, so it leaves after a while all the same.</summary>
    private const float LongestOnADeck = 50;

    private const float BetweenLooksAtGuests = 30;
    private const float BetweenDeckVisits = 40;
    private const float BetweenHoldVisits = 240;

    private (int Deck, double Since) _stay;

    private Vector2 Middle => new Vector2(_robot.Get<IScreen>().Width, _robot.Get<IScreen>().Height) / 2;

    private bool RunTheShip(MainPanel main)
    {
        _mission = null;
        _errand = Errand.None;
        _post = null;
        _tried.Clear();
        if (_stay.Deck != FloorManager.CurFloorId)
            _stay = (FloorManager.CurFloorId, Now);
        return Search()
            || OpenMissions(main)
            || AnswerBanners(main.eventBtnControl)
            || FollowDots(main)
            || SetSail(main)
            || HireEngineer(main)
            || VisitPorts(main)
            || RaiseSteam(main.speedUpBtn)
            || OpenPass(main)
            || OpenWardrobe(main)
            || GoShopping(main)
            || VisitOffers(main)
            || RunErrand()
            || Now - _stay.Since > LongestOnADeck && ChangeDeck(main.floorSelect)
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
        _errand = what.Errand;
        if (Fetch(nearest, what.Rest) && what.Deed is { } deed)
            Did(deed);
        return true;
    }

    private Chore? ChoreAt(Button marker, decimal spare) =>
        marker.Name switch
        {
            "manualBtn" or "orderBox" or "payBox" or "enterBuildingBox" => new(0, 0, Deed.HandWork),
            "clearBtn" => new(1, 30, Deed.Clear),
            "collectRentBtn" => new(1, 5, Deed.Rent),
            "collectCoinBtn" when marker.Above<BuildingCollectCoin>() is { HoldsCoins: true } => new(1, 20, Deed.Till),
            "residentBtn" when HasBetterResident(marker.Above<BuildingOptionView>()!.BConfig) => new(1, 30),
            "rentProgressBtn" when HasBetterResident(marker.Above<Building>()!.Config) => new(2, 120),
            "buildBtn" or "upgradeBtn" when CanSpareWorkOn(marker.Above<BuildingOptionView>()!.BConfig, spare) => new(
                marker.Name == "buildBtn" ? 2 : 3,
                60,
                Errand: Errand.Build
            ),
            _ when marker.Above<BuildingEngineer>() is { Building: { } site } => IsWorthHurrying(site)
                ? new(2, 60, Errand: Errand.Hurry)
                : null,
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

    private bool CanSpareLargerSafe(int floor) =>
        _robot.Get<LobbyManager>().GetLobbyMgrSaveData(floor) is { State: LobbyMgrState.Owned } manager
        && Assets.LobbyManagerConfigDic[floor].Infos.ElementAtOrDefault(manager.Lv) is { } next
        && CanSpare(next.PayType, next.Cost);

    private static bool IsBetter(SolicitingVisitorInfo guest, IEnumerable<SolicitingVisitorInfo> all) =>
        guest is { Id: not RoleType.None, IsLocked: false } && all.All(other => !other.InUse || other.Level < guest.Level);

    /// <summary>Where there is none, it doesn't ask again for a while.</summary>
    private bool HasBetterResident(BuildingConfig cabin)
    {
        if (!IsRested(cabin.Id))
            return false;
        List<SolicitingVisitorInfo> guests = _robot.Get<SolicitingManager>().GetResidentList(cabin.BType, cabin.Id);
        if (guests.Exists(guest => IsBetter(guest, guests)))
            return true;
        _rests[cabin.Id] = Now + BetweenLooksAtGuests;
        return false;
    }

    private bool Fetch(Box marker, float rest) => Fetch(marker, rest, () => _robot.Reach(marker));

    /// <summary>Drags the scene until the marker is within reach, and taps it.</summary>
    private bool Fetch(Box marker, float rest, Func<Vector2?> reach)
    {
        for (int drags = 0; drags < MostDrags && marker.Shown && reach() == null && FrontPanel() is MainPanel; drags++)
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
        Vector2? pixel = _robot.Aim(reach);
        if (pixel != null)
            _robot.TapAt(pixel.Value);
        _rests[marker] = Now + (pixel != null ? rest : 5);
        return pixel != null;
    }

    /// <summary>It goes round the open decks, to the one that it has not seen for longest. The hold is seldom worth a look.</summary>
    private bool ChangeDeck(FloorSelect lift)
    {
        int here = FloorManager.CurFloorId;
        bool staysIfIdle = here > 0;
        int? next = FloorManager
            .AllFloorIds.Where(deck => deck != here && !lift.Stops[deck].Lock.Active)
            .Where(deck => IsRested(lift.Stops[deck]) || !staysIfIdle && deck > 0)
            .OrderBy(deck => _rests.GetValueOrDefault(lift.Stops[deck]))
            .Cast<int?>()
            .FirstOrDefault();
        if (next is not { } goal || !_robot.TryTap(lift.Stops[goal]))
            return false;
        _rests[lift.Stops[goal]] = Now + (goal == FloorManager.LowerHold ? BetweenHoldVisits : BetweenDeckVisits);
        return true;
    }

    /// <param name="Rest">Seconds until the same marker is worth another tap.</param>
    /// <param name="Deed">None if the tap only opens a screen.</param>
    private sealed record Chore(int Rank, float Rest, Deed? Deed = null, Errand Errand = Errand.None);
}
