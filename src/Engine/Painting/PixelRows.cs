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
    private const int One = 1 << Fraction;

    /// <summary>What lies so little aslant is read as if eight pixels lay level: none is wrong by more than an eighth.</summary>
    private const int MostLean = One / 32;

    private static readonly Vector256<ushort> Even = Vector256.Create((ushort)0xFF);
    private static readonly Vector256<ushort> Half = Vector256.Create((ushort)0x80);

    /// <summary>Reads a row of a picture, each pixel mixed of its four neighbours.</summary>
    /// <param name="texel">Where in the atlas the first pixel lies.</param>
    /// <param name="across">How far the others are from there.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Read(uint* row, int count, uint* atlas, int stride, Vector2 texel, Vector2 across)
    {
        int x = (int)(texel.X * One);
        int y = (int)(texel.Y * One);
        int stepX = (int)(across.X * One);
        int stepY = (int)(across.Y * One);
        // An old processor, which has to do without such wide registers, is faster with one pixel at a time.
        if (!Vector256.IsHardwareAccelerated || stepX is > 2 * One or < -2 * One || stepY is > MostLean or < -MostLean)
        {
            ReadAslant(row, count, atlas, stride, x, y, stepX, stepY);
            return;
        }
        Vector256<int> ways = Vector256.Create(0, 1, 2, 3, 4, 5, 6, 7) * stepX;
        Vector256<int> waysOfFour = Vector256.Create(0, 1, 2, 3, 0, 1, 2, 3) * stepX;
        y += AtATime / 2 * stepY;
        for (int i = 0; i < count; i += AtATime)
        {
            uint* upper = atlas + (nint)(y >> Fraction) * stride;
            Vector256<ushort> down = Share(Vector256.Create(y));
            Vector256<uint> some = ReadFour(upper, stride, down, x, stepX, waysOfFour);
            Vector256<uint> others = ReadFour(upper, stride, down, x + 4 * stepX, stepX, waysOfFour);
            Vector256<uint> left = Vector256.Create(some.GetLower(), others.GetLower());
            Vector256<uint> right = Vector256.Create(some.GetUpper(), others.GetUpper());
            Vector256.Store(Between(left, right, Share(Vector256.Create(x) + ways)), row + i);
            x += AtATime * stepX;
            y += AtATime * stepY;
        }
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
            Vector256.Store(Times(CoverOf(Vector256.Load(row + i).AsByte()), wash).AsUInt32(), row + i);
    }

    /// <summary>The tint, of which each part reaches up to 255, changes from pixel to pixel.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Blend(uint* row, int count, Vector4 tint, Vector4 across)
    {
        Vector256<float> pixel = Vector256.Create(0f, 1, 2, 3, 4, 5, 6, 7);
        for (int i = 0; i < count; i += AtATime)
        {
            Vector256<uint> factors =
                ByteAlong(pixel, tint.X, across.X)
                | ByteAlong(pixel, tint.Y, across.Y) << 8
                | ByteAlong(pixel, tint.Z, across.Z) << 16
                | ByteAlong(pixel, tint.W, across.W) << 24;
            Vector256.Store(Times(Vector256.Load(row + i).AsByte(), factors.AsByte()).AsUInt32(), row + i);
            pixel += Vector256.Create((float)AtATime);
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
            Vector256<byte> open = ~CoverOf(pixels);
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
            Vector256<byte> open = ~CoverOf(there);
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

    /// <summary>Rounded up.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Halve(uint* row, int count)
    {
        for (int i = 0; i < count; i += AtATime)
        {
            Vector256<uint> pixels = Vector256.Load(row + i);
            Vector256<uint> odd = pixels & Vector256.Create(0x01010101u);
            Vector256.Store((pixels >> 1 & Vector256.Create(0x7F7F7F7Fu)) + odd, row + i);
        }
    }

    /// <summary>Rounded up, and as one of the colours: that which lies so many bits from red.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void KeepHalfTheCover(uint* row, int count, int shift)
    {
        for (int i = 0; i < count; i += AtATime)
        {
            Vector256<uint> cover = Vector256.Load(row + i) >> 24;
            Vector256.Store(cover + Vector256<uint>.One >> 1 << shift, row + i);
        }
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

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<uint> ByteAlong(Vector256<float> pixel, float first, float step)
    {
        Vector256<float> value = pixel * step + Vector256.Create(first + 0.5f);
        return Vector256.ConvertToInt32Native(Vector256.Max(value, Vector256<float>.Zero)).AsUInt32();
    }

    /// <summary>The left neighbours of four pixels, and behind them the right ones, of two rows in one.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<uint> ReadFour(uint* upper, int stride, Vector256<ushort> down, int x, int step, Vector256<int> ways)
    {
        int first = Math.Min(x, x + 3 * step) >> Fraction;
        Vector256<uint> eight = Between(Vector256.Load(upper + first), Vector256.Load(upper + stride + first), down);
        Vector256<int> neighbours = (Vector256.Create(x) + ways >> Fraction) + Vector256.Create(0, 0, 0, 0, 1, 1, 1, 1);
        return Vector256.ShuffleNative(eight, (neighbours - Vector256.Create(first)).AsUInt32());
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

    /// <summary>Of each pixel, for all its colours.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<byte> CoverOf(Vector256<byte> pixels)
    {
        Vector256<uint> cover = pixels.AsUInt32() >> 24;
        cover |= cover << 8;
        return (cover | cover << 16).AsByte();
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
