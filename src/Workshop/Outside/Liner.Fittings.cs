/*
 * Draws the liner's houses and what stands on them, from storeys and bridges to rails, funnels and
 * deck furniture. Places lengthwise are in cells and pass through Z, where a larger number lies
 * further aft at a smaller z; widths and heights are in units. Level takes its outline from House,
 * which takes its bow curve from Front, and Level and Windows both ask Glazing which panes are
 * lit. Parts stand at height 0 of the current frame unless given a y, so callers such as LowHouse
 * first raise the frame to the roof.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

public sealed partial class Liner
{
    /// <summary>The mast on a bridge stands so far aft of it, and its top so high over the bridge's floor.</summary>
    public const float MastAft = 2;
    /// <summary>
    /// In units, while MastAft is in cells and goes through Z.
    /// </summary>
    public const float MastTop = 2.45f;

    /// <summary>
    /// Angle 0 is the foremost point, at Z(from); a quarter turn either way gives x = ±wide, 0.9 *
    /// wide further aft. Abs with Sign, and Max with 0, keep negative numbers from Pow, which would
    /// return NaN for these exponents.
    /// </summary>
    private static Vector2 Front(float from, float wide, float angle) =>
        new(
            wide * MathF.Sign(angle) * MathF.Pow(MathF.Abs(MathF.Sin(angle)), 0.75f),
            Z(from) + wide * 0.9f * (MathF.Pow(MathF.Max(0, MathF.Cos(angle)), 0.8f) - 1)
        );

    /// <summary>Round towards the bow, softly cornered aft.</summary>
    private static float[] House(float from, float to, float wide, float grow)
    {
        // Aft is towards smaller z, so growing subtracts here. At the bow grow is turned into
        // cells first, since Z(from - grow * Cell) equals Z(from) + grow.
        float back = Z(to) - grow;
        float side = wide + grow;
        return Flat([
            .. Enumerable.Range(0, 15).Select(i => Front(from - grow * Cell, side, (i / 14f - 0.5f) * MathF.PI)),
            new(side, back + 0.4f),
            new(side - 0.4f, back),
            new(0.4f - side, back),
            new(-side, back + 0.4f),
        ]);
    }

    private void Level(Model model, float from, float to, float wide, float y, int turn)
    {
        model.Slab(0, y, 0, Storey, 0.04f, _house, House(from, to, wide, 0));
        model.Slab(0, y + Storey - 0.06f, 0, 0.13f, 0.05f, White, House(from, to, wide, 0.16f));
        // The deck ends at y + Storey + Roof, 0.02 above the white trim, which would otherwise
        // cover its edge.
        model.Slab(0, y + Storey, 0, Roof, 0.03f, _deck, House(from, to, wide, 0.04f));
        // From -0.86 to 1.29 radians, the panes reach further round on the +x side, where Windows
        // carries the row on.
        for (int i = -4; i <= 6; i++)
        {
            float angle = i * 0.215f;
            Vector2 at = Front(from, wide, angle);
            // Two points close on either side give the direction of the wall, so that the pane
            // lies flat against the curve.
            Vector2 way = Front(from, wide, angle + 0.03f) - Front(from, wide, angle - 0.03f);
            // i + 4 counts from 0; a negative remainder in Glazing would fall below LitWindows and
            // light the pane.
            using (model.At(at.X, y + 0.24f, at.Y, float.RadiansToDegrees(MathF.Atan2(-way.Y, way.X))))
                model.Box(0, 0, 0.02f, 0.36f, 0.46f, 0.06f, 0.03f, Glazing(i + 4, turn + 3));
        }
    }

    private void FirstStorey(Model model)
    {
        Level(model, 23, 104, HouseSide, 0, 0);
        Windows(model, 35, 57, HouseSide, 0.18f, 0);
        Windows(model, 71, 102, HouseSide, 0.18f, 3);
        // The two rows of windows leave 57 to 71 free for these doors.
        foreach (float along in (float[])[60, 68])
        {
            model.Box(HouseSide + 0.02f, 0, Z(along), 0.07f, 0.76f, 0.74f, 0.04f, Gold);
            model.Box(HouseSide + 0.05f, 0, Z(along), 0.06f, 0.68f, 0.60f, 0.03f, Warm);
        }
    }

    /// <summary>
    /// 5 and 7 share no factor, so seven windows in a row meet each remainder once. With turn 0 and
    /// LitWindows 2, windows 0 and 3 are lit (15 % 7 = 1); turn shifts the pattern between rows.
    /// </summary>
    private Material Glazing(int window, int turn) => (window * 5 + turn) % 7 < livery.LitWindows ? Warm : _pane;

    private void Windows(Model model, float from, float to, float wide, float y, int turn)
    {
        // Rounds down, so windows stand at least 0.72 apart and share the rest: 35 to 57 is 4.8
        // units and gives 6 windows, 0.8 apart. A shorter run than 0.72 gets none.
        int count = (int)((to - from) / Cell / 0.72f);
        for (int i = 0; i < count; i++)
        {
            float z = Z(float.Lerp(from, to, (i + 0.5f) / count));
            model.Box(wide, y, z, 0.06f, 0.56f, 0.55f, 0.02f, White);
            model.Box(wide + 0.025f, y + 0.05f, z, 0.06f, 0.46f, 0.45f, 0.02f, Glazing(i, turn));
        }
    }

    private static void Rail(Model model, Vector2 from, Vector2 to, float y)
    {
        model.Rod(from.X, y + 0.30f, from.Y, to.X, y + 0.30f, to.Y, 0.028f, Oak);
        model.Rod(from.X, y + 0.16f, from.Y, to.X, y + 0.16f, to.Y, 0.015f, White);
        // Rounds up, so posts stand at most 0.7 apart, with one at each end: 5.24 units give 8
        // gaps and 9 posts.
        int gaps = (int)MathF.Ceiling(Vector2.Distance(from, to) / 0.7f);
        for (int i = 0; i <= gaps; i++)
        {
            var post = Vector2.Lerp(from, to, i / (float)gaps);
            model.Rod(post.X, y, post.Y, post.X, y + 0.29f, post.Y, 0.018f, White);
        }
    }

    private static void RoofRail(Model model, float from, float to, float wide)
    {
        foreach (int side in Sides)
            Rail(model, new(side * wide, Z(from)), new(side * wide, Z(to)), 0);
        Rail(model, new(-wide, Z(to)), new(wide, Z(to)), 0);
    }

    private static void Lifeboat(Model model, float along, float y)
    {
        // Hangs 0.22 outside the first storey's side, whichever level y picks.
        using (model.At(HouseSide + 0.22f, y + 0.03f, Z(along), 90, 0, 0, 0.40f))
            ShipSide.LifeBoat(model);
    }

    private static void Mast(Model model, float along, float height) =>
        model.Rod(0, 0, Z(along), 0, height, Z(along), 0.05f, White, 0.032f).Ball(0, height + 0.05f, Z(along), 0.07f, Gold);

    private void Bridge(Model model, float along, float wide)
    {
        model.Box(0, 0, Z(along), wide, 0.72f, 1.5f, 0.14f, _house);
        // One box of glass, set a little forward and to +x so that it stands out from the walls.
        // It is lit as a whole, and only when LitWindows passes 4.
        model.Box(0.05f, 0.22f, Z(along - 0.4f), wide - 0.05f, 0.32f, 1.5f, 0.05f, livery.LitWindows > 4 ? Warm : _pane);
        model.Box(0, 0.70f, Z(along - 0.1f), wide + 0.3f, 0.11f, 1.8f, 0.05f, _band);
        // Four uprights before the glass part it into five panes.
        for (int i = 0; i < 4; i++)
            model.Box((i - 1.5f) * wide * 0.22f, 0.20f, Z(along - 0.6f) + 0.62f, 0.09f, 0.36f, 0.3f, 0.02f, White);
        Mast(model, along + MastAft, MastTop);
        model.Rod(-0.55f, 1.7f, Z(along + MastAft), 0.55f, 1.7f, Z(along + MastAft), 0.03f, White);
        model.Ball(wide * 0.25f, 0.98f, Z(along + 0.6f), 0.24f, White);
    }

    private void Funnel(Model model, float along, float height)
    {
        // Leans the funnel 8 degrees aft. Its foot starts about 0.12 below the deck, as much as
        // the forward edge rises (0.86 * sin 8°), so no gap opens there.
        using (model.At(0, -0.02f, Z(along), 0, -8))
        {
            model.Can(0, -0.1f, 0, 0.86f, 0.40f, 0.07f, White, 0.80f);
            model.Can(0, 0.25f, 0, 0.72f, height - 0.18f, 0.06f, Material.Glaze(livery.Funnel), 0.68f);
            model.Can(0, height * 0.52f, 0, 0.725f, 0.34f, 0.02f, _band, 0.71f);
            model.Can(0, height, 0, 0.70f, 0.30f, 0.05f, _hull, 0.69f);
            model.Can(0, height + 0.25f, 0, 0.56f, 0.08f, 0.02f, Material.Clay("#26364f"));
            // The roll points local up to +x, and 0.17 is half the band's height, which centres
            // the badge on it.
            using (model.At(0.70f, height * 0.52f + 0.17f, 0, 0, 0, -90))
                model
                    .Can(0, -0.04f, 0, 0.24f, 0.09f, 0.03f, Gold)
                    .Can(0, 0.03f, 0, 0.18f, 0.05f, 0.02f, White)
                    .Ball(0, 0.08f, 0, 0.08f, 0.03f, 0.08f, _band);
        }
    }

    private void Pool(Model model, float along, float width, float length)
    {
        using (model.Melt(0.02f))
            model
                .Box(0, -0.04f, Z(along), width, 0.2f, length, 0.07f, White)
                .Cut()
                .Box(0, 0.04f, Z(along), width - 0.3f, 0.3f, length - 0.3f, 0.06f, White);
        // The water is 0.05 wider and longer than the hole, so its edges run into the rim, and its
        // top stays 0.05 below the rim's.
        model.Box(
            0,
            0,
            Z(along),
            width - 0.25f,
            0.11f,
            length - 0.25f,
            0.02f,
            Material.Glaze(livery.Pool, Pattern.Marble, "#c9f6f6", 0.8f)
        );
        model.Ring(0.3f, 0.13f, Z(along - 1.2f), 0.15f, 0.05f, Material.Glaze("#ff8fb0"));
    }

    private static void Loungers(Model model, float x, float along, int count)
    {
        for (int i = 0; i < count; i++)
            model.Box(
                x,
                0,
                Z(along + i * 2.2f),
                0.56f,
                0.11f,
                0.27f,
                0.04f,
                Material.Clay(Bright[i % 2], Pattern.Stripes, "#fff6e6", 2.2f)
            );
    }

    private static void Parasols(Model model, params ReadOnlySpan<(float X, float Along)> places)
    {
        // The whole part of along picks the colour, so along must not be negative.
        foreach ((float x, float along) in places)
            model
                .Rod(x, 0, Z(along), x, 0.66f, Z(along), 0.028f, Oak)
                .Ball(
                    x,
                    0.62f,
                    Z(along),
                    0.46f,
                    0.15f,
                    0.46f,
                    Material.Clay(Bright[(int)along % Bright.Length], Pattern.Fan, "#fff6e6", 0.5f)
                );
    }
}
