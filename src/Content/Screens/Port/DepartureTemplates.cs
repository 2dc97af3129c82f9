using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>The last look at the passenger list, inviting passengers for it, and the banner under which the ship leaves.</summary>
public static class DepartureTemplates
{
    private const int Across = 7;

    private static readonly Rect Sheet = new(180, 136, 1560, 906);
    private static readonly Rect SmallCard = new(0, 0, 170, 206);

    [Screen]
    public static AssuresPanel AssuresPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button dimmer = screen.Dim();
        Box sheet = screen.Group();
        Kit k = screen.In(sheet);
        Rect r = Sheet;
        Dialog dialog = k.Dialog(r, "$Solicit_title_list", Blue);

        Box shelf = k.Group(new Rect(r.Left + 44, r.Top + 138, r.Width - 88, 590));
        Rect field = k[k.In(shelf).Shelf(k[shelf])];
        ScrollRectPro list = k.In(shelf).Scroll(field, 12, padding: new Padding(0, 6, 0, 16));
        k.In(shelf).ScrollMark(new Rect(field.Right - 22, field.Top + 14, 14, field.Height - 28), list);
        (Box recruits, Grid recruitCards) = Block(k.In(list), "$Solicit_des_thisrecruitment", Green);
        (Box staying, Grid stayingCards) = Block(k.In(list), "$Solicit_des_onboard", Blue);

        SlabButton sail = k.Slab(new Rect(r.MidX - 280, r.Bottom - 160, 560, 130), Yellow).Named("startSailingBtn");
        Rect face = k[sail];
        Rect oil = new(face.Right - 180, face.MidY - 33, 156, 66);
        k.In(sail).Icon("helm", face.Left + 76, face.MidY, 104, turn: 12);
        k.In(sail)
            .Write("$Solicit_button_setout", face.Left + 252, face.MidY, 52, White, Align.Center, contour: Yellow.Contour, maxWidth: 236);
        k.In(sail).Round(oil, 33, Hex(0x96500E, 0.55f));
        sail.Glints = true;

        AssuresContent content = RecruitList(screen);
        Kit buttons = screen.In(content);
        buttons = buttons.In(buttons.Line(960, 966, 60));
        var button = new Rect(0, 0, 380, 128);
        return new AssuresPanel
        {
            Children = [screen.Root],
            TweenTarget = sheet,
            bgImg = dimmer,
            closeBtn = dialog.Close,
            Recruits = content,
            fuelOilBtn = k.Balances(k.Width - Measures.Edge).FuelOilBtn(),
            desBtn = k.SignButton(r.Right - 24, r.Top + 108, "question", Purple).Named("desBtn"),
            peopleNumText = k.Counter(r.Left + 58, r.Top + 84, 220, "guests", "", false).Label,
            NoContent = WavingGuests(k),
            BeContent = shelf,
            ItemContent = list,
            AssuresItem = () => Card(new Kit(from, SmallCard)),
            newItemContentObj = recruits,
            newItemContent = recruitCards,
            passItemContentObj = staying,
            passItemContent = stayingCards,
            NoEarningsTipText = k.Write("", r.MidX, r.Top + 100, 31, Ink, Align.Center, Face.Body, maxWidth: 940),
            NoAssuresBtn = k.Button(new Rect(r.MidX - 240, r.Bottom - 158, 480, 126), "$Solicit_button_solicit", Yellow, "sign/invite")
                .Named("NoAssuresBtn"),
            startSailingBtn = sail,
            gasText = k.In(sail).Sum("oil", "", oil.MidX, oil.MidY, 38, White, Yellow.Contour, 146),
            gasAnimaText = screen.Sum("oil", "", oil.MidX, oil.MidY, 46, White, Night),
            AdAssuresBtn = buttons
                .Price(button, "$Solicit_button_again", "sign/film", "$Accelerate_button_free", Purple)
                .Named("AdAssuresBtn"),
            // In the middle, where a hand that hurries on already is.
            ConfirmBtn = buttons.Button(button with { Width = 460 }, "$Solicit_button_confirm", Yellow).Named("ConfirmBtn"),
            DiamondAssuresBtn = buttons.Price(button, "$Solicit_button_solicit3", "diamond", "0", Blue).Named("DiamondAssuresBtn"),
            AssuresPanelMask = screen.Group().With(mask => mask.CatchesTaps = true),
            DesView = Explanation(screen),
        };
    }

    [Screen]
    public static SailingPopUpPanel SailingPopUpPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button dimmer = k.Dim();
        Plate rays = k.Rays(960, 540, 900, Hex(0x8FE3FF, 0.5f), 18);
        Box banner = k.Group(Rect.Around(960, 540, 1500, 540));
        Kit b = k.In(banner);
        foreach (float x in (float[])[550, 1370])
        {
            b.Round(Rect.Between(x - 8, -700, x + 8, 470), 8, Hex(0x7A4A22));
            b.Round(Rect.Between(x - 4.5f, -700, x + 4.5f, 470), 4, Hex(0xE2B273));
        }
        b.Ribbon(960, 540, "", Red, 200).Least = new Vector2(1200, 200);

        // On a medallion, or a lobster or a tulip would be lost in the ribbon's red.
        b.Round(Rect.Disc(520, 532, 160), 160, Yellow.Body, Yellow.Contour);
        b.Round(Rect.Disc(520, 532, 146), 146, White, Hex(0xCDEEFF));
        return new SailingPopUpPanel
        {
            Children = [k.Root],
            bgImg = dimmer,
            Rays = rays,
            sailCon = banner,
            PortName = b.Ribbon(1100, 706, "", Blue, 150, maxWidth: 700),
            Emblem = b.Icon("liner", 520, 532, 236).Bobs(),
            titleText = b.Write("", 1100, 538, 108, White, Align.Center, contour: Red.Contour, maxWidth: 780),
        };
    }

    private static Box WavingGuests(Kit k)
    {
        var view = new Rect(Sheet.Left + 50, Sheet.Top + 138, Sheet.Width - 100, 580);
        Plate stage = k.Stage(view, Sky);
        foreach ((int i, string guest) in ((string[])["Tourist", "Grandma", "Boy", "Diva"]).Index())
            k.In(stage)
                .Person(guest, view.MidX - 390 + i * 260, view.Bottom - 56 - i % 2 * 14, 410)
                .Enters(Entrance.Rise, 0.15f + i * 0.07f);
        return stage;
    }

    private static (Box, Grid) Block(Kit list, string title, Tone tone)
    {
        Line block = list.Line(0, 0, 22, down: true, from: Side.Left);
        list.In(block).Badge(0, 0, title, tone, align: Align.Left);
        Grid cards = list.In(block)
            .Grid(new Rect(0, 0, Across * (SmallCard.Width + 31) - 31, 0), SmallCard.Width, SmallCard.Height, 31, Side.TopLeft);
        cards.Columns = Across;
        cards.Fits = Fit.Height;
        return (block, cards);
    }

    private static AssuresItem Card(Kit k)
    {
        Rect r = k.Screen;
        return new AssuresItem
        {
            Extent = r.Size,
            Children = [k.Root],
            Card = k.Guest(r).With(card => card.CatchesTaps = false),
            lockImage = k.Glyph("lock", r.Right - 24, r.Top + 52, 30, White, Night),
            Shine = k.Sparks(r.MidX, r.MidY, r.Width * 0.8f),
        };
    }

    private static AssuresContent RecruitList(Kit screen)
    {
        Box group = screen.Group();
        Kit k = screen.In(group);
        k.Glow(960, 540, 760, Hex(0x7FD4FF, 0.5f)).ScaleY = 0.6f;
        k.Rays(960, 540, 900, Hex(0x8FE3FF, 0.4f), 18);
        k.At(Side.Top).Ribbon(960, Measures.TopLine, "$Solicit_des_solicit", Blue);
        Line rooms = k.Line(960, 168, 20);
        k.In(rooms).Write("$Solicit_des_cabins", 0, 0, 34, White, contour: Night, maxWidth: 420);
        ScrollView list = k.List(new Rect(150, 208, 1620, 676), 192, 262, 30, Card, Across);
        list.margin = list.margin with { Top = 46, Bottom = 30 };
        k.ScrollMark(new Rect(1776, 240, 14, 620), list);
        return screen.Become(
            group,
            new AssuresContent
            {
                _scrollView = list,
                roomTipCon = rooms,
                _diamondBtn = k.Balances(k.Width - Measures.Edge).DiamondBtn(),
                desBtn = k.At(Side.TopLeft).SignButton(63, Measures.TopLine, "question", Purple).Named("desBtn"),
                Rooms = ((GuestRoomLevel[])[GuestRoomLevel.Level3, GuestRoomLevel.Level2, GuestRoomLevel.Level1]).ToDictionary(
                    level => level,
                    level => Counter(k.In(rooms), (int)level)
                ),
                roomInfoAnimation = k.Group(),
            }
        );
    }

    private static RoomCounter Counter(Kit line, int stars)
    {
        var r = new Rect(0, 0, 280, 62);
        Box group = line.Group(r);
        Kit k = line.In(group);
        k.Pill(r);
        k.Icon("key", 142, r.MidY, 42);
        return line.Become(
            group,
            new RoomCounter
            {
                Reading = Reading.LeftToRight, // or the two halves of the fraction change places
                StarIcon = k.Rank(66, r.MidY, stars, 38),
                AtCount = k.Write("", 206, r.MidY + 1, 34, Good, Align.Right),
                MaxCount = k.Write("", 207, r.MidY + 2, 30, Ink),
            }
        );
    }

    private static AssuresDesItem Explanation(Kit screen)
    {
        Box group = screen.Group();
        Button dimmer = screen.In(group).Dim(0.62f).Named("explanationBtn").With(it => it.GoesOn = true);
        var r = new Rect(300, 140, 1320, 910);
        Dialog dialog = screen.In(group).Dialog(r, "", Blue, close: false);
        dialog.All<Box>().ForEach(part => part.CatchesTaps = false); // a click anywhere goes on
        Kit k = screen.In(dialog);
        (string[] Pictures, string Text)[] notes =
        [
            (["coin"], "$Solicit_des_note1"),
            (["star"], "$Solicit_des_note2"),
            (["sign/clock"], "$Solicit_des_note5"),
            (["sign/lock"], "$Solicit_des_note6"),
            (["key"], "$Solicit_des_note3"),
            (["star", "key"], "$Solicit_des_note7"),
            (["map"], "$Solicit_des_note4"),
        ];
        return screen.Become(
            group,
            new AssuresDesItem
            {
                Dialog = dialog,
                closeBtn = dimmer,
                light = k.Glow(r.Left + 210, r.MidY, 205, Gold),
                Card = k.Guest(Rect.Around(r.Left + 210, r.MidY, 280, 400)).With(card => card.CatchesTaps = false),
                contentObj = [.. notes.Select((note, i) => Note(new Rect(r.Left + 400, r.Top + 84 + i * 106, r.Width - 450, 98), note))],
                closeText = k.Write("$Upgrade_text_continue", r.MidX, r.Bottom - 48, 32, InkSoft, Align.Center, maxWidth: 900),
            }
        );

        Box Note(Rect place, (string[] Pictures, string Text) note)
        {
            Plate row = k.Row(place);
            float step = 82f / note.Pictures.Length;
            foreach ((int i, string picture) in note.Pictures.Index())
                k.In(row).Icon(picture, place.Left + 20 + step * (i + 0.5f), place.MidY, step - 4).With(LookAsOnTheCard);
            k.In(row)
                .Paragraph(
                    note.Text,
                    Rect.Between(place.Left + 118, place.Top + 8, place.Right - 18, place.Bottom - 8),
                    28,
                    Ink,
                    Align.Left
                );
            return row;
        }

        static void LookAsOnTheCard(Icon picture)
        {
            picture.SignColour = White;
            picture.Contour = Night;
        }
    }
}
