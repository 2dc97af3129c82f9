/*
 * Builds four dialogs that each sell one thing: a pack, the piggy bank, the gift for a first
 * purchase and the end of ad breaks. They follow one pattern: dim the screen, open a frame, draw
 * the fixed decoration in a kit inside it, then hand the parts that change to the panel. PayPlace
 * gives them all the same place for the button, measured from the frame. Decoration is drawn
 * before the parts that have to lie on top of it, so the order of the calls matters.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>The offers of a single thing, each in a dialog of its own.</summary>
public static class GiftTemplates
{
    [Template]
    public static ProgressGiftPanel ProgressGiftPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button dimmer = screen.Dim();
        var r = new Rect(460, 150, 1000, 790);
        // This offer has no Dialog: a group takes its place, with the treasure plate as the
        // background and a close button of its own. The plate has to come first, since the rest is
        // drawn over it.
        Box group = screen.Group(r);
        Kit k = screen.In(group);
        Rect pay = PayPlace(r);
        Plate stage = k.Treasure(r, Blue);
        SlabButton close = k.Close(r.Right - 18, r.Top + 18);
        // The group becomes the view, so the panel can use one object both as the target of its
        // tween and as the holder of the pack's parts. The old price stands 120 left of the button
        // and the quota 140 right of it; at 230 wide, the quota ends at 1425, inside the frame's
        // edge at 1460.
        ProgressPackView view = screen.Become(
            group,
            new ProgressPackView
            {
                giftItemInfo = stage,
                xiangzi = k.Icon(null, r.MidX, r.Top + 240, 320).Bobs(),
                titleText = k.Ribbon(r.MidX, r.Top + 10, "", Purple, maxWidth: r.Width - 260).Label,
                offImage = k.Seal(r.Right - 160, r.Top + 236, 100, "", Red, "$Shop_des_value").Beats(),
                awardItems = k.GoodsRow(new Rect(r.Left + 60, r.Top + 416, r.Width - 120, 194), 184, 4),
                virtualPriceText = k.OldPrice(pay.Left - 120, pay.MidY),
                quotaText = k.Write("", pay.Right + 140, pay.MidY, 34, White, Align.Center, contour: Night, maxWidth: 230),
                payBtn = k.Offer(pay).With(button => button.Glints = true),
            }
        );
        return new ProgressGiftPanel
        {
            Children = [screen.Root],
            bgImg = dimmer,
            TweenTarget = view,
            View = view,
            closeBtn = close,
        };
    }

    [Template]
    public static SavingGiftPanel SavingGiftPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button dimmer = screen.Dim();
        var r = new Rect(510, 100, 900, 910);
        // Pin, figures and slider are all measured from this bar, which runs from 600 to 1320.
        var bar = new Rect(r.Left + 90, r.Top + 528, r.Width - 180, 46);
        Dialog dialog = screen.Dialog(r, "$Gift_title_piggybank", Purple);
        Kit k = screen.In(dialog);
        k.Halo(r, r.MidX, r.Top + 290, 430, Hex(0xFFA9C6, 0.75f));
        k.Write("$Gift_des_piggybank", r.MidX, r.Top + 102, 30, InkSoft, Align.Center, Face.Body, maxWidth: r.Width - 100);
        k.Icon("piggy", r.MidX, r.Top + 276, 290).Bobs();
        Rect sum = Rect.Around(r.MidX, r.Top + 462, 260, 88);
        k.Pill(sum);
        Bar fill = k.Bar(bar, 0, Blue);
        // Starts at the middle of the bar and is handed to the panel, which can move it. It stands
        // out 8 above and below the bar, whose height is 46.
        Box pin = k.Group(Rect.Around(bar.MidX, bar.MidY, 6, bar.Height + 16));
        k.In(pin).Round(k[pin], 3, Ink);
        // One height for the three figures under the bar: zero, the middle and the end. The middle
        // one is drawn inside the pin, though it lies below it, so that it travels along when the
        // pin moves.
        float marks = bar.Bottom + 34;
        k.Write("0", bar.Left, marks, 32, InkSoft, Align.Center);
        return new SavingGiftPanel
        {
            Children = [screen.Root],
            bgImg = dimmer,
            TweenTarget = dialog,
            closeBtn = dialog.Close,
            giftSlider = fill,
            Pin = pin,
            atDiamondText = k.Sum("diamond", "", sum.MidX, sum.MidY, 58, Link),
            centerText = k.In(pin).Write("", bar.MidX, marks, 32, Good, Align.Center),
            endText = k.Write("", bar.Right, marks, 32, InkSoft, Align.Center),
            termsText = k.Paragraph("", new Rect(r.Left + 70, r.Top + 640, r.Width - 140, 96), 31, Ink),
            payBtn = k.Offer(PayPlace(r)),
        };
    }

    [Template]
    public static FirstGiftPanel FirstGiftPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button dimmer = screen.Dim();
        var r = new Rect(440, 126, 1040, 850);
        var guest = new Rect(r.Left + 72, r.Top + 108, 350, 420);
        Dialog dialog = screen.Dialog(r, "$Gift_title_recharge", Purple);
        Kit k = screen.In(dialog);
        k.Halo(r, r.MidX, r.Top + 300, 620, Hex(0xFFCB6A, 0.75f));
        // The head gets a square with the frame's height as its side, 420 by 420, while the frame
        // is 350 wide. It therefore reaches 35 past the frame on either side.
        Icon portrait = k.In(k.Treasure(guest, Purple)).Head(null, Rect.Around(guest.MidX, guest.MidY + 4, guest.Height, guest.Height));
        // Centred on the frame's lower edge and drawn after the portrait, so the rank stands on it
        // in front of the picture.
        k.Pill(Rect.Around(guest.MidX, guest.Bottom, 256, 70));
        Rect pay = PayPlace(r);
        // The button is a plain one with an empty caption, not an Offer like those in the other
        // three dialogs, so the panel has to write the caption itself.
        return new FirstGiftPanel
        {
            Children = [screen.Root],
            bgImg = dimmer,
            TweenTarget = dialog,
            closeBtn = dialog.Close,
            Guest = portrait,
            starLevel = k.Rank(guest.MidX, guest.Bottom - 1, 0, 56),
            awardItems = k.GoodsRow(Rect.Between(guest.Right + 36, guest.Top + 64, r.Right - 60, guest.Bottom - 64), 246, 2),
            Words = k.Paragraph("", new Rect(r.Left + 70, r.Top + 580, r.Width - 140, 96), 33, Ink),
            payBtn = k.Button(pay, "", Blue, "bags").Named("payBtn"),
            TagTips = k.Dot(pay.Right - 8, pay.Top + 6),
        };
    }

    [Template]
    public static InterstitialGiftPanel InterstitialGiftPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button dimmer = screen.Dim();
        var r = new Rect(560, 170, 800, 760);
        Dialog dialog = screen.Dialog(r, "$Gift_title_interstitial", Purple);
        Kit k = screen.In(dialog);
        k.Halo(r, r.MidX, r.Top + 244, 400, Hex(0x8FDDF7, 0.75f));
        k.Icon("television", r.MidX, r.Top + 236, 250);
        k.Sign(r.MidX + 98, r.Top + 318, 104, "mute", Red);
        k.Write("$Gift_des_interstitial", r.MidX, r.Top + 440, 38, Ink, Align.Center, maxWidth: r.Width - 90);
        k.Paragraph("$Gift_des_interstitial_note", new Rect(r.Left + 60, r.Top + 478, r.Width - 120, 90), 29, InkSoft);
        // Texts and pictures are fixed here, so the panel has just the offer and the ways to close
        // left to handle.
        return new InterstitialGiftPanel
        {
            Children = [screen.Root],
            bgImg = dimmer,
            TweenTarget = dialog,
            closeBtn = dialog.Close,
            payBtn = k.Offer(PayPlace(r)).With(button => button.Glints = true),
        };
    }

    /// <summary>
    /// Centred, with 44 left below it. A dialog from 150 to 940 with its middle at 960 gets a
    /// button at 750, 782. The old price and the quota in ProgressGiftPanel are measured from this
    /// rectangle too.
    /// </summary>
    private static Rect PayPlace(Rect dialog) => new(dialog.MidX - 210, dialog.Bottom - 158, 420, 114);
}
