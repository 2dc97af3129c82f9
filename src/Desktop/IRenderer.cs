namespace Marivos.Desktop;

/// <summary>Turns frames into pixels, and keeps the atlas that they are made of.</summary>
internal interface IRenderer : IDisposable
{
    int LongestAtlasSide { get; }

    /// <summary>A quarter of the pixels to fill, for a weak machine.</summary>
    bool CoarseShadows { get; set; }

    /// <inheritdoc cref="IScreen.GrowAtlas"/>
    bool GrowAtlas(int width, int height);

    /// <inheritdoc cref="IScreen.Write"/>
    void Write(int level, int x, int y, int width, int height, ReadOnlySpan<uint> rgba);

    /// <summary>Into the window, which is not yet told to show it.</summary>
    void Draw(Frame frame, int width, int height);

    /// <summary>Draws once for nobody to see what the loading screen does not need.</summary>
    void WarmUp();

    /// <summary>How long it takes to fill a square of so many pixels, from the order until it is done.</summary>
    TimeSpan TimeCopy(int side);
}
