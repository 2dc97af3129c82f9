namespace Marivos;

/// <summary>Darkens all but the room that is being decorated, or the building that is on offer in a port.</summary>
public sealed class MarivosCover : Drawn, ITouched
{
    private const float Darkness = 0.6f;
    private const float Depth = -40;
    private const float Side = 400;

    private Action<bool>? _onCoverShow;

    public MarivosCover()
    {
        Width = Side;
        Height = Side;
        CatchesTaps = true;
        Active = false;
        Pass = Pass.Things;
    }

    /// <summary>The screen that has laid the cover listens here.</summary>
    public event Action? Clicked;

    public void Init()
    {
        Tint = Colour.Of(Vector3.Zero, Darkness);
        WorldZ = Depth;
    }

    public void Show(bool isShow)
    {
        Active = isShow;
        _onCoverShow?.Invoke(isShow);
    }

    public void ListenCoverShow(Action<bool> listener) => _onCoverShow += listener;

    public void RemoveCoverShow(Action<bool> listener) => _onCoverShow -= listener;

    public bool WantsPause => true;

    public void Touch(TouchPhase phase)
    {
        if (phase != TouchPhase.Click || Get<Pointer>().Target != this)
            return;
        if (Get<GlobalClickedUtils>().AllowClicked)
            Clicked?.Invoke();
    }

    protected override void Draw(Frame frame) => frame.Rectangle(InWorld, Spread.Corner, Spread.Size, Light);
}
