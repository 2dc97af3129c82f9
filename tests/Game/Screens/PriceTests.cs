namespace Marivos.Tests;

/// <summary>No button takes diamonds from a hand that can't have read its price, on whichever screen it comes up.</summary>
public sealed class PriceTests
{
    public static IEnumerable<TheoryDataRow<string>> Pages => Exits.Screens.Select(row => new TheoryDataRow<string>(row.Data.Item2));

    /// <summary>When the hand taps, in seconds after the screen has opened, and how many of its taps are heard.</summary>
    private static readonly (float FirstTap, float Between, float LastTap, int Heard)[] Hands = [(0, 0.2f, 0.4f, 0), (1.5f, 9, 2, 1)];

    [Theory, MemberData(nameof(Pages))]
    public void A_screen_that_opens_takes_no_diamonds_unread(string page)
    {
        foreach (Vector2 price in Prices(page))
        foreach ((float firstTap, float between, float lastTap, int heard) in Hands)
            Assert.Equal(heard, Heard(page, price, firstTap, between, lastTap));
    }

    private static Vector2[] Prices(string page)
    {
        using HeadlessRobot robot = Open(page);
        robot.Run(2);
        return [.. robot.Get<Stage>().Canvas.All<Button>().Where(IsDear).Select(price => robot.Reach(price)).OfType<Vector2>()];
    }

    /// <summary>How many taps came through to a price.</summary>
    private static int Heard(string page, Vector2 price, float firstTap, float between, float lastTap)
    {
        using HeadlessRobot robot = Open(page);
        int heard = 0;
        HashSet<Button> watched = [];
        double opened = robot.Seconds;
        double next = firstTap;
        for (double now = 0; now < lastTap + 0.1; now = robot.Seconds - opened)
        {
            foreach (Button button in robot.Get<Stage>().Canvas.All<Button>().Where(button => IsDear(button) && watched.Add(button)))
                button.Clicked += () => heard++;
            bool taps = now >= next && now <= lastTap;
            if (taps)
                next += between;
            robot.Step(new Input(price, taps));
        }
        return heard;
    }

    private static bool IsDear(Button button) => button is { Shown: true, Interactable: true, Diamonds: > 0 };

    private static HeadlessRobot Open(string page)
    {
        var robot = new HeadlessRobot(HeadlessRobot.Bare() with { Screen = new NoScreen() });
        robot.Run(0.5f);
        Gallery.Open(robot.Game, page);
        robot.Step(default); // fills the purse
        return robot;
    }
}
