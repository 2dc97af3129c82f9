using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Marivos.Engine;

/// <summary>How a picture is made. Making a recipe costs nothing; both of its calls may come on any thread.</summary>
public abstract class Recipe
{
    /// <summary>
    /// Stands for all that decides the pixels: recipes with one fingerprint share one file in the cache. None for what is
    /// painted faster than it is read.
    /// </summary>
    public virtual string? Fingerprint() => null;

    public abstract Bitmap Bake();

    /// <summary>
    /// The same for a screen with so many pixels for each unit. What is not kept afterwards may come coarser, and then notes that.
    /// </summary>
    public virtual Bitmap BakeFor(float seenWith)
    {
        if (Coarser(seenWith) is not { } coarser)
            return Bake();
        Bitmap bitmap = coarser.Bake();
        bitmap.SharpUpTo = seenWith;
        return bitmap;
    }

    /// <summary>The recipe of the same picture with so many pixels for each unit; none if this one has no more.</summary>
    protected virtual Recipe? Coarser(float density) => null;

    /// <summary>The name of its file, kept: a fingerprint may take longer than reading the picture.</summary>
    internal string? Key { get; set; }
}

/// <summary>A picture told by the colour of each place in a rectangle around its hanging point, in units.</summary>
public sealed class Painting(Vector2 least, Vector2 most, float density, Func<float, float, Colour> paint) : Recipe
{
    private const int Fine = 3; // so many samples along each side of a pixel: smooth edges

    /// <summary>With fewer pixels than this it is painted anew each time.</summary>
    private const int WorthKeeping = 48 * 48;
    private const int Probes = 4096;

    public Edges Edges { get; init; }

    /// <summary>A paint is a function, so it is known by what it answers at many places.</summary>
    public override string? Fingerprint()
    {
        Vector2 size = most - least;
        if (size.X * size.Y * density * density < WorthKeeping)
            return null;
        var answers = new uint[Probes];
        for (int i = 0; i < Probes; i++)
        {
            Vector2 place = least + size * new Vector2(i * 0.7548777f % 1, i * 0.5698403f % 1); // evenly strewn, on no grid
            answers[i] = paint(place.X, place.Y).Bits;
        }
        string hash = Convert.ToHexStringLower(SHA256.HashData(MemoryMarshal.AsBytes(answers.AsSpan())));
        return FormattableString.Invariant($"painting-{least.X}-{least.Y}-{most.X}-{most.Y}-{density}-{Edges}-{hash}");
    }

    public override Bitmap Bake()
    {
        Vector2 size = (most - least) * density;
        var bitmap = new Bitmap((int)MathF.Ceiling(size.X), (int)MathF.Ceiling(size.Y))
        {
            Origin = new Vector2(-least.X, most.Y) * density,
            Density = density,
            Edges = Edges,
        };
        Span<int> sum = stackalloc int[4];
        for (int i = 0; i < bitmap.Width * bitmap.Height; i++)
        {
            BackgroundWork.StopIfCalledOff();
            sum.Clear();
            for (int j = 0; j < Fine * Fine; j++)
            {
                float x = i % bitmap.Width + (j % Fine + 0.5f) / Fine;
                float y = i / bitmap.Width + (j / Fine + 0.5f) / Fine;
                uint bits = paint(least.X + x / density, most.Y - y / density).Bits;
                for (int part = 0; part < 4; part++)
                    sum[part] += (int)(bits >> part * 8 & 255);
            }
            for (int part = 0; part < 4; part++)
                bitmap.Pixels[i * 4 + part] = (byte)(sum[part] / (Fine * Fine));
        }
        return bitmap;
    }
}
