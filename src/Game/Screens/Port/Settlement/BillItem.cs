/*
 * Fills the bill of a voyage and plays its entrance. InitTotalRecords has to come first: it writes
 * the sums, decides which rows are active and keeps the total, from which Reveal then computes the
 * running number. Reveal holds no time of its own, so the caller drives it with a share; without
 * it the bill simply stands complete.
 */
namespace Marivos;

/// <summary>A line of a bill.</summary>
public sealed class BillRow : Box
{
    public required Label Title { get; init; }
    public required Amount Sum { get; init; }
}

/// <summary>The total of a voyage and what it is made of.</summary>
public sealed partial class BillItem : Box
{
    private int _total;

    public required Label title { get; init; }
    public required Amount totalRevenueNum { get; init; }

    /// <summary>Tells that these coins came in during the voyage.</summary>
    public required Label totalRevenueTMP { get; init; }
    public required BillRow revenue { get; init; }
    public required BillRow housingRevenue { get; init; }
    public required BillRow savingGift { get; init; }
    public required BillRow compare { get; init; }
    public required BillRow service { get; init; }
    public required Icon serviceIcon { get; init; }
    public Colour upColor { get; init; } = Theme.Good;
    public Colour downColor { get; init; } = Theme.Bad;

    public static string Coins(long amount) => new BigNum(amount, 0).ToString();

    public void InitTotalRecords(SettleDisplayData data)
    {
        _total = data.TotalEarning;
        title.Key = R.Strings.Settlement_des_total;
        totalRevenueNum.Active = totalRevenueTMP.Active = true;
        service.Active = false;
        totalRevenueNum.Text = Coins(_total);
        revenue.Title.Key = R.Strings.Settlement_des_basicincome;
        revenue.Sum.Text = Coins(data.ConsumeEarning);
        // Rows for rent, diamonds and the comparison appear only where there is something to tell;
        // a first voyage has nothing to be compared with.
        housingRevenue.Active = data.RentEarning > 0;
        housingRevenue.Sum.Text = Coins(data.RentEarning);
        savingGift.Active = GiftManager.I.SavingGiftDiamond > 0;
        savingGift.Sum.Show("diamond", $"{GiftManager.I.SavingGiftDiamond}");
        compare.Active = !data.IsFirst;
        Compare(data.CompareCoin, data.DifferCoin);
    }

    /// <summary>From 0 to 1 the lines come in one after the other, while the total counts up.</summary>
    public void Reveal(float share)
    {
        // The product is made in double because a float holds whole numbers exactly only up to
        // 16,777,216; so a share of 1 gives precisely the total.
        totalRevenueNum.Text = Coins((long)(_total * (double)share));
        ReadOnlySpan<BillRow> rows = [revenue, housingRevenue, compare, savingGift];
        for (int i = 0; i < rows.Length; i++)
        {
            // Each of the four rows gets a quarter of the run. At a share of 0.375 the product is
            // 1.5: the first row is full, the second half visible, the others still at 0. A hidden
            // row keeps its quarter, so its turn passes as a pause.
            rows[i].Alpha = Math.Clamp(share * rows.Length - i, 0, 1);
            rows[i].Scale = float.Lerp(0.85f, 1, Ease.OutBack(rows[i].Alpha));
        }
    }

    private void Compare(SettleConsumeCompare trend, BigNum difference)
    {
        // Only a decrease takes downColor; an unchanged result gets upColor too, but no sign.
        compare.Sum.Label.Tint = compare.Sum.Icon.SignColour = trend == SettleConsumeCompare.Decrease ? downColor : upColor;
        compare.Sum.Show(
            trend switch
            {
                SettleConsumeCompare.Increase => "sign/more",
                SettleConsumeCompare.Decrease => "sign/less",
                _ => null,
            },
            difference.ToString()
        );
    }
}
