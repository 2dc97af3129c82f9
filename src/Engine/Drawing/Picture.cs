namespace Marivos.Engine;

/// <summary>Where the pixels of a picture lie in the atlas.</summary>
internal readonly record struct Region(int U, int V, int Width, int Height);

/// <summary>
/// A picture by its name. Holding one costs nothing: its pixels come when it is first drawn and may go again when it is not.
/// Until then it draws nothing and has no size, and without a screen it never has: no rule and no layout asks for it.
/// </summary>
public sealed class Picture
{
    internal Picture(Pictures owner, string name, Recipe? recipe)
    {
        Owner = owner;
        Name = name;
        Recipe = recipe;
    }

    public string Name { get; }

    /// <summary>Its pixels are in the atlas.</summary>
    public bool Ready { get; internal set; }

    /// <summary>In units.</summary>
    public Vector2 Size { get; internal set; }

    /// <summary>The point that it hangs on, from (0, 0), the lower left corner, to (1, 1).</summary>
    public Vector2 Pivot { get; internal set; }

    public Picture? Shadow { get; internal set; }

    /// <summary>How far it and its shadow reach from the point that they hang on; nothing until it has been baked once.</summary>
    public float Reach { get; internal set; }

    /// <summary>What it takes of the atlas with its shadow, without the smaller copies.</summary>
    public long Bytes => (Plot == null ? 0 : 4L * Plot.Width * Plot.Height) + (Shadow?.Bytes ?? 0);

    internal Pictures Owner { get; }
    internal Recipe? Recipe { get; }
    internal Region Region { get; set; }
    internal Edges Edges { get; set; }
    internal Atlas.Plot? Plot { get; set; }
    internal Bakery.Order? Order { get; set; }

    /// <summary>The picture whose shadow this is: they come and go together.</summary>
    internal Picture? Caster { get; init; }

    /// <summary>Where the atlas is full of things in view, a coarser copy is better than none.</summary>
    public int Halvings { get; internal set; }

    /// <summary>The number of the last frame that drew it.</summary>
    internal int Used { get; set; }

    /// <summary>Nodes that can't tell how far they reach until its size is known.</summary>
    internal List<Node>? Waiting { get; set; }

    /// <summary>It will be drawn soon: fetches its pixels behind those that are in view.</summary>
    public void Prepare()
    {
        if (!Ready)
            Owner.Want(this, urgent: false);
    }

    /// <summary>Keeps it in the atlas for this frame, or asks for it. True if it can be drawn.</summary>
    internal bool Use()
    {
        (Caster ?? this).Used = Owner.FrameNumber;
        if (!Ready)
            Owner.Want(this, urgent: true);
        return Ready;
    }

    public override string ToString() => Name;
}
