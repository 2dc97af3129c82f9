using System.Globalization;
using System.Runtime.CompilerServices;

namespace Marivos;

// Readers of texts, and places for a breakpoint.
public static partial class Utils
{
    public const string LOG_LEVEL_DEBUG_G = "<color=#35B164>{0}</color>";
    public const string LOG_LEVEL_DEBUG_O = "<color=#FF8247>{0}</color>";

    public static DateTime StringToDateTime(string text) => text.ToDateTime();

    public static DateTime ToShortDate(DateTime dt) => dt.Date;

    /// <summary>From "FF3A3A" or "#FF3A3A".</summary>
    public static Colour GetColor(string text) =>
        Colour.Of(int.Parse(text.AsSpan(text.Contains('#') ? 1 : 0), NumberStyles.HexNumber, CultureInfo.InvariantCulture));

    public static bool IsChinese() =>
        I18n.Instance.CurrentLanguage is SystemLanguage.Chinese or SystemLanguage.ChineseSimplified or SystemLanguage.ChineseTraditional;

    /// <summary>Without the invisible marks that stores put into a price.</summary>
    public static string LocalizedPriceStringFixed(string price) =>
        string.Concat(price.Where(letter => !char.IsControl(letter) && letter is not ('\u200E' or '\u200F')));

    /// <summary>A text file that lies beside the program.</summary>
    public static string StandaloneReadFile(string path) => File.ReadAllText(Path.Join(AppContext.BaseDirectory, path)).Trim();

    /// <summary>Lets a load be awaited.</summary>
    public static TaskAwaiter GetAwaiter(this LoadHandle operation) =>
        (operation.IsDone ? Task.CompletedTask : LifetimeScope.Running.Get<MainThread>().Until(() => operation.IsDone)).GetAwaiter();

    // Places for a breakpoint; they write nothing.
    public static void LogG(params ReadOnlySpan<object?> _) { }

    public static void LogO(params ReadOnlySpan<object?> _) { }
}
