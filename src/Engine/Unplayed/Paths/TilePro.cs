/*
 * Gives a tile its ETileType, and collects the tiles of one class from the rectangle of a map.
 */
using Marivos.Library;

namespace Utility;

public class TilePro(ETileType tileType) : TileBase
{
    public ETileType TileType => tileType;
}

/// <summary>
/// An empty cell, or a map whose Tiles is null, yields a null tile, which matches no type and drops
/// out.
/// </summary>
public static class TilemapExtension
{
    /// <summary>Column by column, those of exactly this class.</summary>
    public static List<T> GetTiles<T>(this TileMap map)
        where T : TileBase =>
        [
            .. from x in Enumerable.Range(map.Origin.X, map.Size.X)
            from y in Enumerable.Range(map.Origin.Y, map.Size.Y)
            let tile = map.Tiles?.GetValueOrDefault(new GridCell(x, y))
            where tile?.GetType() == typeof(T)
            select (T)tile,
        ];
}
