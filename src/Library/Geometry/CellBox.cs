namespace Marivos.Library;

/// <summary>A rectangle of cells on the slanted floor. Plans write it as [from along, from across, to along, to across].</summary>
public readonly record struct CellBox(Vector2 Low, Vector2 High)
{
    public Vector2 Size => High - Low;
    public Vector2 Middle => (Low + High) / 2;

    /// <summary>Against the clock.</summary>
    public Vector2[] Corners => [Low, new(High.X, Low.Y), High, new(Low.X, High.Y)];

    public static CellBox From(Vector2 corner, Vector2 size) => new(corner, corner + size);

    public static CellBox Around(Vector2 middle, Vector2 size) => new(middle - size / 2, middle + size / 2);

    public bool Contains(Vector2 cell) => cell.X >= Low.X && cell.Y >= Low.Y && cell.X < High.X && cell.Y < High.Y;

    public bool Overlaps(CellBox other) => Low.X < other.High.X && Low.Y < other.High.Y && other.Low.X < High.X && other.Low.Y < High.Y;
}
