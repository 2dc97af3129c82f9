namespace Marivos.Desktop;

/// <summary>Stands in for the window while that opens, and keeps what is written to the atlas meanwhile.</summary>
internal sealed class EarlyScreen(int likelyWidth, int likelyHeight) : IScreen
{
    private readonly Queue<(int Level, int X, int Y, int Width, int Height, ReadOnlyMemory<uint> Rgba)> _kept = [];
    private DesktopScreen? _window;

    public int Width => _window?.Width ?? likelyWidth;
    public int Height => _window?.Height ?? likelyHeight;
    public int AtlasSize => AtlasTexture.Size;

    public void Write(int level, int x, int y, int width, int height, ReadOnlyMemory<uint> rgba)
    {
        if (_window == null)
            _kept.Enqueue((level, x, y, width, height, rgba));
        else
            _window.Write(level, x, y, width, height, rgba);
    }

    public void Show(Frame frame) => _window?.Show(frame);

    /// <summary>On the window's thread, while no other plays the game.</summary>
    public void HandTo(DesktopScreen window)
    {
        _window = window;
        while (_kept.TryDequeue(out var kept))
            window.Write(kept.Level, kept.X, kept.Y, kept.Width, kept.Height, kept.Rgba);
    }
}
