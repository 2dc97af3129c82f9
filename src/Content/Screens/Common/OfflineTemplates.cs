/*
 * Lays out one dialog in fixed screen coordinates: five assistant rows on the left, and on the
 * right a stage with the sums and buttons that collect them. OfflineRewardPanel works out its
 * rectangles from the dialog's own, draws the fixed decoration, then fills the panel's members in
 * an initialiser whose entries run from top to bottom, so their order is also the order in which
 * parts are added. Row builds one assistant for each of the five toggles. Texts given as "" are
 * left for the panel to fill.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>What the assistants earned while the game was closed.</summary>
public static class OfflineTemplates
{
    [Screen]
    public static OfflineRewardPanel OfflineRewardPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button mask = screen.Dim();
        var r = new Rect(170, 82, 1580, 956);
        Dialog dialog = screen.Dialog(r, "$Hangup_title_reward", Blue);
        Kit k = screen.In(dialog);
        // The right column runs from 1046 to 1706. The rows on the left are 800 wide from 214 and
        // end at 1014, which leaves a gap of 32, so a change to either width has to respect the
        // other.
        Rect side = Rect.Between(r.Left + 876, r.Top + 138, r.Right - 44, r.Bottom - 42);
        Plate stage = k.Stage(side, Blue);
        k.Glow(side.MidX, side.Top + 414, 120, Hex(0x10284A, 0.45f)).ScaleY = 0.28f;
        // A group without any size of its own, since the disc's radius is 0. Its Scale of 320
        // applies to whatever is put on the stand.
        Box stand = k.Group(Rect.Disc(side.MidX, side.Top + 412, 0)).With(it => it.Scale = 320);
        var low = new Rect(side.Left + 20, side.Top + 448, side.Width - 40, side.Height - 468);
        k.Round(low, 26, White, Hex(0xFFF3DC));
        Rect foot = new(low.Left + 20, low.Bottom - 124, low.Width - 40, 104);
        // Half the foot less 10, so the two buttons are 280 wide with 20 between them, at 1086 and
        // 1386. iapBtn takes the whole foot and so covers both: the pair and the offer can't be
        // shown together. moneyText and buyText share one place in the same way.
        Rect half = foot with { Width = foot.Width / 2 - 10 };
        k.Write("$Hangup_des_describe2", r.Left + 444, r.Top + 903, 29, Ink, Align.Center, Face.Body, maxWidth: 780);
        return new OfflineRewardPanel
        {
            Children = [screen.Root],
            bgImg = mask,
            TweenTarget = dialog,
            closeBtn = dialog.Close,
            rightbg = stage,
            RoleStand = stand,
            offlineTimeText = k.Paragraph("", new Rect(r.Left + 60, r.Top + 28, 384, 100), 30, Ink, Align.Left),
            toggles = [.. Enumerable.Range(0, 5).Select(i => Row(k, new Rect(r.Left + 44, r.Top + 138 + i * 150, 800, 134), i))],
            rightTitle = k.Badge(side.MidX, side.Top + 44, "", Yellow, 32, maxWidth: 560),
            lockImage = k.Icon("lock", side.Right - 90, side.Top + 130, 110),
            RunTimeText = k.Paragraph("", new Rect(low.Left + 20, low.Top + 6, low.Width - 40, 70), 25, InkSoft),
            moneyText = k.Sum("coin", "", low.MidX, low.Top + 112, 62, Gold, Yellow.Contour),
            buyText = k.Write("$Hangup_des_describe4", low.MidX, low.Top + 112, 42, Good, Align.Center, maxWidth: low.Width - 40),
            receiveBtn = k.Button(half, "$Task_button_receive", Green).Named("receiveBtn"),
            adBtn = k.Button(half with { Left = foot.MidX + 10 }, " ", Purple, "sign/film").Named("adBtn").With(it => it.Glints = true),
            iapBtn = k.Offer(foot).Named("iapBtn"),
        };
    }

    /// <summary>
    /// Takes a number from zero but names the card from one, so 0 gives "assistant1".
    /// </summary>
    private static OfflineToggleInfo Row(Kit k, Rect c, int number)
    {
        Box group = k.Group(c);
        CardButton card = k.In(group).CardButton(c).Named($"assistant{number + 1}");
        Kit row = k.In(card);
        Kit name = row.In(row.Line(c.Left + 152, c.Top + 35, 14, from: Side.Left));
        // Holds either the sum or the sentence that stands in for it. Both are centred here, so
        // just one of them can be visible at a time.
        var pay = new Rect(c.Right - 246, c.Top + 60, 230, 58);
        row.Well(pay, 0xFCE3AD, true);
        row.Icon("timer", c.Left + 378, c.Top + 94, 38);
        return k.Become(
            group,
            new OfflineToggleInfo
            {
                toggle = card,
                Icon = row.Portrait(new Rect(c.Left + 16, c.Top + 14, 106, 106), null, Blue),
                lockImage = row.Icon("lock", c.Left + 116, c.Bottom - 28, 48),
                TagTips = row.Dot(c.Right - 10, c.Top + 8),
                postName = name.Write("", 0, 0, 30, Link, maxWidth: 310),
                roleName = name.Write("", 0, 0, 30, Ink, maxWidth: 290),
                starLevel = row.Stars(c.Left + 240, c.Top + 94, 0, 5, 32),
                timeText = row.Write("", c.Left + 402, c.Top + 95, 27, InkSoft, maxWidth: 144),
                moneyText = row.Sum("coin", "", pay.MidX, pay.MidY, 36, maxWidth: pay.Width - 30),
                RevenueText = row.Paragraph("$Hangup_des_describe4", pay.Inset(2), 25, Good, face: Face.Heading),
            }
        );
    }
}
