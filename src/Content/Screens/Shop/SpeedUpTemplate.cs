/*
 * Builds the dialog that offers a faster voyage: an animated liner above, a line of text, and the
 * ways to get the speed-up below. BuySpeedUpPanel makes the dialog and its buttons, and
 * RushingLiner draws the moving picture. The balance stands on the screen, outside the dialog.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

public static class SpeedUpTemplate
{
    private const int Gusts = 9;

    [Screen]
    public static BuySpeedUpPanel BuySpeedUpPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button mask = screen.Dim();
        var r = new Rect(540, 200, 840, 690);
        Dialog dialog = screen.Dialog(r, "$Accelerate_button_speedup", Purple);
        Kit k = screen.In(dialog);
        RushingLiner(k, new Rect(r.Left + 56, r.Top + 92, r.Width - 112, 268));
        // Two buttons of 350 with 20 between them take 720 of the dialog's 840; all three together
        // would take 1090.
        Kit ways = k.In(k.Line(r.MidX, r.Bottom - 108, 20));
        var button = new Rect(0, 0, 350, 116);
        return new BuySpeedUpPanel
        {
            Children = [screen.Root],
            TweenTarget = dialog,
            bgImg = mask,
            closeBtn = dialog.Close,
            descrText = k.Paragraph("", Rect.Around(r.MidX, r.Top + 440, r.Width - 200, 130), 33, Ink),
            freeBtn = ways.Button(button, "$Accelerate_button_free", Purple).Named("freeBtn").With(free => free.Glints = true),
            adBuyBtn = ways.Price(button, "", "sign/film", "$Accelerate_button_free", Purple).Named("adBuyBtn"),
            diamondBtn = ways.Price(button, "$Accelerate_button_accelerating", "diamond", "", Yellow).Named("diamondBuyBtn"),
            diamondCon = screen.BalanceLine().With(line => screen.In(line).DiamondBtn(plus: true)),
        };
    }

    private static void RushingLiner(Kit k, Rect view)
    {
        Kit stage = k.In(k.Stage(view, Purple, 0.3f));
        var wind = new TileImageAnimator
        {
            Tile = view.Width,
            Speed = -0.9f,
            Clips = true,
        };
        // The group is two views wide and holds the same gusts twice, one view apart. As a tile is
        // one view wide, the picture looks the same when the movement starts over.
        Kit air = k.In(k.In(stage.Put(wind, view)).Group(view with { Width = 2 * view.Width }));
        for (int gust = 0; gust < 2 * Gusts; gust++)
        {
            int lane = gust % Gusts;
            // The whole-number division gives 0 for the first set and 1 for the second, so it must
            // come before the multiplication. Gust 12 is in lane 3 and starts at 728 + 111 = 839,
            // exactly one view after gust 3 at 111.
            float left = view.Left + gust / Gusts * view.Width + lane * 197 % 480;
            air.Round(new Rect(left, view.Top + 20 + lane * 28, 110 + lane * 53 % 130, 8), 4, White.Fade(0.5f));
        }
        stage.Icon("liner", view.MidX, view.MidY + 6, 250).Bobs().TurnsWithLayout = true;
        stage.Glyph("speed", view.Right - 120, view.MidY, 130, Gold, Purple.Contour).Breathes();
    }
}
