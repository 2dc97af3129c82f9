/*
 * Shows how text is set: one dialog in twelve languages, labels at world scale, and labels that
 * differ in face, wrapping, alignment and turning. The language page builds its dialog anew for
 * each entry of Scripts, with words from the game's own tables, and then sets language and reading
 * direction on the finished dialog. The other two pages make their labels directly with fixed
 * texts. Angle-bracket tags inside the texts change colour or size and put in sprites.
 */
namespace Marivos.Pages;

public static class TextPages
{
    /// <summary>
    /// For body text on the light paper; Navy serves as the outline of the display labels.
    /// </summary>
    private static readonly Colour Brown = Colour.Of(0x5B3A29);
    private static readonly Colour Navy = Colour.Of(0x154F87);

    /// <summary>
    /// The order decides the place on the page, four to a row: Arabic, at index 5, comes second in
    /// the second row. The page has room for three rows.
    /// </summary>
    private static readonly SystemLanguageExtend[] Scripts =
    [
        SystemLanguageExtend.English,
        SystemLanguageExtend.German,
        SystemLanguageExtend.Turkish,
        SystemLanguageExtend.Vietnamese,
        SystemLanguageExtend.Russian,
        SystemLanguageExtend.Arabic,
        SystemLanguageExtend.Hindi,
        SystemLanguageExtend.Thai,
        SystemLanguageExtend.Japanese,
        SystemLanguageExtend.Korean,
        SystemLanguageExtend.ChineseSimplified,
        SystemLanguageExtend.ChineseTraditional,
    ];

    /// <summary>One dialog in all scripts side by side, with the texts of the game.</summary>
    [Template(Label = Gallery.Label)]
    public static Node Languages(Catalogue from)
    {
        var tables = I18n.Instance.CurrentHolder.RequestAllTexts();
        var page = new Box { Fills = true };
        foreach ((int i, SystemLanguageExtend language) in Scripts.Index())
        {
            // The lookups below throw if a key is absent from the table, so a text missing in one
            // language stops the page and does not leave a gap.
            Dictionary<string, string?> texts = tables[language];
            var kit = new Kit(from);
            // Built at full size about the middle of a 1920 by 1080 screen; scaling and moving
            // come last, so the coordinates in between are those of the full-size dialog.
            Dialog dialog = kit.Dialog(Rect.Around(960, 540, 760, 480), texts[R.Strings.Main_title_Nofuel]!, Theme.Red);
            Kit paper = kit.In(dialog);
            paper.Icon("oil", 700, 490, 160);
            // The translated sentence is a format string, and the coloured 120 goes where it has
            // its placeholder. Braces that do not form a valid placeholder would throw.
            string missing = string.Format(texts[R.Strings.Advertisement_des_getfuel]!, "<color=#DB4437>120</color>");
            paper.Paragraph($"{texts[R.Strings.Main_des_Nofuel]}\n{missing}", Rect.Between(800, 390, 1290, 600), 36, Brown, Align.Left);
            paper.Button(Rect.Around(790, 680, 310, 96), texts[R.Strings.Main_button_Nofuel_refuse]!, Theme.Cream);
            paper.Button(Rect.Around(1130, 680, 310, 96), texts[R.Strings.Main_button_Nofuel_rescue]!, Theme.Yellow);
            // Comes after the title, paragraph and buttons, because the search finds the labels
            // that exist by now. One added later would miss its language.
            foreach (Label label in dialog.All<Label>())
                label.Language = language;
            dialog.Reading = language.RightToLeft ? Reading.RightToLeft : Reading.LeftToRight;
            // At 0.58 the dialog is about 441 wide and 278 high, which leaves gaps of 33 and 72 in
            // steps of 474 and 350.
            dialog.Scale = 0.58f;
            // Columns lie at -711, -237, 237 and 711, rows at 340, -10 and -360.
            dialog.Place = new Vector2((i % 4 - 1.5f) * 474, (1 - i / 4) * 350 - 10);
            page.Add(dialog);
        }
        return page;
    }

    /// <summary>
    /// The same text six times, from 0.2 upwards and half as large again each time: 0.2, 0.3, 0.45,
    /// 0.675, about 1.01 and 1.52. The odd ones have a negative ScaleX, so mirrored labels can be
    /// compared with plain ones. Nothing is taken from the catalogue.
    /// </summary>
    [Template(Label = Gallery.Label)]
    public static Node LabelsInTheWorld(Catalogue _) =>
        Gallery.Grid(
            2,
            new Vector2(8, 3),
            Enumerable
                .Range(0, 6)
                .Select(i => new Label
                {
                    Text = "+1.2K<sprite=0>",
                    Size = 0.2f * MathF.Pow(1.5f, i),
                    Outline = Navy,
                    ScaleX = i % 2 == 0 ? 1 : -1,
                })
        );

    /// <summary>
    /// Nine labels in three rows on one panel. The middle row sets the same sentence three times at
    /// the same width, so that alignment and line limit are what differ.
    /// </summary>
    [Template(Label = Gallery.Label)]
    public static Node Labels(Catalogue from)
    {
        // Has a colour change and a larger number in mid-line, so wrapping must cope with tags and
        // with mixed sizes.
        const string sentence =
            "Everything on board runs at <color=#DB4437>200%</color> for <size=44>30</size> seconds. Hold on to your hat!";
        Label[] labels =
        [
            new()
            {
                Text = "Full steam ahead!",
                Size = 63,
                Outline = Navy,
            },
            new()
            {
                Text = "+24.5K<sprite=0> 11/15 <color=#B4F060>+8<sprite=2>",
                Size = 40,
                Outline = Navy,
            },
            new()
            {
                Text = "Small, bold, slanted",
                Size = 22,
                Face = Face.Body,
                Tint = Brown,
                FontStyle = FontStyle.BoldAndItalic,
            },
            new()
            {
                Text = sentence,
                Face = Face.Body,
                Tint = Brown,
                MaxWidth = 520,
                MaxLines = 0,
                Align = Align.Left,
            },
            new()
            {
                Text = sentence,
                Face = Face.Body,
                Tint = Brown,
                MaxWidth = 520,
                MaxLines = 0,
            },
            new()
            {
                Text = sentence,
                Face = Face.Body,
                Tint = Brown,
                MaxWidth = 520,
                MaxLines = 2,
                Align = Align.Right,
            },
            new()
            {
                Text = "Turned and faded",
                Size = 48,
                Outline = Navy,
                Rotation = 12,
                Alpha = 0.7f,
            },
            new()
            {
                Text = "Mirrored, and still readable",
                Size = 40,
                Outline = Navy,
                ScaleX = -1,
            },
            new()
            {
                Text = "Ahoy Привет مرحبا नमस्ते สวัสดี 안녕 やあ 你好",
                Size = 40,
                Outline = Navy,
                MaxWidth = 580,
            },
        ];
        // Three to a row: label 4 lands at (0, 0), label 8 at (610, -300). A tenth would go to
        // -600, below the panel.
        for (int i = 0; i < labels.Length; i++)
            labels[i].Place = new Vector2((i % 3 - 1) * 610, (1 - i / 3) * 300);
        var k = new Kit(from);
        k.Panel(new Rect(16, 40, 1888, 1000));
        // The panel comes before the labels among the children, so that they lie on it.
        return new Box { Fills = true, Children = [k.Root, .. labels] };
    }
}
