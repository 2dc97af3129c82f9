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
                assets.SocialMediaConfigDic[channel] = new SocialMediaConfig { ID = channel, Title = title, Diamond = 10 * index };
            }
            page.Get<MarivosSaveModel>().PropertySaveData.Lv = page.Get<MarivosGlobalSettingsModel>().GlobalSettings.SocialMediaLv;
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

    private static Gallery.Stand Opens<T>(params object?[] args)
        where T : UIExecutor => new(page => page.Get<T>().Show(args));
}
