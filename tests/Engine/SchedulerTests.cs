using System.Runtime.InteropServices;
using Vandrel;
using Vandrel.Internal;

namespace Marivos.Tests;

public sealed class SchedulerTests
{
    [Fact]
    public void Work_from_another_thread_waits_for_the_frame_and_messages_come_three_at_a_time()
    {
        using var rig = new CanvasRig();
        var schedulers = rig.Get<Schedulers>();
        var inbox = new Inbox();
        int runs = 0;
        var run = new RunT1<IntNativeData>(_ => runs++, new NullOstrelAgentDisposable(), schedulers.MainNet);
        var native = Task.Run(() => run.Run(0, 0), TestContext.Current.CancellationToken);
        Patience.Until(() => native.IsCompleted);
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
        paced.Destroy();
        schedulers.MainQuarnBehaviour.IntoMessageQueue(inbox, new Message(6, 0, Message.TypeNothing, null));
        rig.Step(default);
        Assert.Equal(("023456", 2), (inbox.Keys, schedulers.Context.NewID()));
    }

    [Fact]
    public void A_game_that_was_made_on_a_worker_belongs_to_the_thread_that_steps_it()
    {
        using CanvasRig rig = Patience.For(Task.Run(() => new CanvasRig(), TestContext.Current.CancellationToken));
        rig.Step(default);
        Assert.True(rig.Get<Schedulers>().MainNet.EqSchedulerThread());
    }

    [Theory]
    [InlineData(true, 4, 7, 4)]
    [InlineData(true, 0, 0, 0)]
    [InlineData(true, -1, 0, null)]
    [InlineData(false, 4, null, null)]
    public void Native_memory_is_read_as_far_as_its_size_says(bool given, int size, int? value, int? copied)
    {
        using var pinned = new PinnedGCHandle<int[]>([7]);
        nint address = given ? Marshal.UnsafeAddrOfPinnedArrayElement(pinned.Target, 0) : 0;
        int? heard = -1;
        new RunT1<IntNativeData>(data => heard = data?.Data, new NullOstrelAgentDisposable(), null).Run(address, size);
        Assert.Equal((value, copied), (heard, new Message(0, 0, Message.TypeBytes, address, size).RawData?.Length));
    }

    [Fact]
    public void Handles_are_given_up_once_even_if_they_take_themselves_out()
    {
        var manager = new DisposableManager();
        Handle[] handles = [new(manager), new(manager) { Disposed = true }, new(manager), new(manager)];
        Array.ForEach<Handle?>([null, .. handles, handles[0]], manager.Add);
        manager.Remove(handles[2]);
        manager.Clear();
        handles[1].Disposed = false;
        manager.Clear();
        Assert.Equal([1, 0, 0, 1], handles.Select(handle => handle.Times));
    }

    private sealed class Handle(DisposableManager manager) : IOstrelAgentDisposable
    {
        public bool Disposed { get; set; }
        public int Times { get; private set; }

        public void Dispose()
        {
            Times++;
            manager.Remove(this);
        }
    }

    private sealed class Inbox : IMessageCallback
    {
        public string Keys { get; private set; } = "";

        public void OnMessageReceived(Message message) => Keys += message.Key;
    }
}
