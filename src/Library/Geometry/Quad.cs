/*
 * Holds a rectangle by its bounds and compares it with others or with points. Nothing sorts the
 * bounds, so each minimum must be given as the smaller number.
 */
namespace Marivos.Library;

/// <summary>An upright rectangle.</summary>
public record struct Quad(float MinX, float MinY, float MaxX, float MaxY)
{
    public void Set(float minX, float minY, float maxX, float maxY) => this = new Quad(minX, minY, maxX, maxY);

    /// <summary>Two that only touch don't.</summary>
    public readonly bool Intersects(Quad other) => MinX < other.MaxX && MinY < other.MaxY && MaxX > other.MinX && MaxY > other.MinY;

    /// <summary>The border belongs to it.</summary>
    public readonly bool Contains(Quad other) => other.MinX >= MinX && other.MinY >= MinY && other.MaxX <= MaxX && other.MaxY <= MaxY;

    /// <summary>
    /// A point on an edge that two rectangles share lies in both.
    /// </summary>
    public readonly bool Contains(float x, float y) => MinX <= x && x <= MaxX && MinY <= y && y <= MaxY;
}
