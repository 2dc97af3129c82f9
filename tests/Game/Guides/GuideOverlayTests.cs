namespace Marivos.Tests;

public sealed class GuideOverlayTests : IDisposable
{
    private readonly Aboard _game = new();

    private HeadlessRobot Robot => _game.Robot;
    private TutorialManager Guides => Robot.Get<TutorialManager>();
    private TutorialPanelExecutor Panel => Robot.Get<TutorialPanelExecutor>();
    private MainPanel Main => (MainPanel)Robot.Get<MainUIExecutor>().GetPanel()!;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void A_line_can_be_tapped_away_only_once_it_stands()
    {
        Panel.Show(TutMode.Prologue, R.Strings.Guide_text_1, R.Strings.Guide_text_41);
        Robot.TapAt(new Vector2(900, 300));
        Assert.Equal(1, Guides.CurStep());
        Robot.Run(0.6f);
        Robot.TapAt(new Vector2(900, 300));
        Assert.Equal(2, Guides.CurStep());
    }

    [Fact]
    public void A_tap_during_the_captains_words_only_leads_on()
    {
        Panel.Show(TutMode.MissionReward, R.Strings.Guide_text_23, Main.missionBtn);
        Robot.Run(1);
        Robot.TapAt(Robot.PixelOf(Main.missionBtn));
        Robot.Run(0.6f);
        Assert.Equal((2, false), (Guides.CurStep(), Robot.Get<MissionUIExecutor>().IsShowing));
    }

    [Fact]
    public void Reports_for_another_guide_or_step_are_dropped()
    {
        Panel.Show(TutMode.MissionReward, R.Strings.Guide_text_23, Main.missionBtn);
        Guides.MissionRewardStep3();
        Guides.FirstFloorStep2();
        Guides.SetCurStep(TutMode.Setport, 4);
        Panel.TutorialNextStep(TutMode.Setport);
        Assert.Equal((TutMode.MissionReward, 1), (Guides.CurMode(), Guides.CurStep()));
    }

    [Fact]
    public void Only_the_target_can_be_tapped()
    {
        Panel.Show(TutMode.FirstFloor, Main.missionBtn, R.Strings.Guide_text_29);
        Robot.Run(1);
        Assert.NotNull(Robot.Reach(Main.missionBtn));
        Assert.Null(Robot.Reach(Main.beginSailView.beginSailBtn));
        Assert.True(Main.missionBtn.Covers(Panel.Overlay!.Fingertip!.Value));
    }

    [Fact]
    public void It_stands_aside_for_a_dialog_that_covers_its_target()
    {
        Panel.Show(TutMode.FirstFloor, Main.missionBtn, R.Strings.Guide_text_29);
        Robot.Get<GetRewardUIExecutor>().ShowGoods(GoodsType.diamond, 5);
        Assert.True(new RobotPlayer(Robot).PlayUntil(() => !Robot.Get<GetRewardUIExecutor>().IsShowing, atMost: 10));
        Robot.Until(() => Panel.Overlay!.Fingertip != null, atMost: 5);
    }

    [Fact]
    public void The_back_key_closes_what_is_open_over_a_guide_and_never_the_guide()
    {
        OfflineRewardUIExecutor earnings = Robot.Get<OfflineRewardUIExecutor>();
        Panel.Show(TutMode.FirstFloor, Main.missionBtn, R.Strings.Guide_text_29);
        Robot.Tap("loginBtn", 5);
        Assert.True(Panel.Overlay!.SignsIn);
        Robot.Escape();
        Assert.False(Panel.Overlay.SignsIn);
        earnings.Show();
        Robot.Run(2);
        Robot.Escape();
        Assert.Equal((false, TutMode.FirstFloor), (earnings.IsShowing, Guides.CurMode()));
    }

    [Fact]
    public void Closed_from_outside_it_gives_back_ship_camera_and_fingers()
    {
        _game.Save.TutorialData.FindGoods = false;
        Guides.StartFindGoods(Main.missionBtn);
        Robot.Until(() => Guides.CurMode() == TutMode.FindGoods, 1);
        Assert.True(_game.Ship.PauseMark && Robot.Get<SceneViewCtrl>().IsPaused);
        Robot.Get<MainUIExecutor>().HideAllOverlayPanel();
        Assert.Equal(
            (TutMode.None, false, false, true),
            (Guides.CurMode(), _game.Ship.PauseMark, Robot.Get<SceneViewCtrl>().IsPaused, Robot.Get<Pointer>().MultiTouch)
        );
    }

    /// <summary>Nobody can leave a lesson, so it must not ask for what the player can't pay.</summary>
    [Theory]
    [InlineData(TutMode.DIY)]
    [InlineData(TutMode.RecruitEmployee)]
    [InlineData(TutMode.PortInvest)]
    public void A_lesson_waits_for_its_price(TutMode mode)
    {
        MarivosSaveModel save = _game.Save;
        AssetsManager assets = Robot.Get<AssetsManager>();
        _game.Build(Aboard.Restaurant);
        save.MissionSaveData.CompleteIds[TutorialPanel.DIYMId] = 1;
        save.MissionSaveData.CompleteIds[TutorialPanel.RecruitEmployeeMId] = 1;
        foreach (PortType port in PortPanel.portTypes)
            save.SailingSaveData.UnLockPortDic[port] = false;
        typeof(TutorialData).GetField($"{mode}")!.SetValue(save.TutorialData, false);
        int price = mode switch
        {
            TutMode.DIY => assets.GetDIYItemInfo(BuildingType.Restaurant, TutorialPanel.Flooring)!.Details[1].Value,
            TutMode.RecruitEmployee => assets.GetEmployeeUpgradeConfig(TutorialPanel.WaiterId)!.Upgrades[0].Cost,
            _ => assets.PortInvestComfigs.Values.ElementAt(2).Infos[0].InvestmentAmount,
        };

        Assert.Equal(TutMode.None, BegunWith(price - 1));
        Assert.Equal(mode, BegunWith(price));

        TutMode BegunWith(int purse)
        {
            save.PropertySaveData.Coin = purse.ToBigNum();
            save.PropertySaveData.Invest = purse;
            Guides.DIY();
            Guides.RecruitEmployee();
            Guides.StartPortInvest(Main.PortBuildBtn);
            return Guides.CurMode();
        }
    }

    [Fact]
    public void The_captain_looks_for_a_resident_only_among_those_who_are_still_aboard()
    {
        _game.Build(Aboard.Cabin);
        _game.Save.SailingSaveData.IsAtWharf = false;
        int guest = VisitorManager.I.BookSpecialVisitors([(RoleType)400001])[0].Info.Id;
        Assert.True(Robot.Get<SolicitingManager>().HadSpecialVisitor());
        _game.Save.RemoveVisitorInfo(guest, removeId: true);
        Assert.Equal(TutMode.None, Begun());
        VisitorManager.I.BookSpecialVisitors([(RoleType)400003]);
        Assert.Equal(TutMode.ResidentVisitor, Begun());

        TutMode Begun()
        {
            _game.Save.TutorialData.ResidentVisitor = false;
            Guides.ResidentVisitor();
            return Guides.CurMode();
        }
    }

    [Fact]
    public void No_guide_begins_while_the_camera_is_on_its_way_to_a_guest()
    {
        _game.Save.TutorialData.FindGoods = false;
        Robot.Get<EmptyUIExecutor>().Show();
        Guides.StartFindGoods(Main.missionBtn);
        Robot.Run(1);
        Assert.Equal(TutMode.None, Guides.CurMode());
    }

    [Fact]
    public void The_caption_leaves_the_price_of_the_first_room_in_sight()
    {
        _game.Save.TutorialData.BuildRestaurant = false;
        Guides.BuildRestaurant();
        Assert.True(new RobotPlayer(Robot).PlayUntil(() => Guides.CurStep() == 4, atMost: 20));
        Robot.Run(1);
        Amount price = ((DiyPanel)Robot.Get<DiyUIExecutor>().GetPanel()!)._buildOrUpLevelView.coinNum;
        Assert.True(Panel.Overlay!.tutorialText.WorldPlace.Y > price.ToWorld(price.Extent / 2).Y);
    }

    [Fact]
    public void Every_line_fits_its_bubble()
    {
        IEnumerable<string> lines = typeof(R.Strings).GetFields().Select(text => text.Name).Where(id => id.StartsWith("Guide_text"));
        foreach (string line in lines.Where(id => I18n.GetTextOrNull(id) != null))
        {
            Panel.Show(TutMode.Prologue, line);
            Robot.Run(0.6f);
            Assert.Empty(Robot.FindLongTexts());
        }
    }

    [Fact]
    public void Who_began_with_another_version_gets_the_restaurant_and_no_guide()
    {
        using var game = new Aboard(before: save =>
        {
            save.TutorialData.Prologue = false;
            save.TutorialData.MissionReward = false;
            save.ThisScope.Get<UserManager>().UserData.FirstVersion = "1.2.1";
        });
        Assert.Equal(TutMode.None, game.Robot.Get<TutorialManager>().CurMode());
        Assert.True(game.Save.TutorialData.MissionReward);
        Assert.NotNull(game.Buildings.GetBuilding(Aboard.Restaurant));
    }
}
