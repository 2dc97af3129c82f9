/*
 * Builds two sorts of shop furniture, wall shelves and free-standing displays, out of simple
 * solids added to a Model. Shelf and Display each draw their own frame, then walk along x and call
 * Goods for one item at a time. The running number k that they pass decides the shape or colour of
 * the item, so the same sizes and kind give the same goods in the same order. Heights count from
 * the floor up, and x counts from the middle outwards.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Shelves and the goods on them.</summary>
public static class Shelves
{
    /// <summary>A shelf against a wall; kind: 0 bottles, 1 souvenirs, 2 wine, 3 plates.</summary>
    public static void Shelf(Model model, float width, float depth, float height, int kind, string frame = "#b9743b")
    {
        var wood = Material.Clay(frame, Pattern.Wood, Shade(frame, 0.85f));
        model.Box(0, 0, -depth / 2 + 0.05f, width - 0.04f, height - 0.03f, 0.08f, 0.03f, Material.Clay(Shade(frame, 1.12f)));
        foreach (int side in Sides)
            model.Box(side * (width / 2 - 0.04f), 0, 0, 0.08f, height, depth, 0.03f, wood);
        // A row takes about 0.42 of the height, and there are at least two. A height of 1.1 gives
        // 2.62, rounded to 3 rows with a step of 1.0 / 3, so boards lie at 0, 0.33, 0.67 and, for
        // the closing one, 1.04.
        int rows = Math.Max(2, (int)MathF.Round(height / 0.42f));
        float step = (height - 0.10f) / rows;
        for (int row = 0; row <= rows; row++)
        {
            float y = row == rows ? height - 0.06f : row * step;
            model.Box(0, y, 0, width - 0.05f, 0.06f, depth - 0.02f, 0.025f, wood);
            // Wine stops here, so the top board closes the rack and carries no bottles; the other
            // kinds stand goods on it too.
            if (row == rows && kind == 2)
                break;
            float x = -width / 2 + 0.16f;
            // Starting three further on in each row makes neighbouring boards differ: with six
            // souvenirs, even rows begin at shape 0 and odd rows at shape 3.
            int k = row * 3;
            // Stops 0.12 short of the right end. At width 1.2 and kind 1, x takes -0.44, -0.08 and
            // 0.28, as the next, 0.64, is past the limit of 0.48. A width under 0.28 gets no
            // goods.
            while (x < width / 2 - 0.12f)
            {
                Goods(model, x, y + 0.06f, 0.02f, kind, k++);
                x +=
                    kind == 1 ? 0.36f
                    : kind == 2 ? 0.20f
                    : 0.19f;
            }
        }
    }

    private static void Goods(Model model, float x, float y, float z, int kind, int k)
    {
        // Moves to the item's spot and enlarges kind 1 by 1.35; the using declaration keeps this
        // frame until the method returns.
        using var big = model.At(x, y, z, 0, 0, 0, kind == 1 ? 1.35f : 1);
        // The frame already holds the position, so the coordinates go back to zero; otherwise the
        // item would be shifted twice.
        x = y = z = 0;
        if (kind == 0)
        {
            // As 5 and 7 share no factor, the index runs through 0, 5, 3, 1, 6, 4, 2 before a
            // colour returns. Bright must hold at least seven entries.
            model.Can(x, y, z + 0.05f, 0.066f, 0.19f, 0.02f, Material.Light(Bright[k * 5 % 7], 0.35f));
            model.Can(x, y + 0.18f, z + 0.05f, 0.03f, 0.08f, 0.01f, Cream);
            return;
        }
        if (kind == 2)
        {
            using (model.At(x, y + 0.08f, 0, 0, 90))
            {
                // One bottle in three takes the first colour. Shelf starts its rows at multiples
                // of three, so that is also the leftmost bottle of each board.
                model.Can(0, -0.1f, 0, 0.065f, 0.26f, 0.03f, Material.Glaze(k % 3 == 0 ? "#7a2b3c" : "#3f7a4d"));
                model.Can(0, 0.14f, 0, 0.03f, 0.10f, 0.01f, Gold);
            }
            return;
        }
        switch (k % 6)
        {
            case 0:
                model.Can(x, y, z, 0.075f, 0.05f, 0.02f, Walnut);
                model.Ball(x, y + 0.13f, z, 0.085f, Material.Glaze("#bfe8f6"));
                model.Ball(x, y + 0.09f, z + 0.03f, 0.05f, Material.Glaze("#ffffff"));
                break; // snow globe
            case 1:
                model.Ball(x, y + 0.05f, z, 0.11f, 0.05f, 0.05f, Material.Glaze("#2f5c94"));
                model.Box(x, y + 0.08f, z, 0.12f, 0.05f, 0.06f, 0.015f, White);
                model.Can(x, y + 0.12f, z, 0.022f, 0.06f, 0.01f, Coral);
                break; // little liner
            case 2:
                model.Ball(x, y + 0.10f, z, 0.075f, 0.085f, 0.07f, Material.Clay("#d99a5b"));
                model.Ball(x, y + 0.20f, z, 0.06f, Material.Clay("#e8b477"));
                foreach (int side in Sides)
                    model.Ball(x + side * 0.045f, y + 0.25f, z, 0.022f, Material.Clay("#d99a5b"));
                break; // bear
            case 3:
                model.Box(x, y, z, 0.16f, 0.18f, 0.09f, 0.03f, Material.Clay("#fff6e6", Pattern.Stripes, "#2f5c94", 5));
                break; // striped shirt
            case 4:
                model.Can(x, y, z, 0.05f, 0.18f, 0.02f, Material.Glaze("#f0563f"), 0.035f);
                model.Can(x, y + 0.07f, z, 0.047f, 0.05f, 0.01f, White);
                model.Ball(x, y + 0.20f, z, 0.03f, Material.Light("#ffe38a", 0.9f));
                break; // lighthouse
            default:
                // Reached when k % 6 is 5. The colour follows k itself, so the mugs at 5, 11 and
                // 17 take entries 5, 4 and 3.
                model.Can(x, y, z, 0.055f, 0.11f, 0.02f, Material.Glaze(Bright[k % 7]));
                model.Ring(x, y + 0.10f, z, 0.05f, 0.01f, White);
                break; // mug
        }
    }

    /// <summary>A free shelf with goods on its top and front.</summary>
    public static void Display(Model model, float width, float depth, float height, Tones tones, int kind)
    {
        model.Box(0, 0, 0, width, height - 0.04f, depth - 0.04f, 0.05f, Material.Clay(tones.Accent));
        model.Box(0, height - 0.07f, 0, width + 0.04f, 0.07f, depth + 0.04f, 0.03f, Cream);
        // One panel for each full 0.55 of width, but at least one, which also keeps the division
        // below from meeting zero. A width of 1.8 gives 3 panels with a step of 0.6.
        int count = Math.Max(1, (int)(width / 0.55f));
        float step = width / count;
        for (int i = 0; i < count; i++)
            model.Box(
                -width / 2 + step * (i + 0.5f),
                0.08f,
                depth / 2 - 0.06f,
                step - 0.10f,
                height - 0.22f,
                0.05f,
                0.02f,
                Material.Clay(i % 2 == 0 ? tones.Trim : "#fff1d8")
            );
        int k = 0;
        // Goods stand 0.40 apart and step back and forward by 0.10 in turn. At width 1.8 they fall
        // at -0.72, -0.32, 0.08 and 0.48, since 0.88 is beyond the limit of 0.82.
        for (float x = -width / 2 + 0.18f; x < width / 2 - 0.08f; x += 0.40f)
        {
            Goods(model, x, height, k % 2 == 0 ? -0.10f : 0.10f, kind, k);
            k++;
        }
    }
}
