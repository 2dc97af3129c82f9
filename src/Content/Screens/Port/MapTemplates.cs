using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>Choosing the next port, on the map or in a list.</summary>
public static class MapTemplates
{
    private const int MostGuests = 7;

    private static readonly Rect Sheet = new(50, 70, 1820, 974);
    private static readonly Rect Sea = new(76, 96, 1768, 686);

    [Screen]
    public static PortPanel PortPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button dimmer = screen.Dim();
        Box sheet = screen.Group();
        Kit k = screen.In(sheet);
        k.Panel(Sheet);
        Box map = k.Group(Sheet);
        Box list = k.Group(Sheet);
        Kit m = k.In(map);
        Kit l = k.In(list);

        Box chart = m.Group(Sea).With(it => it.Reading = Reading.LeftToRight);
        Kit c = m.In(chart);
        c.Paint(Sea, "chart", Chart.Water);
        Kit window = c.In(c.Clip(Sea));
        Box[] pages =
        [
            .. Marivos.PortPanel.portTypes.Chunk(Marivos.PortPanel.PortsOnPage).Select((ports, page) => Page(window, ports, page)),
        ];
        c.Hollow(Sea, 30, 10, 0.35f);

        Rect shelf = l[l.Shelf(new Rect(Sheet.Left + 30, Sheet.Top + 80, Sheet.Width - 60, Sheet.Height - 112))];
        ScrollRectPro cards = l.Scroll(shelf, 18, padding: new Padding(24, 22, 52, 22));
        l.ScrollMark(new Rect(shelf.Right - 30, shelf.Top + 24, 14, shelf.Height - 48), cards);
        k.Ribbon(Sheet.MidX, Sheet.Top + 12, "$Map_title_destination", Blue);
        return new PortPanel
        {
            Children = [screen.Root],
            TweenTarget = sheet,
            bgImg = dimmer,
            Con = map,
            ConList = list,
            portItemScrollRect = cards,
            PortPageDic = pages,
            conPortItems = chart.All<ConPortItem>(),
            leftBtn = c.SignButton(Sea.Left + 62, Sea.MidY + 30, "left", Cream, 88).Named("leftBtn"),
            rightBtn = c.SignButton(Sea.Right - 62, Sea.MidY + 30, "right", Cream, 88).Named("rightBtn"),
            leftTagTips = c.Dot(Sea.Left + 98, Sea.MidY - 8),
            rightTagTips = c.Dot(Sea.Right - 26, Sea.MidY - 8),
            bottom = m.Put(Card(from, Sheet.Width - 60, 204, Yellow), Sheet.MidX, Sea.Bottom + 124).Named("bottom"),
            portItem = () => Card(from, shelf.Width - 76, 176, Green),
            ShowPortItemBtn = l.Button(new Rect(Sheet.MidX - 190, Sheet.Bottom - 96, 380, 88), "$Map_des_newport", Blue, "sign/below")
                .Named("ShowPortItemBtn")
                .Bobs(),
            switchBtn = k.SignButton(Sheet.Left + 84, Sheet.Top + 18, "list", Blue, 92).Named("switchBtn"),
            shinDoorBtn = k.Button(new Rect(Sheet.Right - 400, Sheet.Top - 22, 300, 80), "$Hull_des_consume", Purple, "shirt")
                .Named("shinDoorBtn"),
            closeBtn = k.Close(Sheet.Right - 24, Sheet.Top + 24),
        };
    }

    [Screen]
    public static OilTankNotEnoughPanel OilTankNotEnoughPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button dimmer = k.Dim();
        Rect r = new(580, 140, 760, 800);
        Rect view = new(r.Left + 60, r.Top + 90, r.Width - 120, 330);
        Dialog dialog = k.Dialog(r, "$Main_title_fuel");
        k = k.In(dialog);
        Kit stage = k.In(k.Stage(view, Sky));
        stage.Icon("engine", view.MidX - 90, view.MidY + 6, 250);
        stage.Icon("oil", view.MidX + 150, view.MidY + 34, 170).Bobs();
        k.Paragraph("$Tip_text_fuel", new Rect(view.Left, view.Bottom + 14, view.Width, 100), 40, Ink, face: Face.Heading);
        k.Paragraph("$Bdes_15", new Rect(view.Left, view.Bottom + 112, view.Width, 90), 30, InkSoft);
        return new OilTankNotEnoughPanel
        {
            Children = [k.Root],
            TweenTarget = dialog,
            bgImg = dimmer,
            closeBtn = dialog.Close,
            goBtn = k.Button(new Rect(r.MidX - 200, r.Bottom - 158, 400, 112), "$Map_button_view", Yellow, "engine").Named("goBtn"),
        };
    }

    private static Box Page(Kit window, PortType[] ports, int number)
    {
        Box page = window.Group(Sea);
        Kit k = window.In(page);
        k.Paint(new Rect(Sea.Left, 560, Sea.Width, 220), "course", Chart.Course);
        foreach (
            (float x, float y, float size) in ((float, float, float)[])[(1640, 180, 300), (270, 190, 230), (700 + number * 280, 190, 170)]
        )
            k.Paint(Rect.Around(x, y, size, size * 0.5f), "cloud", Chart.Cloud, margin: 24).Bobs(size / 50);
        float step = ports.Length == 2 ? 720 : 520;
        foreach ((int i, PortType port) in ports.Index())
            Island(k, port, Sea.MidX + (i - (ports.Length - 1) / 2f) * step, 450 + (i + number) % 2 * 36 - 18);
        // In the corners, where no page has a name.
        k.Icon("sea/red boat", Sea.Right - 100, 690, 150).Bobs(4);
        k.Icon("sea/dolphin", Sea.Left + 90, 722, 110).Bobs(9);
        return page;
    }

    private static void Island(Kit page, PortType port, float x, float y)
    {
        Rect land = Rect.Around(x, y, 450, 210);
        Rect sign = Rect.Around(x, y + 172, 270, 92);
        Rect whole = Rect.Between(x - 240, y - 250, x + 240, sign.Bottom);
        Box group = page.Group(whole);
        Box face = page.In(group).Group(whole);
        Kit k = page.In(face);
        int seed = (int)port % 10;
        k.Paint(land, $"island {seed}", (canvas, r, _) => Chart.Island(canvas, r, seed), margin: 100);
        Plate shade = k.Paint(land, $"shaded island {seed}", (canvas, r, _) => Chart.Shade(canvas, r, seed), margin: 100);
        Icon[] things =
        [
            Thing($"port/{port} tree", -160, 34, 150),
            Thing($"port/{port} tree", 156, 40, 130),
            Thing($"port/{port} on the map", 0, 84, 330),
        ];
        Plate ring = k.Chosen(sign, 30);
        k.Glass(sign, 30, 0.9f);
        page.Become(
            group,
            new ConPortItem
            {
                Name = $"Island{port}",
                PortItemImage = things,
                Unlock = shade,
                selected = ring,
                locationIcon = k.Icon("liner", x - 205, y + 160, 130).Bobs(4),
                PortName = k.Write("", x, sign.Top + 29, 34, White, Align.Center, contour: Night, maxWidth: 240),
                TimeText = k.Sum("sign/clock", "", x, sign.Top + 66, 26, Lime, Night, 240),
                NewIcon = k.Badge(sign.Right - 12, sign.Top - 2, "$Portrait_des_new", Red),
                PortItemBtn = page.In(group).Cover(whole, face).Named("PortItemBtn"),
            }
        );

        Icon Thing(string picture, float beside, float foot, float size) =>
            k.Put(
                new Icon { Shows = picture, UnknownColour = Hex(0x2B4A68) },
                new Rect(x + beside - size / 2, y + foot - size, size, size)
            );
    }

    private static PortItem Card(Catalogue from, float width, float height, Tone button)
    {
        var r = new Rect(0, 0, width, height);
        var k = new Kit(from, r);
        k.Shadow(r, 30, 5, 6, 0.22f);
        Plate rim = k.Round(r.Inset(-4), 34, White);
        k.Round(r, 30, White, Cream.Body);
        float emblem = height - 28;
        float x = emblem + 52;
        float guests = width * 0.36f;
        float photo = MathF.Min(height / 2, 90);
        Kit name = k.In(k.Line(x, height * 0.32f, 18, from: Side.Left));
        Kit facts = k.In(k.Line(x, height * 0.68f, 24, from: Side.Left));
        k.Write("$Map_des_passenger", guests, 32, 24, InkSoft, face: Face.Body, maxWidth: 640);
        var choice = new Rect(width - 350, r.MidY - 52, 320, 104);
        return new PortItem
        {
            Extent = r.Size,
            Children = [k.Root],
            ItemImage = rim,
            PortIcon = k.Emblem(18 + emblem / 2, r.MidY, emblem, null, Blue),
            PortName = name.Write("", 0, 0, 42, Ink, maxWidth: 270),
            NewIcon = name.Badge(0, 0, "$Portrait_des_new", Red, maxWidth: 130),
            TimeText = facts.Sum("timer", "", 0, 0, 33),
            StaminaText = facts.Sum("oil", "", 0, 0, 33),
            LockText = facts.Sum("star", "-", 0, 0, 33, Bad, maxWidth: 360),
            visitorList =
            [
                .. Enumerable
                    .Range(0, MostGuests)
                    .Select(i => k.Portrait(new Rect(guests + i * (photo + 12), r.MidY + 18 - photo / 2, photo, photo), null, Blue)),
            ],
            SetBtn = k.Button(choice, "$Map_button_destination", button).Named("SetBtn"),
            SetBtnIcon = k.Tick(choice.Right - 10, choice.Top + 6, 56),
            InLocation = k.Sum("anchor", "$Map_des_currentlocation", choice.MidX, choice.MidY, 34, maxWidth: 330),
            LookAD = k.Button(choice, "$Map_des_unlock", Grey, "sign/lock").With(shut => shut.Interactable = false),
        };
    }
}
