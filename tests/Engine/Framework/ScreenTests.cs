/*
 * Checks how UISystem opens, queues, closes and ends screens, and how the back key finds its way
 * among them. Each Dialog names a layer and its view type; Show and Hide go to the dialog, the
 * catalogue makes the view, and the view writes what happens to it into the shared _calls.
 * Animations take game time, so tests run the robot to get past them.
 */
namespace Marivos.Tests;

public sealed class ScreenTests : IDisposable
{
    /// <summary>
    /// Kept in a field so that a test can resize the window while the game runs.
    /// </summary>
    private readonly NoScreen _window = new();
    private readonly NoSystem _system = new();
    private readonly HeadlessRobot _robot;
    private readonly SmallScope _scope;
    private readonly List<string> _calls = [];
    /// <summary>
    /// Same layer and sub-layer as _second, so the two take turns; _beside has a sub-layer of its
    /// own and does not wait.
    /// </summary>
    private readonly Dialog _first = new(EUILayer.top);
    private readonly Dialog _second = new(EUILayer.top);
    private readonly Dialog _beside = new(EUILayer.top, 1);
    private readonly Dialog _lowest = new(EUILayer.bottom);
    private readonly Dialog _port = new(EUILayer.bottom);
    private readonly Dialog _back = new(EUILayer.center);
    private readonly Dialog _front = new(EUILayer.center);
    private readonly Dialog _over = new(EUILayer.pop);

    public ScreenTests()
    {
        _robot = new HeadlessRobot(HeadlessRobot.Bare() with { Screen = _window, System = _system });
        _robot
            .Get<Catalogue>()
            .Add(
                nameof(View),
                _ =>
                {
                    var card = new Box { Width = 400, Height = 300 };
                    return new View(_calls)
                    {
                        panelAnimation = EPanelAnimation.scale,
                        quipAnimation = EPanelAnimation.bubble,
                        TweenTarget = card,
                        Children = [card],
                    };
                }
            );
        Dialog[] all = [_first, _second, _beside, _lowest, _port, _back, _front, _over];
        _scope = new SmallScope(scope => Array.ForEach(all, scope.Serve), LifetimeScope.Running);
        _scope.Pelorn();
    }

    private UISystem Screens => _robot.Get<UISystem>();

    [Fact]
    public void A_view_opens_once_is_kept_if_wanted_and_goes_with_a_second_hide()
    {
        Assert.Equal("none", _back.InvokeReturn(0, "none"));
        _back.Show();
        // The second Show only renews the texts of the view that is there.
        _back.Show();
        UIPanel view = _back.GetPanel()!;
        Assert.Equal(0.5f, view.TweenTarget!.Scale);
        _robot.Run(0.4f);
        _back.Hide(destroy: false);
        _robot.Run(0.2f);
        Assert.Equal((1f, -150f, false), (view.TweenTarget.Scale, view.TweenTarget.Y, view.Active));
        Assert.False(Screens.GetAllUIExecutorByLifetime(_scope)![_back]);
        // The view is already hidden but kept; this second hide destroys it in spite of destroy:
        // false.
        _back.Hide(destroy: false);
        _robot.Run(0.01f);
        Assert.True(view.Destroyed);
        Assert.Equal(["texts", "texts", "enter", "before", "quit", "hidden"], _calls);
    }

    [Fact]
    public void A_view_that_is_hidden_again_while_it_closes_still_gives_back_what_it_took()
    {
        _back.Show();
        // Neither animation gets to its end, so enter and quit are missing, while before and
        // hidden still come once each.
        _back.Hide();
        _back.Hide();
        _robot.Run(1);
        Assert.Equal(["texts", "before", "hidden"], _calls);
    }

    [Fact]
    public void Screens_on_top_wait_for_each_other_unless_the_layer_is_cleared()
    {
        _first.Show();
        _second.Show();
        _beside.Show();
        Assert.Equal([_first, _beside], Screens.GetShowingPanel(EUILayer.top));
        _first.Hide();
        Assert.Equal([_beside, _second], Screens.GetShowingPanel(EUILayer.top));
        // Queued behind _second. Clearing must also drop this waiting one, or it would step in
        // when _second closes.
        _first.Show();
        _beside.Stays = true;
        Screens.HideBesidesBottomAllPanel();
        Assert.Equal([_beside], Screens.GetShowingPanel(EUILayer.top));
        Assert.True(_robot.Get<SceneCreator>().CheckHadShowingPanel());
        _beside.Hide();
        Assert.False(_robot.Get<SceneCreator>().CheckHadShowingPanel());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_screen_that_closes_itself_or_fails_while_it_opens_holds_nobody_up(bool fails)
    {
        _first.Show();
        _second.Show(
            (Action)(
                () =>
                {
                    if (fails)
                        throw new InvalidOperationException();
                    _second.Hide();
                }
            )
        );
        // Asks for another turn behind _second. The hard Hide then opens _second, whose action
        // hides it or throws, and either way _first comes up again; only a throw reaches the
        // caller of Hide.
        _first.Show();
        Assert.Equal(fails, Record.Exception(() => _first.Hide(hard: true)) != null);
        _robot.Run(0.5f);
        Assert.Equal([_first], Screens.GetShowingPanel(EUILayer.top));
        Assert.Single(_robot.Get<Stage>().Canvas.All<View>());
        _second.Show();
        Assert.False(_second.IsShowing);
    }

    [Fact]
    public void The_back_key_is_lost_on_who_is_opening_and_passes_who_is_switched_off_or_not_interested()
    {
        _front.Escapes = false;
        Array.ForEach([_back, _front, _first], dialog => dialog.Show());
        _robot.Run(0.4f);
        Screens.CtrlLayerView(EUILayer.top, false);
        // Still opening at the first press, so the key is lost on it. The second press closes it,
        // and the third passes the switched-off top layer and the unwilling _front and closes
        // _back.
        _over.Show();
        _robot.Escape();
        Assert.All([_back, _front, _first, _over], dialog => Assert.True(dialog.IsShowing));
        _robot.Run(0.4f);
        _robot.Escape();
        Assert.Equal((true, false), (_back.IsShowing, _over.IsShowing));
        _robot.Escape();
        Assert.Equal((false, true, true), (_back.IsShowing, _front.IsShowing, _first.IsShowing));
        // Empty although _front is showing: for the center layer this list and IsShowing differ.
        Assert.Empty(Screens.GetShowingPanel(EUILayer.center));
    }

    [Fact]
    public void Only_for_the_lowest_screen_the_back_key_waits_after_another_has_closed()
    {
        Array.ForEach([_lowest, _port, _front], dialog => dialog.Show());
        _robot.Run(0.4f);
        // The presses close _front, then _port, and the third comes 0.2 after that, too soon for
        // _lowest. After one more second it closes.
        foreach (int left in (int[])[2, 1, 1])
        {
            _robot.Escape();
            _robot.Run(0.2f);
            Assert.Equal(left, Screens.GetShowingPanel(EUILayer.bottom).Count);
        }
        _robot.Run(1);
        _robot.Escape();
        Assert.Empty(Screens.GetShowingPanel(EUILayer.bottom));
    }

    [Fact]
    public void A_new_language_reaches_the_screens_that_are_showing()
    {
        _back.Show();
        _front.Show();
        // A kept view that is hidden is not refreshed, so one entry remains.
        _front.Hide(destroy: false, hard: true);
        _calls.Clear();
        I18n.Instance.CurrentLanguageExtend = SystemLanguageExtend.German;
        Assert.Equal(["texts"], _calls);
    }

    [Fact]
    public void Screens_end_with_their_scope()
    {
        _first.Show();
        _second.Show();
        // _second is still waiting and must not open in the place of _first.
        _scope.Dispose();
        _robot.Run(0.01f);
        Assert.Empty(Screens.GetShowingPanel(EUILayer.top));
        Assert.Empty(_robot.Get<Stage>().Canvas.All<View>());
    }

    /// <summary>
    /// 2400 by 1080 widens the canvas; 1024 by 768 raises it to 1.33 * 1080 = 1436.4, just short of
    /// the 1440 that the ratio gives.
    /// </summary>
    [Theory, InlineData(1280, 720, 1920, 1080), InlineData(2400, 1080, 2400, 1080), InlineData(1024, 768, 1920, 1436.4)]
    public void The_size_of_the_canvas_and_its_insets_follow_the_window(int width, int height, float wide, float high)
    {
        Assert.Equal(new Vector2(1920, 1080), Screens.RealCanvasSize);
        _window.Width = width;
        _window.Height = height;
        _system.CutOuts = new(width / 16, 0, 0, 0);
        _robot.Get<PelornSettingModel>().PelornSettings.UISettings.SafeAreaOffset = (5, 5, 5, 5);
        Assert.InRange(Vector2.Distance(new Vector2(wide, high), Screens.RealCanvasSize), 0, 0.01f);
        // A cut-out of 80 in 1280 pixels is 120 on the canvas, and the offset of 5 makes it 125.
        // Without a cut-out the offset is left out, so the right side stays 0.
        Assert.Equal((wide / 16 + 5, 0f), (Screens.GetSafeAreaLeft(), Screens.GetSafeAreaRight()));
    }

    public void Dispose() => _robot.Dispose();

    private sealed class Dialog(EUILayer layer, int subLayer = 0) : UIExecutor
    {
        public bool Stays { get; set; }
        public bool Escapes { get; set; } = true;

        public override EUILayer UILayer => layer;
        public override int SubLayer => subLayer;
        public override Type PanelType => typeof(View);
        public override bool IsClosePanel => !Stays;

        /// <summary>
        /// The result says whether the key was used; false passes it on to the next screen.
        /// </summary>
        public override bool Escape()
        {
            if (Escapes)
                Hide();
            return Escapes;
        }
    }

    private sealed class View(List<string> calls) : UIPanel
    {
        /// <summary>
        /// The action runs before the base method, so it can hide the dialog or throw in the middle
        /// of opening.
        /// </summary>
        public override void Show(object?[] args)
        {
            (args.FirstOrDefault() as Action)?.Invoke();
            base.Show(args);
        }

        public override void UpdateText() => calls.Add("texts");

        protected override void OnQuitBefore() => calls.Add("before");

        protected override void OnHide() => calls.Add("hidden");

        protected override void OnAnimationCompleted(EPanelAction panelAction)
        {
            calls.Add($"{panelAction}");
            base.OnAnimationCompleted(panelAction);
        }
    }
}
