/*
 * Solves equations up to the third degree in real numbers. The quadratic and cubic forms with a
 * leading factor divide by it and call the shorter form, or drop to the next lower degree if it is
 * 0. Callers must look at the count before the results, since those beyond it can be NaN, infinite
 * or copies.
 */
namespace Zenthal.Core;

// Each answers how many real roots there are, and -1 if every number is one. The shorter forms begin with a factor of 1.
public static partial class Math3D
{
    public static int SolveLinear(float u, out float x) => SolveLinear(1, u, out x);

    public static int SolveLinear(float a, float b, out float x)
    {
        x = -b / a;
        return a != 0 ? 1 : b == 0 ? -1 : 0;
    }

    /// <summary>The smaller first.</summary>
    public static int SolveQuadratic(float u, float v, out float x1, out float x2)
    {
        // Below 0 the square root is NaN, and so are both results.
        float discriminant = u * u - 4 * v, half = MathF.Sqrt(discriminant) / 2;
        (x1, x2) = (-u / 2 - half, -u / 2 + half);
        return discriminant < 0 ? 0 : discriminant == 0 ? 1 : 2;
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
        // Without w, x is a factor of the whole: 0 is one root and a quadratic gives the rest.
        if (w == 0)
            return 1 + SolveQuadratic(u, v, out x2, out x3);
        float q = (3 * v - u * u) / 9, r = (4.5f * v - u * u) * u / 27 - w / 2, discriminant = q * q * q + r * r, shift = u / 3;
        // For a negative discriminant root is NaN and only angle is used; otherwise angle is left
        // unread.
        float root = MathF.Sqrt(discriminant), angle = MathF.Acos(Math.Clamp(r / MathF.Sqrt(-q * q * q), -1, 1)) / 3;
        // For u = -6, v = 11, w = -6 the angle is 30 degrees and the shift -2, so the turns give
        // 3, 1 and 2: these roots come unsorted.
        float Third(int turn) => 2 * MathF.Sqrt(-q) * MathF.Cos(angle + turn * MathF.Tau / 3) - shift;
        (x1, x2, x3, int count) = discriminant switch
        {
            0 => (2 * MathF.Cbrt(r) - shift, -MathF.Cbrt(r) - shift, -MathF.Cbrt(r) - shift, 2),
            > 0 => (MathF.Cbrt(r + root) + MathF.Cbrt(r - root) - shift, float.NaN, float.NaN, 1),
            _ => (Third(0), Third(1), Third(2), 3),
        };
        return count;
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
