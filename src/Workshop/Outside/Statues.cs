/*
 * Builds statues from simple shapes, each public method adding one figure to the Model it is
 * given. Plinth runs first, in the model's own frame. The figure then goes either into an At
 * frame, held open by a using block, or straight onto the model, so its heights count from that
 * frame's origin or from the model's. Paired limbs, eyes and ears come from looping over Sides and
 * multiplying x by side. Nothing is kept between calls but the shared Eye material.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>What stands in the middle of a port's square. It is low enough to leave the gangways in view.</summary>
public static class Statues
{
    private static readonly Material Eye = Material.Glaze("#2a2433");

    public static void Lobster(Model model)
    {
        var shell = Material.Glaze("#f0452f");
        using (model.Plinth("#c9c4cc").At(0, 0, 0, 40))
        {
            model
                .Ball(0, 1.5f, 0, 0.42f, 0.7f, 0.36f, shell)
                .Ball(0, 0.85f, 0.1f, 0.34f, shell)
                .Ball(0, 0.58f, 0.4f, 0.55f, 0.12f, 0.36f, shell);
            foreach (int side in Sides)
            {
                model
                    .Rod(side * 0.3f, 1.6f, 0, side * 0.85f, 1.9f, 0, 0.11f, shell)
                    .Ball(side * 1.05f, 2.45f, 0, 0.28f, 0.55f, 0.2f, shell);
                model.Rod(side * 0.85f, 2.05f, 0, side * 0.62f, 2.65f, 0, 0.14f, shell, 0.06f);
                // The pupil has to stand out of the white: its front is at z 0.33 + 0.07 = 0.40,
                // that of the white at 0.2 + 0.15 = 0.35.
                model.Ball(side * 0.17f, 2.1f, 0.2f, 0.15f, White).Ball(side * 0.17f, 2.14f, 0.33f, 0.07f, Eye);
                // The feet drop faster than the hips, so the legs fan out: the first falls from
                // 1.35 to 1.2, the third from 0.95 to 0.7.
                for (int leg = 0; leg < 3; leg++)
                    model.Rod(side * 0.3f, 1.35f - leg * 0.2f, 0, side * 0.7f, 1.2f - leg * 0.25f, 0.1f, 0.06f, shell);
            }
        }
    }

    public static void Salamander(Model model)
    {
        Material Tiles(string hex) => Material.Glaze(hex, Pattern.Tiles, "#ffe9a8", 1.2f);
        using (model.Plinth("#fff1d8").At(0, 0.75f, 0, -15, 14))
        {
            model.Ball(0, 0.3f, 0, 0.46f, 0.36f, 0.95f, Tiles("#2f8fd6")).Ball(0, 0.55f, 1.1f, 0.42f, 0.3f, 0.5f, Tiles("#ff8a2b"));
            model.Rod(0, 0.3f, -0.8f, 0.4f, 0.7f, -1.5f, 0.26f, Tiles("#3fb06a"), 0.08f);
            foreach (int side in Sides)
            {
                model.Ball(side * 0.25f, 0.82f, 1.15f, 0.13f, White).Ball(side * 0.28f, 0.87f, 1.24f, 0.07f, Eye);
                foreach (int end in Sides)
                    model.Rod(side * 0.3f, 0.3f, end * 0.5f, side * 0.85f, -0.1f, end * 0.6f, 0.17f, Tiles("#3fb06a"));
            }
        }
    }

    public static void Clog(Model model)
    {
        var wood = Material.Glaze("#ffc526");
        using (model.Plinth("#c98a70").At(0, 0.5f, 0, -20))
        {
            // Only shapes of one material share the melt. The next two balls come after the block
            // has closed, so they keep out of it.
            using (model.Melt(0.2f))
                model.Ball(0, 0.4f, -0.2f, 0.55f, 0.48f, 1.05f, wood).Rod(0, 0.4f, 0.6f, 0, 0.85f, 1.3f, 0.38f, wood, 0.08f);
            model.Ball(0, 0.8f, -0.5f, 0.36f, 0.14f, 0.5f, Soil).Ball(0, 0.8f, 0.4f, 0.2f, 0.1f, 0.26f, Velvet);
            // SinCos gives the sine first, so stem 0 has x 0 and leans straight forward, to z 0.45
            // - 0.5 = -0.05. The others follow at steps of 72 degrees.
            for (int i = 0; i < 5; i++)
            {
                (float x, float z) = MathF.SinCos(i * MathF.Tau / 5);
                model.Rod(0, 0.8f, -0.5f, x * 0.45f, 1.8f, z * 0.45f - 0.5f, 0.05f, Leaf);
                model.Ball(x * 0.45f, 1.95f, z * 0.45f - 0.5f, 0.2f, 0.28f, 0.2f, Material.Glaze(i % 2 == 0 ? "#e2374c" : "#ff8fb0"));
            }
        }
    }

    public static void WingedLion(Model model)
    {
        // No At frame is opened here, so the heights below already include plinth and column.
        model.Plinth("#e8dcd8").Can(0, 0.4f, 0, 0.32f, 1.4f, 0.03f, Marble).Box(0, 1.75f, 0, 0.8f, 0.18f, 1.3f, 0.04f, Marble);
        // The gold face shows because it reaches z 0.68 + 0.22 = 0.90, past the copper ball's 0.42
        // + 0.38 = 0.80.
        model.Ball(0, 2.45f, -0.05f, 0.25f, 0.26f, 0.55f, Gold).Ball(0, 2.8f, 0.42f, 0.38f, Copper).Ball(0, 2.8f, 0.68f, 0.22f, Gold);
        model.Rod(0, 2.5f, -0.55f, 0, 2.9f, -0.95f, 0.05f, Gold, 0.09f);
        foreach (int side in Sides)
        {
            model.Rod(side * 0.2f, 2.6f, 0, side * 0.6f, 3.4f, -0.45f, 0.22f, Gold, 0.07f);
            foreach (int end in Sides)
                model.Rod(side * 0.17f, 1.95f, end * 0.36f, side * 0.17f, 2.4f, end * 0.36f, 0.1f, Gold);
        }
    }

    public static void Cat(Model model)
    {
        var basalt = Material.Glaze("#2f4468");
        using (model.Plinth("#eebb68").At(0, 0.5f, 0, 30))
        {
            using (model.Melt(0.15f))
                model.Ball(0, 0.45f, -0.15f, 0.55f, basalt).Rod(0, 0.6f, 0, 0, 1.6f, 0.15f, 0.42f, basalt, 0.24f);
            model.Ball(0, 2, 0.2f, 0.44f, 0.38f, 0.4f, basalt).Ring(0, 1.58f, 0.15f, 0.3f, 0.1f, Gold);
            foreach (int side in Sides)
                model
                    .Can(side * 0.25f, 2.2f, 0.15f, 0.17f, 0.55f, 0.02f, basalt, 0.03f)
                    .Rod(side * 0.18f, 0.1f, 0.5f, side * 0.18f, 1, 0.35f, 0.13f, basalt)
                    .Ball(side * 0.17f, 2.08f, 0.55f, 0.11f, 0.06f, 0.04f, Gold);
        }
    }

    public static void GoldenFlower(Model model)
    {
        model.Plinth("#c4453a").Can(0, 0.4f, 0, 0.5f, 0.9f, 0.05f, Velvet, 0.3f).Ball(0, 1.9f, 0, 0.3f, Glass);
        // Each petal has a frame of its own, closed before the next one opens, so the turns do not
        // pile up. Its ball lies 0.75 out and is 0.8 long to either side, so it reaches 0.05 past
        // the centre and the petals meet there.
        for (int petal = 0; petal < 5; petal++)
            using (model.At(0, 1.3f, 0, petal * 72, -48))
                model.Ball(0, 0, 0.75f, 0.42f, 0.13f, 0.8f, Gold);
    }

    public static void Kangaroo(Model model)
    {
        var fur = Material.Clay("#d98a4f");
        using (model.Plinth("#b4bccc").At(0, 0.5f, 0, -25))
        {
            using (model.Melt(0.14f))
                model
                    .Ball(0, 0.75f, 0, 0.46f, 0.6f, 0.5f, fur)
                    .Rod(0, 1, 0.05f, 0, 1.9f, 0.25f, 0.34f, fur, 0.17f)
                    .Rod(0, 2.1f, 0.25f, 0, 2, 0.75f, 0.27f, fur, 0.12f)
                    .Rod(0, 0.4f, -0.3f, 0, 0.1f, -1.4f, 0.25f, fur, 0.08f);
            model.Ball(0, 0.8f, 0.3f, 0.32f, 0.38f, 0.28f, Cream).Ball(0, 1.15f, 0.55f, 0.16f, fur).Ball(0, 2.02f, 0.87f, 0.07f, Eye);
            foreach (int side in Sides)
                model
                    .Ball(side * 0.18f, 2.6f, 0.15f, 0.1f, 0.34f, 0.1f, fur)
                    .Ball(side * 0.2f, 2.2f, 0.42f, 0.055f, Eye)
                    .Ball(side * 0.4f, 0.45f, 0, 0.2f, 0.42f, 0.42f, fur)
                    .Rod(side * 0.4f, 0.1f, 0, side * 0.4f, 0.08f, 0.75f, 0.11f, fur)
                    .Rod(side * 0.25f, 1.5f, 0.25f, side * 0.25f, 1.3f, 0.7f, 0.08f, fur);
        }
    }

    /// <summary>
    /// Returning the model lets callers chain At or more shapes. The upper can starts at 0.1 and is
    /// 0.4 high, which gives the 0.5 where Clog, Cat and Kangaroo put their origin.
    /// </summary>
    private static Model Plinth(this Model model, string hex) =>
        model.Can(0, 0, 0, 1.1f, 0.2f, 0.06f, Cream).Can(0, 0.1f, 0, 0.88f, 0.4f, 0.06f, Material.Clay(hex));
}
