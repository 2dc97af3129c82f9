/*
 * Tests what is credited for time spent away: coins earned by guests aboard and by sailing, and
 * refilled oil. Most tests set up a guest and perhaps a voyage, call CaluOfflineTime(isFirst:
 * true) for a starting mark, and let time go by with Restart or Clock.Pass. A further
 * CaluOfflineTime or Robot.Run then measures the gap, and AbsenceIncome.I.Book turns it into coins
 * for each assistant. The last two tests skip the clock and fill in OfflineSeconds and
 * OfflineMinutes by hand.
 */
namespace Marivos.Tests;

public sealed class TimeAwayTests : Logbook
{
    private const OfflineRoleType First = OfflineRoleType.VisitorName_400046;
    private const OfflineRoleType Last = OfflineRoleType.VisitorName_400050;

    /// <summary>
    /// Looked up at each use and not kept in a field, so that a call after Restart does not go to a
    /// manager taken before it.
    /// </summary>
    private UserManager User => Robot.Get<UserManager>();

    [Theory]
    [InlineData("closed")]
    [InlineData("slept")]
    [InlineData("slept, and the focus came back")]
    public void Half_an_hour_away_is_paid_exactly_once(string how)
    {
        int id = Guest(stars: 3);
        VisitorConfig role = Assets.GetVisitorConfig(Save.LoadVisitorInfo(id)!.RoleType)!;
        VisitorInfo guest = Save.LoadVisitorInfo(id)!;
        // Duration counts the seconds already stayed, so this leaves the guest 900 seconds, or 15
        // minutes, aboard.
        guest.Duration = role.Duration - 900;
        Save.SaveVisitorInfo(guest);
        // 590 seconds are nine full minutes and one begun, which is paid as 10 minutes at sea.
        CastOff(590);
        User.CaluOfflineTime(isFirst: true);
        int wakings = 0;
        User.WokeUp += wasAbsence => wakings += wasAbsence ? 1 : 0;
        if (how == "closed")
        {
            Restart(after: TimeSpan.FromMinutes(30));
            User.CaluOfflineTime(isFirst: true);
            AbsenceIncome.I.Book();
        }
        else
            Clock.Pass(TimeSpan.FromMinutes(30));
        // Here the returning focus measures the gap before any frame has run. The frames that
        // follow must then not report the same sleep, which is why no waking is expected in this
        // case.
        if (how.Contains("focus"))
            User.CaluOfflineTime(isFirst: false);
        Robot.Run(3);
        // Measuring and booking once more must add nothing, since the half hour has already been
        // used up.
        User.CaluOfflineTime(isFirst: false);
        AbsenceIncome.I.Book();

        float perPlace = Save.CurLvInfo!.UnderlyingEarning / (float)MarivosManager.I.GetTotalCapacity();
        // Both cuts to whole coins are repeated as the booking makes them: first on the earnings
        // of the 3 + 7 = 10 weighted minutes, then after the coefficient.
        int coins = (int)(
            Assets.OfflineLvUpConfigs[First].Coefficient * (int)(role.AdditionalBenefits * (perPlace * (15 * 0.2f + 10 * 0.7f)))
        );
        Assert.True(coins > 0);
        Assert.Equal((coins, 0), (Sailing.QueryOfflineRevenue(First).Coin, Sailing.QueryOfflineRevenue(Last).Coin));
        // 1800 seconds away less the 900 that were left put the guest 900 over the stay. One more
        // second is allowed for the frames run.
        Assert.InRange(Save.LoadVisitorInfo(id)!.Duration - role.Duration, 900, 901);
        Assert.Equal((1, how == "slept" ? 1 : 0), (Voyage.CompleteSailCount, wakings));

        Sailing.ClearOfflineRevenue(First);
        Restart();
        User.CaluOfflineTime(isFirst: true);
        AbsenceIncome.I.Book();
        Assert.False(Sailing.HaveOfflineRevenue);
    }

    /// <summary>A minute aboard, or one begun, counts 0.2 and a minute at sea 0.7; the first assistant works 120 minutes in all.</summary>
    [Theory]
    [InlineData(4, 600, 900, false, 0)]
    [InlineData(30, 0, 900, false, 15 * 0.2)]
    [InlineData(30, 0, 0, false, 0)]
    [InlineData(30, 90, 0, false, 2 * 0.7)]
    [InlineData(10, 1200, 61, false, 2 * 0.2 + 10 * 0.7)]
    [InlineData(30, 600, 0, true, 31 * 0.2 + 10 * 0.7)]
    [InlineData(540, 600, 0, true, 110 * 0.2 + 10 * 0.7)]
    public void The_pay_goes_by_the_minutes_aboard_and_at_sea(int minutesAway, int voyageLeft, int stayLeft, bool resident, double counted)
    {
        // Level 9 earns enough for one miscounted minute to show: above 50 coins a minute, even
        // 0.2 of a minute is 10 coins, far beyond the tolerance of 1.
        Save.PropertySaveData.Lv = 9;
        Save.SaveProperty();
        VisitorInfo guest = Save.LoadVisitorInfo(Guest(stars: 3))!;
        VisitorConfig role = Assets.GetVisitorConfig(guest.RoleType)!;
        guest.Duration = role.Duration - stayLeft;
        guest.IsResident = resident;
        Save.SaveVisitorInfo(guest);
        if (voyageLeft > 0)
            CastOff(voyageLeft);
        User.CaluOfflineTime(isFirst: true);
        // The half minute tells whole minutes from begun ones: a resident away for 30.5 minutes is
        // paid for 31 aboard, while 10.5 minutes of a longer voyage count as 10. In the 540-minute
        // row the 10 minutes at sea come off the 120 first, which leaves 110 aboard.
        Restart(after: TimeSpan.FromMinutes(minutesAway + 0.5));
        User.CaluOfflineTime(isFirst: true);
        AbsenceIncome.I.Book();

        double perMinute = role.AdditionalBenefits * Assets.GetMarivosLvInfo(9)!.UnderlyingEarning / MarivosManager.I.GetTotalCapacity();
        Assert.True(perMinute > 50);
        Assert.Equal(perMinute * counted, Sailing.QueryOfflineRevenue(First).Coin, tolerance: 1.0);
    }

    [Fact]
    public void Oil_is_refilled_for_the_whole_of_a_sleep()
    {
        Save.SetOilMax(1000);
        Save.ReduceOil(Save.GetOil());
        Robot.Get<StaminaManager>().Start();
        User.CaluOfflineTime(isFirst: true);
        // Ten and a half intervals must give ten refills, as the half one is not yet due. The
        // maximum of 1000 is there to keep the tank from filling up before that.
        Clock.Pass(TimeSpan.FromSeconds(Assets.GlobalSettings.StaminaRecoverInterval * 10.5));
        Robot.Run(1);
        Assert.Equal(Assets.GlobalSettings.StaminaRecoverValue * 10, Save.GetOil());
    }

    [Fact]
    public void An_assistant_with_long_hours_is_not_held_to_those_of_the_first()
    {
        // Saved twice on purpose: the assistant must still be listed once.
        OfflineIAPManager.I.SaveOfflineIAP(Last);
        OfflineIAPManager.I.SaveOfflineIAP(Last);
        Restart();
        Assert.Equal([First, Last], Sailing.OwnedAssistants.Select(assistant => assistant.AssistantId));
        int id = Guest(stars: 3, aboard: -1_000_000);
        // Both values describe the same absence, 10,000 minutes, which has to be longer than each
        // assistant's own Duration for that limit to be what decides the pay.
        User.OfflineSeconds = 600_000;
        User.OfflineMinutes = 10_000;
        AbsenceIncome.I.Book();
        float benefit = Assets.GetVisitorConfig(Save.LoadVisitorInfo(id)!.RoleType)!.AdditionalBenefits;
        foreach (OfflineLvUpConfig assistant in Sailing.OwnedAssistants)
        {
            OfflineRevenueInfo revenue = Sailing.QueryOfflineRevenue(assistant.AssistantId);
            Assert.Equal(
                assistant.Coefficient * benefit * Sailing.EarningPerPlace * assistant.Duration * 0.2,
                revenue.Coin,
                tolerance: 2.0
            );
            Assert.Equal(assistant.Duration, revenue.TimeSpan.TotalMinutes);
        }
    }

    [Theory]
    [InlineData(ABType_Checkin.A, 30, false)]
    [InlineData(ABType_Checkin.B, 4, false)]
    [InlineData(ABType_Checkin.B, 30, true)]
    public void Empty_rooms_earn_only_where_residents_leave(ABType_Checkin scheme, int minutes, bool earns)
    {
        ABTestManager.I.ABType_Checkin = scheme;
        Room(BuildingType.PresidentialSuite);
        // Set by hand, so no guest, voyage or clock plays a part. Four minutes are too short to
        // earn under scheme B, and under A even thirty bring nothing.
        User.OfflineSeconds = minutes * 60;
        User.OfflineMinutes = minutes;
        AbsenceIncome.I.Book();
        Assert.Equal(earns, Sailing.HaveOfflineRevenue);
    }
}
