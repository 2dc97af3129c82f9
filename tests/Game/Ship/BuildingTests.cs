namespace Marivos.Tests;

public sealed class BuildingTests
{
    private const int Cashier = 300003;
    private const int GiftStore = 102011;

    [Fact]
    public void A_build_takes_its_time_on_the_wall_clock_and_keeps_an_engineer_busy()
    {
        using var game = new Aboard();
        Building room = game.Begin(Aboard.JuiceBar);
        Node site = room.Above<MarivosFloor>()!.Look.Sites[room.bId];
        game.Ship.HandleSpeedUp(30);
        game.Robot.Run(room.Config.BuildTime - 1);
        Assert.Null(game.Buildings.GetBuilding(room.bId));
        Assert.Equal((false, false, true), (game.Buildings.HadIdleBuildEngineer, room.buildingContainer.Shown, site.Shown));
        game.Ship.Pause("popup");
        game.Robot.Run(3);
        Assert.Equal((false, 0), (room.Data.CompleteBuild, game.Buildings.DiamondSpeedUpCost(room)));
        game.Ship.Resume("popup");
        game.Robot.Until(() => room.buildingContainer.Shown, atMost: 1);
        Assert.Equal((true, false, room.Config.WaterCost), (game.Buildings.HadIdleBuildEngineer, site.Shown, room.Data.UseWater));
    }

    [Theory, InlineData(101030), InlineData(102012), InlineData(102013), InlineData(Aboard.Cabin)]
    public void An_upgrade_that_others_hear_of_may_end_while_the_game_is_closed(int bId)
    {
        Machine machine;
        using (var first = new Aboard(level: 8))
        {
            first.Buildings.BuildingUpgrade(first.Buildings.GetBuilding(bId) ?? first.Build(bId));
            first.Pass(100_000);
            machine = first.Machine;
        }
        using var game = new Aboard(machine: machine);
        Assert.Equal(2, game.Buildings.GetBuilding(bId)!.Data.Level);
    }

    [Fact]
    public void An_upgrade_that_ends_while_the_game_is_closed_marks_its_new_decorations()
    {
        Machine machine;
        List<string> brought;
        using (var first = new Aboard())
        {
            Building room = first.Build(Aboard.Restaurant);
            while (!room.NextUpgradeInfo().DIYIds.Any())
                room.Upgrade();
            brought = [.. room.NextUpgradeInfo().DIYIds];
            room.ClearRedDotDIYItem();
            first.Buildings.BuildingUpgrade(room);
            first.Pass(1_000_000);
            machine = first.Machine;
        }
        using var game = new Aboard(machine: machine);
        Assert.Equal(brought, game.Buildings.GetBuilding(Aboard.Restaurant)!.Data.RedDotDIYItemIds);
    }

    [Fact]
    public void A_cabin_that_was_begun_while_the_safe_was_full_pays_once_it_is_emptied()
    {
        using var game = new Aboard(8);
        LobbyMgrSaveData manager = game.Robot.Get<LobbyManager>().GetLobbyMgrSaveData(1);
        manager.StoreCoinCount = int.MaxValue;
        manager.StorageCash = new BigNum(1);
        Building cabin = game.Begin(Aboard.Cabin);
        ((ServiceCenterBase)game.Buildings.AllServiceCenterDic[1]).ReceiveStorageCash();
        cabin.CompleteBuild();
        Visitor guest = VisitorManager.I.BookSpecialVisitors([RoleType.Model])[0];
        game.Robot.Get<SolicitingManager>().SetResidentVisitor(cabin.Data, guest.Info.Id);
        cabin.RefreshResident();
        game.Robot.Run(1);
        Assert.True(cabin.Data.ChargingTimer > 0);
    }

    [Fact]
    public void The_counter_knows_a_new_bed_from_the_first_plank_on_as_the_passenger_list_does()
    {
        using var game = new Aboard(8, before: save => save.SailingSaveData.SailMark = true);
        Label counter = ((MainPanel)game.Robot.Get<MainUIExecutor>().GetPanel()!).capacityText;
        Building cabin = game.Begin(Aboard.Cabin);
        Assert.Equal(List(), counter.Text);
        cabin.CompleteBuild();
        Assert.Equal(game.Ship.GetTotalCapacity(), game.Save.VisitorIdSaveData.AllIds.Count);
        for (int frame = 0; frame < 400; frame++)
        {
            game.Robot.Step(default);
            Assert.Equal(List(), counter.Text);
        }

        string List() =>
            $"{game.Save.VisitorIdSaveData.AllIds.Count}/{game.Robot.Get<SolicitingManager>().GetNewSolicitingDisplay().TotalVisitorNum}";
    }

    [Theory]
    [InlineData(0, 1, 2)]
    [InlineData(100_000, 2, 0)]
    public void Work_goes_on_while_the_game_is_closed(int secondsAway, int level, int busy)
    {
        Machine machine;
        using (var first = new Aboard())
        {
            first.Buildings.BuildingUpgrade(first.Build(Aboard.Restaurant));
            first.Begin(Aboard.JuiceBar);
            first.Pass(secondsAway);
            machine = first.Machine;
        }
        using var game = new Aboard(machine: machine);
        Building restaurant = game.Buildings.GetBuilding(Aboard.Restaurant)!;
        Assert.Equal((level, busy), (restaurant.Data.Level, game.Buildings.BusyBuildEngineer));
        Assert.Equal(level + 3, restaurant.FindFacilityCount(FacilityType.DiningChair));
        Assert.Equal(busy == 0, game.Buildings.GetBuilding(Aboard.JuiceBar) != null);
    }

    [Fact]
    public void A_lost_record_costs_its_room_and_a_wild_level_is_brought_into_range()
    {
        using var game = new Aboard(before: save =>
        {
            var wild = new BuildingSaveData(Aboard.Restaurant, BuildingType.Restaurant) { CompleteBuild = true, Level = 99 };
            save.BuildingListSaveData.AddBuilding(wild);
            save.SaveBuildingData(wild, false);
            save.BuildingListSaveData.AddBuilding(new BuildingSaveData(Aboard.JuiceBar, BuildingType.FruitJuiceShop));
        });
        Assert.Single(game.Robot.Get<Log>().TakeErrors());
        Assert.Null(game.Buildings.GetBuilding(Aboard.JuiceBar, true));
        Assert.Equal(6, game.Save.LoadBuildingData(Aboard.Restaurant)!.Level);
    }

    [Theory]
    [InlineData(0.5, 1, true, "0m 0s")]
    [InlineData(300, 5, true, "5m 0s")]
    [InlineData(3725, 63, false, "62m 5s")]
    public void Hurrying_costs_by_the_minute_that_is_left(double secondsLeft, int minutes, bool video, string shown)
    {
        using var game = new Aboard();
        Building room = game.Begin(Aboard.Restaurant);
        room.Data.SetBuildDT(TimeSystem.Now.AddSeconds(secondsLeft - 4000), 4000);
        int rate = game.Ship.GlobalSettings.BuildSpeedUpMinute;
        Assert.InRange(game.Buildings.DiamondSpeedUpCost(room), (minutes - 1) * rate + 1, minutes * rate + 1);
        Assert.Equal(video, game.Buildings.CanWatchAdSpeedUp(room));
        Assert.Equal(shown, room.Data.BuildRemainingTimeStr);
    }

    [Fact]
    public void An_upgrade_brings_places_and_decorations_and_leaves_who_sits_seated()
    {
        using var game = new Aboard();
        Building room = game.Build(Aboard.Restaurant);
        FacilityData first = room.FindIdleFacility(FacilityType.DiningChair, random: false)!;
        Assert.Equal("Chair2", first.Id);
        first.VisitorUse(7);
        room.ClearRedDotDIYItem();
        room.Upgrade();
        Assert.Equal(["Chair4", "Chair1", "Chair3", "Chair5"], room.FindIdleFacilities(FacilityType.DiningChair).Select(chair => chair.Id));
        Assert.Equal(["FoodDesk"], room.Data.RedDotDIYItemIds);
        room.ResetStatus();
        Assert.Equal(5, room.FindIdleFacilitiesCount(FacilityType.DiningChair));
    }

    [Fact]
    public void A_preview_is_a_ghost_and_becomes_the_room_that_is_built()
    {
        using var game = new Aboard();
        Building ghost = game.Buildings.GetBuildingDIYPreviewObj(Aboard.Restaurant);
        Image Table(string id) => ghost.FindTrigger(id)!.All<Image>()[0];
        Assert.True(Table("Table1") is { Shown: true, WorldZ: < UICommon.DIYCover_Z } table && table.Tint != Colour.White);
        game.Robot.Run(0.1f);
        game.Buildings.CacheBuildingObj(ghost, ghost.bId);
        Assert.Same(ghost, game.Build(Aboard.Restaurant));
        Assert.Equal((Colour.White, ghost.Slot.Depth, false), (Table("Table1").Tint, ghost.Z, ghost.Raised));
        game.Robot.Until(() => ghost.buildingContainer.Shown, atMost: 1);

        game.Buildings.EnterUpgradePreview(ghost);
        Assert.True(Table("Table3").Shown && Table("Table3").Tint != Colour.White);
        game.Buildings.ExitUpgradePreview(ghost);
        Assert.False(Table("Table3").Shown);
        ghost.Upgrade();
        Assert.Equal((true, Colour.White), (Table("Table3").Shown, Table("Table3").Tint));
    }

    [Fact]
    public void A_gift_of_a_decoration_waits_for_its_room_or_is_put_up_at_once()
    {
        using var game = new Aboard();
        game.Buildings.PresentedDiyItem(Aboard.Restaurant, "Floor", 2);
        game.Buildings.PresentedDiyItem(Aboard.JuiceBar, "Floor", 1);
        Assert.True(PackGoods.I.IsOwned(new PackItem(GoodsType.DIYShin, 1, new Decoration(Aboard.JuiceBar, "Floor", 1))));
        game.Buildings.CreateBuilding(BuildingUpgradeEntrance.None, BuildingType.FruitJuiceShop, Aboard.JuiceBar, isDefault: true);
        Assert.True(game.Buildings.GetBuilding(Aboard.JuiceBar)!.Data.DIYItemHadOrderId("Floor", 1));
        Building room = game.Build(Aboard.Restaurant);
        Assert.Equal((true, 0), (room.Data.DIYItemHadOrderId("Floor", 2), room.Look.Piece("Floor")!.Style));
        game.Buildings.PresentedDiyItem(Aboard.Restaurant, "Table", 1);
        Assert.Equal((1, 1), (room.Look.Piece("Table5")!.Style, game.Save.LoadBuildingData(room.bId)!.GetCurDIYItemOrderId("Table")));

        double depth = room.Look.Piece("Table1")!.WorldZ;
        foreach (bool enter in (bool[])[true, true, false])
            room.SetFocusDIYItemZ("Table", enter);
        Assert.Equal(depth, room.Look.Piece("Table1")!.WorldZ);
    }

    [Fact]
    public void Hiring_all_and_training_all_earn_one_reward_each()
    {
        using var game = new Aboard();
        Building room = game.Build(Aboard.Restaurant);
        IReadOnlyList<EmployeeInfo> posts = room.EmployeeConfig!.Employees;
        Assert.Equal((float)posts.Count(post => !post.Recruit) / posts.Count, room.AutomateProgree());
        room.Data.StoreCoin = 50.ToBigNum();
        room.Data.StoreCoinCount = 3;
        foreach (EmployeeInfo post in posts)
            room.UnlockNewEmployee(PayType.None, post.EId, false);
        Assert.Equal((50.ToBigNum(), 0, true), (room.Data.StoreCoin, room.Data.StoreCoinCount, room.AutomateState()));
        Assert.Equal(room.EmployeeTriggerDic[Cashier].WorldPlace, room.GetEmployee(Cashier).WorldPlace);

        room.LockEmployeeSaveData();
        Assert.InRange(room.AutomateProgree(), 0.01f, 0.5f);
        for (int i = 0; i < 30; i++)
            foreach (EmployeeInfo post in posts)
                room.EmployeeUpgrade(PayType.None, post.EId);
        BuildingEmployeeSaveData saved = game.Save.LoadBuildingEmployeeData(room.bId)!;
        Assert.Equal((UnLockAutomatedReward.Received, MaxLvAutomatedReward.Receive), (saved.unLockReward, saved.maxLvReward));
        Assert.Equal(1, room.AutomateProgree());

        BigNum before = game.Save.GetCoin();
        room.OnTapCollectCoinView();
        room.OnTapCollectCoinView();
        Assert.Equal(before + 50.ToBigNum(), game.Save.GetCoin());
    }

    [Fact]
    public void The_hold_gives_what_its_rooms_make_and_no_rewards()
    {
        using var game = new Aboard(level: 15);
        Building tanks = game.Build(BuildingManager.UseWaterBuildingId);
        Assert.Equal(tanks.Config.LvInfos[0].EffectValue, game.Save.PropertySaveData.Water);
        tanks.Upgrade();
        Assert.Equal(tanks.Config.LvInfos[1].EffectValue, game.Save.PropertySaveData.Water);
        tanks.UnlockNewEmployee(PayType.None, tanks.EmployeeConfig!.Employees[0].EId, false);
        Assert.False(tanks.AutomateState());
    }

    [Fact]
    public void A_room_takes_taps_on_its_floor_and_its_back_wall_and_none_in_a_pause()
    {
        using var game = new Aboard();
        Building room = game.Build(GiftStore);
        game.Robot.Until(() => room.buildingContainer.Shown, atMost: 1);
        Building? At(Vector2 cell) => game.Robot.Get<Stage>().World.Hit(room.ToWorld(room.Plan.ToUnits(cell)))?.Above<Building>();
        float back = room.Plan.Footprint.Y;
        Assert.Equal((room, null), (At(new Vector2(8, 1)), At(new Vector2(8, -1))));
        Assert.Equal((room, null), (At(new Vector2(7, back + 1)), At(new Vector2(10, back + 4))));
        game.Ship.Pause("popup");
        Assert.Null(At(new Vector2(8, 1)));
    }

    [Theory]
    [InlineData("1.4.12", LobbyMgrState.Owned, true)]
    [InlineData("1.4.12", LobbyMgrState.AD, false)]
    [InlineData("1.4.13", LobbyMgrState.Owned, false)]
    public void Only_a_manager_bought_before_there_were_levels_gets_the_highest(string firstVersion, LobbyMgrState state, bool highest)
    {
        using var robot = new HeadlessRobot();
        var lobbies = robot.Get<LobbyManager>();
        LobbyMgrSaveData manager = lobbies.GetLobbyMgrSaveData(2);
        robot.Get<UserManager>().UserData.FirstVersion = firstVersion;
        manager.State = state;
        lobbies.HandleOldUserData();
        Assert.Equal(highest, lobbies.IsLobbyMgrMaxLv(manager));
    }

    [Fact]
    public void A_managers_store_counts_collections_and_is_shown_in_coins()
    {
        using var game = new Aboard();
        LobbyManager lobbies = game.Robot.Get<LobbyManager>();
        AssetsManager assets = game.Ship.AssetsManager;
        LobbyMgrSaveData manager = lobbies.GetLobbyMgrSaveData(1);
        int storage = assets.LobbyManagerConfigDic[1].Infos[0].Storage;
        manager.StoreCoinCount = storage;
        Assert.True(lobbies.IsStoreCoinCountMax(manager));
        lobbies.LobbyManagerUpgrade(manager);
        Assert.False(lobbies.IsStoreCoinCountMax(manager));
        BigNum rent = game.Buildings.GetResidentInCome(assets.GetVisitorConfig((RoleType)400001)!, game.Build(Aboard.Cabin).Config);
        Assert.Equal($"{((int)rent.ToDouble() * storage).ToBigNum()}", lobbies.CaluStoreCoinStr(manager, 1));
    }
}
