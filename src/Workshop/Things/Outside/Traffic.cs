/*
 * Models two road vehicles from rounded primitives, each laid along x with its lamps at the
 * positive end and its wheels mirrored in z. The two methods share no state and do not call each
 * other: each adds its shapes to the Model it is given. Sides from Palette supplies the -1 and 1
 * that place the wheels.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Bus and taxi.</summary>
public static class Traffic
{
    public static void Bus(Model model)
    {
        var material = Material.Glaze("#3fb0ac");
        model.Box(0, 0.18f, 0, 3.2f, 1.15f, 1.15f, 0.16f, material);
        model.Box(0, 1.15f, 0, 3.0f, 0.22f, 1.0f, 0.09f, Cream);
        model.Box(0, 0.46f, 0, 3.24f, 0.09f, 1.18f, 0.03f, Cream);
        model.Box(0, 0.70f, 0, 3.22f, 0.44f, 0.94f, 0.06f, WindowPane);
        // Centres run from -1.22 to 1.02 in steps of 0.56, and panes 0.46 wide leave posts of 0.10
        // between them. At 1.20 deep each box is wider than the 1.15 body, so one box shows as a
        // window on both flanks.
        for (int i = 0; i < 5; i++)
            model.Box(-1.22f + i * 0.56f, 0.70f, 0, 0.46f, 0.42f, 1.20f, 0.05f, WindowPane);
        model.Box(1.28f, 0.28f, 0, 0.40f, 0.86f, 1.19f, 0.04f, Material.Glaze("#8fd0d8"));
        foreach (int side in Sides)
        foreach (int end in Sides)
        {
            // The 90 degree tilt lays the cans on their sides, so local y becomes the axle. The
            // tyre spans -0.07 to 0.08 and the hub -0.085 to 0.095, which leaves the hub 0.015
            // proud at either face.
            using (model.At(side * 0.95f, 0.24f, end * 0.53f, 0, 90))
            {
                model.Can(0, -0.07f, 0, 0.25f, 0.15f, 0.05f, Material.Clay("#3a3548"));
                model.Can(0, -0.085f, 0, 0.12f, 0.18f, 0.02f, Steel);
            }
            model.Ball(1.58f, 0.40f, end * 0.38f, 0.05f, 0.08f, 0.09f, Material.Light("#fff3c4", 0.9f));
        }
        model.Box(-0.6f, 1.36f, 0.1f, 0.5f, 0.24f, 0.4f, 0.05f, Material.Clay("#f0705f"));
        model.Box(0.1f, 1.36f, -0.1f, 0.6f, 0.18f, 0.44f, 0.05f, Material.Clay("#ffc145"));
        model.Box(0.8f, 1.36f, 0.1f, 0.44f, 0.28f, 0.36f, 0.05f, Material.Clay("#7b4fa3"));
    }

    public static void Taxi(Model model)
    {
        var y = Material.Glaze("#ffc130");
        // Body and cabin share one Melt scope so that they flow together; the windows come after
        // it and keep their own edges.
        using (model.Melt(0.05f))
        {
            model.Box(0, 0.16f, 0, 2.0f, 0.42f, 0.95f, 0.16f, y);
            model.Box(-0.1f, 0.45f, 0, 1.20f, 0.50f, 0.86f, 0.18f, y);
        }
        // This pane is deeper than the cabin (0.89 against 0.86) and shows at the sides; the next
        // is longer (1.23 against 1.20) and shows front and back. The 0.90 deep post then stands
        // proud of both and splits the side window.
        model.Box(-0.1f, 0.56f, 0, 1.02f, 0.28f, 0.89f, 0.06f, WindowPane);
        model.Box(-0.1f, 0.56f, 0, 1.23f, 0.26f, 0.70f, 0.06f, WindowPane);
        model.Box(-0.1f, 0.5f, 0, 0.09f, 0.38f, 0.90f, 0.02f, y);
        model.Box(-0.1f, 0.95f, 0, 0.36f, 0.13f, 0.22f, 0.04f, Cream);
        foreach (int side in Sides)
        foreach (int end in Sides)
            using (model.At(side * 0.60f, 0.20f, end * 0.44f, 0, 90))
            {
                model.Can(0, -0.06f, 0, 0.20f, 0.13f, 0.04f, Material.Clay("#3a3548"));
                model.Can(0, -0.075f, 0, 0.10f, 0.16f, 0.02f, Steel);
            }
        foreach (int end in Sides)
        {
            model.Ball(0.98f, 0.40f, end * 0.30f, 0.05f, 0.08f, 0.08f, Material.Light("#fff3c4", 0.9f));
        }
        model.Box(0, 0.24f, 0, 2.06f, 0.08f, 0.80f, 0.03f, Steel);
        // Eight squares centred from -0.7 to 0.7, dark on even i. Their z of 0.47 puts them on the
        // positive flank alone, 0.01 proud of the body's face at 0.475.
        for (int i = 0; i < 8; i++)
            model.Box(-0.7f + i * 0.2f, 0.37f, 0.47f, 0.10f, 0.09f, 0.03f, 0.01f, i % 2 == 0 ? Material.Clay("#3a3548") : Cream);
    }
}
