namespace Marivos.Content;

public static class MainTemplates
{
    [Template(Label = "UIPanels_Marivos")]
    public static MainPanel MainPanel(Catalogue from)
    {
        var k = new Kit(from);
        return new MainPanel { moneyBtn = k.Balances(k.Width - Measures.Edge).MoneyBtn(), Children = [k.Root], CatchesTaps = false };
    }
}
