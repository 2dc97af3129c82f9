namespace Marivos;

/// <summary>What follows the digits of an amount: k, m, b, t, then aa to zz.</summary>
public sealed class BigNumUnit
{
    private const string Letters = "abcdefghijklmnopqrstuvwxyz";

    private readonly string[] units = ["", "k", "m", "b", "t", .. from first in Letters from second in Letters select $"{first}{second}"];

    private BigNumUnit() { }

    public static BigNumUnit I { get; } = new();

    public string Item(int index) => units[Math.Min(index, units.Length - 1)];
}

public static class Extend
{
    public static BigNum ToBigNum(this int value) => new(value);

    public static float ToPercent(this float value) => (float)Math.Round(value * 100, 2);

    /// <summary>A sum that stops at the ends of the range instead of wrapping round.</summary>
    public static int Plus(this int value, int amount) => (int)Math.Clamp((long)value + amount, int.MinValue, int.MaxValue);
}
