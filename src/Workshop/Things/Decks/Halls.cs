/*
 * Builds the ship's staircase and the furniture near it by adding solids to the given Model. Both
 * public stairs call Flight for the steps, landing and rails, and then put their own back wall on
 * the landing: a clock, or the door to the bridge. Rise ties these together, as the walls are
 * measured from it. The remaining methods make separate pieces centred on the origin and share no
 * state.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>The grand stair and what one meets round it.</summary>
public static class Halls
{
    /// <summary>
    /// Height of the landing above the floor. Steps, rails and both back walls follow it, but the
    /// lamp posts at the foot have heights of their own.
    /// </summary>
    private const float Rise = 2.55f;

    /// <summary>The stair to the next deck, rising away from the viewer; front at +z.</summary>
    public static void GrandStair(Model model, string carpet = "#c23b4e")
    {
        Flight(model, carpet);
        ClockWall(model);
    }

    /// <summary>Above the top deck there is only the bridge.</summary>
    public static void StairToTheBridge(Model model, string carpet)
    {
        Flight(model, carpet);
        BridgeDoor(model);
    }

    /// <summary>
    /// The steps run from z = 3.75 back to -1.75, where the landing begins and goes on to -3.75.
    /// The back walls count on that floor being there.
    /// </summary>
    private static void Flight(Model model, string carpet)
    {
        const float width = 3.5f;
        const float run = 5.5f;
        const int count = 10;
        // Solid blocks from the floor up, each 0.02 deeper than its share so that neighbours
        // overlap. The first is 0.255 high at z = 3.475 and the tenth is exactly Rise high, level
        // with the landing.
        for (int i = 0; i < count; i++)
        {
            float z = 3.75f - (i + 0.5f) * run / count;
            float height = Rise * (i + 1) / count;
            model.Box(0, 0, z, width, height, run / count + 0.02f, 0.03f, Cream);
            model.Box(0, height - 0.02f, z + 0.02f, width * 0.62f, 0.06f, run / count + 0.05f, 0.02f, Material.Clay(carpet));
            // The strips lie over the carpet's edges, at 0.32 against its half width of 0.31, and
            // 0.005 higher, so the gold isn't swallowed.
            foreach (int side in Sides)
                model.Box(side * width * 0.32f, height - 0.02f, z + 0.02f, 0.07f, 0.065f, run / count + 0.05f, 0.02f, Gold);
        }
        model.Box(0, 0, -2.75f, 4.5f, Rise, 2, 0.04f, Cream);
        // Three layers, each smaller and 0.01 higher than the one beneath, so that the gold is
        // left showing as a border 0.05 wide.
        model.Box(0, Rise - 0.04f, -2.70f, 4.1f, 0.08f, 1.5f, 0.03f, Material.Clay(carpet));
        model.Box(0, Rise - 0.03f, -2.70f, 3.8f, 0.08f, 1.2f, 0.03f, Gold);
        model.Box(0, Rise - 0.02f, -2.70f, 3.7f, 0.08f, 1.1f, 0.03f, Material.Clay(carpet));
        foreach (int side in Sides)
        {
            float x = side * (width / 2 + 0.16f);
            // The rail is one straight rod, while the posts below climb in steps. They meet
            // closely: at the first step the post ends at 0.755 and the middle of the rail is near
            // 0.69. Change the slope, the run or the post height together.
            model.Rod(x, 0.62f, 3.62f, x, Rise + 0.55f, -1.75f, 0.07f, Walnut);
            for (int i = 0; i < count; i++)
            {
                float z = 3.75f - (i + 0.5f) * run / count;
                float height = Rise * (i + 1) / count;
                model.Box(x, 0, z, 0.20f, height + 0.10f, run / count + 0.02f, 0.03f, Material.Clay("#ffe9c9"));
                model.Can(x, height + 0.08f, z, 0.045f, 0.42f, 0.02f, Gold);
            }
            model.Box(x, 0, 3.6f, 0.42f, 0.75f, 0.42f, 0.05f, Walnut);
            model.Box(x, 0.74f, 3.6f, 0.48f, 0.08f, 0.48f, 0.03f, Gold);
            model.Rod(x, 0.8f, 3.6f, x, 1.35f, 3.6f, 0.035f, Gold);
            model.Ball(x, 1.55f, 3.6f, 0.21f, Material.Light("#ffe7a8", 0.95f));
        }
    }

    private static void ClockWall(Model model)
    {
        model.Box(0, Rise, -3.62f, 4.5f, 0.62f, 0.22f, 0.05f, Cream);
        // A can laid on its side gives the wall its round head. Its lowest 0.23 sinks into the
        // landing and isn't seen.
        using (model.At(0, Rise + 0.75f, -3.62f, 0, 90))
            model.Can(0, -0.11f, 0, 0.98f, 0.22f, 0.05f, Cream);
        foreach (int side in Sides)
        {
            model.Box(side * 1.95f, Rise, -3.5f, 0.34f, 0.72f, 0.34f, 0.05f, Cream);
            model.Ball(side * 1.95f, Rise + 0.92f, -3.5f, 0.22f, Material.Light("#ffe7a8", 0.95f));
            model.Box(side * 1.35f, Rise + 0.16f, -3.5f, 0.6f, 0.3f, 0.05f, 0.02f, Gold);
        }
        // In this tilted frame y points to the viewer and -z points up. The dial ends at y = 0.15
        // and the hands lie at 0.17, in front of it; the first points straight up.
        using (model.At(0, Rise + 0.80f, -3.50f, 0, 90))
        {
            model.Can(0, -0.02f, 0, 0.62f, 0.14f, 0.05f, Gold);
            model.Can(0, 0.09f, 0, 0.52f, 0.06f, 0.02f, White);
            model.Rod(0, 0.17f, 0, 0, 0.17f, -0.34f, 0.035f, Navy);
            model.Rod(0, 0.17f, 0, 0.24f, 0.17f, 0.1f, 0.04f, Navy);
        }
    }

    /// <summary>A deckhouse under a glass dome, with a lit double door between two portholes.</summary>
    private static void BridgeDoor(Model model)
    {
        const float height = 1.75f;
        // Where the front wall of the house stands, within 0.005: -3.28 + 0.95 / 2 = -2.805. Door,
        // handles and portholes are placed from it, so move the house and this number together.
        const float front = -2.8f;
        Material lit = Material.Light("#ffe7a8", 0.95f);
        model.Box(0, Rise, -3.28f, 4.5f, height, 0.95f, 0.08f, White);
        model.Box(0, Rise + height, -3.25f, 4.7f, 0.14f, 1.25f, 0.05f, Navy);
        model.Can(0, Rise + height + 0.1f, -3.25f, 0.62f, 0.1f, 0.03f, Gold);
        model.Ball(0, Rise + height + 0.2f, -3.25f, 0.55f, Material.Glaze("#a8e4f4", Pattern.Fan, "#e6f8fd"));
        model.Ball(0, Rise + height + 0.8f, -3.25f, 0.08f, Gold);
        model.Box(0, Rise, front, 1.7f, 1.55f, 0.08f, 0.03f, Gold);
        foreach (int side in Sides)
        {
            // Two leaves of 0.72 leave a slit of 0.04 in the middle, and being 0.10 lower than the
            // gold panel they let it show as a frame.
            model.Box(side * 0.38f, Rise, front + 0.04f, 0.72f, 1.45f, 0.08f, 0.03f, Walnut);
            model.Ball(side * 0.1f, Rise + 0.65f, front + 0.11f, 0.055f, Gold);
            // Can hands back a model, so the ring is chained to it and falls within the same
            // tilted placement, slightly in front of the pane.
            using (model.At(side * 0.38f, Rise + 1.05f, front + 0.06f, 0, 90))
                model.Can(0, 0, 0, 0.18f, 0.04f, 0.01f, lit).Ring(0, 0.03f, 0, 0.19f, 0.035f, Gold);
            using (model.At(side * 1.55f, Rise + 1.05f, front - 0.02f, 0, 90))
                model.Can(0, 0, 0, 0.3f, 0.04f, 0.01f, lit).Ring(0, 0.03f, 0, 0.31f, 0.05f, Gold);
        }
    }

    public static void LinerModel(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.12f, depth, 0.04f, Gold);
        model.Box(0, 0.08f, 0, width - 0.16f, 0.52f, depth - 0.16f, 0.05f, Walnut);
        model.Box(0, 0.58f, 0, width - 0.04f, 0.08f, depth - 0.04f, 0.03f, Gold);
        model.Box(0, 0.64f, 0, width - 0.3f, 0.05f, depth - 0.3f, 0.02f, Material.Glaze("#3fa9cf"));
        // The liner is shrunk to an eighth whatever the size of the case, so width and depth
        // change only the case and the water.
        using (model.At(0, 0.70f, 0, 0, 0, 0, 0.125f))
            ToyLiner.Build(model);
        model.Box(0, 0.28f, depth / 2 - 0.07f, 1.0f, 0.18f, 0.04f, 0.02f, Gold);
    }

    public static void NewsCounter(Model model, float width, float depth)
    {
        Counters.Counter(model, width, depth, Tones.Of("#2f6fa8", "#fff1d8"));
        // The piles keep a fixed pitch of 0.36 from the left end, and the fifth ends 1.83 from
        // there, so a shorter counter would leave it hanging over.
        for (int i = 0; i < 5; i++)
            model.Box(
                -width / 2 + 0.25f + i * 0.36f,
                CounterTop,
                0,
                0.28f,
                0.05f + 0.04f * (i % 3),
                0.36f,
                0.015f,
                Material.Clay(i % 2 == 0 ? "#fffaf0" : Bright[i])
            );
    }

    public static void Magazines(Model model, float width)
    {
        model.Box(0, 0, 0, width, 1.12f, 0.16f, 0.04f, Walnut);
        // Six covers share five gaps, so the outer ones are centred 0.2 from the edges. They are
        // 0.24 wide and overlap when width is below 1.6. The factor 3 gives six different colours
        // in a row, and row * 2 shifts them in the next.
        for (int row = 0; row < 3; row++)
        for (int i = 0; i < 6; i++)
            using (model.At(-width / 2 + 0.2f + i * (width - 0.4f) / 5, 0.10f + row * 0.33f, 0.08f, 0, -10))
                model.Box(0, 0, 0, 0.24f, 0.28f, 0.05f, 0.015f, Material.Clay(Bright[(i * 3 + row * 2) % 7]));
    }

    public static void Timetables(Model model, float width, float height)
    {
        model.Box(0, 0, 0, width, height, 0.22f, 0.05f, Walnut);
        model.Box(0, 0.12f, 0.08f, width - 0.16f, height - 0.24f, 0.09f, 0.02f, Material.Clay("#27507f"));
        // The cast drops the fraction: width 2.5 gives 3 columns, each 0.833 wide with a bar of
        // 0.613. Below 0.7 there are no columns, and the loop that divides by count never runs.
        int count = (int)(width / 0.7f);
        for (int i = 0; i < count; i++)
        for (int k = 0; k < 3; k++)
            model.Box(
                -width / 2 + (i + 0.5f) * width / count,
                0.19f + k * 0.16f,
                0.115f,
                width / count - 0.22f,
                0.07f,
                0.04f,
                0.01f,
                Material.Light((i + k) % 4 == 0 ? "#ffd35c" : "#dff2ff", 0.7f)
            );
        model.Box(0, height - 0.03f, 0, width + 0.04f, 0.08f, 0.28f, 0.03f, Gold);
        foreach (int side in Sides)
            model.Can(side * (width / 2 - 0.2f), height + 0.04f, 0, 0.10f, 0.14f, 0.03f, Cream);
        foreach (int side in Sides)
            model.Ball(side * (width / 2 - 0.2f), height + 0.26f, 0, 0.17f, Leaf);
    }
}
