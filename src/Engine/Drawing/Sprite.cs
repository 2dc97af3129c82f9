using System.Runtime.InteropServices;

namespace Marivos.Engine;

/// <summary>A corner of a sprite, just as the graphics card reads it.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Corner
{
    public Vector2 Place;
    public Vector2 Texel;
    public Colour Tint;

    /// <summary>A colour, and in place of its cover the factor towards it.</summary>
    public uint Wash;
    public float Grey;
    public float Band;
}

/// <summary>One piece of a picture on the screen. In a triangle two corners are the same.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Sprite
{
    public Corner TopLeft;
    public Corner TopRight;
    public Corner BottomLeft;
    public Corner BottomRight;

    public readonly float X => TopLeft.Place.X;
    public readonly float Y => TopLeft.Place.Y;
    public readonly Colour Tint => TopLeft.Tint;
}

/// <summary>Which part of the world a run of sprites shows. Height is negative: upwards is more.</summary>
public readonly record struct View(float Left, float Top, float Width, float Height)
{
    internal Area Area => new(new Vector2(Left + Width / 2, Top - MathF.Abs(Height) / 2), new Vector2(Width, MathF.Abs(Height)) / 2);
}

/// <summary>Pixels of the screen, from the lower left corner, outside of which nothing is drawn.</summary>
public readonly record struct Clip(Vector2 Least, Vector2 Most)
{
    public static readonly Clip None = new(new Vector2(float.MinValue), new Vector2(float.MaxValue));

    public bool Touches(Vector2 least, Vector2 most) => most.X > Least.X && most.Y > Least.Y && least.X < Most.X && least.Y < Most.Y;
}
