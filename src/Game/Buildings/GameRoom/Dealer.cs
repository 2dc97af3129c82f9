namespace Marivos;

/// <summary>The second also finds the length of a hand in the table of behaviour times.</summary>
public enum DealerFSMstate
{
    Idle = 5000,
    LicensingState = 9051,
}

public static class DealerFSMMsg
{
    public const int Idle = 0;
    public const int LicensingMsg = 1;
}

/// <summary>Deals at the poker table, and ends the hand for all.</summary>
public sealed class Dealer : Employee
{
    protected override OperationType Operation => OperationType.Deal;
    protected override (Enum, int)? Rest => (DealerFSMstate.Idle, DealerFSMMsg.Idle);
}

public sealed class DealerIdleState(Dealer dealer) : EmployeeFSMState(dealer, DealerFSMstate.Idle)
{
    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd != DealerFSMMsg.Idle)
            return;
        dealer.Data.Status = PersonStatus.Idle;
        dealer.PlayOriAnim();
    }
}

public sealed class DealerLicensingState(Dealer dealer) : EmployeeFSMState(dealer, DealerFSMstate.LicensingState, DealerFSMMsg.LicensingMsg)
{
    protected override void Begin(TaskInfo task)
    {
        dealer.PlayAnimation("front_licensing", false);
        dealer.Data.Status = PersonStatus.Busy;
        PerformDelay(dealer.CaluBehaviorTime((int)DealerFSMstate.LicensingState), ToExit, dealer.SetWorkProgress);
    }

    /// <summary>He is free before the players get up, so that their chairs can be given away at once.</summary>
    private void ToExit()
    {
        dealer.HideProgress(true);
        dealer.SwitchIdleState();
        dealer.CompleteAllTask();
        ((YLZXFsmImpl)FsmImpl).TexasEnd();
    }
}
