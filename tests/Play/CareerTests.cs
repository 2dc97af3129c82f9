namespace Marivos.Tests;

public sealed class CareerTests
{
    private const string TimeAway = nameof(AddPropertyType.Offline_claim);
    private const double MinutesAway = 40.5;

    [Fact]
    public void Every_coin_of_the_guided_start_adds_up_over_restarts_and_the_time_away_is_paid_once()
    {
        var career = new RobotCareer(HeadlessRobot.Bare());
        PlayDiary diary = career.Diary;
        BigNum purse = default;
        double owed = 0;
        void SitUntil(Func<bool> reached) =>
            career.Sit(
                (robot, player) =>
                {
                    Assert.True(player.PlayUntil(reached, atMost: 300), string.Join('\n', career.Report()));
                    purse = robot.Get<MarivosSaveModel>().GetCoin();
                    owed = OwedFor(MinutesAway, robot);
                }
            );

        SitUntil(() => diary.When(PlayDiary.FirstGuest) != null);
        SitUntil(() => diary.When(PlayDiary.Level(2)) != null);
        double expected = owed;
        career.StayAway(TimeSpan.FromMinutes(MinutesAway));
        SitUntil(() => diary.Count(Deed.TimeAway) == 1);
        decimal paid = career.Coins.Sums[TimeAway];
        SitUntil(() => diary.When(PlayDiary.Level(3)) != null);

        Assert.Empty(career.Errors);
        Assert.True(paid > 0);
        Assert.Equal(expected, (double)paid);
        Assert.Equal(paid, career.Coins.Sums[TimeAway]);
        Assert.Equal((decimal)purse.ToDouble(), career.Coins.Total);
        Assert.InRange(diary.When(PlayDiary.FirstGuest)!.Value, 0, 3 * 60);
        Assert.InRange(diary.When(PlayDiary.FirstPort)!.Value, 0, 9 * 60);
    }

    [Fact]
    public void A_careless_player_gets_through_the_guides_as_well()
    {
        var career = new RobotCareer(HeadlessRobot.Bare()) { Whims = new RandomSource(1) };
        career.Play(15 * 60);
        Assert.True(career is { Errors: [], GameStatus.Level: >= 3 }, string.Join('\n', career.Report()));
    }

    [Fact]
    public void A_coin_that_nobody_booked_is_an_error()
    {
        var career = new RobotCareer(HeadlessRobot.Bare());
        career.Sit(
            (robot, player) =>
            {
                player.Play(1);
                robot.Get<MarivosSaveModel>().PropertySaveData.Coin += 1;
            }
        );
        Assert.Contains("the books say", Assert.Single(career.Errors).Text);
    }

    [Fact]
    public void A_diamond_that_a_restart_loses_and_a_certificate_that_was_not_there_are_errors()
    {
        var career = new RobotCareer(HeadlessRobot.Bare());
        career.Sit(
            (robot, player) =>
            {
                player.Play(1);
                var save = robot.Get<MarivosSaveModel>();
                save.ReduceEmployeeCertificate(1, "Thief");
                string before = robot.Get<Store>()["PropertyPath"]!;
                save.AddDiamond(5, AddPropertyType.Task);
                robot.Get<Store>().SetString("PropertyPath", before);
            }
        );
        career.Sit((_, player) => player.Play(1));
        Assert.Contains(career.Errors, error => error.Text.Contains("Thief has spent more"));
        Assert.Contains(career.Errors, error => error.Text.Contains("Diamond after a restart"));
    }

    [Fact]
    public void What_is_paid_while_the_game_starts_is_in_the_books()
    {
        var career = new RobotCareer(HeadlessRobot.Bare());
        career.Sit(
            (robot, player) =>
            {
                player.Play(1);
                var gifts = robot.Get<GiftManager>();
                gifts.InitDailyGift();
                gifts.DailyGiftData.ExpDemand = 100;
                gifts.SaveDailyGiftData();
                var save = robot.Get<MarivosSaveModel>();
                save.TutorialData.Plot = true;
                save.SaveTutorialData();
                save.AddExp(save.CurLvInfo!.ExpDemand); // its feast has not begun when the game is closed
            }
        );
        career.StayAway(TimeSpan.FromDays(8));
        career.Sit((_, player) => player.Play(1));
        Assert.Empty(career.Errors);
        Assert.Matches("EmployeeCertificate: .* gift_daily.* LvUp", string.Join('\n', career.Goods.Summary()));
    }

    /// <summary>From the passenger list and the tables alone, for an absence that outlasts the voyage and every stay.</summary>
    private static double OwedFor(double minutesAway, Robot robot)
    {
        MarivosSaveModel save = robot.Get<MarivosSaveModel>();
        double atSea = save.SailingSaveData.IsAtWharf ? 0 : Math.Ceiling(Math.Round(save.SailingSaveData.ResidueTime) / 60);
        double perPlace = save.CurLvInfo!.UnderlyingEarning / (double)robot.Get<MarivosManager>().GetTotalCapacity();
        return save.LoadAllVisitorInfos()
            .Select(stored => save.CurrentVisitorInfo(stored.Id)!)
            .Sum(guest =>
            {
                VisitorConfig role = robot.Get<AssetsManager>().GetVisitorConfig(guest.RoleType)!;
                double aboard =
                    guest.IsResident ? Math.Ceiling(minutesAway)
                    : guest.IsStay ? Math.Ceiling(Math.Max(0, role.Duration - guest.Duration) / 60d)
                    : 0;
                return Math.Floor(role.AdditionalBenefits * perPlace * (aboard * 0.2 + atSea * 0.7) + 0.001);
            });
    }
}
