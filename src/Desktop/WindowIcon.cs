using Marivos.Workshop;
using Raylib_cs;

namespace Marivos.Desktop;

/// <summary>The liner in the title bar and among the running programs.</summary>
internal static unsafe class WindowIcon
{
    private const int Size = 96;

    public static void Set()
    {
        if (OperatingSystem.IsMacOS())
            return; // there the icon belongs to the bundle
        byte[] pixels = GameIcon.Paint(Size).Pixels;
        for (int i = 0; i < pixels.Length; i++)
            if (i % 4 < 3 && pixels[i | 3] is > 0 and var cover)
                pixels[i] = (byte)(pixels[i] * 255 / cover); // the window system wants plain colours
        fixed (byte* data = pixels)
            Raylib.SetWindowIcon(
                new Raylib_cs.Image
                {
                    Data = data,
                    Width = Size,
                    Height = Size,
                    Mipmaps = 1,
                    Format = PixelFormat.UncompressedR8G8B8A8,
                }
            );
    }
}
