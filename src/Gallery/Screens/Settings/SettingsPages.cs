namespace Marivos.Pages;

/// <summary>The settings, and the dialogs about the player and the game itself.</summary>
public static class SettingsPages
{
    [Template(Label = Gallery.Label)]
    public static Node Settings(Catalogue _) => Opens<SettingPanelExecutor>();

    [Template(Label = Gallery.Label)]
    public static Node SettingsLanguage(Catalogue _) =>
        new Gallery.Stand(page =>
        {
            page.Get<SettingPanelExecutor>().Show();
            ((SettingPanel)page.Get<SettingPanelExecutor>().GetPanel()!).languageBtn.Touch(TouchPhase.Click);
        });

    /// <summary>Our table names no channels: these are made up.</summary>
    [Template(Label = Gallery.Label)]
    public static Node SettingsChannels(Catalogue _) =>
        new Gallery.Stand(page =>
        {
            AssetsManager assets = page.Get<AssetsManager>();
            foreach ((int index, string title) in ((string[])["PIER 7", "AHOY", "SOS", "DECK 3", "SEA TV"]).Index())
            {
                var channel = (SocialMediaType)index;
                assets.SocialMediaConfigDic[channel] = new SocialMediaConfig
                {
                    ID = channel,
                    Title = title,
                    Diamond = 10 * index,
                };
            }
            page.Get<MarivosSaveModel>().PropertySaveData.Lv = assets.GlobalSettings.SocialMediaLv;
            page.Get<SettingPanelExecutor>().Show();
            page.Get<SettingPanelExecutor>().ShowSocialMedia();
        });

    [Template(Label = Gallery.Label)]
    public static Node SettingsTerms(Catalogue _) => Opens<SystemPageExecutor>(SystemPage.Terms);

    [Template(Label = Gallery.Label)]
    public static Node SettingsPrivacy(Catalogue _) => Opens<SystemPageExecutor>(SystemPage.PrivatePolicy);

    [Template(Label = Gallery.Label)]
    public static Node SettingsFeedback(Catalogue _) => Opens<SystemPageExecutor>(SystemPage.Feedback);

    [Template(Label = Gallery.Label)]
    public static Node SettingsRating(Catalogue _) => Opens<RatePanelExecutor>();

    [Template(Label = Gallery.Label)]
    public static Node SettingsQuestions(Catalogue _) => Opens<QuestionnaireUIExecutor>();

    [Template(Label = Gallery.Label)]
    public static Node SettingsAboutMe(Catalogue _) =>
        new Gallery.Stand(page =>
        {
            MarivosSaveModel save = page.Get<MarivosSaveModel>();
            StatisticalSaveData figures = save.StatisticalSaveData;
            save.PropertySaveData.Lv = 24;
            figures.SailCount = 186;
            figures.OilCost = 48_200;
            figures.NumberOfServices = 23_941;
            figures.GuestRoomRevenue = 9_400_000;
            figures.Recruitment3StarVisitor = 64;
            figures.RecruitmentCumulativeStar = 512;
            figures.FindGoodsCount = 37;
            figures.SailSpeedUpTime = 14_580.7;
            page.Get<PersonalInfoExecutor>().Show();
        });

    [Template(Label = Gallery.Label)]
    public static Node SettingsDiamondsBack(Catalogue _) =>
        new Gallery.Stand(page =>
        {
            page.Get<UserManager>().SetGiveDiamond(250);
            page.Get<RegainDiamondExecutor>().Show();
        });

    private static Gallery.Stand Opens<T>(params object?[] args)
        where T : UIExecutor => new(page => page.Get<T>().Show(args));
}
