namespace Marivos.Tests;

public sealed class TextBlendTests : IDisposable
{
    private readonly HeadlessRobot _robot = new();
    private readonly TextBlend _blend = new() { Width = 300, Height = 100 };

    public TextBlendTests() => _robot.Get<Stage>().Canvas[EUILayer.overlay].Add(_blend);

    public void Dispose() => _robot.Dispose();

    [Theory]
    [InlineData("<color=#FF0000>Ahoy!</color>", false, 0.4f)]
    [InlineData("Ahoy!", true, 0.08f)]
    [InlineData("", false, 0)]
    public void Typing_ends_one_step_after_the_last_letter(string text, bool cutShort, float seconds)
    {
        int calls = 0;
        int steps = 0;
        _blend.text = text;
        _blend.PlayEffect(() => calls++);
        Assert.True(text == "" || _blend.Graphic.Revealed == 1);
        if (cutShort)
            _blend.EffectEnd();
        for (; calls == 0 && steps < 100; steps++)
            _robot.Game.Step(default, 0.01f);
        _robot.Run(0.5f);
        Assert.Equal(seconds, steps * 0.01f, 0.015f);
        Assert.Equal(1, calls);
    }

    [Fact]
    public void Each_direction_has_its_child_and_a_setting_reaches_only_the_one_in_use()
    {
        _blend.FontSize = 20;
        _blend.Color = Theme.Ink;
        _blend.FontStyle = FontStyle.Bold;
        _blend.RaycastTarget = true;
        Assert.Null(_blend.TargetText);
        _blend.text = "Ship";
        TextPro plain = _blend.Graphic;
        I18n.Instance.CurrentLanguageExtend = SystemLanguageExtend.Arabic;
        _blend.text = "سفينة";
        _blend.FontSize = 40;
        _blend.LineSpacing = 2;
        _blend.RichText = false;
        Assert.Equal(
            [("UGUIText", false, 20, true), ("RTLTextMesh", true, 40, false)],
            _blend.All<TextPro>().Select(child => (child.Name, child.Active, child.Size, child.RichText))
        );
        Assert.Equal((Theme.Ink, FontStyle.Bold), (_blend.Graphic.Tint, _blend.Graphic.FontStyle));
        Assert.Equal(80 * Label.UsualLeading, _blend.preferredHeight, 0.01f);
        _blend.RTL_Ignore = true;
        _blend.text = "Boat";
        _robot.Run(0.1f);
        Assert.True(_blend.TargetText == plain && plain is { Active: true, Text: "Boat" } && _blend.Children.Count == 2);
        Assert.Same(plain, _robot.Get<Stage>().Canvas.Hit(_blend.ToWorld(new Vector2(140, 45))));
    }

    [Theory]
    [InlineData(false, 10, 40, 40)]
    [InlineData(true, 10, 10, 30)]
    [InlineData(true, 36, 36, 36)]
    public void Best_fit_shrinks_a_text_but_not_below_its_least_size(bool bestFit, float least, float from, float to)
    {
        _blend.text = "The captain asks all passengers to keep their deckchairs dry.";
        _blend.FontSize = 40;
        _blend.BestFit = bestFit;
        _blend.MinSize = least;
        Assert.InRange(_blend.Graphic.ShownSize, from, to);
    }

    [Fact]
    public void Its_box_can_follow_its_text()
    {
        Assert.SkipUnless(Fonts.Installed.AreOwn, "The game's fonts are missing");
        _blend.text = "The captain asks all passengers to keep their deckchairs dry.";
        _blend.SetAllLayout();
        Assert.Equal((1, _blend.Graphic.Width + 2), (_blend.Graphic.LineCount, _blend.Width));
        _blend.SetLayoutWithFixed(0, 400);
        Assert.Equal((3, 400, _blend.Graphic.Height), (_blend.Graphic.LineCount, _blend.Width, _blend.Height));
    }

    [Fact]
    public void A_field_tells_what_is_typed_up_to_its_limit_once_it_is_set_up()
    {
        var field = new InputFieldBlend
        {
            textComponent = new(),
            placeholder = new(),
            Width = 300,
            Height = 60,
            m_CharacterLimit = 4,
        };
        _blend.Add(field);
        List<string> heard = [];
        field.AddValueChangedListener(_ => Assert.Fail("It came too early"));
        field.Init();
        field.AddValueChangedListener(heard.Add);
        field.AddSubmitListener(text => heard.Add(text + "!"));
        _robot.Run(0.5f);
        Vector2 middle = field.ToWorld();
        Input[] inputs = [new(middle, true), new(middle, false) { Typed = "Ahoy there" }, new(middle, false) { Keys = Key.Enter }];
        foreach (Input input in inputs)
            _robot.Game.Step(input, 0.02f);
        Assert.Equal(["Ahoy", "Ahoy!"], heard);
    }

    [Theory]
    [InlineData(false, false, false, false)]
    [InlineData(true, false, false, true)]
    [InlineData(true, true, false, false)]
    [InlineData(false, true, true, true)]
    public void It_begins_on_the_side_that_it_is_read_from(bool arabic, bool ignore, bool force, bool right)
    {
        I18n.Instance.CurrentLanguageExtend = arabic ? SystemLanguageExtend.Arabic : SystemLanguageExtend.English;
        _blend.RTL_Ignore = ignore;
        _blend.RTL_Force = force;
        _blend.text = "سفينة";
        _robot.Run(0.1f);
        Assert.Equal(right, _blend.Graphic.ToWorld().X > _blend.ToWorld().X);
    }

    [Theory]
    [InlineData(TextAnchor.UpperLeft, 0, 1)]
    [InlineData(TextAnchor.MiddleCenter, 0.5f, 0.5f)]
    [InlineData(TextAnchor.LowerRight, 1, 0)]
    public void A_text_stands_at_its_place_in_the_box(TextAnchor anchor, float across, float up)
    {
        _blend.text = "Ahoy";
        _blend.Alignment = anchor;
        Assert.Equal((new Vector2(across, up), new Vector2(across, up)), (_blend.Graphic.Anchor, _blend.Graphic.Pivot));
    }
}
