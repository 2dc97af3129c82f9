/*
 * Builds the floors and walls of a room as pieces, before any furniture is added. LayFloors paints
 * the ground and raised floors at fixed depths; RaiseWalls cuts each wall at its doors and sets
 * posts beside them. Walls and posts are given thin plans of their own, so they are ranked for
 * depth together with the furniture. Their layers run from -2 for the two far walls, over 2 for
 * the near ones, to 3 for posts. Flooring, Painted, WallOf and HangingHeight also serve the
 * furniture.
 */
namespace Marivos.Content;

internal sealed partial class RoomDraft
{
    /// <summary>From so many cells on a wall has room for windows and pictures.</summary>
    private const float HighWall = 1.3f;

    /// <summary>Walls count as thin for the depth, or they would jump before stoves and shelves.</summary>
    private const float WallThickness = 0.05f;

    /// <summary>In some rooms the walls change with the floor.</summary>
    private DecorationPlan? WallDecoration =>
        Variants.Walls(_kind, 0, _colours.Tones) == null ? null : _plan.Decorations.First(floor => floor.Id == "Bg");

    private void LayFloors()
    {
        // A plan that brings a piece of exactly the room's size has its floor made by Furnish, so
        // a second one here would only double it. A room without walls gets none from here either.
        bool covered = _plan.Furniture.Any(furniture => furniture.Size == _plan.Footprint);
        if (!covered && _plan.HasWalls)
            _pieces.Add(Flooring(new FurniturePlan("floor", Vector2.Zero, _plan.Footprint, 1), _colours.Floor));
        if (_colours.Upper is not { } paint)
            return;
        foreach (UpperFloorPlan upper in _plan.Upper)
            _pieces.Add(
                Flooring(new FurniturePlan(upper.Name, upper.Rect.Low, upper.Rect.Size, 1), paint) with
                {
                    Lift = upper.Height,
                    Raised = true,
                    Depth = UpperFloorDepth,
                }
            );
    }

    /// <summary>
    /// One style of one cutout. Callers may replace the depth using "with", as the raised floors
    /// do.
    /// </summary>
    private Piece Flooring(FurniturePlan floor, FloorPaint paint) =>
        new(
            floor,
            [
                [Painted(floor, paint, 0)],
            ]
        )
        {
            Depth = FloorDepth,
        };

    /// <summary>
    /// The tone, size and style are part of the name to keep decks and styles apart. Half the size
    /// is given as the origin because a piece is placed by the middle of its box.
    /// </summary>
    private Cutout Painted(FurniturePlan floor, FloorPaint paint, int style) =>
        _pictures.Add(
            $"ship/{_kind} {_colours.Tones.Panel} {floor.Name} {floor.Size.X}x{floor.Size.Y} {style}",
            new FloorRecipe(paint, OutlineOf(floor), floor.Size / 2)
        ) with
        {
            Pass = Pass.Floor,
        };

    private Vector2[] OutlineOf(FurniturePlan floor)
    {
        // Each floor in a room whose kind starts with "ServiceCenter" is round, and elsewhere only
        // the two named ones.
        if (floor.Name is not ("round mat" or "carpet with compass") && !_kind.StartsWith("ServiceCenter"))
            return CellBox.From(Vector2.Zero, floor.Size).Corners;
        float radius = MathF.Min(floor.Size.X, floor.Size.Y) / 2;
        // CosPi counts in half turns, so 64 steps of 1/32 go round once; step 16 is a quarter. The
        // radius is half the shorter side, so the circle fits: 4 by 3 gives 1.5 round (2, 1.5).
        return [.. Enumerable.Range(0, 64).Select(i => floor.Size / 2 + new Vector2(float.CosPi(i / 32f), float.SinPi(i / 32f)) * radius)];
    }

    private void RaiseWalls()
    {
        Tones tones = _colours.Tones;
        // The open side of a raised floor, down to the deck.
        foreach (UpperFloorPlan upper in _plan.Upper.Where(upper => upper.Rect.Low.X == 0))
        {
            float length = upper.Rect.Size.Y;
            // Goes 0.3 above the floor it closes off, as a low parapet: a floor one cell up gets a
            // side of 1.3.
            float height = InCells(upper.Height) + 0.3f;
            Cutout side = _pictures.Clay(
                $"side {length} {height:0.00} {tones.Panel}",
                0,
                model => Walls.Wall(model, length, height, tones with { Wall = tones.Panel })
            );
            _pieces.Add(
                new Piece(
                    Stretch("a-", upper.Rect.Low.Y, upper.Rect.High.Y),
                    [
                        [side],
                    ]
                )
                {
                    Layer = 3,
                }
            );
        }
        foreach (WallPlan wall in _plan.Walls.Where(wall => wall.Height > 0))
        {
            float from = wall.From;
            // Reads as (name is "door when flipped") == _flipped: a flipped room takes only the
            // doors of that name, any other room only the rest. Doors must come in order along the
            // wall, as each one starts the next stretch. A wall from 0 to 6 with a door from 2 to
            // 3 becomes 0 to 2 and 3 to 6, with posts at 2 and 3.
            foreach (
                OpeningPlan door in _plan.Openings.Where(door => door.Side == wall.Side && door.Name == "door when flipped" == _flipped)
            )
            {
                RaiseWall(wall, from, door.From);
                RaisePost(wall, door.From, signed: DoorSigns.Has(_kind));
                RaisePost(wall, door.To, signed: false);
                from = door.To;
            }
            RaiseWall(wall, from, wall.To);
        }
        // The two front walls would leave a notch where they meet.
        if (_plan.Walls.Where(wall => wall.Side is "a-" or "b-").MaxBy(wall => wall.Height) is { } front)
            RaisePost(front, 0.04f, signed: false);
    }

    private void RaiseWall(WallPlan wall, float from, float to)
    {
        // A door right at a corner leaves nothing to build, and no sliver of wall should be drawn
        // for it.
        if (to - from < 0.05f)
            return;
        // The foot is taken off the height and given back as Lift, so the top stays level with the
        // other walls: 3 cells on a floor one cell up leave 2.
        float foot = FootOf(wall);
        float height = InCells(wall.Height - foot);
        float length = to - from;
        DecorationPlan? decoration = WallDecoration;
        Cutout[] Draw(int style)
        {
            (Tones tones, string pattern) = Variants.Walls(_kind, style, _colours.Tones) ?? (_colours.Tones, _colours.Hangings);
            // The card's wall is 2.5 long, which is two places of 1.25, hence the first two
            // letters. The pattern of each style used here must have at least two, or the range
            // throws.
            if (decoration != null && height >= HighWall)
                AddThumbnail(
                    decoration,
                    style,
                    density => new ClayRecipe(model => Walls.Wall(model, 2.5f, height, tones, pattern[..2]), density)
                    {
                        Yaw = 75,
                        Ground = false,
                    }
                );
            string hangings = height < HighWall ? "" : Hangings(wall, pattern, length);
            return
            [
                _pictures.Clay(
                    $"wall {length} {height:0.00} {tones.Wall}{tones.Panel}{tones.Accent} {hangings}",
                    wall.Side[0] == 'b' ? 90 : 0,
                    model => Walls.Wall(model, length, height, tones, hangings)
                ),
            ];
        }
        // A plus marks the far walls, whose inside is seen, and puts them behind the furniture;
        // the near ones go before it. Without a wall decoration there is a single style.
        _pieces.Add(
            new Piece(Stretch(wall.Side, from, to), decoration == null ? [Draw(0)] : ForEachStyle(Draw), decoration)
            {
                Lift = foot,
                Raised = foot > 0,
                Layer = wall.Side[1] == '+' ? -2 : 2,
            }
        );
    }

    /// <summary>The walls of a raised hall stand on its floor.</summary>
    private float FootOf(WallPlan wall) =>
        _plan
            .Upper.FirstOrDefault(upper =>
                wall.Side switch
                {
                    "b+" => upper.Rect.High.Y >= _plan.Footprint.Y,
                    "a+" => wall.From >= upper.Rect.Low.Y - 0.15f && !upper.Open,
                    _ => false,
                }
            )
            ?.Height
        ?? 0;

    /// <summary>
    /// The room's pattern, left bare where the plan hangs something of its own or where a cupboard would hide half of it.
    /// </summary>
    private string Hangings(WallPlan wall, string pattern, float length)
    {
        // One place for each full 1.25 cells, but at least one. A length of 4 gives 3 places, with
        // their middles at 0.67, 2 and 3.33.
        int count = Math.Max(1, (int)(length / 1.25f));
        // Either the piece hangs on this wall, or it stands within 0.3 of the far edge and rises
        // above the middle of a picture.
        bool Covers(FurniturePlan piece) =>
            WallOf(piece) == wall || piece.Box.High.Y > _plan.Footprint.Y - 0.3f && InCells(piece.Height) > HangingHeight(wall);
        bool Taken(float along) =>
            wall.Side == "b+"
            && _plan.Furniture.Any(piece => Covers(piece) && MathF.Abs(along - piece.Box.Middle.X) < piece.Size.X / 2 + 0.3f);
        // The letter follows the place and not the pictures hung so far, so a covered place does
        // not shift the rest: "opl" with the second one taken gives "o l".
        return string.Concat(
            Enumerable.Range(0, count).Select(i => Taken((i + 0.5f) * length / count) ? ' ' : pattern[i % pattern.Length])
        );
    }

    /// <summary>The wall that a piece hangs on, if it is one of the two whose inside is seen.</summary>
    private WallPlan? WallOf(FurniturePlan furniture)
    {
        // Measured from the piece's low corner to the far edges. In the corner, where both gaps
        // are small, "b+" wins. An empty side matches no wall, and the result is null.
        Vector2 gap = _plan.Footprint - furniture.Cell;
        string side =
            furniture.On != "wall" ? ""
            : gap.Y < 0.5f ? "b+"
            : gap.X < 0.5f ? "a+"
            : "";
        return _plan.Walls.FirstOrDefault(wall => wall.Side == side);
    }

    /// <summary>The height of a picture's middle above the wall's foot, in cells: halfway between the panels and the cap.</summary>
    private float HangingHeight(WallPlan wall) => (InCells(wall.Height - FootOf(wall)) + 0.62f) / 2;

    private void RaisePost(WallPlan wall, float at, bool signed)
    {
        // The full height from the deck, even where the wall itself stands on a raised floor.
        float height = InCells(wall.Height);
        string kind = _kind;
        Vector2 size = new(0.22f);
        // A sign has one look for all wall styles, so it is drawn once and tied to no decoration;
        // plain posts change along with the wall.
        DecorationPlan? decoration = signed ? null : WallDecoration;
        Cutout[] Draw(int style)
        {
            (Tones tones, _) = Variants.Walls(kind, style, _colours.Tones) ?? (_colours.Tones, "");
            return
            [
                signed
                    ? _pictures.Clay($"sign {kind}", 0, model => DoorSigns.Post(model, kind, tones))
                    : _pictures.Clay($"post {height:0.00} {tones.Panel}", 0, model => Walls.Post(model, height, tones)),
            ];
        }
        // A stretch of no length gives the point on the wall's line, and half the size is taken
        // off to centre the post there.
        var post = new FurniturePlan(signed ? "sign" : "post", Stretch(wall.Side, at, at).Box.Middle - size / 2, size, 1);
        _pieces.Add(new Piece(post, decoration == null ? [Draw(0)] : ForEachStyle(Draw), decoration) { Layer = 3 });
    }

    private FurniturePlan Stretch(string side, float from, float to)
    {
        // Half the thickness is taken off so that the strip is centred on its line. Near walls run
        // from 0.015 to 0.065, with their middle at 0.04, which is also where RaiseWalls puts the
        // corner post.
        float line =
            side switch
            {
                "b+" => _plan.Footprint.Y,
                "a+" => _plan.Footprint.X,
                _ => 0.04f,
            }
            - WallThickness / 2;
        // Sides with "b" run along X and those with "a" along Y, so from and to are counted on
        // that axis.
        return side[0] == 'b'
            ? new FurniturePlan("wall", new Vector2(from, line), new Vector2(to - from, WallThickness), 1)
            : new FurniturePlan("wall", new Vector2(line, from), new Vector2(WallThickness, to - from), 1);
    }
}
