using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>The paint of the liner.</summary>
public sealed record Livery(string Hull, string Boot, string House, string Funnel, string Band, string Deck = "#e3ac6b")
{
    public static readonly Livery Classic = new("#2c5590", "#e2574c", "#fffaf2", "#ffc130", "#e2574c");

    public string Pane { get; init; } = "#4b9fc4";
    public string Pool { get; init; } = "#5fd6e6";

    /// <summary>Of every seven windows.</summary>
    public int LitWindows { get; init; } = 2;
}

/// <summary>
/// The liner from outside, in parts that stand on each other. Each part begins at its own floor, which takes its shadow.
/// Places along and across are the cells of the decks.
/// </summary>
public sealed partial class Liner(Livery livery)
{
    public const float Cell = 110 / 24f;
    public const float DeckHeight = 2.3f;
    public const float Storey = 0.97f;
    public const float Roof = 0.09f;
    public const float HouseSide = 2.62f;

    private static readonly Vector2[] Plan =
    [
        new(0, 15),
        new(0.7f, 13.2f),
        new(2, 11.5f),
        new(5, 8),
        new(9, 5),
        new(14, 2.5f),
        new(20, 0.5f),
        new(26, -0.5f),
        new(65, -0.5f),
        new(104, -0.5f),
        new(107.5f, 1),
        new(109.5f, 4),
        new(110, 9),
        new(110, 20),
        new(109.5f, 25),
        new(107.5f, 28),
        new(104, 29.5f),
        new(65, 29.5f),
        new(26, 29.5f),
        new(20, 29),
        new(14, 27.5f),
        new(9, 25),
        new(5, 22),
        new(2, 18.5f),
        new(0.7f, 16.8f),
    ];

    private static readonly Material Warm = Material.Light("#ffe2a0", 0.6f);

    private readonly Material _hull = Material.Glaze(livery.Hull);
    private readonly Material _boot = Material.Glaze(livery.Boot);
    private readonly Material _house = Material.Glaze(livery.House);
    private readonly Material _pane = Material.Glaze(livery.Pane);
    private readonly Material _band = Material.Glaze(livery.Band);
    private readonly Material _deck = Material.Clay(livery.Deck, Pattern.Wood, Shade(livery.Deck, 0.9f));

    public static float Z(float along) => (55 - along) / Cell;

    public static float X(float across) => (14.5f - across) / Cell;

    /// <summary>The deck's edge as x and z, grown or shrunk a little.</summary>
    public static Vector2[] Outline(float grow = 0)
    {
        // Cutting the corners twice makes the bow round.
        Vector2[] edge = Cut(Cut([.. Plan.Select(cell => new Vector2(X(cell.Y), Z(cell.X)))]));
        return [.. edge.Select(v => v + grow * new Vector2(v.X / MathF.Sqrt(v.X * v.X + v.Y * v.Y * 0.1f), Math.Clamp(v.Y / 11, -1, 1)))];

        static Vector2[] Cut(Vector2[] corners) =>
            [
                .. corners.SelectMany(
                    (from, i) =>
                    {
                        Vector2 to = corners[(i + 1) % corners.Length];
                        float share = MathF.Min(0.25f, 0.35f / Vector2.Distance(from, to));
                        return new[] { Vector2.Lerp(from, to, share), Vector2.Lerp(to, from, share) };
                    }
                ),
            ];
    }

    /// <summary>From the water to the first deck.</summary>
    public void Hull(Model model)
    {
        model.Slab(0, -0.5f, 0, 0.95f, 0.06f, _boot, Flat(Outline(-0.10f)));
        model.Slab(0, 0.42f, 0, 1.55f, 0.05f, _hull, Flat(Outline(-0.02f)));
        model.Slab(0, 1.95f, 0, 0.34f, 0.05f, White, Flat(Outline(0.05f)));
        model.Slab(0, 2.22f, 0, 0.08f, 0.03f, _deck, Flat(Outline(-0.03f)));
        model.Slab(0, 1.93f, 0, 0.05f, 0.02f, Gold, Flat(Outline(0.065f)));
        for (int i = 7; i < 22; i++)
            using (model.At(X(-0.5f) + 0.04f, 1.32f, Z(27 + i * 3.6f), 0, 0, -90))
            {
                model.Ring(0, 0.01f, 0, 0.135f, 0.038f, Gold);
                model.Can(0, -0.04f, 0, 0.13f, 0.07f, 0.01f, i * 5 % 7 < livery.LitWindows ? Warm : Material.Light("#7fcbe6", 0.6f));
            }
        using (model.At(X(-0.5f), 0, Z(30), 90))
            Lettering.Write(model, "MARIVOS", 0, 0.92f, 0.01f, 0.78f, White, 0.115f);
        using (model.At(0, DeckHeight, 0))
        {
            // The near side has a rail of its own, in front of those who stand at it.
            for (int i = 0; i < Plan.Length; i++)
                if (i is not (7 or 8))
                    Rail(model, Inside(Plan[i]), Inside(Plan[(i + 1) % Plan.Length]), 0);
            Mast(model, 4.4f, 1.85f);
            foreach (int side in Sides)
                model.Can(side * 0.45f, 0, Z(6.6f), 0.16f, 0.26f, 0.05f, _hull);
        }

        static Vector2 Inside(Vector2 cell) => new Vector2(X(cell.Y), Z(cell.X)) * new Vector2(0.975f, 0.99f);
    }

    public void Foredeck(Model model)
    {
        Pool(model, 14.2f, 1.95f, 1.85f);
        foreach (int side in Sides)
            Loungers(model, side * 1.45f, 11.2f, 4);
    }

    /// <summary>So many cells of the near side's rail, aft from the origin.</summary>
    public static void RailPiece(Model model, float cells) => Rail(model, default, new Vector2(0, -cells / Cell), 0);

    /// <summary>One leaf of the sliding gates at a gangway.</summary>
    public void Gate(Model model)
    {
        model.Box(0, 0, 0, 0.06f, 0.36f, 0.57f, 0.03f, _house);
        model.Box(0.02f, 0.07f, 0, 0.05f, 0.22f, 0.43f, 0.02f, _band);
        model.Rod(0, 0.37f, -0.26f, 0, 0.37f, 0.26f, 0.035f, Gold);
    }

    /// <summary>The young ship's only storey, with a small pool on its roof.</summary>
    public void LowHouse(Model model)
    {
        FirstStorey(model);
        using (model.At(0, Storey + Roof, 0))
        {
            RoofRail(model, 33, 102, HouseSide);
            Funnel(model, 68, 1.15f);
            Pool(model, 84, 2.3f, 2.7f);
            Loungers(model, 1.7f, 78.5f, 6);
            Loungers(model, -1.7f, 78.5f, 6);
            Parasols(model, (1.7f, 73), (-1.6f, 73), (1.6f, 95), (-1.2f, 96));
            foreach (float along in (float[])[46, 76, 90])
                Lifeboat(model, along, 0);
            Mast(model, 101, 1.5f);
        }
    }

    /// <summary>A garden café under canvas, where later the second storey stands.</summary>
    public void RoofCafe(Model model)
    {
        for (int strip = 0; strip < 9; strip++)
            model.Box(-0.8f, 0.72f, Z(46.5f + strip * 1.35f), 2.5f, 0.06f, 0.3f, 0.025f, strip % 2 == 0 ? Teal : Cream, 0, 0.12f);
        foreach (float along in (float[])[46.3f, 57.5f])
        foreach (float x in (float[])[-1.9f, 0.3f])
            model.Rod(x, 0, Z(along), x, 0.6f, Z(along), 0.03f, White);
        model.Box(0.1f, 0, Z(52), 0.3f, 0.3f, 1.9f, 0.05f, Walnut);
        Parasols(model, (1.55f, 42), (1.6f, 50), (1.55f, 58));
        foreach (float along in (float[])[42, 50, 58])
            model.Can(1.57f, 0, Z(along), 0.08f, 0.22f, 0.02f, White, 0.24f);
        foreach ((float x, float along) in ((float, float)[])[(2.1f, 37), (-2, 42), (0.9f, 62.5f), (-1.9f, 63)])
            using (model.At(x, 0, Z(along), 0, 0, 0, 0.5f))
                Plants.PalmPot(model);
    }

    public void Wheelhouse(Model model) => Bridge(model, 32.5f, 2.9f);

    /// <summary>The front half of a second storey, with a wider bridge.</summary>
    public void UpperHouse(Model model)
    {
        Level(model, 25, 62, 2.3f, 0, 1);
        Windows(model, 36, 60, 2.3f, 0.24f, 1);
        using (model.At(0, Storey + Roof, 0))
        {
            RoofRail(model, 38, 60, 2.3f);
            Bridge(model, 33.5f, 4);
            Funnel(model, 48, 1.3f);
            Parasols(model, (1.6f, 42), (1.5f, 56), (-1.3f, 57));
        }
    }

    /// <summary>Three storeys, each a little shorter, and the after part of the sun deck.</summary>
    public void TallHouse(Model model)
    {
        FirstStorey(model);
        Level(model, 25, 101, 2.5f, Storey, 1);
        Level(model, 28, 92, 2.22f, 2 * Storey, 4);
        Windows(model, 36, 98, 2.5f, Storey + 0.24f, 1);
        Windows(model, 38, 89, 2.22f, 2 * Storey + 0.24f, 4);
        Rail(model, new(2.68f, Z(36)), new(2.68f, Z(99)), Storey + 0.06f);
        Rail(model, new(2.54f, Z(38)), new(2.54f, Z(98)), 2 * Storey + 0.06f);
        for (int i = 0; i < 6; i++)
            Lifeboat(model, 42 + i * 9.4f, Storey + Roof);
        using (model.At(0, 3 * Storey + Roof, 0))
        {
            RoofRail(model, 40, 90, 2.22f);
            Funnel(model, 61, 1.5f);
            Pool(model, 76, 2.3f, 2.7f);
            Loungers(model, 1.6f, 71.5f, 5);
            Parasols(model, (1.7f, 68), (1.7f, 83), (1.75f, 54));
            Mast(model, 89, 1.5f);
        }
    }

    /// <summary>Bridge and first funnel of the tall house.</summary>
    public void Crown(Model model)
    {
        Bridge(model, 35.5f, 4);
        Funnel(model, 47, 1.5f);
        Parasols(model, (1.6f, 42.5f));
    }

    public void Crowned(Model model) => model.With(0, 0, 0, TallHouse).With(0, 3 * Storey + Roof, 0, Crown);

    public void Whole(Model model) => model.With(0, 0, 0, Hull).With(0, DeckHeight, 0, Foredeck).With(0, DeckHeight, 0, Crowned);

    /// <summary>All but what shines is black: added to a night, this lights the windows.</summary>
    public void Lights(Model model)
    {
        Whole(model);
        Material dark = new(default, default, 0, 1, 0);
        Material lit = Material.Light("#ffcf70");
        for (int i = 0; i < model.Solids.Count; i++)
            model.Solids[i] = model.Solids[i] with { Material = model.Solids[i].Material.Glow > 0 ? lit : dark };
    }

    private static float[] Flat(IEnumerable<Vector2> outline) => [.. outline.SelectMany(point => new[] { point.X, point.Y })];
}
