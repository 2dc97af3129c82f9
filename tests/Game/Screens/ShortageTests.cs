namespace Marivos.Tests;

public sealed class ShortageTests : IDisposable
{
    private const OfflineRoleType Porter = OfflineRoleType.VisitorName_400046;
    private const OfflineRoleType Purser = OfflineRoleType.VisitorName_400047;

    private readonly HeadlessRobot _robot = new();

    private MarivosSaveModel Save => _robot.Get<MarivosSaveModel>();
    private AllNotEnoughUIExecutor Shortage => _robot.Get<AllNotEnoughUIExecutor>();

    public void Dispose() => _robot.Dispose();

    [Theory]
    [InlineData(1500, 1000, 10, 15)]
    [InlineData(37, 100, 20, 8)]
    [InlineData(1, 1e9, 10, 1)]
    [InlineData(1e30, 1000, 10, int.MaxValue)]
    public void What_is_missing_costs_its_share_of_a_pack(double missing, double pack, float packPrice, int price) =>
        Assert.Equal(price, AllNotEnoughItem.PriceOf(missing, pack, packPrice));

    [Theory]
    [InlineData(13, 37)]
    [InlineData(12, 0)]
    public void Diamonds_buy_exactly_the_missing_oil_or_lead_to_their_own_shortage(int diamonds, int gained)
    {
        Save.PropertySaveData.Diamond = diamonds;
        int before = Save.GetOil();
        int closed = 0;
        Shortage.Show(GoodsType.Oil, 37);
        Shortage.TweenAction(() => closed++);
        _robot.Run(0.6f);
        _robot.Tap("secondOffer/payBtn", 2);
        bool paid = gained > 0;
        Assert.Equal((before + gained, paid ? 0 : diamonds, paid ? 1 : 0), (Save.GetOil(), Save.GetDiamond(), closed));
        Assert.Equal(!paid, _robot.Get<NotEnoughDiamondExecutor>().IsShowing);
    }

    [Theory]
    [InlineData(17, 7)]
    [InlineData(37, 0)]
    public void Whoever_gets_some_of_it_meanwhile_buys_only_the_rest(int came, int paid)
    {
        Save.PropertySaveData.Diamond = 13;
        int before = Save.GetOil();
        Shortage.Show(GoodsType.Oil, 37);
        _robot.Run(0.6f);
        Save.AddOil(came, AddPropertyType.None, true);
        _robot.Run(0.1f);
        Assert.Equal(paid > 0, Shortage.IsShowing);
        if (paid > 0)
            _robot.Tap("secondOffer/payBtn", 2);
        Assert.Equal((before + 37, 13 - paid, false), (Save.GetOil(), Save.GetDiamond(), Shortage.IsShowing));
    }

    [Fact]
    public void Breaks_for_diamonds_rest_a_minute_and_sell_out()
    {
        int before = Save.GetDiamond();
        Save.SetADTime();
        Save.ADDDiamondAdCount(OnlineParamManager.DiamondAdLimit - 2);
        _robot.Stepped += () => ShopADManager.I.OnUpdate(Robot.FrameTime); // in place of the main screen
        _robot.Get<NotEnoughDiamondExecutor>().Show();
        int[] gains =
        [
            .. ((float[])[4, 62, 4]).Select(wait =>
            {
                _robot.Run(0.6f);
                _robot.Tap("AdItem/payBtn", 2);
                _robot.Run(wait);
                return Save.GetDiamond() - before;
            }),
        ];
        Assert.Equal([8, 8, 16], gains);
        Assert.NotNull(_robot.FindText("Sold out"));
    }

    [Theory]
    [InlineData("ShortOfDiamonds", true)]
    [InlineData("ShortOfDiamondsWithPass", false)]
    public void A_break_for_diamonds_is_offered_where_none_are_waiting(string page, bool offered)
    {
        Gallery.Open(_robot.Game, page);
        _robot.Run(1);
        Assert.Equal((offered, !offered), (_robot.Sees("AdItem"), _robot.Sees("PassGiftBtn")));
    }

    [Fact]
    public void A_break_pays_although_its_card_has_gone()
    {
        int before = Save.GetOil();
        Shortage.Show(GoodsType.Oil, 5);
        _robot.Run(0.6f);
        _robot.Tap("firstOffer/payBtn", 2);
        _robot.Get<UISystem>().HideBesidesBottomAllPanel();
        _robot.Run(4);
        Assert.Equal((before + 20, 1), (Save.GetOil(), Save.GetStaminaAdCount()));
    }

    [Fact]
    public void The_earnings_open_at_the_first_assistant_and_stay_with_whoever_is_chosen()
    {
        BigNum before = Save.GetCoin();
        SailingManager sailing = _robot.Get<SailingManager>();
        OfflineIAPManager.I.SaveOfflineIAP(Purser);
        sailing.AddOfflineRevenueCoin(Porter, 150);
        sailing.AddOfflineRevenueCoin(Purser, 50);
        _robot.Get<OfflineRewardUIExecutor>().Show();
        _robot.Run(0.5f);
        _robot.Tap("receiveBtn", 2);
        _robot.Tap("shadeBtn", 2);
        _robot.Run(2);
        _robot.TryTap(_robot.Find("receiveBtn"));
        Assert.Equal(before + 150, Save.GetCoin());
        _robot.Tap("assistant2", 2);
        _robot.Tap("receiveBtn", 2);
        Assert.Equal(before + 200, Save.GetCoin());
    }

    [Fact]
    public void A_port_reached_while_the_player_was_away_waits_for_the_end_of_a_shortage()
    {
        using Aboard game = OnTheWayToBoston();
        game.Robot.Get<OfflineRewardUIExecutor>().Show();
        game.Save.SailingSaveData.SailingTotalTimer = 600;
        foreach (string button in (string[])["assistant5", "iapBtn"])
        {
            game.Robot.Run(0.4f);
            game.Robot.Tap(button, 2);
        }
        game.Robot.Run(3);
        Assert.False(game.Robot.Get<SailingManager>().IsAtPort());
        game.Robot.Tap("NotEnoughDiamondPanel/closeBtn", 2);
        game.Robot.Until(() => game.Robot.Get<SailingManager>().IsAtPort(), 2);
    }

    [Fact]
    public void A_port_reached_while_the_player_was_away_waits_for_earnings_that_opened_under_a_reward()
    {
        using Aboard game = OnTheWayToBoston();
        game.Robot.Get<GetRewardUIExecutor>().ShowGoods(GoodsType.coin, 5, everyday: true);
        game.Robot.Run(1);
        game.Pass(1800);
        game.Robot.Run(2);
        game.Robot.Tap("shadeBtn", 2);
        game.Robot.Run(3);
        Assert.False(game.Robot.Get<SailingManager>().IsAtPort());
        game.Robot.Tap("OfflineRewardPanel/closeBtn", 2);
        game.Robot.Until(() => game.Robot.Get<SailingManager>().IsAtPort(), 2);
    }

    [Fact]
    public void Earnings_that_wait_for_a_shop_to_close_open_once_and_before_the_port()
    {
        using Aboard game = OnTheWayToBoston();
        game.Robot.Get<FrogShopExecutor>().Show();
        for (int absence = 0; absence < 2; absence++)
        {
            game.Robot.Run(2);
            game.Pass(1800);
        }
        game.Robot.Run(2);
        game.Robot.Tap("FrogShopPanel/closeBtn", 2);
        game.Robot.Tap("OfflineRewardPanel/closeBtn", 2);
        game.Robot.Until(() => game.Robot.Get<SailingManager>().IsAtPort(), 2);
    }

    [Fact]
    public void A_guide_that_closes_the_earnings_has_its_say_before_the_port()
    {
        using Aboard game = OnTheWayToBoston();
        game.Build(Aboard.Restaurant);
        game.Save.PropertySaveData.Coin = 1000.ToBigNum();
        game.Save.TutorialData.RecruitEmployee = false;
        game.Save.MissionSaveData.CompleteIds[TutorialManager.RecruitEmployeeMId] = 1;
        var reward = new GetRewardInfo
        {
            Type = GetRewardPanelType.Mission,
            IsEveryday = true,
            RewardInfos = [new(GoodsType.coin, 5)],
        };
        game.Robot.Get<GetRewardUIExecutor>().Show(reward);
        game.Robot.Run(1);
        game.Pass(1800);
        game.Robot.Run(2);
        game.Robot.Tap("shadeBtn", 2);
        game.Robot.Run(3);
        Assert.Equal((TutMode.RecruitEmployee, false), (game.Robot.Get<TutorialManager>().CurMode(), game.Save.SailingSaveData.IsAtWharf));
    }

    [Theory]
    [InlineData("receiveBtn", 150)]
    [InlineData("adBtn", 300)]
    public void Earnings_from_the_time_away_are_paid_once(string button, int paid)
    {
        BigNum before = Save.GetCoin();
        _robot.Get<SailingManager>().AddOfflineRevenueCoin(Porter, 150);
        _robot.Get<OfflineRewardUIExecutor>().Show();
        _robot.Run(0.4f);
        _robot.Tap(button, 2);
        _robot.Tap("shadeBtn", 5);
        _robot.Run(1);
        _robot.TryTap(_robot.Find(button));
        _robot.Run(4);
        Assert.Equal((before + paid, 0), (Save.GetCoin(), _robot.Get<SailingManager>().QueryOfflineRevenue(Porter).Coin));
    }

    [Fact]
    public void What_is_earned_while_the_machine_sleeps_over_the_earnings_is_shown_and_doubled_too()
    {
        using var game = new Aboard(12);
        SailingManager sailing = game.Robot.Get<SailingManager>();
        game.Save.SaveVisitorInfo(new VisitorInfo(1, RoleType.Tuhao, BuildingType.None, UICommon.NoBId, "", true, 600));
        game.Save.AddNewVisitorId(1);
        BigNum before = game.Save.GetCoin();
        int first = Sleep();
        Assert.True(first > 0);
        int second = Sleep();
        Assert.True(second > first);
        var screen = (OfflineRewardPanel)game.Robot.Get<OfflineRewardUIExecutor>().GetPanel()!;
        Assert.Equal(new BigNum(second).ToString(), screen.moneyText.Text);
        game.Robot.Tap("adBtn", 2);
        int third = Sleep();
        game.Robot.Run(8);
        Assert.Equal((before + 2 * third, 0), (game.Save.GetCoin(), sailing.QueryOfflineRevenue(Porter).Coin));

        int Sleep()
        {
            game.Pass(1800);
            game.Robot.Run(1.5f);
            return sailing.QueryOfflineRevenue(Porter).Coin;
        }
    }

    [Theory]
    [InlineData(120, 0, true)]
    [InlineData(119, 119, false)]
    public void An_assistant_is_hired_for_diamonds_after_a_second_question(int diamonds, int left, bool hired)
    {
        Save.PropertySaveData.Diamond = diamonds;
        Save.PropertySaveData.Lv = 10;
        Save.SaveVisitorInfo(new VisitorInfo(1, RoleType.Tuhao, BuildingType.None, UICommon.NoBId, "", true, 600));
        Save.AddNewVisitorId(1);
        BigNum before = Save.GetCoin();
        int promised = _robot.Get<SailingManager>().BuyAssistantExtraCoin(Purser);
        Assert.True(promised > 0);
        _robot.Get<OfflineRewardUIExecutor>().Show();
        string[] buttons = hired ? ["assistant2", "iapBtn", "confirmBtn"] : ["assistant2", "iapBtn", "NotEnoughDiamondPanel/closeBtn"];
        foreach (string button in buttons)
        {
            _robot.Run(0.4f);
            Assert.Equal(diamonds, Save.GetDiamond());
            _robot.Tap(button, 2);
        }
        Assert.Equal((left, hired), (Save.GetDiamond(), OfflineIAPManager.I.IsNoAssistantId(Purser)));
        Assert.Equal(before + (hired ? promised : 0), Save.GetCoin());
    }

    [Fact]
    public void The_dialog_that_asked_for_the_money_steps_back_and_returns()
    {
        Gallery.Open(_robot.Game, "StaffTooDear");
        _robot.Run(1);
        UIPanel staff = _robot.Get<EmployeeInfoExecutor>().GetPanel()!;
        Assert.Equal(0, staff.Alpha);
        _robot.Escape();
        Assert.Equal(1, staff.Alpha);
    }

    /// <summary>Ten minutes from the port, with a guest who earns something for the assistants.</summary>
    private static Aboard OnTheWayToBoston()
    {
        var game = new Aboard(
            12,
            before: save =>
            {
                save.SailingSaveData.IsAtWharf = false;
                save.SailingSaveData.EndPort = PortType.Boston;
                save.SailingSaveData.DuaTime = 600;
            }
        );
        game.Save.SaveVisitorInfo(new VisitorInfo(1, RoleType.Tuhao, BuildingType.None, UICommon.NoBId, "", true, 600));
        game.Save.AddNewVisitorId(1);
        return game;
    }
}
