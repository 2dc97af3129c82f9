/*
 * Draws the clutter, barriers, half-boarded walls and chain piles of a building site on a Model.
 * Heap turns a name into an action, often joined from smaller actions or other heaps, and nothing
 * is drawn until the caller runs it; Bay and Chain draw at once. The names in both lists have a
 * case in Heap, and a new name needs one too. Supplies must stay above HallSupplies, because
 * static fields are set in text order and the second list copies the first.
 */
using static Marivos.Workshop.Dressing;
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>What lies about where the ship is not finished. No heap needs more than two cells each way.</summary>
public static class Worksite
{
    /// <summary>So many close a bay of a wall.</summary>
    public const int Boards = 6;

    private static readonly Material Warning = Material.Clay("#ffc83d", Pattern.Stripes, "#f0705f", 0.6f);

    /// <summary>For a room that is yet to be built.</summary>
    public static readonly string[] Supplies =
    [
        "sheeted sofa",
        "crates",
        "paint pots",
        "timber",
        "sheeted table",
        "ladder",
        "rolled carpets",
    ];

    /// <summary>A hall needs more, and taller things, not to look bare.</summary>
    public static readonly string[] HallSupplies = [.. Supplies, "scaffold", "cable drum", "sheeted figure", "stacked chairs"];

    /// <summary>Dust sheets with drips of paint.</summary>
    public static readonly FloorPaint Sheets = Floors
        .Tiles("#a9cfd0", "#a0c7ca", 2.5f, 0.03f)
        .Strewn(1.3f, 0.09f, "#f3ecdf", "#f3d08a", "#f0b0a0");

    public static readonly FloorPaint Dust = Floors.Planks("#8793a8", 0.5f, 3.4f, false, 0.03f).Strewn(0.9f, 0.12f, "#96a1b4", "#7c879c");

    /// <summary>
    /// The name must match exactly, case included; an unknown name throws here, before anything is
    /// drawn. Parts joined with + are drawn from left to right. Two bare lambdas can't be added,
    /// since neither has a delegate type, which is why Made wraps the first of them. A heap that
    /// calls Heap builds the inner action at once, so a misspelt inner name fails as soon as the
    /// outer heap is asked for, and a heap must not lead back to itself.
    /// </summary>
    public static Action<Model> Heap(string name) =>
        name switch
        {
            "sheeted sofa" => model => Sheeted(model, 1.7f, 0.8f, 0.4f, "#f0e4d0", true),
            "sheeted table" => (model => Sheeted(model, 1.2f, 1.1f, 0.55f, "#f6d9a8", false)) + Put(Heap("paint pots"), 0, 0.56f, 0, 0.7f),
            "sheeted machine" => Pair(
                0.9f,
                x => Put(model => Sheeted(model, 0.75f, 0.7f, 0.85f, x < 0 ? "#d9c9ee" : "#f3ecdf", true), x, 0, 0)
            ),
            "sheeted figure" => Made(model => Sheeted(model, 1.1f, 1.1f, 0.35f, "#f3ecdf", false))
                + (
                    model =>
                        model
                            .Can(0, 0.3f, 0, 0.42f, 0.9f, 0.1f, Towel, 0.16f)
                            .Ball(0, 1.25f, 0, 0.22f, Towel)
                            .Ring(0, 0.85f, 0, 0.27f, 0.03f, Oak)
                ),
            "crates" => Pair(0.8f, x => Put(Cargo.Crate, x, 0, x * 0.2f, 1, x * 15)) + Put(Cargo.Crate, 0.05f, 0.6f, 0, 0.85f, 20),
            "film crates" => Heap("crates") + Pair(0.8f, x => Badge(Emblems.Reel, x * 1.5f, 0.86f + x * 0.05f, 0.15f, 0.26f)),
            "crated harp" => Put(Cargo.Crate, 0, 0, 0, 1.3f) + Put(Opera.Harp, 0, 0.3f, 0),
            "paint pots" => Row(
                1.2f,
                0.4f,
                (x, i) =>
                    model =>
                        model
                            .Can(x, 0, i % 2 * 0.35f - 0.15f, 0.17f, 0.3f, 0.03f, Steel)
                            .Can(x, 0.07f, i % 2 * 0.35f - 0.15f, 0.176f, 0.14f, 0.01f, Cream)
                            .Can(x, 0.26f, i % 2 * 0.35f - 0.15f, 0.145f, 0.05f, 0.015f, Material.Glaze(Bright[i]))
            )
                + (
                    model =>
                        model
                            .Ball(0.45f, 0.01f, 0.4f, 0.28f, 0.02f, 0.2f, Material.Glaze(Bright[2]))
                            .Rod(-0.4f, 0.3f, -0.15f, -0.5f, 0.62f, -0.2f, 0.03f, Oak)
                ),
            "timber" => Pair(1.2f, x => model => model.Box(x, 0, 0, 0.14f, 0.12f, 0.9f, 0.02f, Walnut))
                + Row(
                    0.84f,
                    0.28f,
                    (z, i) =>
                        model =>
                        {
                            // Each further stack is one board lower: 4 layers for i = 0, 3 for i =
                            // 1. Boards start at 0.12, the top of the bearers, and rise by 0.09 at
                            // a thickness of 0.08, which leaves a thin gap between them.
                            for (int layer = 0; layer < 4 - i; layer++)
                                model.Box(
                                    (layer + i) % 3 * 0.08f - 0.08f,
                                    0.12f + layer * 0.09f,
                                    z,
                                    1.8f,
                                    0.08f,
                                    0.25f,
                                    0.02f,
                                    layer % 2 == 0 ? Cedar : Oak
                                );
                        }
                ),
            "ladder" => Pair(0.5f, x => Pair(0.8f, z => model => model.Rod(x, 0.03f, z, x * 0.8f, 1.3f, 0, 0.04f, Oak)))
                + Row(1, 0.25f, (y, _) => model => model.Box(0, 0.65f + y, 0.2f - y * 0.31f, 0.48f, 0.05f, 0.13f, 0.02f, Cream))
                + (model => model.Box(0, 1.28f, 0, 0.55f, 0.07f, 0.3f, 0.03f, Coral)),
            "rolled carpets" => Row(
                0.72f,
                0.24f,
                (z, i) =>
                    model =>
                    {
                        // The last 90 degrees lay the can on its side, and a start of -0.85 for a
                        // length of 1.7 centres it on the pivot. Even rolls have their axis at
                        // 0.18, their own radius, so they rest on the floor; odd ones lie higher,
                        // at 0.45.
                        using (model.At(i * 0.1f, 0.18f + i % 2 * 0.27f, z * 0.8f, 0, 0, 90))
                            model
                                .Can(0, -0.85f, 0, 0.18f, 1.7f, 0.04f, Material.Clay(Bright[i * 3 % 7]))
                                .Ring(0, 0.4f, 0, 0.18f, 0.018f, Cream)
                                .Ring(0, -0.4f, 0, 0.18f, 0.018f, Cream);
                    }
            ),
            "stacked chairs" => Row(0.6f, 0.2f, (y, i) => Put(model => Terrace.Steamer(model, Bright[i]), 0, y + 0.2f, 0, 1.1f, i * 8)),
            "towels" => Row(
                1.5f,
                0.5f,
                (x, i) =>
                    model =>
                    {
                        // The product comes before the remainder, so the piles are 4, 7, 5 and 8
                        // towels high for i = 0 to 3. Towels 0.125 thick are set 0.12 apart, so
                        // they touch without a gap, and turn by 0, 13, 2, 15 degrees and so on.
                        for (int layer = 0; layer < 4 + i * 3 % 5; layer++)
                            using (model.At(x, layer * 0.12f, 0, layer * 37 % 24))
                                model.Box(0, 0, 0, 0.46f, 0.125f, 0.5f, 0.06f, (layer + i) % 3 == 0 ? Material.Clay("#7fcdbb") : Towel);
                    }
            ),
            "leaking pipe" => Made(model => Dynamos.Bridge(model, 1.8f))
                + (
                    model =>
                        model
                            .Ball(0, 0.01f, 0.4f, 0.7f, 0.025f, 0.45f, BathWater)
                            .Can(0.2f, 0, 0.3f, 0.13f, 0.26f, 0.02f, MachineRed, 0.18f)
                ),
            "cable drum" => model =>
                model
                    .Can(0, 0, 0, 0.5f, 0.08f, 0.03f, Oak)
                    .Can(0, 0, 0, 0.36f, 0.5f, 0.03f, MachineRed)
                    .Can(0, 0.48f, 0, 0.5f, 0.08f, 0.03f, Oak)
                    .Ring(0.6f, 0.04f, 0.4f, 0.28f, 0.04f, MachineRed),
            "scaffold" => Pair(
                1.6f,
                x => Pair(0.7f, z => model => model.Rod(x, 0, z, x, 1.6f, z, 0.04f, Steel).Rod(x, 0.2f, z, -x, 1, z, 0.025f, Steel))
            )
                + (model => model.Box(0, 1.02f, 0, 1.9f, 0.07f, 0.66f, 0.02f, Oak))
                + Put(Heap("paint pots"), 0, 1.09f, 0, 0.6f),
            "balls" => model => SportsHall.Balls(model, 1.4f, 0.5f),
            "barrels" => model => Cargo.Barrels(model, 1.5f, 1.5f),
            "rats" => Put(Cargo.Crate, -0.4f, 0, -0.3f) + Row(1.5f, 0.5f, (x, i) => Put(Rat, x, 0, 0.45f, 1.3f - i * 0.25f, 70)),
            _ => throw new KeyNotFoundException($"There is no heap of \"{name}\""),
        };

    /// <summary>A striped bar on two feet, with a lamp.</summary>
    public static Action<Model> Barrier(float length) =>
        Pair(
            length - 0.4f,
            x => model => model.Box(x, 0, 0, 0.12f, 0.07f, 0.4f, 0.03f, Cream).Box(x, 0, 0, 0.08f, 0.6f, 0.08f, 0.03f, Cream)
        )
        + (
            model =>
                model
                    .Box(0, 0.34f, 0.04f, length - 0.12f, 0.18f, 0.06f, 0.025f, Warning)
                    .Ball(length / 2 - 0.2f, 0.66f, 0, 0.075f, Material.Light("#ffb53d"))
        );

    /// <summary>One cell of a wall in the making: its frame, boarded from below.</summary>
    public static void Bay(Model model, int boards)
    {
        const float board = 0.22f;
        // Comes to 6 * 0.22 + 0.1 = 1.42, a full set of boards on the sill. The frame is sized
        // from Boards, not from the argument, so it keeps its height while the boards go up.
        const float top = Boards * board + 0.1f;
        model.Box(0, 0, 0, 1.02f, 0.1f, 0.22f, 0.02f, Walnut);
        foreach (int side in Sides)
            model.Box(side * 0.46f, 0, -0.04f, 0.1f, top + 0.12f, 0.12f, 0.02f, Oak);
        model.Rod(-0.44f, 0.12f, -0.06f, 0.44f, top - 0.05f, -0.06f, 0.035f, Cedar);
        model.Box(0, top - 0.04f, -0.04f, 1.02f, 0.09f, 0.12f, 0.02f, Oak);
        // Zero boards leave the bare frame. The count is not held to Boards, so the caller must
        // not pass more, or the wall climbs past its posts.
        for (int i = 0; i < boards; i++)
            model.Box(0, 0.1f + i * board, 0.05f, 1.02f, board - 0.01f, 0.08f, 0.02f, i < 2 ? Material.Clay("#3fb0ac") : Cream);
    }

    public static void Chain(Model model, int number)
    {
        for (int i = 0; i < 60; i++)
        {
            // Angle and radius both grow with the square root, so the turns stay about 0.31 apart
            // and the links about 0.17, with no crowding in the middle. The first link lies at
            // radius 0.13 and height 0.55, the last at radius 1.01 and height 0.10.
            float angle = MathF.Sqrt(i + 1f) * 2.6f + number;
            float radius = 0.13f * MathF.Sqrt(i + 1f);
            using (
                model.At(
                    MathF.Cos(angle) * radius,
                    0.62f - radius * 0.52f,
                    MathF.Sin(angle) * radius,
                    -float.RadiansToDegrees(angle),
                    0,
                    i % 2 * 60
                )
            )
                model.Ring(0, 0, 0, 0.14f, 0.05f, Steel);
        }
        // Centred on the floor, so only the upper half shows, as a dark core between the links.
        model.Ball(0, 0, 0, 0.9f, 0.5f, 0.9f, DarkIron);
    }

    /// <summary>Furniture under a dust sheet that falls in folds.</summary>
    private static void Sheeted(Model model, float width, float depth, float height, string hex, bool back)
    {
        Material sheet = Material.Clay(hex);
        // Shapes drawn inside this scope flow into one another; a part drawn after it closes would
        // not join the cloth.
        using (model.Melt(0.12f))
        {
            model.Box(0, 0, 0, width, height, depth, 0.08f, sheet);
            if (back)
                model.Box(0, 0, -depth * 0.3f, width, height + 0.35f, depth * 0.35f, 0.1f, sheet);
            for (int i = 0; i < 14; i++)
            {
                Vector2 way = new(MathF.Cos(i * 0.449f), MathF.Sin(i * 0.449f));
                // Dividing by the larger component pushes the point from the unit circle out to
                // the unit square, which is then stretched to the furniture's edge. For i = 1 and
                // a sofa of 1.7 by 0.8, (0.90, 0.43) becomes (1, 0.48) and then (0.85, 0.19). The
                // divisor can't be zero, as way has length one.
                Vector2 rim = way / MathF.Max(MathF.Abs(way.X), MathF.Abs(way.Y)) * new Vector2(width, depth) / 2;
                // Each fold stands 0.07 outside the rim at the floor and leans inwards as it
                // rises. The height must stay above 0.12, or the upper end falls below the foot.
                model.Rod(
                    rim.X + way.X * 0.07f,
                    0.04f,
                    rim.Y + way.Y * 0.07f,
                    rim.X * 0.9f,
                    height - 0.08f,
                    rim.Y * 0.9f,
                    0.06f,
                    sheet,
                    0.02f
                );
            }
        }
    }

    private static void Rat(Model model)
    {
        Material fur = Material.Clay("#9a94a4");
        Material pink = Material.Clay("#f3a8b0");
        model
            .Ball(0, 0.1f, 0, 0.1f, 0.1f, 0.15f, fur)
            .Rod(0, 0.14f, 0.12f, 0, 0.11f, 0.25f, 0.07f, fur, 0.025f)
            .Ball(0, 0.11f, 0.28f, 0.022f, pink);
        model.Rod(0, 0.05f, -0.14f, 0.08f, 0.03f, -0.38f, 0.018f, pink);
        // The ears reach down to 0.185, under the top of the head at 0.21, so they don't float.
        foreach (int side in Sides)
            model.Ball(side * 0.06f, 0.23f, 0.12f, 0.045f, 0.045f, 0.018f, pink).Ball(side * 0.04f, 0.17f, 0.19f, 0.014f, Black);
    }
}
