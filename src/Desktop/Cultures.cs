using System.Runtime.InteropServices;

namespace Marivos.Desktop;

/// <summary>On Linux the runtime knows each country's way with numbers from libicu, and without that library it ends the program.</summary>
internal static class Cultures
{
    private const int OldestEdition = 60;
    private const int NewestEdition = 100;

    /// <summary>Before anything is formatted or compared. The language is read from the environment, and stays right.</summary>
    public static void DoWithoutIfMissing()
    {
        if (OperatingSystem.IsLinux() && !AreInstalled())
            AppContext.SetSwitch("System.Globalization.Invariant", true);
    }

    private static bool AreInstalled()
    {
        for (int edition = NewestEdition; edition >= OldestEdition; edition--)
            if (NativeLibrary.TryLoad($"libicuuc.so.{edition}", out _) && NativeLibrary.TryLoad($"libicui18n.so.{edition}", out _))
                return true;
        return false;
    }
}
