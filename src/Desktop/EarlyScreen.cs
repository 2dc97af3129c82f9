namespace Marivos.Desktop;

/// <summary>Stands in for the window while that opens, and keeps what is done to the atlas meanwhile.</summary>
internal sealed class EarlyScreen(int likelyWidth, int likelyHeight) : IScreen
{
    /// <summary>A weaker card does no harm: the loading screen never needs more of the atlas than every card has.</summary>
    private const int LikelyAtlasSize = 8192;

    private static readonly WindowPlace UsualMonitor = new(0, 0, 1920, 1080);

    private readonly Queue<Action<DesktopScreen>> _kept = [];
    private DesktopScreen? _window;

    public int Width => _window?.Width ?? likelyWidth;
    public int Height => _window?.Height ?? likelyHeight;
    public int AtlasSize => _window?.AtlasSize ?? LikelyAtlasSize;
    public bool HasCard => _window?.HasCard == true;

    /// <summary>
    /// Letters are painted for a size of window. Those of the loading screen are painted only once if it is that of the last sitting,
    /// or for a new player the first on a usual monitor.
    /// </summary>
    public static EarlyScreen AsLastTime(string? placeFile)
    {
        WindowPlace place = (placeFile == null ? null : WindowPlace.Stored(placeFile)) ?? default;
        bool sane = Math.Min(place.PixelsWide, place.PixelsHigh) > 0 && Math.Max(place.PixelsWide, place.PixelsHigh) <= LikelyAtlasSize;
        if (!sane)
            place = WindowPlace.FirstOn(UsualMonitor);
        return new EarlyScreen(place.PixelsWide, place.PixelsHigh);
    }

    public bool GrowAtlas(int width, int height) => _window?.GrowAtlas(width, height) ?? GrowLater(width, height);

    public void Write(int level, int x, int y, int width, int height, ReadOnlySpan<uint> rgba)
    {
        if (_window != null)
            _window.Write(level, x, y, width, height, rgba);
        else
            WriteLater(level, x, y, width, height, rgba.ToArray());
    }

    public void Show(Frame frame) => _window?.Show(frame);

    /// <summary>On the window's thread, while no other plays the game.</summary>
    public void HandTo(DesktopScreen window)
    {
        _window = window;
        while (_kept.TryDequeue(out Action<DesktopScreen>? kept))
            kept(window);
    }

    private bool GrowLater(int width, int height)
    {
        _kept.Enqueue(window => window.GrowAtlas(width, height));
        return true;
    }

    private void WriteLater(int level, int x, int y, int width, int height, uint[] rgba) =>
        _kept.Enqueue(window => window.Write(level, x, y, width, height, rgba));
}
