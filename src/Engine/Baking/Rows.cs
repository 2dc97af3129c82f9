/*
 * Streams a bitmap from a PixelReader to a caller who takes padded rows in portions of any number.
 * The constructor fixes the sizes of the batch and of the output; Read then steps through the
 * rows, and by way of Advance and ReadBatch refills one pooled array whenever its halved rows are
 * used up. The position is kept between calls, so rows come from top to bottom and can't be asked
 * for again. Dispose hands back the array but leaves the reader to its owner.
 */
using System.Buffers;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Marivos.Engine;

/// <summary>
/// The rows of a bitmap as they come out of a stream: halved on their way, and with their outermost pixels repeated into a margin.
/// Only a few are in memory at a time.
/// </summary>
internal sealed class Rows : IDisposable
{
    private const int PixelsAtOnce = 16 << 10;

    private readonly PixelReader _pixels;
    private readonly ArrayPool<uint> _pool;
    private readonly uint[] _batch;
    private readonly int _fullWidth;
    private readonly int _halvings;
    private readonly int _rowsAtOnce;
    private int _unread;
    private int _inBatch;
    private int _current;
    /// <summary>
    /// Rows handed out so far, with the margin; _current is a place among the halved rows of the
    /// batch, while _unread counts rows of full size.
    /// </summary>
    private int _given;

    public Rows(PixelReader pixels, int width, int height, int halvings, ArrayPool<uint> pool)
    {
        _pixels = pixels;
        _pool = pool;
        _fullWidth = width;
        _halvings = halvings;
        _unread = height;
        // A multiple of 1 << halvings, unless the whole bitmap fits: so no group of rows that is
        // averaged gets split between batches. With 2 halvings, a width of 1000 gives 16 rows; for
        // 6000, 2 >> 2 is 0, raised to 1, which gives 4.
        _rowsAtOnce = Math.Min(height, Math.Max(1, PixelsAtOnce / width >> halvings) << halvings);
        _batch = pool.Rent(_rowsAtOnce * width);
        Width = Piece.Padded(Halved(width, halvings));
        Height = Piece.Padded(Halved(height, halvings));
    }

    /// <summary>With the margin.</summary>
    public int Width { get; }
    public int Height { get; }

    /// <summary>
    /// Rounds up at each halving, and all at once comes to the same: 5 becomes 3, then 2, and (5 +
    /// 3) &gt;&gt; 2 is 2 as well.
    /// </summary>
    public static int Halved(int length, int times = 1) => (length + (1 << times) - 1) >> times;

    /// <summary>Averages each two by two pixels, which is right because colours are multiplied through. Also within one array.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Halve(ReadOnlySpan<uint> pixels, int width, int height, Span<uint> half)
    {
        // Within one array this works because what is written never overtakes what is still to be
        // read.
        int halfWidth = Halved(width);
        for (int y = 0; y < height; y += 2)
        {
            ReadOnlySpan<uint> upper = pixels.Slice(y * width, width);
            ReadOnlySpan<uint> lower = pixels.Slice(Math.Min(y + 1, height - 1) * width, width);
            HalveRow(upper, lower, half.Slice(y / 2 * halfWidth, halfWidth));
        }
    }

    /// <summary>Fills it with as many of the next rows as it holds.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Read(Span<uint> rows)
    {
        int inner = Halved(_fullWidth, _halvings);
        for (; !rows.IsEmpty; rows = rows[Width..])
        {
            // The first row is given Margin + 1 times, as the margin above and as itself. The
            // margin below comes from Advance, which runs out of rows.
            if (_given == 0 || _given > Piece.Margin)
                Advance();
            _given++;
            ReadOnlySpan<uint> row = _batch.AsSpan(_current * inner, inner);
            rows[..Piece.Margin].Fill(row[0]);
            row.CopyTo(rows[Piece.Margin..]);
            rows[(Piece.Margin + inner)..Width].Fill(row[^1]);
        }
    }

    public void Dispose() => _pool.Return(_batch);

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void HalveRow(ReadOnlySpan<uint> upper, ReadOnlySpan<uint> lower, Span<uint> half)
    {
        int x = 0;
        for (; x + 8 <= upper.Length; x += 8)
        {
            (Vector128<uint> upperLeft, Vector128<uint> upperRight) = Apart(upper[x..]);
            (Vector128<uint> lowerLeft, Vector128<uint> lowerRight) = Apart(lower[x..]);
            Average(upperLeft, upperRight, lowerLeft, lowerRight).CopyTo(half[(x / 2)..]);
        }
        for (; x < upper.Length; x += 2)
        {
            // The last pixel of an odd row is paired with itself.
            int right = Math.Min(x + 1, upper.Length - 1);
            half[x / 2] = Average(One(upper[x]), One(upper[right]), One(lower[x]), One(lower[right])).ToScalar();
        }

        static Vector128<uint> One(uint pixel) => Vector128.CreateScalar(pixel);
    }

    /// <summary>The left and the right pixels of four pairs.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static (Vector128<uint> Left, Vector128<uint> Right) Apart(ReadOnlySpan<uint> pixels)
    {
        Vector128<ulong> first = Vector128.Create(pixels).AsUInt64();
        Vector128<ulong> second = Vector128.Create(pixels[4..]).AsUInt64();
        return (Vector128.Narrow(first, second), Vector128.Narrow(first >> 32, second >> 32));
    }

    /// <summary>Every other channel at a time, so that each sum has room.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector128<uint> Average(Vector128<uint> a, Vector128<uint> b, Vector128<uint> c, Vector128<uint> d)
    {
        var mask = Vector128.Create(0x00FF00FFu);
        var rounding = Vector128.Create(0x00020002u);
        // At most 4 * 255 + 2 = 1022, which fits the 16 bits of each channel; the later mask drops
        // bits shifted in from the next one.
        Vector128<uint> even = (a & mask) + (b & mask) + (c & mask) + (d & mask) + rounding;
        Vector128<uint> odd = (a >> 8 & mask) + (b >> 8 & mask) + (c >> 8 & mask) + (d >> 8 & mask) + rounding;
        return even >> 2 & mask | (odd >> 2 & mask) << 8;
    }

    /// <summary>At the last row it stays.</summary>
    private void Advance()
    {
        if (_current + 1 < _inBatch)
            _current++;
        else if (_unread > 0)
            ReadBatch();
    }

    private void ReadBatch()
    {
        int rows = Math.Min(_rowsAtOnce, _unread);
        _pixels.Read(_batch.AsSpan(0, rows * _fullWidth));
        // Leaves the rows packed at the halved width, as Read expects them. The reader keeps its
        // own copy of the last full row, so overwriting it here is harmless.
        for (int done = 0; done < _halvings; done++)
            Halve(_batch, Halved(_fullWidth, done), Halved(rows, done), _batch);
        _unread -= rows;
        _inBatch = Halved(rows, _halvings);
        _current = 0;
    }
}
