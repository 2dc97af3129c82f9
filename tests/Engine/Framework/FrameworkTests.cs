/*
 * Checks scopes and their services, managers, bindable values and modules. Witness and Module
 * write the calls they get into a list, so that the order can be compared as a whole. Scopes are
 * given their services and come to life with Pelorn; tests that need a running game make a
 * HeadlessRobot themselves.
 */
namespace Marivos.Tests;

public sealed class FrameworkTests
{
    [Fact]
    public void A_service_plays_the_roles_that_it_is_registered_for()
    {
        List<string> calls = [];
        var world = new SmallScope(scope =>
        {
            // Serve gives a service its begin, update and tick calls, while As<ITick> leaves only
            // the tick although Witness could do more. The pause stops ticks but not updates, so
            // the second run adds just one entry.
            scope.Serve(new Witness("all", calls));
            scope.Register(new Witness("some", calls)).As<ITick>();
        });
        world.Pelorn();
        world.Run(PlayerLoopTiming.Update);
        world.Pause = true;
        world.Run(PlayerLoopTiming.Update);
        Assert.Equal(["all begins", "all updates", "all ticks", "some ticks", "all updates"], calls);
        Assert.Null(world.Get<Stage>(findInParent: true));
        Assert.Throws<PelornException>(() => new SmallScope(scope => scope.Register(calls).As<ITick>()).Pelorn());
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
        // The same listener as above, so 6 is heard once, and this handle ends it altogether.
        // Setting 7 silently makes the next 7 no change.
        IUnRegister listening = price.Register(heard.Add);
        price.Value = 5;
        price.Value = 6;
        price.SetValueWithoutEvent(7);
        price.Value = 7;
        listening.UnRegister();
        price.Value = 8;
        Assert.Equal([5, 6], heard);
    }

    [Fact]
    public void A_scope_is_built_and_ended_in_order_and_a_failure_ends_only_its_own_call()
    {
        using var robot = new HeadlessRobot();
        List<string> calls = [];
        var outer = new SmallScope(
            scope =>
            {
                scope.Serve(new Witness("first", calls) { Fails = true });
                scope.Serve(new Witness("second", calls));
                scope.RegisterBuildCallback(() => calls.Add("built"));
            },
            LifetimeScope.Running
        );
        outer.Pelorn();
        // The outer scope does its updates and ticks before the inner one, but the inner one ends
        // first.
        new Inner(outer, calls).Pelorn();
        robot.Run(0.01f);
        outer.Dispose();
        outer.Dispose();
        robot.Run(0.01f);
        Assert.Equal(
            [
                "first begins",
                "second begins",
                "built",
                "inner begins",
                "first updates",
                "second updates",
                "first ticks",
                "second ticks",
                "inner updates",
                "inner ticks",
                "inner ends",
                "first ends",
                "second ends",
            ],
            calls
        );
        // One failure comes from the update and one from the end; the calls of second go on after
        // both.
        Assert.Equal(2, robot.Get<Log>().TakeErrors().Count(line => line.Text == "Witness failed: first" && line.Stack != ""));
    }

    [Fact]
    public void The_pause_of_all_reaches_live_scopes_and_later_ones()
    {
        var outer = new SmallScope(_ => { });
        List<bool> heard = [];
        outer.RegisterPauseEvent(heard.Add);
        // Equal delegates, so true is heard once; setting the scope's own pause on top of the
        // common one is no change.
        outer.RegisterPauseEvent(heard.Add);
        outer.Helper.Pause = true;
        outer.Pause = true;
        // The scope inherits the pause at construction, without Pelorn. With this Inner in place,
        // another under the same parent is refused.
        Assert.True(new Inner(outer, []).Pause);
        Assert.Equal([true], heard);
        Assert.Throws<ArgumentException>(() => new Inner(outer, []));
    }

    [Fact]
    public void A_manager_that_asks_for_itself_fails_plainly()
    {
        using var robot = new HeadlessRobot();
        Assert.Contains("its own Init", Assert.Throws<InvalidOperationException>(() => Narcissus.I).Message);
    }

    [Fact]
    public void A_module_hears_every_entry_but_only_changes_of_the_foreground()
    {
        var modules = new ModuleSystem();
        var module = new Module();
        // Two entries and two exits are each passed on, but front and back come once. An unknown
        // id yields null from InvokeReturn and an exception from Enter.
        modules.AddModule(1, module);
        modules.Enter(1);
        modules.Enter(1);
        modules.Exit(1);
        modules.Exit(1);
        Assert.Equal(["enter", "front", "enter", "exit", "back", "exit"], module.Calls);
        Assert.Null(modules.InvokeReturn(2, 0));
        Assert.Throws<KeyNotFoundException>(() => modules.Enter(2));
    }

    private sealed class Purser : Manager<Purser>;

    private sealed class Narcissus : Manager<Narcissus>
    {
        public override void Init() => _ = I;
    }

    private sealed class Module : AbstractExecutor, IModule
    {
        public List<string> Calls { get; } = [];

        public void Enter() => Calls.Add("enter");

        public void Exit() => Calls.Add("exit");

        public void Foreground() => Calls.Add("front");

        public void Background() => Calls.Add("back");
    }

    private sealed class Inner(LifetimeScope parent, List<string> calls) : LifetimeScope(parent)
    {
        protected override void Configure() => Serve(new Witness("inner", calls));
    }

    private sealed class Witness(string name, List<string> calls) : AbstractSystem, IUpdate, ITick
    {
        public bool Fails { get; init; }

        public void Update(float deltaTime) => Risk("updates");

        public void Tick(float deltaTime) => calls.Add($"{name} ticks");

        protected override void OnInit() => calls.Add($"{name} begins");

        protected override void Disposeable(bool disposing) => Risk("ends");

        /// <summary>
        /// Writes the call down before it throws, so failed calls keep their place in the list.
        /// </summary>
        private void Risk(string call)
        {
            calls.Add($"{name} {call}");
            if (Fails)
                throw new InvalidOperationException(name);
        }
    }
}
