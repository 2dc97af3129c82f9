namespace Marivos.Tests;

public sealed class PurchaseTests : IDisposable
{
    private const int Purse = 5000;
    private const string Navigation = GiftManager.gift_navigation_b;
    private const string PiggyBank = "gift_savingpot_a";
    private const string Bundle = "gift_combopack_a";

    private Aboard _game = new(level: 20, before: Seasoned);

    private Robot Robot => _game.Robot;
    private MarivosSaveModel Save => _game.Save;
    private StoreIAPManager Shop => Robot.Get<StoreIAPManager>();
    private GiftManager Gifts => Robot.Get<GiftManager>();
    private UIPanel? Question => Robot.Get<PurchaseConfirmExecutor>().GetPanel();

    public void Dispose() => _game.Dispose();

    /// <param name="diamonds">What the purchase does to the purse, all in all.</param>
    [Theory]
    [InlineData("inapp_diamond_1", 160, 0, 0, Refusal.TimesUsedUp)]
    [InlineData(PiggyBank, 320, 0, 0, Refusal.TimesUsedUp)]
    [InlineData(Navigation, -80, 10, 45, Refusal.QuotaUsedUp)]
    [InlineData("gift_limitedtime_b", -25, 6, 15, Refusal.QuotaUsedUp)]
    [InlineData("gift_daily_c", -45, 8, 25, Refusal.TakenToday)]
    [InlineData("gift_endless_1_b", -15, 0, 20, Refusal.NotTheOpenStep)]
    [InlineData("dawn_pack_a", -600, 0, 0, Refusal.Delivered)]
    [InlineData(Bundle, -1020, 0, 0, Refusal.Delivered)]
    [InlineData("gift_pass_fund2", -250, 0, 0, Refusal.PassOwned)]
    [InlineData("gift_boatman_b", -350, 0, 0, Refusal.Delivered)]
    [InlineData("offline_benefits_5", -200, 0, 0, Refusal.Delivered)]
    public void A_product_is_paid_and_delivered_once_and_a_restart_does_not_renew_it(
        string id,
        int diamonds,
        int levelRewards,
        int certificates,
        Refusal then
    )
    {
        OpenAll();
        BigNum coins = Save.GetCoin() + levelRewards * Save.CurLvInfo!.BasicReward;
        certificates += Save.GetEmployeeCertificate();
        Buy(id);
        Buy(id);
        Restart();
        Buy(id);
        Assert.Equal((Purse + diamonds, coins, certificates), (Save.GetDiamond(), Save.GetCoin(), Save.GetEmployeeCertificate()));
        Assert.Equal(then, Shop.WhyNot(id));
        Assert.Equal([id], Gifts.FirstGiftData.FirstGiftId);
    }

    [Fact]
    public void Each_product_with_a_price_belongs_to_a_family() =>
        Assert.All(Robot.Get<AssetsManager>().StoreOffers.Keys, id => Assert.NotEqual(Refusal.UnknownProduct, Shop.WhyNot(id)));

    [Theory]
    [InlineData("gift_recharge_a", Refusal.UnknownProduct)]
    [InlineData("inapp_cash_1", Refusal.UnknownProduct)]
    [InlineData("inapp_diamond_4", Refusal.LevelTooLow)]
    [InlineData("gift_endless_1_b", Refusal.NotTheOpenStep)]
    [InlineData("gift_daily_b", Refusal.OfferNotRunning)]
    [InlineData("gift_sailing_b", Refusal.OfferNotRunning)]
    [InlineData("gift_interstitial_a", Refusal.OfferNotRunning)]
    [InlineData(PiggyBank, Refusal.PotUnderMark)]
    [InlineData(Bundle, Refusal.SkinOwned)]
    [InlineData("gift_christmas_b", Refusal.SkinOwned)]
    [InlineData("gift_boatman_b", Refusal.EngineersAtMaximum)]
    public void The_gate_refuses_before_it_asks_or_charges(string id, Refusal refusal)
    {
        Gifts.giftSaveData.SavingGiftDiamond = Gifts.PiggyBank.GoodsValue1 - 1;
        Save.MarivosSkinSaveData.OwnSkins.Add(MarivosSkinType.Frog);
        Save.AddBuildEngineer();
        Shop.OnPurchaseClicked(id, null);
        Assert.Equal((refusal, Purse, null), (Shop.WhyNot(id), Save.GetDiamond(), Question));
        Assert.False(Gifts.FirstGiftIsTopUp());
    }

    [Theory]
    [InlineData("declined")]
    [InlineData("offer ends")]
    [InlineData("diamonds go")]
    [InlineData("arrival")]
    [InlineData("quit")]
    public void Whatever_happens_under_the_question_nothing_is_paid_for_nothing(string what)
    {
        const string Pack = "gift_limitedtime_b";
        Gifts.SailingStarGiftData.time = what == "offer ends" ? 2 : 100;
        Robot.Get<MarivosManager>().Pause("an offer's screen");
        Shop.OnPurchaseClicked(Pack, null);
        Robot.Run(3);
        Assert.NotNull(Question);
        if (what == "diamonds go")
            Save.ReduceDiamond(Purse - 1);
        int purse = Save.GetDiamond();
        if (what == "arrival")
            Robot.Get<MainUIExecutor>().HideAllOverlayPanel();
        else if (what == "quit")
            Restart();
        else
            Robot.Tap(what == "declined" ? "laterBtn" : "PurchaseConfirmPanel/confirmBtn", 2);
        Assert.Equal((purse, 0, null), (Save.GetDiamond(), Gifts.GetSalingStarPayCount(Pack), Question));
    }

    [Fact]
    public void Double_taps_buy_once_and_the_store_never_holds_the_payment_without_the_goods()
    {
        List<(bool Paid, bool Delivered)> frames = [];
        Store store = Robot.Get<Store>();
        Robot.Stepped += () =>
        {
            PropertySaveData stored = JsonUtils.ToObject<PropertySaveData>(store["PropertyPath"])!;
            frames.Add((stored.Diamond < Purse, stored.EmployeeCertificate >= 45 && store["StoreIAPDataPath"]!.Contains(Navigation)));
        };
        Shop.OnPurchaseClicked(Navigation, null);
        Shop.OnPurchaseClicked(GiftManager.gift_luxurious_b, null);
        Robot.Run(1);
        Vector2 yes = Robot.Reach(Robot.Find("PurchaseConfirmPanel/confirmBtn")!)!.Value;
        foreach (bool down in (bool[])[true, false, true, false])
            Robot.Step(new Input(yes, down));
        Assert.Equal(Purse - Shop.PriceOf(Navigation), Save.GetDiamond());
        Assert.Equal([(false, false), (true, true)], frames.Distinct());
    }

    [Fact]
    public void The_shortage_of_diamonds_opens_within_reach_whatever_layer_the_offer_was_on()
    {
        Save.ReduceDiamond(Purse);
        Robot.Get<BuyEngineerUIExecutor>().Show(true);
        Robot.Tap("buyBtn", 2);
        Robot.Tap("NotEnoughDiamondPanel/closeBtn", 2);
        Assert.Equal(1, Save.PropertySaveData.BuildEnengineer);
    }

    [Theory]
    [InlineData(Bundle, MarivosSkinType.Original, 3, 3)]
    [InlineData("gift_christmas_b", MarivosSkinType.Frog, 1, 1)]
    [InlineData("dawn_pack_a", MarivosSkinType.BreakIce, 1, 0)]
    public void A_livery_brings_its_passengers_and_ends_what_would_sell_it_again(
        string id,
        MarivosSkinType worn,
        int liveries,
        int passengers
    )
    {
        OpenAll();
        int aboard = Save.VisitorIdSaveData.AllIds.Count;
        Buy(id);
        Assert.Equal((worn, 1 + liveries), (Save.MarivosSkinSaveData.CurSkin, Save.MarivosSkinSaveData.OwnSkins.Count));
        Assert.Equal(aboard + passengers, Save.VisitorIdSaveData.AllIds.Count);
        Assert.Equal(worn == MarivosSkinType.BreakIce, Gifts.IsSkinMergeRunning);
        Assert.Equal(id != Bundle, Shop.WhyNot(StoreIAPManager.gift_christmas_a) == null);
    }

    [Theory]
    [InlineData(false, 10)]
    [InlineData(true, 0)]
    public void A_link_of_the_chain_is_not_charged_if_its_decoration_is_owned(bool owned, int price)
    {
        const string Link = "gift_endless_4_b";
        while (Gifts.OpenEndlessStep!.InappId != Link)
            Gifts.AddEndPayId(Gifts.OpenEndlessStep.Id);
        PackItem decoration = Assert.Single(Shop.GetProductData(Link)!.Goods);
        _game.Build(decoration.Decoration.BuildingId);
        if (owned)
            PackGoods.I.Give(decoration, AddPropertyType.Store);
        int purse = Save.GetDiamond();
        Buy(Link);
        Assert.Equal((purse - price, Refusal.NotTheOpenStep), (Save.GetDiamond(), Shop.WhyNot(Link)));
    }

    [Fact]
    public void The_purser_pays_on_hiring_what_the_question_has_promised()
    {
        const string Purser = "offline_benefits_1";
        Robot.Get<SailingManager>().OfflineRevenueMin = 6;
        Shop.ReplenishSpecialVisitor([(RoleType)400045]);
        int promised = Assert.Single(Shop.GetProductData(Purser)!.Goods).Amount;
        BigNum before = Save.GetCoin();
        Buy(Purser);
        Assert.Equal(before + promised, Save.GetCoin());
    }

    [Fact]
    public void A_row_of_the_pass_card_pays_its_plain_amount_once_and_only_to_its_owner()
    {
        PassCardManager pass = Robot.Get<PassCardManager>();
        PassCardGiftItemInfo row = pass.PassCardGiftBagConfig[(int)PassCardType.VipCard]
            .Infos.First(item => item.GoodsType == (int)GoodsType.coin);
        BigNum before = Save.GetCoin();
        Assert.False(pass.OnUserGetGift(PassCardType.VipCard, row.Level));
        Buy("gift_pass_fund2");
        Save.CoinBooked += _ => Assert.False(pass.OnUserGetGift(PassCardType.VipCard, row.Level));
        Assert.True(pass.OnUserGetGift(PassCardType.VipCard, row.Level));
        Assert.False(pass.OnUserGetGift(PassCardType.VipCard, Save.GetLv() + 1));
        Save.AddExp(Save.CurLvInfo!.ExpDemand);
        Assert.True(pass.GetItemGetStateSaveData(PassCardType.VipCard, Save.GetLv())!.isCanGet);
        Restart();
        Assert.False(Robot.Get<PassCardManager>().OnUserGetGift(PassCardType.VipCard, row.Level));
        Assert.Equal(before + row.GoodsValue, Save.GetCoin());
    }

    private static void Seasoned(MarivosSaveModel save)
    {
        save.PropertySaveData.Diamond = Purse;
        save.SailingSaveData.CompleteSailCount = 2;
        save.GrantLevelRewards();
        save.SaveProperty();
        save.SaveSailingData();
    }

    private void OpenAll()
    {
        Gifts.InitDailyGift();
        Gifts.InitGiftActivity();
        Gifts.SavingGiftAddDiamond(3200);
        Gifts.AddEndPayId(1);
        Gifts.AddEndPayId(2);
    }

    private void Buy(string id)
    {
        Robot.Get<MainUIExecutor>().HideAllOverlayPanel();
        Shop.OnPurchaseClicked(id, null);
        if (Question != null)
            Robot.Tap("PurchaseConfirmPanel/confirmBtn", 2);
    }

    private void Restart()
    {
        _game.Dispose();
        _game = new Aboard(machine: _game.Machine);
    }
}
