/*
 * Builds the panel that hands out prizes and the break in which a sponsor's poster is shown, along
 * with two helpers, Sparks and ShiningPrize, that other templates can call on a Kit.
 * GetRewardPanel doesn't draw its prizes: it passes on a factory, Card, which makes a fresh item
 * at each call. SponsorBreakPanel does draw its posters at once, one for each entry of Sponsors
 * and all in the same place, and leaves the choice to the panel.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>Prizes, the question whether to double them, and the sponsors who pay for that.</summary>
public static class RewardTemplates
{
    /// <summary>
    /// Shared by the board, its badge and countdown, and by Draw, so the posters and their frame
    /// move together.
    /// </summary>
    private static readonly Rect Poster = new(430, 120, 1060, 720);

    private sealed record Sponsor(string Firm, string Slogan, string Ware, string Owner, Tone Tone);

    /// <summary>
    /// The order here is the order of the panel's Posters. A new entry gets its poster without
    /// further changes, as long as the catalogue has its ware and its owner.
    /// </summary>
    private static readonly Sponsor[] Sponsors =
    [
        new("Hannes & Co.", "$Sponsor_des_biscuits", "biscuit", "Fisher", new Tone(0xFFE9A8, 0xFFB648, 0xF59A2A, 0x96500E)),
        new("Solmarina", "$Sponsor_des_parasols", "parasol", "Tourist", Blue),
        new("Café Kombüse", "$Sponsor_des_coffee", "coffee", "Cook", Green),
    ];

    [Screen]
    public static CoinAnimPanel CoinAnimPanel(Catalogue _) => new();

    [Screen]
    public static GetRewardPanel GetRewardPanel(Catalogue from)
    {
        var screen = new Kit(from);
        // There are two backgrounds: the festive one, which is visible from the start, and a plain
        // shade, which begins hidden together with the paper behind the prizes.
        Button backdrop = screen.Celebrate(500).Named("bgBtn");
        Button shade = screen.Dim().Named("shadeBtn").Hidden();
        Box stand = screen.Group();
        Kit k = screen.In(stand);
        // Must not catch taps, or it would keep them from the button behind it. At 420 by 350 it
        // leaves a margin of 5 above and below a card 340 high.
        Plate paper = k.Panel(Rect.Around(960, 540, 420, 350)).With(it => it.CatchesTaps = false).Hidden();
        Box buttons = k.Group().Enters(Entrance.Fade);
        Kit b = k.In(buttons);
        return new GetRewardPanel
        {
            Children = [screen.Root],
            bgImg = backdrop,
            allConCanvasGroup = screen.Root,
            Shade = shade,
            Stand = stand,
            Paper = paper,
            BtnContent = buttons,
            rewardItemObj = () => Card(from),
            titleCanvasGroup = k.Ribbon(960, 180, "$Task_title_Getitems", Red, Measures.FeastTitle, 1500),
            itemContent = k.Group(Rect.Around(960, 540, 264, 340)),
            continueText = k.Continue("$Upgrade_text_continue", 880),
            GetRewardBtn = b.Button(new Rect(500, 800, 420, 134), "$Signin_button_received", Cream).Named("GetRewardBtn"),
            GetDoubleRewardBtn = b.Price(new Rect(1000, 800, 420, 134), "$Signin_button_double", "sign/film", "0", Purple)
                .Named("GetDoubleRewardBtn")
                .With(button => button.Glints = true),
            describeCon = b.Seal(1412, 802, 54, "x2", Red).Breathes(),
        };
    }

    [Screen]
    public static SponsorBreakPanel SponsorBreakPanel(Catalogue from)
    {
        var k = new Kit(from);
        Button backdrop = k.Dim(1, Feast);
        k.In(backdrop).Rays(Poster.MidX, Poster.MidY, 1100, Hex(0xB69CFF, 0.3f), 18);
        Box board = k.Group(Poster);
        Kit b = k.In(board);
        Box[] posters = [.. Sponsors.Select(sponsor => Draw(b, sponsor))];
        b.Badge(Poster.MidX, Poster.Top - 2, "$Task_title_advertisement", Purple, 36, maxWidth: 600);
        Line promise = b.Line(960, 936, 36);
        promise.Padding = new Padding(40, 0, 40, 0);
        promise.Least = new Vector2(600, 100);
        // Put in at index 0, the glass stays ahead of the words and the prize among the line's
        // children and therefore lies behind them.
        promise.Insert(0, new Plate { Painter = Skins.Glass(0, 0.86f), Fills = true });
        Kit line = b.In(promise);
        line.Write("$Main_des_reward", 0, 0, 34, White, face: Face.Body, maxWidth: 220);
        k.Write("$Sponsor_des_paid", 960, 1014, 32, White, Align.Center, maxWidth: 900);
        k.Write("$Sponsor_des_note", 960, 1054, 25, Hex(0xDCCBF4), Align.Center, Face.Body, maxWidth: 1500);
        return new SponsorBreakPanel
        {
            Children = [k.Root],
            Backdrop = backdrop,
            Board = board,
            Posters = posters,
            Countdown = b.Ring(Poster.Left + 8, Poster.Top + 8, 70, 1, "3", Yellow),
            Prize = line.Sum("gift", "", 0, 0, 52, Gold, Night),
        };
    }

    /// <summary>Hidden until it bursts; it reaches as far as the radius.</summary>
    public static Sparks Sparks(this Kit k, float cx, float cy, float radius, int count = 14)
    {
        Box group = k.Group(Rect.Disc(cx, cy, radius));
        Kit inner = k.In(group);
        // The stars all start in the middle and come in three sizes, by i % 3. A radius of 200
        // gives 18 + 200 × 0.06 = 30, then 38, then 46, and then 30 again. A count of zero leaves
        // just the flash.
        return k.Become(
            group,
            new Sparks
            {
                Flash = inner.Glow(cx, cy, radius, Hex(0xFFF0B0).Glowing),
                Active = false,
                Stars = [.. Enumerable.Range(0, count).Select(i => inner.Icon("star", cx, cy, 18 + radius * (0.06f + i % 3 * 0.04f)))],
            }
        );
    }

    /// <summary>A prize with turning light behind its picture.</summary>
    public static Goods ShiningPrize(this Kit k, Rect r, string? icon, string name, string amount, Tone tone)
    {
        Goods prize = k.Prize(r, icon, name, amount, tone);
        // The rays are added last and would cover the picture. Taking over the icon's index moves
        // them just beneath it but keeps them above the prize's backing.
        k.In(prize).Rays(r.MidX, r.MidY, r.Width * 0.47f, Hex(0xFFFFFF, 0.5f), 10).SiblingIndex = prize.Icon.SiblingIndex;
        prize.Icon.Breathes(1.06f);
        return prize;
    }

    /// <summary>
    /// Has a kit of its own that starts at 0, 0, because the card is placed later by whoever asks
    /// for it. Extent repeats the size of that rectangle, the same 264 by 340 as the panel's
    /// itemContent. Sparks are added before the prize, so they burst from behind it.
    /// </summary>
    private static GetRewardItem Card(Catalogue from)
    {
        var r = new Rect(0, 0, 264, 340);
        var k = new Kit(from, r);
        return new GetRewardItem
        {
            Extent = r.Size,
            Children = [k.Root],
            Sparks = k.Sparks(r.MidX, r.MidY, 340),
            View = k.ShiningPrize(r, null, "", "", Yellow),
        };
    }

    /// <summary>
    /// Returns a hidden poster. The big ware stands around Left + 330, while the person, the firm
    /// and the slogan share a column around Right - 290.
    /// </summary>
    private static Plate Draw(Kit k, Sponsor sponsor)
    {
        Rect r = Poster;
        Plate poster = k.Treasure(r, sponsor.Tone).Hidden();
        k = k.In(poster);
        // The clip is 14 smaller on each side, so the rays end inside the poster's frame instead
        // of running over it.
        k.In(k.Clip(r.Inset(14))).Rays(r.Left + 330, r.MidY, 420, Hex(0xFFFFFF, 0.3f));
        k.Icon(sponsor.Ware, r.Left + 330, r.MidY - 10, 370).Breathes(1.06f);
        k.Icon(sponsor.Ware, r.Left + 126, r.Bottom - 116, 180, turn: -20).Bobs(12);
        k.Icon(sponsor.Ware, r.Left + 550, r.Bottom - 106, 160, turn: 24).Bobs(12);
        k.Person(sponsor.Owner, r.Right - 290, r.Bottom - 34, 440);
        k.Write(sponsor.Firm, r.Right - 290, r.Top + 106, 68, Hex(0xFFF3A8), Align.Center, contour: Red.Contour, maxWidth: 500);
        k.Paragraph(sponsor.Slogan, Rect.Around(r.Right - 290, r.Top + 206, 480, 104), 38, White, face: Face.Heading).Outline = sponsor
            .Tone
            .Contour;
        return poster;
    }
}
