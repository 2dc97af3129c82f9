/*
 * Describes one shape and measures how far eight points are from a shape or from a whole model.
 * Model fills in the solids and gives them their joints and lumps; Field then walks them in order,
 * calls Measure for each, and folds the distances together. Shapes of a lump must follow each
 * other, beginning with the one marked Start, because joints act on what the lump has become so
 * far. Distances are negative inside, and marches such as ShadowMarch use them as step lengths.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using Lanes = System.Runtime.Intrinsics.Vector256<float>;

namespace Marivos.Workshop;

/// <summary>The basic shapes a model is built from.</summary>
internal enum SolidKind : byte
{
    Box,
    Cylinder,
    Capsule,
    Ball,
    Ring,
    Plate,
    /// <summary>
    /// Its outline is spun around the shape's own y axis.
    /// </summary>
    Lathe,
}

/// <summary>How a shape joins the shapes before it in its lump.</summary>
internal enum Joint : byte
{
    Start,
    Add,
    /// <summary>
    /// Order counts: a cut does not touch shapes added to the lump after it.
    /// </summary>
    Cut,
    Keep,
}

/// <summary>One shape, ready for the march: eight points are measured at a time.</summary>
internal struct Solid
{
    public SolidKind Kind;
    public Joint Join;
    /// <summary>
    /// Model.Put sets it when the X or Y axis leaves its world direction. If it is false, Measure
    /// skips the change of axes.
    /// </summary>
    public bool Turned;
    public bool Alone; // the only shape of its lump
    public float Seam; // width of the soft seam
    public Vector3 Centre; // centre
    /// <summary>
    /// For a capsule this is no unit axis but the whole run from Centre, which is one end, to the
    /// other end.
    /// </summary>
    public Vector3 AxisX;
    public Vector3 AxisY;
    public Vector3 AxisZ; // own axes in the world
    /// <summary>
    /// A, B and D depend on Kind. Box: half sizes. Ball: radii. Cylinder: radius at mid-height,
    /// half height, and growth of the radius with y. Capsule: radius at Centre, change of radius
    /// towards the other end, and 1 / squared length of the run. Ring: A is the radius to the
    /// middle of the tube. Plate: D is half the thickness.
    /// </summary>
    public float A;
    public float B;
    public float D;
    /// <summary>
    /// Comes on top of the half sizes: a box with A = 0.4 and Round = 0.1 reaches 0.5 from its
    /// centre.
    /// </summary>
    public float Round; // half sizes and rounding
    /// <summary>
    /// Narrows a box with y and a plate with z. For a cylinder, Taper + 1 is instead the factor
    /// that corrects the distance to a sloping wall.
    /// </summary>
    public float Taper;
    public float Bend;
    /// <summary>
    /// Model.Finish turns 0 into 1, so a shape that sets nothing is measured unshortened.
    /// </summary>
    public float Safe; // safe: shortens steps of bent shapes
    public float HalfX;
    public float HalfY; // rough half size of an outline
    public Material Material;
    public int Lump;
    public Outline? Outline; // outline of plates and lathes
    public float Front; // depth where its lump begins
    public Extent3 InView;
    public Extent3 InSun; // extents seen from the camera and from the sun

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Lanes Length(Lanes a, Lanes b) => Vector256.Sqrt(a * a + b * b);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Lanes Length(Lanes a, Lanes b, Lanes c) => Vector256.Sqrt(a * a + b * b + c * c);

    /// <summary>Distance to a flat shape with a thickness and rounded edges, from those to its rim and to its faces.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Lanes Extruded(Lanes toRim, Lanes toFace, float round) =>
        Length(Vector256.MaxNative(toRim, Lanes.Zero), Vector256.MaxNative(toFace, Lanes.Zero))
        + Vector256.MinNative(Vector256.MaxNative(toRim, toFace), Lanes.Zero)
        - Vector256.Create(round);

    /// <summary>Distance from eight points to this shape.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static Lanes Measure(in Solid solid, Lanes x, Lanes y, Lanes z, Lanes near)
    {
        // The vectors are copies, so moving them into the shape's own frame leaves the caller's
        // points alone.
        x -= Vector256.Create(solid.Centre.X);
        y -= Vector256.Create(solid.Centre.Y);
        z -= Vector256.Create(solid.Centre.Z);
        if (solid.Kind == SolidKind.Capsule)
        {
            // h is the share of the run at the nearest point. For a run of (2, 0, 0), D is 0.25,
            // and a point 1 along it gets h = 0.5 and a radius of A + B / 2. Clamping h makes the
            // round ends.
            var h = (x * solid.AxisX.X + y * solid.AxisX.Y + z * solid.AxisX.Z) * solid.D;
            h = Vector256.MinNative(Vector256.MaxNative(h, Lanes.Zero), Lanes.One);
            return Length(x - h * solid.AxisX.X, y - h * solid.AxisX.Y, z - h * solid.AxisX.Z) - (Vector256.Create(solid.A) + h * solid.B);
        }
        if (solid.Turned)
        {
            // The new x and y wait in a and b because z still needs the old ones.
            var a = x * solid.AxisX.X + y * solid.AxisX.Y + z * solid.AxisX.Z;
            var b = x * solid.AxisY.X + y * solid.AxisY.Y + z * solid.AxisY.Z;
            z = x * solid.AxisZ.X + y * solid.AxisZ.Y + z * solid.AxisZ.Z;
            x = a;
            y = b;
        }
        // Lifting the point by x * x * Bend lowers the shape there, so a positive Bend makes both
        // ends droop.
        if (solid.Bend != 0)
            y += x * x * solid.Bend;
        Lanes d;
        switch (solid.Kind)
        {
            case SolidKind.Box:
            {
                var w = Vector256.Create(solid.A);
                var e = Vector256.Create(solid.D);
                if (solid.Taper != 0)
                {
                    // With Taper = 0.5, the box at y = 0.4 has 0.8 of its width and depth, and at
                    // y = -0.4 it has 1.2.
                    var t = Lanes.One - y * solid.Taper;
                    w *= t;
                    e *= t;
                }
                var qx = Vector256.Abs(x) - w;
                var qy = Vector256.Abs(y) - Vector256.Create(solid.B);
                var qz = Vector256.Abs(z) - e;
                var o = Lanes.Zero;
                // Outside, the positive excesses form the distance: 0.3, -0.1 and 0.4 give 0.5.
                // Inside, the nearest face counts: -0.3, -0.1 and -0.4 give -0.1.
                d =
                    Length(Vector256.MaxNative(qx, o), Vector256.MaxNative(qy, o), Vector256.MaxNative(qz, o))
                    + Vector256.MinNative(Vector256.MaxNative(qx, Vector256.MaxNative(qy, qz)), o)
                    - Vector256.Create(solid.Round);
                break;
            }
            case SolidKind.Cylinder:
            {
                var qx = Length(x, z) - (Vector256.Create(solid.A) + y * solid.D);
                // Sideways distance to a sloping wall is longer than the shortest way to it, so it
                // is scaled before rim and faces are joined.
                if (solid.D != 0)
                    qx *= solid.Taper + 1;
                var qy = Vector256.Abs(y) - Vector256.Create(solid.B);
                d = Extruded(qx, qy, solid.Round);
                break;
            }
            case SolidKind.Ball:
            {
                // Equal radii make a true sphere, whose distance is exact and cheaper.
                if (solid.A == solid.B && solid.B == solid.D)
                {
                    d = Length(x, y, z) - Vector256.Create(solid.A);
                    break;
                }
                var a = x * (1 / solid.A);
                var b = y * (1 / solid.B);
                var c = z * (1 / solid.D);
                var k0 = Length(a, b, c);
                // The tiny addend avoids 0 / 0 at the centre.
                var k1 = Length(a * (1 / solid.A), b * (1 / solid.B), c * (1 / solid.D)) + Vector256.Create(1e-6f);
                d = k0 * (k0 - Lanes.One) / k1;
                // far from flat eggs that guess is much too short: the box around them is better
                var o = Lanes.Zero;
                var far = Vector256.MaxNative(
                    d,
                    Length(
                        Vector256.MaxNative(Vector256.Abs(x) - Vector256.Create(solid.A), o),
                        Vector256.MaxNative(Vector256.Abs(y) - Vector256.Create(solid.B), o),
                        Vector256.MaxNative(Vector256.Abs(z) - Vector256.Create(solid.D), o)
                    )
                );
                // The box distance is 0 inside the box, so it may only replace d outside the ball;
                // otherwise the inside would lose its negative values.
                d = Vector256.ConditionalSelect(Vector256.GreaterThan(d, o), far, d);
                break;
            }
            case SolidKind.Ring:
                // The ring lies flat around its own y axis, and Round is the radius of the tube.
                d = Length(Length(x, z) - Vector256.Create(solid.A), y) - Vector256.Create(solid.Round);
                break;
            case SolidKind.Plate:
            {
                // far away a cheap box will do: nothing looks further than half a cell
                var qy = Vector256.Abs(z) - Vector256.Create(solid.D);
                var rough =
                    Vector256.MaxNative(
                        qy,
                        Vector256.MaxNative(
                            Vector256.Abs(x) - Vector256.Create(solid.HalfX),
                            Vector256.Abs(y) - Vector256.Create(solid.HalfY)
                        )
                    ) - Vector256.Create(solid.Round);
                // A lone plate may also stop once it is farther than near, as it cannot win any
                // more. A plate with company may not, because its value still shapes the lump.
                if (
                    Vector256.GreaterThanAll(
                        rough,
                        solid.Alone ? Vector256.MinNative(near, Vector256.Create(0.5f)) : Vector256.Create(0.5f)
                    )
                )
                    return rough;
                if (solid.Taper != 0)
                {
                    // Scaling the point up is like shrinking the outline: with Taper = 0.5, z =
                    // 0.2 gives 1.1.
                    var t = Lanes.One + z * solid.Taper;
                    x *= t;
                    y *= t;
                }
                d = Extruded(solid.Outline!.Distance(x, y), qy, solid.Round);
                break;
            }
            default:
                // Corners of a lathe are read as distance from the axis and height.
                d = solid.Outline!.Distance(Length(x, z), y) - Vector256.Create(solid.Round);
                break;
        }
        return solid.Safe == 1 ? d : d * solid.Safe;
    }

    /// <summary>Distance from eight points to the surface of all given shapes.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Lanes Field(ReadOnlySpan<Solid> all, Lanes x, Lanes y, Lanes z) => Field(all, x, y, z, Vector256.Create(1e9f));

    /// <summary>The same for points at a known depth: lumps are sorted from the front, so the search ends early.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static Lanes Field(ReadOnlySpan<Solid> all, Lanes x, Lanes y, Lanes z, Lanes depth)
    {
        // near holds the finished lumps and lump the one being built. With no shapes the answer is
        // 1000, far from everything.
        var near = Vector256.Create(1e3f);
        var lump = near;
        for (int i = 0; i < all.Length; i++)
        {
            ref readonly var solid = ref all[i];
            // Tested only at the start of a lump, since stopping within one would miss its cuts.
            // It needs lumps sorted by Front, and all eight points must agree. The default depth
            // of 1e9 never stops the search.
            if (
                solid.Join == Joint.Start
                && Vector256.GreaterThanAll(Vector256.Create(solid.Front) - depth, Vector256.MinNative(near, lump))
            )
                break;
            var d = Measure(solid, x, y, z, Vector256.MaxNative(Lanes.Zero, Vector256.MinNative(near, lump)));
            if (solid.Join == Joint.Start)
            {
                // The lump before is finished now, so later cuts cannot reach it.
                near = Vector256.MinNative(near, lump);
                lump = d;
                continue;
            }
            if (solid.Join == Joint.Add)
            {
                if (solid.Seam > 0)
                {
                    // h fades to 0 once the distances differ by Seam or more. With Seam = 0.2 and
                    // both distances 0.1, the result is 0.05: the joint is filled by at most a
                    // quarter of Seam.
                    var h = Vector256.MaxNative(Vector256.Create(solid.Seam) - Vector256.Abs(lump - d), Lanes.Zero);
                    lump = Vector256.MinNative(lump, d) - h * h * (0.25f / solid.Seam);
                }
                else
                    lump = Vector256.MinNative(lump, d);
            }
            else
            {
                // Negating turns the shape inside out, so the maximum below keeps what lies
                // outside it. For Keep, the same maximum leaves the overlap.
                if (solid.Join == Joint.Cut)
                    d = -d;
                if (solid.Seam > 0)
                {
                    var h = Vector256.MaxNative(Vector256.Create(solid.Seam) - Vector256.Abs(lump - d), Lanes.Zero);
                    // Here the seam is added to the distance, which takes material off the new
                    // edge instead of filling it.
                    lump = Vector256.MaxNative(lump, d) + h * h * (0.25f / solid.Seam);
                }
                else
                    lump = Vector256.MaxNative(lump, d);
            }
        }
        // The last lump has no Start after it to close it, so it is taken in here.
        return Vector256.MinNative(near, lump);
    }
}
