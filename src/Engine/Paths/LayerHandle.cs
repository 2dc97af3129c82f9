using Marivos.Library;

namespace Marivos.Engine;

/// <summary>Where a handle's render box comes from: its object's own box, or <see cref="LayerHandle.BoundRect"/>.</summary>
public enum ESortBoundType
{
    spriteRender,
    custom,
}

/// <summary>A rectangle of the upright grid, by its middle.</summary>
public readonly record struct ObstacleData(Vector2 Size, Vector2 OffSet)
{
    /// <summary>From cells of the plan, counted from the handle's own place.</summary>
    public static ObstacleData OfCells(Vector2 corner, Vector2 size) => new(size / MathF.Sqrt(2), (corner + size / 2) / MathF.Sqrt(2));
}

/// <summary>An obstacle in the space of its ground.</summary>
/// <param name="MinPos">Its lowest corner.</param>
/// <param name="FrontRect">Each with its middle in the ground's space and its size on the upright grid.</param>
public sealed record ObstacleBound(
    bool Sort,
    Quad RenderBounds,
    double RenderZDepth,
    Vector2 LeftPos,
    Vector2 RightPos,
    Vector2 MinPos,
    ObstacleData[] FrontRect
)
{
    public Vector2 CenterPos => LeftPos + (RightPos - LeftPos) / 2;
}

/// <summary>
/// What its parent, the object, blocks on the floor and covers on the screen. One without a parent is its own object and lies
/// on whichever ground it is given to.
/// </summary>
public sealed class LayerHandle : Node
{
    private const int MostFootprints = 2;

    public static readonly Vector2 MinPos = new(float.MinValue);
    public static readonly Vector2 MaxPos = new(float.MaxValue);

    /// <summary>People are sorted against it.</summary>
    public bool RenderSort { get; init; } = true;
    public ESortBoundType BoundType { get; init; } = ESortBoundType.custom;

    /// <summary>Its middle lies on the upright grid, its size on the screen.</summary>
    public ObstacleData BoundRect { get; init; }
    public IReadOnlyList<ObstacleData> Obstacles { get; init; } = [];

    public Node Object => Parent ?? this;

    /// <summary>Only blocks these cells of the plan, counted from the ground's own zero point.</summary>
    public static LayerHandle Blocking(Vector2 corner, Vector2 size) =>
        new() { RenderSort = false, Obstacles = [ObstacleData.OfCells(corner, size)] };

    public static void RepairDigits(ref float ori, float numDigits) => ori = (float)Rounded(ori, numDigits);

    public static void RepairDigits(ref Vector2 ori, float numDigits) =>
        ori = new Vector2((float)Rounded(ori.X, numDigits), (float)Rounded(ori.Y, numDigits));

    public Quad GetRenderBounds(in Matrix3x2 matrix, Node? root)
    {
        if (!RenderSort)
            return default;
        (Vector2 size, Vector2 middle) =
            BoundType == ESortBoundType.spriteRender && Object is Box box
                ? (new Vector2(box.Width, box.Height), new Vector2(box.Width, box.Height) * (Box.Middle - box.Pivot))
                : (BoundRect.Size, Vector2.Transform(BoundRect.OffSet, matrix));
        middle = Within(root, middle).Place;
        return new Quad(middle.X - size.X / 2, middle.Y - size.Y / 2, middle.X + size.X / 2, middle.Y + size.Y / 2);
    }

    /// <param name="numDigits">The depth is rounded to parts of one so small.</param>
    public ObstacleBound GetBounds(Matrix3x2 matrix, Node root, double numDigits)
    {
        Vector2 left = MinPos;
        Vector2 right = MinPos;
        Vector2 lowest = MaxPos;
        var footprints = new ObstacleData[Math.Min(Obstacles.Count, MostFootprints)];
        for (int i = 0; i < footprints.Length; i++)
        {
            (Vector2 size, Vector2 middle) = Obstacles[i];
            Vector2 Corner(float x, float y) => Within(root, Vector2.Transform(middle + size * new Vector2(x, y) / 2, matrix)).Place;
            footprints[i] = new ObstacleData(size, Corner(0, 0));
            left = Corner(-1, 1).X > left.X ? Corner(-1, 1) : left;
            right = Corner(1, -1).Y > right.Y ? Corner(1, -1) : right;
            lowest = Corner(-1, -1).Y < lowest.Y ? Corner(-1, -1) : lowest;
        }
        double depth = Rounded(Within(root, default).Z, numDigits);
        return new ObstacleBound(RenderSort, GetRenderBounds(matrix, root), depth, left, right, lowest, footprints);
    }

    private static double Rounded(double value, double numDigits) =>
        Math.Round(value * numDigits, MidpointRounding.AwayFromZero) / numDigits;

    /// <summary>Climbs only as far as the root, so that a ground parked far away costs no precision.</summary>
    private (Vector2 Place, double Z) Within(Node? root, Vector2 point)
    {
        double z = 0;
        for (Node? node = this; node != null && node != root; node = node.Parent)
        {
            point = node.Place + Vector2.Transform(point, Matrix3x2.CreateRotation(float.DegreesToRadians(node.Rotation)));
            z += node.Z;
        }
        return (point, z);
    }
}
