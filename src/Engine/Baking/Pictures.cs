namespace Marivos.Engine;

/// <summary>All pictures by name: the only door to the atlas.</summary>
public sealed class Pictures(IScreen screen)
{
    private const int PageSize = 2048, Gap = 4;

    private readonly Dictionary<string, Picture> _known = [];
    private readonly SortedSet<string> _missing = [];
    private readonly HashSet<Picture> _wanted = [];
    private int _page = -1, _x, _y, _row;

    /// <summary>Names that somebody asked for in vain. They draw nothing, and the content check reports them.</summary>
    public IReadOnlyCollection<string> Missing => _missing;

    /// <summary>Something in view is still on its way.</summary>
    public bool Busy => _wanted.Count > 0;

    public Picture? this[string name]
    {
        get
        {
            if (!_known.TryGetValue(name, out Picture? picture))
                _missing.Add(name);
            return picture;
        }
    }

    public bool Has(string name) => _known.ContainsKey(name);

    /// <summary>The picture of this name; the recipe counts only if there is none yet.</summary>
    public Picture Add(string name, Recipe recipe) =>
        _known.TryGetValue(name, out Picture? known) ? known : _known[name] = new Picture(this, name, recipe);

    internal void Want(Picture picture)
    {
        if (screen is not NoScreen)
            _wanted.Add(picture);
    }

    /// <summary>Brings what was wanted into the atlas.</summary>
    internal void Deliver()
    {
        if (!Busy)
            return;
        foreach ((Picture picture, Bitmap bitmap) in _wanted.AsParallel().Select(picture => (picture, picture.Recipe!.Bake())).ToList())
            Place(picture, bitmap);
        _wanted.Clear();
    }

    private void Place(Picture picture, Bitmap bitmap)
    {
        if (_x + bitmap.Width > PageSize)
            (_x, _y, _row) = (0, _y + _row, 0);
        if (_page < 0 || _y + bitmap.Height > PageSize)
            (_page, _x, _y, _row) = (screen.AddPage(PageSize, PageSize), 0, 0, 0);
        screen.WritePage(_page, _x, _y, bitmap.Width, bitmap.Height, bitmap.Pixels);
        picture.Region = new Region((byte)_page, (ushort)_x, (ushort)_y, (ushort)bitmap.Width, (ushort)bitmap.Height);
        picture.Size = new Vector2(bitmap.Width, bitmap.Height) / bitmap.Density;
        picture.Pivot = new Vector2(bitmap.Origin.X / bitmap.Width, 1 - bitmap.Origin.Y / bitmap.Height);
        (picture.Edges, picture.Ready) = (bitmap.Edges, true);
        (_x, _row) = (_x + bitmap.Width + Gap, Math.Max(_row, bitmap.Height + Gap));
        if (bitmap.Shadow != null)
            Place(picture.Shadow = new Picture(this, picture.Name + " shadow", null), bitmap.Shadow);
    }
}
