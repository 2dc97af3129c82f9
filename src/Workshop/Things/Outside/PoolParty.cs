/*
 * Draws the floating things of a pool party around their own origin, with y 0 at the water. Raft
 * builds the dance floor and its arch and calls Loudspeaker for the speakers, while Float makes a
 * small ring by itself. RaftTop and FloatTop also set the height of the surfaces drawn here, so
 * whoever is placed by them stays on top.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>What is blown up for a party in the pool.</summary>
public static class PoolParty
{
    /// <summary>How high above the water one stands on each.</summary>
    public const float RaftTop = 0.3f;
    public const float FloatTop = 0.12f;

    /// <summary>A dance floor in a striped ring. Arch and loudspeakers keep to the back, so that they hide nobody.</summary>
    public static void Raft(Model model)
    {
        model.Ring(0, 0.02f, 0, 1.42f, 0.05f, Material.Light("#f2fffc", 0.35f));
        model.Can(0, 0, 0, 1.1f, RaftTop - 0.02f, 0.04f, Cream);
        for (int i = 0; i < 16; i++)
        {
            // Sixteen steps of an eighth of a half turn close the tube, and an even number keeps
            // the two colours alternating over the join.
            Vector3 from = OnRim(i);
            Vector3 to = OnRim(i + 1);
            model.Rod(from, to, 0.2f, 0.2f, Material.Glaze(i % 2 == 0 ? "#ff6f9c" : "#fff6ee"));
        }
        // Each smaller disc is 0.005 taller, so its colour lies free of the one below: 0.29, 0.295
        // and 0.30, the last being RaftTop.
        foreach ((int i, string hex) in ((string[])["#8f6fe0", "#3fc0bc", "#ffd23f"]).Index())
            model.Can(0, 0, 0, 0.9f - i * 0.28f, RaftTop - 0.01f + i * 0.005f, 0.01f, Material.Glaze(hex));
        using (model.At(0, 0, 0, 45))
        {
            for (int i = 0; i <= 14; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.PI / 14);
                model.Ball(cos * 1.02f, 0.45f + sin * 1.55f, -0.6f + i % 2 * 0.07f, 0.18f, Material.Glaze(Bright[i % Bright.Length]));
            }
            foreach (int side in Sides)
                Loudspeaker(model, side * 0.82f);
        }

        static Vector3 OnRim(int step) => new(float.CosPi(step / 8f) * 1.18f, 0.16f, float.SinPi(step / 8f) * 1.18f);
    }

    public static void Float(Model model, string hex)
    {
        model.Ring(0, 0.01f, 0, 0.54f, 0.035f, Material.Light("#f2fffc", 0.35f));
        model.Can(0, 0, 0, 0.36f, FloatTop, 0.03f, Cream);
        model.Ring(0, 0.08f, 0, 0.38f, 0.11f, Material.Glaze(hex));
    }

    private static void Loudspeaker(Model model, float x)
    {
        // Sunk 0.02 below RaftTop to meet the cream floor. The front face lies at -0.1 + 0.15 =
        // 0.05, where the gold cones sit.
        model.Box(x, RaftTop - 0.02f, -0.1f, 0.34f, 0.56f, 0.3f, 0.06f, Navy);
        model.Ball(x, RaftTop + 0.17f, 0.05f, 0.12f, 0.12f, 0.04f, Gold);
        model.Ball(x, RaftTop + 0.41f, 0.05f, 0.07f, 0.07f, 0.04f, Gold);
    }
}
