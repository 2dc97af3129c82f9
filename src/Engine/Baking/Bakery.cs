using System.Diagnostics.CodeAnalysis;

namespace Marivos.Engine;

/// <summary>
/// Turns recipes into sheets on threads of its own, what is in view first. The threads end when there is nothing to do, and
/// rest while too much waits to be collected.
/// </summary>
internal sealed class Bakery(PictureCache cache, int largest)
{
    private const long MostWaitingBytes = 32 << 20;

    private static readonly int MostBakers = Math.Max(1, Environment.ProcessorCount - 1);

    private readonly Lock _lock = new();
    private readonly Queue<Order> _urgent = [], _ahead = [], _done = [];
    private int _bakers, _open;
    private long _waitingBytes;

    public sealed class Order(Picture picture)
    {
        public Picture Picture => picture;
        public bool Urgent { get; set; }
        public bool Taken { get; set; }

        /// <summary>None if the recipe failed.</summary>
        public Sheet? Sheet { get; set; }
    }

    /// <summary>An order that has become urgent may be placed a second time; it is baked once.</summary>
    public void Place(Order order, bool again)
    {
        lock (_lock)
        {
            (order.Urgent ? _urgent : _ahead).Enqueue(order);
            _open += again ? 0 : 1;
        }
    }

    /// <summary>Sets as many bakers to work as there is work for.</summary>
    public void Stoke()
    {
        lock (_lock)
            for (; _bakers < Math.Min(MostBakers, _open) && _waitingBytes < MostWaitingBytes; _bakers++)
                new Thread(Work) { IsBackground = true, Priority = ThreadPriority.BelowNormal, Name = "Baker" }.Start();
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
            while (_waitingBytes < MostWaitingBytes && (_urgent.TryDequeue(out Order? order) || _ahead.TryDequeue(out order)))
            {
                if (order.Taken)
                    continue;
                order.Taken = true;
                return order;
            }
            _bakers--;
            return null;
        }
    }
}
