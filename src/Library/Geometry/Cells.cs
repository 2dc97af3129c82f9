namespace Marivos.Library;

/// <summary>The slanted net of the decks. X runs along the ship, Y across it to the far side.</summary>
public static class Cells
{
    public static Vector2 ToUnits(Vector2 cell) => new((cell.X - cell.Y) / 2, (cell.X + cell.Y) * 0.3125f);

    public static Vector2 FromUnits(Vector2 place) => new(place.Y / 0.625f + place.X, place.Y / 0.625f - place.X);
}
