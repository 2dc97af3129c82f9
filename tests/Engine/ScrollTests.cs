namespace Marivos.Tests;

public sealed class ScrollTests : IDisposable
{
    private static readonly Vector2 Middle = new(960, 540);

    private readonly CanvasRig _rig = new();
    private readonly Dictionary<Box, int> _filled = [];

    public void Dispose() => _rig.Dispose();

    [Theory]
    [InlineData(MovementType.Elastic, true)]
    [InlineData(MovementType.Clamped, false)]
    public void Pulled_beyond_its_top_a_list_gives_a_little_and_comes_back(MovementType movement, bool gives)
    {
        ScrollRect scroll = _rig.Show(
            new ScrollRect
            {
                Extent = new(400),
                content = new Box { Extent = new(400, 2000) },
                movementType = movement,
            }
        );
        _rig.Drag(Middle, new Vector2(0, -20), 10);
        Assert.InRange(scroll.content.Y, gives ? -120 : 0, gives ? -40 : 0);
        _rig.Lift();
        _rig.Run(1.5f);
        Assert.Equal(default, scroll.content.Place);
    }

    [Fact]
    public void A_drag_that_begins_on_a_button_scrolls_on_and_does_not_click_and_the_wheel_stops_at_the_end()
    {
        var button = new Button { Extent = new(400, 2000) };
        button.Clicked += () => Assert.Fail("clicked");
        ScrollRect scroll = _rig.Show(
            new ScrollRect
            {
                Extent = new(400),
                content = new Line { Down = true, Children = [button] },
            }
        );
        _rig.Drag(Middle, new Vector2(0, 12), 10);
        _rig.Lift();
        float released = scroll.content.Y;
        _rig.Run(4);
        Assert.InRange(scroll.content.Y - released, 150, 300); // 600 a second, slowed by 0.135

        _rig.Step(new Input(Middle, false) { Wheel = -100 });
        _rig.Run(1);
        Assert.Equal((1600, 0), (scroll.content.Y, scroll.verticalNormalizedPosition));
    }

    /// <param name="height">Of the content; 400 are in view.</param>
    [Theory]
    [InlineData(2000, 20, 4, 1), InlineData(2000, 4, 20, 0), InlineData(2000, 60, 4, 0)]
    [InlineData(400, 4, 20, 1), InlineData(400, 4, 60, 0)]
    public void A_hand_that_slips_on_a_button_clicks_it_unless_it_drags_the_list(float height, float across, float up, int expected)
    {
        int clicks = 0;
        var button = new Button { Extent = new(400, height) };
        button.Clicked += () => clicks++;
        _rig.Show(
            new ScrollRect
            {
                Extent = new(400),
                content = new Line { Down = true, Children = [button] },
            }
        );
        _rig.Run(1);
        _rig.Drag(Middle, new Vector2(across, up) / 4, 4);
        _rig.Lift();
        Assert.Equal(expected, clicks);
    }

    [Theory]
    [InlineData(MovementType.Elastic, 4000, 0.2f, 0)]
    [InlineData(MovementType.Elastic, 4000, 1.5f, 1)]
    [InlineData(MovementType.Clamped, 8500, 0, 1)]
    public void A_finger_holds_a_list_that_glides_by_and_clicks_only_what_it_could_aim_at(
        MovementType movement,
        float fromTop,
        float after,
        int expected
    )
    {
        int clicks = 0;
        var content = new Box { Extent = new(400, 9000) };
        for (int row = 0; row < 90; row++)
        {
            var button = new Button { Extent = new(400, 100), Y = row * 100 - 4500 };
            button.Clicked += () => clicks++;
            content.Add(button);
        }
        ScrollRect scroll = _rig.Show(
            new ScrollRect
            {
                Extent = new(400),
                content = content,
                movementType = movement,
            }
        );
        scroll.content.Y = fromTop;
        _rig.Drag(Middle, new Vector2(0, 20), 8);
        _rig.Lift();
        _rig.Run(after);
        _rig.Step(new Input(Middle, true));
        float held = scroll.content.Y;
        _rig.Run(0.2f);
        Assert.InRange(scroll.content.Y - held, 0, 10 * expected);
        _rig.Lift();
        Assert.Equal(expected, clicks);
    }

    [Fact]
    public void The_bar_beside_a_list_hears_the_wheel_and_goes_with_the_finger_from_where_it_is_gripped()
    {
        ScrollRect list = _rig.Show(
            new ScrollRect
            {
                Extent = new(400),
                content = new Box { Extent = new(400, 800) },
            }
        );
        ShowBar(list, new(20, 400)).X = 300;
        Vector2 nearItsEnd = Middle + new Vector2(300, 90);
        list.verticalNormalizedPosition = 0.5f;
        _rig.Run(1);
        _rig.Drag(nearItsEnd, default, 1);
        Assert.Equal(200, list.content.Y, 0.1f);
        _rig.Drag(nearItsEnd, new Vector2(0, -10), 5);
        Assert.Equal(300, list.content.Y, 0.1f);
        _rig.Lift();
        _rig.Step(new Input(nearItsEnd, false) { Wheel = 0.5f });
        _rig.Run(1);
        Assert.Equal(235, list.content.Y, 0.1f);
    }

    [Fact]
    public void A_flick_throws_at_twice_the_speed_of_its_last_stroke_and_a_stroke_without_time_throws_nothing()
    {
        ScrollRectPro scroll = _rig.Show(
            new ScrollRectPro
            {
                Extent = new(400),
                content = new Box { Extent = new(400, 90000) },
            }
        );
        scroll.verticalNormalizedPosition = 0.5f;
        _rig.Drag(Middle, new Vector2(0, -30), 3);
        _rig.Drag(Middle + new Vector2(0, -70), new Vector2(0, 20), 4);
        _rig.Step(new Input(Middle + new Vector2(0, 30), false));
        Assert.InRange(scroll.velocity.Y, 1900, 2000);

        _rig.Step(new Input(Middle, true));
        float before = scroll.content.Y;
        _rig.Step(new Input(Middle + new Vector2(0, 50), false));
        _rig.Run(0.2f);
        Assert.Equal(before, scroll.content.Y);
    }

    [Theory]
    [InlineData(0, 1, 0, 0, 0, 0)]
    [InlineData(3, 1, 0, 0, 0, 3)]
    [InlineData(7, 3, 0, 0, 0, 7)]
    [InlineData(1000, 1, 0, 50_050, 500, 5)]
    [InlineData(1000, 2, 0, 250, 4, 10)]
    [InlineData(1000, 1, 300, 0, 0, 5)]
    public void A_list_shows_the_entries_in_view_and_owns_no_more_than_that(
        int count,
        int across,
        int top,
        int scrolled,
        int first,
        int shown
    )
    {
        ScrollView list = List(
            count,
            view =>
            {
                view.fixedCount = across;
                view.margin = new Padding(0, top, 0, 0);
            }
        );
        list.content.Y = scrolled;
        _rig.Run(CanvasRig.FrameTime);
        Assert.Equal(Enumerable.Range(first, shown), Entries());
        Assert.InRange(list.content.Children.Count, shown, Math.Max(1, shown));
        Assert.All(_filled.Where(item => item.Key.Active), item => Assert.Equal(-top - 50 - item.Value / across * 100, item.Key.Y));
    }

    [Theory]
    [InlineData(false, -1, 0, -130), InlineData(false, 0, -1, -130)]
    [InlineData(false, -1, 0, -130, Reading.RightToLeft), InlineData(false, 0, 1, -130, Reading.RightToLeft)]
    [InlineData(true, -1, 0, 130), InlineData(true, 0, -1, 0)]
    public void A_row_and_its_bar_hear_a_wheel_that_turns_either_way_and_a_column_only_its_own(
        bool down,
        float wheel,
        float aside,
        float moved,
        Reading reading = Reading.LeftToRight
    )
    {
        ScrollRect list = _rig.Show(
            new ScrollRect
            {
                Reading = reading,
                Extent = new(400),
                content = new Box { Extent = new(2000) },
                horizontal = !down,
                vertical = down,
            }
        );
        ShowBar(list, new(400, 20)).Y = 300;
        foreach (float y in (float[])[0, 300])
            _rig.Step(new Input(Middle + new Vector2(0, y), false) { Wheel = wheel, WheelAside = aside });
        _rig.Run(1);
        Assert.Equal(2 * moved, down ? list.content.Y : list.content.X, 0.1f);
    }

    [Fact]
    public void A_list_that_gets_shorter_while_scrolled_shows_what_is_left()
    {
        ScrollView list = List(1000, view => view.movementType = MovementType.Clamped);
        list.verticalNormalizedPosition = 0;
        _rig.Run(0.1f);
        list.numItems = 2;
        Assert.Equal([0, 1], Entries());
    }

    [Fact]
    public void An_endless_list_wraps_and_takes_the_short_way_round_and_any_other_goes_straight()
    {
        ScrollView list = List(
            10,
            view =>
            {
                view.loop = true;
                view.movementType = MovementType.Unrestricted;
            }
        );
        list.ScrollTo(9, 0.3f);
        _rig.Run(0.4f);
        Assert.Equal(-100, list.content.Y);
        Assert.Equal([9, 0, 1, 2, 3], Entries());

        list.loop = false;
        list.movementType = MovementType.Elastic;
        list.ScrollTo(9, 0);
        _rig.Run(CanvasRig.FrameTime);
        Assert.Equal([6, 7, 8, 9], Entries());
    }

    [Fact]
    public void A_snapping_list_comes_to_rest_on_a_line()
    {
        ScrollView list = List(100, view => view.autoAttach = true);
        list.velocity = new Vector2(0, 530);
        _rig.Run(4);
        Assert.Equal(300, list.content.Y);
    }

    private ScrollView List(int count, Action<ScrollView> setUp) =>
        _rig.Show(
            new ScrollView
            {
                Extent = new(400),
                content = new Box(),
                template = () => new Box { Extent = new(100) },
                numItems = count,
                onItemRender = (index, item) => _filled[item] = index,
            }.With(setUp)
        );

    private ScrollMark ShowBar(ScrollRect list, Vector2 size)
    {
        var knob = new Box();
        return _rig.Show(
            new ScrollMark
            {
                Extent = size,
                List = list,
                Knob = knob,
                Children = [knob],
            }
        );
    }

    private IEnumerable<int> Entries() =>
        _filled.Where(item => item.Key.Active).OrderBy(item => (-item.Key.Y, item.Key.X)).Select(item => item.Value);
}
