using System.Globalization;
using System.Text.Json.Serialization;

namespace Pelorn;

/// <summary>
/// A date of the player's calendar in a record: the same text in every country, parsed or printed when that is first needed.
/// It knows no time zone, so no duration may be reckoned from it: that takes an <see cref="Instant"/>.
/// </summary>
public sealed class DateTimeEx()
{
    private DateTime? _parsed;
    private string? _text;
    private bool _unprinted;

    public DateTimeEx(DateTime dt)
        : this() => RefreshData(dt);

    public string? str
    {
        get => _unprinted ? _text ??= DateTime.ToStr() : _text;
        set
        {
            _parsed = null;
            _text = value;
            _unprinted = false;
        }
    }

    /// <summary>The earliest date if the text is missing or damaged.</summary>
    [JsonIgnore]
    public DateTime DateTime
    {
        get => _parsed ??= DateTime.TryParse(str, CultureInfo.InvariantCulture, out DateTime date) ? date : DateTime.MinValue;
        set => RefreshData(value);
    }

    public void RefreshData(DateTime dt)
    {
        _parsed = dt;
        _text = null;
        _unprinted = true;
    }

    public static implicit operator DateTimeEx(DateTime dt) => new(dt);

    public static implicit operator DateTime(DateTimeEx stored) => stored.DateTime;
}

/// <summary>Dates and durations as texts that don't depend on the player's country.</summary>
public static class Extend
{
    public const string TIMESPAN_FORMAT = "c";

    public static string ToStr(this DateTime time) => time.ToString(CultureInfo.InvariantCulture);

    public static string ToStr(this TimeSpan ts) => ts.ToStrFormat(TIMESPAN_FORMAT);

    public static string ToStrFormat(this DateTime dateTime, string format) => dateTime.ToString(format, CultureInfo.InvariantCulture);

    public static string ToStrFormat(this TimeSpan timeSpan, string format) => timeSpan.ToString(format, CultureInfo.InvariantCulture);

    /// <summary>The earliest date for no text; fails on a text that is no date.</summary>
    public static DateTime ToDateTime(this string? str) => Convert.ToDateTime(str, CultureInfo.InvariantCulture);

    /// <summary>Zero for a text that is no duration.</summary>
    public static TimeSpan ToTimeSpan(this string? str) =>
        TimeSpan.TryParseExact(str, TIMESPAN_FORMAT, CultureInfo.InvariantCulture, out TimeSpan parsed) ? parsed : TimeSpan.Zero;
}
