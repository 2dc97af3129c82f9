using Zenthal.Core;

namespace Zenthal.Pipeline.Specialized;

/// <summary>Hands out all that was shown below a node when the pipeline was initialised.</summary>
public sealed class SceneObjectCollector(Node root) : PipelineStart<Node?>
{
    private Queue<Node> _left = [];

    public int AmountLeft => _left.Count;

    public override void Initialize() => _left = new Queue<Node>(root.All<Node>().Where(node => node != root && node.Shown));

    public override Node GetNextItem() => _left.Dequeue();

    public override bool HasItems() => AmountLeft > 0;
}

/// <summary>Passes a node that is of one of the types, or has a child that is.</summary>
public class FilterByAnyComponents(params Type[]? types) : PipelineFilter<Node?>
{
    private readonly Type[] _types = types ?? [];

    public static FilterByAnyComponents Join(params FilterByAnyComponents[] filters) =>
        new([.. filters.SelectMany(filter => filter._types).Distinct()]);

    public override bool Test(Node? item) => _types.Any(type => SceneStep.Parts(item).Any(type.IsInstanceOfType));
}

public sealed class FilterByComponent<T>() : FilterByAnyComponents(typeof(T));

/// <summary>Works on nodes that still exist, and passes all on.</summary>
public abstract class SceneStep : PipelineItemWorker<Node?>
{
    public sealed override void WorkOnItem(Node? item)
    {
        if (item is { Destroyed: false })
            WorkOn(item);
    }

    internal static IEnumerable<Node> Parts(Node? item) => item?.Children.Prepend(item).Where(part => !part.Destroyed) ?? [];

    protected abstract void WorkOn(Node item);
}

public sealed class AddComponent<T> : SceneStep
    where T : Node, new()
{
    protected override void WorkOn(Node item) => item.Add(new T());
}

public sealed class RemoveComponents<T> : SceneStep
    where T : Node
{
    protected override void WorkOn(Node item) => OstrelObjectUtil.RemoveComponents<T>(item);
}

/// <summary>The cheapest collider that fits the mesh, in place of all others.</summary>
public sealed class AddCollider : SceneStep
{
    protected override void WorkOn(Node item)
    {
        OstrelObjectUtil.RemoveComponents<Collider>(item);
        if (Parts(item).OfType<MeshFilter>().FirstOrDefault() is not { } filter)
            Log.Warning("Item has no mesh filter, can't generate a collider without mesh.");
        else if (filter.sharedMesh is not { } mesh)
            Log.Warning("There is no mesh defined in the item, can't generate a collider without mesh.");
        else if (mesh.SubMeshCount == 1 && MeshUtil.IsCuboid(mesh.Vertices, mesh.Triangles, 0.01f))
        {
            Bounds box = VectorUtil.Bounds(mesh.Vertices);
            item.Add(new BoxCollider { center = box.Center, size = box.Extents * 2 });
        }
        else
        {
            bool convex = mesh.SubMeshCount == 1 && MeshUtil.IsConvex(mesh.Vertices, mesh.Triangles);
            item.Add(new MeshCollider { sharedMesh = mesh, convex = convex });
        }
    }
}

/// <summary>The layers of the world are its passes.</summary>
public sealed class SetLayer(string? layerName) : SceneStep
{
    private Pass _layer;

    public SetLayer(int layer)
        : this(Enum.GetName((Pass)layer)) { }

    public override void Initialize() =>
        _layer =
            string.IsNullOrEmpty(layerName) ? throw new ArgumentException("The layer name cannot be null or empty.")
            : Enum.IsDefined(typeof(Pass), layerName) ? Enum.Parse<Pass>(layerName)
            : throw new ArgumentException("There is no layer with the given layer name.");

    protected override void WorkOn(Node item) => (item as Drawn)?.Pass = _layer;
}

public sealed class SetMaterial : SceneStep
{
    private readonly Func<Picture?[]> _load;
    private Picture?[] _materials = [];

    public SetMaterial(params Picture?[]? materials)
    {
        _materials = materials ?? [];
        _load = () => _materials;
    }

    /// <summary>They are looked up when the pipeline is initialised. An unknown name leaves its place empty.</summary>
    public SetMaterial(params string[]? materialPaths) =>
        _load = () =>
        {
            Pictures pictures = LifetimeScope.Running.Get<Pictures>();
            return [.. (materialPaths ?? []).Select(path => pictures.Has(path) ? pictures[path] : null)];
        };

    public override void Initialize() => _materials = _load();

    protected override void WorkOn(Node item) => Parts(item).OfType<MeshRenderer>().FirstOrDefault()?.sharedMaterials = _materials;
}

/// <summary>A step that has work only in an editor. In the running game it passes its items on as they are.</summary>
public abstract class EditorStep : SceneStep
{
    protected sealed override void WorkOn(Node item) { }
}

public sealed class GenerateLightmapUvs : EditorStep;

public sealed class RemovePrefabLink : EditorStep;

public sealed class SetStaticFlag(bool flag) : EditorStep
{
    public bool Flag => flag;
}
