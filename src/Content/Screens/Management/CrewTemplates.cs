using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>The staff of a room, and the manager of a lobby.</summary>
public static class CrewTemplates
{
    private static readonly Rect LobbyDialog = new(665, 140, 590, 840);

    [Template]
    public static EmployeeInfoPanel EmployeeInfoPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button dim = k.Dim();
        Line balances = k.BalanceLine();
        Kit top = k.In(balances);
        var r = new Rect(330, 150, 1260, 850);
        Dialog dialog = k.Dialog(r, "", Blue);
        Kit d = k.In(dialog);
        var view = new Rect(r.Left + 48, r.Top + 92, 470, 700);
        Plate stage = d.Stage(view, Blue);
        StaffFigure figure = k.In(stage).Staff(view.MidX, view.Bottom - 120, 480);
        Plate tag = d.Glass(Rect.Around(view.MidX, view.Top + 74, 340, 58));
        var row = new Rect(r.Left + 560, r.Top + 330, r.Width - 608, 84);
        Box skills = d.Group(row);
        var button = new Rect(row.Left + 60, r.Bottom - 186, row.Width - 120, 128);
        return new EmployeeInfoPanel
        {
            Children = [k.Root],
            TweenTarget = dialog,
            bgImg = dim,
            closeBtn = dialog.Close.Named("closeBtn"),
            nameText = dialog.Title.Label,
            Balances = balances,
            empBtn = top.EmpBtn(),
            DiamondBtn = top.DiamondBtn(),
            MoneyBtn = top.MoneyBtn(),
            Backdrop = stage,
            employeeAnima = figure,
            Sparks = d.Sparks(view.MidX, view.MidY, 330),
            levelText = d.Badge(view.MidX, view.Top + 4, "", Green, 32),
            employeeDetail_BG = tag,
            lockTipText = k.In(tag).Sum("lock", "", view.MidX, view.Top + 74, 28, White, Night, maxWidth: 310),
            previousBtn = d.SignButton(view.Left + 56, view.Bottom - 52, "left", Cream).Named("previousBtn"),
            nextBtn = d.SignButton(view.Right - 56, view.Bottom - 52, "right", Cream).Named("nextBtn"),
            previePointToggles =
            [
                .. Enumerable.Range(-1, 3).Select(i => d.Round(Rect.Disc(view.MidX + i * 34, view.Bottom - 49, 11), 11, White)),
            ],
            skillDesc = d.Paragraph("", new Rect(row.Left + 8, r.Top + 100, row.Width - 16, 206), 32, Ink, Align.Left),
            attributes = d.Become(
                skills,
                new AttributesInfoItem
                {
                    Rows = [k.In(skills).Growth(row, "shoe", ""), k.In(skills).Growth(row with { Top = row.Top + 108 }, "shoe", "")],
                }
            ),
            lockBtn = d.Price(button, "", "coin", "0", Green).Named("lockBtn"),
            maxLevelNum = d.Laurels(button),
        };
    }

    [Template]
    public static EmployeeAutomationPanel EmployeeAutomationPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button dim = k.Dim();
        Button feast = k.Celebrate(480);
        var r = new Rect(300, 130, 1320, 860);
        Dialog dialog = k.Dialog(r, "", Blue);
        Kit d = k.In(dialog);
        var row = Rect.Between(r.Left + 18, r.Top + 140, r.Right - 18, r.Top + 566);
        var gift = new Rect(r.MidX - 480, r.Bottom - 160, 440, 112);
        d.Row(gift);
        d.Write("$Facilities_des_reward", gift.Left + 36, gift.MidY + 1, 30, InkSoft, face: Face.Body, maxWidth: 190);
        SlabButton take = d.Button(gift with { Left = r.MidX + 20, Width = 460 }, "", Green).Named("receiveBtn");
        return new EmployeeAutomationPanel
        {
            Children = [k.Root],
            TweenTarget = dialog,
            bgImg = dim,
            Feast = feast,
            closeBtn = dialog.Close.Named("closeBtn"),
            titleText = dialog.Title,
            desText = d.Paragraph("", new Rect(r.Left + 60, r.Top + 70, r.Width - 120, 76), 30, Ink),
            cardObj = () => Post(from),
            noScrollView = d.Line(row, 35),
            scrollView = d.Scroll(row, 24, down: false, new Padding(26, 0)),
            conditionText = d.Write("", r.MidX - 476, r.Top + 594, 27, InkSoft, face: Face.Body, maxWidth: 950),
            progress = d.Bar(new Rect(r.MidX - 480, r.Top + 620, 960, 44), 0, Green),
            rewardText = d.Sum("diamond", "", gift.Right - 110, gift.MidY, 48),
            receiveBtn = take,
            tips = k.In(take).Dot(r.MidX + 472, gift.Top + 6),
        };
    }

    [Template]
    public static BuyLobbyMgrPanel BuyLobbyMgrPanel(Catalogue from)
    {
        var k = new Kit(from);
        (Button dim, Line balances, Dialog dialog) = Manager(k, Yellow);
        k.In(balances).DiamondBtn();
        Rect r = LobbyDialog;
        Kit d = k.In(dialog);
        Kit buttons = k.In(d.Line(r.MidX, r.Bottom - 156, 18));
        var size = new Rect(0, 0, 246, 116);
        return new BuyLobbyMgrPanel
        {
            Children = [k.Root],
            TweenTarget = dialog,
            bgImg = dim,
            closeBtn = dialog.Close,
            Balances = balances,
            desText = d.Paragraph("", new Rect(r.Left + 56, r.Top + 456, r.Width - 112, 150), 29, Ink),
            freeBtn = buttons
                .Price(size with { Width = 400 }, "", null, "$Accelerate_button_free", Green)
                .Named("freeBtn")
                .With(button => button.Glints = true),
            adBtn = buttons.Price(size, "", "sign/film", "$Accelerate_button_free", Purple).Named("adBtn"),
            diamondBuyBtn = buttons.Price(size, "$Manage_button_recruit", "diamond", "0", Yellow).Named("diamondBuyBtn"),
            adCountText = d.Write("", r.Left + 163, r.Bottom - 64, 26, InkSoft, Align.Center, Face.Body, maxWidth: 260),
        };
    }

    [Template]
    public static LobbyMgrUpgradePanel LobbyMgrUpgradePanel(Catalogue from)
    {
        var k = new Kit(from);
        (Button dim, Line balances, Dialog dialog) = Manager(k, Blue);
        k.In(balances).EmpBtn();
        k.In(balances).DiamondBtn();
        Rect r = LobbyDialog;
        Kit d = k.In(dialog);
        var button = new Rect(r.Left + 90, r.Bottom - 186, r.Width - 180, 124);
        Box trial = d.Group(r);
        return new LobbyMgrUpgradePanel
        {
            Children = [k.Root],
            TweenTarget = dialog,
            bgImg = dim,
            closeBtn = dialog.Close,
            Balances = balances,
            titleText = dialog.Title.Label,
            trialCon = trial,
            taskText = k.In(trial).Paragraph("", new Rect(r.Left + 56, r.Top + 452, r.Width - 112, 88), 29, Ink),
            trialText = k.In(trial).Paragraph("", new Rect(r.Left + 56, r.Top + 552, r.Width - 112, 84), 27, InkSoft),
            trialOkBtn = k.In(trial).Button(button, "$Manage_button_ok", Green).Named("trialOkBtn"),
            storage = d.Growth(new Rect(r.Left + 34, r.Top + 500, r.Width - 68, 84), "chest", "$Manage_des_income"),
            upgradeBtn = d.Price(button, "$Diy_des_upgrade", "certificate", "0", Green).Named("upgradeBtn"),
            maxLvBtn = d.Button(button, "$Diy_des_maxed", Yellow, "sign/crown").Named("maxLvBtn"),
            Sparks = d.Sparks(r.MidX, r.Top + 270, 280),
        };
    }

    private static (Button Dim, Line Balances, Dialog Dialog) Manager(Kit k, Tone back)
    {
        Button dim = k.Dim();
        Line balances = k.BalanceLine();
        Dialog dialog = k.Dialog(LobbyDialog, "$Manage_title_lobbymanager", Blue).WithWideTitle();
        dialog.Close.Named("closeBtn");
        var view = new Rect(LobbyDialog.Left + 60, LobbyDialog.Top + 86, LobbyDialog.Width - 120, 350);
        k.In(k.In(dialog).Stage(view, back)).Staff(view.MidX, view.Bottom - 40, 260, "Lobby manager");
        return (dim, balances, dialog);
    }

    private static EmployeeItem Post(Catalogue from)
    {
        var k = new Kit(from, new Rect(0, 0, 290, 426));
        var r = new Rect(0, 12, 290, 372);
        ScaleButton button = k.Cover(r).Named("btn");
        Kit on = k.In(button);
        on.Shadow(r, 28, 6, 8, 0.3f);
        Plate stage = on.Stage(r, Blue);
        return new EmployeeItem
        {
            Extent = k.Screen.Size,
            Children = [k.Root],
            btn = button,
            ItemAnimaBg = stage,
            Figure = k.In(stage).Staff(r.MidX, r.Bottom - 50, 270),
            addBadge = on.Sign(r.MidX, r.Bottom - 8, 72, "plus", Green),
            levelText = on.Badge(r.MidX, r.Bottom - 4, "", Green, 29),
        };
    }
}
