namespace Marivos.Tests;

public sealed class GiftScreenTests : IDisposable
{
    private const int Purse = 300;
    private const string Yes = "PurchaseConfirmPanel/confirmBtn";

    private Aboard _game = null!;

    private Robot Robot => _game.Robot;
    private MarivosSaveModel Save => _game.Save;
    private GiftManager Gifts => Robot.Get<GiftManager>();
    private MainPanel Main => (MainPanel)Robot.Get<MainUIExecutor>().GetPanel()!;
    private GiftPanel? Offer => Robot.Get<Stage>().Canvas.All<GiftPanel>().SingleOrDefault(offer => offer.Shown);

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("SailingStarBtn", typeof(SailingStarGiftPanel), "00:00:01")]
    [InlineData("EndlessBtn", typeof(EndlessGiftPanel), "00:00:01")]
    [InlineData("DailyBtn", typeof(DailyGiftPanel), "0d 0h")]
    public void An_offer_holds_the_ship_while_its_clock_runs_and_closes_at_zero(string entrance, Type screen, string atTheEnd)
    {
        Start(15);
        Gifts.InitDailyGift();
        Enter(entrance);
        Assert.IsType(screen, Offer);
        Gifts.SailingStarGiftData.time = 3;
        Gifts.EndlessGiftData.time = 3;
        Gifts.DailyGiftData.MaxTime = 3;
        Robot.Until(() => Offer!.All<Label>().Exists(label => label.Text == atTheEnd), 3);
        Assert.True(_game.Ship.PauseMark);
        Robot.Until(() => Offer == null, 4);
        Assert.False(_game.Ship.PauseMark);
    }

    [Theory]
    [InlineData(7, 1, false, null)]
    [InlineData(7, 2, false, typeof(ProgressGiftPanel))]
    [InlineData(7, 2, true, null)]
    [InlineData(8, 2, false, typeof(SailingStarGiftPanel))]
    [InlineData(12, 2, false, null)] // the liveries are on offer
    public void Behind_the_log_one_offer_greets_the_player(int level, int voyages, bool boughtAll, Type? greeting)
    {
        _game = new Aboard(
            level,
            before: save =>
            {
                save.SailingSaveData.SailCount = voyages;
                if (boughtAll)
                    save.ProgressGiftData.PayProgressId[GiftManager.gift_sailing_b] = 99;
            },
            greeted: true
        );
        Assert.Null(Offer);
        Robot.Get<Stage>().Canvas.All<DailyPanel>().Single().ClosePanel();
        Robot.Run(0.1f);
        Assert.Equal((greeting, greeting != null || level == 12), (Offer?.GetType(), _game.Ship.PauseMark));
        Offer?.ClosePanel();
        Robot.Run(0.1f);
        Assert.Null(Offer);
    }

    [Theory]
    [InlineData(11, typeof(ProgressGiftPanel))]
    [InlineData(12, null)]
    [InlineData(14, typeof(EndlessGiftPanel))]
    public void The_feast_of_a_level_ends_with_the_offer_that_it_brings(int from, Type? offer)
    {
        Start(from);
        Save.AddExp(Save.CurLvInfo!.ExpDemand);
        Robot.Get<LevelUpdateUIExecutor>().Show();
        Robot.Get<LevelUpdateUIExecutor>().Hide(destroy: true, hard: true);
        Robot.Run(0.1f);
        Assert.Equal(offer, Offer?.GetType());
    }

    [Fact]
    public void The_sponsored_pack_of_the_limited_offer_pays_up_to_its_quota()
    {
        const string Pay = "gift_limitedtime_a/payBtn";
        Start(8);
        int certificates = Save.GetEmployeeCertificate();
        for (int taken = 0; taken < 2; taken++)
        {
            Enter("SailingStarBtn");
            Robot.Tap(Pay, 2);
            SeeReward();
            Assert.Null(Offer);
        }
        Assert.False(Main.sailingStarBtn.TagTips.Active);
        Enter("SailingStarBtn");
        SailingStarGiftItem row = Offer!.All<SailingStarGiftItem>()[0];
        row.PayClick();
        Robot.Run(SponsorBreakPanel.Seconds + 1);
        Assert.Equal((false, certificates + 10), (row.payBtn.Interactable, Save.GetEmployeeCertificate()));
        Offer!.ClosePanel();
        foreach (string sold in Robot.Get<AssetsManager>().gift_limitedtime.Keys)
            Gifts.AddSalingStarPayCount(sold);
        Main.RefreshGiftCon();
        Assert.False(Robot.Get<SailingStarGiftExecutor>().IsShowing);
    }

    [Fact]
    public void Daily_packs_bring_the_prizes_nearer_and_come_back_on_the_next_day_under_the_open_screen()
    {
        Start(7);
        Gifts.InitDailyGift();
        Enter("DailyBtn");
        var daily = (DailyGiftPanel)Offer!;
        daily.countItem[0].GetClick();
        Robot.Tap("gift_daily_a/payBtn", 2);
        Robot.Tap("gift_daily_b/payBtn", 6);
        Robot.Tap(Yes, 2);
        Robot.Run(3);
        Assert.Equal($"{Purse - 25}", daily.DiamondBtn.View.Text);
        Robot.Tap("prize1", 2);
        daily.countItem[0].GetClick();
        daily.countItem[1].GetClick();
        Assert.Equal((Purse - 25 + 10, "2"), (Save.GetDiamond(), daily.countText.Text));
        Assert.Equal([false, false, true, true], daily.dailyPayItem.Select(pack => pack.payBtn.Interactable));
        _game.Pass(TimeSpan.FromDays(1).TotalSeconds);
        Robot.Until(() => daily.dailyPayItem.All(pack => pack.payBtn.Interactable), 5);
    }

    [Fact]
    public void The_endless_chain_is_taken_link_by_link_to_its_end_and_no_link_twice()
    {
        Start(15);
        int certificates = Save.GetEmployeeCertificate();
        Enter("EndlessBtn");
        var chain = (EndlessGiftPanel)Offer!;
        foreach (EndlessGiftConfig step in Robot.Get<AssetsManager>().gift_endless)
        {
            EndlessGiftItem open = chain.Cards[0];
            Assert.Equal(open, Assert.Single(chain.Cards, card => card.Shown && card.payBtn.Interactable));
            Assert.Equal(step.Infos.Count, open.giftIcons.Count(slot => slot.Active));
            Robot.Tap(open.payBtn);
            if (step.CostType == CostType.InApp)
                Robot.Tap(Yes, 2);
            if (step.CostType != CostType.Ad)
                open.PayClick();
            SeeReward();
            Robot.Until(() => !chain.animaMask.Active, 4);
        }
        Assert.Equal((Purse - 188 + 50, certificates + 113), (Save.GetDiamond(), Save.GetEmployeeCertificate()));
        Assert.Equal(0, Robot.Get<UserManager>().UserData.ShopPayDiamond); // its diamonds were free
        Assert.True(chain.AllTaken.Shown);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_chain_lets_go_of_the_ship_if_it_ends_under_a_reward_or_is_left_while_it_moves(bool ends)
    {
        Start(15);
        Enter("EndlessBtn");
        Robot.Tap("step1/payBtn", 2);
        if (ends)
            Gifts.EndlessGiftData.time = 1;
        SeeReward();
        if (!ends)
            Robot.Escape();
        Robot.Run(3);
        Assert.Equal((null, false), (Offer, _game.Ship.PauseMark));
    }

    [Fact]
    public void The_welcome_gift_leads_to_the_shop_and_then_brings_its_goods_and_one_guest()
    {
        Start(7);
        int aboard = Save.VisitorIdSaveData.AllIds.Count;
        Enter("FirstGiftBtn");
        Robot.Tap("FirstGiftPanel/payBtn", 2);
        Robot.Tap("diamondTab", 2);
        Robot.Tap("inapp_diamond_1/payBtn", 2);
        Robot.Tap(Yes, 2);
        Robot.Get<ShopPanelUIExecutor>().Hide(destroy: true, hard: true);
        int diamonds = Save.GetDiamond();
        Enter("FirstGiftBtn");
        Robot.Tap("FirstGiftPanel/payBtn", 2);
        Assert.Equal(aboard + 1, Save.VisitorIdSaveData.AllIds.Count);
        SeeReward();
        new RobotPlayer(Robot).PlayUntil(() => !Robot.Get<NewRolePanelExecutor>().IsShowing, 5);
        Assert.Equal((diamonds + 60, aboard + 1), (Save.GetDiamond(), Save.VisitorIdSaveData.AllIds.Count));
        Assert.Equal((false, false), (Main.firstGiftBtn.IsOpen, _game.Ship.PauseMark));
    }

    [Theory]
    [InlineData(199, false)]
    [InlineData(200, true)]
    public void From_its_mark_on_the_piggy_bank_is_offered_to_whoever_lacks_diamonds(int saved, bool offered)
    {
        Start(7);
        Gifts.AddProgressGiftId(GiftManager.gift_sailing_b, 0);
        Gifts.SavingGiftAddDiamond(saved * 10);
        Robot.Get<NotEnoughDiamondExecutor>().Show();
        Robot.Run(1);
        Assert.Equal((offered, false), (Robot.Sees("PigGiftBtn"), Robot.Sees("ProgressGiftBtn")));
        if (!offered)
        {
            Robot.Get<SavingGiftExecutor>().Show();
            OfferButton button = ((SavingGiftPanel)Offer!).payBtn;
            Assert.Equal(("Free", false), (button.Text, button.Interactable));
            return;
        }
        Robot.Tap("PigGiftBtn", 2);
        Assert.Contains("300", ((SavingGiftPanel)Offer!).termsText.Text);
        Robot.Tap("SavingGiftPanel/payBtn", 2);
        Robot.Tap(Yes, 2);
        SeeReward();
        Assert.Equal((Purse + saved, null, false), (Save.GetDiamond(), Offer, Main.savingGiftBtn.savingGiftBtn.Active));
    }

    [Fact]
    public void The_piggy_bank_opens_by_itself_after_the_first_bill_and_only_once()
    {
        Start(3);
        foreach (bool opens in (bool[])[true, false])
        {
            Gifts.SavingGiftAddDiamond(30);
            var bill = new GetRewardInfo { Type = GetRewardPanelType.Settlement, RewardInfos = [new RewardInfo(GoodsType.coin, 10)] };
            Robot.Get<GetRewardUIExecutor>().Show(bill);
            SeeReward();
            Robot.Run(0.1f);
            Assert.Equal((opens, true), (Offer is SavingGiftPanel, Main.savingGiftBtn.savingGiftBtn.Active));
            Offer?.ClosePanel();
        }
    }

    [Fact]
    public void A_chest_that_was_looked_at_flies_to_the_shop()
    {
        Start(12);
        Robot.Get<ProgressGiftExecutor>().Show(GiftManager.gift_navigation_b);
        Robot.Run(1);
        Offer!.ClosePanel();
        Assert.True(FliesAChest());
        Robot.Until(() => !FliesAChest(), 2);

        bool FliesAChest() => Main.All<Icon>().Exists(icon => icon.Name == "giftIcon");
    }

    [Fact]
    public void A_chest_that_is_bought_in_its_dialog_leaves_nothing_behind_and_is_not_sold_again()
    {
        Start(12);
        Robot.Get<ProgressGiftExecutor>().Show();
        Robot.Tap("ProgressGiftPanel/payBtn", 2);
        Robot.Tap(Yes, 2);
        SeeReward();
        Assert.Equal((Purse - 80, null), (Save.GetDiamond(), Offer));
        Assert.DoesNotContain(Main.All<Icon>(), icon => icon.Name == "giftIcon");
        Robot.Get<ProgressGiftExecutor>().Show(GiftManager.gift_navigation_b);
        Assert.False(((ProgressGiftPanel)Offer!).View.payBtn.Interactable);
    }

    [Theory]
    [InlineData(GiftManager.gift_navigation_b, false)]
    [InlineData(GiftManager.gift_sailing_b, true)]
    public void The_dialog_of_a_chest_is_gone_once_that_chest_was_bought_in_the_shop_above_it(string bought, bool stays)
    {
        Start(12);
        Gifts.AddProgressGiftId(GiftManager.gift_sailing_b, 0);
        Robot.Get<ProgressGiftExecutor>().Show(GiftManager.gift_navigation_b);
        Robot.Run(1);
        Robot.Get<ShopPanelUIExecutor>().Show();
        Robot.Run(1);
        Robot.Get<StoreIAPManager>().OnPurchaseClicked(bought, null);
        Robot.Tap(Yes, 2);
        Robot.Escape();
        Robot.Run(1);
        Assert.Equal((null, stays, stays), (Robot.Get<ShopPanelUIExecutor>().GetPanel(), Offer != null, _game.Ship.PauseMark));
    }

    [Fact]
    public void An_unasked_break_is_followed_once_by_the_offer_to_end_them()
    {
        Start(13);
        var unasked = new Ad(AdType.INTERSTITIAL, "", 0);
        AdListenerManager.I.OnAdClosed(unasked);
        Assert.Null(Offer);
        ((NoSystem)Robot.Get<ISystemServices>()).OnlineParams["BrisvaleAdConfig"] = """{"insCtrl":{"switch":true}}""";
        Gifts.AddInterstitialGiftShowBtn();
        AdListenerManager.I.OnAdClosed(unasked);
        Offer!.ClosePanel();
        AdListenerManager.I.OnAdClosed(unasked);
        Assert.Null(Offer);
        Enter("InterstitialGiftBtn");
        Robot.Tap("InterstitialGiftPanel/payBtn", 2);
        Robot.Tap(Yes, 2);
        Assert.Equal((true, null, false), (Gifts.IsInterstitialCount(), Offer, Main.interstitialGift.IsOpen));
    }

    private void Start(int level) =>
        _game = new Aboard(
            level,
            before: save =>
            {
                save.GrantLevelRewards();
                save.PropertySaveData.Diamond = Purse;
            }
        );

    private void Enter(string entrance)
    {
        Robot.Run(1);
        Robot.TryTap(Main.GiftCon.animaBtn);
        Robot.Run(1);
        Robot.Tap(entrance, 2);
    }

    private void SeeReward()
    {
        var popup = Robot.Get<GetRewardUIExecutor>();
        Robot.Until(() => popup.IsShowing, SponsorBreakPanel.Seconds + 2);
        var reward = (GetRewardPanel)popup.GetPanel()!;
        Robot.Run(2);
        Robot.Tap(reward.GetRewardBtn.Shown ? reward.GetRewardBtn : reward.bgImg);
        Robot.Until(() => !popup.IsShowing, 3);
    }
}
