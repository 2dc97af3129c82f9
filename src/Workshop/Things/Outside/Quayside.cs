/*
 * Draws separate pieces of quay and park scenery, each by a method that adds its solids to the
 * given Model around its own origin. The methods don't call one another and share no state, so
 * each can be changed alone. What looks scattered here comes from fixed formulas or a fixed seed
 * and falls the same way at each build. Palm, Arch and Stall get fronds, letters and awning from
 * Plants, Lettering and Town.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>What stands on a quay and in its parks.</summary>
public static class Quayside
{
    public static void Palm(Model model, float height = 3.0f)
    {
        var bark = Material.Clay("#b98557");
        var bark2 = Material.Clay("#a3714a");
        int count = 9;
        // The trunk bends with t squared, so it leaves the ground upright and leans more and more,
        // to 0.55 in x and 0.1 in z at the crown.
        Vector3 P(float t) => new(0.55f * t * t, height * t, 0.1f * t * t);
        for (int i = 0; i < count; i++)
        {
            var a = P(i / (float)count);
            var b = P((i + 1f) / count);
            // Each piece ends narrower than the next begins, 0.115 against 0.144 at the first
            // joint, which makes the ringed steps of the bark.
            model.Rod(a, b, 0.15f - 0.006f * i, 0.115f - 0.006f * i, i % 2 == 0 ? bark : bark2);
        }
        var t = P(1);
        Plants.Fronds(model, t.X, t.Y, t.Z, 11, 1.45f, 0.20f);
        for (int i = 0; i < 3; i++)
            model.Ball(t.X + 0.14f * MathF.Cos(i * 2.1f), t.Y - 0.10f, t.Z + 0.14f * MathF.Sin(i * 2.1f), 0.12f, Material.Clay("#8d5c3a"));
        model.Ball(0, 0, 0, 0.32f, 0.10f, 0.32f, Leaf);
    }

    /// <summary>The arch where guests are welcomed.</summary>
    public static void Arch(Model model)
    {
        foreach (int side in Sides)
        {
            model.Box(side * 0.85f, 0, 0, 0.34f, 0.30f, 0.34f, 0.05f, Cream);
            model.Can(side * 0.85f, 0.25f, 0, 0.09f, 1.6f, 0.02f, White);
        }
        for (int i = 0; i < 19; i++)
        {
            // Nineteen balls make steps of 10 degrees from side to side, and the radius of 0.85 in
            // x brings both ends down on the posts.
            float angle = MathF.PI * i / 18;
            float x = MathF.Cos(angle) * 0.85f;
            float y = 1.75f + MathF.Sin(angle) * 0.55f;
            model.Ball(x, y, 0, 0.15f, i % 2 == 0 ? Leaf : LeafDark);
            // Just the even i get a flower, and i % 3 then runs 0, 2, 1, so the colours come in
            // the order pink, cream, yellow.
            if (i % 2 == 0)
                model.Ball(
                    x,
                    y + 0.03f,
                    0.13f,
                    0.075f,
                    Material.Clay(
                        i % 3 == 0 ? "#ff6f91"
                        : i % 3 == 1 ? "#ffd35c"
                        : "#fff3e0"
                    )
                );
        }
        model.Box(0, 1.62f, 0, 1.5f, 0.34f, 0.09f, 0.04f, Material.Glaze("#2f5c94"));
        Lettering.Write(model, "MARIVOS", -0.50f, 1.70f, 0.05f, 0.18f, Material.Clay("#fff6e6"), 0.13f);
    }

    public static void Tree(Model model, string hex)
    {
        var a = Material.Clay(hex);
        model.Rod(0, 0.1f, 0, 0.03f, 1.1f, 0, 0.12f, Material.Clay("#9c6a44"), 0.08f);
        model.Rod(0.02f, 0.7f, 0, 0.28f, 1.15f, 0.05f, 0.06f, Material.Clay("#9c6a44"), 0.04f);
        using (model.Melt(0.10f))
        {
            model.Ball(0, 1.5f, 0, 0.62f, 0.54f, 0.60f, a);
            model.Ball(0.40f, 1.30f, 0.18f, 0.36f, a);
            model.Ball(-0.40f, 1.32f, 0.12f, 0.38f, a);
            model.Ball(0.05f, 1.25f, 0.40f, 0.36f, a);
            model.Ball(0.12f, 1.86f, -0.05f, 0.38f, a);
        }
        Material b = a with { Colour = Vector3.Lerp(a.Colour, Material.Hex("#fff6c8"), 0.3f) };
        for (int i = 0; i < 34; i++)
        {
            // Each tuft turns 2.4 radians, about 137.5 degrees, past the last, so the tufts climb
            // without lining up in columns.
            float t = i * 2.4f;
            float height = 1.12f + i * 0.033f;
            // Follows an ellipse round y 1.5: 0.62 there, about 0.18 at the topmost tuft. The
            // floor of 0.05 keeps the root real should the height range grow; at present the term
            // stays above 0.08.
            float radius = 0.62f * MathF.Sqrt(MathF.Max(0.05f, 1 - MathF.Pow((height - 1.5f) / 0.74f, 2)));
            // The yaw of 90 - t, with t brought into degrees, turns each tuft to face outwards.
            using (model.At(MathF.Cos(t) * radius, height, MathF.Sin(t) * radius, 90 - t * 57.3f, -20))
                model.Ball(0, 0, 0, 0.095f, 0.085f, 0.045f, b);
        }
    }

    public static void Balloons(Model model)
    {
        model.Can(0, 0, 0, 0.18f, 0.20f, 0.05f, Navy);
        string[] colours = ["#f0563f", "#ffc130", "#3fb0ac", "#ff8fb0", "#5f8fe0", "#8fd36b", "#c58be8", "#ff9b45"];
        // Each balloon takes its own colour by index, so the list must hold at least as many as
        // the loop counts. They wind outwards from 0.12 to 0.365 while sinking from 1.95 to 1.46,
        // so the outer ones hang lower.
        for (int i = 0; i < 8; i++)
        {
            float angle = i * 2.4f;
            float radius = 0.12f + 0.035f * i;
            float height = 1.95f - 0.07f * i;
            float x = MathF.Cos(angle) * radius;
            float z = MathF.Sin(angle) * radius;
            model.Rod(0, 0.2f, 0, x, height - 0.2f, z, 0.010f, Cream);
            model.Ball(x, height, z, 0.19f, 0.22f, 0.19f, Material.Glaze(colours[i]));
            model.Can(x, height - 0.25f, z, 0.035f, 0.05f, 0.01f, Material.Glaze(colours[i]), 0.015f);
        }
    }

    public static void ParkBench(Model model)
    {
        foreach (int side in Sides)
        {
            model.Rod(side * 0.55f, 0.03f, 0.14f, side * 0.55f, 0.32f, 0.14f, 0.035f, Navy);
            model.Rod(side * 0.55f, 0.03f, -0.14f, side * 0.55f, 0.70f, -0.22f, 0.035f, Navy);
        }
        for (int i = 0; i < 3; i++)
        {
            model.Box(0, 0.32f, 0.14f - i * 0.14f, 1.36f, 0.06f, 0.12f, 0.025f, Oak);
            if (i < 2)
                model.Box(0, 0.46f + i * 0.15f, -0.18f - i * 0.03f, 1.36f, 0.12f, 0.06f, 0.025f, Oak);
        }
    }

    /// <summary>A bed of lawn with a stone edge and flowers.</summary>
    public static void Lawn(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.14f, depth, 0.06f, Cream);
        model.Box(0, 0.04f, 0, width - 0.22f, 0.15f, depth - 0.22f, 0.05f, Material.Clay("#b9e07e", Pattern.Speckle, "#addb70"));
        // A fixed seed gives the same bed each time. Every flower draws x and then z, so another
        // draw in between would move all that follow.
        var r = new Random(7);
        string[] colours = ["#ff6f91", "#ffd35c", "#fff3e0", "#c58be8"];
        // The number follows the area and is cut down to a whole: 3 by 2 gives 13. Taking 0.6 off
        // width and depth keeps the centres at least 0.3 from the edge, past the 0.11 of stone.
        for (int i = 0; i < (int)(width * depth * 2.2f); i++)
        {
            float x = ((float)r.NextDouble() - 0.5f) * (width - 0.6f);
            float z = ((float)r.NextDouble() - 0.5f) * (depth - 0.6f);
            model.Ball(x, 0.20f, z, 0.10f, 0.08f, 0.10f, LeafDark);
            model.Ball(x, 0.29f, z, 0.065f, Material.Clay(colours[i % 4]));
        }
    }

    public static void Stall(Model model)
    {
        model.Box(0, 0, 0, 1.8f, 0.62f, 0.8f, 0.05f, Oak);
        for (int i = 0; i < 6; i++)
            model.Box(-0.75f + i * 0.3f, 0.06f, 0.40f, 0.26f, 0.5f, 0.04f, 0.015f, Material.Clay(i % 2 == 0 ? "#e9b577" : "#f3c88c"));
        string[] colours = ["#ff8a2b", "#e2474c", "#8fcf4d", "#ffd23f"];
        for (int i = 0; i < 4; i++)
        {
            float x = -0.66f + i * 0.44f;
            model.Box(x, 0.60f, 0.05f, 0.40f, 0.14f, 0.62f, 0.03f, Material.Clay("#c98b54"));
            // Two columns by four rows, with k / 2 in whole numbers: k = 5 goes to the second
            // column and third row.
            for (int k = 0; k < 8; k++)
                model.Ball(x - 0.10f + (k % 2) * 0.19f, 0.77f, -0.16f + (k / 2) * 0.14f, 0.088f, Material.Glaze(colours[i]));
        }
        foreach (int side in Sides)
        {
            model.Rod(side * 0.86f, 0, -0.36f, side * 0.86f, 1.75f, -0.36f, 0.04f, Cream);
            model.Rod(side * 0.86f, 0.6f, 0.36f, side * 0.86f, 1.55f, 0.36f, 0.04f, Cream);
        }
        Town.Awning(model, 0, 1.88f, -0.42f, 2.0f, "#8fcf4d", 1.05f);
    }

    public static void Bollard(Model model)
    {
        model.Can(0, 0, 0, 0.17f, 0.07f, 0.02f, Navy);
        model.Can(0, 0.04f, 0, 0.11f, 0.30f, 0.03f, Navy, 0.10f);
        model.Ball(0, 0.38f, 0, 0.17f, 0.09f, 0.17f, Navy);
        model.Ring(0, 0.15f, 0, 0.13f, 0.035f, Material.Clay("#e6c48a"));
        model.Ring(0, 0.22f, 0, 0.13f, 0.035f, Material.Clay("#e6c48a"));
    }

    public static void Bush(Model model)
    {
        using (model.Melt(0.08f))
        {
            model.Ball(0, 0.22f, 0, 0.38f, 0.28f, 0.36f, Leaf);
            model.Ball(0.28f, 0.17f, 0.12f, 0.25f, 0.2f, 0.25f, Leaf);
            model.Ball(-0.25f, 0.18f, 0.1f, 0.27f, 0.22f, 0.25f, Leaf);
        }
        string[] colours = ["#ff6f91", "#ffd35c", "#fff3e0"];
        // Sine and cosine at unlike rates make the flowers look scattered; z stays between 0.08
        // and 0.28, on the front half.
        for (int i = 0; i < 9; i++)
            model.Ball(
                -0.35f + i * 0.09f,
                0.34f + 0.10f * MathF.Sin(i * 1.9f),
                0.18f + 0.10f * MathF.Cos(i * 2.7f),
                0.055f,
                Material.Clay(colours[i % 3])
            );
    }

    public static void IceCart(Model model)
    {
        model.Box(0, 0.22f, 0, 1.1f, 0.55f, 0.62f, 0.08f, Material.Glaze("#ff9fb8"));
        model.Box(0, 0.74f, 0, 1.18f, 0.08f, 0.70f, 0.03f, Cream);
        // Turning by 90 lays the cans on their side, facing positive z; the hub reaches 0.03
        // further out than the wheel.
        foreach (int side in Sides)
            using (model.At(side * 0.34f, 0.20f, 0.32f, 0, 90))
            {
                model.Can(0, -0.03f, 0, 0.20f, 0.07f, 0.03f, Material.Clay("#6b4a5a"));
                model.Can(0, 0.0f, 0, 0.06f, 0.07f, 0.02f, Gold);
            }
        string[] colours = ["#ffd9e2", "#a8e0c0", "#c98b54", "#ffe08a"];
        for (int i = 0; i < 4; i++)
            model.Ball(-0.36f + i * 0.24f, 0.84f, 0.05f, 0.115f, Material.Clay(colours[i]));
        model.Rod(0, 0.8f, -0.2f, 0, 1.7f, -0.2f, 0.035f, Oak);
        model.Ball(0, 1.62f, -0.2f, 0.85f, 0.28f, 0.85f, Material.Clay("#ff9fb8", Pattern.Fan, "#fff6e6", 0.5f));
        model.Ball(0, 1.92f, -0.2f, 0.05f, Gold);
        using (model.At(0, 0.5f, 0.32f))
        {
            // Wider at the top than at the foot, 0.09 against 0.015, which makes a cone standing
            // on its point under the scoop.
            model.Can(0, -0.16f, 0.02f, 0.015f, 0.20f, 0.01f, Material.Clay("#e0a15c"), 0.09f);
            model.Ball(0, 0.08f, 0.02f, 0.10f, Cream);
        }
    }

    /// <summary>Half a gangway, so that people can walk between its rails.</summary>
    public static void HalfGangway(Model model, float rise, float run, bool floor, int side)
    {
        float pitch = MathF.Atan2(rise, run) * 57.2958f;
        float length = MathF.Sqrt(rise * rise + run * run);
        // Posts are shared out over whole gaps of at least 0.5, and count divides the length
        // below, so the slope must be at least that long. A rise of 3 over a run of 4 gives length
        // 5, pitch 36.9 degrees, 10 gaps and 11 posts.
        int count = (int)(length / 0.5f);
        // In the tilted frame the gangway runs from 0 to -length on z, so it climbs towards
        // negative z.
        using (model.At(0, 0.05f, 0, 0, pitch))
        {
            // The floor has the full width while a call draws one rail, so of two calls with
            // opposite sides one should ask for the floor.
            if (floor)
            {
                model.Box(0, -0.04f, -length / 2, 1.15f, 0.12f, length, 0.03f, Oak);
                for (int i = 0; i < length / 0.26f; i++)
                    model.Box(0, 0.06f, -0.12f - i * 0.26f, 0.96f, 0.05f, 0.07f, 0.02f, Material.Clay("#c4824a"));
            }
            for (int i = 0; i <= count; i++)
                model.Rod(side * 0.54f, 0.05f, -i * length / count, side * 0.54f, 0.58f, -i * length / count, 0.032f, White);
            model.Rod(side * 0.54f, 0.58f, 0, side * 0.54f, 0.58f, -length, 0.045f, Material.Clay("#f0705f"));
            model.Rod(side * 0.54f, 0.32f, 0, side * 0.54f, 0.32f, -length, 0.022f, White);
        }
    }
}
