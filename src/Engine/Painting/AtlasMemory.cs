/*
 * Keeps the atlas in unmanaged memory, one block for each level, each level half as wide and high
 * as the one before. Grow must come before Write. It replaces the blocks, so pointers from Pixels
 * are void after a growth and after Dispose.
 */
using System.Runtime.InteropServices;

namespace Marivos.Engine;

/// <summary>The atlas in the memory of the process, each of its levels row by row. It only ever grows.</summary>
internal sealed unsafe class AtlasMemory : IDisposable
{
    /// <summary>In rows: who mixes neighbouring pixels may read a little beyond the first and the last one.</summary>
    private const int Rim = 2;

    /// <summary>
    /// Point to the start of the rim; Pixels skips it to reach row 0.
    /// </summary>
    private readonly uint*[] _levels = new uint*[Atlas.Levels];
    private int _width;
    private int _height;

    /// <summary>Changes with the pixels.</summary>
    public int Version { get; private set; }

    public bool IsEmpty => _width == 0;

    /// <summary>
    /// In pixels, not bytes: a width of 2048 gives 512 at level 2.
    /// </summary>
    public int Stride(int level) => _width >> level;

    public uint* Pixels(int level) => _levels[level] + Rim * Stride(level);

    /// <summary>False if there is no memory for it.</summary>
    public bool Grow(int width, int height)
    {
        if (width <= _width && height <= _height)
            return true;
        // Neither side shrinks: 1024 by 512 asked for 512 by 1024 becomes 1024 by 1024.
        width = Math.Max(width, _width);
        height = Math.Max(height, _height);
        uint*[] larger = new uint*[Atlas.Levels];
        try
        {
            for (int level = 0; level < Atlas.Levels; level++)
                larger[level] = (uint*)
                    NativeMemory.AllocZeroed((nuint)(width >> level) * (nuint)((height >> level) + 2 * Rim), sizeof(uint));
        }
        catch (OutOfMemoryException)
        {
            // Levels not reached are null, which Free accepts. The old atlas stays in use.
            Free(larger);
            Log.Warning($"There is no memory for an atlas of {width} by {height}; some pictures may be coarse");
            return false;
        }
        // Must come before the new size is set, since it finds the old rows by the old one.
        MoveTo(larger, width);
        _width = width;
        _height = height;
        return true;
    }

    /// <summary>
    /// Position and size count in pixels of this level and must lie within it; rgba holds the rows
    /// without gaps.
    /// </summary>
    public void Write(int level, int x, int y, int width, int height, ReadOnlySpan<uint> rgba)
    {
        Version++;
        for (int row = 0; row < height; row++)
            rgba.Slice(row * width, width).CopyTo(new Span<uint>(Pixels(level) + (nint)(y + row) * Stride(level) + x, width));
    }

    public void Dispose()
    {
        Free(_levels);
        _width = 0;
        _height = 0;
    }

    private static void Free(uint*[] levels)
    {
        for (int level = 0; level < levels.Length; level++)
        {
            NativeMemory.Free(levels[level]);
            levels[level] = null;
        }
    }

    private void MoveTo(uint*[] larger, int width)
    {
        for (int level = 0; level < Atlas.Levels; level++)
        {
            for (int row = 0; row < _height >> level; row++)
            {
                // Rows keep their number but start elsewhere, as the stride has changed.
                uint* from = Pixels(level) + (nint)row * Stride(level);
                uint* to = larger[level] + (nint)(row + Rim) * (width >> level);
                new Span<uint>(from, Stride(level)).CopyTo(new Span<uint>(to, Stride(level)));
            }
            NativeMemory.Free(_levels[level]);
            _levels[level] = larger[level];
        }
    }
}
