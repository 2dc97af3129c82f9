/*
 * Checks the voyage from leaving the wharf to the bill: what is booked, what holds the ship up,
 * and what happens while the player is away. Most tests move time with Sail, which ticks the
 * sailing manager directly and leaves the wall clock alone. The last one instead sets the time
 * away on UserManager and calls the offline handling itself.
 */
namespace Marivos.Tests;

public sealed class SailingTests : Logbook
{
    private SettleManager Settle => Robot.Get<SettleManager>();

    [Fact]
    public void The_first_voyage_is_short_is_booked_and_ends_in_the_other_port()
    {
        Save.TutorialData.Setport = false;
        Sailing.SetRandomEndPort();
        Assert.Equal((PortType.Miami, PortType.Boston), (Voyage.StartPort, Voyage.EndPort));
        // Earned before the sail mark is set, so it must not show up in the bill, which has just
        // 30 and 12.
        Sailing.AddConsumeEarning(1000);
        Sailing.SetSailMark(true);
        Sailing.AddConsumeEarning(30);
        Sailing.ExitWharf();
        Sailing.AddRentEarning(12);
        Sail(Assets.GlobalSettings.FirstMarivoTime - 1);
        Assert.False(Sailing.IsAtPort());
        Sail(5);
        Assert.Equal(
            (true, PortType.Boston, PortType.None, 1),
            (Sailing.IsAtPort(), Voyage.StartPort, Voyage.EndPort, Voyage.CompleteSailCount)
        );
        SettleDisplayData bill = Settle.GetDisplayData();
        Assert.Equal(
            (30, 12, SettleConsumeCompare.Increase, (BigNum)42),
            (bill.ConsumeEarning, bill.RentEarning, bill.CompareCoin, bill.DifferCoin)
        );
        // Reading the bill also updates what the next one is compared with, so a second call finds
        // no difference. This is why the first result is kept in a local.
        Assert.Equal(SettleConsumeCompare.Same, Settle.GetDisplayData().CompareCoin);
        Sailing.SetEndPort(PortType.Miami);
        Assert.Equal((Assets.GetPortData(PortType.Miami)!.TimeCost * 60f, 0), (Voyage.DuaTime, Voyage.ConsumeEarning));
    }

    /// <summary>
    /// Ten seconds under an open mission reward and ten under a pause count for nothing, and ten at
    /// double speed count as 20, which leaves 980 of 1000. The next 500 would cover the rest, but a
    /// port being built holds the ship until it is cleared; the open shop does not.
    /// </summary>
    [Fact]
    public void The_voyage_follows_pause_and_speed_and_waits_for_whoever_builds_in_a_port_but_for_no_shop()
    {
        var ship = Robot.Get<MarivosManager>();
        CastOff(1000);
        Save.TutorialData.MissionReward = false;
        Sail(10);
        Save.TutorialData.MissionReward = true;
        ship.Pause("test");
        Sail(10);
        ship.Resume("test");
        ship.HandleSpeedUp(2);
        Sail(10);
        Assert.Equal((980, 0.02f), (Voyage.ResidueTime, Voyage.CurProgress));
        Assert.False(Sailing.IsClosingTime(EventControlGroup.TipEvent));
        Robot.Get<PortBuildingManager>().IsPortBuilding = true;
        Sail(500);
        Assert.False(Voyage.IsAtWharf);
        Assert.True(Sailing.IsClosingTime(EventControlGroup.TipEvent));
        Robot.Get<ShopPanelUIExecutor>().Show();
        Robot.Get<PortBuildingManager>().IsPortBuilding = false;
        Sail(3);
        Assert.Equal((true, 1), (Voyage.IsAtWharf, Sailing.ThisRoundSailCount));
    }

    /// <summary>
    /// Only the mark is set and ExitWharf is never called, so the restart has to finish the
    /// departure, with nearly the whole voyage still ahead.
    /// </summary>
    [Fact]
    public void A_game_closed_while_boarding_goes_on_at_sea()
    {
        Sailing.SetEndPort(PortType.Boston);
        Sailing.SetSailMark(true);
        Restart();
        Assert.Equal((false, false), (Voyage.IsAtWharf, Voyage.SailMark));
        Assert.InRange(Voyage.ResidueTime, Voyage.DuaTime - 1, Voyage.DuaTime);
    }

    /// <summary>
    /// Each voyage books its amount three times, so 70 becomes 210. The first is capped at
    /// int.MaxValue and drops out of the five kept, yet stays the record, while MaxValue covers
    /// only those five. A voyage that earned nothing still takes a place.
    /// </summary>
    [Fact]
    public void The_books_keep_five_voyages_and_the_best_one_and_never_overflow()
    {
        foreach (int earned in new[] { int.MaxValue, 20, 0, 70, 40, 50 })
        {
            CastOff(1);
            Sailing.AddConsumeEarning(earned);
            Sailing.AddConsumeEarning(earned);
            Sailing.AddRentEarning(earned);
            Sail(2);
        }
        SettleChartData chart = Settle.GetSettleChartData();
        Assert.Equal([60, 0, 210, 120, 150], chart.TotalEarningHistoryList);
        Assert.Equal((210, int.MaxValue), (chart.MaxValue, Save.SettleSaveData.TotalEarningHighRecord));
    }

    /// <summary>
    /// Whole minutes away count, so 640 seconds sail 600. The voyage's own length is the other
    /// limit: 90.4 seconds end it and are paid as 2 minutes. With a length of 0 the ship never
    /// casts off and nothing is earned.
    /// </summary>
    [Theory]
    [InlineData(640, 1200, 600, 10)]
    [InlineData(7200, 90.4f, 90.4f, 2)]
    [InlineData(600, 600, 600, 10)]
    [InlineData(7200, 0, 0, 0)]
    public void The_liner_sails_on_while_the_player_is_away(float away, float voyage, float sailed, int minutes)
    {
        if (voyage > 0)
            CastOff(voyage);
        var user = Robot.Get<UserManager>();
        user.OfflineSeconds = away;
        user.OfflineMinutes = (int)away / 60;
        Sailing.HandleSailingOfflineData(isFirst: true);
        Assert.Equal((sailed, minutes), (Voyage.SailingTotalTimer, Sailing.OfflineRevenueMin));
    }

    private void Sail(int seconds)
    {
        for (int i = 0; i < seconds; i++)
            Sailing.Tick(1);
    }
}
