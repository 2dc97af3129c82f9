namespace Marivos.Tests;

public sealed class GalleryTests
{
    public static TheoryData<string> Pages()
    {
        using var robot = new HeadlessRobot();
        return [.. robot.Get<Catalogue>().Under(Gallery.Label)];
    }

    [Theory, MemberData(nameof(Pages))]
    public void A_page_runs_without_an_error_and_finds_its_pictures(string address)
    {
        using var robot = new HeadlessRobot();
        Node page = Gallery.Open(robot.Game, address);
        robot.Run(3);
        robot.Draw();
        page.Destroy();
        robot.Run(0.5f);
        Assert.Empty(robot.Get<Pictures>().Missing);
    }
}
