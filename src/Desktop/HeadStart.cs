using System.Runtime;
using Marivos.Content;

namespace Marivos.Desktop;

/// <summary>Work that other cores do while the window opens.</summary>
public static class HeadStart
{
    /// <param name="kind">Starts of one kind need the same code.</param>
    public static void Begin(string kind)
    {
        // The runtime notes what it compiles, and the next time compiles all of that before it is asked.
        ProfileOptimization.SetProfileRoot(Path.GetDirectoryName(PictureCache.UsersFolder)!);
        ProfileOptimization.StartProfile($"start-{kind}");
        Task.Run(() => Catalogue.Prepare(typeof(Gallery).Assembly));
    }
}
