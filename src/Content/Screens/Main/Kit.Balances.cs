namespace Marivos.Content;

// Parts of the main screen that other screens show too. They follow the saved game once their Init is called.
public sealed partial class Kit
{
    /// <summary>The line at the top in which balances stand, so that goods fly to the same spot on every screen.</summary>
    public Kit Balances(float right) => In(BalanceLine(right));

    /// <summary>The row itself, for a screen that moves or hides its balances.</summary>
    public Line BalanceLine(float? right = null) =>
        At(Side.TopRight).Line(right ?? Width - Measures.Edge, Measures.TopLine, 40, from: Side.Right);

    public MoneyBtn MoneyBtn() => Purse(200, "coin", view => new MoneyBtn { View = view, Name = "moneyBtn" });

    public DiamondBtn DiamondBtn() => Purse(172, "diamond", view => new DiamondBtn { View = view, Name = "diamondBtn" });

    public EmpBtn EmpBtn() => Purse(160, "certificate", view => new EmpBtn { View = view, Name = "empBtn" });

    public InvestBtnCon InvestBtnCon() => Purse(172, "invest", view => new InvestBtnCon { View = view, Name = "investBtnCon" });

    public FuelOilBtn FuelOilBtn(float x = 0, float width = 327)
    {
        Box group = Group(new Rect(x, Measures.TopLine - BalanceHeight / 2, width, BalanceHeight));
        return Become(group, new FuelOilBtn { View = In(group).Oil(x, Measures.TopLine, width, plus: false), Name = "fuelOilBtn" });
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

    private T Purse<T>(float width, string icon, Func<Counter, T> make)
        where T : Box
    {
        Box group = Group(new Rect(0, 0, width, BalanceHeight));
        return Become(group, make(In(group).Counter(0, BalanceHeight / 2, width, icon, "", plus: false)));
    }
}
