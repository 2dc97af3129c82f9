/*
 * Draws tables, chairs, tableware and a serving cart on a Model. Table does the most: it draws the
 * top for its style, lays it through Plate and Drink, and sets up to two seats through Chair.
 * SoupTable reuses a bare Table at another scale, and Cart reuses Drink. Table and Chair shift
 * part of their drawing downwards, so heights inside those scopes are not heights above the floor.
 * No state is kept between calls.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Tables, chairs and what is served on them. Style 0 is plain, 1 fancy, 2 luxury.</summary>
public static class Dining
{
    public static void Chair(Model model, int style, bool seatPart = true, bool backPart = true)
    {
        // Any style but 0 and 1 gets the luxury wood and seat, but the gold legs and the knob need
        // exactly 2.
        var wood =
            style == 0 ? Oak
            : style == 1 ? Material.Clay("#fbe9cf")
            : Walnut;
        var seat =
            style == 0 ? Material.Clay("#f6c667")
            : style == 1 ? Material.Clay("#3fb0ac")
            : Material.Clay("#c23b4e");
        // The legs must be drawn before the shift below, because their feet are already at floor
        // height; inside it they would sink into the floor.
        if (seatPart)
            foreach (int side in Sides)
            foreach (int end in Sides)
                model.Rod(side * 0.17f, 0.20f, end * 0.16f, side * 0.20f, 0.035f, end * 0.19f, 0.036f, style == 2 ? Gold : wood, 0.028f);
        // Lasts to the end of the method, the early return included, and lowers all that follows
        // by 0.11. The seat frame written at 0.27 thus starts at 0.16, and the legs, which reach
        // 0.20, end inside it.
        using var low = model.At(0, -0.11f, 0);
        if (seatPart)
            model.Box(0, 0.27f, 0, 0.46f, 0.09f, 0.45f, 0.04f, wood).Box(0, 0.33f, 0.01f, 0.42f, 0.09f, 0.40f, 0.045f, seat);
        if (!backPart)
            return;
        if (style == 0)
        {
            model.Rod(-0.18f, 0.3f, -0.20f, -0.19f, 0.78f, -0.25f, 0.034f, wood);
            model.Rod(0.18f, 0.3f, -0.20f, 0.19f, 0.78f, -0.25f, 0.034f, wood);
            model.Box(0, 0.64f, -0.245f, 0.44f, 0.16f, 0.06f, 0.03f, wood);
            model.Box(0, 0.48f, -0.23f, 0.38f, 0.06f, 0.045f, 0.02f, wood);
        }
        else
            using (model.At(0, 0.36f, -0.21f, 0, -7))
            {
                // Joins the upright panel and a disc standing on edge into one back with a round
                // top. The cushion is drawn after this scope closes, so it keeps its own outline.
                using (model.Melt(0.05f))
                {
                    model.Box(0, 0, 0, 0.44f, 0.34f, 0.10f, 0.05f, wood);
                    using (model.At(0, 0.32f, 0, 0, 90))
                        model.Can(0, -0.05f, 0, 0.20f, 0.10f, 0.045f, wood);
                }
                model.Box(0, 0.05f, 0.035f, 0.34f, 0.34f, 0.09f, 0.045f, seat);
                if (style == 2)
                    model.Ball(0, 0.55f, 0, 0.05f, Gold);
            }
    }

    /// <summary>Crumbs, a smear, the fork and a crumpled napkin.</summary>
    public static void UsedPlate(Model model)
    {
        model.Can(0, 0, 0, 0.13f, 0.03f, 0.01f, White, 0.19f);
        model.Ball(-0.03f, 0.03f, 0.02f, 0.085f, 0.008f, 0.06f, Material.Glaze("#c9733d"));
        // A step of 2.4 radians, about 137 degrees, scatters the crumbs without two falling in the
        // same direction, and 0.11 keeps them well inside the rim of 0.19.
        for (int i = 0; i < 4; i++)
            model.Ball(
                MathF.Cos(i * 2.4f) * 0.11f,
                0.038f,
                MathF.Sin(i * 2.4f) * 0.11f,
                0.02f,
                Material.Clay(i % 2 == 0 ? "#7cc04e" : "#e2574c")
            );
        model.Rod(-0.02f, 0.05f, -0.05f, 0.2f, 0.06f, 0.12f, 0.014f, Steel);
        model.Ball(-0.17f, 0.04f, -0.13f, 0.07f, 0.045f, 0.055f, Material.Clay("#f7a8b8"));
    }

    public static void Plate(Model model, float x, float y, float z, int food)
    {
        model.Can(x, y, z, 0.10f, 0.022f, 0.01f, White, 0.145f);
        // The second colour is used for two of the three pieces. Foods above 2 share the last
        // pair, and Table relies on this when it asks for style + 1 at the luxury table.
        var (colour, second) = food switch
        {
            0 => ("#e2574c", "#7cc04e"),
            1 => ("#ffcf5a", "#e88b3a"),
            2 => ("#f7a8b8", "#fff3e0"),
            _ => ("#c97b3d", "#7cc04e"),
        };
        model.Ball(x - 0.03f, y + 0.035f, z, 0.055f, 0.04f, 0.05f, Material.Glaze(colour));
        model.Ball(x + 0.04f, y + 0.03f, z + 0.02f, 0.04f, 0.035f, 0.04f, Material.Glaze(second));
        model.Ball(x + 0.02f, y + 0.03f, z - 0.045f, 0.035f, Material.Glaze(second));
    }

    public static void Drink(Model model, float x, float y, float z, string hex, float size = 1)
    {
        // Size scales the glass and the heights, while the sideways lean and thickness of the
        // straw stay fixed. The given y is the underside of the glass.
        model.Can(x, y, z, 0.036f * size, 0.13f * size, 0.015f, Material.Glaze(hex), 0.05f * size);
        model.Ring(x, y + 0.13f * size, z, 0.045f * size, 0.009f, White);
        model.Rod(x, y + 0.1f * size, z, x + 0.04f, y + 0.21f * size, z - 0.01f, 0.009f, Coral);
    }

    public static void Table(Model model, int style, int seats = 2, bool laid = true, float yaw = 0)
    {
        using (model.At(0, 0, 0, yaw))
        {
            using (model.At(0, -0.13f, 0))
            {
                // Measured inside the lowered scope, so the real height is 0.60 - 0.13 = 0.47.
                // SoupTable repeats both numbers, so a change here must be made there too.
                float top = 0.60f;
                if (style == 0)
                {
                    model.Can(0, 0.13f, 0, 0.24f, 0.05f, 0.022f, Oak);
                    model.Can(0, 0.15f, 0, 0.07f, 0.40f, 0.02f, Oak, 0.06f);
                    model.Can(0, top - 0.075f, 0, 0.47f, 0.08f, 0.035f, Oak);
                }
                else if (style == 1)
                {
                    // a cloth with soft folds
                    model.Can(0, 0.13f, 0, 0.22f, 0.05f, 0.022f, Oak);
                    using (model.Melt(0.07f))
                    {
                        model.Can(0, 0.20f, 0, 0.49f, 0.39f, 0.05f, Material.Clay("#fff4e2"), 0.46f);
                        for (int i = 0; i < 10; i++)
                        {
                            // Ten folds stand evenly round, 36 degrees apart, wider at the floor
                            // than at the top, and melt into the cloth.
                            float angle = i * MathF.Tau / 10;
                            model.Rod(
                                MathF.Cos(angle) * 0.51f,
                                0.21f,
                                MathF.Sin(angle) * 0.51f,
                                MathF.Cos(angle) * 0.43f,
                                0.52f,
                                MathF.Sin(angle) * 0.43f,
                                0.05f,
                                Material.Clay("#fff4e2"),
                                0.02f
                            );
                        }
                    }
                    using (model.At(0, 0, 0, 45))
                        model.Box(0, top - 0.025f, 0, 0.56f, 0.035f, 0.56f, 0.015f, Material.Clay("#3fb0ac"));
                }
                else
                {
                    // The numbers after the colour are pairs of radius and height, from the axis
                    // at the bottom round to the axis at the top. The last height of 0.39 on a
                    // base of 0.13 gives 0.52, which is the underside of the gold disc at top -
                    // 0.08.
                    model.Lathe(
                        0,
                        0.13f,
                        0,
                        0.012f,
                        Gold,
                        0,
                        0,
                        0.28f,
                        0,
                        0.26f,
                        0.05f,
                        0.10f,
                        0.10f,
                        0.06f,
                        0.16f,
                        0.11f,
                        0.24f,
                        0.14f,
                        0.39f,
                        0,
                        0.39f
                    );
                    model.Can(0, top - 0.08f, 0, 0.47f, 0.07f, 0.03f, Gold);
                    model.Can(0, top - 0.045f, 0, 0.50f, 0.055f, 0.026f, Material.Glaze("#fff3ea", Pattern.Marble, "#d9a9a0", 1.4f));
                }
                if (laid)
                {
                    // The tops end 0.005 above top for the plain style and 0.010 for the others,
                    // so the crockery stands within 0.004 of the surface.
                    float y = top + (style == 1 ? 0.008f : 0.006f);
                    Plate(model, 0, y, 0.29f, style);
                    Plate(model, 0, y, -0.29f, style + 1);
                    Drink(model, 0.20f, y, 0.21f, style == 2 ? "#ffd978" : "#ff9f6b");
                    Drink(model, -0.20f, y, -0.21f, style == 2 ? "#ffd978" : "#ffd35c");
                    if (style == 0)
                    {
                        model.Can(0, y, 0, 0.045f, 0.11f, 0.02f, Teal, 0.035f);
                        Plants.Flower(model, 0, y + 0.1f, 0, "#ff7f7a", 0.9f);
                    }
                    if (style == 1)
                    {
                        model.Can(0, y, 0, 0.05f, 0.12f, 0.03f, White, 0.035f);
                        Plants.Flower(model, 0, y + 0.11f, 0, "#ff6f91", 1.1f);
                        Plants.Flower(model, 0.05f, y + 0.09f, 0.03f, "#ffd35c", 0.9f);
                        model.Rod(-0.12f, y, 0.10f, -0.12f, y + 0.10f, 0.10f, 0.022f, Cream);
                        model.Ball(-0.12f, y + 0.155f, 0.10f, 0.017f, 0.030f, 0.017f, Material.Light("#ffd873", 1));
                    }
                    if (style == 2)
                    {
                        model.Can(0, y, 0, 0.07f, 0.025f, 0.01f, Gold);
                        model.Rod(0, y, 0, 0, y + 0.19f, 0, 0.016f, Gold);
                        model.Rod(-0.09f, y + 0.15f, 0, 0.09f, y + 0.15f, 0, 0.014f, Gold);
                        foreach (float x in new[] { -0.09f, 0, 0.09f })
                        {
                            // The stem ends above the crossbar, so the middle candle is raised by
                            // 0.05 to stand on it. The comparison is exact because x comes
                            // straight from the list.
                            float height = x == 0 ? 0.05f : 0;
                            model.Rod(x, y + 0.16f + height, 0, x, y + 0.25f + height, 0, 0.02f, Cream);
                            model.Ball(x, y + 0.30f + height, 0, 0.018f, 0.03f, 0.018f, Material.Light("#ffd873", 1));
                        }
                    }
                }
            }
            // One seat fills only the -z side, and more than two still give two chairs. They are
            // outside the lowered scope, since Chair does its own lowering, but inside the yaw, so
            // they turn with the table.
            if (seats > 0)
            {
                using (model.At(0, 0, -0.78f, 0))
                    Chair(model, style);
                if (seats > 1)
                    using (model.At(0, 0, 0.78f, 180))
                        Chair(model, style);
            }
        }
    }

    /// <summary>A tureen with its ladle among bowls and bread, for guests who help themselves.</summary>
    public static void SoupTable(Model model, float width)
    {
        using (model.At(0, 0, 0, size: width))
            Table(model, 1, seats: 0, laid: false);
        // The scale applies to the table's height as well as its width, so the surface must be
        // worked out again: a width of 1.2 gives 0.47 * 1.2 + 0.01 = 0.574. What stands on it
        // isn't scaled, and below a width of about 1.42 the bread basket reaches past the cloth's
        // edge.
        float top = (0.60f - 0.13f) * width + 0.01f;
        model
            .Can(0, top, 0, 0.2f, 0.05f, 0.02f, Gold)
            .Can(0, top + 0.04f, 0, 0.2f, 0.25f, 0.05f, White, 0.32f)
            .Can(0, top + 0.24f, 0, 0.27f, 0.06f, 0.01f, Material.Glaze("#f08a3c"))
            .Ring(0, top + 0.28f, 0, 0.29f, 0.025f, Gold)
            .Rod(0.08f, top + 0.28f, 0.02f, 0.3f, top + 0.62f, 0.1f, 0.025f, Steel);
        foreach (int side in Sides)
            model.Ring(side * 0.32f, top + 0.2f, 0, 0.07f, 0.025f, Gold);
        // The radius grows by 0.045 for each piece, from 0 to 0.18, so they wind outwards and stay
        // within the soup's 0.27.
        for (int i = 0; i < 5; i++)
            model.Ball(
                MathF.Cos(i * 2.4f) * 0.05f * i * 0.9f,
                top + 0.31f,
                MathF.Sin(i * 2.4f) * 0.05f * i * 0.9f,
                0.035f,
                0.015f,
                0.035f,
                i % 2 == 0 ? Leaf : Cream
            );
        // Each bowl is 0.05 high but set 0.045 above the last, so the pile has no gaps, and the
        // colours alternate to tell them apart.
        for (int i = 0; i < 4; i++)
            model.Can(0.42f, top + i * 0.045f, -0.22f, 0.07f, 0.05f, 0.01f, i % 2 == 0 ? White : Teal, 0.12f);
        model.Can(-0.05f, top, 0.46f, 0.15f, 0.1f, 0.03f, Material.Clay("#c98b54", Pattern.Weave, "#b9743b"), 0.19f);
        for (int i = 0; i < 3; i++)
            model.Ball(-0.14f + i * 0.09f, top + 0.13f, 0.44f + i % 2 * 0.05f, 0.07f, 0.06f, 0.1f, Material.Clay("#e0a04f"));
    }

    public static void Cart(Model model)
    {
        foreach (int side in Sides)
        foreach (int end in Sides)
        {
            model.Rod(side * 0.36f, 0.10f, end * 0.2f, side * 0.36f, 0.72f, end * 0.2f, 0.025f, Gold);
            model.Ball(side * 0.36f, 0.06f, end * 0.2f, 0.06f, Material.Glaze("#3a2430"));
        }
        // The boards are 0.06 thick, so things stand at 0.26 on the lower shelf and 0.66 on the
        // upper; the heights below depend on this.
        foreach (float y in new[] { 0.20f, 0.60f })
            model.Box(0, y, 0, 0.86f, 0.06f, 0.52f, 0.025f, Cream);
        model.Can(-0.2f, 0.66f, 0, 0.18f, 0.02f, 0.01f, Steel);
        model.Ball(-0.2f, 0.67f, 0, 0.17f, 0.15f, 0.17f, Steel);
        model.Ball(-0.2f, 0.83f, 0, 0.028f, Gold);
        Drink(model, 0.16f, 0.66f, 0.08f, "#ff9f6b", 1.2f);
        Drink(model, 0.28f, 0.66f, -0.08f, "#ffd35c", 1.2f);
        for (int i = 0; i < 4; i++)
            model.Can(0.1f, 0.26f + i * 0.03f, 0, 0.12f, 0.025f, 0.01f, White, 0.15f);
        model.Box(-0.22f, 0.26f, 0, 0.26f, 0.16f, 0.3f, 0.04f, Teal);
    }
}
