/*
 * Checks what the game reports about play and money, and when it may interrupt with a break. The
 * tests act on Save or on the TrackManager and then read the lines that reached the event log
 * through Told, which also empties it, so each look covers only what came since the last. Time for
 * the tracker is advanced by Minutes, without running the game. The last test drives the pacing
 * rules alone, with times it works out itself.
 */
namespace Marivos.Tests;

public sealed class TrackingTests : Logbook
{
    private TrackManager Track => Robot.Get<TrackManager>();

    [Fact]
    public void Small_coins_are_summed_across_a_restart_and_all_else_is_told_at_once()
    {
        Save.AddCoin((BigNum)120, AddPropertyType.tip);
        Save.AddCoin((BigNum)5, AddPropertyType.drift);
        Save.AddDiamond(2, AddPropertyType.SignDay);
        Assert.Contains("""{"res_id":"diamond","res_evt_key":"sign","amount":2,"stars":1,""", Assert.Single(Told("res_get")));
        // Nine minutes before the restart and one after make ten, so the waiting time and the sums
        // must both survive it: 120 + 30 gives the 150 of a single tip line, and drift gets its
        // own.
        Minutes(9);
        Restart();
        Save.AddCoin((BigNum)30, AddPropertyType.tip);
        Assert.Empty(Told("res_get"));
        Minutes(1);
        Assert.Collection(Told("res_get"), line => Assert.Contains("\"tip\",\"amount\":150", line), line => Assert.Contains("drift", line));
        Save.AddCoin((BigNum)1, AddPropertyType.Bubble);
        Minutes(5);
        // One line only: the sums already told are not sent again.
        Assert.Single(Told("res_get"));
    }

    [Fact]
    public void Some_things_are_never_told_and_some_only_once()
    {
        // Called to empty the log, so that lines from the start of the game do not count below.
        Told("");
        // Four calls that leave no line: coins spent on building, an amount of zero, a gain of
        // water, and this step of the guide.
        Track.ResUse(PropertyType.Coin, UsePropertyType.Building, 50);
        Track.ResUse(PropertyType.Diamond, UsePropertyType.speedup, 0);
        Track.ResGet(PropertyType.Water, AddPropertyType.Build, 5);
        Track.Guide(TutMode.SecondSail);
        Assert.Empty(Told(""));
        Track.MarivosLevelUp();
        // The level has not changed since the first call, so the second adds nothing.
        Track.MarivosLevelUp();
        Assert.Single(Told("user_level"));
        // A cancelled login leaves no line; only the success is told.
        Track.Login(FirebaseAccount.Google, "settings", "cancel");
        Track.Login(FirebaseAccount.Google, "settings", "success");
        Assert.Contains("\"GP\",\"flags\":\"success\"", Assert.Single(Told("login_type")));
        Track.Guide(TutMode.FindGoods);
        Assert.Single(Told("search_event"));
        // An amount beyond the range of long is told as long.MaxValue instead of overflowing.
        Save.AddCoin(new BigNum(5, 20), AddPropertyType.Store);
        Assert.Single(Told($"latest_current_cash {long.MaxValue}"));
    }

    [Fact]
    public void Every_coin_is_booked_with_its_source_even_when_a_listener_spends_at_once()
    {
        List<CoinBooking> book = [];
        BigNum start = Save.GetCoin();
        Save.CoinBooked += book.Add;
        // Spends from inside the notice of the gain. The gain must still be booked first and with
        // its own balance, start + 100, and then the spending with start + 70.
        Save.ListenPropertyChanged(
            (_, change) =>
            {
                if (change == PropertyChange.Add)
                    Save.ReduceCoin((BigNum)30, "Build");
            }
        );
        Save.AddCoin(100, AddPropertyType.Bubble);
        Assert.Equal(
            [new(PropertyChange.Add, (BigNum)100, "Bubble", start + 100), new(PropertyChange.Reduce, (BigNum)30, "Build", start + 70)],
            book
        );
    }

    [Theory]
    [InlineData(AdResult.REWARD, 1)]
    [InlineData(AdResult.COMPLETE, 0)]
    [InlineData(AdResult.FAIL, 0)]
    public void Only_a_break_that_was_rewarded_pays_and_counts(AdResult result, int counted)
    {
        List<bool> answers = [];
        List<bool> ready = [];
        Action<AdResult>? end = null;
        // With no break on offer the listener first hears false, and the request below gets no
        // answer at all.
        Calvex.Instance.SponsorBreak = null;
        Track.AddIncentiveListener(ready.Add);
        Track.ShowIncentiveVideo("ad_cash", answers.Add);
        // Keeps the callback instead of calling it, so the test decides when and how the break
        // ends.
        Calvex.Instance.SponsorBreak = finish => end = finish;
        // The offer is noticed only as time passes, and the listener then hears true.
        Robot.Run(1.1f);
        Assert.Equal([false, true], ready);
        Track.ShowIncentiveVideo("ad_cash", answers.Add);
        Assert.False(ready[^1]);
        end!(result);
        // A second ending is ignored, even a rewarded one; otherwise the failed cases would pay
        // after all.
        end(AdResult.REWARD);
        Assert.Equal([counted == 1], answers);
        Assert.Equal((counted, counted, true), (Save.MissionSaveData.IncentiveVideoCount, Told("ad_ok").Count, ready[^1]));
        // The offer still stands, so if end stays null, no break was started for the interstitial.
        end = null;
        Track.ShowInterstitial("int_voyageend");
        Assert.Null(end);
    }

    /// <summary>
    /// Each character is one request, 35 seconds after the last, and x means admitted. With cdTime
    /// 61 the request at 35 is too early and the one at 70 is not. An offset of 4 shuts out ship
    /// level 3. With step 3, three requests must be refused between two breaks, and afVideoStep 1
    /// costs one after a rewarded video.
    /// </summary>
    [Theory]
    [InlineData("""{}""", "-----")]
    [InlineData("""{"switch":true,"offset":4}""", "-----")]
    [InlineData("""{"switch":true,"firstCdTime":100}""", "---xx")]
    [InlineData("""{"switch":true,"cdTime":61}""", "x-x-x")]
    [InlineData("""{"switch":true,"afVideoTime":40}""", "--xxx")]
    [InlineData("""{"switch":true,"step":3,"afVideoStep":1}""", "-x---x")]
    public void Unasked_breaks_keep_their_distance(string settings, string shown)
    {
        OnlineInterCtrlInfo rules = JsonUtils.ToObject<OnlineInterCtrlInfo>(settings)!;
        var pacing = new InterstitialPacing { Started = Clock.Now };
        // A rewarded video at time zero starts the afVideo limits; with 40 the requests at 0 and
        // 35 are refused.
        pacing.Rewarded(rules, Clock.Now);
        for (int i = 0; i < shown.Length; i++)
        {
            DateTime now = Clock.Now.AddSeconds(35 * i);
            Assert.Equal(shown[i] == 'x', pacing.Admit(rules, shipLevel: 3, now));
            // Only a break that was admitted is recorded, since recording starts the next waiting
            // time.
            if (shown[i] == 'x')
                pacing.Shown(rules, now);
        }
    }

    private void Minutes(int count)
    {
        // In steps of 60 seconds, given to the tracker alone; the rest of the game stands still.
        for (int i = 0; i < count; i++)
            Track.Update(60);
    }

    /// <summary>Since the last look.</summary>
    private List<string> Told(string word)
    {
        List<string> lines = Services.Events!.FindAll(line => line.Contains(word));
        // Clears the lines that did not match as well, so two words cannot be looked up one after
        // the other for the same events.
        Services.Events.Clear();
        return lines;
    }
}
