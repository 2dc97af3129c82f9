/*
 * Keeps a port busy with caravans, vehicles and tourists for as long as it is shown. Mover starts
 * each of them through Begin and calls Halt when the node is hidden. Every kind then renews
 * itself: CamelCtrl.Walk calls itself at the end of the route, CarMove loops its animation, and
 * ConWalk hands Begin to its last tourist as the thing to do on finishing.
 */
namespace Marivos;

public enum CamelDir
{
    None,
    Up,
    Down,
    Left,
    Rigth,
}

/// <summary>Life in a port that has no bearing on the game. It begins anew half a second after it is shown.</summary>
public abstract class Mover : Node
{
    private const float Delay = 0.5f;

    protected override void OnShown(bool shown)
    {
        // Stopping first also cancels a Begin that is still in its delay, so quick hiding and
        // showing cannot start two rounds.
        this.StopAnimations();
        if (shown)
            Animate().Interval(Delay).Then(Begin);
        else
            Halt();
    }

    protected abstract void Begin();

    protected virtual void Halt() { }
}

public sealed class CamelPoint : Node
{
    /// <summary>Where a camel looks on its way to here.</summary>
    public CamelDir camelDir { get; init; }
}

/// <summary>A caravan. It hangs on its port, so it is seen only from outside.</summary>
public sealed class CamelCtrl : Mover
{
    public const float CamelScale = 0.18f;
    public const string b_walk = "b_walk";
    public const string z_walk = "z_walk";

    private const float Speed = 0.7f;

    /// <summary>Makes one; its children are its looks.</summary>
    public required Func<Node> camel { get; init; }
    public required Node waysCon { get; init; }
    public int CamelCount { get; init; } = 5;
    /// <summary>
    /// Kept between showings and used again; Begin makes a new one only when the list is too short.
    /// </summary>
    public List<Node> trans { get; } = [];

    protected override void Begin()
    {
        // The last two points are no starting places, so a first walk has at least three points:
        // seven give starts 0 to 4. Math.Max is needed because Range throws on a negative count.
        List<int> starts = [.. Enumerable.Range(0, Math.Max(0, waysCon.Children.Count - 2))];
        // Taking the shuffled starts in turn gives each camel a different one.
        Get<RandomSource>().Shuffle(starts);
        for (int i = 0; i < Math.Min(CamelCount, starts.Count); i++)
        {
            if (i == trans.Count)
            {
                trans.Add(camel());
                Add(trans[i]);
            }
            Walk(trans[i], starts[i]);
        }
    }

    /// <summary>
    /// Only the first walk begins part of the way along; later ones cover the whole route from
    /// point 0, each with a newly picked look.
    /// </summary>
    private void Walk(Node walker, int start)
    {
        List<CamelPoint> points = waysCon.All<CamelPoint>()[start..];
        Vector2[] path = [.. points.Select(point => point.Place)];
        var look = (Flipbook)Get<RandomSource>().Pick(walker.Children);
        foreach (Node other in walker.Children)
            other.Active = other == look;
        walker.Place = path[0];
        Animate(MarivosManager.ANIMKEY)
            .Append(WharfPath.Seconds(path, Speed), walker.Following(path[1..], Turn), Ease.Linear)
            .EachStep(() => walker.Z = OutsideDepth.Ashore(walker.Place))
            .Then(() => Walk(walker, 0));

        void Turn(int reached)
        {
            // The direction is read from the point ahead. At the last point, or where that
            // direction is None, the camel keeps its present look.
            if (reached + 1 >= points.Count || points[reached + 1].camelDir is not (> CamelDir.None and var way))
                return;
            // Two loops serve four directions by mirroring: Up is b_walk mirrored and Rigth is
            // b_walk plain, Down is z_walk mirrored and Left is z_walk plain.
            walker.ScaleX = way is CamelDir.Up or CamelDir.Down ? -CamelScale : CamelScale;
            walker.ScaleY = CamelScale;
            look.Play(way is CamelDir.Up or CamelDir.Rigth ? b_walk : z_walk);
        }
    }
}

/// <summary>A car, tram or boat that passes again and again.</summary>
public sealed class CarMove : Mover
{
    public required Node car { get; init; }
    public required Vector2 startPos { get; init; }
    public required Vector2 endPos { get; init; }
    public float Seconds { get; init; } = 8;

    /// <summary>
    /// Depth follows the car at each step: at Y -3 it is -5.3, at Y 2 it is -4.8.
    /// </summary>
    protected override void Begin() =>
        Animate(MarivosManager.ANIMKEY)
            .Append(Seconds, car.Moving(startPos, endPos), Ease.OutQuad)
            .EachStep(() => car.Z = OutsideDepth.Ashore(car.Place))
            .Loop();
}

/// <summary>A group of tourists who cross the port, and then another.</summary>
public sealed class ConWalk : Mover
{
    private static readonly RoleType[] Ordinary =
    [
        RoleType.Normal1,
        RoleType.Normal2,
        RoleType.Normal3,
        RoleType.Normal4,
        RoleType.Normal5,
        RoleType.Normal6,
    ];

    private readonly List<Visitor> _visitors = [];

    public required Node conWalk { get; init; }
    public required Func<Visitor> commonVisitor { get; init; }
    public required int Count { get; init; }

    /// <summary>All are of this kind, if one is given.</summary>
    public RoleType? VisitorName { get; init; }

    protected override void Begin()
    {
        List<StrollPoint> points = conWalk.All<StrollPoint>();
        while (_visitors.Count < Count)
            _visitors.Add(commonVisitor());
        // The same visitors are used for each group, but Init gives them a newly drawn role. Only
        // the last one gets Begin as a callback: with a Count of 4, that is index 3.
        foreach ((int i, Visitor visitor) in _visitors.Index())
        {
            conWalk.Add(visitor);
            visitor.Init(null, VisitorManager.I.RandomCommonVisitor(i, VisitorName is { } only ? [only] : [.. Ordinary]));
            visitor.Place = points[0].Place;
            visitor.Scale = ShipAndWharfManager.ScaleAshore;
            visitor.Active = true;
            visitor.PortVisitorWalk(conWalk, points, i, i == Count - 1 ? Begin : null);
        }
    }

    /// <summary>
    /// The walks belong to the visitors and need stopping one by one; a last walk left running
    /// could call Begin while the port is hidden.
    /// </summary>
    protected override void Halt() => _visitors.ForEach(visitor => visitor.StopWharfWalks());
}
