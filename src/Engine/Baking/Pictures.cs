using System.Collections.Concurrent;
using System.Diagnostics;

namespace Marivos.Engine;

/// <summary>
/// All pictures by name: the only door to the atlas. Pixels come from the bakery a few in each frame; when the atlas is
/// full, those that have not been drawn for the longest time make room.
/// </summary>
public sealed partial class Pictures
{
    private const long BytesInAFrame = 8 << 20;
    private const long BytesWorthSweeping = 64 << 20;

    /// <summary>So many frames pass before a picture that found no room is fetched again.</summary>
    private const int Patience = 300;

    private readonly IScreen _screen;
    private readonly PictureCache _cache;
    private readonly Bakery _bakery;
    private readonly Atlas _atlas;
    private readonly Dictionary<string, Picture> _known = [];
    private readonly Dictionary<string, string> _aliases = [];
    private readonly SortedSet<string> _missing = [];
    private readonly HashSet<Picture> _resident = [];
    private readonly Dictionary<Picture, int> _refusedUntil = [];
    private readonly List<Picture> _released = [];
    private Bakery.Order? _arriving;
    private int _ordered;
    private int _delivered;
    private int _lacking;
    private long _unswept;
    private bool _cut;
    private bool _sceneChanged;

    public Pictures(IScreen screen, PictureCache? cache = null)
    {
        _screen = screen;
        _cache = cache ?? new PictureCache(PictureCache.UsersFolder);
        _bakery = new Bakery(_cache, Atlas.Largest(screen.AtlasSize));
        _atlas = new Atlas(screen.AtlasSize);
        _price = Price;
        var white = new Bitmap(Atlas.Step, Atlas.Step);
        Array.Fill(white.Pixels, byte.MaxValue);
        Hold(white);
    }

    /// <summary>Names that somebody asked for in vain. They draw nothing, and the content check reports them.</summary>
    public IReadOnlyCollection<string> Missing => _missing;

    public IReadOnlyCollection<Picture> Known => LearnMore() ? Known : _known.Values;

    /// <summary>Something that is shown is still on its way.</summary>
    public bool Busy => _delivered < _ordered;

    /// <summary>How much has come of all that was asked for since the bakery last stood idle, from 0 to 1.</summary>
    public float Progress => Busy ? (float)_delivered / _ordered : 1;

    /// <summary>All with a name that lie in the atlas now.</summary>
    public IReadOnlyCollection<Picture> Resident => _resident;

    /// <summary>Something that is in view is still on its way.</summary>
    public bool Lacking => _lacking > 0;

    internal int FrameNumber { get; private set; } = 2;

    /// <summary>Asked when a name is not known yet. False once all are.</summary>
    internal Func<bool> LearnMore { get; set; } = () => false;

    private bool HasAtlas => _screen.AtlasSize > 0;

    public Picture? this[string name]
    {
        get
        {
            Picture? picture = Find(name);
            if (picture == null)
                _missing.Add(name);
            return picture;
        }
    }

    public bool Has(string name) => Find(name) != null;

    /// <summary>A further name for a picture, which shares its pixels. A picture that has this name itself comes first.</summary>
    public void Alias(string name, string picture) => _aliases[name] = picture;

    /// <summary>The picture of this name; the recipe counts only if there is none yet.</summary>
    public Picture Add(string name, Recipe recipe) =>
        _known.TryGetValue(name, out Picture? known) ? known : _known[name] = new Picture(this, name, recipe);

    /// <summary>A picture without a name that can be drawn at once and stays until it is released: a letter, a chart.</summary>
    public Picture Hold(Bitmap bitmap)
    {
        var picture = new Picture(this, "held", null);
        var sheet = new Sheet(bitmap, HasAtlas ? Atlas.Largest(_screen.AtlasSize) : int.MaxValue);
        long budget = long.MaxValue;
        if (!HasAtlas || Reserve(picture, sheet, urgent: true) && Write(picture, sheet, ref budget))
            Show(picture, sheet);
        else
            Log.Warning($"The atlas has no room for a bitmap of {bitmap.Width} by {bitmap.Height}");
        return picture;
    }

    /// <summary>Gives up a held picture. Its room is used again from the next frame on.</summary>
    public void Release(Picture picture)
    {
        if (picture is not { Recipe: null, Ready: true })
            return;
        picture.Ready = false;
        if (HasAtlas)
            _released.Add(picture);
    }

    /// <summary>Fills the cache with every known picture, on all cores. Tells how many of how many are done, from any thread.</summary>
    public void BakeAll(Action<int, int> progress)
    {
        Picture[] all = [.. Known.Distinct()];
        Lock telling = new();
        int done = 0;
        var options = new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount };
        Parallel.ForEach(
            Partitioner.Create(all, EnumerablePartitionerOptions.NoBuffering),
            options,
            picture =>
            {
                Stage.Guard(picture, picture => _cache.Stock(picture.Recipe!));
                lock (telling)
                    progress(++done, all.Length);
            }
        );
        _cache.Tidy();
    }

    /// <summary>The next frame shows another scene. It waits a moment for its pictures, so that nothing pops in after it.</summary>
    public void Cut()
    {
        _cut = _sceneChanged = true;

        // What came coarse gets another chance.
        foreach (Picture coarse in _resident.Where(picture => picture.Halvings > 0).ToList())
        {
            coarse.Halvings = 0;
            Drop(coarse);
        }
    }

    /// <summary>
    /// Gives the system back the memory through which many pictures have come, which the collector would keep for good. It takes
    /// some hundredths of a second: for moments when the game stands still anyway.
    /// </summary>
    public void Sweep()
    {
        if (_unswept < BytesWorthSweeping)
            return;
        _unswept = 0;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    /// <summary>Not after a wait in the midst of a scene, when a large picture has moved smaller ones.</summary>
    internal void SweepAfterCut()
    {
        if (_sceneChanged)
            Sweep();
        _sceneChanged = false;
    }

    internal bool TakeCut()
    {
        bool cut = _cut;
        _cut = false;
        return cut;
    }

    /// <summary>Once before each frame is drawn: brings what has been baked into the atlas, as much as a frame can bear.</summary>
    public void Deliver()
    {
        FrameNumber++;
        foreach (Picture picture in _released)
            Drop(picture);
        _released.Clear();
        TakeIn();
    }

    /// <summary>Waits for what is in view, until that time stamp at the latest.</summary>
    internal void Await(long latest)
    {
        FrameNumber++; // the scene before the cut counts as in view no more
        _nextClearing = 0;
        for (TakeIn(); Lacking && Stopwatch.GetTimestamp() < latest; TakeIn())
            if (_arriving == null && MaySearch)
                Thread.Sleep(1);
    }

    private void TakeIn()
    {
        if (!Busy)
            return;
        _searched = _atlas.Searched;
        for (long budget = BytesInAFrame; _arriving != null || TakeNext(); _arriving = null)
        {
            Picture picture = _arriving!.Picture;
            Sheet sheet = _arriving.Sheet!;
            if (!Write(picture, sheet, ref budget))
                break;
            Show(picture, sheet);
            _resident.Add(picture);
            _unswept += sheet.Bytes;
            Close(picture);
        }
        _bakery.Stoke();
    }

    private Picture? Find(string name) =>
        _known.GetValueOrDefault(name) ?? (LearnMore() ? Find(name) : _known.GetValueOrDefault(_aliases.GetValueOrDefault(name, name)));

    internal void Want(Picture picture, bool urgent)
    {
        picture = picture.Caster ?? picture;
        if (!HasAtlas || picture.Recipe == null || picture.Order is { } placed && (placed.Urgent || !urgent))
            return;
        bool again = picture.Order != null;
        if (!again && _refusedUntil.GetValueOrDefault(picture) > FrameNumber)
            return;
        if (!Busy)
            _ordered = _delivered = 0;
        _ordered += again ? 0 : 1;
        _lacking += urgent ? 1 : 0;
        _bakery.Place(picture, urgent);
        _bakery.Stoke();
    }

    private bool TakeNext()
    {
        while (MaySearch && _bakery.Collect(out _arriving))
        {
            Picture picture = _arriving.Picture;
            Sheet? sheet = _arriving.Sheet;
            if (sheet != null && Reserve(picture, sheet, _arriving.Urgent))
                return true;
            Close(picture);
            if (sheet == null)
                _refusedUntil[picture] = int.MaxValue;
            else if (_arriving.Urgent)
                TryCoarser(picture);
        }
        _arriving = null;
        return false;
    }

    private void TryCoarser(Picture picture)
    {
        if (picture.Halvings < Atlas.Levels - 1)
        {
            picture.Halvings++;
            Want(picture, urgent: true);
            return;
        }
        if (!_refusedUntil.ContainsKey(picture))
            Log.Warning($"The atlas has no room for \"{picture}\" beside all else that is in view");
        _refusedUntil[picture] = FrameNumber + Patience;
        picture.Halvings = 0;
    }

    private void Close(Picture picture)
    {
        _lacking -= picture.Order!.Urgent ? 1 : 0;
        _bakery.Close(picture.Order);
        picture.Waiting?.ForEach(static node => node.Change());
        picture.Waiting = null;
        _delivered++;
    }

    private bool Write(Picture picture, Sheet sheet, ref long budget) =>
        sheet.Write(_screen, picture.Plot!, ref budget) && (sheet.Shadow == null || Write(picture.Shadow!, sheet.Shadow, ref budget));

    private void Show(Picture picture, Sheet sheet)
    {
        int x = picture.Plot?.X ?? 0;
        int y = picture.Plot?.Y ?? 0;
        picture.Region = new Region(x + Sheet.Margin, y + Sheet.Margin, sheet.InnerWidth, sheet.InnerHeight);
        picture.Size = sheet.Size;
        picture.Pivot = sheet.Pivot;
        picture.Edges = sheet.Edges;
        picture.Ready = true;
        picture.Reach = MathF.Max(picture.Reach, sheet.Reach);
        picture.Used = Math.Max(picture.Used, FrameNumber - (picture.Order is { Urgent: true } ? 0 : 2));
        if (picture.Shadow != null && sheet.Shadow != null)
            Show(picture.Shadow, sheet.Shadow);
    }

    private void Drop(Picture picture)
    {
        if (picture.Plot != null)
            _atlas.Free(picture.Plot);
        picture.Plot = null;
        picture.Ready = false;
        _resident.Remove(picture);
        if (picture.Shadow != null)
            Drop(picture.Shadow);
    }
}
