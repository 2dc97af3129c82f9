using System.Globalization;
using System.Runtime.InteropServices;

namespace Marivos.Desktop;

/// <summary>Every screen writes its numbers as this computer does.</summary>
internal static class Cultures
{
    private const int OldestEdition = 60;
    private const int NewestEdition = 100;

    /// <summary>
    /// Before anything is formatted or compared, and before the terminal is asked for. On Linux the runtime learns each country's way from
    /// libicu, and without that library it ends the program. The language is read from the environment, and stays right.
    /// </summary>
    public static void DoWithoutIfMissing()
    {
        if (OperatingSystem.IsLinux() && !AreInstalled())
            AppContext.SetSwitch("System.Globalization.Invariant", true);
    }

    /// <summary>All our digits are Western, and an Arabic decimal sign would be lost among them.</summary>
    public static void WriteAPointOrAComma()
    {
        if (CultureInfo.CurrentCulture.NumberFormat.NumberDecimalSeparator is "." or ",")
            return;
        var culture = (CultureInfo)CultureInfo.CurrentCulture.Clone();
        culture.NumberFormat.NumberDecimalSeparator = ".";
        CultureInfo.CurrentCulture = culture;
        CultureInfo.DefaultThreadCurrentCulture = culture;
    }

    private static bool AreInstalled()
    {
        for (int edition = NewestEdition; edition >= OldestEdition; edition--)
            if (NativeLibrary.TryLoad($"libicuuc.so.{edition}", out _) && NativeLibrary.TryLoad($"libicui18n.so.{edition}", out _))
                return true;
        return false;
    }
}
