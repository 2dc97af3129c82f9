using Vandrel;
using Vandrel.Internal;

namespace Marivos.Tests;

public sealed class SchedulerTests
{
    [Fact]
    public void Work_from_another_thread_waits_for_the_frame_and_messages_come_three_at_a_time()
    {
        using var rig = new CanvasRig();
        (var schedulers, var inbox, int runs) = (new Schedulers(rig.Get<Stage>(), rig.Get<MainThread>()), new Inbox(), 0);
        var run = new RunT1<IntNativeData>(_ => runs++, new NullOstrelAgentDisposable(), schedulers.MainNet);
        var native = new Thread(() => run.Run(0, 0));
        native.Start();
        native.Join();
        run.Run(0, 0);
        OstrelSchedulerBehaviour paced = schedulers.MainQuarnBehaviour;
        Assert.Equal(1, runs);
        rig.Run(0.1f);
        for (int key = 0; key < 6; key++)
            paced.IntoMessageQueue(key == 1 ? null : inbox, new Message(key, 0, Message.TypeNothing, null));
        rig.Step(default);
        Assert.Equal((2, "02"), (runs, inbox.Keys));
        rig.Step(default);
        Assert.Equal("02345", inbox.Keys);
    }

    private sealed class Inbox : IMessageCallback
    {
        public string Keys { get; private set; } = "";

        public void OnMessageReceived(Message message) => Keys += message.Key;
    }
}
