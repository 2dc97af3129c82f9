/*
 * Builds the harbour's terminal, café and lighthouse from simple solids added to the caller's
 * Model. Terminal and Cafe put up their walls first and then dress them through Window and Awning,
 * and Terminal also uses Roof. These helpers draw for a wall that faces +z, so a side wall is
 * reached by opening an At scope turned by 90 degrees around the call. Lighthouse stands apart
 * from the helpers and is also placed, scaled down, on SeaLife's island. No state is kept between
 * calls.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Terminal, café and lighthouse.</summary>
public static class Town
{
    /// <summary>
    /// Here x is the middle of the window, y the bottom of its frame and z the face of the wall.
    /// Shutters and sill reach past width, so neighbouring windows need room: a shutter's outer
    /// edge lies width / 2 + 0.31 from the middle.
    /// </summary>
    private static void Window(Model model, float x, float y, float z, float width, float height, string shutter)
    {
        model.Box(x, y, z, width + 0.14f, height + 0.14f, 0.08f, 0.03f, Cream);
        // Each layer comes further forward than the last, with fronts at z + 0.04 for the frame,
        // 0.065 for the pane and 0.08 for the bars. Equal depths would hide one behind another.
        model.Box(x, y + 0.07f, z + 0.03f, width, height, 0.07f, 0.02f, WindowPane);
        model.Box(x, y + 0.07f, z + 0.055f, 0.05f, height, 0.05f, 0.01f, Cream);
        model.Box(x, y + 0.07f + height / 2, z + 0.055f, width, 0.05f, 0.05f, 0.01f, Cream);
        foreach (int side in Sides)
            model.Box(x + side * (width / 2 + 0.20f), y + 0.03f, z + 0.02f, 0.22f, height + 0.08f, 0.06f, 0.02f, Material.Clay(shutter));
        model.Box(x, y - 0.06f, z + 0.06f, width + 0.3f, 0.09f, 0.18f, 0.03f, Cream);
        for (int i = 0; i < 3; i++)
        {
            model.Ball(x + (i - 1) * width * 0.32f, y + 0.06f, z + 0.12f, 0.10f, 0.08f, 0.08f, Leaf);
            // Only the middle one of the three blooms is yellow, and all of them sit in front of
            // the leaves.
            model.Ball(x + (i - 1) * width * 0.32f, y + 0.12f, z + 0.17f, 0.05f, Material.Clay(i == 1 ? "#ffd35c" : "#ff6f91"));
        }
    }

    public static void Awning(Model model, float x, float y, float z, float width, string hex, float reach = 0.7f)
    {
        // Rounding down and then dividing the width again makes the strips fill it exactly, each
        // at least 0.30 wide. A width of 4.7 gives 15 strips of about 0.313. Below 0.30 the count
        // is 0 and no strip is drawn.
        int count = (int)(width / 0.30f);
        float step = width / count;
        for (int i = 0; i < count; i++)
            using (model.At(x - width / 2 + (i + 0.5f) * step, y, z, 0, 28))
            {
                // The strip starts at the wall and runs outward, so the 28 degree tilt lowers its
                // far end: a reach of 0.72 drops by about 0.34. The extra 0.01 of width overlaps
                // the neighbours and closes the seams.
                model.Box(0, 0, reach / 2, step + 0.01f, 0.06f, reach, 0.025f, i % 2 == 0 ? Material.Clay(hex) : Cream);
                model.Ball(0, 0, reach, step / 2, 0.11f, 0.035f, i % 2 == 0 ? Material.Clay(hex) : Cream);
            }
    }

    private static void Roof(Model model, float x, float y, float z, float width, float depth, float height, string hex)
    {
        // two slopes of round tiles
        var a = Material.Clay(hex);
        var b = Material.Clay("#e07a55");
        // The slope is the long side of a triangle made by the height and half the depth, plus
        // 0.12 for the eaves. For the terminal, 0.95 and 1.55 give 1.82, so 1.94 in all.
        float length = MathF.Sqrt(height * height + depth * depth / 4) + 0.12f;
        // At takes degrees, hence the factor 57.2958. The terminal's roof comes out at about 31.5
        // degrees.
        float pitch = MathF.Atan2(height, depth / 2) * 57.2958f;
        model.Plate(x, y, z, 0.02f, 0, Cream, 0, 0, 0.01f, 0, 0, 0.01f);
        foreach (int side in Sides)
            using (model.At(x, y + height, z, 0, side * pitch))
                model.Box(0, -0.14f, side * length / 2, width + 0.3f, 0.12f, length, 0.04f, a);
        // The loop runs to count inclusive, so a width of 5.0 gives 14 gaps and 15 rows of tiles.
        // The count is also a divisor below, so width must be at least 0.34.
        int count = (int)(width / 0.34f);
        for (int i = 0; i <= count; i++)
            using (model.At(x - width / 2 - 0.08f + i * (width + 0.16f) / count, y + height, z, 0, pitch))
                model.Rod(0, -0.02f, 0.05f, 0, -0.02f, length, 0.075f, i % 2 == 0 ? a : b);
        model.Rod(x - width / 2 - 0.15f, y + height, z, x + width / 2 + 0.15f, y + height, z, 0.10f, b);
        // Turned by 90 degrees, the triangle closes the gable at the +x end. It is 0.05 smaller
        // than the roof's profile so that it stays beneath the slopes.
        using (model.At(x + width / 2 - 0.06f, y, z, 90))
            model.Plate(0, 0, 0, 0.12f, 0.01f, QuayStone, -depth / 2 + 0.05f, 0, depth / 2 - 0.05f, 0, 0, height - 0.05f);
    }

    /// <summary>The terminal with its clock tower.</summary>
    public static void Terminal(Model model)
    {
        var wall = Material.Clay("#ffe3b8");
        model.Box(0, 0, 0, 5.2f, 0.22f, 3.2f, 0.05f, QuayStone);
        model.Box(0, 0.1f, 0, 4.9f, 2.5f, 2.9f, 0.06f, wall);
        model.Box(0, 1.36f, 0, 5.0f, 0.10f, 3.0f, 0.03f, Cream);
        Roof(model, 0, 2.55f, 0, 5.0f, 3.1f, 0.95f, "#e8684a");
        foreach (float x in new[] { -1.75f, 0.9f, 1.95f })
            Window(model, x, 1.66f, 1.44f, 0.5f, 0.55f, "#3fb0ac");
        // arches of the ground floor
        for (int i = 0; i < 4; i++)
        {
            float x = -1.8f + i * 1.2f;
            using (model.Melt(0.01f))
            {
                model.Box(x, 0.2f, 1.46f, 0.74f, 0.70f, 0.06f, 0.02f, WindowPane);
                // Tipping the can by 90 degrees turns its round end to the front. Its radius of
                // 0.37 is half the opening's width of 0.74, and its centre lies just under the
                // opening's top, so the two together read as an arch.
                using (model.At(x, 0.88f, 1.46f, 0, 90))
                    model.Can(0, -0.03f, 0, 0.37f, 0.06f, 0.02f, WindowPane);
            }
            model.Rod(x - 0.46f, 0.2f, 1.52f, x - 0.46f, 1.05f, 1.52f, 0.06f, Cream);
        }
        Awning(model, 0, 1.50f, 1.48f, 4.7f, "#3fb0ac", 0.72f);
        // Inside this scope the wall's outward direction is local z, and local x runs along the
        // depth of the building. The offsets of 0.7 therefore spread the windows from front to
        // back.
        using (model.At(2.46f, 0, 0, 90))
        {
            Window(model, -0.7f, 1.62f, 0, 0.45f, 0.55f, "#3fb0ac");
            Window(model, 0.7f, 1.62f, 0, 0.45f, 0.55f, "#3fb0ac");
            Window(model, 0, 0.42f, 0, 0.6f, 0.55f, "#3fb0ac");
        }
        // tower
        model.Box(-1.75f, 2.2f, -0.2f, 1.15f, 2.5f, 1.15f, 0.06f, wall);
        model.Box(-1.75f, 4.62f, -0.2f, 1.35f, 0.14f, 1.35f, 0.05f, Cream);
        model.Can(-1.75f, 4.72f, -0.2f, 0.80f, 0.85f, 0.04f, Material.Clay("#e8684a"), 0.05f);
        model.Rod(-1.75f, 5.5f, -0.2f, -1.75f, 5.85f, -0.2f, 0.03f, Gold);
        model.Ball(-1.75f, 5.88f, -0.2f, 0.08f, Gold);
        foreach (int s in new[] { 0, 1 })
            using (model.At(-1.75f, 4.08f, -0.2f, s * 90))
            using (model.At(0, 0, 0.58f, 0, 90))
            {
                // The outer scope picks the front or the +x face, the inner one moves out to the
                // wall and tips the dial. From here local y points out of the wall and local z
                // points down.
                model.Can(0, -0.02f, 0, 0.40f, 0.07f, 0.03f, Gold);
                model.Can(0, 0.03f, 0, 0.33f, 0.05f, 0.02f, Cream);
                // Since local z points down, -0.22 stands straight up. The other hand, at 0.15 and
                // 0.05, points right and slightly down.
                model.Rod(0, 0.09f, 0, 0, 0.09f, -0.22f, 0.025f, Navy);
                model.Rod(0, 0.09f, 0, 0.15f, 0.09f, 0.05f, 0.025f, Navy);
            }
    }

    /// <summary>A little café with a terrace.</summary>
    public static void Cafe(Model model)
    {
        var wall = Material.Clay("#ffb9a3");
        model.Box(0, 0, 0, 3.6f, 0.2f, 2.8f, 0.05f, QuayStone);
        model.Box(0, 0.1f, 0, 3.3f, 2.15f, 2.5f, 0.06f, wall);
        model.Box(0, 2.18f, 0, 3.55f, 0.16f, 2.75f, 0.05f, Cream);
        model.Box(0, 2.26f, 0, 3.2f, 0.14f, 2.4f, 0.03f, Material.Clay("#e9c9a0"));
        foreach (int side in Sides)
        {
            model.Box(0, 2.28f, side * 1.26f, 3.5f, 0.22f, 0.14f, 0.05f, Cream);
            model.Box(side * 1.66f, 2.28f, 0, 0.14f, 0.22f, 2.6f, 0.05f, Cream);
        }
        model.Box(-0.85f, 0.2f, 1.26f, 0.72f, 1.15f, 0.08f, 0.03f, Walnut);
        model.Box(-0.85f, 0.62f, 1.29f, 0.46f, 0.60f, 0.06f, 0.02f, WindowPane);
        model.Ball(-0.60f, 0.72f, 1.33f, 0.04f, Gold);
        model.Box(0.62f, 0.55f, 1.26f, 1.35f, 0.80f, 0.08f, 0.03f, Cream);
        model.Box(0.62f, 0.61f, 1.29f, 1.22f, 0.68f, 0.06f, 0.02f, WindowPane);
        Awning(model, 0, 1.72f, 1.26f, 3.2f, "#f0705f", 0.8f);
        using (model.At(1.65f, 0, 0, 90))
        {
            Window(model, -0.55f, 0.75f, 0, 0.5f, 0.62f, "#2fa7a0");
            Window(model, 0.6f, 0.75f, 0, 0.5f, 0.62f, "#2fa7a0");
        }
        // a giant cup on the roof
        using (model.At(-0.2f, 2.38f, 0.2f))
        {
            model.Can(0, 0, 0, 0.62f, 0.08f, 0.03f, White, 0.74f);
            using (model.Melt(0.02f))
            {
                model.Can(0, 0.05f, 0, 0.34f, 0.70f, 0.08f, White, 0.52f);
                // The cut starts at 0.62 and runs past the rim at 0.75, which leaves a shallow
                // opening. The coffee added next ends at 0.64, just above the cut's floor, and its
                // wider edge is hidden in the cup's wall.
                model.Cut().Can(0, 0.62f, 0, 0.42f, 0.3f, 0.02f, White);
            }
            model.Can(0, 0.5f, 0, 0.45f, 0.14f, 0.02f, Material.Glaze("#9a5a34"));
            model.Ball(0, 0.65f, 0, 0.20f, 0.03f, 0.16f, Cream);
            using (model.At(0.52f, 0.42f, 0, 0, 90))
                model.Ring(0, 0, 0, 0.19f, 0.06f, White);
        }
        model.Box(1.0f, 2.38f, -0.6f, 0.8f, 0.42f, 0.6f, 0.05f, Material.Glaze("#e3e8ea"));
        model.Can(1.0f, 2.78f, -0.6f, 0.22f, 0.05f, 0.02f, Material.Glaze("#8a97a3"));
    }

    public static void Lighthouse(Model model)
    {
        var rock = Material.Clay("#c9a98a");
        // The fixed seed gives the same rocks on each build. Adding or reordering a draw changes
        // the rocks that follow it.
        var r = new Random(3);
        using (model.Melt(0.12f))
            for (int i = 0; i < 11; i++)
            {
                float angle = i * 0.571f;
                // The first rock sits in the centre and uses no random number. The other ten stand
                // 1.0 to 1.35 out with radii of 0.45 to 0.75, and steps of 0.571 carry them round
                // the circle.
                float step = i == 0 ? 0 : 1.0f + 0.35f * (float)r.NextDouble();
                float q = i == 0 ? 1.25f : 0.45f + 0.30f * (float)r.NextDouble();
                model.Ball(MathF.Cos(angle) * step, 0.05f, MathF.Sin(angle) * step, q, q * 0.75f, q, rock);
            }
        model.Ball(0, 0.62f, 0, 1.05f, 0.32f, 1.05f, Material.Clay("#8ac35e"));
        model.Can(0, 0.75f, 0, 0.72f, 0.28f, 0.05f, Cream);
        // Sections rise by 0.62 but are 0.64 tall, so each overlaps the next by 0.02. The top
        // radius uses i + 1 and so equals the next section's bottom radius: 0.60 to 0.555, then
        // 0.555 to 0.51.
        for (int i = 0; i < 5; i++)
            model.Can(
                0,
                1.0f + i * 0.62f,
                0,
                0.60f - i * 0.045f,
                0.64f,
                0.02f,
                i % 2 == 0 ? Material.Glaze("#f0563f") : Material.Glaze("#fffaf0"),
                0.60f - (i + 1) * 0.045f
            );
        model.Can(0, 4.08f, 0, 0.56f, 0.12f, 0.04f, Cream);
        model.Ring(0, 4.46f, 0, 0.52f, 0.025f, Navy);
        for (int i = 0; i < 9; i++)
        {
            // 0.698 is about a ninth of a full turn. The posts share the radius 0.52 and the
            // height 4.46 with the ring, so change them together.
            float angle = i * 0.698f;
            model.Rod(
                MathF.Cos(angle) * 0.52f,
                4.15f,
                MathF.Sin(angle) * 0.52f,
                MathF.Cos(angle) * 0.52f,
                4.46f,
                MathF.Sin(angle) * 0.52f,
                0.02f,
                Navy
            );
        }
        model.Can(0, 4.18f, 0, 0.28f, 0.55f, 0.03f, Material.Light("#ffe79a", 0.95f));
        model.Can(0, 4.70f, 0, 0.44f, 0.36f, 0.04f, Material.Glaze("#f0563f"), 0.05f);
        model.Ball(0, 5.1f, 0, 0.07f, Gold);
        using (model.At(0.1f, 1.0f, 0.60f, 8))
        {
            model.Box(0, 0, 0, 0.34f, 0.58f, 0.08f, 0.04f, Walnut);
            // The tower narrows upward, so each window is set further back than the door: 0.06
            // here and 0.12 for the upper one.
            model.Box(0, 1.1f, -0.06f, 0.2f, 0.28f, 0.06f, 0.03f, WindowPane);
            model.Box(0, 2.0f, -0.12f, 0.2f, 0.28f, 0.06f, 0.03f, WindowPane);
        }
    }
}
