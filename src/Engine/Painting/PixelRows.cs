using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Marivos.Engine;

/// <summary>
/// What is done to a row of pixels, eight at a time: a row may be read and written up to seven pixels beyond its end. All of it is
/// compiled at once as well as can be, since nothing else runs as often.
/// </summary>
internal static unsafe class PixelRows
{
    public const int AtATime = 8;

    private const int Fraction = 16;

    private static readonly Vector256<ushort> Even = Vector256.Create((ushort)0xFF);
    private static readonly Vector256<ushort> Half = Vector256.Create((ushort)0x80);
    private static readonly Vector256<byte> CoverOfEach = Vector256.CreateSequence((byte)0, (byte)1) | Vector256.Create((byte)3);

    /// <summary>Reads a row of a picture that stands upright, each pixel mixed of its four neighbours.</summary>
    /// <param name="texel">Where in the atlas the first pixel lies.</param>
    /// <param name="mixed">Takes the two rows of the atlas that are seen, as one.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Read(uint* row, int count, uint* atlas, int stride, Vector2 texel, float across, Span<uint> mixed)
    {
        int step = (int)(across * (1 << Fraction));
        int x = (int)(texel.X * (1 << Fraction));
        int y = (int)(texel.Y * (1 << Fraction));
        int last = (count - 1 | AtATime - 1) * step;
        int first = x + Math.Min(0, last) >> Fraction;
        int length = (x + Math.Max(0, last) >> Fraction) - first + 2;
        uint* upper = atlas + (nint)(y >> Fraction) * stride + first;
        x -= first << Fraction;
        if (length > mixed.Length - AtATime)
        {
            ReadAslant(row, count, upper, stride, x, y & (1 << Fraction) - 1, step, 0);
            return;
        }
        fixed (uint* both = mixed)
        {
            Vector256<ushort> down = Share(Vector256.Create(y));
            for (int i = 0; i < length; i += AtATime)
                Vector256.Store(Between(Vector256.Load(upper + i), Vector256.Load(upper + stride + i), down), both + i);
            Vector256<int> way = Vector256.Create(x) + Vector256.Create(0, 1, 2, 3, 4, 5, 6, 7) * step;
            for (int i = 0; i < count; i += AtATime)
            {
                uint* a = both + (x >> Fraction);
                uint* b = both + (x + step >> Fraction);
                uint* c = both + (x + 2 * step >> Fraction);
                uint* d = both + (x + 3 * step >> Fraction);
                uint* e = both + (x + 4 * step >> Fraction);
                uint* f = both + (x + 5 * step >> Fraction);
                uint* g = both + (x + 6 * step >> Fraction);
                uint* h = both + (x + 7 * step >> Fraction);
                Vector256<uint> left = Vector256.Create(*a, *b, *c, *d, *e, *f, *g, *h);
                Vector256<uint> right = Vector256.Create(a[1], b[1], c[1], d[1], e[1], f[1], g[1], h[1]);
                Vector256.Store(Between(left, right, Share(way)), row + i);
                x += AtATime * step;
                way += Vector256.Create(AtATime * step);
            }
        }
    }

    /// <summary>The same for a picture that lies aslant.</summary>
    public static void ReadAslant(uint* row, int count, uint* atlas, int stride, Vector2 texel, Vector2 across)
    {
        const float Parts = 1 << Fraction;
        ReadAslant(
            row,
            count,
            atlas,
            stride,
            (int)(texel.X * Parts),
            (int)(texel.Y * Parts),
            (int)(across.X * Parts),
            (int)(across.Y * Parts)
        );
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Tint(uint* row, int count, Colour tint)
    {
        Vector256<byte> factors = Vector256.Create(tint.Bits).AsByte();
        for (int i = 0; i < count; i += AtATime)
            Vector256.Store(Times(Vector256.Load(row + i).AsByte(), factors).AsUInt32(), row + i);
    }

    /// <summary>Paints with another colour as far as the pixels cover.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Wash(uint* row, int count, Colour colour)
    {
        Vector256<byte> wash = Vector256.Create(colour.Bits).AsByte();
        for (int i = 0; i < count; i += AtATime)
            Vector256.Store(Times(Vector256.Shuffle(Vector256.Load(row + i).AsByte(), CoverOfEach), wash).AsUInt32(), row + i);
    }

    /// <summary>The tint, of which each part reaches up to 255, changes from pixel to pixel.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Blend(uint* row, int count, Vector4 tint, Vector4 across)
    {
        Vector128<float> now = tint.AsVector128() + Vector128.Create(0.5f);
        Vector128<float> step = across.AsVector128();
        for (int i = 0; i < count; i++)
        {
            Vector128<int> whole = Vector128.ConvertToInt32(now);
            Vector128<ushort> factors = Vector128.Narrow(whole, whole).AsUInt16();
            Vector128<ushort> product = Vector128.WidenLower(Vector128.CreateScalarUnsafe(row[i]).AsByte()) * factors;
            product += Vector128.Create((ushort)0x80);
            product = (product + (product >> 8)) >> 8;
            row[i] = Vector128.Narrow(product, product).AsUInt32().ToScalar();
            now += step;
        }
    }

    /// <summary>Paints over what lies there as far as the new pixels cover it.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void PutOver(uint* below, uint* row, int count)
    {
        for (int i = 0; i < count; i += AtATime)
        {
            Vector256<byte> pixels = Vector256.Load(row + i).AsByte();
            if (pixels == Vector256<byte>.Zero)
                continue;
            Vector256<byte> open = ~Vector256.Shuffle(pixels, CoverOfEach);
            if (open != Vector256<byte>.Zero)
                pixels = Vector256.AddSaturate(pixels, Times(Vector256.Load(below + i).AsByte(), open));
            Vector256.Store(pixels.AsUInt32(), below + i);
        }
    }

    /// <summary>Paints under what lies there as far as that leaves it open.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void PutUnder(uint* above, uint* row, int count)
    {
        for (int i = 0; i < count; i += AtATime)
        {
            Vector256<byte> there = Vector256.Load(above + i).AsByte();
            Vector256<byte> open = ~Vector256.Shuffle(there, CoverOfEach);
            if (open == Vector256<byte>.Zero)
                continue;
            Vector256<byte> seen = Times(Vector256.Load(row + i).AsByte(), open);
            Vector256.Store(Vector256.AddSaturate(there, seen).AsUInt32(), above + i);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Add(uint* below, uint* row, int count)
    {
        for (int i = 0; i < count; i += AtATime)
        {
            Vector256<byte> sum = Vector256.AddSaturate(Vector256.Load(below + i).AsByte(), Vector256.Load(row + i).AsByte());
            Vector256.Store(sum.AsUInt32(), below + i);
        }
    }

    /// <summary>Adds light to each colour as far as it is not bright already.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Brighten(uint* below, uint* row, int count)
    {
        for (int i = 0; i < count; i += AtATime)
        {
            Vector256<byte> light = Vector256.Load(row + i).AsByte();
            Vector256<byte> sum = Vector256.AddSaturate(light, Times(Vector256.Load(below + i).AsByte(), ~light));
            Vector256.Store(sum.AsUInt32(), below + i);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Multiply(uint* below, uint* factors, int count)
    {
        for (int i = 0; i < count; i += AtATime)
        {
            Vector256<byte> product = Times(Vector256.Load(below + i).AsByte(), Vector256.Load(factors + i).AsByte());
            Vector256.Store(product.AsUInt32(), below + i);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Halve(uint* row, int count)
    {
        for (int i = 0; i < count; i += AtATime)
            Vector256.Store(Vector256.Load(row + i) >> 1 & Vector256.Create(0x7F7F7F7Fu), row + i);
    }

    /// <summary>As one of the colours: that which lies so many bits from red.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void KeepHalfTheCover(uint* row, int count, int shift)
    {
        const int HalfOfCover = 25;
        for (int i = 0; i < count; i += AtATime)
            Vector256.Store(Vector256.Load(row + i) >> HalfOfCover << shift, row + i);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void ReadAslant(uint* row, int count, uint* atlas, int stride, int x, int y, int stepX, int stepY)
    {
        for (int i = 0; i < count; i++)
        {
            uint* at = atlas + (nint)(y >> Fraction) * stride + (x >> Fraction);
            Vector128<ushort> upper = Vector128.WidenLower(Vector128.CreateScalarUnsafe(*(ulong*)at).AsByte());
            Vector128<ushort> lower = Vector128.WidenLower(Vector128.CreateScalarUnsafe(*(ulong*)(at + stride)).AsByte());
            var half = Vector128.Create((ushort)0x80);
            var down = Vector128.Create((ushort)(y >> Fraction - 8 & 0xFF));
            Vector128<ushort> both = ((upper << 8) + (lower - upper) * down + half) >> 8;
            Vector128<ushort> right = Vector128.Shuffle(both.AsUInt64(), Vector128.Create(1ul, 0)).AsUInt16();
            var across = Vector128.Create((ushort)(x >> Fraction - 8 & 0xFF));
            both = ((both << 8) + (right - both) * across + half) >> 8;
            row[i] = Vector128.Narrow(both, both).AsUInt32().ToScalar();
            x += stepX;
            y += stepY;
        }
    }

    /// <summary>How far the way goes beyond a pixel, in 256th parts, for both halves of each.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<ushort> Share(Vector256<int> way)
    {
        Vector256<uint> share = way.AsUInt32() >> Fraction - 8 & Vector256.Create(0xFFu);
        return (share | share << 16).AsUInt16();
    }

    /// <summary>Every second byte by itself, so that none has to be widened.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<uint> Between(Vector256<uint> from, Vector256<uint> to, Vector256<ushort> share)
    {
        Vector256<ushort> even = from.AsUInt16() & Even;
        Vector256<ushort> odd = from.AsUInt16() >> 8;
        Vector256<ushort> evenWay = (to.AsUInt16() & Even) - even;
        Vector256<ushort> oddWay = (to.AsUInt16() >> 8) - odd;
        even = ((even << 8) + evenWay * share + Half) >> 8;
        odd = (odd << 8) + oddWay * share + Half & ~Even;
        return (even | odd).AsUInt32();
    }

    /// <summary>Of 255ths, rounded.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<byte> Times(Vector256<byte> a, Vector256<byte> b)
    {
        Vector256<ushort> even = (a.AsUInt16() & Even) * (b.AsUInt16() & Even) + Half;
        Vector256<ushort> odd = (a.AsUInt16() >> 8) * (b.AsUInt16() >> 8) + Half;
        even = (even + (even >> 8)) >> 8;
        odd = odd + (odd >> 8) & ~Even;
        return (even | odd).AsByte();
    }
}
