/*
 * Builds three panels with a clock and several packs: a scrolling list, a day's packs with a bar
 * of prizes, and a chain of gifts. The list gets a factory that makes a row at each call; the
 * daily packs and the links of the chain exist in fixed numbers from the start. Each pack is drawn
 * into a group, or a kit of its own, and carries both a free and a discount seal on one spot, of
 * which the panel is to show the one that applies. Prices, goods and counts are left empty for the
 * panel.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>The offers that run out, each with several packs.</summary>
public static class PackTemplates
{
    private const int DailyPrizes = 5;
    private const int DailyPacks = 4;
    private const int ChainCards = 6;
    /// <summary>
    /// From one card's left edge to the next. Cards are 286 wide, so 23 of the chain shows between
    /// them.
    /// </summary>
    private const float ChainStep = 309;

    /// <summary>
    /// The other cards and the chain behind them are measured from this one. With six cards the
    /// lefts run 44, 353 and on to 1589, and the last ends at 1875. More cards or a wider step
    /// would go past that.
    /// </summary>
    private static readonly Rect FirstLink = new(44, 290, 286, 620);

    [Template]
    public static SailingStarGiftPanel SailingStarGiftPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button dimmer = screen.Dim();
        var r = new Rect(390, 84, 1140, 956);
        Dialog dialog = screen.Dialog(r, "$Gift_title_limitedtime", Purple);
        Kit k = screen.In(dialog);
        Plate shelf = k.Shelf(Rect.Between(r.Left + 34, r.Top + 146, r.Right - 34, r.Bottom - 36));
        // The rectangle the shelf really got, from which the rows take their width: 48 less, for
        // the padding of 24 on both sides. Change the padding and the width together.
        Rect field = k[shelf];
        return new SailingStarGiftPanel
        {
            Children = [screen.Root],
            bgImg = dimmer,
            TweenTarget = dialog,
            closeBtn = dialog.Close,
            timeText = k.TimeLeft(r.MidX, r.Top + 102, "00:00:00").Label,
            scrollView = k.In(shelf).Scroll(field, 12, padding: new Padding(24, 16)),
            Item = () => LimitedRow(from, new Rect(0, 0, field.Width - 48, 170)),
        };
    }

    [Template]
    public static DailyGiftPanel DailyGiftPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button dimmer = screen.Dim();
        var r = new Rect(60, 148, 1800, 892);
        // The prizes take both their first place and the height of their numbers from this bar,
        // and the count and the gift picture at its left end are centred on its height as well.
        var bar = new Rect(r.Left + 210, r.Top + 222, 1466, 44);
        Box sheet = screen.Group(r);
        Kit k = screen.In(sheet);
        k.Panel(r);
        k.Icon("gift", r.Left + 116, bar.MidY - 54, 146).Bobs();
        // Title and clock share a line, so a longer title pushes the clock along and doesn't run
        // into it. That is also why both are added at 0, 0.
        Kit title = screen.In(screen.At(Side.TopLeft).Line(110, Measures.TopLine, 80, from: Side.Left));
        title.Ribbon(0, 0, "$Gift_title_daily", Purple, maxWidth: 520);
        Kit balances = screen.Balances(screen.Width - Measures.BalancesEdge);
        // Prizes are numbered from one and packs from zero. The packs are 415 wide at steps of
        // 435, so they start at 100, 535, 970 and 1405, and the last ends at 1820, 40 inside the
        // sheet.
        return new DailyGiftPanel
        {
            Children = [screen.Root],
            bgImg = dimmer,
            TweenTarget = sheet,
            closeBtn = screen.At(Side.TopRight).Close(screen.Width - 63, Measures.TopLine),
            timeText = title.TimeLeft(0, 0, "00:00:00").Label,
            EmpBtn = balances.EmpBtn(),
            DiamondBtn = balances.DiamondBtn(plus: true),
            MoneyBtn = balances.MoneyBtn(plus: true),
            slider = k.Bar(bar, 0, Green),
            countText = k.Write("", r.Left + 116, bar.MidY + 14, 58, White, Align.Center, contour: Red.Contour),
            countItem = [.. Enumerable.Range(1, DailyPrizes).Select(number => DailyPrize(k, bar, number))],
            dailyPayItem =
            [
                .. Enumerable
                    .Range(0, DailyPacks)
                    .Select(place => DailyPack(k, new Rect(r.Left + 40 + place * 435, r.Top + 322, 415, 530))),
            ],
        };
    }

    [Template]
    public static EndlessGiftPanel EndlessGiftPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button dimmer = screen.Dim();
        Box body = screen.Group(screen.Screen);
        Kit k = screen.In(body);
        // Drawn before the cards so that the chain runs behind them.
        Box links = Links(k);
        Box cards = k.Group(screen.Screen);
        // Link returns nothing. The panel gets just the box, so it finds the items as its
        // children, from left to right.
        for (int place = 0; place < ChainCards; place++)
            Link(k.In(cards), FirstLink with { Left = FirstLink.Left + place * ChainStep });
        // Hidden until the panel shows it, and then it takes the taps, so that nothing is pressed
        // while the chain moves. It is added after the body but before the title with its close
        // button.
        Box mask = screen.Group().Hidden().With(shield => shield.CatchesTaps = true);
        return new EndlessGiftPanel
        {
            Children = [screen.Root],
            bgImg = dimmer,
            TweenTarget = body,
            EndlessGiftCon = cards,
            Links = links,
            AllTaken = EndOfChain(k),
            animaMask = mask,
            closeBtn = screen.TopTitle("$Gift_title_endless", Purple).Close,
            timeText = screen.At(Side.Top).TimeLeft(screen.Width / 2, 166, "00:00:00").Label,
        };
    }

    /// <summary>
    /// Made in a kit of its own from 0, 0, with Extent telling the list how large it is. The goods
    /// end at 664 and the button starts 314 from the right edge, so a row narrower than 978 would
    /// make them overlap.
    /// </summary>
    private static SailingStarGiftItem LimitedRow(Catalogue from, Rect r)
    {
        var k = new Kit(from, r);
        var pay = new Rect(r.Right - 314, r.Top + 56, 290, 96);
        return new SailingStarGiftItem
        {
            Extent = r.Size,
            Children = [k.Root],
            ItemBg = k.Card(r),
            giftIcons = k.GoodsRow(new Rect(r.Left + 154, r.Top + 14, 510, 140), 150, 3, Side.Left).Slots,
            Free = FreeSeal(k, r.Left + 76, r.MidY - 2),
            Discount = DiscountSeal(k, r.Left + 76, r.MidY - 2),
            restrictText = k.Write("", pay.MidX, r.Top + 32, 28, InkSoft, Align.Center, maxWidth: pay.Width),
            payBtn = k.Offer(pay),
            TagTips = k.Dot(pay.Right - 8, pay.Top + 6),
        };
    }

    /// <summary>Its panel moves it to its mark on the bar.</summary>
    private static DailyCountItem DailyPrize(Kit sheet, Rect bar, int number)
    {
        // Centred on the bar's left end, for every number alike; the number goes into the button's
        // name alone. The badge with the count lies on the bar but belongs to the group, so it
        // moves along with the prize.
        var r = new Rect(bar.Left - 68, bar.Top - 172, 136, 142);
        Box group = sheet.Group(r);
        Kit k = sheet.In(group);
        Goods prize = k.Goods(r, null, "");
        return sheet.Become(
            group,
            new DailyCountItem
            {
                itemBg = prize,
                countText = k.Badge(r.MidX, bar.MidY, "", Blue, 32),
                TagTips = k.Dot(r.Right - 2, r.Top + 2),
                btn = k.Cover(r, prize).Named($"prize{number}"),
            }
        );
    }

    private static DailyPayItem DailyPack(Kit sheet, Rect r)
    {
        var pay = new Rect(r.Left + 36, r.Bottom - 120, r.Width - 72, 96);
        Box group = sheet.Group(r);
        Kit k = sheet.In(group);
        Card card = k.Card(r);
        // Two goods above and one below, each 162 high with 12 between, make 336. Around Top + 226
        // that reaches from 58 to 394, just above the button at 410. The upper line has to be made
        // before the third slot, or the single one would come first.
        Kit rows = k.In(k.Line(r.MidX, r.Top + 226, 12, down: true));
        Kit upper = rows.In(rows.Line(0, 0, 12));
        var slot = new Rect(0, 0, 164, 162);
        return sheet.Become(
            group,
            new DailyPayItem
            {
                ItemBg = card,
                giftIcons = [upper.Goods(slot, null, ""), upper.Goods(slot, null, ""), rows.Goods(slot, null, "")],
                Free = FreeSeal(k, r.Left + 42, r.Top + 26),
                Discount = DiscountSeal(k, r.Left + 42, r.Top + 26),
                payBtn = k.Offer(pay),
                TagTips = k.Dot(pay.Right - 8, pay.Top + 6),
            }
        );
    }

    /// <summary>The chain itself, from the middle of the first card to that of the last, with the light behind the first and a hint.</summary>
    private static Box Links(Kit body)
    {
        // From 187 to 1732, five steps for six cards, and 30 high around the cards' middle at 600.
        var r = new Rect(FirstLink.MidX, FirstLink.MidY - 15, (ChainCards - 1) * ChainStep, 30);
        // With the pivot at the middle of the left side, the chain keeps its first end in place
        // when it is scaled.
        Box links = body.Put(new Box { Pivot = new Vector2(0, 0.5f) }, r);
        Kit k = body.In(links);
        k.At(Side.Left).Rays(r.Left, r.MidY, 460, Hex(0xFFB84A, 0.95f), 16);
        k.At(Side.Wide).Round(r, 4, Yellow.Contour);
        // Lies on the darker bar and is 5 smaller on each side, which leaves a rim around a yellow
        // strip 20 high.
        k.At(Side.Wide).Round(r.Inset(5), 4, Yellow.Body);
        k.At(Side.Left).Write("$Gift_des_endless", r.MidX, FirstLink.Bottom + 74, 36, White, Align.Center, contour: Night, maxWidth: 1400);
        return links;
    }

    /// <summary>
    /// Draws one card in all its states at once: open, locked and taken. The panel moves between
    /// them by showing and hiding parts.
    /// </summary>
    private static void Link(Kit row, Rect r)
    {
        var pay = new Rect(r.Left + 24, r.Bottom - 124, r.Width - 48, 96);
        // Lock and sparks share this centre. The lock sits in a group of its own, so it can be
        // moved or turned around its own middle.
        var latch = Rect.Disc(r.Right - 48, r.Top + 50, 38);
        Box group = row.Group(r);
        Kit k = row.In(group);
        Card card = k.Card(r);
        Goods goods = k.Goods(Rect.Around(r.MidX, r.Top + 286, 226, 270), null, "");
        // Holds the button together with its dot, so both vanish at once and make room for the
        // tick, which waits hidden on the same spot.
        Box button = k.Group(pay);
        row.Become(
            group,
            new EndlessGiftItem
            {
                ItemBg = card,
                giftIcons = [goods],
                Free = FreeSeal(k, r.Left + 52, r.Top + 36),
                Discount = DiscountSeal(k, r.Left + 52, r.Top + 36),
                btnCon = button,
                payBtn = k.In(button).Offer(pay),
                TagTips = k.In(button).Dot(pay.Right - 8, pay.Top + 6),
                yesImage = k.Tick(pay.MidX, pay.MidY, 104).Hidden(),
                lockImage = k.In(k.Group(latch)).Icon("lock", latch.MidX, latch.MidY, latch.Width),
                xingxing_yes = k.Sparks(pay.MidX, pay.MidY, 200),
                xingxing_lock = k.Sparks(latch.MidX, latch.MidY, 130, 8),
            }
        );
    }

    /// <summary>
    /// Shown in place of the chain once the last gift is taken. It measures from the kit's width
    /// and not from 960, so it stays in the middle of a wider window, and it lies in the body, so
    /// it moves with the panel's tween.
    /// </summary>
    private static Box EndOfChain(Kit body)
    {
        Box group = body.Group(body.Screen).Hidden().Enters(Entrance.Pop);
        Kit k = body.In(group);
        k.Rays(k.Width / 2, 520, 460, Hex(0xFFB84A, 0.8f), 16);
        k.Icon("chest-open", k.Width / 2, 520, 340).Bobs();
        k.Write("$Gift_des_endless_done", k.Width / 2, 790, 48, White, Align.Center, contour: Night, maxWidth: 1400);
        return group;
    }

    private static Tag FreeSeal(Kit k, float cx, float cy) => k.Seal(cx, cy, 63, "$Turntable_des_free", Green).Beats();

    /// <summary>
    /// The same size as the free seal, so the two can share a place. Its text is empty until the
    /// panel writes the discount.
    /// </summary>
    private static Tag DiscountSeal(Kit k, float cx, float cy) => k.Seal(cx, cy, 63, "", Red).Beats();
}
