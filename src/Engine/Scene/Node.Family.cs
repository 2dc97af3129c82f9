namespace Marivos.Engine;

// Parents, children and their order.
public partial class Node
{
    /// <summary>Its turn among its parent's children. On the canvas the last is in front.</summary>
    public int SiblingIndex
    {
        get => Parent?._children.IndexOf(this) ?? 0;
        set => Parent?.Insert(value, this);
    }

    private Node Root => Parent?.Root ?? this;

    /// <summary>Below the world, not on the canvas.</summary>
    public bool InScene => Root is World;

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    /// <summary>Puts a node below this one, as the last of its children. It may come from elsewhere in the tree.</summary>
    public void Add(Node child) => Insert(int.MaxValue, child);

    /// <summary>With <paramref name="keepPlace"/> the child stays where it is seen, as large, as turned and as deep.</summary>
    public void Add(Node child, bool keepPlace)
    {
        Matrix3x2 before = child.Total;
        double depth = child.WorldZ;
        Add(child);
        if (!keepPlace || !Matrix3x2.Invert(Total, out Matrix3x2 back))
            return;
        Matrix3x2 local = before * back;
        float width = new Vector2(local.M11, local.M12).Length();
        float height = new Vector2(local.M21, local.M22).Length();
        float mirror = local.GetDeterminant() < 0 ? -1 : 1;
        child.ScaleX = width * mirror;
        child.ScaleY = height;
        child.Rotation = float.RadiansToDegrees(MathF.Atan2(local.M12 * mirror, local.M11 * mirror));
        child.WorldPlace = before.Translation;
        child.WorldZ = depth;
    }

    /// <summary>An index past either end means that end.</summary>
    public void Insert(int index, Node child)
    {
        if (child.Destroyed)
            return;
        if (IsWithin(child))
            throw new InvalidOperationException($"{child} can't hang below itself");
        bool changesSide = child.Stage != null && child.Stage == Stage && child.Root != Root;
        if (child.Parent == this)
            _children.Remove(child);
        else
            child.LeaveParent();
        if (_children == NoChildren)
            _children = [];
        _children.Insert(Math.Clamp(index, 0, _children.Count), child);
        child.Parent = this;
        if (changesSide)
            child.All<Drawn>().ForEach(Stage!.Seat);
        child.Arrive(Stage, Shown);
        child.Change();
    }

    /// <summary>Takes it out of the tree alive, to be added again later.</summary>
    public void Detach()
    {
        Arrive(null, false);
        LeaveParent();
    }

    /// <summary>It is that node or hangs somewhere below it.</summary>
    public bool IsWithin(Node above) => this == above || Parent != null && Parent.IsWithin(above);

    /// <summary>This or the nearest above it of a kind.</summary>
    public T? Above<T>()
        where T : class => this as T ?? Parent?.Above<T>();

    /// <summary>The first of this name below it, hidden ones too, depth first.</summary>
    public Node? Find(string name)
    {
        foreach (Node child in _children)
            if ((child.Name == name ? child : child.Find(name)) is { } found)
                return found;
        return null;
    }

    /// <summary>This and all below it of a kind, hidden ones too, depth first in the order of the children.</summary>
    public List<T> All<T>()
    {
        List<T> found = [];
        Collect(this, found);
        return found;

        static void Collect(Node node, List<T> found)
        {
            if (node is T wanted)
                found.Add(wanted);
            foreach (Node child in node._children)
                Collect(child, found);
        }
    }

    private Matrix3x2 Total => Parent == null ? Local : Local * Parent.Total;

    private void LeaveParent()
    {
        Parent?._children.Remove(this);
        Parent = null;
    }
}
