using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>Building up a port, and the feast when a new one opens.</summary>
public static class DevelopmentTemplates
{
    private const int Buildings = PortBuildingManager.HighestLevel - 1;

    [Screen]
    public static PortBuildingPanel PortBuildingPanel(Catalogue from)
    {
        var k = new Kit(from);
        k.Shore().Alpha = 0.7f;
        Box pool = k.In(k.Group().With(scene => scene.Reading = Reading.LeftToRight)).Pool(0.66f, 960, 540, 250).Hidden();

        // These four are put over their places in the scene.
        PriceButton invest = k.Price(Rect.Around(960, 540, 330, 120), "$Port_des_notinvested", "invest", "$Port_button_start", Green)
            .Named("InvestBtn");
        ScaleButton collect = k.Target(Rect.Around(960, 540, 330, 140), shrinks: true).Named("InvestConBtn");
        SlabButton timer = k.Slab(Rect.Around(960, 540, 250, 92), Blue).Named("buildTimeBtn");
        Box bubble = k.In(collect).Group(k[collect]);
        Kit b = k.In(bubble);
        b.Bubble(k[collect], 960, 642);
        Rect face = k[timer];
        k.In(timer).Icon("barrier", face.Left + 44, face.MidY, 64);

        // The progress stays over the water, for the port is never mirrored.
        Box info = k.In(k.Group().With(side => side.Reading = Reading.LeftToRight)).Group();
        Box top = k.Group();
        Box right = k.Group();
        Box pay = k.Group(Rect.Around(960, 540, 500, 320));
        var r = new Rect(28, 254, 436, 572);
        Box sheet = k.In(info).At(Side.Left).Group(r);
        Kit i = k.In(k.In(sheet).Panel(r));
        i.Write("$Port_des_status", r.Left + 138, r.Top + 56, 28, InkSoft, face: Face.Body, maxWidth: 260);
        i.Write("$Port_des_income", r.Left + 36, r.Bottom - 56, 26, InkSoft, face: Face.Body, maxWidth: 190);
        PortBuildingRow[] rows =
        [
            .. Enumerable.Range(0, Buildings).Select(row => Row(i, new Rect(r.Left + 32, r.Top + 146 + row * 84, 372, 70), row)),
        ];
        Box tip = k.In(info).Group(Rect.Disc(0, 0, 0));
        i.In(tip).Bubble(new Rect(224, -42, 220, 84), 192, 0);

        var name = new Rect(150, 22, 800, 116);
        Kit plate = k.In(k.In(top).At(Side.TopLeft).Glass(name, 34, 0.86f));
        Kit purse = k.In(top).Balances(k.Width - Measures.Edge);
        var tile = new Rect(k.Width - 140, k.Height - 140, 112, 112);
        SlabButton ports = k.In(right).At(Side.BottomRight).Tile(tile, "invest", "$Main_button_ports").Named("PortBuildBtn");
        return new PortBuildingPanel
        {
            Children = [k.Root.Recedes()],
            Pool = pool,
            TopCon = top,
            RightCon = right,
            PortInfoView = info,
            InfoSheet = sheet,
            backBtn = k.In(top).At(Side.TopLeft).Back(80, 80),
            Emblem = plate.Emblem(name.Left + 62, name.MidY, 92, null, Blue),
            StartPortName = plate.Write("", name.Left + 124, name.Top + 30, 38, White, contour: Night, maxWidth: 640),
            desText = plate.Paragraph("", new Rect(name.Left + 124, name.Top + 52, 656, 60), 24, Pale, Align.Left),
            InvestBtnCon = purse.InvestBtnCon(),
            diamondBtn = purse.DiamondBtn(),
            moneyBtn = purse.MoneyBtn(),
            PortBuildBtn = ports,
            PortBuildBtnTagTips = k.In(ports).Dot(tile.Right - 8, tile.Top + 6).Hidden(),
            InvestBtn = invest,
            TagTips = k.In(invest).Dot(1117, 486),
            InvestConBtn = collect,
            InvestConAnima = bubble,
            icon = b.Icon(null, 865, 540, 108),
            InvestConTime = b.Sum("hourglass", "", 1018, 540, 32, maxWidth: 190),
            InvestCoin = b.Sum("coin", "", 1018, 512, 36, Good, maxWidth: 190),
            CollectBadge = b.Badge(1018, 566, "$Settlement_des_collect", Green, 29, maxWidth: 196).Breathes(1.06f),
            ProCpinText = i.Sum("coin", "", r.Right - 34, r.Bottom - 56, 34, maxWidth: 170, align: Align.Right),
            buildingIcon = i.Icon("crane", r.Left + 78, r.Top + 78, 94),
            CountDownText = i.Write("", r.Left + 138, r.Top + 98, 52, Good),
            Rows = rows,
            RawardInfo = tip,
            numText = i.In(tip).Sum("coin", "", 334, 0, 36, maxWidth: 196),
            buildTimeBtn = timer,
            buildTime = k.In(timer).Write("", face.Left + 160, face.Top + 28, 31, White, Align.Center, contour: Blue.Contour),
            progreeRect = k.In(timer).Bar(new Rect(face.Left + 95, face.Bottom - 31, 130, 18), 0, Yellow, paper: false),
            PayCon = pay,
            payBtn = k.In(pay).Price(new Rect(804, 500, 312, 128), "$Main_button_build", "coin", "0", Green).Named("payBtn"),
            PlotName = k.In(pay).Badge(960, 406, "", Blue, 32, maxWidth: 480),
            buildCanTime = k.In(pay).TimeLeft(960, 466, ""),
            closeBtn = k.In(pay).Close(1168, 560),
        };
    }

    [Screen]
    public static PortUnderConstructionPanel PortUnderConstructionPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button dimmer = screen.Dim();
        Rect r = new(590, 235, 740, 610);
        Rect site = new(r.Left + 56, r.Top + 84, r.Width - 112, 256);
        Rect button = new(0, 0, 304, 112);
        Dialog dialog = screen.Dialog(r, "$Build_des_diamonds", Blue);
        Kit k = screen.In(dialog);
        Kit stage = k.In(k.Stage(site, Sky));
        Kit buttons = k.In(k.Line(r.MidX, r.Bottom - 98, 20));
        Icon building = stage.Put(new Icon { Grey = 0.6f }, Rect.Around(site.MidX + 30, site.MidY - 6, 360, 236));
        stage.Icon("barrier", site.Right - 90, site.Bottom - 66, 120);
        stage.Person("Engineer", site.Left + 110, site.Bottom - 18, 204);
        return new PortUnderConstructionPanel
        {
            Children = [screen.Root.Recedes()],
            TweenTarget = dialog,
            bgImg = dimmer,
            closeBtn = dialog.Close,
            Building = building,
            diamondBtn = screen.Balances(k.Width - Measures.Edge).DiamondBtn(),
            TimeLeft = k.Badge(site.MidX, site.Bottom, "", Blue, 34),
            AreaName = k.Write("", r.MidX, site.Bottom + 68, 36, Ink, Align.Center, maxWidth: site.Width),
            ADBuyBtn = buttons.Price(button, "$Build_button_complete", "sign/film", "$Accelerate_button_free", Purple).Named("ADBuyBtn"),
            DiamondBuyBtn = buttons.Price(button, "$Build_button_complete", "diamond", "0", Yellow).Named("DiamondBuyBtn"),
        };
    }

    [Screen]
    public static ResearchPortRewardPanel ResearchPortRewardPanel(Catalogue from)
    {
        var k = new Kit(from);
        return new ResearchPortRewardPanel
        {
            Children = [k.Root],
            allConCanvasGroup = k.Root,
            bgImg = k.Celebrate(510).Named("continueBtn"),
            titleCanvasGroup = k.Ribbon(960, 152, "$Port_title_Unlock", Red, Measures.FeastTitle, 1500),
            PortLogoImage = k.Emblem(960, 510, 430, null, Blue),
            portNameText = k.Ribbon(960, 800, "", Blue),
            Sparks = k.Sparks(960, 510, 560, 20),
            continueText = k.Continue("$Upgrade_text_continue", 950),
        };
    }

    /// <summary>A port as a model on a board, for its page in the album.</summary>
    [Template]
    public static IEnumerable<(string, Recipe)> Souvenirs() =>
        Ports.Styles.Select(port =>
            (
                $"img_port_{port.Key}",
                (Recipe)
                    new ClayRecipe(
                        model =>
                            model
                                .Box(0, -0.4f, 0, 12.4f, 0.4f, 10, 0.16f, Palette.Oak)
                                .With(-2.8f, 0, -1.8f, port.Value.Monument, 0.7f)
                                .With(3.2f, 0, -2.4f, port.Value.Landmarks[^1])
                                .With(-3, 0, 3.2f, port.Value.Tree)
                                .With(3.2f, 0, 2.4f, port.Value.Landmarks[0]),
                        52
                    )
            )
        );

    private static PortBuildingRow Row(Kit panel, Rect r, int index)
    {
        Box group = panel.Group(r);
        Kit k = panel.In(group);
        k.Well(r, 0xF0D5A8);
        return panel.Become(
            group,
            new PortBuildingRow
            {
                Ready = k.Block(r, Yellow, 22),
                Taken = k.Row(r),
                Title = k.Paragraph("", new Rect(r.Left + 20, r.Top + 2, 264, r.Height - 4), 27, Ink, Align.Left, Face.Heading),
                Chest = k.Chest(r.Right - 46, r.MidY, 74, ChestState.Locked).Named($"chest{index}"),
                Dot = k.Dot(r.Right - 10, r.Top + 6),
            }
        );
    }
}
