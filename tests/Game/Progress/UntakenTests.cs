namespace Marivos.Tests;

/// <summary>Whoever has earned something and leaves before taking it finds it, or a way to it, afterwards.</summary>
public sealed class UntakenTests
{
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
