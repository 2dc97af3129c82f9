/*
 * Draws a rope as straight pieces along a sagging curve, with a pennant hung from the middle of
 * each, all worked out afresh from the frame's time.
 */
namespace Marivos;

/// <summary>A line of pennants or lamps, from here to its end, that swings in the wind.</summary>
public sealed class Bunting : Drawn
{
    private const float Apart = 0.24f;
    private const float Sag = 0.055f;

    /// <summary>One unit long.</summary>
    public required Picture? Rope { get; init; }
    public required Picture? Pennant { get; init; }
    public required Colour[] Colours { get; init; }
    public required Vector2 End { get; init; }

    protected override float Reach => End.Length() + 1;

    protected override void Draw(Frame frame)
    {
        if (Rope == null || Pennant == null)
            return;
        // A length of 5 gives 20 pieces; one under 0.24 gives none, and nothing is drawn.
        int count = (int)(End.Length() / Apart);
        float sag = End.Length() * Sag * (1 + 0.08f * (float)Math.Sin(frame.Seconds * 1.3));
        Vector2 from = default;
        for (int i = 1; i <= count; i++)
        {
            float share = i / (float)count;
            float flutter = (float)Math.Sin(frame.Seconds * 6 - i * 0.9);
            // The factor 4 * share * (1 - share) is 0 at the end and 1 halfway, so the ends stay
            // put and the middle hangs by the full sag.
            Vector2 to = End * share - new Vector2(0, sag * 4 * share * (1 - share));
            Vector2 step = to - from;
            Vector2 way = Vector2.Normalize(step);
            // The full step stretches the one-unit rope over its piece, while the unit normal
            // keeps its thickness.
            frame.Put(Rope, new Matrix3x2(step.X, step.Y, -way.Y, way.X, from.X, from.Y) * InWorld, Light);
            var hanging = new Matrix3x2(way.X, way.Y, -0.25f - flutter * 0.25f, 1, from.X + step.X / 2, from.Y + step.Y / 2);
            frame.Put(Pennant, hanging * InWorld, Colours[i % Colours.Length].Times(Light));
            from = to;
        }
    }
}
