namespace Marivos.Tests;

public sealed class MissionTests : Logbook
{
    private MissionManager Missions => Robot.Get<MissionManager>();
    private MissionSaveData Record => Save.MissionSaveData;

    [Fact]
    public void Building_the_restaurant_goes_through_every_state_and_opens_the_next_missions()
    {
        Missions.Launch();
        MissionItemInfo item = Running(MissionType.Build);
        Assert.Equal((MissionItemState.NotStarted, true), (item.ItemState, item.ShowRedDot));
        Save.ReduceCoin(Save.GetCoin());
        Assert.False(Missions.IsShowReddot(isInit: false));
        var room = new BuildingSaveData(item.MissionConfig.BId, BuildingType.Restaurant) { BuildingState = BuildingState.Building };
        Save.SaveBuildingData(room, syncToBuilding: false);
        Assert.Equal(MissionItemState.UnderWay, Running(MissionType.Build).ItemState);
        room.BuildingState = BuildingState.None;
        room.CompleteBuild = true;
        Save.SaveBuildingData(room, syncToBuilding: false);
        Assert.True(Missions.IsShowReddot(isInit: true) && item.IsProgressChanged);
        Assert.Empty(Record.NotiIdDic);
        Missions.IsShowReddot(isInit: false);
        Assert.Equal([item.MId], Record.NotiIdDic.Keys);

        Missions.MissionComplete(item);
        Missions.MissionComplete(item);
        Restart();
        Missions.Launch();
        Assert.True(Missions.IsMissionComplete(item.MId));
        Assert.Equal(item.MissionConfig.PostId.Order(), Missions.GetMissionItems(MissionItemType.Main).Select(each => each.MId).Order());
    }

    [Fact]
    public void The_whole_chain_can_be_walked_and_gives_no_mission_twice()
    {
        Save.PropertySaveData.Lv = Assets.MarivosMaxLv;
        Missions.Launch();
        int claimed = 0;
        for (; Missions.GetMissionItems(MissionItemType.Main) is [var next, ..]; claimed++)
            Missions.MissionComplete(next);
        Assert.Equal((Assets.TotalMissionCount, Assets.TotalMissionCount), (claimed, Record.CompleteIds.Count));
        Assert.True(Missions.CanShowRedTips && !Missions.CheckShowHandTip);
    }

    [Theory]
    [InlineData(14, MissionItemState.Completed)]
    [InlineData(-72, MissionItemState.Completed)]
    [InlineData(16, MissionItemState.NotStarted)]
    public void Daily_missions_begin_anew_after_midnight_and_not_when_the_clock_goes_back(int hours, MissionItemState state)
    {
        Save.PropertySaveData.Lv = 10;
        Missions.Launch();
        int count = Missions.GetMissionItems(MissionItemType.Daily).Count;
        Missions.SetIncentiveVideoCount();
        Save.RewardWheelSaveData.TurnTimes = 1;
        Assert.Equal(MissionItemType.Daily, Missions.PrioritizeDisplayItem());
        TimeSystem.ForbidCheck(true);
        Clock.Now = Clock.Now.AddHours(hours);
        Assert.Equal((state, state), (Running(MissionType.WatchVideo).ItemState, Running(MissionType.Turntable).ItemState));
        Assert.Equal(count, Missions.GetMissionItems(MissionItemType.Daily).Count);
    }

    /// <summary>Without a network each start after a boot believes the clock. On none of these days is the game open at midnight.</summary>
    [Fact]
    public void After_a_start_with_a_clock_that_was_years_ahead_each_day_counts_again()
    {
        Save.PropertySaveData.Lv = 10;
        Save.SaveProperty();
        DateTime today = Clock.Now;
        StartOn(today.AddYears(14));
        Missions.SetIncentiveVideoCount();
        foreach (var (days, state) in new[] { (0, MissionItemState.Completed), (1, MissionItemState.NotStarted) })
        {
            while (Save.CanWatchSpeedUpAD())
                Save.BuySpeedUp(isAD: true);
            StartOn(today.AddDays(days));
            Assert.Equal((state, true), (Running(MissionType.WatchVideo).ItemState, Save.CanWatchSpeedUpAD()));
        }

        void StartOn(DateTime day)
        {
            Clock.Now = day;
            Clock.BootId = $"{day}";
            Restart();
            Missions.Launch();
            Save.ResetADSpeedUp();
        }
    }

    [Theory]
    [InlineData(900031)]
    [InlineData(900074)]
    [InlineData(900099)]
    public void What_a_mission_of_the_chain_counts_once_a_day_adds_up(int id)
    {
        Save.PropertySaveData.Lv = 10;
        Save.SaveProperty();
        Record.CurIds = [id];
        MissionConfig row = Assets.GetMissionConfig(id)!;
        for (int day = 1; day <= row.Value; day++)
        {
            Missions.Launch();
            CountOne(row.Type);
            Assert.Equal(new BigNum(day), Item().CurValue);
            Restart(after: TimeSpan.FromDays(1));
        }
        Missions.Launch();
        Assert.Equal(MissionItemState.Completed, Item().ItemState);

        MissionItemInfo Item() => Missions.GetMissionItems(MissionItemType.Main).Single(item => item.MId == id);
    }

    [Fact]
    public void A_mission_that_was_announced_as_done_can_be_claimed_although_its_counter_was_cleared()
    {
        const int Voyages = 900031;
        Record.CurIds = [Voyages];
        Record.NotiIdDic[Voyages] = 1;
        Missions.Launch();
        MissionItemInfo item = Running(MissionType.SailCount);
        Assert.Equal((MissionItemState.Completed, item.TargetValue), (item.ItemState, item.CurValue));
    }

    [Fact]
    public void The_daily_coins_come_and_go_without_costing_those_of_the_chain()
    {
        const int Chain = 900040;
        const int Daily = 910002;
        Save.PropertySaveData.Lv = 6;
        Record.CurIds = [Chain];
        Missions.Launch();
        Save.AddAllBuildingEarnCoin(300);
        Missions.MissionComplete(Item(Daily));
        TimeSystem.ForbidCheck(true);
        Clock.Now = Clock.Now.AddDays(1);
        Assert.Equal(new BigNum(0), Item(Daily).CurValue);
        Save.AddAllBuildingEarnCoin(20);
        Assert.Equal(new BigNum(320), Item(Chain).CurValue);
        Missions.MissionComplete(Item(Chain));
        Assert.Equal(new BigNum(20), Item(Daily).CurValue);

        MissionItemInfo Item(int id) => Missions.GetMissionItems(MissionItemType.None).Single(item => item.MId == id);
    }

    [Fact]
    public void Two_coin_missions_of_the_chain_do_not_wipe_each_other()
    {
        const int First = 900026;
        const int Second = 900040;
        Save.PropertySaveData.Lv = 6;
        Record.CurIds = [First];
        Missions.Launch();
        Save.AddAllBuildingEarnCoin(300);
        Record.CompleteIds[Assets.GetMissionConfig(Second)!.FrontId] = 1;
        Missions.AddMissionWithNotComplete();
        Save.AddAllBuildingEarnCoin(20);
        Assert.Equal((new BigNum(320), new BigNum(20)), (Item(First).CurValue, Item(Second).CurValue));
        Missions.MissionComplete(Item(First));
        Restart();
        Missions.Launch();
        Assert.Equal(new BigNum(20), Item(Second).CurValue);

        MissionItemInfo Item(int id) => Missions.GetMissionItems(MissionItemType.None).Single(item => item.MId == id);
    }

    [Fact]
    public void What_is_done_stands_first_then_what_beckons_then_what_is_nearly_done()
    {
        Save.PropertySaveData.Lv = 10;
        Missions.Launch();
        Missions.SetIncentiveVideoCount();
        Missions.AddSailCount();
        List<MissionItemInfo> items = Missions.GetMissionItems(MissionItemType.None);
        Assert.Equal(MissionType.WatchVideo, items[0].MissionConfig.Type);
        MissionItemInfo[] quiet = [.. items.SkipWhile(item => item.ShowRedDot)];
        Assert.DoesNotContain(quiet, item => item.ShowRedDot);
        Assert.Equal(quiet.OrderBy(item => item.IsDaily), quiet);
        MissionItemInfo begun = quiet.First(item => item.IsDaily);
        Assert.Equal((MissionType.SailCount, 0.5f), (begun.MissionConfig.Type, begun.CurProgress));
    }

    [Fact]
    public void Missions_that_are_gone_from_the_tables_do_not_stop_the_start()
    {
        Record.CurIds = [123, 900320];
        Missions.Launch();
        Assert.DoesNotContain(123, Record.CurIds);
        Assert.Single(Missions.GetMissionItems(MissionItemType.Main), item => item.MId == MissionManager.QuestionnaireMId);
        Assert.True(Missions.IsMissionComplete(900319) && Missions.IsMissionRunning(MissionManager.QuestionnaireMId));
    }

    private void CountOne(MissionType type)
    {
        if (type == MissionType.SailCount)
            Missions.AddSailCount();
        else if (type == MissionType.FindGoods)
            Missions.AddFindGoodsCount();
        else
            Missions.MissionComplete(Missions.GetMissionItems(MissionItemType.Daily)[0]);
    }

    private MissionItemInfo Running(MissionType type) =>
        Missions.GetMissionItems(MissionItemType.None).First(item => item.MissionConfig.Type == type);
}
