namespace Marivos.Tests;

public sealed class FrameworkTests
{
    [Fact]
    public void A_service_plays_the_roles_that_it_is_registered_for()
    {
        List<string> calls = [];
        var world = new Small(scope =>
        {
            scope.Serve(new Witness("all", calls));
            scope.Register(new Witness("some", calls)).As<ITick>();
        });
        world.Pelorn();
        world.Run(PlayerLoopTiming.Update);
        world.Pause = true;
        world.Run(PlayerLoopTiming.Update);
        Assert.Equal(["all begins", "all updates", "all ticks", "some ticks", "all updates"], calls);
        Assert.Null(world.Get<Stage>(findInParent: true));
        Assert.Throws<PelornException>(() => new Small(scope => scope.Register(calls).As<ITick>()).Pelorn());
    }

    [Fact]
    public void Games_side_by_side_have_managers_of_their_own()
    {
        using var left = new HeadlessRobot();
        Purser manager = Purser.I;
        using var right = new HeadlessRobot();
        Assert.NotSame(manager, Purser.I);
        left.Run(0.1f);
        Assert.Same(manager, Purser.I);
        Assert.Same(manager, left.Get<Purser>());
    }

    [Fact]
    public void A_value_tells_each_listener_once_and_only_of_changes()
    {
        var price = new BindableProperty<int>(5);
        List<int> heard = [];
        price.RegisterWithInitValue(heard.Add);
        IUnRegister listening = price.Register(heard.Add);
        price.Value = 5;
        price.Value = 6;
        price.SetValueWithoutEvent(7);
        price.Value = 7;
        listening.UnRegister();
        price.Value = 8;
        Assert.Equal([5, 6], heard);
    }

    /// <summary>Old saved games must read the same for ever.</summary>
    [Fact]
    public void Records_have_one_form()
    {
        string text = JsonUtils.ToJson(new Record { Rooms = { 7 }, Names = { [EUILayer.pop] = "Ünal" } });
        Assert.Equal("""{"Rooms":[1,7],"Layer":4,"Level":2,"Names":{"pop":"Ünal"}}""", text);
        Assert.Equal([1, 1, 7], JsonUtils.ToObject<Record>(text)!.Rooms);
        Assert.Null(JsonUtils.ToObject<Record>("{half"));
    }

    private sealed class Purser : Manager<Purser>;

    private sealed class Record
    {
        public int Level { get; set; } = 2;
        public List<int> Rooms = [1];
        public Dictionary<EUILayer, string> Names { get; } = [];
        public EUILayer Layer = EUILayer.top;
    }

    private sealed class Small(Action<LifetimeScope> configure) : LifetimeScope
    {
        protected override void Configure() => configure(this);
    }

    private sealed class Witness(string name, List<string> calls) : AbstractSystem, IUpdate, ITick
    {
        protected override void OnInit() => calls.Add($"{name} begins");
        public void Update(float deltaTime) => calls.Add($"{name} updates");
        public void Tick(float deltaTime) => calls.Add($"{name} ticks");
    }
}
