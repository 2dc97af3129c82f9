using Raylib_cs;

namespace Marivos.Desktop;

/// <summary>The display that the window lies on, and the pace of its frames.</summary>
internal sealed class DesktopGraphics : IGraphics
{
    private const int FramesWithoutFocus = 30;

    /// <summary>Where the processor fills the pixels, which somebody else needs now.</summary>
    private const int FramesWithoutFocusInSoftware = 15;

    /// <summary>For a display that tells no rate, as virtual ones do.</summary>
    private const int UsualRefreshRate = 60;

    private readonly Queue<Action> _waiting = [];
    private DesktopScreen? _window;
    private int _frameRate;

    public Resolution Display
    {
        get
        {
            int monitor = Raylib.GetCurrentMonitor();
            int rate = Raylib.GetMonitorRefreshRate(monitor);
            return new Resolution(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor), rate > 0 ? rate : UsualRefreshRate);
        }
    }

    public int QualityLevel
    {
        get => Renderer.CoarseShadows ? IGraphics.PlainQuality : IGraphics.FullQuality;
        set => Renderer.CoarseShadows = value == IGraphics.PlainQuality;
    }

    public int TargetFrameRate { get; set; } = UsualRefreshRate;

    private IRenderer Renderer => _window!.Renderer;

    /// <summary>On the window's thread, while no other plays the game.</summary>
    public void Open(DesktopScreen window)
    {
        _window = window;
        while (_waiting.TryDequeue(out Action? act))
            act();
    }

    public void WhenOpen(Action act)
    {
        if (_window == null)
            _waiting.Enqueue(act);
        else
            act();
    }

    /// <summary>Before each frame. The game's time is read from the clock, so it is the same at any pace.</summary>
    public void Pace(bool unfocused)
    {
        int withoutFocus = _window!.HasCard ? FramesWithoutFocus : FramesWithoutFocusInSoftware;
        int rate = unfocused ? Math.Min(TargetFrameRate, withoutFocus) : TargetFrameRate;
        if (rate == _frameRate)
            return;
        _frameRate = rate;
        Raylib.SetTargetFPS(rate);
    }

    public void WarmUpShaders() => Renderer.WarmUp();

    public float TimeCopy(int side) => (float)Renderer.TimeCopy(side).TotalSeconds;

    /// <summary>Never granted: the display is shared with other programs, and the player chooses the window's size.</summary>
    public void AskForResolution(int width, int height) { }
}
