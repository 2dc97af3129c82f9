/*
 * Adds landmarks and street pieces to the Model that is passed in, each around its own origin and
 * standing near height zero. The methods don't call each other; they share the Coal and Sandstone
 * materials from the other part of this class and the colours of Palette. Most of the shaping is
 * arithmetic on a loop counter, often with whole-number division or remainder to group or
 * alternate, so changing a loop's count usually means checking the piece that sits on top. A using
 * around At or Melt limits its effect to the shapes inside.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

public static partial class Curios
{
    public static void Pyramid(Model model)
    {
        // Tiers are 0.31 high at steps of 0.3, so they overlap slightly and show no gap. The ninth
        // is 3 - 8 * 0.32 = 0.44 wide and ends at 2.71, which is why the golden tip has a base of
        // 0.44 at 2.7.
        for (int tier = 0; tier < 9; tier++)
            model.Box(0, tier * 0.3f, 0, 3 - tier * 0.32f, 0.31f, 3 - tier * 0.32f, 0.03f, Sandstone);
        model.Hip(2.7f, 0.44f, 0.44f, 0.35f, 0.05f, Gold);
    }

    public static void Sphinx(Model model)
    {
        model.Ball(0, 0.4f, -0.3f, 0.55f, 0.5f, 1, Sandstone).Ball(0, 0.75f, 0.4f, 0.45f, 0.55f, 0.4f, Sandstone);
        model.Ball(0, 1.35f, 0.42f, 0.6f, 0.52f, 0.3f, Material.Glaze("#3f6fc4", Pattern.Stripes, "#f0b04a", 1.5f));
        model.Ball(0, 1.42f, 0.66f, 0.33f, Sandstone).Ball(0, 1.38f, 0.98f, 0.06f, Sandstone);
        foreach (int side in Sides)
            model.Rod(side * 0.36f, 0.18f, 0.4f, side * 0.36f, 0.16f, 1.35f, 0.18f, Sandstone).Ball(side * 0.13f, 1.5f, 0.94f, 0.04f, Coal);
    }

    /// <summary>It looks along z. The stride runs from -1 to 1.</summary>
    public static void Camel(Model model, float stride, string blanket)
    {
        var fur = Material.Clay("#d9a562");
        // Trunk, hump, neck and head share one Melt scope. The blanket, eyes, ears and legs come
        // after it, so they stay separate shapes.
        using (model.Melt(0.1f))
            model
                .Ball(0, 0.95f, 0, 0.3f, 0.3f, 0.58f, fur)
                .Ball(0, 1.25f, -0.05f, 0.24f, fur)
                .Rod(0, 0.95f, 0.5f, 0, 1, 0.8f, 0.14f, fur)
                .Rod(0, 1, 0.8f, 0, 1.5f, 0.9f, 0.11f, fur)
                .Ball(0, 1.58f, 1.02f, 0.15f, 0.14f, 0.26f, fur);
        model.Ball(0, 1.15f, -0.05f, 0.36f, 0.38f, 0.33f, Material.Clay(blanket, Pattern.Stripes, "#ffd86b", 1.6f));
        foreach (int side in Sides)
        {
            model.Ball(side * 0.13f, 1.65f, 1.05f, 0.03f, Coal).Ball(side * 0.13f, 1.73f, 0.86f, 0.05f, fur);
            // Multiplying side by end moves diagonally opposite legs together and the other pair
            // the other way. At stride 1 a front foot goes from 0.36 to 0.58 on one side and to
            // 0.14 on the other; at 0 all legs are upright, and -1 swaps the pairs.
            foreach (int end in Sides)
                model.Rod(
                    side * 0.16f,
                    0.85f,
                    end * 0.36f,
                    side * 0.16f,
                    0.07f,
                    end * 0.36f + side * end * stride * 0.22f,
                    0.09f,
                    fur,
                    0.065f
                );
        }
    }

    public static void Noodles(Model model)
    {
        model.Can(0, 0, 0, 0.35f, 0.7f, 0.1f, Material.Glaze("#fffaf0", Pattern.Dots, "#3f6fc4"), 0.75f);
        // Each ring is smaller and higher than the last, from 0.56 down to 0.14, so the noodles
        // heap up towards the middle and stay within the bowl's rim of 0.75.
        for (int i = 0; i < 4; i++)
            model.Ring(0, 0.7f + i * 0.05f, 0, 0.56f - i * 0.14f, 0.08f, Material.Clay("#ffd86b"));
        model.Rod(0, 0.7f, 0.1f, 0.6f, 1.8f, -0.3f, 0.04f, Velvet).Rod(-0.1f, 0.7f, 0, 0.3f, 1.9f, -0.4f, 0.04f, Velvet);
    }

    /// <summary>As high as a street lamp.</summary>
    public static void PaperLanterns(Model model)
    {
        model.Rod(0, 0, 0, 0, 1.35f, 0, 0.035f, Velvet).Rod(-0.2f, 1.3f, 0.2f, 0.2f, 1.3f, -0.2f, 0.025f, Velvet);
        // The minus on z follows the slanting crossbar, so each lantern hangs under one of its
        // ends. The gold can is longer than the lantern and shows above and below it as caps.
        foreach (int side in Sides)
            model
                .Ball(side * 0.19f, 1.08f, side * -0.19f, 0.16f, 0.14f, 0.16f, Material.Light("#ff5a3a", 0.9f))
                .Can(side * 0.19f, 0.88f, side * -0.19f, 0.05f, 0.4f, 0.02f, Gold);
    }

    /// <summary>It runs along x.</summary>
    public static void Tram(Model model)
    {
        var green = Material.Glaze("#2f9f6a");
        model.Box(0, 0.1f, 0, 3.2f, 2, 1.05f, 0.16f, green).Box(0, 2.02f, 0, 3.3f, 0.16f, 1.12f, 0.07f, Cream);
        model.Box(0, 1.1f, 0, 3.24f, 0.12f, 1.09f, 0.04f, Gold).Rod(0.4f, 2.1f, 0, -0.6f, 2.8f, 0, 0.03f, Black);
        foreach (float y in (float[])[0.58f, 1.42f])
        {
            // One long box sticks out 0.025 at both ends of the tram as the end windows, and the
            // five wide boxes below stick out as much on both sides. Each box thus makes two
            // windows, but only while it is larger than the body.
            model.Box(0, y, 0, 3.25f, 0.44f, 0.7f, 0.04f, WindowPane);
            for (int i = -2; i <= 2; i++)
                model.Box(i * 0.58f, y, 0, 0.44f, 0.44f, 1.1f, 0.04f, WindowPane);
        }
        foreach (int end in Sides)
            model.Ball(end, 0.16f, 0.48f, 0.2f, 0.2f, 0.08f, Black);
    }

    public static void Skyscraper(Model model)
    {
        for (int floor = 0; floor < 11; floor++)
        {
            // Whole-number division makes the setbacks: floors 0 to 3 are 2.6 wide, 4 to 7 are 2
            // and 8 to 10 are 1.4. Eleven floors of 0.44 end at 4.84, just under the light on the
            // roof.
            float side = 2.6f - floor / 4 * 0.6f;
            model.Box(
                0,
                floor * 0.44f,
                0,
                side,
                0.44f,
                side,
                0.12f,
                Material.Glaze(floor % 2 == 0 ? "#5fb4e0" : "#7fd0e8", Pattern.Checks, "#a9e4f5")
            );
            model.Box(0, floor * 0.44f + 0.38f, 0, side + 0.08f, 0.07f, side + 0.08f, 0.03f, White);
        }
        model.Can(0, 4.85f, 0, 0.5f, 0.3f, 0.1f, Material.Light("#ff7fb0", 0.5f)).Rod(0, 5, 0, 0, 6, 0, 0.08f, White, 0.02f);
    }

    public static void Surfboards(Model model)
    {
        for (int i = 0; i < 5; i++)
            using (model.At((i - 2) * 0.65f, 0, 0, 30, -8, (i % 3 - 1) * 6))
                model.Ball(0, 0.65f, 0, 0.24f, 0.85f, 0.06f, Material.Glaze(Bright[i])).Ball(0, 0.65f, 0.02f, 0.05f, 0.82f, 0.06f, White);
    }

    public static void Glasshouse(Model model)
    {
        model.Ball(0, 0.5f, 0, 1.75f, Material.Glaze("#9fe6dc", Pattern.Leaf, "#6fc79a")).Can(0, 0, 0, 1.85f, 0.5f, 0.06f, Cream);
        // Each ring is a full circle and so gives two ribs on opposite sides. Six turns of 30
        // degrees go all the way round; a seventh would cover the first.
        for (int rib = 0; rib < 6; rib++)
            using (model.At(0, 0.5f, 0, rib * 30, 90))
                model.Ring(0, 0, 0, 1.75f, 0.04f, White);
        // The level rings follow the dome, whose centre is at 0.5. At height 1.2 its radius is the
        // root of 1.75² - 0.7², about 1.6, and at 1.8 about 1.17, so each ring lies just on the
        // surface.
        model.Ring(0, 1.2f, 0, 1.61f, 0.04f, White).Ring(0, 1.8f, 0, 1.18f, 0.04f, White).Can(0, 2.2f, 0, 0.35f, 0.6f, 0.05f, Gold, 0.04f);
        model.House(0, 1.55f, 1.1f, 0.7f, 1, "#fffaf0", Roofing.Flat, "#9fe6dc");
    }

    public static void Carousel(Model model)
    {
        model.Can(0, 0, 0, 1.7f, 0.25f, 0.06f, Cream).Can(0, 0.2f, 0, 0.3f, 1.7f, 0.05f, Gold).Ring(0, 1.85f, 0, 1.7f, 0.1f, Teal);
        model
            .Can(0, 1.85f, 0, 1.75f, 0.9f, 0.04f, Material.Clay("#f0705f", Pattern.Fan, "#fff6e6", 0.5f), 0.08f)
            .Ball(0, 2.85f, 0, 0.14f, Gold);
        // The turn comes before the shift of 1.35, which sends each horse outwards in its own
        // direction; the other way round they would all stand in one spot. They look along their
        // own x, so they follow the circle. Odd ones ride 0.2 higher, and as seven is odd, the
        // last and the first are both low.
        for (int i = 0; i < 7; i++)
            using (model.At(0, 0, 0, i * 360f / 7))
            using (model.At(0, 0.6f + i % 2 * 0.2f, 1.35f))
                model
                    .Rod(0, -0.5f, 0, 0, 1.1f, 0, 0.03f, Gold)
                    .Ball(0, 0, 0, 0.32f, 0.16f, 0.14f, White)
                    .Rod(0.22f, 0.05f, 0, 0.34f, 0.3f, 0, 0.08f, White)
                    .Ball(0.42f, 0.3f, 0, 0.15f, 0.08f, 0.08f, White)
                    .Ball(0, 0.06f, 0, 0.14f, 0.14f, 0.16f, Material.Glaze(Bright[i]));
    }
}
