namespace Marivos.Engine;

/// <summary>Threads that share numbered pieces of work with the one that hands it out.</summary>
/// <param name="work">Does a piece. The first number is that of the worker, below <paramref name="workers"/>.</param>
internal sealed class Crew(int workers, Action<int, int> work) : IDisposable
{
    /// <summary>For less than so many pieces nobody else is woken.</summary>
    private const int PiecesForAWorker = 4;

    private readonly object _calling = new();
    private readonly object _finishing = new();
    private int _hired;
    private int _called;
    private int _working;
    private int _next;
    private int _pieces;
    private bool _dismissed;

    /// <summary>Returns when all is done.</summary>
    public void Share(int pieces)
    {
        _next = 0;
        _pieces = pieces;
        int helpers = Math.Min(workers, (pieces + PiecesForAWorker - 1) / PiecesForAWorker) - 1;
        if (helpers > 0)
            Call(helpers);
        Work(0);
        lock (_finishing)
            while (_working > 0)
                Monitor.Wait(_finishing);
    }

    public void Dispose()
    {
        lock (_calling)
        {
            _dismissed = true;
            Monitor.PulseAll(_calling);
        }
    }

    private void Call(int helpers)
    {
        while (_hired < helpers)
        {
            int worker = ++_hired;
            new Thread(() => Serve(worker)) { IsBackground = true, Name = "Painter" }.Start();
        }
        _working = helpers;
        lock (_calling)
        {
            _called = helpers;
            Monitor.PulseAll(_calling);
        }
    }

    private void Serve(int worker)
    {
        while (AwaitCall())
        {
            Work(worker);
            lock (_finishing)
                if (--_working == 0)
                    Monitor.Pulse(_finishing);
        }
    }

    /// <summary>False if there will be no more work.</summary>
    private bool AwaitCall()
    {
        lock (_calling)
        {
            while (_called == 0 && !_dismissed)
                Monitor.Wait(_calling);
            _called--;
            return !_dismissed;
        }
    }

    private void Work(int worker)
    {
        for (int piece; (piece = Interlocked.Increment(ref _next) - 1) < _pieces; )
            work(worker, piece);
    }
}
