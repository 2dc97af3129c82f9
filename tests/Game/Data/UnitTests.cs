namespace Marivos.Tests;

public sealed class UnitTests
{
    [Fact]
    public void Each_language_writes_times_and_shares_in_its_own_way()
    {
        using var robot = new HeadlessRobot();
        Assert.Equal(["", "59s", "1m30s", "1h", "1h59s"], new[] { 0, 59, 90, 3600, 3659 }.Select(seconds => Units.Duration(seconds)));
        Assert.Equal(["0m59s", "1h0m", "1h1m", "25h0m"], new[] { 59, 3600, 3700, 90_000 }.Select(Units.TwoUnits));
        Assert.Equal(
            ["0m 0s", "4m 12s", "62m 5s"],
            new[] { -1, 252, 3725 }.Select(seconds => Units.TimeLeft(TimeSpan.FromSeconds(seconds)))
        );
        Assert.Equal(["0m", "1m", "1m", "90m"], new[] { 0, 1, 119, 5400 }.Select(Units.Stay));
        Assert.Equal(["00:00:59", "99:59:59", "100:00:00"], new long[] { 59, 359_999, 360_000 }.Select(Utils.HoursMinutesSeconds));
        Assert.Equal($"{12.5}%", Units.Percent(12.5));

        robot.Get<I18n>().CurrentLanguageExtend = SystemLanguageExtend.Turkish;
        Assert.Equal("1\u00a0dk 30\u00a0sn", Units.Duration(90));
        Assert.Equal("%40", Units.Percent(40));

        robot.Get<I18n>().CurrentLanguageExtend = SystemLanguageExtend.Japanese;
        Assert.Equal("1時間59秒", Units.Duration(3659));
    }
}
