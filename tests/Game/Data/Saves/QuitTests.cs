/*
 * Ends the game at awkward moments and checks that the next start completes what was pending, once
 * and only once. Each test disposes one Robot and starts another on the same folder, so only what
 * was saved carries over. The first two tests begin from the released first-hour save with a
 * simulated clock, and the last plays a new game through two sittings of one RobotCareer.
 */
namespace Marivos.Tests;

/// <summary>What the end of a game cuts short, the next start finishes.</summary>
public sealed class QuitTests : IDisposable
{
    private readonly SaveFolder _folder = new();

    public QuitTests() => _folder.Put(SaveFolder.Released(SaveFolder.FirstHour));

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_earnings_of_an_absence_are_paid_once_whether_or_not_they_were_claimed(bool claimed)
    {
        // The clock moves before the first start, so that start sees eight hours of absence and
        // has earnings to offer.
        _folder.Clock.Pass(TimeSpan.FromHours(8));
        int purse;
        int earned;
        using (Robot robot = _folder.Start())
        {
            // Read before anything is claimed, so purse plus earned is the right sum in both
            // cases.
            purse = Coins(robot);
            earned = robot.Get<SailingManager>().OfflineRevenueDic.Values.Sum(revenue => revenue.Coin);
            Assert.True(earned > 0);
            if (claimed)
                robot.Tap("receiveBtn", 5);
        }
        // The first of these starts shows that the earnings arrived, the second that they aren't
        // paid again.
        for (int start = 0; start < 2; start++)
        {
            using Robot robot = _folder.Start();
            Assert.Equal(purse + earned, Coins(robot));
        }

        static int Coins(Robot robot) => robot.Get<MarivosSaveModel>().GetCoin().ToInt32();
    }

    [Theory]
    [InlineData(0.1f)] // the clouds close
    [InlineData(2)] // the gangway runs out
    [InlineData(9)] // the bill is open
    public void An_arrival_is_finished_by_the_next_start_and_only_by_that(float quitAfter)
    {
        int voyages;
        using (Robot robot = _folder.Start())
        {
            SailingSaveData voyage = robot.Get<MarivosSaveModel>().SailingSaveData;
            robot.Get<Stage>().CloseGreetings();
            // Sets the voyage's timer to its full length, so that the ship arrives at once instead
            // of after the whole trip.
            voyage.SailingTotalTimer = voyage.DuaTime;
            robot.Until(() => voyage.IsAtWharf, atMost: 2);
            robot.Run(quitAfter);
            // Taken at the moment of quitting; the next start must show the same count, so
            // finishing the arrival doesn't count the voyage a second time.
            voyages = voyage.CompleteSailCount;
        }
        using (Robot robot = _folder.Start())
        {
            var save = robot.Get<MarivosSaveModel>();
            robot.Until(() => robot.Sees("SettlementPanel/confirmBtn"), atMost: 15);
            Assert.All(save.LoadAllVisitorInfos(), guest => Assert.True(guest.IsResident || guest.IsStay));
            Assert.Equal(voyages, save.SailingSaveData.CompleteSailCount);
            robot.Tap("SettlementPanel/confirmBtn");
            robot.Run(1);
            Assert.Empty(robot.Get<Log>().TakeErrors());
        }
        using Robot third = _folder.Start();
        // The bill was confirmed in the second game, so it must stay away in the third.
        Assert.False(third.Within(10, () => third.Get<SettlementUIExecutor>().IsShowing));
    }

    [Fact]
    public void A_new_game_may_end_at_any_moment_and_its_guides_go_on_after_a_first_arrival_that_was_cut_short()
    {
        var career = new RobotCareer(HeadlessRobot.Bare());
        career.Sit(
            (robot, player) =>
            {
                var check = new SaveCheck(robot.Get<Tables>());
                Assert.True(player.PlayUntil(IsArriving, atMost: 600));

                bool IsArriving()
                {
                    // Runs each time the condition is polled, so the stored game must be free of
                    // faults at every such moment up to the arrival, not just at the end.
                    Assert.Empty(check.Faults(robot.Get<Store>()));
                    return robot.Get<MarivosSaveModel>().SailingSaveData.IsArriving;
                }
            }
        );
        career.Sit(
            (robot, player) =>
                Assert.True(player.PlayUntil(() => robot.Get<MarivosSaveModel>().SailingSaveData.SailCount == 2, atMost: 180))
        );
        // The first sitting ends during the arrival and the second sails on, yet the diary of both
        // may hold only one settlement.
        Assert.Equal(1, career.Diary.Count(Deed.Settlement));
        Assert.Empty(career.Errors);
    }

    public void Dispose() => _folder.Dispose();
}
