/*
 * Holds two doubles and leaves the shared work to FixedVectors by way of Lanes and Of, keeping its
 * fields, length and conversions here. A conversion is implicit where nothing is lost, and
 * explicit where a component or precision may go.
 */
using System.Runtime.Intrinsics;

namespace Zenthal.Core;

/// <summary>Its arithmetic is in <see cref="FixedVectors"/>.</summary>
public readonly struct Vector2d(double x, double y = 0) : IFixedVector<Vector2d>
{
    public readonly double X = x;
    public readonly double Y = y;

    public int Dimension => 2;
    public Vector256<double> Lanes => Vector256.Create(X, Y, 0, 0);
    public double this[int index] => this.At(index);
    public double SqLength => X * X + Y * Y;
    public double Length => Math.Sqrt(SqLength);
    /// <summary>
    /// Squares can't cancel each other out, so the sum is NaN only if a component is.
    /// </summary>
    public bool IsNaN => double.IsNaN(SqLength);
    /// <summary>
    /// Looks at the components, as the square of a finite 1e200 is already infinite.
    /// </summary>
    public bool IsInfinity => Vector256.AnyWhereAllBitsSet(Vector256.IsInfinity(Lanes));

    public static Vector2d Of(Vector256<double> lanes) => new(lanes[0], lanes[1]);

    public static implicit operator Vector2d(Vector2 v) => new(v.X, v.Y);

    public static explicit operator Vector2d(Vector3 v) => new(v.X, v.Y);

    public static explicit operator Vector2d(Vector4 v) => new(v.X, v.Y);

    /// <summary>
    /// Rounds to float; a value beyond its range becomes infinite.
    /// </summary>
    public static explicit operator Vector2(Vector2d v) => new((float)v.X, (float)v.Y);

    public static explicit operator Vector3(Vector2d v) => new((float)v.X, (float)v.Y, 0);

    public static explicit operator Vector4(Vector2d v) => new((float)v.X, (float)v.Y, 0, 0);

    public static implicit operator Vector3d(Vector2d v) => new(v.X, v.Y);

    public static implicit operator Vector4d(Vector2d v) => new(v.X, v.Y);

    public override bool Equals(object? obj) => this.Is(obj);

    public override int GetHashCode() => CommonUtil.HashCode(X, Y);

    public override string ToString() => this.Text;
}
