/*
 * Checks how ports open, how they are ordered on the chart, and how building and investing in a
 * port go on while the game is closed. Logbook supplies the game; Restart moves the clock, and
 * Robot.Run then lets the managers notice the elapsed time. Ports and Harbour ask the current
 * robot, so they remain right after a restart.
 */
namespace Marivos.Tests;

public sealed class PortTests : Logbook
{
    private const PortType Miami = PortType.Miami;

    private PortCollectionManager Ports => Robot.Get<PortCollectionManager>();
    private PortBuildingManager Harbour => Robot.Get<PortBuildingManager>();

    /// <summary>
    /// The value in UnLockPortDic and the red mark part ways here: SetPortListStatus turns the
    /// first to false, while the mark survives ClearRedMarkById until the reward is marked as
    /// taken.
    /// </summary>
    [Fact]
    public void Ports_open_with_the_level_and_keep_their_red_mark_until_the_reward_is_taken()
    {
        Ports.InitPortInfo();
        Assert.Equal([false, false], Voyage.UnLockPortDic.Values);
        // The first two places belong to the ends of the voyage, so the third is the first
        // candidate for a locked port.
        PortType next = Ports.SetPortList()[2];
        while (Save.GetLv() < Assets.GetPortData(next)!.UnlockLevel)
        {
            Assert.Contains(next, Ports.GetLockList());
            Save.AddExp(1_000_000);
        }
        Restart();
        Assert.True(Voyage.UnLockPortDic[next] && Save.IsPortBuildingDataContainsKey(next, 1));
        Ports.SetPortListStatus();
        Ports.ClearRedMarkById(next);
        Assert.Equal((false, true), (Voyage.UnLockPortDic[next], Ports.GetIsHasRedMarkById(next)));
        Save.PortCollectedRewardSaveData.MarkRewarded(next);
        Ports.ClearRedMarkById(next);
        Assert.False(Ports.GetIsHasRedMarkById(next) || Ports.GetPortIsRedMark(next));
    }

    [Fact]
    public void The_chart_begins_with_both_ends_of_the_voyage_and_the_draw_never_stays_in_port()
    {
        PortType[] open = [PortType.HongKong, PortType.Venice, PortType.Egypt, Miami];
        foreach (PortType port in open)
            Sailing.AddPort(port, isShowNewIcon: false);
        // The ship lies in Miami, so just the other three may be drawn. With an even draw, 60
        // tries miss one of them less than once in a billion runs.
        Assert.Equal(open[..3].Order(), Enumerable.Range(0, 60).Select(_ => Ports.GetPort()).Distinct().Order());
        Save.TutorialData.Setport = false;
        Assert.Contains(Ports.GetPort(), open[..3]);
        Sailing.SetEndPort(PortType.Venice);
        // Start and destination come first, then the two other open ports by order, then the four
        // locked ones by level, which makes eight.
        List<PortData> chart = [.. Ports.SetPortList().Select(port => Assets.GetPortData(port)!)];
        Assert.Equal((Miami, PortType.Venice, 8), (chart[0].Id, chart[1].Id, chart.Count));
        Assert.True(chart[2].order < chart[3].order);
        Assert.Equal(chart[4..].OrderBy(port => port.UnlockLevel), chart[4..]);
    }

    [Fact]
    public void A_port_building_goes_on_while_the_game_is_closed_and_smokes_once()
    {
        int seconds = Assets.GetPortData(Miami)!.Infos[0].UpgradeTime;
        Harbour.StartPortBuildTime(Miami, 2);
        Save.SavePortBuildingData(Miami, 2);
        Assert.Equal((20, 2), (Harbour.progree, Save.PortBuildingData.PortLevelDic[Miami]));
        // Exactly the building time passes while the game is closed. A pause still holds the
        // completion back, and it comes within about a second of resuming.
        Restart(after: TimeSpan.FromSeconds(seconds));
        MarivosManager.I.Pause("test");
        Robot.Run(1.1f);
        Assert.True(Harbour.IsBeginPortBuild(Miami));
        MarivosManager.I.Resume("test");
        Robot.Run(1.1f);
        Assert.Equal((true, "00:00:00", 110), (Harbour.IsPlaySmokingAnima(Miami), Harbour.portBuildTime, Harbour.progree));
        Harbour.PlaySmokingAnima(Miami);
        Harbour.EndPortBuildTime(Miami);
        Assert.False(Harbour.IsPlaySmokingAnima(Miami));
        // A new build makes the smoke due again, so having played it counts for one build only.
        Harbour.StartPortBuildTime(Miami, 3);
        Harbour.EndPortBuildTime(Miami);
        Assert.True(Harbour.IsPlaySmokingAnima(Miami));
    }

    /// <summary>
    /// The return is the stake and the profit together: a factor of 2 gives three times
    /// BasicReward. The factor 1e30 shows that the sum stops at int.MaxValue.
    /// </summary>
    [Theory]
    [InlineData(2)]
    [InlineData(1e30f)]
    public void An_investment_returns_once(float factor)
    {
        var expected = new BigNum((int)Math.Min((factor + 1.0) * Save.CurLvInfo!.BasicReward, int.MaxValue));
        Harbour.StartPortInvestTime(Miami, new PortInvertInfo { CDTime = 600, ReturnAmount = factor }, 2);
        Assert.Equal("00:10:00", Harbour.portTime);
        Restart(after: TimeSpan.FromSeconds(598));
        PortInvestDate investment = Save.PortBuildingData.PortInvestTime[Miami];
        // 598 seconds away and 1.1 run make 599.1, still short of 600; the next run reaches 600.2
        // and makes the reward due.
        Robot.Run(1.1f);
        Assert.False(investment.IsReceive);
        Robot.Run(1.1f);
        Assert.Equal((PortInvestState.Receive, true, expected), (investment.PortInvestState, investment.IsRedTip, investment.InvestReward));
        Harbour.PortInvestNum(Miami, investment.InvestReward);
        Harbour.ReceivePortInvest(Miami);
        // Refreshing after the reward is taken must not make it due again.
        Harbour.RefreshPortInvestTime(Miami);
        Assert.Equal(
            (PortInvestState.Invest, BigNum.Zero, expected),
            (investment.PortInvestState, investment.InvestReward, investment.InvestNum)
        );
    }
}
