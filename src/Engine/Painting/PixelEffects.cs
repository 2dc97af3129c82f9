/*
 * Recolours a row of atlas pixels in place, one by one: each is tinted, greyed, washed and lit in
 * that order, by amounts taken from three slopes at its middle.
 */
using System.Runtime.CompilerServices;

namespace Marivos.Engine;

/// <summary>Greys, washes and shines a row of pixels. Few sprites need it.</summary>
internal static unsafe class PixelEffects
{
    private const float Brightness = 0.317f;
    private const float Gloss = 0.366f;

    /// <param name="slopes">Of tint, wash, and grey with band.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Apply(uint* row, int count, ReadOnlySpan<Slope> slopes, int x, int y)
    {
        for (int i = 0; i < count; i++)
        {
            // An empty pixel would come out as zero anyway, so this only saves work.
            if (row[i] == 0)
                continue;
            Vector4 tint = slopes[0].At(x + i, y);
            Vector4 wash = slopes[1].At(x + i, y) / 255;
            Vector4 greyAndBand = slopes[2].At(x + i, y);
            Vector4 colour = Patches.Parts(row[i]) * tint / (255 * 255);
            // Kept now, since the greying and washing below also overwrite W.
            float cover = colour.W;
            colour = Vector4.Lerp(colour, new Vector4(Vector4.Dot(colour, new Vector4(0.30f, 0.59f, 0.11f, 0))), greyAndBand.X);
            // Scaled by the cover because the pixel's colours already are.
            colour = Vector4.Lerp(colour, wash * cover, wash.W);
            float near = Math.Clamp(1 - MathF.Abs(greyAndBand.Y), 0, 1);
            // Fades smoothly from 1 at band 0 to 0 at band 1 or -1; a band of 0.75 gives 0.156.
            float shine = near * near * (3 - 2 * near);
            colour += Vector4.Lerp(new Vector4(cover), colour * 3.5f, Gloss) * (shine * Brightness);
            // The shine can exceed 1, which would spill into the next colour's bits.
            colour = Vector4.Clamp(colour, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
            row[i] = (uint)colour.X | (uint)colour.Y << 8 | (uint)colour.Z << 16 | (uint)(cover * 255 + 0.5f) << 24;
        }
    }
}
