using System.Buffers;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Marivos.Engine;

/// <summary>
/// Makes a bitmap smaller by any share, from one stream into another with only a few rows in memory. It weighs pixels by a cubic curve,
/// which keeps edges crisper than their average would.
/// </summary>
internal sealed class Downscaler
{
    /// <summary>To each side, in pixels of the smaller bitmap.</summary>
    private const int Reach = 2;

    private const int BytesAtOnce = 32 << 10;

    private readonly float _share;

    /// <summary>So many pixels of a row or column go into one.</summary>
    private readonly int _taps;

    private Downscaler(float share)
    {
        _share = share;
        _taps = (int)MathF.Ceiling(2 * Reach / share);
    }

    /// <summary>Writes head and pixels. It hangs where it did, and may end up to a pixel further right and down.</summary>
    public static void Copy(in BitmapHead head, PixelReader pixels, float density, BinaryWriter into)
    {
        float share = head.Density > density ? density / head.Density : 1;
        BitmapHead smaller = head with
        {
            Width = (int)MathF.Ceiling(head.Width * share),
            Height = (int)MathF.Ceiling(head.Height * share),
            Origin = head.Origin * share,
            Density = MathF.Min(head.Density, density),
        };
        PictureFile.WriteHead(into, smaller, areDifferences: false);
        if (head.IsEmpty)
            return;
        var packed = new BufferedStream(into.BaseStream, BytesAtOnce);
        new Downscaler(share).CopyRows(head, pixels, smaller, packed);
        packed.Flush();
    }

    private static float Curve(float distance) =>
        MathF.Abs(distance) switch
        {
            < 1 and var near => (1.5f * near - 2.5f) * near * near + 1,
            < Reach and var far => ((2.5f - 0.5f * far) * far - 4) * far + 2,
            _ => 0,
        };

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector128<float> Unpack(uint pixel) =>
        Vector128.ConvertToSingle(Vector128.WidenLower(Vector128.WidenLower(Vector128.CreateScalar(pixel).AsByte())).AsInt32());

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint Pack(Vector128<float> colour)
    {
        Vector128<float> rounded = Vector128.ClampNative(colour + Vector128.Create(0.5f), default, Vector128.Create(255f));
        Vector128<uint> channels = Vector128.ConvertToInt32Native(rounded).AsUInt32();
        Vector128<ushort> shorts = Vector128.Narrow(channels, channels);
        return Vector128.Narrow(shorts, shorts).AsUInt32().ToScalar();
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Add(ReadOnlySpan<uint> row, float weight, Span<Vector128<float>> sums)
    {
        if (weight == 0)
            return;
        for (int x = 0; x < row.Length; x++)
            sums[x] += Unpack(row[x]) * weight;
    }

    /// <summary>Downwards first, and then along the row that this gives. Beyond an edge its pixels go on.</summary>
    private void CopyRows(in BitmapHead head, PixelReader pixels, in BitmapHead smaller, Stream into)
    {
        int width = head.Width;
        uint[] lastRows = ArrayPool<uint>.Shared.Rent(width * _taps);
        Vector128<float>[] sums = ArrayPool<Vector128<float>>.Shared.Rent(width);
        float[] across = ArrayPool<float>.Shared.Rent(smaller.Width * _taps);
        var down = new float[_taps];
        var row = new uint[smaller.Width];
        for (int x = 0; x < smaller.Width; x++)
            Weigh(x, across.AsSpan(x * _taps, _taps));
        int read = 0;
        for (int y = 0; y < smaller.Height; y++)
        {
            Weigh(y, down);
            sums.AsSpan(0, width).Clear();
            for (int tap = 0; tap < _taps; tap++)
            {
                int needed = Math.Clamp(First(y) + tap, 0, head.Height - 1);
                for (; read <= needed; read++)
                    pixels.Read(Row(read));
                Add(Row(needed), down[tap], sums);
            }
            ShrinkRow(sums.AsSpan(0, width), across, row);
            into.Write(MemoryMarshal.AsBytes(row.AsSpan()));
        }
        ArrayPool<uint>.Shared.Return(lastRows);
        ArrayPool<Vector128<float>>.Shared.Return(sums);
        ArrayPool<float>.Shared.Return(across);

        Span<uint> Row(int number) => lastRows.AsSpan(number % _taps * width, width);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void ShrinkRow(ReadOnlySpan<Vector128<float>> colours, ReadOnlySpan<float> weights, Span<uint> row)
    {
        for (int x = 0; x < row.Length; x++)
        {
            int first = First(x);
            Vector128<float> sum = default;
            for (int tap = 0; tap < _taps; tap++)
                sum += colours[Math.Clamp(first + tap, 0, colours.Length - 1)] * weights[x * _taps + tap];
            row[x] = Pack(sum);
        }
    }

    /// <summary>The first of the pixels that go into this one.</summary>
    private int First(int pixel) => (int)MathF.Floor((pixel + 0.5f - Reach) / _share + 0.5f);

    private void Weigh(int pixel, Span<float> weights)
    {
        float sum = 0;
        for (int tap = 0; tap < _taps; tap++)
        {
            weights[tap] = Curve((First(pixel) + tap + 0.5f) * _share - (pixel + 0.5f));
            sum += weights[tap];
        }
        foreach (ref float weight in weights)
            weight /= sum;
    }
}
