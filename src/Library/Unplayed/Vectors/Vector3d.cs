/*
 * Holds three doubles, with named directions, Cross and BaryCentric; the shared arithmetic comes
 * from FixedVectors, which reads Lanes and builds results with Of. Two-dimensional vectors convert
 * by themselves, with 0 for Z, while giving up a component or precision takes a cast.
 */
using System.Runtime.Intrinsics;

namespace Zenthal.Core;

/// <summary>Its arithmetic is in <see cref="FixedVectors"/>.</summary>
public readonly struct Vector3d(double x, double y = 0, double z = 0) : IFixedVector<Vector3d>
{
    public static readonly Vector3d Right = new(1);
    public static readonly Vector3d Left = new(-1);
    public static readonly Vector3d Up = new(0, 1);
    public static readonly Vector3d Down = new(0, -1);
    public static readonly Vector3d Forward = new(0, 0, 1);
    public static readonly Vector3d Back = new(0, 0, -1);

    public readonly double X = x;
    public readonly double Y = y;
    public readonly double Z = z;

    public int Dimension => 3;
    /// <summary>
    /// The fourth lane must be 0, since Dot and the == operator read it as well.
    /// </summary>
    public Vector256<double> Lanes => Vector256.Create(X, Y, Z, 0);
    public double this[int index] => this.At(index);
    public double SqLength => X * X + Y * Y + Z * Z;
    public double Length => Math.Sqrt(SqLength);
    public bool IsNaN => double.IsNaN(SqLength);
    public bool IsInfinity => Vector256.AnyWhereAllBitsSet(Vector256.IsInfinity(Lanes));

    public static Vector3d Of(Vector256<double> lanes) => new(lanes[0], lanes[1], lanes[2]);

    /// <summary>
    /// The order matters: Right and Up give Forward, Up and Right give Back.
    /// </summary>
    public static Vector3d Cross(Vector3d left, Vector3d right) =>
        new(left.Y * right.Z - left.Z * right.Y, left.Z * right.X - left.X * right.Z, left.X * right.Y - left.Y * right.X);

    /// <summary>
    /// The weight of b is u, that of c is v, and a gets 1 - u - v. Within the triangle neither u
    /// nor v is negative and their sum is at most 1; other values give points of the same plane
    /// outside it.
    /// </summary>
    public static Vector3d BaryCentric(Vector3d a, Vector3d b, Vector3d c, double u, double v) => a + (b - a) * u + (c - a) * v;

    public static implicit operator Vector3d(Vector2 v) => new(v.X, v.Y);

    public static implicit operator Vector3d(Vector3 v) => new(v.X, v.Y, v.Z);

    public static explicit operator Vector3d(Vector4 v) => new(v.X, v.Y, v.Z);

    public static explicit operator Vector2(Vector3d v) => new((float)v.X, (float)v.Y);

    public static explicit operator Vector3(Vector3d v) => new((float)v.X, (float)v.Y, (float)v.Z);

    public static explicit operator Vector4(Vector3d v) => new((float)v.X, (float)v.Y, (float)v.Z, 0);

    public static explicit operator Vector2d(Vector3d v) => new(v.X, v.Y);

    public static implicit operator Vector4d(Vector3d v) => new(v.X, v.Y, v.Z);

    public override bool Equals(object? obj) => this.Is(obj);

    public override int GetHashCode() => CommonUtil.HashCode(X, Y, Z);

    public override string ToString() => this.Text;
}
