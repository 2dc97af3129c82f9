/*
 * Builds the dialogs of the events on one shared card. A panel method first calls Begin for the
 * dimmed screen, the card and two kits, then fills the card from the top with a picture area, a
 * line of text or a speaker, and a button or the pay block at the foot. Line, Speaker and Pay
 * place themselves by the same few rectangles, so a change to one of these moves parts in several
 * panels. Texts and pictures given as "" or null are filled later through the fields of the
 * returned panel.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>One card for every event: a picture, perhaps a passenger who speaks, a line, and the way on.</summary>
public static class EventTemplates
{
    /// <summary>
    /// Must stay above the other rectangles: static fields are set in the order they are written,
    /// and View and Foot read Card. It spans 665 to 1255 across and 140 to 960 down, so its middle
    /// is that of a screen 1920 wide.
    /// </summary>
    private static readonly Rect Card = new(665, 140, 590, 820);
    /// <summary>
    /// The three heights leave different room below the picture. Low ends at 502 and is meant for
    /// panels with a speaker, High at 562 for a text of 120 above the pay block, Whole at 602 for a
    /// single line or text.
    /// </summary>
    private static readonly Rect Low = View(330);
    private static readonly Rect High = View(390);
    private static readonly Rect Whole = View(430);
    private static readonly Rect Foot = new(Card.MidX - 220, Card.Bottom - 154, 440, 112);

    [Screen]
    public static FlotsamEventPanel FlotsamEventPanel(Catalogue from)
    {
        (Kit screen, Button dim, Dialog card, Kit k) = Begin(from, "$Event_title_container", pays: true);
        Postcard box = k.Postcard(Whole);
        Line(k, "$Event_des_container", Whole, 84);
        // Unboxing is made from screen and not from k, after the card, so it lies over the card
        // and is no child of it. Made from k it would belong to the card and share its movement.
        return new FlotsamEventPanel
        {
            Children = [screen.Root],
            bgImg = dim,
            TweenTarget = card,
            Card = card,
            TitleImage = box,
            Pay = Pay(k),
            FlotsamAnima = Unboxing(screen),
        };
    }

    [Screen]
    public static ExtraVisitorPanel ExtraVisitorPanel(Catalogue from)
    {
        (Kit screen, Button dim, Dialog card, Kit k) = Begin(from, "$Event_title_invite");
        // The text of 170 fills the space between picture and button: it runs from 618 to 788, and
        // Foot begins at 806.
        return new ExtraVisitorPanel
        {
            Children = [screen.Root],
            bgImg = dim,
            TweenTarget = card,
            Card = card,
            TitleImage = k.Postcard(Whole),
            desText = Line(k, "", Whole, 170),
            AdBtn = k.Button(Foot, "$Event_button_invite", Purple, "sign/film").Named("AdBtn"),
        };
    }

    [Screen]
    public static VisitorTipEventPanel VisitorTipEventPanel(Catalogue from)
    {
        (Kit screen, Button dim, Dialog card, Kit k) = Begin(from, "$Event_title_esteem", pays: true);
        // The stage comes first because the portrait and the two icons are laid over it.
        k.Stage(Whole, Yellow);
        Framed guest = k.Portrait(Rect.Disc(Whole.MidX, Whole.MidY + 10, 134), null, Blue, round: true);
        k.Icon("praise", Whole.MidX + 170, Whole.MidY - 70, 120, turn: 12).Breathes();
        k.Icon("tip", Whole.MidX - 176, Whole.MidY + 80, 120, turn: -10).Bobs();
        Line(k, "$Event_des_comment", Whole, 84);
        return new VisitorTipEventPanel
        {
            Children = [screen.Root],
            bgImg = dim,
            TweenTarget = card,
            Card = card,
            headPortrait = guest.Icon,
            starCon = k.Rank(Whole.MidX, Whole.Bottom - 66, 0, 76),
            Pay = Pay(k),
        };
    }

    [Screen]
    public static FindGoodsPanel FindGoodsPanel(Catalogue from)
    {
        (Kit screen, Button dim, Dialog card, Kit k) = Begin(from, "$Event_title_retrieve");
        Plate stage = k.Stage(Low, Yellow);
        Icon thing = k.Icon(null, Low.MidX, Low.MidY + 16, 250).Named("TitleImage").Breathes(1.05f);
        thing.Add(new GuideSpot { Extent = new Vector2(Low.Width - 40, thing.Height), Y = -8 }); // wide enough for the guide's badge
        (Icon head, Label says) = Speaker(k);
        // One card serves both for asking and for thanking. The stage, the thing and the speaker
        // are shared, while these two groups use the same strip at the foot, so one of them is to
        // be shown at a time.
        Box request = k.Group();
        Box thanks = k.Group();
        // The line spreads the two sums around the middle of the card, which is why they are given
        // 0, 0 as their place below.
        Kit facts = k.In(k.In(request).Line(Card.MidX, Foot.Top - 64, 70));
        k.In(thanks).Icon("sparkles", Low.MidX + 140, Low.MidY - 50, 100).Breathes(1.2f);
        return new FindGoodsPanel
        {
            Children = [screen.Root],
            bgImg = dim,
            TweenTarget = card,
            Card = card,
            Backdrop = stage,
            TitleImage = thing,
            headPortrait = head,
            desText = says,
            FindStart = request,
            FindOut = thanks,
            Pay = Pay(k.In(thanks)),
            floorText = facts.Sum("pin", "", 0, 0, 42),
            timeText = facts.Sum("hourglass", "", 0, 0, 42),
            NoProblemBtn = k.In(request).Button(Foot, "$Event_button_yes", Yellow).Named("NoProblemBtn"),
            tutoTip = k.Badge(Low.MidX, Low.Bottom - 30, "$Event_des_location", Blue, maxWidth: 480).Hidden(),
        };
    }

    [Screen]
    public static OpenTreasurePanel OpenTreasurePanel(Catalogue from)
    {
        (Kit screen, Button dim, Dialog card, Kit k) = Begin(from, "$Event_title_box");
        k.Stage(Whole, Purple);
        Icon chest = k.Icon(null, Whole.MidX, Whole.MidY + 16, 300).Breathes(1.05f);
        k.Icon("sparkles", Whole.MidX + 160, Whole.MidY - 80, 110).Breathes(1.2f);
        // The two buttons and the pay block overlap at the foot and start hidden. The panel
        // decides which of them to show.
        return new OpenTreasurePanel
        {
            Children = [screen.Root],
            bgImg = dim,
            TweenTarget = card,
            Card = card,
            iconImg = chest,
            descrText = Line(k, "", Whole, 170),
            goBtn = k.Button(Foot, "$Event_button_yes", Yellow).Named("goBtn").Hidden(),
            adBtn = k.Button(Foot, "$Event_button_box", Purple, "sign/film").Named("adBtn").Hidden(),
            Pay = Pay(k).Hidden(),
            baoxiang = Unboxing(screen),
        };
    }

    [Screen]
    public static NewSpecialSceneryPanel NewSpecialSceneryPanel(Catalogue from)
    {
        (Kit screen, Button dim, Dialog card, Kit k) = Begin(from, "$Event_title_landscape");
        Postcard view = k.Postcard(Low);
        (Icon head, Label says) = Speaker(k);
        // The note and the delay share one row between the speaker and the button. The note runs
        // from 700 to 796, starting 12 below the bubble, and ends at 1045, clear of the delay
        // centred on 1139.
        return new NewSpecialSceneryPanel
        {
            Children = [screen.Root],
            bgImg = dim,
            TweenTarget = card,
            Card = card,
            TitleImage = view,
            headPortrait = head,
            visitorText = says,
            desText = k.Paragraph("", new Rect(Card.Left + 50, Foot.Top - 106, 340, 96), 26, InkSoft, Align.Left),
            Delay = k.Sum("hourglass", "", Card.Right - 116, Foot.Top - 61, 38),
            NoProblemBtn = k.Button(Foot, "$Event_button_yes", Yellow).Named("NoProblemBtn"),
        };
    }

    [Screen]
    public static NewSceneryTwoPanel NewSceneryTwoPanel(Catalogue from)
    {
        (Kit screen, Button dim, Dialog card, Kit k) = Begin(from, "$Event_des_landscape4");
        return new NewSceneryTwoPanel
        {
            Children = [screen.Root],
            bgImg = dim,
            TweenTarget = card,
            Card = card,
            TitleImage = k.Postcard(Whole),
            desText = Line(k, "", Whole, 170),
            startBtn = k.Button(Foot, "$Task_button_go", Yellow, "camera").Named("startBtn"),
        };
    }

    [Screen]
    public static NewSpecialRewardPanel NewSpecialRewardPanel(Catalogue from)
    {
        (Kit screen, Button dim, Dialog card, Kit k) = Begin(from, "$Event_title_landscape", pays: true);
        // High instead of Whole buys the text 40 more in height: it runs from 578 to 698, above
        // the sums at 760.
        return new NewSpecialRewardPanel
        {
            Children = [screen.Root],
            bgImg = dim,
            TweenTarget = card,
            Card = card,
            TitleImage = k.Postcard(High),
            desText = Line(k, "", High, 120),
            Pay = Pay(k),
        };
    }

    /// <summary>
    /// The margins are 34 at the sides and 32 at the top, so a view of 430 covers 699 to 1221
    /// across and 172 to 602 down.
    /// </summary>
    private static Rect View(float height) => new(Card.Left + 34, Card.Top + 32, Card.Width - 68, height);

    /// <summary>A request can be declined, a reward can't.</summary>
    private static (Kit Screen, Button Dim, Dialog Card, Kit Inside) Begin(Catalogue from, string title, bool pays = false)
    {
        // Two kits go back to the caller. Screen adds to the root, over the card, and its Root
        // must become the panel's child; Inside adds to the card.
        var k = new Kit(from);
        Button dim = k.Dim();
        // A paying card is red and gets no close button, so the way on leads through the buttons
        // of Pay. Callers that pass pays: true have to add that block.
        Dialog card = k.Dialog(Card, title, pays ? Red : Blue, close: !pays, titleWidth: 430).Asks();
        card.Close.Named("CloseBtn");
        return (k, dim, card, k.In(card));
    }

    /// <summary>
    /// Starts 16 below the given picture. Height is the caller's to choose: 84 below Whole ends at
    /// 702, clear of the sums of Pay at 760.
    /// </summary>
    private static Label Line(Kit k, string text, Rect under, float height) =>
        k.Paragraph(text, new Rect(Card.Left + 40, under.Bottom + 16, Card.Width - 80, height), 29, Ink);

    /// <summary>
    /// Hangs from the lower edge of Low, so it fits only panels whose picture is Low. Both portrait
    /// and words are empty until the panel sets them.
    /// </summary>
    private static (Icon Head, Label Says) Speaker(Kit k)
    {
        var face = new Rect(Card.Left + 38, Low.Bottom + 42, 120, 120);
        // The bubble overhangs the face by 24 above and below and starts 28 to its right. The
        // point given to Bubble lies in that gap, 8 from the face.
        Rect bubble = Rect.Between(face.Right + 28, face.Top - 24, Card.Right - 34, face.Bottom + 24);
        k.Bubble(bubble, face.Right + 8, face.MidY);
        return (k.Portrait(face, null, Yellow).Icon, k.Paragraph("", bubble.Inset(16), 27, Ink, Align.Left));
    }

    /// <summary>
    /// Offers the reward as it is, or more of it for a film. The block is a group of its own, so a
    /// caller can hide it whole or put it inside another group.
    /// </summary>
    private static EventPay Pay(Kit k)
    {
        Box group = k.Group(Card);
        Kit inner = k.In(group);
        // 92 is the two outer margins of 36 and the gap of 20, which leaves 249 for each button:
        // 701 to 950 and 970 to 1219.
        float width = (Card.Width - 92) / 2;
        var once = new Rect(Card.Left + 36, Foot.Top, width, Foot.Height);
        Rect more = once with { Left = once.Right + 20 };
        return k.Become(
            group,
            new EventPay
            {
                coinText = inner.Sum("coin", "", once.MidX, once.Top - 46, 40),
                AdCoinText = inner.Sum("coin", "", more.MidX, once.Top - 46, 40),
                TakeBtn = inner.Button(once, "$Event_button_take", Green).Named("TakeBtn"),
                AdBtn = inner.Button(more, "$Turntable_des_free", Purple, "sign/film").Named("AdBtn"),
                multipleBg = inner.Badge(more.Right - 14, more.Top + 2, "", Red, 32).Breathes(),
            }
        );
    }

    /// <summary>
    /// The initialisers run in the order written, and that is the stacking order: rays at the back,
    /// then the box, its halves, the splash, the contents and the sparks. Keep that order when
    /// adding a part. The whole starts inactive.
    /// </summary>
    private static Unboxing Unboxing(Kit k)
    {
        Box group = k.Group(Rect.Disc(960, 560, 460));
        Kit inner = k.In(group);
        // Half a box is the whole picture behind a window 220 wide. With side -1 the window covers
        // 740 to 960, with 1 it covers 960 to 1180, so the halves meet without a seam at the
        // middle of the picture.
        Icon Half(int side) => inner.In(inner.Clip(Rect.Around(960 + side * 110, 560, 220, 440))).Icon(null, 960, 560, 380);
        return k.Become(
            group,
            new Unboxing
            {
                Light = inner.Rays(960, 560, 460, Gold.Fade(0.7f)),
                Box = inner.Icon(null, 960, 560, 380),
                Halves = [Half(-1), Half(1)],
                Splash = inner.Icon("sight/splash", 960, 860, 380).With(splash => splash.Floats = true),
                Contents = inner.Icon(null, 960, 560, 260),
                Sparks = inner.Sparks(960, 560, 460, 18),
                Active = false,
            }
        );
    }
}
