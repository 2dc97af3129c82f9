namespace Marivos;

/// <summary>Carries a widget in the scene and keeps it readable at every zoom. It sets its own scale: animate a node above it.</summary>
public sealed class Floating : Node, ILateUpdate
{
    private const float TrueAtSize = 5;
    private const float HoverGrowth = 0.08f;
    private const float HoverSeconds = 0.08f;
    private const float FadeSeconds = 0.15f;
    private const float FadedAlpha = 0.18f;
    private const float BetweenLooks = 0.1f;

    // A marker whose rim only touches a button stays as it is.
    private const float ShareThatCounts = 0.75f;

    // A marker that followed the zoom wholly would seem glued to the window, and crowd the ship from afar.
    private const float ShareOfZoom = 0.6f;

    private float _size = TrueAtSize;
    private float _zoom = 1;
    private float _hover;
    private long _lastLook = -1;
    private bool _underHud;
    private bool _ranked;

    public required Box Widget { get; init; }

    /// <summary>So many of the widget's units make one of the world, at a middling zoom.</summary>
    public required float Units { get; init; }

    protected override bool RestsWhileHidden => true;

    private Camera Camera => field ??= Get<Camera>();
    private Clock Clock => field ??= Get<Clock>();
    private MainUIExecutor Main => field ??= Get<MainUIExecutor>();

    public void ILateUpdate(float deltaTime)
    {
        if (!_ranked)
            Rank();
        _hover = Math.Clamp(_hover + (Widget is Button { Hovered: true } ? deltaTime : -deltaTime) / HoverSeconds, 0, 1);
        Fit();
        FadeUnderHud(deltaTime);
    }

    protected override void OnShown(bool shown)
    {
        _ranked = false;
        if (shown)
            Fit();
    }

    /// <summary>The parts of two markers of one depth would mingle where they overlap: the lower one comes a hair in front.</summary>
    private void Rank()
    {
        _ranked = true;
        Widget.Z = Vector2.Dot(WorldPlace, new Vector2(0.37f, 1)) * 2e-5;
    }

    /// <summary>Its sum would run into the numbers of the main screen.</summary>
    private void FadeUnderHud(float deltaTime)
    {
        // All markers look in the same frame, since the main screen is measured in each frame in which one does.
        long look = (long)(Clock.EngineTime / BetweenLooks);
        if (look != _lastLook)
        {
            _lastLook = look;
            _underHud = IsUnderHud();
        }
        Alpha = Math.Clamp(Alpha + (_underHud ? -deltaTime : deltaTime) / FadeSeconds, FadedAlpha, 1);
    }

    private bool IsUnderHud()
    {
        Vector2 middle = Camera.ToScreen(Widget.ToWorld(Widget.Centre));
        Vector2 corner = Camera.ToScreen(Widget.ToWorld(Widget.Centre + Widget.Extent / 2));
        return Main.Covers(middle, Vector2.Abs(corner - middle) * ShareThatCounts);
    }

    private void Fit()
    {
        if (_size != Camera.Size)
        {
            _size = Camera.Size;
            _zoom = MathF.Pow(Camera.Size / TrueAtSize, ShareOfZoom);
        }
        Scale = _zoom * (1 + _hover * HoverGrowth) / Units;
    }
}
