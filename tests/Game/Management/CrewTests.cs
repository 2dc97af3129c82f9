namespace Marivos.Tests;

public sealed class CrewTests
{
    private const int Waiter = 300002;

    [Fact]
    public void The_robot_hires_a_whole_crew_and_takes_its_reward_once()
    {
        using Aboard game = Managing.Rich();
        Building room = game.Manage(Aboard.Restaurant);
        for (int left = room.EmployeeConfig!.Employees.Count(post => post.Recruit); left > 0; left--)
            game.Tap("hireBtn", "lockBtn");
        Assert.Equal(room.EmployeeConfig.Employees.Count, room.BuildingEmployeeSaveData!.EmployeeDatas.Count);
        int before = game.Save.GetDiamond();
        game.Tap("receiveBtn");
        game.Robot.Run(1);
        game.Tap("bgBtn", "automationBtn", "receiveBtn");
        Assert.Equal(before + room.EmployeeConfig.AutomationReward1, game.Save.GetDiamond());
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(0.3f)]
    [InlineData(0.6f)]
    public void A_second_click_on_hire_neither_trains_nor_leaves_the_room(float between)
    {
        using Aboard game = Managing.Rich();
        Building room = game.Manage(Aboard.Restaurant);
        game.Tap("hireBtn");
        game.Robot.DoubleClick("lockBtn", between);
        Assert.True(game.Screen.IsShowing);
        Assert.Equal(1, Assert.Single(room.BuildingEmployeeSaveData!.EmployeeDatas.Values).Lv);
    }

    /// <param name="level">The step after the next costs more coins, or certificates in their place.</param>
    [Theory, InlineData(1, 0.3f), InlineData(1, 0.5f), InlineData(3, 0.5f)]
    public void A_double_click_trains_by_one_level(int level, float between)
    {
        using Aboard game = Managing.Rich();
        Building room = game.Manage(Aboard.Restaurant);
        room.UnlockNewEmployee(PayType.None, Waiter, false);
        EmployeeSaveData waiter = room.BuildingEmployeeSaveData!.GetEmployeeData(Waiter)!;
        waiter.Lv = level;
        game.Tap("automationBtn", $"post{Waiter}/btn");
        game.Robot.DoubleClick("lockBtn", between);
        Assert.Equal(level + 1, waiter.Lv);
    }

    [Fact]
    public void A_pin_that_asks_for_a_hire_falls_silent_when_the_money_is_gone()
    {
        using Aboard game = Managing.Rich();
        game.Manage(Aboard.Restaurant);
        EmployeeUnlockView[] pins = [.. game.Robot.Get<Stage>().World.All<EmployeeUnlockView>().Where(pin => pin.btn.Shown)];
        Assert.Contains(pins, pin => pin.TagTip.Active);
        PropertySaveData purse = game.Save.PropertySaveData;
        purse.Coin = BigNum.Zero;
        purse.Diamond = purse.EmployeeCertificate = 0;
        game.Robot.Run(0.1f);
        Assert.DoesNotContain(pins, pin => pin.TagTip.Active);
    }

    [Theory, InlineData(0, 2), InlineData(-1, 1)]
    public void Training_takes_exactly_its_price(int beyond, int level)
    {
        using Aboard game = Managing.Rich();
        Building room = game.Manage(Aboard.Restaurant);
        room.UnlockNewEmployee(PayType.None, Waiter, false);
        EmployeeUpgradeInfo step = game.Robot.Get<AssetsManager>().GetEmployeeUpgradeConfig(Waiter)!.Upgrades[1];
        PropertySaveData purse = game.Save.PropertySaveData;
        purse.Coin = (step.Cost + beyond).ToBigNum();
        purse.Diamond = step.Cost + beyond;
        purse.EmployeeCertificate = step.Cost + beyond;
        game.Tap("automationBtn", $"post{Waiter}/btn", "lockBtn");
        Assert.Equal(level, room.BuildingEmployeeSaveData!.GetEmployeeData(Waiter)!.Lv);
        Assert.Equal(beyond == 0, purse.Coin.ToDouble() * purse.Diamond * purse.EmployeeCertificate == 0);
        if (beyond != 0)
            return;
        game.Robot.Escape();
        game.Robot.Run(1);
        Assert.True(game.Robot.Get<EmployeeAutomationExecutor>().IsShowing);
    }

    [Fact]
    public void A_balance_that_a_closed_screen_has_never_shown_is_told_nothing_more()
    {
        using Aboard game = Managing.Rich();
        var post = game.Robot.Get<EmployeeInfoExecutor>();
        post.Show(game.Manage(Aboard.Restaurant), Waiter);
        DiamondBtn unseen = ((EmployeeInfoPanel)post.GetPanel()!).DiamondBtn;
        Assert.False(unseen.Shown);
        post.Hide(destroy: true, hard: true);
        game.Robot.Run(0.1f);
        game.Save.AddDiamond(1, AddPropertyType.None);
        game.Robot.Get<CoinAnimUIExecutor>().ShowBalances();
        Assert.Equal($"{Managing.Diamonds}", unseen.View.Text);
    }

    [Fact]
    public void A_lobby_manager_comes_free_once_then_for_breaks_then_for_good()
    {
        using Aboard game = Managing.Rich();
        var assets = game.Robot.Get<AssetsManager>();
        Building desk = game.Build(assets.BuildingInfoDic.Values.First(room => room is { Tag: BuildingTag.ServiceCounter, Floor: 1 }).Id);
        LobbyMgrSaveData data = game.Robot.Get<LobbyManager>().GetLobbyMgrSaveData(1);
        LobbyManagerConfig config = assets.LobbyManagerConfigDic[1];
        Open();
        Assert.False(game.Robot.Sees("adBtn"));
        game.Tap("freeBtn");
        Assert.Equal(LobbyMgrState.AD, data.State);

        // The bars are out while the liner casts off, and nothing may stop it.
        game.Robot.Get<MainUIExecutor>().ShowAllMainUI(false);
        data.Timer = 1;
        game.Robot.Until(() => data.State == LobbyMgrState.None, 3);
        game.Robot.Run(1);
        Assert.False(game.Robot.Get<BuyLobbyMgrUIExecutor>().IsShowing);
        game.Robot.Get<MainUIExecutor>().ShowAllMainUI(true);

        data.State = LobbyMgrState.None;
        data.ADCount = config.ManageADLimit - 1;
        Open();
        game.Tap("adBtn");
        game.Robot.Until(() => data.State == LobbyMgrState.AD, 10);
        data.State = LobbyMgrState.None;
        Open();
        Assert.False(game.Robot.Sees("adBtn"));
        game.Pass(TimeSpan.SecondsPerDay);
        Open();
        Assert.True(game.Robot.Sees("adBtn"));

        game.Tap("diamondBuyBtn");
        Assert.Equal((LobbyMgrState.Owned, Managing.Diamonds - config.Price), (data.State, game.Save.GetDiamond()));
        Open();
        game.Tap("LobbyMgrUpgradePanel/upgradeBtn");
        Assert.Equal(
            $"{game.Save.GetEmployeeCertificate()}",
            game.Robot.Get<Stage>().Canvas.All<EmpBtn>().First(balance => balance.Shown).View.Text
        );
        game.Tap("closeBtn");
        Assert.Equal(2, data.Lv);
        game.AssertBackAboard();

        void Open()
        {
            ((ServiceCenterBase)desk).OnLobbyMgrViewClick();
            game.Robot.Run(1);
        }
    }

    [Fact]
    public void A_resident_moves_in_only_when_confirmed_and_the_list_follows()
    {
        using Aboard game = Managing.Rich();
        game.Build(Aboard.Cabin);
        int guest = VisitorManager.I.BookSpecialVisitors([(RoleType)400001])[0].Info.Id;
        var soliciting = game.Robot.Get<SolicitingManager>();
        game.Robot.Get<ResidentListUIExecutor>().Show();
        game.Robot.Run(1);
        var list = (ResidentListPanel)game.Robot.Get<ResidentListUIExecutor>().GetPanel()!;
        Assert.Equal(50, list.listView.margin.Left);
        game.Tap($"room{Aboard.Cabin}/btn", "confirm");
        game.Robot.Until(() => game.Robot.FindText(I18n.GetText(R.Strings.Passenger_des_choose)!) != null, 1);
        game.Tap("candidate0/card");
        Assert.False(soliciting.IsRoomHadSetResidentVisitor(Aboard.Cabin).Has);
        game.Tap("confirm");
        Assert.Equal(guest, soliciting.IsRoomHadSetResidentVisitor(Aboard.Cabin).VisitorId);
        Assert.True(((ResidentListItem)game.Robot.Find($"room{Aboard.Cabin}")!).rentCon.Active);
        game.Robot.Escape();
        game.AssertBackAboard();
    }

    [Fact]
    public void The_rent_is_read_before_its_time_in_Arabic_as_well()
    {
        using Aboard game = Managing.Rich();
        Building cabin = game.Build(Aboard.Cabin);
        int guest = VisitorManager.I.BookSpecialVisitors([(RoleType)400001])[0].Info.Id;
        game.Robot.Get<SolicitingManager>().SetResidentVisitor(cabin.Data, guest);
        game.Robot.Get<I18n>().CurrentLanguageExtend = SystemLanguageExtend.Arabic;
        game.Robot.Get<ResidentListUIExecutor>().Show();
        game.Robot.Run(1);
        Label rent = ((ResidentListItem)game.Robot.Find($"room{Aboard.Cabin}")!).rentText.Label;
        int slash = rent.Text.IndexOf('<');
        Assert.True(rent.CaretX(slash + 1) < rent.CaretX(0));
    }

    [Fact]
    public void Given_passengers_are_kept_if_the_game_ends_during_their_feast()
    {
        Machine machine;
        using (Aboard first = Managing.Rich())
        {
            first.Robot.Get<NewRolePanelExecutor>().Show(new List<RoleType> { (RoleType)400003 });
            machine = first.Machine;
        }
        using var game = new Aboard(machine: machine);
        Assert.Contains(game.Save.LoadAllVisitorInfos(), guest => guest.RoleType == (RoleType)400003);
    }
}
