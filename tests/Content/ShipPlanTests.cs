namespace Marivos.Tests;

/// <summary>The plans against the tables, and against the walk grids that the running game makes of them.</summary>
public sealed class ShipPlanTests() : Demands("A")
{
    private const int AllDecksOpen = 40;

    private static ShipPlan Plan => ShipLooks.Plan;

    [Fact]
    public void Tables_and_plans_tell_of_the_same_rooms()
    {
        MustBeJust(Plan.Slots.Select(slot => slot.Id), Assets.BuildingInfoDic.Keys, "slots");
        MustBeJust(
            Plan.Decks.SelectMany(deck => deck.LockAreas, (deck, area) => (deck.Floor, area.ShadowID)),
            Assets._BuildingUnlockingInfos.Values.Select(area => (area.Floor, area.ShadowID)),
            "lock areas"
        );
        Must(Settings.ForedeckCapacity <= Marked(Plan.Room("Foredeck"), MarkerKind.Facility).Count(), "the foredeck");
        foreach (SlotPlan slot in Plan.Slots)
        {
            BuildingConfig row = Assets.GetBuildingInfo(slot.Id)!;
            RoomPlan room = Plan.Room(slot.Template);
            string what = $"{slot.Id}";
            DeckPlan deck = Plan.DeckOf(slot);
            Must((row.Floor, row.PrefabName, row.ShadowID) == (deck.Floor, slot.Template, slot.ShadowID), what);
            Must(((int)row.BType, row.LvInfos.Count, slot.Size) == (room.BType, room.Levels, room.Footprint), what);
            MustLie(slot.Place, deck.ToUnits(slot.Corner + room.Root), $"{what} BuildingPos");
            Must((Assets.GetBuildingUpgradeConfig(row.BType)?.Upgrade.Count ?? 0) == room.Levels - 1, what);
            IReadOnlyList<EmployeeInfo> staff = Assets.GetEmployeeConfig(slot.Id)?.Employees ?? [];
            MustBeJust(
                Marked(room, MarkerKind.Employee).Select(post => (post.EmployeeID, post.Role)),
                staff.Select(one => (one.EId, (string?)$"{one.EType}")),
                $"{what} posts"
            );
            MustHave(
                Marked(room, MarkerKind.EmployeeUnlock).Select(anchor => anchor.EmployeeID),
                staff.Where(one => one.Recruit).Select(one => one.EId),
                $"{what} hiring buttons"
            );
            int tills = room.Markers.Count(marker =>
                (FacilityType)marker.FacilityType is FacilityType.PayPoint or FacilityType.BuyTicketPoint
            );
            Must(tills == staff.Count(one => one.EType == EmployeeType.Cashier), what);
        }
    }

    [Fact]
    public void Points_lie_where_their_cells_are()
    {
        foreach (DeckPlan deck in Plan.Decks)
        foreach (PointGroupPlan group in deck.StrollGroups.Concat(deck.TreasureGroups))
        foreach (PointPlan point in group.Points)
            MustLie(point.Pos, deck.ToUnits(point.Cell), $"deck {deck.Floor}, {group.Name}, cell {point.Cell}");
    }

    [Fact]
    public void Every_room_grows_as_planned_and_can_be_walked_at_every_level_and_in_every_style()
    {
        using var game = new Aboard(AllDecksOpen);
        foreach (SlotPlan slot in Plan.Slots.DistinctBy(slot => (slot.Template, slot.Front)))
        {
            Building room = game.Build(slot.Id);
            Must(room.FsmImpl != null || room.Config.IsScenery, $"{room.Name} has a director");
            MustBeJust(
                room.EmployeeTriggerDic.Keys,
                Marked(room.Plan, MarkerKind.Employee).Select(post => post.EmployeeID),
                $"{room.Name} staff"
            );
            CheckLevel(room);
            while (!room.IsMaxLevel())
            {
                BuildingUpgradeInfo step = room.NextUpgradeInfo();
                MustHave(room.CustomIdTriggerDic.Keys, [.. step.UnlockIds, .. step.LockIds, .. step.DIYIds], $"{room.Name} upgrade");
                room.Upgrade();
                CheckLevel(room);
            }
            CheckStyles(room);
            LivePages.HireAll(room);
            foreach (Employee employee in room.UnlockEmployeeDic.Values)
                Must(
                    employee.Fsm != null,
                    $"{room.Name} {employee.Name}",
                    "gets no work; does SubActivateEmployee hand them to the director?"
                );
        }
    }

    [Fact]
    public void Every_upgrade_brings_something_to_see() =>
        Assert.Empty(
            from room in Plan.Slots.Select(slot => Plan.Room(slot.Template)).Distinct()
            from level in Enumerable.Range(2, room.Levels - 1)
            where !room.Furniture.Any(piece => piece.Level == level)
            select $"{room.Template} {level}"
        );

    [Fact]
    public void Every_place_on_a_deck_is_connected_to_its_stairs_whichever_areas_are_cleared()
    {
        using var game = new Aboard(AllDecksOpen);
        foreach (MarivosFloor deck in game.Ship.MarivosBody.FloorDic.Values)
            for (int cleared = 0; cleared < 1 << deck.Plan.LockAreas.Count; cleared++)
            {
                int[] locked = [.. deck.Plan.LockAreas.Where((_, i) => (cleared >> i & 1) == 0).Select(area => area.ShadowID)];
                var ground = new PathFinder();
                TilemapSettings settings = new();
                ground.Bake(
                    settings,
                    ELayer.area,
                    deck.WalkMap.BaseMap.Size,
                    deck.WalkMap.BaseMap.Centre + settings.OriginOffSet,
                    deck.RoadBlocks.Concat(locked.SelectMany(area => deck.AreaBlocks[area])),
                    deck
                );
                IEnumerable<Vector2> doors = deck
                    .Plan.Slots.Where(slot => !locked.Contains(slot.ShadowID))
                    .SelectMany(slot => slot.Entrance.Concat(slot.Exit).Concat(slot.Queue))
                    .Select(deck.Plan.ToUnits);
                IEnumerable<Node> points = deck
                    .strollPointsCon.Concat(deck.treasurePointsCon)
                    .Where(group => !locked.Contains(group.Key))
                    .SelectMany(group => group)
                    .Concat(deck.EnterShipPoints);
                MustReach(
                    ground,
                    [deck.ConvertPoint.Place],
                    doors.Concat(points.Select(point => point.Place)).Select(place => ($"cell {deck.Plan.ToCell(place)}", place)),
                    $"deck {deck.FloorId} with {string.Join(' ', locked)} locked"
                );
            }
    }

    [Fact]
    public void Nobody_of_the_scenery_passes_the_time_where_a_walled_room_stands() =>
        Assert.Empty(
            from deck in Plan.Decks
            from slot in deck.Slots
            where Plan.Room(slot.Template).Walls.Any(wall => wall.Height > 0)
            from haunt in Plan.Haunts
            where haunt.Floor == deck.Floor && haunt.Places.Any(place => slot.Box.Contains(place.Cell))
            select $"{haunt.Name} in {slot.Name}"
        );

    private static IEnumerable<MarkerPlan> Marked(RoomPlan room, MarkerKind kind) => room.Markers.Where(marker => marker.Kind == kind);

    private void CheckLevel(Building room)
    {
        int level = room.Data.Level;
        string what = $"{room.Name} {room.bId} at level {level}";
        foreach (PieceLook piece in room.Look.Pieces)
            Must(
                (piece.Active && piece.Parent!.Active) == (piece.Plan.ExistsAt(level) && !IsBeforeShutDoor(piece, room)),
                $"{what}, {piece.Plan.Name}"
            );
        MustHave(
            room.FacilitiesDataDic.Values.SelectMany(ofType => ofType.Keys),
            Marked(room.Plan, MarkerKind.Facility).Where(marker => marker.Level <= level).Select(marker => marker.Id),
            what
        );
        Must(room.FacilitiesDataDic.Values.SelectMany(ofType => ofType.Keys).All(id => room.FindTrigger(id)!.Active), what);
        Must(room.ExitTrigger != null && (room.EntrancePointTriggers is [_, ..] || room.FacilitiesDataDic.Count == 0), what);

        BITrigger[] present = [.. room.All<BITrigger>().Where(trigger => trigger.Marker?.Level <= level)];
        IEnumerable<(string, Vector2)> stands = present
            .Where(trigger => trigger.Marker is { Kind: MarkerKind.Point or MarkerKind.Exit } or { Walks: true } or { Stand: not null })
            .Select(trigger => (trigger.Name, room.StandALocPos(trigger)))
            .Concat(present.Where(trigger => trigger.SecondStand).Select(trigger => ($"{trigger.Name} B", room.StandBLocPos(trigger))))
            .Concat(
                present.SelectMany(
                    trigger => trigger.Marker!.Also.Where(also => also[2] <= level && level <= also[3]),
                    (trigger, also) => ($"{trigger.Name} moved", room.Plan.ToUnits(new Vector2(also[0], also[1])))
                )
            );
        Vector2[] ways =
        [
            .. room.EntrancePointTriggers.DefaultIfEmpty(room.ExitTrigger!).Take(1).Select(room.StandALocPos),
            .. room.Plan.Upper.Select(upper => room.Plan.ToUnits(upper.From)),
        ];
        MustReach(room.Get<DeckJPSUtility>().SelectJPSRoot(room.bId)!, ways, stands, what);
    }

    /// <summary>The walk grid always allows for the largest look of a piece, so it needs no second look here.</summary>
    private void CheckStyles(Building room)
    {
        IEnumerable<DIYItemInfo> items = Assets._diyItemInfoDic.GetValueOrDefault(room.Data.Type)?.Values.AsEnumerable() ?? [];
        MustBeJust(
            room.DIYCustomIds.Select(id => room.FindTrigger(id)!.DIYNameKey),
            items.Select(item => item.ID),
            $"{room.Name} decorations"
        );
        foreach (BITrigger item in room.DIYCustomIds.Select(id => room.FindTrigger(id)!))
        foreach (DIYItemDetail look in Assets.GetDIYItemInfo(room.Data.Type, item.DIYNameKey)?.Details ?? [])
        {
            room.ChangeDIYItem(item.CustomId, look.Order, false);
            Must(
                room.Look.PiecesOf(item.CustomId).Select(piece => piece.Style).Distinct().SequenceEqual([look.Order]),
                $"{room.Name} {item.Name}",
                $"look {look.Order} isn't shown; does Variants know it?"
            );
        }
    }

    private void MustLie(Vector2 place, Vector2 wanted, string what) =>
        Must(Vector2.Distance(place, wanted) < 0.001f, what, $"should be {wanted}");

    private void MustReach(PathFinder ground, Vector2[] starts, IEnumerable<(string Name, Vector2 Place)> places, string what)
    {
        WalkGrid grid = ground.Grids!;
        bool[,] reached = new bool[grid.Width, grid.Height];
        Stack<GridCell> open = new(starts.Select(start => ground.CellAt(start)!.Value.Pos));
        while (open.TryPop(out GridCell cell))
        {
            if (!grid.Holds(cell) || reached[cell.X, cell.Y] || !grid[cell].Walkable)
                continue;
            reached[cell.X, cell.Y] = true;
            foreach (
                GridCell next in (GridCell[])
                    [new(cell.X + 1, cell.Y), new(cell.X - 1, cell.Y), new(cell.X, cell.Y + 1), new(cell.X, cell.Y - 1)]
            )
                open.Push(next);
        }
        foreach ((string name, Vector2 place) in places)
            Must(ground.CellAt(place) is { Pos: var (x, y) } && reached[x, y], $"{what}, {name}", "can't be reached");
    }

    private static bool IsBeforeShutDoor(PieceLook piece, Building room) =>
        room is Toilet && piece.Name == (room.Slot.Front == "b-" ? Toilet.CustomId_Carpet2 : Toilet.CustomId_Carpet1);
}
