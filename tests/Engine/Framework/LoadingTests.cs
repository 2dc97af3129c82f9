/*
 * Checks how loads are queued, counted and reported. _loader collects the loads, Loading starts
 * them, and _system carries them out and publishes its progress in Process. The constructor puts
 * both into one running scope and records each change of progress for the tests to compare.
 */
namespace Marivos.Tests;

public sealed class LoadingTests : IDisposable
{
    private readonly HeadlessRobot _robot = new();
    /// <summary>
    /// One load at a time makes the order and the steps of progress predictable.
    /// </summary>
    private readonly ResSystem _system = new() { LoadTaskCount = 1 };
    private readonly ResSubSystem _loader = new("");
    private readonly List<float> _progress = [];
    private readonly SmallScope _scope;

    public LoadingTests()
    {
        _scope = new SmallScope(scope => Array.ForEach<object>([_system, _loader], scope.Serve), LifetimeScope.Running);
        _scope.Pelorn();
        _system.Process.Register(_progress.Add);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Loads_come_in_turn_a_failed_one_counts_and_the_end_waits_for_the_bar(bool workers)
    {
        List<string?> heard = [];
        _system.UsesWorkers = workers;
        _loader.Load("first", () => "a", heard.Add);
        _loader.Load<string>("second", () => throw new IOException("torn"), heard.Add);
        _loader.Load("third", () => "c", heard.Add);
        _loader.AddLoadedCall(Loaded);
        _loader.AddLoadedCall(Loaded);
        _loader.Loading();
        _robot.Until(() => _system.Process == ResSystem.Finished, atMost: float.MaxValue);
        // The failed load counts as a third and is heard as null. Finished follows as 2 after the
        // full bar, and the loaded call still waits for UILoadFinish and comes once.
        Assert.Equal([1 / 3f, 2 / 3f, 1, 2], _progress);
        Assert.Equal(["a", null, "c"], heard);
        _system.UILoadFinish();
        _system.UILoadFinish();
        Assert.Equal(["a", null, "c", "loaded"], heard);
        Assert.Equal("second can't be loaded: torn", Assert.Single(_robot.Get<Log>().TakeErrors()).Text);

        void Loaded() => heard.Add("loaded");
    }

    [Fact]
    public void Loads_that_bring_further_ones_do_not_pass_for_the_end()
    {
        bool arrived = false;
        // The second load is queued from the callback of the first; the progress stays at 1 for
        // it, and 2 comes only once.
        _loader.Load("first", () => "a", _ => _loader.Load("second", () => "b", _ => arrived = true));
        _loader.Loading();
        _robot.Run(1);
        Assert.True(arrived);
        Assert.Equal([1, 2], _progress);
    }

    [Fact]
    public void Templates_of_a_label_are_at_hand_and_what_was_made_of_them_ends_with_the_scope()
    {
        _robot.Get<Catalogue>().Add("Buoy", _ => new Node(), "Afloat");
        _loader.LoadAssetsAsync("Afloat");
        _loader.Loading();
        Assert.Null(_loader.Instantiate("Buoy"));
        _robot.Run(0.2f);
        Node buoy = _loader.Instantiate("Buoy")!;
        // Only the name counts here: folder and extension are no part of the entry Buoy.
        Assert.Equal((true, false), (_loader.AssetLocate<Prefab>("Sea/Buoy.prefab"), _loader.AssetLocate<Prefab>("Sea/Kraken.prefab")));
        _scope.Dispose();
        Assert.True(buoy.Destroyed);
    }

    public void Dispose() => _robot.Dispose();
}
