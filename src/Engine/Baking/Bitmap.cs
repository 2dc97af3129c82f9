using SkiaSharp;

namespace Marivos.Engine;

/// <summary>So many pixels at each side keep their size when a picture is stretched.</summary>
public readonly record struct Edges(int Left, int Top, int Right, int Bottom)
{
    public Edges(int all)
        : this(all, all, all, all) { }
}

/// <summary>Pixels as they come from the oven: red, green, blue and cover, multiplied through, the top row first.</summary>
/// <param name="pixels">An array that serves one bitmap after the other; it may be longer than needed.</param>
public sealed partial class Bitmap(int width, int height, byte[]? pixels = null)
{
    private readonly SKData? _painted;

    /// <param name="painted">
    /// Pixels that are read once and then gone. They lie outside the collector's heap, where megabytes that are needed for a moment stay
    /// for long.
    /// </param>
    public Bitmap(int width, int height, SKData painted)
        : this(width, height, pixels: []) => _painted = painted;

    public int Width => width;
    public int Height => height;
    public byte[] Pixels
    {
        get => _painted?.ToArray() ?? field;
    } = pixels ?? new byte[width * height * 4];

    /// <summary>The point that it hangs on, in pixels from its upper left corner.</summary>
    public Vector2 Origin { get; set; } = new Vector2(width, height) / 2;

    /// <summary>Pixels for each unit of the world or of the canvas.</summary>
    public float Density { get; set; } = 1;

    /// <summary>Its recipe can bake a finer one, which a screen with more pixels for each unit than this would show.</summary>
    public float SharpUpTo { get; set; } = Picture.Finest;

    public Edges Edges { get; set; }

    /// <summary>What it throws on the floor, as cover only. It hangs on the same point.</summary>
    public Bitmap? Shadow { get; set; }

    internal Stream Read() => _painted?.AsStream(streamDisposesData: true) ?? new MemoryStream(Pixels);
}
