using System.Runtime.InteropServices;

namespace Marivos.Engine;

/// <summary>
/// A bitmap made ready for the atlas: with its smaller copies, and with its outermost pixels repeated into a margin, so
/// that neighbours in the atlas never bleed in and floor tiles meet without a seam.
/// </summary>
internal sealed class Sheet
{
    public const int Margin = Atlas.Step / 2;

    private readonly uint[][] _levels = new uint[Atlas.Levels][];
    private int _written;

    /// <param name="largest">A bitmap that would be wider or higher than this is halved until it is not.</param>
    public Sheet(Bitmap bitmap, int largest, int halvings = 0)
    {
        var size = new Vector2(bitmap.Width, bitmap.Height);
        Size = size / bitmap.Density;
        Edges = bitmap.Edges;
        Pivot = new Vector2(bitmap.Origin.X / size.X, 1 - bitmap.Origin.Y / size.Y);
        Reach = Vector2.Max(Vector2.Abs(bitmap.Origin), Vector2.Abs(size - bitmap.Origin)).Length() / bitmap.Density;
        int width = bitmap.Width;
        int height = bitmap.Height;
        int shadowHalvings = halvings;
        ReadOnlySpan<uint> pixels = MemoryMarshal.Cast<byte, uint>(bitmap.Pixels);
        if (pixels.IsEmpty)
        {
            pixels = new uint[1];
            width = 1;
            height = 1;
            Pivot = default;
        }
        while (halvings-- > 0 || Padded(Math.Max(width, height)) > largest)
        {
            pixels = Halve(pixels, width, height);
            width = (width + 1) / 2;
            height = (height + 1) / 2;
            Edges = new Edges(Edges.Left / 2, Edges.Top / 2, Edges.Right / 2, Edges.Bottom / 2);
        }
        InnerWidth = width;
        InnerHeight = height;
        Width = Padded(width);
        Height = Padded(height);
        _levels[0] = Pad(pixels);
        for (int level = 1; level < Atlas.Levels; level++)
            _levels[level] = Halve(_levels[level - 1], Width >> level - 1, Height >> level - 1);
        Shadow = bitmap.Shadow == null ? null : new Sheet(bitmap.Shadow, largest, shadowHalvings);
    }

    public int Width { get; }
    public int Height { get; }
    public int InnerWidth { get; }
    public int InnerHeight { get; }
    public Vector2 Size { get; }
    public Vector2 Pivot { get; }
    public float Reach { get; }
    public Edges Edges { get; }
    public Sheet? Shadow { get; }

    public long Bytes => Width * Height * 4L + (Shadow?.Bytes ?? 0);

    /// <summary>Writes as many rows as the budget of bytes allows and takes them off it. True when all are written.</summary>
    public bool Write(IScreen screen, Atlas.Plot plot, ref long budget)
    {
        if (_written == Height || budget <= 0)
            return _written == Height;
        int rows = (int)Math.Min(Height - _written, (budget / (Width * 4 * Atlas.Step) + 1) * Atlas.Step);
        for (int level = 0; level < Atlas.Levels; level++)
        {
            int width = Width >> level;
            int first = _written >> level;
            int height = rows >> level;
            ReadOnlyMemory<uint> strip = _levels[level].AsMemory(first * width, height * width);
            screen.Write(level, plot.X >> level, (plot.Y >> level) + first, width, height, strip);
        }
        budget -= rows * Width * 4L;
        _written += rows;
        return _written == Height;
    }

    private static int Padded(int length) => (length + Margin * 2 + Atlas.Step - 1) / Atlas.Step * Atlas.Step;

    private uint[] Pad(ReadOnlySpan<uint> pixels)
    {
        uint[] padded = GC.AllocateUninitializedArray<uint>(Width * Height);
        for (int y = 0; y < Height; y++)
        {
            ReadOnlySpan<uint> from = pixels.Slice(Math.Clamp(y - Margin, 0, InnerHeight - 1) * InnerWidth, InnerWidth);
            Span<uint> to = padded.AsSpan(y * Width, Width);
            to[..Margin].Fill(from[0]);
            from.CopyTo(to[Margin..]);
            to[(Margin + InnerWidth)..].Fill(from[^1]);
        }
        return padded;
    }

    /// <summary>Averages each two by two pixels, two channels at a time. Right because colours are multiplied through.</summary>
    private static uint[] Halve(ReadOnlySpan<uint> pixels, int width, int height)
    {
        const uint Even = 0x00FF00FF;
        const uint Rounding = 0x00020002;
        uint[] half = GC.AllocateUninitializedArray<uint>((width + 1) / 2 * ((height + 1) / 2));
        for (int y = 0, i = 0; y < height; y += 2)
        {
            ReadOnlySpan<uint> upper = pixels.Slice(y * width, width);
            ReadOnlySpan<uint> lower = pixels.Slice(Math.Min(y + 1, height - 1) * width, width);
            for (int x = 0; x < width; x += 2)
            {
                int next = Math.Min(x + 1, width - 1);
                uint a = upper[x];
                uint b = upper[next];
                uint c = lower[x];
                uint d = lower[next];
                uint even = (a & Even) + (b & Even) + (c & Even) + (d & Even) + Rounding;
                uint odd = (a >> 8 & Even) + (b >> 8 & Even) + (c >> 8 & Even) + (d >> 8 & Even) + Rounding;
                half[i++] = even >> 2 & Even | (odd >> 2 & Even) << 8;
            }
        }
        return half;
    }
}
