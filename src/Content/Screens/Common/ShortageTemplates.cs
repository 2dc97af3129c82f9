/*
 * Builds two panels that offer a player who is short of something several ways to get it, as a row
 * of cards under the balances. PayCard makes a card with a purchase or an ad on it, Way one with a
 * picture, a few words and a button that leads elsewhere, and StartCard a special form of Way. The
 * cards are all drawn on the same rectangle, Card, and nothing here sets them apart: both panels
 * receive the row as ItemContent and have to spread it themselves.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>What to do when a price can't be paid.</summary>
public static class ShortageTemplates
{
    /// <summary>
    /// View and Foot are given in the same screen coordinates and lie inside Card, 28 and 38 from
    /// its sides. Whoever moves or resizes Card has to move those two with it.
    /// </summary>
    private static readonly Rect Card = new(770, 352, 380, 584);
    private static readonly Rect View = new(798, 380, 324, 290);
    private static readonly Rect Foot = new(808, 790, 304, 104);

    [Screen]
    public static AllNotEnoughPanel AllNotEnoughPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button mask = k.Dim(0.72f);
        Box row = k.Group(Card);
        Kit top = k.Balances(k.Width - Measures.BalancesEdge);
        // Made ahead of the initialiser because two members need it: the card itself and its
        // button, which is also goShopBtn. It is therefore the first child of the row, before the
        // start card and the two pay cards.
        ShortageCard shop = Way(k.In(row), "bags", Red, "$Advertisement_des_discount", "$Main_button_mall", "goShopBtn");
        return new AllNotEnoughPanel
        {
            ShopCard = shop,
            goShopBtn = shop.Go,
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
            _enoughStartItem = StartCard(k.In(row)),
            payItems = [PayCard(k.In(row), "firstOffer"), PayCard(k.In(row), "secondOffer")],
        };
    }

    [Screen]
    public static NotEnoughDiamondPanel NotEnoughDiamondPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button mask = k.Dim(0.8f);
        Box row = k.Group(Card);
        Kit top = k.Balances(k.Width - Measures.BalancesEdge);
        // Here the way to the shop is no card but a button of its own, at 954 to 1050, which
        // leaves 18 under the cards that end at 936.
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
            PigGift = Way(k.In(row), "piggy", Red, "", "$Hull_button_get", "PigGiftBtn"),
            PassGift = Way(k.In(row), "ticket", Purple, "$Gift_title_pass", "$Hull_button_get", "PassGiftBtn"),
            ProgressGift = Way(k.In(row), "chest", Yellow, "$Gift_title_sailing", "$Hull_button_get", "ProgressGiftBtn"),
            goShopBtn = k.Button(Rect.Around(960, 1002, 360, 96), "$Main_button_mall", Yellow, "bags")
                .Named("goShopBtn")
                .Enters(Entrance.Pop, 0.2f),
        };
    }

    private static SlabButton Close(Kit k) => k.At(Side.TopRight).Close(k.Width - 63, Measures.TopLine);

    private static Ribbon Title(Kit k, string text) => k.Ribbon(960, 232, text, Red, Measures.FeastTitle, 1400);

    /// <summary>
    /// Picture, sum and badges start empty, and the name tells the cards apart. The button is
    /// marked PaysAtOnce, unlike the offers in the gift dialogs.
    /// </summary>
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
                payBtn = c.Offer(Foot).With(button => button.PaysAtOnce = true),
                AdNum = c.Badge(Foot.Right - 34, Foot.Top + 2, "", Blue),
                offImage = c.Badge(Card.Left + 14, Card.Top + 8, "", Red, 30, Align.Left, 340).With(tag => tag.Add(new ZoomAnimation())),
            }
        );
    }

    /// <summary>
    /// Builds an ordinary card and lets it become the start item. The new object knows nothing of
    /// the parts already drawn, so picture, words and button have to be handed over one by one; a
    /// member added to ShortageCard that this item needs too must be copied here as well.
    /// </summary>
    private static AllNotEnoughStartItem StartCard(Kit k)
    {
        ShortageCard plain = Way(k, "wheel", Blue, "", "", "wheelBtn");
        return k.Become(
            plain,
            new AllNotEnoughStartItem
            {
                Picture = plain.Picture,
                Words = plain.Words,
                Go = plain.Go,
            }
        );
    }

    /// <summary>
    /// The words get 104 in height around View.Bottom + 60, from 678 to 782, which just fits
    /// between the picture's end at 670 and the button at 790. Empty words or captions are for the
    /// panel to fill.
    /// </summary>
    private static ShortageCard Way(Kit k, string picture, Tone tone, string words, string caption, string buttonName)
    {
        Box group = k.Group(Card);
        Kit c = k.In(group);
        c.Panel(Card);
        return k.Become(
            group,
            new ShortageCard
            {
                Picture = c.In(c.Stage(View, tone)).Show(picture, View.MidX, View.MidY, 230).Bobs(),
                Words = c.Paragraph(words, Rect.Around(Card.MidX, View.Bottom + 60, 312, 104), 28, Ink),
                Go = c.Button(Foot, caption, Blue).Named(buttonName),
            }
        );
    }
}
