/*
 * Works out the colour of a surface point by blending a material's two colours. At flattens the
 * point to two coordinates, lets the pattern turn them into a weight k, and blends by it. Noise,
 * built on Hash, feeds the irregular patterns, and Step softens edges. Nothing is stored between
 * calls, so the same input gives the same colour in whatever order tiles are baked.
 */
namespace Marivos.Workshop;

/// <summary>Patterns and noise for surfaces.</summary>
public static class Paint
{
    private static float Hash(int x, int y, int z)
    {
        // Overflow has to wrap here, so this needs an unchecked context; the low 16 bits of the
        // mixed result become a number from 0 to 1, both included.
        uint h = (uint)(x * 374761393 + y * 668265263 + z * 2147483647);
        h = (h ^ (h >> 13)) * 1274126177u;
        return ((h ^ (h >> 16)) & 0xFFFF) / 65535f;
    }

    public static float Noise(Vector3 p)
    {
        // Floor, not a plain cast, keeps cells whole below zero: -0.25 lies in cell -1 at 0.75.
        float fx = MathF.Floor(p.X);
        float fy = MathF.Floor(p.Y);
        float fz = MathF.Floor(p.Z);
        int x = (int)fx;
        int y = (int)fy;
        int z = (int)fz;
        float a = p.X - fx;
        float b = p.Y - fy;
        float c = p.Z - fz;
        // The smoothed weights have no slope at 0 and 1, so no crease shows where two cells meet.
        a = a * a * (3 - 2 * a);
        b = b * b * (3 - 2 * b);
        c = c * c * (3 - 2 * c);
        float Mix(float s, float t, float k) => s + (t - s) * k;
        return Mix(
            Mix(Mix(Hash(x, y, z), Hash(x + 1, y, z), a), Mix(Hash(x, y + 1, z), Hash(x + 1, y + 1, z), a), b),
            Mix(Mix(Hash(x, y, z + 1), Hash(x + 1, y, z + 1), a), Mix(Hash(x, y + 1, z + 1), Hash(x + 1, y + 1, z + 1), a), b),
            c
        );
    }

    private static float Step(float a, float b, float v)
    {
        // Needs a < b, as equal bounds would divide by zero. Halfway between them gives 0.5.
        v = Math.Clamp((v - a) / (b - a), 0, 1);
        return v * v * (3 - 2 * v);
    }

    /// <summary>The colour of a material at a place of its shape.</summary>
    public static Vector3 At(Material material, Vector3 place, Vector3 normal)
    {
        // flatten onto the side the surface looks to
        float ax = MathF.Abs(normal.X);
        float ay = MathF.Abs(normal.Y);
        float az = MathF.Abs(normal.Z);
        // On a tie the top view wins over both sides, and X with Y wins over Z with Y.
        var (u, v) =
            ay >= ax && ay >= az ? (place.X, place.Z)
            : ax > az ? (place.Z, place.Y)
            : (place.X, place.Y);
        u *= material.Scale;
        v *= material.Scale;
        float k = 0;
        switch (material.Pattern)
        {
            case Pattern.Wood:
                // The much larger factor on v squeezes the noise into streaks along u. The weights
                // add up to 1, so k stays in range.
                k = Noise(new(u * 1.2f, v * 11, 3)) * 0.75f + Noise(new(u * 3, v * 30, 7)) * 0.25f;
                k = Step(0.35f, 0.85f, k);
                break;
            case Pattern.Stripes:
                // The folded fraction is 1 at whole numbers and 0 midway: u = 0 gives the second
                // colour, u = 0.125 the first.
                k = Step(0.46f, 0.54f, MathF.Abs(u * 4 - MathF.Floor(u * 4) - 0.5f) * 2);
                break;
            case Pattern.Checks:
                // The sum is taken before the & 1, which also gives 0 or 1 for negative cells.
                k = ((int)MathF.Floor(u * 4) + (int)MathF.Floor(v * 4) & 1);
                break;
            case Pattern.Dots:
            {
                float r = MathF.Floor(v * 5);
                // Odd rows are shifted by half a cell; du and dv then run from -0.5 to 0.5 around
                // the middle of the dot.
                float du = u * 5 + (((int)r & 1) * 0.5f);
                du -= MathF.Floor(du) + 0.5f;
                float dv = v * 5 - r - 0.5f;
                k = 1 - Step(0.20f, 0.28f, MathF.Sqrt(du * du + dv * dv));
                break;
            }
            case Pattern.Weave:
                k = 0.5f + 0.25f * (MathF.Sin(u * 60) + MathF.Sin(v * 60));
                break;
            case Pattern.Speckle:
                k = Step(0.70f, 0.78f, Noise(new Vector3(u, v, place.Y) * 22));
                break;
            case Pattern.Tiles:
            {
                float a = u * 4 - MathF.Floor(u * 4);
                float b = v * 4 - MathF.Floor(v * 4);
                // The smaller of a and 1 - a is the distance to the nearest joint, so joints get
                // the second colour.
                k = MathF.Max(1 - Step(0.03f, 0.08f, MathF.Min(a, 1 - a)), 1 - Step(0.03f, 0.08f, MathF.Min(b, 1 - b)));
                break;
            }
            case Pattern.Marble:
                // Veins run where the warped noise is within 0.05 of 0.5: 0.47 gives 0.94, and so
                // k of about 0.35.
                k = Step(
                    0.90f,
                    1f,
                    1 - MathF.Abs(Noise(new Vector3(u, v, 1) * 3 + new Vector3(Noise(new Vector3(u, v, 5) * 7))) - 0.5f) * 2
                );
                break;
            case Pattern.Rings:
            {
                // Uses the unflattened place, so rings run around the y axis whichever way the
                // surface looks.
                float r = MathF.Sqrt(place.X * place.X + place.Z * place.Z) * material.Scale * 4;
                k = Step(0.4f, 0.6f, MathF.Abs(r - MathF.Floor(r) - 0.5f) * 2);
                break;
            }
            case Pattern.Fan:
            {
                // The angle jumps at the half turn; the pattern meets itself there if 8 * Scale is
                // a whole number.
                float a = MathF.Atan2(place.Z, place.X) / MathF.Tau * 8 * material.Scale + 0.25f;
                k = Step(0.48f, 0.52f, MathF.Abs(a - MathF.Floor(a) - 0.5f) * 2);
                break;
            }
            case Pattern.Leaf:
                k = Step(0.0f, 0.5f, 1 - MathF.Abs(place.Z) * material.Scale * 18) * 0.8f;
                break;
        }
        // A pattern without a case leaves k at 0, which is the plain first colour.
        return Vector3.Lerp(material.Colour, material.Second, k);
    }
}
