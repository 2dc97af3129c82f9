namespace Marivos.Tests;

public sealed class MainThreadTests
{
    /// <summary>An answer from elsewhere comes back to the game's own thread, and not before the next frame.</summary>
    [Fact]
    public void What_is_awaited_goes_on_in_the_game()
    {
        using var robot = new HeadlessRobot();
        int game = Environment.CurrentManagedThreadId;
        int after = 0;
        Ask();
        Assert.Equal(0, after);
        robot.Until(() => after != 0, atMost: 1_000_000);
        Assert.Equal(game, after);

        async void Ask()
        {
            // On a busy machine the answer may be there before it is awaited.
            int elsewhere = await Task.Run(() => Environment.CurrentManagedThreadId)
                .ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.ForceYielding);
            Assert.NotEqual(game, elsewhere);
            after = Environment.CurrentManagedThreadId;
        }
    }

    [Fact]
    public void Routines_go_on_in_order_stop_in_silence_and_fail_alone()
    {
        using var robot = new HeadlessRobot();
        using var stop = new CancellationTokenSource();
        Node node = new();
        Node other = new();
        List<string> calls = [];
        After(node.Wait(0.1f), "waited");
        After(node.Until(() => calls.Contains("next frame")), "condition");
        After(node.NextFrame(stop.Token), "stopped by its handle");
        After(other.NextFrame(CancellationToken.None), "stopped with all others");
        After(node.EndOfFrame(), "end of frame");
        After(node.NextFrame(CancellationToken.None), null);
        After(node.NextFrame(CancellationToken.None), "next frame");
        stop.Cancel();
        other.StopRoutines();
        robot.Run(0.5f);
        Assert.Equal(["next frame", "end of frame", "condition", "waited"], calls);
        Assert.Contains("broken", Assert.Single(robot.Get<Log>().TakeErrors()).Text);

        async void After(Task wait, string? call)
        {
            await wait;
            calls.Add(call ?? throw new InvalidOperationException("broken"));
        }
    }
}
