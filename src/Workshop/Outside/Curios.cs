/*
 * Adds small sights, animals and buildings to the Model that is passed in, each around its own
 * origin, mostly by chaining shapes. Nothing is kept between calls but the three materials below,
 * which the other part of the class uses too. Colours often come from Bright by loop counter, and
 * the highest index used is 6, so that palette needs at least seven entries. At and Melt are
 * opened with using, so that the placing or blending ends before the next shapes are added.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>The things that a port is known by.</summary>
public static partial class Curios
{
    private static readonly Material Coal = Material.Glaze("#2a2433");
    private static readonly Material Beak = Material.Glaze("#ffb13f");
    private static readonly Material Sandstone = Material.Clay("#ecc583");

    public static void Pelican(Model model) =>
        model
            .Can(0, 0, 0, 0.16f, 0.7f, 0.04f, Oak)
            .Ball(0, 0.95f, 0, 0.42f, 0.28f, 0.27f, White)
            .Rod(0.25f, 1, 0, 0.25f, 1.5f, 0, 0.12f, White)
            .Ball(0.28f, 1.55f, 0, 0.17f, White)
            .Ball(0.62f, 1.42f, 0, 0.32f, 0.13f, 0.09f, Beak)
            .Ball(0.34f, 1.61f, 0.14f, 0.03f, Coal)
            .Ball(-0.08f, 0.98f, 0.2f, 0.32f, 0.17f, 0.1f, Steel);

    /// <summary>
    /// One leg is straight and the other is folded: it leaves the first at 0.4, bends back to x =
    /// -0.25 and returns to the body at 0.8. Beak and eye are added after the Melt scope, so they
    /// keep their own edges against the pink.
    /// </summary>
    public static void Flamingo(Model model)
    {
        var pink = Material.Clay("#ff8fb0");
        model
            .Rod(0, 0, 0, 0, 0.8f, 0, 0.025f, Coral)
            .Rod(0, 0.4f, 0, -0.25f, 0.55f, 0, 0.022f, Coral)
            .Rod(-0.25f, 0.55f, 0, 0, 0.8f, 0, 0.022f, Coral);
        using (model.Melt(0.06f))
            model
                .Ball(0, 0.92f, 0, 0.38f, 0.22f, 0.22f, pink, 0.4f)
                .Rod(0.28f, 0.95f, 0, 0.38f, 1.2f, 0, 0.07f, pink)
                .Rod(0.38f, 1.2f, 0, 0.24f, 1.5f, 0, 0.06f, pink)
                .Ball(0.32f, 1.6f, 0, 0.12f, pink);
        model.Rod(0.43f, 1.6f, 0, 0.53f, 1.47f, 0, 0.05f, Coal, 0.02f).Ball(0.35f, 1.64f, 0.1f, 0.022f, Coal);
    }

    /// <summary>
    /// The scoops sink into what is below them: the first has its centre at 1.25 and radius 0.5, so
    /// it reaches down into the cone, which ends at 1.1.
    /// </summary>
    public static void Cone(Model model) =>
        model
            .Can(0, 0, 0, 0.1f, 1.1f, 0.03f, Material.Clay("#e6b06b", Pattern.Checks, "#cf9450", 2), 0.48f)
            .Ball(0, 1.25f, 0, 0.5f, Material.Clay("#ff9fb4"))
            .Ball(0, 1.8f, 0, 0.42f, Material.Clay("#a9ecd2"))
            .Ball(0, 2.28f, 0, 0.13f, Velvet);

    public static void MosaicSteps(Model model)
    {
        // Every step stands on the ground and is 0.22 higher than the one before, so no side is
        // open underneath. They are 0.5 deep at a spacing of 0.45 and overlap by 0.05.
        for (int step = 0; step < 7; step++)
            model.Box(
                0,
                0,
                1.4f - step * 0.45f,
                3,
                0.22f * (step + 1),
                0.5f,
                0.04f,
                Material.Glaze(Bright[step], Pattern.Checks, "#fffaf0", 2)
            );
        foreach (int side in Sides)
        {
            // The balls climb with the steps, each centred 0.03 above the top of the step beside
            // it. Their colours run backwards, so only the fourth ball matches its step.
            for (int i = 0; i < 7; i++)
                model.Ball(
                    side * 1.7f,
                    0.25f + i * 0.22f,
                    1.4f - i * 0.45f,
                    0.3f,
                    0.4f,
                    0.34f,
                    Material.Glaze(Bright[6 - i], Pattern.Dots, "#fffaf0")
                );
            model
                .Can(side * 1.7f, 0, -1.4f, 0.5f, 2.3f, 0.1f, Sandstone)
                .Can(side * 1.7f, 2.3f, -1.4f, 0.6f, 1.2f, 0.1f, Material.Glaze("#5f8fe0", Pattern.Checks, "#fffaf0", 2), 0.08f);
        }
    }

    public static void Shell(Model model, string hex)
    {
        var material = Material.Clay(hex, Pattern.Fan, "#fff6e6", 0.5f);
        // The order matters here: the outer ball comes first, then each Cut goes before the shape
        // that is taken away, first the hollow and then everything in front of z = 0. Moving the
        // hollow 0.1 forwards makes the back wall 0.15 thick, like the sides; without it only 0.05
        // would be left.
        using (model.Melt(0.03f))
            model
                .Ball(0, 0.3f, 0, 1.9f, 2.1f, 1.3f, material)
                .Cut()
                .Ball(0, 0.3f, 0.1f, 1.75f, 1.95f, 1.25f, Cream)
                .Cut()
                .Box(0, -1, 1.2f, 5, 5, 2.4f, 0.02f, Cream);
        // The stage top is at 0.4, and the piano and the black boxes stand at that height.
        model.Box(0, 0, 0.3f, 3.9f, 0.4f, 2.2f, 0.06f, Oak).With(0, 0.4f, 0.3f, piano => Salon.Piano(piano));
        foreach (int side in Sides)
            model.Box(side * 1.55f, 0.4f, 1, 0.5f, 0.8f, 0.4f, 0.05f, Black).Ball(side * 1.55f, 0.75f, 1.2f, 0.17f, 0.17f, 0.03f, Steel);
    }

    /// <summary>A terrace on columns with a winding bench of mosaic, a tiled turret, and telescopes that look along -z.</summary>
    public static void Belvedere(Model model)
    {
        // Remainder and whole-number division turn one counter into a grid of two rows of four
        // columns. They reach 1.7, which is 0.1 into the terrace slab, so no gap shows.
        for (int i = 0; i < 8; i++)
            model.Can(i % 4 * 1.2f - 1.8f, 0, i / 4 * 2.4f - 1.2f, 0.24f, 1.7f, 0.04f, Cream);
        model.Box(0, 1.6f, 0, 4.6f, 0.3f, 3.3f, 0.1f, Sandstone);
        // Each turn adds one ball to the front edge and one to the right edge, both starting from
        // a corner, so the bench makes an L. The sine sways it by up to 0.14, with a wave about
        // every four balls. The balls are wider than their spacing and merge into a row; the
        // colours start again after seven.
        for (int i = 0; i < 12; i++)
        {
            Material tiles = Material.Glaze(Bright[i % 7], Pattern.Checks, "#fffaf0", 2);
            model.Ball(i * 0.39f - 2.15f, 2.05f, 1.5f + 0.14f * MathF.Sin(i * 1.6f), 0.3f, tiles);
            model.Ball(2.15f + 0.14f * MathF.Sin(i * 1.6f), 2.05f, 1.5f - i * 0.27f, 0.28f, tiles);
        }
        model.Can(-1.5f, 1.8f, -0.8f, 0.65f, 1.3f, 0.1f, Sandstone).Archway(-1.5f, 1.9f, -0.17f, 0.45f, 0.9f, Walnut);
        model.Can(-1.5f, 3.05f, -0.8f, 0.8f, 1.9f, 0.08f, Material.Glaze("#3f8fd6", Pattern.Checks, "#fffaf0", 1.2f), 0.08f);
        model.Ball(-1.5f, 5, -0.8f, 0.2f, Coral);
        // The tube rises from 2.65 to 3.1 towards -z and widens from 0.1 to 0.18, so its thick end
        // points at the view.
        foreach (float x in (float[])[0, 1.2f])
            model.Rod(x, 1.9f, -0.5f, x, 2.7f, -0.5f, 0.06f, Navy).Rod(x, 2.65f, -0.1f, x, 3.1f, -1, 0.1f, Gold, 0.18f);
    }

    public static void Pumpkins(Model model)
    {
        model.Box(-0.5f, 0, -0.3f, 1.3f, 0.5f, 0.7f, 0.1f, Material.Clay("#e8c468", Pattern.Wood, "#cfa548"));
        // All measures follow from size. The centre is at 0.75 and the upright radius is 0.8 times
        // size, so a pumpkin sinks slightly into the ground, and the stem starts at 1.45 times
        // size, below the top at 1.55.
        foreach ((float x, float z, float size) in ((float, float, float)[])[(0.6f, 0, 0.45f), (-0.1f, 0.5f, 0.32f), (-0.8f, 0.5f, 0.26f)])
            model
                .Ball(x, size * 0.75f, z, size, size * 0.8f, size, Material.Glaze("#ff8a1f", Pattern.Fan, "#e8701a"))
                .Can(x, size * 1.45f, z, 0.06f, 0.2f, 0.02f, LeafDark);
    }

    public static void MooringPoles(Model model, string hex)
    {
        // Both counts are odd, so each pole begins and ends with the given colour. The bands are
        // 0.29 high at steps of 0.28 and overlap, and the golden ball is placed by the count:
        // seven bands end near 1.96 and the ball is at 2.04.
        foreach ((float x, float z, int bands) in ((float, float, int)[])[(0, 0, 7), (0.45f, -0.3f, 5)])
        {
            for (int band = 0; band < bands; band++)
                model.Can(x, band * 0.28f, z, 0.12f, 0.29f, 0.01f, band % 2 == 0 ? Material.Glaze(hex) : White);
            model.Ball(x, bands * 0.28f + 0.08f, z, 0.15f, Gold).Ring(x, 0, z, 0.2f, 0.03f, SeaFoam);
        }
    }

    public static void Tulips(Model model)
    {
        string[] rows = ["#e2474c", "#ffd23f", "#ff8fb0", "#c58be8"];
        for (int row = 0; row < 4; row++)
        {
            float z = (row - 1.5f) * 0.42f;
            model.Rod(-2.1f, 0.08f, z, 2.1f, 0.08f, z, 0.15f, LeafDark);
            // Fifteen flowers run from -2.1 to 2.1, the length of the leaf row under them. The
            // colour is taken by row, so the array needs an entry for each of the four rows.
            for (int i = -7; i <= 7; i++)
                model.Ball(i * 0.3f, 0.3f, z, 0.1f, 0.14f, 0.1f, Material.Glaze(rows[row]));
        }
    }

    /// <summary>
    /// The colour is an index into Bright, not a colour value, and must be within its range.
    /// </summary>
    public static void Bicycle(Model model, int colour)
    {
        var frame = Material.Glaze(Bright[colour]);
        foreach (int side in Sides)
            using (model.At(side * 0.4f, 0.28f, 0, 0, 90))
                model.Ring(0, 0, 0, 0.25f, 0.035f, Black);
        model
            .Rod(-0.4f, 0.28f, 0, -0.15f, 0.66f, 0, 0.035f, frame)
            .Rod(-0.15f, 0.66f, 0, 0, 0.28f, 0, 0.035f, frame)
            .Rod(0, 0.28f, 0, 0.3f, 0.66f, 0, 0.035f, frame)
            .Rod(0.4f, 0.28f, 0, 0.27f, 0.8f, 0, 0.035f, frame)
            .Rod(0.27f, 0.8f, -0.2f, 0.27f, 0.8f, 0.2f, 0.03f, Steel)
            .Ball(-0.17f, 0.72f, 0, 0.13f, 0.04f, 0.07f, Walnut);
    }

    public static void Windmill(Model model)
    {
        model
            .Can(0, 0, 0, 1.15f, 1.1f, 0.05f, Material.Clay("#c9634a"), 1.05f)
            .Can(0, 1.1f, 0, 1.4f, 0.1f, 0.03f, Oak)
            .Ring(0, 1.5f, 0, 1.36f, 0.03f, White);
        model.Can(0, 1.2f, 0, 0.95f, 2, 0.05f, Material.Clay("#4f8f6f"), 0.6f).Ball(0, 3.25f, 0, 0.7f, 0.55f, 0.7f, Walnut);
        model.Box(0, 0, 1.1f, 0.5f, 0.85f, 0.12f, 0.04f, Cream);
        for (int sail = 0; sail < 4; sail++)
            using (model.At(0, 3.2f, 0, 35, -12))
            using (model.At(0, 0, 1, 0, 0, 30 + sail * 90))
                model
                    .Rod(0, 0, 0, 0, 2, 0, 0.06f, Walnut)
                    .Ball(0, 0, 0, 0.17f, Coral)
                    .Box(0.27f, 0.45f, 0, 0.5f, 1.5f, 0.05f, 0.02f, Material.Clay("#fff6e6", Pattern.Checks, "#e6cfa8", 2));
    }

    public static void Gondola(Model model) =>
        model
            .Ball(0, 0.08f, 0, 1.35f, 0.17f, 0.3f, Coal, -0.2f)
            .Box(0, 0.12f, 0, 1.1f, 0.16f, 0.4f, 0.06f, Velvet)
            .Box(-0.45f, 0.2f, 0, 0.14f, 0.32f, 0.42f, 0.06f, Velvet)
            .Rod(1.25f, 0.4f, 0, 1.4f, 0.75f, 0, 0.06f, Gold)
            .Rod(-1.25f, 0.4f, 0, -1.35f, 0.6f, 0, 0.05f, Gold);

    /// <summary>
    /// The origin is at the middle of the face and the stick reaches 0.7 below it, so a caller has
    /// to lift the mask to stand it on something.
    /// </summary>
    public static void Mask(Model model)
    {
        model.Rod(0.6f, -0.7f, 0, 0.6f, 0, 0, 0.04f, Gold);
        foreach (int side in Sides)
            using (model.At(side * 0.4f, 0, 0, 0, 0, side * 16))
                model.Ball(0, 0, 0, 0.52f, 0.33f, 0.12f, Gold).Ball(0, 0, 0.08f, 0.2f, 0.11f, 0.06f, Coal);
        for (int feather = 0; feather < 5; feather++)
            using (model.At(0, 0.1f, -0.08f, 0, 0, (feather - 2) * 24))
                model.Ball(0, 0.55f, 0, 0.12f, 0.45f, 0.04f, Material.Clay(Bright[feather + 2]));
    }

    public static void Vases(Model model)
    {
        for (int i = 0; i < 5; i++)
            using (model.At((i - 2) * 0.9f, 0, 0, 0, 0, 0, 0.8f + i % 2 * 0.35f))
            using (model.Melt(0.08f))
                model
                    .Ball(0, 0.34f, 0, 0.33f, Material.Glaze(Bright[i], Pattern.Marble, "#ffffff"))
                    .Can(0, 0.55f, 0, 0.08f, 0.5f, 0.03f, Material.Glaze(Bright[i]), 0.18f);
    }
}
