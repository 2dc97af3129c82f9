namespace Zenthal.Core;

public interface IInterpolation<out T>
{
    T Eval(float t);
}

/// <summary>A function through data points, prepared once.</summary>
public abstract class Interpolation : IInterpolation<float>, IDisposable
{
    private protected const string NoPolynomial = "At least one data point is required for a polynomial interpolation.";

    private bool _disposed;

    private protected Interpolation(IList<Vector2> dataPoints, string tooFew)
    {
        ArgumentNullException.ThrowIfNull(dataPoints);
        Points = dataPoints.Count > 0 ? [.. dataPoints] : throw new ArgumentException(tooFew, nameof(dataPoints));
    }

    private protected Vector2[] Points { get; }

    private protected virtual ObjectDisposedException Gone =>
        new(null, "The polynomial interpolation container cannot be used after being disposed.");

    public float Eval(float t) => _disposed ? throw Gone : At(t);

    public void Dispose()
    {
        _disposed = true;
        GC.SuppressFinalize(this);
    }

    private protected abstract float At(float t);

    /// <summary>The product of one point's distances from all others.</summary>
    private protected float Spread(int point) =>
        Points.Where((_, other) => other != point).Aggregate(1f, (product, other) => product * (Points[point].X - other.X));
}

/// <summary>Straight from point to point, level beyond the ends.</summary>
public sealed class LinearInterpolation : Interpolation
{
    public LinearInterpolation(IList<Vector2> points)
        : base(points, "At least one data point is required.") => Array.Sort(Points, (a, b) => a.X.CompareTo(b.X));

    public Interval<float> Range => new(Points[0].X, Points[^1].X);

    private protected override ObjectDisposedException Gone => new("The linear interpolation has already been disposed.");

    private protected override float At(float t)
    {
        int i = CollectionUtil.BinarySearchLocation(Points, t, static (Vector2 point, float t) => point.X.CompareTo(t));
        if (i < 0 || i == Points.Length - 1)
            return Points[Math.Max(i, 0)].Y;
        Vector2 before = Points[i];
        Vector2 after = Points[i + 1];
        return before.Y + (after.Y - before.Y) * ((t - before.X) / (after.X - before.X));
    }
}

/// <summary>The polynomial through the points, in barycentric form: exact at each of them.</summary>
public sealed class PolynomialInterpolation : Interpolation
{
    private readonly float[] _weights;

    public PolynomialInterpolation(IList<Vector2> points)
        : base(points, NoPolynomial) => _weights = [.. Points.Select((_, i) => 1 / Spread(i))];

    private protected override float At(float t)
    {
        float above = 0;
        float below = 0;
        for (int i = 0; i < Points.Length; i++)
        {
            if (t == Points[i].X)
                return Points[i].Y;
            float weight = _weights[i] / (t - Points[i].X);
            above += Points[i].Y * weight;
            below += weight;
        }
        return above / below;
    }
}

/// <summary>The same polynomial, multiplied out into its coefficients.</summary>
public sealed class PolynomialInterpolation2 : Interpolation
{
    /// <summary>The highest power first.</summary>
    private readonly float[] _coefficients;

    public PolynomialInterpolation2(IList<Vector2> points)
        : base(points, NoPolynomial)
    {
        _coefficients = new float[Points.Length];
        for (int i = 0; i < Points.Length; i++)
        {
            // The polynomial that is this point's y here and 0 at all others, one factor (t - x) at a time.
            float[] product = new float[Points.Length];
            product[0] = Points[i].Y / Spread(i);
            foreach (Vector2 other in Points.Where((_, other) => other != i))
                for (int k = product.Length - 1; k > 0; k--)
                    product[k] -= other.X * product[k - 1];
            CollectionUtil.ForAll(_coefficients, (sum, k) => sum + product[k]);
        }
    }

    private protected override float At(float t)
    {
        float sum = _coefficients[^1];
        float power = t;
        for (int k = _coefficients.Length - 2; k >= 0; k--, power *= t)
            sum += power * _coefficients[k];
        return sum;
    }
}

/// <summary>It takes no points, so it has no value anywhere. Smooth curves are <see cref="CatmullRomSpline"/>s.</summary>
public sealed class CubicHermiteInterpolation : IInterpolation<float>
{
    public float Eval(float t) => throw new NotImplementedException();
}
