namespace Marivos.Engine;

/// <summary>Where the pixels of a picture lie in the atlas, from their upper left corner.</summary>
internal readonly record struct Region(Vector2 Corner, Vector2 Size);

/// <summary>
/// A picture by its name. Holding one costs nothing: its pixels come when it is first drawn, as fine as the screen shows them, and
/// may go again when it is not. Until then it draws nothing and has no size, and without a screen it never has: no rule and no
/// layout asks for it.
/// </summary>
public sealed class Picture
{
    /// <summary>The density to ask for where it can't be told how large a picture will be seen.</summary>
    internal const float Finest = float.PositiveInfinity;

    internal const float SketchDensity = 12;

    /// <summary>So long it counts as part of the scene after somebody has said so.</summary>
    internal const int FramesOfAClaim = PicturePrefetcher.FramesInARound * 3;

    /// <summary>What is left behind should soon give up its room.</summary>
    private const int FramesOfBeingNear = PicturePrefetcher.FramesInARound + 2;

    /// <summary>Close up, what is out of sight waits half as fine, but no coarser than this: its first frame may show that copy.</summary>
    private const float FineEnoughFromAfar = 80;

    private const int FramesBeforeAskingAgain = 4;

    /// <summary>In square units.</summary>
    private const float TooSmallForASketch = 1;

    private float _sharpUpTo;
    private float _tooFineUpTo;
    private bool _prepared;
    private int _lastInView;
    private int _lastNear;
    private int _lastFar;
    private Urgency _refusedUpTo;
    private int _refusedAt;
    private int _refusedUntil;

    internal Picture(Pictures owner, string name, Recipe? recipe)
    {
        Owner = owner;
        Name = name;
        Recipe = recipe;
        MayBeCut = !IsHeld;
    }

    public string Name { get; }

    /// <summary>Its pixels are in the atlas.</summary>
    public bool Ready { get; private set; }

    /// <summary>In units.</summary>
    public Vector2 Size { get; private set; }

    /// <summary>The point that it hangs on, from (0, 0), the lower left corner, to (1, 1).</summary>
    public Vector2 Pivot { get; private set; }

    public Picture? Shadow { get; private set; }

    /// <summary>What it takes of the atlas with its shadow, without the smaller copies.</summary>
    public long Bytes { get; private set; }

    /// <summary>So many times it was halved beyond what the screen can bear, because the atlas was full of things in view.</summary>
    public int Squeezes { get; internal set; }

    internal Pictures Owner { get; }
    internal Recipe? Recipe { get; }
    internal Piece[] Pieces { get; private set; } = [];
    internal Edges Edges { get; private set; }
    internal BakeQueue.Order? Order { get; set; }

    /// <summary>What it covers with its shadow, around the point that they hang on; not known until it has been fetched once.</summary>
    internal Area? Area { get; private set; }

    /// <summary>Nodes that can't tell how far they reach until its size is known.</summary>
    internal List<Node>? Waiting { get; set; }

    /// <summary>A small copy, which stands in for a frame or two when the camera comes faster than the picture.</summary>
    private Picture? Sketch { get; set; }

    /// <summary>Itself, or else its sketch, or else nothing.</summary>
    internal Picture? AtHand =>
        Ready ? this
        : Sketch is { Ready: true } ? Sketch
        : null;

    /// <summary>The picture whose sketch this is.</summary>
    internal Picture? Original { get; private init; }

    /// <summary>It lies in several pieces.</summary>
    internal bool IsCut { get; private set; }

    /// <summary>Nobody has needed it in one piece so far.</summary>
    internal bool MayBeCut { get; set; }

    /// <summary>Of one that is not cut.</summary>
    internal Region Region => Pieces[0].Region;

    /// <summary>It was made on the spot and can't be fetched again.</summary>
    internal bool IsHeld => Recipe == null;

    internal Urgency Urgency =>
        Owner.FrameNumber - _lastInView <= 1 ? Urgency.InView
        : Owner.FrameNumber - _lastFar < FramesOfAClaim ? Urgency.Far
        : Owner.FrameNumber - _lastNear < FramesOfBeingNear && _lastNear >= Owner.CameraMovedAt ? Urgency.Near
        : Urgency.None;

    /// <summary>What has a sketch to stand in for it leaves with the camera.</summary>
    internal Lease Lease =>
        Original == null && Area?.Surface > TooSmallForASketch && !_prepared && MayBeCut ? Lease.Passing : Lease.Lasting;

    internal int LastAsked => Math.Max(_lastNear, _lastFar);
    internal int FramesUnasked => Owner.FrameNumber - LastAsked;

    /// <summary>The picture whose shadow this is: they come and go together.</summary>
    private Picture? Caster { get; init; }

    /// <summary>It will be drawn soon: fetches its pixels behind those that are in view. From now on no sketch stands in for it.</summary>
    public void Prepare()
    {
        _prepared = true;
        Claim(Urgency.Near, Finest);
    }

    /// <summary>Keeps it in the atlas for this frame, or asks for it. True if it can be drawn.</summary>
    /// <param name="density">The screen's pixels for each of its units.</param>
    internal bool Use(float density = Finest)
    {
        (Caster ?? this).Claim(Urgency.InView, density);
        if (Order != null && AtHand == null)
            Owner.Gaps++;
        return Ready;
    }

    internal void KeepInOnePiece() => (Caster ?? this).MayBeCut = false;

    /// <summary>The same for who tiles, bends or turns it: pieces would show their seams.</summary>
    internal bool UseInOnePiece(float density = Finest)
    {
        KeepInOnePiece();
        if (IsCut && Ready)
            Owner.Want(Caster ?? this, Urgency.InView, MathF.Max(density, (Caster ?? this)._sharpUpTo));
        if (IsCut && Ready && Order != null)
            Owner.Gaps++;
        return Use(density) && !IsCut && Pieces.Length > 0;
    }

    /// <summary>Keeps its room from what is less needed for a while, and asks for it if it is not there or too coarse.</summary>
    internal void Claim(Urgency urgency, float density)
    {
        int now = Owner.FrameNumber;
        if (urgency == Urgency.InView)
            _lastInView = now;
        if (urgency != Urgency.Far)
            _lastNear = now;
        else
        {
            density = MathF.Min(density, MathF.Max(FineEnoughFromAfar, density / 2));

            // A copy that is left from a closer look may be turned out, and then comes back smaller.
            if (!Ready || density > _tooFineUpTo)
                _lastFar = now;
        }
        if (!Ready || density > _sharpUpTo)
            Owner.Want(this, urgency, density);
    }

    /// <summary>It hangs somewhere in the scene. Near the view it is kept sharp; wherever it is, something can be drawn for it.</summary>
    internal void Foresee(Urgency urgency, float density)
    {
        if (urgency == Urgency.Near || _prepared || Area?.Surface <= TooSmallForASketch)
            Claim(urgency, density);
        else if (Area != null || Order == null)
            (Sketch ??= new Picture(Owner, Name, Recipe) { Original = this }).Claim(Urgency.Far, SketchDensity);
    }

    /// <summary>It is not fetched again before that frame, unless it becomes more urgent or the camera has left something behind.</summary>
    internal void Refuse(Urgency urgency, int until)
    {
        _refusedUpTo = urgency;
        _refusedAt = Owner.FrameNumber;
        _refusedUntil = until;
    }

    internal bool IsRefused(Urgency urgency)
    {
        bool mayHaveRoomNow = _refusedUpTo < Urgency.InView && Owner.CameraMovedAt > _refusedAt + FramesBeforeAskingAgain;
        return urgency <= _refusedUpTo && Owner.FrameNumber < _refusedUntil && !mayHaveRoomNow;
    }

    internal void Learn(Area area)
    {
        Area = area;
        Waiting?.ForEach(static node => node.Change());
        Waiting = null;
    }

    /// <summary>From now on it is drawn from this sheet, which has been written into its plot.</summary>
    internal void Show(Sheet sheet)
    {
        Pieces = sheet.Pieces;
        IsCut = sheet.IsCut;
        Bytes = sheet.Bytes;
        Size = sheet.Head.Size;
        Pivot = sheet.Head.Pivot;
        Edges = sheet.Edges;
        Area = sheet.Area;
        Ready = true;
        _sharpUpTo = sheet.SharpUpTo;
        _tooFineUpTo = sheet.TooFineUpTo;
        if (sheet.Shadow != null)
            (Shadow ??= new Picture(Owner, Name, Recipe) { Caster = this }).Show(sheet.Shadow);
    }

    internal void Vanish()
    {
        Ready = false;
        Shadow?.Vanish();
    }

    public override string ToString() => Name;
}
