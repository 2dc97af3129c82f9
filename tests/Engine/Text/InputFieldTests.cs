/*
 * Drives a text field through taps and keys on a CanvasRig and checks its text, caret, focus and
 * keyboard. Open shows an InputFieldBlend, initialises it, taps it for focus and returns the
 * TextInput created inside it; Type then sends one step of input for each word. Both work on the
 * rig of the test, so the field must have the focus before Type has any effect on it.
 */
namespace Marivos.Tests;

public sealed class InputFieldTests : IDisposable
{
    private readonly CanvasRig _rig = new();

    public void Dispose() => _rig.Dispose();

    [Theory]
    [InlineData(LineType.MultiLineNewline, "12 Enter 3456 Enter 7 Up x", "12\n3x456\n7", true)]
    [InlineData(LineType.MultiLineNewline, "12 Enter Enter 34 Up x Up End y Down Down Home z", "12y\nx\nz34", true)]
    [InlineData(LineType.MultiLineNewline, "1 Enter Backspace Paste", "1a\nb", true)]
    [InlineData(LineType.MultiLineSubmit, "1 Paste Enter 2", "1ab", false)]
    [InlineData(LineType.SingleLine, "12 Up 3 Home 4 Enter 5", "4123", false)]
    public void Keys_work_by_the_line(LineType lines, string keys, string text, bool focused)
    {
        TextInput input = Open(
            new()
            {
                textComponent = new(),
                placeholder = new(),
                m_LineType = lines,
            }
        );
        // The break has two characters, of which a field with several lines keeps just the \n.
        _rig.Get<ISystemServices>().Clipboard = "a\r\nb";
        Type(keys);
        Assert.Equal((text, focused), (input.Text, input.Focused));
    }

    [Fact]
    public void An_endless_word_wraps_at_full_size_with_the_caret_in_view_and_a_tap_finds_its_line()
    {
        TextInput input = Open(
            new()
            {
                textComponent = new(),
                placeholder = new(),
                m_LineType = LineType.MultiLineSubmit,
            }
        );
        Type(new string('m', 100));
        // The word must be broken to fit the width of 300 and not made smaller than its size of
        // 32.
        Assert.True(input.Label is { LineCount: > 4, ShownSize: 32, Width: <= 300 } && input.Covers(input.Caret.ToWorld()));
        Type("Up Up Up Up Up Up Up Up Up Up Up Up");
        // Two units inside the left edge of a field 300 wide, and low enough to hit the second
        // line once the caret has brought the first into view.
        _rig.Tap(input.ToWorld(new Vector2(-148, -10)));
        Type("x");
        Assert.Equal((1, 0), (input.Label.LineOf(input.Text.IndexOf('x') + 1), input.Label.LineOf(input.Text.IndexOf('x') - 1)));
    }

    [Fact]
    public void A_read_only_field_can_be_copied_but_not_changed()
    {
        TextInput input = Open(
            new()
            {
                textComponent = new(),
                placeholder = new(),
                m_ReadOnly = true,
            }
        );
        input.Text = "Ahoy";
        // Cut still has to copy the selection, and it alone fills the clipboard here; the other
        // words must leave no trace.
        Type("x Backspace SelectAll Cut Paste");
        Assert.Equal(("Ahoy", "Ahoy"), (input.Text, _rig.Get<ISystemServices>().Clipboard));
    }

    [Theory]
    [InlineData(InputFieldBlend.ContentType.Custom, KeyboardType.PhonePad, LineType.MultiLineNewline)]
    [InlineData(InputFieldBlend.ContentType.Pin, KeyboardType.NumberPad, LineType.SingleLine)]
    public void A_kind_of_content_brings_its_own_keyboard(InputFieldBlend.ContentType content, KeyboardType keyboard, LineType lines)
    {
        TextInput input = Open(
            new()
            {
                textComponent = new(),
                placeholder = new(),
                m_ContentType = content,
                m_KeyboardType = KeyboardType.PhonePad,
                m_LineType = LineType.MultiLineNewline,
                m_HideMobileInput = true,
            }
        );
        // Custom leaves keyboard and line type as the field sets them, while Pin overrules both.
        // Hiding the input is taken from the field in either case.
        Assert.Equal((new KeyboardOptions(keyboard, Corrects: false, HidesInput: true), lines), (input.Keyboard, input.LineType));
    }

    [Fact]
    public void In_Arabic_it_is_another_field_that_submits_only_with_Enter()
    {
        InputFieldBlend field = new() { textComponent = new(), placeholder = new() };
        List<string> heard = [];
        TextInput first = Open(field);
        _rig.Get<I18n>().CurrentLanguageExtend = SystemLanguageExtend.Arabic;
        // Between the change of language and Init this listener has no field to belong to, and it
        // must not be carried over to the new one.
        field.AddSubmitListener(_ => Assert.Fail("There was no field for it"));
        field.Init();
        field.AddSubmitListener(heard.Add);
        _rig.Run(0.1f);
        _rig.Tap(field);
        Type("old");
        // A tap elsewhere takes the focus away but must not submit "old". Text typed after coming
        // back replaces it, so only "new" is heard.
        _rig.Tap(Vector2.One);
        _rig.Tap(field);
        Type("new Enter");
        Assert.True(first.Destroyed);
        Assert.Equal(["new"], heard);
    }

    private TextInput Open(InputFieldBlend field)
    {
        field.Extent = new Vector2(300, 100);
        _rig.Show(field).Init();
        _rig.Run(0.1f);
        _rig.Tap(field);
        return field.All<TextInput>().Single();
    }

    private void Type(string words)
    {
        // A word with a capital is the name of a Key, any other is typed as it stands. Typed text
        // therefore can't begin with a capital or contain a space, and two spaces in a row would
        // give an empty word, on which word[0] fails.
        foreach (string word in words.Split(' '))
            _rig.Step(char.IsUpper(word[0]) ? new Input { Keys = Enum.Parse<Key>(word) } : new Input { Typed = word });
    }
}
