namespace Marivos.Tests;

public sealed class SceneTests
{
    [Fact]
    public void Parts_are_called_in_order()
    {
        using var robot = new HeadlessRobot();
        List<string> calls = [];
        var child = new Witness("child", calls);
        var parent = new Witness("parent", calls) { Children = [child] };
        robot.Get<Stage>().World.Add(parent);
        robot.Run(0.03f);
        parent.Active = false;
        parent.Destroy();
        Assert.False(child.Destroyed);
        robot.Run(0.03f);
        Assert.True(child.Destroyed);
        Assert.Equal(
            [
                "parent shown True",
                "child shown True",
                "parent starts",
                "child starts",
                "parent updates",
                "child updates",
                "parent late",
                "child late",
                "parent shown False",
                "child shown False",
                "parent updates",
                "child updates",
                "parent late",
                "child late",
                "parent gone",
                "child gone",
            ],
            calls
        );
    }

    [Fact]
    public void What_is_gone_is_safe_to_hold()
    {
        using var robot = new HeadlessRobot();
        var node = new Witness("guest", []);
        robot.Get<Stage>().World.Add(node);
        bool called = false;
        node.Animate().Append(0.1f, node.Moving(Vector2.One)).Call(() => called = true);
        Task wait = node.WaitALittle();
        node.Destroy();
        node.Destroy();
        robot.Run(1);
        node.X = 5;
        node.Active = false;
        node.Animate().Call(() => called = true);
        robot.Run(1);
        Assert.False(called || wait.IsCompleted);
        new Node { Children = [new Node()] }.Destroy(); // never on the stage
    }

    private sealed class Witness(string name, List<string> calls) : Node, IUpdate, ILateUpdate
    {
        public Task WaitALittle() => Wait(0.1f);

        public void Update(float deltaTime) => calls.Add($"{name} updates");

        public void ILateUpdate(float deltaTime) => calls.Add($"{name} late");

        protected override void OnStart() => calls.Add($"{name} starts");

        protected override void OnShown(bool shown) => calls.Add($"{name} shown {shown}");

        protected override void OnDestroy() => calls.Add($"{name} gone");
    }
}
