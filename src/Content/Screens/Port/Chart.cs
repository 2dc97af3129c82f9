/*
 * Paints the sea, the dotted course, the clouds and the islands of the map straight onto a Skia
 * canvas. Nothing is random or remembered: the same rectangle and seed give the same picture each
 * time. Island and Shade both draw through Lay, which turns a seed into a shoreline.
 */
using SkiaSharp;
using static Marivos.Workshop.Brush;

namespace Marivos.Content;

/// <summary>Water, land and weather on the map of ports.</summary>
internal static class Chart
{
    public static void Water(SKCanvas canvas, SKRect r, Shades _) =>
        canvas.Clip(
            r,
            30,
            () =>
            {
                canvas.Round(r, 0, Down(r, Hex(0x36C4DE), Hex(0x14A0CE), Hex(0x0C84BE)));
                // The remainder after 1 scatters the marks evenly without chance: i = 1 falls at
                // 0.755 and 0.570 of the size, i = 2 at 0.510 and 0.140. They are counted from 0,
                // so the rectangle has to begin there.
                for (int i = 0; i < 150; i++)
                {
                    float x = i * 0.7548777f % 1 * r.Width;
                    float y = i * 0.5698403f % 1 * r.Height;
                    float length = 16 + i % 5 * 9;
                    // Every sixth mark, 25 in all, gets a pale patch; it can reach past the edge,
                    // where the clip cuts it off.
                    if (i % 6 == 0)
                        canvas.Round(SKRect.Create(x - 130, y - 30, 260, 60), 30, Fill(Hex(0x7BF0E0, 0.13f)).Blurred(22));
                    canvas.Stroke(x, y, x + length, y, Pen(Hex(0xFFFFFF, 0.12f + i % 3 * 0.08f), 4));
                }
            }
        );

    public static void Course(SKCanvas canvas, SKRect r, Shades _)
    {
        // One wave is 2π × 86, about 540 long, or 18 dots.
        for (float x = 14; x < r.Right; x += 30)
            canvas.Round(Disc(x, r.MidY + 40 + MathF.Sin(x / 86) * 26, 4.5f), 4.5f, Fill(Hex(0xFFFFFF, 0.8f)));
    }

    public static void Cloud(SKCanvas canvas, SKRect r, Shades _)
    {
        foreach (
            (float x, float y, float size) in ((float, float, float)[])[(0.22f, 0.66f, 0.3f), (0.8f, 0.68f, 0.28f), (0.5f, 0.5f, 0.46f)]
        )
        {
            float radius = r.Height * size;
            var puff = SKRect.Create(r.Width * x - radius * 1.4f, r.Height * y - radius, radius * 2.8f, radius * 2);
            canvas.Round(puff, radius, Down(r, White, White, Hex(0xD4EEFF)).Blurred(4));
        }
    }

    /// <summary>Shallows, surf, sand and grass; the seed shapes the shore.</summary>
    public static void Island(SKCanvas canvas, SKRect r, int seed)
    {
        // From the bottom up, each layer covers the middle of the last. Sand and grass are laid
        // twice at the same size, first darker and lower, which leaves a visible edge of 16 and 5.
        Lay(canvas, r, seed, 52, 12, Fill(Hex(0x7BF0E0, 0.45f)).Blurred(10));
        Lay(canvas, r, seed, 30, 12, Fill(Hex(0xFFFFFF, 0.75f)).Blurred(3));
        Lay(canvas, r, seed, 14, 16, Down(r, Hex(0xC99A5C), Hex(0xB07E42)));
        Lay(canvas, r, seed, 14, 0, Down(r, Hex(0xFFF0C8), Hex(0xF6D596)));
        Lay(canvas, r, seed, -14, 5, Down(r, Hex(0x7FB84E), Hex(0x5C9A3C)));
        Lay(canvas, r, seed, -14, 0, Down(r, Hex(0xC4EC7A), Hex(0x86CC55)));
    }

    /// <summary>
    /// Matches the outline of an island's surf only with the same rectangle and seed.
    /// </summary>
    public static void Shade(SKCanvas canvas, SKRect r, int seed) => Lay(canvas, r, seed, 30, 8, Fill(Hex(0x123A5E, 0.55f)).Blurred(3));

    private static void Lay(SKCanvas canvas, SKRect r, int seed, float grow, float drop, SKPaint paint)
    {
        const int Points = 96;
        using SKPath shore = Polygon([
            .. Enumerable
                .Range(0, Points)
                .Select(i =>
                {
                    float angle = i * MathF.Tau / Points;
                    // The factors 3 and 5 must stay whole numbers, or the shore would not meet
                    // itself after a full turn. The radius varies by at most 11 percent.
                    float wobble = 1 + 0.07f * MathF.Sin(angle * 3 + seed) + 0.04f * MathF.Sin(angle * 5 + seed * 2.3f);
                    return new SKPoint(
                        r.MidX + MathF.Cos(angle) * (r.Width / 2 * wobble + grow),
                        r.MidY + drop + MathF.Sin(angle) * (r.Height / 2 * wobble + grow * 0.7f)
                    );
                }),
        ]);
        canvas.Trace(shore, paint);
    }
}
