/*
 * Builds the money icons out of simple solids, from single coins to a piggy bank. MoneyIcons pairs
 * each icon name with an action that adds shapes to the Model it is given; nothing is returned. At
 * opens a scope that shifts, turns and scales whatever is added before its using ends, so a
 * shape's place in the code decides where it lands. Box and Can rise from the y they are given,
 * while Disc, Ball and Cookie are centred on theirs, and larger z is nearer the viewer. Coin and
 * Gem are shared parts, placed by Coins, Gems and Piggy through their position and size arguments.
 */
using static Marivos.Workshop.IconClay;

namespace Marivos.Workshop;

// What is owned and spent.
internal static partial class IconModels
{
    /// <summary>
    /// The getter makes a new array on each read. Coin and Gem need lambdas because a method with
    /// optional parameters does not convert to Action&lt;Model&gt; by name alone; the numbered
    /// icons use them to fix the amount.
    /// </summary>
    private static (string Name, Action<Model> Build)[] MoneyIcons =>
        [
            ("coin", model => Coin(model)),
            ("coins-1", model => Coins(model, 1)),
            ("coins-2", model => Coins(model, 2)),
            ("coins-3", model => Coins(model, 3)),
            ("diamond", model => Gem(model)),
            ("diamonds-1", model => Gems(model, 1)),
            ("diamonds-2", model => Gems(model, 2)),
            ("diamonds-3", model => Gems(model, 3)),
            ("invest", model => Token(model)),
            ("money", Notes),
            ("wallet", Wallet),
            ("piggy", Piggy),
        ];

    /// <summary>
    /// Layers end a little further forward one after another so that none is buried: the gold disc
    /// is 0.24 deep and ends at z 0.12, the amber one ends at 0.14, and the hoop and anchor lie on
    /// that face.
    /// </summary>
    private static void Coin(Model model, float x = 0, float y = 0, float z = 0, float size = 1)
    {
        using (model.At(x, y, z, 0, 0, 0, size))
        {
            model.Disc(0, 0, 0, 0.80f, 0.24f, Gold, 0.07f);
            model.Disc(0, 0, 0.10f, 0.62f, 0.08f, Amber, 0.03f);
            model.Hoop(0, 0, 0.12f, 0.70f, 0.085f, Lemon);
            model.Anchor(0, 0.02f, 0.15f, 0.95f, 0.075f, Lemon);
        }
    }

    /// <summary>
    /// Handles amounts 1 to 3, giving 5, 15 and 29 piled coins plus one standing in front. Another
    /// amount would match no pile and leave just the standing coin.
    /// </summary>
    private static void Coins(Model model, int much)
    {
        void Pile(float x, float z, int count)
        {
            for (int i = 0; i < count; i++)
            {
                // Sine and cosine of the index shift each coin by at most 0.04, so a pile looks
                // uneven yet comes out the same on every build. Using x in the phase keeps
                // neighbouring piles from swaying alike.
                float dx = 0.04f * MathF.Sin(i * 2.3f + x * 5);
                float dz = 0.04f * MathF.Cos(i * 1.7f);
                model.Can(x + dx, i * 0.17f, z + dz, 0.44f, 0.16f, 0.05f, i % 2 == 0 ? Gold : Yellow);
                // The rim and inner face go on the top coin alone, since the coins above hide the
                // others.
                if (i == count - 1)
                {
                    model.Ring(x + dx, i * 0.17f + 0.16f, z + dz, 0.36f, 0.05f, Lemon);
                    model.Can(x + dx, i * 0.17f + 0.1f, z + dz, 0.3f, 0.08f, 0.02f, Amber);
                }
            }
        }
        if (much == 1)
        {
            Pile(-0.3f, -0.1f, 3);
            Pile(0.5f, 0, 2);
        }
        if (much == 2)
        {
            Pile(-0.50f, -0.25f, 5);
            Pile(0.42f, -0.35f, 7);
            Pile(0.0f, 0.5f, 3);
        }
        if (much == 3)
        {
            Pile(-0.92f, -0.15f, 5);
            Pile(-0.05f, -0.45f, 10);
            Pile(0.85f, -0.3f, 7);
            Pile(-0.45f, 0.55f, 3);
            Pile(0.5f, 0.6f, 4);
        }
        // The height of 0.42 matches the radius of the leaning coin: 0.80 * 0.55 is 0.44, and
        // tilted by 16 degrees it reaches down about 0.42, so its edge rests at y 0, level with
        // the foot of the piles.
        using (
            model.At(
                much == 1 ? 0.12f
                    : much == 2 ? 0.78f
                    : 1.12f,
                0.42f,
                much == 1 ? 0.62f : 0.85f,
                8,
                -16
            )
        )
            Coin(model, 0, 0, 0, much == 1 ? 0.55f : 0.54f);
    }

    /// <summary>A cut stone: every facet is a plane with a blue of its own.</summary>
    private static void Gem(Model model, float x = 0, float y = 0, float z = 0, float size = 1, float turn = 10)
    {
        // Four colours serve eight facets through i % 4, so opposite facets match and neighbours
        // differ.
        string[] crown = ["#3cbcff", "#8fe0ff", "#1f9cf6", "#c8f2ff"];
        string[] foot = ["#1478e4", "#39aefc", "#0a5cc4", "#1f90f2"];
        using (model.At(x, y, z, turn, 0, 0, size))
        using (model.Melt(0))
        {
            // This is the blank that the facets trim. It must reach past them: its top at 0.44
            // lies above the flat facet at 0.42, and its foot at -0.66 lies below the point where
            // the lower facets meet, near -0.63.
            model.Can(0, -0.66f, 0, 0.72f, 1.10f, 0.01f, Glaze("#c4f0ff"));
            void Facet(float aside, float down, float far, string hex)
            {
                // The box is 4 high and starts at far - 4, so its upper face lies exactly far from
                // the centre, along an axis tipped by down and swung round by aside. Keep retains
                // what is inside the box, which leaves that face as a flat cut.
                using (model.At(0, 0, 0, aside, down))
                    model.Keep().Box(0, far - 4, 0, 4, 4, 4, 0.008f, Glaze(hex));
            }
            for (int i = 0; i < 8; i++)
            {
                // The distance is radius * sin 40 + height * cos 40, about 0.555, which makes the
                // plane pass through the blank's side at radius 0.72 and height 0.12. Change the
                // angle and both factors must follow.
                Facet(i * 45, 40, 0.72f * 0.643f + 0.12f * 0.766f, crown[i % 4]);
                // An angle beyond 90 degrees points the facet downwards. The extra 22.5 degrees
                // sets each lower facet between two upper ones.
                Facet(i * 45 + 22.5f, 136, 0.455f, foot[i % 4]);
            }
            Facet(0, 0, 0.42f, "#b9ecff");
        }
    }

    /// <summary>
    /// Amounts 1 and 2 give two and three stones; anything else falls to the last arm and gives
    /// six.
    /// </summary>
    private static void Gems(Model model, int much)
    {
        (float X, float Y, float Z, float Size)[] all = much switch
        {
            1 => [(-0.16f, 0.12f, -0.2f, 1), (0.60f, -0.32f, 0.5f, 0.66f)],
            2 => [(0, 0.44f, -0.4f, 1), (-0.62f, -0.14f, 0.2f, 0.92f), (0.62f, -0.16f, 0.3f, 0.92f)],
            _ =>
            [
                (0, 0.90f, -0.8f, 1),
                (-0.60f, 0.36f, -0.3f, 1),
                (0.60f, 0.36f, -0.3f, 1),
                (-1.06f, -0.22f, 0.2f, 0.84f),
                (1.06f, -0.22f, 0.2f, 0.84f),
                (0, -0.24f, 0.5f, 1),
            ],
        };
        // The % applies to i * 13, so the turns run 10, 23, 36, 19, 32, 15 and no two stones in a
        // group catch the light alike.
        for (int i = 0; i < all.Length; i++)
            Gem(model, all[i].X, all[i].Y, all[i].Z, all[i].Size, 10 + i * 13 % 30);
    }

    /// <summary>
    /// Repeats the disc and hoop sizes of Coin, so the two should be changed together to stay a
    /// matching pair.
    /// </summary>
    private static void Token(Model model)
    {
        model.Disc(0, 0, 0, 0.80f, 0.24f, Blue, 0.07f);
        model.Disc(0, 0, 0.10f, 0.62f, 0.08f, Glaze("#1b74cc"), 0.03f);
        model.Hoop(0, 0, 0.12f, 0.70f, 0.085f, Sky);
        model.Cookie(0, 0.17f, 0.16f, 0.10f, White, [-0.38f, 0, 0, 0.24f, 0.38f, 0], 0.03f);
        foreach (float x in new[] { -0.25f, 0, 0.25f })
            model.Rod(x, 0.04f, 0.16f, x, -0.20f, 0.16f, 0.055f, White);
        model.Box(0, -0.38f, 0.16f, 0.78f, 0.12f, 0.12f, 0.03f, White);
    }

    private static void Notes(Model model)
    {
        // Each bundle is 0.16 high on a step of 0.17, which leaves a thin dark line between them.
        // Odd ones turn to -16 degrees instead of -20 and shift by 0.03 to loosen the stack.
        for (int i = 0; i < 4; i++)
            using (model.At(0.03f * (i % 2), i * 0.17f, 0, i % 2 * 4 - 20, 0))
                model.Box(0, 0, 0, 1.6f, 0.16f, 0.92f, 0.04f, i % 2 == 0 ? Green : Glaze("#79d85a"));
        using (model.At(0, 0.68f, 0, -20))
        {
            model.Box(0, -0.02f, 0, 1.36f, 0.04f, 0.70f, 0.015f, Glaze("#c8f0a8"));
            model.Can(0, 0, 0, 0.24f, 0.05f, 0.015f, Leaf);
            // The paper band runs from just below the stack to just above it, and its depth of
            // 0.97 against 0.92 lets it show on the front and back.
            model.Box(-0.46f, -0.72f, 0, 0.24f, 0.76f, 0.97f, 0.03f, Cream);
        }
    }

    private static void Wallet(Model model)
    {
        // The notes start at y 0.16, below the wallet's top edge at 0.51, so their lower ends are
        // hidden and they seem tucked in.
        using (model.At(0, 0.16f, -0.10f, 0, 0, 5))
        {
            model.Box(0.05f, 0, 0, 1.20f, 0.62f, 0.05f, 0.02f, Green);
            model.Box(-0.1f, 0.05f, -0.06f, 1.1f, 0.72f, 0.05f, 0.02f, Glaze("#8ce06a"));
        }
        model.Box(0, -0.55f, 0, 1.55f, 1.06f, 0.42f, 0.14f, Glaze("#a5582e"));
        model.Box(0, -0.47f, 0.10f, 1.38f, 0.90f, 0.30f, 0.10f, Glaze("#c26f3c"));
        model.Box(0.60f, -0.20f, 0.16f, 0.56f, 0.36f, 0.30f, 0.12f, Glaze("#8a4422"));
        model.Ball(0.50f, -0.02f, 0.33f, 0.10f, Lemon);
    }

    private static void Piggy(Model model)
    {
        Material pink = Glaze("#ff86ae");
        Material pale = Glaze("#ffb3cb");
        using (model.At(0, 0, 0, 6))
        {
            foreach (int i in Sides)
            foreach (int j in Sides)
                model.Can(i * 0.36f, -0.74f, j * 0.24f, 0.15f, 0.34f, 0.06f, pink);
            // Body and head share one Melt so that they flow together; legs, snout and eyes stay
            // outside it and keep crisp edges.
            using (model.Melt(0.08f))
            {
                model.Ball(0, 0, 0, 0.76f, 0.58f, 0.56f, pink);
                model.Ball(0.48f, 0.10f, 0.16f, 0.40f, 0.40f, 0.38f, pink);
            }
            using (model.At(0.74f, 0.04f, 0.40f, 45, 0))
            {
                model.Disc(0, 0, 0, 0.21f, 0.24f, pale, 0.08f);
                foreach (int i in Sides)
                    model.Ball(i * 0.07f, 0, 0.125f, 0.035f, 0.055f, 0.02f, Glaze("#b03a6c"));
            }
            model.Ball(0.42f, 0.24f, 0.55f, 0.075f, 0.09f, 0.05f, Dark);
            model.Ball(0.40f, 0.28f, 0.60f, 0.028f, White);
            model.Ball(0.84f, 0.26f, 0.12f, 0.06f, 0.08f, 0.07f, Dark);
            foreach (var (x, z) in new[] { (0.30f, 0.30f), (0.58f, -0.06f) })
                using (model.At(x, 0.52f, z, 30, 20, -12))
                    model.Cookie(0, 0, 0, 0.10f, pale, [-0.12f, -0.08f, 0.12f, -0.08f, 0.04f, 0.20f], 0.045f);
            model.Tube(pink, 0.05f, -0.72f, 0.06f, 0, -0.88f, 0.14f, 0.04f, -0.90f, 0.28f, 0, -0.78f, 0.26f, -0.04f, -0.80f, 0.14f, 0);
            model.Box(-0.10f, 0.52f, 0, 0.52f, 0.09f, 0.14f, 0.03f, Glaze("#a83a66"));
            // At size 0.44 the coin's radius is about 0.35, so its lower edge reaches y 0.53,
            // under the slot's top at 0.61, and it looks half dropped in.
            using (model.At(-0.10f, 0.88f, 0, 24))
                Coin(model, 0, 0, 0, 0.44f);
        }
    }
}
