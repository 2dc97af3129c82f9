namespace Zenthal.Core;

/// <summary>Any number of doubles. Copies share them; a shorter one counts as filled up with zeros.</summary>
public readonly struct VectorNd : IVectorD
{
    private readonly double[] _values;

    public VectorNd(double[] values) => _values = Components.Copy(values);

    /// <summary>Keeps this very array.</summary>
    public VectorNd(ref double[] values) => _values = values;

    public static VectorNd Zero => new([0]);

    public int Dimension => _values.Length;

    public double this[int index]
    {
        get => IVectorD.Checked(index) < Dimension ? _values[index] : 0;
        set
        {
            if (IVectorD.Checked(index) >= Dimension)
                throw new ArgumentOutOfRangeException(nameof(index), "The index must be less than the dimension.");
            _values[index] = value;
        }
    }

    public double SqLength => DotP(this, this);
    public double Length => double.Sqrt(SqLength);
    public bool IsNaN => _values.Any(double.IsNaN);
    public bool IsInfinity => _values.Any(double.IsInfinity);
    public bool IsZero => CommonUtil.Equals(SqLength, 0);
    public bool IsNormalized => CommonUtil.Equals(SqLength, 1);

    public VectorNd CompInv() => Of(Components.Join(_values, 1, (value, one) => one / value));

    public VectorNd Abs() => Of(Array.ConvertAll(_values, double.Abs));

    public VectorNd NegAbs() => -Abs();

    /// <summary>Of length 1.</summary>
    public VectorNd Inv() => Of(Components.Join(_values, Length, (value, length) => value / length));

    public void GetObjectData(IDictionary<string, object?> record) => record["values"] = _values;

    public static VectorNd Restore(IDictionary<string, object?> record) => Of((double[])record["values"]!);

    public static double DotP(VectorNd left, VectorNd right) => Components.Dot(left._values, right._values);

    public static VectorNd Max(VectorNd left, VectorNd right) => Pairs(left, right, double.Max);

    public static VectorNd Min(VectorNd left, VectorNd right) => Pairs(left, right, double.Min);

    public static VectorNd operator +(VectorNd a, VectorNd b) => Pairs(a, b, (x, y) => x + y);

    public static VectorNd operator -(VectorNd a, VectorNd b) => Pairs(a, b, (x, y) => x - y);

    public static VectorNd operator -(VectorNd a) => a * -1;

    public static double operator *(VectorNd a, VectorNd b) => DotP(a, b);

    public static VectorNd operator *(VectorNd a, double s) => Of(Components.Join(a._values, s, (value, factor) => value * factor));

    public static VectorNd operator *(double s, VectorNd a) => a * s;

    public static VectorNd operator /(VectorNd a, double s) => a * (1 / s);

    public static bool operator ==(VectorNd a, VectorNd b) => Components.Near(a._values, b._values);

    public static bool operator !=(VectorNd a, VectorNd b) => !(a == b);

    IVectorD IVector<IVectorD, double>.OfItsKind(Func<int, double> component) => Make(Dimension, component);

    public static implicit operator VectorNd(VectorNf v) => Make(v.Dimension, i => v[i]);

    public static implicit operator VectorNd(Vector2 v) => new([v.X, v.Y]);

    public static implicit operator VectorNd(Vector2d v) => new([v.X, v.Y]);

    public static explicit operator Vector2(VectorNd v) => new((float)v[0], (float)v[1]);

    public static explicit operator Vector2d(VectorNd v) => new(v[0], v[1]);

    public static implicit operator VectorNd(Vector3 v) => new([v.X, v.Y, v.Z]);

    public static implicit operator VectorNd(Vector3d v) => new([v.X, v.Y, v.Z]);

    public static explicit operator Vector3(VectorNd v) => new((float)v[0], (float)v[1], (float)v[2]);

    public static explicit operator Vector3d(VectorNd v) => new(v[0], v[1], v[2]);

    public static implicit operator VectorNd(Vector4 v) => new([v.X, v.Y, v.Z, v.W]);

    public static implicit operator VectorNd(Vector4d v) => new([v.X, v.Y, v.Z, v.W]);

    public static explicit operator Vector4(VectorNd v) => new((float)v[0], (float)v[1], (float)v[2], (float)v[3]);

    public static explicit operator Vector4d(VectorNd v) => new(v[0], v[1], v[2], v[3]);

    public override bool Equals(object? obj) => obj is VectorNd other && this == other;

    public override int GetHashCode() => CommonUtil.HashCode(_values);

    public override string ToString() => $"VectorNd[{string.Join(", ", _values.Select(value => CommonUtil.Digits(value)))}]";

    private static VectorNd Of(double[] values) => new(ref values);

    private static VectorNd Make(int dimension, Func<int, double> component) => Of([.. Enumerable.Range(0, dimension).Select(component)]);

    private static VectorNd Pairs(VectorNd a, VectorNd b, Func<double, double, double> join) =>
        Of(Components.Join(a._values, b._values, join));
}
