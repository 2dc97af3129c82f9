namespace Marivos;

/// <summary>Its places move: those on the sofa when it makes room for an armchair, those at the bar with the longer counter.</summary>
public sealed class Pub(RoomParts parts) : Building(parts)
{
    public const string CustomId_BarCounter = "BarCounter";

    /// <summary>In depth, from one who sits to the stool below.</summary>
    private const double BehindSitter = 1e-6;

    /// <summary>A guest gets one of them, by turns.</summary>
    public required IReadOnlyList<Picture> Menu { get; init; }

    private PubFsmImpl Director => GetFsmImpl<PubFsmImpl>()!;

    private bool HasLongCounter
    {
        get
        {
            PieceLook counter = Look.Piece(CustomId_BarCounter)!;
            return counter.Style == counter.Plan.LargestStyle;
        }
    }

    public override void DisplayDIYItem(BITrigger fTrigger, int orderId)
    {
        base.DisplayDIYItem(fTrigger, orderId);
        if (fTrigger.CustomId == CustomId_BarCounter)
            ArrangePlaces();
    }

    public override void ResetStatus()
    {
        base.ResetStatus();
        foreach (BITrigger place in FindTriggers(FacilityType.PubDrink))
            place.ClearTable();
        Director.AddSingerSingTask();
    }

    protected override void SetUp() => FsmImpl = new PubFsmImpl(this);

    protected override void SubActivateEmployee(EmployeeSaveData eData, Employee employee)
    {
        if (employee is RestaurantWaiter waiter)
            Director.AddWaiter(waiter);
        else if (employee is Singer singer)
            Director.AddSinger(singer);
        else if (employee is Cashier cashier)
            Director.AddCashier(cashier);
    }

    protected override void AdjustItemPos(int level)
    {
        base.AdjustItemPos(level);
        ArrangePlaces();
        foreach (Employee employee in UnlockEmployeeDic.Values)
            employee.WorldZ = WorldZ + TriggerLocPosZ(employee);
    }

    /// <summary>Those that stay where they are need it too: the moved sofa changes all depths.</summary>
    private void ArrangePlaces()
    {
        foreach (MarkerPlan marker in Plan.Markers.Where(marker => (FacilityType)marker.FacilityType == FacilityType.PubDrink))
        {
            PieceLook? stool = Look.Pieces.FirstOrDefault(piece => piece.Plan.Rides == marker.Id);
            Vector2 shift = ShiftOf(marker, atTheBar: stool != null);
            BITrigger place = FindTrigger(marker.Id)!;
            Shift(place, shift);
            if (stool == null)
                continue;
            stool.Place = Cells.ToUnits(shift);
            stool.WorldZ = place.WorldZ + BehindSitter;
        }
    }

    /// <summary>In cells, from where the plan has the place.</summary>
    private Vector2 ShiftOf(MarkerPlan marker, bool atTheBar)
    {
        if (marker.Also is not [[var along, var across, var fromLevel, _]])
            return Vector2.Zero;
        bool moves = atTheBar ? HasLongCounter : Look.Level >= fromLevel;
        return moves ? new Vector2(along, across) - marker.Stand!.Value : Vector2.Zero;
    }

    /// <summary>Seat, stand point and drink hang on the place, and its guest comes along.</summary>
    private void Shift(BITrigger place, Vector2 shift)
    {
        MarkerPlan marker = place.Marker!;
        Vector2 before = place.Place;
        place.Place = Plan.ToUnits(marker.Seat!.Value + shift);
        place.Z = DepthAt(place.Place);
        place.Relates[0].Z = 0;
        place.ExtraObjs[0].Z = Look.DepthAt(marker.ExtraObjs[0].At!.Value + shift) - place.Z;
        if (FindFacilityData(place) is not { } use || BaseFsmImpl.FindVisitor(use.VisitorID) is not { } guest)
            return;
        if (guest.IsSeated)
            guest.MoveWithSeat(place);
        else if (place.Place != before && guest.Data.TaskInfos is [var way, ..] && way.Target == place)
            guest.PerformTask();
    }
}
