using System.Collections.Concurrent;
using Vandrel.Internal;

namespace Vandrel;

public interface IMessageCallback
{
    void OnMessageReceived(Message message);
}

/// <summary>A thread that takes work from any other.</summary>
public interface IScheduler
{
    bool EqSchedulerThread();
    void IntoMessageQueue(IMessageCallback? callback, Message message);
    void IntoQueue(Action? task);
}

/// <summary>
/// Two more ways onto the main thread of one game. Any thread may ask for them. The game itself uses <see cref="MainThread"/>.
/// </summary>
public sealed class Schedulers(Stage stage, MainThread main)
{
    public Lock SyncLock { get; } = new();
    public InternalOstrelContext Context { get; } = InternalOstrelContext.Install(main);
    public OstrelSchedulerNet MainNet => OstrelSchedulerNet.OstrelMainScheduler(this);
    public OstrelSchedulerBehaviour MainQuarnBehaviour => OstrelSchedulerBehaviour.OstrelMainScheduler(this);

    internal Stage Stage => stage;
    internal OstrelSchedulerNet? Net { get; set; }
    internal OstrelSchedulerBehaviour? Behaviour { get; set; }
}

/// <summary>Delivers all with the next frame, and keeps the receiver alive until then.</summary>
public sealed class OstrelSchedulerNet(InternalOstrelContext context) : IScheduler
{
    public static OstrelSchedulerNet OstrelMainScheduler(Schedulers of)
    {
        lock (of.SyncLock)
            return of.Net ??= new OstrelSchedulerNet(of.Context);
    }

    public bool EqSchedulerThread() => context.IsOstrelThread();

    public void IntoMessageQueue(IMessageCallback? callback, Message message)
    {
        if (callback != null)
            IntoQueue(() => callback.OnMessageReceived(message));
    }

    public void IntoQueue(Action? task)
    {
        if (task != null)
            context.OstrelSyncContext.Post(_ => task(), null);
    }
}

/// <summary>Spreads a burst of messages over frames, and drops those whose receiver is gone.</summary>
public sealed class OstrelSchedulerBehaviour(InternalOstrelContext context) : Node, IScheduler, IUpdate
{
    private const int MostInAFrame = 3;

    private readonly ConcurrentQueue<(WeakReference<IMessageCallback?> Receiver, Message Message)> _waiting = [];

    /// <summary>One that was destroyed is replaced. It joins the world with the next frame, since any thread may ask.</summary>
    public static OstrelSchedulerBehaviour OstrelMainScheduler(Schedulers of)
    {
        lock (of.SyncLock)
        {
            if (of.Behaviour is { Destroyed: false } living)
                return living;
            var fresh = new OstrelSchedulerBehaviour(of.Context) { Name = "MessageFlowScheduler" };
            of.MainNet.IntoQueue(() => of.Stage.World.Add(fresh));
            return of.Behaviour = fresh;
        }
    }

    public bool EqSchedulerThread() => context.IsOstrelThread();

    public void IntoMessageQueue(IMessageCallback? callback, Message message) => _waiting.Enqueue((new(callback), message));

    public void IntoQueue(Action? task) => throw new NotSupportedException("UnSupported, Please use Schedulers.MainNet.");

    public void Update(float deltaTime)
    {
        for (int i = 0; i < MostInAFrame && _waiting.TryDequeue(out var next); i++)
            if (next.Receiver.TryGetTarget(out IMessageCallback? receiver) && receiver is not Node { Destroyed: true })
                receiver.OnMessageReceived(next.Message);
    }
}
