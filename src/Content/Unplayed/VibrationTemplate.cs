/*
 * Lays out a dialog for trying vibrations: a toggle for each VibrationType, three text fields and
 * two buttons. All places derive from Frame, and Kind and Field share a grid of three columns, 390
 * apart.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>A tool for testers, and like the others in English only.</summary>
public static class VibrationTemplate
{
    private static readonly Rect Frame = new(340, 118, 1240, 866);

    [Screen]
    public static VibrationPanel VibrationPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button dim = screen.Dim();
        Dialog dialog = screen.Dialog(Frame, "$Setting_label_vibrate", Blue);
        Kit k = screen.In(dialog);
        var toggleGroup = new ToggleGroup();
        // ToDictionary throws if two names of VibrationType share a value.
        return new VibrationPanel
        {
            Children = [screen.Root],
            bgImg = dim,
            TweenTarget = dialog,
            closeBtn = dialog.Close,
            Kinds = Enum.GetValues<VibrationType>().ToDictionary(kind => kind, kind => Kind(k, kind, toggleGroup)),
            customInput = Field(k, 0, "Custom (ms)").Named("customInput"),
            patternInput = Field(k, 1, "Pattern").Named("patternInput"),
            coinAnimInput = Field(k, 2, "Coins").Named("coinAnimInput"),
            testBtn = k.Button(Rect.Around(Frame.MidX - 130, Frame.Bottom - 90, 230, 96), "Test", Blue).Named("testBtn"),
            sailBtn = k.Button(Rect.Around(Frame.MidX + 130, Frame.Bottom - 90, 230, 96), "Sail", Yellow).Named("sailBtn"),
        };
    }

    private static Toggle Kind(Kit k, VibrationType kind, ToggleGroup group)
    {
        // The enum's number picks the cell: 4 gives column 1 and row 1, at 774, 298. A gap in the
        // numbers leaves a gap in the grid, and from 15 on the toggles run into the fields.
        var r = new Rect(Frame.Left + 44 + (int)kind % 3 * 390, Frame.Top + 92 + (int)kind / 3 * 88, 372, 78);
        return k.SideTab(r, kind.ToString(), "sign/shake", group).Named($"{kind}Toggle");
    }

    private static TextInput Field(Kit k, int column, string name)
    {
        // Column runs from 0 to 2; the last field ends at 1536, 44 before the frame's edge.
        var r = new Rect(Frame.Left + 44 + column * 390, Frame.Top + 604, 372, 76);
        k.Write(name, r.Left + 8, r.Top - 28, 28, InkSoft, face: Face.Body);
        return k.Input(r, "", limit: 80);
    }
}
