namespace Marivos;

/// <summary>When an ordinary player sits down: five times a day, 50 minutes in all, and a quarter of an hour to begin with.</summary>
public static class Routine
{
    private const int FirstMinutes = 15;

    /// <summary>A week with little time, in which one voyage a day has to do.</summary>
    private static readonly (int First, int Last) QuietDays = (8, 14);

    private static readonly (double Hour, int Minutes)[] Daily = [(8, 8), (12.5, 10), (17.5, 8), (20, 15), (22.5, 9)];

    /// <summary>The morning on which every robot begins.</summary>
    public static readonly DateTime Beginning = new SimulatedClock().Now;

    public static bool IsQuiet(int day) => day >= QuietDays.First && day <= QuietDays.Last;

    public static IEnumerable<Sitting> Sittings(int days)
    {
        yield return new Sitting(1, Beginning, FirstMinutes);
        for (int day = 1; day <= days; day++)
            foreach ((double hour, int minutes) in Daily)
            {
                DateTime begins = Beginning.Date.AddDays(day - 1).AddHours(hour);
                if (begins > Beginning)
                    yield return new Sitting(day, begins, minutes);
            }
    }
}

public sealed record Sitting(int Day, DateTime Begins, int Minutes);
