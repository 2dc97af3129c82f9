/*
 * Shows the tutorial panel above the running main screen, over an open sea. Each template supplies
 * a function that makes the panel's arguments, and Page calls it last.
 */
namespace Marivos.Pages;

public static class GuidePages
{
    [Template(Label = Gallery.Label)]
    public static Node GuideSpeech(Catalogue from) => Page(from, _ => [TutMode.Prologue, R.Strings.Guide_text_1, R.Strings.Guide_text_41]);

    [Template(Label = Gallery.Label)]
    public static Node GuideHole(Catalogue from) =>
        Page(
            from,
            screen => [TutMode.ConfirmVisitor, screen.beginSailView.SailIconRect(), () => I18n.GetText(R.Strings.Guide_text_17) ?? ""]
        );

    private static Gallery.Stand Page(Catalogue from, Func<MainPanel, object?[]> guide) =>
        new(page =>
        {
            page.Get<MarivosSaveModel>().TutorialData.CloseAll();
            page.Get<StaminaManager>().Start();
            page.Get<MissionManager>().Launch();
            var screen = page.Get<MainUIExecutor>();
            screen.Show();
            // The arguments are made only after screen.Show, because GuideHole measures the sail
            // icon on the panel that GetPanel then returns.
            page.Get<TutorialPanelExecutor>().Show(guide((MainPanel)screen.GetPanel()!));
        })
        {
            Children = [Elements.OpenSea(from)],
        };
}
