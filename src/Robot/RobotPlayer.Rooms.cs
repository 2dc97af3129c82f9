namespace Marivos;

// Building, and the errands on which it opens a room.
public sealed partial class RobotPlayer
{
    private const float BetweenErrands = 45;

    /// <summary>Until it tries the same errand in the same room again.</summary>
    private const float ErrandRest = 240;

    /// <summary>Less than this many diamonds is so short a wait that it just waits.</summary>
    private const int LeastHurry = 3;

    private enum Errand
    {
        None,
        Build,
        Hurry,
        Train,
        Decorate,
        CrewReward,
    }

    /// <summary>For what it has left the main screen.</summary>
    private Errand _errand;

    /// <summary>The room that it has opened on its errand.</summary>
    private Building? _room;

    /// <summary>The step that has to be paid next for a room to grow: its own, or that of a supplier who is too small for it.</summary>
    private BuildingConfigLevel? NextWork(int roomId)
    {
        BuildingSaveData? site = Buildings.GetBuilding(roomId, true)?.Data;
        BuildingConfigLevel? next = Assets.GetBuildingInfo(roomId)!.LvInfos.ElementAtOrDefault(site?.Level ?? 0);
        if (next == null || site is { BuildingState: not BuildingState.None })
            return null;
        if (BuildingManager.LH_BuildingId.Contains(roomId))
            return next;
        if (Buildings.UseElectric + next.ElectricCost > Save.PropertySaveData.Power)
            return NextWork(BuildingManager.UsePowerBuildingId);
        if (Buildings.UseWater + next.WaterCost > Save.PropertySaveData.Water)
            return NextWork(BuildingManager.UseWaterBuildingId);
        return next;
    }

    /// <summary>The last idle engineer is kept for the missions, as long as one of them needs him.</summary>
    private bool CanSpareWorkOn(BuildingConfig room, decimal spare)
    {
        int idle = Save.PropertySaveData.BuildEnengineer - Buildings.BusyBuildEngineer;
        return idle > (Missions().Any(NeedsEngineer) ? 1 : 0) && NextWork(room.Id)?.CoinCost <= spare;
    }

    /// <summary>While it saves for a wish, only what a mission waits for, and with no more than half of the diamonds that it can spare.</summary>
    private bool IsWorthHurrying(Building site)
    {
        int price = Buildings.DiamondSpeedUpCost(site);
        if (price < LeastHurry)
            return false;
        if (!WishPrices().Any())
            return CanSpare(PayType.Diamond, price);
        bool isAwaited = Missions().Any(mission => mission.ItemState == MissionItemState.UnderWay && mission.MissionConfig.BId == site.bId);
        return isAwaited && CanSpare(PayType.Diamond, 2 * price);
    }

    /// <summary>Once the game has shown it the red dots, it looks over the rooms of this deck now and then. Staff comes before looks.</summary>
    private bool RunErrand()
    {
        if (!IsRested(nameof(RunErrand)) || !_robot.Get<MissionManager>().CanShowRedTips)
            return false;
        _rests[nameof(RunErrand)] = Now + BetweenErrands;
        List<Building> rooms = Buildings
            .GetAllBuildings()
            .FindAll(room => room.Config.Floor == FloorManager.CurFloorId && room.Data.BuildingState == BuildingState.None);
        return OpenOneOf(rooms.Where(room => room.AutomateState()), Errand.CrewReward)
            || OpenOneOf(rooms.Where(HasPostToFill), Errand.Train)
            || OpenOneOf(rooms.Where(room => NextStyle(room) != null), Errand.Decorate);
    }

    private bool OpenOneOf(IEnumerable<Building> rooms, Errand errand)
    {
        if (rooms.Where(room => IsRested((room, errand))).MaxBy(room => Diary.Since((room.bId, errand))) is not { } due)
            return false;
        _rests[(due, errand)] = Now + ErrandRest;
        Diary.Remember((due.bId, errand));
        _errand = errand;
        _room = due;
        Box floor = due.All<Box>().First(box => box.Name == "collider");
        Fetch(floor, 0, () => _robot.Reach(floor, aim => due.Plan.ToUnits(due.Plan.Footprint * aim)));
        return true;
    }

    private bool Manage(DiyPanel screen) =>
        _errand switch
        {
            Errand.Build => BeginWork(screen._buildOrUpLevelView),
            Errand.Train => PickPost(_room!),
            Errand.Decorate => Decorate(screen, _room!),
            Errand.CrewReward => TapOnce(screen.automationBtn),
            // A mission about staff opens this screen first, and the post a moment later.
            _ => _mission != null && _tried.Add(screen) && _robot.Within(2, () => FrontPanel() != screen),
        };

    private bool BeginWork(BuildOrUpLevelView card)
    {
        if (!card.canBuy || !card.buildingBtn.Interactable || !Buildings.HadIdleBuildEngineer)
            return false;
        BigNum before = Save.GetCoin();
        string what = card.buildName.Text;
        if (!TapOnce(card.buildingBtn))
            return false;
        if (Save.GetCoin() >= before)
            return true;
        Diary.Note($"work begins on {what}");
        return Did(Deed.Build);
    }

    private bool GoToSupplier(NoneWaterAndElectricityPanel shortage)
    {
        _tried.Clear(); // the supplier's card has the same button
        return TapAny(shortage.getBtn);
    }
}
