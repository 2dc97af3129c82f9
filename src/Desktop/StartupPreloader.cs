using System.Runtime;
using Marivos.Content;

namespace Marivos.Desktop;

/// <summary>Work that other cores do while the window opens.</summary>
internal static class StartupPreloader
{
    /// <summary>The loading screen comes in the fifth; a start that has failed never gets there.</summary>
    private const int MostFrames = 10;

    /// <param name="kind">Starts of one kind need the same code.</param>
    public static void Compile(string kind)
    {
        // The runtime notes what it compiles, and the next time compiles all of that before it is asked.
        ProfileOptimization.SetProfileRoot(Path.GetDirectoryName(PictureCache.UsersFolder)!);
        ProfileOptimization.StartProfile($"start-{kind}");
    }

    public static void ReadAllContent() => Task.Run(() => Catalogue.ReadAhead(GameContent.Assembly));

    /// <summary>Between two frames a game is bound to no thread, so another one can take it as far as its first picture.</summary>
    public static Task<Game> UpToFirstPicture(Func<Game> begin)
    {
        Task.Run(() => Catalogue.Prepare(GameContent.Assembly));
        Task.Run(Fonts.Prepare);
        return Task.Factory.StartNew(
            () =>
            {
                using BackgroundWork.Piece piece = BackgroundWork.Begin(); // no window may open, and the process end at once
                Game game = begin();
                Pictures pictures = game.Get<Pictures>();
                pictures[BootTemplates.Harbour]!.Prepare();
                for (int frame = 0; frame < MostFrames && game.Get<Stage>().Canvas.All<LoadingPanel>() is []; frame++)
                    game.Step(default, 0);
                pictures.Cut();
                game.Draw(); // the first drawing is slow, and would otherwise wait for the window
                return game;
            },
            default,
            TaskCreationOptions.LongRunning,
            TaskScheduler.Default
        );
    }
}
