/*
 * Lays out two dialogs about fuel: one buys oil with a slider, the other offers a ship without
 * fuel a paid rescue or the way home. BuyOilPanel gets its slider from Tank, which draws the gauge
 * and hands its movable parts to a BuyOilSlider. Prices and amounts are left blank in both, and
 * the panels receive the labels and buttons that carry them.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>Oil for coins, in port and adrift.</summary>
public static class OilTemplates
{
    [Screen]
    public static BuyOilPanel BuyOilPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Rect r = Rect.Around(960, 570, 1000, 780);
        Button dim = screen.Dim();
        // Belongs to the screen and not to the dialog, so tweening the dialog leaves the purse in
        // its corner. The panel holds it separately as coinCon.
        Box purse = screen.At(Side.TopRight).Group(new Rect(screen.Width - 400, 0, 400, 124));
        screen.In(purse).Balances(screen.Width - Measures.Edge).MoneyBtn();
        Dialog dialog = screen.Dialog(r, "$Main_title_refuel", Blue);
        Kit k = screen.In(dialog);
        var bubble = new Rect(r.Left + 250, r.Top + 100, r.Width - 300, 150);
        k.Portrait(Rect.Disc(r.Left + 130, bubble.MidY, 80), "Engineer", Yellow, round: true);
        k.Bubble(bubble, bubble.Left - 28, bubble.MidY);
        // Held by its right end at 1390. The sum of oil goes in here and the sum of coins only in
        // the initializer below, and that order makes it read as oil equals coins.
        Kit rate = k.In(k.Line(r.Right - 70, r.Top + 320, 14, from: Side.Right));
        rate.Sum("oil", "1 =", 0, 0, 34);
        // Both price buttons get this same place, so only one of them can be shown at a time.
        Rect foot = Rect.Around(r.MidX, r.Bottom - 110, 460, 132);
        return new BuyOilPanel
        {
            Children = [screen.Root],
            bgImg = dim,
            TweenTarget = dialog,
            closeBtn = dialog.Close,
            coinCon = purse,
            dialogText = k.Paragraph("", bubble.Inset(24), 32, Ink, Align.Left),
            convertCashText = rate.Sum("coin", "", 0, 0, 34),
            _oilSlider = Tank(k, new Rect(r.Left + 130, r.Top + 490, r.Width - 260, 48)),
            buyOilBtn = k.Price(foot, "$Main_button_fuel", "coin", "", Green).Named("buyOilBtn"),
            sailBtn = k.Price(foot, "$Main_button_setsail", "coin", "", Green).Named("sailBtn"),
        };
    }

    [Screen]
    public static RescuePanel RescuePanel(Catalogue from)
    {
        var screen = new Kit(from);
        Rect r = Rect.Around(960, 550, 860, 700);
        var view = new Rect(r.Left + 34, r.Top + 32, r.Width - 68, 350);
        Button dim = screen.Dim();
        // Built without a close button, so the panel is given none: the ways on are homeBtn and
        // rescueBtn.
        Dialog dialog = screen.Dialog(r, "$Main_title_Nofuel", Red, close: false);
        Kit k = screen.In(dialog);
        Kit sea = k.In(k.Stage(view, Blue));
        sea.Icon("liner", view.MidX - 40, view.MidY + 30, 290, turn: -6).Bobs();
        sea.Icon("lifebuoy", view.MidX + 200, view.MidY + 84, 130).Bobs();
        k.Paragraph("$Main_des_Nofuel", Rect.Around(r.MidX, view.Bottom + 72, r.Width - 100, 100), 34, Ink);
        // The rescue button copies this rectangle and changes only Left, to 1390 - 418 = 972. Each
        // button then stands 48 from its edge of the dialog, with 24 between them.
        var home = new Rect(r.Left + 48, r.Bottom - 176, 370, 132);
        return new RescuePanel
        {
            Children = [screen.Root],
            bgImg = dim,
            TweenTarget = dialog,
            homeBtn = k.Button(home, "$Main_button_Nofuel_refuse", Cream).Named("homeBtn"),
            rescueBtn = k.Price(home with { Left = r.Right - 418 }, "$Main_button_Nofuel_rescue", "coin", "", Green).Named("rescueBtn"),
        };
    }

    private static BuyOilSlider Tank(Kit k, Rect r)
    {
        Box group = k.Group(r);
        Kit whole = k.In(group);
        whole.Plate(r, Skins.Groove(true));
        // For the parts that are measured from the empty end: bars, mark and handle all begin at
        // r.Left.
        Kit fromEmpty = whole.At(Side.Left);
        Plate blue = Fill(Blue);
        Plate green = Fill(Green);
        Plate red = Fill(Red);
        Box mark = fromEmpty.Glyph("place", r.Left, r.Bottom + 26, 44, Red.Body, Red.Contour);
        Box handle = fromEmpty.Group(Rect.Disc(r.Left, r.MidY, 36));
        // Arrows and addOilText are children of the handle and travel with it. Their places are
        // written from r.Left because that is where the handle starts.
        Kit knob = k.In(handle);
        knob.Plate(k[handle], Skins.Knob);
        // For the tank of the dialog this is 670 - 170 = 500, level with the rate at 180 + 320.
        // The icon and displayOilText belong to the whole, so they stay when the handle moves.
        whole.Icon("oil", r.Left - 20, r.Top - 170, 84);
        // The initializer still adds the tap area, arrows and texts to the group. It runs before
        // the call, so Become gets the group complete.
        return k.Become(
            group,
            new BuyOilSlider
            {
                sliderArea = whole.Put(new Slider { TapMargin = 36, Name = "sliderArea" }, r),
                handle = handle,
                costMark = mark,
                blueBar = blue,
                greenBar = green,
                redBar = red,
                leftArrow = knob.Glyph("left", r.Left - 13, r.MidY, 28, Link),
                rightArrow = knob.Glyph("right", r.Left + 13, r.MidY, 28, Link),
                addOilText = knob.Write("", r.Left, r.Top - 50, 44, White, Align.Center, contour: Blue.Contour),
                displayOilText = whole.Write("", r.Left + 34, r.Top - 170, 48, Ink),
            }
        );

        // The pivot lies in the middle of the left end, so a bar that is stretched grows to the
        // right only. It starts as wide as it is high, 48 for this tank, and all three start on
        // the same spot.
        Plate Fill(Tone tone) =>
            fromEmpty.Put(
                new Plate
                {
                    Painter = Skins.BarFill,
                    Tone = tone,
                    Pivot = new(0, 0.5f),
                },
                r with
                {
                    Width = r.Height,
                }
            );
    }
}
