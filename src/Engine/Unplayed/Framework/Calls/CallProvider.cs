/*
 * Passes the engine's update, fixed and late steps on to plain delegates, through one controller
 * for each kind. Periodic listeners instead sit in a list that is walked in turn under a time
 * budget, with _due remembering whose turn is next. Their additions and removals wait in two lists
 * until the next periodic tick, so the list never changes while it is being walked. The static
 * members reach all this state through Instance, which makes the node on first use and throws if
 * it would have to do so while quitting.
 */
using System.Diagnostics;
using Zenthal.Core;

namespace Zenthal.Components;

/// <summary>Lets plain objects take part in the frame. Periodic listeners share a budget and take turns.</summary>
public sealed class CallProvider : SingletonBehaviour<CallProvider>, IUpdate, IFixedUpdate, ILateUpdate
{
    private const float SmallestBudget = 0.0001f;

    private readonly CallController _updates = new();
    private readonly CallController _fixedUpdates = new();
    private readonly CallController _lateUpdates = new();
    private readonly List<Action> _periodic = [];
    private readonly List<Action> _coming = [];
    private readonly List<Action> _going = [];
    private int _due;
    private float _budget;

    /// <summary>Milliseconds in each frame for the periodic listeners. Until it is set, none of them runs.</summary>
    public static float MaxPeriodicUpdateDuration
    {
        get => Instance._budget;
        // Zero and negative values are raised to the smallest budget, so setting one does not
        // switch the periodic listeners off.
        set =>
            Instance._budget = float.IsFinite(value)
                ? MathF.Max(value, SmallestBudget)
                : throw new ArgumentException(
                    "The maximum periodic update duration cannot be NaN or infinite. "
                        + "For unbounded updates, use the update callback instead of the periodic update callback."
                );
    }

    public static void AddUpdateListener(Action listener) => Instance._updates.AddListener(listener);

    public static void RemoveUpdateListener(Action listener) => Instance._updates.RemoveListener(listener);

    public static void AddFixedUpdateListener(Action listener) => Instance._fixedUpdates.AddListener(listener);

    public static void RemoveFixedUpdateListener(Action listener) => Instance._fixedUpdates.RemoveListener(listener);

    /// <summary>Late in the frame, before it is drawn.</summary>
    public static void AddOnGuiListener(Action listener) => Instance._lateUpdates.AddListener(listener);

    public static void RemoveOnGuiListener(Action listener) => Instance._lateUpdates.RemoveListener(listener);

    public static void AddPeriodicUpdateListener(Action listener) => Move(listener, Instance._going, Instance._coming);

    public static void RemovePeriodicUpdateListener(Action listener) => Move(listener, Instance._coming, Instance._going);

    public void UpdateTick()
    {
        // Runs before the periodic clock starts, so time spent here does not count against the
        // budget.
        _updates.Invoke();
        PeriodicUpdateTick();
    }

    public void FixedUpdateTick() => _fixedUpdates.Invoke();

    /// <summary>Goes on where the last frame stopped, until the budget is spent or each has had its turn.</summary>
    public void PeriodicUpdateTick()
    {
        TakeChanges();
        long start = Stopwatch.GetTimestamp();
        // Time is checked only between listeners, so a slow one can overrun the budget. The count
        // of turns keeps a listener from running twice in one tick.
        for (int turns = 0; turns < _periodic.Count && Stopwatch.GetElapsedTime(start).TotalMilliseconds < _budget; turns++)
        {
            try
            {
                _periodic[_due]();
            }
            catch (Exception fault)
            {
                // Caught here so that _due still moves on; otherwise a failing listener would be
                // called first again in the next frame and hold up the rest.
                Log.Error($"A periodic update listener threw an exception while being executed.\n{fault}");
            }
            _due = (_due + 1) % _periodic.Count;
        }
    }

    void IUpdate.Update(float deltaTime) => UpdateTick();

    /// <summary>
    /// The stage gives nodes no even steps; SingletonHelper calls this for registered singletons.
    /// </summary>
    void IFixedUpdate.FixedUpdate(float fixedDeltaTime) => FixedUpdateTick();

    void ILateUpdate.ILateUpdate(float deltaTime) => _lateUpdates.Invoke();

    /// <summary>
    /// The latest wish wins, as the opposite one is withdrawn. Removing and adding again before the
    /// next tick leaves a listener at its old place in the order.
    /// </summary>
    private static void Move(Action listener, List<Action> from, List<Action> to)
    {
        from.Remove(listener);
        if (!to.Contains(listener))
            to.Add(listener);
    }

    private void TakeChanges()
    {
        foreach (Action listener in _going)
        {
            int at = _periodic.IndexOf(listener);
            if (at < 0)
                continue;
            _periodic.RemoveAt(at);
            // Keeps _due on the same listener: with _due at 3, removing index 1 moves it to 2. If
            // the one due was itself the last, the turn goes back to the start.
            if (at < _due)
                _due--;
            else if (_due == _periodic.Count)
                _due = 0;
        }
        foreach (Action listener in _coming)
            if (!_periodic.Contains(listener))
                _periodic.Add(listener);
        _going.Clear();
        _coming.Clear();
    }
}
