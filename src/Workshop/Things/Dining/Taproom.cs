/*
 * Draws the furniture of a pub, from the bar and its drinks to a stage, a jukebox and games, as
 * shapes added to the caller's model. Width lies along x and depth along z, with the front at plus
 * half the depth, and callers place a piece by setting the model's frame first. Most sizes follow
 * width and depth, but heights and many small offsets are fixed numbers that have to agree with
 * each other. Beer is shared by the bar and by Order, and Settle also serves as the armchair.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>The harbour pub: dark wood, brass and a little stage.</summary>
public static class Taproom
{
    /// <summary>
    /// Height of the stage's upper surface. The boards end exactly here and the curtain,
    /// loudspeaker and drums start from it. The curtain rail is fixed at 1.62, so raising this
    /// value would push the curtain, 1.34 tall, above its rail.
    /// </summary>
    public const float StageHigh = 0.30f;

    public static void Bar(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width - 0.06f, 0.56f, depth - 0.12f, 0.04f, DarkWood);
        // The top surface lies at 0.55 plus 0.09, that is 0.64, which is the height the tap stand
        // and the beers start from.
        model.Box(0, 0.55f, 0, width, 0.09f, depth + 0.05f, 0.04f, Material.Glaze("#b9743b", Pattern.Wood, "#9a5a2b", 1));
        model.Rod(-width / 2 + 0.1f, 0.13f, depth / 2 + 0.06f, width / 2 - 0.1f, 0.13f, depth / 2 + 0.06f, 0.035f, Brass);
        // Rounding down keeps a panel's cell at least 0.62 wide: width 2.5 gives four cells of
        // 0.625, each with a panel of 0.505. A bar narrower than 0.62 gets none.
        int count = (int)(width / 0.62f);
        for (int i = 0; i < count; i++)
        {
            float x = -width / 2 + (i + 0.5f) * width / count;
            model.Box(x, 0.16f, depth / 2 - 0.07f, width / count - 0.12f, 0.34f, 0.05f, 0.02f, Material.Clay("#3f8f68"));
            model.Ball(x, 0.33f, depth / 2 - 0.03f, 0.035f, Brass);
        }
        // taps, glasses, a bowl of nuts
        model.Box(0.35f, 0.64f, -0.05f, 0.72f, 0.07f, 0.16f, 0.03f, Brass);
        // The taps sit at fixed places whatever the width. The colour below is chosen from x by
        // limits that lie between these three values, so moving a tap can also change its colour.
        foreach (float x in new[] { 0.12f, 0.35f, 0.58f })
        {
            model.Rod(x, 0.66f, -0.05f, x, 0.92f, -0.05f, 0.035f, Brass);
            model.Can(
                x,
                0.92f,
                -0.05f,
                0.045f,
                0.16f,
                0.02f,
                Material.Glaze(
                    x < 0.2f ? "#e2574c"
                    : x < 0.4f ? "#fff6e6"
                    : "#2f8f6a"
                )
            );
            model.Rod(x, 0.82f, -0.05f, x, 0.79f, 0.07f, 0.02f, Brass);
        }
        for (int i = 0; i < 2; i++)
            Beer(model, -width * 0.45f + i * 0.24f, 0.64f, -0.16f);
        model.Ball(width * 0.27f, 0.68f, 0.05f, 0.11f, 0.05f, 0.11f, Material.Clay("#d99a5b"));
    }

    /// <summary>
    /// The point is the middle of the glass's underside. Size scales radii, heights and the
    /// handle's offset but not the rounding of the edges. The foam starts at 0.125 and the glass
    /// ends at 0.14, so they overlap at any size.
    /// </summary>
    public static void Beer(Model model, float x, float y, float z, float size = 1)
    {
        model.Can(x, y, z, 0.058f * size, 0.14f * size, 0.015f, Material.Light("#ffb53d", 0.35f));
        model.Can(x, y + 0.125f * size, z, 0.062f * size, 0.05f * size, 0.02f, White);
        // A ring lies flat by default; the tilt of 90 stands it upright so that it becomes the
        // handle.
        using (model.At(x + 0.075f * size, y + 0.07f * size, z, 0, 90))
            model.Ring(0, 0, 0, 0.036f * size, 0.012f * size, Material.Light("#ffb53d", 0.35f));
    }

    /// <summary>What a guest is served: most take a beer.</summary>
    public static void Order(Model model, int kind)
    {
        // Kinds 2 and 5 get a mixed drink, while 0, 1, 3 and 4 get a beer. In the first case kind
        // is also the index into Bright, so it has to be a valid one.
        if (kind % 3 == 2)
            Dining.Drink(model, 0, 0, 0, Bright[kind], 1.7f);
        else
            Beer(model, 0, 0, 0, 1.4f);
    }

    public static void Settle(Model model, float width, float depth, string hex)
    {
        var material = Material.Clay(hex);
        foreach (int side in Sides)
            model.Box(side * (width / 2 - 0.15f), 0, 0, 0.10f, 0.1f, depth - 0.12f, 0.02f, DarkWood);
        model.Box(0, 0.10f, -depth / 2 + 0.11f, width, 0.52f, 0.20f, 0.10f, material);
        model.Box(0, 0.58f, -depth / 2 + 0.11f, width - 0.06f, 0.07f, 0.15f, 0.03f, DarkWood);
        // At least two panels, set 0.01 proud of the rear of the backrest, so they show when the
        // settle is seen from behind. Width 2.5 gives four of 0.525.
        int b = Math.Max(2, (int)(width / 0.62f));
        for (int i = 0; i < b; i++)
            model.Box(
                -width / 2 + (i + 0.5f) * width / b,
                0.16f,
                -depth / 2 + 0.03f,
                width / b - 0.10f,
                0.36f,
                0.06f,
                0.03f,
                Material.Clay(Shade(hex, 0.88f))
            );
        // Seat and arms share one Melt group so that their seams blend into one soft body. The
        // wooden feet and the backrest are drawn outside it and keep their own outline.
        using (model.Melt(0.05f))
        {
            model.Box(0, 0.07f, 0, width, 0.16f, depth, 0.07f, material);
            foreach (int side in Sides)
                model.Box(side * (width / 2 - 0.08f), 0.10f, 0.02f, 0.17f, 0.34f, depth - 0.04f, 0.08f, material);
        }
        // The cushions share the space between the arms, which take 0.17 at either side. Width 2
        // gives 1.7 / 0.75, rounded to 2, and a step of 0.83 with cushions of 0.80. The minimum of
        // one keeps step finite on a narrow seat.
        int count = Math.Max(1, (int)MathF.Round((width - 0.3f) / 0.75f));
        float step = (width - 0.34f) / count;
        for (int i = 0; i < count; i++)
        {
            model.Box(
                -width / 2 + 0.17f + step * (i + 0.5f),
                0.19f,
                0.06f,
                step - 0.03f,
                0.13f,
                depth - 0.24f,
                0.055f,
                Material.Clay(Shade(hex, 1.12f))
            );
            // One button for each cushion, on the front face of the backrest: its middle at 0.11
            // plus half its thickness of 0.20 gives 0.21.
            model.Ball(-width / 2 + 0.17f + step * (i + 0.5f), 0.46f, -depth / 2 + 0.21f, 0.025f, Brass);
        }
    }

    public static void LowTable(Model model, float width, float depth)
    {
        foreach (int side in Sides)
            model.Box(side * (width / 2 - 0.2f), 0, 0, 0.12f, 0.24f, depth - 0.12f, 0.03f, DarkWood);
        model.Box(0, 0.22f, 0, width, 0.07f, depth, 0.03f, Material.Glaze("#b9743b", Pattern.Wood, "#9a5a2b", 1));
        foreach (int side in Sides)
        {
            float x = side * width * 0.19f;
            model.Can(x, 0.29f, 0, 0.13f, 0.03f, 0.01f, White);
            for (int k = 0; k < 5; k++)
                model.Ball(x + MathF.Cos(k * 1.26f) * 0.07f, 0.34f, MathF.Sin(k * 1.26f) * 0.07f, 0.035f, Material.Glaze("#f2b04a"));
        }
    }

    public static void Barrel(Model model, float width)
    {
        float radius = width * 0.42f;
        // The last argument is the radius at the top. The lower half widens from 0.82 to the full
        // radius and the upper half mirrors it, so the belly is at 0.22 where they meet.
        model.Can(0, 0, 0, radius * 0.82f, 0.22f, 0.03f, Oak, radius);
        model.Can(0, 0.22f, 0, radius, 0.22f, 0.03f, Oak, radius * 0.82f);
        // Both hoops are 0.15 away from the belly. There the staves measure about 0.877 of the
        // radius, which is why 0.88 makes the hoops sit on the wood; moving a hoop needs a new
        // factor.
        foreach (float y in new[] { 0.07f, 0.37f })
            model.Ring(0, y, 0, radius * 0.88f, 0.025f, Material.Metal("#8d97a5"));
        model.Can(0, 0.43f, 0, radius * 1.12f, 0.06f, 0.025f, DarkWood);
        model.Rod(0.16f, 0.49f, -0.12f, 0.16f, 0.58f, -0.12f, 0.03f, Material.Clay("#e2574c"));
        model.Ball(0.16f, 0.63f, -0.12f, 0.03f, 0.045f, 0.03f, Material.Light("#ffd873", 1));
    }

    public static void ShipWheel(Model model)
    {
        model.Can(0, 0, 0, 0.25f, 0.08f, 0.03f, DarkWood);
        model.Rod(0, 0.05f, -0.06f, 0, 0.72f, -0.06f, 0.075f, DarkWood);
        model.Box(0, 0.62f, -0.06f, 0.22f, 0.2f, 0.2f, 0.05f, Brass);
        // The wheel is built lying flat and tilted upright as a whole, so in this block y is the
        // distance towards the front.
        using (model.At(0, 0.74f, 0.10f, 0, 90))
        {
            model.Ring(0, 0, 0, 0.40f, 0.05f, Oak);
            model.Ring(0, 0.01f, 0, 0.36f, 0.02f, Brass);
            model.Can(0, -0.05f, 0, 0.10f, 0.11f, 0.03f, Brass);
            for (int i = 0; i < 8; i++)
            {
                // Eight steps of about an eighth of a turn. The spokes run to 0.58, past the rim
                // at 0.40, and the balls at their ends form the grips.
                float angle = i * 0.785f;
                model.Rod(0, 0, 0, MathF.Cos(angle) * 0.58f, 0, MathF.Sin(angle) * 0.58f, 0.028f, Oak);
                model.Ball(MathF.Cos(angle) * 0.57f, 0, MathF.Sin(angle) * 0.57f, 0.045f, Oak);
            }
        }
    }

    public static void PubStage(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, StageHigh - 0.03f, depth, 0.03f, DarkWood);
        model.Box(
            0,
            StageHigh - 0.07f,
            0,
            width + 0.04f,
            0.07f,
            depth + 0.04f,
            0.03f,
            Material.Clay("#d99a5b", Pattern.Wood, "#b9743b", 1)
        );
        // Nine lamps and eight gaps: at width 4 they run from -1.75 to 1.75 in steps of 0.4375.
        for (int i = 0; i < 9; i++)
            model.Ball(-width / 2 + 0.25f + i * (width - 0.5f) / 8, 0.13f, depth / 2 + 0.02f, 0.05f, Material.Light("#ffe08a", 1));
        // curtain in soft folds, gathered at the sides
        model.Rod(-width / 2 + 0.05f, 1.62f, -depth / 2 + 0.2f, width / 2 - 0.05f, 1.62f, -depth / 2 + 0.2f, 0.045f, Brass);
        int count = 15;
        // At width 4 the folds stand 0.261 apart and are 0.26 wide at the foot, so they barely
        // touch and Melt joins them into one cloth. A much wider stage needs a larger count, or
        // the curtain falls apart into columns.
        using (model.Melt(0.04f))
            for (int i = 0; i < count; i++)
            {
                float x = -width / 2 + 0.17f + i * (width - 0.34f) / (count - 1);
                model.Can(
                    x,
                    StageHigh,
                    -depth / 2 + 0.18f + 0.03f * (i % 2),
                    0.13f,
                    1.34f,
                    0.04f,
                    Material.Clay(i % 2 == 0 ? "#c8414f" : "#b23545"),
                    0.10f
                );
            }
        foreach (int side in Sides)
            model.Rod(
                side * width * 0.44f,
                StageHigh,
                -depth / 2 + 0.34f,
                side * width * 0.44f,
                1.5f,
                -depth / 2 + 0.3f,
                0.13f,
                Material.Clay("#d8505f"),
                0.17f
            );
        model.Box(-width / 2 + 0.4f, StageHigh, 0.32f, 0.46f, 0.55f, 0.38f, 0.05f, Material.Clay("#4b4254"));
        using (model.At(-width / 2 + 0.4f, StageHigh + 0.28f, 0.52f, 0, 90))
        {
            model.Can(0, -0.02f, 0, 0.15f, 0.04f, 0.01f, Material.Clay("#83798f"));
            model.Ball(0, 0.02f, 0, 0.06f, Material.Clay("#4b4254"));
        }
        // The drums are placed from the left edge and reach about 1.75 from it, with the
        // loudspeaker before them, so a stage has to be wider than that.
        using (model.At(-width / 2 + 1.25f, StageHigh, -0.05f))
        {
            model.Can(0, 0, 0, 0.24f, 0.36f, 0.03f, Material.Glaze("#e2574c"));
            model.Ring(0, 0.35f, 0, 0.235f, 0.025f, Brass);
            model.Can(0, 0.33f, 0, 0.23f, 0.03f, 0.01f, White);
            model.Can(0.34f, 0.02f, 0.12f, 0.16f, 0.24f, 0.03f, Material.Glaze("#e2574c"));
            model.Can(0.34f, 0.25f, 0.12f, 0.155f, 0.03f, 0.01f, White);
            model.Rod(-0.36f, 0, -0.05f, -0.36f, 0.62f, -0.05f, 0.02f, Steel);
            model.Can(-0.36f, 0.62f, -0.05f, 0.22f, 0.03f, 0.012f, Brass);
        }
    }

    public static void Jukebox(Model model, float width, float depth)
    {
        // The rounded head is a can laid from back to front. Its radius, width / 2 - 0.05, is half
        // the width of the box below, so the sides run on into the curve and Melt hides the seam.
        using (model.Melt(0.02f))
        {
            model.Box(0, 0, 0, width - 0.1f, 0.84f, depth - 0.1f, 0.06f, Material.Glaze("#c23b4e"));
            using (model.At(0, 0.84f, 0, 0, 90))
                model.Can(0, -depth / 2 + 0.05f, 0, width / 2 - 0.05f, depth - 0.1f, 0.06f, Material.Glaze("#c23b4e"));
        }
        using (model.At(0, 0.84f, depth / 2 - 0.05f, 0, 90))
        {
            // The ring's radius equals the distance of the side tubes from the middle, so tubes
            // and arch read as one line of light.
            model.Ring(0, 0, 0, width / 2 - 0.14f, 0.05f, Material.Light("#ffcf4a", 0.95f));
            model.Can(0, -0.02f, 0, width / 2 - 0.22f, 0.04f, 0.01f, Material.Light("#7fe3f0", 0.8f));
        }
        foreach (int side in Sides)
            model.Box(
                side * (width / 2 - 0.14f),
                0.10f,
                depth / 2 - 0.05f,
                0.08f,
                0.68f,
                0.06f,
                0.03f,
                Material.Light(side < 0 ? "#8fe36b" : "#ff9f5a", 0.9f)
            );
        model.Box(0, 0.12f, depth / 2 - 0.05f, width - 0.46f, 0.34f, 0.05f, 0.02f, Brass);
        // The slats are width - 0.54 wide, so the cabinet must be wider than that.
        for (int i = 0; i < 4; i++)
            model.Box(0, 0.16f + i * 0.075f, depth / 2 - 0.02f, width - 0.54f, 0.035f, 0.03f, 0.01f, DarkWood);
    }

    public static void Billiards(Model model, float width, float depth)
    {
        foreach (int side in Sides)
        foreach (int end in Sides)
            model.Can(side * (width / 2 - 0.16f), 0, end * (depth / 2 - 0.18f), 0.07f, 0.34f, 0.02f, DarkWood, 0.10f);
        model.Box(0, 0.30f, 0, width, 0.18f, depth, 0.05f, DarkWood);
        model.Box(0, 0.45f, 0, width - 0.2f, 0.04f, depth - 0.2f, 0.01f, Material.Clay("#38a070"));
        // Three pockets along either side in x make six; the table's long direction is therefore
        // meant to be z.
        foreach (int side in Sides)
            for (int k = -1; k <= 1; k++)
                model.Ball(side * (width / 2 - 0.11f), 0.49f, k * (depth / 2 - 0.11f), 0.07f, 0.02f, 0.07f, Material.Clay("#2d2a33"));
        // Rows of 1, 2, 3 and 4 balls make a triangle of ten. Dividing by 2f keeps the half: the
        // second row sits at -0.0525 and 0.0525, where integer division would push it off centre.
        for (int row = 0; row < 4; row++)
        for (int k = 0; k <= row; k++)
            model.Ball((k - row / 2f) * 0.105f, 0.53f, -depth * 0.16f - row * 0.09f, 0.05f, Material.Glaze(Bright[(row * 3 + k) % 7]));
        model.Ball(0.08f, 0.53f, depth * 0.24f, 0.05f, White);
        // The cue ends at 0.62 of the depth, beyond the edge at 0.5, and rises on the way so that
        // it clears the rail.
        model.Rod(0.12f, 0.55f, depth * 0.29f, 0.32f, 0.62f, depth * 0.62f, 0.018f, Oak);
    }

    public static void ArmchairAndLowTable(Model model, float width, float depth)
    {
        // The seat ends 0.78 from the back and the table takes the last 0.64 at the front, so they
        // stay apart only if depth is more than 1.42.
        using (model.At(0, 0, -depth / 2 + 0.42f))
            Settle(model, width - 0.25f, 0.72f, "#e0a04a");
        using (model.At(0, 0, depth / 2 - 0.34f))
        {
            model.Can(0, 0, 0, 0.08f, 0.24f, 0.02f, DarkWood);
            model.Can(0, 0.23f, 0, 0.30f, 0.06f, 0.025f, DarkWood);
        }
    }

    public static void DartAlley(Model model, float width, float depth)
    {
        // The three layers end at 0.034, 0.042 and 0.05. The steps keep the upper ones visible, so
        // a new layer needs a higher top.
        model.Box(0, 0.004f, 0, width, 0.03f, depth, 0.012f, Material.Clay("#2f6a50"));
        model.Box(0, 0.012f, 0, width - 0.2f, 0.03f, depth - 0.2f, 0.012f, Material.Clay("#3f8f68"));
        model.Box(0, 0.03f, depth / 2 - 0.3f, width - 0.3f, 0.02f, 0.07f, 0.008f, Material.Clay("#ffd35c"));
    }
}
