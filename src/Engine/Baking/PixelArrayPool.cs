using System.Buffers;

namespace Marivos.Engine;

/// <summary>The arrays through which pictures reach the atlas. It keeps many short ones, and of the long ones a few: 10 MB or so.</summary>
internal sealed class PixelArrayPool : ArrayPool<uint>
{
    /// <summary>Enough for a hand or a head, hundreds of which come at once.</summary>
    private const int LongestShort = 4 << 10;
    private const int LongestUsual = 16 << 10;
    private const int LongestKept = 256 << 10;

    private readonly ArrayPool<uint> _short = Create(LongestShort, maxArraysPerBucket: 512);
    private readonly ArrayPool<uint> _usual = Create(LongestUsual, maxArraysPerBucket: 96);
    private readonly ArrayPool<uint> _long = Create(LongestKept, maxArraysPerBucket: 4);

    public override uint[] Rent(int minimumLength) => PoolFor(minimumLength).Rent(minimumLength);

    public override void Return(uint[] array, bool clearArray = false) => PoolFor(array.Length).Return(array, clearArray);

    private ArrayPool<uint> PoolFor(int length) =>
        length <= LongestShort ? _short
        : length <= LongestUsual ? _usual
        : _long;
}
