/*
 * Runs one wish of a passenger from asking to completion. Enter with a wish calls Ask; a tapped
 * button sends a progress message, and Work runs the timer and then the completing method, which
 * hands over to FsmImpl. The Manual messages complete at once, without a timer, and ManualToAuto
 * passes the wish to staff through HandOver. _wish and _working guard the way: work starts only if
 * it matches the wish and none is running.
 */
namespace Marivos;

/// <summary>Waits for the player to do what nobody is there for, or for somebody who is hired meanwhile.</summary>
public sealed class VisitorCommonManualState(Visitor visitor) : TouristFSMState(visitor, VisitorFSMState.CommonManual)
{
    private const float GuidedSeconds = 1;

    private VisitorManualType _wish;
    private bool _working;

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        switch (cmd)
        {
            // Enter without exactly one wish as its data leaves the wish as it was.
            case VisitorFSMMsg.Enter when datas is [VisitorManualType wish]:
                Ask(wish);
                break;
            case VisitorFSMMsg.OrderProgress:
                // While guided, an order or a payment takes one second in place of the calculated
                // time; the other kinds of work have no such shortcut.
                Work(VisitorManualType.Order, FsmImpl.IsGuided ? GuidedSeconds : FsmImpl.CaluOrderTime(), ManualOrder);
                break;
            case VisitorFSMMsg.PayProgress:
                Work(VisitorManualType.Pay, FsmImpl.IsGuided ? GuidedSeconds : FsmImpl.CaluPayTime(), Paid);
                break;
            case VisitorFSMMsg.ConsultProgress:
                Work(VisitorManualType.Consult, FsmImpl.CaluConsultTime(), ManualConsult);
                break;
            case VisitorFSMMsg.PubOrderProgress:
                Work(VisitorManualType.OrderPubDrink, FsmImpl.CaluOrderTime(), ManualOrder);
                break;
            case VisitorFSMMsg.SaunaRoomOrderProgress:
                // Nothing follows this work here, so the wish stays set when the timer ends.
                Work(VisitorManualType.CallChiropractor, FsmImpl.CaluBehaviorTime(VisitorFSMState.SaunaRoomBedState), null);
                break;
            case VisitorFSMMsg.ManualOrder or VisitorFSMMsg.PubManualOrder:
                ManualOrder();
                break;
            case VisitorFSMMsg.ManualPay:
                ManualPay();
                break;
            case VisitorFSMMsg.ManualToShoping:
                ManualConsult();
                break;
            case VisitorFSMMsg.ManualToAuto when StaffCanHelp:
                HandOver();
                break;
        }
    }

    private void Ask(VisitorManualType wish)
    {
        // A timer left from the wish before would otherwise run out and complete the new one.
        CancelPerformDelay();
        _wish = wish;
        _working = false;
        if (wish == VisitorManualType.Pay)
            Visitor.Get<TutorialManager>().ManualOperation_Step8(Visitor);
        if (wish == VisitorManualType.Order)
            Visitor.Get<TutorialManager>().ManualOperation_Step2(Visitor);
    }

    /// <summary>A tap counts only for what is wished, and only once.</summary>
    private void Work(VisitorManualType work, float seconds, Action? done)
    {
        // If the wish is Order, a PayProgress is dropped, and so is a second OrderProgress while
        // the first still runs.
        if (_working || work != _wish)
            return;
        _working = true;
        FsmImpl.OnAttended(Visitor, work);
        PerformDelay(
            seconds,
            () =>
            {
                _working = false;
                Visitor.HideProgress(true);
                done?.Invoke();
            },
            Visitor.SetWorkProgress
        );
    }

    public void ManualOrder()
    {
        // Cleared before FsmImpl is called, so a late progress message no longer matches anything.
        _wish = VisitorManualType.None;
        FsmImpl.CompleteOrder(Visitor);
    }

    public void ManualPay()
    {
        _wish = VisitorManualType.None;
        FsmImpl.CompletePayment(Visitor, FsmImpl.CaluEarning(Visitor), isManual: true);
    }

    public void ManualConsult()
    {
        _wish = VisitorManualType.None;
        FsmImpl.ConsultComplete(Visitor);
    }

    private void Paid()
    {
        // Only the timed payment comes this way; the ManualPay message completes without the
        // tutorial step.
        ManualPay();
        Visitor.Get<TutorialManager>().ManualOperation_Step10();
    }

    /// <summary>
    /// None and CallChiropractor count as true, but for them HandOver does no more than clear the
    /// wish and hide the buttons.
    /// </summary>
    private bool StaffCanHelp =>
        _wish switch
        {
            VisitorManualType.Order or VisitorManualType.OrderPubDrink => FsmImpl.HadEmployee(EmployeeType.Waiter),
            VisitorManualType.Pay => FsmImpl.CanAutoPay(),
            VisitorManualType.Consult => FsmImpl.HadEmployee(EmployeeType.Salesman),
            _ => true,
        };

    private void HandOver()
    {
        VisitorManualType wish = _wish;
        _wish = VisitorManualType.None;
        Visitor.HideManualCon(false);
        if (wish is VisitorManualType.None or VisitorManualType.CallChiropractor)
            return;
        // The player may be halfway through the work. Without this the timer would still run out
        // and complete what the staff now does. Ask resets _working for the next wish.
        CancelPerformDelay();
        Visitor.HideProgress(true);
        FsmImpl.OnAttended(Visitor, wish);
        if (wish == VisitorManualType.Consult)
            FsmImpl.ConsultComplete(Visitor);
        else if (wish == VisitorManualType.Pay)
        {
            // The passenger changes state first, and so is already waiting in PayTheBill when the
            // cashier is told to settle.
            Visitor.SwitchFsmState(VisitorFSMState.PayTheBill, VisitorFSMMsg.WaitForPay);
            FsmImpl.CashierToSettlement(Visitor, FsmImpl.CaluEarning(Visitor));
        }
        else
            FsmImpl.CallWaiter(Visitor);
    }
}
