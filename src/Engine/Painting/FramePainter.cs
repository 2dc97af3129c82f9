/*
 * Turns a frame's sprites into pixels in a buffer that lives on from frame to frame. Paint first
 * cuts the sprites into patches on the calling thread and notes for each tile which patches touch
 * it and a print of them. Tiles found stale are then shared out among the crew, and the others
 * keep their old pixels. Atlas and patches are common to all workers, so they are filled before
 * the work is shared out.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Marivos.Engine;

/// <summary>
/// Paints frames on the processor, tile by tile on all its cores, and only those tiles that have changed. A driver that imitates a
/// graphics card takes four times as long. All that the shaders do is done here too, so change both.
/// </summary>
public sealed unsafe class FramePainter : IDisposable
{
    private const int CoarseShadowGrain = 4;

    private readonly AtlasMemory _atlas = new();
    private readonly Patches _patches = new();
    /// <summary>
    /// One for each worker, picked by its number, so that no two threads use the same one at once.
    /// </summary>
    private readonly TilePainter[] _painters;
    private readonly Crew _crew;
    private TileGrid _tiles = new(0, 0);
    private Grading _grading = new(0, 0);
    private FrameLook _look;
    private uint* _screen;

    public FramePainter()
    {
        _painters = [.. Enumerable.Range(0, Environment.ProcessorCount).Select(_ => new TilePainter(_atlas, _patches))];
        _crew = new Crew(_painters.Length, PaintTile);
    }

    /// <summary>Added up in a quarter of the pixels, for a weak machine.</summary>
    public bool CoarseShadows { get; set; }

    /// <inheritdoc cref="IScreen.GrowAtlas"/>
    public bool GrowAtlas(int width, int height) => _atlas.Grow(width, height);

    /// <inheritdoc cref="IScreen.Write"/>
    public void Write(int level, int x, int y, int width, int height, ReadOnlySpan<uint> rgba) =>
        _atlas.Write(level, x, y, width, height, rgba);

    /// <summary>Gives the pixels row by row from the upper left corner. They stay valid until the next frame.</summary>
    public ReadOnlySpan<uint> Paint(Frame frame, int width, int height)
    {
        // Compares with the look of the last frame, so it must precede the next assignment. At
        // first that look is 0 by 0.
        if (_look.Width != width || _look.Height != height)
            Resize(width, height);
        _look = LookOf(frame, width, height);
        _patches.Clear();
        // These change pixels without any sprite having changed, so they go into the starting
        // value of the tiles.
        _tiles.Clear(TileGrid.Mix((uint)_look.GetHashCode(), (uint)_atlas.Version));
        foreach (ref readonly Frame.Run run in frame.Runs)
            if (!_atlas.IsEmpty && (run.Pass != Pass.Light || _look.HasLamps))
                Place(frame.Sprites.Slice(run.Start, run.Count), run);
        // Share returns only when the last tile is done, so the span below is complete.
        _crew.Share(_tiles.FindStale());
        return new ReadOnlySpan<uint>(_screen, width * height);
    }

    public void Dispose()
    {
        // Only tells the threads to leave and does not wait for them, so Dispose must not overlap
        // with Paint.
        _crew.Dispose();
        Array.ForEach(_painters, painter => painter.Dispose());
        _atlas.Dispose();
        NativeMemory.Free(_screen);
        _screen = null;
    }

    private void Resize(int width, int height)
    {
        // Ends the life of the span that the last Paint returned.
        NativeMemory.Free(_screen);
        _screen = (uint*)NativeMemory.AllocZeroed((nuint)width * (nuint)height, sizeof(uint));
        _tiles = new TileGrid(width, height);
        _grading = new Grading(width, height);
    }

    private FrameLook LookOf(Frame frame, int width, int height)
    {
        bool hasLamps = false;
        foreach (ref readonly Frame.Run run in frame.Runs)
            hasLamps |= run.Pass == Pass.Light;
        // HasWorld looks at the first run only, so it relies on world passes coming before the
        // others; a frame without runs has none. At noon lamps are left out even if there are
        // light runs.
        return new FrameLook(width, height, frame.Background, frame.AmbientLight.Ambient)
        {
            ShadowGrain = CoarseShadows ? CoarseShadowGrain : FrameLook.FinestShadowGrain,
            HasWorld = frame.Runs is [{ Pass: < Pass.Marks }, ..],
            HasLamps = hasLamps && frame.AmbientLight != AmbientLight.Noon,
        };
    }

    /// <summary>Tells each tile what it sees of a run.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private void Place(ReadOnlySpan<Sprite> sprites, in Frame.Run run)
    {
        int grain = _look.GrainOf(run.Pass);
        int rim = grain > 1 ? TilePainter.Rim : 0;
        // Pixels of the pass for one unit of the view: 1920 pixels over a view 16 wide give 120,
        // and 60 at a grain of 2.
        Vector2 scale = new Vector2(_look.Width / run.View.Width, _look.Height / run.View.Height) / grain;
        PixelRect window =
            run.Clip == Clip.None ? new PixelRect(0, 0, _look.Width / grain, _look.Height / grain).Widened(rim) : PixelsOf(run.Clip);
        // Holds what the sprites of a run share, so that a moved view alters the print of each.
        ulong printOfRun = (uint)(run.View, run.Clip, run.Pass, run.Raised).GetHashCode();
        foreach (ref readonly Sprite sprite in sprites)
        {
            int first = _patches.Count;
            _patches.Add(sprite, run, scale, window);
            // No patch was added, so no tile needs to hear of this sprite.
            if (first == _patches.Count)
                continue;
            ulong print = TileGrid.Print(sprite, printOfRun);
            // Bounds count in pixels of the pass, and so does the rim. Widening must come before
            // enlarging, or the rim would shrink to so many screen pixels.
            for (int i = first; i < _patches.Count; i++)
                _tiles.Add(i, _patches[i].Bounds.Widened(rim).Enlarged(grain), print);
        }
    }

    /// <summary>
    /// Clips count upwards and rows downwards, so top and bottom change places: at a height of
    /// 1080, a clip from 100 to 300 covers rows 780 to 980. Clamping keeps it on the screen.
    /// </summary>
    private PixelRect PixelsOf(Clip clip)
    {
        var screen = new Vector2(_look.Width, _look.Height);
        Vector2 least = Vector2.Round(Vector2.Clamp(clip.Least, default, screen));
        Vector2 most = Vector2.Round(Vector2.Clamp(clip.Most, default, screen));
        return new PixelRect((int)least.X, _look.Height - (int)most.Y, (int)most.X, _look.Height - (int)least.Y);
    }

    /// <summary>
    /// Runs on several threads at once. The number is a place in the list of stale tiles, not a
    /// tile, and the crew hands out each once, so workers paint different tiles of the screen
    /// without a lock.
    /// </summary>
    private void PaintTile(int worker, int number)
    {
        int tile = _tiles.Stale[number];
        (int left, int top) = _tiles.Corner(tile);
        _painters[worker].Paint(_look, _grading, _tiles.PatchesOf(tile), left, top, _screen);
    }
}
