namespace Marivos.Tests;

/// <summary>The main screen over a real ship.</summary>
public sealed class MainScreenAboardTests
{
    [Fact]
    public void The_lift_follows_the_view_and_leads_only_to_open_decks()
    {
        using Aboard game = Start();
        FloorSelect lift = Screen(game).floorSelect;
        game.Robot.Tap("outsideBtn");
        game.Robot.Run(0.3f);
        Assert.Equal((FloorManager.Outside, lift.Stops[FloorManager.Outside].Y), (FloorManager.CurFloorId, lift.sliderImgRect.Y));
        game.Robot.Tap("floor3Btn");
        Assert.Equal(FloorManager.Outside, FloorManager.CurFloorId);
    }

    [Fact]
    public void Only_the_first_ride_to_the_hold_moves_the_view_to_its_rooms()
    {
        using Aboard game = Start();
        FloorSelect lift = Screen(game).floorSelect;
        Camera camera = game.Robot.Get<Camera>();
        Vector2 forward = camera.Place;
        lift.ChangeFloor(FloorManager.LowerHold);
        Assert.Equal(new Vector2(13.38f, 10.21f), camera.Place);
        FloorManager.ChangeFloor1(true);
        game.Robot.Get<SceneViewCtrl>().SetMainCamera(forward, camera.Size);
        lift.ChangeFloor(FloorManager.LowerHold);
        Assert.Equal(forward, camera.Place);
    }

    [Fact]
    public void A_voyage_takes_the_screen_to_sea_and_back()
    {
        using Aboard game = Start();
        MainPanel screen = Screen(game);
        SailingSaveData voyage = game.Save.SailingSaveData;
        voyage.isFirstSail = false;
        game.Robot.Get<SailingManager>().SetRandomEndPort();
        game.Robot.Get<MainUIExecutor>().BeginSail();
        game.Robot.Until(() => screen.shippingProgressView.AtSea.Shown && screen.topCon.Y == 0);
        Assert.False(game.Robot.Sees("beginSailBtn"));
        Assert.Equal(0, screen.speedUpCon.X);
        voyage.SailingTotalTimer = voyage.DuaTime - 1;
        game.Robot.Until(() => screen.topCon.Y == screen.topCon.Height);
        Assert.Equal(screen.speedUpCon.Width, screen.speedUpCon.X);
        game.Robot.Until(() =>
            screen.shippingProgressView.InPort.Shown && game.Ship.IsAtWharfMark && screen.beginSailView.beginSailBtn.Shown
        );
    }

    [Fact]
    public void Steam_that_runs_out_behind_the_shop_is_offered_again_once_the_shop_has_closed()
    {
        using Aboard game = Start();
        var main = game.Robot.Get<MainUIExecutor>();
        var offer = game.Robot.Get<BuySpeedUpUIExecutor>();
        game.Save.SailingSaveData.isFirstSail = false;
        game.Robot.Get<SailingManager>().SetRandomEndPort();
        main.BeginSail();
        game.Robot.Until(() => Screen(game).shippingProgressView.AtSea.Shown && main.PlayerHasShip);
        game.Save.SpeedUpSaveData.Timer = 1;
        main.RefreshSpeeding();
        game.Robot.Get<ShopPanelUIExecutor>().Show();
        game.Robot.Get<SpeedUpManager>().RunDown(2);
        game.Robot.Run(1);
        Assert.False(offer.IsShowing);
        game.Robot.Escape();
        game.Robot.Until(() => offer.IsShowing, 2);
    }

    [Fact]
    public void A_hand_points_at_the_helm_only_after_a_minute_in_which_nothing_was_done()
    {
        using Aboard game = Aboard.InPort();
        BeginSailView helm = Screen(game).beginSailView;
        helm.PlayHandAnima(true, immediately: false);
        foreach ((float wait, bool expected) in ((float, bool)[])[(50, false), (50, false), (61, true), (1, true)])
        {
            game.Robot.Wheel(Vector2.One, 1);
            game.Robot.Run(wait);
            Assert.Equal(expected, helm.Hand.Shown);
        }
        game.Robot.Tap("beginSailBtn");
        Assert.False(helm.Hand.Shown);
    }

    [Fact]
    public void An_events_banner_stays_where_it_is_when_another_comes_and_goes()
    {
        using Aboard game = Start();
        EventBtnControl column = Screen(game).eventBtnControl;
        column.EventBtnAnima(column.TipEventBtn, true, null);
        game.Robot.Run(0.5f);
        Vector2 place = column.TipEventBtn.WorldPlace;
        foreach (bool comes in (bool[])[true, false])
        {
            column.EventBtnAnima(column.sailingEventBtn, comes, null);
            game.Robot.Run(0.5f);
            Assert.Equal((comes, place), (column.sailingEventBtn.Shown, column.TipEventBtn.WorldPlace));
        }
    }

    [Fact]
    public void New_beds_are_counted_while_the_edges_are_out_and_the_count_leaves_again()
    {
        using Aboard game = Start();
        MainPanel screen = Screen(game);
        MainUIExecutor main = game.Robot.Get<MainUIExecutor>();
        main.ShowAllMainUI(false);
        main.ShowCapacityConUI(true);
        main.AddCapacity(new Vector2(600, 400), 3);
        game.Robot.Until(() => !screen.capacityIcon.Active, 1);
        game.Robot.Run(0.4f);
        Assert.Equal(($"0/{game.Ship.GetTotalCapacity()}", 0), (screen.capacityText.Text, screen.capacityCon.X));
        game.Robot.Run(1.2f);
        Assert.Equal(-screen.capacityCon.Width, screen.capacityCon.X);
    }

    [Fact]
    public void The_tools_build_and_staff_a_ship_that_runs()
    {
        using Aboard game = Start();
        foreach (
            string button in (string[])
                [
                    "modifierBtn",
                    "marivosMaxLvBtn",
                    "floor1BuildingsBtn",
                    "buildingsMaxLvBtn",
                    "employeeUnlockBtn",
                    "employeeMaxLvBtn",
                    "gameSpeed3Btn",
                    "gameSpeed10Btn",
                ]
        )
        {
            game.Robot.Get<MainUIExecutor>().HideAllOverlayPanel();
            if (button != "modifierBtn")
                game.Robot.Get<ModifierExecutor>().Show();
            game.Robot.Tap(button, 5);
        }
        Assert.True(game.Save.IsMaxLevel() && game.Buildings.GetBuilding(Aboard.Restaurant)!.IsMaxLevel() && game.Ship.PauseMark);
        Assert.Equal(10, game.Ship.GameSpeed);
        game.Robot.Tap("gameSpeed10Btn");
        game.Robot.Escape();
        game.Robot.Run(2);
        Assert.Equal((1, false), (game.Ship.GameSpeed, game.Ship.PauseMark));
    }

    [Fact]
    public void The_missions_of_a_new_day_come_at_midnight_but_not_into_an_open_list()
    {
        using var game = new Aboard(level: 9);
        MissionManager missions = game.Robot.Get<MissionManager>();
        while (missions.GetMissionItems(MissionItemType.Daily) is [])
            missions.MissionComplete(missions.GetMissionItems(MissionItemType.Main)[0]);
        MissionItemInfo yesterdays = missions.GetMissionItems(MissionItemType.Daily)[0];
        missions.MissionComplete(yesterdays);
        game.Robot.Get<MissionUIExecutor>().Show();
        game.Pass(TimeSpan.FromDays(1).TotalSeconds);
        game.Robot.Run(2);
        Assert.False(missions.IsMissionRunning(yesterdays.MId));
        game.Robot.Get<MainUIExecutor>().HideAllOverlayPanel();
        game.Robot.Run(2);
        Assert.True(missions.IsMissionRunning(yesterdays.MId));
    }

    [Fact]
    public void A_shortage_that_was_open_through_the_night_offers_its_break_again()
    {
        using Aboard game = Start();
        game.Save.ADDCoinAdCount(OnlineParamManager.CoinAdLimit);
        game.Robot.Get<MissionUIExecutor>().Show(); // keeps the watch for midnight from stepping in
        game.Robot.Get<AllNotEnoughUIExecutor>().Show(GoodsType.coin, new BigNum(100));
        game.Robot.Run(1);
        AllNotEnoughItem card = game.Robot.Get<Stage>().Canvas.All<AllNotEnoughItem>().First(item => item.AdNum.Shown);
        Assert.False(card.payBtn.Interactable);
        game.Pass(TimeSpan.FromDays(1).TotalSeconds);
        game.Robot.Run(0.1f);
        Assert.True(card.payBtn.Interactable);
    }

    [Fact]
    public void An_offer_that_opens_under_a_tapping_hand_takes_nothing()
    {
        using Aboard game = Start();
        game.Save.PropertySaveData.Diamond = 100;
        game.Save.SpeedUpSaveData.SpeedUpCount = 1;
        var offer = game.Robot.Get<BuySpeedUpUIExecutor>();
        offer.Show();
        game.Robot.Run(1);
        Vector2 pixel = game.Robot.Reach(game.Robot.Find("diamondBuyBtn")!)!.Value;
        game.Robot.Escape();
        for (int frame = 0; frame < 120; frame++)
        {
            if (frame == 20)
                offer.Show();
            game.Robot.Step(new Input(pixel, frame % 7 == 0));
        }
        Assert.Equal((true, 100), (offer.IsShowing, game.Save.GetDiamond()));
        game.Robot.Tap("diamondBuyBtn");
        Assert.True(game.Save.GetDiamond() < 100);
    }

    [Fact]
    public void A_click_meant_for_a_sponsors_break_that_just_ends_buys_nothing_behind_it()
    {
        using Aboard game = Start();
        game.Save.PropertySaveData.Diamond = 100;
        game.Save.SpeedUpSaveData.SpeedUpCount = 1;
        game.Robot.Get<BuySpeedUpUIExecutor>().Show();
        game.Robot.Run(1);
        Vector2 pixel = game.Robot.Reach(game.Robot.Find("diamondBuyBtn")!)!.Value;
        Calvex.Instance.SponsorBreak!(_ => { });
        game.Robot.Until(() => !game.Robot.Get<SponsorBreakExecutor>().IsShowing, SponsorBreakPanel.Seconds + 1);
        game.Robot.Run(0.3f);
        game.Robot.Step(new Input(pixel, true));
        game.Robot.Step(new Input(pixel, false));
        Assert.Equal(100, game.Save.GetDiamond());
    }

    [Fact]
    public void Sponsor_breaks_for_diamonds_and_for_steam_come_back_at_midnight_on_their_open_screens()
    {
        using Aboard game = Start();
        HeadlessRobot robot = game.Robot;
        game.Save.ADDDiamondAdCount(OnlineParamManager.DiamondAdLimit);
        robot.Get<NotEnoughDiamondExecutor>().Show(NotEnoughType.Diamond, 100);
        var shortage = (NotEnoughDiamondPanel)robot.Get<NotEnoughDiamondExecutor>().GetPanel()!;
        Assert.False(shortage.AdItem.payBtn.Interactable);
        EndTheDay();
        Assert.True(shortage.AdItem.payBtn.Interactable);
        robot.Escape();

        SpeedUpSaveData steam = game.Save.SpeedUpSaveData;
        steam.SpeedUpCount = steam.ADCount = game.Ship.GlobalSettings.SpeedUpADLimit;
        steam.ADDateTime = TimeSystem.GetLoacalTime();
        robot.Get<BuySpeedUpUIExecutor>().Show();
        Assert.False(robot.Sees("BuySpeedUpPanel/adBuyBtn"));
        EndTheDay();
        Assert.True(robot.Sees("BuySpeedUpPanel/adBuyBtn"));

        void EndTheDay()
        {
            robot.Run(1);
            game.Pass(TimeSpan.FromDays(1).TotalSeconds);
            robot.Run(0.1f);
        }
    }

    [Fact]
    public void Whatever_ends_a_mission_says_so_at_once_and_the_button_later()
    {
        const int LookIntoTheAlbum = 900030;
        using var game = new Aboard(level: 9, before: save => save.MissionSaveData.CurIds.Add(LookIntoTheAlbum));
        HeadlessRobot robot = game.Robot;
        MissionManager missions = robot.Get<MissionManager>();
        ToastUIExecutor toast = robot.Get<ToastUIExecutor>();
        foreach (Action end in (Action[])[missions.SetIncentiveVideoCount, missions.AddPortInvest, missions.SetOpenIllustratedMark])
        {
            end();
            Assert.True(toast.IsShowing);
            robot.Run(5);
            Assert.False(toast.IsShowing || Screen(game).missionBtn.completeView.Active);
        }

        robot.Get<SettingPanelExecutor>().Show();
        missions.AddFindGoodsCount();
        Assert.True(toast.IsShowing);
        robot.Run(3);
        Assert.False(Screen(game).missionBtn.completeView.Active);
        robot.Escape();
        robot.Until(() => Screen(game).missionBtn.completeView.Shown, 3);
    }

    [Fact]
    public void All_that_was_done_before_midnight_can_be_claimed_from_an_open_list()
    {
        using var game = new Aboard(level: 9);
        HeadlessRobot robot = game.Robot;
        MissionManager missions = robot.Get<MissionManager>();
        game.Pass((TimeSystem.GetLoacalTime().Date.AddDays(1) - TimeSystem.GetLoacalTime()).TotalSeconds - 5);
        robot.Run(1);
        missions.AddFindGoodsCount();
        missions.AddPortInvest();
        int[] done = [.. missions.GetMissionItems(MissionItemType.Daily).TakeWhile(IsDone).Select(mission => mission.MId)];
        Assert.Equal(2, done.Length);
        robot.Get<MissionUIExecutor>().Show();
        robot.Tap("dailyMissionBtn", 2);
        game.Pass(10);
        robot.Run(2);
        foreach (int _ in done)
        {
            robot.TapText("Claim", 3);
            robot.Tap("shadeBtn", 3);
            robot.Until(() => robot.Get<MissionUIExecutor>().IsShowing, 3);
        }
        Assert.All(done, mission => Assert.True(missions.IsMissionRunning(mission)));

        static bool IsDone(MissionItemInfo mission) => mission.ItemState == MissionItemState.Completed;
    }

    /// <summary>The feast of the new level takes the place of the list, which does not come back by itself.</summary>
    [Theory]
    [InlineData("no midnight")]
    [InlineData("with the list open")]
    [InlineData("during the feast")]
    [InlineData("during the feast, and the next in the shop")]
    public void After_a_mission_that_brought_a_new_level_the_others_of_its_day_can_be_claimed_until_the_next_midnight(string midnight)
    {
        using var game = new Aboard(level: 9);
        HeadlessRobot robot = game.Robot;
        MissionManager missions = robot.Get<MissionManager>();
        missions.AddFindGoodsCount();
        missions.AddPortInvest();
        game.Save.PropertySaveData.Exp = game.Ship.AssetsManager.GetMarivosLvExpDemand(9) - 1;
        robot.Get<MissionUIExecutor>().Show();
        robot.Tap("dailyMissionBtn", 2);
        if (midnight == "with the list open")
            PassMidnight();
        robot.TapText("Claim", 3);
        robot.Tap("shadeBtn", 3);
        robot.Until(() => robot.Get<LevelUpdateUIExecutor>().IsShowing, 3);
        if (midnight.StartsWith("during the feast"))
            PassMidnight();
        for (int feasts = 0; feasts < 10 && !robot.Get<MainUIExecutor>().PlayerHasShip; feasts++)
        {
            robot.Escape();
            robot.Run(2);
        }
        Assert.Equal(1, Finished());
        if (midnight.EndsWith("in the shop"))
            robot.Get<ShopPanelUIExecutor>().Show();
        PassMidnight();
        Assert.Equal(0, Finished());

        int Finished() => missions.GetMissionItems(MissionItemType.Daily).Count(item => item.ItemState == MissionItemState.Completed);

        void PassMidnight()
        {
            game.Pass(TimeSpan.FromDays(1).TotalSeconds);
            robot.Run(2);
        }
    }

    [Fact]
    public void It_makes_way_for_a_screen_with_its_own_top_line_and_comes_back()
    {
        using Aboard game = Start();
        game.Robot.Tap("missionBtn");
        Assert.Equal(0, Screen(game).Alpha);
        game.Robot.Escape();
        Assert.Equal(1, Screen(game).Alpha);
    }

    [Fact]
    public void A_reward_that_flies_to_the_main_screen_finds_its_counters_in_the_list_of_missions()
    {
        using Aboard game = Start();
        game.Robot.Tap("missionBtn");
        var list = (MissionPanel)game.Robot.Get<MissionUIExecutor>().GetPanel()!;
        MainPanel screen = Screen(game);
        Assert.True(Gap(screen.moneyBtn, list.moneyBtn) < 1 && Gap(screen.diamondBtn, list.diamondBtn) < 1);
        Assert.Equal(game.Save.GetCoin().ToString(), list.moneyBtn.View.Text);

        static float Gap(CurrencyCounter one, CurrencyCounter other) =>
            Vector2.Distance(one.GetGasIconTween().WorldPlace, other.GetGasIconTween().WorldPlace);
    }

    private static MainPanel Screen(Aboard game) => (MainPanel)game.Robot.Get<MainUIExecutor>().GetPanel()!;

    /// <summary>A player who has seen every guide.</summary>
    private static Aboard Start() => new(1, HeadlessRobot.Bare() with { Developer = true });
}
