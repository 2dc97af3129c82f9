namespace Marivos.Workshop;

/// <summary>One frame and one finish for every icon.</summary>
internal static class IconStudio
{
    /// <summary>Counted up whenever frame, finish or the faces of the moods change.</summary>
    public const int Edition = 2;

    public const int Side = 256;

    private const int Margin = 11;
    private const int SolidCover = 77;
    private const float Density = 2;

    /// <summary>Bakes a first small picture to find the density that fills the frame, and then the true one.</summary>
    public static Bitmap Fill(Func<float, Bitmap> draft, Func<float, Bitmap> bake, float draftDensity)
    {
        (int left, int top, int right, int bottom) = Bounds(draft(draftDensity));
        return Finish(Centre(bake(draftDensity * (Side - 2 * Margin) / Math.Max(right - left, bottom - top))));
    }

    private static (int Left, int Top, int Right, int Bottom) Bounds(Bitmap bitmap)
    {
        int left = bitmap.Width;
        int top = bitmap.Height;
        int right = 0;
        int bottom = 0;
        for (int y = 0; y < bitmap.Height; y++)
        for (int x = 0; x < bitmap.Width; x++)
            if (bitmap.Pixels[(y * bitmap.Width + x) * 4 + 3] >= SolidCover)
            {
                left = Math.Min(left, x);
                top = Math.Min(top, y);
                right = Math.Max(right, x + 1);
                bottom = Math.Max(bottom, y + 1);
            }
        return (left, top, right, bottom);
    }

    private static Vector4[] Centre(Bitmap bitmap)
    {
        (int left, int top, int right, int bottom) = Bounds(bitmap);
        int across = (Side - left - right) / 2;
        int down = (Side - top - bottom) / 2;
        var framed = new Vector4[Side * Side];
        for (int y = Math.Max(0, -down); y < bitmap.Height && y + down < Side; y++)
        for (int x = Math.Max(0, -across); x < bitmap.Width && x + across < Side; x++)
        {
            ReadOnlySpan<byte> pixel = bitmap.Pixels.AsSpan((y * bitmap.Width + x) * 4, 4);
            framed[(y + down) * Side + x + across] = new Vector4(pixel[0], pixel[1], pixel[2], pixel[3]) / 255;
        }
        return framed;
    }

    /// <summary>Fresher colours, a lit inner edge for dark grounds, and a deep one of its own hue outside for pale ones.</summary>
    private static Bitmap Finish(Vector4[] pixels)
    {
        Vector4[] wide = Soften(pixels, 4);
        Vector4[] near = Soften(pixels, 3);
        var bitmap = new Bitmap(Side, Side) { Density = Density };
        for (int i = 0; i < pixels.Length; i++)
        {
            int x = i % Side;
            int y = i / Side;
            float cover = pixels[i].W;
            Vector3 colour = Freshen(Plain(pixels[i]), (x + 1.4f * y) / (2.4f * Side));
            float edge = Math.Clamp((1 - (y > 3 ? wide[i - 3 * Side].W : 0)) * 1.5f - 0.25f, 0, 1);
            colour = Vector3.Lerp(colour, Vector3.Min(Vector3.One, colour * 1.25f + new Vector3(0.22f)), edge * 0.55f);

            // Squared, so that yellow turns amber and not olive.
            Vector3 deep = Vector3.Lerp(Plain(wide[i]) * Plain(wide[i]) * 0.6f, new Vector3(0.10f, 0.16f, 0.32f), 0.16f);
            float outline = Math.Clamp(near[i].W * 4.5f - 0.12f, 0, 1) * 0.72f * (1 - cover);
            var result = new Vector4(colour * cover + deep * outline, cover + outline);
            for (int part = 0; part < 4; part++)
                bitmap.Pixels[i * 4 + part] = (byte)(Math.Clamp(result[part], 0, result.W) * 255 + 0.5f);
        }
        return bitmap;
    }

    /// <summary>Large plain faces get a turn of tone: fresher at the upper left, deeper at the lower right.</summary>
    private static Vector3 Freshen(Vector3 colour, float far)
    {
        var grey = new Vector3(Vector3.Dot(colour, new Vector3(0.3f, 0.59f, 0.11f)));
        colour = Vector3.Clamp(grey + (colour - grey) * 1.12f, Vector3.Zero, Vector3.One);
        colour += colour * (Vector3.One - colour) * 0.1f;
        Vector3 deeper = colour * (new Vector3(0.72f) + 0.28f * colour) * new Vector3(0.97f, 0.93f, 0.97f);
        return Vector3.Lerp(colour, deeper, far) + (Vector3.One - colour) * colour * (0.34f * (1 - far) * (1 - far));
    }

    private static Vector3 Plain(Vector4 pixel) => pixel.W > 0.002f ? pixel.AsVector3() / pixel.W : Vector3.Zero;

    /// <summary>A box blur twice each way. Each pass lays rows into columns, so that the next runs across it.</summary>
    private static Vector4[] Soften(Vector4[] pixels, int radius)
    {
        for (int pass = 0; pass < 4; pass++)
        {
            var turned = new Vector4[pixels.Length];
            for (int y = 0; y < Side; y++)
            for (int x = 0; x < Side; x++)
            {
                Vector4 sum = default;
                for (int from = Math.Max(0, x - radius); from <= Math.Min(Side - 1, x + radius); from++)
                    sum += pixels[y * Side + from];
                turned[x * Side + y] = sum / (2 * radius + 1);
            }
            pixels = turned;
        }
        return pixels;
    }
}

/// <summary>A thing of clay as an icon, in the deck's own sun.</summary>
internal sealed class ClayIcon(Action<Model> build) : Recipe
{
    // Icons are seen from lower down than the deck, so that they read at once.
    private const float Above = 17;
    private const float Aside = -24;
    private const float DeckAbove = 38.7f;
    private const float DeckAside = 45;
    private const float DraftDensity = 60;

    private readonly ClayRecipe _clay = new(model =>
    {
        using (model.At(0, 0, 0, DeckAside, Above - DeckAbove))
        using (model.At(0, 0, 0, Aside))
            build(model);
    })
    {
        Ground = false,
    };

    public override string Fingerprint() => $"icon{IconStudio.Edition}-{_clay.Fingerprint()}";

    public override Bitmap Bake()
    {
        Model model = _clay.Make();
        return IconStudio.Fill(density => Baker.Bake(model, density), density => Baker.Bake(model, density, 4), DraftDensity);
    }
}
