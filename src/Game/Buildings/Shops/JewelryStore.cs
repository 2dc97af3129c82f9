using static Marivos.FacilityType;
using static Marivos.VisitorFSMMsg;

namespace Marivos;

public sealed class JewelryStore(RoomParts parts) : GiftStore(parts)
{
    private Plume? _display;

    /// <summary>The showpiece in the middle of the shop.</summary>
    public BITrigger MidlleAreaBITrigger => FindTrigger(Plan.Fields.MidlleAreaBITrigger!)!;

    protected override void SetUp()
    {
        FsmImpl = new JewelryStoreFsmImpl(this);
        SetCurAnimationComponet();
    }

    /// <summary>Finds what moves on the chosen showpiece, if anything does, and lets it run.</summary>
    public void SetCurAnimationComponet()
    {
        _display = GetCurDIYItemTrigger(MidlleAreaBITrigger)?.ExtraObjs is [Plume { Active: true } glitter, ..] ? glitter : null;
        StartAni(true);
    }

    public void StartAni(bool runs) => _display?.Speed = runs ? 1 : 0;

    public override void Pause(bool isPause)
    {
        base.Pause(isPause);
        // The player may have chosen another showpiece since.
        SetCurAnimationComponet();
        StartAni(!isPause);
    }
}

/// <summary>A customer chooses on a stool or at a showcase, and rests in the salon upstairs if there is room.</summary>
public sealed class JewelryStoreFsmImpl(JewelryStore store) : BuildingFsmImpl(store)
{
    private const VisitorFSMState Stay = VisitorFSMState.JewelryPickUp;

    public override int Capacity() =>
        store.FindFacilityCount(JewelryChairFacilityPoint) + store.FindFacilityCount(JewelryShowFacilityPoint);

    public override bool CanEnter() => Visitors.Count < store.EnterLineUpCount + Capacity();

    protected override FSMState[] MakeStates(Visitor visitor) => [new VisitorConsultState(visitor), new VisitorJewelryPickUp(visitor)];

    public override bool TryToConsume(Visitor visitor, bool isLineUp)
    {
        if (!CanConsult() || TakeEither(JewelryChairFacilityPoint, JewelryShowFacilityPoint, visitor) is not { } spot)
            return false;
        HandleConsult(visitor, isLineUp);
        visitor.Data.TaskInfos.AddRange(
            Visit(spot, Stay, spot.FacilityType == JewelryChairFacilityPoint ? EnterChairMsg : EnterShowCaseMsg)
        );
        return true;
    }

    public override void ConsultComplete(Visitor visitor)
    {
        Free(visitor.FirstTask().Target);
        NotiVisitorLineUp();
        visitor.NextTask();
    }

    /// <summary>To the salon, or to the cash desk if that is full.</summary>
    public void VisitorToRest(Visitor visitor)
    {
        if (Take(JewelrySofaFacilityPoint, visitor) is { } sofa)
            visitor.Do([.. Stairs.Up(store.Plan), .. Visit(sofa, Stay, EnterSofaMsg)]);
        else
            VisitorPrepareToPay(visitor);
    }

    public void GoDownStair(Visitor visitor) => visitor.Do([.. Stairs.Down(store.Plan), new TaskInfo(Stay, SpecialPay)]);
}

public sealed class VisitorJewelryPickUp(Visitor visitor) : VisitorStayState(visitor, VisitorFSMState.JewelryPickUp, EnterChairMsg)
{
    private bool Rests => Spot.FacilityType == JewelrySofaFacilityPoint;
    private JewelryStoreFsmImpl Director => (JewelryStoreFsmImpl)FsmImpl;

    protected override VisitorFSMState Time => Rests ? VisitorFSMState.GoToRest : base.Time;

    public override void OnHandleMessage(int cmd, params object?[] datas)
    {
        base.OnHandleMessage(cmd, datas);
        if (cmd is EnterShowCaseMsg or EnterSofaMsg)
            Begin(Visitor.FirstTask());
        else if (cmd == SpecialPay)
            Director.VisitorPrepareToPay(Visitor);
    }

    protected override void Settle()
    {
        if (Spot.FacilityType == JewelryShowFacilityPoint)
            Visitor.Face(Spot.StandDirA, "take");
        else
            Visitor.SitOn(Spot, Rests ? "juice" : "sit");
    }

    protected override void GoOn()
    {
        if (Rests)
            Director.GoDownStair(Visitor);
        else
            Director.VisitorToRest(Visitor);
    }
}
