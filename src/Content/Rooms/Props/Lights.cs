namespace Marivos.Content;

/// <summary>Light that is aimed at its place, or swings to and fro about it.</summary>
public abstract class StageLight() : Prop(8)
{
    public required float Radius { get; init; }
    public required Colour Shade { get; init; }

    /// <summary>How far it swings to each side, in cells along.</summary>
    public float Sweep { get; init; }

    protected Vector2 Aim => Pane.Along * Sweep * MathF.Sin(Seconds * 1.3f);
}

/// <param name="cone">Two units wide at its foot, which it hangs on, and one unit high.</param>
/// <param name="lamp">Where it comes from, in units.</param>
public sealed class Beam(Picture cone, Vector2 lamp) : StageLight
{
    protected override void Show(Frame frame)
    {
        Vector2 way = lamp - Aim;
        Vector2 aside = Vector2.Normalize(new(way.Y, -way.X)) * Radius;
        var placed = new Matrix3x2(aside.X, aside.Y, way.X, way.Y, Aim.X, Aim.Y);
        frame.Put(cone, placed * InWorld, Shade.Fade(Strength));
    }
}

/// <summary>Where a beam falls. It lies under the feet of whoever stands in it, or they would look pale.</summary>
public sealed class PoolOfLight(Picture disc) : StageLight
{
    protected override void Show(Frame frame)
    {
        var flat = new Matrix3x2(Radius, 0, 0, Radius * OutsideDepth.Slope, Aim.X, Aim.Y);
        frame.Put(disc, flat * InWorld, Shade.Glowing.Fade(Strength));
    }
}

/// <summary>A floor in the dark, from its middle. Those who are on it stay bright.</summary>
public sealed class DimmedFloor(Vector2 size) : Prop(10)
{
    private static readonly Colour Dark = Colour.Of(0x240C30).Fade(0.5f);

    private readonly Pane _floor = new(-Pane.Across * size.Y / 2, Pane.Along, Pane.Across, size);

    protected override void Show(Frame frame) => Fill(frame, _floor, 0, size.Y, Dark, Dark);
}

/// <summary>A row of bulbs from its place to its end, along which the light runs.</summary>
public sealed class RunningLights(Picture glow) : Prop(6)
{
    private const float BulbsPerSecond = 5;
    private const int BulbsOfAWave = 3;

    public required Vector2 End { get; init; }
    public required int Bulbs { get; init; }
    public required Colour Shade { get; init; }

    protected override void Show(Frame frame)
    {
        for (int i = 0; i < Bulbs; i++)
        {
            float wave = 0.5f + 0.5f * MathF.Sin((i - Seconds * BulbsPerSecond) * MathF.Tau / BulbsOfAWave);
            Put(frame, glow, End * i / (Bulbs - 1), 0.14f, Shade.Fade(wave * wave));
        }
    }
}

/// <summary>The dark over a raised hall and the two walls behind it. It stands on the room's origin.</summary>
public sealed class HouseLightsDown(RoomPlan plan) : Prop(10)
{
    private static readonly Colour Dark = Colour.Of(0x140C34).Fade(0.38f);

    private readonly float _wallHeight = plan.Walls.Max(wall => wall.Height);

    protected override void Show(Frame frame)
    {
        (_, CellBox hall, float height, _, _) = plan.Upper[0];
        float dusk = hall.Low.Y + 0.75f;
        Vector2 nearLeft = new(hall.Low.X, dusk);
        Vector2 nearRight = new(hall.High.X, dusk);
        Vector2 farLeft = new(hall.Low.X, hall.High.Y);
        Colour twilight = Dark.Fade(0.5f);

        frame.Quad(
            null,
            On(hall.Low, Colour.Clear),
            On(nearLeft, Dark),
            On(nearRight, Dark),
            On(new(hall.High.X, hall.Low.Y), Colour.Clear)
        );
        frame.Quad(null, On(nearLeft, Dark), On(farLeft, Dark), On(hall.High, Dark), On(nearRight, Dark));
        frame.Quad(null, On(farLeft, Dark), Over(farLeft), Over(hall.High), On(hall.High, Dark));
        frame.Quad(null, On(hall.High, Dark), Over(hall.High), Over(nearRight), On(nearRight, Dark));

        ShapePoint On(Vector2 cell, Colour shade) => KnotAt(plan.ToUnits(cell) + new Vector2(0, height), shade);
        ShapePoint Over(Vector2 cell) => KnotAt(plan.ToUnits(cell) + new Vector2(0, _wallHeight), twilight);
    }
}
