/*
 * Moves visitors along given points on the wharf: aboard, ashore, and through the port. Each of
 * the three walks turns its points into local places, waits by the visitor's index and hands over
 * to WalkAlong, which moves the visitor, updates the depth and reports the points reached. A
 * visitor has one such walk at a time in _wharfWalk; NewWharfWalk ends the previous one.
 */
namespace Marivos;

/// <summary>
/// Places at 0, 3, 7 and 9 on a line, at speed 2, count the legs 4 and 2 and give 3 seconds. Fewer
/// than three places give 0.
/// </summary>
public static class WharfPath
{
    /// <summary>The way to the second place is not counted, so that a group keeps its order wherever each one starts.</summary>
    public static float Seconds(IReadOnlyList<Vector2> places, float speed) =>
        places.Skip(1).Zip(places.Skip(2), Vector2.Distance).Sum() / speed;
}

// Ashore there is no walk grid: people follow given points, and their depth follows from where they are.
public sealed partial class Visitor
{
    private const float WalkInPortSpeed = 0.7f;
    private const float BetweenBoarders = 0.05f;

    private Sequence? _wharfWalk;

    /// <summary>They count as aboard at the ship's fourth point; the very first passengers of a game only at the last.</summary>
    public void IntoShipWalk(WhartCtrl whartCtrl, IReadOnlyList<StrollPoint> points, int index, Action onComplete)
    {
        List<StrollPoint> gangway = whartCtrl.GetEnterStairPoints();
        List<StrollPoint> all = [.. gangway, .. points];
        PlayAnimation(VisitorAnimState.Back_idle, true);
        WalkAlong(
                NewWharfWalk(index * BetweenBoarders),
                PlacesOf(all[..^1], whartCtrl),
                WalkInWharfSpeed,
                reached =>
                {
                    ChangePlayerAnimation(all[reached].PersonDir);
                    if (reached == gangway.Count + 1 && index == 0)
                        UserManager.IntoShipVibration();
                    if (reached == gangway.Count + 4 && Save.IsManualOperationComplete())
                        Arrive();
                }
            )
            .Then(Arrive);

        // Runs at a point on the way or at the end of the walk. Stopping comes before onComplete,
        // so that the old walk no longer moves a visitor who belongs to the deck.
        void Arrive()
        {
            // From here on the deck moves them.
            StopWharfWalks();
            PlayAnimation(VisitorAnimState.Front_walk, true);
            onComplete();
        }
    }

    public void ExitShipWalk(WhartCtrl whartCtrl, IReadOnlyList<StrollPoint> points, int index, Action? onOutShip, Action onComplete)
    {
        List<StrollPoint> all = [.. points, .. whartCtrl.GetDismissPoints()];
        Vector2[] places = PlacesOf(all, whartCtrl);
        PlayAnimation(VisitorAnimState.Front_idle, false);
        PauseAnim(MarivosManager.I.PauseMark);
        WalkAlong(
                NewWharfWalk(index * BetweenBoarders),
                places,
                WalkInWharfSpeed,
                reached =>
                {
                    ShowPlayer(true);
                    if (reached < all.Count)
                        ChangePlayerAnimation(all[reached].PersonDir);
                    // The ship's points come first in the list, so this index is the first point
                    // on the wharf.
                    if (reached == points.Count)
                        onOutShip?.Invoke();
                }
            )
            .Then(onComplete);
    }

    public void PortVisitorWalk(Node walkPoint, IReadOnlyList<StrollPoint> points, int index, Action? onComplete)
    {
        Vector2[] places = PlacesOf(points, walkPoint);
        // Staggers the queue: index 2 ends at (-0.42, 0.04) from the last point. There must be at
        // least one point.
        places[^1] += new Vector2(-0.21f, 0.02f) * index;
        PlayAnimation(VisitorAnimState.Back_idle, true);
        WalkAlong(
                NewWharfWalk(index * (0.65f + Get<RandomSource>().Between(2, 4))),
                places,
                WalkInPortSpeed,
                reached =>
                {
                    // Looks one point ahead, to face along the next leg; the last point has none.
                    if (reached + 1 < points.Count)
                        ChangeCamelAnimation(points[reached + 1].PersonDir);
                }
            )
            .Then(() => onComplete?.Invoke());
    }

    public void StopWharfWalks() => _wharfWalk?.Kill();

    private static Vector2[] PlacesOf(IEnumerable<StrollPoint> points, Node space) =>
        [.. points.Select(point => space.ToLocal(point.WorldPlace))];

    private Sequence NewWharfWalk(float wait)
    {
        StopWharfWalks();
        return _wharfWalk = Animate(MarivosManager.ANIMKEY).Interval(wait);
    }

    private Sequence WalkAlong(Sequence walk, Vector2[] places, float speed, Action<int> reached)
    {
        Action<float> follow = this.Following(
            places,
            point =>
            {
                // A reached point may itself stop the walk, as Arrive does, so Running is asked
                // again before each report and before the depth is set.
                if (walk.Running)
                    reached(point);
            }
        );
        return walk.Append(
            WharfPath.Seconds(places, speed),
            share =>
            {
                // Moves first, because the depth is worked out from the new Place.
                follow(share);
                if (walk.Running)
                    Z = OutsideDepth.At(Place);
            },
            Ease.Linear
        );
    }
}
