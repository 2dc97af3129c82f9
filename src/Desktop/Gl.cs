using System.Runtime.InteropServices;

namespace Marivos.Desktop;

/// <summary>The few old OpenGL calls that the library does not pass on. Every system exports them by name.</summary>
public static unsafe class Gl
{
    /// <summary>The library that has them there.</summary>
    public const string OnLinux = "libGL.so.1";

    public const int One = 1;
    public const int SourceColour = 0x300;
    public const int OneLessSourceColour = 0x301;
    public const int OneLessSourceAlpha = 0x303;
    public const int Zero = 0;
    public const int Nearest = 0x2600;
    public const int Linear = 0x2601;
    public const int BetweenLevels = 0x2703;
    public const int Float = 0x1406;
    public const int UnsignedByte = 0x1401;

    private const int Texture2D = 0x0DE1;
    private const int Rgba = 0x1908;
    private const int Rgba8 = 0x8058;
    private const int Blending = 0x0BE2;
    private const int RendererName = 0x1F01;
    private const int MostTextureSize = 0x0D33;
    private const int Magnify = 0x2800;
    private const int Minify = 0x2801;
    private const int WrapAcross = 0x2802;
    private const int WrapDown = 0x2803;
    private const int Clamp = 0x812F;
    private const int LastLevel = 0x813D;
    private const int LevelBias = 0x8501;

    private static readonly nint Library = NativeLibrary.Load(
        OperatingSystem.IsWindows() ? "opengl32.dll"
        : OperatingSystem.IsMacOS() ? "/System/Library/Frameworks/OpenGL.framework/OpenGL"
        : OnLinux
    );

    private static readonly nint TexSubImage = Find("glTexSubImage2D");
    private static readonly nint TexParameter = Find("glTexParameterf");
    private static readonly nint Enable = Find("glEnable");
    private static readonly nint Disable = Find("glDisable");
    private static readonly nint BlendFunc = Find("glBlendFunc");

    /// <summary>There is no graphics card: the processor fills every pixel.</summary>
    public static bool InSoftware =>
        Marshal.PtrToStringUTF8(((delegate* unmanaged<int, nint>)Find("glGetString"))(RendererName)) is { } name
        && (name.Contains("llvmpipe") || name.Contains("softpipe") || name.Contains("Software"));

    public static int LongestTextureSide
    {
        get
        {
            int side = 0;
            ((delegate* unmanaged<int, int*, void>)Find("glGetIntegerv"))(MostTextureSize, &side);
            return side;
        }
    }

    /// <summary>Whether a call has failed since this was last asked.</summary>
    public static bool TakeErrors()
    {
        const int Kinds = 8; // each is told once; a lost card may tell of its loss for ever
        int errors = 0;
        while (errors < Kinds && ((delegate* unmanaged<int>)Find("glGetError"))() != 0)
            errors++;
        return errors > 0;
    }

    /// <summary>Writes a part of the bound texture or, from level 1 on, of one of its smaller copies.</summary>
    public static void Write(int level, int x, int y, int width, int height, void* rgba) =>
        ((delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)TexSubImage)(
            Texture2D,
            level,
            x,
            y,
            width,
            height,
            Rgba,
            UnsignedByte,
            rgba
        );

    /// <summary>Gives a level of the bound texture its size.</summary>
    public static void Reserve(int level, int width, int height) =>
        ((delegate* unmanaged<int, int, int, int, int, int, int, int, void*, void>)Find("glTexImage2D"))(
            Texture2D,
            level,
            Rgba8,
            width,
            height,
            0,
            Rgba,
            UnsignedByte,
            null
        );

    /// <summary>Fills a level of the bound texture, from its first corner on, with what the bound framebuffer holds.</summary>
    public static void CopyFromFramebuffer(int level, int width, int height) =>
        ((delegate* unmanaged<int, int, int, int, int, int, int, int, void>)Find("glCopyTexSubImage2D"))(
            Texture2D,
            level,
            0,
            0,
            0,
            0,
            width,
            height
        );

    /// <summary>How the bound texture is read.</summary>
    public static void Sample(int magnify, int minify, int levels = 1, float bias = 0)
    {
        ReadOnlySpan<(int, float)> settings =
        [
            (Magnify, magnify),
            (Minify, minify),
            (WrapAcross, Clamp),
            (WrapDown, Clamp),
            (LastLevel, levels - 1),
            (LevelBias, bias),
        ];
        foreach ((int name, float value) in settings)
            ((delegate* unmanaged<int, int, float, void>)TexParameter)(Texture2D, name, value);
    }

    /// <summary>The factors for what is drawn and for what lies there.</summary>
    public static void Blend(int drawn, int below)
    {
        ((delegate* unmanaged<int, void>)(drawn == One && below == Zero ? Disable : Enable))(Blending);
        ((delegate* unmanaged<int, int, void>)BlendFunc)(drawn, below);
    }

    /// <summary>No more shaders will be made: the driver may forget what it needed for that. It need not know this call.</summary>
    public static void LeaveShaders()
    {
        if (NativeLibrary.TryGetExport(Library, "glReleaseShaderCompiler", out nint release))
            ((delegate* unmanaged<void>)release)();
    }

    /// <summary>Waits until all that was asked for is drawn.</summary>
    public static void Finish() => ((delegate* unmanaged<void>)Find("glFinish"))();

    private static nint Find(string name) => NativeLibrary.GetExport(Library, name);
}
