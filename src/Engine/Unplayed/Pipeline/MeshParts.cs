using Zenthal.Core;

namespace Zenthal.Pipeline.Specialized;

/// <summary>Tells the solid shape of its parent.</summary>
public sealed class MeshFilter : Node
{
    public Mesh? sharedMesh { get; set; }
}

/// <summary>Tells what the surfaces of its parent are covered with.</summary>
public sealed class MeshRenderer : Node
{
    public IReadOnlyList<Picture?> sharedMaterials { get; set; } = [];
}

/// <summary>Tells the room that its parent takes up.</summary>
public abstract class Collider : Node;

public sealed class BoxCollider : Collider
{
    public Vector3 center { get; init; }
    public Vector3 size { get; init; }
}

public sealed class MeshCollider : Collider
{
    public required Mesh sharedMesh { get; init; }
    public bool convex { get; init; }
}
