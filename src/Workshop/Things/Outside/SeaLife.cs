/*
 * Builds sea creatures, boats, a buoy and two small islands out of simple solids added to the
 * Model the caller passes in. The methods return nothing and the class holds no state, so the
 * result is whatever the Model has gathered by the end. Position comes from At scopes: coordinates
 * inside one are relative to it, and leaving the using block ends it. Melt scopes work the same
 * way and group the solids meant to form one body, so what must stay separate is added after the
 * block closes. Island and Cay also call builders from Town and Quayside at reduced scale, and
 * ToyLiner hangs LifeBoat along its side.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>What swims, flies and sails round the ship.</summary>
public static class SeaLife
{
    /// <summary>
    /// The nose points along +x. The single eye, the cheek and the one side fin all sit at positive
    /// z, so +z is the side meant to be seen.
    /// </summary>
    public static void Dolphin(Model model)
    {
        var back = Material.Glaze("#6f9fc8");
        var belly = Material.Glaze("#e6f1f7");
        // The last angle turns about z, and a positive value lifts the +x end, so 8 degrees raises
        // the nose.
        using (model.At(0, 0.30f, 0, 0, 0, 8))
        {
            using (model.Melt(0.08f))
            {
                model.Ball(0, 0.1f, 0, 0.62f, 0.22f, 0.20f, back, 0.55f);
                model.Ball(0.50f, 0.05f, 0, 0.20f, 0.17f, 0.16f, back);
                model.Rod(0.62f, -0.02f, 0, 0.80f, -0.10f, 0, 0.06f, back, 0.04f);
                model.Rod(-0.5f, -0.04f, 0, -0.72f, -0.24f, 0, 0.10f, back, 0.05f);
                model.Ball(-0.80f, -0.28f, 0, 0.10f, 0.035f, 0.24f, back);
                model.Rod(-0.05f, 0.28f, 0, -0.20f, 0.48f, 0, 0.07f, back, 0.025f);
                model.Rod(0.2f, 0.0f, 0.16f, 0.05f, -0.14f, 0.32f, 0.06f, back, 0.025f);
            }
            // The belly stays outside the Melt scope to keep its own edge. It reaches down to
            // -0.17 where the back ends at -0.12, yet is narrower (0.185 against 0.20), so it
            // shows underneath and not on the flanks.
            model.Ball(0.15f, 0.0f, 0, 0.50f, 0.17f, 0.185f, belly, 0.55f);
            model.Ball(0.56f, 0.08f, 0.15f, 0.025f, Material.Glaze("#2a2433"));
            model.Ball(0.47f, 0.01f, 0.155f, 0.035f, 0.025f, 0.02f, Material.Skin("#f0a0a0"));
        }
    }

    /// <summary>Where a dolphin left the water: a low heap of foam, and spray that is finer the higher it flies.</summary>
    public static void Splash(Model model)
    {
        // About 137.5 degrees in radians. Turning by this much from one piece to the next keeps
        // neighbours from lining up in spokes.
        const float goldenAngle = 2.39996f;
        const int lumps = 14;
        const int drops = 34;
        using (model.Melt(0.05f))
            for (int i = 0; i < lumps; i++)
            {
                // The square root gives each lump the same share of area, so the heap is evenly
                // filled instead of crowded in the middle. The distance runs from about 0.064 for
                // the first lump to 0.334 for the last.
                float far = 0.34f * MathF.Sqrt((i + 0.5f) / lumps);
                // Shrinks outward from about 0.117 to 0.063. It stays positive because far is
                // below 0.34.
                float size = 0.13f - 0.2f * far;
                model.Ball(MathF.Cos(i * goldenAngle) * far, 0.02f, MathF.Sin(i * goldenAngle) * far, size, SeaFoam);
            }
        for (int i = 0; i < drops; i++)
        {
            // Taking the middle of each step keeps share strictly between 0 and 1, here from about
            // 0.015 to 0.985.
            float share = (i + 0.5f) / drops;
            float far = 0.14f + 0.3f * share;
            // The remainder sends drops in turn to a third, two thirds or all of the height their
            // share allows, so the spray fills a volume and not a single cone. Drop 32 has share
            // 0.956 and the full factor, which puts it at about 0.465. The division is done in
            // float, so nothing is truncated.
            float high = 0.14f + 0.34f * share * (i % 3 + 1) / 3;
            model.Ball(MathF.Cos(i * goldenAngle) * far, high, MathF.Sin(i * goldenAngle) * far, 0.042f - 0.026f * share, SeaFoam);
        }
    }

    /// <summary>
    /// The gull faces +z with its wings along x. A flap of 1 raises the wings, 0 lays them level
    /// and a negative value takes them below the body.
    /// </summary>
    public static void Gull(Model model, float flap = 1)
    {
        using (model.Melt(0.04f))
        {
            model.Ball(0, 0, 0, 0.10f, 0.09f, 0.22f, White);
            model.Ball(0, 0.05f, 0.22f, 0.085f, White);
            model.Ball(0, 0.01f, -0.24f, 0.08f, 0.025f, 0.10f, White);
        }
        model.Rod(0, 0.04f, 0.29f, 0, 0.02f, 0.37f, 0.026f, Material.Glaze("#ff9b2e"), 0.012f);
        foreach (int side in Sides)
        {
            model.Ball(side * 0.065f, 0.08f, 0.27f, 0.014f, Material.Glaze("#2a2433"));
            using (model.At(side * 0.08f, 0.03f, 0.02f, 0, 0, side * 24 * flap))
                model.Ball(side * 0.20f, 0, 0, 0.23f, 0.028f, 0.10f, White);
            // The outer wing has to start where the inner one has risen to. That joint lies 0.35
            // out from the shoulder, and 0.35 times the tangent of 24 degrees is about 0.16, hence
            // 0.16 * flap. Change the 24 and this height together. The roll of -12 bends the tip
            // back against the inner wing.
            using (model.At(side * 0.43f, 0.03f + 0.16f * flap, -0.01f, side * 14, 0, side * -12 * flap))
            {
                model.Ball(side * 0.13f, 0, 0, 0.18f, 0.022f, 0.075f, Material.Glaze("#b9c8d6"));
                model.Ball(side * 0.26f, 0, -0.01f, 0.07f, 0.020f, 0.045f, Material.Glaze("#4a5568"));
            }
        }
    }

    public static void SailBoat(Model model, string hull = "#f0705f", string sail = "#fff6e6")
    {
        // Outlines are flat arrays of x, z pairs: 36 points, one every 10 degrees, make 72
        // numbers. The loop bound, the divisor and both array sizes must change together.
        var plan = new float[72];
        var hollow = new float[72];
        for (int i = 0; i < 36; i++)
        {
            float angle = i * MathF.Tau / 36;
            float c = MathF.Cos(angle);
            float n = MathF.Sin(angle); // blunt behind, pointed in front
            // The branch also keeps the base of the power from being negative, which with a
            // fractional exponent would give NaN.
            float x = c > 0 ? c * 1.10f : -0.98f * MathF.Pow(-c, 0.7f);
            // The absolute value is raised and the sign put back, again to avoid NaN. An exponent
            // above 1 pinches the bow and one below 1 fills the stern: at 30 degrees z is about
            // 0.17, at 150 degrees about 0.24.
            float z = MathF.Sign(n) * MathF.Pow(MathF.Abs(n), c > 0 ? 1.25f : 0.75f) * 0.40f;
            plan[i * 2] = x;
            plan[i * 2 + 1] = z;
            hollow[i * 2] = x * 0.86f;
            hollow[i * 2 + 1] = z * 0.74f;
        }
        using (model.Melt(0.02f))
        {
            model.Slab(0, -0.14f, 0, 0.56f, 0.05f, Material.Glaze(hull), plan, 0.35f);
            // The cut comes after the hull and inside the same scope, since it has to take
            // material out of it. It spans 0.27 to 0.67, past the hull's top at 0.42, so the boat
            // is open above and keeps a floor.
            model.Cut().Slab(0, 0.27f, 0, 0.40f, 0.02f, Material.Clay("#d99a5b", Pattern.Wood, "#b9743b"), hollow);
        }
        // The floorboards reuse the hollow outline and end at 0.28, just over the cut's floor at
        // 0.27, so the planks and not the hull colour show inside.
        model.Slab(0, 0.22f, 0, 0.06f, 0.01f, Material.Clay("#d99a5b", Pattern.Wood, "#b9743b"), hollow);
        model.Rod(0.1f, 0.2f, 0, 0.1f, 2.3f, 0, 0.035f, Oak);
        model.Rod(0.1f, 0.62f, 0, -0.95f, 0.62f, 0.0f, 0.03f, Oak);
        // The sun is behind the sails and shines through them; lit like clay they would be the colour of mud.
        Material cloth = Material.Clay(sail, Pattern.Stripes, "#7fcdd6", 0.55f) with
        {
            Glow = 0.45f,
        };
        // The corners are x, y pairs. The sail's straight edge at 0.03 stays clear of the mast at
        // 0.1, and its foot at 0.70 clears the boom at 0.62.
        model.Plate(0, 0, 0, 0.07f, 0.03f, cloth, 0.03f, 0.70f, 0.03f, 2.2f, -0.35f, 1.45f, -0.92f, 0.70f);
        model.Plate(
            0,
            0,
            0.02f,
            0.06f,
            0.025f,
            Material.Clay(hull) with
            {
                Glow = 0.45f,
            },
            0.20f,
            0.66f,
            0.20f,
            1.9f,
            0.62f,
            1.2f,
            1.05f,
            0.62f
        );
        model.Box(0.1f, 2.28f, 0, 0.26f, 0.12f, 0.03f, 0.01f, Material.Clay("#ffc83d"));
    }

    public static void Buoy(Model model)
    {
        model.Can(0, -0.05f, 0, 0.32f, 0.24f, 0.08f, Material.Glaze("#e2474c"), 0.28f);
        model.Can(0, 0.16f, 0, 0.22f, 0.50f, 0.03f, Material.Glaze("#e2474c"), 0.09f);
        model.Can(0, 0.34f, 0, 0.172f, 0.13f, 0.02f, White, 0.138f);
        // With its centre at 0.74 and a radius of 0.09, the lamp reaches down to 0.65 and so sits
        // in the body, which ends at 0.66.
        model.Ball(0, 0.74f, 0, 0.09f, Material.Light("#ffe38a", 0.9f));
    }

    /// <summary>A lifeboat on its davits, lying along x.</summary>
    public static void LifeBoat(Model model)
    {
        var material = Material.Glaze("#ff8040");
        using (model.Melt(0.06f))
        {
            model.Ball(0, 0.24f, 0, 0.92f, 0.30f, 0.36f, material);
            model.Box(0, 0.08f, 0, 1.1f, 0.20f, 0.40f, 0.10f, material);
        }
        // This cover is shorter and narrower than the orange hull but reaches 0.64 against the
        // hull's 0.54, so white appears only along the top.
        model.Ball(0, 0.32f, 0, 0.84f, 0.32f, 0.33f, White);
        model.Ring(0, 0, 0, 0.01f, 0.01f, material);
        for (int i = 0; i < 4; i++)
            model.Ball(-0.42f + i * 0.28f, 0.42f, 0.27f, 0.075f, 0.06f, 0.04f, Material.Glaze("#3d6d8f"));
        model.Rod(-0.88f, 0.26f, 0.12f, 0.88f, 0.26f, 0.12f, 0.02f, Material.Glaze("#2f5c94"));
        foreach (int side in Sides)
        {
            // The davits stand at negative z and swing over the boat at z 0. Whoever places the
            // boat must therefore have the ship on its -z side, as ToyLiner does.
            model.Rod(side * 0.66f, -0.1f, -0.40f, side * 0.66f, 0.84f, -0.36f, 0.05f, White);
            model.Rod(side * 0.66f, 0.84f, -0.36f, side * 0.66f, 0.90f, 0.0f, 0.045f, White);
            // The rope ends at 0.5, just inside the cover, which is about 0.52 high at this
            // distance from the middle.
            model.Rod(side * 0.66f, 0.88f, 0, side * 0.66f, 0.5f, 0, 0.015f, Steel);
        }
    }

    public static void Fish(Model model, string hex)
    {
        var material = Material.Glaze(hex);
        using (model.Melt(0.04f))
        {
            model.Ball(0, 0, 0, 0.24f, 0.15f, 0.08f, material);
            model.Ball(-0.27f, 0, 0, 0.08f, 0.13f, 0.03f, material);
        }
        // Shifted 0.02 toward +z, the band bulges out of the body on that side and stays buried on
        // the other. The one eye is on +z as well, so that is the face to show.
        model.Ball(0.02f, 0, 0.02f, 0.05f, 0.145f, 0.075f, Material.Glaze("#fffaf0"));
        model.Ball(0.14f, 0.04f, 0.065f, 0.026f, Material.Glaze("#2a2433"));
        model.Ball(0, 0.15f, 0, 0.10f, 0.05f, 0.02f, material);
    }

    public static void Bubbles(Model model)
    {
        Material air = Material.Light("#a8e4ff", 0.55f);
        // The cast gives the collection expression a type, without which foreach cannot walk it.
        foreach (
            (float x, float y, float radius) in ((float, float, float)[])
                [(0, 0, 0.06f), (0.16f, 0.3f, 0.04f), (-0.12f, 0.55f, 0.075f), (0.1f, 0.95f, 0.045f)]
        )
            model.Ball(x, y, 0, radius, air);
    }

    public static void Turtle(Model model)
    {
        var material = Material.Glaze("#7fc77a");
        model.Ball(0, 0.05f, 0, 0.34f, 0.15f, 0.27f, Material.Glaze("#3f8f6a", Pattern.Checks, "#5aa97c", 1.6f));
        // Slightly wider than the shell in both directions, so it shows as a rim all round the
        // shell.
        model.Ball(0, 0, 0, 0.36f, 0.07f, 0.29f, Material.Glaze("#e8d49a"));
        model.Ball(0.42f, 0.04f, 0, 0.11f, 0.085f, 0.09f, material);
        model.Ball(0.47f, 0.07f, 0.07f, 0.018f, Material.Glaze("#2a2433"));
        foreach (int side in Sides)
        {
            // Multiplying both the offset and the turn by side mirrors the flipper. The front pair
            // sweeps back toward the tail, and the rear pair below turns the other way.
            using (model.At(0.2f, 0, side * 0.34f, side * -35, 0, 0))
                model.Ball(0, 0, 0, 0.09f, 0.03f, 0.20f, material);
            using (model.At(-0.28f, 0, side * 0.24f, side * 35))
                model.Ball(0, 0, 0, 0.07f, 0.025f, 0.12f, material);
        }
    }

    /// <summary>A small island with a light and two palms.</summary>
    public static void Island(Model model)
    {
        using (model.Melt(0.25f))
        {
            model.Ball(0, -0.1f, 0, 2.3f, 0.42f, 1.7f, Material.Clay("#f3dca8"));
            model.Ball(0.5f, 0.05f, -0.3f, 1.2f, 0.55f, 0.9f, Material.Clay("#8fc96a"));
            model.Ball(-1.3f, -0.1f, 0.6f, 0.7f, 0.35f, 0.5f, Material.Clay("#f3dca8"));
        }
        for (int i = 0; i < 16; i++)
        {
            // 0.393 is about a sixteenth of a full turn, so the 16 patches of foam close the ring.
            // Their ellipse of 2.25 by 1.68 follows the edge of the main sand mound, 2.3 by 1.7.
            float angle = i * 0.393f;
            model.Ball(MathF.Cos(angle) * 2.25f, -0.02f, MathF.Sin(angle) * 1.68f, 0.30f, 0.06f, 0.22f, Material.Light("#f2fffc", 0.35f));
        }
        // The lighthouse is set at 0.5 while the green mound peaks at 0.60, which sinks its foot
        // into the ground. The last argument scales the whole tower to 0.62.
        using (model.At(0.45f, 0.5f, -0.3f, 0, 0, 0, 0.62f))
            Town.Lighthouse(model);
        using (model.At(-0.9f, 0.25f, 0.25f, 40, 0, 0, 0.55f))
            Quayside.Palm(model);
        using (model.At(-0.35f, 0.25f, 0.9f, 200, 0, 0, 0.42f))
            Quayside.Palm(model);
    }

    /// <summary>A bank of sand in a pale lagoon, with room for three palms and a siesta.</summary>
    public static void Cay(Model model)
    {
        // Lagoon, pale shallows and sand are stacked from wide and low to narrow and high, with
        // tops at 0.02, 0.07 and 0.30. Each layer thus leaves a ring of the one below in view.
        model.Ball(0, -0.04f, 0, 2.9f, 0.06f, 2.3f, Material.Light("#4fd6d6", 0.35f));
        using (model.Melt(0.3f))
        {
            model.Ball(0, -0.1f, 0, 2.25f, 0.17f, 1.65f, Material.Light("#f2fffc", 0.35f));
            model.Ball(-1.2f, -0.1f, 0.9f, 1.05f, 0.17f, 0.85f, Material.Light("#f2fffc", 0.35f));
        }
        // A second scope keeps the sand from being grouped with the shallows. Both layers repeat
        // the same two centres, so moving the spit means moving it in both.
        using (model.Melt(0.3f))
        {
            model.Ball(0, -0.1f, 0, 2.05f, 0.4f, 1.45f, Material.Clay("#f8e2ae"));
            model.Ball(-1.2f, -0.1f, 0.9f, 0.85f, 0.33f, 0.65f, Material.Clay("#f8e2ae"));
        }
        // Bush can be passed as it is, while Parasol needs a colour too and so goes through a
        // lambda.
        model.With(0.9f, 0.2f, -0.4f, Quayside.Bush, 0.7f).With(-0.9f, 0.2f, 0.7f, top => Terrace.Parasol(top, "#f0705f"), 0.6f);
        (float X, float Z, float Size)[] palms = [(0.3f, -0.6f, 0.62f), (-0.6f, -0.4f, 0.46f), (1.1f, 0.2f, 0.4f)];
        foreach ((float x, float z, float size) in palms)
            using (model.At(x, 0.2f, z, x * 170, 0, 0, size))
                Quayside.Palm(model);
    }
}
