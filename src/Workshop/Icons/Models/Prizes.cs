/*
 * Builds presents, chests and awards. PrizesIcons maps each name to a build action, and the five
 * chest entries all run Chest with different flags. Gift finishes with Bow, and a full Chest
 * borrows Gem for its jewel. Hollow and half-round shapes come from adding a solid inside a Melt
 * scope and then calling Cut, so the order of the calls inside such a scope matters. Round layouts
 * are computed from angles, with a count and a step that must multiply to a full circle.
 */
using static Marivos.Workshop.IconClay;

namespace Marivos.Workshop;

// Presents and prizes.
internal static partial class IconModels
{
    /// <summary>
    /// The getter makes a new array on each read. The flags passed to Chest are open, royal and,
    /// for "treasure", full.
    /// </summary>
    private static (string Name, Action<Model> Build)[] PrizesIcons =>
        [
            ("gift", Gift),
            ("chest", model => Chest(model, false, false)),
            ("chest-open", model => Chest(model, true, false)),
            ("chest-royal", model => Chest(model, false, true)),
            ("chest-royal-open", model => Chest(model, true, true)),
            ("treasure", model => Chest(model, true, false, true)),
            ("wheel", Wheel),
            ("trophy", Trophy),
            ("medal", Medal),
            ("crown", Crown),
        ];

    private static void Gift(Model model)
    {
        model.Box(0, -0.70f, 0, 1.12f, 0.92f, 1.12f, 0.06f, Red);
        model.Box(0, 0.12f, 0, 1.30f, 0.30f, 1.30f, 0.07f, Glaze("#ff6152"));
        // The ribbons are 0.05 wider than the box or lid they wrap, so they stand out by 0.025 on
        // each side instead of sharing a surface with it.
        model.Box(0, -0.71f, 0, 0.28f, 0.94f, 1.17f, 0.03f, Yellow);
        model.Box(0, -0.71f, 0, 1.17f, 0.94f, 0.28f, 0.03f, Yellow);
        model.Box(0, 0.11f, 0, 0.30f, 0.34f, 1.35f, 0.05f, Yellow);
        model.Box(0, 0.11f, 0, 1.35f, 0.34f, 0.30f, 0.05f, Yellow);
        Bow(model, 0, 0.44f, 0.10f, 1.05f, Yellow, Amber);
    }

    /// <summary>
    /// Builds one loop per side, each from an outline with a hole cut through it, and a knot over
    /// the join. The colour s covers the loops and knot, and inside goes to the cut.
    /// </summary>
    private static void Bow(Model model, float x, float y, float z, float size, Material s, Material inside)
    {
        // Points are x, y pairs, so negating the even entries mirrors the loop: x 0.66 becomes
        // -0.66. The params array is new for each call, so changing the outline in place cannot
        // carry over to the other side.
        static float[] Side(int i, params float[] p)
        {
            var outline = Smooth(p);
            if (i < 0)
                for (int k = 0; k < outline.Length; k += 2)
                    outline[k] = -outline[k];
            return outline;
        }
        using (model.At(x, y, z, 0, 0, 0, size))
        {
            foreach (int i in Sides)
                using (model.At(0, 0, 0, i * -12, 0, i * 6))
                using (model.Melt(0.01f))
                {
                    model.Cookie(
                        0,
                        0,
                        0,
                        0.30f,
                        s,
                        Side(i, 0.02f, 0, 0.20f, 0.26f, 0.50f, 0.40f, 0.66f, 0.20f, 0.50f, -0.04f, 0.20f, -0.06f),
                        0.08f
                    );
                    // The cutter is 0.8 deep against the loop's 0.30, so it goes right through.
                    // Each side has its own Melt scope, which keeps this cut from the other loop.
                    model
                        .Cut()
                        .Cookie(
                            0,
                            0,
                            0,
                            0.8f,
                            inside,
                            Side(i, 0.24f, 0.07f, 0.34f, 0.20f, 0.47f, 0.24f, 0.50f, 0.13f, 0.40f, 0.05f),
                            0.01f
                        );
                }
            model.Ball(0, 0.06f, 0.05f, 0.15f, 0.16f, 0.17f, s);
        }
    }

    /// <summary>
    /// The body is the same for all kinds; royal changes the colours and drops the seam. A closed
    /// chest returns before the contents, so full has an effect only together with open.
    /// </summary>
    private static void Chest(Model model, bool open, bool royal, bool full = false)
    {
        Material wood = royal ? Glaze("#8e4fd6") : Glaze("#b5652f");
        Material lid = royal ? Glaze("#a868ee") : Glaze("#cf7d3d");
        Material deep = royal ? Glaze("#5a2c9c") : Glaze("#6f3517");
        model.Box(0, -0.62f, 0, 1.50f, 0.74f, 0.96f, 0.07f, wood);
        if (!royal)
            model.Box(0, -0.28f, 0.03f, 1.46f, 0.035f, 0.96f, 0.01f, deep);
        foreach (int i in Sides)
            model.Box(i * 0.50f, -0.64f, 0, 0.22f, 0.78f, 1.04f, 0.04f, Gold);
        model.Box(0, 0.06f, 0, 1.58f, 0.15f, 1.04f, 0.05f, Yellow);
        // Builds the lid around y 0 as half a barrel lying along x, so the caller can either set
        // it on the chest or tip it back. It reads open and the colours from the method around it.
        void Top()
        {
            using (model.Melt(0.01f))
            {
                // Rolling by 90 degrees lays the cylinder on its side. Starting at -0.75 with a
                // length of 1.5 keeps it centred on x.
                using (model.At(0, 0, 0, 0, 0, 90))
                    model.Can(0, -0.75f, 0, 0.50f, 1.5f, 0.06f, lid);
                model.Cut().Box(0, -1, 0, 3, 1, 3, 0.01f, deep);
                // An open lid is hollowed by a smaller cylinder, 0.41 against 0.50 in radius and
                // 1.32 against 1.5 in length, which leaves a wall and closed ends of 0.09.
                if (open)
                    using (model.At(0, -0.02f, 0, 0, 0, 90))
                        model.Cut().Can(0, -0.66f, 0, 0.41f, 1.32f, 0.04f, deep);
            }
            // Each band is cut in a Melt of its own, so its wider, longer hollow does not eat into
            // the lid. A radius of 0.54 raises it 0.04 above the wood.
            foreach (int i in Sides)
                using (model.Melt(0.01f))
                {
                    using (model.At(i * 0.50f, 0, 0, 0, 0, 90))
                        model.Can(0, -0.11f, 0, 0.54f, 0.22f, 0.04f, Gold);
                    model.Cut().Box(0, -1, 0, 3, 1, 3, 0.01f, Gold);
                    if (open)
                        using (model.At(0, 0, 0, 0, 0, 90))
                            model.Cut().Can(0, -0.9f, 0, 0.42f, 1.8f, 0.04f, deep);
                }
        }
        if (!open)
        {
            using (model.At(0, 0.20f, 0))
                Top();
            model.Box(0, -0.14f, 0.50f, 0.38f, 0.46f, 0.14f, 0.07f, Lemon);
            model.Ball(0, 0.13f, 0.57f, 0.065f, 0.065f, 0.03f, Dark);
            model.Box(0, -0.06f, 0.565f, 0.055f, 0.17f, 0.04f, 0.01f, Dark);
            return;
        }
        // The order makes the hinge: the inner scope moves the lid forward by its radius, so its
        // back edge lies on the origin of the outer one, which then tips it by 78 degrees.
        // Swapped, the lid would turn about its middle.
        using (model.At(0, 0.22f, -0.50f, 0, -78))
        using (model.At(0, 0, 0.50f))
            Top();
        // A dark slab that ends 0.02 above the rim stands for the inside, so the chest body need
        // not be hollowed.
        model.Box(0, 0.06f, 0.02f, 1.36f, 0.17f, 0.82f, 0.02f, deep);
        model.Box(0, -0.10f, 0.50f, 0.32f, 0.30f, 0.12f, 0.06f, Lemon);
        if (!full)
            return;
        // A turn of 2.4 radians, about 137.5 degrees, with a radius that grows as the root of i
        // spreads the coins evenly without rows. The first lies at the centre at y 0.34; the last
        // has r near 0.50 and drops to about 0.16, which forms a heap. The factors 1.25 and 0.65
        // stretch it to the chest's oblong opening.
        for (int i = 0; i < 16; i++)
        {
            float angle = i * 2.4f;
            float r = 0.13f * MathF.Sqrt(i);
            using (model.At(MathF.Cos(angle) * r * 1.25f, 0.34f - r * 0.35f, MathF.Sin(angle) * r * 0.65f, i * 50, 50 + i * 17 % 40))
                model.Can(0, -0.04f, 0, 0.20f, 0.08f, 0.03f, i % 3 == 0 ? Lemon : Yellow);
        }
        Gem(model, -0.34f, 0.46f, 0.20f, 0.30f);
        model.Ball(0.38f, 0.40f, 0.24f, 0.13f, Red);
    }

    private static void Wheel(Model model)
    {
        model.Box(0, -1.00f, -0.12f, 0.90f, 0.20f, 0.40f, 0.07f, Purple);
        model.Box(0, -0.92f, -0.18f, 0.42f, 0.6f, 0.18f, 0.05f, Glaze("#7f43c4"), 0.3f);
        model.Disc(0, 0, 0, 0.86f, 0.22f, Gold, 0.07f);
        Material[] colours = [Red, Cream, Blue, Cream, Green, Cream, Purple, Cream];
        for (int i = 0; i < 8; i++)
        {
            // Seven points in x, y pairs: the first stays at 0, 0 as the hub, and six follow along
            // the rim. Changing the number of rim points means changing the array size too.
            var outline = new float[14];
            for (int k = 0; k < 6; k++)
            {
                // Five steps of 8.6 degrees cover 43 of a wedge's 45, leaving a narrow gold gap.
                // Starting at 68.5 centres wedge 0 on 90 degrees, straight up under the pointer.
                float angle = (i * 45 + 68.5f + k * 8.6f) * MathF.PI / 180;
                outline[2 + k * 2] = 0.69f * MathF.Cos(angle);
                outline[3 + k * 2] = 0.69f * MathF.Sin(angle);
            }
            model.Cookie(0, 0, 0.10f, 0.10f, colours[(i + 1) % 8], outline, 0.008f);
        }
        for (int i = 0; i < 8; i++)
        {
            // The half step puts the pegs at 22.5, 67.5 and so on, on the lines between the
            // wedges.
            float angle = (i + 0.5f) * MathF.Tau / 8;
            model.Ball(0.78f * MathF.Cos(angle), 0.78f * MathF.Sin(angle), 0.11f, 0.055f, White);
        }
        model.Disc(0, 0, 0.16f, 0.21f, 0.16f, Yellow, 0.06f);
        model.Ball(0, 0, 0.24f, 0.09f, 0.09f, 0.05f, Red);
        model.Cookie(0, 0.80f, 0.22f, 0.16f, Red, [-0.15f, 0.14f, 0, -0.18f, 0.15f, 0.14f], 0.06f);
    }

    private static void Trophy(Model model)
    {
        model.Box(0, -0.88f, 0, 0.86f, 0.24f, 0.70f, 0.05f, Glaze("#7a4632"));
        model.Can(0, -0.66f, 0, 0.30f, 0.12f, 0.04f, Gold, 0.22f);
        model.Can(0, -0.58f, 0, 0.10f, 0.34f, 0.03f, Gold);
        // Pairs of radius and height describe the cup from its foot to the rim, where radius 0.56
        // at height 0.72 sets the size of the ring and the disc that close it.
        model.Turn(0, 0, 0, Gold, 0.10f, -0.36f, 0.34f, -0.22f, 0.50f, 0.10f, 0.55f, 0.44f, 0.56f, 0.72f);
        model.Ring(0, 0.72f, 0, 0.55f, 0.065f, Lemon);
        model.Can(0, 0.72f, 0, 0.5f, 0.035f, 0.01f, Glaze("#b86a10"));
        // The handles begin and end at the cup's wall, 0.52 and 0.46 from the axis, so a slimmer
        // cup would leave them hanging free.
        foreach (int i in Sides)
            model.Tube(Yellow, 0.07f, i * 0.52f, 0.56f, 0, i * 0.82f, 0.58f, 0, i * 0.84f, 0.24f, 0, i * 0.46f, -0.02f, 0);
        model.Cookie(0, 0.26f, 0.55f, 0.10f, White, Star(5, 0.22f, 0.12f), 0.04f);
    }

    private static void Medal(Model model)
    {
        // The ribbons lean outwards into a V whose lower ends the disc covers. The z offset sets
        // them at different depths where they cross.
        foreach (int i in Sides)
            using (model.At(i * 0.24f, 0.44f, -0.05f + i * 0.04f, 0, 0, i * -24))
            {
                model.Box(0, -0.30f, 0, 0.40f, 0.95f, 0.08f, 0.02f, Blue);
                model.Box(0, -0.30f, 0.015f, 0.14f, 0.955f, 0.08f, 0.02f, White);
            }
        model.Disc(0, -0.30f, 0.10f, 0.58f, 0.22f, Gold, 0.07f);
        model.Hoop(0, -0.30f, 0.20f, 0.49f, 0.06f, Lemon);
        model.Cookie(0, -0.30f, 0.23f, 0.14f, Lemon, Star(5, 0.31f, 0.165f), 0.05f);
    }

    private static void Crown(Model model)
    {
        using (model.At(0, 0, 0, 0, 6))
        {
            model.Can(0, -0.52f, 0, 0.64f, 0.26f, 0.06f, Gold, 0.66f);
            // Eight steps of 45 degrees close the circle, and the even count lets red and blue
            // jewels alternate all the way round.
            for (int i = 0; i < 8; i++)
            {
                using (model.At(0, 0, 0, i * 45))
                {
                    // A spike is 0.50 wide at the foot, and the circle has about 0.51 for each at
                    // this distance, so they nearly touch. The tilt of 8 degrees carries the tip
                    // out to about z 0.70 and y 0.33, where the ball added next caps it.
                    using (model.At(0, -0.22f, 0.62f, 0, 8))
                        model.Cookie(0, 0, 0, 0.10f, Yellow, [-0.25f, -0.12f, 0.25f, -0.12f, 0.03f, 0.56f, -0.03f, 0.56f], 0.035f);
                    model.Ball(0, 0.42f, 0.73f, 0.10f, Lemon);
                    model.Ball(0, -0.39f, 0.65f, 0.10f, 0.08f, 0.05f, i % 2 == 0 ? Red : Blue);
                }
            }
            model.Ball(0, -0.20f, 0, 0.54f, 0.34f, 0.54f, Glaze("#d8364f"));
        }
    }
}
