namespace Marivos.Engine;

public enum MotionType
{
    Horizontal,
    Vertical,
}

/// <summary>Below this speed a list comes to rest on its nearest line, within so many seconds.</summary>
public readonly record struct AttachSnap(float VelocityThreshold, float Duration);

/// <summary>
/// A list of any length that owns only the items in view and one line more. An item that leaves the window takes the place
/// of one that enters, and is filled anew. It is built at the end of the first frame in which it is seen.
/// </summary>
public class ScrollView : ScrollRect
{
    private const int NearestLine = int.MaxValue;

    private readonly List<ItemInfo> _items = [];
    private int _line;
    private int _maxInit;
    private bool _hasInit;
    private bool _scaled;
    private (float Duration, float Elapsed, Vector2 End)? _autoScroll;

    /// <summary>Makes one item; all are as large as the first.</summary>
    public required Func<Box> template { get; set; }

    /// <summary>Fills an item with the entry of this index.</summary>
    public Action<int, Box>? onItemRender { get; set; }

    public int numItems
    {
        get;
        set
        {
            field = Math.Max(0, value);
            Resize();
        }
    }
    public bool loop
    {
        get;
        set
        {
            field = value;
            Resize();
        }
    }

    public MotionType motionType
    {
        get => vertical ? MotionType.Vertical : MotionType.Horizontal;
        set
        {
            horizontal = value == MotionType.Horizontal;
            vertical = value == MotionType.Vertical;
        }
    }

    public Padding margin { get; set; }

    /// <summary>Entries side by side in one line.</summary>
    public int fixedCount { get; set; } = 1;
    public Vector2 itemSize { get; private set; }
    public Vector2 space { get; set; }
    public bool autoAttach { get; set; }
    public AttachSnap attachSnap { get; set; } = new(0.5f, 0.3f);

    /// <summary>Items shrink with their distance from the middle, counted in lengths of the window.</summary>
    public bool scaleCurve { get; set; }
    public Curve scaleAnimation { get; set; } = distance => 1 - MathF.Min(distance, 1) / 2;

    private int Axis => vertical ? 1 : 0;
    private float Lead =>
        loop ? 0
        : vertical ? margin.Top
        : margin.Left;
    private int PoolSize => fixedCount * ((int)MathF.Ceiling(GetViewSize() / GetCellSize(-1)) + 1);

    public static int GetLoopPosition(int index, int length) => length == 0 ? 0 : (index % length + length) % length;

    public static float EaseInOutCubic(float start, float end, float value) =>
        float.Lerp(start, end, value < 0.5f ? 4 * value * value * value : 1 + 4 * MathF.Pow(value - 1, 3));

    public float GetViewSize() => Extent[Axis];

    /// <summary>Along x (0), y (1) or its own way (-1).</summary>
    public float GetCellSize(int axis) => (itemSize + space)[axis == -1 ? Axis : axis];

    public void SetNumItems(int num) => numItems = num;

    public void SetLoop(bool isLoop) => loop = isLoop;

    public void RefreshList() => UpdatePosition(true);

    public void ResetList() => _hasInit = false;

    public void BackTop() => ScrollTo(0, 0);

    public void SetTemplate(Func<Box> rt)
    {
        template = rt;
        ResetList();
    }

    public void ScrollTo(int index, float duration)
    {
        StopMovement();
        _autoScroll = (duration, 0, CalculateClosestPosition(index));
    }

    /// <summary>The first line in view, were the list scrolled further by so much.</summary>
    public int GetLoopIndex(float offset)
    {
        float scrolled = MathF.Round(vertical ? content.Y : -content.X) + offset - Lead;
        return (int)MathF.Floor((loop ? scrolled : MathF.Max(0, scrolled)) / GetCellSize(-1));
    }

    /// <summary>In an endless list, the nearest line that shows this entry.</summary>
    public int GetClosestLoopIndex(int index)
    {
        int way = GetLoopPosition(index, numItems) - GetLoopPosition(_line, numItems);
        return _line + (Math.Abs(way) > numItems / 2 ? way - Math.Sign(way) * numItems : way);
    }

    public Vector2 CalculateClosestPosition(int target)
    {
        int line =
            target == NearestLine ? GetLoopIndex(GetCellSize(-1) / 2)
            : loop ? GetClosestLoopIndex(target)
            : target / fixedCount;
        float scrolled = line == 0 ? 0 : line * GetCellSize(-1) + Lead - (vertical || loop ? space[Axis] : 0);
        return Within(vertical ? new Vector2(0, scrolled) : new Vector2(-scrolled, 0));
    }

    public void UpdatePosition(bool forceRender)
    {
        if (!_hasInit || GetLoopIndex(0) is var line && line == _line && !forceRender)
            return;
        _line = line;
        int start = line * fixedCount;
        int end =
            numItems == 0 ? start
            : loop ? start + _maxInit
            : Math.Min(start + _maxInit, numItems);
        foreach (ItemInfo item in _items)
        {
            item.Wanted = item.VirtualIndex >= start && item.VirtualIndex < end;
            item.Renderable = item.Wanted && forceRender;
        }
        for (int index = start; index < end; index++)
            if (!Shows(index))
                Assign(FreeItem(), index);
        for (int i = 0; i < _items.Count; i++)
            Present(_items[i]);
    }

    public override void ILateUpdate(float deltaTime)
    {
        if (!Shown || Width <= 0 || Height <= 0)
            return;
        if (!_hasInit)
            RebuildList();
        else if (PoolSize > _maxInit)
            Resize(); // the window has grown
        base.ILateUpdate(deltaTime);
        UpdatePosition(false);
        if (!scaleCurve && !_scaled)
            return;
        _scaled = scaleCurve;
        foreach (ItemInfo item in _items)
        {
            float distance = (content.Place + item.Box.Place + Extent * new Vector2(-0.5f, 0.5f))[Axis];
            item.Box.Scale = scaleCurve ? scaleAnimation(MathF.Abs(distance) / GetViewSize()) : 1;
        }
    }

    protected override void Move(float seconds)
    {
        if (_autoScroll is var (duration, elapsed, end))
        {
            elapsed += seconds;
            content.Place = Vector2.Lerp(content.Place, end, EaseInOutCubic(0, 1, elapsed >= duration ? 1 : elapsed / duration));
            _autoScroll = Vector2.Distance(content.Place, end) < 1 ? null : (duration, elapsed, end);
            if (_autoScroll == null)
                content.Place = end;
            return;
        }
        bool moved = velocity != default;
        bool beyond = CalculateOffset(default) != default;
        base.Move(seconds);
        if (autoAttach && (beyond || moved && velocity.Length() < attachSnap.VelocityThreshold))
            ScrollTo(NearestLine, attachSnap.Duration);
    }

    private void RebuildList()
    {
        foreach (ItemInfo item in _items)
            item.Box.Destroy();
        _items.Clear();
        itemSize = CreateItem().Box.Extent;
        _hasInit = true;
        Resize();
    }

    private void Resize()
    {
        if (!_hasInit)
            return;
        _maxInit = PoolSize;
        int lines = (numItems + fixedCount - 1) / fixedCount;
        Vector2 cells = vertical ? new Vector2(fixedCount, lines) : new Vector2(lines, fixedCount);
        content.Extent = cells * itemSize + Vector2.Max(cells - Vector2.One, Vector2.Zero) * space + margin.Sum;
        if (!Dragging)
            content.Place = Within(content.Place); // a list that got shorter must not show its empty end
        UpdatePosition(true);
    }

    private ItemInfo CreateItem()
    {
        Box box = template();
        box.Anchor = Vector2.UnitY;
        box.Pivot = Middle;
        box.Active = false;
        content.Add(box);
        _items.Add(new ItemInfo(box));
        return _items[^1];
    }

    private bool Shows(int index)
    {
        foreach (ItemInfo item in _items)
            if (item.VirtualIndex == index)
                return true;
        return false;
    }

    private ItemInfo FreeItem()
    {
        foreach (ItemInfo item in _items)
            if (!item.Wanted)
                return item;
        return CreateItem();
    }

    private static void Assign(ItemInfo item, int index)
    {
        item.VirtualIndex = index;
        item.Wanted = true;
        item.Renderable = true;
    }

    private void Present(ItemInfo item)
    {
        item.Box.Active = item.Wanted;
        if (!item.Wanted)
            item.VirtualIndex = int.MaxValue;
        if (!item.Renderable)
            return;
        item.Renderable = false;
        int inLine = GetLoopPosition(item.VirtualIndex, fixedCount);
        int line = (item.VirtualIndex - inLine) / fixedCount;
        Vector2 cell = vertical ? new Vector2(inLine, line) : new Vector2(line, inLine);
        Vector2 corner = vertical ? new Vector2(margin.Left, Lead) : new Vector2(Lead, margin.Top);
        item.Box.Place = (corner + cell * (itemSize + space) + itemSize / 2) * new Vector2(1, -1);
        int entry = GetLoopPosition(item.VirtualIndex, numItems);
        item.Box.Name = entry.ToString();
        onItemRender?.Invoke(entry, item.Box);
    }

    private sealed class ItemInfo(Box box)
    {
        public Box Box => box;
        public int VirtualIndex { get; set; } = int.MaxValue;
        public bool Wanted { get; set; }
        public bool Renderable { get; set; }
    }
}
