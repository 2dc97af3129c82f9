namespace Marivos.Engine;

/// <param name="RefreshRate">Pictures a second.</param>
public readonly record struct Resolution(int Width, int Height, int RefreshRate);

/// <summary>The display and the graphics card behind the screen: what they can do, and how much is asked of them.</summary>
public interface IGraphics
{
    const int PlainQuality = 0;
    const int FullQuality = 1;

    /// <summary>Of the whole display, however small the window on it is.</summary>
    Resolution Display { get; }

    /// <summary>Plain quality has coarser shadows.</summary>
    int QualityLevel { get; set; }

    /// <summary>No more frames than these are drawn in a second.</summary>
    int TargetFrameRate { get; set; }

    /// <summary>The game starts while its window still opens, and only then can the rest be asked. In the order of the calls.</summary>
    void WhenOpen(Action act);

    /// <summary>A driver finishes a shader when it first draws with it, which would be in the midst of play.</summary>
    void WarmUpShaders();

    /// <summary>The seconds that it takes to copy a square picture through a shader.</summary>
    float TimeCopy(int side);

    /// <summary>A wish: the machine may keep its display as it is.</summary>
    void AskForResolution(int width, int height);
}

/// <summary>A good display and a fast card, the same on every machine. A test sets the answers and reads what was asked.</summary>
public sealed class NoGraphics : IGraphics
{
    public Resolution Display { get; init; } = new(1920, 1080, 60);
    public int QualityLevel { get; set; } = IGraphics.FullQuality;
    public int TargetFrameRate { get; set; }
    public float CopySeconds { get; init; }
    public List<(int Width, int Height)> AskedResolutions { get; } = [];

    public void WhenOpen(Action act) => act();

    public void WarmUpShaders() { }

    public float TimeCopy(int side) => CopySeconds;

    public void AskForResolution(int width, int height) => AskedResolutions.Add((width, height));
}
