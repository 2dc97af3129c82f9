namespace Marivos.Engine;

/// <summary>An upright rectangle by its middle and the way from there to its upper right corner.</summary>
public readonly record struct Area(Vector2 Middle, Vector2 Half)
{
    public static readonly Area Nowhere = new(default, new Vector2(float.NegativeInfinity));

    public float Surface => Half.X * Half.Y * 4;

    public static Area Between(Vector2 least, Vector2 most) => new((least + most) / 2, (most - least) / 2);

    /// <summary>Without a branch to guess.</summary>
    public bool Meets(in Area other) =>
        MathF.Abs(Middle.X - other.Middle.X) < Half.X + other.Half.X & MathF.Abs(Middle.Y - other.Middle.Y) < Half.Y + other.Half.Y;

    public Area With(in Area other) =>
        Between(Vector2.Min(Middle - Half, other.Middle - other.Half), Vector2.Max(Middle + Half, other.Middle + other.Half));

    public Area Widened(float by) => this with { Half = Half + new Vector2(by) };

    /// <summary>What holds it when it is moved, turned and stretched.</summary>
    public Area Placed(in Matrix3x2 place)
    {
        Vector2 across = Vector2.Abs(new Vector2(place.M11, place.M12)) * Half.X;
        Vector2 up = Vector2.Abs(new Vector2(place.M21, place.M22)) * Half.Y;
        return new Area(Vector2.Transform(Middle, place), across + up);
    }
}
