using System.Globalization;

namespace Marivos;

/// <summary>The values of one count, or the numbers of one kind of thing, that are milestones. Each has a token of its own.</summary>
public sealed class TokenTiers(string prefix, IReadOnlyList<int> values)
{
    public const int TokenLength = 6;

    public IEnumerable<string> All => values.Select(value => Spell(prefix, value));

    public static TokenTiers Among<T>(string prefix, params T[] kinds)
        where T : struct, Enum => new(prefix, [.. kinds.Select(kind => Convert.ToInt32(kind, CultureInfo.InvariantCulture))]);

    /// <summary>That of the highest tier which an amount has reached, where the tiers are thousandths.</summary>
    public string? ReachedBy(double amount) => Of(values.LastOrDefault(thousandths => amount >= thousandths / 1000d));

    /// <summary>None for a value between the tiers.</summary>
    public string? Of(int value) => values.Contains(value) ? Spell(prefix, value) : null;

    /// <summary>The prefix, then as many of the last digits as fit.</summary>
    public static string Spell(string prefix, int value) =>
        prefix + value.ToString("D6", CultureInfo.InvariantCulture)[^(TokenLength - prefix.Length)..];
}

/// <summary>What one kind of event at sea reports: the plain take, the take after a sponsor break, and the showing of the reward.</summary>
public sealed record EventTokens(string Taken, IReadOnlyList<string> Watched, string? Shown);
