namespace Marivos.Economy;

/// <summary>What we promise the player: the game never drags and never floods.</summary>
public static class Pace
{
    public const int Days = 90;

    /// <summary>For so long no group of events runs out, if somebody watches a long voyage.</summary>
    private const int MinutesOfEvents = 60;

    /// <summary>Half as much again as the dearest step costs.</summary>
    private static readonly double MostMinutesSaved = 1.5 * Schedule.Minutes.Highest;

    /// <summary>Some days' worth.</summary>
    private const int MostCertificates = 250;

    public static IEnumerable<string> BrokenPromises(Book book)
    {
        foreach (
            (EventControlConfig group, (int interval, int lasts)) in book.Rows<EventControlConfig>("EventControl").Zip(Voyager.EventGroups)
        )
        {
            int minutes = group.Events.Sum(kind => kind.MaxCount) * (interval + lasts) / 60;
            if (minutes < MinutesOfEvents)
                yield return $"a voyage has no more of {group.Group} after {minutes} minutes";
        }
    }

    public static IEnumerable<string> BrokenPromises(Voyager run)
    {
        double[] news = [.. run.News.Select(one => one.When.Played)];
        int[] daysWithNews = [.. run.News.Select(one => one.When.Day).Distinct()];
        int lastMissionDay = run.Purses.First(purse => purse.Missions == run.Purses[^1].Missions).Day;
        if (!run.Levels.TryGetValue(Schedule.Top, out Moment top))
            yield return $"it ends at level {run.Levels.Count + 1}";
        foreach (
            (string what, double[] moments, int from, int to, int most) in new[]
            {
                ("nothing to do", run.Deeds.ToArray(), 0, 900, 40),
                ("nothing new", news, 0, 600, 90),
                ("nothing new", news, 600, 7200, 600),
            }
        )
        {
            double[] inside = [from, .. moments.Where(moment => moment > from && moment < to), to];
            (double gap, double at) = inside.Zip(inside.Skip(1), (one, next) => (next - one, one)).Max();
            if (gap > most)
                yield return $"{what} for {gap:0} s after {at / 60:0.0} minutes";
        }
        foreach (int day in Enumerable.Range(1, 31).Except(daysWithNews))
            yield return $"nothing new on day {day}";
        foreach (
            (int day, int next) in daysWithNews
                .Zip(daysWithNews.Skip(1))
                .Where(days => days.Second - days.First > 3 && days.Second <= lastMissionDay)
        )
            yield return $"nothing new between days {day} and {next}";
        foreach ((int mission, double seconds) in run.SecondsOfMission.Where(took => took.Value > 8 * Moment.DayLength))
            yield return $"mission {mission} stays open for {seconds / Moment.DayLength:0} days";
        foreach (
            Purse purse in run
                .Purses.Where(purse => purse is { Day: > 1, Level: < Schedule.Top } && purse.Coins > purse.Income * MostMinutesSaved)
                .Take(1)
        )
            yield return $"on day {purse.Day} {purse.Coins / purse.Income:0} minutes of income lie unused";
        foreach (Purse purse in run.Purses.Where(purse => purse.Day < lastMissionDay && purse.Certificates > MostCertificates).Take(1))
            yield return $"on day {purse.Day} {purse.Certificates} certificates lie unused";
        if (run.Lost > 0.001 * run.Gained.Values.Sum())
            yield return $"{run.Lost:0} coins vanish, since payments are too small for the purse";
    }
}
