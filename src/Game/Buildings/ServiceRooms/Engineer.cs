namespace Marivos;

/// <summary>The second only names how long a check takes.</summary>
public enum EngineerFSMState
{
    EngineerFSMState = 1000,
    BackCheckState = 1001,
}

/// <summary>Goes round a machine room. The level is only a look and a pace.</summary>
public sealed class Engineer : Employee
{
    public const int Check = 0;
    public const int GoThere = 2;

    public void RandomSkin()
    {
        int[] levels = [.. Enumerable.Range(1, Assets.GetEmployeeUpgradeConfig(EmployeeSaveData.EId)!.Upgrades.Count)];
        EmployeeSaveData.Lv = Utils.SysRandom.Pick(levels);
        Building.SaveEmployeeData();
        SetEmployeeSaveData(EmployeeSaveData);
    }
}

public sealed class EngineerState(Engineer engineer) : EmployeeFSMState(engineer, EngineerFSMState.EngineerFSMState, Engineer.Check)
{
    protected override void Begin(TaskInfo task)
    {
        PersonDir dir = task.Target!.StandDirA;
        Employee.Face(dir, dir.ShowsBack ? "check" : "idle");
        PerformDelay(
            FsmImpl.CaluBehaviorTime((int)EngineerFSMState.BackCheckState),
            () => ((DynamicRoomFsmImpl)FsmImpl).GoToRandomToDo(DynamicRoomFsmImpl.TripTo(task.FacilityType))
        );
    }

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd != Engineer.GoThere || datas is not [TaskInfo task])
            return;
        CancelPerformDelay();
        Employee.Walk(task.Target!, Employee.NextTask);
    }
}
