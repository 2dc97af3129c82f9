/*
 * Builds the dialogs for signing in to a backup place, for comparing and copying the two states,
 * and for logging out or deleting. Each public method draws into a new group of the host, then
 * turns that group into the finished view, named and hidden. The private helpers draw repeated
 * pieces into rectangles their callers work out. Alternatives share one place: choice and forms,
 * both arrows, both confirm buttons, note and fault. These templates do not choose between them,
 * so the views must show one at a time.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>The dialogs of the backup. Each lies hidden in the screen that opens it.</summary>
public static class AccountTemplates
{
    /// <summary>
    /// Counts for the folder path as well as for the server address, since both are typed into a
    /// field named addressInput.
    /// </summary>
    private const int LongestAddress = 1000;
    /// <summary>
    /// Limits the password as well as the user name.
    /// </summary>
    private const int LongestName = 256;

    /// <summary>
    /// The choice and the two forms cover the same rectangle inside one dialog. They are separate
    /// groups so that the view can swap them while frame, title and close button stay. The heading
    /// and both place cards belong to the choice group and go with it.
    /// </summary>
    public static SettingLoginView LoginView(Kit host)
    {
        Box view = host.Group();
        Button backdrop = host.In(view).Dim(0.6f);
        Rect r = Rect.Around(960, 560, 1040, 720);
        Dialog dialog = host.In(view).Dialog(r, "$Setting_des_account_login", Blue).Asks();
        Kit k = host.In(dialog);
        Box choice = k.Group(r);
        Kit choices = k.In(choice);
        choices.Paragraph("$Setting_title_loginmethod", Rect.Around(r.MidX, r.Top + 132, r.Width - 140, 84), 34, Ink);
        // The two cards mirror each other about the middle. The dialog spans 440 to 1480, so this
        // one runs from 496 to 948 and its twin, starting 12 right of the middle, from 972 to
        // 1424: 56 at each edge and 24 between.
        Rect left = new(r.Left + 56, r.Top + 196, 452, 472);
        var login = new SettingLoginView
        {
            Content = dialog,
            bgImg = backdrop,
            closeBtn = dialog.Close,
            choiceCon = choice,
            googleBtn = PlaceCard(choices, left, "chest", "$Setting_button_folder", "$Setting_des_folder", Blue).Named("googleBtn"),
            fackbookBtn = PlaceCard(choices, left with { Left = r.MidX + 12 }, "lighthouse", "WebDAV", "$Setting_des_webdav", Red)
                .Named("fackbookBtn"),
            folderForm = FolderForm(k, r).Named("folderForm"),
            serverForm = ServerForm(k, r).Named("serverForm"),
        };
        return host.Become(view, login).Named("loginView").Hidden();
    }

    /// <summary>
    /// Confirmation and progress are two groups over the same rectangle, each drawn through its own
    /// Kit. Whatever belongs to only one stage must go through the right one, or it will stay
    /// behind when the stages change. Title and description start empty because the same dialog
    /// serves both directions.
    /// </summary>
    public static SettingDataSyncView DataSyncView(Kit host)
    {
        Box view = host.Group();
        Rect r = Rect.Around(960, 560, 1040, 720);
        Dialog dialog = host.In(view).Dialog(r, "", Blue).Asks();
        Box confirmation = host.In(dialog).Group(r);
        Box progress = host.In(dialog).Group(r);
        Kit k = host.In(confirmation);
        Kit sailing = host.In(progress);
        // This card runs from 496 to 896. The other starts 456 before the right edge, its width of
        // 400 plus the margin of 56, so it spans 1024 to 1424. The 128 left between them holds an
        // arrow of 88.
        Rect here = new(r.Left + 56, r.Top + 196, 400, 340);
        Rect button = Rect.Around(r.MidX, r.Bottom - 100, 520, 104);
        // The width comes from the view's own constant, so the bar drawn here and the view's
        // measure of a full bar cannot drift apart.
        Rect bar = Rect.Around(r.MidX, r.Top + 400, SettingDataSyncView.ProgressBarMaxW, 48);
        sailing.Icon("lighthouse", bar.Right + 110, bar.MidY - 40, 170);
        sailing.Icon("anchor", bar.Left - 110, bar.MidY - 10, 110);
        var sync = new SettingDataSyncView
        {
            Content = dialog,
            closeBtn = dialog.Close,
            titleText = dialog.Title.Label,
            confirmView = confirmation,
            descrText = k.Paragraph("", Rect.Around(r.MidX, r.Top + 132, r.Width - 140, 84), 34, Ink),
            hereCard = ShipCard(k, here, "$Setting_label_here", Blue),
            ashoreCard = ShipCard(k, here with { Left = r.Right - 456 }, "$Setting_label_ashore", Yellow),
            outwardImg = Arrow(k, r.MidX, here.MidY, "right", Green),
            homewardImg = Arrow(k, r.MidX, here.MidY, "left", Blue),
            uploadBtn = Confirm(k, button, Green, "confirmUploadBtn"),
            downloadBtn = Confirm(k, button, Blue, "confirmDownloadBtn"),
            progressView = progress,
            progressTitle = sailing.Paragraph("", Rect.Around(r.MidX, r.Top + 210, r.Width - 140, 100), 38, Ink),
            bar = sailing.Bar(bar, 0, Green),
            barShip = BarShip(sailing, bar),
            progressText = sailing.Write("", r.MidX, r.Top + 510, 58, Good, Align.Center),
            cancelBtn = sailing.Button(Rect.Around(r.MidX, r.Bottom - 100, 388, 104), "$Main_button_cancel", Cream).Named("cancelBtn"),
        };
        return host.Become(view, sync).Named("dataSyncView").Hidden();
    }

    /// <summary>The safe answer is coloured and comes first.</summary>
    public static SettingLogoutView LogoutView(Kit host)
    {
        Box view = host.Group();
        Rect r = Rect.Around(960, 550, 960, 600);
        Dialog dialog = host.In(view).Dialog(r, "").Asks();
        Kit k = host.In(dialog);
        k.Icon("lifebuoy", r.MidX, r.Top + 186, 180).Bobs();
        // Logging out and deleting both put their button here, cream for the first and red for the
        // second. The place runs from 940 to 1392 in a dialog that ends at 1440. Cancel ends at
        // 916, which leaves 24 between the answers.
        Rect deed = new(r.MidX - 20, r.Bottom - 150, 452, 106);
        var logout = new SettingLogoutView
        {
            Content = dialog,
            closeBtn = dialog.Close,
            titleText = dialog.Title.Label,
            descrText = k.Paragraph("", Rect.Around(r.MidX, r.Top + 360, r.Width - 132, 128), 33, Ink),
            cancelBtn = k.Button(new Rect(r.Left + 48, deed.Top, 388, 106), "$Main_button_cancel", Green).Named("cancelBtn"),
            logoutBtn = Confirm(k, deed, Cream, "confirmLogoutBtn"),
            deleteDataBtn = Confirm(k, deed, Red, "confirmDeleteBtn"),
        };
        return host.Become(view, logout).Named("logoutView").Hidden();
    }

    /// <summary>
    /// Only the button is returned, so a tap counts there and the card, icon and note around it are
    /// mere drawing. The name may be a text key or plain words, as with WebDAV.
    /// </summary>
    private static SlabButton PlaceCard(Kit k, Rect r, string icon, string name, string note, Tone tone)
    {
        k.Card(r);
        k.Icon(icon, r.MidX, r.Top + 112, 170);
        k.Paragraph(note, Rect.Around(r.MidX, r.Top + 274, r.Width - 48, 128), 28, InkSoft);
        return k.Button(new Rect(r.Left + 40, r.Bottom - 122, r.Width - 80, 96), name, tone);
    }

    /// <summary>
    /// A folder needs only a path, so user and password are left out and stay null in the form.
    /// Code that reads an AccountForm has to allow for that.
    /// </summary>
    private static AccountForm FolderForm(Kit host, Rect r)
    {
        Box group = host.Group(r);
        Kit k = host.In(group);
        k.Icon("chest", r.MidX, r.Top + 190, 190).Bobs();
        k.Write("$Setting_button_folder", r.Left + 64, r.Top + 318, 32, Ink, maxWidth: 330);
        TextInput folder = Field(k, new Rect(r.Left + 56, r.Top + 348, r.Width - 112, 80), "", LongestAddress, "addressInput");
        return host.Become(group, Form(k, r, "$Setting_des_folder", folder));
    }

    private static AccountForm ServerForm(Kit host, Rect r)
    {
        Box group = host.Group(r);
        Kit k = host.In(group);
        // Writes the label and also returns the field's place, so one call sets up both halves of
        // a row. Rows are 108 apart and 80 high. The third, nth 2, ends 420 below the dialog's
        // top, just clear of the note that begins at 448; a fourth would run into it.
        Rect Row(int nth, string label)
        {
            var field = new Rect(r.Left + 290, r.Top + 124 + nth * 108, r.Width - 346, 80);
            k.Write(label, r.Left + 64, field.MidY, 32, Ink, maxWidth: 210);
            return field;
        }

        TextInput address = Field(k, Row(0, "$Setting_label_address"), "https://", LongestAddress, "addressInput");
        TextInput user = Field(k, Row(1, "$Setting_label_user"), "", LongestName, "userInput");
        TextInput password = Field(k, Row(2, "$Setting_label_password"), "", LongestName, "passwordInput", masked: true);
        return host.Become(group, Form(k, r, "$Setting_des_password", address, user, password));
    }

    // Paths and addresses run from left to right in every language.
    private static TextInput Field(Kit k, Rect r, string placeholder, int limit, string name, bool masked = false)
    {
        // The negative inset makes this plate 3 larger on each side than the input. It is drawn
        // first, so only a thin rim of it shows around the field.
        k.Round(r.Inset(-3), 24, Hex(0xE6C795));
        TextInput input = k.Input(r, placeholder, limit, 30, masked).Named(name);
        input.Reading = Reading.LeftToRight;
        input.Label.Language = SystemLanguageExtend.English;
        input.Placeholder.Language = SystemLanguageExtend.English;
        return input;
    }

    /// <summary>
    /// Finishes either form with the same foot. Note and fault use one rectangle, so showing a
    /// fault means hiding the note. The fault starts empty.
    /// </summary>
    private static AccountForm Form(Kit k, Rect r, string note, TextInput address, TextInput? user = null, TextInput? password = null)
    {
        Rect line = Rect.Around(r.MidX, r.Top + 496, r.Width - 128, 96);
        return new AccountForm
        {
            addressInput = address,
            userInput = user,
            passwordInput = password,
            noteText = k.Paragraph(note, line, 28, InkSoft),
            faultText = k.Paragraph("", line, 30, Bad),
            backBtn = k.Back(r.Left + 108, r.Bottom - 100).With(back => back.WayOut = WayOut.Answer),
            signInBtn = k.Button(Rect.Around(r.MidX, r.Bottom - 100, 460, 104), "$Setting_button_account_login", Green).Named("signInBtn"),
        };
    }

    /// <summary>
    /// Level and date sit in a group of their own so that they can be hidden together. The note
    /// crosses the same lines, 208 to 324 below the top against texts at 240 and 296, and is meant
    /// for when there are no facts to show.
    /// </summary>
    private static AccountShipCard ShipCard(Kit host, Rect r, string title, Tone tone)
    {
        Box group = host.Group(r);
        Kit k = host.In(group);
        k.Card(r);
        k.Badge(r.MidX, r.Top + 6, title, tone, 28, maxWidth: r.Width - 60);
        Box facts = k.Group(r);
        var card = new AccountShipCard
        {
            shipImg = k.Icon("liner", r.MidX, r.Top + 122, 160),
            factsCon = facts,
            levelText = k.In(facts).Write("", r.MidX, r.Top + 240, 48, Ink, Align.Center, maxWidth: r.Width - 48),
            dateText = k.In(facts).Write("", r.MidX, r.Top + 296, 29, InkSoft, Align.Center, Face.Body),
            noteText = k.Paragraph("", Rect.Around(r.MidX, r.Top + 266, r.Width - 40, 116), 28, InkSoft),
        };
        return host.Become(group, card);
    }

    /// <summary>
    /// The arrow points from one card to the other, so it has to turn along when the layout is
    /// mirrored and the cards change sides.
    /// </summary>
    private static Icon Arrow(Kit k, float x, float y, string glyph, Tone tone) =>
        k.Glyph(glyph, x, y, 88, tone.Body, tone.Contour).With(arrow => arrow.TurnsWithLayout = true).Breathes();

    /// <summary>
    /// Both groups have no size and start at the bar's left end, so the returned one has offset
    /// zero when the bar is empty and can be moved along from there. The bobbing belongs to the
    /// icon inside, which keeps it apart from that movement.
    /// </summary>
    private static Box BarShip(Kit k, Rect bar)
    {
        Rect start = Rect.Disc(bar.Left, bar.MidY, 0);
        Box ship = k.In(k.Group(start)).Group(start);
        k.In(ship).Icon("liner", bar.Left, bar.MidY - 18, 120).Bobs();
        return ship;
    }

    /// <summary>
    /// The given name goes to the button, not to the group around it. The caption is only a space
    /// here, so the words have to be set before the button is shown.
    /// </summary>
    private static AccountConfirmCtrl Confirm(Kit k, Rect r, Tone tone, string name)
    {
        Box group = k.Group(r);
        return k.Become(group, new AccountConfirmCtrl { btn = k.In(group).Button(r, " ", tone).Named(name) });
    }
}
