using BindingFlags = System.Reflection.BindingFlags;

namespace Marivos.Tests;

/// <summary>A page of the gallery, watched frame by frame at sixty a second.</summary>
internal sealed class WatchedPage : IDisposable
{
    public const float Frame = 1 / 60f;

    /// <summary>The least change that counts as seen.</summary>
    private const float Visible = 1;

    private const int EnoughForAnyPrice = 9999;

    private static readonly Vector2[] Aims = [default, new(0.45f, 0), new(-0.47f, -0.47f)];

    private readonly HeadlessRobot _robot = new();
    private Dictionary<Drawn, float> _restless = [];
    private Glimpse _last;

    public WatchedPage(string page)
    {
        Gallery.Open(_robot.Game, page);
        _robot.Game.Step(default, Frame);
        _robot.Game.Step(default, Frame);
        _last = new Glimpse(_robot);
        Panel = Screens.LastOrDefault()!;
        _robot.Get<MarivosSaveModel>().PropertySaveData.Diamond = EnoughForAnyPrice;
    }

    /// <summary>None on a page without a screen.</summary>
    public UIPanel Panel { get; }

    /// <summary>What a tap may change beside the canvas.</summary>
    public (bool, int) Elsewhere => (_robot.Get<ISystemServices>().QuitAsked, FloorManager.CurFloorId);

    public int Diamonds => _robot.Get<MarivosSaveModel>().GetDiamond();

    private IEnumerable<UIPanel> Screens =>
        _robot.Get<Stage>().Canvas.All<UIPanel>().Where(panel => panel.Shown && panel is not (ClickedWavePanel or CoinAnimPanel));

    public void Dispose() => _robot.Dispose();

    public void Settle()
    {
        _robot.Run(3);
        _robot.Until(() => Panel is not FeastPanel { Shown: true, CanClose: false }, atMost: 6);
    }

    /// <summary>After a tap: closes what it has opened.</summary>
    public void ComeBack()
    {
        _robot.Run(0.6f);
        if (Panel.Shown && Screens.Last(panel => panel is not ToastPanel) != Panel)
            _robot.Escape();
    }

    /// <summary>All within reach. A dimmer that nobody listens to is no button.</summary>
    public IEnumerable<Button> Buttons() =>
        Panel
            .All<Button>()
            .Where(button =>
                button is { Shown: true, CatchesTaps: true, Interactable: true }
                && (!button.Fills || IsHeard(button))
                && PixelOf(button) != null
            );

    public Vector2? PixelOf(Button button) =>
        Aims.Select(share => (Vector2?)button.ToWorld(button.Centre + button.Extent * share))
            .FirstOrDefault(pixel =>
                _robot.Get<Stage>().Canvas.Covers(pixel!.Value)
                && _robot.Get<Pointer>().Hit(pixel.Value) is { } hit
                && (hit as Button ?? hit.Above<Button>()) == button
            );

    /// <summary>A place on what darkens the scene behind the window; none where the window leaves no room.</summary>
    public Vector2? Beside()
    {
        const int Step = 40;
        for (int y = Step; y < Measures.Height; y += Step)
        for (int x = Step; x < Measures.Width; x += Step)
            if (_robot.Get<Pointer>().Hit(new Vector2(x, y)) is Dimmer dimmer && dimmer.IsBesideTheWindow(new Vector2(x, y)))
                return new Vector2(x, y);
        return null;
    }

    /// <summary>The front-most cross or arrow back.</summary>
    public SlabButton? Cross() => Panel.All<SlabButton>().FindLast(button => button is { Shown: true, WayOut: not WayOut.None });

    public bool IsReady(Button button) => _robot.Get<Pointer>().Hears(PixelOf(button)!.Value);

    /// <summary>Keeps the mouse as it is, and learns what moves by itself, and how fast.</summary>
    public void Hold(Input input)
    {
        _robot.Game.Step(input, 0.1f);
        _robot.Game.Step(input, 0.1f);
        Step(input);
        _restless = Enumerable
            .Range(0, 6)
            .SelectMany(_ => Changes(input))
            .GroupBy(change => change.Key, change => change.Value)
            .ToDictionary(changes => changes.Key, changes => changes.Max());
    }

    /// <summary>One frame, and what changed in it clearly more than it does by itself.</summary>
    public List<Drawn> Step(Input input) =>
        [.. Changes(input).Where(change => change.Value >= Visible + 2 * _restless.GetValueOrDefault(change.Key)).Select(part => part.Key)];

    private static bool IsHeard(Button button) =>
        typeof(Button).GetField(nameof(Button.Clicked), BindingFlags.NonPublic | BindingFlags.Instance)!.GetValue(button) != null;

    private Dictionary<Drawn, float> Changes(Input input)
    {
        _robot.Game.Step(input, Frame);
        Glimpse before = _last;
        _last = new Glimpse(_robot);
        return _last.ChangesSince(before);
    }
}
