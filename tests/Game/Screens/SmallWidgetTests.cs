namespace Marivos.Tests;

public sealed class SmallWidgetTests : IDisposable
{
    private readonly HeadlessRobot _robot = new();

    public void Dispose() => _robot.Dispose();

    [Theory]
    [InlineData(true, -30, 40, -1)]
    [InlineData(false, 30, 40, 1)]
    [InlineData(true, 30, 40, 0)] // the wrong way round
    [InlineData(false, 30, 90, 0)] // outside the ring
    [InlineData(false, 120, 40, 0)] // a triangle is no circle
    public void Only_stirring_the_right_way_within_the_ring_counts(bool clockwise, float degreesAFrame, float radius, int sign)
    {
        var gesture = new GestureAround { bIsClockWise = clockwise, AroundCenterPoint = new Vector2(500, 400) };
        _robot.Get<Stage>().World.Add(gesture);
        for (int frame = 0; frame < 14; frame++)
        {
            (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(frame * degreesAFrame));
            _robot.Step(new Input(gesture.AroundCenterPoint + new Vector2(cos, sin) * radius, true));
        }
        Assert.Equal(sign * 12 * gesture.fRotateFactor * Robot.FrameTime, gesture.TotalRotate, 0.01f);
    }

    [Theory]
    [InlineData(0, 0, 7)]
    [InlineData(100, 50, 100)]
    [InlineData(-1, 200, 200)]
    [InlineData(100, 0, 300)]
    public void A_limited_box_follows_its_content_between_its_limits(float least, float most, float width)
    {
        var box = new PreferredSizeLimiter
        {
            Width = 7,
            MinSize = new(least, 0),
            MaxSize = new(most, 0),
        };
        box.Add(new Box { Width = 300 });
        box.Arrange();
        Assert.Equal(width, box.Width);
    }

    [Fact]
    public void Each_currency_tells_its_own_counters_until_they_leave()
    {
        PropertyAnimaManager hub = PropertyAnimaManager.I;
        string heard = "";
        (string Name, Action<Action<PropertyChange, bool>> Listen, Action<Action<PropertyChange, bool>> Leave)[] counters =
        [
            ("diamonds ", hub.ListenDiamondPropertyChanged, hub.RemoveDiamondPropertyChanged),
            ("certificates ", hub.ListenEmpPropertyChanged, hub.RemoveEmpPropertyChanged),
            ("coins ", hub.ListenCoinPropertyChanged, hub.RemoveCoinPropertyChanged),
            ("tokens ", hub.ListenInvestPropertyChanged, hub.RemoveInvestPropertyChanged),
        ];
        foreach ((string name, var listen, var leave) in counters)
        {
            Action<PropertyChange, bool> counter = (_, _) => heard += name;
            listen(counter);
            Play();
            leave(counter);
            Play();
        }
        Assert.Equal("diamonds certificates coins tokens ", heard);

        void Play()
        {
            hub.PlayPropertyAnima(PropertyChange.Add, true);
            hub.PlayEmpPropertyAnima(PropertyChange.Add, true);
            hub.PlayCoinPropertyAnima(PropertyChange.Add, true);
            hub.PlayInvestPropertyAnima(PropertyChange.Add, true);
        }
    }

    [Fact]
    public void The_mission_strip_shines_once_and_tells_when_its_pop_is_over()
    {
        var strip = _robot.Get<Catalogue>().Make<MissionProgress>(nameof(MissionProgress));
        _robot.Get<Stage>().Canvas[EUILayer.bottom].Add(strip);
        var body = (Drawn)strip.bgShiny.Parent!;
        strip.Init();
        _robot.Run(0.2f);
        Assert.False(body.Shines);
        strip.ShowComplete(strip.ShowNextMission);
        _robot.Run(0.5f);
        Assert.Equal((true, 1f, false), (body.Shines, strip.completeView.Scale, strip.nextTaskView.Active));
        _robot.Run(1.7f);
        Assert.Equal((false, true), (strip.completeView.Active, strip.nextTaskView.Active));
        _robot.Run(2.2f);
        Assert.Equal((false, false), (body.Shines, strip.nextTaskView.Active));
    }
}
