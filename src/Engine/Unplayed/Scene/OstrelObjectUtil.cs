namespace Marivos.Engine;

/// <summary>Finding nodes by name, and making those that are missing. What acts on a node is one of its children.</summary>
public static class OstrelObjectUtil
{
    /// <summary>A new one stands upright at the world's zero point.</summary>
    public static Node GetOrCreateChild(Node go, string name, bool ignoreCase = false)
    {
        string Spelt(string text) => ignoreCase ? text.ToLowerInvariant() : text;
        if (go.Children.FirstOrDefault(child => Spelt(child.Name) == Spelt(name)) is { } found)
            return found;
        Node made = Adopt(go, new Node { Name = Spelt(name) });
        made.WorldPlace = Vector2.Zero;
        made.WorldZ = 0;
        made.WorldRotation = 0;
        return made;
    }

    /// <summary>Names between slashes, from the root down. A new one stands where its parent does.</summary>
    public static Node GetOrCreateHierarchy(Node root, string hierarchyPath) =>
        hierarchyPath
            .Split('/', StringSplitOptions.RemoveEmptyEntries)
            .Aggregate(
                root,
                (above, name) =>
                    above.Children.FirstOrDefault(child => child.Name == name && (above != root || child.Active))
                    ?? Adopt(above, new Node { Name = name })
            );

    /// <summary>Among all that is shown below the root.</summary>
    public static string MakeObjectNameUnique(Node root, string name)
    {
        HashSet<string> taken = [.. root.All<Node>().Where(node => node.Shown).Select(node => node.Name)];
        return Enumerable.InfiniteSequence(1, 1).Select(number => $"{name} ({number})").Prepend(name).First(free => !taken.Contains(free));
    }

    public static void Remove(Node? obj) => obj?.Destroy();

    public static T GetOrAddComponent<T>(Node go)
        where T : Node, new() => go.Children.OfType<T>().FirstOrDefault() ?? Adopt(go, new T());

    public static void RemoveComponent<T>(Node? go)
        where T : Node => Remove(go?.Children.OfType<T>().FirstOrDefault());

    public static void RemoveComponents<T>(Node? go)
        where T : Node => go?.Children.OfType<T>().ToList().ForEach(Remove);

    private static T Adopt<T>(Node parent, T child)
        where T : Node
    {
        parent.Add(child);
        return child;
    }
}
