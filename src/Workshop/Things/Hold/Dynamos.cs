using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Turbines, batteries and the shaft.</summary>
public static class Dynamos
{
    public static void Turbine(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.16f, depth * 0.9f, 0.05f, DarkIron);
        float radius = depth * 0.36f;
        using (model.At(0, radius * 0.75f + 0.12f, 0, 0, 0, 90))
        {
            model.Can(0, -width * 0.46f, 0, radius * 0.72f, width * 0.30f, 0.08f, Iron, radius);
            model.Can(0, -width * 0.17f, 0, radius, width * 0.32f, 0.06f, Material.Glaze("#56a9a3"));
            model.Can(0, width * 0.14f, 0, radius, width * 0.30f, 0.08f, Iron, radius * 0.66f);
            foreach (float y in new[] { -0.17f, 0f, 0.14f })
                model.Ring(0, width * y, 0, radius + 0.01f, 0.045f, Brass);
        }
        for (int i = 0; i < 4; i++)
            Machinery.Gauge(model, -width * 0.3f + i * width * 0.2f, 0.45f, radius * 0.98f, 0.11f);
        model.Rod(-width * 0.2f, radius * 1.6f, 0, -width * 0.2f, radius * 1.6f + 0.3f, 0, 0.12f, Copper);
        model.Rod(width * 0.2f, radius * 1.6f, 0, width * 0.2f, radius * 1.6f + 0.3f, 0, 0.12f, Copper);
        model.Rod(-width * 0.2f, radius * 1.6f + 0.3f, 0, width * 0.2f, radius * 1.6f + 0.3f, 0, 0.12f, Copper);
    }

    public static void SwitchCabinet(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width * 0.94f, 1.12f, depth * 0.9f, 0.05f, Material.Glaze("#4f86a8"));
        model.Box(0, 0.1f, depth * 0.43f, width * 0.78f, 0.92f, 0.04f, 0.02f, Material.Glaze("#6aa5c6"));
        Machinery.Lights(model, -0.16f, 0.9f, depth * 0.47f, 4);
        Machinery.Gauge(model, 0, 0.66f, depth * 0.46f, 0.10f);
        model.Box(0, 0.24f, depth * 0.46f, 0.2f, 0.2f, 0.03f, 0.01f, Material.Light("#ffcf4a", 0.8f));
    }

    public static void Batteries(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.10f, depth, 0.03f, DarkIron);
        int count = (int)(width / 0.36f);
        for (int i = 0; i < count; i++)
        {
            float x = -width / 2 + (i + 0.5f) * width / count;
            model.Box(x, 0.08f, 0, 0.29f, 0.46f, depth * 0.8f, 0.05f, Material.Glaze(i % 2 == 0 ? "#ffc145" : "#f6a93a"));
            foreach (int end in Sides)
                model.Can(x + end * 0.07f, 0.53f, 0, 0.035f, 0.07f, 0.01f, end < 0 ? MachineRed : DarkIron);
        }
        model.Rod(-width * 0.4f, 0.62f, 0.06f, width * 0.4f, 0.62f, 0.06f, 0.025f, Copper);
    }

    public static void Bridge(Model model, float width)
    {
        for (int k = 0; k < 3; k++)
            model.Rod(-width / 2, 0.36f + k * 0.12f, 0, width / 2, 0.36f + k * 0.12f, 0, 0.048f, k == 1 ? Brass : Copper);
        for (float x = -width / 2 + 0.2f; x <= width / 2; x += (width - 0.4f) / 4)
            model.Box(x, 0, 0, 0.10f, 0.68f, 0.16f, 0.03f, DarkIron);
        Machinery.Wheel(model, width * 0.12f, 0.48f, 0.14f, 0.14f);
    }

    public static void Shaft(Model model, float width)
    {
        using (model.At(0, 0.42f, 0, 0, 0, 90))
        {
            model.Can(0, -width / 2, 0, 0.19f, width, 0.04f, Steel);
            for (float x = -width / 2 + 0.4f; x < width / 2; x += 1.7f)
                model.Ring(0, x, 0, 0.19f, 0.045f, Brass);
        }
    }

    public static void Bearing(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width * 0.95f, 0.30f, depth * 0.9f, 0.06f, Iron);
        using (model.At(0, 0.42f, 0, 0, 0, 90))
            model.Can(0, -width * 0.40f, 0, 0.40f, width * 0.80f, 0.07f, MachineRed);
        model.Ball(0, 0.86f, 0, 0.06f, Brass);
    }
}
