namespace Marivos.Engine;

/// <summary>Pixels from the upper left corner. The column at its right and the row at its bottom are no longer part of it.</summary>
internal readonly record struct PixelRect(int Left, int Top, int Right, int Bottom)
{
    public int Width => Right - Left;
    public int Height => Bottom - Top;
    public bool IsEmpty => Width <= 0 || Height <= 0;

    public bool Touches(Vector2 least, Vector2 most) => most.X > Left && most.Y > Top && least.X < Right && least.Y < Bottom;

    /// <summary>A rectangle of smaller pixels, so many of which fit along one of these.</summary>
    public PixelRect Enlarged(int grain) => new(Left * grain, Top * grain, Right * grain, Bottom * grain);

    public PixelRect Widened(int by) => new(Left - by, Top - by, Right + by, Bottom + by);

    public PixelRect Within(in PixelRect other) =>
        new(Math.Max(Left, other.Left), Math.Max(Top, other.Top), Math.Min(Right, other.Right), Math.Min(Bottom, other.Bottom));
}
