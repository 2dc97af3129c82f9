using System.Globalization;
using Vandrel.Identifier;

namespace Marivos;

/// <summary>Small things that the whole game shares.</summary>
public static partial class Utils
{
    /// <summary>Whether <see cref="CompareVersion"/> can take it. Ask first if the text comes from outside.</summary>
    public static bool IsVersion(string? text) =>
        text != null && text.Split('.').All(part => int.TryParse(part, NumberStyles.None, CultureInfo.InvariantCulture, out _));

    /// <summary>−1, 0 or 1, number by number: 1.10 is above 1.9, and 1.2 is 1.2.0. An empty text equals any.</summary>
    public static int CompareVersion(string? first, string? second)
    {
        if (string.IsNullOrEmpty(first) || string.IsNullOrEmpty(second) || first == second)
            return 0;
        string[] ours = first.Split('.');
        string[] theirs = second.Split('.');
        for (int i = 0; i < Math.Max(ours.Length, theirs.Length); i++)
            if (Number(ours, i).CompareTo(Number(theirs, i)) is not 0 and var order)
                return order;
        return 0;

        static int Number(string[] numbers, int i) => i < numbers.Length ? int.Parse(numbers[i], CultureInfo.InvariantCulture) : 0;
    }

    public static string GetDateTimeStr(DateTime time) => time.ToStr();

    /// <summary>A date that is missing or damaged must not count as ages ago.</summary>
    public static DateTime StoredDateOrNow(string? text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, out DateTime date) && date.Year > 1 ? date : TimeSystem.GetLoacalTime();

    /// <summary>As 01:30. The minutes go on beyond an hour.</summary>
    public static string MinutesSeconds(int seconds) => $"{seconds / 60:00}:{seconds % 60:00}";

    /// <summary>As 01:30:00. The hours go on beyond a day.</summary>
    public static string HoursMinutesSeconds(long seconds) => $"{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}";

    /// <summary>Cut to a whole number that is neither negative nor has overflowed, whatever a formula gave.</summary>
    public static int WholeCoins(float amount) => Math.Max(int.CreateSaturating(amount), 0);

    public static double Distance(Vector2 a, Vector2 b) => double.Hypot((double)a.X - b.X, (double)a.Y - b.Y);

    public static string DeviceID() => LifetimeScope.Running.Get<DeviceIdentifier>().RequestIdentifier().Id;
}
