namespace Marivos;

// What events pay. All of it grows with the ship's level.
public sealed partial class EventManager
{
    private MarivosLvInfo Level => Ship.CurLvInfo()!;

    /// <summary>To the nearest whole number that a purse can take.</summary>
    public static int Whole(double amount) => (int)Math.Clamp(Math.Round(amount), 0, int.MaxValue);

    public int GetEventCoinReward(EventControlDetail detail, float miltply) =>
        Whole(MathF.Floor(Factor(detail.CoinReward[0], detail.CoinReward[1]) * Level.BasicReward * miltply));

    public int GetEventCoinReward(float coin) => Whole(MathF.Floor(Level.BasicReward * coin));

    /// <summary>A fraction that rounding drops is the chance of one more.</summary>
    public int GetCertificateReward(EventControlDetail detail)
    {
        float exact = Factor(detail.CertificateReward[0], detail.CertificateReward[1]) * Level.Certificate;
        int whole = Whole(exact);
        double tenths = Math.Round(Math.Round(exact - (double)whole, 1) * 10);
        return RandomSource.Between(1, 10) <= tenths ? whole.Plus(1) : whole;
    }

    public int GetVisitorTipReward(Visitor visitor, EventControlDetail detail) =>
        Whole(Factor(detail.CoinReward[0], detail.CoinReward[1]) * (visitor.Config.AdditionalBenefits * Level.BasicReward));

    private float Factor(float least, float most) => RandomSource.Between(least, most + 0.1f);
}
