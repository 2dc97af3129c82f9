/*
 * Lays out the pass as a fixed column of cards on the left and a list of steps that scrolls
 * sideways, and the dialog that sells a row. The array Ways drives it all: its order is the order
 * of the rows, and its tiers are the keys of both dictionaries. RowOf turns a column and a Way
 * into a rectangle, and the panel, the cards and the gifts all call it, which keeps them level
 * with each other. Progress needs the finished list, since it hangs itself into that list's
 * content.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>The pass card: three rows of gifts under a track of stars, and the popup that sells a row.</summary>
public static class PassTemplates
{
    private const float TileWidth = 166;
    private const float TileGap = 20;
    private const float StarsHeight = 142;
    private const float RowHeight = 212;
    /// <summary>
    /// A row of 212 and 16 of space below it.
    /// </summary>
    private const float RowStep = 228;
    /// <summary>
    /// 142 + 3 × 228 = 826. The 3 is the number of entries in Ways; a fourth way needs a 4 here and
    /// a taller sheet.
    /// </summary>
    private const float TrackHeight = StarsHeight + 3 * RowStep;

    /// <summary>
    /// Tiers must differ from one another, because ToDictionary throws on a key that comes twice.
    /// </summary>
    private static readonly Way[] Ways =
    [
        new(PassCardType.Normal, "$Turntable_des_free", "$Hull_des_own", "anchor", Green),
        new(PassCardType.VipCard, "$Gift_button_pass_fund2", "$Build_text_Purchased", "helm", Blue),
        new(PassCardType.SVipCard, "$Gift_button_pass_fund3", "$Build_text_Purchased", "crown", Purple),
    ];

    [Screen]
    public static PassCardPanel PassCardPanel(Catalogue from)
    {
        var screen = new Kit(from);
        screen.Dim(0.62f).Enters(Entrance.Fade);
        Kit top = screen.In(screen.Group().Recedes());
        top.At(Side.TopLeft).Ribbon(320, Measures.TopLine, "$Gift_title_pass", Purple, maxWidth: 500).Enters(Entrance.Unroll);
        Kit balances = top.Balances(screen.Width - Measures.BalancesEdge);
        var sheet = new Rect(28, 140, 1864, 912);
        Kit k = screen.In(screen.Group(sheet).Enters(Entrance.SlideUp));
        k.Panel(sheet);
        // Shares its top with the track, so RowOf gives both the same rows: 310, 538 and 766 on
        // the screen. Its own height serves only to place the ticket, since RowOf sets another.
        var head = new Rect(sheet.Left + 36, sheet.Top + 28, 272, RowHeight);
        var track = new Rect(head.Right + 18, head.Top, sheet.Right - head.Right - 48, TrackHeight);
        k.Icon("ticket", head.MidX, head.Top + 70, 150, turn: -8).Bobs();
        // Drawn before the list and outside it, so the bands lie behind the gifts and stay still
        // while the steps scroll.
        foreach (Way way in Ways)
            k.Round(RowOf(track, way), 26, way.Tone.Light.Fade(0.5f), way.Tone.Body.Fade(0.45f));
        // Each item is a whole column, one star and three gifts, as high as the track. That is why
        // Step can use its own screen as the column for RowOf.
        ScrollView steps = k.List(track, TileWidth, TrackHeight, TileGap, Step, down: false);
        k.ScrollMark(Rect.Around(track.MidX, track.Bottom + 10, 900, 14), steps);
        return new PassCardPanel
        {
            Children = [screen.Root],
            middleDescItems = Ways.ToDictionary(way => way.Tier, way => Card(k, RowOf(head, way), way)),
            rightScrollView = steps,
            ProgressBar = Progress(from, steps),
            fuelOilBtn = balances.FuelOilBtn(),
            empBtn = balances.EmpBtn(),
            diamondBtn = balances.DiamondBtn(),
            moneyBtn = balances.MoneyBtn(),
            closeBtn = top.At(Side.TopRight).Close(screen.Width - 63, Measures.TopLine),
        };
    }

    [Screen]
    public static PassCardBuyPanel PassCardBuyPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button mask = screen.Dim(0.62f);
        var r = new Rect(540, 170, 840, 750);
        Dialog dialog = screen.Dialog(r, "", Purple);
        Kit k = screen.In(dialog);
        k.Halo(r, r.MidX, r.Top + 228, 380, Hex(0xCFA2FF, 0.75f));
        k.Icon("ticket", r.MidX, r.Top + 228, 250, turn: -8).Bobs();
        // Stacks the two paragraphs downwards, so they are drawn at 0, 0. Together they take 110 +
        // 14 + 70 = 194, between the ticket and the button that begins at 752.
        Kit words = k.In(k.Line(r.MidX, r.Top + 470, 14, down: true));
        // TitleText gets the whole title here and not just its label.
        return new PassCardBuyPanel
        {
            Children = [screen.Root],
            bgImg = mask,
            TweenTarget = dialog,
            TitleText = dialog.Title,
            closeBtn = dialog.Close,
            DescText = words.Paragraph("", new Rect(0, 0, r.Width - 140, 110), 36, Ink),
            termsText = words.Paragraph("", new Rect(0, 0, r.Width - 140, 70), 28, InkSoft),
            buyBtn = k.Offer(new Rect(r.MidX - 200, r.Bottom - 168, 400, 116))
                .Named("buyBtn")
                .With(button => button.Glints = button.PaysAtOnce = true),
        };
    }

    /// <summary>
    /// Only the top and height change; left and width stay those of the column. In a step, whose
    /// top is 0, the rows begin at 142, 370 and 598. The way must be one from Ways: for any other,
    /// IndexOf gives -1 and the row lands 228 above the first, over the stars.
    /// </summary>
    private static Rect RowOf(Rect column, Way way) =>
        column with
        {
            Top = column.Top + StarsHeight + Array.IndexOf(Ways, way) * RowStep,
            Height = RowHeight,
        };

    private static MiddleDescItem Card(Kit sheet, Rect r, Way way)
    {
        Box group = sheet.Group(r);
        SlabButton card = sheet.In(group).Slab(r, way.Tone).Named($"cardBtn_{way.Tier}");
        Kit k = sheet.In(card);
        Rect face = k[card];
        Colour contour = way.Tone.Contour;
        k.Icon(way.Icon, face.MidX, face.Top + 54, 88);
        k.Write(way.Name, face.MidX, face.Top + 116, 34, White, Align.Center, contour: contour, maxWidth: face.Width - 24);
        // The price and the text for an owned pass have the same centre, so they overprint each
        // other unless one is hidden.
        Amount price = k.Sum("diamond", "", face.MidX, face.Bottom - 38, 33);
        price.Padding = new Padding(16, 3);
        // Goes in at the front of the children to lie behind the icon and the number; added at the
        // end it would cover them. Fills stretches it over the whole amount, and the padding sets
        // how far it reaches beyond the content.
        price.Insert(0, new Plate { Painter = Skins.Pill, Fills = true });
        Label owned = k.Write(way.Owned, face.MidX, face.Bottom - 38, 32, Gold, Align.Center, contour: contour, maxWidth: face.Width - 24);
        return sheet.Become(
            group,
            new MiddleDescItem
            {
                cardBtn = card,
                costMoney = price,
                ownText = owned,
            }
        );
    }

    private static PassCardStep Step(Kit k) =>
        new()
        {
            Children = [k.Root],
            Star = Star(k, Rect.Disc(k.Screen.MidX, StarsHeight / 2, 50)),
            GiftBtnItems = Ways.ToDictionary(way => way.Tier, way => Gift(k, RowOf(k.Screen, way), way)),
        };

    private static lvLogoItem Star(Kit step, Rect r)
    {
        Box group = step.Group(r);
        Kit k = step.In(group);
        // The order matters: the grey star lies over the golden one and hides most of it until it
        // is hidden itself, and the number comes last to be readable on either.
        return step.Become(
            group,
            new lvLogoItem
            {
                lvUnlock = k.Icon("star", r.MidX, r.MidY - 2, 100),
                lvLogoLock = k.Show("star", r.MidX, r.MidY - 2, 92, grey: true),
                textLv = k.Write("", r.MidX, r.MidY + 4, 36, White, Align.Center, contour: Yellow.Contour),
            }
        );
    }

    private static GiftBtnItem Gift(Kit step, Rect row, Way way)
    {
        // 32 lower than the row, so the coloured band shows for 16 above and below each tile: 180
        // out of 212.
        Rect r = Rect.Around(row.MidX, row.MidY, row.Width, row.Height - 32);
        Box group = step.Group(r);
        SlabButton tile = step.In(group).Slab(r, way.Tone).Named($"GiftBtn_{way.Tier}");
        Kit k = step.In(tile);
        // Contents are placed by the face of the slab, but the notice dot by the outer rectangle,
        // so that it sits on the corner of the tile.
        Rect face = k[tile];
        Icon goods = k.Icon(null, face.MidX, face.MidY - 20, 106);
        Label amount = k.Write("", face.MidX, face.Bottom - 30, 34, White, Align.Center, maxWidth: face.Width - 16);
        tile.Body.Captions.Add(amount);
        return step.Become(
            group,
            new GiftBtnItem
            {
                GiftBtn = tile,
                RowTone = way.Tone,
                GiftLogo = goods,
                GiftNum = amount,
                GetLogo = k.Tick(face.MidX, face.MidY - 18, 78),
                GiftLock = k.Icon("lock", face.Right - 28, face.Top + 30, 48),
                GiftNotice = k.Dot(r.Right - 8, r.Top + 6),
            }
        );
    }

    /// <summary>It scrolls with the steps and lies behind them, from the middle of the first one on.</summary>
    private static ProgressBar Progress(Catalogue from, ScrollView steps)
    {
        // From one tile's middle to the next: 166 + 20 = 186. Inside this method the name hides
        // the method Step.
        const float Step = TileWidth + TileGap;
        var k = new Kit(from, new Rect(0, 0, Step, TrackHeight));
        // Runs from 55 to 87, so its middle is at 71, the height at which Step centres the stars.
        Bar bar = k.At(Side.Wide).Bar(new Rect(0, StarsHeight / 2 - 16, Step, 32), 0, Yellow);
        // Has no width, so its position is a single point on the track, and the ship and the veil
        // move along with it. Both are set half a step, 93, further right. With the point on the
        // middle of the first tile, at 83, that is 176: the middle of the gap before the second
        // tile.
        Box point = k.At(Side.Left).Group(new Rect(0, 0, 0, TrackHeight));
        k.In(point).Icon("liner", Step / 2, StarsHeight / 2 - 14, 92).Bobs(4);
        // The pivot on the left edge keeps that edge in place when the veil is made wider, so it
        // grows only towards the later steps.
        var veil = new Plate
        {
            Painter = Skins.Solid,
            Tint = Paper.Fade(0.55f),
            Pivot = new Vector2(0, 0.5f),
        };
        var progress = new ProgressBar
        {
            Anchor = Vector2.UnitY,
            Pivot = Vector2.UnitY,
            Extent = k.Screen.Size,
            X = steps.margin.Left + TileWidth / 2,
            Children = [k.Root],
            Step = Step,
            ProgressBarFill = bar,
            progressBarPoint = point,
            maskPanelRt = k.In(point).Put(veil, new Rect(Step / 2, StarsHeight, Step, TrackHeight - StarsHeight)),
        };
        steps.content.Add(progress);
        return progress;
    }

    /// <summary>
    /// Being a record, it is compared by its values, and IndexOf in RowOf relies on that
    /// comparison.
    /// </summary>
    private sealed record Way(PassCardType Tier, string Name, string Owned, string Icon, Tone Tone);
}
