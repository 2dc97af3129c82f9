namespace Marivos;

/// <summary>A second set of books, in plain decimals. It outlives a game, so a coin that a restart loses or doubles is an error.</summary>
public sealed class CoinLedger
{
    private const decimal Million = 1_000_000;
    private const decimal Billion = 1_000_000_000;

    private readonly SortedDictionary<string, decimal> _sums = [];
    private decimal? _opening;
    private decimal _balance;
    private decimal _rounded;
    private decimal _uncollected;
    private int _unclaimed;

    /// <summary>What came from each source, and below zero what went.</summary>
    public IReadOnlyDictionary<string, decimal> Sums => _sums;

    public decimal Total => (_opening ?? 0) + _sums.Values.Sum() + _rounded;

    /// <summary>When a game has loaded.</summary>
    public void Open(MarivosSaveModel save)
    {
        if (_opening == null)
        {
            _opening = Exact(save.GetCoin());
            _balance = Exact(save.GetCoin());
            _uncollected = Uncollected(save);
        }
        if (_unclaimed > 0) // paid by the start, before anybody could listen
            Book(new CoinBooking(PropertyChange.Add, new BigNum(_unclaimed), nameof(AddPropertyType.Offline_claim), save.GetCoin()));
        Expect(_balance, Exact(save.GetCoin()), "in the purse after a restart");
        Expect(_uncollected, Uncollected(save), "in tills and safes after a restart");
        save.CoinBooked += Book;
    }

    /// <summary>Before it quits.</summary>
    public void Close(MarivosSaveModel save)
    {
        Expect(_balance, Exact(save.GetCoin()), "in the purse at the end");
        _unclaimed = save.SailingSaveData.UnclaimedCoins;
        _uncollected = Uncollected(save);
    }

    public IEnumerable<string> Summary() =>
        [
            .. _sums.OrderByDescending(sum => sum.Value).Select(sum => $"{sum.Value, 16:+#,0.###;-#,0.###}  {sum.Key}"),
            $"coins: {_opening:#,0.###} at first, {_sums.Values.Sum():+#,0.###;-#,0.###} booked, {_rounded:+0.###;-0.###;0} rounded, "
                + $"{_balance:#,0.###} in the purse",
        ];

    private static decimal Exact(BigNum coins) => (decimal)coins.ToDouble();

    private static decimal Uncollected(MarivosSaveModel save) =>
        save.ThisScope.Get<BuildingManager>().GetAllBuildings().Sum(room => Exact(room.Data.StoreCoin))
        + save.LobbyMgrListData.LobbyMgrDic.Values.Sum(desk => Exact(desk.StorageCash));

    private static void Expect(decimal booked, decimal found, string where)
    {
        if (found != booked)
            Log.Error($"There are {found} coins {where}, the books say {booked}");
    }

    private void Book(CoinBooking booking)
    {
        decimal amount = Exact(booking.Amount) * (booking.Change == PropertyChange.Reduce ? -1 : 1);
        decimal off = Exact(booking.Balance) - (_balance + amount);
        decimal fullest = Math.Max(_balance, Exact(booking.Balance));
        decimal lost = fullest < Billion ? 1 : fullest / Million; // a purse keeps six decimals of its unit
        if (Math.Abs(off) >= lost)
            Log.Error($"A booking of {booking.Source} does not add up", new ArithmeticException($"{_balance} + {amount} is off by {off}"));
        _sums[booking.Source] = _sums.GetValueOrDefault(booking.Source) + amount;
        _balance = Exact(booking.Balance);
        _rounded = _rounded + off;
    }
}
