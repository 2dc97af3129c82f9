using static Marivos.SailingEventType;

namespace Marivos.Tests;

/// <summary>The robot meets each kind of event as a player does.</summary>
public sealed class EventTests
{
    [Theory]
    [InlineData(WoodenBox, "TakeBtn", 1)]
    [InlineData(SmallContainer, "TakeBtn", 1)]
    [InlineData(LargeContainer, "AdBtn", 2)]
    public void Flotsam_pays_what_it_promises_once_it_is_open(SailingEventType type, string button, int times)
    {
        using var sea = new AtSea(type);
        sea.Robot.Tap("sailingEventBtn", 10);
        sea.Robot.Until(sea.Shows<FlotsamEventExecutor>);
        string promised = ((FlotsamEventPanel)sea.Robot.Get<FlotsamEventExecutor>().GetPanel()!).Pay.coinText.Text;
        BigNum before = Held();
        sea.Hammer(button);
        Assert.Equal(before, Held());
        sea.Finish();
        Assert.Equal(promised, "+" + (Held() - before) / times);
        Assert.True(sea.Robot.Get<EventCollectionManager>().IsEventUnLocked(type));

        BigNum Held() =>
            type switch
            {
                WoodenBox => sea.Paid.Aggregate(new BigNum(0), (sum, booking) => sum + booking.Amount),
                SmallContainer => new BigNum(sea.Save.GetEmployeeCertificate()),
                _ => new BigNum(sea.Save.PropertySaveData.Invest),
            };
    }

    [Fact]
    public void Flotsam_that_is_taken_as_the_program_ends_is_paid_and_does_not_come_back()
    {
        Machine machine;
        int certificates;
        using (var sea = new AtSea(SmallContainer))
        {
            machine = sea.Game.Machine;
            certificates = sea.Save.GetEmployeeCertificate();
            sea.Robot.Get<SailingManager>().SaveData();
            sea.Save.SaveTutorialData();
            FloorManager.ChangeOutside(true);
            sea.Robot.Tap("propMarker", 10);
            sea.Robot.Tap("TakeBtn");
        }
        using var again = new AtSea(None, machine);
        int paid = again.Save.GetEmployeeCertificate();
        Assert.True(paid > certificates);
        again.Robot.Run(8);
        Assert.Equal((true, None, paid), (again.Events.Begin, again.Events.CurEvent(), again.Save.GetEmployeeCertificate()));
        again.AssertQuiet();
    }

    [Fact]
    public void A_prop_that_was_closed_early_leaves_the_next_event_alone()
    {
        using var sea = new AtSea(WoodenBox);
        sea.Robot.Until(() => sea.Events.IsFlotsamEventCD);
        sea.Robot.Run(20);
        sea.Events.CloseCurEvent();
        sea.Events.TriggerEvent(Helicopter, null);
        sea.Robot.Run(30);
        Assert.Equal(Helicopter, sea.Events.CurEvent());
        sea.Robot.Run(21);
        sea.AssertQuiet();
    }

    [Theory]
    [InlineData(Helicopter, true)]
    [InlineData(New_Hot_Air_Balloon, false)]
    public void A_guest_by_air_comes_aboard_only_when_waved_in(SailingEventType type, bool welcome)
    {
        using var sea = new AtSea(type);
        sea.Robot.Tap("sailingEventBtn", 10);
        sea.Robot.Run(0.5f);
        if (welcome)
            sea.Hammer("AdBtn");
        else
            sea.Robot.Escape();
        sea.Robot.Run(12);
        Assert.Equal(welcome ? 1 : 0, VisitorManager.I.AllVisitors.Values.Count(guest => (int)guest.Info.RoleType == 400041));
        Assert.Equal(welcome ? 1 : 0, sea.Robot.Get<SolicitingManager>().GetStayVisitorCount(UICommon.NoBId));
        Assert.Equal(None, sea.Events.CurEvent());
    }

    [Fact]
    public void The_bars_do_not_come_back_over_what_was_opened_during_a_welcome()
    {
        using var sea = new AtSea(Helicopter);
        var main = (MainPanel)sea.Robot.Get<MainUIExecutor>().GetPanel()!;
        VisitorManager.I.ReplenishRichMan();
        sea.Robot.Run(1);
        sea.Robot.Get<AllNotEnoughUIExecutor>().Show(GoodsType.coin, new BigNum(5));
        sea.Robot.Run(4);
        Assert.False(main.IsAtRest);
        sea.Robot.Escape();
        sea.Robot.Until(() => main.IsAtRest, 1);
    }

    [Fact]
    public void A_lost_thing_is_found_and_its_owner_pays_and_strolls_on()
    {
        using var sea = new AtSea(Guitar);
        Visitor owner = Search(sea, "NoProblemBtn");
        sea.Robot.Tap("treasureEventBtn");
        sea.Robot.Tap("CloseBtn");
        Assert.True(sea.Events.IsTreasureCD);
        Find(sea);
        sea.Hammer("TakeBtn");
        sea.Finish();
        Assert.Equal("Seek", Assert.Single(sea.Paid).Source);
        Assert.Equal(1ul, sea.Save.StatisticalSaveData.FindGoodsCount);
        AssertMovesOn(sea, owner);
    }

    [Fact]
    public void A_room_that_is_finished_takes_nobody_away_from_a_search()
    {
        using var sea = new AtSea(Guitar);
        Search(sea, "NoProblemBtn");
        BuildingManager.I.CreateBuilding(BuildingUpgradeEntrance.None, BuildingType.Restaurant, Aboard.Restaurant, false);
        sea.Robot.Get<SceneViewCtrl>().EventFocus(sea.Game.Ship.MarivosBody.treasureItem.WorldPlace);
        sea.Robot.Run(4);
        Vector2 seen = sea.Robot.Get<Camera>().Place;
        BuildingManager.I.GetBuilding(Aboard.Restaurant, true)!.CompleteBuild();
        sea.Robot.Run(2);
        Assert.InRange(Vector2.Distance(seen, sea.Robot.Get<Camera>().Place), 0, 0.1f);
    }

    [Fact]
    public void A_search_that_runs_out_says_so_and_its_owner_strolls_on()
    {
        using var sea = new AtSea(Wallet);
        Visitor owner = Search(sea, "NoProblemBtn");
        sea.Robot.Until(() => SaysThatTimeIsUp(sea, Wallet));
        AssertMovesOn(sea, owner);
    }

    [Fact]
    public void A_search_shortly_before_the_port_promises_no_more_time_than_there_is()
    {
        using var sea = new AtSea(Wallet);
        sea.Robot.Until(() => sea.Robot.Sees("treasureEventBtn"));
        sea.Voyage.SailingTotalTimer = sea.Voyage.DuaTime - 43;
        sea.Robot.Tap("treasureEventBtn");
        sea.Robot.Until(sea.Shows<FindGoodsExecutor>);
        var card = (FindGoodsPanel)sea.Robot.Get<FindGoodsExecutor>().GetPanel()!;
        Assert.InRange(sea.Voyage.ResidueTime, 35, 43);
        Assert.Equal(Units.Seconds(MathF.Floor(sea.Voyage.ResidueTime)), card.timeText.Text);
        sea.Robot.Tap("NoProblemBtn");
        sea.Robot.Until(() => SaysThatTimeIsUp(sea, Wallet), 45);
        Assert.False(sea.Voyage.IsAtWharf);
    }

    [Theory]
    [InlineData(Wallet, "treasureEventBtn")]
    [InlineData(Whale, "sailingEventBtn")]
    public void A_request_that_nobody_has_answered_leaves_at_once_when_the_port_is_near(SailingEventType type, string banner)
    {
        using var sea = new AtSea(type);
        sea.Robot.Until(() => sea.Robot.Sees(banner), 2000);
        sea.Voyage.SailingTotalTimer = sea.Voyage.DuaTime - 29;
        sea.Robot.Until(() => !sea.Robot.Sees(banner), 0.5f);
    }

    [Fact]
    public void A_chest_is_found_and_opened_for_a_sponsor_break()
    {
        using var sea = new AtSea(Treasure);
        Visitor teller = Search(sea, "goBtn");
        Find(sea);
        int diamonds = sea.Save.GetDiamond();
        int certificates = sea.Save.GetEmployeeCertificate();
        sea.Hammer("adBtn");
        sea.Finish();
        bool[] gains = [sea.Paid.Count == 1, sea.Save.GetDiamond() > diamonds, sea.Save.GetEmployeeCertificate() > certificates];
        Assert.Single(gains, gained => gained);
        AssertMovesOn(sea, teller);
    }

    [Fact]
    public void Who_is_turned_down_strolls_on_although_others_have_arrived_meanwhile()
    {
        using var sea = new AtSea(Wallet);
        sea.Robot.Until(() => sea.Events.FindGoodsVisitor != null);
        Visitor owner = sea.Events.FindGoodsVisitor!;
        sea.Events.AssignTreasureEvent(Crowd.Board(1)[0], () => { });
        sea.Robot.Tap("treasureEventBtn");
        sea.Robot.Tap("CloseBtn");
        sea.AssertQuiet();
        AssertMovesOn(sea, owner);
    }

    [Fact]
    public void Lost_things_lie_in_any_of_their_places_whatever_was_found_before()
    {
        using var game = new Aboard();
        MarivosFloor deck = game.Ship.MarivosBody.FloorDic[1];
        Node[] places = [.. Enumerable.Range(0, 10_000).Select(_ => deck.GetRandomTreasurePoint())];
        int[] finds = [.. places.CountBy(place => place).Select(place => place.Value)];
        Assert.InRange(finds.Length, 2, 100);
        Assert.All(finds, found => Assert.InRange(found * finds.Length, 7_000, 13_000));
        int sameAgain = places.Zip(places.Skip(1)).Count(pair => pair.First == pair.Second);
        Assert.InRange(sameAgain * finds.Length, 7_000, 13_000);
    }

    [Fact]
    public void Nobody_asks_for_what_the_end_of_the_voyage_would_take_back()
    {
        using var sea = new AtSea(Wallet);
        sea.Robot.Until(() => sea.Events.FindGoodsBegin);
        Assert.False(IsAsked(secondsLeft: 45));
        Assert.True(IsAsked(secondsLeft: 200));

        bool IsAsked(int secondsLeft)
        {
            sea.Voyage.DuaTime = (int)sea.Voyage.SailingTotalTimer + secondsLeft;
            sea.Voyage.RefreshResidueTime();
            sea.Events.AssignTreasureEvent(Crowd.Board(1)[0], () => { });
            return sea.Events.FindGoodsVisitor != null;
        }
    }

    [Fact]
    public void A_guest_goes_on_calling_in_the_language_that_is_chosen_meanwhile()
    {
        using var sea = new AtSea(Wallet);
        sea.Robot.Until(() => sea.Robot.Sees("eventTipBtn"));
        var call = (WideMarker)sea.Robot.Find("eventTipBtn")!;
        sea.Robot.Get<I18n>().CurrentLanguageExtend = SystemLanguageExtend.German;
        Assert.Equal("Verloren und unglücklich", call.Amount.Text);
    }

    [Fact]
    public void The_arrival_ends_a_search_unpaid_and_the_first_voyage_has_no_events()
    {
        using var sea = new AtSea(BowTie);
        Search(sea, "NoProblemBtn");
        sea.Voyage.SailingTotalTimer = sea.Voyage.DuaTime - 3;
        sea.Robot.Run(2);
        Assert.True(sea.Events.IsTreasureCD);
        sea.Robot.Until(() => sea.Voyage.IsAtWharf);
        Assert.Empty(sea.Events._sailingEventTypes);
        Assert.Empty(sea.Paid);
        Assert.False(sea.Game.Ship.MarivosBody.treasureItem.Active);

        sea.Voyage.isFirstSail = true;
        sea.Events.BeginNewEvent();
        Assert.False(sea.Events.Begin || sea.Events.FindGoodsBegin || sea.Events.TipBegin);
    }

    [Theory]
    [InlineData("TakeBtn", "Seek")]
    [InlineData("AdBtn", "tip")]
    [InlineData(null, null)]
    public void A_diner_eats_when_the_tip_is_taken_or_the_port_is_near(string? button, string? source)
    {
        using var sea = new AtSea(Tip_1);
        LivePages.HireAll(sea.Game.Build(Aboard.Restaurant));
        Crowd.Board(6, sea.Robot.Get<AssetsManager>().GetEventControlDetail(Tip_1)!.RoleTypes[0]);
        sea.Robot.Until(
            () =>
            {
                foreach (Visitor guest in VisitorManager.I.AllVisitors.Values.Where(guest => guest.orderBox is { Shown: true, Scale: 1 }))
                    guest.OnManualClick(guest.ManualType);
                return sea.Save.VisitorEventSaveData.TipEventType == Tip_1;
            },
            200
        );
        Visitor diner = VisitorManager.I.AllVisitors.Values.Single(guest => !guest.HasMovedOn && guest.Is(VisitorFSMState.Eat));
        if (button == null)
        {
            sea.Voyage.SailingTotalTimer = sea.Voyage.DuaTime - 29;
            sea.Robot.Until(() => sea.Save.VisitorEventSaveData.TipEventType == None, 1);
            Assert.Empty(sea.Paid);
        }
        else
        {
            sea.Robot.Tap("TipEventBtn");
            sea.Robot.Until(sea.Shows<VisitorTipEventExecutor>);
            EventPay pay = ((VisitorTipEventPanel)sea.Robot.Get<VisitorTipEventExecutor>().GetPanel()!).Pay;
            string promised = (button == "AdBtn" ? pay.AdCoinText : pay.coinText).Text;
            sea.Hammer(button);
            sea.Finish();
            Assert.Equal([(source, promised)], sea.Paid.Select(booking => ((string?)booking.Source, "+" + booking.Amount)));
        }
        sea.Robot.Until(() => !diner.Is(VisitorFSMState.Eat), 25);
        Assert.False(sea.Voyage.IsAtWharf);
    }

    [Fact]
    public void The_space_bar_wastes_no_photograph_behind_a_dialog()
    {
        using var sea = new AtSea(Whale);
        SailToSight(sea);
        sea.Robot.Get<SpecialSceneryExecutor>().Show(Whale);
        var camera = (SpecialSceneryPanel)sea.Robot.Get<SpecialSceneryExecutor>().GetPanel()!;
        sea.Robot.Get<GameQuitUIExecutor>().Show();
        sea.Robot.Run(1);
        sea.Robot.Step(new Input(default, false) { Typed = " " });
        sea.Robot.Run(1);
        Assert.False(camera.popup.Active);
    }

    [Fact]
    public void A_sight_is_sailed_to_photographed_and_paid_for()
    {
        using var sea = new AtSea(Whale);
        Visitor watcher = SailToSight(sea);
        sea.Robot.Tap("sailingEventBtn");
        sea.Robot.Tap("startBtn");
        sea.Robot.Until(() => sea.Robot.Get<SpecialSceneryExecutor>().GetPanel() is SpecialSceneryPanel { Value: > 0.53f }, 5);
        var camera = (SpecialSceneryPanel)sea.Robot.Get<SpecialSceneryExecutor>().GetPanel()!;
        sea.Robot.Step(new Input(default, false) { Typed = " " });
        float caught = camera.Value;
        sea.Robot.Run(0.1f);
        Assert.Equal(caught, camera.Value);
        sea.Robot.TryTap(camera.photoBtn);
        Assert.Equal(
            sea.Robot.Get<AssetsManager>().GetEventControlDetail(Whale)!.GameMultply[SpecialSceneryPanel.GradeOf(camera.Value)],
            camera.GameMultply
        );
        sea.Robot.Tap("confirmBtn");
        sea.Hammer("TakeBtn");
        sea.Finish();
        Assert.Equal(["Scenery", "Seek"], sea.Paid.Select(booking => booking.Source));
        Assert.Equal([Whale], sea.Save.VisitorEventSaveData.SailingEventDic.Keys);
        Assert.Equal(1, FloorManager.CurFloorId);
        AssertMovesOn(sea, watcher);
    }

    [Fact]
    public void A_guide_that_is_due_does_not_begin_under_the_card_of_a_sight()
    {
        using var sea = new AtSea(Whale);
        SailToSight(sea);
        sea.Robot.Tap("sailingEventBtn");
        sea.Robot.Tap("startBtn");
        sea.Robot.Tap("photoBtn");
        MakeLessonAboutPortsDue(sea);
        TutorialManager guides = sea.Robot.Get<TutorialManager>();
        sea.Robot.Tap("confirmBtn");
        Assert.Equal(TutMode.None, guides.CurMode());
        sea.Robot.Tap("TakeBtn");
        sea.Robot.Tap("GetRewardPanel/shadeBtn");
        sea.Robot.Run(1);
        sea.Robot.Get<MainUIExecutor>().ShowAllMainUI(true);
        Assert.Equal(TutMode.PortInvest, guides.CurMode());
    }

    [Fact]
    public void The_lesson_about_ports_takes_no_time_from_a_search()
    {
        using var sea = new AtSea(Wallet);
        Search(sea, "NoProblemBtn");
        MakeLessonAboutPortsDue(sea);
        MainUIExecutor main = sea.Robot.Get<MainUIExecutor>();
        TutorialManager guides = sea.Robot.Get<TutorialManager>();
        main.ShowAllMainUI(true);
        Assert.Equal(TutMode.None, guides.CurMode());
        sea.Events.CloseTreasureEvent();
        main.ShowAllMainUI(true);
        Assert.Equal(TutMode.PortInvest, guides.CurMode());
    }

    [Fact]
    public void A_sight_that_nobody_photographs_passes_unpaid()
    {
        using var sea = new AtSea(Aurora);
        Visitor watcher = SailToSight(sea);
        sea.Robot.Until(() => sea.Events.CurEvent() == None, 45);
        Assert.Empty(sea.Paid);
        sea.AssertQuiet();
        AssertMovesOn(sea, watcher);
    }

    [Fact]
    public void A_sight_shortly_before_the_port_stays_for_as_long_as_its_clock_promises()
    {
        using var sea = new AtSea(Whale);
        sea.Robot.Until(() => sea.Robot.Sees("sailingEventBtn"), 2000);
        sea.Voyage.SailingTotalTimer = sea.Voyage.DuaTime - 36;
        SailToSight(sea);
        sea.Robot.Run(20);
        Assert.True(sea.Robot.Sees("sailingEventBtn"));
        sea.Robot.Until(() => sea.Events.CurEvent() == None, 20);
        Assert.False(sea.Voyage.IsAtWharf);
    }

    [Theory]
    [InlineData(0.35f, 0)]
    [InlineData(0.351f, 1)]
    [InlineData(0.5245f, 0)]
    [InlineData(0.525f, 2)]
    [InlineData(0.689f, 2)]
    [InlineData(0.863f, 1)]
    [InlineData(0.864f, 0)]
    public void The_bands_of_the_photo_bar_include_their_bounds(float needle, int grade) =>
        Assert.Equal(grade, SpecialSceneryPanel.GradeOf(needle));

    [Fact]
    public void Rewards_keep_their_odds_and_never_overflow()
    {
        using var robot = new HeadlessRobot();
        EventManager events = robot.Get<EventManager>();
        Assert.Equal(int.MaxValue, events.GetEventCoinReward(new EventControlDetail { CoinReward = [1e12f, 1e12f] }, 2));
        float unit = MarivosManager.I.CurLvInfo()!.Certificate;
        var row = new EventControlDetail { CertificateReward = [3, 3] };
        int[] drawn = [.. Enumerable.Range(0, 300).Select(_ => events.GetCertificateReward(row))];
        Assert.All(drawn, count => Assert.InRange(count, (int)(3 * unit), (int)MathF.Ceiling(3.1f * unit)));
    }

    [Fact]
    public void The_dialogs_fit_in_every_language()
    {
        using var robot = new HeadlessRobot();
        foreach ((string page, _) in EventPages.EventDialogs())
        {
            Gallery.Open(robot.Game, page);
            robot.Run(0.5f);
            Assert.Empty(robot.FindLongTexts());
            robot.Game.Get<Stage>().Canvas.All<ScenePausingPanel>().ForEach(panel => panel.ClosePanel());
        }
    }

    private static void MakeLessonAboutPortsDue(AtSea sea)
    {
        sea.Save.TutorialData.PortInvest = false;
        sea.Save.PropertySaveData.Lv = Math.Max(4, sea.Save.GetLv());
        sea.Save.PropertySaveData.Invest = 1000;
        foreach (PortType port in PortPanel.portTypes)
            sea.Save.SailingSaveData.UnLockPortDic[port] = false;
    }

    private static Visitor SailToSight(AtSea sea)
    {
        float length = sea.Voyage.DuaTime;
        sea.Robot.Tap("sailingEventBtn", 2000);
        sea.Robot.Tap("NoProblemBtn");
        Assert.Equal(length + 40, sea.Voyage.DuaTime);
        sea.Robot.Until(() => !sea.Events.SceneryVisitor!.IsFirstScenery, 45);
        sea.Robot.Run(1);
        return sea.Events.SceneryVisitor!;
    }

    private static Visitor Search(AtSea sea, string yes)
    {
        sea.Robot.Tap("treasureEventBtn");
        sea.Robot.Tap(yes);
        sea.Robot.Run(0.5f);
        Assert.True(sea.Events.FindGoodsVisitor!.FindGoodsCdView.Active);
        return sea.Events.FindGoodsVisitor;
    }

    private static bool SaysThatTimeIsUp(AtSea sea, SailingEventType lost) =>
        sea.Robot.FindText($"<sprite name={lost.Icon}> {I18n.GetText(R.Strings.Event_des_timeup)}") != null;

    private static void Find(AtSea sea)
    {
        sea.Robot.Get<SceneViewCtrl>().EventFocus(sea.Game.Ship.MarivosBody.treasureItem.WorldPlace);
        sea.Robot.Run(1.5f);
        sea.Robot.Tap("treasureItem", 5);
    }

    private static void AssertMovesOn(AtSea sea, Visitor guest)
    {
        Vector2 place = guest.WorldPlace;
        sea.Robot.Until(() => guest.WorldPlace != place, 10);
    }

    /// <summary>In a large window it swings by more than ten pixels.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(0.13f)]
    [InlineData(0.27f)]
    public void The_robot_taps_where_a_hand_points_that_swings_with_a_picture(float hesitation)
    {
        using var sea = new AtSea(Wallet, screen: new NoScreen(3840, 2160));
        sea.Save.TutorialData.FindGoods = false;
        TutorialManager guides = sea.Robot.Get<TutorialManager>();
        var follower = new GuideFollower(sea.Robot);
        sea.Robot.Until(() => guides.CurMode() == TutMode.FindGoods);
        while (guides.CurStep() < 4)
            follower.Follow();
        sea.Robot.Run(1 + hesitation);
        for (int look = 0; look < 3 && guides.CurStep() == 4; look++)
            follower.Follow();
        Assert.Equal(5, guides.CurStep());
    }

    [Fact]
    public void The_captain_leads_through_the_first_search()
    {
        using var sea = new AtSea(Wallet);
        sea.Save.TutorialData.FindGoods = false;
        TutorialManager guides = sea.Robot.Get<TutorialManager>();
        var follower = new GuideFollower(sea.Robot);
        sea.Robot.Until(() => guides.CurMode() == TutMode.FindGoods);
        Assert.Equal(Headset, sea.Save.VisitorEventSaveData.TreasureEventType);
        while (follower.Follow()) { }
        sea.Hammer("TakeBtn");
        sea.CloseReward();
        while (follower.Follow()) { }
        Assert.Equal(TutMode.None, guides.CurMode());
        Assert.Single(sea.Paid);
        sea.AssertQuiet();
    }
}
