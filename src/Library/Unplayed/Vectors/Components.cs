/*
 * Does the arithmetic on plain arrays for vectors of any length. Dot can stop at the shorter
 * array, as zeros beyond it add nothing, while Near and the Join of two arrays run to the end of
 * the longer and read missing values through At.
 */
namespace Zenthal.Core;

/// <summary>What the long vectors of both precisions do with their arrays. The shorter of two counts as filled up with zeros.</summary>
internal static class Components
{
    /// <summary>
    /// Copied so that later writes to the caller's array don't reach the vector; null and empty
    /// throw.
    /// </summary>
    public static T[] Copy<T>(T[] values)
    {
        ArgumentNullException.ThrowIfNull(values);
        return values is [] ? throw new ArgumentException("A vector needs at least one dimension.", nameof(values)) : [.. values];
    }

    public static T Dot<T>(T[] left, T[] right)
        where T : INumber<T>
    {
        T sum = T.Zero;
        for (int i = 0; i < Math.Min(left.Length, right.Length); i++)
            sum += left[i] * right[i];
        return sum;
    }

    public static bool Near<T>(T[] left, T[] right)
        where T : IFloatingPointIeee754<T>
    {
        // Surplus values must be near zero: [1, 2] matches [1, 2, 0].
        for (int i = 0; i < Math.Max(left.Length, right.Length); i++)
            if (!CommonUtil.Near(At(left, i), At(right, i)))
                return false;
        return true;
    }

    public static T[] Join<T>(T[] left, T[] right, Func<T, T, T> join)
        where T : INumber<T>
    {
        var joined = new T[Math.Max(left.Length, right.Length)];
        // With subtraction, [5, 3] and [1] give [4, 3].
        for (int i = 0; i < joined.Length; i++)
            joined[i] = join(At(left, i), At(right, i));
        return joined;
    }

    /// <summary>Each with the same number.</summary>
    public static T[] Join<T>(T[] values, T number, Func<T, T, T> join)
    {
        var joined = new T[values.Length];
        for (int i = 0; i < joined.Length; i++)
            joined[i] = join(values[i], number);
        return joined;
    }

    private static T At<T>(T[] values, int index)
        where T : INumber<T> => index < values.Length ? values[index] : T.Zero;
}
