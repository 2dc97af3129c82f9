/*
 * Builds the settings dialog and hands its parts to a SettingPanel. SettingPanel works down a
 * chain of kits, from the screen to the dialog to the pages, and the small builders each put one
 * row, button or view into the kit they are given. Page makes the basic and channel pages, while
 * AccountPage and LoginRow supply the account's share. Lines and grids place what they hold by the
 * order in which it is made, so the order of calls is part of the layout. The language view is
 * made on the screen, not in the dialog, so that it can cover it.
 */
using static Marivos.Engine.Theme;

namespace Marivos.Content;

/// <summary>The settings: at the left what one switches, at the right what one opens.</summary>
public static partial class SettingsTemplates
{
    private const float Gap = 14;

    /// <summary>
    /// Static fields are set in the order they are written, and the rectangles below are reckoned
    /// from this one and from each other. Moved above Frame, Shelf would be worked out from a frame
    /// not yet set.
    /// </summary>
    private static readonly Rect Frame = new(380, 118, 1160, 866);
    /// <summary>
    /// Keeps 34 free at either side, 144 above for the tabs, and 36 below: 1092 by 686, ending at
    /// 948 where the frame ends at 984.
    /// </summary>
    private static readonly Rect Shelf = new(Frame.Left + 34, Frame.Top + 144, Frame.Width - 68, Frame.Height - 180);
    private static readonly Rect Field = Shelf.Inset(10);

    // Lines and grids give these their places.
    private static readonly Rect TabSize = new(0, 0, 224, 62);
    private static readonly Rect FullRow = new(0, 0, Field.Width - 48, 108);
    /// <summary>
    /// Two halves and the Gap between them are exactly as wide as a FullRow: a row of 1024 gives
    /// (1024 - 14) / 2 = 505.
    /// </summary>
    private static readonly Rect HalfRow = new(0, 0, (FullRow.Width - Gap) / 2, 92);

    /// <summary>
    /// Object initialisers run from top to bottom, so the calls inside the one below also add to
    /// the layout. Moving a line there can move a control on the screen.
    /// </summary>
    [Screen]
    public static SettingPanel SettingPanel(Catalogue from)
    {
        var screen = new Kit(from);
        Button dim = screen.Dim();
        Dialog dialog = screen.Dialog(Frame, "$Setting_title", Blue);
        Kit k = screen.In(dialog);
        Kit tabs = k.In(k.Line(Frame.Left + 64, Frame.Top + 115, Gap, from: Side.Left));
        var toggleGroup = new ToggleGroup();
        k.Shelf(Shelf);
        Box basics = Page(k);
        // Starts hidden because the basic tab is the active one, and both pages fill the same
        // Field.
        Box channels = Page(k).Hidden();
        Grid options = k.In(basics).Grid(FullRow, HalfRow.Width, HalfRow.Height, Gap);
        // With two columns, cells made first, third, fifth and so on stand at the left. That is
        // why the calls below alternate: sound, rate, music, feedback, language, terms, id,
        // privacy. The vibration switch and the game link, made last in the initialiser, form the
        // fifth pair.
        options.Columns = 2;
        options.Fits = Fit.Both;
        Kit cells = k.In(options);
        SwitchRow sound = SwitchRow(cells, "sound", Blue, "soundBtn");
        Button rate = LinkRow(cells, "star", Yellow, "$Main_button_rate", "rateBtn");
        SwitchRow music = SwitchRow(cells, "music", Purple, "bgmBtn");
        Button feedback = LinkRow(cells, "chat", Green, "$Setting_button_feedback", "feedbackBtn");
        (Button language, Label languageText) = LanguageButton(cells);
        Button terms = LinkRow(cells, "document", Blue, "$Setting_button_service", "serviceBtn");
        (Button copy, Label id) = Papers(cells);
        Button privacy = LinkRow(cells, "shield", Blue, "$Setting_button_policy", "policyBtn");
        (Box loginCon, Button loginBtn) = LoginRow(k.In(basics));
        return new SettingPanel
        {
            Children = [screen.Root],
            bgImg = dim,
            TweenTarget = dialog,
            closeBtn = dialog.Close,
            basicToggle = tabs.Tab(TabSize, "$Setting_title_routine", toggleGroup, active: true).Named("basicToggle"),
            accountToggle = tabs.Tab(TabSize, "$Setting_title_account", toggleGroup).Named("accountToggle"),
            socialMediaToggle = tabs.Tab(TabSize, "$Setting_title_association", toggleGroup).Named("socialMediaToggle"),
            basicCon = basics,
            loginCon = loginCon,
            loginBtn = loginBtn,
            accountView = AccountPage(k),
            socialMediaView = channels,
            Channels = ChannelRows(k.In(channels)),
            Sound = sound,
            Music = music,
            Vibration = SwitchRow(cells, "shake", Yellow, "vibrationBtn"),
            languageBtn = language,
            languageText = languageText,
            rateBtn = rate,
            feedbackBtn = feedback,
            serviceBtn = terms,
            policyBtn = privacy,
            MoreGameBtn = LinkRow(cells, "play", Red, "$Setting_button_game", "MoreGameBtn"),
            dev_IDBtn = copy,
            deviceIDText = id,
            versionText = k.In(basics).Write("", 0, 0, 25, InkSoft, Align.Center, Face.Body, maxWidth: FullRow.Width),
            _languageView = LanguageView(screen, dialog.Title),
            loginView = AccountTemplates.LoginView(screen),
            dataSyncView = AccountTemplates.DataSyncView(screen),
            logoutView = AccountTemplates.LogoutView(screen),
        };
    }

    /// <summary>What a tab shows: a column, which scrolls only on a machine that has more rows than fit.</summary>
    private static ScrollRect Page(Kit k) => k.Scroll(Field, Gap + 4, padding: new Padding(0, 24, 0, 12));

    /// <summary>A coloured sign at the start of a row, and the words after it.</summary>
    private static Label Titled(Kit k, Rect row, string glyph, Tone tone, string title, float keepFree)
    {
        // The sign's centre is 48 from the row's start and its radius 31, so it ends at 79 and the
        // words begin at 99. In a half row of 505 a switch, which keeps 138 free, leaves them 268;
        // a link, which keeps 64, leaves 342.
        Rect mark = Rect.Disc(row.Left + 48, row.MidY, 31);
        k.Round(mark, 18, tone.Light, tone.Body);
        k.Glyph(glyph, mark.MidX, mark.MidY, 42, White, tone.Contour);
        float left = mark.Right + 20;
        return k.Write(title, left, row.MidY + 1, 32, Ink, face: Face.Body, maxWidth: row.Right - keepFree - left);
    }

    /// <summary>
    /// The row is drawn into a plain group first, and Become then puts the finished SwitchRow in
    /// that group's place. The title starts empty, to be set through Title; the name goes to the
    /// toggle, not to the row.
    /// </summary>
    private static SwitchRow SwitchRow(Kit k, string glyph, Tone tone, string name)
    {
        Box group = k.Group(HalfRow);
        Kit row = k.In(group);
        row.Row(HalfRow);
        Label title = Titled(row, HalfRow, glyph, tone, "", 138);
        return k.Become(group, new SwitchRow { Title = title, Switch = row.Toggle(HalfRow.Right - 74, HalfRow.MidY).Named(name) });
    }

    private static Button LinkRow(Kit k, string glyph, Tone tone, string title, string name)
    {
        CardButton link = k.CardButton(HalfRow).Named(name);
        Titled(k.In(link), HalfRow, glyph, tone, title, 64);
        k.In(link).Glyph("right", HalfRow.Right - 38, HalfRow.MidY, 30, InkSoft);
        return link;
    }

    private static (Button, Label) LanguageButton(Kit k)
    {
        SlabButton button = k.Slab(HalfRow, Blue).Named("languageBtn");
        // The sign, arrow and words are measured from the slab's face, not from HalfRow, so they
        // follow the part of the button one sees. The words start at 92 and give up 150 in all,
        // which leaves 58 at the right for the arrow.
        Rect face = k[button];
        Kit on = k.In(button);
        on.Glyph("language", face.Left + 48, face.MidY, 48, White, Blue.Contour);
        on.Glyph("right", face.Right - 38, face.MidY, 30, White, Blue.Contour);
        return (button, on.Write("", face.Left + 92, face.MidY, 33, White, contour: Blue.Contour, maxWidth: face.Width - 150));
    }

    private static (Button, Label) Papers(Kit k)
    {
        Kit well = k.In(k.Well(HalfRow));
        // Words start at 20 and may take 505 - 104 = 401, so they end at 421, short of the copy
        // button centred at 463.
        float room = HalfRow.Width - 104;
        well.Write("$Setting_title_id", 20, HalfRow.MidY - 17, 27, Ink, maxWidth: room);
        Label id = well.Write("", 20, HalfRow.MidY + 19, 22, InkSoft, face: Face.Body, maxWidth: room).With(label => label.MinSize = 18);
        return (well.SignButton(HalfRow.Right - 42, HalfRow.MidY, "copy", Blue, 56).Named("dev_IDBtn"), id);
    }

    private static SocialMediaRow[] ChannelRows(Kit k) =>
        [
            ChannelRow(k, SocialMediaType.Facebook, "fackbook", "thumb", Blue),
            ChannelRow(k, SocialMediaType.Instagram, "instagram", "photo", Purple),
            ChannelRow(k, SocialMediaType.Discord, "discord", "chat", Green),
            ChannelRow(k, SocialMediaType.Twitter, "twitter", "number", Yellow),
            ChannelRow(k, SocialMediaType.Youtube, "youtube", "play", Red),
        ];

    /// <summary>
    /// The name is only a prefix for the two buttons: "discord" gives "discordGoBtn" and
    /// "discordGetBtn".
    /// </summary>
    private static SocialMediaRow ChannelRow(Kit k, SocialMediaType channel, string name, string glyph, Tone tone)
    {
        Box group = k.Group(FullRow);
        Kit row = k.In(group);
        row.Row(FullRow);
        // Both buttons take this one rectangle, so they overlap if shown together. It starts 262
        // before the row's end, and the title keeps 290 free, which leaves 28 between words and
        // button.
        var button = new Rect(FullRow.Right - 262, FullRow.Top + 13, 244, 80);
        return k.Become(
            group,
            new SocialMediaRow
            {
                Channel = channel,
                FollowText = Titled(row, FullRow, glyph, tone, "", 290),
                GoBtn = row.Button(button, "$Task_button_go", Blue).Named(name + "GoBtn"),
                GetBtn = row.Button(button, "", Green, "diamond").Named(name + "GetBtn"),
            }
        );
    }

    /// <summary>As large as the settings, which it covers.</summary>
    private static LanguageView LanguageView(Kit screen, Box titleBelow)
    {
        // Made from the screen's kit after the dialog, with the same Frame, and inactive until it
        // is opened. TitleBelow hands it the title of the dialog it covers.
        Box group = screen.Group();
        Dialog dialog = screen.In(group).Dialog(Frame, "$Setting_label_language", Blue);
        Kit k = screen.In(dialog);
        return screen.Become(
            group,
            new LanguageView
            {
                Active = false,
                CatchesTaps = true,
                Content = dialog,
                TitleBelow = titleBelow,
                closeViewBtn = dialog.Close.Named("closeViewBtn"),
                Items = [.. UICommon.LanguageExtends.Select((flag, index) => LanguageItem(k, flag, index))],
            }
        );
    }

    private static LanguageItem LanguageItem(Kit k, SystemLanguageExtend language, int index)
    {
        // Three columns of 344, 20 apart, leave 44 at both sides of the frame. Index 4 falls in
        // column 1 of row 1, at 788 across and 318 down. Nothing scrolls here: seven rows, or 21
        // languages, end 820 below the frame's top, and an eighth would end at 926, past its
        // height of 866.
        var r = new Rect(Frame.Left + 44 + index % 3 * 364, Frame.Top + 94 + index / 3 * 106, 344, 90);
        Box group = k.Group(r);
        CardButton card = k.In(group).CardButton(r).Named(language.Name);
        Kit on = k.In(card);
        var item = new LanguageItem
        {
            Card = card,
            NoImage = on.Well(Rect.Disc(r.Left + 46, r.MidY, 22), 0xF0D5A8, pill: true),
            SetImage = on.Tick(r.Left + 46, r.MidY).Hidden(),
            _tmpText = on.Write("", r.Left + 88, r.MidY + 1, 34, Ink, face: Face.Body, maxWidth: r.Width - 106),
        };
        // Each label is given the language it names, and then shows that language's own name for
        // itself. Both need the finished item, so they come after the initialiser.
        item._tmpText.Language = language;
        item.SetLanguage(language.LocalName);
        return k.Become(group, item);
    }
}
