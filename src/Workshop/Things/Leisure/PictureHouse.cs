/*
 * Builds the seats, snack counter, walls, stairs, screen and projector of a cinema by adding
 * simple shapes to the caller's Model. No state is kept between calls; a scope from At places or
 * turns a group of shapes and ends with its using. Popcorn draws on Counters and Kitchen for the
 * counter and the dish, and adds its tubs through PopcornTub. MovingStairs and StairRail both end
 * in the private Rail, so a rail drawn on its own matches the one drawn with the stairs.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>The cinema and its lobby.</summary>
public static class PictureHouse
{
    /// <summary>
    /// The two flags are independent, so seat and back can be added in separate calls, and with
    /// both false nothing is added. With its arms the seat is 0.72 wide, which is the least spacing
    /// for a row without overlap.
    /// </summary>
    public static void CinemaSeat(Model model, bool seat, bool back, string hex = "#d8434f")
    {
        if (seat)
        {
            model.Box(0, 0, 0, 0.46f, 0.16f, 0.50f, 0.04f, Material.Clay("#5b2436"));
            model.Box(0, 0.15f, 0.04f, 0.46f, 0.16f, 0.50f, 0.07f, Material.Clay(hex));
            foreach (int side in Sides)
                model.Box(side * 0.30f, 0, 0.02f, 0.12f, 0.46f, 0.56f, 0.05f, Material.Clay("#7a2b3c"));
        }
        if (back)
            using (model.At(0, 0.16f, -0.26f, 0, -7))
            {
                model.Box(0, 0, 0, 0.60f, 0.56f, 0.17f, 0.08f, Material.Clay(hex));
                model.Box(0, 0.40f, 0.02f, 0.30f, 0.20f, 0.18f, 0.08f, Material.Clay("#ffcf6b"));
            }
    }

    public static void Popcorn(Model model, float width, float depth, Tones tones)
    {
        // The with expression makes a changed copy: the counter gets fixed accent and trim
        // colours, keeps the other tones, and the caller's value is untouched.
        Counters.Counter(model, width, depth, tones with { Accent = "#e2474c", Trim = "#fff6e6" });
        model.Box(-width * 0.28f, CounterTop, 0, 0.62f, 0.52f, depth - 0.16f, 0.05f, Material.Glaze("#ffe9b0"));
        model.Box(-width * 0.28f, CounterTop + 0.50f, 0, 0.72f, 0.12f, depth - 0.08f, 0.05f, Material.Glaze("#e2474c"));
        // Two rows of six: i % 6 picks the column and the whole-number i / 6 the row, so i = 7 is
        // column 1 of the upper row. The centres lie on the front face of the machine, so half of
        // each ball stands out.
        for (int i = 0; i < 12; i++)
            model.Ball(
                -width * 0.28f - 0.22f + i % 6 * 0.088f,
                CounterTop + 0.09f + i / 6 * 0.09f,
                depth / 2 - 0.08f,
                0.055f,
                Material.Clay("#fffaf0")
            );
        for (int i = 0; i < 3; i++)
            PopcornTub(model, width * 0.02f + i * 0.26f, CounterTop, 0.06f);
        Kitchen.Dish(model, width * 0.42f, CounterTop, 0, 4);
    }

    public static void PopcornTub(Model model, float x, float y, float z, float size = 1)
    {
        using Model.Scope placed = model.At(x, y, z, size: size);
        model.Can(0, 0, 0, 0.065f, 0.17f, 0.01f, Material.Clay("#fffaf0", Pattern.Fan, "#e2474c", 1), 0.095f);
        // Steps of 1.26 radians are close to a fifth of a turn, so five balls close the ring. They
        // sit at radius 0.05 with their undersides below the rim at 0.17, which hides that the tub
        // has no filling.
        for (int i = 0; i < 5; i++)
            model.Ball(MathF.Cos(i * 1.26f) * 0.05f, 0.19f, MathF.Sin(i * 1.26f) * 0.05f, 0.042f, Material.Clay("#fff3cf"));
    }

    public static void HallFront(Model model, float width, float depth, float height)
    {
        model.Box(0, 0, 0, width, height - 0.05f, depth, 0.03f, Material.Clay("#8c3048"));
        model.Box(0, height - 0.07f, 0, width, 0.08f, depth, 0.03f, Material.Clay("#fff6e6"));
        model.Box(0, 0.02f, depth / 2, width, 0.10f, 0.05f, 0.02f, Gold);
        // Panels are at least 0.9 apart once the width allows, and one is always made: width 3
        // gives 3 panels with a step of 1, each 0.82 wide.
        int count = Math.Max(1, (int)(width / 0.9f));
        float step = width / count;
        for (int i = 0; i < count; i++)
        {
            model.Box(
                -width / 2 + step * (i + 0.5f),
                0.20f,
                depth / 2,
                step - 0.18f,
                height - 0.42f,
                0.05f,
                0.02f,
                Material.Clay("#a83c55")
            );
            if (width > 2)
                model.Ball(-width / 2 + step * (i + 0.5f), height - 0.14f, depth / 2 + 0.02f, 0.05f, Material.Light("#ffe38a", 0.95f));
        }
    }

    /// <summary>Carpeted in red between panelled sides, like the hall that they lead to.</summary>
    public static void MovingStairs(Model model, float width, float depth, float height)
    {
        const int count = 8;
        const float tread = 0.08f;
        float going = depth / count;
        for (int i = 0; i < count; i++)
        {
            float z = depth / 2 - (i + 0.5f) * going;
            // The first step is the front one and the lowest. At height 1.6 the steps lie at 0.08,
            // 0.28 and so on to 1.48, one rise short of the landing. Each is a solid block from
            // the ground up, so no underside is open.
            float y = tread + height * i / count;
            model.Box(0, 0, z, width - 0.2f, y - 0.01f, going + 0.01f, 0.02f, Cream);
            model.Box(0, y - 0.06f, z, width - 0.44f, 0.07f, going + 0.02f, 0.02f, Velvet);
            model.Box(0, y - 0.05f, z + going / 2, width - 0.22f, 0.05f, 0.05f, 0.02f, Gold);
        }
        foreach (int side in Sides)
        {
            float x = side * (width / 2 - 0.06f);
            // The panel is drawn flat as a four-cornered outline and turned by 90, so its x runs
            // along the depth with the tall edge at the back. At the front edge of each step its
            // slope lies 0.06 above the tread.
            using (model.At(x, 0, 0, 90))
                model.Plate(
                    0,
                    0,
                    0,
                    0.1f,
                    0.01f,
                    Material.Clay("#a83c55"),
                    -depth / 2,
                    0,
                    depth / 2,
                    0,
                    depth / 2,
                    height + 0.14f,
                    -depth / 2,
                    0.14f
                );
            Rail(model, x, depth, height);
        }
    }

    /// <summary>The rail of the moving stairs that is nearer to the viewer.</summary>
    /// <param name="turned">The stairs stand with their back to the front of the model.</param>
    public static void StairRail(Model model, float width, float depth, float height, bool turned)
    {
        // The x is that of the left rail in MovingStairs and must change with it. Turning by 180
        // about the middle takes the rail to the other side and reverses its climb, as for stairs
        // placed the other way round.
        using (model.At(0, 0, 0, turned ? 180 : 0))
            Rail(model, 0.06f - width / 2, depth, height);
    }

    /// <summary>Dark: the film is laid over it.</summary>
    public static void Screen(Model model, float width, float height)
    {
        model.Box(0, 0.15f, 0, width, height, 0.14f, 0.05f, Material.Clay("#3b2b4a"));
        // Leaves a dark border 0.12 wide all round and stands 0.02 in front of it. The gold bar
        // then brings the total to height + 0.2.
        model.Box(0, 0.27f, 0.05f, width - 0.24f, height - 0.24f, 0.08f, 0.02f, Material.Glaze("#565078"));
        model.Box(0, height + 0.1f, 0.04f, width + 0.1f, 0.1f, 0.2f, 0.04f, Gold);
    }

    public static void Projector(Model model)
    {
        var casing = Material.Glaze("#4a4560");
        model.Can(0, 0, 0, 0.26f, 0.07f, 0.03f, Gold);
        model.Can(0, 0.05f, 0, 0.07f, 0.8f, 0.02f, Gold);
        model.Box(0, 0.82f, 0, 0.3f, 0.36f, 0.56f, 0.06f, casing);
        model.Rod(0, 1, 0.25f, 0, 1, 0.42f, 0.08f, Gold, 0.12f);
        foreach (int end in Sides)
            using (model.At(0, 1.36f, end * 0.21f, roll: 90))
            {
                model.Can(0, -0.04f, 0, 0.21f, 0.08f, 0.025f, Material.Glaze("#d5dde8"));
                // The holes are dark cans, not cuts: each is 0.01 longer than the reel at both
                // ends, so it shows on either face.
                for (int hole = 0; hole < 5; hole++)
                    model.Can(MathF.Cos(hole * 1.26f) * 0.12f, -0.05f, MathF.Sin(hole * 1.26f) * 0.12f, 0.045f, 0.1f, 0.01f, casing);
            }
    }

    public static void FloorStars(Model model, float width)
    {
        for (int i = 0; i < 3; i++)
            using (model.At(-width / 2 + 0.5f + i * 1.0f, 0, 0))
                for (int k = 0; k < 5; k++)
                    using (model.At(0, 0, 0, k * 72))
                        model.Ball(0, 0.01f, 0.14f, 0.085f, 0.016f, 0.20f, Material.Clay("#ffc83d"));
    }

    private static void Rail(Model model, float x, float depth, float height)
    {
        const int posts = 4;
        model.Rod(x, 0.14f, depth / 2, x, height + 0.14f, -depth / 2, 0.045f, Gold);
        model.Rod(x, 0.40f, depth / 2, x, height + 0.40f, -depth / 2, 0.06f, Material.Glaze("#c23b4e"));
        // Counts spans, not posts: with 4 spans the inclusive bound sets 5 posts, one at each end.
        // The cast below keeps the fraction, so i = 1 gives 0.25, and the post climbs by the same
        // share of height as the rails it joins.
        for (int i = 0; i <= posts; i++)
        {
            float share = i / (float)posts;
            float z = depth / 2 - depth * share;
            model.Rod(x, 0.1f + height * share, z, x, 0.40f + height * share, z, 0.045f, Gold);
        }
        model.Ball(x, 0.46f, depth / 2, 0.09f, Gold).Ball(x, height + 0.46f, -depth / 2, 0.09f, Gold);
    }
}
