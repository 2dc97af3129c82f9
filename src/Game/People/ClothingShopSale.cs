/*
 * Runs a shop's adviser: Employee queues the customers, the consult state times the advice, and
 * NextJob takes the next customer or sends GoIdle, which restores the pose and the Idle status.
 */
namespace Marivos;

/// <summary>The three last only name how long advice takes in each kind of shop.</summary>
public enum SaleFSMState
{
    Idle = 8000,
    Consult = 8001,
    Consult_ClothingShop = 9019,
    Consult_GiftStore = 9027,
    Consult_JewelryStore = 9062,
}

/// <summary>Advises the customers of a shop, one after the other.</summary>
public sealed class ClothingShopSale : Employee
{
    public const int GoIdle = 1;

    protected override OperationType Operation => OperationType.Consult;
    protected override (Enum, int)? Rest => (SaleFSMState.Idle, GoIdle);
}

public sealed class SaleIdleState(ClothingShopSale sale) : EmployeeFSMState(sale, SaleFSMState.Idle)
{
    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd != ClothingShopSale.GoIdle)
            return;
        Employee.PlayOriAnim();
        Employee.Data.Status = PersonStatus.Idle;
    }
}

public sealed class SaleConsultState(ClothingShopSale sale) : EmployeeFSMState(sale, SaleFSMState.Consult)
{
    protected override void Begin(TaskInfo task)
    {
        Employee.Data.Status = PersonStatus.Busy;
        Employee.PlayAnimation("front_records", false);
        // The time is divided by the working speed: 6 seconds at speed 1.5 take 4.
        PerformDelay(Employee.CaluBehaviorTimeByWorkTime(FsmImpl.CaluConsultTime()), ToExit, Employee.SetWorkProgress);
    }

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        // The base call has already cancelled the delay, so the timer can't end the same job
        // again. Without a task, FirstTask would have nothing to give.
        if (cmd == CommonFSMMsg.Skip && Employee.HasTask)
            ToExit();
    }

    private void ToExit()
    {
        // Read before NextJob, which takes this task off the queue.
        Visitor? customer = Employee.FirstTask().Visitor;
        Employee.HideProgress(true);
        Employee.NextJob();
        if (FsmImpl.Holds(customer))
            FsmImpl.ConsultComplete(customer);
    }
}
