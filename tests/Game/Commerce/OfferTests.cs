namespace Marivos.Tests;

public sealed class OfferTests : Logbook
{
    private const int Hour = 3600;
    private const int Week = 7 * 24 * Hour;

    private GiftManager Gifts => Robot.Get<GiftManager>();

    [Theory]
    [InlineData(6, "")]
    [InlineData(8, "Gift_Limitedtime Gift_Recharge")]
    [InlineData(
        20,
        "Gift_Limitedtime Gift_Recharge Aurora_Skin Hallowmas_Skin Christmas_Skin Frog_Skin gift_Endless gift_navigation_b gift_luxurious_b"
    )]
    public void Offers_whose_feast_was_missed_begin_at_the_start_and_never_a_second_time(int level, string begun)
    {
        Save.PropertySaveData.Lv = level;
        Save.SaveProperty();
        Gifts.InitManager();
        IEnumerable<string> running = Gifts.GetUnderWayGiftList().Keys.Select(kind => kind.ToString());
        Assert.Equal(begun, string.Join(' ', running.Concat(Gifts.ProgressGiftData.PayProgressId.Keys)));
        Tick(2 * Hour);
        Start(TimeSpan.Zero);
        Assert.False(Gifts.IsStartSalingStarGift() || Gifts.IsUnlockGift(GiftType.Gift_Limitedtime));
        Assert.Equal(level == 20 ? 2 * Hour : 0, Gifts.EndlessGiftData.time);
    }

    [Fact]
    public void Play_counts_once_on_every_clock_and_time_away_only_for_the_daily_offer_and_the_bundle()
    {
        Save.PropertySaveData.Lv = 15;
        Save.SaveProperty();
        Gifts.InitManager();
        Gifts.InitDailyGift();
        Gifts.InitGiftActivity();
        Action<float> frame = Gifts.OnUpdate;
        for (int second = 0; second < 10; second++)
        {
            Clock.Pass(TimeSpan.FromSeconds(1));
            frame(3.5f);
        }
        Start(TimeSpan.FromSeconds(300));
        Assert.Equal((7190, 14390), (Gifts.SailingStarGiftData.time, Gifts.EndlessGiftData.time));
        Assert.InRange(Gifts.DailyGiftData.MaxTime, Week - 311, Week - 310);
        Assert.InRange(Gifts.ShinMergeGiftData.ActivityTime, 48 * Hour - 312, 48 * Hour - 310);
        Assert.Equal("6d 23h", Gifts.SetDailyMaxTime(null));

        Start(TimeSpan.FromDays(7));
        Gifts.InitGiftActivity();
        Assert.False(Gifts.IsStartDailyGift() || Gifts.IsUnlockGift(GiftType.Gift_Daily) || Gifts.IsSkinMergeRunning);
        Assert.False(Gifts.BeginDailyOffer() || Gifts.BeginDailyOffer());
    }

    [Theory]
    [InlineData(14, true)]
    [InlineData(16, false)]
    public void The_daily_packs_are_renewed_by_a_later_day_and_the_count_of_all_days_stays(int hoursLater, bool taken)
    {
        Assert.False(Gifts.BeginDailyOffer());
        Assert.True(Gifts.BeginDailyOffer());
        Gifts.AddDailyPayId("gift_daily_a");
        Gifts.ADDExpDemand();
        Start(TimeSpan.FromHours(hoursLater));
        Assert.Equal((taken, 1), (Gifts.IsDailyPayId("gift_daily_a"), Gifts.GetExpDemand()));
    }

    [Theory]
    [InlineData(400, 2 * Hour)]
    [InlineData(1000, 0)]
    public void Records_of_an_earlier_version_are_converted(int secondsAgo, int left)
    {
        Gifts.InitSailingStarGift();
        Gifts.SailingStarGiftData.time = 1000;
        Gifts.SailingStarGiftData.dateTimeEx = TimeSystem.Now.AddSeconds(-secondsAgo);
        Gifts.ProgressGiftData.PayProgressId = new() { ["gift_sailing_a"] = 3, ["gift_navigation_a"] = 0 };
        Gifts.InitManager();
        Start(TimeSpan.FromDays(1));
        Assert.Equal((left, left > 0), (Gifts.SailingStarGiftData.time, Gifts.IsUnlockGift(GiftType.Gift_Limitedtime)));
        Assert.Equal(1, Gifts.GetProgressGiftIdCount(GiftManager.gift_sailing_b));
        Assert.Equal(0, Gifts.ProgressGiftData.PayProgressId[GiftManager.gift_navigation_b]);
    }

    [Theory]
    [InlineData(0, 0, 25, 2, 2)]
    [InlineData(0, 0, 35, 4, 4)]
    [InlineData(495, 0, 100, 10, 500)]
    [InlineData(500, 0, 100, 0, 500)]
    [InlineData(300, 1, 100, 0, 300)]
    public void An_arrival_drops_a_tenth_of_its_oil_into_the_piggy_bank(int pot, int emptied, int oil, int shown, int potAfter)
    {
        Gifts.giftSaveData.SavingGiftDiamond = pot;
        Gifts.giftSaveData.PayMaxCount = emptied;
        CastOff(1);
        Voyage.OilCost = oil;
        Robot.Until(() => Voyage.IsAtWharf);
        Assert.Equal((shown, potAfter), (Gifts.SavingGiftDiamond, Gifts.giftSaveData.SavingGiftDiamond));
        Assert.Equal(emptied == 0, Gifts.IsShowSavingBtn());
    }

    [Fact]
    public void The_rests_after_sponsor_breaks_run_by_themselves_and_lose_one_second_in_a_long_frame()
    {
        ShopADManager rests = Robot.Get<ShopADManager>();
        rests.StartMoneyCD();
        rests.OnUpdate(2.5f);
        rests.StartDiamondCD();
        Assert.Equal(("00:59", "01:00", false), (rests.UpdateMoneyCDText(), rests.UpdateDiamondCDText(), rests.isStartOilCD));
        for (int frame = 0; frame < 59; frame++)
            rests.OnUpdate(2.5f);
        Assert.Equal((false, true), (rests.isStartMoneyCD, rests.isStartDiamondCD));
    }

    private void Tick(int seconds)
    {
        for (int second = 0; second < seconds; second++)
            Gifts.OnUpdate(1);
    }

    private void Start(TimeSpan after)
    {
        Restart(after);
        Gifts.InitManager();
    }
}
