namespace Marivos;

/// <summary>How far a game has come, and what lies in its purse.</summary>
public sealed class GameStatus
{
    /// <summary>All currencies but the coins.</summary>
    public static readonly IReadOnlyList<Currency> Counted = [.. GoodsLedger.Kept, Currency.Oil];

    public GameStatus(MarivosSaveModel save)
