/*
 * Holds a closed range whose ends are checked on construction, and tests values against it.
 */
namespace Zenthal.Core;

/// <summary>Both ends belong to it.</summary>
public readonly struct Interval<T>(T min, T max)
    where T : IComparable<T>
{
    public readonly T Min = min;
    /// <summary>
    /// Equal ends are allowed and hold one value. A default instance skips this check.
    /// </summary>
    public readonly T Max =
        min.CompareTo(max) <= 0 ? max : throw new ArgumentException("Max needs to be larger or equal than min.", nameof(max));

    public bool Contains(T element) => Min.CompareTo(element) <= 0 && Max.CompareTo(element) >= 0;

    /// <summary>
    /// True only if the whole interval lies below: 2 to 5 is &lt; 6 but not &lt; 5.
    /// </summary>
    public static bool operator <(Interval<T> interval, T value) => interval.Max.CompareTo(value) < 0;

    public static bool operator >(Interval<T> interval, T value) => interval.Min.CompareTo(value) > 0;

    public static bool operator <(T value, Interval<T> interval) => value.CompareTo(interval.Min) < 0;

    public static bool operator >(T value, Interval<T> interval) => value.CompareTo(interval.Max) > 0;
}
