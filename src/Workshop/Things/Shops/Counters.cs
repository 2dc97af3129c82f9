/*
 * Models shop desks and what stands on them. Counter makes the bare desk, with plinth, body, top
 * and front panels coloured from a Tones, and CashDesk, InfoCorner and InfoDesk call it first and
 * then set their goods on it; PetCorner.CakeStand does the same. Nothing passes the height back,
 * so the caller must place goods at the same height it gave Counter, which is CounterTop unless it
 * says otherwise.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Desks with somebody behind them.</summary>
public static class Counters
{
    public static void Counter(Model model, float width, float depth, Tones tones, float height = CounterTop)
    {
        var front = Material.Clay(tones.Accent);
        // Style 2 brings the gold plinth and the knobs on the panels. Style 0 changes the top to
        // oak; any other value gets the cream one.
        bool rich = tones.Style == 2;
        model.Box(0, 0, 0, width - 0.08f, 0.09f, depth - 0.10f, 0.03f, rich ? Gold : Walnut);
        model.Box(0, 0.06f, -0.02f, width - 0.04f, height - 0.12f, depth - 0.08f, 0.05f, front);
        // From height - 0.08 and 0.085 thick, the top ends 0.005 above the nominal height, so
        // goods placed at height sink in a hair and show no gap.
        model.Box(0, height - 0.08f, 0, width, 0.085f, depth + 0.04f, 0.038f, tones.Style == 0 ? Oak : Material.Glaze("#fff6e6"));
        // Aims at panels about 0.52 wide, with at least one on a narrow desk. Width 2 gives 3.85,
        // rounded to 4, and a step of 0.47, so the centres fall at -0.705, -0.235, 0.235 and
        // 0.705.
        int count = Math.Max(1, (int)MathF.Round(width / 0.52f));
        float step = (width - 0.12f) / count;
        for (int i = 0; i < count; i++)
        {
            float x = -width / 2 + 0.06f + step * (i + 0.5f);
            model.Box(
                x,
                0.14f,
                depth / 2 - 0.07f,
                step - 0.09f,
                height - 0.29f,
                0.05f,
                0.02f,
                Material.Clay(i % 2 == 0 ? tones.Trim : Shade(tones.Accent, 1.10f))
            );
            if (rich)
                model.Ball(x, height / 2, depth / 2 - 0.03f, 0.045f, Gold);
        }
    }

    public static void Till(Model model, float x, float y, float z = 0)
    {
        model.Box(x, y, z - 0.02f, 0.36f, 0.13f, 0.30f, 0.04f, Material.Glaze("#e2574c"));
        // The half turn points the screen to negative z, towards whoever serves, as the desk's
        // panels face positive z.
        using (model.At(x, y + 0.11f, z - 0.06f, 180, 28))
        {
            model.Box(0, 0, 0, 0.30f, 0.20f, 0.07f, 0.03f, Material.Glaze("#fff6e6"));
            model.Box(0, 0.04f, 0.03f, 0.22f, 0.12f, 0.03f, 0.01f, Material.Light("#8fe8d0", 0.7f));
        }
        model.Ball(x + 0.12f, y + 0.14f, z + 0.08f, 0.03f, Gold);
    }

    public static void CashDesk(Model model, float width, float depth, Tones tones)
    {
        Counter(model, width, depth, tones);
        Till(model, -width * 0.22f, CounterTop);
        // The flowers below share this vase's x and z, and the first starts at its top, 0.11 above
        // the counter.
        model.Can(width * 0.30f, CounterTop, 0.05f, 0.05f, 0.11f, 0.02f, White, 0.04f);
        Plants.Flower(model, width * 0.30f, CounterTop + 0.11f, 0.05f, "#ff6f91", 1.3f);
        Plants.Flower(model, width * 0.30f + 0.06f, CounterTop + 0.08f, 0.07f, "#ffd35c", 1.1f);
        model.Ball(width * 0.08f, CounterTop + 0.02f, 0.12f, 0.055f, 0.05f, 0.055f, Gold);
    }

    public static void InfoCorner(Model model, float width, float depth, Tones tones)
    {
        // A higher desk than the default: the 0.74 returns in the globe and dish below and must
        // change with it.
        Counter(model, width, depth, tones, 0.74f);
        using (model.At(0.3f, 0.74f, 0, 0, 0, 0, 0.85f))
            Salon.Globe(model);
        model.Ball(-0.6f, 0.78f, 0.1f, 0.07f, 0.06f, 0.07f, Gold);
        Kitchen.Dish(model, -width * 0.38f, 0.74f, 0, 3);
    }

    public static void InfoDesk(Model model, float width, float depth, Tones tones)
    {
        Counter(model, width, depth, tones);
        model.Ball(-0.3f, CounterTop + 0.02f, 0.12f, 0.07f, 0.06f, 0.07f, Gold);
        model.Box(0.3f, CounterTop, 0, 0.3f, 0.04f, 0.22f, 0.015f, Material.Clay("#fff1d8"));
        model.Box(0.75f, CounterTop, -0.05f, 0.22f, 0.14f, 0.16f, 0.03f, Material.Clay("#f0705f"));
        model.Can(-0.9f, CounterTop, 0, 0.06f, 0.13f, 0.03f, White);
        Plants.Flower(model, -0.9f, CounterTop + 0.13f, 0, "#ffd35c", 1.5f);
        Plants.Flower(model, -0.84f, CounterTop + 0.10f, 0.03f, "#ff6f91", 1.4f);
    }
}
