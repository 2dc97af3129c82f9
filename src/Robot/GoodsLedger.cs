namespace Marivos;

/// <summary>
/// A second set of books for diamonds, certificates and port points. Like that of the coins it outlives a game, so one that
/// nobody booked, that was spent without being there, or that a restart loses or doubles is an error.
/// </summary>
public sealed class GoodsLedger
{
    /// <summary>Coins have books of their own, and oil comes by itself.</summary>
    public static readonly IReadOnlyList<Currency> Kept =
    [
        .. Currency.All.Where(currency => currency != Currency.Coin && currency != Currency.Oil),
    ];

    private readonly Dictionary<PropertyType, long> _balances = [];
    private readonly Dictionary<(PropertyType Type, string Source), long> _sums = [];

    /// <summary>As soon as the saved game has been read: what was won before is sometimes paid while the scene is built.</summary>
    public void Open(MarivosSaveModel save)
    {
        foreach (Currency currency in Kept)
        {
            _balances.TryAdd(currency.Property, Held(save, currency));
            Expect(currency.Property, Held(save, currency), "after a restart");
        }
        save.GoodsBooked += Book;
    }

    /// <summary>Before it quits.</summary>
    public void Close(MarivosSaveModel save)
    {
        foreach (Currency currency in Kept)
            Expect(currency.Property, Held(save, currency), "at the end");
    }

    public IEnumerable<string> Summary() => _balances.Select(held => $"{held.Key}: {held.Value:#,0} held; {Sources(held.Key)}");

    /// <summary>So much of each has gone until now.</summary>
    public Dictionary<PropertyType, long> Spent() => Kept.Select(currency => currency.Property).ToDictionary(type => type, SpentOf);

    private long SpentOf(PropertyType type) => _sums.Where(sum => sum.Key.Type == type && sum.Value < 0).Sum(sum => -sum.Value);

    private static int Held(MarivosSaveModel save, Currency currency) => currency.Balance(save).ToInt32Clamped();

    private string Sources(PropertyType type)
    {
        var largestFirst = _sums.Where(sum => sum.Key.Type == type).OrderByDescending(sum => sum.Value);
        return string.Join(", ", largestFirst.Select(sum => $"{sum.Value:+#,0;-#,0} {sum.Key.Source}"));
    }

    private void Book(GoodsBooking booking)
    {
        if (!_balances.ContainsKey(booking.Type))
            return;
        (PropertyType, string) source = (booking.Type, booking.Source);
        _sums[source] = _sums.GetValueOrDefault(source) + booking.Amount;
        _balances[booking.Type] += booking.Amount;
        if (_balances[booking.Type] < 0)
            Log.Error($"{booking.Source} has spent more of {booking.Type} than there was");
        Expect(booking.Type, booking.Balance, $"after a booking of {booking.Source}");
    }

    /// <summary>The books then go on from what was found, so that one fault is one error.</summary>
    private void Expect(PropertyType type, int found, string when)
    {
        if (found != _balances[type])
            Log.Error($"There are {found} of {type} {when}, the books say {_balances[type]}");
        _balances[type] = found;
    }
}
