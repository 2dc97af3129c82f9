namespace Marivos.Engine;

// Obstacles and depths worked out from the tree, for trying a ground. The ship takes both from her plan.
public sealed partial class TileTestQuarn
{
    private const double WithinColumn = 0.01;

    /// <summary>The width of the columns of <see cref="SetAxisZ"/>.</summary>
    public float depthYRange { get; init; } = 1;

    /// <summary>Those of all active things on the ground, in the order of the tree, but not the ground's own.</summary>
    public List<LayerHandle> GetChildrenLayerHandles() =>
        Parent!.All<LayerHandle>().FindAll(handle => handle.Object != Parent && IsActive(handle));

    /// <summary>Gives each object a depth of its own: first those that don't sort, then column by column from the far end.</summary>
    public void SetAxisZ(Matrix3x2 MatrixView, float layerRate, IEnumerable<LayerHandle> handles)
    {
        double parts = Math.Pow(layerRate, (int)layer);
        List<LayerHandle> others = [.. handles.Where(handle => handle.Object != Parent)];
        List<LayerHandle> sorting = others.FindAll(handle => handle.RenderSort);
        Matrix3x2.Invert(MatrixView, out Matrix3x2 upright);
        double[] ranks = Ranks(
            sorting.ConvertAll(handle => Vector2.Transform(handle.GetBounds(MatrixView, Parent!, parts).CenterPos, upright))
        );
        IEnumerable<LayerHandle> ranked = sorting.Index().OrderBy(handle => ranks[handle.Index]).Select(handle => handle.Item);
        int depth = 0;
        foreach (LayerHandle handle in others.Where(handle => !handle.RenderSort).Concat(ranked))
            handle.Object.WorldZ = --depth / parts;
    }

    /// <summary>
    /// The number of each thing's column, plus a little for each thing behind it there. A column lies where its first thing is.
    /// </summary>
    private double[] Ranks(List<Vector2> middles)
    {
        List<(float X, List<int> Things)> columns = [];
        foreach ((int thing, Vector2 middle) in middles.Index())
        {
            int near = columns.FindIndex(column => MathF.Abs(middle.X - column.X) < depthYRange);
            if (near >= 0)
                columns[near].Things.Add(thing);
            else
                columns.Add((middle.X, [thing]));
        }
        double[] ranks = new double[middles.Count];
        foreach ((int number, var column) in columns.OrderByDescending(column => column.X).Index())
        foreach ((int behind, int thing) in column.Things.OrderByDescending(thing => middles[thing].Y).Index())
            ranks[thing] = number + behind * WithinColumn;
        return ranks;
    }

    private bool IsActive(Node node) => node == Parent || node.Active && IsActive(node.Parent!);
}
