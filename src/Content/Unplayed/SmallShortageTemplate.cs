/*
 * Lays out the dialog for something the player has run short of. Title, picture, amount,
 * explanation and button text are all left blank, so one layout serves any kind of shortage and
 * the panel must fill each of them before it shows.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

public static class SmallShortageTemplate
{
    [Screen]
    public static NotEnoughCoinPanel NotEnoughCoinPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button mask = screen.Dim();
        var r = new Rect(540, 210, 840, 670);
        // The stage ends at 582; the text follows from 598 to 698 and the button from 718 to 830,
        // 50 above the dialog's edge.
        var view = new Rect(r.Left + 56, r.Top + 92, r.Width - 112, 280);
        Dialog dialog = screen.Dialog(r, "", Red);
        Kit k = screen.In(dialog);
        Kit stage = k.In(k.Stage(view, Yellow));
        return new NotEnoughCoinPanel
        {
            Children = [screen.Root],
            TweenTarget = dialog,
            bgImg = mask,
            closeBtn = dialog.Close,
            TitleText = dialog.Title.Label,
            conIcon = stage.Show(null, view.MidX, view.MidY - 10, 230).Bobs(),
            coinText = stage.Write("", view.MidX, view.Bottom - 40, 52, White, Align.Center, contour: Yellow.Contour),
            detailText = k.Paragraph("", Rect.Around(r.MidX, view.Bottom + 66, view.Width, 100), 33, Ink),
            getBtn = k.Button(Rect.Around(r.MidX, r.Bottom - 106, 400, 112), "", Yellow, "bags").Named("getBtn"),
        };
    }
}
