/*
 * Builds the rating dialog: the captain, five stars in a row, a hand that points at them and the
 * button that sends the score. Stars and hand lie in one group without size at the start of the
 * row, so they share an origin and the hand can be moved by the same distances that place the
 * stars.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

public static class RateTemplate
{
    /// <summary>
    /// Counted from the track's origin to the centre of the first star. The origin is 648, so the
    /// stars stand at 688, 824, 960, 1096 and 1232, with the third in the dialog's middle.
    /// </summary>
    private const float FirstStar = 40;
    /// <summary>
    /// Each star is tapped within a disc of radius 64, 128 across, so 8 stays free between
    /// neighbours.
    /// </summary>
    private const float StarsApart = 136;

    [Screen]
    public static RatePanel RatePanel(Catalogue from)
    {
        var screen = new Kit(from);
        var r = new Rect(470, 140, 980, 800);
        Button dim = screen.Dim();
        Dialog dialog = screen.Dialog(r, "$Evaluate_title_score", Blue).Asks();
        Kit k = screen.In(dialog);
        k.Halo(r, r.MidX, r.Top + 200, 220, Hex(0xFFC94A, 0.4f));
        k.Person("Captain", r.MidX, r.Top + 306, 204);
        k.Write("$Evaluate_des_score", r.MidX, r.Top + 346, 32, Ink, Align.Center, Face.Body, maxWidth: r.Width - 100);
        var field = new Rect(r.MidX - 348, r.Top + 388, 696, 142);
        k.Well(field, 0xF6DDB5);
        k.Write("$Setting_des_stays", r.MidX, r.Bottom - 196, 28, InkSoft, Align.Center, Face.Body, maxWidth: r.Width - 100);
        float origin = field.Left + 36;
        Kit track = k.In(k.Group(Rect.Disc(origin, field.MidY, 0)));
        return new RatePanel
        {
            Children = [screen.Root],
            bgImg = dim,
            TweenTarget = dialog,
            closeBtn = dialog.Close,
            starBtns = [.. Enumerable.Range(0, 5).Select(i => Star(track, origin + FirstStar + i * StarsApart, field.MidY, i + 1))],
            fingerCon = track.Hand(origin, field.MidY + 14, size: 96).Hidden(),
            okBtn = k.Button(new Rect(r.MidX - 190, r.Bottom - 152, 380, 106), "$Evaluate_button_score", Grey).Named("okBtn"),
        };
    }

    /// <summary>
    /// The plain glyph always shows and the larger star above it starts hidden, so lighting a star
    /// means showing that one. Numbers count from 1, unlike the index in starBtns.
    /// </summary>
    private static Button Star(Kit k, float x, float y, int number)
    {
        Button star = k.Target(Rect.Disc(x, y, 64), shrinks: true).Named($"star{number}");
        k.In(star).Glyph("star", x, y, 104, Hex(0xE2C194), Hex(0xC49A66));
        k.In(star).Icon("star", x, y, 122).Enters(Entrance.Pop).Hidden();
        return star;
    }
}
