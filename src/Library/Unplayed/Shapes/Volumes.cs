/*
 * Tells whether points and boxes lie in a solid, for basic shapes and for shapes combined from
 * others. The box answers are cautious: when unsure, ContainsAabb says false and IntersectsAabb
 * says true. Each combination passes the question on to its parts and must keep that rule, which
 * is why taking a shape away or inverting it swaps the two questions. Boxes have to arrive with
 * start no larger than end on each axis, as nothing here sorts them.
 */
using static System.Numerics.Vector3;

namespace Zenthal.Core;

/// <summary>A solid region, its surface included. Boxes go from their smallest corner to their largest.</summary>
public interface IVolume
{
    /// <summary>True only if all of the box is surely inside.</summary>
    bool ContainsAabb(Vector3 start, Vector3 end);
    bool ContainsPoint(Vector3 point);

    /// <summary>False only if they surely don't meet.</summary>
    bool IntersectsAabb(Vector3 start, Vector3 end);
}

public readonly struct Aabb(Vector3 center, Vector3 size) : IVolume
{
    /// <summary>
    /// Abs keeps the smallest corner below the largest when a size is negative.
    /// </summary>
    private readonly Vector3 _min = center - Abs(size) / 2;
    private readonly Vector3 _max = center + Abs(size) / 2;

    public bool ContainsAabb(Vector3 start, Vector3 end) => GreaterThanOrEqualAll(start, _min) && LessThanOrEqualAll(end, _max);

    public bool ContainsPoint(Vector3 point) => ContainsAabb(point, point);

    /// <summary>
    /// Boxes meet if they overlap on all three axes; touching is enough.
    /// </summary>
    public bool IntersectsAabb(Vector3 start, Vector3 end) => GreaterThanOrEqualAll(end, _min) && LessThanOrEqualAll(start, _max);
}

public readonly struct Sphere(Vector3 center, float radius) : IVolume
{
    /// <summary>
    /// If the farthest corner is inside, so is the rest of the box.
    /// </summary>
    public bool ContainsAabb(Vector3 start, Vector3 end) => ContainsPoint(Math3D.FurthestPositionInAabb(center, start, end));

    public bool ContainsPoint(Vector3 point) => VectorUtil.IsInSphere(point, center, radius);

    /// <summary>
    /// The nearest point of the box decides; with the centre inside the box, that is the centre
    /// itself.
    /// </summary>
    public bool IntersectsAabb(Vector3 start, Vector3 end) => ContainsPoint(Math3D.ClosestPointInAabb(center, start, end));
}

/// <summary>
/// Leaves the other shape's answers unchanged in an intersection.
/// </summary>
public readonly struct VolumeAll : IVolume
{
    public bool ContainsAabb(Vector3 start, Vector3 end) => true;

    public bool ContainsPoint(Vector3 point) => true;

    public bool IntersectsAabb(Vector3 start, Vector3 end) => true;
}

/// <summary>
/// Leaves the other shape's answers unchanged in a union.
/// </summary>
public readonly struct VolumeEmpty : IVolume
{
    public bool ContainsAabb(Vector3 start, Vector3 end) => false;

    public bool ContainsPoint(Vector3 point) => false;

    public bool IntersectsAabb(Vector3 start, Vector3 end) => false;
}

/// <summary>The half of space that the plane's normal points away from.</summary>
public readonly struct VolumePlane(Plane plane) : IVolume
{
    private readonly Plane _plane = plane;

    /// <summary>
    /// Points with Dot(normal, p) + distance &lt;= 0 are inside, so everything up to height 2 takes
    /// the upward normal and a distance of -2. Only the normal is scaled to length 1, not the
    /// distance.
    /// </summary>
    public VolumePlane(Vector3 normal, float distance)
        : this(new Plane(Math3D.Normalize(normal), distance)) { }

    /// <summary>
    /// The minus puts the given point on the plane. The distance must belong to the unit normal,
    /// hence the scaling here as well.
    /// </summary>
    public VolumePlane(Vector3 normal, Vector3 point)
        : this(normal, -Dot(Math3D.Normalize(normal), point)) { }

    /// <summary>
    /// Swapping two of the points flips the normal and with it the side that is solid.
    /// </summary>
    public VolumePlane(Vector3 a, Vector3 b, Vector3 c)
        : this(Cross(b - a, c - a), a) { }

    /// <summary>
    /// A mask for ConditionalSelect, not numbers to calculate with. For the normal (1, -1, 0),
    /// ContainsAabb tests the corner (end.X, start.Y, start.Z) and IntersectsAabb tests (start.X,
    /// end.Y, end.Z).
    /// </summary>
    private Vector3 Rising => GreaterThan(_plane.Normal, Zero);

    // The corner that lies farthest along the normal is the last to get in, the opposite one the first.
    public bool ContainsAabb(Vector3 start, Vector3 end) => ContainsPoint(ConditionalSelect(Rising, end, start));

    public bool ContainsPoint(Vector3 point) => Plane.DotCoordinate(_plane, point) <= 0;

    public bool IntersectsAabb(Vector3 start, Vector3 end) => ContainsPoint(ConditionalSelect(Rising, start, end));

    /// <summary>
    /// Takes the plane as it is. An unscaled normal doesn't matter, since only the sign is tested.
    /// </summary>
    public static implicit operator VolumePlane(Plane plane) => new(plane);

    public static implicit operator Plane(VolumePlane volume) => volume._plane;
}

public readonly struct VolumeUnion<T1, T2>(T1 shape1, T2 shape2) : IVolume
    where T1 : IVolume
    where T2 : IVolume
{
    /// <summary>
    /// A box that only both shapes together cover gives false: 0.5 to 1.5 lies in neither 0 to 1
    /// nor 1 to 2.
    /// </summary>
    public bool ContainsAabb(Vector3 start, Vector3 end) => shape1.ContainsAabb(start, end) || shape2.ContainsAabb(start, end);

    public bool ContainsPoint(Vector3 point) => shape1.ContainsPoint(point) || shape2.ContainsPoint(point);

    public bool IntersectsAabb(Vector3 start, Vector3 end) => shape1.IntersectsAabb(start, end) || shape2.IntersectsAabb(start, end);
}

public readonly struct VolumeIntersection<T1, T2>(T1 shape1, T2 shape2) : IVolume
    where T1 : IVolume
    where T2 : IVolume
{
    public bool ContainsAabb(Vector3 start, Vector3 end) => shape1.ContainsAabb(start, end) && shape2.ContainsAabb(start, end);

    public bool ContainsPoint(Vector3 point) => shape1.ContainsPoint(point) && shape2.ContainsPoint(point);

    /// <summary>
    /// True can be wrong here: a box from 0.5 to 2.5 meets both 0 to 1 and 2 to 3, which have
    /// nothing in common.
    /// </summary>
    public bool IntersectsAabb(Vector3 start, Vector3 end) => shape1.IntersectsAabb(start, end) && shape2.IntersectsAabb(start, end);
}

/// <summary>The first without the second.</summary>
public readonly struct VolumeDifference<T1, T2>(T1 shape1, T2 shape2) : IVolume
    where T1 : IVolume
    where T2 : IVolume
{
    /// <summary>
    /// Asks whether the second might be met, as only a sure no proves the box clear of it.
    /// </summary>
    public bool ContainsAabb(Vector3 start, Vector3 end) => shape1.ContainsAabb(start, end) && !shape2.IntersectsAabb(start, end);

    public bool ContainsPoint(Vector3 point) => shape1.ContainsPoint(point) && !shape2.ContainsPoint(point);

    /// <summary>
    /// Only a box that surely lies within the second is ruled out.
    /// </summary>
    public bool IntersectsAabb(Vector3 start, Vector3 end) => shape1.IntersectsAabb(start, end) && !shape2.ContainsAabb(start, end);
}

public readonly struct VolumeInverse<T>(T shape) : IVolume
    where T : IVolume
{
    /// <summary>
    /// Uses the opposite question, so a cautious yes from the shape becomes a cautious no.
    /// </summary>
    public bool ContainsAabb(Vector3 start, Vector3 end) => !shape.IntersectsAabb(start, end);

    /// <summary>
    /// The shape keeps its surface, so the inverse doesn't have it.
    /// </summary>
    public bool ContainsPoint(Vector3 point) => !shape.ContainsPoint(point);

    public bool IntersectsAabb(Vector3 start, Vector3 end) => !shape.ContainsAabb(start, end);
}
