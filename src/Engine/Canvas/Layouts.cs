namespace Marivos.Engine;

/// <summary>Room kept free inside the edges of a box.</summary>
public readonly record struct Padding(float Left, float Top, float Right, float Bottom)
{
    public Padding(float all)
        : this(all, all, all, all) { }

    public Padding(float beside, float aboveAndBelow)
        : this(beside, aboveAndBelow, beside, aboveAndBelow) { }

    public Vector2 Sum => new(Left + Right, Top + Bottom);
}

/// <summary>Which measures of a layout follow what is in it.</summary>
[Flags]
public enum Fit
{
    None = 0,
    Width = 1,
    Height = 2,
    Both = 3,
}

/// <summary>
/// Places its children before each frame is drawn, so padding and spacing may be animated. Who is hidden takes no room.
/// While it is not enabled, its children can be moved by hand.
/// </summary>
public abstract class Layout : Box, ILateUpdate
{
    public Padding Padding { get; set; }
    public Fit Fits { get; set; } = Fit.Both;

    /// <summary>Where the children stand when there is room to spare: (0, 1) is the upper left corner.</summary>
    public Vector2 Alignment { get; set; } = Middle;

    /// <summary>The bounds of a size that follows the children.</summary>
    public Vector2 Least { get; set; }
    public Vector2 Most { get; set; } = new(float.MaxValue);

    protected override bool RestsWhileHidden => true;

    public virtual void ILateUpdate(float deltaTime) => Arrange();

    public override void Arrange()
    {
        base.Arrange();
        if (!Enabled)
            return;
        Vector2 needed = Measure();
        Vector2 wanted = Vector2.Clamp(needed + Padding.Sum, Least, Most);
        if ((Fits & Fit.Width) != 0)
            Width = wanted.X;
        if ((Fits & Fit.Height) != 0)
            Height = wanted.Y;
        Vector2 spare = Extent - Padding.Sum - needed;
        PlaceChildren(new Vector2(Padding.Left + spare.X * Alignment.X, Padding.Top + spare.Y * (1 - Alignment.Y)), needed);
    }

    /// <summary>What the children need together.</summary>
    protected abstract Vector2 Measure();

    /// <summary>The corner counts from the upper left, rightwards and down.</summary>
    protected abstract void PlaceChildren(Vector2 corner, Vector2 needed);

    protected Box? Member(int index) => Children[index] is Box { Active: true, IgnoresLayout: false, Fills: false } box ? box : null;

    /// <summary>Its pivot stays its own: a button in a row still shrinks about its middle.</summary>
    protected static void Put(Box box, Vector2 corner)
    {
        Vector2 extent = box.Extent;
        box.Anchor = Vector2.UnitY;
        box.Extent = extent;
        box.Place = new Vector2(corner.X + extent.X * box.Pivot.X, -corner.Y - extent.Y * (1 - box.Pivot.Y));
    }
}

/// <summary>A row, or a column from the top down. With one child it is a box that fits itself around it.</summary>
public class Line : Layout
{
    public bool Down { get; init; }

    /// <summary>Between two of them; below zero they overlap.</summary>
    public float Spacing { get; set; }

    private int Along => Down ? 1 : 0;

    protected override Vector2 Measure()
    {
        Vector2 needed = default;
        float gap = 0;
        for (int i = 0; i < Children.Count; i++)
        {
            if (Member(i) is not { } box)
                continue;
            needed[Along] += gap + box.Extent[Along];
            needed[1 - Along] = MathF.Max(needed[1 - Along], box.Extent[1 - Along]);
            gap = Spacing;
        }
        return needed;
    }

    protected override void PlaceChildren(Vector2 corner, Vector2 needed)
    {
        for (int i = 0; i < Children.Count; i++)
        {
            if (Member(i) is not { } box)
                continue;
            Vector2 spare = needed - box.Extent;
            Put(box, corner + (Down ? new Vector2(spare.X * Alignment.X, 0) : new Vector2(0, spare.Y * (1 - Alignment.Y))));
            corner[Along] += box.Extent[Along] + Spacing;
        }
    }
}

/// <summary>Cells of one size in rows from the upper left. A child stands in the middle of its cell.</summary>
public class Grid : Layout
{
    public Vector2 CellSize { get; set; }
    public Vector2 Spacing { get; set; }

    /// <summary>With 0, as many as its width has room for; it should not fit its width then.</summary>
    public int Columns { get; set; }

    private int InRow => Columns > 0 ? Columns : Math.Max(1, (int)((Width - Padding.Sum.X + Spacing.X + 0.01f) / (CellSize + Spacing).X));

    protected override Vector2 Measure()
    {
        int count = 0;
        int columns = InRow;
        for (int i = 0; i < Children.Count; i++)
            count += Member(i) == null ? 0 : 1;
        var cells = new Vector2(Math.Min(count, columns), (count + columns - 1) / columns);
        return count == 0 ? default : cells * (CellSize + Spacing) - Spacing;
    }

    protected override void PlaceChildren(Vector2 corner, Vector2 needed)
    {
        for (int i = 0, cell = 0, columns = InRow; i < Children.Count; i++)
        {
            if (Member(i) is not { } box)
                continue;
            Put(box, corner + new Vector2(cell % columns, cell / columns) * (CellSize + Spacing) + (CellSize - box.Extent) / 2);
            cell++;
        }
    }
}

/// <summary>
/// Follows what is in it between two sizes. Along an axis, zero or less is no limit; without any, the size is left alone.
/// </summary>
public sealed class PreferredSizeLimiter : Line
{
    public PreferredSizeLimiter() => Fits = Fit.None;

    public Vector2 MinSize
    {
        get;
        set
        {
            field = value;
            Limit();
        }
    }
    public Vector2 MaxSize
    {
        get;
        set
        {
            field = value;
            Limit();
        }
    }

    private void Limit()
    {
        Least = Vector2.Max(MinSize, Vector2.Zero);
        Most = Vector2.Max(Least, new Vector2(MaxSize.X > 0 ? MaxSize.X : float.MaxValue, MaxSize.Y > 0 ? MaxSize.Y : float.MaxValue));
        Vector2 any = Vector2.Max(MinSize, MaxSize);
        Fits = (any.X > 0 ? Fit.Width : Fit.None) | (any.Y > 0 ? Fit.Height : Fit.None);
    }
}
