namespace Marivos;

/// <summary>The totals of the last voyages, oldest first. A click on a bar tells its sum.</summary>
public sealed class BarChartView : Box
{
    public const float MaxY = 314;

    private const float GrowSeconds = 0.8f;

    private List<int> earningList = [];
    private bool _ready;

    /// <summary>Each stands on its foot, as does its column, which takes the click: so a bar of no height can be asked too.</summary>
    public required IReadOnlyList<Plate> Bars { get; init; }
    public required IReadOnlyList<Button> Columns { get; init; }
    public required IReadOnlyList<Label> sailingCountTexts { get; init; }
    public required Label sailingCountText_New { get; init; }
    public required Box TipMoney { get; init; }
    public required Amount coinText { get; init; }
    public required Box selectBg { get; init; }
    public required Box ScaleCon { get; init; }
    public required Label ScaleTextMax { get; init; }

    /// <summary>How far a bar reaches below the base line, where its round foot is cut off.</summary>
    public required float Sunk { get; init; }

    /// <summary>Rounded up to two digits, and at least to tens.</summary>
    public static long ScaleMaximum(int maxValue)
    {
        long step = 10;
        while (maxValue >= step * 100)
            step *= 10;
        return (maxValue + step - 1) / step * step;
    }

    public void Init()
    {
        (earningList, int maxValue) = Get<SettleManager>().GetSettleChartData();
        earningList = [.. earningList.TakeLast(Bars.Count)];
        int now = earningList.Count - 1;
        int voyages = Get<MarivosSaveModel>().SailingSaveData.CompleteSailCount;
        _ready = false;
        ScaleCon.Active = true;
        ScaleTextMax.Text = $"{ScaleMaximum(maxValue)}";
        TipMoney.Active = selectBg.Active = sailingCountText_New.Active = now >= 0;
        for (int i = 0; i < Bars.Count; i++)
        {
            Columns[i].Active = i <= now;
            sailingCountTexts[i].Active = i < now;
            sailingCountTexts[i].Text = $"{voyages - now + i}";
        }
        if (now < 0)
            return;
        for (int i = 0; i <= now; i++)
            Raise(i, maxValue > 0 ? MaxY * earningList[i] / maxValue : 0);
        sailingCountText_New.X = sailingCountTexts[now].X;
        this.ToiL(
            0,
            earningList[now],
            GrowSeconds,
            (coins, last) =>
            {
                Select(now, coins);
                _ready = last;
            },
            Ease.InOutQuad
        );
        Select(now, 0);
    }

    public void BarOnClick(int index)
    {
        if (_ready)
            Select(index, earningList[index]);
    }

    private void Raise(int index, float height)
    {
        Plate bar = Bars[index];
        bar.Height = Sunk;
        Animate().Append(GrowSeconds, share => bar.Height = Sunk + height * share, Ease.InOutQuad);
        Columns[index].RemoveAllListeners();
        Columns[index].OnClick(() => BarOnClick(index));
    }

    private void Select(int index, int coins)
    {
        for (int i = 0; i < Bars.Count; i++)
            Bars[i].Tone = i == index ? Theme.Yellow : Theme.Blue;
        Button column = Columns[index];
        selectBg.X = column.X;
        TipMoney.Place = column.Place + new Vector2(0, Bars.Max(bar => bar.Height) - Sunk); // above the neighbours, which it would cover
        coinText.Text = $"{coins}";
    }
}
