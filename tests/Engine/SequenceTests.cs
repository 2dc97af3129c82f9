namespace Marivos.Tests;

public sealed class SequenceTests
{
    [Fact]
    public void It_ends_exactly_and_goes_back_from_anywhere()
    {
        using var robot = new HeadlessRobot();
        var card = new Node();
        robot.Get<Stage>().World.Add(card);
        List<string> calls = [];
        Sequence opening = card.Animate()
            .Append(0.3f, card.Scaling(0.5f, 1), Ease.OutBack)
            .Call(() => calls.Add("open"))
            .Append(0.2f, card.Fading(0.2f, 1));
        robot.Run(1);
        Assert.Equal((1, 1), (card.Scale, card.Alpha));
        opening.PlayBackwards(() => calls.Add("shut"));
        robot.Run(1);
        Assert.Equal((0.5f, 0.2f), (card.Scale, card.Alpha));
        opening.PlayBackwards(() => calls.Add("shut again"));
        robot.Run(0.1f);
        Assert.Equal(["open", "open", "shut", "shut again"], calls);
    }

    [Fact]
    public void A_group_stands_still_and_a_broken_movement_stops_alone()
    {
        using var robot = new HeadlessRobot();
        var node = new Node();
        robot.Get<Stage>().World.Add(node);
        robot.Get<Tweens>().SetSpeed("ship", 0);
        node.Animate().Call(() => throw new InvalidOperationException("broken"));
        node.Animate("ship").Append(0.1f, node.Moving(Vector2.One));
        node.Animate().Append(0.1f, node.Scaling(1, 2));
        robot.Run(1);
        Assert.Equal((0, 2), (node.X, node.Scale));
        robot.Get<Tweens>().SetSpeed("ship", 2);
        robot.Run(1);
        Assert.Equal(1, node.X);
        Assert.Contains("An error inside a tween callback", Assert.Single(robot.Get<Log>().TakeErrors()).Text);
    }

    /// <summary>One step from 0 to 10 in a second with a call at its end, after so many eighths of a second.</summary>
    [Theory]
    [InlineData(Looping.Restart, 3, 0, 10, 2.5f, 1, false)]
    [InlineData(Looping.Restart, 3, 0, 40, 10, 3, true)]
    [InlineData(Looping.Restart, 2, 0.5f, 6, 2.5f, 0, false)]
    [InlineData(Looping.BackAndForth, Sequence.Endless, 0, 10, 7.5f, 2, false)]
    [InlineData(Looping.BackAndForth, 2, 0, 40, 0, 2, true)]
    [InlineData(Looping.Additive, 3, 0, 10, 12.5f, 1, false)]
    [InlineData(Looping.Additive, 3, 0, 40, 30, 3, true)]
    public void Loops_run_alike_by_themselves_and_within_another(
        Looping looping,
        int passes,
        float delay,
        int eighths,
        float x,
        int calls,
        bool ended
    )
    {
        foreach (bool nested in (bool[])[false, true])
        {
            using var robot = new HeadlessRobot();
            var node = new Node();
            int called = 0;
            bool over = false;
            robot.Get<Tweens>().SetSpeed("ship", 2);
            Sequence sequence = node.Animate("ship")
                .Append(1, node.MovingX(10), Ease.Linear)
                .Call(() => called++)
                .Loop(looping, passes)
                .Delay(delay)
                .Then(() => over = true);
            if (nested)
                node.Animate("ship").Append(sequence);
            for (int i = 0; i < eighths; i++)
                robot.Game.Step(default, 1 / 16f);
            Assert.Equal((x, calls, ended), (node.X, called, over));
        }
    }

    [Fact]
    public void What_is_appended_comes_after_a_late_insert_and_a_call_may_end_it_all()
    {
        using var robot = new HeadlessRobot();
        var node = new Node();
        Sequence sequence = node.Animate().Append(0.2f, node.MovingX(1)).Insert(0.6f, 0.2f, node.MovingY(1));
        sequence.Call(sequence.Kill).Append(0.2f, node.Scaling(2)).Then(() => node.X = -1);
        Assert.Equal(1, sequence.Seconds, 3);
        robot.Run(2);
        Assert.Equal((1, 1, 1), (node.X, node.Y, node.Scale));
    }

    [Fact]
    public void An_ease_may_swing_out_and_ends_exactly()
    {
        using var robot = new HeadlessRobot();
        var node = new Node();
        float farthest = 0;
        int ends = 0;
        node.Animate().Append(1, node.MovingX(10), Ease.OutBack).EachStep(() => farthest = MathF.Max(farthest, node.X)).Then(() => ends++);
        robot.Run(2);
        Assert.Equal((11, 10, 1), (MathF.Round(farthest), node.X, ends));
    }

    [Fact]
    public void A_path_tells_each_of_its_points_and_a_turn_takes_the_short_way()
    {
        using var robot = new HeadlessRobot();
        Node walker = new() { Rotation = 350 };
        Node gull = new();
        Vector2[] way = [new(1, 0), new(1, 3)];
        List<int> reached = [];
        walker
            .Animate()
            .Append(2, walker.Following(way, reached.Add), Ease.Linear)
            .Join(2, walker.Turning(10), Ease.Linear)
            .Join(2, gull.Curving(way));
        for (int i = 0; i < 16; i++)
            robot.Game.Step(default, 1 / 16f);
        Assert.Equal((new Vector2(1, 1), 0), (walker.Place, walker.Rotation));
        robot.Run(2);
        Assert.Equal([0, 1, 2], reached);
        Assert.Equal((way[1], way[1]), (walker.Place, gull.Place));
    }

    /// <summary>The letters are what must move: place along x, y and z, width, height, rotation.</summary>
    [Theory]
    [InlineData("x", 1)]
    [InlineData("y", 1)]
    [InlineData("z", 1)]
    [InlineData("xy", 1)]
    [InlineData("xyz", 1)]
    [InlineData("w", 1)]
    [InlineData("h", 1)]
    [InlineData("wh", 1)]
    [InlineData("r", 1)]
    [InlineData("xy", 0)]
    [InlineData("xy", 0.001f)]
    public void A_shake_moves_only_its_axes_keeps_its_bounds_and_ends_where_it_began(string axes, float seconds)
    {
        using var robot = new HeadlessRobot();
        robot.Run(0.1f);
        var hull = new Node
        {
            X = 5,
            Z = -27.000123,
            Rotation = 10,
        };
        robot
            .Get<Stage>()
            .World.Add(
                new Node
                {
                    X = 2,
                    Z = -1,
                    Children = [hull],
                }
            );
        double[] Values() => [hull.X, hull.Y, hull.Z, hull.ScaleX, hull.ScaleY, hull.Rotation];
        double[] start = Values();
        double[] farthest = new double[6];
        int ends = 0;
        void Watch() => farthest = [.. Values().Select((value, i) => Math.Max(farthest[i], Math.Abs(value - start[i])))];
        Action<float, float, float, Action?> shake = axes switch
        {
            "x" => hull.ShakePositionX,
            "y" => hull.ShakePositionY,
            "z" => hull.ShakePositionZ,
            "xy" => hull.ShakePositionXY,
            "xyz" => hull.ShakePosition,
            "w" => hull.ShakeScaleX,
            "h" => hull.ShakeScaleY,
            "wh" => hull.ShakeScale,
            _ => hull.ShakeRotation,
        };
        robot.Stepped += Watch;
        shake(13, 80, seconds, () => ends++);
        Watch();
        robot.Run(seconds + 0.2f);
        Assert.Equal(seconds < 1 ? "" : axes, string.Concat("xyzwhr".Where((_, i) => farthest[i] > 0.001)));
        Assert.InRange(farthest.Max(), seconds < 1 ? 0 : 2, 13);
        Assert.Equal((1, start[2]), (ends, hull.Z));
        Assert.Equal(start, Values(), (was, now) => Math.Abs(was - now) < 1e-5);
    }
}
