namespace Marivos;

/// <summary>A node that stands on a ground and has a <see cref="SideStep"/> below it.</summary>
public interface IWalker
{
    /// <summary>None where no grid tells what is free: ashore, or in the pool of unused people.</summary>
    PathFinder? Ground { get; }

    /// <summary>Otherwise the others go round.</summary>
    bool GivesWay { get; }
}

/// <summary>Holds all that is seen of somebody, a step aside from where the rules have them.</summary>
/// <param name="puppet">None for an animal, which gives way just while it walks.</param>
public sealed class SideStep(Puppet? puppet) : Node
{
    /// <summary>From the feet to the side of the body, in cells.</summary>
    private const float Girth = 0.14f;

    /// <summary>Cells a second. Whoever is faster has been put elsewhere.</summary>
    private const float Fastest = 12;

    private Vector2 _aside;

    internal bool InView => puppet?.InView != false && Shown;
    internal bool Walks => puppet == null ? GivesWay : puppet.Stance == Stance.Walk;
    internal bool GivesWay { get; private set; }

    /// <summary>The next three are in cells of the world's net.</summary>
    internal Vector2 Seen => Ruled + _aside;
    internal Vector2 Pace { get; private set; }
    internal Vector2 Push { get; set; }

    private Vector2 Ruled { get; set; }
    private IWalker Walker => field ??= Above<IWalker>()!;
    private Node Feet => (Node)Walker;

    /// <summary>False for one who is on no ground, and so in nobody's way.</summary>
    internal bool Observe(float seconds)
    {
        Vector2 now = Cells.FromUnits(Feet.WorldPlace);
        Vector2 pace = (now - Ruled) / seconds;
        Ruled = now;
        Pace = Walks && pace.Length() < Fastest ? pace : default;
        Push = default;
        GivesWay = Walker.GivesWay;
        return Walker.Ground != null;
    }

    /// <summary>Yields to the push as far as the floor is free, and drifts back when nobody is near.</summary>
    internal void Yield(float seconds)
    {
        if (_aside == default && Push == default)
            return;
        PathFinder ground = Walker.Ground!;
        (float home, float briskest, float furthest) =
            !GivesWay ? (12, 6, 1)
            : Walks ? (2.2f, 2.4f, 0.8f)
            : (0.5f, 1.1f, 1.4f);
        Vector2 wanted = AtMost(_aside + AtMost(Push - _aside * home, briskest) * seconds, MathF.Max(furthest, _aside.Length()));
        if (Push == default && wanted.Length() < 0.004f)
            wanted = default;

        // Along a table one slides; where even the old step is blocked now, it shrinks.
        if (!Fits(wanted, ground))
            wanted =
                Fits(wanted with { Y = _aside.Y }, ground) ? wanted with { Y = _aside.Y }
                : Fits(wanted with { X = _aside.X }, ground) ? wanted with { X = _aside.X }
                : _aside;
        while (!Fits(wanted, ground))
            wanted = wanted.Length() < 0.02f ? default : wanted * 0.85f;
        _aside = wanted;
        Place = Cells.ToUnits(wanted);
        Z = wanted == default || !GivesWay ? 0 : ground.DepthAt!(Feet.Place + Place) - Feet.Z;
    }

    internal void Return()
    {
        _aside = default;
        Place = default;
        Z = 0;
    }

    protected override void OnStart() => Get<CrowdSpacing>().Members.Add(this);

    protected override void OnDestroy() => Get<CrowdSpacing>().Members.Remove(this);

    private static Vector2 AtMost(Vector2 way, float length) => way.Length() > length ? Vector2.Normalize(way) * length : way;

    private bool Fits(Vector2 aside, PathFinder ground) =>
        aside == default
        || !GivesWay
        || ground.IsFree(Feet.Place + Cells.ToUnits(aside))
            && ground.IsFree(Feet.Place + Cells.ToUnits(aside / 2))
            && ground.IsFree(Feet.Place + Cells.ToUnits(aside + AtMost(aside * 2, Girth)));
}

/// <summary>
/// Lets people step round each other and stand apart. It moves only their looks, and only of those in view: no walk takes longer
/// for it, and nobody can get stuck.
/// </summary>
public sealed class CrowdSpacing : Manager<CrowdSpacing>
{
    /// <summary>From middle to middle, in cells.</summary>
    public const float Apart = 0.56f;

    /// <summary>Seconds that a walker looks ahead.</summary>
    private const float Foresight = 0.45f;
    private const float Firmness = 11;
    private const float Near = 4;
    private const float LongestStep = 0.05f;

    private readonly List<SideStep> _seen = [];

    internal List<SideStep> Members { get; } = [];

    /// <param name="deltaTime">Game time.</param>
    public override void OnUpdate(float deltaTime)
    {
        if (deltaTime <= 0)
            return;
        foreach (SideStep member in Members)
            if (member.InView && member.Observe(deltaTime))
                _seen.Add(member);
            else
                member.Return();
        for (int i = 0; i < _seen.Count; i++)
        for (int j = i + 1; j < _seen.Count; j++)
            Meet(_seen[i], _seen[j], i + 3 * j);
        foreach (SideStep member in _seen)
            member.Yield(MathF.Min(deltaTime, LongestStep));
        _seen.Clear();
    }

    /// <param name="turn">Tells two in the very same spot which way to part.</param>
    private static void Meet(SideStep one, SideStep other, int turn)
    {
        Vector2 gap = one.Seen - other.Seen;
        Vector2 closing = one.Pace - other.Pace;
        if (gap.LengthSquared() > Near * Near || !one.GivesWay && !other.GivesWay)
            return;

        // What counts is the gap at the moment when they pass, and that lies across their way.
        bool passing = closing.LengthSquared() > 0.5f;
        if (passing)
            gap += closing * Math.Clamp(-Vector2.Dot(gap, closing) / closing.LengthSquared(), 0, Foresight);
        float distance = gap.Length();
        if (distance >= Apart)
            return;
        Vector2 away =
            distance > 0.01f ? gap / distance
            : passing ? Vector2.Normalize(new Vector2(closing.Y, -closing.X))
            : new Vector2(MathF.Cos(turn * 2.4f), MathF.Sin(turn * 2.4f));
        Vector2 push = away * (Apart - distance) * Firmness;
        one.Push += push * Share(one, other);
        other.Push -= push * Share(other, one);
    }

    /// <summary>Who stands hardly stirs for somebody who walks by.</summary>
    private static float Share(SideStep one, SideStep other) =>
        !one.GivesWay ? 0
        : one.Walks ? 2
        : other.Walks ? 0.15f
        : 1;
}
