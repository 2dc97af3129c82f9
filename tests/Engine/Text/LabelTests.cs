namespace Marivos.Tests;

public sealed class LabelTests : IDisposable
{
    private const string Sentence = "The captain asks all passengers to keep their deckchairs dry.";

    private readonly HeadlessRobot _robot = new();

    public LabelTests() => Assert.SkipUnless(Fonts.Installed.AreOwn, "The game's fonts are missing");

    public void Dispose() => _robot.Dispose();

    [Theory]
    [InlineData(0, 1, 1, false, false)]
    [InlineData(800, 1, 1, true, false)]
    [InlineData(200, 1, 1, true, true)]
    [InlineData(400, 0, 3, false, false)]
    [InlineData(400, 2, 2, true, false)]
    [InlineData(150, 2, 2, true, true)]
    public void Keeps_its_limits_and_says_when_that_costs_too_much(float maxWidth, int maxLines, int lines, bool shrinks, bool overflows)
    {
        var label = new Label
        {
            Text = Sentence,
            MaxWidth = maxWidth,
            MaxLines = maxLines,
        };
        Assert.Equal((lines, shrinks, overflows), (label.LineCount, label.ShownSize < label.Size, label.Overflows));
        Assert.InRange(label.Width, 100, maxWidth == 0 ? 1000 : maxWidth + 0.1f);
        Assert.Equal(lines * label.ShownSize * label.Leading, label.Height, 0.01f);
    }

    [Theory]
    [InlineData("one\ntwo\n\nfour", 1000, 4)]
    [InlineData("客船へようこそ", 100, 3)]
    [InlineData("客船へ。", 100, 2)]
    [InlineData("ยินดี\u200Bต้อนรับ", 130, 2)]
    [InlineData("Donaudampfschifffahrt", 250, 1)]
    public void Breaks_where_its_script_allows(string text, float maxWidth, int lines) =>
        Assert.Equal(
            lines,
            new Label
            {
                Text = text,
                MaxWidth = maxWidth,
                MaxLines = 0,
            }.LineCount
        );

    [Theory]
    [InlineData("Japanese", 560, 0, "白いクロスに焼きたてパン。|スープは揺れてもこぼれません。")]
    [InlineData("Japanese", 330, 0, "船長がお客さまの|荷物を受け取る。")]
    [InlineData("Japanese", 200, 0, "スーパー|マーケット")]
    [InlineData("Japanese", 330, 2, "白いクロスに焼きたて|パン。スープは揺れる。")]
    [InlineData("ChineseSimplified", 330, 0, "我们的旧航程从|1998年开始。")]
    [InlineData("Korean", 330, 0, "이전 항해를|이어갈 수 없어요.")]
    public void Keeps_words_whole_where_there_is_room(string language, float maxWidth, int maxLines, string lines)
    {
        var label = new Label
        {
            Text = lines.Replace("|", language == "Korean" ? " " : ""),
            Language = SystemLanguageExtend.CreateFrom(language, true),
            MaxWidth = maxWidth,
            MaxLines = maxLines,
        };
        string shown = string.Concat(
            label.Text.Select((letter, i) => i > 0 && label.LineOf(i) > label.LineOf(i - 1) ? $"|{letter}" : $"{letter}")
        );
        Assert.Equal(lines, shown.Replace(" |", "|"));
    }

    [Theory]
    [InlineData("<color=#FF0000>a<size=40>b</color>c</size>d", "abcd")]
    [InlineData("</color></size>a<color=#00BB00>b", "ab")]
    [InlineData("1 < 2 > 0 <b> <color=red> <size=-3> <", "1 < 2 > 0 <b> <color=red> <size=-3> <")]
    [InlineData("\uD83D+5<sprite=2>", "\uD83D+5")]
    public void Shows_all_but_its_own_tags(string text, string plain) => Assert.Equal(plain, new Label { Text = text }.Plain);

    [Fact]
    public void Colours_and_sizes_are_stacks_of_their_own()
    {
        Sprite[] letters = Draw(new Label { Text = "<color=#FF0000>I<size=64>I</color>I</size>I" });
        Assert.Equal([Colour.Of(0xFF0000), Colour.Of(0xFF0000), Colour.White, Colour.White], letters.Select(letter => letter.Tint));
        Assert.Equal([false, true, true, false], letters.Select(letter => Diagonal(letter).Y > Diagonal(letters[0]).Y * 1.5f));
    }

    [Fact]
    public void Arabic_is_joined_and_runs_from_the_right_while_its_numbers_do_not()
    {
        Label Arabic(string text) => new() { Text = text, Language = SystemLanguageExtend.Arabic };
        Assert.True(Arabic("سس").Width < Arabic("س").Width * 1.9f);
        Label mixed = Arabic("سفينة +12%");
        Assert.Equal(mixed.Width, mixed.CaretX(0), 0.01f);
        Assert.Equal(0, mixed.CaretX(6), 0.01f);
        Assert.True(mixed.CaretX(7) < mixed.CaretX(8) && mixed.CaretX(8) < mixed.CaretX(9) && mixed.CaretX(9) < mixed.CaretX(4));
    }

    [Theory]
    [InlineData("+4\u066B07k", false)]
    [InlineData("+4\u066B07k", true)]
    [InlineData("12\u066C400", true)]
    public void An_amount_with_the_separators_of_an_Arabic_system_keeps_its_order(string amount, bool arabic)
    {
        var label = new Label { Text = amount, Language = arabic ? SystemLanguageExtend.Arabic : SystemLanguageExtend.English };
        float[] carets = [.. Enumerable.Range(0, amount.Length).Select(label.CaretX)];
        Assert.Equal(carets.Order(), carets);
    }

    [Fact]
    public void Letters_at_rest_meet_the_pixels_of_the_screen() =>
        Assert.All(
            Draw(
                new Label
                {
                    Text = "Ahoy",
                    X = 0.3f,
                    Y = 0.7f,
                    Scale = 0.83f,
                }
            ),
            letter => Assert.Equal(0, Vector2.Distance(Vector2.Round(letter.TopRight.Place), letter.TopRight.Place), 0.01f)
        );

    [Fact]
    public void Changing_numbers_allocate_nothing()
    {
        var label = new Label { Text = "1234567890", MaxWidth = 100 };
        Span<char> digits = stackalloc char[8];
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++)
        {
            (i * 997).TryFormat(digits, out int length);
            label.SetText(digits[..length]);
        }
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal("98703", label.Text);
    }

    private static Vector2 Diagonal(Sprite sprite) => sprite.TopRight.Place - sprite.BottomLeft.Place;

    private Sprite[] Draw(Label label)
    {
        _robot.Get<Stage>().Canvas[EUILayer.overlay].Add(label);
        _robot.Run(0.02f);
        _robot.Draw();
        _robot.Draw();
        return _robot.Frame.Sprites[^label.LetterCount..].ToArray();
    }
}
