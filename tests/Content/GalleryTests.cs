namespace Marivos.Tests;

public sealed class GalleryTests
{
    private static readonly (int Width, int Height)[] Windows = [(1280, 720), (2560, 1080), (1024, 768), (1920, 1080)];

    public static TheoryData<string> Pages()
    {
        using var robot = new HeadlessRobot();
        return [.. robot.Get<Catalogue>().Under(Gallery.Label)];
    }

    [Theory, MemberData(nameof(Pages))]
    public void A_page_runs_without_an_error_finds_its_pictures_and_its_screens_fit(string address)
    {
        using var robot = new HeadlessRobot();
        Node page = Gallery.Open(robot.Game, address);
        robot.Run(3);
        robot.Draw();
        if (robot.Get<Stage>().Canvas.All<UIPanel>().Any(panel => panel.Shown) && Misfits(robot) is [_, ..] misfits)
            Assert.Fail(string.Join('\n', misfits));
        page.Destroy();
        robot.Run(0.5f);
        Assert.Empty(robot.Get<Pictures>().Missing);
    }

    private static List<string> Misfits(Robot robot)
    {
        List<string> found = robot.FindLongTexts();
        var screen = (NoScreen)robot.Get<IScreen>();
        foreach ((int width, int height) in Windows)
        {
            (screen.Width, screen.Height) = (width, height);
            robot.Run(0.1f);
            found.AddRange(TextFit.OutOfWindow(robot.Get<Stage>()).Select(complaint => $"{width}x{height}: {complaint}"));
        }
        return found;
    }
}
