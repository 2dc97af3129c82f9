/*
 * Holds a duration as text beside its parsed value, and converts to and from TimeSpan implicitly.
 * The text is parsed only when the value is first asked for.
 */
using System.Text.Json.Serialization;

namespace Pelorn;

/// <summary>The same for a duration.</summary>
public sealed class TimeSpanEx()
{
    public string? str;

    /// <summary>
    /// Once set, this is returned whatever str holds, so change the value through RefreshData,
    /// which sets both.
    /// </summary>
    private TimeSpan? _parsed;

    public TimeSpanEx(TimeSpan dt)
        : this() => RefreshData(dt);

    [JsonIgnore]
    public TimeSpan TimeSpan
    {
        get => _parsed ??= str.ToTimeSpan();
        set => RefreshData(value);
    }

    public void RefreshData(TimeSpan dt)
    {
        _parsed = dt;
        str = dt.ToStr();
    }

    public static implicit operator TimeSpanEx(TimeSpan dt) => new(dt);

    public static implicit operator TimeSpan(TimeSpanEx stored) => stored.TimeSpan;
}
