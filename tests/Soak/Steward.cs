namespace Marivos.Soak;

/// <summary>The attentive player: does by hand what nobody is hired for, empties the tills and answers what guests bring up.</summary>
public sealed class Steward(Game game, Findings findings)
{
    public const double SecondsBetweenRounds = 2;
    public const double PatienceOfEvents = 60;

    private double _nextRound;
    private double _nextAnswers;

    public void Serve()
    {
        if (findings.Seconds < _nextRound)
            return;
        _nextRound = findings.Seconds + SecondsBetweenRounds;
        foreach (Building room in BuildingManager.I.GetAllBuildings())
        {
            foreach (
                ManualOperationView job in room.ManualOperationViews.Values.SelectMany(jobs => jobs).Where(job => !job.IsWorking).ToArray()
            )
                Tap(job.OnManualBtnClick);
            // Only a full one, so that guests get to wait for it.
            if (room.FsmImpl is { Cashier: not null } director && !director.CanAutoPay() && room.Data.StoreCoinCount > 0)
                room.OnTapCollectCoinView();
        }
        foreach (Visitor guest in VisitorManager.I.AllVisitors.Values.ToArray())
            if (guest.manualCon.Active && (guest.orderBox.Active || guest.payBox.Active || guest.enterBuildingBox.Active))
                Tap(() => guest.OnManualClick(guest.ManualType));
        if (findings.Seconds >= _nextAnswers)
            Answer();
    }

    private void Tap(Action button)
    {
        findings.HandJobs++;
        button();
    }

    /// <summary>By the rules, who has seen, lost or wants to give something waits for the player until the port is near.</summary>
    private void Answer()
    {
        _nextAnswers = findings.Seconds + PatienceOfEvents - 2 * SecondsBetweenRounds;
        var events = game.Get<EventManager>();
        events.CloseCurEvent();
        events.CloseTreasureEvent();
        events.CloseVisitorTipEvent();
    }
}
