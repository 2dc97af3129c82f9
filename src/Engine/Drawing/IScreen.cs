namespace Marivos.Engine;

/// <summary>What the game needs of a screen. It fills a <see cref="Frame"/>; only Show touches a window.</summary>
public interface IScreen
{
    int Width { get; }
    int Height { get; }
    int AddPage(int width, int height);
    void WritePage(int page, int x, int y, int width, int height, ReadOnlySpan<byte> rgba);
    void Show(Frame frame);
}

/// <summary>No window: tests and simulations run as fast as the processor allows.</summary>
public sealed class NoScreen(int width = 1920, int height = 1080) : IScreen
{
    private int _pages;
    public int Width { get; set; } = width;
    public int Height { get; set; } = height;
    public int AddPage(int width, int height) => _pages++;
    public void WritePage(int page, int x, int y, int width, int height, ReadOnlySpan<byte> rgba) { }
    public void Show(Frame frame) { }
}
