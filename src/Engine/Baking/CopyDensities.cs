namespace Marivos.Engine;

/// <summary>
/// The densities in which the cache keeps smaller copies of large pictures. By halving alone a picture would take up to four times the
/// pixels that the screen shows, and all of its file would have to be unpacked even for a sketch.
/// </summary>
internal static class CopyDensities
{
    /// <summary>A copy has at least so many pixels for each of the screen's: drawn between them, it would look soft with fewer.</summary>
    private const float ToSpare = 1.1f;

    /// <summary>A copy is worth its file if the picture is so much finer, and has more pixels than these.</summary>
    private const float WorthShrinking = 1.2f;
    private const int FewestPixels = 128 * 128;

    /// <summary>For the widest view in windows 720, 1080 and 1440 pixels high there is one that just suffices.</summary>
    private static ReadOnlySpan<int> Densities => [14, 28, 36, 44, 55, 66, 77, 88, 114];

    /// <summary>The copy for a screen with so many pixels for each unit; none if the picture itself serves as well.</summary>
    public static int? For(in BitmapHead head, float density) =>
        head.Edges == default
        && head.Width * head.Height > FewestPixels
        && For(density) is { } grade
        && head.Density >= grade * WorthShrinking
            ? grade
            : null;

    /// <summary>The same for a picture that is large and fine enough for copies.</summary>
    public static int? For(float density)
    {
        foreach (int grade in Densities)
            if (grade >= density * ToSpare)
                return grade;
        return null;
    }
}
