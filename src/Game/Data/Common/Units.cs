namespace Marivos;

/// <summary>Numbers with their unit, in the player's language.</summary>
public static class Units
{
    public static string Percent(double value) => With(R.Strings.Unit_text_percent, $"{value:0.##}");

    public static string Seconds(double value) => With(R.Strings.Unit_text_seconds, $"{value:0.##}");

    public static string Minutes(int value) => With(R.Strings.Unit_text_minutes, value);

    /// <summary>Such as 1h30m or 45s; nothing for no time.</summary>
    public static string Duration(int seconds)
    {
        string text = "";
        if (seconds >= 3600)
            text = With(R.Strings.Unit_text_hours, seconds / 3600);
        if (seconds / 60 % 60 > 0)
            text = Joined(text, Minutes(seconds / 60 % 60));
        if (seconds % 60 > 0)
            text = Joined(text, Seconds(seconds % 60));
        return text;
    }

    /// <summary>Minutes with seconds, or hours with minutes; whole days are left out.</summary>
    public static string TwoUnits(int seconds)
    {
        var time = TimeSpan.FromSeconds(seconds);
        return time.Hours < 1
            ? Joined(Minutes(time.Minutes), Seconds(time.Seconds))
            : Joined(With(R.Strings.Unit_text_hours, time.Hours), Minutes(time.Minutes));
    }

    private static string Joined(string larger, string smaller) =>
        larger == "" ? smaller : I18n.GetFormattedText(R.Strings.Unit_text_join, larger, smaller);

    private static string With(string unit, object value) => I18n.GetFormattedText(unit, value);
}
