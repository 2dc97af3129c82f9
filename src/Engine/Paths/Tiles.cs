/*
 * Supplies a tile without data, held per cell in a TileMap.
 */
namespace Utility;

public enum ETileType
{
    @base,
    building,
    decorate,
}

public class TileBase;
