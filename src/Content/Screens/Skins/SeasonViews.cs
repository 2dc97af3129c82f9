/*
 * Paints the scenery behind the liveries straight onto a Skia canvas. The six public methods each
 * build a view from the back to the front, sky first and whatever floats last, so that nearer
 * things cover farther ones; changing the order of calls changes what is hidden. The private
 * methods each paint one kind of thing and share the horizon through Shore, the amounts through
 * CountFor and the scatter through Across and Along. Positions are reckoned from width and height
 * alone, so the view has to start at 0, 0.
 */
using SkiaSharp;
using static Marivos.Workshop.Brush;

namespace Marivos.Content;

/// <summary>The views behind the liveries. All sizes are shares of the view's height, so one painting serves card, strip and shop.</summary>
internal static class SeasonViews
{
    /// <summary>
    /// Measured from the top: in a view 900 high the water begins at 378.
    /// </summary>
    private const float Horizon = 0.42f;

    public static void Summer(SKCanvas c, SKRect r, Shades _)
    {
        Sky(c, r, 0x6CC8F8, 0xE2F8FF);
        Clouds(c, r, White);
        Hills(c, r, 0.05f, 5, 0x8FDCA8, 0x58B890);
        Sea(c, r, 0x6FDCE8, 0x2A9BD8, White);
    }

    public static void Mist(SKCanvas c, SKRect r, Shades _)
    {
        Sky(c, r, 0xB4C8DE, 0xEEF4FA);
        Clouds(c, r, White);
        Sea(c, r, 0xC8D8E8, 0x94AAC4, White);
    }

    public static void Winter(SKCanvas c, SKRect r, Shades _)
    {
        Sky(c, r, 0x4F86D8, 0xA9CDF6, 0xFFE0D2);
        Orb(c, r, 0.2f, 0.2f, 0.055f, Hex(0xFFF6D8));
        Peaks(c, r, 0.27f, 0.33f, 0xFFFFFF, 0x9DB8E8);
        Hills(c, r, 0.08f, 4, 0xFFFFFF, 0xD2E4FA);
        Firs(c, r, 0x2A7A6A, White);
        Sea(c, r, 0x8FD0F0, 0x2868B8, White);
        Floes(c, r);
    }

    /// <summary>
    /// The two curtains differ in hem and phase so that their waves don't run side by side. They
    /// come before the peaks, which hide whatever hangs lower.
    /// </summary>
    public static void Polar(SKCanvas c, SKRect r, Shades _)
    {
        Sky(c, r, 0x0B1745, 0x173C7E, 0x1F8C9E);
        Stars(c, r);
        Curtain(c, r, 0.2f, 2.4f, Hex(0xB58CFF));
        Curtain(c, r, 0.27f, 0.6f, Hex(0x5CFFB0));
        Peaks(c, r, 0.15f, 0.21f, 0xD8FAFF, 0x4F94CC);
        Sea(c, r, 0x1F9CA8, 0x0D2460, Hex(0x8CFFD8));
        Floes(c, r);
    }

    public static void Haunted(SKCanvas c, SKRect r, Shades _)
    {
        Sky(c, r, 0x1E1248, 0x5C2A8C, 0xF0865A);
        Stars(c, r);
        Orb(c, r, 0.17f, 0.21f, 0.115f, Hex(0xFFE9A8));
        Clouds(c, r, Hex(0x8A54B8));
        Hills(c, r, 0.11f, 3, 0x4A2470, 0x3A1C60);
        Firs(c, r, 0x24123F, Hex(0x3A1C60));
        Sea(c, r, 0x8A46A0, 0x22134E, Hex(0xFFC27A));
    }

    /// <summary>
    /// The far range is higher and painted first; the lower one, with more waves, then covers its
    /// foot.
    /// </summary>
    public static void Pond(SKCanvas c, SKRect r, Shades _)
    {
        Sky(c, r, 0x7ED8E8, 0xD8F8D0, 0xFFF6C0);
        Orb(c, r, 0.18f, 0.17f, 0.06f, Hex(0xFFFBD8));
        Clouds(c, r, White);
        Hills(c, r, 0.17f, 2, 0xA8E4A0, 0x8AD4A0);
        Hills(c, r, 0.08f, 7, 0x62C470, 0x3AA068);
        Sea(c, r, 0x8AE4C4, 0x1C9488, White);
        LilyPads(c, r);
    }

    /// <summary>An even scatter between 0 and 1 that is the same at every baking.</summary>
    private static float Across(int i) => (i + 1) * 0.569840f % 1;

    private static float Along(int i) => (i + 1) * 0.754878f % 1;

    /// <summary>A wider view has more of everything.</summary>
    private static int CountFor(SKRect r, float inASquare) => (int)(inASquare * r.Width / r.Height);

    private static float Shore(SKRect r) => r.Height * Horizon;

    /// <summary>
    /// Fills only the part above the shore, so the colours are spread over the sky and not over the
    /// whole view.
    /// </summary>
    private static void Sky(SKCanvas c, SKRect r, params uint[] colours) =>
        c.Round(r, 0, Down(r with { Bottom = Shore(r) }, [.. colours.Select(rgb => Hex(rgb))]));

    private static void Sea(SKCanvas c, SKRect r, uint far, uint near, SKColor glitter)
    {
        SKRect water = r with { Top = Shore(r) };
        c.Round(water, 0, Down(water, Hex(far), Hex(near)));
        for (int i = 0; i < CountFor(r, 70); i++)
        {
            // Squaring crowds the glitter towards the horizon. Half way gives 0.25: in a view 900
            // high that is a stroke about 34 long with an alpha of 95, while those far off are
            // shorter, thinner and brighter.
            float nearness = Along(i) * Along(i);
            float x = Across(i) * r.Width;
            float y = water.Top + 3 + nearness * water.Height;
            float length = r.Height * (0.02f + nearness * 0.07f);
            c.Stroke(x, y, x + length, y, Pen(glitter.WithAlpha((byte)(110 - nearness * 60)), 1 + r.Height * nearness * 0.006f));
        }
    }

    private static void Stars(SKCanvas c, SKRect r)
    {
        for (int i = 0; i < CountFor(r, 60); i++)
        {
            float radius = 0.7f + i % 3 * r.Height * 0.001f;
            // The factor 0.85 keeps the lowest part of the sky free of stars. Alphas are 130, 170,
            // 210 and 250, so they stay within a byte.
            c.Round(
                Disc(Across(i) * r.Width, Along(i) * Shore(r) * 0.85f, radius),
                radius,
                Fill(White.WithAlpha((byte)(130 + i % 4 * 40)))
            );
        }
    }

    private static void Orb(SKCanvas c, SKRect r, float across, float down, float size, SKColor light)
    {
        float x = across * r.Width;
        float y = down * r.Height;
        float radius = size * r.Height;
        // The glow is laid over the whole view but has faded to nothing at 3.2 radii; the disc
        // then goes on top of it.
        c.Round(r, 0, Glow(x, y, radius * 3.2f, (0, light.WithAlpha(190)), (1, light.WithAlpha(0))));
        c.Round(Disc(x, y, radius), radius, Fill(light));
    }

    private static void Clouds(SKCanvas c, SKRect r, SKColor colour)
    {
        for (int i = 0; i < CountFor(r, 4); i++)
        {
            float x = Across(i) * r.Width;
            float y = r.Height * (0.08f + Along(i) * 0.2f);
            float size = r.Height * (0.028f + i % 3 * 0.008f);
            // One path holds all three puffs, so they are filled once. Filled one by one, the
            // half-clear colour would be denser where they overlap.
            using var puffs = new SKPathBuilder();
            puffs.AddRoundRect(new SKRect(x - size * 2.6f, y, x + size * 2.6f, y + size), size / 2, size / 2);
            puffs.AddCircle(x - size * 0.7f, y, size);
            puffs.AddCircle(x + size * 0.8f, y + size * 0.2f, size * 0.75f);
            using SKPath cloud = puffs.Detach();
            c.Trace(cloud, Fill(colour.WithAlpha(185)));
        }
    }

    /// <summary>Northern lights: upright beams on a winding hem.</summary>
    private static void Curtain(SKCanvas c, SKRect r, float hem, float phase, SKColor light)
    {
        // Each beam is two steps wide and shares half of that with the next, which leaves no gaps.
        // At a height of 900 that means beams 12 wide, 6 apart. Waves are measured in heights, so
        // a wider view shows more of them and doesn't stretch them.
        float step = r.Height / 150;
        for (float x = 0; x < r.Width; x += step)
        {
            float along = x / r.Height;
            float foot = r.Height * (hem + 0.05f * MathF.Sin(along * 5 + phase) + 0.02f * MathF.Sin(along * 13));
            float height = r.Height * (0.2f + 0.04f * MathF.Sin(along * 47 + phase) * MathF.Sin(along * 19));
            var beam = new SKRect(x - step, foot - height, x + step, foot);
            SKColor clear = light.WithAlpha(0);
            c.Round(beam, 0, Down(beam, clear, light.WithAlpha(20), light.WithAlpha(55), light.WithAlpha(125), clear));
        }
    }

    private static void Hills(SKCanvas c, SKRect r, float height, float waves, uint top, uint foot)
    {
        const int Steps = 160;
        // The ridge swings between 0.2 and 1 times the given height. Waves is an angle in radians
        // for each view height, not a number of crests: 5 in a view of 1500 by 900 makes 8.3
        // radians, or about one and a third swings. Adding it again as a phase makes ranges with
        // different waves start differently. The shape is closed 1 below the shore, where the sea
        // then covers it.
        float Ridge(float x) => Shore(r) - r.Height * height * (0.6f + 0.4f * MathF.Sin(x / r.Height * waves + waves));
        IEnumerable<SKPoint> ridge = Enumerable.Range(0, Steps + 1).Select(i => r.Width * i / Steps).Select(x => new SKPoint(x, Ridge(x)));
        using SKPath hills = Polygon([.. ridge, new(r.Right, Shore(r) + 1), new(0, Shore(r) + 1)]);
        c.Trace(hills, Down(hills.Bounds, Hex(top), Hex(foot)));
    }

    private static void Peaks(SKCanvas c, SKRect r, float height, float apart, uint lit, uint shaded)
    {
        // Goes on past the right edge, so that the slopes of peaks outside the view still come in.
        // With 0.33 apart in 1500 by 900 the count is 5, so i runs from 0 to 6 and the last top
        // stands at 1782.
        for (int i = 0; i <= CountFor(r, 1 / apart) + 1; i++)
        {
            float tall = r.Height * height * (0.5f + Across(i) * 0.5f);
            var top = new SKPoint(i * apart * r.Height, Shore(r) - tall);
            var right = new SKPoint(top.X + tall * 1.25f, Shore(r));
            using SKPath whole = Polygon(top, right, new(top.X - tall * 1.15f, Shore(r)));
            using SKPath shade = Polygon(top, right, new(top.X + tall * 0.3f, Shore(r)), new(top.X - tall * 0.08f, top.Y + tall * 0.45f));
            c.Trace(whole, Down(whole.Bounds, Hex(lit), Hex(lit), Hex(shaded)));
            c.Trace(shade, Fill(Hex(shaded, 0.8f)));
        }
    }

    private static void Firs(SKCanvas c, SKRect r, uint needles, SKColor tips)
    {
        for (int i = 0; i < CountFor(r, 20); i++)
        {
            float x = Across(i) * r.Width;
            float size = r.Height * (0.018f + Along(i) * 0.02f);
            for (int storey = 0; storey < 3; storey++)
            {
                // Storeys go from the lowest up, each 0.62 of the size above the last but 1.2
                // tall, so the upper one overlaps the one below. They also narrow: 0.8, 0.62, then
                // 0.44 to each side.
                float foot = Shore(r) - storey * size * 0.62f;
                float half = size * (0.8f - storey * 0.18f);
                using SKPath boughs = Polygon(new(x, foot - size * 1.2f), new(x + half, foot), new(x - half, foot));
                c.Trace(boughs, Down(boughs.Bounds, tips, Hex(needles), Hex(needles)));
            }
        }
    }

    private static void Floes(SKCanvas c, SKRect r)
    {
        const int Corners = 7;
        foreach (SKRect floe in Afloat(r, 9))
        {
            using SKPath top = Polygon([.. Enumerable.Range(0, Corners).Select(corner => CornerOf(floe, corner))]);
            using SKPath side = Polygon([.. top.Points.Select(point => point + new SKPoint(0, floe.Height * 0.22f))]);
            // The side is the top's own outline moved down and painted first, so only a rim of it
            // shows below as the thickness of the ice.
            c.Trace(side, Fill(Hex(0x7FC4EA)));
            c.Trace(top, Down(floe, White, Hex(0xDDF2FF)));
        }

        static SKPoint CornerOf(SKRect floe, int corner)
        {
            // The floe's own place serves as its angle and as the seed of its corners, so floes
            // differ from each other but look the same each time. Corners reach 0.4 to 0.6 of the
            // size from the middle, so some go a little beyond the rectangle.
            float turn = corner * MathF.Tau / Corners + floe.Left;
            float reach = 0.4f + 0.2f * Along(corner + (int)floe.Top);
            return new SKPoint(floe.MidX + MathF.Cos(turn) * floe.Width * reach, floe.MidY + MathF.Sin(turn) * floe.Height * reach);
        }
    }

    private static void LilyPads(SKCanvas c, SKRect r)
    {
        foreach (SKRect leaf in Afloat(r, 16))
        {
            using var rim = new SKPathBuilder();
            rim.MoveTo(leaf.MidX, leaf.MidY);
            // Sweeps 325 degrees and closes at the middle, which leaves a notch of 35. Its
            // direction comes from the leaf's place.
            rim.ArcTo(leaf, leaf.Left % 360, 325, false);
            rim.Close();
            using SKPath pad = rim.Detach();
            c.Trace(pad, Pen(Hex(0x23804A), leaf.Height * 0.12f));
            c.Trace(pad, Down(leaf, Hex(0xB0EC70), Hex(0x4CB850)));
        }
    }

    /// <summary>Places on the water, the larger the nearer.</summary>
    private static IEnumerable<SKRect> Afloat(SKRect r, float inASquare)
    {
        for (int i = 0; i < CountFor(r, inASquare); i++)
        {
            // Width and depth use the same Along, and that is what ties size to nearness: from
            // 0.04 of the view's height at the shore to 0.15 at the lower edge.
            float width = r.Height * (0.04f + Along(i) * 0.11f);
            float y = float.Lerp(Shore(r) + r.Height * 0.03f, r.Bottom, Along(i));
            yield return SKRect.Create(Across(i) * r.Width - width / 2, y, width, width * 0.34f);
        }
    }
}
