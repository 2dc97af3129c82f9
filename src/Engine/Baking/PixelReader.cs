using System.Buffers;
using System.Runtime.InteropServices;

namespace Marivos.Engine;

/// <summary>The pixels of a bitmap, from memory or out of a file, some whole rows at a time.</summary>
/// <param name="areDifferences">They were told by a <see cref="PixelPredictor"/>.</param>
internal sealed class PixelReader(Stream stream, int width, bool areDifferences = false) : IDisposable
{
    private uint[]? _above;

    public void Read(Span<uint> rows)
    {
        stream.ReadExactly(MemoryMarshal.AsBytes(rows));
        if (!areDifferences || rows.IsEmpty)
            return;
        _above ??= FirstRowsAbove();
        PixelPredictor.Restore(rows, width, _above);
        rows[^width..].CopyTo(_above);
    }

    public void Dispose()
    {
        if (_above != null)
            ArrayPool<uint>.Shared.Return(_above);
        _above = null;
    }

    private uint[] FirstRowsAbove()
    {
        uint[] clear = ArrayPool<uint>.Shared.Rent(width);
        clear.AsSpan(0, width).Clear();
        return clear;
    }
}
