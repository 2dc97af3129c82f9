using static Marivos.Workshop.Liner;
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>The liveries of the seasons, and what the liner carries with each. All stands on the first deck.</summary>
public static class Festoons
{
    public static readonly Livery Winter = new("#c8323e", "#2c7a52", "#fff4e4", "#fffaf2", "#d9363f", "#f4f8ff") { LitWindows = 6 };
    public static readonly Livery Polar = new("#4a3f9e", "#38d0c0", "#dff3ff", "#8fe6f0", "#9a6be0", "#c4dcf0") { Pane = "#6a7fe0" };
    public static readonly Livery Autumn = new("#3a2a55", "#ff8a2b", "#8a6fb0", "#ff8a2b", "#4a3566", "#a8744f")
    {
        LitWindows = 7,
        Pool = "#8fe04d",
    };
    public static readonly Livery Pond = new("#4fae4a", "#ffe27a", "#f3ffd9", "#9adb5a", "#ff8fb0", "#d8c57a") { Pool = "#4fcdb8" };

    private const float Sun = 3 * Storey + Roof;

    private static readonly Material Coal = Material.Glaze("#2a2433");

    public static void ForWinter(Model model)
    {
        foreach (
            (float x, float y, float along, float size) in ((float, float, float, float)[])
                [(1.7f, 0, 21, 0.9f), (-1.8f, 0, 20.5f, 1.1f), (-1.3f, Sun, 54, 0.9f), (-0.9f, Sun, 85, 1.2f)]
        )
            using (model.At(x, y, Z(along), 0, 0, 0, size))
                Fir(model);
        using (model.At(-1, Sun + 0.8f, Z(35), 25))
        {
            model.Ball(0, 0.35f, 0, 0.5f, White).Ball(0, 1, 0, 0.34f, White).Ring(0, 0.76f, 0, 0.26f, 0.08f, Teal);
            model
                .Rod(0, 1, 0.3f, 0, 0.97f, 0.6f, 0.06f, Material.Clay("#ff8a2b"), 0.02f)
                .Can(0, 1.25f, 0, 0.27f, 0.5f, 0.04f, Velvet, 0.04f);
            model.Ball(-0.12f, 1.1f, 0.3f, 0.04f, Coal).Ball(0.12f, 1.1f, 0.3f, 0.04f, Coal).Ball(0, 1.78f, 0, 0.09f, White);
        }
        for (int i = 0; i < 6; i++)
            using (model.At(2.36f, 2 * Storey + 0.95f, Z(44 + i * 8.4f), 0, 0, 90))
                model.Ring(0, 0, 0, 0.2f, 0.07f, LeafDark).Ball(-0.2f, -0.06f, 0, 0.09f, Velvet);
    }

    public static void ForPolar(Model model)
    {
        string[] lights = ["#8ff0e6", "#b9a0ff", "#a0d8ff"];
        foreach (
            (float x, float y, float along) in ((float, float, float)[])
                [(1.9f, 0, 21), (-1.9f, 0, 20), (0, 0, 8), (-1.3f, Sun + 0.8f, 35), (-1.4f, Sun, 54), (-0.9f, Sun, 85)]
        )
            for (int i = 0; i < 5; i++)
                using (model.At(x, y, Z(along), i * 90 + along * 9, i == 0 ? 0 : 28))
                    model.Can(0, -0.05f, 0, 0.2f, i == 0 ? 1.3f : 0.8f, 0.02f, Material.Light(lights[i % 3], 0.35f), 0.03f);
        for (int i = 0; i < 50; i++)
            model.Rod(2.36f, Sun - 0.12f, Z(39 + i), 2.36f, Sun - 0.26f - i * 7 % 4 * 0.06f, Z(39 + i), 0.05f, CaseGlass, 0.01f);
    }

    public static void ForAutumn(Model model)
    {
        foreach (
            (float x, float y, float along, float size) in ((float, float, float, float)[])
                [(0, 0, 14.5f, 1.35f), (1.9f, 0, 20, 0.45f), (-1.9f, 0, 19, 0.55f), (-1.2f, Sun + 0.8f, 35, 0.55f), (-0.9f, Sun, 85, 0.7f)]
        )
            using (model.At(x, y, Z(along), 30, 0, 0, size))
                Pumpkin(model);
    }

    public static void ForPond(Model model)
    {
        using (model.At(0, 0, Z(14.5f), 25, 0, 0, 1.15f))
            Frog(model);
        using (model.At(-1.2f, Sun + 0.8f, Z(35), 30, 0, 0, 0.5f))
            Frog(model);
        foreach ((float x, float y, float along) in ((float, float, float)[])[(1.9f, 0, 20), (-1.9f, 0, 19.5f), (-0.4f, Sun + 0.1f, 78)])
        {
            model.Can(x, y, Z(along), 0.5f, 0.05f, 0.02f, Leaf).Ball(x, y + 0.16f, Z(along), 0.09f, Gold);
            for (int petal = 0; petal < 7; petal++)
                using (model.At(x, y + 0.08f, Z(along), petal * 51, -35))
                    model.Ball(0, 0, 0.2f, 0.09f, 0.04f, 0.18f, Material.Clay("#ffa9c9"));
        }
    }

    private static void Fir(Model model)
    {
        for (int tier = 0; tier < 3; tier++)
            model.Can(0, 0.1f + tier * 0.4f, 0, 0.62f - tier * 0.15f, 0.62f, 0.04f, LeafDark, 0.08f);
        for (int i = 0; i < 14; i++)
            using (model.At(0, 0.22f + i * 0.075f, 0, i * 137))
                model.Ball(0, 0, 0.54f - i * 0.026f, 0.065f, Material.Light(Bright[i % 3 * 2], 0.4f));
        model.Ball(0, 1.58f, 0, 0.11f, Glass);
    }

    private static void Pumpkin(Model model)
    {
        for (int i = 0; i < 9; i++)
            using (model.At(0, 0.62f, 0, i * 40))
                model.Ball(0, 0, 0.42f, 0.38f, 0.62f, 0.48f, Material.Clay("#ff8a2b"));
        model.Rod(0, 1.1f, 0, 0.1f, 1.45f, 0, 0.12f, LeafDark, 0.07f);
        foreach (int side in Sides)
            model.Plate(side * 0.3f, 0.72f, 0.78f, 0.2f, 0.02f, Glass, -0.16f, 0, 0.16f, 0, 0, 0.26f);
        model.Ball(0, 0.4f, 0.76f, 0.42f, 0.1f, 0.15f, Glass, -0.8f);
    }

    private static void Frog(Model model)
    {
        var skin = Material.Glaze("#6fcf4a");
        model.Ball(0, 0.55f, 0, 0.85f, 0.62f, 0.8f, skin).Ball(0, 0.36f, 0.2f, 0.66f, 0.38f, 0.62f, Cream);
        model.Ball(0, 0.66f, 0.68f, 0.36f, 0.035f, 0.13f, Velvet, -0.7f).Can(0, 1.12f, -0.15f, 0.18f, 0.26f, 0.02f, Gold, 0.27f);
        foreach (int side in Sides)
        {
            model.Ball(side * 0.42f, 1.1f, 0.3f, 0.28f, skin).Ball(side * 0.42f, 1.13f, 0.41f, 0.21f, White);
            model.Ball(side * 0.41f, 1.16f, 0.55f, 0.11f, Coal).Ball(side * 0.56f, 0.74f, 0.53f, 0.12f, 0.08f, 0.06f, Coral);
            model.Ball(side * 0.82f, 0.26f, -0.15f, 0.3f, 0.28f, 0.48f, skin).Ball(side * 0.55f, 0.07f, 0.72f, 0.22f, 0.09f, 0.24f, skin);
        }
    }
}
