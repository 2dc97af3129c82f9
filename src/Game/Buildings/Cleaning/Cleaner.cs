namespace Marivos;

/// <summary>The numbers of the two jobs also find their lengths in the table of behaviour times.</summary>
public enum CleanFSMstate
{
    Idle = 4000,
    CinemaClean = 9010,
    BuffetClean = 9035,
}

public static class CleanFSMMsg
{
    public const int Enter = 0;
    public const int Idle = 1;
    public const int CleanAnim = 4;
}

/// <summary>Mops a hall after each show, or clears the buffet's tables. She is busy for as long as her room must wait for her.</summary>
public sealed class Cleaner : Employee
{
    protected override OperationType Operation => OperationType.Clean;
    protected override (Enum, int)? Rest => (CleanFSMstate.Idle, CleanFSMMsg.Idle);

    public void SetCleanerFloor(PersonDir dir) => Face(dir, "floor");
}

public sealed class CleanerIdleState(Cleaner cleaner) : EmployeeFSMState(cleaner, CleanFSMstate.Idle)
{
    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd != CleanFSMMsg.Idle)
            return;
        cleaner.Place = cleaner.Trigger.EmployeeOriLocPos;
        cleaner.AwaitWork();
    }
}

/// <summary>What both of her jobs share: the way there, the mopping under a bubble, the way home.</summary>
public abstract class CleanerWorkState(Cleaner cleaner, CleanFSMstate job) : EmployeeFSMState(cleaner, job, CleanFSMMsg.Enter)
{
    private PersonDir _dir;

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd != CleanFSMMsg.CleanAnim)
            return;
        cleaner.SetCleanerFloor(_dir);
        PerformDelay(cleaner.CaluBehaviorTime((int)job), Finish, cleaner.SetWorkProgress);
    }

    protected abstract void Cleaned();

    protected void GoAndClean(Vector2 place, PersonDir dir)
    {
        _dir = dir;
        cleaner.Walk(place, Arrive, dir);

        void Arrive()
        {
            cleaner.Tell(CleanFSMMsg.CleanAnim);
            cleaner.CompleteAllTask();
        }
    }

    protected void GoHome() => cleaner.Walk(cleaner.Trigger.EmployeeOriLocPos, cleaner.SwitchIdleState, cleaner.Trigger.EmployeeOriDir);

    private void Finish()
    {
        cleaner.HideProgress(true);
        Cleaned();
    }
}

/// <summary>The hall stays shut until she is back at her post.</summary>
public sealed class CleanerCinemaCleanState(Cleaner cleaner) : CleanerWorkState(cleaner, CleanFSMstate.CinemaClean)
{
    private const float StartSeconds = 0.5f;

    protected override void Begin(TaskInfo task)
    {
        BITrigger spot = task.Target!;
        Employee.Data.Status = PersonStatus.Busy;
        PerformDelay(StartSeconds, () => GoAndClean(Building.StandALocPos(spot), PersonDir.LeftDown));
    }

    protected override void Cleaned() => GoHome();
}

/// <summary>A director that keeps a list of the tables which wait for the cleaner.</summary>
public interface ITablesToClean
{
    int CleanerCacheTaskCount();

    /// <summary>Hands her the table that has waited longest, unless she is busy.</summary>
    void CleanerTaskPlay();
}

/// <summary>She is free again as soon as a table is clean, and may be turned round on her way home.</summary>
public sealed class CleanerBuffetCleanState(Cleaner cleaner, ITablesToClean tables) : CleanerWorkState(cleaner, CleanFSMstate.BuffetClean)
{
    private BITrigger? _chair;

    protected override void Begin(TaskInfo task)
    {
        BITrigger chair = task.Target!;
        _chair = chair;
        if (chair.SecondStand)
            GoAndClean(Building.StandBLocPos(chair), chair.StandDirB);
        else
            GoAndClean(Building.StandALocPos(chair), chair.StandDirA);
    }

    protected override void Cleaned()
    {
        Employee.Data.Status = PersonStatus.Idle;
        FsmImpl.Free(_chair);
        FsmImpl.NotiVisitorLineUp();
        if (tables.CleanerCacheTaskCount() > 0)
            tables.CleanerTaskPlay();
        else
            GoHome();
    }
}
