/*
 * Models a pet café: beds, climbing tree, kennels, play mat, tea table and cake counter, along
 * with the animals. Cat and Dog are models of their own that the furniture methods place: Basket
 * and CatTree call Cat, and Playground calls Dog. CakeStand sets its goods on a desk from
 * Counters.Counter. Positions are mostly fractions of width and depth, whereas animals and
 * crockery keep fixed sizes, so a much smaller piece of furniture would crowd them.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Tea tables, baskets and the animals in them.</summary>
public static class PetCorner
{
    public static void Basket(Model model, float width, float depth, bool cats)
    {
        // The second box is cut out of the first. It is 0.18 narrower, leaving walls of 0.09, and
        // starts at 0.08, leaving a floor; it reaches 0.48, well past the 0.26 rim, so the basket
        // is open on top. The contents come after this block and are left whole.
        using (model.Melt(0.02f))
        {
            model.Box(0, 0, 0, width, 0.26f, depth, 0.12f, Material.Clay("#d99a5b", Pattern.Weave, "#b9743b"));
            model.Cut().Box(0, 0.08f, 0, width - 0.18f, 0.4f, depth - 0.18f, 0.10f, Material.Clay("#c58a52"));
        }
        // Cats get a flat cushion and the method ends there; otherwise the basket is filled with
        // loose cushions.
        if (cats)
        {
            model.Box(0, 0.06f, 0, width - 0.16f, 0.10f, depth - 0.16f, 0.05f, Material.Clay("#f58f7c"));
            Cat(model, -0.18f, 0.16f, 0, "#f0a04f", 30);
            Cat(model, 0.16f, 0.16f, 0.05f, "#fff1d8", -20);
            return;
        }
        // i / 3 is a whole-number division and gives the layer, i % 3 the column: three cushions,
        // three more, then one on top, at heights 0.16, 0.28 and 0.40. At width 1.4 the columns
        // lie at -0.4, 0 and 0.4. Bright is indexed directly, so the count may not exceed its
        // seven entries.
        for (int i = 0; i < 7; i++)
            using (
                model.At(-width / 2 + 0.3f + i % 3 * (width - 0.6f) / 2, 0.16f + i / 3 * 0.12f, -depth * 0.22f + i / 3 * 0.18f, i * 47, 14)
            )
                model.Box(0, 0, 0, 0.36f, 0.13f, 0.32f, 0.065f, Material.Clay(Bright[i]));
    }

    public static void Cat(Model model, float x, float y, float z, string hex, float yaw = 0)
    {
        var material = Material.Clay(hex);
        // Everything below is in the cat's own space, standing on y = 0 and looking along positive
        // z, so that a caller can set it on any surface and turn it by yaw.
        using (model.At(x, y, z, yaw))
        {
            // Body and tail blend into each other, and the tail starts inside the body for that;
            // the head stays separate and keeps its outline.
            using (model.Melt(0.03f))
            {
                model.Ball(0, 0.08f, -0.03f, 0.085f, 0.08f, 0.12f, material);
                model.Rod(0.04f, 0.06f, -0.13f, 0.13f, 0.16f, -0.12f, 0.026f, material);
            }
            model.Ball(0, 0.19f, 0.08f, 0.085f, 0.075f, 0.075f, material);
            foreach (int side in Sides)
            {
                model.Can(side * 0.05f, 0.23f, 0.08f, 0.03f, 0.06f, 0.01f, material, 0.008f);
                model.Ball(side * 0.032f, 0.195f, 0.15f, 0.012f, Material.Glaze("#3a2430"));
            }
        }
    }

    public static void TeaTable(Model model, float width, float depth)
    {
        model.Can(0, 0, 0, 0.2f, 0.05f, 0.02f, Oak);
        model.Can(0, 0.03f, 0, 0.06f, 0.34f, 0.02f, Oak);
        model.Box(0, 0.37f, 0, width - 0.05f, 0.08f, depth - 0.05f, 0.04f, Material.Glaze("#e8b477", Pattern.Wood, "#d19a5c"));
        model.Box(0, 0.44f, 0, width * 0.5f, 0.02f, depth - 0.03f, 0.008f, Material.Clay("#fff1d8"));
        model.Ball(0, 0.53f, 0, 0.10f, 0.08f, 0.10f, Material.Glaze("#f58fb0"));
        model.Rod(0.08f, 0.51f, 0, 0.17f, 0.57f, 0, 0.02f, Material.Glaze("#f58fb0"));
        model.Ball(0, 0.62f, 0, 0.025f, Gold);
        // The sign goes into z as well as x, which turns one setting by half a circle to make the
        // other: cup at 0.12 and cake at -0.18 on one side, -0.12 and 0.18 on the other. Both
        // guests find the cup on the same hand.
        foreach (int side in Sides)
        {
            model.Can(side * width * 0.30f, 0.45f, 0.12f * side, 0.09f, 0.015f, 0.007f, White);
            model.Can(side * width * 0.30f, 0.46f, 0.12f * side, 0.035f, 0.07f, 0.02f, White, 0.055f);
            model.Can(side * width * 0.30f, 0.45f, -0.18f * side, 0.08f, 0.02f, 0.007f, White);
            model.Box(side * width * 0.30f, 0.47f, -0.18f * side, 0.09f, 0.06f, 0.07f, 0.02f, Material.Clay("#f7a8b8"));
        }
    }

    public static void CatTree(Model model, float width, float depth)
    {
        var rope = Material.Clay("#e8cf9f", Pattern.Stripes, "#cfae74", 5);
        var soft = Material.Clay("#7fcdbb");
        model.Box(0, 0, 0, width, 0.09f, depth, 0.04f, soft);
        // Each post shares its x and z with a platform below, and ends inside it: this one reaches
        // 1.23 and its platform spans 1.20 to 1.30. Change a post's height or place and its
        // platform has to follow, and so does the cat on it.
        model.Can(-width * 0.28f, 0.08f, 0, 0.08f, 1.15f, 0.02f, rope);
        model.Can(width * 0.25f, 0.08f, -depth * 0.15f, 0.08f, 0.62f, 0.02f, rope);
        model.Can(width * 0.22f, 0.08f, depth * 0.25f, 0.07f, 0.32f, 0.02f, rope);
        model.Can(-width * 0.28f, 1.20f, 0, 0.32f, 0.10f, 0.04f, soft);
        model.Can(width * 0.25f, 0.66f, -depth * 0.15f, 0.32f, 0.10f, 0.04f, soft);
        model.Can(width * 0.22f, 0.38f, depth * 0.25f, 0.26f, 0.09f, 0.04f, soft);
        model.Box(-width * 0.28f, 0.52f, 0.02f, 0.5f, 0.42f, 0.48f, 0.10f, soft);
        // The box's front face lies at z 0.26, and the tilted disc straddles it from 0.24 to 0.29,
        // so it shows as a round doorway.
        using (model.At(-width * 0.28f, 0.72f, 0.26f, 0, 90))
            model.Can(0, -0.02f, 0, 0.14f, 0.05f, 0.02f, Material.Clay("#3f6a66"));
        // Both cats sit 0.02 below the top of their platforms, at 1.30 and 0.76, so that no gap
        // shows beneath them.
        Cat(model, -width * 0.28f, 1.28f, 0, "#5b5468", 20);
        Cat(model, width * 0.25f, 0.74f, -depth * 0.15f, "#f0a04f", 50);
        model.Ball(width * 0.42f, 0.14f, depth * 0.3f, 0.07f, Coral);
    }

    public static void Kennels(Model model, float width, float depth)
    {
        foreach (int side in Sides)
            using (model.At(side * width * 0.25f, 0, 0))
            {
                string colour = side < 0 ? "#f0705f" : "#3fb0ac";
                // Kennels stand half the width apart and take 0.46 of it each, which leaves 0.04
                // of the width between their walls.
                float q = width * 0.46f;
                model.Box(0, 0, 0, q, 0.48f, depth - 0.14f, 0.04f, Material.Clay("#ffe7c2"));
                // The disc's radius of 0.19 is half the width of the box below, and its centre at
                // 0.28 is that box's top, so the two join into one arched doorway.
                using (model.At(0, 0.28f, depth / 2 - 0.07f, 0, 90))
                    model.Can(0, -0.02f, 0, 0.19f, 0.04f, 0.015f, Material.Clay("#6b4430"));
                model.Box(0, 0.03f, depth / 2 - 0.07f, 0.38f, 0.25f, 0.04f, 0.015f, Material.Clay("#6b4430"));
                // Two slabs are rolled 38 degrees either way from the ridge at 0.80, and pushed
                // outward along their own slope. Each reaches 0.04 of q past the ridge, so they
                // overlap and leave no slit.
                foreach (int s in Sides)
                    using (model.At(0, 0.80f, 0, 0, 0, s * -38))
                        model.Box(s * q * 0.33f, -0.06f, 0, q * 0.74f, 0.09f, depth, 0.035f, Material.Clay(colour));
            }
    }

    public static void CakeStand(Model model, float width, float depth, Tones tones)
    {
        // Keeps the default height, which is why everything after it stands at CounterTop.
        Counters.Counter(model, width, depth, tones);
        // The oven and the dish are measured from the right end, the doilies from the left, the
        // last of them 1.8 in. The room between the two groups therefore depends on width.
        model.Box(width / 2 - 0.45f, CounterTop, 0, 0.7f, 0.40f, depth - 0.14f, 0.06f, Material.Glaze("#e8edf0"));
        model.Box(width / 2 - 0.45f, CounterTop + 0.08f, depth / 2 - 0.08f, 0.5f, 0.22f, 0.04f, 0.02f, Material.Light("#ffb35c", 0.6f));
        // Doilies for what is ordered, and one cake for show.
        for (int i = 0; i < 3; i++)
            model.Can(-width / 2 + 0.4f + i * 0.7f, CounterTop, 0, 0.27f, 0.02f, 0.008f, Material.Clay("#fff6ea"));
        Kitchen.Dish(model, width / 2 - 1.3f, CounterTop, 0, 1);
    }

    public static void Playground(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.05f, depth, 0.02f, Material.Clay("#b9e07e"));
        // The outer scope picks the spot on the mat, the inner one stands the ring on edge. Its
        // centre is raised by 0.26, its own radius, so it rests on the mat slightly sunk in.
        using (model.At(0, 0.05f, -depth * 0.2f))
        {
            using (model.At(0, 0.26f, 0, 0, 90))
                model.Ring(0, 0, 0, 0.26f, 0.075f, Material.Glaze("#ff8b5e"));
        }
        model.Box(0, 0.05f, depth * 0.28f, 0.5f, 0.10f, 0.3f, 0.04f, Material.Glaze("#5f8fe0"));
        model.Ball(0.3f, 0.13f, depth * 0.08f, 0.085f, Material.Glaze("#ffc145"));
        // The scale of 0.72 works about the dog's origin, which lies at its paws, so the smaller
        // dog still stands on the mat's top at 0.05.
        using (model.At(-0.28f, 0.05f, 0.05f, 35, 0, 0, 0.72f))
            Dog(model);
    }

    public static void Dog(Model model)
    {
        var fur = Material.Clay("#e8a860");
        var white = Material.Clay("#fff3e0");
        // Body, chest, legs and tail blend into one another across two colours, while head, collar
        // and ears are added afterwards and stay distinct.
        using (model.Melt(0.05f))
        {
            model.Ball(0, 0.24f, -0.04f, 0.12f, 0.11f, 0.20f, fur);
            model.Ball(0, 0.22f, 0.10f, 0.10f, 0.10f, 0.10f, white);
            // Two sides by two z values make four legs. They end at 0.035 with a radius of 0.042,
            // which brings the paws down to about y = 0.
            foreach (int side in Sides)
            foreach (float z in new[] { -0.15f, 0.10f })
                model.Rod(side * 0.07f, 0.18f, z, side * 0.075f, 0.035f, z + 0.01f, 0.042f, white);
            model.Rod(0, 0.28f, -0.22f, 0, 0.42f, -0.30f, 0.04f, fur, 0.025f);
        }
        model.Ball(0, 0.42f, 0.16f, 0.145f, 0.13f, 0.13f, fur);
        model.Ball(0, 0.38f, 0.27f, 0.07f, 0.055f, 0.06f, white);
        model.Ball(0, 0.40f, 0.33f, 0.026f, Material.Glaze("#3a2430"));
        // Sits at 0.31, where the head's underside at 0.29 meets the chest's top at 0.32, and so
        // covers a join that is not blended.
        model.Ring(0, 0.31f, 0.12f, 0.095f, 0.022f, Coral);
        foreach (int side in Sides)
        {
            model.Ball(side * 0.055f, 0.45f, 0.275f, 0.018f, Material.Glaze("#3a2430"));
            model.Ball(side * 0.145f, 0.42f, 0.13f, 0.035f, 0.09f, 0.055f, Material.Clay("#a8683a"));
        }
    }
}
