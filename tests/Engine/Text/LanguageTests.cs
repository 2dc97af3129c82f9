namespace Marivos.Tests;

public sealed class LanguageTests : IDisposable
{
    private const string Cancel = R.Strings.Main_button_cancel;

    private readonly HeadlessRobot _robot = new();

    private Box Overlay => _robot.Get<Stage>().Canvas[EUILayer.overlay];

    public void Dispose() => _robot.Dispose();

    [Fact]
    public void A_switch_reaches_hidden_and_pooled_labels_and_then_the_listener()
    {
        Label hidden = new() { Key = Cancel, Active = false };
        Label pooled = new() { Key = Cancel };
        Label byHand = new() { Key = Cancel };
        Label filled = new();
        filled.Say(R.Strings.Advertisement_des_getfuel, 12);
        byHand.Text = "7";
        Overlay.Add(new Box { Children = [hidden, byHand, filled] });
        List<string> heard = [];
        I18n.Instance.OnLanguageChanged = change => heard.Add($"{change.CurrentLanguage} {hidden.Text}");

        I18n.Instance.CurrentLanguageExtend = SystemLanguageExtend.English;
        I18n.Instance.CurrentLanguageExtend = SystemLanguageExtend.German;
        Overlay.Add(pooled);

        Assert.Equal(["German Abbrechen"], heard);
        Assert.Equal(("Abbrechen", "7"), (pooled.Text, byHand.Text));
        Assert.Equal(I18n.GetFormattedText(R.Strings.Advertisement_des_getfuel, 12), filled.Text);
        Assert.DoesNotContain("Missing", filled.Text);
    }

    [Fact]
    public void A_saved_language_is_taken_up_silently_and_only_if_there_are_texts_in_it()
    {
        I18n.Instance.OnLanguageChanged = _ => Assert.Fail("Nobody is told");
        I18n.Init(SystemLanguageExtend.ExtHindi);
        I18n.Init(SystemLanguageExtend.Basque);
        Assert.Equal(SystemLanguageExtend.Hindi, I18n.Instance.CurrentLanguageExtend);
        Assert.Equal(SystemLanguage.Unknown, I18n.Instance.CurrentLanguage);
    }

    [Fact]
    public void What_is_missing_is_null_or_an_error_by_who_asks()
    {
        I18n.Instance.AddExt("feast", LanguageFiles.Package(("English", new() { ["none"] = null, ["some"] = "{0}!" })));
        Assert.Null(I18n.GetTextOrNull("gone"));
        Assert.Null(I18n.GetTextOrNull("some", "other"));
        Assert.Null(I18n.GetText("gone", "feast"));
        Assert.Equal("3!", I18n.GetFormattedTextFromExt("feast", "some", 3));
        Assert.Equal("gonenot found.", Assert.Throws<ResourcesNotFoundException>(() => I18n.GetFormattedText("gone")).Message);
        Assert.Equal("not found ext: other", Assert.Throws<ResourcesNotFoundException>(() => I18n.GetText("some", "other")).Message);
        I18n.Init(I18n.Instance.InternalExtends["feast"]);
        Assert.Null(I18n.Instance["none"]);
    }

    [Fact]
    public void A_table_that_cannot_be_read_is_reported_once_and_the_old_texts_stay()
    {
        Assert.Equal("Cancel", I18n.GetText(Cancel));
        I18n.Instance.CurrentLanguageExtend = SystemLanguageExtend.Basque;
        Assert.Equal(("Cancel", "Cancel"), (I18n.GetText(Cancel), I18n.GetText(Cancel)));
        Assert.Single(_robot.Get<Log>().TakeErrors());
    }

    [Theory]
    [InlineData("zh_TW en_US", "ChineseTraditional")]
    [InlineData("zh_CN.UTF-8", "ChineseSimplified")]
    [InlineData("zh-Hans-CN", "ChineseSimplified")]
    [InlineData("zh-Hans", "ChineseSimplified")]
    [InlineData("zh", "ChineseTraditional")]
    [InlineData("xx DE_at@euro", "German")]
    [InlineData("nb_NO", "English")]
    [InlineData("no", "Norwegian")]
    [InlineData("C.UTF-8 de", "English")]
    public void The_game_starts_in_the_first_known_language_of_the_system(string locales, string language) =>
        Assert.Equal(language, RequestSystemLanguage.Among(locales.Split(' ').Select(Locale.Covert)).Name);

    [Theory]
    [InlineData("pl_PL", "Anuluj")]
    [InlineData("fi_FI", "Cancel")]
    public void A_new_game_speaks_the_language_of_the_system_if_it_can(string locale, string text)
    {
        var system = new NoSystem { Locales = [Locale.Covert(locale)] };
        var machine = new Machine(new NoScreen(), new Silence(), new Store(), GameContent.Assembly) { System = system };
        using var game = Game.WithoutScene(machine);
        Assert.Equal(text, I18n.GetText(Cancel));
    }

    [Theory]
    [InlineData(40, "ChineseSimplified")]
    [InlineData(0x0F000002, "Malay")]
    [InlineData(0x0F000003, "Unknown")]
    [InlineData(-1, "Unknown")]
    public void A_stored_flag_gives_its_language(int flag, string language) => Assert.Equal(language, ((SystemLanguageExtend)flag).Name);

    [Theory]
    [InlineData(420, false)]
    [InlineData(150, true)]
    public void The_check_works_on_widgets_of_the_kit(float buttonWidth, bool complains)
    {
        var kit = new Kit(_robot.Get<Catalogue>());
        Kit paper = kit.In(kit.Dialog(Rect.Around(960, 540, 800, 480), "$" + R.Strings.Main_title_Nofuel));
        paper.Paragraph("$" + R.Strings.Main_des_Nofuel, Rect.Around(960, 500, 600, 160), 32, Colour.White);
        paper.Button(Rect.Around(960, 680, buttonWidth, 96), "$" + R.Strings.Main_button_Nofuel_rescue, Theme.Yellow);
        Overlay.Add(kit.Root);
        Assert.Equal(complains, _robot.FindLongTexts().Count > 0);
    }

    [Theory]
    [InlineData(0, "sticks out")]
    [InlineData(100, "shrinks")]
    public void The_check_finds_the_languages_in_which_a_text_is_too_long(float maxWidth, string complaint)
    {
        Overlay.Add(
            new Image
            {
                Width = 110,
                Height = 40,
                Children =
                [
                    new Label
                    {
                        Key = Cancel,
                        MaxWidth = maxWidth,
                        MinSize = 28,
                    },
                ],
            }
        );
        List<string> found = _robot.FindLongTexts();
        Assert.Contains(found, line => line.StartsWith("German") && line.Contains(complaint));
        Assert.DoesNotContain(found, line => line.StartsWith("English") || line.StartsWith("Chinese"));
        Assert.Equal(SystemLanguageExtend.English, I18n.Instance.CurrentLanguageExtend);
    }
}
