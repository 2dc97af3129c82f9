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
public sealed class TileTestQuarn : Node
{
    private const double WithinColumn = 0.01;

    public ELayer layer { get; init; }

    /// <summary>The width of the columns of <see cref="SetAxisZ"/>.</summary>
    public float depthYRange { get; init; } = 1;
    public required TileMap BaseMap { get; init; }

    /// <summary>Those of all active things on the ground, in the order of the tree, but not the ground's own.</summary>
    public List<LayerHandle> GetChildrenLayerHandles() =>
        Parent!.All<LayerHandle>().FindAll(handle => handle.Object != Parent && IsActive(handle));

    /// <summary>Gives each object a depth of its own: first those that don't sort, then column by column from the far end.</summary>
    public void SetAxisZ(Matrix3x2 MatrixView, float layerRate, IEnumerable<LayerHandle> handles)
    {
        double parts = Math.Pow(layerRate, (int)layer);
        Matrix3x2.Invert(MatrixView, out Matrix3x2 upright);
        var all = handles.Where(handle => handle.Object != Parent).Select((handle, number) =>
            (Handle: handle, Number: number, Middle: Vector2.Transform(handle.GetBounds(MatrixView, Parent!, parts).CenterPos, upright)))
            .ToList();
        List<float> keys = [];
        var sorted = all.Where(thing => thing.Handle.RenderSort).GroupBy(thing => Column(thing.Middle.X))
            .OrderByDescending(column => column.Key)
            .SelectMany((column, i) =>
            column.OrderByDescending(thing => thing.Middle.Y).Select((thing, n) => (thing, i + n * WithinColumn)))
            .OrderBy(ranked => ranked.Item2).ThenBy(ranked => ranked.thing.Number).Select(ranked => ranked.thing);
        int rank = 0;
        foreach (Node thing in all.Where(thing => !thing.Handle.RenderSort).Concat(sorted).Select(thing => thing.Handle.Object))
            thing.Z += --rank / parts - thing.WorldZ;

        float Column(float x)
        {
            if (keys.FindIndex(key => MathF.Abs(x - key) < depthYRange) is >= 0 and int known)
                return keys[known];
            keys.Add(x);
            return x;
        }
    }

    private bool IsActive(Node node) => node == Parent || node.Active && IsActive(node.Parent!);
}
