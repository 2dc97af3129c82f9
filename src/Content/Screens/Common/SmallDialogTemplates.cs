/*
 * Builds the toast, the small dialogs, the waiting screen and the clouds that cover a change of
 * scene. Three dialogs of one size start with Begin, which lays the mask and the frame and returns
 * a kit that draws inside the dialog; Sentence and OnlyButton then add the parts they have in
 * common, at places measured from Small. ClearAllDataPanel has its own frame, and CutSencePanel is
 * made of two banks from CloudBank.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>Short messages, curtains, and the dialogs that end the game.</summary>
public static class SmallDialogTemplates
{
    private static readonly Rect Small = Rect.Around(960, 550, 700, 600);

    [Screen]
    public static ToastPanel ToastPanel(Catalogue from)
    {
        var k = new Kit(from);
        Rect r = Rect.Around(960, 80, 800, 236); // over neither a price nor a button
        Box content = k.Group(r);
        // The box fits itself to the message within the limits set below. The glass is added
        // before the text so that it lies behind it, and the text's width of 680 is the widest
        // box, 800, less the padding of 60 on either side.
        PreferredSizeLimiter words = k.In(content).Put(new PreferredSizeLimiter { Padding = new Padding(60, 30) }, r.MidX, r.MidY);
        words.MinSize = new Vector2(320, 100);
        words.MaxSize = new Vector2(r.Width, 0);
        words.Add(new Plate { Painter = Skins.Glass(44, 0.9f), Fills = true });
        Label text = k.In(words).Paragraph("", new Rect(0, 0, 680, 230), 35, White, face: Face.Heading);
        return new ToastPanel
        {
            Children = [k.Root],
            content = content,
            toastText = text,
        };
    }

    [Screen]
    public static GameQuitPanel GameQuitPanel(Catalogue from)
    {
        (Kit k, Button mask, Dialog dialog) = Begin(from, "$Main_title_exit", Red, true);
        Rect r = Small;
        k.Halo(r, r.MidX, r.Top + 220, 250, Hex(0xFFC94A, 0.4f));
        k.Person("Captain", r.MidX, r.Top + 350, 232);
        Sentence(k, "$Main_des_exit");
        return new GameQuitPanel
        {
            Children = [k.Root],
            bgImg = mask,
            TweenTarget = dialog,
            CloseBtn = dialog.Close,
            quitBtn = k.Button(new Rect(r.Left + 48, r.Bottom - 150, 292, 106), "$Main_button_exit", Cream).Named("quitBtn"),
            resumeBtn = k.Button(new Rect(r.Right - 340, r.Bottom - 150, 292, 106), "$Main_button_leave", Green).Named("resumeBtn"),
        };
    }

    /// <summary>
    /// The frame has no close button and the mask isn't handed to the panel, so confirmBtn is the
    /// one control it receives. The title may take two lines, but no more than 76 in height.
    /// </summary>
    [Screen]
    public static RestartPanel RestartPanel(Catalogue from)
    {
        (Kit k, _, Dialog dialog) = Begin(from, "", Blue, false);
        k.Icon("lifebuoy", Small.MidX, Small.Top + 200, 210).Bobs();
        return new RestartPanel
        {
            Children = [k.Root],
            titleText = dialog.Title.Label.With(title => title.MaxLines = 2).With(title => title.MaxHeight = 76),
            descrText = Sentence(k, ""),
            confirmBtn = OnlyButton(k, "$Main_button_exit").Named("confirmBtn"),
        };
    }

    [Screen]
    public static ClearAllDataPanel ClearAllDataPanel(Catalogue from)
    {
        var k = new Kit(from);
        var r = new Rect(500, 190, 920, 690);
        // Fills the whole screen with a background of its own instead of a mask. With no close
        // button either, confirming is the one choice this dialog gives the panel.
        k.At(Side.All).Round(k.Screen, 0, Hex(0x6CD0E6), Hex(0x1B6FB0));
        k.Rays(960, 420, 1000, Hex(0xFFFFFF, 0.43f), 20);
        Dialog dialog = k.Dialog(r, "$Main_title_anew", Red, false);
        Kit inside = k.In(dialog);
        inside.Icon("liner-3", r.MidX, r.Top + 200, 250).Bobs();
        inside.Paragraph("$Main_des_anew", Rect.Around(r.MidX, r.Top + 425, r.Width - 152, 176), 32, Ink);
        return new ClearAllDataPanel
        {
            Children = [k.Root],
            TweenTarget = dialog,
            confirmBtn = inside.Button(new Rect(r.MidX - 210, r.Bottom - 152, 420, 110), "$Main_button_anew", Yellow).Named("confirmBtn"),
        };
    }

    [Screen]
    public static GPDownloadPanel GPDownloadPanel(Catalogue from)
    {
        (Kit k, Button mask, Dialog dialog) = Begin(from, "", Blue, true);
        Rect r = Small;
        k.Icon("crate", r.MidX, r.Top + 200, 210);
        Sentence(k, "$Main_des_download_describe");
        // The button and the bar take turns in the same strip: the button covers 700 to 806, the
        // bar 726 to 774. Each is given to the panel twice, once as the container to show or hide
        // and once as the control itself, so hiding the container hides the control.
        SlabButton start = OnlyButton(k, "$Turntable_title_start").Named("downloadBtn");
        Bar bar = k.Bar(Rect.Around(r.MidX, r.Bottom - 100, 564, 48), 0, Green);
        return new GPDownloadPanel
        {
            Children = [k.Root],
            bgImg = mask,
            TweenTarget = dialog,
            closeBtn = dialog.Close,
            titleText = dialog.Title.Label,
            WarningImg = k.Sign(r.MidX + 100, r.Top + 260, 80, "alert", Red),
            downloadFailCon = start,
            downloadBtn = start,
            downloadingCon = bar,
            bar = bar,
        };
    }

    [Screen]
    public static NetworkLoadingPanel NetworkLoadingPanel(Catalogue from)
    {
        var k = new Kit(from);
        k.Dim(0.55f).Enters(Entrance.Fade);
        k.Icon("helm", 960, 500, 190).Turns(2.5f);
        k.Write("$Main_des_wait", 960, 660, 38, White, Align.Center, contour: Night, maxWidth: 900);
        return new NetworkLoadingPanel
        {
            Children = [k.Root],
            cancelBtn = k.Button(Rect.Around(960, 800, 388, 104), "$Main_button_cancel", Cream).Named("cancelBtn"),
        };
    }

    /// <summary>
    /// Takes the catalogue like the other templates but uses nothing from it.
    /// </summary>
    [Screen]
    public static EmptyPanel EmptyPanel(Catalogue _) => new();

    [Screen]
    public static CutSencePanel CutSencePanel(Catalogue from)
    {
        var k = new Kit(from);
        Button haze = k.Dim(1, Hex(0xDDF1FC));
        return new CutSencePanel
        {
            Children = [k.Root],
            rightImage = haze,
            left = CloudBank(k, -1),
            right = CloudBank(k, 1),
        };
    }

    /// <summary>Heaps of one ball in many sizes, enough for the widest and the highest window. The haze closes the gaps.</summary>
    private static Box CloudBank(Kit k, int side)
    {
        Box bank = k.Group();
        for (int row = 0; row < 9; row++)
        for (int column = 0; column < 6; column++)
        {
            // Spreads the balls without chance, so the clouds look the same each time. Multiples
            // of 0.618034 leave remainders that lie evenly between 0 and 1. The 9 keeps the number
            // positive for the left bank too: its first ball has 6 × 0.618034 = 3.708, so a
            // scatter of 0.708.
            float scatter = (row * 6 + column + side * 3 + 9) * 0.618034f % 1;
            // A negative side mirrors the bank around 960. Columns begin 90 beyond the middle, so
            // the two banks overlap there, and odd rows shift by 150 to close the gaps. The first
            // ball on the left lands at 960 - (-90 + 49.6), about 1000.
            float x = 960 + side * (column * 300 - 90 + row % 2 * 150 + scatter * 70);
            float y = row * 210 - 330 + scatter * 110 + side * 40;
            // Scales from 1.55 to 2.3 turn the radius of 128 into 198 to 294.
            k.In(bank).Plate(Rect.Disc(x, y, 128), Puff).Scale = 1.55f + scatter * 0.75f;
        }
        return bank;
    }

    /// <summary>
    /// Ignores the tone it is given, so a cloud stays white and pale blue. The corner radius equals
    /// that of the disc in CloudBank, which makes the plate a circle.
    /// </summary>
    private static Skin Puff(Vector2 size, Tone _) => Skins.Round(128)(size, new Tone(0xFFFFFF, 0xC4E3F7, 0xC4E3F7, 0xC4E3F7));

    /// <summary>
    /// The kit returned is already inside the dialog. Callers still take Root from it for the
    /// panel's Children, so Root has to stand for the whole screen, mask included.
    /// </summary>
    private static (Kit, Button, Dialog) Begin(Catalogue from, string title, Tone tone, bool close)
    {
        var k = new Kit(from);
        Button mask = k.Dim();
        Dialog dialog = k.Dialog(Small, title, tone, close);
        return (k.In(dialog), mask, dialog);
    }

    /// <summary>
    /// Runs from 598 to 686 at its 88 in height, above the buttons that begin at 700.
    /// </summary>
    private static Label Sentence(Kit k, string text) => k.Paragraph(text, Rect.Around(Small.MidX, Small.Top + 392, 590, 88), 30, Ink);

    private static SlabButton OnlyButton(Kit k, string text) =>
        k.Button(new Rect(Small.MidX - 180, Small.Bottom - 150, 360, 106), text, Yellow);
}
