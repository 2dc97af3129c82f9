/*
 * Builds two screens about trade: a scrolling row of port cards and a row of route cards. Each
 * panel method lays out the frame once and gives the panel a factory, portInvestItem or
 * portInvestInfoItem, that builds a fresh card with its own Kit on every call. Port and Route draw
 * these cards with empty or placeholder texts, which are left for the item views to fill.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>Tokens put into ports, and what they bring back.</summary>
public static class TradeTemplates
{
    [Screen]
    public static PortInvestPanel PortInvestPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button dimmer = k.Dim();
        // The height fits a card exactly: 692 plus a padding of 30 above and below is 752. If the
        // card size in portInvestItem changes, this has to follow.
        ScrollRectPro cards = k.At(Side.Wide).Scroll(new Rect(0, 170, k.Width, 752), 36, down: false, new Padding(51, 30));
        k.ScrollMark(new Rect(760, 944, 400, 14), cards);
        (Ribbon title, SlabButton close) = k.TopTitle("$Main_button_ports", Blue);
        title.Enters(Entrance.Unroll);
        // The cast of cards.content holds because this Scroll overload lays its cards out in a
        // Line; with a Grid it would throw.
        return new PortInvestPanel
        {
            Children = [k.Root],
            maskBtn = dimmer,
            closeBtn = close,
            scrollView = cards,
            _horizontalLayout = (Line)cards.content,
            portInvestItem = () => Port(new Kit(from, new Rect(0, 0, 300, 692))),
        };
    }

    [Screen]
    public static PortInvestInfoPanel PortInvestInfoPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button dimmer = k.Dim();
        (Ribbon title, SlabButton close) = k.TopTitle("", Blue);
        // This row doesn't scroll, so its length counts: four cards of 400 with gaps of 36 take
        // 1708, and a fifth would bring that to 2144.
        return new PortInvestInfoPanel
        {
            Children = [k.Root],
            maskBtn = dimmer,
            closeBtn = close,
            Title = title.Enters(Entrance.Unroll),
            _horizontalLayout = k.Line(960, 560, 36),
            InvestBtnCon = k.Balances(k.Width - Measures.BalancesEdge).InvestBtnCon(),
            portInvestInfoItem = () => Route(new Kit(from, new Rect(0, 0, 400, 720))),
        };
    }

    /// <summary>
    /// Banner, icon and text hang in route, and bannerBgBtn is laid over them afterwards so that it
    /// gets the taps. ItemBtn and ItemText share foot, so the view has to show one at a time.
    /// </summary>
    private static PortInvestItem Port(Kit k)
    {
        Rect r = k.Screen;
        Rect trade = new(18, 380, r.Width - 36, 176);
        Rect foot = new(32, r.Bottom - 114, r.Width - 64, 86);
        Card body = k.Card(r);
        Box route = k.Group(trade);
        Kit on = k.In(route);
        return new PortInvestItem
        {
            Extent = r.Size,
            Children = [k.Root],
            PortInvestBg = body,
            portIIcon = k.Emblem(r.MidX, 136, 208, null, Blue),
            TitleText = k.Write("", r.MidX, 280, 38, Ink, Align.Center, maxWidth: r.Width - 36),
            progress = k.Bar(new Rect(34, 314, r.Width - 68, 34), 0, Green),
            banner = on.Stage(trade, Green),
            Icon = on.Icon(null, trade.MidX, trade.Top + 66, 100),
            bannerText = on.Sum("hourglass", "-", trade.MidX, trade.Bottom - 28, 29, White, Night, trade.Width + 6),
            bannerBgBtn = k.Cover(trade, route).Named("bannerBgBtn"),
            ItemBtn = k.Button(foot, "$Port_button_enter", Green).Named("ItemBtn"),
            ItemText = k.Sum("star", "-", foot.MidX, foot.MidY, 29, InkSoft, maxWidth: r.Width - 20),
            TagTips = k.Dot(r.Right - 12, 12),
        };
    }

    private static PortInvestInfoItem Route(Kit k)
    {
        Rect r = k.Screen;
        Rect view = new(20, 20, r.Width - 40, 240);
        Rect foot = new(40, r.Bottom - 138, r.Width - 80, 110);
        return new PortInvestInfoItem
        {
            Extent = r.Size,
            CatchesTaps = true,
            Children = [k.Root],
            Card = k.Card(r),
            Backdrop = k.Stage(view, Blue),
            investIcon = k.Icon(null, view.MidX, view.MidY, 190),
            TitleText = k.Paragraph("", new Rect(20, 266, r.Width - 40, 84), 34, Ink, face: Face.Heading),
            investTime = Fact(0, "clock", "$Port_button_routetime", Ink),
            invesrtCoin = Fact(1, "coin", "$Port_des_obtain", Good),
            BasicReward = Caption(2, "chart", ""),
            investNum = Figure(2, Good),
            investBtn = k.Price(foot, "$Port_button_start", "invest", "0", Green).Named("investBtn"),
            investText = k.Sum("lock", "", foot.MidX, foot.MidY, 33, InkSoft, maxWidth: r.Width - 40),
        };

        // The caption goes first, as it paints the strip under both. Its words are fixed, so just
        // the figure is returned.
        Label Fact(int line, string icon, string what, Colour colour)
        {
            Caption(line, icon, what);
            return Figure(line, colour);
        }

        Label Caption(int line, string icon, string what)
        {
            Rect row = Row(line);
            k.Row(row);
            k.Icon(icon, row.Left + 38, row.MidY, 46);
            return k.Paragraph(what, new Rect(row.Left + 68, row.Top + 2, line == 0 ? 136 : 170, 56), 24, InkSoft, Align.Left);
        }

        Label Figure(int line, Colour colour)
        {
            Rect row = Row(line);
            return k.Write("", row.Right - 16, row.MidY + 1, 32, colour, Align.Right, maxWidth: line == 0 ? 134 : 100);
        }

        Rect Row(int line) => new(20, 356 + line * 70, r.Width - 40, 60);
    }
}
