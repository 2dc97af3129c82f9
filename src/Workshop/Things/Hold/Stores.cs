using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Laundry, cellar and workshop.</summary>
public static class Stores
{
    public static void Ladder(Model model, float height)
    {
        foreach (int side in Sides)
            model.Rod(side * 0.26f, 0, 0.3f, side * 0.26f, height, -0.4f, 0.04f, Brass);
        for (int i = 1; i < height / 0.26f; i++)
            model.Rod(
                -0.26f,
                i * 0.26f,
                0.3f - i * 0.26f * 0.7f / height,
                0.26f,
                i * 0.26f,
                0.3f - i * 0.26f * 0.7f / height,
                0.03f,
                Brass
            );
    }

    public static void Washer(Model model, float width)
    {
        model.Box(0, 0, 0, width * 0.94f, 0.94f, width * 0.9f, 0.10f, Material.Glaze("#f4f1ea"));
        using (model.At(0, 0.44f, width * 0.45f, 0, 90))
        {
            model.Ring(0, 0, 0, 0.28f, 0.06f, Brass);
            model.Can(0, -0.05f, 0, 0.27f, 0.06f, 0.02f, Material.Light("#8fdcf0", 0.7f));
        }
        Machinery.Lights(model, -0.3f, 0.84f, width * 0.46f, 3);
    }

    public static void Press(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width * 0.9f, 0.42f, depth * 0.8f, 0.06f, Iron);
        model.Box(0, 0.40f, 0, width, 0.10f, depth * 0.9f, 0.045f, Material.Clay("#fff3e0"));
        using (model.At(0, 0.56f, -depth * 0.3f, 0, -24))
            model.Box(0, 0, depth * 0.4f, width * 0.95f, 0.09f, depth * 0.8f, 0.04f, Copper);
    }

    public static void Sheets(Model model, float width, float depth)
    {
        using (model.Melt(0.02f))
        {
            model.Box(0, 0, 0, width * 0.9f, 0.36f, depth * 0.9f, 0.08f, Material.Clay("#d9a566"));
            model.Cut().Box(0, 0.1f, 0, width * 0.76f, 0.5f, depth * 0.76f, 0.06f, Material.Clay("#c58a52"));
        }
        for (int i = 0; i < 4; i++)
            model.Ball(-0.22f + i * 0.15f, 0.38f, 0.05f * (i % 2), 0.17f, 0.13f, 0.19f, Material.Clay(i % 2 == 0 ? "#fffaf0" : "#cfe9f2"));
    }

    public static void Drum(Model model)
    {
        var material = Material.Glaze("#ffb52e");
        model.Can(0, 0, 0, 0.27f, 0.66f, 0.04f, material);
        foreach (float y in new[] { 0.05f, 0.32f, 0.6f })
            model.Ring(0, y, 0, 0.27f, 0.025f, material);
        model.Can(0, 0.20f, 0, 0.275f, 0.08f, 0.02f, MachineRed);
        model.Can(0.1f, 0.65f, 0.05f, 0.05f, 0.04f, 0.015f, DarkIron);
    }

    public static void WorkLamp(Model model)
    {
        model.Can(0, 0, 0, 0.15f, 0.05f, 0.02f, Brass);
        model.Rod(0, 0, 0, 0, 1.0f, 0, 0.03f, Brass);
        model.Ball(0, 1.12f, 0, 0.15f, Material.Light("#ffd98a", 1));
        model.Can(0, 1.19f, 0, 0.17f, 0.07f, 0.02f, Brass, 0.06f);
    }

    public static void ValveWheel(Model model)
    {
        model.Can(0, 0, 0, 0.06f, 0.6f, 0.02f, Brass);
        Machinery.Wheel(model, 0, 0.66f, 0.05f, 0.2f);
    }

    public static void Workbench(Model model, float width, float depth)
    {
        Boutique.SmallDesk(model, width, depth, Tones.Of("#f0705f", "#fff1d8"));
        model.Box(0.3f, 0.52f, 0, 0.24f, 0.16f, 0.18f, 0.03f, Steel);
    }

    public static void ToolBox(Model model)
    {
        model.Box(0, 0, 0, 0.50f, 0.22f, 0.28f, 0.04f, Material.Glaze("#e2474c"));
        model.Box(0, 0.2f, 0, 0.52f, 0.06f, 0.30f, 0.025f, Material.Glaze("#ff6b5e"));
        model.Rod(-0.14f, 0.34f, 0, 0.14f, 0.34f, 0, 0.03f, Walnut);
    }

    public static void ShipsCat(Model model)
    {
        model.Box(0, 0, 0, 0.66f, 0.11f, 0.54f, 0.05f, Material.Clay("#f0705f"));
        using (model.At(0, 0, 0, 0, 0, 0, 1.3f))
            PetCorner.Cat(model, 0, 0.08f, 0, "#f0a04f", -35);
    }

    public static void BackWall(Model model, float width)
    {
        model.Box(0, 0, 0, width, 0.5f, 0.14f, 0.02f, Material.Clay("#6d8fa3"));
        model.Box(0, 0.48f, 0, width, 0.08f, 0.22f, 0.03f, Material.Clay(Tones.Cap));
    }

    public static void WineBarrel(Model model)
    {
        using (model.At(0, 0.52f, 0, 0, 90))
        {
            model.Can(0, -0.5f, 0, 0.46f, 0.5f, 0.06f, Oak, 0.55f);
            model.Can(0, 0, 0, 0.55f, 0.5f, 0.06f, Oak, 0.46f);
            model.Ring(0, -0.2f, 0, 0.52f, 0.03f, DarkIron);
            model.Ring(0, 0.2f, 0, 0.52f, 0.03f, DarkIron);
        }
    }
}
