namespace Marivos.Tests;

/// <summary>A tap goes to what the player saw when the hand set out.</summary>
public sealed class AimTests : IDisposable
{
    private const string Nothing = "nothing";
    private const string Coins = "coins";
    private const string Diamonds = "diamonds";

    private static readonly Dictionary<string, Toll> Tolls = new()
    {
        [Nothing] = Toll.None,
        [Coins] = Toll.Usual,
        [Diamonds] = new Toll(5),
    };
    private static readonly Vector2 Middle = new(960, 540);

    private readonly CanvasRig _rig = new();
    private int _clicks;

    public void Dispose() => _rig.Dispose();

    /// <param name="handComes">In seconds after the button, as the tap.</param>
    [Theory]
    [InlineData(Nothing, -1, 0.8f, false), InlineData(Nothing, -1, 1, true)]
    [InlineData(Nothing, 0.1f, 0.8f, false), InlineData(Nothing, 0.1f, 1, true), InlineData(Nothing, 0.3f, 0.3f, true)]
    [InlineData(Coins, -1, 0.8f, false), InlineData(Coins, -1, 1, true), InlineData(Coins, 0.3f, 0.3f, true)]
    [InlineData(Diamonds, -1, 2.9f, false), InlineData(Diamonds, -1, 3.1f, true)]
    [
        InlineData(Diamonds, 0.8f, 2.9f, false),
        InlineData(Diamonds, 0.8f, 3.1f, true),
        InlineData(Diamonds, 1, 1.4f, false),
        InlineData(Diamonds, 1, 1.6f, true)
    ]
    public void A_button_hears_whoever_has_seen_it(string takes, float handComes, float taps, bool heard)
    {
        _rig.Step(new Input(handComes < 0 ? Middle : default, false));
        _rig.Run(1);
        _rig.Show(Counting()).Toll = Tolls[takes];
        _rig.Run(Math.Max(0, handComes));
        _rig.Step(new Input(Middle, false));
        _rig.Run(taps - Math.Max(0, handComes));
        Click();
        Assert.Equal(heard ? 1 : 0, _clicks);
    }

    /// <param name="unseen">Of ten taps where the button has only just come up.</param>
    /// <param name="known">Of ten more, after a rest.</param>
    [Theory]
    [InlineData(Nothing, 0.2f, 5, 10), InlineData(Nothing, 0.4f, 7, 10)]
    [InlineData(Coins, 0.1f, 0, 2), InlineData(Coins, 0.5f, 0, 5), InlineData(Coins, 0.6f, 8, 10)]
    [InlineData(Diamonds, 0.1f, 0, 1), InlineData(Diamonds, 0.6f, 0, 1), InlineData(Diamonds, 0.8f, 0, 2), InlineData(Diamonds, 1.5f, 0, 2)]
    public void A_hand_that_taps_on_pays_what_it_knows_at_its_own_pace(string takes, float between, int unseen, int known)
    {
        Click();
        _rig.Run(1);
        _rig.Show(Counting()).Toll = Tolls[takes];
        foreach (int heard in (int[])[unseen, known])
        {
            _clicks = 0;
            for (int tap = 0; tap < 10; tap++)
            {
                Click();
                _rig.Run(between - 2 * CanvasRig.FrameTime);
            }
            Assert.Equal(heard, _clicks);
            _rig.Run(3);
        }
    }

    /// <param name="aside">There the price comes up and the hand taps again, somewhat later; the first button is 600 wide.</param>
    [Theory, InlineData(200, 0), InlineData(400, 1)]
    public void A_price_that_comes_up_over_the_button_that_was_tapped_is_not_meant_however_wide_that_was(float aside, int heard)
    {
        _rig.Show(new Button { Extent = new(600, 100) });
        _rig.Run(1);
        Click();
        Button price = _rig.Show(Counting());
        price.X = aside;
        price.Toll = Tolls[Diamonds];
        _rig.Run(1);
        _rig.Step(new Input(Middle + new Vector2(aside, 0), false));
        _rig.Run(0.6f);
        Click(aside);
        Assert.Equal(heard, _clicks);
    }

    [Fact]
    public void What_jumps_under_the_hand_was_not_meant_but_swaying_does_no_harm()
    {
        Button button = _rig.Show(Counting());
        button.X = 200;
        _rig.Step(new Input(Middle, false));
        _rig.Run(1);
        button.X = 0;
        _rig.Run(0.1f);
        Click();
        Assert.Equal(0, _clicks);
        _rig.Run(1);
        button.X = 20;
        button.Scale = 0.9f;
        _rig.Run(0.1f);
        Click();
        Assert.Equal(1, _clicks);
        button.X = 200;
        _rig.Run(0.4f);
        button.X = 0;
        _rig.Run(0.1f);
        Click();
        Assert.Equal(2, _clicks);
    }

    /// <param name="aside">There the hand taps again, on the same button.</param>
    [Theory]
    [InlineData(0, 2.8f, false), InlineData(0, 3.2f, true), InlineData(90, 2.8f, false), InlineData(90, 3.2f, true)]
    public void A_price_that_rises_has_to_be_read_anew(float aside, float later, bool heard)
    {
        Button button = _rig.Show(Counting());
        button.Toll = new Toll(5);
        button.Clicked += () => button.Toll = new Toll(50);
        _rig.Run(2);
        Click();
        _rig.Run(later);
        Click(aside);
        Assert.Equal(heard ? 2 : 1, _clicks);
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
        _rig.Run(0.6f);
        Click();
        Assert.Equal(1, _clicks);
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
    public void Whoever_aims_anew_is_heard_though_it_costs()
    {
        float[] places = [-400, 0, 400];
        foreach (float x in places)
        {
            Button button = _rig.Show(Counting());
            button.X = x;
            button.Toll = Tolls[Diamonds];
        }
        _rig.Run(1.6f);
        foreach (float x in places)
        {
            Click(x);
            _rig.Run(0.2f);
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

    [Theory]
    [InlineData(0.2f, 4)]
    [InlineData(0.06f, 2)]
    public void Markers_share_one_window_in_which_only_the_first_tap_counts(float between, int heard)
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
            _rig.Run(between);
        }
        Assert.Equal(heard, _clicks);
    }

    /// <param name="served">By a tap on the marker; else it goes by itself.</param>
    /// <param name="handComes">In seconds after that, as the tap; 0 if it is there already.</param>
    [Theory]
    [InlineData(true, 0, 0.3f, 0), InlineData(true, 0, 0.6f, 1)]
    [InlineData(false, 0, 0.6f, 0), InlineData(false, 0, 1, 1)]
    [InlineData(false, 0.1f, 0.1f, 0), InlineData(false, 0.3f, 0.3f, 1)]
    public void A_room_hears_a_tap_where_a_marker_was_only_if_it_was_meant(bool served, float handComes, float taps, int heard)
    {
        (Floor room, Button marker) = ShowRoomWithTill();
        _rig.Step(new Input(handComes == 0 ? Middle : default, false));
        _rig.Run(1);
        if (served)
            Click();
        marker.Active = false;
        _rig.Run(handComes);
        _rig.Step(new Input(Middle, false));
        _rig.Run(taps - handComes);
        Click();
        Assert.Equal(heard, room.Clicks);
    }

    /// <param name="hammers">As often, each 0.4 s, after the tap that has emptied the till.</param>
    [Theory, InlineData(2, 0), InlineData(3, 1)]
    public void A_room_hears_whoever_goes_on_hammering_where_its_till_was(int hammers, int heard)
    {
        (Floor room, _) = ShowRoomWithTill();
        _rig.Run(1);
        Click();
        for (int tap = 0; tap < hammers; tap++)
        {
            _rig.Run(0.4f);
            Click();
        }
        Assert.Equal(heard, room.Clicks);
    }

    /// <param name="hammers">As often, each 0.4 s, after the tap that has opened the window.</param>
    [Theory, InlineData(6, 0), InlineData(7, 1)]
    public void The_dark_beside_a_window_hears_whoever_has_hammered_on_it_for_long(int hammers, int heard)
    {
        Button opens = _rig.Show(new Button { Extent = new(200) });
        _rig.Run(1);
        Click();
        opens.Active = false;
        Button dark = _rig.Show(new Button { Fills = true, WantsAim = true });
        dark.Clicked += () => _clicks++;
        for (int tap = 0; tap < hammers; tap++)
        {
            _rig.Run(0.4f);
            Click();
        }
        Assert.Equal(heard, _clicks);
    }

    [Fact]
    public void A_key_waits_as_a_finger_does()
    {
        _rig.Show(Counting()).GoesOn = true;
        foreach (int expected in (int[])[0, 1])
        {
            _rig.Step(new Input(Middle, false) { Keys = Key.Enter });
            Assert.Equal(expected, _clicks);
            _rig.Run(1);
        }
    }

    private Button Counting()
    {
        var button = new Button { Extent = new(200) };
        button.Clicked += () => _clicks++;
        return button;
    }

    private (Floor Room, Button Till) ShowRoomWithTill()
    {
        var room = new Floor { Extent = new(100), CatchesTaps = true };
        var till = new Button { Extent = new(5), Z = -1 };
        till.Clicked += () => till.Active = false;
        _rig.Get<Stage>().World.Add(room);
        _rig.Get<Stage>().World.Add(till);
        till.WorldPlace = _rig.Get<Camera>().ToWorld(Middle - new Vector2(0, 58)); // by its tip
        return (room, till);
    }

    private void Click(float x = 0)
    {
        Vector2 pixel = Middle + new Vector2(x, 0);
        _rig.Step(new Input(pixel, true));
        _rig.Step(new Input(pixel, false));
    }

    /// <summary>As the game's rooms, which a double click does not open.</summary>
    private sealed class Floor : Image, ITouched
    {
        public int Clicks { get; private set; }
        public Toll Toll => Toll.Usual;

        public void Touch(TouchPhase phase) => Clicks += phase == TouchPhase.Click ? 1 : 0;
    }
}
