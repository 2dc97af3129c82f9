namespace Marivos.Engine;

/// <summary>The rectangle or one of the two triangles that a sprite covers, in the pixels of the plane that it is painted into.</summary>
internal struct Patch
{
    public Pass Pass;

    /// <summary><inheritdoc cref="Frame.Run.Raised"/></summary>
    public bool Raised;
    public Ink Ink;
    public Colour Tint;

    /// <summary>Where the slopes of its colours begin in <see cref="Patches.Slopes"/>, if it has any.</summary>
    public int Slopes;

    /// <summary>All that it touches, as far as it is seen.</summary>
    public PixelRect Bounds;

    /// <summary>Only of a triangle. The long side reaches from its first to its last row; the others meet somewhere between.</summary>
    public Side Long;
    public Side Upper;
    public Side Lower;
    public TriangleShape Shape;

    /// <summary>Which of the atlas's copies it is read from.</summary>
    public int Level;

    /// <summary>Where in that copy the first pixel of the bounds would lie, and how far its neighbours are from there.</summary>
    public Vector2 Texel;
    public Vector2 TexelAcross;
    public Vector2 TexelDown;

    /// <summary>The pixels of a row whose middle lies within: so neighbours never share one, nor leave one out.</summary>
    public readonly (int From, int To) Row(int y)
    {
        if (Shape == TriangleShape.None)
            return (Bounds.Left, Bounds.Right);
        float middle = y + 0.5f;
        float one = Long.At(middle);
        float other = (middle < Lower.Y ? Upper : Lower).At(middle);
        float left = Shape == TriangleShape.LongSideAtLeft ? one : other;
        float right = Shape == TriangleShape.LongSideAtLeft ? other : one;
        int from = Math.Max(Bounds.Left, (int)MathF.Ceiling(left - 0.5f));
        int to = Math.Min(Bounds.Right, (int)MathF.Ceiling(right - 0.5f));
        return (from, to);
    }
}

internal enum TriangleShape : byte
{
    /// <summary>It is a rectangle.</summary>
    None,
    LongSideAtLeft,
    LongSideAtRight,
}

/// <summary>What happens to the colours that are read from the atlas.</summary>
internal enum Ink : byte
{
    AsItIs,

    /// <summary>The same tint everywhere.</summary>
    Tinted,

    /// <summary>Another colour wherever it covers.</summary>
    Washed,

    /// <summary>Each corner has its own tint, of which there is a slope.</summary>
    Blended,

    /// <summary>It is grey, half washed or shines. There are slopes of its tint, of its wash, and of its grey with the band.</summary>
    Effects,
}

/// <summary>A side of a triangle, from its upper end. Both who share it reckon with the same numbers.</summary>
internal readonly record struct Side(float X, float Y, float Lean)
{
    public float At(float y) => X + (y - Y) * Lean;

    public static Side Between(Vector2 upper, Vector2 lower) => new(upper.X, upper.Y, (lower.X - upper.X) / (lower.Y - upper.Y));
}
