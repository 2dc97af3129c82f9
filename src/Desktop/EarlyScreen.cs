namespace Marivos.Desktop;

/// <summary>Stands in for the window while that opens. Until then the game may step and order pictures, but not draw.</summary>
internal sealed class EarlyScreen(int likelyWidth, int likelyHeight) : IScreen
{
    /// <summary>Set on the window's thread, while no other plays the game.</summary>
    public DesktopScreen? Window { get; set; }

    public int Width => Window?.Width ?? likelyWidth;
    public int Height => Window?.Height ?? likelyHeight;
    public int AtlasSize => Window?.AtlasSize ?? AtlasTexture.LeastSide;

    public bool HasCard => Window?.HasCard == true;

    public bool GrowAtlas(int width, int height) => Window!.GrowAtlas(width, height);

    public void Write(int level, int x, int y, int width, int height, ReadOnlySpan<uint> rgba) =>
        Window!.Write(level, x, y, width, height, rgba);

    public void Show(Frame frame) => Window!.Show(frame);
}
