using Marivos.Library;
using Utility;

namespace Marivos.Engine;

/// <summary>The cells of the plan that a ground's walk grid covers, and the middle of their bounds.</summary>
public sealed record TileMap(GridCell Size, Vector2 Centre)
{
    /// <summary>Its lowest cell.</summary>
    public GridCell Origin { get; init; }
    public IReadOnlyDictionary<GridCell, TileBase>? Tiles { get; init; }
}

/// <summary>Makes its parent a ground: a deck or the inside of a room.</summary>
public sealed partial class TileTestQuarn : Node
{
    public ELayer layer { get; init; }

    public required TileMap BaseMap { get; init; }
}
