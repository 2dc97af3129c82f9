namespace Marivos.Tests;

public sealed class ShopScreenTests : IDisposable
{
    private readonly HeadlessRobot _robot = new();

    private MarivosSaveModel Save => _robot.Get<MarivosSaveModel>();
    private ShopPanelUIExecutor Shop => _robot.Get<ShopPanelUIExecutor>();
    private MainPanel Main => (MainPanel)_robot.Get<MainUIExecutor>().GetPanel()!;
    private string ChosenTab => ((ShopPanel)Shop.GetPanel()!).goodsBtn.Single(tab => tab.isOn).Name;

    public void Dispose() => _robot.Dispose();

    [Theory]
    [InlineData("MainInPort", "storeBtn", "giftTab", "packBtn")]
    [InlineData("MainInPort", "coinLink", "coinTab", "inapp_cash_1/payBtn")]
    [InlineData("MainInPort", "OilLink", "oilTab", "inapp_oil_1/payBtn")]
    [InlineData("VoyageBefore", "AssuresPanel/OilLink", "oilTab", "inapp_oil_1/payBtn")]
    [InlineData("HarbourRoutes", "InvestLink", "investTab", "inapp_invest_1/payBtn")]
    [InlineData("BuildingSpeedUp", "BuildSpeedUpPanel/diamondLink", "diamondTab", "inapp_diamond_0/payBtn")]
    [InlineData("ShortOfOil", "goShopBtn", "oilTab", "inapp_oil_1/payBtn")]
    [InlineData("LiveryWardrobe", "GiftLink", "giftTab", "packBtn")]
    [InlineData("ShortOfDiamonds", "coinLink", "coinTab", "inapp_cash_1/payBtn")]
    public void Each_way_into_the_shop_ends_at_its_goods(string page, string button, string tab, string product)
    {
        Gallery.Open(_robot.Game, page);
        _robot.Run(2);
        _robot.Tap(button, 2);
        _robot.Run(0.5f);
        Assert.Equal(tab, ChosenTab);
        Assert.NotNull(_robot.Reach(_robot.Find(product)!));
    }

    [Theory]
    [InlineData("ShortOfOil"), InlineData("ShortOfDiamonds"), InlineData("PassCard")]
    public void The_oil_gauge_of_another_screen_leads_nowhere(string page)
    {
        Gallery.Open(_robot.Game, page);
        _robot.Run(2);
        UIPanel screen = _robot.Find("fuelOilBtn")!.Above<UIPanel>()!;
        _robot.Tap("fuelOilBtn", 2);
        _robot.Run(0.5f);
        Assert.Equal((true, false), (screen.Shown, Shop.IsShowing));
    }

    [Fact]
    public void It_comes_in_at_its_top_also_from_its_way_out_and_then_turns_to_the_goods()
    {
        foreach (int _ in (int[])[1, 2])
        {
            Shop.Show(GoodsType.Oil);
            var panel = (ShopPanel)Shop.GetPanel()!;
            _robot.Run(ShopPanel.showAnimDua - 0.1f);
            Assert.Equal(("oilTab", 0f), (ChosenTab, panel.scrollRect.content.Y));
            _robot.Run(1);
            Assert.NotNull(_robot.Reach(_robot.Find("inapp_oil_1/payBtn")!));
            _robot.Step(new Input(default, false, Escape: true));
            _robot.Run(0.1f);
        }
    }

    [Fact]
    public void The_tab_that_was_tapped_stays_lit_and_the_wheel_passes_every_one()
    {
        Shop.Show();
        _robot.Run(1);
        var panel = (ShopPanel)Shop.GetPanel()!;
        foreach (SideTab tab in panel.goodsBtn)
        {
            _robot.Tap(tab.Name, 2);
            _robot.Run(1);
            Assert.Equal(tab.Name, ChosenTab);
        }
        _robot.Tap("oilTab", 2);
        _robot.Run(1);
        _robot.Wheel(panel.scrollRect.ToWorld(panel.scrollRect.Centre), 1);
        _robot.Run(0.3f);
        Assert.Equal("oilTab", ChosenTab);
        float scrolledTo = panel.scrollRect.content.Y;
        _robot.Tap("oilTab", 2);
        _robot.Run(1);
        Assert.Equal(scrolledTo, panel.scrollRect.content.Y); // the lit tab hears no tap
        _robot.Tap(panel.goodsBtn[^1].Name, 2);
        _robot.Run(1);
        HashSet<string> lit = [];
        for (int i = 0; i < 60; i++)
        {
            _robot.Wheel(panel.scrollRect.ToWorld(panel.scrollRect.Centre), 1);
            _robot.Run(0.3f);
            lit.Add(ChosenTab);
        }
        Assert.Equal(panel.goodsBtn.Select(tab => tab.Name).Order(), lit.Order());
    }

    [Fact]
    public void While_the_shelf_turns_to_one_tab_it_hears_no_other()
    {
        Shop.Show();
        _robot.Run(1);
        IReadOnlyList<SideTab> tabs = ((ShopPanel)Shop.GetPanel()!).goodsBtn;
        tabs[^1].Touch(TouchPhase.Click);
        tabs[1].Touch(TouchPhase.Click);
        Assert.Equal(tabs[^1].Name, ChosenTab);
        _robot.Run(ShopPanel.showAnimDua + 0.1f);
        tabs[1].Touch(TouchPhase.Click);
        Assert.Equal(tabs[1].Name, ChosenTab);
    }

    [Theory]
    [InlineData(GoodsType.Oil, "inapp_oil_2", 22, 75)]
    [InlineData(GoodsType.Oil, "inapp_oil_2", 21, 0)]
    [InlineData(GoodsType.EmployeeCertificate, "inapp_staff_2", 50, 28)]
    [InlineData(GoodsType.Invest, "inapp_invest_5", 260, 300)]
    public void Diamonds_buy_what_the_card_says_or_lead_to_their_shortage(GoodsType goods, string product, int diamonds, int gained)
    {
        Save.PropertySaveData.Diamond = diamonds;
        int before = Owned();
        Shop.Show(goods);
        bool paid = gained > 0;
        _robot.Tap($"{product}/payBtn", 2);
        Assert.Equal(diamonds, Save.GetDiamond());
        if (paid)
            _robot.Tap("PurchaseConfirmPanel/confirmBtn", 2);
        Assert.Equal((before + gained, paid ? 0 : diamonds), (Owned(), Save.GetDiamond()));
        Assert.Equal(!paid, _robot.Get<NotEnoughDiamondExecutor>().IsShowing);

        int Owned() => Save.GetOil() + Save.GetEmployeeCertificate() + Save.PropertySaveData.Invest;
    }

    [Fact]
    public void A_thank_you_is_locked_then_free_then_taken()
    {
        Gallery.Open(_robot.Game, "MainInPort");
        _robot.Run(0.5f);
        int before = Save.GetDiamond();
        foreach ((string product, string gain) in ((string, string)[])[("inapp_diamond_1", "80 + 80"), ("inapp_diamond_2", "260 + 260")])
        {
            Assert.True(Main.storeBtn.Dot.Active);
            Shop.Show(GoodsType.diamond);
            _robot.Tap($"{product}/payBtn", 2);
            var question = (PurchaseConfirmPanel)_robot.Get<PurchaseConfirmExecutor>().GetPanel()!;
            Assert.Equal(gain, question.picture.Amount.Text);
            _robot.Tap("confirmBtn", 2);
            _robot.Run(1);
        }
        _robot.Tap("inapp_diamond_1/payBtn", 2);
        _robot.Tap("inapp_diamond_3/payBtn", 2);
        Assert.False(_robot.Sees("confirmBtn"));
        Assert.Equal(before + 160 + 520, Save.GetDiamond());
        Assert.False(Main.storeBtn.Dot.Active);
    }

    [Fact]
    public void A_break_in_the_shop_pays_and_counts_its_rest_down()
    {
        Gallery.Open(_robot.Game, "MainInPort");
        _robot.Tap("OilLink", 3);
        int before = Save.GetOil();
        _robot.Tap("inapp_oil_0/payBtn", 2);
        _robot.Until(() => _robot.FindText("00:55") != null, 12);
        _robot.Tap("inapp_oil_0/payBtn", 2);
        _robot.Run(4);
        Assert.Equal((before + 20, 1), (Save.GetOil(), Save.GetStaminaAdCount()));
    }

    [Fact]
    public void The_tabs_follow_the_wheel_to_both_ends()
    {
        Shop.Show(GoodsType.diamond);
        _robot.Run(1);
        _robot.Wheel(new Vector2(700, 400), -60);
        Assert.Equal($"{ShopPanel.Currencies[^1].Look.Icon}Tab", ChosenTab);
        _robot.Wheel(new Vector2(700, 400), 60);
        Assert.Equal("giftTab", ChosenTab);
    }

    [Fact]
    public void The_first_speed_up_is_free_and_the_next_is_offered_when_it_runs_out()
    {
        Gallery.Open(_robot.Game, "MainAtSea");
        _robot.Run(0.5f);
        Save.EndSpeeding();
        Main.speedUpBtn.RefreshUI();
        int before = Save.GetDiamond();
        _robot.Tap("SpeedUpConBtn", 2);
        _robot.Tap("freeBtn", 2);
        Assert.Equal((true, before), (Save.SpeedUpSaveData.IsSpeeding, Save.GetDiamond()));
        _robot.Get<SpeedUpManager>().RunDown(Save.SpeedUpSaveData.Timer);
        Assert.False(_robot.Sees("freeBtn"));
        _robot.Tap("diamondBuyBtn", 2);
        Assert.Equal((true, before - 15), (Save.SpeedUpSaveData.IsSpeeding, Save.GetDiamond()));
    }

    [Fact]
    public void Folded_offers_take_turns_but_not_under_the_pointer_and_one_that_ends_leaves_the_bar()
    {
        Gallery.Open(_robot.Game, "MainWithEverything");
        _robot.Run(1);
        List<GiftEntrance> running = Shown();
        _robot.Tap("GiftConHideBtn", 2);
        HashSet<GiftEntrance> seen = [];
        for (int turn = 0; turn < running.Count; turn++)
        {
            seen.Add(Assert.Single(Shown()));
            _robot.Run(GiftCon.SecondsPerTurn);
        }
        Assert.Equal(running.Count, seen.Count);
        GiftEntrance pointedAt = Assert.Single(Shown());
        _robot.Wheel(_robot.PixelOf(pointedAt.Tile), 0);
        _robot.Run(2 * GiftCon.SecondsPerTurn);
        Assert.Equal(pointedAt, Assert.Single(Shown()));
        GiftManager.I.EndlessGiftData.time = 1;
        _robot.Run(2);
        _robot.Tap("animaBtn", 2);
        _robot.Run(1);
        Assert.Equal(running.Where(entrance => entrance != Main.EndlessBtn), Shown());

        List<GiftEntrance> Shown() =>
            [.. Main.GiftCon.Entrances.Where(entrance => entrance.Tile.Shown).OrderBy(entrance => entrance.Tile.WorldPlace.X)];
    }

    [Fact]
    public void Markers_keep_clear_of_the_top_line_that_the_shop_puts_over_that_of_the_main_screen()
    {
        Gallery.Open(_robot.Game, "MainWithEverything");
        _robot.Run(1);
        _robot.Get<ShopPanelUIExecutor>().Show(GoodsType.Oil);
        _robot.Run(1);
        Assert.Equal((0, true), (Main.Alpha, Main.Outline.Overlaps(Main.diamondBtn.WorldPlace, Vector2.One)));
    }

    [Fact]
    public void With_everything_on_the_main_screen_no_button_lies_on_another_and_the_middle_is_free()
    {
        Gallery.Open(_robot.Game, "MainWithEverything");
        _robot.Run(1);
        List<Button> buttons = Main.All<Button>().FindAll(button => button.Shown && button is SlabButton or CoverButton { Shown: true });
        buttons.RemoveAll(button => button.Parent is Counter or OilGauge);
        Assert.Empty(from one in buttons from other in buttons where one != other && Overlap(one, other) select $"{one} on {other}");
        Vector2 window = new(_robot.Get<IScreen>().Width, _robot.Get<IScreen>().Height);
        Assert.False(Main.Outline.Overlaps(window / 2, window * new Vector2(0.35f, 0.25f)));
        Assert.True(Main.Outline.Overlaps(Main.storeBtn.WorldPlace, Vector2.One));

        static bool Overlap(Box one, Box other)
        {
            Vector2 gap = Vector2.Abs(one.ToLocal(other.ToWorld(other.Centre)) - one.Centre) - (one.Extent + other.Extent) / 2;
            return gap.X < 0 && gap.Y < 0;
        }
    }

    [Theory]
    [InlineData(5, false)]
    [InlineData(6, true)]
    public void Missing_port_tokens_lead_to_the_wheel_only_once_it_is_open(int level, bool wheel)
    {
        Save.PropertySaveData.Lv = level;
        _robot.Get<AllNotEnoughUIExecutor>().Show(GoodsType.Invest);
        Assert.Equal((wheel, true), (_robot.Sees("wheelBtn"), _robot.Sees("goShopBtn")));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_marker_fades_only_under_a_button(bool underButton)
    {
        Gallery.Open(_robot.Game, "MainInPort");
        _robot.Run(1);
        Node marker = Kit.ForWorld(new Box { Extent = new Vector2(100) });
        _robot.Get<Stage>().World.Add(marker);
        marker.Place = _robot.Get<Camera>().ToWorld(underButton ? Main.storeBtn.WorldPlace : Main.WorldPlace);
        _robot.Run(0.5f);
        Assert.Equal(underButton, marker.Alpha < 0.5f);
    }

    [Fact]
    public void A_price_that_was_too_dear_lights_up_when_diamonds_come()
    {
        Save.PropertySaveData.Diamond = 0;
        Gallery.Open(_robot.Game, "SpeedUpAgain");
        _robot.Run(0.5f);
        var button = (PriceButton)_robot.Find("diamondBuyBtn")!;
        Assert.Equal(Theme.Grey, button.Body.Tone);
        Save.AddDiamond(15, AddPropertyType.AD);
        _robot.Run(0.1f);
        Assert.Equal(Theme.Yellow, button.Body.Tone);
    }

    [Fact]
    public void The_countdowns_of_the_gift_bar_make_no_garbage()
    {
        Gallery.Open(_robot.Game, "MainWithEverything");
        _robot.Run(2);
        var screen = _robot.Get<MainUIExecutor>();
        EndlessGiftData offer = GiftManager.I.EndlessGiftData;
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (offer.time = 3700; offer.time > 3598; offer.time--)
            screen.RefreshEndlessBtnTime();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.Equal("00:59:59", Main.EndlessBtn.Tile.Label.Text);
    }

    [Fact]
    public void The_voyage_card_of_a_shortage_of_coins_leads_to_the_departure()
    {
        Gallery.Open(_robot.Game, "StaffTooDear");
        _robot.Run(1);
        Save.SailingSaveData.EndPort = PortType.Boston;
        AllNotEnoughStartItem card = ((AllNotEnoughPanel)_robot.Get<AllNotEnoughUIExecutor>().GetPanel()!)._enoughStartItem;
        Assert.False(card.Active);
        card.Active = true;
        card.X = -800;
        _robot.Tap(card.setSailBtn);
        Assert.Equal((true, false), (_robot.Get<AssuresUIExecutor>().IsShowing, _robot.Get<EmployeeInfoExecutor>().IsShowing));
    }

    [Fact]
    public void The_small_shortage_pays_for_a_break()
    {
        Gallery.Open(_robot.Game, "SmallShortage");
        _robot.Run(1);
        BigNum before = Save.GetCoin();
        int pack = BuildingManager.I.RewardVideoCoin(4);
        Assert.True(pack > 0);
        _robot.Tap("getBtn", 2);
        _robot.Run(4);
        Assert.Equal((before + pack, 1), (Save.GetCoin(), Save.GetCoinAdCount()));
    }
}
