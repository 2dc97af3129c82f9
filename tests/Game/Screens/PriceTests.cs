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
        foreach (Vector2 price in Prices(page))
        foreach ((float handComes, float firstTap, float between, float lastTap, int heard) in Hands)
            Assert.Equal(heard, Heard(page, price, handComes, firstTap, between, lastTap));
    }

    /// <param name="moves">So far goes the hand, in pixels, from each tap to the next.</param>
    /// <param name="pause">Before the last tap, in seconds.</param>
    [Theory]
    [InlineData(0, 0, false), InlineData(5, 0, false), InlineData(-50, 0, false), InlineData(90, 0, true), InlineData(0, 3, true)]
    public void An_offer_that_opens_by_itself_is_paid_by_no_hand_that_taps_on(float moves, float pause, bool paid)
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
        bool isTold = false;
        for (int tap = 0; tap < 6; tap++)
        {
            TapAndWait(robot, price + new Vector2(tap % 2 * MathF.Min(moves, 5), 0));
            isTold |= robot.Get<ToastUIExecutor>().IsShowing;
        }
        Assert.Equal((100, true), (save.GetDiamond(), isTold));
        for (double end = robot.Seconds + pause; robot.Seconds < end; )
            robot.Step(new Input(price, false));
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

    /// <summary>How many taps came through to a price.</summary>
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
