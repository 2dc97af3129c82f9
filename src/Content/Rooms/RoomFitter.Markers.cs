namespace Marivos.Content;

internal sealed partial class RoomFitter
{
    /// <summary>A place to sit lies on its seat; its stand points are offsets from there.</summary>
    private BITrigger Mark(MarkerPlan marker)
    {
        Vector2 cell = marker.Seat ?? marker.At ?? marker.Stand!.Value;
        bool used = !IsShutDoor(marker);
        bool isPost = marker.Kind == MarkerKind.Employee;
        bool carriesButton = marker.Kind is MarkerKind.EmployeeUnlock or MarkerKind.OperationPoint;
        List<BITrigger> relates = [.. marker.Relates.Select(spot => Spot(spot, marker, cell, 0))];
        if (marker.Seat != null)
            relates.Insert(0, Seat(marker, cell));
        BITrigger[] extras = [.. marker.ExtraObjs.Select(spot => Spot(spot, marker, cell, TopAt(spot.At ?? cell)))];
        Employee? employee = isPost ? _from.Make<Employee>($"Employee_{marker.Role}") : null;
        var trigger = new BITrigger
        {
            Name = marker.Id,
            CustomId = marker.Id,
            Marker = used ? marker : null,
            Place = _plan.ToUnits(cell) + new Vector2(0, carriesButton ? _plan.HeightOf(marker) : 0),
            Z = _look.DepthAt(cell),
            BIType = used && Enum.TryParse($"{marker.Kind}", out BuildingItemType type) ? type : BuildingItemType.Virtual,
            IsLock = marker.Level > 1,
            Active = marker.Level == 1 && !isPost,
            Relates = relates,
            ExtraObjs = extras,
            StandOffsetA = Cells.ToUnits((marker.Stand ?? cell) - cell),
            StandDirA = (PersonDir)(marker.StandFace != 0 ? marker.StandFace : marker.Face),
            SecondStand = marker.SecondStand,
            StandOffsetB = Cells.ToUnits((marker.StandB ?? marker.Stand ?? cell) - cell),
            StandDirB = (PersonDir)marker.StandFaceB,
            FacilityType = (FacilityType)marker.FacilityType,
            FMark = marker.FMark,
            PriorityEmployeeMark = marker.PriorityEmployeeMark,
            ArrestPoint = marker.Point == null ? default : Enum.Parse<BuildingItemPoint>(marker.Point),
            Employee = employee,
            EmployeeID = marker.EmployeeID,
            EmployeeMark = marker.EmployeeMark,
            EmployeeOriLocPos = _plan.ToUnits(cell),
            EmployeeOriDir = (PersonDir)marker.Face,
            EmployeeOriAnim = marker.Anim == null ? default : Enum.Parse<EmployeeOriAnim>(marker.Anim),
            Children = [.. relates.Concat(extras).Where(spot => spot.Parent == null)],
        };
        if (employee != null)
            trigger.Add(employee);
        return trigger;
    }

    /// <summary>It goes with its furniture where a later level puts that elsewhere.</summary>
    private BITrigger Seat(MarkerPlan marker, Vector2 first)
    {
        var seat = new BITrigger { Name = "seat", StandDirA = (PersonDir)marker.SeatFace };
        FurniturePlan? successor = marker.SameAs == null ? null : _plan.Furniture.FirstOrDefault(piece => piece.Same == marker.SameAs);
        Vector2 later = successor?.Box.Middle ?? first;
        double ofTrigger = _look.DepthAt(first);
        _levelSteps.Add(level =>
        {
            Vector2 cell = level >= successor?.Level ? later : first;
            seat.Place = Cells.ToUnits(cell - first);
            seat.Z = _look.DepthAt(cell) - ofTrigger;
        });
        return seat;
    }

    /// <param name="origin">The cell of the marker that it hangs below.</param>
    private BITrigger Spot(SpotPlan spot, MarkerPlan owner, Vector2 origin, float height)
    {
        if (spot.At is not { } cell)
            return _furniture[spot.Id!];
        return new BITrigger
        {
            Name = spot.Id ?? spot.Name,
            CustomId = spot.Id ?? "",
            EmployeeID = spot.EmployeeID,
            Place = Cells.ToUnits(cell - origin) + new Vector2(0, height),
            Z = _look.DepthAt(cell) - _look.DepthAt(origin),
            BIType = spot.FacilityType == 0 ? BuildingItemType.Virtual : BuildingItemType.Facility,
            FacilityType = (FacilityType)spot.FacilityType,
            IsLock = spot.FacilityType != 0 && owner.Level > 1,
        };
    }

    /// <summary>The height of the table or counter at a cell, in units.</summary>
    private float TopAt(Vector2 cell) => _plan.Furniture.FirstOrDefault(piece => piece.Blocks && piece.Box.Contains(cell))?.Height ?? 0;

    private bool IsShutDoor(MarkerPlan marker) =>
        (
            marker.Kind == MarkerKind.Exit ? _slot.Exit
            : marker.Point == nameof(BuildingItemPoint.EntrancePoint) ? _slot.Entrance
            : []
        )
            is [_, ..] doors
        && !doors.Any(door => Vector2.Distance(door, _slot.Corner + marker.At!.Value) < 0.1f);
}
