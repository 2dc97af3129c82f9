namespace Marivos.Tests;

/// <summary>A second tap in the same place, however late, never pays diamonds for what the first has opened.</summary>
public sealed class HandRoomTests
{
    private static readonly IScreen[] Shapes = [new NoScreen(1440, 1080), new NoScreen(1920, 1080), new NoScreen(2520, 1080)];

    public static IEnumerable<TheoryDataRow<string>> Pages => AnswerTests.Screens.Select(row => new TheoryDataRow<string>(row.Data.Item2));

    [Theory, MemberData(nameof(Pages))]
    public void Wherever_the_hand_is_no_screen_opens_with_a_price_in_diamonds_under_it(string page)
    {
        foreach (IScreen shape in Shapes)
        {
            using HeadlessRobot first = Open(page, shape, hand: default);
            foreach (Vector2 price in PlacesOfPrices(first))
            {
                using HeadlessRobot robot = Open(page, shape, price);
                Assert.Null(PriceAt(robot, price));
            }
        }
    }

    [Theory]
    [InlineData("BuildingStyles", "style2/FDesBtn", 1)]
    [InlineData("LobbyManagerUpgrade", "upgradeBtn", 2)]
    public void Nor_does_one_come_there_within_a_screen(string page, string button, int taps)
    {
        using HeadlessRobot robot = Open(page, new NoScreen(), hand: default);
        robot.Get<MarivosSaveModel>().PropertySaveData.EmployeeCertificate = 500;
        robot.Run(3);
        Box tapped = robot.Find(button)!;
        Vector2 foot = tapped.ToWorld(tapped.Centre - new Vector2(0, tapped.Height * 0.35f));
        for (int tap = 0; tap < taps; tap++)
        {
            robot.TapAt(foot);
            robot.Run(6);
        }
        Assert.Null(PriceAt(robot, foot));
        Assert.NotEmpty(PlacesOfPrices(robot));
    }

    private static HeadlessRobot Open(string page, IScreen shape, Vector2 hand)
    {
        var robot = new HeadlessRobot(HeadlessRobot.Bare() with { Screen = shape });
        robot.Step(new Input(hand, false));
        Gallery.Open(robot.Game, page);
        for (int frame = 0; frame < 60; frame++)
            robot.Step(new Input(hand, false));
        return robot;
    }

    private static IEnumerable<Vector2> PlacesOfPrices(Robot robot) =>
        robot
            .Get<Stage>()
            .Canvas.All<Button>()
            .Where(button => button is { Shown: true, Toll: Toll.Dear })
            .Select(button => button.ToWorld(button.Centre))
            .Where(place => PriceAt(robot, place) != null);

    private static Button? PriceAt(Robot robot, Vector2 pixel)
    {
        Box? hit = robot.Get<Pointer>().Hit(pixel);
        return (hit as Button ?? hit?.Above<Button>()) is { Toll: Toll.Dear } price ? price : null;
    }
}
