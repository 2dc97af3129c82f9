/*
 * Dresses the places that aren't open yet: building sites on slots and rubble in lock areas. Site
 * and Rubble combine a ground cover with heaps and barriers and return loose cutouts, which the
 * constructor stores by id and Make later turns into hidden nodes. Positions come from hashes of
 * the box's coordinates and not from a random generator, so a place looks the same each time.
 * Standing asks _order for a depth, so none of this can run before the depth order exists.
 */
namespace Marivos.Content;

internal sealed partial class DeckDraft
{
    private const float DustDensity = 64;

    /// <summary>What each lock area is full of.</summary>
    private static readonly Dictionary<int, string[]> Rubbish = new()
    {
        [200001] = ["ladder", "paint pots", "scaffold", "sheeted sofa", "timber"],
        [200002] = ["stacked chairs", "rolled carpets", "sheeted figure", "crates", "sheeted sofa"],
        [200003] = ["film crates", "timber", "sheeted sofa", "sheeted table", "rolled carpets"],
        [200004] = ["towels", "leaking pipe", "paint pots", "sheeted table", "crates"],
        [200005] = ["sheeted machine", "crates", "cable drum", "sheeted table", "rolled carpets"],
        [200006] = ["rolled carpets", "crated harp", "scaffold", "sheeted sofa", "sheeted figure"],
        [200007] = ["balls", "timber", "ladder", "crates", "scaffold"],
        [200008] = ["crates", "rats", "barrels", "timber", "sheeted table"],
    };

    private Cutout[] Site(SlotPlan slot)
    {
        // The terraces at the bow reach beyond the hull: they keep the deck's planks and are only closed off.
        if (slot.Front == "a+")
        {
            // Moved towards the bow by 15 % of the width and shrunk to 65 %: a slot from 0 to 10
            // along X keeps its heaps between 3.25 and 9.75, with the barriers at 9.8.
            var inner = CellBox.Around(slot.Box.Middle + new Vector2(slot.Size.X * 0.15f, 0), slot.Size * 0.65f);
            return
            [
                .. Heaps(inner, Worksite.Supplies, 3.6f),
                .. Barriers(new Vector2(slot.Box.High.X - 0.2f, inner.Low.Y), new Vector2(slot.Box.High.X - 0.2f, inner.High.Y)),
            ];
        }
        return
        [
            Ground(slot.Box, "sheets", Worksite.Sheets, "#fff1d8", 0),
            .. Fence(slot.Box, false),
            .. slot.Size.Y > 6 ? Heaps(slot.Box, Worksite.HallSupplies, 2.5f) : Heaps(slot.Box, Worksite.Supplies, 2.4f),
        ];
    }

    /// <summary>
    /// Each area needs an entry in Rubbish under its ShadowID, or the lookup throws. The -0.5 puts
    /// the dust above the sheets of a site, at 48.5 against 49.
    /// </summary>
    private Cutout[] Rubble(LockAreaPlan area) =>
        [
            .. area.Rects.SelectMany(rect =>
                Heaps(rect, Rubbish[area.ShadowID], 2.5f)
                    .Concat(Fence(rect, true))
                    .Append(Ground(rect, "dust", Worksite.Dust, "#66728a", -0.5))
            ),
        ];

    private Cutout Ground(CellBox box, string name, FloorPaint paint, string border, double z)
    {
        // Laid out from zero and not from the box's own place, so the picture depends on size
        // alone and the name need carry nothing else of the box. Place then moves it to where it
        // belongs.
        var recipe = new FloorRecipe(paint.Bordered(box.Size, 0.14f, border), CellBox.From(Vector2.Zero, box.Size).Corners, box.Size / 2)
        {
            Density = DustDensity,
        };
        return _pictures.Add($"ship/{name} {box.Size.X}x{box.Size.Y}", recipe) with
        {
            Place = At(box.Middle),
            Z = DustDepth + z,
            Pass = Pass.Floor,
        };
    }

    /// <summary>On a loose grid, the same in every game; the middle stays free for the button.</summary>
    private IEnumerable<Cutout> Heaps(CellBox box, string[] names, float apart)
    {
        // At least one field each way. A box of 7 by 5 with 2.5 apart gives 2 by 2 fields, each
        // (6.4, 4.4) / 2 = 3.2 by 2.2 cells.
        Vector2 count = Vector2.Max(Vector2.One, Vector2.Truncate(box.Size / apart));
        Vector2 field = (box.Size - new Vector2(0.6f)) / count;
        int next = (int)(box.Low.X + box.Low.Y);
        for (int x = 0; x < count.X; x++)
        for (int y = 0; y < count.Y; y++)
        {
            int seed = (int)box.Low.X * 31 + (int)box.Low.Y + x * 7;
            Vector2 astray = new Vector2(Floors.Hash(seed, y), Floors.Hash(y, seed)) - new Vector2(0.5f);
            // The middle of the field, moved by a share of what the field has beyond 1.9 cells. In
            // a field of 3.2 that is up to 0.65 either way if the hash runs from 0 to 1, which
            // keeps neighbours 1.9 apart.
            Vector2 cell = box.Low + new Vector2(0.5f) + field * new Vector2(x + 0.5f, y + 0.5f) + astray * (field - new Vector2(1.9f));
            // The 40 gives this test a hash other than the one that moves the heap. A skipped
            // field uses up no name, so the names still follow one another in turn.
            if (Floors.Hash(seed, y + 40) < 0.18f || Vector2.Distance(cell, box.Middle) < 1.2f)
                continue;
            string name = names[next++ % names.Length];
            yield return Standing(_pictures.Clay($"heap of {name}", astray.X < 0 ? 8 : 82, model => Worksite.Heap(name)(model)), cell);
        }
    }

    /// <summary>Along the two edges that face the viewer, or all round.</summary>
    private IEnumerable<Cutout> Fence(CellBox box, bool allRound)
    {
        Vector2[] corners = CellBox.Around(box.Middle, box.Size - new Vector2(0.5f)).Corners;
        // Edge 3 leads back to corner 0, hence the % 4 below; edges 0 and 3 meet at that corner.
        int[] edges = allRound ? [0, 1, 2, 3] : [0, 3];
        // A building site keeps every second barrier and so leaves openings; rubble is fenced
        // without gaps.
        return edges.SelectMany(edge => Barriers(corners[edge], corners[(edge + 1) % 4]).Where((_, i) => allRound || i % 2 == 0));
    }

    /// <summary>
    /// An edge of 6.5 is split into 4 pieces of about 1.6, each with a barrier of 1.5 in its
    /// middle.
    /// </summary>
    private IEnumerable<Cutout> Barriers(Vector2 from, Vector2 to) =>
        Split(from, to, 1.6f)
            .Select(stretch =>
                Standing(_pictures.Clay($"barrier", from.Y == to.Y ? 90 : 0, model => Worksite.Barrier(1.5f)(model)), stretch.Middle)
            );

    /// <summary>Rubble is sorted like people, since it shares its floor with the rooms to come.</summary>
    private Cutout Standing(Cutout cutout, Vector2 cell) => cutout with { Place = At(cell), Z = _order.At(cell) };
}
