namespace Marivos;

public enum SettleConsumeCompare
{
    Increase,
    Same,
    Decrease,
}

/// <summary>The bill of a voyage, beside the one that the player saw before.</summary>
public sealed class SettleDisplayData
{
    public int TotalEarning { get; set; }
    public int ConsumeEarning { get; set; }
    public int RentEarning { get; set; }

    /// <summary>There is no voyage before it to compare with.</summary>
    public bool IsFirst { get; set; }
    public SettleConsumeCompare CompareCoin { get; set; }
    public BigNum DifferCoin { get; set; }
}

public readonly record struct SettleChartData(List<int> TotalEarningHistoryList, int MaxValue);

/// <summary>Keeps the books of the voyages. The coins themselves were paid on the way.</summary>
public sealed class SettleManager : AbstractExecutor
{
    private const int VoyagesKept = 5;

    private readonly SettleDisplayData _display = new();

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private SettleSaveData Bill => Save.SettleSaveData;

    public void AtPortSettle()
    {
        Bill.ConsumeEarning = Save.SailingSaveData.ConsumeEarning;
        Bill.RentEarning = Save.SailingSaveData.RentEarning;
        Bill.TotalEarning = Bill.ConsumeEarning.Plus(Bill.RentEarning);
        Bill.TotalEarningHistoryList = [.. Bill.TotalEarningHistoryList.Append(Bill.TotalEarning).TakeLast(VoyagesKept)];
        Bill.TotalEarningHighRecord = Math.Max(Bill.TotalEarningHighRecord, Bill.TotalEarning);
        Save.SaveSettleData();
        GiftManager.I.SavingGiftAddDiamond(Save.SailingSaveData.OilCost);
    }

    /// <summary>Ask once for each showing: the total is then the one to compare with.</summary>
    public SettleDisplayData GetDisplayData()
    {
        long change = (long)Bill.TotalEarning - Bill.PreEarning;
        _display.TotalEarning = Bill.TotalEarning;
        _display.ConsumeEarning = Bill.ConsumeEarning;
        _display.RentEarning = Bill.RentEarning;
        _display.IsFirst = Bill.TotalEarningHistoryList.Count < 2;
        _display.DifferCoin = new BigNum(Math.Abs(change), 0);
        _display.CompareCoin = change switch
        {
            > 0 => SettleConsumeCompare.Increase,
            < 0 => SettleConsumeCompare.Decrease,
            _ => SettleConsumeCompare.Same,
        };
        CurToPreData();
        return _display;
    }

    public SettleChartData GetSettleChartData() => new([.. Bill.TotalEarningHistoryList], Bill.TotalEarningHistoryList.Append(0).Max());

    /// <summary>A bill that is shown once more is compared with the voyage before it, not with itself.</summary>
    public void ForgetShowing() => Bill.PreEarning = Bill.TotalEarningHistoryList is [.., int before, _] ? before : 0;

    public void CurToPreData()
    {
        Bill.PreEarning = Bill.TotalEarning;
        Save.SaveSettleData();
    }
}
