using System.Diagnostics.CodeAnalysis;

namespace Marivos.Engine;

/// <summary>
/// Turns recipes into sheets on threads of its own, the most urgent first. They rest while too much waits to be collected,
/// and end when there has been nothing to do for a good while.
/// </summary>
internal sealed class BakeQueue(PictureCache cache)
{
    private const long MostWaitingBytes = 3 << 20;

    /// <summary>One of them is kept for what is in view: a picture that is not in the cache may take seconds.</summary>
    private static readonly int MostBakers = Math.Max(2, Environment.ProcessorCount);

    private static readonly TimeSpan Lingering = TimeSpan.FromSeconds(30);

    /// <summary>A millisecond or so. Only whom the system has set aside holds the lock for as long, and may need this core to go on.</summary>
    private const int TriesBeforeSleep = 1000;

    private readonly object _lock = new();
    private readonly Stack<Order> _spare = [];
    private readonly Queue<Order>[] _queues = [.. Enum.GetValues<Urgency>().Select(_ => new Queue<Order>())];

    /// <summary>
    /// What has come into view in the midst of a scene. It is seen to be missing, while a screen is not seen before all of it is there:
    /// behind an album that is still painted, a deckhand had to wait.
    /// </summary>
    private readonly Queue<Order> _missed = [];

    /// <summary>Before all others, and the last first: what has just come to the front of the canvas hides the rest.</summary>
    private readonly Stack<Order> _foremost = [];
    private readonly Queue<Order> _done = [];

    /// <summary>Set while something waits to be collected.</summary>
    private readonly ManualResetEventSlim _hasDone = new(initialState: false, spinCount: 0);
    private int _bakers;
    private int _resting;
    private int _working;
    private long _waitingBytes;

    public sealed class Order
    {
        public required Picture Picture { get; set; }
        public Urgency Urgency { get; set; }
        public Fitting Fitting { get; set; }
        public bool Taken { get; set; }

        /// <summary>It is being written into the atlas.</summary>
        public bool Arriving { get; set; }

        /// <summary>None if the recipe failed.</summary>
        public Sheet? Sheet { get; set; }
    }

    /// <summary>An order that has become more urgent may be placed a second time; it is baked once.</summary>
    /// <param name="unforeseen">Not on the canvas, nor in a scene that is just beginning.</param>
    public void Place(Picture picture, Urgency urgency, bool onCanvas, bool unforeseen, in Fitting fitting)
    {
        using (Turn())
        {
            Order order = picture.Order ??= NewOrder(picture);
            order.Urgency = urgency;
            if (order.Taken)
                return;
            order.Fitting = fitting;
            if (urgency == Urgency.InView && unforeseen)
                _missed.Enqueue(order);
            // A skin is painted anew, which takes longer than reading any file: begun last, it would keep the frame waiting.
            else if (urgency == Urgency.InView && (onCanvas || picture.Recipe is Skin))
                _foremost.Push(order);
            else
                _queues[(int)urgency].Enqueue(order);
            Stoke();
        }
    }

    public bool Collect([NotNullWhen(true)] out Order? order)
    {
        using (Turn())
        {
            if (!_done.TryDequeue(out order))
            {
                _hasDone.Reset();
                return false;
            }
            _waitingBytes -= order.Sheet?.Bytes ?? 0;
            Stoke();
            return true;
        }
    }

    /// <summary>Returns as soon as there is something to collect.</summary>
    public void AwaitNext(TimeSpan atMost) => _hasDone.Wait(atMost);

    /// <summary>Takes back an order that was collected, to use it again.</summary>
    public void Close(Order order)
    {
        order.Picture.Order = null;
        order.Sheet?.Dispose();
        order.Sheet = null;
        order.Arriving = false;
        _spare.Push(order);
    }

    /// <summary>
    /// Holds the lock until it is disposed of. All take it thousands of times in a change of scene, each for a microsecond: who fell asleep
    /// over that would be woken late, and one after the other.
    /// </summary>
    private Held Turn()
    {
        SpinWait wait = default;
        while (!Monitor.TryEnter(_lock))
            wait.SpinOnce(TriesBeforeSleep);
        return new Held(_lock);
    }

    private readonly ref struct Held(object held)
    {
        public void Dispose() => Monitor.Exit(held);
    }

    private Order NewOrder(Picture picture)
    {
        Order order = _spare.TryPop(out Order? spare) ? spare : new Order { Picture = picture };
        order.Picture = picture;
        order.Taken = false;
        return order;
    }

    /// <summary>Sets one more baker to work, if there is work for one. Each who finds work calls the next.</summary>
    private void Stoke()
    {
        if (Waiting() == null)
            return;
        if (_resting > 0)
            Monitor.Pulse(_lock);
        else if (_bakers == _working && _bakers < MostBakers)
        {
            _bakers++;
            new Thread(Work) { IsBackground = true, Name = "Baker" }.Start();
        }
    }

    /// <summary>The order to take next. Those that were taken or placed anew since are thrown away as they come up.</summary>
    private Order? Waiting()
    {
        if (_waitingBytes >= MostWaitingBytes)
            return null;
        while (_missed.TryPeek(out Order? missed))
        {
            if (!missed.Taken)
                return missed;
            _missed.Dequeue();
        }
        while (_foremost.TryPeek(out Order? top))
        {
            if (!top.Taken)
                return top;
            _foremost.Pop();
        }
        Urgency least = _working < MostBakers - 1 ? Urgency.Far : Urgency.InView;
        for (Urgency urgency = Urgency.InView; urgency >= least; urgency--)
        {
            Queue<Order> queue = _queues[(int)urgency];
            while (queue.TryPeek(out Order? first) && (first.Taken || first.Urgency != urgency))
                queue.Dequeue();
            if (queue.Count > 0)
                return queue.Peek();
        }
        return null;
    }

    private void Work()
    {
        BackgroundWork.LowerPriority();
        while (Next() is { } order)
        {
            if (!BackgroundWork.Do(() => Bake(order)))
                return;
            using (Turn())
            {
                _done.Enqueue(order);
                _waitingBytes += order.Sheet?.Bytes ?? 0;
                _working--;
                _hasDone.Set();
            }
        }
        Leftovers.SweepHeaps();
    }

    private void Bake(Order order)
    {
        try
        {
            order.Sheet = cache.Fetch(order.Picture.Recipe!, order.Fitting);
        }
        catch (Exception fault) when (!BackgroundWork.IsCalledOff)
        {
            Log.Error($"The picture \"{order.Picture}\" can't be baked", fault);
        }
    }

    private Order? Next()
    {
        using (Turn())
        {
            for (bool called = true; ; _resting--)
            {
                if (Waiting() is { } order)
                {
                    order.Taken = true;
                    _working++;
                    Stoke();
                    return order;
                }
                if (!called)
                    break;
                _resting++;
                called = Monitor.Wait(_lock, Lingering);
            }
            _bakers--;
            return null;
        }
    }
}
