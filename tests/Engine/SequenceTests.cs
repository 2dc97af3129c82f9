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
}
