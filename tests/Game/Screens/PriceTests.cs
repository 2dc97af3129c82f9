namespace Marivos.Tests;

/// <summary>No button takes diamonds from a hand that can't have read its price, on whichever screen it comes up.</summary>
public sealed class PriceTests
{
    public static IEnumerable<TheoryDataRow<string>> Pages => AnswerTests.Screens.Select(row => new TheoryDataRow<string>(row.Data.Item2));

    /// <summary>When the hand comes, counted from the opening of the screen; how often it taps, and when it stops.</summary>
    [Theory, MemberData(nameof(Pages))]
    public void A_screen_that_opens_takes_no_diamonds_unread(string page)
    {
        foreach (Vector2 price in Prices(page))
        {
            Assert.Equal(0, Paid(page, price, handComes: 0, firstTap: 0, between: 0.3f, until: 1.9f));
            Assert.Equal(0, Paid(page, price, handComes: 0, firstTap: 0, between: 0.8f, until: 1.9f));
            Assert.Equal(0, Paid(page, price, handComes: 0.3f, firstTap: 0.4f, between: 0.8f, until: 1.9f));
            Assert.Equal(0, Paid(page, price, handComes: 0, firstTap: 0, between: 0.5f, until: 6));
            Assert.Equal(1, Paid(page, price, handComes: 0, firstTap: 3.5f, between: 9, until: 4));
            Assert.Equal(1, Paid(page, price, handComes: 1.5f, firstTap: 1.5f, between: 9, until: 2));
        }
    }

    /// <param name="moves">So far goes the hand, in pixels, before it taps once more.</param>
    [Theory]
    [InlineData(0, false), InlineData(8, false), InlineData(60, true)]
    public void An_offer_that_opens_by_itself_is_paid_only_by_a_hand_that_has_moved(float moves, bool paid)
    {
        using HeadlessRobot robot = new(HeadlessRobot.Bare());
        var save = robot.Get<MarivosSaveModel>();
        save.SpeedUpSaveData.SpeedUpCount = 1;
        save.PropertySaveData.Diamond = 100;
        var offer = robot.Get<BuySpeedUpUIExecutor>();
        offer.Show();
        robot.Run(1);
        Vector2 price = robot.Reach(((BuySpeedUpPanel)offer.GetPanel()!).diamondBtn)!.Value;
        offer.Hide();
        TapAndWait(robot, price);
        offer.ShowUnasked();
        for (int tap = 0; tap < 6; tap++)
            TapAndWait(robot, price);
        Assert.Equal(100, save.GetDiamond());
        TapAndWait(robot, price + new Vector2(moves, 0));
        Assert.Equal(paid, save.GetDiamond() < 100);
    }

    private static void TapAndWait(Robot robot, Vector2 pixel)
    {
        robot.Step(new Input(pixel, true));
        for (int frame = 0; frame < 40; frame++)
            robot.Step(new Input(pixel, false));
    }

    private static Vector2[] Prices(string page)
    {
        using HeadlessRobot robot = Open(page, default);
        robot.Run(2);
        return [.. robot.Get<Stage>().Canvas.All<Button>().Where(IsDear).Select(price => robot.Reach(price)).OfType<Vector2>()];
    }

    private static int Paid(string page, Vector2 price, float handComes, float firstTap, float between, float until)
    {
        using HeadlessRobot robot = Open(page, handComes == 0 ? price : default);
        int paid = 0;
        HashSet<Button> watched = [];
        HashSet<Button> dear = [];
        double opened = robot.Seconds;
        double next = firstTap;
        for (double now = 0; now < until; now = robot.Seconds - opened)
        {
            foreach (Button button in robot.Get<Stage>().Canvas.All<Button>())
                if (watched.Add(button))
                    button.Clicked += () => paid += dear.Contains(button) ? 1 : 0;
            dear = [.. watched.Where(IsDear)];
            bool taps = now >= next;
            if (taps)
                next += between;
            robot.Step(new Input(now < handComes ? default : price, taps) { HasMouse = true });
        }
        robot.Step(new Input(price, false));
        return paid;
    }

    private static bool IsDear(Button button) => button is { Shown: true, Toll.Diamonds: > 0 };

    private static HeadlessRobot Open(string page, Vector2 hand)
    {
        var robot = new HeadlessRobot(HeadlessRobot.Bare() with { Screen = new NoScreen() });
        for (int frame = 0; frame < 30; frame++)
            robot.Step(new Input(hand, false));
        Gallery.Open(robot.Game, page);
        return robot;
    }
}
