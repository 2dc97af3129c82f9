/*
 * Shows a long list with few cells by taking them from a pool as items enter a band and returning
 * them as items leave it. Init stores the manager and computes a fixed place for each item;
 * RefreshView then compares those places with the manager's two markers, parks cells outside the
 * band and dresses new ones. A cell is either in the shown dictionary and under the content, or in
 * the pool and under the inactive TempTran. Init must come first, since the manager and the pool
 * are set there.
 */
namespace Utility;

public enum ItemLayout
{
    Horizontal,
    Vertical,
    Grid,
}

/// <param name="padding">Left, right, top, bottom.</param>
public readonly record struct LayoutData(
    int count,
    ItemLayout layout,
    Vector2 cellSize,
    Vector2 spacing = default,
    Vector4 padding = default
);

/// <param name="Pos">The middle of its cell, from the upper left corner of the content.</param>
public readonly record struct ItemData(int Index, Vector2 Pos);

public interface ItemManager
{
    Func<IItemEntity> Prefab { get; }

    /// <summary>Cells exist between these two: the upper or right one first.</summary>
    Node[] Anchors { get; }

    /// <summary>
    /// Asked whenever a cell is dressed for this item, but not while the cell merely stays in the
    /// band.
    /// </summary>
    object?[] GetEntityParams(int index);
}

public interface IItemEntity
{
    Box RectTransform { get; }
    ItemData ItemData { get; set; }

    void ItemShow(object?[] args);
    void ItemHide();
    void Refresh(object?[] args);
}

public sealed class ItemCellPool(Func<IItemEntity> template) : IDisposable
{
    private readonly Queue<IItemEntity> _cells = [];
    private Func<IItemEntity>? _template = template;

    public void PushOne(IItemEntity cell) => _cells.Enqueue(cell);

    /// <summary>
    /// Waiting cells go first, the longest waiting before the others; the template makes a new one
    /// only when none waits.
    /// </summary>
    public IItemEntity PopOne() =>
        _cells.TryDequeue(out IItemEntity? cell) ? cell : _template?.Invoke() ?? throw new ObjectDisposedException(nameof(ItemCellPool));

    /// <summary>It forgets its cells, but destroys none.</summary>
    public void Dispose()
    {
        _cells.Clear();
        _template = null;
    }
}

/// <summary>A long list of equal cells, of which only those between two markers exist.</summary>
public sealed class RecycleScrollRect : ScrollRectPro
{
    private readonly List<ItemData> _items = [];
    private readonly Dictionary<int, IItemEntity> _shown = [];
    /// <summary>
    /// The two markers along the scrolling axis, refilled by each refresh without a new array.
    /// </summary>
    private readonly float[] _band = new float[2];

    public ItemManager? Manager { get; private set; }
    public ItemCellPool? CellPool { get; private set; }

    /// <summary>Where cells wait, unseen.</summary>
    public Box TempTran { get; } = new() { Name = "Temp", Active = false };
    public LayoutData LayoutData { get; private set; }
    public IReadOnlyDictionary<int, IItemEntity> EntityPair => _shown;
    public int Column { get; private set; }
    public int Row { get; private set; }

    private bool Sideways => LayoutData.layout == ItemLayout.Horizontal;

    /// <summary>With as many items as before, the layout stays as it was.</summary>
    public void Init(ItemManager manager, LayoutData layoutData)
    {
        if (CellPool == null)
            Add(TempTran);
        Manager = manager;
        CellPool = CellPool ?? new ItemCellPool(manager.Prefab);
        if (layoutData.count == LayoutData.count)
            return;
        LayoutData = layoutData;
        LayOut();
        onValueChanged = _ => RefreshView();
    }

    /// <summary>Brings the far edge of an item to the middle of the view, as far as the list reaches.</summary>
    public void FocusItem(int index)
    {
        if (index < 0 || index >= _items.Count)
            return;
        // With a view of 400 and a content of 1000, a far edge at 500 scrolls by 300; one at 900
        // would give 700 and is held to 600. Places run downwards as negative numbers, hence the
        // absolute value.
        Vector2 edge = Vector2.Abs(_items[index].Pos) + LayoutData.cellSize / 2;
        Vector2 way = Vector2.Clamp(edge - Extent / 2, Vector2.Zero, Vector2.Max(content.Extent - Extent, Vector2.Zero));
        content.Place = Sideways ? new Vector2(-way.X, 0) : new Vector2(0, way.Y);
        StopMovement();
        RefreshView();
    }

    public void RefreshView()
    {
        if (CellPool == null)
            return;
        // Items are placed in the content's coordinates, so the markers must be brought there
        // before they are compared.
        for (int i = 0; i < _band.Length; i++)
            _band[i] = Along(content.ToLocal(Manager!.Anchors[i].WorldPlace));
        // A Dictionary allows removal during its own enumeration, but not adding, so dressing
        // waits for the second loop. Parking first also lets the freed cells be used again in the
        // same pass. Cells that stay get their place anew, as the layout may have changed, but no
        // new arguments.
        foreach ((int index, IItemEntity cell) in _shown)
            if (index >= _items.Count || !Visible(_band, _items[index]))
                Park(index);
            else
                cell.RectTransform.Place = (cell.ItemData = _items[index]).Pos;
        foreach (ItemData item in _items)
            if (Visible(_band, item) && !_shown.ContainsKey(item.Index))
                Dress(item);
    }

    public void OnHide()
    {
        foreach (int index in _shown.Keys)
            Park(index);
    }

    /// <summary>
    /// True when cell and band overlap or touch. A cell from -200 to -100 is visible in a band from
    /// 0 to -120, as 0 &gt;= -200 and -120 &lt;= -100.
    /// </summary>
    public bool Visible(float[] anchors, ItemData data) =>
        Enum.IsDefined(LayoutData.layout)
        && anchors[0] >= Along(data.Pos - LayoutData.cellSize / 2)
        && anchors[1] <= Along(data.Pos + LayoutData.cellSize / 2);

    private float Along(Vector2 place) => Sideways ? place.X : place.Y;

    private void LayOut()
    {
        (int count, ItemLayout layout, Vector2 cell, Vector2 spacing, Vector4 padding) = LayoutData;
        Vector2 step = cell + spacing;
        float sides = padding.X + padding.Y;
        // The last column has no gap after it, so one spacing is added before dividing: 290 of
        // room with cells of 90 and gaps of 10 gives 300 / 100 = 3.
        Column =
            Sideways ? count
            : layout == ItemLayout.Grid ? Math.Max(1, (int)((content.Width - sides + spacing.X) / step.X))
            : 1;
        // Rounds up, so seven items in three columns take (7 + 2) / 3 = 3 rows.
        Row = Sideways ? 1 : (count + Column - 1) / Column;
        Vector2 block = new Vector2(Column, Row) * step - spacing;
        if (Sideways)
            content.Width = MathF.Max(Width, sides + block.X);
        else if (Enum.IsDefined(layout))
            content.Height = MathF.Max(Height, padding.Z + padding.W + block.Y);
        // Reads the content's width only after it was set above. The block is centred across that
        // width, while from the top it starts below the padding.
        var first = new Vector2((content.Width - block.X + cell.X) / 2, -cell.Y / 2 - padding.Z);
        _items.Clear();
        for (int i = 0; i < count; i++)
            _items.Add(new ItemData(i, first + step * new Vector2(i % Column, -(i / Column))));
    }

    private void Dress(ItemData item)
    {
        IItemEntity cell = _shown[item.Index] = CellPool!.PopOne();
        Box box = cell.RectTransform;
        cell.ItemData = item;
        box.Anchor = Vector2.UnitY;
        box.Pivot = Middle;
        box.Scale = 1;
        content.Add(box);
        cell.ItemShow(Manager!.GetEntityParams(item.Index));
        // Set after ItemShow, so the item's place holds whatever the cell did to its box there.
        box.Place = item.Pos;
        box.Z = 0;
    }

    private void Park(int index)
    {
        _shown.Remove(index, out IItemEntity? cell);
        cell!.ItemHide();
        CellPool!.PushOne(cell);
        TempTran.Add(cell.RectTransform);
    }
}
