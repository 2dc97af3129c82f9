/*
 * Builds the dialog with the player's portrait, avatar choice and lifetime figures, and a smaller
 * one that hands over diamonds. In the first, Avatar draws one face of the grid and Figure one row
 * of the table, both measured from the shared Log rectangle. Each returns only what the panel
 * changes later; the rest is fixed drawing.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>Dialogs about the player.</summary>
public static class PlayerTemplates
{
    private static readonly Rect Log = new(300, 118, 1320, 866);
    /// <summary>
    /// Taken by the avatar's place in iconList, so there must be at least as many tones as ids.
    /// With these six, a seventh id would throw while the screen is being built.
    /// </summary>
    private static readonly Tone[] Backs = [Blue, Yellow, Purple, Green, Red, Blue];

    /// <summary>
    /// The avatars are drawn once into an array, which is then read twice. Faces and selcetImage
    /// therefore keep the order of iconList, and one index fits all three. The list's type is
    /// written with its namespace because the bare name would mean this method.
    /// </summary>
    [Screen]
    public static PersonalInfoPanel PersonalInfoPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button dim = screen.Dim();
        Dialog dialog = screen.Dialog(Log, "$Information_button_personal", Blue);
        Kit k = screen.In(dialog);
        var portrait = new Rect(Log.Left + 87, Log.Top + 104, 300, 300);
        Icon large = k.Portrait(portrait, null, Blue).Icon;
        k.Icon("star", portrait.MidX, portrait.Bottom + 4, 116);
        (Button Face, Box Mark)[] faces = [.. Marivos.PersonalInfoPanel.iconList.Select((id, index) => Avatar(k, id, index))];
        return new PersonalInfoPanel
        {
            Children = [screen.Root],
            bgImg = dim,
            TweenTarget = dialog,
            closeBtn = dialog.Close,
            icon = large,
            Lv = k.Write("", portrait.MidX, portrait.Bottom + 10, 46, White, Align.Center, contour: Yellow.Contour),
            Faces = [.. faces.Select(each => each.Face)],
            selcetImage = [.. faces.Select(each => each.Mark)],
            SailCount = Figure(k, 0, "helm", "$Information_des_sail"),
            OilCostText = Figure(k, 1, "oil", "$Information_des_fuel"),
            NumberOfServicesText = Figure(k, 2, "reception", "$Information_des_service"),
            GuestRoomRevenueText = Figure(k, 3, "bed", "$Information_des_roomrevenue"),
            Recruitment3StarVisitorText = Figure(k, 4, "guests", "$Information_des_threestar"),
            RecruitmentCumulativeStarText = Figure(k, 5, "star", "$Information_des_passenger"),
            FindGoodsCountText = Figure(k, 6, "suitcase", "$Information_des_seek"),
            CumulativeSailSpeedUpTimeText = Figure(k, 7, "bolt", "$Information_des_accelerate"),
        };
    }

    /// <summary>
    /// The dialog is made without a close button, so confirmBtn and the dimmed background are the
    /// only buttons the panel receives. The prize is drawn with an empty amount, whose label
    /// becomes diamondText.
    /// </summary>
    [Screen]
    public static RegainDiamondPanel RegainDiamondPanel(Catalogue from)
    {
        var screen = new Kit(from);
        var r = new Rect(540, 200, 840, 670);
        Button dim = screen.Dim();
        Dialog dialog = screen.Dialog(r, "$Main_des_text3", Red, close: false, titleWidth: 720);
        Kit k = screen.In(dialog);
        k.Halo(r, r.MidX, r.Top + 240, 270, Hex(0xFFC94A, 0.5f));
        Goods prize = k.Prize(new Rect(r.MidX - 130, r.Top + 96, 260, 290), "diamond", "", "", Purple);
        return new RegainDiamondPanel
        {
            Children = [screen.Root],
            bgImg = dim,
            TweenTarget = dialog,
            diamondText = prize.Amount,
            tip = k.Paragraph("", Rect.Around(r.MidX, r.Top + 456, r.Width - 120, 100), 34, Ink),
            confirmBtn = k.Button(new Rect(r.MidX - 200, r.Bottom - 148, 400, 108), "$Task_button_receive", Green).Named("confirmBtn"),
        };
    }

    /// <summary>
    /// Three faces to a row. Index 4 is column 1 of row 1, so its corner lies at 480, 774. The mark
    /// is a group inside the face, so frame and tick appear and vanish together and shrink with the
    /// button.
    /// </summary>
    private static (Button Face, Box Mark) Avatar(Kit k, string id, int index)
    {
        var r = new Rect(Log.Left + 50 + index % 3 * 130, Log.Top + 510 + index / 3 * 146, 114, 114);
        Button face = k.Target(r, shrinks: true).Named(id);
        Kit on = k.In(face);
        on.Portrait(r, null, Backs[index]).Icon.Named("selectIcon").Shows = id;
        Box mark = on.Group(r).Named("selcet");
        on.In(mark).Chosen(r, Measures.Corner(r.Size));
        on.In(mark).Tick(r.Right - 8, r.Bottom - 8, 42);
        return (face, mark);
    }

    private static Label Figure(Kit k, int line, string icon, string name)
    {
        var row = new Rect(Log.Left + 480, Log.Top + 92 + line * 91, Log.Width - 526, 80);
        k.Row(row);
        k.Icon(icon, row.Left + 52, row.MidY, 62);
        k.Write(name, row.Left + 104, row.MidY + 1, 32, Ink, face: Face.Body, maxWidth: row.Width - 330);
        return k.Write("", row.Right - 30, row.MidY + 1, 38, Link, Align.Right, maxWidth: 180);
    }
}
