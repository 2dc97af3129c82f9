/*
 * Runs the till: Employee queues the payments, the settlement state times one after the other, and
 * NextJob starts the next or sends GoIdle to the idle state.
 */
namespace Marivos;

public enum CashierFSMState
{
    Idle = 7000,
    Settlement = 7001,
}

/// <summary>Takes the money, of one guest after the other, and keeps it in the till.</summary>
public sealed class Cashier : Employee
{
    public const int GoIdle = 1;

    protected override OperationType Operation => OperationType.Cash;
    protected override (Enum, int)? Rest => (CashierFSMState.Idle, GoIdle);
}

public sealed class CashierIdleState(Cashier cashier) : EmployeeFSMState(cashier, CashierFSMState.Idle)
{
    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd == Cashier.GoIdle)
            Employee.CompleteAllTask();
    }
}

public sealed class CashierSettlementState(Cashier cashier) : EmployeeFSMState(cashier, CashierFSMState.Settlement)
{
    protected override void Begin(TaskInfo task)
    {
        Employee.SetProgressCoin(task.Coin);
        PerformDelay(Employee.CaluBehaviorTimeByWorkTime(FsmImpl.CaluPayTime()), Settled, Building.SetCollectCoinProgress);

        // The delay drops its callback before calling this, so NextJob may begin the next payment
        // from in here. The guest may have left during the wait, hence the test with Holds before
        // telling them.
        void Settled()
        {
            Employee.HideProgress(true);
            Employee.NextJob();
            if (FsmImpl.Holds(task.Visitor))
                task.Visitor.Tell(VisitorFSMMsg.CompletePay);
        }
    }
}
