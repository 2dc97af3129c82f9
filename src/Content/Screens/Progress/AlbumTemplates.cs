using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>Every guest and every sight that was ever met.</summary>
public static class AlbumTemplates
{
    private const int RuledLines = 4;

    private static readonly Rect Book = new(232, 144, 1660, 908), CardPlan = new(0, 0, 232, 396);

    [Template(Label = "UIPanels_Marivos")]
    public static IllustratedPanel IllustratedPanel(Catalogue from)
    {
        var k = new Kit(from);
        var tabs = new ToggleGroup();
        Button mask = k.Dim().Named("maskBtn");
        Box body = k.Group(), top = k.Group(), side = k.In(body).Group();
        k.In(body).Panel(Book);
        Kit left = k.In(side);
        return new IllustratedPanel
        {
            Children = [k.Root], maskBtn = mask, top = top, panel = body, LeftBar = side, pageArea = k.In(body).Group(Book),
            closeBtn = k.In(top).TopTitle("$Main_button_album", Blue).Close, showPageItemGameObj = () => Page(from),
            tabs = new Dictionary<IllustratedType, SideTab>
            {
                [IllustratedType.Person] =
                    left.SideTab(new Rect(28, 236, 188, 196), "$Portrait_title_portrait", "guests", tabs, true, "!").Named("guestsTab"),
                [IllustratedType.SpecialEvent] =
                    left.SideTab(new Rect(28, 448, 188, 196), "$Portrait_title_portrait2", "camera", tabs, false, "!").Named("sightsTab"),
            },
            addPersontBtn = left.Button(new Rect(28, 860, 188, 80), "+1", Purple, "guests").Named("addPersontBtn"),
            addEventBtn = left.Button(new Rect(28, 956, 188, 80), "+1", Purple, "camera").Named("addEventBtn"),
            closeMask = k.Group().Hidden().With(blocker => blocker.CatchesTaps = true),
        };
    }

    [Template(Label = "UIPanels_Marivos")]
    public static IllustratedDetailsPanel IllustratedDetailsPanel(Catalogue from)
    {
        const float Pitch = Marivos.IllustratedDetailsPanel.LinePitch;
        var k = new Kit(from);
        Button mask = k.Dim();
        DiamondBtn purse = k.Balances(k.Width - Measures.BalancesEdge).DiamondBtn();
        Rect r = new(390, 200, 1140, 680), view = new(r.Left + 54, r.Top + 58, 400, 520);
        float x = view.Right + 56, width = r.Right - 60 - x, first = r.Top + 184;
        Rect place = new(x, r.Top + 424, width, 74), foot = new(x + width / 2 - 220, r.Bottom - 152, 440, 108);
        Box body = k.Group(r);
        k = k.In(body);
        k.Panel(r);
        k.Row(place);
        Plate stage = k.Stage(view, Grey);
        k.Pill(new Rect(view.MidX - 130, view.Bottom - 34, 260, 68));
        Box pay = k.Group(foot);
        return new IllustratedDetailsPanel
        {
            Children = [k.Root], bgImg = mask, maskBtn = mask, TweenTarget = body, diamondBtn = purse, Backdrop = stage,
            desCloseBtn = k.Close(r.Right - 24, r.Top + 24), starObjArray = k.Rank(view.MidX, view.Bottom - 2, 0, 56),
            icon = k.In(stage).Head(null, Rect.Between(view.Left, view.Bottom - 450, view.Right, view.Bottom)),
                Sight = k.In(stage).Show(null, view.MidX, view.MidY - 10, 330).Bobs(),
            Riddle = k.Write("?", view.MidX, view.MidY, 240, Grey.Contour, Align.Center),
            NameText = k.Write("", x, r.Top + 104, 54, Ink, maxWidth: width - 40),
            line = [.. Enumerable.Range(0, RuledLines)
                .Select(i => k.Round(new Rect(x, first + 26 + i * Pitch, width, 3), 1, Colour.Of(0xE3BE8A)))],
            desText = k.Paragraph("", x, first, width, 31, Ink).With(text => (text.Leading, text.MaxLines) = (Pitch / 31, RuledLines)),
            detailImage = k.Icon(null, place.Left + 46, place.MidY, 58),
            detailText = k.Write("", place.Left + 90, place.MidY + 1, 30, Ink, face: Face.Body, maxWidth: width - 110),
            GetUnlockRewardBtn = k.Become(pay, new IllustratedUnlockRewardBtn
            {
                GetRewardBtn = k.In(pay).Button(foot, "+0", Yellow, "diamond").Named("GetRewardBtn").With(button => button.Glints = true),
            }),
        };
    }

    private static IllustratedShowPageItem Page(Catalogue from)
    {
        var k = new Kit(from, Book);
        Plate shelf = k.Shelf(new Rect(Book.Left + 30, Book.Top + 192, Book.Width - 60, 688));
        Rect field = k[shelf];
        var cards = new Grid { CellSize = CardPlan.Size, Spacing = new Vector2(24), Columns = 6, Padding = new Padding(26) };
        ScrollRectPro list = k.In(shelf).Scroll(field, cards).Named("cards");
        k.ScrollMark(new Rect(field.Right - 22, field.Top + 26, 12, field.Height - 52), list);
        return new IllustratedShowPageItem
        {
            Extent = Book.Size, Children = [k.Root], scrollView = list, itemConent = cards, itemCard = () =>
                Card(from), progressBar = Bar(k),
        };
    }

    private static IllustratedProgressBar Bar(Kit page)
    {
        Rect bar = new(Book.Left + 232, Book.Top + 90, IllustratedProgressBar.DefaultBarWidth, 40);
        var button = new Rect(Book.Right - 330, Book.Top + 62, 290, 96);
        Box group = page.Group(Book with { Height = 190 });
        Kit k = page.In(group);
        return page.Become(group, new IllustratedProgressBar
        {
            Emblem = k.Icon(null, Book.Left + 90, Book.Top + 106, 96),
            tmpCurValue = k.Write("", Book.Left + 182, Book.Top + 106, 58, Ink, Align.Center, maxWidth: 76),
            getAllGiftBtn = k.Button(button, "$Main_des_getall", Yellow).Named("getAllGiftBtn").With(it => it.Glints = true),
            GetAllGiftBtnRedPoint = k.Dot(button.Right - 8, button.Top + 6),
            progressBarImage = k.Bar(bar, 0, Green), progressBg = k.Group(bar), barBtnObj = last => Chest(k.From, last),
        });
    }

    private static IllustratedProgressBarBtn Chest(Catalogue from, bool last)
    {
        Rect r = Rect.Disc(0, 0, 50), tip = new(-176, 94, 352, 146);
        var k = new Kit(from, r);
        Box swell = k.Group(r), bubble = k.Group(Rect.Disc(0, 70, 1)).Hidden();
        var pulse = new IllustratedBtnScaleAnim { Active = false };
        swell.Add(pulse);
        Kit says = k.In(bubble);
        says.Bubble(tip, 0, 70);
        Kit goods = says.In(says.Line(0, tip.Bottom - 48, 24));
        return new IllustratedProgressBarBtn
        {
            Extent = r.Size, Children = [k.Root], Pulse = pulse, bubbleTipTransform = bubble,
            barBtn = k.In(swell).Chest(0, -8, last ? 112 : 90, ChestState.Locked), Mark = k.Badge(0, 46, "", Blue, 24),
            textTipStr = says.Write("", 0, tip.Top + 42, 30, Ink, Align.Center, maxWidth: tip.Width - 40),
            textDiamond = goods.Sum("diamond", "", 0, 0, 32), textMoney = goods.Sum("coin", "", 0, 0, 32),
        };
    }

    private static IllustratedItem Card(Catalogue from)
    {
        Rect r = CardPlan, view = new(14, 14, r.Width - 28, 268);
        var k = new Kit(from, r);
        CardButton card = k.CardButton(r);
        k = k.In(card);
        return new IllustratedItem
        {
            Extent = r.Size, Children = [k.Root], mineBtn = card, LockedBg = k.Stage(view, Faded, 0), CharacterBg = k.Stage(view, Blue),
            Character = k.Show(null, view.MidX, view.MidY + 2, 256), Sight = k.Show(null, view.MidX, view.MidY, 176),
            Riddle = k.Write("?", view.MidX, view.MidY, 130, Faded.Contour, Align.Center),
            NameText = k.Paragraph("", Rect.Around(r.MidX, 314, r.Width - 22, 58), 30, Ink, face: Face.Heading),
            starObjArray = k.Rank(r.MidX, r.Bottom - 36, 0, 40), redImage = k.Dot(r.Right - 10, 10),
        };
    }
}
