/*
 * Adds the backup to the settings. LoginRow draws the offer to sign in, and AccountPage draws the
 * page with the account, the two ways to copy and the deletion. Both are measured from FullRow and
 * Field, and both return what the caller has to show or wire up.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

// The backup within the settings: an offer among the basics, and a tab of its own for whoever has taken it.
public static partial class SettingsTemplates
{
    /// <summary>
    /// Row and button come back separately: the box to show or hide the whole offer, the button to
    /// react to. The text ends 330 before the right edge and the button begins at 310.
    /// </summary>
    private static (Box, Button) LoginRow(Kit host)
    {
        Rect r = FullRow with { Height = 130 };
        Box row = host.Group(r);
        Kit k = host.In(row);
        k.GoodRow(r);
        k.Icon("chest", r.Left + 72, r.MidY, 100);
        k.Paragraph("$Setting_des_account_description", new Rect(r.Left + 140, r.Top + 14, r.Width - 470, 102), 30, Ink, Align.Left);
        return (row, k.Button(new Rect(r.Right - 310, r.Top + 22, 290, 86), "$Setting_button_account_login", Green).Named("loginBtn"));
    }

    /// <summary>Deleting lies alone at the foot, far from the rest.</summary>
    private static AccountPage AccountPage(Kit host)
    {
        Box page = host.Group(Field);
        Kit k = host.In(page);
        Rect who = new(Field.Left + 24, Field.Top + 24, FullRow.Width, 116);
        // Half the row less half the gap, so this card, 24 of space and its twin fill the row
        // exactly.
        Rect way = new(who.Left, Field.Top + 162, (who.Width - 24) / 2, 362);
        Rect foot = new(who.Left, Field.Bottom - 116, who.Width, 92);
        // The texts begin 128 in and so end 282 before the right edge, 18 short of the logout
        // button.
        float words = who.Width - 410;
        k.Row(who);
        k.Well(foot, 0xF6DCC8);
        k.Write("$Setting_des_delete", foot.Left + 30, foot.MidY + 1, 30, Ink, face: Face.Body, maxWidth: foot.Width - 330);
        Label name = k.Write("", who.Left + 128, who.MidY - 18, 34, Ink, maxWidth: words);
        Label address = k.Write("", who.Left + 128, who.MidY + 24, 25, InkSoft, face: Face.Body, maxWidth: words);
        // Name and address come from the account, not from the game's own texts, so signs that
        // look like markup must appear as they are.
        name.RichText = false;
        address.RichText = false;
        address.Language = SystemLanguageExtend.English;
        Rect back = way with { Left = way.Right + 24 };
        var account = new AccountPage
        {
            placeImg = k.Icon("chest", who.Left + 66, who.MidY, 92),
            accountNameText = name,
            addressText = address,
            logoutBtn = k.Button(new Rect(who.Right - 264, who.Top + 20, 246, 76), "$Setting_button_logout", Cream).Named("logoutBtn"),
            uploadBtn = Way(k, way, "chest", "upgrade", "$Setting_des_upload", Green).Named("uploadBtn"),
            downloadBtn = Way(k, back, "chest-open", "below", "$Setting_des_download", Blue).Named("downloadBtn"),
            deleteDataBtn = k.Button(new Rect(foot.Right - 264, foot.Top + 11, 250, 70), "$Setting_button_delete", Red, "sign/trash")
                .Named("deleteDataBtn"),
        };
        return host.Become(page, account).Hidden();
    }

    /// <summary>
    /// One caption key gives two texts: $Setting_des_upload goes on the button and
    /// $Setting_des_upload_description above it. Both must exist for each new caption. The small
    /// sign sits up and to the right of the icon.
    /// </summary>
    private static SlabButton Way(Kit k, Rect card, string icon, string glyph, string caption, Tone tone)
    {
        k.Card(card);
        k.Icon(icon, card.MidX, card.Top + 88, 140);
        k.Sign(card.MidX + 82, card.Top + 50, 62, glyph, tone);
        k.Paragraph(caption + "_description", Rect.Around(card.MidX, card.Top + 200, card.Width - 40, 76), 27, InkSoft);
        return k.Button(new Rect(card.Left + 50, card.Bottom - 114, card.Width - 100, 92), caption, tone);
    }
}
