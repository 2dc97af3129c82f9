namespace Marivos.Tests;

public sealed class MilestoneTests : Logbook
{
    private TrackManager Track => Robot.Get<TrackManager>();

    [Fact]
    public void Every_milestone_has_a_token_of_its_own()
    {
        // The entries of the album share the tokens of its chests, and so do the events' lists and the ids of one pack.
        object?[] rows = [.. typeof(AdjustTokens).GetFields().Select(field => field.GetValue(null))];
        string[] single = [.. rows.OfType<string>()];
        IEnumerable<string> tiers = rows.OfType<TokenTiers>().Except([AdjustTokens.AlbumEntries]).SelectMany(tier => tier.All);
        IEnumerable<string> events = rows.OfType<EventTokens>()
            .SelectMany(kind => kind.Watched.Append(kind.Taken).Where(token => !single.Contains(token)));
        IEnumerable<string> products = AdjustTokens.ShopItems.Values.Distinct().Concat(AdjustTokens.Products.Values.Distinct());
        string[] all = [.. single, .. tiers, .. events, .. products];
        Assert.All(all, token => Assert.Matches("^[a-z0-9]{6}$", token));
        Assert.Distinct(all);
        Assert.Equal(40, TrackManager.AdjustUserKeys.Intersect(all).Count());
    }

    [Theory]
    [InlineData(10, "advany")]
    [InlineData(16, "advany adv017")]
    public void A_tier_is_met_only_by_its_exact_count_which_outlasts_a_restart(int before, string told)
    {
        for (int i = 0; i < before; i++)
            Track.AddADTimes();
        Restart();
        Assert.Equal(told, Tokens(Track.AddADTimes));
    }

    [Theory]
    [InlineData(0.0123, "rf0010", 0.2, "rt0200")]
    [InlineData(0.002, "", 0.05, "")]
    [InlineData(0.06, "rf0060 rt0060", 0.01, "")]
    public void Only_the_first_revenue_has_a_tier_and_the_total_tells_each_of_its_own_once(
        double first,
        string toldFirst,
        double second,
        string toldSecond
    )
    {
        Assert.Equal(toldFirst, Tokens(() => Track.ADRevenue(new Ad(AdType.VIDEO, "", first))));
        Restart();
        Assert.Equal(toldSecond, Tokens(() => Track.ADRevenue(new Ad(AdType.VIDEO, "", second))));
    }

    [Theory]
    [InlineData(true, false, "")]
    [InlineData(false, true, "")]
    [InlineData(false, false, "evt023")]
    public void Either_the_saved_game_or_the_machine_keeps_a_milestone_from_being_told_again(bool inSave, bool onMachine, string told)
    {
        if (inSave)
            Save.AddAdjustUserKey("evt023");
        if (onMachine)
            Robot.Get<Store>().SetInt("evt023", 0);
        Track.TrackSaveData.SpecialEventCount = 22;
        Assert.Equal(told, Tokens(Track.SpecialEventComplete));
    }

    [Fact]
    public void The_arrival_and_the_seventh_day_of_the_log_are_told()
    {
        CastOff(1);
        Assert.Equal("salany sal001", Tokens(() => Robot.Until(() => Voyage.IsAtWharf)));
        Save.SignDaySaveData.LastSignTime = TimeSystem.GetLoacalTime().AddDays(-1);
        Save.SignDaySaveData.SignDayIndex = 6;
        Assert.Equal("log007", Tokens(Robot.Get<SignDayManager>().AddSignDay));
    }

    private string Tokens(Action deed)
    {
        Services.Events!.Clear();
        deed();
        return string.Join(' ', Services.Events.Where(line => line.Contains("ADJUST")).Select(line => line.Split(' ')[2]));
    }
}
