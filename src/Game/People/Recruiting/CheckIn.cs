namespace Marivos;

/// <summary>What a room does to the stay of the passenger who is given it. Each player has one of two schemes, and keeps it.</summary>
public abstract class CheckIn
{
    /// <summary>Where stays in a room run out at all, they last so much longer.</summary>
    public const int ResidentStayFactor = 3;

    private static readonly CheckIn Lasting = new ForGood();
    private static readonly CheckIn Passing = new ForAWhile();

    public static CheckIn Scheme => ABTestManager.I.ABType_Checkin == ABType_Checkin.B ? Passing : Lasting;

    public abstract bool ResidentsLeave { get; }

    /// <summary>The seconds of the whole stay, against which the guest's time aboard counts.</summary>
    public abstract int StayOf(VisitorInfo guest, VisitorConfig role);

    /// <summary>Whose face the room shows.</summary>
    public abstract RoleType FaceOf(BuildingSaveData room, VisitorInfo? resident);

    public virtual void MoveIn(VisitorInfo guest) { }

    public virtual void MoveOut(VisitorInfo guest) { }

    /// <summary>A resident's clock stands still.</summary>
    private sealed class ForGood : CheckIn
    {
        public override bool ResidentsLeave => false;

        public override int StayOf(VisitorInfo guest, VisitorConfig role) => role.Duration;

        public override RoleType FaceOf(BuildingSaveData room, VisitorInfo? resident) => resident?.RoleType ?? RoleType.None;
    }

    /// <summary>What is left of a stay stretches in a room, and shrinks again without one.</summary>
    private sealed class ForAWhile : CheckIn
    {
        public override bool ResidentsLeave => true;

        public override int StayOf(VisitorInfo guest, VisitorConfig role) => guest.StayTime;

        /// <summary>That of a resident who has left stays until the last rent is collected.</summary>
        public override RoleType FaceOf(BuildingSaveData room, VisitorInfo? resident) => room.ResidentRole;

        public override void MoveIn(VisitorInfo guest) => BeginStay(guest, LeftOfStay(guest) * ResidentStayFactor);

        public override void MoveOut(VisitorInfo guest) =>
            BeginStay(guest, (int)Math.Ceiling(LeftOfStay(guest) / (double)ResidentStayFactor));

        private static int LeftOfStay(VisitorInfo guest) => guest.StayTime - guest.Duration;

        private static void BeginStay(VisitorInfo guest, int seconds)
        {
            guest.StayTime = seconds;
            guest.Duration = 0;
        }
    }
}
