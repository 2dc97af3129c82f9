/*
 * Puts together a plot with a half-built house, a scaffold, a crane and loose material. Whole is
 * the entry: it lays the plot, then passes the private methods to With, which sets each at its own
 * place, so that they can draw around their own origin. Walls leaves the bricklaying to Stretch,
 * and BrickPile serves three times, on the ground, on the scaffold and on the crane's hook. The
 * positions depend on each other across methods, so moving the walls or the crane also moves what
 * hangs over what.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>What stands on a plot ashore while it is built on: walls that have reached the first floor, a scaffold and a crane.</summary>
public static class BuildingSite
{
    private const string Brick = "#d9714f";
    private const float Ground = 0.14f;

    private static readonly Material Yellow = Material.Glaze("#ffc130");
    private static readonly Material Bricks = Material.Clay(Brick);
    private static readonly Material PaleBricks = Material.Clay("#e98a66");

    public static void Whole(Model model)
    {
        model.Plot("#d8ab74", Pattern.Speckle);
        model.With(-0.75f, Ground, -0.45f, Walls);
        model.With(-0.75f, Ground, 0.95f, Scaffold);
        // The hook is 2.2 along -x from the crane, so it comes to x = 1.75 - 2.2 = -0.45, within
        // the walls' span of -2.25 to 0.75.
        model.With(1.75f, Ground, -1.1f, Crane);
        model.With(1.55f, Ground, 0.45f, Worksite.Heap("timber"), 0.7f, 90);
        model.With(0.75f, Ground, 1.45f, BrickPile);
        model.Ball(1.95f, Ground, 1.35f, 0.42f, 0.3f, 0.36f, Material.Clay("#f6dc9c"));
        foreach (float x in (float[])[-1.7f, 0, 1.7f])
            model.With(x, 0.1f, 1.88f, Worksite.Barrier(1.6f));
        foreach (float z in (float[])[-1, 0.7f])
            model.With(2.5f, 0.1f, z, Worksite.Barrier(1.6f), yaw: 90);
    }

    /// <summary>They rise in steps, as the bricklayers left them, around an empty window and a door.</summary>
    private static void Walls(Model model)
    {
        const float width = 3;
        const float depth = 2;
        model.Box(0, 0, 0, width + 0.2f, 0.1f, depth + 0.2f, 0.03f, QuayStone);
        float[] front = [1.3f, 1.1f, 0.4f, 0.9f, 0.7f, 0.9f];
        float[] side = [0.9f, 1.1f, 1.5f, 1.8f];
        Stretch(model, -width / 2, depth / 2, width, front);
        Stretch(model, -width / 2, -depth / 2, width, [1.6f, 1.9f, 1.9f, 1.7f, 1.9f, 1.8f]);
        // The side walls reuse Stretch, which only builds along x, by turning the model a quarter.
        // Both get the same turn and the same heights, so they step up towards the same end.
        foreach (float x in (float[])[-width / 2, width / 2])
            using (model.At(x, 0, 0, 90))
                Stretch(model, -depth / 2, 0, depth, side);
    }

    /// <summary>
    /// Splits the length into equal pieces, one for each height, and stacks bricks in each until
    /// the next course would start at or above that height. A height of 1.3 gives seven courses,
    /// the last starting at 1.2, so walls end on a whole course and may rise slightly past the
    /// number given.
    /// </summary>
    private static void Stretch(Model model, float from, float z, float length, float[] heights)
    {
        float piece = length / heights.Length;
        foreach ((int i, float height) in heights.Index())
        {
            float x = from + (i + 0.5f) * piece;
            for (int course = 0; course * 0.2f < height; course++)
                model.Box(x, 0.08f + course * 0.2f, z, piece - 0.02f, 0.185f, 0.22f, 0.025f, (i + course) % 3 == 0 ? PaleBricks : Bricks);
        }
    }

    private static void Scaffold(Model model)
    {
        foreach (float x in (float[])[-1.6f, 0, 1.6f])
        foreach (float z in (float[])[-0.02f, 0.42f])
            model.Rod(x, 0, z, x, 2, z, 0.045f, Steel);
        // Deck tops are at 1.02 and 1.87, the heights at which the can and the brick pile below
        // are set down.
        foreach (float y in (float[])[0.95f, 1.8f])
            model.Box(0, y, 0.2f, 3.4f, 0.07f, 0.5f, 0.02f, Oak);
        model
            .Rod(-1.6f, 0.1f, 0.44f, 0, 0.95f, 0.44f, 0.03f, Steel)
            .Rod(0, 0.95f, 0.44f, 1.6f, 1.8f, 0.44f, 0.03f, Steel)
            .Can(-0.9f, 1.02f, 0.2f, 0.12f, 0.2f, 0.03f, Teal)
            .With(0.8f, 1.87f, 0.2f, BrickPile, 0.5f);
    }

    private static void BrickPile(Model model)
    {
        model.Box(0, 0, 0, 0.9f, 0.08f, 0.7f, 0.02f, Oak);
        // Six bricks fill a layer, in two rows of three, and the last two start a third layer. The
        // divisions are between whole numbers on purpose of the grid: brick 13 has layer 2 and row
        // 1, so it lies in the middle of the back row at height 0.38. Each layer shifts by 0.05.
        for (int i = 0; i < 14; i++)
        {
            int layer = i / 6;
            int row = i % 6;
            model.Box(
                row % 3 * 0.27f - 0.27f + layer * 0.05f,
                0.08f + layer * 0.15f,
                row / 3 * 0.32f - 0.16f,
                0.25f,
                0.14f,
                0.29f,
                0.02f,
                i % 3 == 0 ? PaleBricks : Bricks
            );
        }
    }

    /// <summary>Its arm reaches over the walls, with a load on the hook.</summary>
    private static void Crane(Model model)
    {
        const float top = 3.9f;
        model.Box(0, 0, 0, 1, 0.22f, 1, 0.04f, Grey);
        foreach (int x in Sides)
        foreach (int z in Sides)
            model.Rod(x * 0.19f, 0.2f, z * 0.19f, x * 0.19f, top, z * 0.19f, 0.055f, Yellow);
        // The side flips at each step, so a brace starts at the corner where the last one ended
        // and forms a zigzag on two faces. Six steps of 0.6 from 0.3 end at 3.9, which is top;
        // change one and the other must follow.
        for (int step = 0; step < 6; step++)
        {
            float y = 0.3f + step * 0.6f;
            int side = step % 2 * 2 - 1;
            model.Rod(side * -0.19f, y, 0.19f, side * 0.19f, y + 0.6f, 0.19f, 0.04f, Yellow);
            model.Rod(0.19f, y, side * -0.19f, 0.19f, y + 0.6f, side * 0.19f, 0.04f, Yellow);
        }
        // The arm runs from -3.25 to 1.05, with the grey counterweight under its short end. The
        // cable ends at 2.75, about where the top of the pile comes: 2.4 plus 0.7 times its height
        // of 0.52.
        model
            .Box(0, top, 0, 0.6f, 0.14f, 0.6f, 0.03f, Yellow)
            .Box(0.05f, top + 0.1f, 0.34f, 0.46f, 0.5f, 0.4f, 0.06f, Coral)
            .Box(0.05f, top + 0.22f, 0.5f, 0.34f, 0.26f, 0.12f, 0.03f, WindowPane)
            .Box(-1.1f, top + 0.14f, 0, 4.3f, 0.16f, 0.24f, 0.03f, Yellow)
            .Rod(0, top, 0, 0, top + 0.95f, 0, 0.07f, Yellow)
            .Rod(0, top + 0.9f, 0, -2.9f, top + 0.3f, 0, 0.03f, Steel)
            .Rod(0, top + 0.9f, 0, 0.9f, top + 0.3f, 0, 0.03f, Steel)
            .Box(0.85f, top - 0.2f, 0, 0.42f, 0.5f, 0.42f, 0.04f, Grey)
            .Rod(-2.2f, top + 0.2f, 0, -2.2f, 2.75f, 0, 0.03f, Black)
            .With(-2.2f, 2.4f, 0, BrickPile, 0.7f);
    }
}
