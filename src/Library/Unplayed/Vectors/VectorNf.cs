namespace Zenthal.Core;

/// <summary>Any number of floats. Copies share them; a shorter one counts as filled up with zeros.</summary>
public readonly struct VectorNf : IVectorF
{
    private readonly float[] _values;

    public VectorNf(float[] values) => _values = Components.Copy(values);

    /// <summary>Keeps this very array.</summary>
    public VectorNf(ref float[] values) => _values = values;

    public static VectorNf Zero => new([0]);

    public int Dimension => _values.Length;
    public float this[int index] => IVectorF.Checked(index) < Dimension ? _values[index] : 0;
    public float SqLength => DotP(this, this);
    public float Length => float.Sqrt(SqLength);
    public bool IsNaN => _values.Any(float.IsNaN);
    public bool IsInfinity => _values.Any(float.IsInfinity);
    public bool IsZero => CommonUtil.Equals(SqLength, 0);
    public bool IsNormalized => CommonUtil.Equals(SqLength, 1);

    public VectorNf CompInv() => Of(Components.Join(_values, 1, (value, one) => one / value));

    public VectorNf Abs() => Of(Array.ConvertAll(_values, float.Abs));

    public VectorNf NegAbs() => -Abs();

    /// <summary>Of length 1.</summary>
    public VectorNf Inv() => Of(Components.Join(_values, Length, (value, length) => value / length));

    public void GetObjectData(IDictionary<string, object?> record) => record["values"] = _values;

    public static VectorNf Restore(IDictionary<string, object?> record) => Of((float[])record["values"]!);

    public static float DotP(VectorNf left, VectorNf right) => Components.Dot(left._values, right._values);

    public static VectorNf Max(VectorNf left, VectorNf right) => Pairs(left, right, float.Max);

    public static VectorNf Min(VectorNf left, VectorNf right) => Pairs(left, right, float.Min);

    public static VectorNf operator +(VectorNf a, VectorNf b) => Pairs(a, b, (x, y) => x + y);

    public static VectorNf operator -(VectorNf a, VectorNf b) => Pairs(a, b, (x, y) => x - y);

    public static VectorNf operator -(VectorNf a) => a * -1;

    public static float operator *(VectorNf a, VectorNf b) => DotP(a, b);

    public static VectorNf operator *(VectorNf a, float s) => Of(Components.Join(a._values, s, (value, factor) => value * factor));

    public static VectorNf operator *(float s, VectorNf a) => a * s;

    public static VectorNf operator /(VectorNf a, float s) => a * (1 / s);

    public static bool operator ==(VectorNf a, VectorNf b) => Components.Near(a._values, b._values);

    public static bool operator !=(VectorNf a, VectorNf b) => !(a == b);

    IVectorF IVector<IVectorF, float>.OfItsKind(Func<int, float> component) => Make(Dimension, component);

    public static explicit operator VectorNf(VectorNd v) => Make(v.Dimension, i => (float)v[i]);

    public static implicit operator VectorNf(Vector2 v) => new([v.X, v.Y]);

    public static explicit operator VectorNf(Vector2d v) => new([(float)v.X, (float)v.Y]);

    public static explicit operator Vector2(VectorNf v) => new(v[0], v[1]);

    public static explicit operator Vector2d(VectorNf v) => new(v[0], v[1]);

    public static implicit operator VectorNf(Vector3 v) => new([v.X, v.Y, v.Z]);

    public static explicit operator VectorNf(Vector3d v) => new([(float)v.X, (float)v.Y, (float)v.Z]);

    public static explicit operator Vector3(VectorNf v) => new(v[0], v[1], v[2]);

    public static explicit operator Vector3d(VectorNf v) => new(v[0], v[1], v[2]);

    public static implicit operator VectorNf(Vector4 v) => new([v.X, v.Y, v.Z, v.W]);

    public static explicit operator VectorNf(Vector4d v) => new([(float)v.X, (float)v.Y, (float)v.Z, (float)v.W]);

    public static explicit operator Vector4(VectorNf v) => new(v[0], v[1], v[2], v[3]);

    public static explicit operator Vector4d(VectorNf v) => new(v[0], v[1], v[2], v[3]);

    public override bool Equals(object? obj) => obj is VectorNf other && this == other;

    public override int GetHashCode() => CommonUtil.HashCode(_values);

    public override string ToString() => $"VectorNf[{string.Join(", ", _values.Select(value => CommonUtil.Digits(value)))}]";

    private static VectorNf Of(float[] values) => new(ref values);

    private static VectorNf Make(int dimension, Func<int, float> component) => Of([.. Enumerable.Range(0, dimension).Select(component)]);

    private static VectorNf Pairs(VectorNf a, VectorNf b, Func<float, float, float> join) =>
        Of(Components.Join(a._values, b._values, join));
}
