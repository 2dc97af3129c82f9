namespace Marivos.Tests;

public sealed class ProgressScreenTests
{
    [Fact]
    public void A_finished_mission_is_paid_once_and_its_level_is_celebrated()
    {
        using var game = new Aboard(1);
        HeadlessRobot robot = game.Robot;
        MissionManager missions = game.Robot.Get<MissionManager>();
        MissionConfig mission = missions
            .GetMissionItems(MissionItemType.Main)
            .First(open => open.MissionConfig.Type == MissionType.Build)
            .MissionConfig;
        game.Build(mission.BId);
        game.Save.PropertySaveData.Exp = game.Save.CurLvInfo!.ExpDemand - 1;
        BigNum before = game.Save.GetCoin();
        robot.Get<UISystem>().HideBesidesBottomAllPanel();
        robot.Get<MissionUIExecutor>().Show();
        robot.Run(1);
        robot.TapText("Claim", 2);
        Assert.Equal((before + mission.CoinReward, 2), (game.Save.GetCoin(), game.Save.GetLv()));
        Assert.True(missions.IsMissionComplete(mission.Id));
        TapThrough(robot, robot.Get<GetRewardUIExecutor>(), robot.Get<LevelUpdateUIExecutor>(), robot.Get<ShipBodyLevelUpUIExecutor>());
        Assert.False(game.Ship.PauseMark);
    }

    [Fact]
    public void A_hand_that_taps_on_claims_one_mission_after_the_other_and_begins_none()
    {
        int[] rooms = [Aboard.Restaurant, Aboard.Cabin, Aboard.JuiceBar];
        int[] built = [900001, 900003, 900005];
        using var game = new Aboard(12, before: save => save.MissionSaveData.CurIds = [.. built]);
        foreach (int room in rooms)
            game.Build(room);
        HeadlessRobot robot = game.Robot;
        robot.Get<MissionUIExecutor>().Show();
        robot.Run(1);
        Vector2 pixel = robot.Reach(robot.FindText("Claim")!)!.Value;
        TapOn(700, () => built.All(robot.Get<MissionManager>().IsMissionComplete) && robot.Get<MissionUIExecutor>().IsShowing);
        TapOn(200, () => false);
        Assert.True(robot.Get<MissionUIExecutor>().IsShowing);

        void TapOn(int frames, Func<bool> until)
        {
            const int BetweenTaps = 12;
            for (int frame = 0; frame < frames && !until(); frame++)
                robot.Step(new Input(pixel, frame % BetweenTaps == 0));
        }
    }

    [Fact]
    public void The_row_begins_at_the_left_however_few_cards_are_left_so_a_hand_that_claims_on_finds_the_next_one_there()
    {
        using var game = new Aboard(12, before: save => save.MissionSaveData.CurIds = [900001, 900003, 900076]);
        game.Build(Aboard.Restaurant);
        game.Build(Aboard.Cabin);
        HeadlessRobot robot = game.Robot;
        robot.Get<MissionUIExecutor>().Show();
        robot.Run(1);
        float first = PlaceOfFirst();
        Assert.InRange(first, 0, robot.Get<IScreen>().Width / 4);
        Claim();
        Assert.Equal(first, PlaceOfFirst());
        Claim();
        Assert.Equal(first, PlaceOfFirst());

        void Claim()
        {
            robot.TapText("Claim", 1);
            TapThrough(robot, robot.Get<GetRewardUIExecutor>());
            robot.Run(1);
        }

        float PlaceOfFirst() => robot.Get<Stage>().Canvas.All<MissionItem>().Where(card => card.Shown).Min(card => robot.PixelOf(card).X);
    }

    [Fact]
    public void A_click_well_beside_the_cards_closes_the_list_and_one_on_a_card_or_between_two_does_not()
    {
        using var game = new Aboard(1);
        HeadlessRobot robot = game.Robot;
        var list = robot.Get<MissionUIExecutor>();
        list.Show();
        robot.Run(3);
        MissionItem card = robot.Get<Stage>().Canvas.All<MissionItem>().First(card => card.Shown);
        Vector2 onCard = card.titleText.ToWorld(card.titleText.Centre);
        float inGap = card.ToWorld(card.Centre + new Vector2(card.Width / 2 + 18, 0)).X;
        foreach ((float x, bool stays) in ((float, bool)[])[(onCard.X, true), (inGap, true), (robot.Get<IScreen>().Width - 20, false)])
        {
            robot.TapAt(onCard with { X = x });
            robot.Run(2);
            Assert.Equal(stays, list.IsShowing);
        }
    }

    [Fact]
    public void A_mission_to_build_leads_to_its_site_and_hands_over_the_pause()
    {
        using var game = new Aboard(1);
        game.Robot.Get<MissionUIExecutor>().Show();
        game.Robot.TapText("Go", 2);
        Assert.Equal((false, true), (game.Robot.Get<MissionUIExecutor>().IsShowing, game.Robot.Get<DiyUIExecutor>().IsShowing));
        Assert.Equal((DIYMode.Build, true), (game.Ship.CurDiyMode, game.Ship.PauseMark));
    }

    [Fact]
    public void A_slow_double_click_on_a_mission_opens_its_site_and_leaves_it_open()
    {
        const int BuildCabin = 900003;
        using var game = new Aboard(1, before: save => save.MissionSaveData.CurIds = [BuildCabin]);
        HeadlessRobot robot = game.Robot;
        game.Ship.GetBuildingOptionView(Aboard.Cabin)!.Focus(); // so that the view hardly moves under the hand
        robot.Run(2);
        robot.Get<MissionUIExecutor>().Show();
        robot.Run(1);
        Vector2 pixel = robot.Reach(robot.FindText("Go")!)!.Value;
        Hold(false, 1);
        for (int click = 0; click < 2; click++)
        {
            Hold(true, 0.15f);
            Hold(false, 0.6f);
        }
        Assert.Equal(DIYMode.Build, game.Ship.CurDiyMode);

        void Hold(bool down, float seconds)
        {
            for (double end = robot.Seconds + seconds; robot.Seconds < end; )
                robot.Step(new Input(pixel, down) { HasMouse = true });
        }
    }

    [Fact]
    public void A_mission_to_build_under_rubble_leads_to_the_rubble()
    {
        const int PetHouse = 900076;
        using var game = new Aboard(11, before: save => save.MissionSaveData.CurIds = [PetHouse]);
        game.Robot.Get<MissionUIExecutor>().Show();
        game.Robot.Tap("mainMissionBtn", 2);
        MissionItem card = game.Robot.Get<Stage>().Canvas.All<MissionItem>().First(card => card.Info.MId == PetHouse);
        game.Robot.Tap(card.ItemBtn);
        game.Robot.Run(2);
        Assert.False(game.Robot.Get<MissionUIExecutor>().IsShowing);
        Assert.False(game.Robot.Get<DiyUIExecutor>().IsShowing);
    }

    [Fact]
    public void A_mission_to_collect_coins_leads_to_the_fullest_till()
    {
        const int Collect = 900016;
        using var game = new Aboard(3, before: save => save.MissionSaveData.CurIds = [Collect]);
        game.Build(Aboard.Restaurant);
        Building bar = game.Build(Aboard.JuiceBar);
        bar.Data.StoreCoin = new BigNum(40);
        game.Robot.Run(4);
        FloorManager.ChangeOutside(true);
        game.Robot.Get<MissionUIExecutor>().Show();
        game.Robot.Tap("mainMissionBtn", 2);
        game.Robot.Tap(game.Robot.Get<Stage>().Canvas.All<MissionItem>().First(card => card.Info.MId == Collect).ItemBtn);
        game.Robot.Run(2);
        Assert.False(game.Robot.Get<MissionUIExecutor>().IsShowing);
        Assert.True(Vector2.Distance(game.Robot.Get<Camera>().Place, bar.OptionView.FocusPoint.WorldPlace) < 0.5f);
    }

    [Fact]
    public void A_mission_to_hire_for_a_room_that_is_not_built_leads_to_its_site()
    {
        const int Hire = 900024;
        using var game = new Aboard(4, before: save => save.MissionSaveData.CurIds = [Hire]);
        game.Robot.Get<MissionUIExecutor>().Show();
        game.Robot.Tap("mainMissionBtn", 2);
        MissionItem card = game.Robot.Get<Stage>().Canvas.All<MissionItem>().First(each => each.Info.MId == Hire);
        Node site = MarivosManager.I.GetBuildingOptionView(card.Info.MissionConfig.BId)!.FocusPoint;
        game.Robot.Tap(card.ItemBtn);
        game.Robot.Run(2);
        Assert.False(game.Robot.Get<MissionUIExecutor>().IsShowing);
        Assert.True(Vector2.Distance(game.Robot.Get<Camera>().Place, site.WorldPlace) < 0.5f);
    }

    [Fact]
    public void The_mission_for_the_pub_beckons_and_offers_its_button()
    {
        using var game = new Aboard(
            8,
            before: save =>
            {
                save.MissionSaveData.CurIds = [900048];
                save.PropertySaveData.Coin = new(900_000);
            }
        );
        game.Robot.Get<MissionUIExecutor>().Show();
        game.Robot.Tap("mainMissionBtn", 2);
        IEnumerable<MissionItemInfo> missions = game.Robot.Get<MissionManager>().GetMissionItems(MissionItemType.Main);
        Assert.True(missions.Single(mission => mission.MissionConfig.Id == 900048).ShowRedDot);
        Assert.Contains(game.Robot.Get<Stage>().Canvas.All<MissionItem>(), card => card.ItemBtn.Shown && card.tips.Active);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_level_pays_once_even_if_the_game_is_closed_before_its_feast(bool feast)
    {
        Machine machine = HeadlessRobot.Bare();
        using (var first = new Aboard(3, machine))
        {
            Assert.True(first.Save.AddExp(first.Save.CurLvInfo!.ExpDemand));
            if (feast)
                first.Robot.Get<LevelUpdateUIExecutor>().Show();
        }
        for (int start = 0; start < 2; start++)
        {
            using var game = new Aboard(machine: machine);
            Assert.True(game.Save.CurLvInfo!.LvUpinvest > 0);
            Assert.Equal(game.Save.CurLvInfo.LvUpinvest, game.Save.PropertySaveData.Invest);
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Neither_a_guide_nor_an_arrival_takes_away_the_feast_of_the_first_new_port(bool arrives)
    {
        using var game = new Aboard(
            3,
            before: save =>
            {
                save.TutorialData.ClearArea = arrives; // or the guide would come first
                save.SailingSaveData.IsAtWharf = false;
                save.SailingSaveData.EndPort = PortType.Boston;
                save.SailingSaveData.DuaTime = 600;
            }
        );
        HeadlessRobot robot = game.Robot;
        game.Save.AddExp(game.Save.CurLvInfo!.ExpDemand);
        robot.Get<LevelUpdateUIExecutor>().Show();
        if (arrives)
            game.Save.SailingSaveData.SailingTotalTimer = 600;
        TapThrough(
            robot,
            robot.Get<LevelUpdateUIExecutor>(),
            robot.Get<ShipBodyLevelUpUIExecutor>(),
            robot.Get<ResearchPortRewardUIExecutor>()
        );
        robot.Until(
            () => arrives ? robot.Get<SettlementUIExecutor>().IsShowing : robot.Get<TutorialManager>().CurMode() == TutMode.ClearArea,
            60
        );
    }

    [Fact]
    public void A_new_feature_gets_its_button_even_if_an_arrival_sweeps_its_feast_away()
    {
        using var game = new Aboard(1);
        game.Save.PropertySaveData.Lv = game.Robot.Get<AssetsManager>().TurntableUnlockLv;
        game.Robot.Get<LevelUpdateUIExecutor>().Show();
        TapThrough(game.Robot, game.Robot.Get<LevelUpdateUIExecutor>());
        game.Robot.Get<MainUIExecutor>().HideAllOverlayPanel();
        Assert.True(game.Robot.Sees("RewardWheelBtn"));
    }

    [Fact]
    public void A_level_grants_all_as_its_feast_begins_and_its_new_feature_follows_the_hull()
    {
        const int BeforeTheWheel = 5;
        using var game = new Aboard(BeforeTheWheel);
        HeadlessRobot robot = game.Robot;
        MarivosSaveModel save = game.Save;
        save.AddExp(save.CurLvInfo!.ExpDemand);
        MarivosLvInfo level = save.CurLvInfo!;
        (int, int) after = (save.GetOil() + level.LvUpOliReward, save.GetEmployeeCertificate() + level.LvUpcertificate);
        robot.Get<LevelUpdateUIExecutor>().Show();
        Assert.Equal(after, (save.GetOil(), save.GetEmployeeCertificate()));
        TapThrough(
            robot,
            robot.Get<LevelUpdateUIExecutor>(),
            robot.Get<ShipBodyLevelUpUIExecutor>(),
            robot.Get<UnLockNewSystemPanelExecutor>()
        );
        Assert.Equal(after, (save.GetOil(), save.GetEmployeeCertificate()));
    }

    [Theory]
    [InlineData(2, 1), InlineData(1, 2)]
    public void Each_level_pays_once_however_many_feasts_there_are(int levels, int feasts)
    {
        const int From = 10;
        using var game = new Aboard(From);
        AssetsManager assets = game.Robot.Get<AssetsManager>();
        int oil = game.Save.GetOil() + Enumerable.Range(From + 1, levels).Sum(level => assets.GetMarivosLvInfo(level)!.LvUpOliReward);
        Assert.NotEqual(oil, game.Save.GetOil());
        for (int level = From; level < From + levels; level++)
            game.Save.AddExp(assets.GetMarivosLvExpDemand(level));
        for (int feast = 0; feast < feasts; feast++)
        {
            game.Robot.Get<LevelUpdateUIExecutor>().Show();
            game.Robot.Get<MainUIExecutor>().HideAllOverlayPanel();
        }
        Assert.Equal(oil, game.Save.GetOil());
    }

    [Theory]
    [InlineData(2, "pic_hull_1", 1 / 3f)]
    [InlineData(4, "pic_hull_2", 1)]
    [InlineData(5, "pic_hull_2", 1 / 6f)]
    [InlineData(10, "pic_hull_3", 1)]
    public void The_hull_changes_at_its_levels(int level, string hull, float way)
    {
        using var robot = new HeadlessRobot();
        robot.Get<MarivosSaveModel>().PropertySaveData.Lv = level;
        robot.Get<ShipBodyLevelUpUIExecutor>().Show();
        var feast = (ShipBodyLevelUpPanel)robot.Get<ShipBodyLevelUpUIExecutor>().GetPanel()!;
        robot.Until(() => feast.CanClose, 10);
        Assert.Equal(hull, Assert.Single([feast.bodyImg, feast.bodyAfterImg], body => body.Active).Shows);
        Assert.Equal(way, feast.progressBar.Part, 3);
    }

    [Fact]
    public void Every_mission_has_a_whole_title_that_fits_its_card()
    {
        using var robot = new HeadlessRobot();
        robot.Get<MissionUIExecutor>().Show();
        var panel = (MissionPanel)robot.Get<MissionUIExecutor>().GetPanel()!;
        MissionItem card = panel.missionItem();
        panel.Add(card);
        AssetsManager assets = robot.Get<AssetsManager>();
        foreach (
            MissionConfig mission in assets
                .GetMissionConfigsWithNotComplete(assets.MarivosMaxLv)
                .Concat(assets.DailyMissionConfigDic.Values)
        )
        {
            card.Init(new MissionItemInfo(mission));
            Assert.DoesNotMatch(@"^$|[{}_]|  | $|^:", card.titleText.Plain);
            Assert.False(card.titleText.Overflows, card.titleText.Plain);
        }
    }

    [Theory]
    [InlineData(10, false)]
    [InlineData(50, true)]
    public void An_empty_list_is_celebrated_only_when_no_later_level_holds_a_mission(int level, bool celebrated)
    {
        using var robot = new HeadlessRobot();
        MarivosSaveModel save = robot.Get<MarivosSaveModel>();
        save.PropertySaveData.Lv = level;
        foreach (MissionConfig mission in robot.Get<AssetsManager>().GetMissionConfigsWithNotComplete(level))
            save.MissionSaveData.CompleteIds[mission.Id] = 1;
        robot.Get<MissionUIExecutor>().Show();
        var panel = (MissionPanel)robot.Get<MissionUIExecutor>().GetPanel()!;
        panel.SetPanelInfo(true, MissionItemType.Main);
        Assert.Equal((celebrated, !celebrated), (panel.Finale.Active, panel.mainNoMissionItem.Active));
    }

    private static void TapThrough(Robot robot, params UIExecutor[] feasts)
    {
        foreach (UIExecutor feast in feasts)
        {
            robot.Until(() => feast.GetPanel() is FeastPanel { CanClose: true }, 10);
            robot.TapAt(new Vector2(20));
            robot.Until(() => !feast.IsShowing, 3);
        }
    }
}
