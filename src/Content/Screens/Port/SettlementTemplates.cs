/*
 * Builds the widget tree of the screen that closes a voyage: a sheet with the sums and a bar
 * chart, a paper bill, and a guide laid over both. SettlementPanel makes the groups in the order
 * in which they cover one another, then Sums, Chart, Receipt and Explain fill them and hand back
 * typed views. Texts left as "" and widgets made Hidden are starting states for those views to
 * change. Sums and Receipt both yield a BillItem, so the same kind of data can be shown in two
 * layouts.
 */
using SkiaSharp;
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>What a voyage has earned.</summary>
public static class SettlementTemplates
{
    /// <summary>
    /// The chart gets one column per voyage, 98 apart from r.Left + 190. With r.Left at 966 they
    /// stand at 1156, 1254, 1352, 1450 and 1548; a sixth would stand at 1646, right on the edge of
    /// the chart.
    /// </summary>
    private const int Voyages = 5;
    private const string EarnedBefore = "$Settlement_des_totalrevenue";

    private static readonly Rect Sheet = new(220, 120, 1480, 850);
    /// <summary>
    /// In screen coordinates, like the other two. A group doesn't shift the origin for what is put
    /// in it, which is why Receipt can measure from Slip again.
    /// </summary>
    private static readonly Rect Slip = new(560, 130, 800, 820);
    /// <summary>
    /// Used for the real button on the sheet and for its copy in the guide, so both stay on the
    /// same spot when it is moved.
    /// </summary>
    private static readonly Rect BillButton = new(274, 812, 280, 104);

    [Screen]
    public static SettlementPanel SettlementPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button dimmer = screen.Dim();
        // Sheet and slip both hang in this group, which becomes TweenTarget, so they move
        // together; the dimmer and the guide are outside it and stand still.
        Box moving = screen.Group();
        Rect r = Sheet;
        Dialog sheet = screen.In(moving).Dialog(r, "$Settlement_title_end", Blue, close: false);
        Box slip = screen.In(moving).Group(Slip);
        // Made after moving, so the guide lies over the sheet and the slip even though those are
        // filled later, in the initializer below.
        Box guide = screen.Group();
        Kit k = screen.In(sheet);
        Kit g = screen.In(guide);
        g.Dim(0.35f);
        // A copy of billBtn drawn over the guide's own dimming, so that the button looks lit while
        // the sheet around it goes dark. It isn't kept, because tutorialConBtn is made last and
        // covers the whole guide.
        g.Button(BillButton, "$Settlement_button_bill", Cream, "order");
        g.Hand(BillButton.MidX + 50, BillButton.MidY + 12, size: 160).Bobs(10);
        return new SettlementPanel
        {
            Children = [screen.Root],
            TweenTarget = moving,
            bgImg = dimmer,
            settlementContent = sheet,
            billContent = slip,
            BillItem = Sums(k, new Rect(r.Left + 54, r.Top + 96, 640, 536)),
            _barChartView = Chart(k, new Rect(r.Right - 734, r.Top + 96, 680, 536)),
            billBtn = k.Button(BillButton, "$Settlement_button_bill", Cream, "order").Named("billBtn"),
            fastForwardBtn = k.SignButton(r.MidX, r.Bottom - 112, "speed", Blue, 108).Named("fastForwardBtn"),
            confirmBtn = k.Button(new Rect(r.MidX - 220, r.Bottom - 176, 440, 124), "$Settlement_button_determine", Green)
                .Named("confirmBtn")
                .With(button => button.Glints = true),
            Receipt = Receipt(screen.In(slip)),
            billCloseBtn = screen.In(slip).Close(Slip.Right - 6, Slip.Top + 26).Named("billCloseBtn"),
            tutorialCon = guide,
            historyExplain = Explain(g, BillButton.MidX, BillButton.Top - 14),
            detailExplain = Explain(g, 1400, 668), // where the bars of the next voyages will stand
            tutorialConBtn = g.At(Side.All).Target(g.Screen).Named("tutorialConBtn"),
        };
    }

    /// <summary>
    /// The group is made first and fixes the place among its neighbours. The widgets go in while
    /// the initializer runs, and Become, called after that, turns the filled group into the
    /// BillItem.
    /// </summary>
    private static BillItem Sums(Kit sheet, Rect r)
    {
        Box group = sheet.Group(r);
        Kit k = sheet.In(group);
        k.Glow(r.MidX, r.Top + 74, 150, Gold.Fade(0.35f));
        Kit rows = k.In(k.Line(r.MidX, r.Top + 356, 10, down: true));
        // Made ahead of the initializer because serviceIcon is looked up among its children;
        // First() throws if Row stops adding an icon. This also makes service the top row, since
        // rows join the column in the order of the calls.
        BillRow service = Row("bags", "");
        return sheet.Become(
            group,
            new BillItem
            {
                service = service,
                serviceIcon = service.Children.OfType<Icon>().First(),
                title = k.Write("", r.MidX, r.Top + 10, 32, InkSoft, Align.Center, Face.Body, maxWidth: r.Width),
                totalRevenueNum = k.Sum("coin", "", r.MidX, r.Top + 74, 78, Gold, Yellow.Contour, r.Width),
                totalRevenueTMP = k.Write(EarnedBefore, r.MidX, r.Top + 142, 27, InkSoft, Align.Center, Face.Body, maxWidth: r.Width),
                revenue = Row("plate", ""),
                housingRevenue = Row("key", "$Settlement_des_housing"),
                compare = Row("up", "$Settlement_des_contrast"),
                savingGift = Row("piggy", "$Settlement_des_piggybank"),
            }
        );

        // Adds one row to the column. Its coordinates start at 0, 0 because the column decides
        // where the row goes.
        BillRow Row(string icon, string title)
        {
            var place = new Rect(0, 0, r.Width, 84);
            Box row = rows.Group(place);
            Kit line = rows.In(row);
            line.Row(place);
            line.Icon(icon, 52, place.MidY, 66);
            return rows.Become(
                row,
                new BillRow
                {
                    Title = line.Paragraph(title, new Rect(100, 2, 340, 80), 29, Ink, Align.Left),
                    Sum = line.Sum(null, "", place.Right - 26, place.MidY + 1, 38, Ink, maxWidth: 180, align: Align.Right),
                }
            );
        }
    }

    /// <summary>
    /// Sets the same view as Sums on paper, with two columns of rows instead of one. These rows
    /// have no icons, so serviceIcon is the large emblem at the top.
    /// </summary>
    private static BillItem Receipt(Kit slip)
    {
        Rect r = Slip;
        Box group = slip.Group(r);
        Kit k = slip.In(group);
        k.Paint(r, "receipt", TornPaper, margin: 60);
        k.Ribbon(r.MidX, r.Top + 24, "$Settlement_button_bill", Blue, maxWidth: 620);
        Icon emblem = k.Icon("liner", r.MidX, r.Top + 156, 140);
        k.Write("$Settlement_des_bill", r.MidX, r.Top + 256, 33, InkSoft, Align.Center, Face.Body, maxWidth: 660);
        k.Round(new Rect(r.Left + 70, r.Top + 462, r.Width - 140, 4), 2, Ink);
        k.Round(new Rect(r.Left + 70, r.Top + 472, r.Width - 140, 4), 2, Ink);
        Kit items = k.In(k.Line(r.MidX, r.Top + 374, 0, down: true));
        Kit notes = k.In(k.Line(r.MidX, r.Top + 688, 0, down: true)); // below the total, since they are no part of it
        return slip.Become(
            group,
            new BillItem
            {
                title = k.Write("", r.Left + 70, r.Top + 550, 40, Ink, maxWidth: 320),
                totalRevenueNum = k.Sum("coin", "", r.Right - 70, r.Top + 548, 62, maxWidth: 320, align: Align.Right),
                totalRevenueTMP = k.Write(EarnedBefore, r.Left + 70, r.Top + 598, 27, InkSoft, face: Face.Body, maxWidth: r.Width - 140),
                serviceIcon = emblem,
                service = Row(items, ""),
                revenue = Row(items, ""),
                housingRevenue = Row(items, "$Settlement_des_housing"),
                compare = Row(notes, "$Settlement_des_contrast"),
                savingGift = Row(notes, "$Settlement_des_piggybank"),
            }
        );

        BillRow Row(Kit rows, string title)
        {
            // The row is as wide as the paper less 70 on each side, 800 - 140 = 660. A title of up
            // to 460 and a sum of up to 200 fill that exactly, so widening one means narrowing the
            // other.
            var place = new Rect(0, 0, r.Width - 140, 72);
            Box row = rows.Group(place);
            Kit line = rows.In(row);
            line.Paint(
                new Rect(0, 62, place.Width, 6),
                "dotted line",
                (canvas, dots, _) => canvas.Stroke(0, dots.MidY, dots.Right, dots.MidY, Brush.Pen(Brush.Hex(0xD8BF98), 4).Dashed(1, 12))
            );
            return rows.Become(
                row,
                new BillRow
                {
                    Title = line.Write(title, 0, place.MidY, 31, Ink, face: Face.Body, maxWidth: 460),
                    Sum = line.Sum(null, "", place.Right, place.MidY, 39, Ink, maxWidth: 200, align: Align.Right),
                }
            );
        }
    }

    /// <summary>
    /// Draws the paper with a zigzag lower edge. The outline runs along the top, 20 down, and comes
    /// back along the bottom in 20 steps. Even points are lifted by 24 and odd ones touch the
    /// bottom: i = 0 gives (Right, Bottom - 24), i = 1 gives (0.95 × Right, Bottom), i = 20 gives
    /// (0, Bottom - 24). Right serves as the width, so r has to begin at x = 0.
    /// </summary>
    private static void TornPaper(SKCanvas canvas, SKRect r, Shades _)
    {
        using SKPath paper = Brush.Polygon([
            new(0, 20),
            new(r.Right, 20),
            .. Enumerable.Range(0, 21).Select(i => new SKPoint(r.Right * (20 - i) / 20, r.Bottom - (i + 1) % 2 * 24)),
        ]);
        canvas.Raised(paper, r, Brush.Hex(0xE6D2AE), Brush.White, Brush.Hex(0xFFF6E2), 14, 14);
    }

    /// <summary>
    /// Builds the chart without figures. High comes from the view itself, so that the scale drawn
    /// here matches the heights the view works with.
    /// </summary>
    private static BarChartView Chart(Kit sheet, Rect r)
    {
        const float High = BarChartView.MaxY;
        // How deep a bar starts under the base line. A column's clip ends at top - 10 + High + 10
        // = foot, so a bar from foot to foot + 32 is out of sight until it grows, and its lower
        // rounded corners stay hidden after that. The view is handed the same value.
        const float Sunk = 32;
        float foot = r.Bottom - 70;
        float top = foot - High;
        float scaleEnd = r.Left + 128;
        float[] places = [.. Enumerable.Range(0, Voyages).Select(i => r.Left + 190 + i * 98)];
        Box group = sheet.Group(r);
        Kit k = sheet.In(group);
        k.Well(r, 0xFFF0D0);
        // Four lines at 0, 1/3, 2/3 and the full High above foot, each 2 thick and centred on its
        // height.
        for (int i = 0; i < 4; i++)
            k.Round(Rect.Between(scaleEnd + 10, foot - i * High / 3 - 1, r.Right - 24, foot - i * High / 3 + 1), 1, Hex(0xE4C596));
        Box scale = k.Group(r).Hidden();
        // Made before the columns, so that the highlight lies behind the bars. It has a column's
        // width of 96 and starts over the first one.
        Box light = k.Round(new Rect(places[0] - 48, top - 10, 96, High + 20), 20, Hex(0xFFD65C, 0.45f)).Hidden();
        k.In(scale).Write("0", scaleEnd, foot, 24, InkSoft, Align.Right);
        ScaleButton[] columns = [.. places.Select((x, i) => k.Cover(new Rect(x - 48, top - 10, 96, High + 10)).Named($"bar{i}").Hidden())];
        Array.ForEach(columns, column => column.Repivot(new Vector2(0.5f, 0))); // under the mouse it grows upwards
        // A group without size at 0, 0, so that its position is the spot the bubble hangs over.
        // The sum at -10, -53 is the middle of the bubble: -104 + 188 / 2 and -84 + 62 / 2.
        Box tip = k.Group(Rect.Disc(0, 0, 0)).Hidden();
        k.In(tip).Bubble(new Rect(-104, -84, 188, 62), 0, -4);
        return sheet.Become(
            group,
            new BarChartView
            {
                Columns = columns,
                Sunk = Sunk,
                selectBg = light,
                ScaleCon = scale,
                TipMoney = tip,
                Bars =
                [
                    .. columns.Select(
                        (column, i) =>
                            k.In(column.With(it => it.Clips = true))
                                .Block(new Rect(places[i] - 32, foot, 64, Sunk), Blue, 14)
                                .With(bar => bar.Repivot(new Vector2(0.5f, 0)))
                    ),
                ],
                ScaleTextMax = k.In(scale).Write("", scaleEnd, top, 24, InkSoft, Align.Right, maxWidth: 116),
                sailingCountTexts = [.. places.Select(x => k.Write("", x, r.Bottom - 36, 26, InkSoft, Align.Center, maxWidth: 90))],
                sailingCountText_New = k.Write("$Settlement_des_now", r.Left, r.Bottom - 36, 28, Ink, Align.Center, maxWidth: 130).Hidden(),
                coinText = k.In(tip).Sum("coin", "", -10, -53, 31, maxWidth: 168),
            }
        );
    }

    /// <summary>
    /// A speech bubble that stands on foot with its middle at x. The pivot is the middle of the
    /// lower edge, so scaling keeps the pointer in place. For the history bubble foot is 812 - 14 =
    /// 798, which gives a box from 706 to 798.
    /// </summary>
    private static SettlementExplain Explain(Kit guide, float x, float foot)
    {
        var r = new Rect(x - 100, foot - 92, 200, 92);
        Box group = guide.Group(r).With(it => it.Repivot(new Vector2(0.5f, 0)));
        Kit k = guide.In(group);
        k.At(Side.All).Shadow(r, 26, 5, 6, 0.3f);
        // The pointer is a 30 by 30 square turned by 45 degrees. The white block made after it
        // hides the upper half, and a short tip is left below.
        k.At(Side.Bottom).Round(Rect.Disc(x, foot - 2, 15), 5, White).Rotation = 45;
        k.At(Side.All).Round(r, 26, White);
        return guide.Become(group, new SettlementExplain { descrText = k.Paragraph("", r, 32, Ink).With(text => text.MaxHeight = 0) });
    }
}
