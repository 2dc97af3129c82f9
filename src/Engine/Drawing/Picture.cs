namespace Marivos.Engine;

/// <summary>Where the pixels of a picture lie in the atlas.</summary>
public readonly record struct Region(byte Page, ushort U, ushort V, ushort Width, ushort Height);

/// <summary>
/// A picture by its name. Holding one costs nothing: its pixels come when it is first drawn and may go again when it is not.
/// Until then it draws nothing and has no size, and without a screen it never has: no rule and no layout asks for it.
/// </summary>
public sealed class Picture
{
    internal Picture(Pictures owner, string name, Recipe? recipe) => (Owner, Name, Recipe) = (owner, name, recipe);

    public string Name { get; }

    /// <summary>Its pixels are in the atlas.</summary>
    public bool Ready { get; internal set; }

    /// <summary>In units.</summary>
    public Vector2 Size { get; internal set; }

    /// <summary>The point that it hangs on, from (0, 0), the lower left corner, to (1, 1).</summary>
    public Vector2 Pivot { get; internal set; }

    public Picture? Shadow { get; internal set; }

    internal Pictures Owner { get; }
    internal Recipe? Recipe { get; }
    internal Region Region { get; set; }
    internal Edges Edges { get; set; }

    public override string ToString() => Name;
}
