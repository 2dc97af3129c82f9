/*
 * Builds the album and the panel that shows one entry of it in large. IllustratedPanel is the
 * frame with the tabs; its pages come from Page, a page's cards from Card, and the chests on the
 * progress bar from Chest, all through factories that the views call later. Picture serves both
 * the small card and the large panel: it stacks the widgets for a guest, a sight and a locked
 * entry for AlbumPicture to choose from. The panel and its pages measure from the same Book, so
 * they line up.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>Every guest and every sight that was ever met.</summary>
public static class AlbumTemplates
{
    /// <summary>
    /// Counts both the ruled strokes and the lines of text allowed on them, so that the text can't
    /// run past the last rule.
    /// </summary>
    private const int RuledLines = 4;

    private static readonly Rect Book = new(232, 144, 1660, 908);
    /// <summary>
    /// Serves as the Extent of a card and as the CellSize of the grid, which have to agree, or
    /// cards would overlap or leave uneven gaps.
    /// </summary>
    private static readonly Rect CardPlan = new(0, 0, 232, 396);

    [Screen]
    public static IllustratedPanel IllustratedPanel(Catalogue from)
    {
        var k = new Kit(from);
        // Both tabs join this group, so choosing one lets go of the other. The guests' tab starts
        // chosen.
        var tabs = new ToggleGroup();
        Button mask = k.Dim().Named("maskBtn");
        Box body = k.Group(k.Screen);
        // The pivot is the middle of the upper edge, so the bar keeps to the edge of the screen
        // when it is scaled. It is made after body and so lies over it.
        Box top = k.At(Side.Top | Side.Wide).Put(new Box { Pivot = new Vector2(0.5f, 1) }, new Rect(0, 0, k.Width, Book.Top));
        Kit wide = k.In(body).At(Side.Wide);
        Kit left = k.In(body).At(Side.Left);
        // The balances get a group of their own inside top, so that Recedes acts on them and not
        // on the title and the close button.
        Kit purse = k.In(k.In(top).Group().Recedes()).Balances(k.Width - Measures.BalancesEdge);
        // Drawn before the group for pageArea is made, so that the pages lie on the panel and not
        // under it.
        wide.Panel(Book);
        return new IllustratedPanel
        {
            Children = [k.Root],
            maskBtn = mask,
            top = top,
            panel = body,
            pageArea = wide.Group(Book),
            diamondBtn = purse.DiamondBtn(),
            moneyBtn = purse.MoneyBtn(),
            closeBtn = k.In(top).TopTitle("$Main_button_album", Blue).Close,
            showPageItemGameObj = () => Page(from),
            tabs = new Dictionary<IllustratedType, SideTab>
            {
                [IllustratedType.Person] = left.SideTab(new Rect(28, 236, 188, 196), "$Portrait_title_portrait", "guests", tabs, true, "!")
                    .Named("guestsTab"),
                [IllustratedType.SpecialEvent] = left.SideTab(
                        new Rect(28, 448, 188, 196),
                        "$Portrait_title_portrait2",
                        "camera",
                        tabs,
                        false,
                        "!"
                    )
                    .Named("sightsTab"),
            },
            addPersontBtn = left.Button(new Rect(28, 764, 188, 80), "+1", Purple, "guests").Named("addPersontBtn"),
            addPortBtn = left.Button(new Rect(28, 860, 188, 80), "+1", Purple, "pin").Named("addPortBtn"),
            addEventBtn = left.Button(new Rect(28, 956, 188, 80), "+1", Purple, "camera").Named("addEventBtn"),
        };
    }

    [Screen]
    public static IllustratedDetailsPanel IllustratedDetailsPanel(Catalogue from)
    {
        // The view's own line spacing. Rules stand at first + 30 + i × Pitch, and the leading is
        // Pitch / 31 for a text of size 31, so text and rules advance by the same step. The fourth
        // rule, at 419 + 3 × Pitch, has to stay above the strip that starts at 619.
        const float Pitch = Marivos.IllustratedDetailsPanel.LinePitch;
        var k = new Kit(from);
        Button mask = k.Dim();
        // Taken before k is narrowed to body, so the purse doesn't move with TweenTarget.
        DiamondBtn purse = k.Balances(k.Width - Measures.BalancesEdge).DiamondBtn();
        Rect r = new(390, 215, 1140, 650);
        Rect view = new(r.Left + 62, r.Top + 56, 396, 500);
        // Centred on the lower edge of the picture, so half of the pill covers it and half hangs
        // below.
        Rect stars = Rect.Around(view.MidX, view.Bottom, 260, 68);
        float x = view.Right + 56;
        float width = r.Right - 60 - x;
        float first = r.Top + 174;
        Rect place = new(x, r.Top + 404, width, 74);
        Rect foot = new(x + width / 2 - 220, r.Bottom - 148, 440, 108);
        Box body = k.Group(r);
        k = k.In(body);
        k.Panel(r);
        k.Row(place);
        // The print is wider than the view, 444 against 396, so even before it is turned the
        // photograph sticks out by 24 on both sides. The pill is made later in order to lie over
        // it.
        AlbumPicture picture = Picture(k, view, Rect.Around(view.MidX, view.MidY - 20, 444, 346), border: 14);
        picture.Print.Rotation = 4;
        Plate pill = k.Pill(stars);
        Box pay = k.Group(foot);
        // The same dimmer is both bgImg and maskBtn, so whatever is done to one happens to the
        // other.
        return new IllustratedDetailsPanel
        {
            Children = [k.Root],
            bgImg = mask,
            maskBtn = mask,
            TweenTarget = body,
            diamondBtn = purse,
            icon = picture,
            desCloseBtn = k.Close(r.Right - 24, r.Top + 24),
            starObjArray = k.In(pill).Rank(stars.MidX, stars.MidY - 2, 0, 56),
            NameText = k.Write("", x, r.Top + 98, 54, Ink, maxWidth: width - 40),
            line =
            [
                .. Enumerable
                    .Range(0, RuledLines)
                    .Select(i => k.Round(new Rect(x, first + 30 + i * Pitch, width, 3), 1, Colour.Of(0xE3BE8A))),
            ],
            desText = k.Paragraph("", x, first, width, 31, Ink)
                .With(text =>
                {
                    text.Leading = Pitch / 31;
                    text.MaxLines = RuledLines;
                }),
            detailImage = k.Icon(null, place.Left + 46, place.MidY, 58),
            detailText = k.Write("", place.Left + 90, place.MidY + 1, 30, Ink, face: Face.Body, maxWidth: width - 110),
            GetUnlockRewardBtn = k.Become(
                pay,
                new IllustratedUnlockRewardBtn
                {
                    GetRewardBtn = k.In(pay)
                        .Button(foot, "+0", Yellow, "diamond")
                        .Named("GetRewardBtn")
                        .With(button => button.Glints = true),
                }
            ),
        };
    }

    public static IllustratedShowPageItem Page(Catalogue from)
    {
        var k = new Kit(from, Book);
        Plate shelf = k.At(Side.Wide).Shelf(new Rect(Book.Left + 30, Book.Top + 192, Book.Width - 60, 688));
        // The space inside the shelf, asked from the kit so that the list and its scroll mark
        // follow when the shelf changes.
        Rect field = k[shelf];
        var cards = new Grid
        {
            CellSize = CardPlan.Size,
            Spacing = new Vector2(24),
            Fits = Fit.Height,
            Padding = new Padding(26),
        };
        ScrollRectPro list = k.In(k.At(Side.Wide).Clip(field)).At(Side.Wide).Scroll(field, cards).Named("cards");
        // Pins the grid to the upper edge and stretches it across. With no extra size it is just
        // as wide as the list, while Fit.Height lets its height follow the number of cards. Set
        // after Scroll has taken the grid, so that these values have the last word.
        cards.AnchorMin = new Vector2(0, 1);
        cards.AnchorMax = new Vector2(1, 1);
        cards.SizeDelta = default;
        k.At(Side.Right).ScrollMark(new Rect(field.Right - 22, field.Top + 26, 12, field.Height - 52), list);
        return new IllustratedShowPageItem
        {
            Fills = true,
            Children = [k.Root],
            scrollView = list,
            itemConent = cards,
            itemCard = () => Card(from),
            progressBar = Bar(k),
        };
    }

    /// <summary>
    /// The group is 190 high and ends 2 above the shelf, which starts at Book.Top + 192. The bar
    /// begins at 464 and the button at 1562, so DefaultBarWidth has to stay below 1098. progressBg
    /// repeats the bar's rectangle and is made after it, so what is put there lies on top.
    /// </summary>
    private static IllustratedProgressBar Bar(Kit page)
    {
        Rect bar = new(Book.Left + 232, Book.Top + 90, IllustratedProgressBar.DefaultBarWidth, 40);
        var button = new Rect(Book.Right - 330, Book.Top + 62, 290, 96);
        Box group = page.Group(Book with { Height = 190 });
        Kit k = page.In(group);
        return page.Become(
            group,
            new IllustratedProgressBar
            {
                Emblem = k.Icon(null, Book.Left + 90, Book.Top + 106, 96),
                tmpCurValue = k.Write("", Book.Left + 182, Book.Top + 106, 58, Ink, Align.Center, maxWidth: 76),
                getAllGiftBtn = k.Button(button, "$Main_des_getall", Yellow).Named("getAllGiftBtn").With(it => it.Glints = true),
                GetAllGiftBtnRedPoint = k.Dot(button.Right - 8, button.Top + 6),
                progressBarImage = k.Bar(bar, 0, Green),
                progressBg = k.Group(bar),
                barBtnObj = last => Chest(k.From, last),
            }
        );
    }

    /// <summary>
    /// Centred on 0, 0, so that the caller can place it by its middle. The chest hangs in swell
    /// together with the pulse, which leaves the badge and the bubble still. The last chest is
    /// drawn at 112 instead of 90.
    /// </summary>
    private static IllustratedProgressBarBtn Chest(Catalogue from, bool last)
    {
        Rect r = Rect.Disc(0, 0, 50);
        Rect tip = new(-176, 94, 352, 146);
        var k = new Kit(from, r);
        Box swell = k.Group(r);
        // Almost without size and set at the bubble's point, 0, 70, so that scaling opens the
        // bubble from there and not from its own middle. The bubble itself reaches from 94 to 240.
        Box bubble = k.Group(Rect.Disc(0, 70, 1)).Hidden();
        var pulse = new IllustratedBtnScaleAnim { Active = false };
        swell.Add(pulse);
        Kit says = k.In(bubble);
        says.Bubble(tip, 0, 70);
        Kit goods = says.In(says.Line(0, tip.Bottom - 48, 24));
        return new IllustratedProgressBarBtn
        {
            Extent = r.Size,
            Children = [k.Root],
            Pulse = pulse,
            bubbleTipTransform = bubble,
            barBtn = k.In(swell).Chest(0, -8, last ? 112 : 90, ChestState.Locked),
            Mark = k.Badge(0, 46, "", Blue, 24),
            textTipStr = says.Write("", 0, tip.Top + 42, 30, Ink, Align.Center, maxWidth: tip.Width - 40),
            textDiamond = goods.Sum("diamond", "", 0, 0, 32),
            textMoney = goods.Sum("coin", "", 0, 0, 32),
        };
    }

    /// <param name="print">Where a sight's photograph lies, with its white border.</param>
    private static AlbumPicture Picture(Kit on, Rect view, Rect print, float border)
    {
        // Widgets are stacked from the back: the locked and the blue ground, the print, then
        // portrait, souvenir and riddle. Changing the order of these calls changes what covers
        // what.
        Box group = on.Group(view);
        Kit k = on.In(group);
        Plate locked = k.Stage(view, Faded, 0);
        Plate stage = k.Stage(view, Blue);
        Box paper = k.Group(print);
        // The album card passes 0: the photograph then fills print, with no paper or shadow. The
        // large panel passes 14, which leaves 444 - 28 = 416 by 346 - 28 = 318 for the photograph.
        if (border > 0)
        {
            k.In(paper).Shadow(print, 30, 8, 10, 0.35f);
            k.In(paper).Round(print, 30, White, Paper);
        }
        // The portrait is inset by 3 and its corner radius is 3 smaller, so that its curve runs
        // parallel to that of the ground.
        return on.Become(
            group,
            new AlbumPicture
            {
                LockedBg = locked,
                CharacterBg = stage,
                Print = paper,
                Photograph = k.In(paper).Postcard(print.Inset(border)),
                Character = k.Head(null, view.Inset(3), corner: Measures.Corner(view.Size) - 3),
                Souvenir = k.Icon(null, view.MidX, view.MidY, view.Width - 16),
                Riddle = k.Write("?", view.MidX, view.MidY, view.Height / 2, Faded.Contour, Align.Center),
            }
        );
    }

    private static IllustratedItem Card(Catalogue from)
    {
        Rect r = CardPlan;
        Rect view = new(14, 14, r.Width - 28, 268);
        var k = new Kit(from, r);
        CardButton card = k.CardButton(r);
        // From here on the widgets belong to the button, so picture, name and stars move with it.
        k = k.In(card);
        return new IllustratedItem
        {
            Extent = r.Size,
            Children = [k.Root],
            mineBtn = card,
            Picture = Picture(k, view, view.Inset(8), border: 0),
            NameText = k.Paragraph("", Rect.Around(r.MidX, 314, r.Width - 22, 58), 30, Ink, face: Face.Heading),
            starObjArray = k.Rank(r.MidX, r.Bottom - 36, 0, 40),
            redImage = k.Dot(r.Right - 10, 10),
        };
    }
}
