namespace Marivos.Content;

// Parts of the main screen that other screens show too. They follow the saved game once their Init is called.
public sealed partial class Kit
{
    /// <summary>By so much a balance is wider if it has a plus.</summary>
    public const float RoomForPlus = 28;

    /// <summary>The line at the top in which balances stand, so that goods fly to the same spot on every screen.</summary>
    public Kit Balances(float right) => In(BalanceLine(right));

    /// <summary>The row itself, for a screen that moves or hides its balances.</summary>
    public Line BalanceLine(float? right = null) =>
        At(Side.TopRight).Line(right ?? Width - Measures.Edge, Measures.TopLine, 40, from: Side.Right);

    /// <param name="shelf">In the shop, to which a tap leads.</param>
    public MoneyBtn MoneyBtn(bool plus = false, GoodsType shelf = GoodsType.coin) =>
        Purse(200, Currency.Coin, plus, (view, link) => new MoneyBtn { View = view, Link = link }, shelf).Named("moneyBtn");

    public DiamondBtn DiamondBtn(bool plus = false) =>
        Purse(172, Currency.Diamond, plus, (view, link) => new DiamondBtn { View = view, Link = link }).Named("diamondBtn");

    /// <summary>It leads to the diamonds, with which certificates are bought; their own shelf is in sight below those.</summary>
    public EmpBtn EmpBtn() =>
        Purse(160, Currency.Certificate, false, (view, link) => new EmpBtn { View = view, Link = link }, GoodsType.diamond).Named("empBtn");

    public InvestBtnCon InvestBtnCon() =>
        Purse(172, Currency.PortPoint, false, (view, link) => new InvestBtnCon { View = view, Link = link }).Named("investBtnCon");

    public FuelOilBtn FuelOilBtn(float x = 0, float width = 327, bool plus = false)
    {
        Box group = Group(new Rect(x, Measures.TopLine - BalanceHeight / 2, width, BalanceHeight));
        OilGauge view = In(group).Oil(x, Measures.TopLine, width, plus);
        return Become(
            group,
            new FuelOilBtn
            {
                View = view,
                oilBtn = In(group).ShopLink(view, GoodsType.Oil),
                Name = "fuelOilBtn",
            }
        );
    }

    public ExpView ExpView()
    {
        Box group = Group(new Rect(24, 10, 340, 110));
        return Become(group, new ExpView { View = In(group).Level(null, "$Diy_des_max"), Name = "expView" });
    }

    public GamePauseView GamePauseView(float cx, float cy)
    {
        Box group = Group(Rect.Disc(cx, cy, 0));
        return Become(group, new GamePauseView { Label = In(group).TimeLeft(cx, cy, "$Main_title_timestop").Label });
    }

    /// <param name="shelf">To which a tap leads; that of the currency itself unless told.</param>
    private T Purse<T>(float width, Currency currency, bool plus, Func<Counter, ShopLink, T> make, GoodsType? shelf = null)
        where T : CurrencyCounter
    {
        Box group = Group(new Rect(0, 0, plus ? width + RoomForPlus : width, BalanceHeight));
        Counter view = In(group).Counter(0, BalanceHeight / 2, this[group].Width, currency.Look.Icon, "", plus);
        return Become(group, make(view, In(group).ShopLink(view, shelf ?? currency.Goods)));
    }

    private ShopLink ShopLink(Box balance, GoodsType goods) =>
        Put(
            new ShopLink
            {
                Name = $"{goods}Link",
                Face = balance,
                Goods = goods,
                TapMargin = 10,
            },
            this[balance]
        );
}
