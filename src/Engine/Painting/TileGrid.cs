using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Marivos.Engine;

/// <summary>Which patches touch which tile of the screen. A tile that looks as in the frame before is not painted again.</summary>
internal sealed class TileGrid
{
    private const int PatchesAtFirst = 64;
    private const ulong Mixer = 0x9E3779B97F4A7C15;

    private readonly int _across;
    private readonly Tile[] _tiles;
    private readonly int[] _stale;

    private struct Tile
    {
        public int[] Patches;
        public int Count;

        /// <summary>Of all that makes its pixels: equal prints, equal pixels.</summary>
        public ulong Print;
        public ulong Painted;
    }

    public TileGrid(int width, int height)
    {
        _across = (width + TilePainter.Width - 1) / TilePainter.Width;
        int down = (height + TilePainter.Height - 1) / TilePainter.Height;
        _tiles = new Tile[_across * down];
        _stale = new int[_tiles.Length];
        foreach (ref Tile tile in _tiles.AsSpan())
            tile.Patches = new int[PatchesAtFirst];
    }

    /// <summary>Those found last.</summary>
    public ReadOnlySpan<int> Stale => _stale;

    public static ulong Print(in Sprite sprite, ulong with)
    {
        ulong print = with;
        foreach (ulong part in MemoryMarshal.Cast<Sprite, ulong>(new ReadOnlySpan<Sprite>(in sprite)))
            print = Mix(print, part);
        return print;
    }

    public static ulong Mix(ulong print, ulong with)
    {
        ulong mixed = (print ^ with) * Mixer;
        return mixed ^ mixed >> 32;
    }

    public void Clear(ulong print)
    {
        foreach (ref Tile tile in _tiles.AsSpan())
        {
            tile.Count = 0;
            tile.Print = print;
        }
    }

    /// <summary>In the order in which they are painted.</summary>
    /// <param name="area">Pixels of the screen.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Add(int patch, in PixelRect area, ulong print)
    {
        int right = Math.Min(_across - 1, (area.Right - 1) / TilePainter.Width);
        int bottom = Math.Min(_tiles.Length / _across - 1, (area.Bottom - 1) / TilePainter.Height);
        for (int row = Math.Max(0, area.Top) / TilePainter.Height; row <= bottom; row++)
        for (int column = Math.Max(0, area.Left) / TilePainter.Width; column <= right; column++)
        {
            ref Tile tile = ref _tiles[row * _across + column];
            if (tile.Count == tile.Patches.Length)
                Array.Resize(ref tile.Patches, tile.Count * 2);
            tile.Patches[tile.Count++] = patch;
            tile.Print = Mix(tile.Print, print);
        }
    }

    /// <summary>Looks for the tiles that must be painted, and tells how many. From now on they count as painted.</summary>
    public int FindStale()
    {
        int count = 0;
        for (int i = 0; i < _tiles.Length; i++)
        {
            if (_tiles[i].Print == _tiles[i].Painted)
                continue;
            _tiles[i].Painted = _tiles[i].Print;
            _stale[count++] = i;
        }
        return count;
    }

    public (int Left, int Top) Corner(int tile) => (tile % _across * TilePainter.Width, tile / _across * TilePainter.Height);

    public ReadOnlySpan<int> PatchesOf(int tile) => _tiles[tile].Patches.AsSpan(0, _tiles[tile].Count);
}
