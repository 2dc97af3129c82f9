namespace Marivos.Content;

/// <summary>Gives the look of one room what the rules need: a trigger for all that has an id, and obstacles.</summary>
internal sealed partial class RoomFitter
{
    /// <summary>In cells.</summary>
    private const float WallThickness = 0.1f;
    private const float ChairBacks = 0.26f;
    private const float PostSize = 0.9f;

    private readonly Catalogue _from;
    private readonly SlotPlan _slot;
    private readonly RoomLook _look;
    private readonly RoomPlan _plan;
    private readonly Node _container;
    private readonly List<Action<int>> _levelSteps = [];
    private readonly Dictionary<string, BITrigger> _furniture = [];

    /// <summary>The decorations that an upgrade brings. All others are offered from the start.</summary>
    private readonly HashSet<string> _laterDecorations;

    public RoomFitter(Catalogue from, SlotPlan slot)
    {
        _from = from;
        _slot = slot;
        _look = ShipLooks.Room(from, slot.Id);
        _plan = _look.Plan;
        _container = new Node { Name = "buildingContainer", Children = [_look] };
        _laterDecorations =
        [
            .. from
                .Tables.Rows<BuildingUpgradeConfig>(nameof(BuildingUpgradeConfig))
                .Where(row => (int)row.BType == _plan.BType)
                .SelectMany(row => row.Upgrade)
                .SelectMany(step => step.DIYIds),
        ];
    }

    public RoomParts Fit()
    {
        _levelSteps.Add(_look.RankFor);
        if (_plan.Walls.Any(wall => wall.Side == "b+"))
            CloseWalls();
        foreach (FurniturePlan furniture in _plan.Furniture)
            Fit(furniture);
        foreach (DecorationPlan decoration in _plan.Decorations.Where(decoration => !_furniture.ContainsKey(decoration.Id)))
            _container.Add(Thing(decoration.Id, _look.PiecesOf(decoration.Id).First().Plan));
        foreach (MarkerPlan marker in _plan.Markers)
            _container.Add(Mark(marker));
        // Nobody walks through a cashier, hired or not.
        foreach (MarkerPlan post in _plan.Markers.Where(marker => marker is { Role: "Cashier" or "Salesman", Kind: MarkerKind.Employee }))
            Block(post.At!.Value - new Vector2(PostSize / 2), new Vector2(PostSize));
        return new RoomParts(_slot, _look, _container, _levelSteps);
    }

    private void CloseWalls()
    {
        float along = _plan.Footprint.X;
        float across = _plan.Footprint.Y;
        Close("b-", along, (start, run) => Block(new(start, 0), new(run, WallThickness)));
        Close("b+", along, (start, run) => Block(new(start, across - WallThickness), new(run, WallThickness)));
        Close("a-", across, (start, run) => Block(new(0, start), new(WallThickness, run)));
        Close("a+", across, (start, run) => Block(new(along - WallThickness, start), new(WallThickness, run)));
    }

    private void Close(string side, float length, Action<float, float> block)
    {
        float start = 0;
        foreach (
            (float from, float to) in _plan
                .Openings.Where(door => door.Side == side)
                .Select(door => (door.From, door.To))
                .Order()
                .Append((length, length))
        )
        {
            if (from > start)
                block(start, from - start);
            start = to;
        }
    }

    private void Block(Vector2 corner, Vector2 size) => _container.Add(LayerHandle.Blocking(corner - _plan.Root, size));

    private void Fit(FurniturePlan furniture)
    {
        CellBox floor = furniture.LargestBox;
        // Back to back, two chairs leave a slit that only the grid would take for a way.
        if (furniture.Name == "chair")
            floor = CellBox.Around(floor.Middle, floor.Size + new Vector2(0, ChairBacks));
        // A washroom has a door on two sides; the one that its slot doesn't use is shut.
        bool blocks = furniture.Blocks || furniture.Name == "closed door" && (floor.Size.X > floor.Size.Y ? "b-" : "a-") != _slot.Front;
        if (furniture is { Id: "", Same: null })
        {
            if (blocks)
                Block(floor.Low, floor.Size);
            return;
        }
        BITrigger trigger = Thing(furniture.Id, furniture);
        _container.Add(trigger);
        _furniture[furniture.Id] = trigger;
        if (blocks)
            trigger.Add(LayerHandle.Blocking(floor.Low - furniture.Box.Middle, floor.Size));
        foreach (PieceLook piece in _look.Pieces)
            if (furniture.Id == "" ? ReferenceEquals(piece.Plan, furniture) : piece.Plan.Id == furniture.Id)
            {
                trigger.Add(piece);
                piece.Place = piece.Place - trigger.Place;
                piece.Z = piece.Z - trigger.Z;
                piece.Active = true;
            }
        if (furniture.By != null)
            _levelSteps.Add(level => trigger.Active = furniture.ExistsAt(level));
    }

    /// <summary>The trigger of a piece of furniture, or of a decoration whose first piece that is.</summary>
    private BITrigger Thing(string id, FurniturePlan furniture)
    {
        DecorationPlan? decoration = _plan.Decorations.FirstOrDefault(decoration => decoration.Id == id);
        return new BITrigger
        {
            Name = id,
            CustomId = id,
            Place = _plan.ToUnits(furniture.Box.Middle),
            Z = _look.DepthAt(furniture.Box.Middle),
            Active = id != furniture.Id || furniture.ExistsAt(1),
            IsLock = id == furniture.Id && furniture is { Level: > 1, By: null },
            CanDIY = decoration != null,
            DefaultDIY = !_laterDecorations.Contains(id),
            DIYNameKey = decoration?.Name ?? "",
            diyOptionOffset = IsFloor(furniture)
                ? _plan.ToUnits(BarestCell(furniture.Box)) - _plan.ToUnits(furniture.Box.Middle)
                : new Vector2(0, furniture.Height + _plan.HeightAt(furniture.Box.Middle)),
        };
    }

    private bool IsFloor(FurniturePlan piece) => !piece.Blocks && piece.Size.X == _plan.Footprint.X;

    /// <summary>As far as can be from the edges and from all furniture: the pin of a floor must not seem to mean the rug on it.</summary>
    private Vector2 BarestCell(CellBox floor)
    {
        const float Step = 0.5f;
        CellBox[] taken = [.. _plan.Furniture.Where(piece => !IsFloor(piece)).Select(piece => piece.Box)];
        Vector2 barest = floor.Middle;
        float widest = 0;
        for (float along = floor.Low.X + Step; along < floor.High.X; along += Step)
        for (float aside = floor.Low.Y + Step; aside < floor.High.Y; aside += Step)
        {
            var cell = new Vector2(along, aside);
            Vector2 toEdge = Vector2.Min(cell - floor.Low, floor.High - cell);
            float room = MathF.Min(toEdge.X, toEdge.Y);
            foreach (CellBox box in taken)
                room = MathF.Min(room, Vector2.Distance(cell, Vector2.Clamp(cell, box.Low, box.High)));
            if (room <= widest)
                continue;
            widest = room;
            barest = cell;
        }
        return barest;
    }
}
