/*
 * Plays the sample screen in two games, one after the other, checking its title, score, pause and
 * closing.
 */
namespace Marivos.Tests;

public sealed class SampleScreenTests
{
    [Fact]
    public void The_score_outlives_the_game_and_the_pause_stops_the_clock()
    {
        // Shared by both games, so the second starts from 2 and its two taps make 4.
        var store = new Store();
        foreach (string score in (string[])["2", "4"])
        {
            using var robot = new HeadlessRobot(store);
            robot.Get<TestUIExecutor>().Show("Ahoy");
            Array.ForEach(["addBtn", "addBtn", "pauseBtn"], name => robot.Tap(name));
            var panel = (TestPanel)robot.Get<TestUIExecutor>().GetPanel()!;
            // Taken while paused: half a second must leave it unchanged, and the same button then
            // sets it going again.
            string stopped = panel.tickText.Text;
            robot.Run(0.5f);
            Assert.Equal(("Ahoy", score, stopped), (panel.titleText.Text, panel.btnText.Text, panel.tickText.Text));
            robot.Tap("pauseBtn");
            robot.Run(0.5f);
            Assert.NotEqual(stopped, panel.tickText.Text);
            robot.Escape();
            Assert.False(robot.Get<TestUIExecutor>().IsShowing);
        }
    }
}
