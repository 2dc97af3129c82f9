using System.Diagnostics;

namespace Marivos.Engine;

// From the order to the atlas: a few megabytes in each frame, or all that is in view at once after a cut.
public sealed partial class Pictures
{
    private const long BytesInAFrame = 8 << 20;

    /// <summary>So many frames pass before a picture that found no room is fetched again.</summary>
    private const int Patience = 90;

    /// <summary>So long it waits for the next picture before it looks at the clock again.</summary>
    private static readonly TimeSpan ALook = TimeSpan.FromMilliseconds(1);

    private readonly IScreen _screen;
    private readonly PictureCache _cache;
    private readonly BakeQueue _bakeQueue;
    private readonly PixelArrayPool _pool = new();
    private readonly List<Picture> _released = [];

    /// <summary>How many orders of each urgency are open.</summary>
    private readonly int[] _open = new int[Enum.GetValues<Urgency>().Length];

    /// <summary>And how many have been closed since the last cut.</summary>
    private readonly int[] _come = new int[Enum.GetValues<Urgency>().Length];
    private AtlasAllocator? _atlasAllocator;
    private BakeQueue.Order? _arriving;
    private bool _cut;
    private bool _isSettling;

    /// <summary>The world is done: what is asked for in this frame from now on lies in front of it.</summary>
    internal bool CanvasIsDrawn { get; set; }

    /// <summary>Something in view has been ordered that no frame has waited for yet.</summary>
    internal bool HasNewInView { get; set; }

    public Pictures(IScreen screen, PictureCache? cache = null)
    {
        _screen = screen;
        _cache = cache ?? new PictureCache(PictureCache.UsersFolder);
        _bakeQueue = new BakeQueue(_cache);
        HasAtlas = screen.AtlasSize > 0;
    }

    /// <summary>So many pictures are on their way that are in view or soon will be.</summary>
    public int Awaited => _open[(int)Urgency.InView] + _open[(int)Urgency.Near];

    /// <summary>How much has come of all that was awaited since the last cut, from 0 to 1.</summary>
    public float Progress => Share(_come[(int)Urgency.InView] + _come[(int)Urgency.Near], Awaited);

    /// <summary>The same of what is in view.</summary>
    public float ProgressInView => Share(_come[(int)Urgency.InView], _open[(int)Urgency.InView]);

    /// <summary>They will be slow to come: nearly all have to be baked first.</summary>
    public bool CacheIsNew => _cache.IsNew;

    /// <inheritdoc cref="PictureCache.InAHurry"/>
    public bool InAHurry
    {
        get => _cache.InAHurry;
        set => _cache.InAHurry = value;
    }

    /// <summary>Something is still on its way, however far from the view.</summary>
    public bool Busy => Awaited + _open[(int)Urgency.Far] > 0;

    /// <summary>Something that is in view is still on its way, or not yet as sharp as it will be.</summary>
    public bool Lacking => _open[(int)Urgency.InView] > 0;

    /// <summary>All that lie in the atlas now.</summary>
    public IReadOnlyCollection<Picture> Resident => _atlasAllocator?.Tenants ?? [];

    /// <summary>What the atlas takes of the graphics card, or of the process where there is none.</summary>
    public long AtlasBytes => _atlasAllocator?.Bytes ?? 0;

    /// <summary>Without one, nobody sees pictures and none ever comes.</summary>
    public bool HasAtlas { get; }

    internal int FrameNumber { get; private set; } = Picture.FramesOfAClaim + 1;

    /// <summary>What was near before this frame is so no longer, unless it has been claimed again.</summary>
    internal int CameraMovedAt { get; private set; }

    /// <summary>So many pictures are missing in this frame because they are still on their way.</summary>
    public int Gaps { get; internal set; }

    /// <summary>Without those in what the canvas has held back because of them.</summary>
    public int GapsSeen => Gaps - GapsHeldBack;

    internal int GapsHeldBack { get; set; }

    /// <summary>Made when the first pixels come: until then the window need not be open.</summary>
    private AtlasAllocator AtlasAllocator => _atlasAllocator ?? OpenAtlas();

    /// <summary>A picture without a name that can be drawn at once and stays until it is released: a letter, a chart.</summary>
    public Picture Hold(Bitmap bitmap)
    {
        var picture = new Picture(this, "held", null);
        using var sheet = Sheet.Of(bitmap, FittingFor(picture, Picture.Finest));
        long budget = long.MaxValue;
        if (!HasAtlas)
            picture.Show(sheet);
        else if (AtlasAllocator.Reserve(picture, sheet, Urgency.InView) && sheet.Write(_screen, ref budget))
            AtlasAllocator.MoveIn(picture, sheet);
        else
            Log.Warning($"The atlas has no room for a bitmap of {bitmap.Width} by {bitmap.Height}");
        return picture;
    }

    /// <summary>Gives up a held picture. Its room is used again from the next frame on.</summary>
    public void Release(Picture picture)
    {
        if (picture is not { IsHeld: true, Ready: true })
            return;
        picture.Vanish();
        if (HasAtlas)
            _released.Add(picture);
    }

    /// <summary>The next frame shows another scene. It waits a moment for its pictures, so that nothing pops in after it.</summary>
    public void Cut()
    {
        _cut = true;
        Array.Clear(_come);
        FrameNumber += Picture.FramesOfAClaim; // what the last scene asked for counts no more

        // What came coarse gets another chance.
        foreach (Picture coarse in Resident.Where(picture => picture.Squeezes > 0).ToList())
        {
            coarse.Squeezes = 0;
            AtlasAllocator.MoveOut(coarse);
        }
    }

    /// <summary>Once before each frame is drawn: brings what has been baked into the atlas, as much as a frame can bear.</summary>
    public void Deliver()
    {
        if (!HasAtlas)
            return;
        FrameNumber++;
        Gaps = GapsHeldBack = 0;
        CanvasIsDrawn = false;
        foreach (Picture picture in _released)
            AtlasAllocator.MoveOut(picture);
        _released.Clear();
        TakeIn();
    }

    internal bool TakeCut()
    {
        bool cut = _cut;
        _isSettling |= cut;
        _cut = false;
        return cut;
    }

    /// <summary>True once after each cut, when all has come that it has brought with it.</summary>
    internal bool TakeSettled()
    {
        bool settled = _isSettling && !Busy;
        _isSettling &= !settled;
        return settled;
    }

    /// <summary>Waits for what is in view, until that time stamp at the latest.</summary>
    internal void Await(long latest)
    {
        while (Lacking && Stopwatch.GetTimestamp() < latest && !BackgroundWork.IsCalledOff)
            if (!TakeIn())
                _bakeQueue.AwaitNext(ALook);
    }

    /// <summary>Orders a picture that is not there, or not sharp enough for so many pixels a unit.</summary>
    internal void Want(Picture picture, Urgency urgency, float density)
    {
        if (!HasAtlas || picture.IsHeld || picture.IsRefused(urgency))
            return;
        if (picture.Order is { } placed)
        {
            if (placed.Urgency >= urgency)
                return;
            _open[(int)placed.Urgency]--;
            density = MathF.Max(density, placed.Fitting.Density);
        }
        _open[(int)urgency]++;
        HasNewInView |= urgency == Urgency.InView;
        _bakeQueue.Place(picture, urgency, CanvasIsDrawn, unforeseen: !CanvasIsDrawn && !_cut, FittingFor(picture, density));
    }

    internal void NoteCameraMoved() => CameraMovedAt = FrameNumber;

    private static float Share(int come, int open) => open == 0 ? 1 : (float)come / (come + open);

    private Fitting FittingFor(Picture picture, float density) =>
        new(density, HasAtlas ? AtlasSizes.LargestPicture(_screen) : int.MaxValue, picture.Squeezes, picture.MayBeCut, _pool);

    private AtlasAllocator OpenAtlas()
    {
        _atlasAllocator = new AtlasAllocator(_screen);
        var white = new Bitmap(Atlas.Step, Atlas.Step);
        Array.Fill(white.Pixels, byte.MaxValue);
        Hold(white);
        return _atlasAllocator;
    }

    /// <summary>False if it has run out of work.</summary>
    private bool TakeIn()
    {
        AtlasAllocator.BeginTurn(FrameNumber);
        long budget = BytesInAFrame;
        while (budget > 0 && AtlasAllocator.MaySearch)
        {
            if (_arriving == null && !_bakeQueue.Collect(out _arriving))
                return false;
            if (!_arriving.Arriving && !Admit(_arriving))
                _arriving = null;
            else if (_arriving.Sheet!.Write(_screen, ref budget))
            {
                AtlasAllocator.MoveIn(_arriving.Picture, _arriving.Sheet);
                Close(_arriving);
                _arriving = null;
            }
        }
        return true;
    }

    private bool Admit(BakeQueue.Order order)
    {
        Picture picture = order.Picture;
        Urgency urgency = order.Urgency;
        if (order.Sheet is not { } sheet)
        {
            picture.Refuse(Urgency.InView, int.MaxValue);
            Close(order);
            return false;
        }
        (picture.Original ?? picture).Learn(sheet.Area);
        order.Arriving = true;
        if (AtlasAllocator.Reserve(picture, sheet, urgency))
            return true;
        Close(order);
        if (urgency == Urgency.InView)
            Squeeze(picture, order.Fitting.Density);
        else
            picture.Refuse(urgency, FrameNumber + Patience);
        return false;
    }

    /// <summary>Where the atlas is full of things in view, a coarser copy is better than none.</summary>
    private void Squeeze(Picture picture, float density)
    {
        if (picture.Squeezes < Atlas.Levels - 1)
        {
            picture.Squeezes++;
            Want(picture, Urgency.InView, density);
            return;
        }
        Log.Warning($"The atlas has no room for \"{picture}\" beside all else that is in view");
        picture.Refuse(Urgency.InView, FrameNumber + Patience);
        picture.Squeezes = 0;
    }

    private void Close(BakeQueue.Order order)
    {
        _open[(int)order.Urgency]--;
        _come[(int)order.Urgency]++;
        _bakeQueue.Close(order);
    }
}
