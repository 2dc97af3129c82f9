namespace Marivos.Tests;

public sealed class CareerTests
{
    private const string TimeAway = nameof(AddPropertyType.Offline_claim);

    [Fact]
    public void EveryCoinOfTheGuidedStartAddsUpOverRestartsAndTheTimeAwayIsPaidOnce()
    {
        var career = new RobotCareer(HeadlessRobot.Bare());
        PlayDiary diary = career.Diary;
        BigNum purse = default;
        void SitUntil(Func<bool> reached) => career.Sit((robot, player) =>
        {
            Assert.True(player.PlayUntil(reached, atMost: 300), string.Join('\n', career.Report()));
            purse = robot.Get<MarivosSaveModel>().GetCoin();
        });

        SitUntil(() => diary.When(PlayDiary.FirstGuest) != null);
        SitUntil(() => diary.When(PlayDiary.Level(2)) != null);
        career.StayAway(TimeSpan.FromMinutes(40));
        SitUntil(() => diary.Count(Deed.TimeAway) == 1);
        decimal paid = career.Coins.Sums[TimeAway];
        SitUntil(() => diary.When(PlayDiary.Level(3)) != null);

        Assert.Empty(career.Errors);
        Assert.True(paid > 0);
        Assert.Equal(paid, career.Coins.Sums[TimeAway]);
        Assert.Equal((decimal)purse.ToDouble(), career.Coins.Total);
        Assert.InRange(diary.When(PlayDiary.FirstGuest)!.Value, 0, 3 * 60);
        Assert.InRange(diary.When(PlayDiary.FirstPort)!.Value, 0, 9 * 60);
    }

    [Fact]
    public void ACoinThatNobodyBookedIsAnError()
    {
        var career = new RobotCareer(HeadlessRobot.Bare());
        career.Sit((robot, player) =>
        {
            player.Play(1);
            robot.Get<MarivosSaveModel>().PropertySaveData.Coin += 1;
        });
        Assert.Contains("the books say", Assert.Single(career.Errors).Text);
    }
}
