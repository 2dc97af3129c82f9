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

/// <summary>The two ways onto the main thread of one game. Made on that thread, and then asked from any.</summary>
public sealed class Schedulers
{
    private readonly Lock _syncLock = new();
    private readonly Thread _thread = Thread.CurrentThread;
    private readonly Stage _stage;

    public Schedulers(Stage stage, MainThread main)
    {
        (_stage, Context) = (stage, new InternalOstrelContext(main));
        MainNet = new OstrelSchedulerNet(Context);
    }

    public InternalOstrelContext Context { get; }
    public OstrelSchedulerNet MainNet { get; }

    /// <summary>One that was destroyed is replaced.</summary>
    public OstrelSchedulerBehaviour MainQuarnBehaviour
    {
        get
        {
            lock (_syncLock)
            {
                if (field is { Destroyed: false })
                    return field;
                OstrelSchedulerBehaviour fresh = field = new OstrelSchedulerBehaviour(_thread) { Name = "MessageFlowScheduler" };
                MainNet.IntoQueue(() => _stage.World.Add(fresh));
                return fresh;
            }
        }
    }
}

/// <summary>Delivers all with the next frame, and keeps the receiver alive until then.</summary>
public sealed class OstrelSchedulerNet(InternalOstrelContext context) : IScheduler
{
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
public sealed class OstrelSchedulerBehaviour(Thread main) : Node, IScheduler, IUpdate
{
    private const int MostInAFrame = 3;

    private readonly ConcurrentQueue<(WeakReference<IMessageCallback?> Receiver, Message Message)> _waiting = [];

    public bool EqSchedulerThread() => Thread.CurrentThread == main;
    public void IntoMessageQueue(IMessageCallback? callback, Message message) => _waiting.Enqueue((new(callback), message));
    public void IntoQueue(Action? task) => throw new NotSupportedException("UnSupported, Please use Schedulers.MainNet.");

    public void Update(float deltaTime)
    {
        for (int i = 0; i < MostInAFrame && _waiting.TryDequeue(out var next); i++)
            if (next.Receiver.TryGetTarget(out IMessageCallback? receiver) && receiver is not Node { Destroyed: true })
                receiver.OnMessageReceived(next.Message);
    }
}
