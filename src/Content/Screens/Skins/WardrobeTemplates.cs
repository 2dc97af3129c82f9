/*
 * Lays out the wardrobe, a sideways scroll of livery cards, and the dialog that sells liveries as
 * a bundle. Each template builds the fixed parts through a Kit and hands the panel the controls it
 * works with. The cards and strips come later: the panel calls skinItem or item with a livery,
 * which goes through Season.Of into Card or Strip. Both of those take colours and scenery from the
 * Season and draw the ship with Afloat.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>All liveries side by side, and the bundle of three.</summary>
public static class WardrobeTemplates
{
    /// <summary>
    /// Shared by the dialog's list and by Strip, so that a strip fills the list's width exactly; in
    /// a dialog 1320 wide it leaves 52 on either side.
    /// </summary>
    private const float StripWidth = 1216;

    [Template]
    public static MarivosSkinPanel MarivosSkinPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button mask = screen.Dim(0.72f).Enters(Entrance.Fade);
        Kit k = screen.In(screen.Group().Recedes());
        k.At(Side.TopLeft).Ribbon(340, Measures.TopLine, "$Shop_des_dawn", Blue, maxWidth: 540).Enters(Entrance.Unroll);
        Kit balances = k.Balances(k.Width - Measures.BalancesEdge);
        ScrollRectPro cards = k.At(Side.Wide).Scroll(new Rect(0, 136, k.Width, 844), 32, down: false, new Padding(51, 44));
        // Centred on 960, and 12 below the cards, which end at 136 + 844 = 980.
        k.ScrollMark(new Rect(760, 992, 400, 14), cards);
        return new MarivosSkinPanel
        {
            Children = [screen.Root],
            maskBtn = mask,
            scrollRect = cards,
            skinItem = livery => Card(from, Season.Of(livery)).Named($"skin_{livery}"),
            diamondBtn = balances.DiamondBtn(plus: true),
            cashBtn = balances.MoneyBtn(plus: true, GoodsType.Gift),
            closeBtn = k.At(Side.TopRight).Close(k.Width - 63, Measures.TopLine),
        };
    }

    [Template]
    public static SkinMergeGiftPanel SkinMergeGiftPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button mask = screen.Dim(0.62f);
        var r = new Rect(300, 102, 1320, 930);
        Dialog dialog = screen.Dialog(r, "$Gift_title_combopack", Purple);
        Kit k = screen.In(dialog);
        // The button spans 740 to 1180. The words beside it end at 710 and the badge begins at
        // 1210; with their greatest widths of 350 and 340 they reach 360 and 1550, still inside
        // the dialog's 300 to 1620.
        var pay = new Rect(r.MidX - 220, r.Bottom - 160, 440, 118);
        k.Write("$Gift_des_allthree", pay.Left - 30, pay.MidY - 4, 44, Ink, Align.Right, maxWidth: 350);
        // The list is 590 high, enough for three strips: 3 * 172 + 2 * 26 = 568. A fourth would
        // not fit, and the list does not scroll.
        return new SkinMergeGiftPanel
        {
            Children = [screen.Root],
            bgImg = mask,
            TweenTarget = dialog,
            closeBtn = dialog.Close,
            timeText = k.TimeLeft(r.MidX, r.Top + 104, "00:00:00").Label,
            content = k.Line(Rect.Around(r.MidX, r.Top + 450, StripWidth, 590), 26, down: true),
            item = livery => Strip(from, Season.Of(livery)).Named($"skin_{livery}"),
            allPayBtn = k.Offer(pay).Named("allPayBtn").With(button => button.Glints = true),
            offText = k.Badge(pay.Right + 30, pay.MidY - 4, "", Red, 42, Align.Left, 340).Breathes(1.05f),
        };
    }

    /// <summary>
    /// Laid out from 0, 0 in a Kit of the card's own size, not the screen's; Extent tells the row
    /// how much room the card takes.
    /// </summary>
    private static MarivosSkinItem Card(Catalogue from, Season season)
    {
        var r = new Rect(0, 0, 372, 756);
        var plan = new Kit(from, r);
        Card body = plan.Card(r, season.Tone);
        Kit k = plan.In(body);
        var view = new Rect(22, 22, r.Width - 44, 330);
        var info = new Rect(20, 452, r.Width - 40, 150);
        var foot = new Rect(34, r.Bottom - 124, r.Width - 68, 96);
        Colour contour = season.Tone.Contour;
        season.PaintView(k, view);
        Box rays = k.In(k.Clip(view.Inset(4))).Rays(view.MidX, view.MidY, 220, Hex(0xFFF3C0, 0.4f));
        Icon ship = Afloat(k, view.MidX, view.MidY + 22, 322);
        season.FillAir(k, view, 10);
        // Zip stops at the shorter list, so at most two trimmings show. The first stands at 52,
        // left of the middle at 186, and turns by -10; the second stands at 320 and turns by 8.
        foreach ((string trim, float x) in season.Trim.Zip([view.Left + 30, view.Right - 30]))
            k.Icon(trim, x, view.Bottom - 22, 88, turn: x < view.MidX ? -10 : 8);
        k.Round(info, 26, White.Fade(0.9f));
        Kit lines = k.In(k.Line(info, 0, down: true));
        // The widths are those of the words, which start at 82. The oil line gets only 120, ending
        // at 202, because xmasDerateText is written into the same line and ends at 310.
        Box music = Perk(lines, "music", "$Hull_des_xmasbgm", 236);
        Box oil = Perk(lines, "oil", "$Hull_des_consume", 120);
        // Things that exclude each other share a place: the description lies over the two perks in
        // info, and the sign and three buttons of the four states lie in foot. Nothing is chosen
        // here, so whoever fills the card must show one and hide the others.
        return new MarivosSkinItem
        {
            Extent = r.Size,
            Children = [plan.Root],
            Body = body,
            shipImg = ship,
            ligthRect = rays,
            lockIconRect = k.Icon("lock", view.MidX, view.MidY + 10, 110),
            ownTagRect = k.Badge(r.Right + 6, 6, "$Hull_des_own", Green, 28, Align.Right, 300),
            xMastips = k.Icon("sparkles", r.Right - 26, 24, 84).Breathes(),
            titleText = k.Write("", r.MidX, 410, 42, White, Align.Center, contour: contour, maxWidth: r.Width - 40),
            skinDescrText = k.Paragraph("", info.Inset(18), 31, Ink),
            xmasLine1 = music,
            xmasLine2 = oil,
            xmasDerateText = k.In(oil).Write("", info.Width - 22, 34, 40, Good, Align.Right),
            inUseBtn = k.Sum("sign/check", "$Diy_button_being", foot.MidX, foot.MidY, 42, contour: contour, maxWidth: foot.Width),
            useBtn = k.Button(foot, "$Hull_button_wear", Yellow).Named("useBtn"),
            activityBtn = k.Button(foot, "$Hull_button_get", Cream, "bags").Named("activityBtn"),
            lockBtn = k.Button(foot, "$Hull_des_notopen", Grey).Named("lockBtn").With(button => button.Interactable = false),
        };
    }

    private static Box Perk(Kit lines, string icon, string text, float width)
    {
        Box line = lines.Group(new Rect(0, 0, 332, 66));
        Kit k = lines.In(line);
        k.Icon(icon, 44, 33, 54);
        k.Paragraph(text, new Rect(82, 2, width, 62), 27, Ink, Align.Left);
        return line;
    }

    private static SkinMergeGiftItem Strip(Catalogue from, Season season)
    {
        var r = new Rect(0, 0, StripWidth, 172);
        var k = new Kit(from, r);
        season.PaintView(k, r);
        // Only the ship and the guest are clipped to the strip, for the ship is 330 long and the
        // strip just 172 high. Air, words and button go on the unclipped Kit.
        Kit view = k.In(k.Clip(r));
        Icon ship = Afloat(view, 340, r.MidY - 4, 330);
        Icon guest = view.Figure(null, r, 216, 100);
        season.FillAir(k, r, 14);
        var words = new Rect(540, 16, 380, r.Height - 32);
        k.Glass(words, 26, 0.72f);
        // The line places its children itself, which is why both sums are given at 0, 0.
        Kit gains = k.In(k.Line(words.MidX, words.MidY + 32, 18));
        return new SkinMergeGiftItem
        {
            Extent = r.Size,
            Children = [k.Root],
            shipImg = ship,
            visitorIcon = guest,
            titleText = k.Write("", words.MidX, words.MidY - 30, 40, Gold, Align.Center, contour: Night, maxWidth: words.Width - 32),
            oilText = gains.Sum("oil", "", 0, 0, 32, contour: Night, maxWidth: 230),
            diamondText = gains.Sum("diamond", "", 0, 0, 32, contour: Night),
            payBtn = k.Offer(new Rect(r.Right - 272, 36, 248, 100)),
        };
    }

    /// <summary>The liner, rocking on the water of a view.</summary>
    internal static Icon Afloat(Kit k, float cx, float cy, float length)
    {
        // A round glow, squashed to a fifth of its height, makes the shadow on the water. It is a
        // node of its own, so it stays put while the ship bobs, by 322 / 130 or about 2.5 on a
        // card.
        Plate shade = k.Glow(cx, cy + length * 0.12f, length * 0.56f, Night.Fade(0.7f));
        shade.ScaleY = 0.2f;
        shade.Rotation = 5;
        return k.Icon(null, cx, cy, length).With(ship => ship.Floats = true).Bobs(length / 130);
    }
}
