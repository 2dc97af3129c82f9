using static Marivos.FacilityType;

namespace Marivos;

/// <summary>The bath house.</summary>
public sealed class Hydrotherapy(RoomParts parts) : Building(parts)
{
    protected override void SetUp() => FsmImpl = new HydrotherapyFsmImpl(this);

    protected override void SubActivateEmployee(EmployeeSaveData eData, Employee employee)
    {
        if (employee is Cashier cashier)
            FsmImpl!.AddCashier(cashier);
    }
}

/// <summary>A massage, or a bath and then a rest on the chair before the tub.</summary>
public sealed class HydrotherapyFsmImpl(Hydrotherapy baths) : BuildingFsmImpl(baths)
{
    /// <summary>With the mark of a tub behind it, the id of that tub's chair.</summary>
    public const string CustomID_Chair = "ChairP";

    public override Attire Attire => Attire.Robe;

    public int GetFacilityCount() => baths.FindFacilityCount(HydrotherapyMassage) + baths.FindFacilityCount(HydrotherapyBathtub);

    public override int Capacity() => GetFacilityCount();

    public override bool CanEnter() => Visitors.Count < Capacity() + baths.EnterLineUpCount;

    protected override FSMState[] MakeStates(Visitor visitor) =>
        [new VisitorBathState(visitor), new VisitorKneadState(visitor), new VisitorSitBlanketState(visitor)];

    /// <summary>Guests come for the baths: while all tubs are taken, a free table lets nobody in.</summary>
    public override bool TryToConsume(Visitor visitor, bool isLineUp)
    {
        if (baths.FindIdleFacilitiesCount(HydrotherapyBathtub) == 0)
            return false;
        BITrigger place = TakeEither(HydrotherapyMassage, HydrotherapyBathtub, visitor)!;
        bool bathes = place.FacilityType == HydrotherapyBathtub;
        ComeIn(visitor, isLineUp, Visit(place, bathes ? VisitorFSMState.Bathtub_Hydrotherapy : VisitorFSMState.Massage_Hydrotherapy));
        return true;
    }

    /// <param name="fMark">Of the tub that the guest has left.</param>
    public void ToChiar(Visitor visitor, int fMark)
    {
        if (baths.FindFacilityData(HydrotherapyChair, $"{CustomID_Chair}{fMark}") is not { Status: FacilityStatus.Idle } chair)
        {
            VisitorPrepareToPay(visitor);
            return;
        }
        NotiVisitorLineUp();
        chair.VisitorUse(visitor.Info.Id);
        visitor.Do(Visit(baths.FindTrigger(chair.Id)!, VisitorFSMState.Chiar_Hydrotherapy));
    }
}

/// <summary>A bath, in the bath house or on the tour of a suite.</summary>
public sealed class VisitorBathState(Visitor visitor) : VisitorStayState(visitor, VisitorFSMState.Bathtub_Hydrotherapy)
{
    /// <summary>Of the water above the floor.</summary>
    private const float WaterLevel = 0.17f;

    protected override VisitorFSMState Time => Building is Hydrotherapy ? base.Time : VisitorFSMState.VipBathRoom;

    protected override void Settle()
    {
        Visitor.PersonSk.Attire = Attire.Swim;
        Visitor.Elevation = WaterLevel;
        Visitor.SitOn(Spot, "soak");
    }

    protected override void GoOn()
    {
        Visitor.PersonSk.Attire = Attire.Robe;
        Visitor.Elevation = 0;
        if (FsmImpl is HydrotherapyFsmImpl baths)
            baths.ToChiar(Visitor, Spot.FMark);
        else
            Visitor.NextTask();
    }
}

public sealed class VisitorKneadState(Visitor visitor) : VisitorStayState(visitor, VisitorFSMState.Massage_Hydrotherapy)
{
    protected override void Settle() => Visitor.Recline(Spot);

    protected override void GoOn() => FsmImpl.VisitorPrepareToPay(Visitor);
}

public sealed class VisitorSitBlanketState(Visitor visitor) : VisitorStayState(visitor, VisitorFSMState.Chiar_Hydrotherapy)
{
    protected override void Settle() => Visitor.SitOn(Spot, "sidesit");

    protected override void GoOn() => FsmImpl.VisitorPrepareToPay(Visitor);
}
