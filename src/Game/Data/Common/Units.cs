namespace Marivos;

/// <summary>Numbers with their unit, in the player's language. What runs out is a clock instead: see <see cref="Countdown"/>.</summary>
public static class Units
{
    public static string Percent(double value) => With(R.Strings.Unit_text_percent, $"{value:0.##}");

    /// <summary>For what is quicker than a whole second can say, such as 3.64s.</summary>
    public static string Seconds(double value) => With(R.Strings.Unit_text_seconds, $"{value:0.##}");

    /// <summary>Such as 1h30m or 45s; nothing for no time.</summary>
    public static string Duration(int seconds)
    {
        string text = "";
        if (seconds >= 3600)
            text = With(R.Strings.Unit_text_hours, seconds / 3600);
        if (seconds / 60 % 60 > 0)
            text = Joined(text, With(R.Strings.Unit_text_minutes, seconds / 60 % 60));
        if (seconds % 60 > 0)
            text = Joined(text, Seconds(seconds % 60));
        return text;
    }

    /// <summary>The same for what is told in whole minutes, of which there may be none: 1h30m, 0m.</summary>
    public static string Minutes(int minutes) => minutes < 1 ? With(R.Strings.Unit_text_minutes, 0) : Duration(minutes * 60);

    /// <summary>
    /// How long a guest will still be aboard, always in minutes: 90m is short enough for the corner of a card in every language. The last
    /// minute counts until it is over.
    /// </summary>
    public static string Stay(int seconds) => With(R.Strings.Unit_text_minutes, seconds < 1 ? 0 : Math.Max(1, seconds / 60));

    private static string Joined(string larger, string smaller) =>
        larger == "" ? smaller : I18n.GetFormattedText(R.Strings.Unit_text_join, larger, smaller);

    private static string With(string unit, object value) => I18n.GetFormattedText(unit, value);
}
