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
}
