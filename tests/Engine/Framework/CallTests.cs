/*
 * Checks how the framework delivers calls: to listeners, in periodic turns, to singletons and from
 * other threads to the main one. Says makes actions that write a word into _calls, and the tests
 * compare that list. The test's own thread acts as the main thread, so queued work runs only while
 * the robot steps frames.
 */
using Zenthal.Components;
using Zenthal.Core;

namespace Marivos.Tests;

public sealed class CallTests : IDisposable
{
    private readonly HeadlessRobot _robot = new();
    private readonly List<string> _calls = [];

    [Fact]
    public void Listeners_come_and_go_with_the_next_pass_and_the_last_fills_a_gap()
    {
        var controller = new CallController();
        Action a = Says("a");
        Action c = Says("c");
        Action late = Says("late");
        Action never = Says("never");
        Action b = Says("b") + (() => controller.AddListener(late));
        // a counts once although it is added twice, and late, added during the first pass, waits
        // for the second. Then a leaves [a, b, c], c as the last moves into its place, and late
        // joins behind: c, b, late. Taking c off and adding it back in between changes nothing.
        controller = controller + a + a + b + c + never - never;
        controller.Invoke();
        controller = controller - a - c + c;
        Assert.Equal((3, false), (controller.Count, controller.ContainsListener(a)));
        controller.Invoke();
        Assert.Equal(["a", "b", "c", "c", "b", "late"], _calls);
    }

    [Fact]
    public void Periodic_listeners_take_turns_within_their_budget()
    {
        Action[] slow = [.. "abc".Select(name => Says($"{name}") + (() => Thread.Sleep(2)))];
        Array.ForEach(slow, CallProvider.AddPeriodicUpdateListener);
        _robot.Run(0.1f);
        Assert.Empty(_calls);
        // Each listener sleeps 2 ms against a budget of 1, so a frame has time for one. With a
        // gone the turn goes on at b: b, c, b.
        CallProvider.MaxPeriodicUpdateDuration = 1;
        _robot.Until(() => _calls.Count == 1);
        CallProvider.RemovePeriodicUpdateListener(slow[0]);
        _robot.Until(() => _calls.Count == 4);
        Assert.Equal(["a", "b", "c", "b"], _calls);
        Assert.Throws<ArgumentException>(() => CallProvider.MaxPeriodicUpdateDuration = float.NaN);
    }

    [Fact]
    public void There_is_one_of_a_singleton_and_no_new_one_at_the_end()
    {
        Assert.True(Captain.CanAccessInstance);
        Captain captain = Captain.Instance;
        Captain second = new();
        _robot.Get<Stage>().World.Add(second);
        _robot.Run(0.01f);
        Assert.Equal((true, false, "Singleton Container"), (second.Destroyed, Captain.CanAccessInstance, captain.Parent!.Name));
        _robot.Get<SingletonHelper>().OnApplicationExit();
        // After the exit an existing instance is still returned; only making a new one throws.
        Assert.Same(captain, Captain.Instance);
        captain.Destroy();
        _robot.Run(0.01f);
        Assert.Throws<InvalidOperationException>(() => Captain.Instance);
    }

    [Fact]
    public void Actions_wait_for_a_frame_keep_their_order_and_their_budget_and_fail_alone()
    {
        Assert.Throws<InvalidOperationException>(() => new MainThreadDispatch().InvokeAsync(Says("early")));
        var dispatch = _robot.Get<MainThreadDispatch>();
        dispatch.MaxWorkTimeMs = 1;
        // Sleeping 3 ms uses up the frame's budget of 1, so the rest waits for a later frame.
        dispatch.InvokeAsync(Says("slow") + (() => Thread.Sleep(3)));
        dispatch.InvokeAsync(() => throw new IOException());
        dispatch.InvokeAsync(Says("last"));
        Assert.Empty(_calls);
        _robot.Until(() => _calls.Count > 0);
        Assert.Equal(["slow"], _calls);
        _robot.Until(() => _calls.Count == 2);
        Assert.StartsWith("An asynchronous call on the main thread", Assert.Single(_robot.Get<Log>().TakeErrors()).Text);
    }

    [Fact]
    public void Another_thread_gets_results_and_failures_and_what_it_gave_up_on_never_runs()
    {
        var dispatch = _robot.Get<MainThreadDispatch>();
        Task<int> where = null!;
        Task<int> broken = null!;
        Task impatient = null!;
        int tests = 0;
        var worker = new Thread(() =>
        {
            where = dispatch.Invoke(() => Environment.CurrentManagedThreadId);
            broken = dispatch.Invoke<int>(() => throw new IOException());
            impatient = dispatch.Invoke(Says("stale"), TimeSpan.Zero);
            dispatch.Await(() => ++tests == 4, Says("awaited"));
        })
        {
            IsBackground = true,
        };
        worker.Start();
        // No frame runs here, so the zero timeout expires while the action is still queued. The
        // worker has set where and broken by then, which is why the next condition needs no null
        // checks.
        Patience.Until(() => impatient is { IsCompleted: true });
        Patience.Until(() => !worker.IsAlive && where.IsCompleted && broken.IsCompleted, () => _robot.Run(0.02f));
        Assert.True(where is { Result: var thread } && thread == Environment.CurrentManagedThreadId);
        Assert.IsType<IOException>(broken.Exception!.InnerException);
        Assert.IsType<TimeoutException>(impatient.Exception!.InnerException);
        Assert.Equal(("awaited", 4), (Assert.Single(_calls), tests));
    }

    public void Dispose() => _robot.Dispose();

    /// <summary>
    /// Each call returns a different delegate, so a listener that is to be removed must be kept in
    /// a variable.
    /// </summary>
    private Action Says(string word) => () => _calls.Add(word);

    private sealed class Captain : SingletonBehaviour<Captain>;
}
