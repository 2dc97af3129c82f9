/*
 * Builds one gallery page of nine labels in a three by three grid, varying size, face, outline,
 * wrapping, alignment, rotation, mirroring and script.
 */
namespace Marivos.Content;

public static class TextPages
{
    private static readonly Colour Brown = Colour.Of(0x5B3A29), Navy = Colour.Of(0x154F87);

    [Template(Label = Gallery.Label)]
    public static Node Labels(Catalogue _)
    {
        const string sentence = "Everything on board runs at <color=#DB4437>200%</color> for <size=44>30</size> seconds. Hold on to your hat!";
        // Position in this array decides the cell. The three labels that share the sentence have
        // indices 3 to 5, so they stand side by side in the middle row; an entry put before them
        // would break that up.
        Label[] labels =
        [
            new() { Text = "Full steam ahead!", Size = 63, Outline = Navy },
            new() { Text = "+24.5K 11/15 <color=#B4F060>+8", Size = 40, Outline = Navy },
            new() { Text = "Small print at twenty-two", Size = 22, Face = Face.Body, Tint = Brown },
            new() { Text = sentence, Face = Face.Body, Tint = Brown, MaxWidth = 520, MaxLines = 0, Align = Align.Left },
            new() { Text = sentence, Face = Face.Body, Tint = Brown, MaxWidth = 520, MaxLines = 0 },
            new() { Text = sentence, Face = Face.Body, Tint = Brown, MaxWidth = 520, MaxLines = 2, Align = Align.Right },
            new() { Text = "Turned and faded", Size = 48, Outline = Navy, Rotation = 12, Alpha = 0.7f },
            new() { Text = "Mirrored, and still readable", Size = 40, Outline = Navy, ScaleX = -1 },
            new() { Text = "Ahoy Привет مرحبا नमस्ते สวัสดี 안녕 やあ 你好", Size = 40, Outline = Navy, MaxWidth = 580 },
        ];
        // The remainder picks the column and the quotient the row, from the top left: i = 0 goes
        // to (-610, 300), i = 5 to (610, 0). A tenth label would start a row at y = -600.
        for (int i = 0; i < labels.Length; i++)
            labels[i].Place = new Vector2((i % 3 - 1) * 610, (1 - i / 3) * 300);
        return new Box { Fills = true, Children = labels };
    }
}
