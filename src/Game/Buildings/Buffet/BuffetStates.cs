namespace Marivos;

/// <summary>Fills the plate at a counter.</summary>
public sealed class VisitorBuffetFoodState(Visitor visitor) : TouristFSMState(visitor, VisitorFSMState.BuffetTake)
{
    protected override void Begin(TaskInfo task)
    {
        Visitor.Face(task.Target!.StandDirA, "take");
        PerformDelay(FsmImpl.CaluBehaviorTime(VisitorFSMState.BuffetTake), () => ToExit(task));
    }

    private void ToExit(TaskInfo task)
    {
        Visitor.CarriesPlate = true;
        Visitor.NextTask();
        task.CompleteCb?.Invoke();
        // Only now, or the second helping might come from the same place.
        FsmImpl.Free(task.Target);
        FsmImpl.NotiVisitorLineUp();
    }
}

/// <summary>Eats, and leaves chair and plate to be cleaned.</summary>
public sealed class VisitorBuffetEatState(Visitor visitor) : TouristFSMState(visitor, VisitorFSMState.BuffetEat)
{
    private BuffetFsmImpl Director => (BuffetFsmImpl)FsmImpl;

    protected override void Begin(TaskInfo task)
    {
        Visitor.CarriesPlate = false;
        Visitor.SitOn(task.Target!, "food");
        task.Target!.PutOnTable(((Buffet)Building).Menu, Visitor.Info.Id);
        PerformDelay(Director.CaluBehaviorTime(VisitorFSMState.BuffetEat), () => ToExit(task));
    }

    private void ToExit(TaskInfo task)
    {
        Director.SetCleanerTask(task);
        Visitor.GetUp();
        Director.VisitorToPay(Visitor, IsSetIdle: false);
    }
}
