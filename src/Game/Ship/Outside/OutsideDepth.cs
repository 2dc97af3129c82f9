namespace Marivos;

/// <summary>Who is in front of whom, outside. The liner, the quay and the gangways are floors and lie below all of it.</summary>
public static class OutsideDepth
{
    /// <summary>Everything along the ship runs at this slope.</summary>
    public const float Slope = 0.625f;

    /// <summary>The line of the near rail, in which the gates slide.</summary>
    public const float Sill = 0.0085f;

    public const double Aboard = -1.01;
    public const double Rail = -2;

    public static double Ashore(Vector2 place) => -5 + place.Y * 0.1;

    public static double At(Vector2 place) => place.Y - place.X * Slope > Sill ? Aboard + place.Y * 0.01 : Ashore(place);
}
