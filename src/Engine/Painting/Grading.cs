using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Marivos.Engine;

/// <summary>The light of a place, a breath of sun from the upper left and a soft frame, for a window of one size.</summary>
internal sealed unsafe class Grading
{
    /// <summary>Brighter places bend softly instead of burning out.</summary>
    private const float Bright = 0.8f;

    private static readonly Vector128<float> SunColour = Vector128.Create(1, 0.82f, 0.45f, 0);
    private static readonly Vector128<float> FrameColour = Vector128.Create(1, 1, 0.75f, 0) * 0.208f;

    private readonly float[] _sunAcross;
    private readonly float[] _sunDown;
    private readonly float[] _farAcross;
    private readonly float[] _farDown;

    public Grading(int width, int height)
    {
        _sunAcross = Along(width, way => 0.10f * MathF.Exp(-2.2f * way * way));
        _sunDown = Along(height, way => MathF.Exp(-2.8f * way * way));
        _farAcross = Along(width, FromMiddle);
        _farDown = Along(height, FromMiddle);
    }

    /// <param name="lamps">Their light at half its strength, or none.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Grade(uint* row, uint* lamps, int left, int y, int count, Vector3 ambient)
    {
        Vector128<float> light = new Vector4(ambient, 1).AsVector128();
        for (int i = 0; i < count; i += PixelRows.AtATime)
        {
            float far = _farAcross[left + i] + _farDown[y];
            Vector128<float> sun = SunColour * (_sunAcross[left + i] * _sunDown[y]);
            Vector128<float> kept = Vector128<float>.One - FrameColour * (far * far);
            Vector128<float> factor = (Vector128<float>.One - sun) * kept;
            Vector128<float> more = sun * kept * 255 + Vector128.Create(0.5f);
            for (int pixel = i; pixel < i + PixelRows.AtATime; pixel++)
            {
                Vector128<float> seen = Parts(row[pixel]);
                seen = lamps == null ? seen * light : Lit(seen, light, Parts(lamps[pixel]));
                row[pixel] = Pack(seen * factor + more);
            }
        }
    }

    /// <summary>Filled up to a whole number of steps, for the pixels that are reckoned together.</summary>
    private static float[] Along(int length, Func<float, float> value) =>
        [.. Enumerable.Range(0, length + PixelRows.AtATime).Select(pixel => value((pixel + 0.5f) / length))];

    private static float FromMiddle(float way) => 2 * (way - 0.5f) * (way - 0.5f);

    private static Vector128<float> Lit(Vector128<float> seen, Vector128<float> light, Vector128<float> lamps)
    {
        Vector128<float> lit = seen * (light + lamps * (2 / 255f));
        Vector128<float> over = Vector128.Max(lit / 255 - Vector128.Create(Bright), Vector128<float>.Zero);
        if (over == Vector128<float>.Zero)
            return lit;
        Vector128<float> bent = (Vector128<float>.One - Vector128.Exp(over * -5)) * (1 - Bright);
        return lit + (bent - over) * 255;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector128<float> Parts(uint pixel)
    {
        Vector128<ushort> wide = Vector128.WidenLower(Vector128.CreateScalarUnsafe(pixel).AsByte());
        return Vector128.ConvertToSingle(Vector128.WidenLower(wide).AsInt32());
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static uint Pack(Vector128<float> parts)
    {
        Vector128<int> whole = Vector128.ConvertToInt32(Vector128.Min(parts, Vector128.Create(255f)));
        Vector128<ushort> words = Vector128.Narrow(whole, whole).AsUInt16();
        return Vector128.Narrow(words, words).AsUInt32().ToScalar();
    }
}
