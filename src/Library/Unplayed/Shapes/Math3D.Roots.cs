/*
 * Solves equations of the first to third degree and hands the roots back through out parameters.
 * The quadratic and cubic forms with a leading factor divide by it and pass on to the shorter
 * form, or drop to the next lower degree when it is zero. Read the count first: outputs beyond it
 * may repeat a root or hold not-a-number.
 */
namespace Zenthal.Core;

// Each answers how many real roots there are, and -1 if every number is one. The shorter forms begin with a factor of 1.
public static partial class Math3D
{
    public static int SolveLinear(float u, out float x) => SolveLinear(1, u, out x);

    public static int SolveLinear(float a, float b, out float x)
    {
        x = -b / a;
        return a != 0 ? 1
            : b == 0 ? -1
            : 0;
    }

    /// <summary>The smaller first.</summary>
    public static int SolveQuadratic(float u, float v, out float x1, out float x2)
    {
        float discriminant = u * u - 4 * v;
        // Below zero the root is not-a-number, and so are x1 and x2.
        float half = MathF.Sqrt(discriminant) / 2;
        x1 = -u / 2 - half;
        x2 = -u / 2 + half;
        return discriminant < 0 ? 0
            : discriminant == 0 ? 1
            : 2;
    }

    public static int SolveQuadratic(float a, float b, float c, out float x1, out float x2)
    {
        if (a != 0)
            return SolveQuadratic(b / a, c / a, out x1, out x2);
        int count = SolveLinear(b, c, out x1);
        x2 = x1;
        return count;
    }

    /// <summary>After Cardano.</summary>
    public static int SolveCubic(float u, float v, float w, out float x1, out float x2, out float x3)
    {
        x1 = 0;
        // Without w, x factors out: 0 is one root and a quadratic gives the rest.
        if (w == 0)
            return 1 + SolveQuadratic(u, v, out x2, out x3);
        float q = (3 * v - u * u) / 9;
        float r = (4.5f * v - u * u) * u / 27 - w / 2;
        float discriminant = q * q * q + r * r;
        float shift = u / 3;
        if (discriminant == 0)
        {
            x1 = 2 * MathF.Cbrt(r) - shift;
            x2 = x3 = -MathF.Cbrt(r) - shift;
            return 2;
        }
        if (discriminant > 0)
        {
            x1 = MathF.Cbrt(r + MathF.Sqrt(discriminant)) + MathF.Cbrt(r - MathF.Sqrt(discriminant)) - shift;
            x2 = x3 = float.NaN;
            return 1;
        }
        // Three roots, a third of a turn apart on one circle.
        float radius = 2 * MathF.Sqrt(-q);
        // Here q is negative, so both roots are real. Rounding can push the ratio past 1, where
        // Acos has no answer.
        float angle = MathF.Acos(Math.Clamp(r / MathF.Sqrt(-q * q * q), -1, 1)) / 3;
        // With u = -6, v = 11, w = -6 the angle is 30 degrees and the roots come as 3, 1, 2:
        // largest, smallest, middle.
        x1 = radius * MathF.Cos(angle) - shift;
        x2 = radius * MathF.Cos(angle + MathF.Tau / 3) - shift;
        x3 = radius * MathF.Cos(angle + 2 * MathF.Tau / 3) - shift;
        return 3;
    }

    public static int SolveCubic(float a, float b, float c, float d, out float x1, out float x2, out float x3)
    {
        if (a != 0)
            return SolveCubic(b / a, c / a, d / a, out x1, out x2, out x3);
        int count = SolveQuadratic(b, c, d, out x1, out x2);
        x3 = x2;
        return count;
    }
}
