/*
 * Builds the shop: a column of category tabs, a scrolling shelf beside it, and a top bar with the
 * balances, the title and the close button. ShopPanel lays out the frame and puts the chest offer
 * from Chests into the list at once. Currency rows come later: the panel gets a function that
 * calls Row, which fills a row with cards from Product. The tabs follow the order of Categories,
 * with gifts first. The title is placed last, since its width depends on the finished balances.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>The shop: tabs at the left, the goods on one long shelf.</summary>
public static class ShopTemplates
{
    private const float RowWidth = 1570;
    private const float CardGap = 14;
    private const float TabGap = 12;
    private const float NoteHeight = 32;

    /// <summary>On either side of the title: room for the ribbon's tails.</summary>
    private const float TitleMargin = 70;
    private const float ShelfHeight = 904;

    /// <summary>
    /// The tab texts are keys, made by putting a dollar sign before each shelf's Tab. Every
    /// currency in the list must have a Shelf, or setting up this class fails.
    /// </summary>
    private static readonly (string Name, string Icon)[] Categories =
    [
        ("$Gift_title_gift", "gift"),
        .. Marivos.ShopPanel.Currencies.Select(currency => ($"${currency.Shelf!.Tab}", currency.Look.Icon)),
    ];

    /// <summary>All stand beside the shelf, however many there are.</summary>
    private static readonly float TabHeight = MathF.Min(140, (ShelfHeight + TabGap) / Categories.Length - TabGap);

    [Screen]
    public static ShopPanel ShopPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button mask = k.Dim();
        Box body = k.At(Side.High).Group(k.Screen);
        Box top = k.At(Side.Top | Side.Wide).Put(new Box { Pivot = new Vector2(0.5f, 1) }, new Rect(0, 0, k.Width, 140));
        Line purse = k.In(top).BalanceLine(k.Width - Measures.BalancesEdge);
        Kit balances = k.In(purse);
        Kit column = k.In(k.In(body).At(Side.Top).Line(28, 148, TabGap, down: true, from: Side.TopLeft));
        var tabs = new ToggleGroup();
        var beside = new Rect(240, 148, 1652, ShelfHeight);
        k.In(body)
            .At(Side.Top)
            .Write("$Purchase_des_nomoney", beside.MidX, beside.Top + 4, 30, White, Align.Center, Face.Body, maxWidth: beside.Width);
        // The note above the shelf takes 32, so the top moves down and the height shrinks by the
        // same amount: from 180 to 1052, with the lower edge where the tabs' space ends.
        Plate shelf = k.In(body).At(Side.High).Shelf(beside with { Top = beside.Top + NoteHeight, Height = ShelfHeight - NoteHeight });
        Rect field = k[shelf];
        Kit inside = k.In(shelf).At(Side.High);
        // The list gives up 22 at the right, where the scroll mark stands.
        ScrollRectPro list = inside.Scroll(field with { Width = field.Width - 22 }, 20, padding: new Padding(20, 22));
        inside.ScrollMark(new Rect(field.Right - 24, field.Top + 24, 12, field.Height - 48), list);
        var panel = new ShopPanel
        {
            Children = [k.Root],
            bg = mask,
            top = top,
            panel = body,
            scrollRect = list,
            goodsBtn =
            [
                .. Categories.Select(tab =>
                    column.SideTab(new Rect(0, 0, 200, TabHeight), tab.Name, tab.Icon, tabs).Named($"{tab.Icon}Tab")
                ),
            ],
            giftComponent = Chests(k.In(list)),
            currencyItem = products => Row(from, products),
            fuelOilBtn = balances.FuelOilBtn(),
            InvestBtnCon = balances.InvestBtnCon(),
            empBtn = balances.EmpBtn(),
            diamondBtn = balances.DiamondBtn(),
            moneyBtn = balances.MoneyBtn(),
            closeBtn = k.In(top).At(Side.TopRight).Close(k.Width - 63, Measures.TopLine),
        };

        // The title has the room that the balances leave, however many there are.
        purse.Arrange();
        // Arrange has to run first, after the balance buttons are in, so that the purse's width
        // counts them. A room of 500 gives a title of 420 centred at 280, and a room of 300 gives
        // one of 300 centred at 220; its left edge stays at 70 either way.
        float room = k.Width - Measures.BalancesEdge - purse.Width - 2 * TitleMargin;
        float titleWidth = MathF.Min(420, room);
        k.In(top).At(Side.TopLeft).Ribbon(TitleMargin + titleWidth / 2, Measures.TopLine, "$Shop_title_shop", Blue, maxWidth: titleWidth);
        return panel;
    }

    private static CurrencyGiftItem Chests(Kit list)
    {
        Box group = list.Group(new Rect(0, 0, RowWidth, 412));
        Kit k = list.In(group);
        var body = new Rect(4, 92, RowWidth - 8, 316);
        var pay = new Rect(body.Right - 446, body.Bottom - 134, 414, 108);
        // Adding one gap before dividing makes up for the last tab, which has none after it: 1584
        // / 3 = 528 a step, so three tabs of 514 and two gaps fill the 1570.
        float step = (RowWidth + CardGap) / 3;
        Plate stage = k.Treasure(body, Blue);
        return list.Become(
            group,
            new CurrencyGiftItem
            {
                giftBtns = [.. Enumerable.Range(0, 3).Select(Tab)],
                giftItemInfo = stage,
                xiangzi = k.Icon(null, body.Left + 190, body.MidY + 4, 260).Bobs(),
                titleText = k.Write("", body.Left + 380, body.Top + 50, 46, White, contour: Night, maxWidth: 700),
                awardItems = k.GoodsRow(new Rect(body.Left + 380, body.Top + 94, 690, 194), 158, 4, Side.Left),
                quotaText = k.Write("", pay.MidX - 84, body.Top + 52, 30, White, Align.Center, contour: Night, maxWidth: 240)
                    .With(line => line.MaxLines = 2),
                virtualPriceText = k.OldPrice(pay.MidX - 84, body.Top + 124),
                offImage = k.Seal(body.Right - 110, body.Top + 90, 74, "", Red, "$Shop_des_value").Beats(),
                payBtn = k.Offer(pay).Named("packBtn").With(button => button.Glints = true),
            }
        );

        // The number in the name is the tab's place from 0 to 2, the same as its index in
        // giftBtns.
        SlabButton Tab(int place) => k.Button(new Rect(place * step, 0, step - CardGap, 74), "", Blue, "lock").Named($"giftBtn_{place}");
    }

    /// <summary>
    /// Called through currencyItem, once for each row wanted, so it uses a kit and root of its own
    /// instead of the shop's, and states its size in Extent for the list. Four products give steps
    /// of 396 and cards of 382. With none, only the heading is left.
    /// </summary>
    private static CurrencyItem Row(Catalogue from, int products)
    {
        var plan = new Rect(0, 0, RowWidth, 402);
        var k = new Kit(from, plan);
        float step = (RowWidth + CardGap) / products;
        return new CurrencyItem
        {
            Extent = plan.Size,
            Children = [k.Root],
            titleText = k.Heading("", plan.MidX, 20, RowWidth - 20),
            payItems =
            [
                .. Enumerable.Range(0, products).Select(place => Product(k, new Rect(place * step, 56, step - CardGap, 342), place)),
            ],
        };
    }

    /// <param name="place">The further along its row, the larger the heap.</param>
    private static PayItem Product(Kit row, Rect r, int place)
    {
        Box group = row.Group(r);
        Kit k = row.In(group);
        var view = new Rect(r.Left + 12, r.Top + 12, r.Width - 24, 150);
        var foot = new Rect(r.Left + 12, r.Bottom - 88, r.Width - 24, 74);
        k.Card(r);
        Plate stage = k.Stage(view, Blue);
        // The amount and its description are centred in the space between picture and button: in a
        // card 342 high these end at 162 and begin at 254, so the middle is at 208.
        Kit words = k.In(k.Line(r.MidX, (view.Bottom + foot.Top) / 2, 0, down: true));
        return row.Become(
            group,
            new PayItem
            {
                currencyBg = stage,
                currencyImage = k.In(stage).Show(null, view.MidX, view.MidY + 4, MathF.Min(116 + place * 8, 146)),
                currencyNum = words.Sum("coin", "", 0, 0, 36, maxWidth: view.Width),
                descrText = words.Write("", 0, 0, 22, InkSoft, Align.Center, Face.Body, maxWidth: view.Width),
                payBtn = k.Offer(foot),
                AdNum = k.Badge(foot.Right - 28, foot.Top - 4, "", Blue, 24),
                offImage = k.Badge(r.Right + 2, r.Top + 14, "", Red, 26, Align.Right, r.Width),
            }
        );
    }
}
