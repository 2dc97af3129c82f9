/*
 * Checks how the game rates a machine by its processor, copying time and display, and what follows
 * from the rating: parallel loads, frame rate, resolution and how far the view reaches. Each test
 * describes a made-up machine, starts a robot on it and reads the outcome from the services and
 * the recording graphics.
 */
using Utility;

namespace Marivos.Tests;

public sealed class PerformanceTests
{
    private const float Quick = 0.0009f;
    private const float Slow = 0.001f;

    /// <summary>
    /// Frames follow the display's rate within bounds: 144 hertz gives 60 and 30 gives 40 at
    /// quality 2, while at quality 4 90 gives 30, 24 stays 24 and 15 gives 20. With the speed
    /// unknown, 6 cores still reach quality 1 and 3 cores get 4.
    /// </summary>
    [Theory]
    [InlineData(2400, 8, Slow, 1080, 60, "quality 1, 8 loads, 60 frames")]
    [InlineData(null, 6, Slow, 1080, 144, "quality 1, 6 loads, 60 frames")]
    [InlineData(2400, 5, Slow, 641, 50, "quality 2, 5 loads, 50 frames")]
    [InlineData(2399, 8, Quick, 1080, 30, "quality 2, 5 loads, 40 frames")]
    [InlineData(1751, 4, Slow, 1080, 90, "quality 3, 1 loads, 60 frames, plain")]
    [InlineData(1750, 8, Quick, 1080, 90, "quality 4, 1 loads, 30 frames, plain")]
    [InlineData(null, 3, Quick, 1080, 15, "quality 4, 1 loads, 20 frames, plain")]
    [InlineData(5000, 16, Quick, 640, 24, "quality 4, 1 loads, 24 frames, plain")]
    public void A_machine_is_trusted_with_what_it_can_do(int? megahertz, int cores, float copy, int height, int hertz, string expected)
    {
        var graphics = new NoGraphics { Display = new Resolution(1920, height, hertz), CopySeconds = copy };
        using var robot = new HeadlessRobot(Machine(megahertz, cores, graphics));
        var rated = robot.Get<Performance>();
        int loads = robot.Get<ResSystem>().LoadTaskCount;
        string plain = graphics.QualityLevel == IGraphics.PlainQuality ? ", plain" : "";
        Assert.Equal(expected, $"quality {rated.QualityLevel}, {loads} loads, {graphics.TargetFrameRate} frames{plain}");
        Assert.False(rated.SupportHighFrameRateMode);
    }

    /// <summary>
    /// The width keeps the display's proportions and loses its fraction: 1440 × 1080 / 3120 is
    /// 498.46, so 498.
    /// </summary>
    [Theory]
    [InlineData(2400, 8, 1440, 3120, "(498, 1080)")]
    [InlineData(1750, 8, 1920, 1080, "(1280, 720)")]
    [InlineData(2400, 8, 1920, 1080, "")]
    [InlineData(2400, 2, 3840, 2160, "")]
    public void A_display_too_fine_for_the_machine_is_asked_once_to_be_coarser(
        int megahertz,
        int cores,
        int width,
        int height,
        string asked
    )
    {
        var graphics = new NoGraphics { Display = new Resolution(width, height, 60) };
        using var robot = new HeadlessRobot(Machine(megahertz, cores, graphics));
        Assert.Equal(asked, string.Concat(graphics.AskedResolutions));
        // Starting up has already asked. A second request would be joined to the first and break
        // the comparison.
        robot.Get<Performance>().SetResolution();
        Assert.Equal(asked, string.Concat(graphics.AskedResolutions));
    }

    [Fact]
    public void The_weakest_machines_see_less_of_the_ship_at_once()
    {
        using var robot = new HeadlessRobot(Machine(null, cores: 2, new NoGraphics()), scene: true);
        Assert.Equal(SceneViewCtrl.SizeMaxDefault_PoorPerformance, robot.Get<SceneViewCtrl>().GetCurSizeMax);
    }

    /// <summary>
    /// A null speed means the system cannot tell it. Everything not set here stays as in the bare
    /// machine.
    /// </summary>
    private static Machine Machine(int? megahertz, int cores, NoGraphics graphics) =>
        HeadlessRobot.Bare() with
        {
            System = new NoSystem { ProcessorMegahertz = megahertz, Processors = cores },
            Graphics = graphics,
        };
}
