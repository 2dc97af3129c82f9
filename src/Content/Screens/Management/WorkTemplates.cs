/*
 * Lays out the dialogs for speeding up building, hiring, shortages, repairs, collected coins and
 * decks, and the celebration of new rooms. Each public method makes a Kit, dims the screen, draws
 * from back to front and returns a panel whose fields hold the pieces that were made. The five
 * narrow dialogs share the rectangles Small, View, Words and Way, so a change to one of these
 * shows in all that use it. Nested kits keep the coordinates of the screen, except in lines, grids
 * and separate items, where places are counted from zero.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>The small dialogs around building, and those about decks that are shut or have just opened.</summary>
public static class WorkTemplates
{
    /// <summary>
    /// Six cards just fill the grid of the hint dialog; a larger number needs a larger shelf there
    /// too.
    /// </summary>
    private const int MostRooms = 6;

    /// <summary>
    /// Must stay above the three fields below: static fields are set in the order they are written,
    /// and those would otherwise be worked out from a Small that is still all zeros.
    /// </summary>
    private static readonly Rect Small = new(665, 190, 590, 730);
    /// <summary>
    /// The three parts stack without touching inside Small, which spans 190 to 920: the view from
    /// 280 to 620, the words from 634 to 756, the button from 764 to 876.
    /// </summary>
    private static readonly Rect View = new(Small.Left + 60, Small.Top + 90, Small.Width - 120, 340);
    private static readonly Rect Words = new(Small.Left + 50, Small.Top + 444, Small.Width - 100, 122);
    private static readonly Rect Way = new(Small.MidX - 190, Small.Bottom - 156, 380, 112);

    [Screen]
    public static BuildSpeedUpPanel BuildSpeedUpPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button dim = k.Dim();
        // Made after the dimming and before the dialog, so the balances stay bright but never
        // cover the dialog.
        Line balances = Diamonds(k);
        Dialog dialog = k.Dialog(Small, "", Blue).WithWideTitle();
        Kit d = k.In(dialog);
        // Shorter than View by 60 to make room for the bar: the stage ends at 560, the bar takes
        // 582 to 624, and the words begin at 634.
        Rect view = View with { Height = 280 };
        Kit stage = k.In(d.Stage(view, Sky));
        // The line places its children side by side, so both buttons can be given the same
        // rectangle, of which the size counts. Two of 246 and a gap of 18 make 510, within the 590
        // of the dialog; at the full 380 of Way they would not fit.
        Kit buttons = k.In(d.Line(Way.MidX, Way.MidY, 18));
        stage.Staff(view.MidX - 40, view.Bottom - 26, 210, "Engineer_1");
        stage.Icon("hammer", view.MidX + 110, view.MidY + 10, 110, turn: 12).Bobs();
        return new BuildSpeedUpPanel
        {
            Children = [k.Root],
            TweenTarget = dialog,
            bgImg = dim,
            closeBtn = dialog.Close.Named("closeBtn"),
            diamondCon = balances,
            TitleText = dialog.Title.Label,
            DescrText = d.Paragraph("", Words, 28, Ink),
            Site = d.Badge(view.MidX, view.Top + 6, "", Blue, 30, maxWidth: view.Width - 40),
            progress = d.Bar(new Rect(Small.Left + 90, Small.Top + 392, Small.Width - 180, 42), 0, Yellow),
            adBuyBtn = buttons
                .Price(Way with { Width = 246 }, "$Advertisement_button_watch", "sign/film", "$Accelerate_button_free", Purple)
                .Named("adBuyBtn"),
            diamondBuyBtn = buttons.Price(Way with { Width = 246 }, "$Build_des_diamonds", "diamond", "0", Yellow).Named("diamondBuyBtn"),
        };
    }

    [Screen]
    public static BuyEngineerPanel BuyEngineerPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button dim = k.Dim();
        Line balances = Diamonds(k);
        Dialog dialog = k.Dialog(Small, "", Red).WithWideTitle();
        Kit d = k.In(dialog);
        Kit stage = k.In(d.Stage(View, Sand));
        stage.Staff(View.MidX - 100, View.Bottom - 32, 240, "Engineer_1");
        // The mirroring is set on the whole figure. Staff has put the size on the puppet inside
        // it, so the height of 240 is kept.
        stage.Staff(View.MidX + 100, View.Bottom - 32, 240, "Engineer_2", "front_handsup").ScaleX = -1;
        d.Badge(View.Right - 60, View.Top + 6, "+1", Green, 36).Breathes();
        d.Paragraph("$Main_des_boatman", Words, 29, Ink);
        return new BuyEngineerPanel
        {
            Children = [k.Root],
            TweenTarget = dialog,
            bgImg = dim,
            closeBtn = dialog.Close.Named("closeBtn"),
            diamondCon = balances,
            TitleText = dialog.Title.Label,
            Site = d.Badge(View.MidX, View.Bottom, "", Blue, 30, maxWidth: Small.Width - 60),
            buyBtn = d.Price(Way, "$Staff_button_employment", "diamond", "0", Yellow).Named("buyBtn"),
        };
    }

    [Screen]
    public static NoneWaterAndElectricityPanel NoneWaterAndElectricityPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button dim = k.Dim();
        Dialog dialog = k.Dialog(Small, "", Red).WithWideTitle();
        Kit d = k.In(dialog);
        // detailText is the title on the ribbon and supplierText the paragraph below the stage.
        // The picture starts without an image, since what has run short is not known here.
        return new NoneWaterAndElectricityPanel
        {
            Children = [k.Root],
            TweenTarget = dialog,
            bgImg = dim,
            closeBtn = dialog.Close.Named("closeBtn"),
            detailText = dialog.Title.Label,
            conIcon = k.In(d.Stage(View, Sky)).Show(null, View.MidX, View.MidY, 230).Bobs(),
            supplierText = d.Paragraph("", Words, 28, Ink),
            getBtn = d.Button(Way, "$Task_button_go", Yellow).Named("getBtn"),
        };
    }

    [Screen]
    public static MaintainSmokePanel MaintainSmokePanel(Catalogue from)
    {
        var k = new Kit(from);
        Button dim = k.Dim();
        Dialog dialog = k.Dialog(Small, "$Main_title_boatman", Red).WithWideTitle();
        Kit d = k.In(dialog);
        Kit stage = k.In(d.Stage(View, Sand));
        // Children stand in the order in which they are made, so the initializer below decides it:
        // getBtn comes first, adBtn second.
        Kit buttons = k.In(d.Line(Way.MidX, Way.MidY, 18));
        stage.Staff(View.MidX - 50, View.Bottom - 32, 240, "Engineer_1");
        stage.Icon("hammer", View.MidX + 110, View.MidY + 10, 120, turn: 12).Bobs();
        d.Paragraph("$Build_des_advertisement", Words, 28, Ink);
        return new MaintainSmokePanel
        {
            Children = [k.Root],
            TweenTarget = dialog,
            bgImg = dim,
            closeBtn = dialog.Close,
            getBtn = buttons.Button(Way with { Width = 246 }, "$Manage_button_ok", Green).Named("getBtn"),
            adBtn = buttons
                .Price(Way with { Width = 246 }, "$Advertisement_button_watch", "sign/film", "$Accelerate_button_free", Purple)
                .Named("adBtn"),
        };
    }

    [Screen]
    public static CollectBuildingCoinPanel CollectBuildingCoinPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button dim = k.Dim();
        // With close set to false there is no closing button to hand over, so this is the one
        // dialog here whose panel gets no closeBtn. The ways out that the panel receives are bgImg
        // and okBtnA.
        Dialog dialog = k.Dialog(Small, "$Build_des_income", Blue, close: false).WithWideTitle();
        Kit d = k.In(dialog);
        k.In(d.Stage(View, Green)).Show("PIC_coin_pile_2", View.MidX, View.MidY, 250).Bobs();
        return new CollectBuildingCoinPanel
        {
            Children = [k.Root],
            TweenTarget = dialog,
            bgImg = dim,
            descrText = d.Paragraph("$Task_text_cash", Words, 36, Ink),
            okBtnA = d.Button(Way, "$Task_button_receive", Green).Named("okBtnA"),
        };
    }

    [Template]
    public static FloorUnlockHintPanel FloorUnlockHintPanel(Catalogue from)
    {
        var k = new Kit(from);
        var r = new Rect(420, 140, 1080, 800);
        Button dim = k.Dim();
        Dialog dialog = k.Dialog(r, "", Blue);
        Kit d = k.In(dialog);
        // The line sets out the lock and the sentence, which is why both are drawn at 0, 0. At its
        // widest it takes 84 + 18 + 860 = 962 of the dialog's 1080.
        Kit line = k.In(d.Line(r.MidX, r.Top + 130, 18));
        line.Icon("lock", 0, 0, 84);
        var shelf = new Rect(r.Left + 44, r.Top + 196, r.Width - 88, 556);
        d.Shelf(shelf);
        // The inset shelf leaves 932 by 496. Three cells of 290 with two gaps of 24 take 918, and
        // two rows of 232 with one gap take 488, so there is room for exactly MostRooms cards.
        Kit cards = k.In(d.Grid(shelf.Inset(30), 290, 232, 24, Side.Middle));
        // The spread runs through the range at once, so all six cards, room0 to room5, are in the
        // grid before the panel is returned, whatever number of rooms there is to show.
        return new FloorUnlockHintPanel
        {
            Children = [k.Root],
            TweenTarget = dialog,
            bgImg = dim,
            closeBtn = dialog.Close.Named("closeBtn"),
            TitleText = dialog.Title.Label,
            DescrText = line.Write("", 0, 0, 32, Ink, face: Face.Body, maxWidth: 860),
            Items = [.. Enumerable.Range(0, MostRooms).Select(i => Hint(cards).Named($"room{i}"))],
        };
    }

    [Screen]
    public static FloorBuildDetailsPanel FloorBuildDetailsPanel(Catalogue from)
    {
        var k = new Kit(from);
        var r = new Rect(560, 170, 800, 740);
        Button dim = k.Dim();
        Dialog dialog = k.Dialog(r, "", Blue);
        // Ends at 752. The text below it takes 766 to 866, which leaves 44 to the bottom edge of
        // the dialog.
        var view = new Rect(r.Left + 48, r.Top + 92, r.Width - 96, 490);
        Kit d = k.In(dialog);
        Kit stage = k.In(d.Stage(view, Purple));
        stage.Rays(view.MidX, view.MidY, 460, Hex(0xFFE9A0, 0.4f), 18);
        // MoreGameBtnImage is the large picture on the stage and not a button. It is drawn after
        // the rays and so lies over them.
        return new FloorBuildDetailsPanel
        {
            Children = [k.Root],
            TweenTarget = dialog,
            bgImg = dim,
            closeBtn = dialog.Close.Named("closeBtn"),
            TitleText = dialog.Title.Label,
            MoreGameBtnImage = stage.Show(null, view.MidX, view.MidY, 380).Bobs(),
            DescrText = d.Paragraph("", new Rect(view.Left, view.Bottom + 14, view.Width, 100), 30, Ink),
        };
    }

    [Screen]
    public static FloorUnlockNewPanel FloorUnlockNewPanel(Catalogue from)
    {
        var k = new Kit(from);
        // itemContent is an empty group as high as one NewRoom card, 330. The cards come from
        // buildingItemObj, which builds another at each call. The ribbon starts without a title.
        return new FloorUnlockNewPanel
        {
            Children = [k.Root],
            bgImg = k.Celebrate(520).Named("continueBtn"),
            allConCanvasGroup = k.Root,
            titleCanvasGroup = k.Ribbon(960, 190, "", Red, Measures.FeastTitle, 1500),
            continueText = k.Continue("$Upgrade_text_continue", 900),
            itemContent = k.Group(Rect.Around(960, 545, 264, 330)),
            buildingItemObj = () => NewRoom(from),
        };
    }

    /// <summary>
    /// With hands back the line itself once the button is in it, so callers can keep it as
    /// diamondCon.
    /// </summary>
    private static Line Diamonds(Kit k) => k.BalanceLine().With(line => k.In(line).DiamondBtn());

    private static FloorUnlockHintItem Hint(Kit k)
    {
        // The same size as a cell of the grid in FloorUnlockHintPanel; change both together or the
        // cards overlap or drift apart.
        var r = new Rect(0, 0, 290, 232);
        var view = new Rect(12, 12, r.Width - 24, 152);
        // Become makes the group the item, so the name roomN given by the caller lands on the
        // whole card, while the button inside it keeps the name btn.
        Box group = k.Group(r);
        CardButton card = k.In(group).CardButton(r).Named("btn");
        Kit on = k.In(card);
        return k.Become(
            group,
            new FloorUnlockHintItem
            {
                btn = card,
                buildImg = k.In(on.Stage(view, Sky, 0.4f)).Show(null, view.MidX, view.MidY, 136),
                nameText = on.Write("", r.MidX, r.Bottom - 36, 28, Ink, Align.Center, maxWidth: r.Width - 24),
                floorText = on.Badge(view.Left + 6, view.Top + 24, "", Blue, 22, Align.Left),
            }
        );
    }

    private static NewBuildingItem NewRoom(Catalogue from)
    {
        // The kit gets this rectangle in place of the screen, and Extent repeats its size, so
        // drawing and layout agree on how large the card is.
        var r = new Rect(0, 0, Marivos.FloorUnlockNewPanel.ItemWidth, 330);
        var k = new Kit(from, r);
        // The prize is made with empty texts, because the name has its own paragraph, which may
        // run over several lines between 238 and 316. The icon is moved down by 24 from where the
        // prize puts it.
        return new NewBuildingItem
        {
            Extent = r.Size,
            Children = [k.Root],
            View = k.ShiningPrize(r, null, "", "", Blue).With(card => card.Icon.Y += 24),
            buildingNameText = k.Paragraph("", new Rect(16, r.Bottom - 92, r.Width - 32, 78), 31, White, face: Face.Heading)
                .With(name => name.Outline = Feast),
        };
    }
}
