/*
 * Keeps a balance of its own beside the purse in the save and logs an error where the two part.
 * Follow takes the opening sum, compares and subscribes Book, which then adds each booking to the
 * sum of its source. Compare can check again at any time after that.
 */
namespace Marivos;

/// <summary>A second set of books, in plain decimals. It outlives a game, so a coin that a restart loses or doubles is an error.</summary>
public sealed class CoinLedger
{
    private readonly SortedDictionary<string, decimal> _sums = [];
    private decimal? _opening;
    private decimal _balance, _rounded;

    /// <summary>What came from each source, and below zero what went.</summary>
    public IReadOnlyDictionary<string, decimal> Sums => _sums;

    /// <summary>
    /// Equals _balance after each booking, because what a booking's amount does not explain goes
    /// into _rounded.
    /// </summary>
    public decimal Total => (_opening ?? 0) + _sums.Values.Sum() + _rounded;

    /// <summary>
    /// Call it once for each save object; a second subscription would book each change twice. Only
    /// the first call sets the opening sum.
    /// </summary>
    public void Follow(MarivosSaveModel save)
    {
        if (_opening == null)
            _opening = _balance = Exact(save.GetCoin());
        Compare(save, "after a restart");
        save.CoinBooked += Book;
    }

    public void Compare(MarivosSaveModel save, string when)
    {
        if (Exact(save.GetCoin()) != _balance)
            Log.Error($"The purse holds {Exact(save.GetCoin())} coins {when}, the books say {_balance}");
    }

    public IEnumerable<string> Summary() =>
    [
        .. _sums.OrderByDescending(sum => sum.Value).Select(sum => $"{sum.Value,16:+#,0.###;-#,0.###}  {sum.Key}"),
        $"coins: {_opening:#,0.###} at first, {_sums.Values.Sum():+#,0.###;-#,0.###} booked, {_rounded:+0.###;-0.###;0} rounded, " +
        $"{_balance:#,0.###} in the purse",
    ];

    /// <summary>
    /// The cast throws an OverflowException for NaN and for sums beyond the range of decimal, about
    /// 7.9e28.
    /// </summary>
    private static decimal Exact(BigNum coins) => (decimal)coins.ToDouble();

    private void Book(CoinBooking booking)
    {
        decimal amount = Exact(booking.Amount) * (booking.Change == PropertyChange.Reduce ? -1 : 1);
        // With 100 in the books and 50 added, a purse of 150.4 is off by 0.4, which passes as
        // rounding; one of 152 is off by 2 and is logged. Either way the books take over the
        // purse's balance, so the same gap is not reported again.
        decimal off = Exact(booking.Balance) - (_balance + amount);
        if (Math.Abs(off) >= 1)
            Log.Error($"A booking of {booking.Source} does not add up", new ArithmeticException($"{_balance} + {amount} is off by {off}"));
        _sums[booking.Source] = _sums.GetValueOrDefault(booking.Source) + amount;
        (_balance, _rounded) = (Exact(booking.Balance), _rounded + off);
    }
}
