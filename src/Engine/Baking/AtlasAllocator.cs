namespace Marivos.Engine;

/// <summary>
/// Finds room in the atlas. It grows as far as suits the window; from then on a newcomer turns out who is worth less than itself,
/// the longest unasked first.
/// </summary>
internal sealed class AtlasAllocator
{
    /// <summary>Room for fewer pixels than this is soon found among what others leave. For more, one plot has to be cleared.</summary>
    private const int SmallNeed = 256 * 256;

    /// <summary>So much is turned out before room is looked for again.</summary>
    private const long BytesAtOnce = 1 << 20;

    /// <summary>So many plots are looked at in a turn, in search of room, before the other pictures are left for the next.</summary>
    private const int PlotsInATurn = 40_000;

    private readonly IScreen _screen;
    private readonly Atlas _atlas;
    private readonly Func<Atlas.Plot, Atlas.Need, double> _price;
    private readonly HashSet<Picture> _tenants = new(8192);

    /// <summary>Those of each lease, the longest unasked first.</summary>
    private readonly PriorityQueue<Picture, int>[] _unasked = [new(), new(8192), new(1024)];
    private readonly List<Picture> _leaving = new(1024);
    private long _searched;
    private int _frame;
    private bool _listedUnasked;
    private bool _cardIsFull;

    public AtlasAllocator(IScreen screen)
    {
        _screen = screen;
        _price = Price;
        (int width, int height) = AtlasSizes.First(screen);
        _atlas = new Atlas(width, height);

        // At once: the loading screen would fill what is to be the letters' corner.
        if (!Grow(AtlasSizes.Due(_atlas, screen)))
            screen.GrowAtlas(width, height);
    }

    public IReadOnlyCollection<Picture> Tenants => _tenants;

    /// <summary>Of the whole texture, with its smaller copies.</summary>
    public long Bytes => 4L * _atlas.Whole.Width * _atlas.Whole.Height * 4 / 3;

    /// <summary>This turn has not yet spent too long on finding room.</summary>
    public bool MaySearch => _atlas.Searched - _searched < PlotsInATurn;

    /// <summary>Also several times in a frame that waits for its pictures. What is unasked in it stays so until the next.</summary>
    public void BeginTurn(int frame)
    {
        _searched = _atlas.Searched;
        _listedUnasked &= frame == _frame;
        _frame = frame;
    }

    /// <summary>Gives each piece of a sheet and of its shadow a plot, or none of them. A coarser copy stays where it is for now.</summary>
    public bool Reserve(Picture picture, Sheet sheet, Urgency urgency)
    {
        if (Let(picture, sheet.Pieces, urgency, sheet.Bytes) && Let(picture, sheet.Shadow?.Pieces, urgency, sheet.Bytes))
            return true;
        Free(sheet.Pieces);
        Free(sheet.Shadow?.Pieces);
        return false;
    }

    /// <summary>The sheet has been written into its plots.</summary>
    public void MoveIn(Picture picture, Sheet sheet)
    {
        MoveOut(picture);
        picture.Show(sheet);
        _tenants.Add(picture);
    }

    public void MoveOut(Picture picture)
    {
        if (!_tenants.Remove(picture))
            return;
        Free(picture.Pieces);
        Free(picture.Shadow?.Pieces);
        picture.Vanish();
    }

    private static bool MustStay(Picture tenant) => tenant.IsHeld || tenant.Order is { Arriving: true };

    /// <summary>Without what is near, something is soft for a moment. Without what is far, it may be missing.</summary>
    private static double Worth(Urgency urgency) =>
        urgency switch
        {
            Urgency.Near => 1,
            Urgency.Far => 100,
            _ => 100_000,
        };

    private static double Price(Atlas.Plot plot, Atlas.Need need)
    {
        Picture tenant = plot.Tenant!;
        Urgency urgency = tenant.Urgency;
        double pixels = plot.Width * plot.Height;
        if (MustStay(tenant))
            return double.PositiveInfinity;
        if (urgency == Urgency.None)
            return pixels / Math.Sqrt(tenant.FramesUnasked);
        bool yields = Worth(urgency) < Worth(need.Urgency) || need.CrowdsOut && tenant.Bytes < need.Bytes * 3 / 4;
        return yields ? pixels * Worth(urgency) : double.PositiveInfinity;
    }

    private bool Let(Picture picture, Span<Piece> pieces, Urgency urgency, long bytes)
    {
        foreach (ref Piece piece in pieces)
        {
            var need = new Atlas.Need(piece.Width, piece.Height, urgency, picture.Lease, bytes);
            piece.Plot = (picture.IsHeld ? InCorner(need) : null) ?? Anywhere(need, picture);
            if (piece.Plot == null)
                return false;
            piece.Plot.Tenant = picture;
        }
        return true;
    }

    private void Free(ReadOnlySpan<Piece> pieces)
    {
        foreach (ref readonly Piece piece in pieces)
            if (piece.Plot != null)
                _atlas.Free(piece.Plot);
    }

    private Atlas.Plot? Anywhere(Atlas.Need need, Picture newcomer)
    {
        bool small = need.Width * need.Height < SmallNeed;
        do
        {
            if (Vacant(need, _atlas.Whole) is { } vacant)
                return vacant;
        } while (Grow(AtlasSizes.Due(_atlas, _screen)));

        // Only once: until a boat fitted between them, thousands of heads and hands would have to go.
        bool someHaveLeft = small && TurnOutUnasked(need.Lease);
        if (someHaveLeft && Vacant(need, _atlas.Whole) is { } left)
            return left;
        if (AmongOthers(need, _atlas.Whole) is { } spare)
            return spare;
        if (need.Urgency == Urgency.Near && small && !someHaveLeft)
            return null;
        if (need.Urgency < Urgency.InView)
            return Cleared(need, _atlas.Whole);

        // It may even turn out smaller ones in view; the frame then waits until they have found another place.
        Atlas.Plot? cleared = Cleared(need with { CrowdsOut = true }, _atlas.Whole);
        if (cleared != null)
            return cleared;

        // Its earlier copy may lie in the way, all over the atlas. The frame waits for the new one.
        if (newcomer.Ready)
        {
            MoveOut(newcomer);
            return Anywhere(need, newcomer);
        }
        return InCorner(need) ?? (Grow(AtlasSizes.Next(_atlas, _screen)) ? Anywhere(need, newcomer) : null);
    }

    private Atlas.Plot? InCorner(Atlas.Need need) => Vacant(need, _atlas.Corner) ?? Cleared(need, _atlas.Corner);

    private Atlas.Plot? Vacant(Atlas.Need need, Atlas.Plot within) => _atlas.Take(need.Width, need.Height, need.Lease, within);

    private Atlas.Plot? AmongOthers(Atlas.Need need, Atlas.Plot within) => Vacant(need with { Lease = Other(need.Lease) }, within);

    private static Lease Other(Lease lease) => lease == Lease.Lasting ? Lease.Passing : Lease.Lasting;

    private bool Grow((int Width, int Height)? size)
    {
        if (_cardIsFull || size is not var (width, height))
            return false;
        _cardIsFull = !_screen.GrowAtlas(width, height);
        if (!_cardIsFull)
            _atlas.Grow(width, height);
        return !_cardIsFull;
    }

    /// <summary>Those of the same lease first, among whom there is room for their like. False if there are none left.</summary>
    private bool TurnOutUnasked(Lease lease)
    {
        if (TurnOutLongestUnasked(lease))
            return true;
        if (!_listedUnasked)
        {
            ListUnasked();
            if (TurnOutLongestUnasked(lease))
                return true;
        }
        return TurnOutLongestUnasked(Other(lease));
    }

    private bool TurnOutLongestUnasked(Lease lease)
    {
        long freed = 0;
        while (freed < BytesAtOnce && _unasked[(int)lease].TryDequeue(out Picture? picture, out int lastAsked))
        {
            if (!picture.Ready || picture.LastAsked != lastAsked || MustStay(picture))
                continue;
            freed += picture.Bytes;
            TurnOut(picture);
        }
        return freed > 0;
    }

    private void ListUnasked()
    {
        _listedUnasked = true;
        foreach (PriorityQueue<Picture, int> unasked in _unasked)
            unasked.Clear();
        foreach (Picture tenant in _tenants)
            if (!tenant.IsHeld && tenant.Urgency == Urgency.None)
                _unasked[(int)tenant.Lease].Enqueue(tenant, tenant.LastAsked);
    }

    private Atlas.Plot? Cleared(Atlas.Need need, Atlas.Plot within)
    {
        if (_atlas.Cheapest(need, within, _price) is not { } plot)
            return null;
        plot.Gather(_leaving);
        foreach (Picture tenant in _leaving)
            TurnOut(tenant);
        _leaving.Clear();
        return Vacant(need, within) ?? AmongOthers(need, within);
    }

    private void TurnOut(Picture picture)
    {
        picture.Squeezes = 0;
        MoveOut(picture);
    }
}
