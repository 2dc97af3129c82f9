using System.Buffers;
using System.Runtime.CompilerServices;

namespace Marivos.Engine;

/// <summary>
/// A bitmap on its way into the atlas, no finer than it is needed and with its smaller copies. A large one is cut into pieces, of
/// which the clear ones are left out: floors and walls lie aslant, and half of their rectangle is empty. And a piece finds room wherever
/// another has left.
/// </summary>
internal sealed class Sheet : IDisposable
{
    public const int PieceWidth = 256;
    public const int PieceHeight = 96;

    /// <summary>With their smaller copies these fill 64 KB: longer arrays are much dearer to the collector.</summary>
    private const int PixelsInABand = 12 << 10;
    private const int WidestBand = PixelsInABand / Atlas.Step;
    private const int Overlap = Piece.Margin * 2;

    /// <summary>So many clear pixels are kept beside those that are not: the margin, and what a soft edge spreads into.</summary>
    private const int Air = Piece.Margin + 2;

    private readonly ArrayPool<uint> _pool;
    private readonly Queue<Band> _bands = new(1); // a letter, of which there are many, needs no more
    private readonly List<Piece> _pieces = new(1);
    private readonly Vector2 _pixels;

    /// <summary>Some rows of a piece and behind them their smaller copies, in borrowed memory.</summary>
    private readonly record struct Band(int Piece, int Left, int Top, int Width, int Height, uint[] Pixels)
    {
        public Span<uint> Level(int level)
        {
            int start = 0;
            for (int larger = 0; larger < level; larger++)
                start += Width * Height >> larger * 2;
            return Pixels.AsSpan(start, Width * Height >> level * 2);
        }
    }

    /// <param name="pixels">Is read to the end of the bitmap.</param>
    public Sheet(in BitmapHead head, PixelReader pixels, in Fitting fitting)
    {
        int halvings = fitting.Halvings(head);
        Head = head;
        SharpUpTo = fitting.SharpUpTo(head);
        TooFineUpTo = fitting.TooFineUpTo(head);
        Edges = new Edges(
            head.Edges.Left >> halvings,
            head.Edges.Top >> halvings,
            head.Edges.Right >> halvings,
            head.Edges.Bottom >> halvings
        );
        _pool = fitting.Pool;
        _pixels = head.Pixels / (1 << halvings);
        if (!head.IsEmpty)
        {
            using var rows = new Rows(pixels, head.Width, head.Height, halvings, _pool);
            IsCut = fitting.MayCut && head.Edges == default && (rows.Width > PieceWidth || rows.Height > PieceHeight);
            if (IsCut)
                CutIntoPieces(rows);
            else
                KeepInOnePiece(rows);
        }
        Pieces = [.. _pieces];
    }

    public BitmapHead Head { get; }
    public Edges Edges { get; }
    public bool IsCut { get; }
    public Piece[] Pieces { get; }
    public Sheet? Shadow { get; set; }

    /// <inheritdoc cref="Fitting.SharpUpTo"/>
    public float SharpUpTo { get; set; }

    /// <inheritdoc cref="Fitting.TooFineUpTo"/>
    public float TooFineUpTo { get; }

    /// <summary>With its shadow, without the smaller copies.</summary>
    public long Bytes
    {
        get => field + (Shadow?.Bytes ?? 0);
        private set;
    }

    public Area Area => Shadow == null ? Head.Area : Head.Area.With(Shadow.Area);

    public static Sheet Of(Bitmap bitmap, in Fitting fitting)
    {
        using Stream memory = bitmap.Read();
        using var pixels = new PixelReader(memory, bitmap.Width);
        var sheet = new Sheet(new BitmapHead(bitmap), pixels, fitting)
        {
            Shadow = bitmap.Shadow is { } shadow ? Of(shadow, fitting) : null,
        };
        sheet.SharpUpTo = MathF.Min(sheet.SharpUpTo, bitmap.SharpUpTo);
        return sheet;
    }

    /// <summary>Writes as many bands as the budget of bytes allows and takes them off it. True when all are written.</summary>
    public bool Write(IScreen screen, ref long budget)
    {
        while (budget > 0 && _bands.TryDequeue(out Band band))
        {
            Atlas.Plot plot = Pieces[band.Piece].Plot!;
            for (int level = 0; level < Atlas.Levels; level++)
                screen.Write(
                    level,
                    plot.X + band.Left >> level,
                    plot.Y + band.Top >> level,
                    band.Width >> level,
                    band.Height >> level,
                    band.Level(level)
                );
            _pool.Return(band.Pixels);
            budget -= band.Width * band.Height * 4L;
        }
        return _bands.Count == 0 && Shadow?.Write(screen, ref budget) != false;
    }

    public void Dispose()
    {
        while (_bands.TryDequeue(out Band band))
            _pool.Return(band.Pixels);
        Shadow?.Dispose();
    }

    /// <summary>From the first to behind the last of so many, widened by the air and to whole steps of the atlas.</summary>
    private static (int Start, int Length) WithAir(int first, int last, int of)
    {
        int start = Math.Max(0, first - Air) / Atlas.Step * Atlas.Step;
        int end = Math.Min(of, (last + Air + Atlas.Step) / Atlas.Step * Atlas.Step);
        return (start, end - start);
    }

    private static int BandHeight(int width) => Math.Max(1, PixelsInABand / width / Atlas.Step) * Atlas.Step;

    private void KeepInOnePiece(Rows rows)
    {
        if (rows.Width > WidestBand)
            ReadInColumns(rows);
        else
            for (int top = 0; top < rows.Height; top += BandHeight(rows.Width))
            {
                Band band = NewBand(0, top, rows.Width, Math.Min(BandHeight(rows.Width), rows.Height - top));
                rows.Read(band.Level(0));
                Finish(band);
            }
        _pieces.Add(new Piece(Vector2.Zero, Vector2.One, _pixels, rows.Width, rows.Height));
    }

    /// <summary>Side by side, since not even a few of its rows fit into one band.</summary>
    private void ReadInColumns(Rows rows)
    {
        int width = rows.Width;
        uint[] stripe = _pool.Rent(width * Atlas.Step);
        for (int top = 0; top < rows.Height; top += Atlas.Step)
        {
            rows.Read(stripe.AsSpan(0, width * Atlas.Step));
            for (int left = 0; left < width; left += WidestBand)
                FillFrom(stripe.AsSpan(left), width, NewBand(left, top, Math.Min(WidestBand, width - left), Atlas.Step));
        }
        _pool.Return(stripe);
    }

    /// <summary>Stripe by stripe; each begins with the last rows of the one before.</summary>
    private void CutIntoPieces(Rows rows)
    {
        int width = rows.Width;
        uint[] stripe = _pool.Rent(width * PieceHeight);
        rows.Read(stripe.AsSpan(0, width * Overlap));
        for (int top = 0; top + Overlap < rows.Height; top += PieceHeight - Overlap)
        {
            int height = Math.Min(PieceHeight, rows.Height - top);
            rows.Read(stripe.AsSpan(width * Overlap, width * (height - Overlap)));
            for (int left = 0; left + Overlap < width; left += PieceWidth - Overlap)
                CutOut(stripe.AsSpan(left), width, new Vector2(left, top), Math.Min(PieceWidth, width - left), height);
            stripe.AsSpan(width * (height - Overlap), width * Overlap).CopyTo(stripe);
        }
        _pool.Return(stripe);
    }

    /// <summary>Makes a piece of what is not clear in one cell of a stripe.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void CutOut(ReadOnlySpan<uint> cell, int stride, Vector2 corner, int cellWidth, int cellHeight)
    {
        int firstX = cellWidth;
        int lastX = -1;
        int firstY = cellHeight;
        int lastY = -1;
        for (int y = 0; y < cellHeight; y++)
        {
            ReadOnlySpan<uint> row = cell.Slice(y * stride, cellWidth);
            if (row.IndexOfAnyExcept(0u) is not (>= 0 and var first))
                continue;
            firstX = Math.Min(firstX, first);
            lastX = Math.Max(lastX, row.LastIndexOfAnyExcept(0u));
            firstY = Math.Min(firstY, y);
            lastY = y;
        }
        if (lastY < 0)
            return;
        (int left, int width) = WithAir(firstX, lastX, cellWidth);
        (int top, int height) = WithAir(firstY, lastY, cellHeight);
        Vector2 from = corner + new Vector2(left, top);
        Vector2 to = Vector2.Min(from + new Vector2(width - Overlap, height - Overlap), _pixels);
        if (to.X <= from.X || to.Y <= from.Y)
            return;
        Copy(cell[(top * stride + left)..], stride, width, height);
        _pieces.Add(new Piece(from / _pixels, to / _pixels, to - from, width, height));
    }

    private void Copy(ReadOnlySpan<uint> pixels, int stride, int width, int height)
    {
        for (int top = 0; top < height; top += BandHeight(width))
            FillFrom(pixels[(top * stride)..], stride, NewBand(0, top, width, Math.Min(BandHeight(width), height - top)));
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void FillFrom(ReadOnlySpan<uint> pixels, int stride, in Band band)
    {
        for (int y = 0; y < band.Height; y++)
            pixels.Slice(y * stride, band.Width).CopyTo(band.Pixels.AsSpan(y * band.Width));
        Finish(band);
    }

    /// <summary>For the piece that is added next.</summary>
    private Band NewBand(int left, int top, int width, int height) =>
        new(_pieces.Count, left, top, width, height, _pool.Rent(width * height * 4 / 3));

    private void Finish(Band band)
    {
        for (int level = 0; level < Atlas.Levels - 1; level++)
            Rows.Halve(band.Level(level), band.Width >> level, band.Height >> level, band.Level(level + 1));
        _bands.Enqueue(band);
        Bytes += band.Width * band.Height * 4L;
    }
}
