using System.Globalization;

namespace Marivos;

/// <summary>The values of one count, or the numbers of one kind of thing, that are milestones. Each has a token of its own.</summary>
public sealed class TokenTiers(string prefix, IReadOnlyList<int> values)
{
    public const int TokenLength = 6;

    public IEnumerable<string> All => values.Select(value => Spell(prefix, value));

    /// <summary>None for a value between the tiers.</summary>
    public string? Of(int value) => values.Contains(value) ? Spell(prefix, value) : null;

    /// <summary>The prefix, then as many of the last digits as fit.</summary>
    public static string Spell(string prefix, int value) =>
        prefix + value.ToString("D6", CultureInfo.InvariantCulture)[^(TokenLength - prefix.Length)..];
}
