using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>What to do when a price can't be paid.</summary>
public static class ShortageTemplates
{
    private static readonly Rect Card = new(770, 352, 380, 584);
    private static readonly Rect View = new(798, 380, 324, 290);
    private static readonly Rect Foot = new(808, 790, 304, 104);

    [Template(Label = "UIPanels_Marivos")]
    public static AllNotEnoughPanel AllNotEnoughPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button mask = k.Dim(0.72f);
        Box row = k.Group(Card);
        Kit top = k.Balances(k.Width - Measures.BalancesEdge);
        return new AllNotEnoughPanel
        {
            Children = [k.Root],
            tmpBtn = mask,
            ItemContent = row,
            closeBtn = Close(k),
            Title = Title(k, ""),
            fuelOilBtn = top.FuelOilBtn(),
            InvestBtnCon = top.InvestBtnCon(),
            empBtn = top.EmpBtn(),
            diamondBtn = top.DiamondBtn(),
            moneyBtn = top.MoneyBtn(),
            _enoughStartItem = WheelCard(k.In(row)),
            payItems = [PayCard(k.In(row), "firstOffer"), PayCard(k.In(row), "secondOffer")],
        };
    }

    [Template(Label = "UIPanels_Marivos")]
    public static NotEnoughDiamondPanel NotEnoughDiamondPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button mask = k.Dim(0.8f);
        Box row = k.Group(Card);
        Kit top = k.Balances(k.Width - Measures.BalancesEdge);
        return new NotEnoughDiamondPanel
        {
            Children = [k.Root],
            tmpBtn = mask,
            ItemContent = row,
            closeBtn = Close(k),
            Title = Title(k, "$Main_des_missingdiamonds"),
            fuelOilBtn = top.FuelOilBtn(),
            InvestBtnCon = top.InvestBtnCon(),
            empBtn = top.EmpBtn(),
            diamondBtn = top.DiamondBtn(),
            moneyBtn = top.MoneyBtn(),
            AdItem = PayCard(k.In(row), "AdItem"),
        };
    }

    private static SlabButton Close(Kit k) => k.At(Side.TopRight).Close(k.Width - 63, Measures.TopLine);

    private static Ribbon Title(Kit k, string text) => k.Ribbon(960, 232, text, Red, Measures.FeastTitle, 1400);

    private static AllNotEnoughItem PayCard(Kit k, string name)
    {
        Box group = k.Group(Card);
        Kit c = k.In(group);
        c.Panel(Card);
        Plate stage = c.Stage(View, Green);
        return k.Become(
            group,
            new AllNotEnoughItem
            {
                Name = name,
                Backdrop = stage,
                currencyImage = c.In(stage).Show(null, View.MidX, View.MidY + 4, 236).Bobs(),
                currencyNum = c.Sum("coin", "", Card.MidX, View.Bottom + 60, 46, maxWidth: 310),
                payBtn = c.Button(Foot, "$Advertisement_button_Get", Purple, "sign/film").Named("payBtn"),
                AdNum = c.Badge(Foot.Right - 34, Foot.Top + 2, "", Blue),
                offImage = c.Badge(Card.Left + 14, Card.Top + 8, "", Red, 30, Align.Left, 340),
            }
        );
    }

    private static AllNotEnoughStartItem WheelCard(Kit k)
    {
        Box group = k.Group(Card);
        Kit c = k.In(group);
        c.Panel(Card);
        c.In(c.Stage(View, Blue)).Show("wheel", View.MidX, View.MidY, 230).Bobs();
        c.Paragraph("$Staff_des_roulette", Rect.Around(Card.MidX, View.Bottom + 60, 312, 100), 28, Ink);
        return k.Become(
            group,
            new AllNotEnoughStartItem { setSailBtn = c.Button(Foot, "$Turntable_des_turntable", Blue).Named("wheelBtn") }
        );
    }
}
