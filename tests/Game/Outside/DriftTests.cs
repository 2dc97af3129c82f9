/*
 * Checks the scenery that drifts past the ship: clouds, stepped by hand through OnUpdate, and the
 * lighthouse, moved by the running game. Both are held to slanted lines by CaluB, which turns a
 * position into the line's offset.
 */
namespace Marivos.Tests;

public sealed class DriftTests
{
    [Fact]
    public void Each_side_has_one_cloud_at_most_which_keeps_its_line_and_is_used_again()
    {
        using var game = new Aboard();
        SurroundingsCtrl sea = ShipAndWharfManager.I.ShipCtrl.SurroundingsCtrl;
        sea.PlayWaveAnim(WaveState.Travel);
        Dictionary<Node, float> lastX = [];
        int passed = 0;
        for (int second = 0; second < 400; second++)
        {
            sea.OnUpdate(1);
            foreach (Node cloud in sea.cloudCon.Children.Where(cloud => cloud.Active))
            {
                (float least, float most) = cloud.Z == 0 ? (-14.26f, -6.24f) : (8.74f, 32.76f);
                Assert.InRange(SurroundingsCtrl.CaluB(cloud.X, cloud.Y), least, most);
                // Clouds drift towards greater X, so a smaller X than last time means that the
                // node was sent round again. On first sight the default float.MinValue keeps it
                // from counting.
                passed += cloud.X < lastX.GetValueOrDefault(cloud, float.MinValue) ? 1 : 0;
                lastX[cloud] = cloud.X;
            }
        }
        Assert.Equal([-1, 0], sea.cloudCon.Children.Select(cloud => cloud.Z).Order());
        Assert.InRange(passed, 4, 14);

        // The long loop has made both clouds by now, so a further small step must allocate
        // nothing.
        long bytes = GC.GetAllocatedBytesForCurrentThread();
        sea.OnUpdate(0.001f);
        Assert.Equal(bytes, GC.GetAllocatedBytesForCurrentThread());

        Vector2 before = sea.cloudCon.Children[0].Place;
        game.Ship.Pause("test");
        sea.OnUpdate(1);
        Assert.Equal(before, sea.cloudCon.Children[0].Place);
    }

    [Fact]
    public void The_lighthouse_passes_only_under_way_and_is_not_started_twice()
    {
        using var game = new Aboard();
        SurroundingsCtrl sea = ShipAndWharfManager.I.ShipCtrl.SurroundingsCtrl;
        game.Robot.Run(0.1f);
        Assert.False(sea.lightHouse.Active);
        sea.PlayWaveAnim(WaveState.Travel);
        game.Robot.Run(20);
        sea.LightHouseBeginMove();
        // The range starts 5 beyond -93, so a lighthouse put back to -93 by the second call would
        // fail.
        Assert.InRange(sea.lightHouse.X, -93 + 5, -93 + 17);
        Assert.Equal(47.25f, SurroundingsCtrl.CaluB(sea.lightHouse.X, sea.lightHouse.Y), 0.01f);
    }
}
