namespace Marivos.Tests;

public sealed class PointerTests : IDisposable
{
    private static readonly Vector2 Middle = new(960, 540);

    private readonly HeadlessRobot _robot = new();
    private readonly List<string> _heard = [];

    private Pointer Pointer => _robot.Get<Pointer>();

    public void Dispose() => _robot.Dispose();

    [Theory]
    [InlineData(0, 0, "button Press, button Release, button Click")]
    [InlineData(9, 0, "button Press, button Release, button Click")]
    [InlineData(12, 0, "button Press, row begins, row drags, button Leave, button Release, row ends")]
    [InlineData(0, 12, "button Press, column begins, column drags, button Leave, button Release, column ends")]
    public void A_drag_goes_up_to_the_first_who_wants_it_and_is_no_click(float across, float up, string expected)
    {
        var row = new List("row", Vector2.UnitX, _heard) { Children = [Pad("button")] };
        OnCanvas(new List("column", Vector2.UnitY, _heard) { Children = [row] });
        Vector2 end = Middle + new Vector2(across, up);
        Play(new Input(Middle, true), new Input(end, true), new Input(end, false));
        Assert.Equal(expected, string.Join(", ", _heard));
    }

    [Theory]
    [InlineData(30, false, "pad Press, pad Release, pad Click")]
    [InlineData(300, false, "pad Press, pad Leave, pad Release")]
    [InlineData(0, true, "pad Press, pad Release")]
    public void Only_a_finger_that_is_lifted_on_its_button_clicks(float slip, bool losesFocus, string expected)
    {
        OnCanvas(Pad("pad"));
        Vector2 end = Middle + new Vector2(slip, 0);
        Play(new Input(Middle, true), new Input(end, true) { Unfocused = losesFocus }, new Input(end, false));
        Assert.Equal(expected, string.Join(", ", _heard));
    }

    [Theory]
    [InlineData(0.9f, 0, "pad Press, pad Release, pad Click")]
    [InlineData(1, 300, "pad Press, pad Release")]
    public void A_button_may_shrink_under_the_finger_but_one_that_slides_away_is_not_clicked(float scale, float slide, string expected)
    {
        Listening pad = Pad("pad");
        OnCanvas(pad);
        Vector2 edge = Middle + new Vector2(48, 0);
        Play(new Input(edge, true));
        pad.Scale = scale;
        pad.X += slide;
        Play(new Input(edge, true), new Input(edge, false));
        Assert.Equal(expected, string.Join(", ", _heard));
    }

    [Theory]
    [InlineData(0, "below Press, below Release, below Click")]
    [InlineData(0.01f, "below Press, below Release, below Click")]
    [InlineData(1, "front Press, front Release, front Click")]
    public void What_is_scaled_to_nothing_takes_no_tap(float scale, string expected)
    {
        OnCanvas(Pad("below"));
        OnCanvas(new Box { Scale = scale, Children = [Pad("front")] });
        Vector2 beside = Middle + new Vector2(20, 0);
        Play(new Input(beside, true), new Input(beside, false));
        Assert.Equal(expected, string.Join(", ", _heard));
    }

    [Fact]
    public void A_refused_point_goes_down_to_the_front_most_thing_in_the_scene()
    {
        Listening ring = Pad("ring");
        Listening near = Pad("near");
        Listening far = Pad("far");
        ring.Refuses = true;
        near.Z = -0.000001;
        OnCanvas(ring);
        _robot.Get<Stage>().World.Add(new Node { Z = -81, Children = [near, far] });
        _robot.Run(0.5f);
        Play(new Input(Middle, true), new Input(Middle, false) { Wheel = 2 });
        Assert.Equal(2, Pointer.Wheel);
        Play(new Input(Middle, true));
        Pointer.SceneTaps = false;
        Play(new Input(Middle, false), new Input(Middle, true));
        Assert.Equal(["near Press", "near Release", "near Click", "near Press", "near Release"], _heard);
    }

    [Theory]
    [InlineData(true, "0 Began | 0 Stationary 4 Began | 0 Ended 4 Moved | 4 Ended")]
    [InlineData(false, "0 Began | 0 Stationary | 0 Ended | ")]
    public void Fingers_keep_their_ids(bool several, string expected)
    {
        Pointer.MultiTouch = several;
        Input[] frames =
        [
            new(Middle, true),
            new(Middle, true) { Fingers = new[] { new Finger(4, default) } },
            new(Middle, false) { Fingers = new[] { new Finger(4, Vector2.One) } },
            new(Middle, false),
        ];
        Assert.Equal(
            expected,
            string.Join(
                " | ",
                frames.Select(frame =>
                {
                    Play(frame);
                    return string.Join(' ', Pointer.Touches.Select(touch => $"{touch.Id} {touch.Phase}"));
                })
            )
        );
    }

    private Listening Pad(string name) =>
        new(_heard)
        {
            Name = name,
            Width = 100,
            Height = 100,
            CatchesTaps = true,
        };

    private void OnCanvas(Node node)
    {
        _robot.Get<Stage>().Canvas[EUILayer.center].Add(node);
        _robot.Run(0.5f);
    }

    private void Play(params Input[] frames) => Array.ForEach(frames, input => _robot.Game.Step(input, 0.02f));

    private sealed class Listening(List<string> heard) : Image, ITouched
    {
        public bool Refuses { get; set; }

        public override bool Covers(Vector2 world) => !Refuses && base.Covers(world);

        public void Touch(TouchPhase phase) => heard.Add($"{Name} {phase}");
    }

    private sealed class List(string name, Vector2 way, List<string> heard) : Box, IDragged
    {
        public bool BeginDrag(Touch touch)
        {
            bool mine = Vector2.Dot(touch.Place - touch.Start, way) != 0;
            if (mine)
                heard.Add($"{name} begins");
            return mine;
        }

        public void Drag(Touch touch) => heard.Add($"{name} drags");

        public void EndDrag(Touch touch) => heard.Add($"{name} ends");
    }
}
