/*
 * Turns PNG files into premultiplied RGBA bitmaps and back. FromPng checks the signature and the
 * size in the header before Decode allocates four bytes for each pixel. Decode and ToPng describe
 * the array through Form, so both agree on its layout.
 */
using Brisvale;
using SkiaSharp;

namespace Marivos.Engine;

public sealed partial class Bitmap : IPngImage
{
    // No file holds more pixels for a byte: a bit for each, packed as tightly as the format allows.
    private const int LongestSide = 8192;
    private const int MostPixelsInAByte = 8 * 1032;

    private SKImageInfo Form => new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);

    public static object FromPng(byte[] file)
    {
        using SKData data = SKData.CreateCopy(file);
        using SKCodec? codec = file is [137, 80, 78, 71, ..] ? SKCodec.Create(data) : null;
        // A null codec fails the pattern too. The sides are tested first, which keeps the product
        // within an int. At 8192 by 8192 the file needs at least 67108864 / 8256 = 8128 bytes.
        if (
            codec is not { Info: { Width: <= LongestSide, Height: <= LongestSide } size }
            || size.Width * size.Height / MostPixelsInAByte > file.Length
        )
            throw new InvalidDataException("This is no picture, or one that is larger than its file could hold.");
        return Decode(codec, "The picture");
    }

    /// <param name="what">How a complaint calls it.</param>
    internal static Bitmap Decode(SKCodec codec, string what)
    {
        var bitmap = new Bitmap(codec.Info.Width, codec.Info.Height);
        // Decodes straight into the bitmap's own array. Anything but Success throws, even if some
        // rows were read.
        SKCodecResult result = codec.GetPixels(bitmap.Form, bitmap.Pixels);
        return result == SKCodecResult.Success ? bitmap : throw new InvalidDataException($"{what} is damaged: {result}");
    }

    public byte[] ToPng()
    {
        using SKImage image = SKImage.FromPixelCopy(Form, Pixels) ?? throw new InvalidOperationException("The picture has no pixels.");
        using SKData file = image.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }
}
