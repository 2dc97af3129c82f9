namespace Marivos.Content;

/// <summary>
/// Builds a screen as if it drew it. Every call makes a widget, puts it over the ones before and returns it. All places are
/// those of one plan of 1920 by 1080, however deep in the tree the widget hangs. See docs/screens.md.
/// </summary>
public sealed partial class Kit
{
    private readonly Dictionary<Box, Rect> _places;
    private readonly Dictionary<Box, Box> _insides;
    private readonly Box _parent;
    private readonly Side _side;

    public Kit(Catalogue from)
        : this(from, new Rect(0, 0, Measures.Width, Measures.Height)) { }

    /// <summary>For a cell, a card or a marker that is a template of its own.</summary>
    public Kit(Catalogue from, Rect plan)
    {
        From = from;
        Screen = plan;
        Root = _parent = new Box { Fills = true };
        _places = new() { [Root] = plan };
        _insides = [];
    }

    private Kit(Kit kit, Box parent, Side side)
    {
        From = kit.From;
        Screen = kit.Screen;
        Root = kit.Root;
        _places = kit._places;
        _insides = kit._insides;
        _parent = parent;
        _side = side;
    }

    public Catalogue From { get; }

    /// <summary>Holds all that was made, and fills the panel whose child it becomes.</summary>
    public Box Root { get; }

    public Rect Screen { get; }
    public float Width => Screen.Width;
    public float Height => Screen.Height;

    /// <summary>The room in a widget: the face of a button, the field of a shelf; of most, simply where it was put.</summary>
    public Rect this[Box box] => _places[Inside(box)];

    /// <summary>A kit whose widgets belong to this one: they move, fade and hide with it.</summary>
    public Kit In(Box box) => new(this, Inside(box), Side.Middle);

    /// <summary>A kit whose widgets keep their distance to these edges of the window, or of the widget that they are in.</summary>
    public Kit At(Side side) => new(this, _parent, side);

    /// <summary>Puts any box over a place.</summary>
    public T Put<T>(T box, Rect r)
        where T : Box
    {
        Hang(box, r, _side);
        box.SizeDelta = r.Size - _places[_parent].Size * (box.AnchorMax - box.AnchorMin);
        return box;
    }

    /// <summary>Puts a box that has its own size with its pivot on a point.</summary>
    public T Put<T>(T box, float x, float y)
        where T : Box
    {
        Side across = _side & Side.Wide;
        Side up = _side & Side.High;
        Hang(box, new Rect(x, y, 0, 0), (across == Side.Wide ? 0 : across) | (up == Side.High ? 0 : up));
        return box;
    }

    /// <summary>A box of a class of the screen's own takes the place of a group and all that is in it.</summary>
    public T Become<T>(Box group, T widget)
        where T : Box
    {
        widget.AnchorMin = group.AnchorMin;
        widget.AnchorMax = group.AnchorMax;
        widget.Pivot = group.Pivot;
        widget.Place = group.Place;
        widget.SizeDelta = group.SizeDelta;
        foreach (Node child in group.Children.ToArray())
            widget.Add(child);
        group.Parent!.Insert(group.SiblingIndex, widget);
        group.Detach();
        _places[widget] = _places[group];
        if (_insides.Remove(group, out Box? inside))
            _insides[widget] = inside;
        return widget;
    }

    /// <summary>Nothing to see: it holds what is shown, hidden or moved together.</summary>
    public Box Group(Rect r) => Put(new Box(), r);

    /// <summary>A group as large as the window, or as the widget that it is in.</summary>
    public Box Group() => Fill(new Box());

    /// <summary>Cuts off what reaches beyond it.</summary>
    public Box Clip(Rect r) => Put(new Box { Clips = true }, r);

    /// <summary>An unseen button: over something small that it holds, or over the whole screen.</summary>
    public ScaleButton Target(Rect r, bool shrinks = false) =>
        Put(new ScaleButton { buttonType = shrinks ? ButtonType.doScale : ButtonType.normal }, r);

    /// <summary>An unseen button over a picture or a card, which shows the press.</summary>
    public CoverButton Cover(Rect r, Box? face = null) => Put(new CoverButton { Face = face }, r);

    /// <summary>A row or a column within a place. What is put into it may be given any place: only its size counts.</summary>
    public Line Line(Rect r, float spacing, bool down = false, Side from = Side.Middle) =>
        Put(
            new Line
            {
                Spacing = spacing,
                Down = down,
                Fits = Fit.None,
                Alignment = Point(from),
            },
            r
        );

    /// <summary>A row or a column that is as large as what is in it, and grows away from the side that lies on the point.</summary>
    public Line Line(float x, float y, float spacing, bool down = false, Side from = Side.Middle) =>
        Put(
            new Line
            {
                Spacing = spacing,
                Down = down,
                Pivot = Point(from),
                Alignment = Point(from),
            },
            x,
            y
        );

    public Grid Grid(Rect r, float cellWidth, float cellHeight, float spacing, Side from = Side.Top) =>
        Put(
            new Grid
            {
                CellSize = new(cellWidth, cellHeight),
                Spacing = new(spacing),
                Fits = Fit.None,
                Alignment = Point(from),
            },
            r
        );

    /// <summary>A window on a column or a row of widgets.</summary>
    public ScrollRectPro Scroll(Rect r, float spacing, bool down = true, Padding padding = default) =>
        Scroll(
            r,
            new Line
            {
                Down = down,
                Spacing = spacing,
                Padding = padding,
                Least = down ? new(r.Width, 0) : new(0, r.Height),
            },
            down
        );

    /// <summary>A window on a layout, or on a plain box with a size, whose upper left corner lies on that of the window.</summary>
    public ScrollRectPro Scroll(Rect r, Box content, bool down = true)
    {
        _places[content] = r with { Width = MathF.Max(r.Width, content.Width), Height = MathF.Max(r.Height, content.Height) };
        return Holding(
            Put(
                new ScrollRectPro
                {
                    content = content,
                    vertical = down,
                    horizontal = !down,
                },
                r
            ),
            content
        );
    }

    /// <summary>A list of any length. Each cell gets a kit of its own, with the plan (0, 0, width, height).</summary>
    public ScrollView List(Rect r, float cellWidth, float cellHeight, float spacing, Func<Kit, Box> cell, int across = 1, bool down = true)
    {
        var size = new Vector2(cellWidth, cellHeight);
        float beside = MathF.Max(0, (r.Size - (size + new Vector2(spacing)) * across)[down ? 0 : 1] + spacing) / 2;
        return Put(
            new ScrollView
            {
                content = new Box(),
                fixedCount = across,
                space = new Vector2(spacing),
                motionType = down ? MotionType.Vertical : MotionType.Horizontal,
                margin = down ? new Padding(beside, 14) : new Padding(14, beside),
                template = () =>
                    cell(new Kit(From, new Rect(0, 0, cellWidth, cellHeight)))
                        .With(made =>
                        {
                            made.Anchor = default;
                            made.Extent = size;
                        }),
            },
            r
        );
    }

    /// <summary>A node on which a widget stands in the scene, over all things, with so many of its units to one of the world.</summary>
    public static Node ForWorld(Box widget, float units = 100)
    {
        widget.Place = default;
        foreach (Drawn part in widget.All<Drawn>())
            part.Pass = Pass.Marks;
        int order = 0;
        Deepen(widget);
        return new Floating
        {
            Widget = widget,
            Units = units,
            Scale = 1 / units,
            Children = [widget],
        };

        // The world is sorted by depth alone: each part comes a hair before the one that was made before it.
        void Deepen(Node node)
        {
            int own = order++;
            foreach (Node child in node.Children)
            {
                child.Z = (own - order) * 1e-8;
                Deepen(child);
            }
        }
    }

    private static Vector2 Point(Side side) => (Least(side) + Most(side)) / 2;

    private static Vector2 Least(Side side) => new(Along(side, Side.Left, Side.Right), Along(side, Side.Bottom, Side.Top));

    private static Vector2 Most(Side side) =>
        Vector2.One - new Vector2(Along(side, Side.Right, Side.Left), Along(side, Side.Top, Side.Bottom));

    private static float Along(Side side, Side near, Side far) =>
        side.HasFlag(near) ? 0
        : side.HasFlag(far) ? 1
        : 0.5f;

    private Box Inside(Box box) => _insides.GetValueOrDefault(box, box);

    private T Holding<T>(T widget, Box inside)
        where T : Box
    {
        _insides[widget] = inside;
        return widget;
    }

    private T Fill<T>(T box)
        where T : Box => At(Side.All).Put(box, _places[_parent]);

    private void Hang(Box box, Rect r, Side side)
    {
        Rect around = _places[_parent];
        box.AnchorMin = Least(side);
        box.AnchorMax = Most(side);
        box.Place = new Vector2(r.Left - around.Left, around.Bottom - r.Bottom) + r.Size * box.Pivot - around.Size * box.Anchor;
        _parent.Add(box);
        _places[box] = r;
    }
}
