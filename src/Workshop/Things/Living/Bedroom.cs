/*
 * Builds beds, wardrobes, a cabinet and a dressing table by adding shapes to the caller's Model,
 * with no state kept between calls. Bed and Wardrobe have fixed sizes; FittedWardrobe shrinks the
 * latter to a narrower place, and WideBed works out its parts from the width and depth it is
 * given. Bedding is stacked in layers that overlap in height, so changing one layer can bury or
 * uncover the next. Colours come from a style number or from the Tones that the caller chose.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Beds and what stands round them. A bed's head is at -z.</summary>
public static class Bedroom
{
    /// <summary>
    /// Styles 0, 1 and 2 are the intended range, and nothing checks it. A higher number falls
    /// through to the walnut frame and tall headboard of style 2, but its legs take the frame's
    /// material because gold is tested for exactly 2.
    /// </summary>
    public static void Bed(Model model, int style)
    {
        var frame =
            style == 0 ? Oak
            : style == 1 ? Material.Clay("#fdeed6")
            : Walnut;
        var blanket =
            style == 0 ? Material.Clay("#5fb4d9", Pattern.Stripes, "#7cc7e6", 0.8f)
            : style == 1 ? Material.Clay("#f58f7c")
            : Material.Clay("#7b4fa3", Pattern.Dots, "#e9b94f", 0.8f);
        float width = 1.5f;
        foreach (int side in Sides)
        foreach (int end in Sides)
            model.Can(side * (width / 2 - 0.1f), 0, end * 0.85f, 0.06f, 0.16f, 0.02f, style == 2 ? Gold : frame);
        model.Box(0, 0.12f, 0, width, 0.18f, 1.94f, 0.06f, frame);
        model.Box(0, 0.24f, 0.02f, width - 0.10f, 0.22f, 1.82f, 0.09f, Material.Clay("#fff6e8"));
        using (model.Melt(0.05f))
        {
            // The lower box hangs over the sides of the mattress, while the upper one is narrower
            // and ends higher, at 0.54. Together in one melt they make a quilt with a raised
            // middle.
            model.Box(0, 0.26f, 0.32f, width - 0.02f, 0.25f, 1.27f, 0.10f, blanket);
            model.Box(0, 0.42f, 0.30f, width - 0.12f, 0.12f, 1.16f, 0.06f, blanket);
        }
        model.Box(0, 0.42f, -0.30f, width - 0.02f, 0.12f, 0.22f, 0.05f, Material.Clay("#fffdf5"));
        // The throw at the foot ends at 0.56, which is 0.02 above the blanket, and is slightly
        // wider, so it wraps over it instead of vanishing inside.
        if (style > 0)
            model.Box(
                0,
                0.45f,
                0.62f,
                width + 0.01f,
                0.11f,
                0.34f,
                0.05f,
                style == 1 ? Material.Clay("#fff0cf", Pattern.Checks, "#f5b06b", 1.2f) : Material.Clay("#e9b94f")
            );
        foreach (int side in Sides)
        {
            // The pillows lean back toward the headboard; the smaller cushions, in styles above 0,
            // stand further forward and steeper so that both can be seen.
            using (model.At(side * 0.36f, 0.46f, -0.64f, 0, -24))
                model.Box(0, 0, 0, 0.58f, 0.17f, 0.38f, 0.085f, Material.Clay("#fffdf5"));
            if (style > 0)
                using (model.At(side * 0.33f, 0.56f, -0.50f, side * 8, -50))
                    model.Box(0, 0, 0, 0.36f, 0.13f, 0.32f, 0.065f, style == 1 ? Material.Clay("#7fcdbb") : Material.Clay("#e9b94f"));
        }
        if (style == 0)
        {
            model.Box(0, 0.10f, -0.95f, width + 0.04f, 0.75f, 0.12f, 0.05f, frame);
        }
        else if (style == 1)
        {
            using (model.Melt(0.06f))
            {
                model.Box(0, 0.10f, -0.95f, width + 0.06f, 0.74f, 0.14f, 0.06f, frame);
                using (model.At(0, 0.78f, -0.95f, 0, 90))
                    model.Can(0, -0.07f, 0, 0.42f, 0.14f, 0.06f, frame);
            }
            using (model.At(0, 0.90f, -0.88f, 0, 90))
                model.Can(0, 0, 0, 0.12f, 0.04f, 0.02f, Material.Clay("#f58f7c"));
        }
        else
        {
            model.Box(0, 0.10f, -0.96f, width + 0.12f, 1.05f, 0.12f, 0.05f, frame);
            // Four by two cushions, 0.01 smaller than their pitch, which leaves thin seams. The
            // columns run from -0.54 to 0.54, centred on the board.
            for (int i = 0; i < 4; i++)
            for (int j = 0; j < 2; j++)
                model.Box(-0.54f + i * 0.36f, 0.45f + j * 0.32f, -0.90f, 0.35f, 0.31f, 0.11f, 0.055f, Material.Clay("#9c6bc4"));
            foreach (int side in Sides)
            {
                model.Can(side * 0.80f, 0, -0.95f, 0.055f, 1.22f, 0.02f, Gold);
                model.Ball(side * 0.80f, 1.27f, -0.95f, 0.09f, Gold);
            }
            model.Rod(-0.74f, 1.17f, -0.95f, 0.74f, 1.17f, -0.95f, 0.04f, Gold);
        }
    }

    public static void Wardrobe(Model model)
    {
        model.Box(0, 0.03f, 0, 0.95f, 1.30f, 0.46f, 0.05f, Oak);
        model.Box(0, 1.30f, 0, 1.02f, 0.08f, 0.52f, 0.035f, Material.Clay("#c4824a"));
        foreach (int side in Sides)
        {
            // Each door reaches from 0.02 to 0.43 off the middle, leaving a gap of 0.04 between
            // the pair. The knobs sit close to that gap.
            model.Box(side * 0.225f, 0.12f, 0.22f, 0.41f, 1.12f, 0.05f, 0.02f, Material.Clay("#fbe3bd"));
            model.Box(side * 0.225f, 0.72f, 0.24f, 0.29f, 0.42f, 0.04f, 0.015f, Material.Clay("#8fd0cf"));
            model.Ball(side * 0.055f, 0.62f, 0.26f, 0.028f, Gold);
        }
        model.Box(0.2f, 1.37f, 0, 0.42f, 0.18f, 0.30f, 0.05f, Coral);
        model.Box(0.2f, 1.53f, 0, 0.14f, 0.05f, 0.04f, 0.02f, Walnut);
    }

    public static void FittedWardrobe(Model model, float width)
    {
        // Scales the whole wardrobe, height and depth included, and never above 1: width 0.49
        // gives half size, and any width from 0.98 up gives the normal one.
        using (model.At(0, 0, 0, 0, 0, 0, MathF.Min(1, width / 0.98f)))
            Wardrobe(model);
    }

    /// <summary>A bed of any size, its head at -z.</summary>
    public static void WideBed(Model model, float width, float depth, Tones tones, bool canopy)
    {
        var frame = tones.Style == 2 ? Walnut : Material.Clay("#fdeed6");
        var quilt = Material.Clay(tones.Accent);
        model.Box(0, 0.06f, 0.02f, width - 0.06f, 0.14f, depth - 0.08f, 0.05f, frame);
        model.Box(0, 0.15f, 0.04f, width - 0.12f, 0.15f, depth - 0.2f, 0.07f, Material.Clay("#fff8ee"));
        using (model.Melt(0.05f))
        {
            // Bedding lengths are shares of the depth, so they stretch with the bed: at depth 2
            // the quilt runs from -0.26 to 0.94. Its upper edge is covered by the white fold laid
            // across at -0.26.
            model.Box(0, 0.16f, depth * 0.17f, width - 0.04f, 0.18f, depth * 0.60f, 0.08f, quilt);
            model.Box(0, 0.28f, depth * 0.16f, width - 0.14f, 0.09f, depth * 0.54f, 0.045f, quilt);
        }
        model.Box(0, 0.27f, -depth * 0.13f, width - 0.04f, 0.10f, 0.22f, 0.045f, Material.Clay("#fffdf5"));
        model.Box(0, 0.29f, depth * 0.33f, width - 0.02f, 0.10f, depth * 0.15f, 0.045f, Material.Clay(tones.Trim));
        foreach (int side in Sides)
        {
            // Pillow widths follow the bed, but their distance from the head is fixed, so a longer
            // bed gains length below the pillows only.
            using (model.At(side * width * 0.23f, 0.30f, -depth / 2 + 0.42f, 0, -24))
                model.Box(0, 0, 0, width * 0.40f, 0.15f, 0.36f, 0.075f, Material.Clay("#fffdf5"));
            using (model.At(side * width * 0.20f, 0.36f, -depth / 2 + 0.58f, side * 8, -40))
                model.Box(0, 0, 0, width * 0.22f, 0.11f, 0.26f, 0.055f, Material.Clay(tones.Trim));
        }
        using (model.Melt(0.05f))
        {
            model.Box(0, 0.05f, -depth / 2 + 0.08f, width, 0.66f, 0.14f, 0.06f, frame);
            using (model.At(0, 0.68f, -depth / 2 + 0.08f, 0, 90))
                model.Can(0, -0.07f, 0, width * 0.24f, 0.14f, 0.05f, frame);
        }
        // The parts up to here make a finished bed; the posts, rail and curtains after it are for
        // the canopy alone.
        if (!canopy)
            return;
        foreach (int side in Sides)
        foreach (int end in Sides)
        {
            // Posts at the head rise to 1.62, just above the rail at 1.58, and those at the foot
            // stop at 0.62.
            float height = end < 0 ? 1.62f : 0.62f;
            model.Can(side * (width / 2 - 0.05f), 0, end * (depth / 2 - 0.08f), 0.045f, height, 0.02f, Gold);
            model.Ball(side * (width / 2 - 0.05f), height + 0.06f, end * (depth / 2 - 0.08f), 0.075f, Gold);
        }
        // Only the head is high: a rail to the foot would run across a sleeper's face.
        model.Rod(-width / 2 + 0.05f, 1.58f, 0.08f - depth / 2, width / 2 - 0.05f, 1.58f, 0.08f - depth / 2, 0.035f, Gold);
        // curtains at the head, open above so that one sees who sleeps
        using (model.Melt(0.03f))
            for (int i = 0; i < 9; i++)
                model.Can(
                    -width / 2 + 0.12f + i * (width - 0.24f) / 8,
                    0.72f,
                    -depth / 2 + 0.06f,
                    0.10f,
                    0.84f,
                    0.03f,
                    Material.Clay(i % 2 == 0 ? tones.Trim : Shade(tones.Trim, 0.95f))
                );
        foreach (int side in Sides)
        {
            model.Rod(
                side * (width / 2 - 0.05f),
                0.62f,
                -depth / 2 + 0.30f,
                side * (width / 2 - 0.05f),
                1.52f,
                -depth / 2 + 0.20f,
                0.055f,
                Material.Clay(tones.Trim),
                0.10f
            );
            // The drape leans from 0.30 off the head at y 0.62 to 0.20 at y 1.52, so at 0.92 it is
            // about 0.27 off. The ring uses that value to sit round the cloth and must follow if
            // the drape moves.
            model.Ring(side * (width / 2 - 0.05f), 0.92f, -depth / 2 + 0.27f, 0.07f, 0.02f, Gold);
        }
    }

    public static void Cabinet(Model model, float width, float depth, Tones tones)
    {
        model.Box(0, 0, 0, width, 0.50f, depth, 0.04f, tones.Style == 2 ? Walnut : Oak);
        // At least two doors, however narrow the cabinet. Width 1.6 gives 3 at a pitch of 0.53,
        // and each knob sits 0.1 to the right of its door's middle.
        int count = Math.Max(2, (int)(width / 0.5f));
        for (int i = 0; i < count; i++)
        {
            float x = -width / 2 + (i + 0.5f) * width / count;
            model.Box(x, 0.08f, depth / 2 - 0.03f, width / count - 0.08f, 0.34f, 0.05f, 0.02f, Material.Clay("#fff1d8"));
            model.Ball(x + 0.1f, 0.26f, depth / 2, 0.025f, Gold);
        }
        model.Box(0, 0.48f, 0, width + 0.03f, 0.06f, depth + 0.03f, 0.025f, Cream);
        model.Box(-width * 0.12f, 0.56f, -0.05f, width * 0.60f, 0.44f, 0.07f, 0.03f, Material.Clay("#3b3f52"));
        // The picture is built from lit layers, each reaching a little further forward: this
        // background, then the darker band across the bottom, then the round spot. Equal depths
        // would let one layer hide in another.
        model.Box(-width * 0.12f, 0.60f, -0.02f, width * 0.54f, 0.36f, 0.05f, 0.01f, Material.Light("#7fd0ea", 0.8f));
        model.Ball(-width * 0.05f, 0.78f, 0.01f, 0.09f, 0.09f, 0.01f, Material.Light("#ffd35c", 0.9f));
        model.Box(-width * 0.12f, 0.60f, -0.015f, width * 0.54f, 0.12f, 0.05f, 0.01f, Material.Light("#3f9fc4", 0.8f));
        model.Can(width * 0.36f, 0.54f, 0, 0.06f, 0.14f, 0.03f, White, 0.045f);
        // Starts at 0.68, where the vase ends (0.54 + 0.14), and shares its x so that the two stay
        // together.
        Plants.Flower(model, width * 0.36f, 0.68f, 0, "#ff8fb0", 1.5f);
    }

    public static void Dressing(Model model, float width, float depth, Tones tones)
    {
        foreach (int side in Sides)
            model.Box(side * (width / 2 - 0.1f), 0, 0, 0.14f, 0.44f, depth - 0.06f, 0.03f, Cream);
        model.Box(0, 0.42f, 0, width, 0.07f, depth, 0.03f, tones.Style == 2 ? Walnut : Oak);
        // At 84 rather than 90 the round mirror stands almost upright but leans slightly. The
        // glass is smaller than the gold disc and ends 0.02 further forward, which leaves a gold
        // rim of 0.045.
        using (model.At(0, 0.74f, -depth / 2 + 0.08f, 0, 84))
        {
            model.Can(0, -0.03f, 0, 0.29f, 0.05f, 0.02f, Gold);
            model.Can(0, 0.01f, 0, 0.245f, 0.03f, 0.01f, Material.Glaze("#c6ecf4"));
        }
        // The jars start at 0.49, the upper face of the table top (0.42 + 0.07), and need to move
        // with it.
        model.Can(-width * 0.3f, 0.49f, 0.02f, 0.045f, 0.11f, 0.02f, Material.Glaze("#f58fb0"));
        model.Can(-width * 0.18f, 0.49f, 0.06f, 0.035f, 0.08f, 0.015f, Gold);
        model.Ball(width * 0.28f, 0.52f, 0.03f, 0.06f, 0.04f, 0.06f, Material.Clay(tones.Trim));
    }
}
