/*
 * Keeps passengers busy between visits. Whoever arrives, from outside or from a room, passes
 * through TakeOver, and AssignedTask then sends them ashore, into a room or on a stroll. The
 * checks under Decide gather rooms in the shared list _offered through Offer, and SendToOneOffered
 * picks one, empties the list and hands the passenger over. Strolls go to spots that FindSpot
 * chooses by the distance to those noted in _spots. The chances depend on counters in the
 * passenger's data, which ClearVisitorBehavior partly resets.
 */
namespace Marivos;

/// <summary>Directs the passengers on the open decks: decides where each goes next, and takes them back from the rooms.</summary>
public sealed class DeckFsmImpl : BaseFsmImpl
{
    public const float NormalStrollMinDis = 1;
    public const float NormalStrollMaxDis = 15;

    /// <summary>In per cent. Each visit and each stroll makes the next one less likely, and each visit the toilet more so.</summary>
    private const int Weariness = 20;
    /// <summary>
    /// Per visit: after 3 visits the chance is 24 per cent.
    /// </summary>
    private const int ToiletUrge = 8;
    private const int ConsultChance = 15;
    private const int OutdoorChance = 10;

    /// <summary>
    /// Bounds the search in FindSpot, which ends earlier once a spot has ElbowRoom, a distance in
    /// the world, around it.
    /// </summary>
    private const int MostPicks = 50;
    private const float ElbowRoom = 0.6f;

    /// <summary>
    /// A passenger on a deck that is no key here is sent to no consumption place.
    /// </summary>
    private static readonly Dictionary<int, int[]> PrecedenceFloors = new()
    {
        [1] = [1, 2, 3],
        [2] = [2, 1, 3],
        [3] = [3, 2, 1],
    };

    /// <summary>Where in the world each stroller stands or is going to.</summary>
    private readonly Dictionary<Visitor, Vector2> _spots = [];

    /// <summary>The rooms that would take the passenger who is being decided on.</summary>
    private readonly List<BuildingFsmImpl> _offered = [];

    public static DeckFsmImpl I => LifetimeScope.Running.Get<VisitorManager>().Deck;

    private static MarivosBodyCtrl Body => MarivosManager.I.MarivosBody;
    private static MarivosSaveModel Save => Body.Get<MarivosSaveModel>();

    public void RandomVisitorInFloor(Visitor visitor, int floorId, bool isTut)
    {
        visitor.SetFloor(floorId);
        PutOnDeck(visitor, isTut ? Body.TutEventPoint.ToWorld() : FindSpot(visitor, _ => true));
    }

    /// <summary>Comes aboard, on the first deck.</summary>
    public void VisitorOutsideToInside(Visitor visitor, int index)
    {
        bool isTut = visitor.Info.TutorialMark && !Save.IsManualOperationComplete();
        visitor.SetFloor(1);
        // The index wraps around: with 4 points, index 5 gets the point at 1.
        PutOnDeck(visitor, (isTut ? Body.TutEventPoint : Body.EnterShipPoints[index % Body.EnterShipPoints.Count]).ToWorld());
    }

    public override void AddVisitor(Visitor visitor)
    {
        TakeOver(visitor);
        AssignedTask(visitor);
    }

    /// <summary>Takes back somebody whom a room has turned away at its door.</summary>
    public void SendStrolling(Visitor visitor)
    {
        TakeOver(visitor);
        VisitorPerformStroll(visitor);
    }

    public void VisitorExitBuilding(Visitor visitor, Building building)
    {
        visitor.Data.HadConsume = true;
        visitor.Data.LineUpMark = -1;
        visitor.HidePayBox();
        visitor.HideProgress(false);
        // Must come before AddVisitor, which decides at once on the basis of these marks and
        // counts.
        switch (building.Config.Tag)
        {
            case BuildingTag.ServiceCounter:
                visitor.Info.FinishConsult = true;
                visitor.SaveInfo();
                break;
            case BuildingTag.ConsumptionPlace:
                visitor.Data.ConsumeCount++;
                break;
            case BuildingTag.GuestRoom:
                ClearVisitorBehavior(visitor);
                break;
        }
        visitor.Leave();
        AddVisitor(visitor);
    }

    public override void VisitorExit(Visitor visitor)
    {
        visitor.Leave();
        visitor.ShowContent(true);
        RemoveVisitor(visitor);
    }

    public override void RemoveVisitor(Visitor visitor)
    {
        // Also runs when a room takes the passenger, so the spot on deck becomes free for others.
        base.RemoveVisitor(visitor);
        _spots.Remove(visitor);
    }

    /// <summary>The passengers of the decks stay.</summary>
    public override void ResetStatus() { }

    /// <summary>Decides what comes next. Nobody is left without a task: who is wanted nowhere strolls.</summary>
    public void AssignedTask(Visitor visitor)
    {
        visitor.CompleteAllTask();
        if (MustGoAshore(visitor))
        {
            ShipAndWharfManager.I.StayVisitorExitShip(visitor);
            return;
        }
        // Until the manual operation is complete, restaurants are the only rooms tried.
        if (!(Save.IsManualOperationComplete() ? Decide(visitor) : CheckBuildEnter(visitor, BuildingType.Restaurant)))
            VisitorPerformStroll(visitor);
    }

    public static bool MustGoAshore(Visitor visitor) =>
        (visitor.Info.IsStay || visitor.Info.IsResident && CheckIn.Scheme.ResidentsLeave)
        && visitor.IsStayTimeOut
        && visitor.Get<SailingManager>().IsAtPort();

    /// <summary>True if some room has taken the passenger.</summary>
    private bool Decide(Visitor visitor)
    {
        PersonData data = visitor.Data;
        bool hasRoom = visitor.Info.RoomType != BuildingType.None;
        if (
            !hasRoom
            && Body.Get<EventManager>() is { IsTriggerSceneryEvent: true } events
            && CheckBuildEnter(visitor, BuildingType.Foredeck)
        )
        {
            // Cleared only once somebody has been taken; if the foredeck has no room, the event
            // waits for the next passenger.
            events.IsTriggerSceneryEvent = false;
            return true;
        }
        if (
            ArrangeToConsumptionPlace(visitor)
            || CheckConsult(visitor, BuildingType.InformationDesk)
            || CheckConsult(visitor, BuildingType.ServiceCenter)
            || CheckConsult(visitor, BuildingType.ServiceCenter_3F)
        )
            return true;
        if (
            Utils.JudgeProbability(data.ConsumeCount * ToiletUrge)
            && !data.HadEnterBuilding(BuildingType.Toilet)
            && CheckBuildEnter(visitor, BuildingType.Toilet)
        )
            return true;
        // The first stroll is certain, after 2 the chance is 60 per cent, and after 5 it is zero.
        // False makes AssignedTask start the stroll.
        if (Utils.JudgeProbability(100 - data.StrollCount * Weariness))
        {
            data.StrollCount++;
            return false;
        }
        // A passenger with a room gets no further than this; if the room can't take them now, they
        // stroll without its being counted.
        if (hasRoom)
            return CheckEnterRoom(visitor, false);
        if (
            data.Floor is 1 or 3
            && Utils.JudgeProbability(OutdoorChance)
            && CheckBuildEnter(visitor, data.Floor == 1 ? BuildingType.Foredeck : BuildingType.ObservationDeck)
        )
            return true;
        // A new day. With no stroll counted, one is certain at the latest.
        ClearVisitorBehavior(visitor);
        return Decide(visitor);
    }

    /// <summary>To a kind of place where the passenger has not been lately, on any open deck.</summary>
    public bool ArrangeToConsumptionPlace(Visitor visitor)
    {
        if (
            !Utils.JudgeProbability(100 - visitor.Data.ConsumeCount * Weariness)
            || !PrecedenceFloors.TryGetValue(visitor.Data.Floor, out int[]? floors)
        )
            return false;
        Dictionary<int, List<BuildingType>> places = Body.Get<AssetsManager>().ConsumptionPlaceDic;
        foreach (int floor in floors)
            if (FloorManager.IsFloorUnlock(floor) && places.TryGetValue(floor, out List<BuildingType>? types))
                foreach (BuildingType type in types)
                    if (!visitor.Data.HadEnterBuilding(type) && BuildingManager.I.QueryBuildingIds(type) is [var first, ..])
                        Offer(first);
        return SendToOneOffered(visitor);
    }

    public bool CheckBuildEnter(Visitor visitor, BuildingType buildingType)
    {
        foreach (int id in BuildingManager.I.QueryBuildingIds(buildingType))
            Offer(id);
        return SendToOneOffered(visitor);
    }

    /// <summary>
    /// Where no such building exists, the comparison with null is false and the answer is no. The
    /// dice are thrown last, only for a desk on the passenger's own deck.
    /// </summary>
    public bool CheckConsult(Visitor visitor, BuildingType bType) =>
        !visitor.Info.FinishConsult
        && BuildingManager.I.GetBuildingByType(bType)?.Config.Floor == visitor.Data.Floor
        && Utils.JudgeProbability(ConsultChance)
        && CheckBuildEnter(visitor, bType);

    public bool CheckEnterRoom(Visitor visitor, bool judgeSleep)
    {
        // With judgeSleep, somebody who has already slept is not offered the room. With nothing
        // offered, the call below returns false.
        if (visitor.Info.RoomType != BuildingType.None && !(judgeSleep && visitor.Info.FinishSleepInRoom))
            Offer(visitor.Info.RoomId);
        return SendToOneOffered(visitor);
    }

    public static void ClearVisitorBehavior(Visitor visitor)
    {
        // Brings the chance of a stroll in Decide back to 100 per cent, which ends its recursion.
        visitor.Data.StrollCount = 0;
        visitor.Data.CleanBuildingHistory();
        visitor.Info.FinishSleepInRoom = true;
        visitor.SaveInfo();
    }

    /// <summary>
    /// The same point goes into the task and into _spots, so that others keep away from it while
    /// the passenger is still walking.
    /// </summary>
    public void VisitorPerformStroll(Visitor visitor) =>
        visitor.Do(new TaskInfo(VisitorFSMState.Stroll) { TarPos = _spots[visitor] = RandomStrollPoint(visitor) });

    /// <summary>In the world; worth the walk, and not too far.</summary>
    public Vector2 RandomStrollPoint(Visitor visitor)
    {
        Vector2 here = visitor.ToWorld();
        // Measured to the middle of the stroll point; the spot chosen around it may lie slightly
        // outside the range.
        return FindSpot(visitor, point => Vector2.Distance(here, point.ToWorld()) is >= NormalStrollMinDis and <= NormalStrollMaxDis);
    }

    /// <summary>Where nobody stands or is going to stand. On a crowded deck, the roomiest of those that were tried.</summary>
    private Vector2 FindSpot(Visitor visitor, Func<StrollPoint, bool> suits)
    {
        (Vector2 Spot, float Room) best = (default, float.MinValue);
        MarivosFloor deck = Body.FloorDic[visitor.Data.Floor];
        PathFinder? ground = deck.Get<DeckJPSUtility>().SelectJPSRoot(deck.FloorId);
        // Room starts at the lowest float, so the first pick is kept whatever it scores, and a
        // deck with at least one stroll point yields a result.
        for (int pick = 0; pick < MostPicks && best.Room < ElbowRoom; pick++)
        {
            StrollPoint point = Utils.SysRandom.Pick(deck.StrollPoints);
            Vector2 spot = point.RandomPos;
            // Beside a point there may be a bench, or the sea.
            if (ground?.IsFree(deck.ToLocal(spot)) != true)
                spot = point.WorldPlace;
            // Unsuitable points score -1, below any real distance, so one is returned only if no
            // suitable point turned up in 50 picks.
            float room = suits(point) ? RoomAround(spot, visitor) : -1;
            if (room > best.Room)
                best = (spot, room);
        }
        return best.Spot;
    }

    private float RoomAround(Vector2 spot, Visitor visitor)
    {
        // With nobody else on the deck this stays huge, and the first suitable spot wins. Squares
        // are compared, and the root is taken once at the end.
        float least = float.MaxValue;
        foreach ((Visitor other, Vector2 taken) in _spots)
            if (other != visitor && other.Data.Floor == visitor.Data.Floor)
                least = MathF.Min(least, Vector2.DistanceSquared(spot, taken));
        return MathF.Sqrt(least);
    }

    private void Offer(int buildingId)
    {
        // Rooms that don't exist, have no director or are full are passed over. SendToOneOffered
        // must follow, as it empties the list.
        if (BuildingManager.I.GetBuilding(buildingId, false)?.FsmImpl is { } room && room.CanEnter())
            _offered.Add(room);
    }

    /// <summary>Any that is open; one without a line before it, if there is one.</summary>
    private bool SendToOneOffered(Visitor visitor)
    {
        if (_offered.Count == 0)
            return false;
        // If all have a line, all stay in the draw.
        if (_offered.Exists(room => !room.IsLineUp()))
            _offered.RemoveAll(room => room.IsLineUp());
        Utils.ListRandom(_offered);
        BuildingFsmImpl chosen = _offered[0];
        // Emptied before the room takes over, so that a decision made in the course of AddVisitor
        // starts with an empty list.
        _offered.Clear();
        // Must precede AddVisitor: it calls ExitBuilding on the passenger's data, which would
        // otherwise follow the room's EnterBuilding.
        RemoveVisitor(visitor);
        chosen.AddVisitor(visitor);
        return true;
    }

    private void PutOnDeck(Visitor visitor, Vector2 world)
    {
        // SetFloor must have been called, since the floor picks the new parent. AddVisitor comes
        // last because a stroll is measured from where the passenger stands.
        visitor.Leave();
        Body.FloorDic[visitor.Data.Floor].Add(visitor);
        visitor.Scale = 1;
        visitor.WorldPlace = world;
        AddVisitor(visitor);
    }

    private void TakeOver(Visitor visitor)
    {
        // Gives no task; the caller has to do so next, or the passenger stays idle.
        Visitors[visitor.Data.Id] = visitor;
        visitor.Join(visitor.Data.Floor);
        visitor.Follow(this, VisitorFSMState.Idle, new VisitorIdleState(visitor), new VisitorStrollState(visitor));
    }
}
