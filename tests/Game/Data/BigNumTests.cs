/*
 * Pins down the arithmetic, display, parsing and JSON form of BigNum, a mantissa with a unit in
 * which each unit stands for a factor of 1000, and the order in which ObjPool hands things out.
 * Most cases compare mantissa and unit separately through Parts, so that 1000 of one unit is told
 * apart from 1 of the next.
 */
using System.Globalization;

namespace Marivos.Tests;

public sealed class BigNumTests
{
    private static (double, int) Parts(BigNum amount) => (amount.TempValue, amount.Unit);

    /// <summary>
    /// 901 is 0.000901 at unit 2, hence 1.500901. Differences are absolute: 999 and 1001 give 2. A
    /// negative int converts to zero, so -4 and 7 give 7 both ways.
    /// </summary>
    [Theory]
    [InlineData(1_500_000, 901, 1.500901, 2, 1.499099, 2)]
    [InlineData(1_500_000, 1000, 1.501, 2, 1.499, 2)]
    [InlineData(3, 5, 8, 0, 2, 0)]
    [InlineData(5, 5, 10, 0, 0, 0)]
    [InlineData(999, 1001, 2, 1, 2, 0)]
    [InlineData(-4, 7, 7, 0, 7, 0)]
    public void Sums_and_differences_line_up_their_units(int a, int b, double sum, int sumUnit, double difference, int differenceUnit)
    {
        Assert.Equal((sum, sumUnit), Parts((BigNum)a + (BigNum)b));
        Assert.Equal((difference, differenceUnit), Parts((BigNum)a - (BigNum)b));
    }

    /// <summary>
    /// Rounding does not move the unit, so 999.6k shows as 1000k. Letters begin at unit 5 with aa
    /// and the first letter advances every 26 units, so 31 is ba; zz is reached at 680 and stays
    /// for anything above, such as 900.
    /// </summary>
    [Theory]
    [InlineData(5.678, 1, "5.68k")]
    [InlineData(56.78, 1, "56.8k")]
    [InlineData(567.8, 1, "568k")]
    [InlineData(999.6, 1, "1000k")]
    [InlineData(0.5, 0, "0.5")]
    [InlineData(0, 3, "0")]
    [InlineData(1, 5, "1aa")]
    [InlineData(1, 31, "1ba")]
    [InlineData(2, 900, "2zz")]
    public void Shows_three_digits_and_its_unit(double mantissa, int unit, string text) =>
        Assert.Equal(text.Replace(".", CultureInfo.CurrentCulture.NumberFormat.NumberDecimalSeparator), $"{new BigNum(mantissa, unit)}");

    /// <summary>
    /// Digits past the third decimal are cut, not rounded: 1234567 becomes 1.234 at unit 2. Null
    /// reads as zero.
    /// </summary>
    [Theory]
    [InlineData(null, 0, 0)]
    [InlineData("999", 999, 0)]
    [InlineData("12345", 12.345, 1)]
    [InlineData("123456", 123.456, 1)]
    [InlineData("1234567", 1.234, 2)]
    public void Reads_digits(string? digits, double mantissa, int unit) => Assert.Equal((mantissa, unit), Parts(new BigNum(digits)));

    [Fact]
    public void Scales_compares_and_divides()
    {
        // 0.5 at unit 1 is brought down to 500 at unit 0.
        Assert.Equal((500, 0), Parts(new BigNum(2, 1) / 4f));
        Assert.Equal(BigNum.Zero, new BigNum(2, 1) * -2f);
        Assert.True(new BigNum(1, 2) > new BigNum(999, 1) && new BigNum(5, 1) != new BigNum(5, 2) && (BigNum)5 >= (BigNum)5);
        // A quotient saturates by unit gap: two units up gives float.MaxValue, two down gives 0,
        // and one up is computed, 4 / 2 * 1000 = 2000.
        Assert.Equal(float.MaxValue, new BigNum(4, 7) / new BigNum(2, 5));
        Assert.Equal(0, new BigNum(2, 5) / new BigNum(4, 7));
        Assert.Equal(2000, new BigNum(4, 6) / new BigNum(2, 5));
        Assert.Equal(5500, new BigNum(5.5, 2).ToKilo());
        Assert.True(float.IsFinite(new BigNum(1, 200).ToKilo()));
    }

    [Fact]
    public void Only_the_clamped_conversion_takes_a_fortune()
    {
        // 3 at unit 3 is 3,000,000,000, above int.MaxValue, so the plain conversion throws while
        // the clamped one stops at the maximum.
        Assert.Throws<OverflowException>(() => new BigNum(3, 3).ToInt32());
        Assert.Equal(int.MaxValue, new BigNum(3, 300).ToInt32Clamped());
    }

    [Fact]
    public void A_balance_rounded_up_to_a_thousand_keeps_its_worth_when_read_back()
    {
        // Writing rounds the mantissa up to 1000 without raising the unit, so reading must accept
        // 1000 as it stands.
        string text = JsonUtils.ToJson(new BigNum(999.9999996, 2));
        Assert.Equal("""{"TempValue":1000,"Unit":2}""", text);
        Assert.Equal((1000, 2), Parts(JsonUtils.ToObject<BigNum>(text)));
        // Members may come in either order, and an unknown one is skipped with its nested content.
        Assert.Equal((7, 3), Parts(JsonUtils.ToObject<BigNum>("""{"Unit":3,"Later":{"a":[1]},"TempValue":7}""")));
    }

    [Fact]
    public void A_pool_hands_out_its_oldest_thing_and_makes_one_when_empty()
    {
        var pool = new ObjPool<string>(() => "new");
        pool.Push("a");
        pool.Push("b");
        Assert.Equal(["a", "b", "new"], [pool.Pop(), pool.Pop(), pool.Pop()]);
        pool.Push("c");
        pool.Dispose();
        // A disposed pool is empty but still makes new things on demand.
        Assert.Equal((0, "new"), (pool.Count(), pool.Pop()));
    }
}
