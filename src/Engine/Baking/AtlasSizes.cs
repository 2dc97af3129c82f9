namespace Marivos.Engine;

/// <summary>The steps in which the atlas grows. With its smaller copies a million pixels take 5 MB.</summary>
internal static class AtlasSizes
{
    /// <summary>A size suits a window if it has so many pixels for each of the window's, beside those of the screens.</summary>
    private const int ForEachOfTheWindow = 10;
    private const int ForEachOnACard = 16;
    private const int ForTheScreens = 10_000_000;

    /// <summary>So many of the steps are for the loading screen, whatever the window.</summary>
    private const int FirstSteps = 1;

    private static readonly (int Width, int Height)[] Steps = [(4096, 2048), (5120, 4096), (6144, 5376), (8192, 6144), (8192, 8192)];

    /// <summary>Letters stay where they are put, in here. It leaves the largest picture its room beside them.</summary>
    public static (int Width, int Height) First(IScreen screen)
    {
        int side = Within(screen, Steps[^1]).Width - LargestPicture(screen);
        return (side, side);
    }

    /// <summary>No picture may be wider or higher.</summary>
    public static int LargestPicture(IScreen screen) => Within(screen, Steps[^1]).Width * 3 / 4;

    /// <summary>
    /// The next step, if the window calls for more. A scene gets all that suits the window at once: while the atlas grows, it is
    /// there twice.
    /// </summary>
    public static (int Width, int Height)? Due(Atlas atlas, IScreen screen)
    {
        long forEach = screen.HasCard ? ForEachOnACard : ForEachOfTheWindow;
        long wanted = ForTheScreens + forEach * screen.Width * screen.Height;
        int suits = FirstSteps;
        while (suits < Steps.Length - 1 && Steps[suits].Width * Steps[suits].Height < wanted)
            suits++;
        return Beyond(atlas, screen, Steps.AsSpan(0, FirstSteps)) ?? Beyond(atlas, screen, Steps.AsSpan(suits, 1));
    }

    /// <summary>The next step whatever the window, for when not even what is in view fits.</summary>
    public static (int Width, int Height)? Next(Atlas atlas, IScreen screen) => Beyond(atlas, screen, Steps);

    private static (int Width, int Height)? Beyond(Atlas atlas, IScreen screen, ReadOnlySpan<(int Width, int Height)> steps)
    {
        foreach ((int Width, int Height) step in steps)
            if (Within(screen, step) is var size && (size.Width > atlas.Whole.Width || size.Height > atlas.Whole.Height))
                return size;
        return null;
    }

    private static (int Width, int Height) Within(IScreen screen, (int Width, int Height) size) =>
        (Math.Min(size.Width, screen.AtlasSize), Math.Min(size.Height, screen.AtlasSize));
}
