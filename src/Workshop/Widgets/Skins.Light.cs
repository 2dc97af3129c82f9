/*
 * Makes the white masks for light and shade, and the pieces of the lucky wheel. Masks go through
 * Mask, which ignores the size and tone asked for and gives one small square per name, to be
 * stretched by whoever draws it. The wheel's disc, slices, bulbs and pointer are painted whole at
 * their own size, so that their edges stay sharp.
 */
using SkiaSharp;
using static Marivos.Workshop.Brush;
using static Marivos.Workshop.PaintedSkin;

namespace Marivos.Workshop;

// Light and dark, all white and small, to be tinted and blown up; and the lucky wheel.
public static partial class Skins
{
    public static readonly Painter Solid = Mask("solid", 8, (c, _, _) => c.Clear(White));

    /// <summary>From full cover at the top to none at the foot.</summary>
    public static readonly Painter FadeDown = Mask("fade down", 64, (c, r, _) => c.Round(r, 0, Down(r, White, White.WithAlpha(0))));

    public static readonly Painter FadeRight = Mask(
        "fade right",
        64,
        (c, r, _) =>
        {
            // Turns the top to the left, so full cover lies left and none right. The box covers
            // itself after the turn only because it is square. The turn isn't undone, as nothing
            // else is painted on this canvas.
            c.RotateDegrees(-90, r.MidX, r.MidY);
            c.Round(r, 0, Down(r, White, White.WithAlpha(0)));
        }
    );

    /// <summary>
    /// This field hides the method of the same name, hence the full Brush.Glow in this class. The
    /// corners lie beyond the last step and stay clear.
    /// </summary>
    public static readonly Painter Glow = Mask(
        "glow",
        128,
        (c, r, _) =>
            c.Round(r, 0, Brush.Glow(r.MidX, r.MidY, r.Width / 2, (0, White), (0.5f, White.WithAlpha(170)), (1, White.WithAlpha(0))))
    );

    /// <summary>Clear in its middle and full from the circle that touches its edges outwards.</summary>
    public static Painter Hole(float clear) =>
        Mask(
            $"hole {clear}",
            256,
            (c, r, _) => c.Round(r, 0, Brush.Glow(r.MidX, r.MidY, r.Width / 2, (clear, White.WithAlpha(0)), (1, White)))
        );

    public static Painter Rays(int count) =>
        Mask($"rays {count}", 400, (c, r, _) => c.Rays(r.MidX, r.MidY, r.Width / 2, White, count, 1.2f));

    /// <summary>
    /// The margin grows with the disc as its shadow does: at 200 wide it is 22, for a shadow with a
    /// drop and blur of 6 each.
    /// </summary>
    public static Skin BrassDisc(Vector2 size, Tone tone) =>
        Whole(
            "brass",
            size,
            tone,
            MathF.Ceiling(size.X * 0.08f + 6),
            (c, r, _) =>
            {
                c.Shadow(r, r.Width, r.Width * 0.02f + 2, r.Width * 0.02f + 2, 0.5f);
                c.Framed(r, r.Width / 2, 4, Yellow.Contour, Brass);
            }
        );

    /// <summary>The part of the wheel that turns; the first slice lies at the top.</summary>
    public static Painter WheelSlices(IReadOnlyList<Tone> tones) =>
        (size, tone) =>
            Whole(
                $"slices {string.Join(' ', tones)}",
                size,
                tone,
                6,
                (c, r, _) =>
                {
                    float step = 360f / tones.Count;
                    // Shows as a ring 4 wide, since the slices cover the rest.
                    c.Round(Inset(r, -4), r.Width, Fill(Yellow.Contour));
                    for (int i = 0; i < tones.Count; i++)
                    {
                        Shades t = tones[i];
                        using var slice = new SKPathBuilder();
                        slice.MoveTo(r.MidX, r.MidY);
                        // Angles start at the right and run clockwise, so -90 is the top, and half
                        // a step back centres the first slice there. With 8 tones it runs from
                        // -112.5 to -67.5.
                        slice.ArcTo(r, i * step - 90 - step / 2, step, false);
                        slice.Close();
                        using SKPath path = slice.Detach();
                        c.Trace(path, Brush.Glow(r.MidX, r.MidY, r.Width / 2, (0, t.Light), (1, t.Body)));
                        c.Trace(path, Pen(Yellow.Contour.WithAlpha(90), 3));
                    }
                    // One shade over all slices: the line lies 2 outside the wheel, and the clip
                    // keeps the inner part of it.
                    c.Clip(r, r.Width / 2, () => c.Round(Inset(r, -2), r.Width, Pen(Hex(Wood, 0.4f), 14).Blurred(7)));
                }
            );

    public static Skin Bulb(Vector2 size, Tone tone) =>
        Whole(
            "bulb",
            size,
            tone,
            14,
            (c, r, t) =>
            {
                c.Round(Inset(r, -1), r.Width, Fill(t.Light.WithAlpha(204)).Blurred(5));
                c.Round(r, r.Width, Fill(t.Body));
            }
        );

    public static Skin WheelPointer(Vector2 size, Tone tone) =>
        Whole(
            "wheel pointer",
            size,
            tone,
            10,
            (c, r, t) =>
            {
                // What follows is drawn in a box of 68 by 84, so contour and gloss scale with the
                // pointer. The curved top rises above that box into the margin.
                c.Scale(r.Width / 68, r.Height / 84);
                using SKPath drop = SKPath.ParseSvgPathData("M0 6Q34 -16 68 6Q68 44 34 84Q0 44 0 6Z");
                c.Trace(drop, Pen(t.Contour, 8));
                c.Trace(drop, Down(SKRect.Create(68, 84), t.Light, t.Body, t.Lip));
                c.Round(SKRect.Create(12, 9, 20, 14), 10, Fill(White.WithAlpha(150)));
            }
        );

    private static Painter Mask(string name, float side, Strokes strokes) => (_, _) => Whole(name, new Vector2(side), default, 0, strokes);
}
