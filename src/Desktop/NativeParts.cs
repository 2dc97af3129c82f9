using System.Runtime.InteropServices;
using HarfBuzzSharp;
using Raylib_cs;
using SkiaSharp;

namespace Marivos.Desktop;

/// <summary>
/// The libraries that lie beside the program. They are missing when it is started from within its archive, where Windows unpacks nothing
/// else, or when a virus scanner has taken one away.
/// </summary>
internal static class NativeParts
{
    private static readonly (string Name, Type User)[] All =
    [
        ("raylib", typeof(Raylib)),
        ("libSkiaSharp", typeof(SKData)),
        ("libHarfBuzzSharp", typeof(Blob)),
    ];

    /// <exception cref="StartupError">One can't be loaded.</exception>
    public static void Check()
    {
        if (!OperatingSystem.IsWindows())
            return; // an archive is unpacked as a whole there, and loading them one by one would hold up the start
        foreach ((string name, Type user) in All)
            if (!NativeLibrary.TryLoad(name, user.Assembly, null, out _))
                throw new StartupError(Missing(name));
    }

    public static string Missing(string name) =>
        $"A part of the game is missing: {name}. Unpack its whole folder, and start Marivos from there.";
}
