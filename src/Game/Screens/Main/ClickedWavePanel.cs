namespace Marivos;

public sealed class ClickedWaveExecutor : UIExecutor
{
    public override EUILayer UILayer => EUILayer.overlay;
    public override Type PanelType => typeof(ClickedWavePanel);
    public override bool IsClosePanel => false;
    public override bool OnlyFloats => true;
}

/// <summary>Answers every press, wherever it is, with a ripple. When all ripples are busy, a press gets none.</summary>
public sealed class ClickedWavePanel : UIPanel
{
    private Pointer? _pointer;

    public ClickedWavePanel() => CatchesTaps = false;

    public required ClickedRound[] Ripples { get; init; }

    protected override void OnStart() => (_pointer = Get<Pointer>()).Pressed += OnPressed;

    protected override void OnDestroy() => _pointer?.Pressed -= OnPressed;

    private void OnPressed(Touch touch)
    {
        if (Array.Find(Ripples, ripple => !ripple.Active) is not { } free)
            return;
        SetAsLastSibling();
        free.SetAsLastSibling();
        free.WorldPlace = touch.Place;
        free.PlayAnima();
    }
}

/// <summary>Two rings, as where a pebble meets the water.</summary>
public sealed class ClickedRound : Box, IUpdate
{
    private const float Seconds = 0.45f;
    private const float InnerLag = 0.22f;

    private float _share;

    public required Box Outer { get; init; }
    public required Box Inner { get; init; }

    public void PlayAnima()
    {
        Active = true;
        _share = 0;
        Update(0);
    }

    public void Update(float deltaTime)
    {
        if (!Active)
            return;
        _share = MathF.Min(_share + deltaTime / Seconds, 1);
        Spread(Outer, _share);
        Spread(Inner, MathF.Max(_share - InnerLag, 0) / (1 - InnerLag));
        Active = _share < 1;
    }

    private static void Spread(Box ring, float share)
    {
        ring.Scale = Ease.OutCubic(share);
        ring.Alpha = 1 - share * share;
    }
}
