namespace Marivos.Tests;

/// <summary>A tap goes to what the player saw when the hand set out.</summary>
public sealed class AimTests : IDisposable
{
    private static readonly Vector2 Middle = new(960, 540);

    private readonly CanvasRig _rig = new();
    private int _clicks;

    public void Dispose() => _rig.Dispose();

    [Theory]
    [InlineData(Toll.None, 0.4f, 0.1f, 5)]
    [InlineData(Toll.None, 0.1f, 0.2f, 4)]
    [InlineData(Toll.Usual, 0.4f, 0.1f, 1)]
    [InlineData(Toll.Usual, 0.4f, 0.5f, 5)]
    [InlineData(Toll.Usual, 0.1f, 0.6f, 4)]
    [InlineData(Toll.Dear, 0.4f, 0.1f, 1)]
    [InlineData(Toll.Dear, 0.4f, 0.5f, 5)]
    [InlineData(Toll.Dear, 0.1f, 0.2f, 0)]
    [InlineData(Toll.Dear, 0.1f, 0.6f, 0)]
    [InlineData(Toll.Dear, 0.1f, 1, 0)]
    [InlineData(Toll.Dear, 0.1f, 1.6f, 3)]
    public void Under_a_tapping_hand_a_button_waits_and_one_that_is_dear_waits_for_a_rest(Toll toll, float first, float between, int heard)
    {
        _rig.Show(Counting()).Toll = toll;
        _rig.Run(first);
        for (int i = 0; i < 5; i++)
        {
            Click();
            _rig.Run(between);
        }
        Assert.Equal(heard, _clicks);
    }

    [Fact]
    public void A_price_that_comes_under_a_resting_hand_has_to_be_read_first()
    {
        Click();
        _rig.Run(1);
        _rig.Show(Counting()).Toll = Toll.Dear;
        foreach (int expected in (int[])[0, 1])
        {
            _rig.Run(1.6f);
            Click();
            Assert.Equal(expected, _clicks);
        }
    }

    [Fact]
    public void A_tapping_hand_pays_only_once()
    {
        Button dear = _rig.Show(Counting());
        dear.Toll = Toll.Dear;
        dear.Clicked += _rig.Get<Pointer>().RestAfterPayment;
        _rig.Run(1);
        for (int i = 0; i < 6; i++)
        {
            Click();
            _rig.Run(0.4f);
        }
        Assert.Equal(1, _clicks);
        _rig.Run(1.2f);
        Click();
        Assert.Equal(2, _clicks);
    }

    [Fact]
    public void What_jumps_under_the_hand_was_not_meant_but_swaying_does_no_harm()
    {
        Button button = _rig.Show(Counting());
        button.X = 200;
        _rig.Run(1);
        button.X = 0;
        _rig.Run(0.1f);
        Click();
        Assert.Equal(0, _clicks);
        _rig.Run(0.3f);
        button.X = 20;
        button.Scale = 0.9f;
        _rig.Run(0.1f);
        Click();
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void The_second_half_of_a_double_click_does_not_fall_through_what_the_first_has_closed()
    {
        _rig.Show(Counting());
        Button lid = _rig.Show(new Button { Extent = new(300) });
        lid.Clicked += () => lid.Active = false;
        _rig.Run(1);
        Click();
        _rig.Run(0.35f);
        Click();
        Assert.Equal((false, 0), (lid.Shown, _clicks));
        _rig.Run(0.2f);
        Click();
        Assert.Equal(1, _clicks);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void Whoever_has_sent_a_window_away_with_a_key_knows_what_lies_behind(bool byKey, int heard)
    {
        _rig.Show(Counting()).Toll = Toll.Dear;
        Button window = _rig.Show(new Button { Extent = new(300) });
        _rig.Run(1);
        Click();
        _rig.Run(0.5f);
        _rig.Step(new Input(Middle, false) { Escape = byKey });
        window.Active = false;
        _rig.Run(0.1f);
        Click();
        Assert.Equal(heard, _clicks);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void Whoever_has_tapped_a_speech_away_and_gone_on_is_not_held_up_by_its_leaving(bool tapped, int heard)
    {
        _rig.Show(Counting()).X = 400;
        Button speech = _rig.Show(new Button { Extent = new(2000) });
        _rig.Run(1);
        if (tapped)
            Click();
        _rig.Step(new Input(Middle + new Vector2(400, 0), false));
        _rig.Run(0.2f);
        speech.Active = false;
        _rig.Run(0.1f);
        Click(400);
        Assert.Equal(heard, _clicks);
    }

    [Fact]
    public void While_the_view_glides_nothing_in_the_scene_is_tapped()
    {
        Button marker = Counting();
        marker.Extent = new Vector2(100);
        _rig.Get<Stage>().World.Add(marker);
        _rig.Run(1);
        for (int frame = 0; frame < 10; frame++)
        {
            _rig.Get<Camera>().Place += new Vector2(0.2f, 0);
            _rig.Run(0.06f);
            Click();
        }
        Assert.Equal(0, _clicks);
        _rig.Run(0.4f);
        Click();
        Assert.Equal(1, _clicks);
    }

    [Theory]
    [InlineData("Claim", 0.4f, 4)]
    [InlineData("Go", 0.1f, 1)]
    [InlineData("Go", 0.3f, 2)]
    [InlineData("Go", 1.1f, 4)]
    public void A_hand_that_taps_on_does_at_first_only_what_the_button_said(string next, float between, int heard)
    {
        SlabButton button = _rig.Show(_rig.Kit.Button(new Rect(0, 0, 200, 100), "Claim", Theme.Green));
        button.Place = default;
        button.Clicked += () =>
        {
            _clicks++;
            button.Text = next;
        };
        _rig.Run(1);
        for (int i = 0; i < 4; i++)
        {
            Click();
            _rig.Run(between);
        }
        Assert.Equal(heard, _clicks);
    }

    [Fact]
    public void Whoever_aims_anew_is_heard_each_half_second_though_it_costs()
    {
        float[] places = [-400, 0, 400];
        foreach (float x in places)
        {
            Button button = _rig.Show(Counting());
            button.X = x;
            button.Toll = Toll.Dear;
            _rig.Run(0.45f);
            Click(x);
        }
        Assert.Equal(places.Length, _clicks);
    }

    [Fact]
    public void What_lies_behind_a_window_on_its_way_out_is_tapped_at_once_but_not_by_a_double_click()
    {
        _rig.Show(Counting());
        _rig.Show(Counting()).X = 400;
        var window = new Box { Fills = true, CatchesTaps = true };
        var cross = new Button { Extent = new(80) };
        cross.Clicked += () => window.LetsTapsThrough = true;
        window.Add(cross);
        _rig.Show(window);
        _rig.Run(1);
        Click();
        _rig.Run(0.2f);
        Click();
        Assert.Equal(0, _clicks);
        Click(400);
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void Whoever_serves_quickly_is_heard_by_each_marker()
    {
        float[] places = [-300, -100, 100, 300];
        foreach (float x in places)
        {
            var marker = new ScaleButton2D { Extent = new(0.5f) };
            marker.Init(() => _clicks++);
            _rig.Get<Stage>().World.Add(marker);
            marker.WorldPlace = _rig.Get<Camera>().ToWorld(Middle + new Vector2(x, 0));
        }
        _rig.Run(1);
        foreach (float x in places)
        {
            Click(x);
            _rig.Run(0.06f);
        }
        Assert.Equal(places.Length, _clicks);
    }

    [Fact]
    public void A_tap_for_a_marker_that_has_just_gone_does_not_reach_the_room_below()
    {
        var room = new Floor { Extent = new(100), CatchesTaps = true };
        var marker = new Button { Extent = new(0.5f), Z = -1 };
        _rig.Get<Stage>().World.Add(room);
        _rig.Get<Stage>().World.Add(marker);
        _rig.Run(1);
        marker.Active = false;
        _rig.Run(0.3f);
        Click();
        Assert.Equal(0, room.Clicks);
        Click(400);
        Assert.Equal(1, room.Clicks);
        _rig.Run(1);
        Click();
        Assert.Equal(2, room.Clicks);
    }

    [Fact]
    public void A_key_waits_as_a_finger_does()
    {
        _rig.Show(Counting()).GoesOn = true;
        foreach (int expected in (int[])[0, 1])
        {
            _rig.Step(new Input(Middle, false) { Keys = Key.Enter });
            Assert.Equal(expected, _clicks);
            _rig.Run(0.4f);
        }
    }

    private Button Counting()
    {
        var button = new Button { Extent = new(200) };
        button.Clicked += () => _clicks++;
        return button;
    }

    private void Click(float x = 0)
    {
        Vector2 pixel = Middle + new Vector2(x, 0);
        _rig.Step(new Input(pixel, true));
        _rig.Step(new Input(pixel, false));
    }

    private sealed class Floor : Image, ITouched
    {
        public int Clicks { get; private set; }

        public void Touch(TouchPhase phase) => Clicks += phase == TouchPhase.Click ? 1 : 0;
    }
}
