/*
 * Plays taps, drags, typing and passing time to single controls on a test canvas and checks the
 * state and callbacks that result. A control has to be on the canvas, through Show, before input
 * can reach it. xUnit makes a new instance per test, so each has its own rig and Dispose ends it.
 */
namespace Marivos.Tests;

public sealed class ControlTests : IDisposable
{
    private static readonly Vector2 Middle = new(960, 540);

    private readonly CanvasRig _rig = new();

    public void Dispose() => _rig.Dispose();

    [Fact]
    public void A_refused_click_does_not_move_the_window_and_both_kinds_share_it()
    {
        // Each step waits, then asks. Short clicks are allowed at 0, refused at 0.14 and allowed
        // at 0.24, only 0.1 after the refusal. From 0.24 on, the longer kind is refused after 0.3
        // and allowed after 0.36, which then blocks a short click 0.1 later.
        GlobalClickedUtils clicks = _rig.Get<GlobalClickedUtils>();
        (float Wait, bool Longer, bool Allowed)[] steps =
        [
            (0, false, true),
            (0.14f, false, false),
            (0.1f, false, true),
            (0.3f, true, false),
            (0.06f, true, true),
            (0.1f, false, false),
        ];
        foreach ((float wait, bool longer, bool allowed) in steps)
        {
            _rig.Run(wait);
            Assert.Equal(allowed, longer ? clicks.AllowClickedLonger : clicks.AllowClicked);
        }
    }

    [Fact]
    public void Dragging_off_a_button_springs_it_back_without_a_click_and_hiding_it_ends_the_press()
    {
        ButtonPro button = _rig.Show(new ButtonPro { Extent = new(200) });
        int clicks = 0;
        int releases = 0;
        button.Clicked += () => clicks++;
        button.SetPointUpCall(() => releases++);
        _rig.Drag(Middle, default, 10);
        Assert.Equal(0.8f, button.Scale);
        // The button reaches 100 to either side, so 300 is outside. Leaving counts as the first
        // release and the lift as the second.
        _rig.Drag(Middle + new Vector2(300, 0), default, 10);
        Assert.Equal((1, 1), (button.Scale, releases));
        _rig.Lift();
        _rig.Run(0.2f);
        Assert.Equal((0, 2), (clicks, releases));

        _rig.Drag(Middle, default, 2);
        button.Hidden().Hidden(false);
        _rig.Run(0.2f);
        Assert.Equal((1, false), (button.Scale, button.Pressed));
    }

    [Fact]
    public void A_resized_button_returns_to_its_own_size_when_the_finger_leaves()
    {
        CustomScaleButton button = _rig.Show(new CustomScaleButton { Extent = new(200), nomalScaleValue = 1.3f });
        // The offset counts per step: 20 steps of 40 go far beyond the half width, 130 at scale
        // 1.3.
        _rig.Drag(Middle, new Vector2(40, 0), 20);
        Assert.Equal(1.3f, button.Scale);
    }

    [Fact]
    public void A_button_in_a_locked_group_does_not_answer_and_a_locked_one_turns_grey()
    {
        SlabButton button = _rig.Kit.Button(Rect.Around(960, 540, 200, 100), "OK", Theme.Green);
        int clicks = 0;
        button.Clicked += () => clicks++;
        _rig.Show(_rig.Kit.Root).Interactable = false;
        _rig.Tap(button);
        _rig.Kit.Root.Interactable = true;
        button.Interactable = false;
        _rig.Tap(button);
        Assert.Equal((0, Theme.Grey), (clicks, button.Body.Tone));
        button.Interactable = true;
        _rig.Tap(button);
        Assert.Equal((1, Theme.Green), (clicks, button.Body.Tone));
    }

    [Fact]
    public void Of_a_group_of_tabs_exactly_one_stays_on()
    {
        var tabs = new ToggleGroup();
        Tab first = _rig.Kit.Tab(new Rect(100, 100, 200, 60), "A", tabs, true);
        Tab second = _rig.Kit.Tab(new Rect(400, 100, 200, 60), "B", tabs);
        List<string> heard = [];
        // Attached after the tabs are made, so A's initial state is not heard. Nor is the second
        // tap on B.
        first.onValueChanged = on => heard.Add($"A {on}");
        second.onValueChanged = on => heard.Add($"B {on}");
        _rig.Show(_rig.Kit.Root);
        _rig.Tap(second);
        _rig.Tap(second);
        Assert.Equal(["A False", "B True"], heard);
        Assert.Same(second, tabs.Chosen);
    }

    [Fact]
    public void A_slider_follows_the_finger_as_far_as_its_ends()
    {
        Slider slider = _rig.Show(new Slider { Extent = new(400, 40) });
        // The slider spans 760 to 1160, so 1060 gives 300 / 400 = 0.75.
        _rig.Tap(Middle + new Vector2(100, 0));
        Assert.Equal(0.75f, slider.Value);
        _rig.Drag(Middle, new Vector2(-60, 30), 5);
        Assert.Equal(0, slider.Value);
    }

    [Fact]
    public void Typing_needs_the_focus_keeps_the_limit_and_takes_characters_away_whole()
    {
        TextInput input = _rig.Kit.Input(Rect.Around(960, 540, 400, 60), "Name", limit: 5);
        string? ended = null;
        input.onEndEdit = text => ended = text;
        _rig.Show(_rig.Kit.Root);
        _rig.Step(new Input { Typed = "x" });
        _rig.Tap(input);
        // The line break is dropped, and Backspace takes the e together with its accent, leaving
        // ab. Between these two the limit of 5 leaves room for 123.
        _rig.Step(new Input { Typed = "ab\ne\u0301" });
        _rig.Step(new Input { Keys = Key.Backspace });
        _rig.Step(new Input { Keys = Key.Left });
        _rig.Get<ISystemServices>().Clipboard = "12345";
        _rig.Step(new Input { Keys = Key.Paste });
        _rig.Tap(Vector2.One);
        Assert.Equal(("a123b", false), (ended, input.Focused));
    }

    [Fact]
    public void An_entrance_that_is_cut_short_still_ends_where_the_sheet_belongs()
    {
        Box sheet = _rig.Show(new Box { Extent = new(400), Y = 70 }.Enters(Entrance.SlideUp));
        Assert.True(sheet.Y < 0);
        // The entrance animates Y itself, so a half-way value must not become the resting place.
        sheet.Hidden().Hidden(false);
        _rig.Run(0.5f);
        Assert.Equal(70, sheet.Y);
    }
}
