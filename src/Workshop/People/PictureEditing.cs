namespace Marivos.Workshop;

/// <summary>Scissors and glue for baked pictures.</summary>
public static class PictureEditing
{
    /// <summary>Lays a picture over another, pixel for pixel, with its origin so many pixels right of and below the other's.</summary>
    public static void Lay(Bitmap picture, Bitmap onto, Vector2 shift = default)
    {
        Vector2 corner = Vector2.Round(onto.Origin + shift - picture.Origin);
        for (int i = 0; i < picture.Width * picture.Height; i++)
        {
            int x = i % picture.Width + (int)corner.X;
            int y = i / picture.Width + (int)corner.Y;
            if (x < 0 || y < 0 || x >= onto.Width || y >= onto.Height)
                continue;
            Vector4 colour = Read(picture, i);
            Write(onto, y * onto.Width + x, colour + Read(onto, y * onto.Width + x) * (1 - colour.W));
        }
    }

    /// <summary>Without its empty rim, but for one pixel, which lets a turned picture fade out.</summary>
    public static Bitmap Trimmed(Bitmap picture) => Cropped(picture, i => picture.Pixels[i * 4 + 3] > 0, rim: 1);

    /// <summary>Only the piece of a picture that differs from another with the same origin, such as the eyes of a blink.</summary>
    public static Bitmap Difference(Bitmap picture, Bitmap from)
    {
        var below = new Bitmap(picture.Width, picture.Height) { Origin = picture.Origin };
        Lay(from, below);
        return Cropped(picture, Differs, rim: 2);

        bool Differs(int i) => Read(picture, i).W == 1 && Vector4.Sum(Vector4.Abs(Read(picture, i) - Read(below, i))) > 0.04f;
    }

    internal static Vector4 Read(Bitmap picture, int index)
    {
        Span<byte> pixel = picture.Pixels.AsSpan(index * 4);
        return new Vector4(pixel[0], pixel[1], pixel[2], pixel[3]) / 255;
    }

    internal static void Write(Bitmap picture, int index, Vector4 colour)
    {
        for (int part = 0; part < 4; part++)
            picture.Pixels[index * 4 + part] = (byte)Math.Clamp(colour[part] * 255 + 0.5f, 0, 255);
    }

    private static Bitmap Cropped(Bitmap picture, Func<int, bool> matters, int rim)
    {
        Vector2 least = new(picture.Width, picture.Height);
        Vector2 most = default;
        for (int i = 0; i < picture.Width * picture.Height; i++)
        {
            var pixel = new Vector2(i % picture.Width, i / picture.Width);
            if (matters(i))
            {
                least = Vector2.Min(least, pixel);
                most = Vector2.Max(most, pixel + Vector2.One);
            }
        }
        Vector2 size = Vector2.Max(most - least, Vector2.Zero) + new Vector2(2 * rim);
        var cropped = new Bitmap((int)size.X, (int)size.Y)
        {
            Origin = picture.Origin - least + new Vector2(rim),
            Density = picture.Density,
        };
        Lay(picture, cropped);
        return cropped;
    }
}
