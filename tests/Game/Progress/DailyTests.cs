using static Marivos.SignDayItemState;

namespace Marivos.Tests;

/// <summary>The log and the wheel, played by the robot in a game that is ended and started again.</summary>
public sealed class DailyTests : IDisposable
{
    private const int Day = 24 * 3600;

    private Aboard _game = Greeted(level: 9);

    private HeadlessRobot Robot => _game.Robot;
    private MarivosSaveModel Save => _game.Save;
    private SignDayManager Book => Robot.Get<SignDayManager>();
    private RewardWheelManager Wheel => Robot.Get<RewardWheelManager>();
    private RewardWheelPanel WheelPanel => (RewardWheelPanel)Robot.Get<RewardWheelPanelUIExecutor>().GetPanel()!;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Nine_days_of_the_log_pay_the_first_week_and_then_the_second_each_once()
    {
        int[] diamonds = [15, 0, 0, 20, 0, 0, 80, 0, 12];
        int[] certificates = [0, 0, 12, 0, 0, 20, 20, 0, 0];
        for (int day = 0; day < diamonds.Length; day++)
        {
            (int Diamonds, int Certificates) before = (Owned(GoodsType.diamond), Owned(GoodsType.EmployeeCertificate));
            Assert.Equal(Enable, Book.GetSignDayItemState(day % 7));
            Robot.Tap("SignBtn", 5);
            Assert.Equal((true, false), (Robot.Sees(nameof(GetRewardPanel)), Robot.Sees(nameof(SignDayPanel))));
            Restart();
            Robot.Tap("closeBtn", 5);
            Robot.Tap("SignDayBtn", 5);
            Robot.Tap("SignBtn", 5);
            Assert.Equal(
                (before.Diamonds + diamonds[day], before.Certificates + certificates[day]),
                (Owned(GoodsType.diamond), Owned(GoodsType.EmployeeCertificate))
            );
            if (day == 2)
                Assert.Equal([Overed, Overed, OveredToday, Disable], Enumerable.Range(0, 4).Select(Book.GetSignDayItemState));
            Restart(day == 1 ? 3 * Day : Day);
        }
    }

    [Fact]
    public void Signing_completes_the_mission_that_asks_for_it()
    {
        MissionManager missions = Robot.Get<MissionManager>();
        MissionItemInfo? Asking() =>
            missions.GetMissionItems(MissionItemType.Main).Find(item => item.MissionConfig.Type == MissionType.SignIn);
        for (int done = 0; done < 60 && Asking() == null; done++)
            missions.MissionComplete(missions.GetMissionItems(MissionItemType.Main)[0]);
        Assert.NotEqual(MissionItemState.Completed, Asking()!.ItemState);
        Robot.Tap("SignBtn", 5);
        Assert.Equal(MissionItemState.Completed, Asking()!.ItemState);
    }

    [Fact]
    public void A_day_of_the_wheel_stops_on_what_it_pays_rests_between_breaks_and_ends()
    {
        Robot.Tap("closeBtn", 5);
        for (int turn = 0; turn < Wheel.TotalTimes; turn++)
        {
            Robot.Tap("RewardWheelBtn", 5);
            Assert.Equal((turn == 0 ? 0 : 2, turn > 1), (Wheel.GetWheelInfo()!.PoolID, Wheel.IsAdCD));
            Robot.Until(() => !Wheel.IsAdCD, 65);
            IReadOnlyList<WheelInfo> slots = Wheel.GetWheelInfo()!.Infos;
            Dictionary<GoodsType, int> before = slots.DistinctBy(slot => slot.TypeId).ToDictionary(s => s.TypeId, s => Owned(s.TypeId));
            Robot.Tap(turn == 0 ? "DrawBtn" : "AdObjTime", 5);
            Robot.Until(() => Wheel.IsStartRotate, 5);
            Robot.Escape();
            RewardWheelPanel panel = WheelPanel;
            Robot.Until(() => Robot.Sees(nameof(GetRewardPanel)), 8);
            WheelInfo won = slots[panel.SlotAtPointer];
            Assert.Equal(Wheel.GetRewardItemIndex, panel.SlotAtPointer);
            Assert.Equal(
                before[won.TypeId] + won.CoinCost * (won.TypeId == GoodsType.coin ? Save.CurLvInfo!.BasicReward : 1),
                Owned(won.TypeId)
            );
            Assert.True(panel.Destroyed);
            Robot.Tap("shadeBtn", 5);
            Robot.Until(() => !Robot.Sees(nameof(GetRewardPanel)), 5);
        }
        Robot.Tap("RewardWheelBtn", 5);
        Assert.Equal((false, false, true), (Wheel.IsAdCD, WheelPanel.DrawBtn.Interactable, WheelPanel.NoneTimesTips.Shown));
        Restart(Day);
        Assert.True(Wheel.IsNeedAutoPopUI);
    }

    [Fact]
    public void Leaving_while_the_wheel_spins_keeps_the_prize_and_spends_the_turn()
    {
        Robot.Tap("closeBtn", 5);
        Robot.Tap("RewardWheelBtn", 5);
        int before = Owned(GoodsType.diamond);
        Robot.Tap("DrawBtn", 5);
        Robot.Run(1);
        Restart();
        Assert.Equal((before + 50, 1, 2), (Owned(GoodsType.diamond), Wheel.TurnTimes, Wheel.GetWheelInfo()!.PoolID));
    }

    [Fact]
    public void Both_fit_every_language_and_closing_a_greeting_opens_one_waiting_screen()
    {
        Robot.Run(1);
        Assert.Empty(Robot.FindLongTexts());
        AutoPopLayerManger.I.Insert2PopList(new PanelPopData(Robot.Get<GameQuitUIExecutor>(), []));
        AutoPopLayerManger.I.Insert2PopList(new PanelPopData(Robot.Get<RewardWheelPanelUIExecutor>(), []));
        Robot.Escape();
        Robot.Run(1);
        Assert.Equal((true, false), (Robot.Sees(nameof(RewardWheelPanel)), Robot.Sees(nameof(GameQuitPanel))));
        foreach (int turns in (int[])[0, 1, Wheel.TotalTimes])
        {
            Save.RewardWheelSaveData.TurnTimes = turns;
            WheelPanel.Invoke(RewardWheelPanel.UpdateAdText, []);
            Assert.Empty(Robot.FindLongTexts());
        }
    }

    private int Owned(GoodsType goods) => Currency.Of(goods)!.Balance(Save).ToInt32();

    private void Restart(int secondsLater = 0)
    {
        _game.Dispose();
        _game.Pass(secondsLater);
        _game = Greeted(machine: _game.Machine);
    }

    /// <summary>By the log or the wheel, without the offers that wait behind them.</summary>
    private static Aboard Greeted(int level = 0, Machine? machine = null)
    {
        var game = new Aboard(level, machine, greeted: true);
        game.Robot.Get<AutoPopLayerManger>().Clear();
        return game;
    }
}
