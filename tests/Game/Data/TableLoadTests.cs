/*
 * Loads the game's tables with chosen rows changed or spoilt and checks what AssetsManager makes
 * of them. Most tests start a HeadlessRobot, edit a copy of the content through OtherContent, and
 * call Load for a new AssetsManager to question; the log and the saved game they inspect are the
 * robot's. Others question the robot's own AssetsManager about keys that don't exist, or check
 * BuildingConfig and the remote switch directly.
 */
namespace Marivos.Tests;

public sealed class TableLoadTests
{
    [Theory]
    [InlineData("A", "")]
    [InlineData("B", "GoodsConfig_B EventControl_B Turntable_B BuildingConfig_B")]
    [InlineData("C", "TaskData_C EventControl_C EmployeeUpgrade_C")]
    public void A_test_group_reads_its_variants_and_does_not_fall_back(string group, string variants)
    {
        // The group has to be in the store before the robot is made with it.
        var store = new Store();
        store.SetString("ABTestInfoSaveKey", $$"""{"ADvalue_20240319":"{{group}}"}""");
        using var robot = new HeadlessRobot(store);
        var content = new OtherContent(robot);
        // Both variants of each table are made unreadable, so an error in the log reveals which
        // were read. PortData stands in no expected list: its variants must be left alone and its
        // plain table used.
        foreach (string table in "GoodsConfig EventControl Turntable BuildingConfig TaskData EmployeeUpgrade PortData".Split(' '))
        {
            content.Tables.Replace(table + "_B", "broken");
            content.Tables.Replace(table + "_C", "broken");
        }
        content.Edit(
            group == "A" ? "GlobalSettings" : $"GlobalSettings_{group}",
            rows =>
            {
                // The clone keeps the old amount as a second row, so 77 below shows that the first
                // row is the one used.
                rows.Add(rows[0]!.DeepClone());
                rows[0]!["BeginMoney"] = 77;
            }
        );
        AssetsManager assets = content.Load();
        Assert.Equal(77, assets.GlobalSettings.BeginMoney);
        Assert.Equal(
            variants.Split(' ', StringSplitOptions.RemoveEmptyEntries).Order(),
            robot.Get<Log>().TakeErrors().Select(line => line.Text.Split(' ')[0]).Order()
        );
        // With a broken variant the table stays empty for B and C; rows here would mean that the
        // plain table had been used instead.
        Assert.Equal(group == "A", assets.EventControlConfigDic.Count > 0);
        Assert.NotEmpty(assets.GetPortDic());
    }

    [Fact]
    public void A_key_that_stands_twice_is_logged_and_costs_no_other_row()
    {
        using var robot = new HeadlessRobot();
        var content = new OtherContent(robot);
        content.Edit("VisitorConfig", rows => rows.Insert(1, rows[0]!.DeepClone()));
        // 900001 is already the id of an ordinary mission, so this clash is between two tables,
        // while the one above is within a single table. Each costs one logged error, and the
        // ordinary mission keeps the id.
        content.Edit("TaskDailyData", rows => rows[0]!["Id"] = 900001);
        AssetsManager assets = content.Load();
        Assert.Equal(2, robot.Get<Log>().TakeErrors().Length);
        Assert.Equal(6, assets.NormalRoleTypes.Count);
        Assert.False(assets.IsDailyMission(900001));
    }

    [Fact]
    public void The_saved_game_meets_the_tables()
    {
        using var robot = new HeadlessRobot();
        var save = robot.Get<MarivosSaveModel>();
        // 999 is beyond the last level. Loading the tables has to lower the level in the save to
        // the maximum and clear the experience of 5.
        save.PropertySaveData.Lv = 999;
        save.PropertySaveData.Exp = 5;
        save.MissionSaveData.CompleteIds[900001] = 1;
        save.SaveProperty();
        save.SaveMissionData();
        AssetsManager assets = new OtherContent(robot).Load();
        Assert.Equal((assets.MarivosMaxLv, 0), (save.GetLv(), save.GetLvExp()));
        Assert.NotNull(assets.GetMissionConfig(900001));
        // Mission 900001 is marked complete, so it is missing from the open ones, though it can
        // still be looked up by id. With level 1 the list begins at 900002 and holds only missions
        // of that level.
        Assert.Equal(assets.TotalMissionCount - 1, assets.GetMissionConfigsWithNotComplete(999).Count);
        Assert.True(assets.GetMissionConfigsWithNotComplete(1) is [{ Id: 900002 }, ..] early && early.All(mission => mission.Level == 1));
    }

    [Fact]
    public void Odd_rows_are_filed_with_sense()
    {
        using var robot = new HeadlessRobot();
        var content = new OtherContent(robot);
        // A floor of 0 is filed as floor 1, an investment with id 0 is left out, and a pass gift
        // stays among all gifts but not among those of the progress.
        content.Edit("BuildingConfig", rows => rows[0]!["Floor"] = 0);
        content.Edit("PortInvestData", rows => rows[0]!["Id"] = 0);
        content.Edit("GiftConfig", rows => rows[0]!["Type"] = (int)GiftType.gift_Pass);
        content.Tables.Replace("AnimationConfig", """[{"Id":1,"Value":[3,5,99]},{"Id":2,"Value":[7]},{"Id":3,"Value":[]}]""");
        AssetsManager shipped = robot.Get<AssetsManager>();
        AssetsManager assets = content.Load();
        Assert.Equal((1, shipped.GetFloorBuildingTotal(1)), (assets.GetBuildingInfo(200000)!.Floor, assets.GetFloorBuildingTotal(1)));
        Assert.Equal(shipped.PortInvestComfigs.Keys.Skip(1), assets.PortInvestComfigs.Keys);
        Assert.True(assets.allGiftConfigs.ContainsKey("gift_sailing_b") && !assets.gift_progress.ContainsKey("gift_sailing_b"));
        // The first two numbers are the bounds, both included, and the 99 after them is ignored.
        // The many draws are there to bring up each of 3, 4 and 5.
        Assert.Equal([3, 4, 5], Enumerable.Range(0, 100).Select(_ => assets.GetBehaviorTime(1)).Distinct().Order());
        Assert.Equal(
            [7, 4, 4, 3],
            [assets.GetBehaviorTime(2), assets.GetBehaviorTime(3), assets.GetBehaviorTime(4), assets.GetFirstBehaviorTime(1)]
        );
    }

    [Fact]
    public void Every_question_has_an_answer_on_a_miss()
    {
        using var robot = new HeadlessRobot();
        var assets = robot.Get<AssetsManager>();
        Assert.Equal(
            (10000, -1, true),
            (assets.GetBuildingLvLimitConfig(5), assets.GetMarivosLvExpDemand(999), assets.IsMaxMarivosLv(999))
        );
        Assert.Equal(("PortName_500000", null), (assets.GetPortName(PortType.None), assets.GetPortName(PortType.AllPort)));
        Assert.Null(assets.GetDIYItemInfo(BuildingType.MarivosBody, "Floor"));
        Assert.Equal(0, assets.GetBuildingOfflineRevenue(BuildingType.Restaurant, 99) + assets.GetBuildingCount(BuildingType.None));
        // The pool with the most upgrades is taken so that its first and last entries can differ.
        // An index of -1 is held at the first and 99 at the last.
        RecruitConfig pool = robot.Get<Tables>().Rows<RecruitConfig>("RecruitData").MaxBy(row => row.Upgrade.Count)!;
        Assert.Same(pool.Upgrade[0], assets.GetRecruitConfigUpgrade(pool.PoolID, -1));
        Assert.Same(pool.Upgrade[^1], assets.GetRecruitConfigUpgrade(pool.PoolID, 99));
        List<RoleType> miami = assets.GetRoleTypesInPort(PortType.Miami);
        List<RoleType> everywhere = assets.GetRoleTypesInPort(PortType.None);
        // Soliciting in all ports gives the port's own guests followed by those that belong to no
        // single port.
        Assert.Equal([.. miami, .. everywhere], assets.GetRoleTypesInPortBySoliciting(PortType.Miami, PortType.AllPort));
        // Emptying the returned list must not empty what the manager holds for the next caller.
        miami.Clear();
        Assert.NotEmpty(assets.GetRoleTypesInPort(PortType.Miami));
    }

    [Fact]
    public void A_building_tells_its_name_and_first_level()
    {
        using var robot = new HeadlessRobot();
        var room = new BuildingConfig
        {
            BName = "Bname_101",
            BType = BuildingType.PresidentialSuite,
            Flip = true,
        };
        // Without levels, cost and earning are 0 instead of an error, and a flipped room adds Left
        // to its prefab name.
        Assert.Equal((0, 0, "PresidentialSuiteLeft"), (room.CoinCost, room.Earning, room.PrefabName));
        Assert.Equal(I18n.GetText("Bname_101") + "-NO.2", (room with { BNumber = 2 }).DisplayName);
        Assert.Equal(I18n.GetText("Bname_101"), room.DisplayName);
        room = room with
        {
            LvInfos =
            [
                new()
                {
                    // The first effect has a type but no value, so only the second counts: one
                    // effect, and an earning of 5.
                    EffectType = EffectType.Coin,
                    EffectType2 = EffectType.Coin,
                    EffectValue2 = 5,
                },
            ],
        };
        Assert.Equal((1, 5, 0), (room.LvInfos[0].Effects.Count, room.Earning, room.ChargingTime));
    }

    [Fact]
    public void The_remote_switch_is_asked_for_until_it_can_be_read()
    {
        var system = new NoSystem();
        using var robot = new HeadlessRobot(HeadlessRobot.Bare() with { System = system });
        // The order matters, as all four texts go to the same manager. Empty and broken texts give
        // false without settling the answer; once true has been read it is kept, so "{}"
        // afterwards still gives true.
        foreach ((string text, bool on) in new[] { ("", false), ("{oops", false), ("""{"HallowmasSwitch":true}""", true), ("{}", true) })
        {
            system.OnlineParams["RemoteParam"] = text;
            Assert.Equal(on, robot.Get<AssetsManager>().GetHallowmasSwitch());
        }
    }
}
