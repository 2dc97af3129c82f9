using System.Globalization;
using System.Text.Json.Serialization;

namespace Marivos;

/// <summary>
/// An amount of coins: a mantissa below 1000 times a power of 1000. It never overflows and is never negative. The price is
/// precision: the mantissa keeps six decimals, so a sum is exact to the coin only below a billion.
/// </summary>
[JsonConverter(typeof(BigNumConverter))]
public struct BigNum : IEquatable<BigNum>, IComparisonOperators<BigNum, BigNum, bool>
{
    /// <summary>Room for a mantissa of any length and its unit.</summary>
    public const int MostLetters = 32;

    private const double Step = 1000;

    public static readonly BigNum Zero;
    public static readonly BigNum KiloMax = new(float.MaxValue, 0);

    private double tempValue;
    private int unit;

    public BigNum(double tempV, int tempU)
    {
        tempValue = tempV;
        Unit = tempU;
        FixValue();
    }

    public BigNum(int value)
        : this(value, 0) { }

    /// <summary>From decimal digits, of which the first four to six count.</summary>
    public BigNum(string? value)
    {
        if (string.IsNullOrEmpty(value))
            return;
        unit = (value.Length - 1) / 3;
        int head = value.Length - 3 * unit;
        tempValue = double.Parse(unit == 0 ? value : $"{value[..head]}.{value.AsSpan(head, 3)}", CultureInfo.InvariantCulture);
        FixValue();
    }

    public double TempValue
    {
        readonly get => tempValue;
        set
        {
            tempValue = value;
            FixValue();
        }
    }

    public int Unit
    {
        readonly get => unit;
        set => unit = Math.Max(value, 0);
    }

    /// <summary>A mantissa that was rounded up to exactly 1000 comes back as it was written; any other oddity is put right.</summary>
    internal static BigNum Restore(double tempV, int tempU) =>
        tempV == Step ? new BigNum { tempValue = tempV, Unit = tempU } : new BigNum(tempV, tempU);

    public void Clear() => this = Zero;

    public void FixValue()
    {
        if (!double.IsFinite(tempValue))
        {
            Log.Error($"An amount of {tempValue} counts as nothing");
            tempValue = 0;
        }
        if (tempValue <= 0)
        {
            Clear();
            return;
        }
        for (; tempValue >= Step; Unit++)
            tempValue /= Step;
        for (; tempValue < 1 && unit > 0; unit--)
            tempValue *= Step;
        tempValue = Math.Round(tempValue, 6);
    }

    public readonly double ToDouble() => tempValue * Math.Pow(Step, unit);

    public readonly int ToInt32() => Convert.ToInt32(ToDouble());

    public readonly ulong ToUInt64() => Convert.ToUInt64(ToDouble());

    public readonly float ToKilo() => (float)((this > KiloMax ? KiloMax : this).ToDouble() / Step);

    /// <summary>For reports and counters, which must not fail on a rich player.</summary>
    public readonly int ToInt32Clamped() => (int)Math.Min(Math.Round(ToDouble()), int.MaxValue);

    /// <summary>Three digits at most, and the unit: 5.68k, 56.8k, 568k.</summary>
    public override readonly string ToString()
    {
        Span<char> text = stackalloc char[MostLetters];
        return new string(text[..Write(text)]);
    }

    /// <summary>The same for a label that shows one amount after the other.</summary>
    /// <returns>How many letters it took, <see cref="MostLetters"/> at most.</returns>
    public readonly int Write(Span<char> text)
    {
        int decimals =
            tempValue >= 100 ? 0
            : tempValue >= 10 ? 1
            : 2;
        text.TryWrite($"{Math.Round(tempValue, decimals)}{BigNumUnit.I.Item(unit)}", out int length);
        return length;
    }

    public readonly bool Equals(BigNum other) => unit == other.unit && tempValue == other.tempValue;

    public override readonly bool Equals(object? obj) => obj is BigNum other && Equals(other);

    public override readonly int GetHashCode() => HashCode.Combine(tempValue, unit);

    /// <summary>The mantissa as it counts beside an amount of the same or a larger unit.</summary>
    private readonly double In(int largerUnit) =>
        (largerUnit - unit) switch
        {
            0 => tempValue,
            1 => tempValue / Step,
            2 => tempValue / (Step * Step),
            _ => 0,
        };

    public static explicit operator BigNum(int value) => new(value);

    public static BigNum operator +(BigNum a, BigNum b)
    {
        int unit = Math.Max(a.unit, b.unit);
        return new BigNum(a.In(unit) + b.In(unit), unit);
    }

    /// <summary>The larger minus the smaller: 3 − 5 is 2. Compare first.</summary>
    public static BigNum operator -(BigNum a, BigNum b)
    {
        (BigNum larger, BigNum smaller) = a > b ? (a, b) : (b, a);
        return new BigNum(larger.tempValue - smaller.In(larger.unit), larger.unit);
    }

    public static float operator /(BigNum a, BigNum b)
    {
        if (Math.Abs(a.unit - b.unit) > 1)
            return a.unit > b.unit ? float.MaxValue : 0;
        int unit = Math.Max(a.unit, b.unit);
        return (float)(a.In(unit) / b.In(unit));
    }

    public static BigNum operator +(BigNum a, float f) => a + new BigNum(f, 0);

    public static BigNum operator -(BigNum a, float f) => a - new BigNum(f, 0);

    public static BigNum operator *(BigNum a, float f) => a * (double)f;

    public static BigNum operator *(BigNum a, double d) => new(a.tempValue * d, a.unit);

    public static BigNum operator /(BigNum a, float f) => a / (double)f;

    public static BigNum operator /(BigNum a, double d) => new(a.tempValue / d, a.unit);

    public static bool operator ==(BigNum a, BigNum b) => a.Equals(b);

    public static bool operator !=(BigNum a, BigNum b) => !a.Equals(b);

    public static bool operator >(BigNum a, BigNum b) => a.unit == b.unit ? a.tempValue > b.tempValue : a.unit > b.unit;

    public static bool operator <(BigNum a, BigNum b) => b > a;

    public static bool operator >=(BigNum a, BigNum b) => !(b > a);

    public static bool operator <=(BigNum a, BigNum b) => !(a > b);
}
