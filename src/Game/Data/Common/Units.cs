namespace Marivos;

/// <summary>Numbers with their unit, in the player's language.</summary>
public static class Units
{
    public static string Percent(double value) => Percent($"{value:0.##}");

    /// <summary>For a number that has a form of its own, such as 42.30%.</summary>
    public static string Percent(string number) => With(R.Strings.Unit_text_percent, number);

    /// <summary>For what is quicker than a whole second can say, such as 3.64s.</summary>
    public static string Seconds(double value) => Seconds($"{value:0.##}");

    public static string Seconds(string number) => With(R.Strings.Unit_text_seconds, number);

    /// <summary>Such as 1h30m or 45s; nothing for no time.</summary>
    public static string Duration(int seconds)
    {
        string text = "";
        if (seconds >= 3600)
            text = Hours(seconds / 3600);
        if (seconds / 60 % 60 > 0)
            text = Joined(text, Minutes(seconds / 60 % 60));
        if (seconds % 60 > 0)
            text = Joined(text, Seconds(seconds % 60));
        return text;
    }

    /// <summary>Of a voyage or of work on a room, as 4m 12s. The minutes go on beyond an hour.</summary>
    public static string TimeLeft(TimeSpan time) =>
        I18n.GetFormattedText(R.Strings.Destination_text_time, Math.Max(0, (int)time.TotalMinutes), Math.Max(0, time.Seconds));

    /// <summary>Always two of them: 1h0m, or 0m59s.</summary>
    public static string TwoUnits(int seconds) =>
        seconds < 3600 ? Joined(Minutes(seconds / 60), Seconds(seconds % 60)) : Joined(Hours(seconds / 3600), Minutes(seconds / 60 % 60));

    /// <summary>
    /// How long a guest will still be aboard, always in minutes: 90m is short enough for the corner of a card in every language. The last
    /// minute counts until it is over.
    /// </summary>
    public static string Stay(int seconds) => Minutes(seconds < 1 ? 0 : Math.Max(1, seconds / 60));

    private static string Hours(int value) => With(R.Strings.Unit_text_hours, value);

    private static string Minutes(int value) => With(R.Strings.Unit_text_minutes, value);

    private static string Joined(string larger, string smaller) =>
        larger == "" ? smaller : I18n.GetFormattedText(R.Strings.Unit_text_join, larger, smaller);

    private static string With(string unit, object value) => I18n.GetFormattedText(unit, value);
}
