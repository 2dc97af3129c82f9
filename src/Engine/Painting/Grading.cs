using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Marivos.Engine;

/// <summary>The light of a place, a breath of sun from the upper left and a soft frame, for a window of one size.</summary>
internal sealed unsafe class Grading
{
    /// <summary>Brighter places bend softly instead of burning out.</summary>
    private const float Bright = 0.8f;

    private static readonly Vector3 Sun = new(1, 0.82f, 0.45f);
    private static readonly Vector3 Rim = new Vector3(1, 1, 0.75f) * 0.208f;

    private readonly float[] _sunAcross;
    private readonly float[] _sunDown;
    private readonly float[] _farAcross;
    private readonly float[] _farDown;

    public Grading(int width, int height)
    {
        _sunAcross = Along(width, way => 0.10f * MathF.Exp(-2.2f * way * way));
        _sunDown = Along(height, way => MathF.Exp(-2.8f * way * way));
        _farAcross = Along(width, FarFromMiddle);
        _farDown = Along(height, FarFromMiddle);
    }

    /// <param name="lamps">Their light at half its strength; none where the scene has no lamps.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Grade(uint* row, uint* lamps, int left, int y, int count, Vector3 ambient)
    {
        for (int i = 0; i < count; i += PixelRows.AtATime)
        {
            // Eight neighbours share them: from one to the next they change by less than a shade.
            float far = _farAcross[left + i] + _farDown[y];
            Vector3 sun = Sun * (_sunAcross[left + i] * _sunDown[y]);
            Vector3 kept = Vector3.One - Rim * (far * far);
            Vector3 factor = (Vector3.One - sun) * kept;
            Vector3 more = sun * kept * 255 + new Vector3(0.5f);
            Vector256<uint> seen = Vector256.Load(row + i);
            Vector256<float> red = LowestByte(seen) * ambient.X;
            Vector256<float> green = LowestByte(seen >> 8) * ambient.Y;
            Vector256<float> blue = LowestByte(seen >> 16) * ambient.Z;
            if (lamps != null)
            {
                Vector256<uint> light = Vector256.Load(lamps + i);
                red = Soften(red + LowestByte(seen) * LowestByte(light) * (2 / 255f));
                green = Soften(green + LowestByte(seen >> 8) * LowestByte(light >> 8) * (2 / 255f));
                blue = Soften(blue + LowestByte(seen >> 16) * LowestByte(light >> 16) * (2 / 255f));
            }
            Vector256<uint> graded =
                ToByte(red * factor.X + Vector256.Create(more.X))
                | ToByte(green * factor.Y + Vector256.Create(more.Y)) << 8
                | ToByte(blue * factor.Z + Vector256.Create(more.Z)) << 16;
            Vector256.Store(graded | Vector256.Create(0xFF000000), row + i);
        }
    }

    /// <summary>Filled up to a whole number of steps, for the pixels that are reckoned together.</summary>
    private static float[] Along(int length, Func<float, float> value) =>
        [.. Enumerable.Range(0, length + PixelRows.AtATime).Select(pixel => value((pixel + 0.5f) / length))];

    private static float FarFromMiddle(float way) => 2 * (way - 0.5f) * (way - 0.5f);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<float> LowestByte(Vector256<uint> pixels) =>
        Vector256.ConvertToSingle((pixels & Vector256.Create(0xFFu)).AsInt32());

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<uint> ToByte(Vector256<float> value) =>
        Vector256.ConvertToInt32Native(Vector256.Min(value, Vector256.Create(255f))).AsUInt32();

    private static Vector256<float> Soften(Vector256<float> lit)
    {
        Vector256<float> over = Vector256.Max(lit / 255 - Vector256.Create(Bright), Vector256<float>.Zero);
        if (over == Vector256<float>.Zero)
            return lit;
        Vector256<float> bent = (Vector256<float>.One - Vector256.Exp(over * -5)) * (1 - Bright);
        return lit + (bent - over) * 255;
    }
}
