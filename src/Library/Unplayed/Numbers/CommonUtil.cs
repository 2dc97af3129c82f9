/*
 * Compares, hashes, formats and orders small numbers of values, and estimates slopes of functions,
 * all without stored state. The hash overloads end in Fold, so the same values in the same order
 * hash alike whether they come singly, as an array or as a sequence. The Sort overloads for three
 * and more values bring the least to the front and leave the rest to the next smaller overload.
 * The array forms of Max and Min first pass through Whole, which refuses arrays they couldn't
 * compare.
 */
namespace Zenthal.Core;

/// <summary>Comparing with a tolerance, hashing, short numbers, and ordering a few values without an array.</summary>
public static class CommonUtil
{
    public const float FloatEpsilon = 1e-6f;
    public const double DoubleEpsilon = 1e-9;
    public const int SmallestScientificNumber = 1000;
    public const int NullHashCode = 999983;

    /// <summary>An infinity equals only itself, and not-a-number equals nothing.</summary>
    public static bool Equals(float a, float b, float epsilon = FloatEpsilon) => float.IsInfinity(a) ? a == b : MathF.Abs(a - b) <= epsilon;

    /// <summary>
    /// Infinity minus infinity is not-a-number and would fail the tolerance test, so an infinite a
    /// is compared directly. If only b is infinite, the difference is infinite and exceeds any
    /// finite tolerance.
    /// </summary>
    public static bool Equals(double a, double b, double epsilon = DoubleEpsilon) =>
        double.IsInfinity(a) ? a == b : Math.Abs(a - b) <= epsilon;

    /// <summary>With the tolerance of its precision.</summary>
    internal static bool Near<T>(T a, T b)
        where T : IFloatingPointIeee754<T> =>
        (a, b) is (float x, float y) ? Equals(x, y) : Equals(double.CreateChecked(a), double.CreateChecked(b));

    /// <summary>As many digits as its precision always holds.</summary>
    internal static string Digits<T>(T value, IFormatProvider? culture = null)
        where T : IFloatingPointIeee754<T> => value.ToString(value is float ? "G7" : "G15", culture);

    public static int HashCode<T>(T a, T b) => Fold([a, b]);

    public static int HashCode<T>(T a, T b, T c) => Fold([a, b, c]);

    public static int HashCode<T>(T a, T b, T c, T d) => Fold([a, b, c, d]);

    public static int HashCode<T>(T[] values) => Fold<T>(values ?? throw new ArgumentNullException(nameof(values)));

    /// <summary>
    /// A null sequence stays null here, so that the array overload throws for it.
    /// </summary>
    public static int HashCode<T>(IEnumerable<T> values) => HashCode(values?.ToArray()!);

    /// <summary>Nearly the same, relative to their size: against 0 only 0 passes.</summary>
    internal static bool Approximately(float a, float b) =>
        MathF.Abs(a - b) < MathF.Max(FloatEpsilon * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);

    /// <summary>Never negative for a positive m.</summary>
    public static int Mod(int x, int m) =>
        m switch
        {
            0 => x,
            -1 => 0,
            _ => x % m < 0 ? x % m + m : x % m,
        };

    /// <summary>
    /// int.MinValue is written out in full, while -2147483647 takes the long overload and becomes
    /// -2e9.
    /// </summary>
    public static string NumberString(int value) => value == int.MinValue ? $"{value}" : NumberString((long)value);

    /// <summary>
    /// long.MinValue is tested first because Math.Abs would overflow on it. 999 stays 999, and 1234
    /// becomes 1e3.
    /// </summary>
    public static string NumberString(long value) =>
        value.ToString(value == long.MinValue || Math.Abs(value) < SmallestScientificNumber ? "0" : "0e0");

    public static string NumberString(float value) => Short(value);

    public static string NumberString(double value) => Short(value);

    /// <summary>
    /// At most four decimals are kept: 12.34567 gives 12.3457 and 1234.5 gives 1.2345e3. With a
    /// null provider the decimal sign follows the current culture.
    /// </summary>
    internal static string Short<T>(T value)
        where T : IFloatingPointIeee754<T> =>
        value.ToString(T.Abs(value) < T.CreateChecked(SmallestScientificNumber) ? "0.####" : "0.####e0", null);

    /// <summary>The second, if they are equal.</summary>
    public static T Max<T>(T a, T b)
        where T : IComparable<T> => a.CompareTo(b) > 0 ? a : b;

    public static T Min<T>(T a, T b)
        where T : IComparable<T> => a.CompareTo(b) < 0 ? a : b;

    public static T Max<T>(T a, T b, T c)
        where T : IComparable<T> => Max(Max(a, b), c);

    public static T Min<T>(T a, T b, T c)
        where T : IComparable<T> => Min(Min(a, b), c);

    /// <summary>The first of the greatest.</summary>
    public static T Max<T>(T[] values)
        where T : IComparable<T> => Whole(values).Aggregate((best, next) => Max(next, best));

    /// <summary>The first of the least, except that the second item wins a tie with the first.</summary>
    public static T Min<T>(T[] values)
        where T : IComparable<T>
    {
        T least = Whole(values).Length == 1 ? values[0] : Min(values[0], values[1]);
        // least is passed second, so it survives a tie and the earlier item stays.
        for (int i = 2; i < values.Length; i++)
            least = Min(values[i], least);
        return least;
    }

    public static void Swap<T>(ref T a, ref T b) => (a, b) = (b, a);

    public static void Revert<T>(ref T a, ref T b) => (a, b) = (b, a);

    public static void Revert<T>(ref T a, ref T b, ref T c, ref T d) => (a, b, c, d) = (d, c, b, a);

    public static void Sort<T>(ref T a, ref T b)
        where T : IComparable<T>
    {
        if (a.CompareTo(b) > 0)
            Swap(ref a, ref b);
    }

    /// <summary>
    /// The first two steps bring the least to a, and the third orders the other two: 3, 1, 2
    /// becomes 1, 3, 2 and then 1, 2, 3. Equal items may change places.
    /// </summary>
    public static void Sort<T>(ref T a, ref T b, ref T c)
        where T : IComparable<T>
    {
        Sort(ref a, ref b);
        Sort(ref a, ref c);
        Sort(ref b, ref c);
    }

    public static void Sort<T>(ref T a, ref T b, ref T c, ref T d)
        where T : IComparable<T>
    {
        Sort(ref a, ref b);
        Sort(ref a, ref c);
        Sort(ref a, ref d);
        Sort(ref b, ref c, ref d);
    }

    public static void Sort<T>(ref T a, ref T b, ref T c, ref T d, ref T e)
        where T : IComparable<T>
    {
        Sort(ref a, ref b);
        Sort(ref a, ref c);
        Sort(ref a, ref d);
        Sort(ref a, ref e);
        Sort(ref b, ref c, ref d, ref e);
    }

    /// <summary>
    /// Handing the variables over in reverse makes the ascending sort put the greatest into a.
    /// </summary>
    public static void SortDescending<T>(ref T a, ref T b)
        where T : IComparable<T> => Sort(ref b, ref a);

    public static void SortDescending<T>(ref T a, ref T b, ref T c)
        where T : IComparable<T> => Sort(ref c, ref b, ref a);

    public static void SortDescending<T>(ref T a, ref T b, ref T c, ref T d)
        where T : IComparable<T> => Sort(ref d, ref c, ref b, ref a);

    public static void SortDescending<T>(ref T a, ref T b, ref T c, ref T d, ref T e)
        where T : IComparable<T> => Sort(ref e, ref d, ref c, ref b, ref a);

    private static int Fold<T>(ReadOnlySpan<T> values)
    {
        // Multiplying before the XOR makes the order of the values count. An empty span yields
        // this start value. Where GetHashCode varies between processes, as it does for strings, so
        // does the result, so it must not be stored.
        uint hash = 2166136261;
        foreach (T value in values)
            hash = hash * 16777619 ^ (uint)(value?.GetHashCode() ?? NullHashCode);
        return (int)hash;
    }

    /// <summary>
    /// The null case has to come first, since Array.Exists throws on a null array. Null items are
    /// refused because CompareTo is called on the items.
    /// </summary>
    private static T[] Whole<T>(T[] values) =>
        values switch
        {
            null or [] => throw new ArgumentException("Values cannot be null or empty.", nameof(values)),
            _ when Array.Exists(values, value => value == null) => throw new ArgumentNullException(
                nameof(values),
                "All items must not be null."
            ),
            _ => values,
        };
}

/// <summary>Slopes by central differences.</summary>
public static class NumericsUtil
{
    /// <summary>
    /// f is not called until the returned function is, and then twice. For f = t * t at 3 the
    /// result is (9.0601 - 8.9401) / 0.02 = 6. An epsilon of 0 would divide by zero.
    /// </summary>
    public static Func<float, float> ApproximateDerivative(Func<float, float> f, float epsilon = 0.01f) =>
        t => (-f(t - epsilon) + f(t + epsilon)) / (epsilon + epsilon);

    public static Func<double, double> ApproximateDerivative(Func<double, double> f, double epsilon = 0.0001) =>
        t => (-f(t - epsilon) + f(t + epsilon)) / (epsilon + epsilon);

    public static Func<float, Vector2> ApproximateDerivative(Func<float, Vector2> f, float epsilon = 0.01f) =>
        t => (-f(t - epsilon) + f(t + epsilon)) / (epsilon + epsilon);

    public static Func<float, Vector3> ApproximateDerivative(Func<float, Vector3> f, float epsilon = 0.01f) =>
        t => (-f(t - epsilon) + f(t + epsilon)) / (epsilon + epsilon);

    public static Func<float, Vector4> ApproximateDerivative(Func<float, Vector4> f, float epsilon = 0.01f) =>
        t => (-f(t - epsilon) + f(t + epsilon)) / (epsilon + epsilon);
}
