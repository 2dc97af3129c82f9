using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Who lives aboard without a ticket.</summary>
public static class ShipAnimals
{
    private static readonly Material Fur = Material.Clay("#4a4558");
    private static readonly Material Bib = Material.Clay("#fff6e6");
    private static readonly Material Pink = Material.Clay("#f59aa6");
    private static readonly Material Ink = Material.Glaze("#2a2433");
    private static readonly Material Beak = Material.Glaze("#ff9b2e");

    /// <param name="phase">Of two steps, from 0 to 1. Paws that lie across from each other go together.</param>
    public static void WalkingCat(Model model, float phase)
    {
        float bob = 0.008f * float.CosPi(4 * phase);
        float sway = 0.04f * float.SinPi(2 * phase);
        using (model.Melt(0.03f))
        {
            model.Ball(0, 0.23f + bob, -0.01f, 0.105f, 0.10f, 0.21f, Fur);
            model.Ball(0, 0.22f + bob, 0.13f, 0.075f, 0.085f, 0.085f, Bib);
            foreach (int side in Sides)
            foreach (int end in Sides)
            {
                float turn = 2 * phase + (side == end ? 0 : 1);
                var paw = new Vector3(
                    side * 0.06f,
                    0.035f + 0.04f * MathF.Max(0, -float.SinPi(turn)),
                    end * 0.13f + 0.085f * float.CosPi(turn)
                );
                model.Rod(new Vector3(side * 0.06f, 0.2f, end * 0.125f), paw, 0.046f, 0.032f, Fur);
                model.Ball(paw.X, paw.Y, paw.Z + 0.012f, 0.04f, 0.034f, 0.048f, Bib);
            }
            Tail(model, new(0, 0.27f + bob, -0.19f), new(sway / 2, 0.36f, -0.29f), new(sway, 0.48f, -0.29f), new(sway * 2, 0.55f, -0.23f));
        }
        using (model.At(0, 0.36f - bob, 0.21f))
            CatHead(model);
    }

    /// <param name="swish">Of the tail, from -1 to 1.</param>
    public static void SittingCat(Model model, float swish)
    {
        using (model.Melt(0.03f))
        {
            model.Ball(0, 0.11f, -0.05f, 0.135f, 0.115f, 0.135f, Fur);
            model.Ball(0, 0.22f, 0, 0.095f, 0.14f, 0.095f, Fur);
            model.Ball(0, 0.23f, 0.05f, 0.065f, 0.095f, 0.062f, Bib);
            foreach (int side in Sides)
            {
                model.Rod(side * 0.05f, 0.2f, 0.06f, side * 0.045f, 0.04f, 0.10f, 0.036f, Fur);
                model.Ball(side * 0.045f, 0.03f, 0.115f, 0.04f, 0.032f, 0.048f, Bib);
                model.Ball(side * 0.125f, 0.028f, 0.04f, 0.038f, 0.03f, 0.055f, Bib);
            }
            Tail(
                model,
                new(0, 0.05f, -0.16f),
                new(swish * 0.05f, 0.05f, -0.27f),
                new(swish * 0.13f, 0.12f, -0.34f),
                new(swish * 0.2f, 0.22f, -0.33f)
            );
        }
        using (model.At(0, 0.42f, 0.04f, swish * 7, -14))
            CatHead(model);
    }

    /// <summary>On its feet, with folded wings.</summary>
    /// <param name="gaze">Degrees by which the head is turned.</param>
    public static void PerchedGull(Model model, float gaze)
    {
        using (model.Melt(0.04f))
        {
            using (model.At(0, 0.19f, 0, 0, -16))
                model.Ball(0, 0, 0, 0.11f, 0.105f, 0.19f, White);
            model.Ball(0, 0.34f, 0.12f, 0.088f, White);
        }
        using (model.At(0, 0.34f, 0.12f, gaze))
        {
            model.Rod(0, -0.01f, 0.07f, 0, -0.03f, 0.17f, 0.028f, Beak, 0.012f);
            foreach (int side in Sides)
                model.Ball(side * 0.06f, 0.028f, 0.055f, 0.016f, Ink);
        }
        foreach (int side in Sides)
        {
            model.Ball(side * 0.085f, 0.21f, -0.05f, 0.045f, 0.075f, 0.17f, Material.Glaze("#b9c8d6"));
            model.Ball(side * 0.04f, 0.19f, -0.23f, 0.03f, 0.03f, 0.08f, Material.Glaze("#4a5568"));
            model.Rod(side * 0.04f, 0.11f, 0.01f, side * 0.04f, 0.01f, 0.02f, 0.014f, Beak);
            model.Ball(side * 0.04f, 0.01f, 0.045f, 0.03f, 0.012f, 0.04f, Beak);
        }
    }

    private static void Tail(Model model, Vector3 root, Vector3 bend, Vector3 curl, Vector3 tip) =>
        model.Rod(root, bend, 0.034f, 0.032f, Fur).Rod(bend, curl, 0.032f, 0.032f, Fur).Rod(curl, tip, 0.032f, 0.034f, Bib);

    /// <summary>With the red collar and the bell of a member of the crew.</summary>
    private static void CatHead(Model model)
    {
        model.Ring(0, -0.095f, -0.02f, 0.08f, 0.024f, Material.Glaze("#e2574c")).Ball(0, -0.125f, 0.075f, 0.028f, Gold);
        using (model.Melt(0.02f))
        {
            model.Ball(0, 0, 0, 0.14f, 0.115f, 0.115f, Fur).Ball(0, -0.04f, 0.075f, 0.07f, 0.048f, 0.05f, Bib);
            foreach (int side in Sides)
                model.Rod(side * 0.075f, 0.07f, -0.005f, side * 0.11f, 0.17f, 0, 0.052f, Fur, 0.012f);
        }
        model.Ball(0, -0.015f, 0.122f, 0.018f, 0.013f, 0.012f, Pink);
        foreach (int side in Sides)
        {
            model.Rod(side * 0.082f, 0.095f, 0.025f, side * 0.105f, 0.15f, 0.012f, 0.026f, Pink, 0.008f);
            model.Ball(side * 0.06f, 0.025f, 0.09f, 0.03f, 0.033f, 0.02f, Material.Glaze("#d8ec6a"));
            model.Ball(side * 0.06f, 0.025f, 0.103f, 0.014f, 0.024f, 0.011f, Ink);
        }
    }
}
