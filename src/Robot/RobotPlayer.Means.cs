namespace Marivos;

// What it saves up for, and so what it can spare: coins and certificates for the open missions, diamonds for its next wish.
public sealed partial class RobotPlayer
{
    /// <summary>What costs less than this share of the sum that it saves for is bought on the way.</summary>
    private const decimal SmallChange = 0.05m;

    /// <summary>With more than that, and nothing left that lasts, it treats itself to full steam.</summary>
    private const int ManyDiamonds = 250;

    private bool IsRich => Save.GetDiamond() > ManyDiamonds && !WishPrices().Any();

    private bool CanSpare(PayType payType, int price) =>
        payType switch
        {
            PayType.Money => price <= SpareCoins(),
            PayType.Diamond => price <= SpareDiamonds(),
            PayType.EmployeeCertificate => price <= SpareCertificates(),
            _ => false,
        };

    /// <summary>A careless player saves up for nothing.</summary>
    private IReadOnlyList<MissionItemInfo> Goals => Whims == null ? Missions() : [];

    private decimal SpareCoins()
    {
        decimal coins = (decimal)Save.GetCoin().ToDouble();
        int dearest = Goals.Select(CoinsFor).DefaultIfEmpty().Max();
        return Math.Max(coins - dearest, Math.Min(coins, dearest * SmallChange));
    }

    /// <summary>For its next step.</summary>
    private int CoinsFor(MissionItemInfo mission)
    {
        if (NeedsEngineer(mission))
            return NextWork(mission.MissionConfig.BId)?.CoinCost ?? 0;
        return TrainingsLeft(mission).FirstOrDefault() is { PayType: PayType.Money } training ? training.Cost : 0;
    }

    private int SpareCertificates() =>
        Save.GetEmployeeCertificate()
        - Goals.SelectMany(TrainingsLeft).Where(step => step.PayType == PayType.EmployeeCertificate).Sum(step => step.Cost);

    private int SpareDiamonds() => Save.GetDiamond() - WishPrices().DefaultIfEmpty().Min();

    /// <summary>Of the things that last, which it buys as soon as it can pay them.</summary>
    private IEnumerable<int> WishPrices()
    {
        if (Whims != null)
            return [];
        IEnumerable<int> managers = Assets
            .LobbyManagerConfigDic.Values.Where(desk => desk.Level <= Save.GetLv())
            .Where(desk => _robot.Get<LobbyManager>().GetLobbyMgrSaveData(desk.Id).State != LobbyMgrState.Owned)
            .Select(desk => desk.Price);
        return managers.Concat(Assets.StoreOffers.Keys.Where(IsWish).Select(Counter.PriceOf));
    }

    private bool IsWish(string productId)
    {
        bool lasts = Counter.GetProductData(productId)?.Family is EngineerFamily or AssistantFamily or PassCardFamily;
        bool isFirstLivery = productId == FavouriteLivery && !Save.MarivosSkinSaveData.HadBuySkin();
        return (lasts || isFirstLivery) && Counter.WhyNot(productId) == null;
    }
}
