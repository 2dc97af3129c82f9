namespace Marivos.Engine;

/// <summary>Notes how the things in a node are named, for whoever arranges a scene. It does nothing.</summary>
public sealed class Rename : Node
{
    public Node? content { get; init; }
    public string? prefix { get; init; }
}
