namespace Marivos.Tests;

/// <summary>No button takes diamonds from a hand that can't have read its price, on whichever screen it comes up.</summary>
public sealed class PriceTests
{
    public static IEnumerable<TheoryDataRow<string>> Pages => AnswerTests.Screens.Select(row => new TheoryDataRow<string>(row.Data.Item2));

    /// <summary>When the hand comes and when it taps, in seconds after the screen; how many of its taps are heard.</summary>
    private static readonly (float HandComes, float FirstTap, float Between, float LastTap, int Heard)[] Hands =
    [
        (0, 0, 0.3f, 1.9f, 0),
        (0, 0, 0.8f, 1.9f, 0),
        (0.3f, 0.4f, 0.8f, 1.9f, 0),
        (0, 0, 0.5f, 6, 0),
        (0, 3.5f, 9, 4, 1),
        (1.5f, 1.5f, 9, 2, 1),
    ];

    [Theory, MemberData(nameof(Pages))]
    public void A_screen_that_opens_takes_no_diamonds_unread(string page)
    {
        foreach ((Vector2 price, bool wantsAim) in Prices(page))
        foreach ((float handComes, float firstTap, float between, float lastTap, int heard) in Hands)
        {
            bool handHasRested = handComes == 0;
            Assert.Equal(wantsAim && handHasRested ? 0 : heard, Heard(page, price, handComes, firstTap, between, lastTap));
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

    /// <summary>Where they are, and whether they have to be aimed at.</summary>
    private static List<(Vector2, bool)> Prices(string page)
    {
        using HeadlessRobot robot = Open(page, default);
        robot.Run(2);
        List<(Vector2, bool)> prices = [];
        foreach (Button price in robot.Get<Stage>().Canvas.All<Button>().Where(IsDear))
            if (robot.Reach(price) is { } place)
                prices.Add((place, price.Above<UIPanel>() is { Unasked: true } or { WantsAim: true }));
        return prices;
    }

    /// <summary>How many taps came through to a price, whether that takes the diamonds at once or asks first.</summary>
    private static int Heard(string page, Vector2 price, float handComes, float firstTap, float between, float lastTap)
    {
        using HeadlessRobot robot = Open(page, handComes == 0 ? price : default);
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
            robot.Step(new Input(now < handComes ? default : price, taps));
        }
        return heard;
    }

    private static bool IsDear(Button button) => button is { Shown: true, Interactable: true, Toll.Diamonds: > 0 };

    private static HeadlessRobot Open(string page, Vector2 hand)
    {
        var robot = new HeadlessRobot(HeadlessRobot.Bare() with { Screen = new NoScreen() });
        for (int frame = 0; frame < 30; frame++)
            robot.Step(new Input(hand, false));
        Gallery.Open(robot.Game, page);
        robot.Step(new Input(hand, false)); // fills the purse
        return robot;
    }
}
