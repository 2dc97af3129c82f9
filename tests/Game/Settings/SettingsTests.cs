using System.Text.RegularExpressions;

namespace Marivos.Tests;

public sealed class SettingsTests : IDisposable
{
    private readonly NoSystem _system = new() { Events = [] };
    private Aboard _game;

    public SettingsTests() => _game = new Aboard(machine: HeadlessRobot.Bare() with { System = _system });

    private HeadlessRobot Robot => _game.Robot;
    private UserData User => Robot.Get<UserManager>().UserData;
    private MainPanel Main => (MainPanel)Robot.Get<MainUIExecutor>().GetPanel()!;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Sound_and_language_change_at_once_and_stay()
    {
        Robot.Tap("settingBtn");
        Robot.Run(0.5f);
        var settings = (SettingPanel)Robot.Get<SettingPanelExecutor>().GetPanel()!;
        Robot.Tap("bgmBtn");
        Robot.Tap("soundBtn");
        Assert.True(Robot.Get<Sounds>().MusicMuted);
        Assert.False(Robot.Get<Sounds>().EffectsOn());
        float crossBefore = Robot.PixelOf(settings.closeBtn).X;

        Robot.Tap("languageBtn");
        Robot.Run(0.5f);
        Robot.Tap("Arabic");
        Robot.Escape();
        Assert.False(settings._languageView.Shown);
        Assert.True(settings.Shown);
        Assert.EndsWith("العربية", settings.languageText.Text, StringComparison.Ordinal);
        Assert.Equal(Robot.Get<IScreen>().Width - crossBefore, Robot.PixelOf(settings.closeBtn).X, tolerance: 1);

        Restart();
        Assert.True(Robot.Get<Sounds>().MusicMuted);
        Assert.False(Robot.Get<Sounds>().EffectsOn());
        Assert.Equal(SystemLanguageExtend.Arabic, Robot.Get<I18n>().CurrentLanguageExtend);
    }

    [Fact]
    public void A_new_language_reaches_the_builder_at_work_and_the_cards_of_missions()
    {
        Stage stage = Robot.Get<Stage>();
        IEnumerable<string> Left() =>
            from label in stage.Canvas.All<Label>().Concat(stage.World.All<Label>())
            where label.Shown && Regex.IsMatch(label.Plain, @"\d[hms]|[a-z]{3}")
            select label.Plain;

        _game.Begin(Aboard.Cabin);
        Robot.Run(2);
        Assert.NotEmpty(Left());
        Robot.Get<I18n>().CurrentLanguageExtend = SystemLanguageExtend.Arabic;
        Assert.Empty(Left());
        Robot.Tap("missionBtn");
        Robot.Run(1);
        Assert.NotEmpty(stage.Canvas.All<MissionItem>());
        Assert.Empty(Left());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Only_what_the_machine_has_gets_a_row(bool vibrates)
    {
        _system.HasVibrator = vibrates;
        SettingPanel settings = Open<SettingPanelExecutor, SettingPanel>();
        Assert.Equal(vibrates, settings.Vibration.Shown);
        Assert.False(settings.MoreGameBtn.Shown);
        Assert.False(settings.socialMediaToggle.Shown);
    }

    [Fact]
    public void The_feedback_page_copies_version_and_id_and_leaves_the_ship_paused_under_the_settings()
    {
        Open<SettingPanelExecutor, SettingPanel>();
        Robot.Tap("feedbackBtn");
        Robot.Run(0.5f);
        Robot.Tap("copyBtn");
        Assert.Equal($"Version {UserManager.RunningVersion}\n{Utils.DeviceID()}", _system.Clipboard);
        Robot.Escape();
        Assert.True(_game.Ship.PauseMark);
        Robot.Escape();
        Assert.False(_game.Ship.PauseMark);
    }

    [Fact]
    public void A_channel_pays_once_when_the_player_comes_back()
    {
        const string Address = "https://pier.example/";
        AssetsManager assets = Robot.Get<AssetsManager>();
        assets.SocialMediaConfigDic[SocialMediaType.Discord] = new SocialMediaConfig
        {
            ID = SocialMediaType.Discord,
            Url = Address,
            Diamond = 30,
        };
        _game.Save.PropertySaveData.Lv = assets.GlobalSettings.SocialMediaLv;
        int before = _game.Save.GetDiamond();
        _game.Save.AddCoin(1, AddPropertyType.Task);
        Robot.Tap("socialMediaBtn");
        Robot.Run(0.5f);
        var settings = (SettingPanel)Robot.Get<SettingPanelExecutor>().GetPanel()!;
        Robot.Tap("discordGetBtn");
        Assert.Equal([Address], _system.OpenedAddresses);
        Assert.Equal(before, _game.Save.GetDiamond());

        foreach (bool focused in (bool[])[false, true, false, true])
            settings.Focus(focused);
        Assert.Equal(before + 30, _game.Save.GetDiamond());
        Assert.True(Assert.Single(settings.Channels, row => row.Shown).GoBtn.Shown);
        Assert.False(Main.socialMediaBtn.Active);
    }

    [Theory]
    [InlineData(3, "https://pier.example/", true)]
    [InlineData(4, "", false)]
    [InlineData(4, "https://pier.example/", false)]
    public void Few_stars_lead_to_the_feedback_page_and_many_to_thanks(int stars, string storePage, bool feedback)
    {
        _system.OnlineParams["StorePage"] = storePage;
        RatePanel rating = Open<RatePanelExecutor, RatePanel>();
        Robot.Tap("okBtn");
        Assert.True(rating.Shown);
        Robot.Tap("star5");
        Robot.Tap($"star{stars}");
        Robot.Tap("okBtn");
        Assert.True(User.CompleteRate);
        Assert.Equal(feedback, Robot.Get<SystemPageExecutor>().IsShowing);
        Assert.Equal(!feedback, Robot.Get<ToastUIExecutor>().IsShowing);
        Assert.Equal(feedback || storePage == "" ? [] : [storePage], _system.OpenedAddresses);
    }

    [Theory]
    [InlineData("", 2, false, false, false)]
    [InlineData("", 3, false, false, true)]
    [InlineData("", 9, true, false, false)]
    [InlineData("""{"first":5}""", 4, false, false, false)]
    [InlineData("""{"first":5}""", 9, true, false, true)]
    [InlineData("""{"first":5}""", 9, true, true, false)]
    public void The_game_asks_for_stars_once_in_a_sitting_until_it_has_them(
        string parameter,
        int voyages,
        bool asked,
        bool rated,
        bool asks
    )
    {
        _system.OnlineParams[nameof(RateParam)] = parameter;
        _game.Save.SailingSaveData.CompleteSailCount = voyages;
        User.IsShowRate = asked;
        User.CompleteRate = rated;
        RatePanelExecutor rating = Robot.Get<RatePanelExecutor>();
        Robot.Get<TutorialManager>().Rate();
        Robot.Run(1);
        Assert.Equal(asks, rating.IsShowing);
        Assert.Equal(asks || asked, User.IsShowRate);
        rating.Hide();
        Robot.Get<TutorialManager>().Rate();
        Robot.Run(1);
        Assert.False(rating.IsShowing);
    }

    [Fact]
    public void The_questionnaire_counts_only_when_it_is_answered_to_the_end()
    {
        MissionManager missions = Robot.Get<MissionManager>();
        Open<QuestionnaireUIExecutor, QuestionnairePanel>();
        Robot.Tap("aBtn");
        Robot.Tap("closeBtn");
        Assert.False(missions.IsQuestionnaireComplete());

        QuestionnairePanel survey = Open<QuestionnaireUIExecutor, QuestionnairePanel>();
        Robot.Run(1);
        Assert.False(Robot.Sees("dBtn"));
        foreach (char letter in "badcaad")
            Robot.Tap($"{letter}Btn");
        Assert.True(missions.IsQuestionnaireComplete());
        Robot.Run(1);
        Assert.Equal(0, survey.scrollRect.verticalNormalizedPosition, tolerance: 0.01);
        Assert.Empty(Robot.FindLongTexts());
        Robot.Until(() => !survey.Shown, atMost: 2);
        string report = Assert.Single(_system.Events!.Distinct(), line => line.Contains("OWN") && line.Contains("submit_survey"));
        Assert.Contains("""{"1":2,"2":1,"3":8,"4":4,"5":1,"6":1,"7":8}""", report.Replace("\\", ""), StringComparison.Ordinal);
    }

    [Fact]
    public void The_dot_on_the_portrait_leads_to_a_new_face_and_never_comes_back()
    {
        _game.Save.PropertySaveData.Lv = 11;
        _game.Save.SaveProperty();
        Restart();
        ExpView portrait = Main.expView;
        Picture? before = portrait.View.Avatar.Icon.Picture;
        Assert.True(portrait.TagTips.Shown);
        Robot.Tap(portrait.View);
        Robot.Run(0.5f);
        Robot.Tap("Personal_000002");
        Assert.NotEqual(before, portrait.View.Avatar.Icon.Picture);

        Restart();
        Assert.Equal("Personal_000002", User.PersonalID);
        Assert.False(Main.expView.TagTips.Shown);
    }

    [Fact]
    public void Owed_diamonds_are_handed_over_once_before_the_captain_speaks()
    {
        int before = _game.Save.GetDiamond();
        Robot.Get<UserManager>().SetGiveDiamond(250);
        _game.Save.TutorialData.Prologue = false;
        Robot.Get<TutorialManager>().Prologue();
        Robot.Tap("confirmBtn");
        Assert.Equal(before + 250, _game.Save.GetDiamond());
        Assert.Equal(TutMode.Prologue, Robot.Get<TutorialManager>().CurMode());
        Restart();
        Assert.Equal(0, User.GiveDiamond);
        Assert.Equal(before + 250, _game.Save.GetDiamond());
    }

    private TPanel Open<TExecutor, TPanel>()
        where TExecutor : UIExecutor
        where TPanel : UIPanel
    {
        Robot.Get<TExecutor>().Show();
        Robot.Run(0.5f);
        return (TPanel)Robot.Get<TExecutor>().GetPanel()!;
    }

    private void Restart()
    {
        _game.Dispose();
        _game = new Aboard(machine: _game.Machine);
    }
}
