namespace Marivos.Tests;

public sealed class MainThreadTests
{
    /// <summary>An answer from elsewhere comes back to the game's own thread, and not before the next frame.</summary>
    [Fact]
    public void What_is_awaited_goes_on_in_the_game()
    {
        using var robot = new HeadlessRobot();
        int game = Environment.CurrentManagedThreadId, after = 0;
        Ask();
        Assert.Equal(0, after);
        robot.Until(() => after != 0, atMost: 1_000_000);
        Assert.Equal(game, after);

        async void Ask()
        {
            int elsewhere = await Task.Run(() => Environment.CurrentManagedThreadId);
            Assert.NotEqual(game, elsewhere);
            after = Environment.CurrentManagedThreadId;
        }
    }
}
