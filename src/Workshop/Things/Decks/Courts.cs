/*
 * Builds furniture and floor pieces for quiet places by adding simple solids to the Model that the
 * caller hands in. The methods don't depend on one another and may be called in any order. Sizes
 * are laid out around the origin, with y upwards, and Sides supplies the signs that mirror a part
 * to the opposite edge. Where a part needs its own place, turn or scale, a using block around
 * model.At limits that placement to the calls inside it, so drawing after the block is back in the
 * outer frame.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Quiet corners of the upper decks.</summary>
public static class Courts
{
    /// <summary>Glass let into the floor, lit from the hall below.</summary>
    public static void LightWell(Model model, float width, float depth)
    {
        // The slab ends at 0.07 and the panes at 0.08, so the glass stands a little proud and the
        // cream shows between the panes as a frame.
        model.Box(0, 0, 0, width, 0.07f, depth, 0.025f, Cream);
        // Six panes by three inside a margin of 0.2, with gaps of 0.06. At width 3 the pitch is
        // 2.6 / 6 = 0.433, the first centre -1.083 and a pane 0.373 wide. Width must exceed 0.76
        // and depth 0.58, or the panes get no size.
        int count = 6;
        for (int i = 0; i < count; i++)
        for (int k = 0; k < 3; k++)
            model.Box(
                -width / 2 + 0.2f + (i + 0.5f) * (width - 0.4f) / count,
                0.025f,
                -depth / 2 + 0.2f + (k + 0.5f) * (depth - 0.4f) / 3,
                (width - 0.4f) / count - 0.06f,
                0.055f,
                (depth - 0.4f) / 3 - 0.06f,
                0.015f,
                Material.Light((i + k) % 2 == 0 ? "#bdf0e6" : "#fff0c0", 0.75f)
            );
        // One pass makes two corner posts, one long rail and one short rail; the second pass
        // completes the fence.
        foreach (int side in Sides)
        {
            foreach (int end in Sides)
            {
                model.Box(side * (width / 2 - 0.08f), 0, end * (depth / 2 - 0.08f), 0.17f, 0.60f, 0.17f, 0.03f, Cream);
                model.Ball(side * (width / 2 - 0.08f), 0.68f, end * (depth / 2 - 0.08f), 0.10f, Material.Light("#ffe7a8", 1));
            }
            model.Rod(-width / 2, 0.50f, side * (depth / 2 - 0.08f), width / 2, 0.50f, side * (depth / 2 - 0.08f), 0.035f, Walnut);
            model.Rod(side * (width / 2 - 0.08f), 0.50f, -depth / 2, side * (width / 2 - 0.08f), 0.50f, depth / 2, 0.035f, Walnut);
            // Starts at 1 and stops before 12, because the corner posts already hold the ends of
            // the rail.
            for (int q = 1; q < 12; q++)
                model.Rod(
                    -width / 2 + q * width / 12,
                    0.05f,
                    side * (depth / 2 - 0.08f),
                    -width / 2 + q * width / 12,
                    0.50f,
                    side * (depth / 2 - 0.08f),
                    0.016f,
                    Brass
                );
            for (int q = 1; q < 6; q++)
                model.Rod(
                    side * (width / 2 - 0.08f),
                    0.05f,
                    -depth / 2 + q * depth / 6,
                    side * (width / 2 - 0.08f),
                    0.50f,
                    -depth / 2 + q * depth / 6,
                    0.016f,
                    Brass
                );
        }
    }

    /// <summary>
    /// The table stands at x, and its sizes are fixed. Six squares of 0.1 on a top of 0.70 leave a
    /// rim of 0.05 all round.
    /// </summary>
    public static void ChessTable(Model model, float x)
    {
        model.Can(x, 0, 0, 0.20f, 0.05f, 0.02f, Walnut);
        model.Can(x, 0.03f, 0, 0.06f, 0.38f, 0.02f, Walnut);
        model.Box(x, 0.40f, 0, 0.70f, 0.07f, 0.70f, 0.025f, Oak);
        for (int i = 0; i < 6; i++)
        for (int k = 0; k < 6; k++)
            if ((i + k) % 2 == 0)
                model.Box(x - 0.25f + i * 0.1f, 0.465f, -0.25f + k * 0.1f, 0.098f, 0.016f, 0.098f, 0.002f, Material.Clay("#7a452c"));
            else
                model.Box(x - 0.25f + i * 0.1f, 0.465f, -0.25f + k * 0.1f, 0.098f, 0.014f, 0.098f, 0.002f, Cream);
        for (int i = 0; i < 8; i++)
        {
            // The first four pieces stand on the left, the others on the right. Numbers 1, 4 and 7
            // have moved one square inwards: piece 1 is at -0.25 + 0.1 = -0.15 from the middle.
            float atX = x + (i < 4 ? -0.25f : 0.25f) + (i % 3 == 1 ? (i < 4 ? 0.1f : -0.1f) : 0);
            float atZ = -0.25f + i % 4 * 0.15f;
            var material = i < 4 ? White : Material.Glaze("#a8504a");
            model.Can(atX, 0.48f, atZ, 0.036f, 0.08f, 0.01f, material, 0.02f);
            model.Ball(atX, 0.58f, atZ, 0.032f, material);
        }
    }

    /// <summary>A board as large as a cabin, with pieces to be carried.</summary>
    public static void GiantChess(Model model, float width)
    {
        model.Box(0, 0.002f, 0, width, 0.04f, width, 0.015f, Material.Clay("#3f8f6f"));
        // The side of a square, after a rim of 0.12 at either edge: width 2.64 gives 0.4, with
        // centres from -1.0 to 1.0. Width must be above 0.30 for the squares to have any size. The
        // pieces don't grow with q.
        float q = (width - 0.24f) / 6;
        for (int i = 0; i < 6; i++)
        for (int k = 0; k < 6; k++)
            model.Box(
                (i - 2.5f) * q,
                0.012f,
                (k - 2.5f) * q,
                q - 0.01f,
                0.04f,
                q - 0.01f,
                0.006f,
                (i + k) % 2 == 0 ? Cream : Material.Clay("#6fb394")
            );
        // Column, row, kind and colour. Column and row run from 0 to 5, and no square is named
        // twice. Kind 0 gets a plain ball, 1 battlements, 2 a head with ears, and any other number
        // a crown.
        foreach (
            var (i, k, kind, dark) in new[]
            {
                (0, 0, 1, true),
                (1, 0, 2, true),
                (2, 1, 3, true),
                (4, 0, 0, true),
                (5, 1, 0, true),
                (3, 2, 0, true),
                (0, 5, 1, false),
                (3, 5, 3, false),
                (4, 4, 2, false),
                (1, 4, 0, false),
                (2, 3, 0, false),
                (5, 4, 0, false),
            }
        )
            using (model.At((i - 2.5f) * q, 0.05f, (k - 2.5f) * q))
            {
                var material = dark ? Material.Glaze("#c9503f") : White;
                model.Can(0, 0, 0, 0.21f, 0.10f, 0.03f, material);
                model.Can(0, 0.08f, 0, 0.16f, kind == 0 ? 0.28f : 0.46f, 0.03f, material, 0.09f);
                // The top of the body just made, 0.08 + 0.28 or 0.08 + 0.46. The heads are
                // measured from here, so a change to the body's height has to be made here too.
                float y = kind == 0 ? 0.36f : 0.54f;
                model.Ring(0, y, 0, 0.10f, 0.03f, material);
                if (kind == 0)
                    model.Ball(0, y + 0.11f, 0, 0.13f, material);
                else if (kind == 1)
                {
                    model.Can(0, y, 0, 0.14f, 0.20f, 0.02f, material, 0.17f);
                    // A step of 1.571 is a quarter turn, which puts the four blocks on the rim;
                    // they begin 0.02 below its top and so are joined to it.
                    for (int n = 0; n < 4; n++)
                        model.Box(
                            MathF.Cos(n * 1.571f) * 0.12f,
                            y + 0.18f,
                            MathF.Sin(n * 1.571f) * 0.12f,
                            0.09f,
                            0.09f,
                            0.09f,
                            0.02f,
                            material
                        );
                }
                else if (kind == 2)
                    using (model.Melt(0.04f))
                    {
                        // The neck goes up to y + 0.26, and the next rod starts at that same point
                        // and runs forward and down as the muzzle. Move the two ends together.
                        model.Rod(0, y, -0.04f, 0, y + 0.26f, 0.02f, 0.11f, material, 0.10f);
                        model.Rod(0, y + 0.26f, 0.02f, 0, y + 0.18f, 0.20f, 0.09f, material, 0.06f);
                        foreach (int end in Sides)
                            model.Ball(end * 0.05f, y + 0.37f, -0.02f, 0.03f, 0.06f, 0.03f, material);
                    }
                else
                {
                    model.Can(0, y, 0, 0.09f, 0.22f, 0.03f, material, 0.16f);
                    // A step of 1.047 is a sixth of a turn, so the beads close the circle.
                    for (int n = 0; n < 6; n++)
                        model.Ball(MathF.Cos(n * 1.047f) * 0.14f, y + 0.25f, MathF.Sin(n * 1.047f) * 0.14f, 0.045f, Gold);
                    model.Ball(0, y + 0.27f, 0, 0.07f, Gold);
                }
            }
    }

    /// <summary>A long shelf of books with a globe and a lamp on it.</summary>
    public static void Books(Model model, float width, float depth)
    {
        const float height = 0.92f;
        model.Box(0, 0, -0.06f, width, height, depth - 0.16f, 0.04f, Walnut);
        int count = 4;
        float step = width / count;
        for (int i = 0; i < count; i++)
        for (int row = 0; row < 2; row++)
        {
            // The 0.07 added here is taken off again for the back panel, which therefore sits in
            // the middle of its bay, while the books start from x0.
            float x0 = -width / 2 + step * i + 0.07f;
            float y = 0.08f + row * 0.42f;
            model.Box(x0 + step / 2 - 0.07f, y, depth / 2 - 0.16f, step - 0.10f, 0.38f, 0.08f, 0.01f, Material.Clay("#5d3826"));
            float x = x0 + 0.03f;
            // Another start for each bay and row, so neighbouring shelves don't repeat the same
            // run of books.
            int k = i * 5 + row * 3;
            // The widest book is 0.135, so one begun just before this limit still ends 0.015 short
            // of the next bay. With a width of 1 or less the loop doesn't run and the shelves stay
            // empty.
            while (x < x0 + step - 0.22f)
            {
                float q = 0.075f + 0.03f * (k * 7 % 3);
                // Arguments are evaluated from left to right, so k++ in the last one changes k
                // only after thickness and height have used it. The remainders by 3 give three
                // thicknesses and three heights, 0.25, 0.285 and 0.32.
                model.Box(
                    x + q / 2,
                    y + 0.02f,
                    depth / 2 - 0.10f,
                    q,
                    0.25f + 0.035f * (k * 5 % 3),
                    0.16f,
                    0.015f,
                    Material.Clay(new[] { "#f0705f", "#2fa7a0", "#ffc145", "#5f8fe0", "#fff1d8", "#79c25c", "#c58be8" }[k++ % 7])
                );
                x += q + 0.008f;
            }
        }
        model.Box(0, height - 0.03f, 0, width + 0.06f, 0.08f, depth - 0.02f, 0.03f, Oak);
        // The last argument shrinks the globe to 0.7 so that it fits on the shelf top.
        using (model.At(-width * 0.36f, height + 0.04f, 0, 0, 0, 0, 0.7f))
            Salon.Globe(model);
        model.Can(width * 0.36f, height + 0.04f, 0, 0.08f, 0.03f, 0.01f, Gold);
        model.Rod(width * 0.36f, height + 0.05f, 0, width * 0.36f, height + 0.3f, 0, 0.02f, Gold);
        model.Can(width * 0.36f, height + 0.26f, 0, 0.17f, 0.20f, 0.03f, Material.Light("#ffdf9a", 0.8f), 0.10f);
        for (int i = 0; i < 3; i++)
            model.Box(width * 0.05f, height + 0.05f + i * 0.07f, 0, 0.36f - i * 0.03f, 0.065f, 0.26f, 0.015f, Material.Clay(Bright[i * 2]));
        model.Can(width * 0.18f, height + 0.05f, 0.05f, 0.06f, 0.14f, 0.03f, White, 0.045f);
        model.Ball(width * 0.18f, height + 0.28f, 0.05f, 0.13f, Leaf);
    }

    public static void Orchids(Model model, float width, float depth)
    {
        foreach (int end in Sides)
            using (model.At(0, 0, end * (depth / 2 - 0.25f)))
                Terrace.SeatBench(model, width, 0.5f);
        // The benches take 0.5 at either end, so 1.1 off the depth leaves a gap of 0.05 beside
        // each. Depth has to be greater than 1.1.
        model.Box(0, 0, 0, width - 0.6f, 0.40f, depth - 1.1f, 0.06f, Marble);
        model.Box(0, 0.38f, 0, width - 0.55f, 0.06f, depth - 1.05f, 0.025f, Brass);
        string[] colours = ["#ff8fc8", "#fff6fb", "#c58be8", "#ff6f91"];
        // Thirteen plants have twelve gaps between them, hence the division by 12; the first and
        // last stand 0.5 from the ends.
        for (int i = 0; i < 13; i++)
        {
            float x = -width / 2 + 0.5f + i * (width - 1) / 12;
            float z = (i % 3 - 1) * 0.16f;
            model.Ball(x, 0.48f, z, 0.15f, 0.11f, 0.15f, i % 2 == 0 ? Leaf : LeafDark);
            model.Rod(x, 0.45f, z, x + 0.05f, 0.82f + 0.08f * (i % 3), z, 0.014f, LeafDark);
            // The blossoms climb in steps of 0.08, and the uppermost is 0.02 above the tip of the
            // stem, whose height follows the same i % 3.
            for (int k = 0; k < 3; k++)
                Plants.Flower(model, x + 0.04f + 0.03f * k, 0.68f + 0.08f * (i % 3) + k * 0.08f, z + 0.03f, colours[i % 4], 1.7f);
        }
    }

    /// <summary>
    /// The bench follows the front edge as depth changes, but the palms stay where they are, so a
    /// shallow depth brings the bench up to them.
    /// </summary>
    public static void PalmBench(Model model, float width, float depth)
    {
        using (model.At(0, 0, depth / 2 - 0.25f))
            Terrace.SeatBench(model, width, 0.5f);
        using (model.At(-0.4f, 0, -0.2f, 0, 0, 0, 1.3f))
            Plants.PalmPot(model, "#3fb0ac");
        using (model.At(0.5f, 0, -0.5f, 70, 0, 0, 1.15f))
            Plants.PalmPot(model, "#f0b653");
    }

    public static void SofaIsland(Model model, float width, float depth, Tones tones)
    {
        // The couch at the back is turned by 180 degrees, so the pair mirrors itself about the
        // flower column in the middle.
        foreach (int end in Sides)
            using (model.At(0, 0, end * (depth / 2 - 0.36f), end > 0 ? 0 : 180))
                Seats.Couch(model, width, 0.7f, tones);
        Plants.FlowerColumn(model);
    }
}
