/*
 * Draws two buildings on the given Model around the origin, Market and Hotel, each with its front
 * towards positive z. Both stack simple solids that overlap slightly; windows go on the positive x
 * side, and in Hotel on the front as well. Market calls ShopAwning for the striped cloth over its
 * fruit. Most heights are written out as numbers, so raising one layer means moving those above it
 * by hand.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>The market hall and the hotel of a sunny port.</summary>
public static class Resort
{
    private static void ShopAwning(Model model, float x, float y, float z, float width, string hex, float reach)
    {
        // Rounds down to whole strips and stretches them to fit: 4.2 gives 12 strips of 0.35.
        // Below 0.34 there are none.
        int count = (int)(width / 0.34f);
        float step = width / count;
        for (int i = 0; i < count; i++)
            using (model.At(x - width / 2 + (i + 0.5f) * step, y, z, 0, 26))
            {
                // The extra 0.01 makes neighbours overlap, and the scope tilts each strip 26
                // degrees down towards the front.
                model.Box(0, 0, reach / 2, step + 0.01f, 0.06f, reach, 0.025f, i % 2 == 0 ? Material.Clay(hex) : Cream);
                model.Ball(0, 0, reach, step / 2, 0.11f, 0.035f, i % 2 == 0 ? Material.Clay(hex) : Cream);
            }
    }

    /// <summary>A market hall: open fronts, fruit in crates, a round roof.</summary>
    public static void Market(Model model)
    {
        model.Box(0, 0, 0, 4.6f, 0.18f, 3.4f, 0.05f, Material.Clay("#f0dfc0"));
        model.Box(0, 0.1f, -0.2f, 4.2f, 1.7f, 2.7f, 0.06f, Material.Clay("#ffe9c4"));
        using (model.Melt(0.01f))
        {
            model.Ball(0, 1.7f, -0.2f, 2.25f, 0.95f, 1.55f, Material.Clay("#3fb0ac"));
            // The box reaches up to y 1.7, the centre of the ball, and takes away its lower half,
            // leaving a dome.
            model.Cut().Box(0, -1.3f, -0.2f, 6, 3, 5, 0.01f, Material.Clay("#3fb0ac"));
        }
        model.Box(0, 1.66f, -0.2f, 4.6f, 0.14f, 3.1f, 0.05f, Cream);
        // 0.067 is about the square of 0.58 / 2.25, the rib spacing over the dome's half-width, so
        // the rings shrink as the dome does: at i = 3 to 0.63 of 1.42. At 4 the root would go
        // negative, so the range has to end at 3.
        for (int i = -3; i <= 3; i++)
            using (model.At(i * 0.58f, 1.74f, -0.2f, 0, 0, 90))
                model.Ring(0, 0, 0, 1.42f * MathF.Sqrt(1 - i * i * 0.067f), 0.035f, Cream);
        model.Can(0, 2.55f, -0.2f, 0.34f, 0.34f, 0.05f, Cream);
        model.Can(0, 2.85f, -0.2f, 0.42f, 0.28f, 0.04f, Material.Clay("#f0705f"), 0.05f);
        model.Ball(0, 3.18f, -0.2f, 0.07f, Gold);
        ShopAwning(model, 0, 1.5f, 1.14f, 4.2f, "#8fcf4d", 0.85f);
        string[] colours = ["#ff8a2b", "#e2474c", "#8fcf4d", "#ffd23f", "#c58be8"];
        for (int i = 0; i < 5; i++)
        {
            float x = -1.6f + i * 0.8f;
            model.Box(x, 0.15f, 1.35f, 0.70f, 0.42f, 0.55f, 0.04f, Oak);
            for (int k = 0; k < 8; k++)
                model.Ball(x - 0.22f + k % 4 * 0.15f, 0.62f, 1.25f + k / 4 * 0.2f, 0.10f, Material.Glaze(colours[i]));
        }
        using (model.At(2.12f, 0, -0.2f, 90))
        {
            for (int i = -1; i <= 1; i++)
            {
                model.Box(i * 0.8f, 0.35f, 0, 0.52f, 0.85f, 0.08f, 0.05f, Cream);
                model.Box(i * 0.8f, 0.42f, 0.03f, 0.40f, 0.71f, 0.07f, 0.04f, Material.Glaze("#5fb4d2"));
            }
        }
    }

    /// <summary>A seaside hotel of the thirties: round corners, pastel bands, a fin with lights.</summary>
    public static void Hotel(Model model)
    {
        model.Box(0, 0, 0, 4.0f, 0.2f, 3.6f, 0.08f, Material.Clay("#f0dfc0"));
        for (int i = 0; i < 4; i++)
        {
            float y = 0.15f + i * 0.92f;
            float width = i == 3 ? 2.7f : 3.6f;
            // Here step is the depth of the storey. The fourth storey is smaller, which leaves the
            // roof of the third showing as a terrace.
            float step = i == 3 ? 2.2f : 3.1f;
            model.Box(0, y, 0, width, 0.92f, step, 0.42f, Material.Clay(i % 2 == 0 ? "#ffc9cf" : "#ffd8d6"));
            model.Box(0, y + 0.82f, 0, width + 0.14f, 0.11f, step + 0.14f, 0.05f, Material.Clay("#fff6ea"));
            model.Box(0, y + 0.88f, 0, width - 0.1f, 0.07f, step - 0.1f, 0.03f, Material.Clay("#ffb3bd"));
            model.Box(0, y + 0.20f, 0, width + 0.03f, 0.05f, step + 0.03f, 0.02f, Material.Clay("#8fded0"));
            foreach (int side in new[] { 0, 90 })
                using (model.At(0, 0, 0, side))
                {
                    // At 0 the windows go on the front, at 90 on the positive x side, so depth and
                    // width trade places as distance and span.
                    float far = side == 0 ? step / 2 : width / 2;
                    float span = side == 0 ? width : step;
                    // Leaves 0.7 for the rounded corners. The 3.6 front takes 5 windows, centred
                    // from -1.1 to 1.1, and the middle one is then dropped for the fin.
                    int count = (int)((span - 0.7f) / 0.55f);
                    for (int k = 0; k < count; k++)
                    {
                        float x = (k - (count - 1) / 2f) * 0.55f;
                        if (side == 0 && MathF.Abs(x) < 0.4f)
                            continue;
                        // The lit window shifts from floor to floor: on the front it is k = 1 at
                        // the bottom, then 0 and 4 on the next.
                        model.Box(
                            x,
                            y + 0.30f,
                            far,
                            0.36f,
                            0.42f,
                            0.06f,
                            0.03f,
                            (k + i) % 4 == 1 ? Material.Light("#ffe7a8", 0.6f) : Material.Glaze("#5fc0d6")
                        );
                    }
                }
        }
        // The fin's front lies at z 1.75, so the bulbs at 1.77 and the door, whose front is at
        // 1.79, stand out from it.
        model.Box(0, 0.2f, 1.62f, 0.62f, 4.2f, 0.26f, 0.10f, Material.Clay("#3fc2b4"));
        for (int i = 0; i < 9; i++)
            model.Ball(0, 1.1f + i * 0.36f, 1.77f, 0.085f, Material.Light("#fff1b8", 0.95f));
        model.Box(0, 0.2f, 1.66f, 0.72f, 0.62f, 0.26f, 0.06f, Material.Glaze("#2a6f86"));
        model.Box(0, 0.86f, 1.95f, 1.7f, 0.12f, 0.8f, 0.05f, Material.Clay("#f0705f"));
        foreach (int i in Sides)
            model.Can(i * 0.72f, 0.15f, 2.2f, 0.05f, 0.74f, 0.02f, Gold);
        model.Box(-0.6f, 3.86f, -0.2f, 0.9f, 0.4f, 0.8f, 0.08f, Material.Clay("#fff6ea"));
        model.Rod(0.8f, 3.8f, 0.3f, 0.8f, 4.5f, 0.3f, 0.03f, Oak);
        model.Ball(0.8f, 4.45f, 0.3f, 0.5f, 0.17f, 0.5f, Material.Clay("#f0705f", Pattern.Fan, "#fff6e6", 0.5f));
    }
}
