using static Marivos.SailingEventType;

namespace Marivos.Tests;

/// <summary>Whoever has earned something and leaves before taking it finds it, or a way to it, afterwards.</summary>
public sealed class UntakenTests
{
    private static readonly Dictionary<string, Action<Robot>> Cards = new()
    {
        ["a lost thing that was found"] = robot => robot.Get<FindGoodsExecutor>().Show(Crowd.Board(1)[0], Wallet, false),
        ["a container"] = robot => robot.Get<FlotsamEventExecutor>().Show(WoodenBox),
        ["a sight"] = robot => robot.Get<NewSpecialRewardExecutor>().Show(Whale, 2f),
        ["its photograph"] = robot =>
        {
            robot.Get<SpecialSceneryExecutor>().Show(Whale);
            robot.Tap("photoBtn", 5);
            robot.Until(() => robot.Sees("SpecialSceneryPanel/confirmBtn"), 5);
        },
    };

    public static TheoryData<string> Earned => [.. Cards.Keys];

    [Theory, MemberData(nameof(Earned))]
    public void What_an_event_pays_is_paid_once_if_the_game_ends_under_its_card(string what)
    {
        Machine machine;
        List<CoinBooking> paid = [];
        using (var game = new Aboard(4))
        {
            machine = game.Machine;
            Cards[what](game.Robot);
            game.Robot.Run(1);
            game.Save.CoinBooked += paid.Add;
        }
        CoinBooking pay = Assert.Single(paid);
        Assert.True(pay.Amount > BigNum.Zero);
        using var later = new Aboard(machine: machine);
        Assert.Equal(pay.Balance, later.Save.GetCoin());
    }

    /// <param name="bId">A room without decorations, in whose row the button of the crew stands alone.</param>
    [Theory, InlineData(102015), InlineData(102016), InlineData(102017)]
    public void Both_rewards_of_a_crew_wait_in_their_room(int bId)
    {
        Machine machine;
        using (Aboard game = Managing.Rich(20))
        {
            machine = game.Machine;
            Building full = game.Manage(bId);
            foreach (EmployeeInfo post in full.EmployeeConfig!.Employees)
                full.UnlockNewEmployee(PayType.None, post.EId, false);
            Assert.True(game.Robot.Get<EmployeeAutomationExecutor>().IsShowing);
        }
        using var later = new Aboard(machine: machine);
        Building room = later.Buildings.GetBuilding(bId)!;
        room.EmployeeUpgradeToMax();
        later.Screen.OpenUpgrade(bId);
        later.Robot.Run(2);
        room.AllEmployeeMaxLv(true);
        later.Robot.Run(2);
        later.Robot.Escape();
        EmployeeConfig crew = room.EmployeeConfig!;
        foreach (int reward in (int[])[crew.AutomationReward1, crew.AutomationReward2])
        {
            int before = later.Save.GetDiamond();
            later.Tap("automationBtn", "receiveBtn", "GetRewardPanel/bgBtn");
            Assert.Equal(before + reward, later.Save.GetDiamond());
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Prizes_that_wait_as_the_daily_offer_ends_are_paid(bool away)
    {
        using var game = new Aboard(8);
        GiftManager gifts = game.Robot.Get<GiftManager>();
        gifts.InitDailyGift();
        for (int pack = 0; pack < 3; pack++)
            gifts.ADDExpDemand();
        gifts.AddDailyCountId(1);
        (int diamonds, int certificates) = (game.Save.GetDiamond(), game.Save.GetEmployeeCertificate());
        if (away)
            game.Pass(8 * TimeSpan.SecondsPerDay);
        else
            gifts.DailyGiftData.MaxTime = 1;
        game.Robot.Until(() => game.Robot.Sees("GetRewardPanel"), 5);
        Assert.Equal((diamonds, certificates + 15), (game.Save.GetDiamond(), game.Save.GetEmployeeCertificate()));
    }
}
