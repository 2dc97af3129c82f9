using System.Collections.Concurrent;
using System.Diagnostics;

namespace Zenthal.Components;

/// <summary>
/// A road on which work from other threads reaches the main one, with a budget for each frame. Fetch it before the other
/// thread starts: only the main one may ask a scope. The game itself uses <see cref="Marivos.Engine.MainThread"/>.
/// </summary>
public sealed class MainThreadDispatch
{
    /// <summary>Either the main thread runs it or its caller gives up on it, never both.</summary>
    private sealed class Call(Func<object?> work)
    {
        private readonly TaskCompletionSource<object?> _over = new(TaskCreationOptions.RunContinuationsAsynchronously);
        private int _taken;

        public Task<object?> Result => _over.Task;

        public bool Take() => Interlocked.Exchange(ref _taken, 1) == 0;

        public void Fail(Exception fault) => _over.SetException(fault);

        public void Run()
        {
            try
            {
                if (Take())
                    _over.SetResult(work());
            }
            catch (Exception fault)
            {
                Fail(fault);
            }
        }
    }

    private readonly ConcurrentQueue<Call> _calls = new();
    private readonly ConcurrentQueue<Action> _actions = new();
    private readonly ConcurrentQueue<(Func<bool> Tester, Call Awaiter)> _waits = new();
    private volatile Thread? _mainThread;

    /// <summary>Nothing new is begun in a frame after so many milliseconds.</summary>
    public int MaxWorkTimeMs
    {
        get;
        set =>
            field =
                value >= 1 ? value : throw new ArgumentOutOfRangeException(nameof(value), "The max work time must be larger than zero.");
    } = 30;

    private Thread MainThread =>
        _mainThread
        ?? throw new InvalidOperationException(
            "The main thread dispatcher has not been "
                + "initialized. Make sure to call Initialize() at least once from the main thread before using the dispatcher."
        );

    public void Initialize()
    {
        if (_mainThread == null)
        {
            CallProvider.AddUpdateListener(OnUpdate);
            _mainThread = Thread.CurrentThread;
        }
        else if (!CheckAccess())
            throw new InvalidOperationException(
                "The main thread dispatch has already been initialized from another thread, "
                    + "are you sure you only call initialize from the main thread?"
            );
    }

    public bool CheckAccess() => MainThread == Thread.CurrentThread;

    /// <summary>Never runs it at once, not even on the main thread. A failure is logged.</summary>
    public void InvokeAsync(Action action)
    {
        _ = MainThread;
        _actions.Enqueue(action);
    }

    public void InvokeAsync(Delegate callable, params object?[] arguments) => InvokeAsync(() => callable.DynamicInvoke(arguments));

    /// <summary>At once on the main thread. Every failure comes through the task; after a timeout the action never runs.</summary>
    public Task Invoke(Action action, TimeSpan timeout) => Invoke(AsFunction(action), timeout);

    public Task Invoke(Action action) => Invoke(action, Timeout.InfiniteTimeSpan);

    public Task<T> Invoke<T>(Func<T> function) => Invoke(function, Timeout.InfiniteTimeSpan);

    public Task<object?> Invoke(Delegate callable, params object?[] arguments) => Invoke<object?>(() => callable.DynamicInvoke(arguments));

    public Task<object?> Invoke(Delegate callable, TimeSpan timeout, params object?[] arguments) =>
        Invoke<object?>(() => callable.DynamicInvoke(arguments), timeout);

    public async Task<T> Invoke<T>(Func<T> function, TimeSpan timeout)
    {
        if (CheckAccess())
            return function();
        var call = new Call(() => function());
        _calls.Enqueue(call);
        await ((Task)call.Result.WaitAsync(timeout)).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        return call.Take() ? throw new TimeoutException() : (T)(await call.Result.ConfigureAwait(false))!;
    }

    /// <summary>Blocks another thread until the tester, asked once a frame, says yes and the awaiter has run.</summary>
    public void Await(Func<bool> tester, Action awaiter)
    {
        if (CheckAccess())
        {
            awaiter();
            return;
        }
        var call = new Call(AsFunction(awaiter));
        _waits.Enqueue((tester, call));
        call.Result.GetAwaiter().GetResult();
    }

    private static Func<object?> AsFunction(Action action) =>
        () =>
        {
            action();
            return null;
        };

    private void OnUpdate()
    {
        long start = Stopwatch.GetTimestamp();
        while (HasTime() && _calls.TryDequeue(out Call? call))
            call.Run();
        for (int count = _actions.Count; count > 0 && HasTime() && _actions.TryDequeue(out Action? action); count--)
            Run(action);
        for (int count = _waits.Count; count > 0 && _waits.TryDequeue(out var wait); count--)
            Test(wait.Tester, wait.Awaiter);

        bool HasTime() => (long)Stopwatch.GetElapsedTime(start).TotalMilliseconds <= MaxWorkTimeMs;
    }

    private static void Run(Action action)
    {
        try
        {
            action();
        }
        catch (Exception fault)
        {
            Log.Error($"An asynchronous call on the main thread caused an exception:\n{fault}");
        }
    }

    private void Test(Func<bool> tester, Call awaiter)
    {
        try
        {
            if (tester())
                awaiter.Run();
            else
                _waits.Enqueue((tester, awaiter));
        }
        catch (Exception fault)
        {
            awaiter.Fail(fault);
        }
    }
}
