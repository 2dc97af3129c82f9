/*
 * Runs a stroll: walk to a spot, stay for StrollStay seconds, then ask DeckFsmImpl for new tasks.
 * A treasure search can take the place of the stay with its own countdown; EndSearch closes it and
 * starts the stay afresh, so the guest still reaches GoOn.
 */
namespace Marivos;

/// <summary>Goes to some place on the deck, looks about, and asks the deck's director what to do next.</summary>
public sealed class VisitorStrollState(Visitor visitor) : TouristFSMState(visitor, VisitorFSMState.Stroll)
{
    protected override void Begin(TaskInfo task)
    {
        Vector2 spot = MarivosManager.I.GetLocPosInDeck(Visitor.Data.Floor, task.TarPos);
        // LookAbout is handed to the event manager and not called here, so the stay begins when
        // that calls it.
        Visitor.Walk(spot, () => Visitor.Get<EventManager>().AssignTreasureEvent(Visitor, LookAbout));
        if (Visitor.Data.HadConsume)
            Visitor.ShowWalkExpression();
    }

    private void LookAbout()
    {
        Resume();
        Visitor.ShowStrollIdleExpression();
    }

    public override void Resume() => PerformDelay(Visitor.Get<AssetsManager>().GlobalSettings.StrollStay, GoOn);

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        switch (cmd, datas)
        {
            case (VisitorFSMMsg.StrollExit, _):
                // Without this the pending stay would call GoOn a second time.
                CancelPerformDelay();
                GoOn();
                break;
            case (VisitorFSMMsg.FindGoodsCD, [float seconds, SailingEventType type]):
                Visitor.FindGoodsCdView.Init(type);
                Visitor.FindGoodsCdView.SetCD(0, seconds);
                PerformDelay(
                    seconds,
                    () =>
                    {
                        EndSearch(Visitor.ExpressionName_ganga);
                        Visitor.Get<ToastUIExecutor>().Show($"<sprite name={type.Icon}> {I18n.GetText(R.Strings.Event_des_timeup)}");
                        Visitor.Get<TrackManager>().SpecialEventIncomplete(Visitor.Get<AssetsManager>().GetEventControlDetail(type)!.Id);
                    },
                    progress => Visitor.FindGoodsCdView.SetCD(progress, seconds - Timer)
                );
                break;
            // Must stand before the general case below, which matches any data. The countdown
            // stops at once, but the search ends only when showFind runs the action it is given.
            case (VisitorFSMMsg.CancelFindGoodsCD, [Action<Action> showFind]):
                CancelPerformDelay();
                showFind(() => EndSearch(Visitor.ExpressionName_Kaixin));
                break;
            case (VisitorFSMMsg.CancelFindGoodsCD, _):
                Resume();
                break;
        }
    }

    private void EndSearch(string feeling)
    {
        Visitor.ShowExpressionAnim(feeling);
        Visitor.Get<EventManager>().CloseTreasureEvent();
        Resume();
    }

    private void GoOn() => DeckFsmImpl.I.AssignedTask(Visitor);
}
