/*
 * Builds the node of the whole ship's body and one floor node for each planned deck. Decks()
 * yields a name and a maker per plan, and Deck() runs when such a maker is called. It takes the
 * look from ShipLooks, adds what lives on the deck, and then turns the plan's boxes and points
 * into blocks and stroll points. The hold also gets a Shade, which listens to the cover of the
 * body it hangs under.
 */
namespace Marivos.Content;

/// <summary>Joins the rules of the decks to their plans and their looks.</summary>
public static class DeckTemplates
{
    [Template]
    public static MarivosBodyCtrl MarivosBody(Catalogue from)
    {
        Node parking = new Node { Name = "tmpCon", Active = false };
        Node decks = new Node { Name = "bodyCon" };
        WaveControl waves = LinerTemplates.HullWaves(from);
        MarivosCover cover = new MarivosCover();
        TreasureItem lost = EventMarkers.LostThing(from);
        // Each node is given twice: as a field for the controller to reach, and as a child to be
        // part of the tree.
        return new MarivosBodyCtrl
        {
            tmpCon = parking,
            bodyCon = decks,
            waveControl = waves,
            DiyCover = cover,
            treasureItem = lost,
            Children = [parking, waves, decks, cover, lost],
        };
    }

    [Template]
    public static IEnumerable<(string, Func<Catalogue, Node>)> Decks()
    {
        // The maker captures its own plan, since foreach has a fresh variable in each round.
        foreach (DeckPlan plan in ShipLooks.Plan.Decks)
            yield return (plan.IsHold ? "LowerHold" : $"Floor{plan.Floor}", from => Deck(from, plan));
    }

    private static MarivosFloor Deck(Catalogue from, DeckPlan plan)
    {
        DeckLook look = ShipLooks.Deck(from, plan.Floor);
        // The floor node below carries plan.Root, so the look itself sits at the floor's origin.
        look.Place = Vector2.Zero;
        foreach (DecorPlan table in plan.Decor.Where(decor => decor.Name == "table tennis"))
            look.Add(TennisTemplate.Rally(from, table, look));
        // The parts are copied into an array here, so marks added to the look further down are not
        // dimmed.
        if (plan.IsHold)
            look.Add(new Shade([.. look.All<Drawn>().Where(part => part.Pass == Pass.Marks)]));
        if (plan.Floor == 1)
            look.Add(DeckLifeTemplates.Life(from));
        look.Add(IdlerTemplates.OnDeck(from, look));
        TileTestQuarn map = DeckJPSUtility.MapOf(ELayer.area, plan.Map.Cells, plan.ToUnits(plan.Map.From + plan.Map.Cells / 2));
        var points = new Node { Name = "points" };
        // What nobody can walk through: room slots, the decor that blocks, and the plan's own
        // blocks.
        IEnumerable<CellBox> solid = plan
            .Slots.Select(slot => slot.Box)
            .Concat(plan.Decor.Where(decor => decor.Blocks).Select(decor => decor.Box))
            .Concat(plan.Blocks.Select(block => CellBox.From(block.Cell, block.Size)));
        // ToLookup runs at once, so the points are made while this initialiser runs. Lock areas
        // with the same ShadowID fall into one group, and an ID without any gives an empty group.
        return new MarivosFloor
        {
            Place = plan.Root,
            Look = look,
            WalkMap = map,
            RoadBlocks = [.. solid.Select(Block)],
            AreaBlocks = plan
                .LockAreas.SelectMany(area => area.Rects, (area, box) => (area.ShadowID, box))
                .ToLookup(each => each.ShadowID, each => Block(each.box)),
            strollPointsCon = ByArea(plan.StrollGroups),
            treasurePointsCon = ByArea(plan.TreasureGroups),
            ConvertPoint = Point(plan.ConvertPoint),
            EnterShipPoints = [.. plan.EnterShipPoints.Select(Point)],
            TutEventPoint = plan.TutEventPoint is { } meeting ? Point(meeting) : null,
            ReplenishFocusPoint = plan.ReplenishFocusPoint is { } hall ? Point(hall) : null,
            LowerHoldHelper = plan.IsHold ? new LowerHoldHelper { DisableBuildType = [BuildingType.LH_FreightHouseAreaRoom] } : null,
            Children = [look, map, points, .. plan.Slots.Select(slot => MarkerTemplates.Slot(from, slot, look))],
        };

        // Measures the box from the cell that lies at the floor's origin.
        LayerHandle Block(CellBox box) => LayerHandle.Blocking(box.Low - plan.ToCell(Vector2.Zero), box.Size);

        ILookup<int, StrollPoint> ByArea(IEnumerable<PointGroupPlan> groups) =>
            groups
                .SelectMany(group => group.Points, (group, point) => (group.AreaID, point))
                .ToLookup(each => each.AreaID, each => Point(each.point));

        // Besides making the point, hangs it under the points node, so call it once for each point
        // wanted.
        StrollPoint Point(PointPlan point)
        {
            var node = new StrollPoint { Place = point.Pos, PersonDir = (PersonDir)point.Dir };
            points.Add(node);
            return node;
        }
    }

    /// <summary>
    /// The hold's rim and fish are drawn after its gloom, and so after the cover of the building mode: they dim by themselves.
    /// </summary>
    private sealed class Shade(Drawn[] parts) : Node
    {
        private static readonly Colour Dim = Colour.Of(new Vector3(0.4f));

        /// <summary>
        /// Waits for the start, when the deck hangs in its tree and can look upwards. Without a
        /// body above, nothing is listened to and the parts keep their tint.
        /// </summary>
        protected override void OnStart() => Above<MarivosBodyCtrl>()?.DiyCover.ListenCoverShow(OnCovered);

        private void OnCovered(bool covered)
        {
            // Uncovering sets plain white, not a remembered tint.
            foreach (Drawn part in parts)
                part.Tint = covered ? Dim : Colour.White;
        }
    }
}
