namespace Zenthal.Core;

public interface IVector
{
    int Dimension { get; }
    bool IsNormalized { get; }
    bool IsZero { get; }
}

/// <summary>Reads as if endless zeros followed, so that vectors of any two sizes can meet. A result is of the larger one's kind.</summary>
public interface IVector<TVector, T> : IVector
    where TVector : IVector<TVector, T>
    where T : IFloatingPointIeee754<T>
{
    T this[int index] { get; }
    bool IsInfinity { get; }
    bool IsNaN { get; }
    T Length { get; }
    T SqLength { get; }

    bool IVector.IsNormalized => CommonUtil.Near(SqLength, T.One);
    bool IVector.IsZero => CommonUtil.Near(SqLength, T.Zero);

    TVector Add(TVector other) => Larger(other).OfItsKind(i => this[i] + other[i]);
    TVector Subtract(TVector other) => Larger(other).OfItsKind(i => this[i] - other[i]);

    T Dot(TVector other)
    {
        ArgumentNullException.ThrowIfNull(other);
        T sum = T.Zero;
        for (int i = 0; i < Math.Min(Dimension, other.Dimension); i++)
            sum += this[i] * other[i];
        return sum;
    }

    protected TVector OfItsKind(Func<int, T> component);

    internal static int Checked(int index) =>
        index >= 0 ? index : throw new ArgumentOutOfRangeException(nameof(index), "The index must be positive.");

    private IVector<TVector, T> Larger(TVector other)
    {
        ArgumentNullException.ThrowIfNull(other);
        return other.Dimension > Dimension ? other : this;
    }
}

public interface IVectorD : IVector<IVectorD, double>;

public interface IVectorF : IVector<IVectorF, float>;

public static class VectorFactory
{
    /// <summary>The smallest kind that holds a copy of these.</summary>
    public static IVectorD Build(double[] values)
    {
        ArgumentNullException.ThrowIfNull(values);
        return values.Length is >= 2 and <= 4 ? Build(ref values) : new VectorNd(values);
    }

    /// <summary>A long one keeps this very array.</summary>
    public static IVectorD Build(ref double[] values) =>
        values switch
        {
            [var x, var y] => new Vector2d(x, y),
            [var x, var y, var z] => new Vector3d(x, y, z),
            [var x, var y, var z, var w] => new Vector4d(x, y, z, w),
            // Without the cast all four would be turned into this kind, to which the others convert by themselves.
            _ => (IVectorD)new VectorNd(ref values),
        };
}
