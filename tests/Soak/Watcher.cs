namespace Marivos.Soak;

/// <summary>Looks at everybody aboard of one running game after each frame, and touches nothing.</summary>
public sealed class Watcher(Game game, Findings findings)
{
    /// <summary>
    /// In seconds, by the table of behaviour times: the longest stay anywhere, and the slowest order, cooking, carrying and paying,
    /// each with the time that the player may take to tap for it.
    /// </summary>
    private const double LongestStay = 48;
    private const double Turn = 4 + 6 + 3 + 3 + 4 * Steward.SecondsBetweenRounds;

    /// <summary>Across the ship to a room and out again, or twice round inside it.</summary>
    private const double LongestWalks = 180;

    /// <summary>In units: the step onto a bed or into a pool is made at once.</summary>
    private const float LongestStep = 1;

    /// <summary>A way may shave a corner, or begin at the edge of a piece. Nobody walks so far inside one.</summary>
    private const float ThroughFurniture = 0.35f;

    /// <summary>In seconds: the cleaner's way across the buffet, and her work at one table.</summary>
    private const double OneTable = 15 + 4;

    /// <summary>Since when a chair has been waiting to be cleaned.</summary>
    private readonly Dictionary<FacilityData, double> _dirty = [];
    private readonly Dictionary<Visitor, Trail> _trails = [];
    private double _nextRoomCheck;

    private double Now => findings.Seconds;

    /// <summary>One may have to let everybody else in the room go first, and one of them may be waiting for the player's answer.</summary>
    public static double AllowedWait(int guestsInTheRoom) => LongestStay + Steward.PatienceOfEvents + guestsInTheRoom * Turn;

    /// <param name="step">The game time of the frame.</param>
    public void Look(float step)
    {
        // Arriving in port clears the rooms behind a curtain, and from outside nobody aboard is seen.
        if (FloorManager.IsOutsideNow())
        {
            _trails.Clear();
            _dirty.Clear();
            return;
        }
        findings.MostAboard = Math.Max(findings.MostAboard, VisitorManager.I.AllVisitors.Count);
        foreach (Visitor guest in VisitorManager.I.AllVisitors.Values)
            Follow(guest, step);
        if (Now < _nextRoomCheck)
            return;
        _nextRoomCheck = Now + 1;
        foreach (Building room in BuildingManager.I.GetAllBuildings())
            CheckPlaces(room);
    }

    public void HearErrors()
    {
        foreach (LogLine error in game.Get<Log>().TakeErrors())
            findings.Error(error);
    }

    private static string Doing(Visitor guest) =>
        $"{(guest.FsmImpl as BuildingFsmImpl)?.Building.Name ?? $"deck {guest.Data.Floor}"} in state {guest.Fsm?.CurStateName}";

    private static string Who(Visitor guest) =>
        $"{guest.Name} ({guest.Info.RoleType}) at {guest.Place}"
        + (guest.FsmImpl is BuildingFsmImpl room ? $", room {room.Building.bId} of level {room.Building.Data.Level}" : "")
        + (guest.Data.TaskInfos is [{ CustomId: not "" } task, ..] ? $", for {task.CustomId}" : "");

    private void Follow(Visitor guest, float step)
    {
        Vector2 place = guest.WorldPlace;
        if (
            !_trails.TryGetValue(guest, out Trail? trail)
            || trail.Life != guest.Data
            || trail.Floor != guest.Data.Floor
            || trail.Director == null && guest.FsmImpl != null
        )
            _trails[guest] = trail = new Trail(guest.Data, guest.Data.Floor, Now) { Place = place, Director = guest.FsmImpl };
        if (trail.Director != guest.FsmImpl)
        {
            if (trail.Director is BuildingFsmImpl left)
                findings.Visits[left.Building.Data.Type] = findings.Visits.GetValueOrDefault(left.Building.Data.Type) + 1;
            trail.Director = guest.FsmImpl;
            trail.CameAt = Now;
            trail.Company = 0;
        }
        float moved = Vector2.Distance(place, trail.Place);
        trail.Place = place;
        if (moved > LongestStep + guest.MoveSpeed * step)
            findings.Fault($"a jump, {Doing(guest)}", $"{Who(guest)}, by {moved:0.0}");
        if (moved > 0)
            CheckWay(guest, trail, moved);
        if (guest.FsmImpl is BuildingFsmImpl room)
        {
            trail.Company = Math.Max(trail.Company, room.GuestCount);
            if (Now - trail.CameAt > AllowedVisit(trail.Company))
            {
                findings.Fault($"a visit without end, {Doing(guest)}", Who(guest));
                trail.CameAt = Now;
            }
        }
        // Moving up in a line is no end of waiting.
        if (
            moved > 0
            && !(guest.FsmImpl is BuildingFsmImpl at && (at.LineUpVisitors.Contains(guest) || at.PayLineUpVisitors.Contains(guest)))
        )
            trail.WaitsSince = Now;
        else
            CheckWait(guest, trail);
    }

    /// <summary>There is a wait before the door, one inside and one at the cash desk.</summary>
    private static double AllowedVisit(int guestsInTheRoom) => LongestWalks + 3 * AllowedWait(guestsInTheRoom);

    private void CheckWait(Visitor guest, Trail trail)
    {
        double waited = Now - trail.WaitsSince;
        double allowed = AllowedWait(trail.Company);
        if (waited > findings.LongestWait.Seconds)
            findings.LongestWait = (waited, allowed, $"{Doing(guest)}: {Who(guest)}");
        if (waited <= allowed)
            return;
        findings.Fault($"stuck, {Doing(guest)}", Who(guest));
        trail.WaitsSince = Now;
    }

    private void CheckWay(Visitor guest, Trail trail, float moved)
    {
        PathFinder? ground = game.Get<DeckJPSUtility>().SelectJPSRoot(guest.Data.PathID);
        bool blocked = ground?.IsWalking(guest) == true && !ground.IsFree(guest.Place);
        trail.InFurniture = blocked ? trail.InFurniture + moved : 0;
        if (trail.InFurniture <= ThroughFurniture + guest.MoveSpeed * Cruise.LongFrame)
            return;
        findings.Fault($"through furniture, {Doing(guest)}", Who(guest));
        trail.InFurniture = 0;
    }

    private void CheckPlaces(Building room)
    {
        foreach (FacilityData place in room.FacilitiesDataDic.Values.SelectMany(ofType => ofType.Values))
            if (!IsLawfullyDirty(room, place) && place.Status != FacilityStatus.Idle && !IsInUse(place))
                findings.Fault($"a place stays taken, {room.Name} {place.Type}", $"{place.Id} at level {room.Data.Level}");
        foreach (Visitor guest in _trails.Keys.Where(guest => room.FsmImpl != null && guest.FsmImpl == room.FsmImpl))
            if (
                guest.Data.TaskInfos is [{ Target: { BIType: BuildingItemType.Facility } target }, ..]
                && room.FindFacilityData(target) == null
            )
                findings.Fault($"uses a place that is gone, {Doing(guest)}", Who(guest));

        // A dish on the counter has no guest's name on it.
        bool IsInUse(FacilityData place) =>
            place.VisitorID == FacilityData.Nobody
                ? room.FsmImpl!.GuestCount > 0
                : room.FsmImpl!.Holds(BaseFsmImpl.FindVisitor(place.VisitorID));
    }

    /// <summary>A used table may have to let all the others be cleaned first, but no more than that.</summary>
    private bool IsLawfullyDirty(Building room, FacilityData place)
    {
        if (room.FsmImpl is not BuffetFsmImpl buffet || !buffet.DirtyChairs.Contains(place.Id))
        {
            _dirty.Remove(place);
            return false;
        }
        _dirty.TryAdd(place, Now);
        return Now - _dirty[place] <= buffet.Capacity() * OneTable;
    }

    /// <summary>Of one passenger on one deck.</summary>
    private sealed class Trail(PersonData life, int floor, double now)
    {
        public PersonData Life => life;
        public int Floor => floor;
        public Vector2 Place { get; set; }
        public BaseFsmImpl? Director { get; set; }
        public double CameAt { get; set; } = now;
        public double WaitsSince { get; set; } = now;
        public float InFurniture { get; set; }

        /// <summary>The most guests that the room has had during this visit.</summary>
        public int Company { get; set; }
    }
}
