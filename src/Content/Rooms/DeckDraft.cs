/*
 * Turns a deck's plan into pictures with places and depths, and from these builds the deck's
 * nodes. The constructor does the work in a fixed order: floors, then sides or ribs, then decor,
 * which fill _flat, _foam and _standing; from _standing and the slots it derives _order, which
 * gives the standing things their depth and is needed for building sites and rubble. Make then
 * creates the nodes from the stored cutouts, once the catalogue has the pictures that were added
 * to _pictures. Plans are in cells, places in units; At converts between them, and a greater Z
 * lies farther back.
 */
namespace Marivos.Content;

/// <summary>A deck's plan worked out: floors, sides and all that stands outside the rooms, each with its depth.</summary>
internal sealed partial class DeckDraft
{
    /// <summary>Small, so that a long row of chairs fits between two rooms, whose depths are whole numbers.</summary>
    private const double Step = 0.002;
    /// <summary>
    /// Small against the distance of 1 between room depths: it takes up 50 of the 500 steps there,
    /// and leaves the rest to things that stand between rooms.
    /// </summary>
    private const double RoomThickness = 0.1;

    /// <summary>What lies flat, from below. The rooms' floors come after all of these.</summary>
    private const double FloorDepth = 50;
    /// <summary>
    /// Just over the deck's floor at 50. The bands lie far enough apart for the small offsets added
    /// within them.
    /// </summary>
    private const double DustDepth = 49;
    private const double HullDepth = 40;
    private const double FoamDepth = 30;

    /// <summary>The side of a floor tile, in units.</summary>
    private const int Tile = 3;

    /// <summary>So far the deck's floor goes on under a room's, in cells.</summary>
    private const float Overlap = 0.2f;

    /// <summary>Of the floor under rooms. It is seen for half a second while an area's dust clears.</summary>
    private const float DensityUnderRooms = 32;

    private readonly DeckPlan _plan;
    private readonly PictureList _pictures;
    /// <summary>
    /// The rounded outline in cells, counter-clockwise. Floors are cut to it and the sides follow
    /// it, so the two meet.
    /// </summary>
    private readonly Vector2[] _edge;
    private readonly List<Cutout> _flat = [];
    private readonly List<Cutout> _foam = [];
    /// <summary>
    /// The cutouts here have no final Z yet. Their position in the list is their index in _order,
    /// so nothing may be added, removed or moved once _order is built.
    /// </summary>
    private readonly List<(Cutout Cutout, DepthOrder.Thing Thing, int Area)> _standing = [];
    /// <summary>
    /// Standing things with their depth filled in. Key 0 holds what is in view from the start,
    /// other keys what appears with a lock area.
    /// </summary>
    private readonly ILookup<int, Cutout> _byArea;
    private readonly Dictionary<int, Cutout[]> _sites;
    private readonly Dictionary<int, Cutout[]> _rubble;
    private readonly DepthOrder _order;
    private readonly Surroundings _surroundings;

    public DeckDraft(DeckPlan plan, ShipPlan ship, PictureList pictures)
    {
        _plan = plan;
        _pictures = pictures;
        // Each pass doubles the corners: 4 become 8, then 16.
        _edge = Rounded(Rounded(plan.Outline));
        // Rooms without walls are left out, so the deck's own floor is drawn in full beneath them.
        LayFloors([.. plan.Slots.Where(slot => ship.Room(slot.Template).HasWalls)]);
        // The hold lies inside the hull and gets no rail, foam or lifeboats, so _foam stays empty
        // there.
        if (plan.IsHold)
            RaiseRibs();
        else
            RaiseSide(ship.Deck(1));
        foreach (DecorPlan decor in plan.Decor)
            Decorate(decor);
        // Standing things come first, so that their indexes match _standing; the slots follow with
        // the depth their plan fixes, which the others are fitted around.
        _order = new DepthOrder(
            [
                .. _standing.Select(one => one.Thing),
                .. plan.Slots.Select(slot => new DepthOrder.Thing(slot.Box, 0, slot.Depth, RoomThickness)),
            ],
            Step
        );
        // Reads the depth by the index from _standing. Later additions to that list would reach
        // neither this lookup nor _order.
        _byArea = _standing.Index().ToLookup(one => one.Item.Area, one => one.Item.Cutout with { Z = _order[one.Index] });
        // Site, like Rubble below, calls _order.At for its heaps and barriers, so these two lines
        // can't move above the depth order.
        _sites = plan.Slots.ToDictionary(slot => slot.Id, Site);
        _rubble = plan.LockAreas.ToDictionary(area => area.ShadowID, Rubble);
        // Water is in cells and becomes units here: -0.6 on floor 1, and lower by a storey for
        // each floor above. The points handed over lie 0.4 cells outside the hull that faces the
        // viewer.
        _surroundings = new Surroundings(
            plan,
            ship,
            Water * Projection.CellHeight,
            Stretches(1.5f).Where(hull => hull.FacesTheViewer).Select(hull => hull.Middle + hull.Out * 0.4f),
            _foam,
            pictures
        );
    }

    /// <summary>The height of the sea seen from this deck, in cells.</summary>
    private float Water => -0.6f / Projection.CellHeight - (_plan.Floor - 1) * ShipSide.Storey;

    /// <summary>
    /// Builds fresh nodes on each call from cutouts that stay unchanged. The catalogue must hold
    /// the pictures registered while the constructor ran.
    /// </summary>
    public DeckLook Make(Catalogue from)
    {
        // Inactive at first: a deck begins without building sites or rubble in view, and whoever
        // holds the DeckLook switches on what applies.
        Node Hidden(Cutout[] cutouts) => new() { Active = false, Children = [.. cutouts.Select(cutout => cutout.Make(from))] };
        Dictionary<int, Node> sites = _sites.ToDictionary(site => site.Key, site => Hidden(site.Value));
        Dictionary<int, Node> rubble = _rubble.ToDictionary(area => area.Key, area => Hidden(area.Value));
        // The place moves from the cutout to the item around it. The child is reset to zero, or
        // the offset would count twice.
        LockAreaItem Item(int area, Cutout cutout) =>
            new()
            {
                AreaID = area,
                Place = cutout.Place,
                Children = [(cutout with { Place = default }).Make(from)],
            };
        // Takes the areas from the rubble's keys, and area 0 is drawn with the flat things below.
        // A decor whose AreaID is neither 0 nor a lock area's ShadowID would thus not appear at
        // all.
        var uncovered = new LockAreaItemBase { Children = [.. _rubble.Keys.SelectMany(area => _byArea[area], Item)] };
        Waterside waterside = _surroundings.Make(from);
        // Sites, Rubble, Uncovered and Waterside refer to the same nodes that stand among the
        // Children, so a change made through them shows on the deck.
        return new DeckLook
        {
            Name = _plan.Name,
            Plan = _plan,
            Place = _plan.Root,
            Order = _order,
            Sites = sites,
            Rubble = rubble,
            Uncovered = uncovered,
            Waterside = waterside,
            AmbientLight =
                _plan.IsHold ? AmbientLight.Hold
                : _plan.Floor == 3 ? AmbientLight.Afternoon
                : AmbientLight.Noon,
            Children = [waterside, Cutout.Group(from, _flat.Concat(_byArea[0])), .. sites.Values, .. rubble.Values, uncovered],
        };
    }

    /// <summary>An outline with its corners cut: twice gives a round bow and a soft stern.</summary>
    private static Vector2[] Rounded(IReadOnlyList<Vector2> outline) =>
        [
            .. outline.SelectMany(
                (corner, i) =>
                {
                    Vector2 next = outline[(i + 1) % outline.Count];
                    // Cuts a quarter of the edge at either end, but no more than 1.6 cells. An
                    // edge of 4 gets points at 1 and 3; one of 16 gets them at 1.6 and 14.4, so
                    // long sides stay straight.
                    float share = MathF.Min(0.25f, 1.6f / Vector2.Distance(corner, next));
                    return new[] { Vector2.Lerp(corner, next, share), Vector2.Lerp(corner, next, 1 - share) };
                }
            ),
        ];

    /// <summary>
    /// Height is in cells too and goes straight up the picture, so it is scaled by CellHeight and
    /// added after the conversion.
    /// </summary>
    private Vector2 At(Vector2 cell, float height = 0) => _plan.ToUnits(cell) + new Vector2(0, height * Projection.CellHeight);

    /// <param name="rooms">Nobody sees what lies under them, and there it takes few pixels.</param>
    private void LayFloors(SlotPlan[] rooms)
    {
        // Starts from plain white and lays one floor after another over it, so where two overlap
        // the later one in the plan shows.
        FloorPaint paint = _plan.Floors.Aggregate((FloorPaint)((_, _) => Vector3.One), Lay);
        foreach (SlotPlan room in rooms)
            LayUnder(room, paint);
        // Smaller than the room by Overlap on each side, so no gap opens at the walls: a room of 6
        // by 5 hides 5.6 by 4.6.
        CellBox[] hidden = [.. rooms.Select(room => CellBox.Around(room.Box.Middle, room.Size - new Vector2(2 * Overlap)))];
        // In tiles, not cells, so that least and most can serve directly as bounds of the loops.
        Vector2[] corners = [.. _edge.Select(corner => Cells.ToUnits(corner) / Tile)];
        Vector2 least = corners.Aggregate(Vector2.Min);
        Vector2 most = corners.Aggregate(Vector2.Max);
        // Floor also takes in a tile that the outline merely touches, and it rounds down below
        // zero, where a plain cast would round up and lose a tile.
        for (int x = (int)MathF.Floor(least.X); x < most.X; x++)
        for (int y = (int)MathF.Floor(least.Y); y < most.Y; y++)
        {
            Vector2 corner = Cells.FromUnits(new Vector2(x, y) * Tile);
            // The paint and outline are in cells of the whole deck, so patterns run on across
            // tiles. The window is in units from the tile's corner.
            var recipe = new FloorRecipe(paint, _edge, corner) { Window = (Vector2.Zero, new Vector2(Tile)), Hidden = hidden };
            if (!recipe.IsEmpty)
                _flat.Add(
                    _pictures.Add($"ship/deck {_plan.Floor} floor {x} {y}", recipe) with
                    {
                        Place = At(corner),
                        Z = FloorDepth,
                        Pass = Pass.Floor,
                    }
                );
        }
    }

    /// <summary>
    /// Covers the whole room, though the tiles leave out just its inner part. The coarser picture
    /// fills the hole that Hidden cuts in them.
    /// </summary>
    private void LayUnder(SlotPlan room, FloorPaint paint) =>
        _flat.Add(
            _pictures.Add(
                $"ship/deck {_plan.Floor} floor under {room.Id}",
                new FloorRecipe(paint, room.Box.Corners, room.Box.Middle) { Density = DensityUnderRooms }
            ) with
            {
                Place = At(room.Box.Middle),
                Z = FloorDepth,
                Pass = Pass.Floor,
            }
        );

    /// <summary>
    /// Wraps one paint in another: inside the rectangle the new cover answers, elsewhere what was
    /// there before. Inlays such as the stars receive the older paint as well, since it shows round
    /// their edges.
    /// </summary>
    private FloorPaint Lay(FloorPaint under, FloorPlan floor)
    {
        FloorPaint cover = PaintOf(floor, under);
        return (along, aside) => floor.Rect.Contains(new Vector2(along, aside)) ? cover(along, aside) : under(along, aside);
    }

    /// <param name="under">What shows round the edge of an inlay.</param>
    private FloorPaint PaintOf(FloorPlan floor, FloorPaint under) =>
        floor.Material switch
        {
            "teak planks" => Floors.Planks("#eab87a"),
            "red carpet with border" => DeckFloors.Avenue(floor.Rect.Low.Y, floor.Rect.High.Y),
            "black and white marble" => Floors.Tiles("#fff6ea", "#cfc9cf", 1, 0.42f),
            "mosaic with waves" => Floors.Waves(),
            "green carpet with anchors" => DeckFloors.Anchors("#4f9f7c", "#3b8266", "#f3c564", floor.Rect.Low.Y, floor.Rect.High.Y),
            "green marble" => Floors.Tiles("#f1f8ee", "#b5dcc2", 1, 0.42f),
            "oak parquet" => Floors.Parquet("#e2ad74"),
            "white marble with gold lines" => DeckFloors.GoldMarble(floor.Rect.Low, floor.Rect.High),
            "burgundy carpet" => Floors.Carpet("#a04058", "#b9556c", 2, 0.8f),
            "blue carpet" => _plan.Floor == 2 ? Floors.Carpet("#6fb3b8", "#84c4c6", 2, 0.8f) : Floors.Carpet("#5f8fc4", "#78a4d2", 2, 0.8f),
            "terracotta tiles" => Floors.Tiles("#e8a07a", "#dd8f68", 0.5f),
            "riveted steel plates" => Floors.Plates("#8fa3b4"),
            "iron grating" => DeckFloors.Grating("#5f7488"),
            "yellow lines" => DeckFloors.Grating("#5f7488", floor.Rect.Low.Y, floor.Rect.High.Y),
            "scrubbed boards" => DeckFloors.Bay(Floors.Planks("#c99f74", 0.5f, 3.2f), floor.Rect, "#ffc23a"),
            "laundry tiles" => DeckFloors.Bay(Floors.Tiles("#e6f5f0", "#a3d3cd", 0.5f), floor.Rect, "#5fa8a8"),
            "red lead" => DeckFloors.Bay(Floors.Plates("#b98274"), floor.Rect, "#ffc23a"),
            "green paint" => DeckFloors.Bay(Floors.Plates("#7fa692"), floor.Rect, "#ffc23a"),
            "red runner" => DeckFloors.Bay(Floors.Carpet("#bf4550", "#bf4550", 0), floor.Rect, "#f0b653"),
            "green runner" => DeckFloors.Bay(Floors.Carpet("#4f9f7c", "#4f9f7c", 0), floor.Rect, "#f3c564"),
            "burgundy runner" => DeckFloors.Bay(Floors.Carpet("#a04058", "#a04058", 0), floor.Rect, "#e6ae56"),
            "round star" => DeckFloors.Star(
                under,
                floor.Rect,
                _plan.Floor == 2 ? "#2f8f6f" : "#2f8a96",
                _plan.Floor == 2 ? "#8fd0ae" : "#9fd6d6"
            ),
            "round burgundy star" => DeckFloors.Star(under, floor.Rect, "#8c2f48", "#e3a3a8"),
            "shuffleboard court" => DeckFloors.Shuffleboard(under, floor.Rect),
            _ => throw new KeyNotFoundException($"There is no floor of \"{floor.Material}\""),
        };

    /// <summary>
    /// Places a decor as one piece if Stock knows its name or it has no parts, and otherwise part
    /// by part. The floor picks the colours, so the same plan entry looks different from deck to
    /// deck.
    /// </summary>
    private void Decorate(DecorPlan decor)
    {
        string[] cloths = _plan.Floor switch
        {
            2 => ["#4fae86", "#f2b84a", "#ff8a5e"],
            3 => ["#a8465a", "#e9c27a", "#4a6fa8"],
            _ => ["#f0705f", "#2fa7a0", "#f2b84a"],
        };
        Tones tones = _plan.Floor switch
        {
            2 => Tones.Of("#2f8f6f", "#fff1d8", 0),
            3 => Tones.Of("#8c2f48", "#ffe9b0", 2),
            _ => Tones.Of("#c23b4e", "#fff1d8"),
        };
        // Faces other than 3 count as 4, and a grand piano gets 3 whatever its plan says.
        int face = decor.Face == 3 || decor.Name == "grand piano" ? 3 : 4;
        if (Stock.Find(decor.Name, 1, 1, tones, 0) != null || decor.Parts.Count == 0)
        {
            Place(decor, decor.Name, decor.Box, face, tones);
            return;
        }
        foreach ((int i, DecorPartPlan part) in decor.Parts.Index())
        {
            // Parts are placed relative to the decor's own cell.
            CellBox box = CellBox.From(decor.Cell + part.Cell, part.Size);
            string name = part.Name switch
            {
                "lamp" => "street lamp",
                "bench" => "park bench",
                "deck chair" => "steamer chair",
                _ => part.Name,
            };
            // Colours go round in threes, and the decor's X shifts the start: at X = 7 the first
            // chair gets cloth 1, the next 2, then 0.
            if (name == "steamer chair")
                Place(decor, name, box, 1, Tones.Of(cloths[(i + (int)decor.Cell.X) % 3], tones.Trim));
            else if (name.EndsWith("sun chair"))
                Place(decor, name, box, 4, tones); // longer than wide, and yet whoever lies there faces the viewer
            else
                Place(decor, name, box, PictureList.FaceOf(part.Size, 0), tones);
        }
    }

    /// <summary>
    /// The common end for whole pieces and parts: it makes the cutout and enters it in _standing
    /// with its box, from which the depth order finds its Z.
    /// </summary>
    private void Place(DecorPlan decor, string name, CellBox box, int face, Tones tones)
    {
        // The box is measured along the deck, while the model needs width and depth as seen from
        // its front, which depend on the face.
        Vector2 size = PictureList.FromFront(box.Size, face);
        var space = new FurnitureSpace(name, size.X, size.Y, tones);
        // These hang over the water, where a ground shadow would have no floor to fall on.
        bool outboard = name.StartsWith("lifeboat") || name.StartsWith("stern");
        Cutout cutout = _pictures.Clay(
            $"{name} {size.X:0.##}x{size.Y:0.##} {tones.Accent}",
            PictureList.Yaw(face),
            model => space.Usual(model),
            !outboard
        ) with
        {
            Place = At(box.Middle),
            Halo = name is "street lamp" or "work lamp" ? (new Vector2(0, 0.69f), 0.65f) : null,
        };
        // The 1 sets a shaft bearing apart in the depth order, as it does for the ribs that face
        // the viewer. The AreaID decides whether the piece is in view at once or comes with its
        // lock area.
        _standing.Add((cutout, new DepthOrder.Thing(box, name == "shaft bearing" ? 1 : 0), decor.AreaID));
    }
}
