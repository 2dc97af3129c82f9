/*
 * Shows the loading panel by itself in three states: under way, failed, and as a curtain with half
 * its pictures come. The panel is made first and a Gallery.Stand beside it sets the state.
 */
namespace Marivos.Pages;

public static class BootPages
{
    [Template("Loading", Label = Gallery.Label)]
    public static Node LoadingPage(Catalogue from) => Page(from, failed: false);

    [Template("LoadingRetry", Label = Gallery.Label)]
    public static Node RetryPage(Catalogue from) => Page(from, failed: true);

    [Template("LoadingCurtain", Label = Gallery.Label)]
    public static Node CurtainPage(Catalogue from)
    {
        var panel = from.Make<LoadingPanel>(nameof(LoadingPanel));
        return new Box { Fills = true, Children = [panel, new Gallery.Stand(_ => ShowHalfCome(panel))] };
    }

    private static void ShowHalfCome(LoadingPanel panel)
    {
        panel.ShowAsCurtain();
        panel.ShowPicturesCome(0.5f);
    }

    private static Box Page(Catalogue from, bool failed)
    {
        var panel = from.Make<LoadingPanel>(nameof(LoadingPanel));
        return new Box
        {
            Fills = true,
            Children =
            [
                panel,
                new Gallery.Stand(_ =>
                {
                    // Show is called with an empty list before the progress is set to 64 percent;
                    // the failure part alone tells the two pages apart.
                    panel.Show([]);
                    panel.SetProcess(0.64f);
                    panel.downloadFailCon.Active = failed;
                }),
            ],
        };
    }
}
