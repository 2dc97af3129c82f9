namespace Marivos.Engine;

/// <summary>What the game needs of a screen. It fills a <see cref="Frame"/>; only Show touches a window.</summary>
public interface IScreen
{
    int Width { get; }
    int Height { get; }

    /// <summary>The longest side that the one texture with all pictures may have; 0 where nobody will see them.</summary>
    int AtlasSize { get; }

    /// <summary>The atlas lies in the memory of a graphics card, and takes none of the process's.</summary>
    bool HasCard => false;

    /// <summary>Makes the atlas at least so large, and keeps what it holds. False if there is no memory for that.</summary>
    bool GrowAtlas(int width, int height);

    /// <summary>Writes into the atlas or, from level 1 on, into one of its smaller copies, in that copy's own pixels.</summary>
    void Write(int level, int x, int y, int width, int height, ReadOnlySpan<uint> rgba);

    void Show(Frame frame);
}

/// <summary>No window: tests and simulations run as fast as the processor allows.</summary>
public sealed class NoScreen(int width = 1920, int height = 1080) : IScreen
{
    public int Width { get; set; } = width;
    public int Height { get; set; } = height;

    /// <summary>With a size, pictures are baked and placed as for a window.</summary>
    public int AtlasSize { get; init; }

    public bool GrowAtlas(int width, int height) => true;

    public void Write(int level, int x, int y, int width, int height, ReadOnlySpan<uint> rgba) { }

    public void Show(Frame frame) { }
}
