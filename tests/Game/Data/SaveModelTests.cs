/*
 * Exercises the rules of MarivosSaveModel and its records on a bare robot: currencies, levels,
 * video limits, statistics, building timers and voyages. Tests change state through the model or
 * straight on its records, move the simulated clock where time matters, and then read the model,
 * the heard notifications or the text in the Store. Many records refresh their derived values only
 * when asked, so the order of calls within a test is part of what is checked.
 */
namespace Marivos.Tests;

public sealed class SaveModelTests : IDisposable
{
    private readonly SimulatedClock _clock = new();
    private readonly HeadlessRobot _robot;

    /// <summary>
    /// The robot takes the same clock that the tests advance; without it, Pass would not move the
    /// game's time.
    /// </summary>
    public SaveModelTests() => _robot = new HeadlessRobot(HeadlessRobot.Bare() with { WallClock = _clock });

    private MarivosSaveModel Save => _robot.Get<MarivosSaveModel>();
    private AssetsManager Assets => _robot.Get<AssetsManager>();
    private Store Store => _robot.Get<Store>();

    public void Dispose() => _robot.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Takings_that_were_only_promised_are_saved_although_their_text_needs_the_clock(bool byQuitting)
    {
        const int Restaurant = 102001;
        var store = new Store();
        using (var robot = new HeadlessRobot(HeadlessRobot.Bare(store) with { WallClock = _clock }))
        {
            var room = new BuildingSaveData(Restaurant, BuildingType.Restaurant);
            room.SetBuildDT(TimeSystem.Now, 60);
            // Writes out what the start and the new room left pending, so that the takings are the
            // change still waiting afterwards.
            store.Flush();
            robot.Get<MarivosSaveModel>().SaveBuildingStoreCoin(room, 70);
            _clock.Pass(TimeSpan.FromSeconds(5));
            // When quitting, no flush is asked for, and disposing the robot has to write the
            // pending takings itself.
            if (!byQuitting)
                store.Flush();
        }
        // A second robot on the same store proves that the 70 coins reached the saved text and not
        // just memory.
        using var next = new HeadlessRobot(store);
        Assert.Equal(70.ToBigNum(), next.Get<MarivosSaveModel>().LoadBuildingData(Restaurant)!.StoreCoin);
    }

    [Fact]
    public void Each_currency_tells_and_writes_in_its_own_order()
    {
        const AddPropertyType source = AddPropertyType.Task;
        List<string> heard = [];
        // Compares the stored text with the current properties at the moment of the call. Used
        // inside a listener, it reveals whether the change was saved before or after that listener
        // was told.
        string Written() => Store["PropertyPath"] == JsonUtils.ToJson(Save.PropertySaveData) ? "written " : "";
        Save.ListenPropertyChanged((type, change) => heard.Add($"{Written()}{change} {type}"));
        Save.ListenAddProperty((_, _, amount) => heard.Add($"{Written()}{amount}"));
        // Each row gives an operation and what is heard, in order. For coins the change is told
        // before the write and the amount after it, clamped to int.MaxValue since 5 at unit 4 does
        // not fit. Diamonds added with a third argument tell no amount. SetOilMax(20) leaves the
        // 30 oil alone; the next real addition cuts it to 20 and so tells -10. Adding 0 oil tells
        // nothing.
        foreach (
            (Action operation, string expected) in ((Action, string)[])
                [
                    (() => Save.AddCoin(new BigNum(5, 4), source), "Add Coin, written 2147483647"),
                    (() => Save.ReduceCoin(new BigNum(1, 4)), "Reduce Coin"),
                    (() => Save.AddDiamond(3, source), "Add Diamond, 3"),
                    (() => Save.AddDiamond(3, source, 102001), "Add Diamond"),
                    (() => Save.ReduceDiamond(1), "Reduce Diamond"),
                    (() => Save.AddInvest(4, source), "4, Add Invest"),
                    (() => Save.ReduceInvest(4), "Reduce Invest"),
                    (() => Save.AddEmployeeCertificate(2, source), "written Add EmployeeCertificate, written 2"),
                    (() => Save.ReduceEmployeeCertificate(2), "Reduce EmployeeCertificate"),
                    (() => Save.SetOilMax(30), "30, Add Oil"),
                    (() => Save.SetOilMax(20), ""),
                    (() => Save.AddOil(0, source, false), ""),
                    (() => Save.AddOil(5, source, false), $"{-10}, Add Oil"),
                    (() => Save.ReduceOil(20), "Reduce Oil"),
                    (() => Save.SetWater(8), ""),
                    (Save.AddBuildEngineer, ""),
                    (Save.AddBuildEngineer, ""),
                ]
        )
        {
            heard.Clear();
            operation();
            // Whatever the order of telling, the store must match memory once the operation has
            // returned, even for the silent ones.
            Assert.Equal((expected, "written "), (string.Join(", ", heard), Written()));
        }
        Assert.Equal((new BigNum(4, 4), 0, 0), (Save.GetCoin(), Save.GetOil(), Save.GetEmployeeCertificate()));
        Assert.Equal(2, Save.PropertySaveData.BuildEnengineer);
    }

    [Fact]
    public void No_currency_sinks_below_zero_and_spending_more_than_there_is_is_an_error()
    {
        List<GoodsBooking> book = [];
        Save.GoodsBooked += book.Add;
        // Adds 7 and then spends one more than there is: with 0 held, 8 are asked of 7. The
        // booking must show the 7 really taken, not the 8 asked for.
        foreach (Currency currency in Currency.All)
        {
            int held = currency.Balance(Save).ToInt32();
            Save.Add(currency, 7.ToBigNum(), AddPropertyType.Task);
            // Drops the booking of the addition, so only those of the reduction are checked.
            // Currencies that book nothing pass as well.
            book.Clear();
            Save.Reduce(currency, (held + 8).ToBigNum(), "Thief");
            Assert.Equal(BigNum.Zero, currency.Balance(Save));
            Assert.All(book, booking => Assert.Equal((-held - 7, 0), (booking.Amount, booking.Balance)));
            // TakeErrors has to empty the log on each pass, because Single accepts exactly one
            // error per currency.
            Assert.Matches($"Thief has spent more .* {currency.Name}", Assert.Single(_robot.Get<Log>().TakeErrors()).Text);
        }
    }

    [Fact]
    public void One_level_for_each_gain_and_no_experience_at_the_top()
    {
        List<int> levels = [];
        Save.ListenLevelUp(levels.Add);
        // One call raises one level at most, although the gain covers two. The surplus stays, so
        // AddExp(0) takes the next level and leaves 1 point towards level 4.
        Assert.True(Save.AddExp(Assets.GetMarivosLvExpDemand(1) + Assets.GetMarivosLvExpDemand(2) + 1));
        Assert.True(Save.AddExp(0));
        Assert.False(Save.AddExp(0));
        Assert.Equal([2, 3], levels);
        Assert.Equal(1f / Assets.GetMarivosLvExpDemand(3), Save.ExpProgress());

        // The 1 point left over plus int.MaxValue exceeds an int, so this also shows that the sum
        // does not wrap. On reaching the top level the experience is set to 0 and the progress
        // reads as full.
        Save.PropertySaveData.Lv = Assets.MarivosMaxLv - 1;
        Assert.True(Save.AddExp(int.MaxValue));
        Assert.False(Save.AddExp(5));
        Save.CorrectionMarivosLv(0);
        Assert.Equal((Assets.MarivosMaxLv, 0, 1f), (Save.GetLv(), Save.GetLvExp(), Save.ExpProgress()));
    }

    /// <summary>
    /// A later hour of the same day, 23:59, renews nothing. A stored date ahead of now can renew,
    /// as 3/10 does against 2/20 and the year 2040 does against 2026, but 4/25 against 3/10 does
    /// not.
    /// </summary>
    [Theory]
    [InlineData("1/31/2026", "2/1/2026", true)]
    [InlineData("3/10/2026", "2/20/2026", true)]
    [InlineData("4/25/2026", "3/10/2026", false)]
    [InlineData("4/25/2026", "4/25/2026 23:59", false)]
    [InlineData("12/31/2040", "12/29/2026", true)]
    public void The_shops_videos_stop_at_the_limit_and_return_on_another_day(string stored, string now, bool anew)
    {
        Save.ShopAdData.dateTimeEx = stored.ToDateTime();
        // 99 is cut to the configured limit, and the count for coin videos leaves the diamond
        // videos available.
        Save.ADDCoinAdCount(99);
        Assert.Equal((Assets.GlobalSettings.CoinAdLimit, true), (Save.GetCoinAdCount(), Save.CanWatchDiamondAd()));
        Assert.Equal((anew, anew), (Save.ShopADTimeStamp(now.ToDateTime()), Save.CanWatchCoinAd()));
    }

    [Fact]
    public void A_speed_up_rests_in_port_and_its_videos_return_after_midnight()
    {
        Assert.False(Save.JudgeSpeeding());
        for (int i = 0; i < Assets.GlobalSettings.SpeedUpADLimit; i++)
            Save.BuySpeedUp(isAD: true);
        // The tuple is evaluated from left to right, and JudgeSpeeding is what updates IsSpeeding.
        // Bought time counts as a speed-up in port, but IsSpeeding turns true only once SailMark
        // is set.
        Assert.Equal((true, false), (Save.JudgeSpeeding(), Save.SpeedUpSaveData.IsSpeeding));
        Save.SailingSaveData.SailMark = true;
        Assert.Equal((true, true), (Save.JudgeSpeeding(), Save.SpeedUpSaveData.IsSpeeding));
        // The hours add up: 14 after the start it is still the same day, and at 16 midnight has
        // passed and the videos are allowed again.
        foreach ((int hours, bool allowed) in ((int, bool)[])[(14, false), (2, true)])
        {
            _clock.Pass(TimeSpan.FromHours(hours));
            Save.ResetADSpeedUp();
            Assert.Equal(allowed, Save.CanWatchSpeedUpAD());
        }
    }

    [Fact]
    public void Statistics_stop_at_their_caps()
    {
        StatisticalSaveData totals = Save.StatisticalSaveData;
        Save.StatisticalGuestRoomRevenue(new BigNum(1.5, 3));
        Assert.Equal(1_500_000_000ul, totals.GuestRoomRevenue);
        // 1 at unit 20 is far beyond a ulong, so the total stops at StatisticalMaxValue, and the
        // further gain must not wrap it round.
        Save.StatisticalGuestRoomRevenue(new BigNum(1, 20));
        Save.StatisticalGuestRoomRevenue(new BigNum(1, 4));
        Save.AddAllBuildingEarnCoin(int.MaxValue);
        Save.AddAllBuildingEarnCoin(1);
        Assert.Equal((MarivosSaveModel.StatisticalMaxValue, int.MaxValue), (totals.GuestRoomRevenue, totals.BuildingEarnCoin));
    }

    [Fact]
    public void What_is_already_so_is_not_written()
    {
        PortType port = Assets.GetPortDic().Keys.First();
        // A record's key appears with its first write, so an unchanged key list shows that the
        // three calls below created no record.
        string[] keys = Store.Keys;
        Save.SetLockRubbishAreaId(0);
        Save.StatisticalRecruitment3StarVisitor(0);
        Save.SavePortBuildingData(port, 1);
        Assert.Equal(keys, Store.Keys);
        // Level 2 joins level 1 in the list instead of replacing it.
        Save.SavePortBuildingData(port, 2);
        Assert.Equal([1, 2], JsonUtils.ToObject<PortBuildingData>(Store["PortBuildingDataPath"])!.UnLockPortLevelDic[port]);
    }

    [Theory]
    [InlineData(60, 0, 0)]
    [InlineData(60, 30, 0.5)]
    [InlineData(60, 61, 0)]
    [InlineData(0, 0, 0)]
    public void A_site_counts_down_when_it_is_looked_at(int length, int passed, float progress)
    {
        var room = new BuildingSaveData(1, BuildingType.Gym) { BuildingState = BuildingState.Upgrading };
        room.SetUpgradeDT(TimeSystem.Now, length);
        _clock.Pass(TimeSpan.FromSeconds(passed));
        // RemainingTime is still 0 because nothing has refreshed it. Reading UpgradeTs, first in
        // the tuple below, does so, and the other two values depend on that.
        Assert.Equal(0, room.RemainingTime);
        // With 60 seconds and 61 passed, the remaining time is -1 and the progress 0, not above 1.
        // A length of 0 also gives 0 instead of dividing by zero.
        Assert.Equal((length - passed, length - passed, progress), (room.UpgradeTs.TotalSeconds, room.RemainingTime, room.UpgradeProgress));
    }

    /// <summary>
    /// Level 2 loses the speed of level 1 and earns 6, not 4 + 6, as the second effect of a kind
    /// overrides the first. Water adds up to 2 + 3 = 5. Level 5 lies past the two entries, so the
    /// last one serves.
    /// </summary>
    [Fact]
    public void A_room_takes_its_effects_from_its_level_and_its_needs_from_all_up_to_it()
    {
        Assets.BuildingInfoDic[1] = new BuildingConfig
        {
            LvInfos =
            [
                new()
                {
                    EffectType = EffectType.Speed,
                    EffectValue = 9,
                    WaterCost = 2,
                },
                new()
                {
                    EffectType = EffectType.Coin,
                    EffectValue = 4,
                    EffectType2 = EffectType.Coin,
                    EffectValue2 = 6,
                    WaterCost = 3,
                },
            ],
        };
        var room = new BuildingSaveData(1, BuildingType.Gym);
        foreach ((int level, int speed, int earning, int water) in ((int, int, int, int)[])[(1, 9, 0, 2), (2, 0, 6, 5), (5, 0, 6, 5)])
        {
            room.Level = level;
            room.RefreshBuff();
            room.RefreshWaterAndElectric();
            Assert.Equal((speed, earning, water), (room.Buff.Speed, room.Buff.Earning, room.UseWater));
        }
        // The first question also records the order id, so the same question is answered with true
        // the second time.
        Assert.Equal([false, true], [room.DIYItemHadOrderId("wall", 0), room.DIYItemHadOrderId("wall", 0)]);
    }

    [Fact]
    public void A_voyage_without_length_has_no_progress_and_an_overdue_one_is_complete()
    {
        SailingSaveData voyage = Save.SailingSaveData;
        // Asked before any length is set, so the total is still zero and must not be divided by.
        voyage.RefreshProgress();
        Assert.Equal(0, voyage.CurProgress);
        voyage.SetDuaTime(600, 900);
        // 700 is past the first length, 600, though not past 900, so the voyage is overdue: the
        // residue stops at 0 rather than -100. It is refreshed before the progress.
        voyage.SailingTotalTimer = 700;
        voyage.RefreshResidueTime();
        voyage.RefreshProgress();
        Assert.Equal((0, 1), (voyage.ResidueTime, voyage.CurProgress));
    }
}
