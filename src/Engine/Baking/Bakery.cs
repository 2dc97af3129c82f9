using System.Diagnostics.CodeAnalysis;

namespace Marivos.Engine;

/// <summary>
/// Turns recipes into sheets on threads of its own, what is in view first. They rest while too much waits to be collected,
/// and end when there has been nothing to do for a good while.
/// </summary>
internal sealed class Bakery(PictureCache cache, int largest)
{
    private const long MostWaitingBytes = 32 << 20;

    private static readonly int MostBakers = Math.Max(1, Environment.ProcessorCount - 1);

    private static readonly TimeSpan Lingering = TimeSpan.FromSeconds(30);

    private readonly object _lock = new();
    private readonly Stack<Order> _spare = [];
    private readonly Queue<Order> _urgent = [];
    private readonly Queue<Order> _ahead = [];
    private readonly Queue<Order> _done = [];
    private int _bakers;
    private int _resting;
    private int _open;
    private long _waitingBytes;

    public sealed class Order
    {
        public required Picture Picture { get; set; }
        public bool Urgent { get; set; }
        public bool Taken { get; set; }

        /// <summary>None if the recipe failed.</summary>
        public Sheet? Sheet { get; set; }
    }

    /// <summary>An order that has become urgent may be placed a second time; it is baked once.</summary>
    public void Place(Picture picture, bool urgent)
    {
        lock (_lock)
        {
            if (picture.Order == null)
            {
                picture.Order = _spare.TryPop(out Order? spare) ? spare : new Order { Picture = picture };
                picture.Order.Picture = picture;
                picture.Order.Taken = false;
                _open++;
            }
            picture.Order.Urgent = urgent;
            (urgent ? _urgent : _ahead).Enqueue(picture.Order);
        }
    }

    /// <summary>Takes back an order that was collected, to use it again.</summary>
    public void Close(Order order)
    {
        order.Picture.Order = null;
        order.Sheet = null;
        _spare.Push(order);
    }

    /// <summary>Sets one more baker to work, if there is work for one. Each who finds work calls the next.</summary>
    public void Stoke()
    {
        lock (_lock)
        {
            if (_open <= _bakers - _resting || _waitingBytes >= MostWaitingBytes)
                return;
            if (_resting > 0)
                Monitor.Pulse(_lock);
            else if (_bakers < MostBakers)
            {
                _bakers++;
                new Thread(Work)
                {
                    IsBackground = true,
                    Priority = ThreadPriority.BelowNormal,
                    Name = "Baker",
                }.Start();
            }
        }
    }

    public bool Collect([NotNullWhen(true)] out Order? order)
    {
        lock (_lock)
        {
            if (_done.TryDequeue(out order))
                _waitingBytes -= order.Sheet?.Bytes ?? 0;
            return order != null;
        }
    }

    private void Work()
    {
        while (Next() is { } order)
        {
            try
            {
                order.Sheet = new Sheet(cache.Fetch(order.Picture.Recipe!), largest, order.Picture.Halvings);
            }
            catch (Exception fault)
            {
                Log.Error($"The picture \"{order.Picture}\" can't be baked", fault);
            }
            lock (_lock)
            {
                _done.Enqueue(order);
                _waitingBytes += order.Sheet?.Bytes ?? 0;
                _open--;
            }
        }
    }

    private Order? Next()
    {
        lock (_lock)
        {
            for (bool called = true; ; _resting--)
            {
                while (_waitingBytes < MostWaitingBytes && (_urgent.TryDequeue(out Order? order) || _ahead.TryDequeue(out order)))
                {
                    if (order.Taken)
                        continue;
                    order.Taken = true;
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
