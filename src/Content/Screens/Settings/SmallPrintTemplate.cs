/*
 * Builds one dialog that serves for the terms, the privacy notes and the feedback note. Each of
 * the three is a group of its own in the same space, and none is hidden here, so the panel that
 * receives them has to show one at a time. Terms and privacy are made of rows, placed by Row and
 * filled by Clause or Folder, while feedback is laid out by hand. The dialog's title, the folder's
 * path and the details start empty and are filled through the panel.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>Terms, privacy and feedback: a few plain sentences, each with its picture.</summary>
public static class SmallPrintTemplate
{
    private static readonly Rect Frame = new(380, 118, 1160, 866);

    [Screen]
    public static SystemPagePanel SystemPagePanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button dim = screen.Dim();
        Dialog dialog = screen.Dialog(Frame, "", Blue);
        Kit k = screen.In(dialog);
        Box terms = k.Group();
        Clause(k.In(terms), 0, "liner", "$Setting_des_terms_play");
        Clause(k.In(terms), 1, "diamond", "$Setting_des_terms_money");
        Clause(k.In(terms), 2, "lifebuoy", "$Setting_des_terms_warranty");
        Box privacy = k.Group();
        Clause(k.In(privacy), 0, "lock", "$Setting_des_privacy_account");
        Label folder = Folder(k.In(privacy), Row(1));
        Clause(k.In(privacy), 2, "hourglass", "$Setting_des_privacy_time");
        Box feedback = k.Group();
        Kit note = k.In(feedback);
        note.Halo(Frame, Frame.MidX, Frame.Top + 230, 240, Hex(0xFFC94A, 0.4f));
        note.Person("Captain", Frame.MidX, Frame.Top + 356, 240);
        note.Paragraph("$Setting_des_feedback", Rect.Around(Frame.MidX, Frame.Top + 452, 940, 140), 34, Ink);
        Rect details = Rect.Around(Frame.MidX, Frame.Top + 600, 760, 128);
        // The well goes in before DetailsText, which the initialiser below writes over it, 14 in
        // from its edges.
        note.Well(details);
        return new SystemPagePanel
        {
            Children = [screen.Root],
            bgImg = dim,
            TweenTarget = dialog,
            Card = dialog,
            Terms = terms,
            Privacy = privacy,
            FolderText = folder,
            Feedback = feedback,
            DetailsText = note.Paragraph("", details.Inset(14), 32, Ink),
            copyBtn = note.Button(Rect.Around(Frame.MidX, Frame.Bottom - 104, 420, 106), "$Setting_button_copy", Green, "sign/copy")
                .Named("copyBtn"),
        };
    }

    /// <summary>
    /// Rows are 226 high with 20 between them. Index 2 starts at 98 + 492 = 590 and ends at 816 of
    /// the frame's 866, so there is room for indexes 0 to 2 only.
    /// </summary>
    private static Rect Row(int index) => new(Frame.Left + 46, Frame.Top + 98 + index * 246, Frame.Width - 92, 226);

    /// <summary>
    /// Starts 220 in, clear of the picture, which is centred at 112 and 150 in size and so ends at
    /// 187.
    /// </summary>
    private static Rect Words(Rect row) => Rect.Between(row.Left + 220, row.Top + 16, row.Right - 36, row.Bottom - 16);

    private static void Picture(Kit k, Rect row, string icon)
    {
        k.Row(row);
        k.Icon(icon, row.Left + 112, row.MidY, 150);
    }

    private static void Clause(Kit k, int index, string icon, string text)
    {
        Picture(k, Row(index), icon);
        k.Paragraph(text, Words(Row(index)), 35, Ink, Align.Left);
    }

    /// <summary>A path may be long, and has no spaces to break at.</summary>
    private static Label Folder(Kit k, Rect row)
    {
        Picture(k, row, "chest");
        // The words' space is 194 high: the sentence takes the upper 90, then come 4 of air, and
        // the path's well runs from 94 to 188.
        Rect words = Words(row);
        k.Paragraph("$Setting_des_privacy_folder", words with { Height = 90 }, 35, Ink, Align.Left);
        Rect path = Rect.Between(words.Left, words.Top + 94, words.Right, words.Bottom - 6);
        k.Well(path);
        Label label = k.Paragraph("", Rect.Around(path.MidX, path.MidY, path.Width - 36, path.Height - 12), 27, Ink, Align.Left);
        // A path is text to be shown as it is, so nothing in it may be read as markup.
        label.RichText = false;
        label.CutsWords = true;
        return label;
    }
}
