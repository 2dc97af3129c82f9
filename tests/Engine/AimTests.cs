namespace Marivos.Tests;

/// <summary>A tap goes to what the player saw when the hand set out.</summary>
public sealed class AimTests : IDisposable
{
    private static readonly Vector2 Middle = new(960, 540);

    private readonly CanvasRig _rig = new();
    private int _clicks;

    public void Dispose() => _rig.Dispose();

    /// <param name="diamonds">That a tap pays.</param>
    /// <param name="after">In seconds after the button has come up.</param>
    [Theory]
    [InlineData(0, 0.4f, 0), InlineData(0, 0.6f, 1)]
    [InlineData(5, 0.4f, 0), InlineData(5, 0.6f, 1)]
    public void What_has_only_just_come_up_is_deaf(int diamonds, float after, int heard)
    {
        _rig.Run(1);
        _rig.Show(Counting()).Diamonds = diamonds;
        _rig.Run(after);
        Click();
        Assert.Equal(heard, _clicks);
    }

    /// <param name="between">In seconds, from each of ten taps to the next.</param>
    [Theory]
    [InlineData(0, 0.25f, 10), InlineData(5, 0.2f, 1), InlineData(5, 0.7f, 1), InlineData(5, 0.9f, 10)]
    public void A_hand_that_taps_on_is_heard_each_time_but_pays_again_only_after_a_pause(int diamonds, float between, int heard)
    {
        _rig.Show(Counting()).Diamonds = diamonds;
        _rig.Run(1);
        for (int tap = 0; tap < 10; tap++)
        {
            Click();
            _rig.Run(between - 2 * CanvasRig.FrameTime);
        }
        Assert.Equal(heard, _clicks);
    }

    /// <param name="before">In seconds from the first tap to the second, which comes just after the button.</param>
    /// <param name="between">In seconds, from then on.</param>
    [Theory, InlineData(0.3f, 0.3f), InlineData(0.9f, 0.6f)]
    public void A_hand_that_taps_on_pays_nothing_that_comes_up_under_it(float before, float between)
    {
        Click();
        _rig.Run(before);
        _rig.Show(Counting()).Diamonds = 5;
        for (int tap = 0; tap < 5; tap++)
        {
            Click();
            _rig.Run(between);
        }
        Assert.Equal(0, _clicks);
    }

    [Fact]
    public void Nor_does_it_open_a_room_that_the_view_brings()
    {
        var room = new Floor { Extent = new(1), CatchesTaps = true };
        _rig.Get<Stage>().World.Add(room);
        room.WorldPlace = new Vector2(100, 0);
        _rig.Run(1);
        Click();
        _rig.Get<Camera>().Place = room.WorldPlace;
        _rig.Run(0.6f);
        Click();
        Assert.Equal(0, room.Clicks);
    }

    [Fact]
    public void Whoever_has_only_missed_a_button_or_moved_its_list_is_heard_by_the_next_tap()
    {
        Button button = Counting();
        button.Extent = new(300, 9000);
        button.WantsPause = true;
        var content = new Box { Extent = new(400, 9000) };
        content.Add(button);
        _rig.Show(new ScrollRect { Extent = new(400), content = content }).verticalNormalizedPosition = 0.5f;
        Action[] slips =
        [
            () => Click(155),
            () => Pull(1),
            () =>
            {
                Pull(8);
                Click();
            },
            () =>
            {
                button.Diamonds = 5;
                _rig.Run(1);
                Pull(1);
            },
        ];
        for (int slip = 0; slip < slips.Length; slip++)
        {
            _rig.Run(2);
            slips[slip]();
            Assert.Equal(slip, _clicks);
            _rig.Run(0.3f);
            Click();
            Assert.Equal(slip + 1, _clicks);
        }

        void Pull(int frames)
        {
            _rig.Drag(Middle, new Vector2(0, 20), frames);
            _rig.Lift();
        }
    }

    /// <param name="aside">From the wall between two rooms to the hand.</param>
    [Theory, InlineData(-5), InlineData(5)]
    public void Whoever_slips_on_a_room_beside_another_opens_it_with_the_next_tap(float aside)
    {
        Floor[] rooms =
        [
            .. new[] { -50, 50 }.Select(x => new Floor
            {
                Extent = new(100),
                CatchesTaps = true,
                X = x,
            }),
        ];
        foreach (Floor room in rooms)
            _rig.Get<Stage>().World.Add(room);
        _rig.Run(1);
        Click(aside, slip: 12);
        _rig.Run(0.3f);
        Click(aside);
        Assert.Equal([aside < 0 ? 1 : 0, aside > 0 ? 1 : 0], rooms.Select(room => room.Clicks));
    }

    [Fact]
    public void A_price_that_rises_has_to_be_read_anew()
    {
        Button button = _rig.Show(Counting());
        button.Diamonds = 5;
        _rig.Run(1);
        button.Diamonds = 50;
        Click();
        Assert.Equal(0, _clicks);
    }

    [Fact]
    public void Whoever_goes_elsewhere_pays_at_once()
    {
        float[] places = [-400, 0, 400];
        foreach (float x in places)
        {
            Button button = _rig.Show(Counting());
            button.X = x;
            button.Diamonds = 5;
        }
        _rig.Run(1);
        foreach (float x in places)
        {
            Click(x);
            _rig.Run(0.25f);
        }
        Assert.Equal(places.Length, _clicks);
    }

    /// <param name="slips">It taps three times, and slips with the second.</param>
    /// <param name="between">In seconds, from the tap that has emptied the till to the next.</param>
    [Theory]
    [InlineData(false, 0.2f, 0), InlineData(false, 0.7f, 0), InlineData(false, 0.9f, 1)]
    [InlineData(true, 0.2f, 0), InlineData(true, 0.7f, 0), InlineData(true, 0.9f, 1)]
    public void A_hand_that_taps_on_at_a_till_does_not_open_the_room_behind_it(bool slips, float between, int heard)
    {
        var room = new Floor { Extent = new(100), CatchesTaps = true };
        var till = new Button { Extent = new(5), Z = -1 };
        till.Clicked += () => till.Active = false;
        _rig.Get<Stage>().World.Add(room);
        _rig.Get<Stage>().World.Add(till);
        till.WorldPlace = _rig.Get<Camera>().ToWorld(Middle);
        _rig.Run(1);
        Click();
        _rig.Run(between);
        if (slips)
        {
            Click(slip: 12);
            _rig.Run(between);
        }
        Click();
        Assert.Equal((false, heard), (till.Shown, room.Clicks));
    }

    [Theory]
    [InlineData(0.25f, 4)]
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
        var button = new Button { Extent = new(300) };
        button.Clicked += () => _clicks++;
        return button;
    }

    private void Click(float x = 0, float slip = 0)
    {
        _rig.Step(new Input(Middle + new Vector2(x, 0), true));
        _rig.Step(new Input(Middle + new Vector2(x + slip, 0), false));
    }

    /// <summary>As the game's rooms.</summary>
    private sealed class Floor : Image, ITouched
    {
        public int Clicks { get; private set; }
        public bool WantsPause => true;

        public void Touch(TouchPhase phase) => Clicks += phase == TouchPhase.Click ? 1 : 0;
    }
}
