namespace Marivos.Engine;

/// <summary>What changes evenly over a plane: its value at the origin, and how much it grows with each pixel to the right and down.</summary>
internal readonly record struct Slope(Vector4 Start, Vector4 Across, Vector4 Down)
{
    /// <summary>In the middle of a pixel.</summary>
    public Vector4 At(int x, int y) => Start + Across * (x + 0.5f) + Down * (y + 0.5f);

    /// <summary>Through three points, which must not lie in one line.</summary>
    public static Slope Through(Vector2 a, Vector2 b, Vector2 c, Vector4 atA, Vector4 atB, Vector4 atC)
    {
        Vector2 toB = b - a;
        Vector2 toC = c - a;
        float share = 1 / (toB.X * toC.Y - toC.X * toB.Y);
        Vector4 growsToB = (atB - atA) * share;
        Vector4 growsToC = (atC - atA) * share;
        Vector4 across = growsToB * toC.Y - growsToC * toB.Y;
        Vector4 down = growsToC * toB.X - growsToB * toC.X;
        return new Slope(atA - across * a.X - down * a.Y, across, down);
    }
}
