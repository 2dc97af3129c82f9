/*
 * Holds four doubles, the one size that fills all the Lanes FixedVectors works on, so Of drops
 * nothing. Smaller vectors and float vectors convert to it by themselves; the way back needs a
 * cast, as it may lose components or precision.
 */
using System.Runtime.Intrinsics;

namespace Zenthal.Core;

/// <summary>Its arithmetic is in <see cref="FixedVectors"/>.</summary>
public readonly struct Vector4d(double x, double y = 0, double z = 0, double w = 0) : IFixedVector<Vector4d>
{
    public readonly double X = x;
    public readonly double Y = y;
    public readonly double Z = z;
    public readonly double W = w;

    public int Dimension => 4;
    public Vector256<double> Lanes => Vector256.Create(X, Y, Z, W);
    public double this[int index] => this.At(index);
    public double SqLength => X * X + Y * Y + Z * Z + W * W;
    public double Length => Math.Sqrt(SqLength);
    public bool IsNaN => double.IsNaN(SqLength);
    public bool IsInfinity => Vector256.AnyWhereAllBitsSet(Vector256.IsInfinity(Lanes));

    public static Vector4d Of(Vector256<double> lanes) => new(lanes[0], lanes[1], lanes[2], lanes[3]);

    public static implicit operator Vector4d(Vector2 v) => new(v.X, v.Y);

    /// <summary>
    /// W becomes 0, not 1; a caller who needs another value must use the constructor.
    /// </summary>
    public static implicit operator Vector4d(Vector3 v) => new(v.X, v.Y, v.Z);

    public static implicit operator Vector4d(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    public static explicit operator Vector2(Vector4d v) => new((float)v.X, (float)v.Y);

    public static explicit operator Vector3(Vector4d v) => new((float)v.X, (float)v.Y, (float)v.Z);

    public static explicit operator Vector4(Vector4d v) => new((float)v.X, (float)v.Y, (float)v.Z, (float)v.W);

    public static explicit operator Vector2d(Vector4d v) => new(v.X, v.Y);

    /// <summary>
    /// W is dropped and not divided by: (2, 4, 6, 2) gives (2, 4, 6).
    /// </summary>
    public static explicit operator Vector3d(Vector4d v) => new(v.X, v.Y, v.Z);

    public override bool Equals(object? obj) => this.Is(obj);

    /// <summary>
    /// Goes with Equals and not with the == operator: two vectors that are equal only within the
    /// tolerance may hash differently.
    /// </summary>
    public override int GetHashCode() => CommonUtil.HashCode(X, Y, Z, W);

    public override string ToString() => this.Text;
}
