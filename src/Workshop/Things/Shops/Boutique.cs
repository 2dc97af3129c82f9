/*
 * Models the furnishings of a clothes shop, each method adding its shapes to the Model around an
 * origin on the floor, with the front towards positive z. Methods that take width and depth work
 * out their positions and often their number of goods from them, while Gown, HatStand and
 * CardStand have a fixed size. Colours mostly come from Palette.Bright, stepped through with a
 * remainder so that neighbours differ. The methods are independent of each other, but
 * Jeweller.LampMirror builds on Mirror and copies its measures.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Dresses, hats and mirrors.</summary>
public static class Boutique
{
    public static void Fitting(Model model, float width, float depth, int i)
    {
        // Cells 0, 1 and 2 get colours 4, 0 and 3, and the series repeats after seven. An i below
        // -1 would give a negative index and throw.
        string colour = Bright[(i * 3 + 4) % 7];
        const float height = 1.50f;
        model.Box(0, 0, -depth / 2 + 0.06f, width, height, 0.10f, 0.03f, Cream);
        foreach (int side in Sides)
            model.Box(side * (width / 2 - 0.04f), 0, 0, 0.09f, height, depth - 0.06f, 0.03f, Material.Clay("#ffe3e6"));
        model.Rod(-width / 2 + 0.05f, height - 0.1f, depth / 2 - 0.08f, width / 2 - 0.05f, height - 0.1f, depth / 2 - 0.08f, 0.035f, Gold);
        // Seven upright cans form the curtain, the first and last 0.17 in from the edges. At width
        // 1.2 they stand 0.143 apart, less than their 0.17 diameter, so they overlap and melt into
        // folds. Above a width of 1.36 they no longer touch of themselves, and more folds would be
        // needed.
        using (model.Melt(0.03f))
            for (int k = 0; k < 7; k++)
                model.Can(
                    -width / 2 + 0.17f + k * (width - 0.34f) / 6,
                    0.10f,
                    depth / 2 - 0.09f,
                    0.085f,
                    height - 0.22f,
                    0.03f,
                    Material.Clay(colour)
                );
        model.Box(0, 0.55f, depth / 2 - 0.09f, width - 0.2f, 0.05f, 0.20f, 0.02f, Gold);
    }

    public static void CoatRail(Model model, float width, float depth)
    {
        foreach (int side in Sides)
        {
            model.Rod(side * (width / 2 - 0.08f), 0.04f, 0, side * (width / 2 - 0.08f), 0.98f, 0, 0.03f, Gold);
            model.Rod(side * (width / 2 - 0.08f), 0.04f, -depth / 2, side * (width / 2 - 0.08f), 0.04f, depth / 2, 0.035f, Gold);
        }
        // Runs at 0.98, the height where the two posts end, so rail and posts change together.
        model.Rod(-width / 2 + 0.05f, 0.98f, 0, width / 2 - 0.05f, 0.98f, 0, 0.03f, Gold);
        // The cast rounds down: a width of 1.3 gives 6 spaces, and so 5 garments.
        int count = (int)(width / 0.21f);
        string[] colours = ["#f0705f", "#fff1d8", "#5f8fe0", "#ffc145", "#c58be8", "#3fb0ac", "#ff8fb0"];
        // Starts at 1 and stops short of count, which keeps garments off both posts. A rail
        // narrower than about 0.42 stays empty, and a count of 0 never reaches the division below.
        for (int i = 1; i < count; i++)
        {
            float x = -width / 2 + i * width / count;
            // Garments 1, 4, 7 and so on are dotted, the others plain.
            model.Box(
                x,
                0.30f,
                0,
                0.11f,
                0.62f,
                depth - 0.08f,
                0.05f,
                i % 3 == 1 ? Material.Clay(colours[i % 7], Pattern.Dots, "#fff6e6", 2) : Material.Clay(colours[i % 7]),
                -0.22f
            );
        }
    }

    public static void GlassTable(Model model, float width, float depth, Tones tones)
    {
        model.Box(0, 0, 0, width, 0.30f, depth, 0.05f, Material.Clay(tones.Panel));
        model.Box(0, 0.28f, 0, width + 0.05f, 0.06f, depth + 0.05f, 0.025f, Gold);
        model.Box(0, 0.33f, 0, width - 0.02f, 0.09f, depth - 0.02f, 0.03f, Material.Glaze("#cdeef2"));
        // Bags keep a fixed pitch of 0.42 from the left, and spare width collects on the right.
        // Width 1.3 holds three, at -0.39, 0.03 and 0.45. The last centre stays at least 0.16 from
        // the right edge, enough for half a bag at 0.14.
        for (int i = 0; i < (int)(width / 0.42f); i++)
        {
            float x = -width / 2 + 0.26f + i * 0.42f;
            // Steps of four through the seven colours give 0, 4, 1, 5, so adjacent bags never
            // match.
            string colour = Bright[i * 4 % 7];
            model.Box(x, 0.41f, 0, 0.28f, 0.20f, 0.16f, 0.06f, Material.Glaze(colour), -0.12f);
            // A ring lies flat by default, as under the Gown; the tilt stands it up as a handle,
            // half sunk in the bag's top.
            using (model.At(x, 0.60f, 0, 0, 90))
                model.Ring(0, 0, 0, 0.075f, 0.016f, Gold);
            model.Ball(x, 0.52f, 0.085f, 0.022f, Gold);
        }
    }

    public static void Mirror(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width * 0.8f, 0.08f, depth, 0.03f, Gold);
        // Frame, glass and glint all sit inside this scope and lean back together by 6 degrees.
        // Jeweller.LampMirror places its lamps outside it and imitates the lean, so a new angle
        // here has to be carried over there.
        using (model.At(0, 0.06f, 0, 0, -6))
        {
            model.Box(0, 0, 0, width, 1.28f, 0.09f, 0.045f, Gold);
            model.Box(0, 0.08f, 0.03f, width - 0.16f, 1.12f, 0.06f, 0.02f, Material.Glaze("#bfe9f2"));
            // Nested in the leaning scope, so these offsets are measured on the mirror's own face.
            // The streak sits just in front of the glass.
            using (model.At(-0.08f, 0.3f, 0.065f, 0, 0, -28))
                model.Box(0, 0, 0, 0.07f, 0.7f, 0.015f, 0.005f, Material.Light("#ffffff", 0.85f));
        }
    }

    public static void Dolls(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.16f, depth, 0.05f, Cream);
        model.Box(0, 0.13f, 0, width - 0.1f, 0.05f, depth - 0.1f, 0.02f, Material.Clay("#c23b4e"));
        // Dividing by 3 spreads four figures evenly with the outer ones 0.45 from the ends: width
        // 2.1 puts them at -0.6, -0.2, 0.2 and 0.6.
        for (int i = 0; i < 4; i++)
        {
            float x = -width / 2 + 0.45f + i * (width - 0.9f) / 3;
            // Picks entries 5, 0, 2 and 4, so no two figures share a colour.
            string colour = Bright[(i * 2 + 5) % 7];
            model.Can(
                x,
                0.16f,
                0,
                0.16f,
                0.42f,
                0.03f,
                i % 2 == 0 ? Material.Clay(colour, Pattern.Dots, "#fff6e6", 1.6f) : Material.Clay(colour),
                0.085f
            );
            model.Ball(x, 0.64f, 0, 0.11f, 0.12f, 0.08f, Material.Clay(colour));
            model.Ball(x, 0.82f, 0, 0.085f, 0.10f, 0.085f, Material.Clay("#f3d9bd"));
            // Odd figures wear a hat and a plain skirt, even ones a dotted skirt and no hat.
            if (i % 2 == 1)
                model.Ball(x, 0.88f, 0, 0.19f, 0.035f, 0.19f, Material.Clay("#ffd35c"));
            model.Ball(x, 0.74f, 0, 0.035f, 0.05f, 0.035f, Material.Clay("#f3d9bd"));
        }
    }

    /// <summary>The dress of the season, slowly turning: seen from the other end of the avenue.</summary>
    public static void Gown(Model model)
    {
        model.Can(0, 0, 0, 0.48f, 0.14f, 0.05f, Cream);
        model.Ring(0, 0.13f, 0, 0.46f, 0.028f, Gold);
        // 0.785 is about an eighth of a circle in radians, so the eight lamps close the ring round
        // the plinth's rim.
        for (int i = 0; i < 8; i++)
            model.Ball(MathF.Cos(i * 0.785f) * 0.47f, 0.07f, MathF.Sin(i * 0.785f) * 0.47f, 0.03f, Material.Light("#ffe7a8", 1));
        var silk = Material.Clay("#f0568a");
        // The skirt and its ten pleats are one silk in one blend. Pleats stand 0.628 radians, a
        // tenth of a circle, apart, and follow the cone: from radius 0.40 at the hem to 0.14 at
        // the waist, thinning as they rise.
        using (model.Melt(0.05f))
        {
            model.Can(0, 0.18f, 0, 0.40f, 0.56f, 0.05f, silk, 0.12f);
            for (int i = 0; i < 10; i++)
                model.Rod(
                    MathF.Cos(i * 0.628f) * 0.40f,
                    0.22f,
                    MathF.Sin(i * 0.628f) * 0.40f,
                    MathF.Cos(i * 0.628f) * 0.14f,
                    0.72f,
                    MathF.Sin(i * 0.628f) * 0.14f,
                    0.06f,
                    silk,
                    0.03f
                );
        }
        // Covers the pleats' upper ends at 0.72 and hides the step to the bodice, which is outside
        // the blend.
        model.Can(0, 0.72f, 0, 0.12f, 0.10f, 0.03f, Gold, 0.12f);
        model.Ball(0, 0.94f, 0, 0.16f, 0.18f, 0.12f, silk);
        foreach (int side in Sides)
            model.Ball(side * 0.15f, 1.05f, 0, 0.085f, Material.Clay("#ff8fb0"));
        model.Can(0, 1.08f, 0, 0.05f, 0.14f, 0.02f, Material.Clay("#f3d9bd"));
        model.Ball(0, 1.32f, 0, 0.11f, 0.14f, 0.11f, Material.Clay("#f3d9bd"));
        model.Ball(0, 1.42f, 0, 0.27f, 0.035f, 0.27f, Material.Clay("#fff1d8"));
        model.Ball(0, 1.46f, 0, 0.12f, 0.09f, 0.12f, Material.Clay("#fff1d8"));
        Plants.Flower(model, 0.10f, 1.50f, 0.08f, "#f0568a", 1.8f);
    }

    public static void HatStand(Model model)
    {
        model.Can(0, 0, 0, 0.19f, 0.05f, 0.02f, Walnut);
        model.Rod(0, 0.04f, 0, 0, 1.12f, 0, 0.03f, Walnut);
        for (int i = 0; i < 4; i++)
        {
            // 1.57 is a quarter turn, and each hat hangs 0.13 higher than the last, from 0.68 to
            // 1.07. The hats thus wind up the post and stay below its top at 1.12.
            float angle = i * 1.57f + 0.4f;
            float y = 0.68f + 0.13f * i;
            var material = Material.Clay(Bright[(i * 2 + 1) % 7]);
            model.Ball(MathF.Cos(angle) * 0.15f, y, MathF.Sin(angle) * 0.15f, 0.16f, 0.03f, 0.16f, material);
            model.Ball(MathF.Cos(angle) * 0.15f, y + 0.04f, MathF.Sin(angle) * 0.15f, 0.085f, 0.08f, 0.085f, material);
        }
    }

    public static void CardStand(Model model)
    {
        model.Can(0, 0, 0, 0.19f, 0.05f, 0.02f, Gold);
        model.Rod(0, 0.03f, 0, 0, 1.05f, 0, 0.03f, Gold);
        // Twelve cards, four to a row, with rows at 0.26, 0.51 and 0.76. The turn comes first and
        // the card is then pushed 0.13 along its own z, so it swings round the post and faces
        // outward. Adding row to the index shifts the colours from one row to the next.
        for (int row = 0; row < 3; row++)
        for (int i = 0; i < 4; i++)
            using (model.At(0, 0.26f + row * 0.25f, 0, i * 90 + 20))
                model.Box(0, 0, 0.13f, 0.20f, 0.19f, 0.03f, 0.01f, Material.Clay(Bright[(i * 2 + row) % 7]));
        model.Ball(0, 1.08f, 0, 0.06f, Coral);
    }

    public static void SmallDesk(Model model, float width, float depth, Tones tones)
    {
        foreach (int side in Sides)
            model.Box(side * (width / 2 - 0.07f), 0, 0, 0.09f, 0.48f, depth - 0.08f, 0.03f, Cream);
        model.Box(0, 0.44f, 0, width, 0.08f, depth, 0.035f, Oak);
        model.Box(-width * 0.2f, 0.52f, 0, 0.24f, 0.05f, 0.2f, 0.02f, Material.Clay(tones.Accent));
        // The vase stands on the desk at 0.52 and is 0.10 high, which gives the flower's 0.62;
        // move both together.
        model.Can(width * 0.25f, 0.52f, 0, 0.05f, 0.10f, 0.02f, Teal);
        Plants.Flower(model, width * 0.25f, 0.62f, 0, "#ffd35c", 1.3f);
    }
}
