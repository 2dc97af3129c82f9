namespace Marivos;

/// <summary>The engine room, and the model of the other machine rooms in the hold. No passenger comes here.</summary>
public class DynamicRoom(RoomParts parts) : Building(parts)
{
    protected override void SetUp() => FsmImpl = new DynamicRoomFsmImpl(this);

    protected override void SubActivateEmployee(EmployeeSaveData eData, Employee employee)
    {
        if (employee is Engineer engineer)
            GetFsmImpl<DynamicRoomFsmImpl>()!.AddEngineer(engineer);
    }
}

public sealed class WaterRoom(RoomParts parts) : DynamicRoom(parts);

public sealed class PowerRoom(RoomParts parts) : DynamicRoom(parts);

public enum EngineerTaskInfoType
{
    GoToLeftComputer,
    GoToRightComputer,
    GoToCentreConsole,
}

/// <summary>Sends the engineer from one console to another, but only while the player looks at the hold.</summary>
public sealed class DynamicRoomFsmImpl : BuildingFsmImpl, IListenFloorChange
{
    /// <summary>In the order of <see cref="EngineerTaskInfoType"/>.</summary>
    private static readonly FacilityType[] Consoles =
    [
        FacilityType.ComputerLeftFacilityPoint,
        FacilityType.ComputerRightFacilityPoint,
        FacilityType.CentreConsoleFacilityPoint,
    ];

    private Engineer? _engineer;

    public DynamicRoomFsmImpl(DynamicRoom room)
        : base(room) => FloorManager.ListenFloorChange(this);

    public static EngineerTaskInfoType TripTo(FacilityType console) => (EngineerTaskInfoType)Array.IndexOf(Consoles, console);

    public override bool CanEnter() => false;

    protected override FSMState[] MakeStates(Visitor visitor) => [];

    public void AddEngineer(Engineer engineer)
    {
        _engineer = engineer;
        engineer.Follow(this, EngineerFSMState.EngineerFSMState, new EngineerState(engineer));
        // A room that is built before the player's eyes doesn't wait for the next visit.
        if (FloorManager.IsLowerHoldNow())
            GoToRandomToDo(EngineerTaskInfoType.GoToLeftComputer);
    }

    /// <summary>Each time somebody else is on watch.</summary>
    public void FloorChange(int cur)
    {
        if (cur == FloorManager.LowerHold)
            _engineer?.RandomSkin();
        GoToRandomToDo(EngineerTaskInfoType.GoToLeftComputer);
    }

    /// <summary>To any console but the one just left.</summary>
    public void GoToRandomToDo(EngineerTaskInfoType curType)
    {
        if (!FloorManager.IsLowerHoldNow())
        {
            Building.ResetStatus();
            return;
        }
        BITrigger[] others = [.. Consoles.Where(console => TripTo(console) != curType).SelectMany(Building.FindTriggers)];
        if (_engineer == null || others.Length == 0)
            return;
        BITrigger next = Utils.SysRandom.Pick(others);
        _engineer.Do(
            new TaskInfo(EngineerFSMState.EngineerFSMState, Engineer.GoThere) { Target = next },
            new TaskInfo(EngineerFSMState.EngineerFSMState, Engineer.Check) { Target = next }
        );
    }
}
