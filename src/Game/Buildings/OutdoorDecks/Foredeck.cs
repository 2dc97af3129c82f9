/*
 * Runs the deck at the bow, where a guest takes a chair, a place on the pool's rim or a stand at
 * the rail, stays a while and leaves without paying. ForedeckFsmImpl picks a free place and sends
 * the guest there with the matching stay state. That state settles the guest in Settle and sends
 * them to the exit in GoOn. The swimming party is separate from this: Foredeck only passes calls
 * on to its view and keeps that in step with pause and speed.
 */
namespace Marivos;

/// <summary>Pool, sun chairs and the rail at the bow. It is free, and nobody queues.</summary>
public sealed class Foredeck(RoomParts parts) : Building(parts)
{
    public required SwimmingPartyView partyView
    {
        get;
        // The view joins the building's container as it is assigned, so it is in place before
        // SetUp calls Init on it.
        init => buildingContainer.Add(field = value);
    }

    protected override void SetUp()
    {
        FsmImpl = new ForedeckFsmImpl(this);
        partyView.Init();
    }

    public void BeginParty() => partyView.Show();

    public void FocusParty() => partyView.Focus();

    public void PartyAddCoin() => partyView.AddCoin();

    public void UpdatePartyProgress(float progress) => partyView.UpdateProgress(progress);

    public void HideParty() => partyView.Reset();

    public override void Pause(bool isPause)
    {
        base.Pause(isPause);
        // KeepPace takes pause and speed from the ship and not from the argument here, so it comes
        // after the base call.
        partyView.KeepPace();
    }

    public override void SpeedUp(float speed)
    {
        base.SpeedUp(speed);
        partyView.KeepPace();
    }
}

public sealed class ForedeckFsmImpl(Foredeck deck) : BuildingFsmImpl(deck)
{
    /// <summary>
    /// Pairs a kind of place with the state a guest has there. Each state named here needs its
    /// object in MakeStates.
    /// </summary>
    private static readonly Occupation[] Pastimes =
    [
        new(FacilityType.ForedeckChair, VisitorFSMState.ForedeckSit),
        new(FacilityType.ForedeckSide, VisitorFSMState.ForedeckSide),
        new(FacilityType.ForedeckStand, VisitorFSMState.ForedeckStand),
    ];

    /// <summary>
    /// The limit comes from the settings and not from a count of the places, so a guest may be let
    /// in and still find no place free. SetOut turns that one away.
    /// </summary>
    public override int Capacity() => Assets.GlobalSettings.ForedeckCapacity;

    public override bool CanEnter() => Visitors.Count < Capacity();

    protected override FSMState[] MakeStates(Visitor visitor) =>
        [new VisitorForedeckSitState(visitor), new VisitorForedeckSideState(visitor), new VisitorForedeckStandState(visitor)];

    protected override void SetOut(Visitor visitor)
    {
        // AnyFree gives nothing when all three kinds are taken. Otherwise it has just found a free
        // place, which is why Take is expected to succeed.
        if (AnyFree(Pastimes) is var (spot, stay))
            SetOutForPlace(visitor, Visit(Take(spot, visitor)!, stay));
        else
            TurnAway(visitor);
    }
}

public sealed class VisitorForedeckSitState(Visitor visitor) : VisitorStayState(visitor, VisitorFSMState.ForedeckSit)
{
    protected override void Settle()
    {
        Visitor.PersonSk.Attire = Attire.Swim;
        Visitor.Recline(Spot);
    }

    protected override void GoOn() => FsmImpl.VisitorToExit(Visitor);
}

/// <summary>On the rim of the pool, with the feet in the water.</summary>
public sealed class VisitorForedeckSideState(Visitor visitor) : VisitorStayState(visitor, VisitorFSMState.ForedeckSide)
{
    /// <summary>People are drawn as on a chair, and the rim is so much lower.</summary>
    private const float BelowChair = 0.1f;

    protected override void Settle()
    {
        Visitor.PersonSk.Attire = Attire.Swim;
        Visitor.SitOn(Spot, "sidesit");
        Visitor.Elevation = -BelowChair;
        Visitor.HideShadow(true);
    }

    protected override void GoOn()
    {
        // Undoes what Settle changed before the guest walks off; otherwise they would go on 0.1
        // too low and without a shadow.
        Visitor.Elevation = 0;
        Visitor.HideShadow(false);
        FsmImpl.VisitorToExit(Visitor);
    }
}

/// <summary>Looks out to sea. Whoever sights something there stays until the event is closed.</summary>
public sealed class VisitorForedeckStandState(Visitor visitor) : VisitorStayState(visitor, VisitorFSMState.ForedeckStand)
{
    /// <summary>
    /// The base state is given the sitting state here instead of this one's own.
    /// </summary>
    protected override VisitorFSMState Time => VisitorFSMState.ForedeckSit;

    /// <summary>
    /// The id decides, so a guest does the same on each visit: 8 takes photos, 7 just stands.
    /// </summary>
    protected override void Settle() => Visitor.Face(Spot.StandDirA, Visitor.Info.Id % 2 == 0 ? "photo" : "idle");

    /// <summary>
    /// The ordinary stay is handed over as a callback, so the event manager decides when it goes
    /// on.
    /// </summary>
    public override void Resume() => Visitor.Get<EventManager>().AssignSceneryEvent(Visitor, base.Resume);

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd == VisitorFSMMsg.SceneryCD && datas is [_, SailingEventType sight])
        {
            Visitor.NewSceneryCDView.Init(sight, false);
            Visitor.NewSceneryCDView.SetCD(Visitor.PlaySceneryEventCD, true);
        }
        if (cmd != VisitorFSMMsg.CancelSceneryCD)
            return;
        // The pending delay goes first, so that it can't end the stay a second time.
        CancelPerformDelay();
        End();
    }

    protected override void GoOn() => FsmImpl.VisitorToExit(Visitor);
}
