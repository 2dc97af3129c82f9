/*
 * Puts one shared title before each message and passes it to the engine's log at the matching
 * level.
 */
using EngineLog = Marivos.Engine.Log;

namespace Pelorn;

/// <summary>The framework's own lines in the log.</summary>
public static class PLog
{
    public const string Title = "[PLog] ";

    public static void Log(object? info) => EngineLog.Info(Title + info);

    public static void Warning(object? info) => EngineLog.Warning(Title + info);

    public static void Error(object? info) => EngineLog.Error(Title + info);

    /// <summary>
    /// The text is formatted before the title is added. A literal brace in the format must be
    /// doubled, or string.Format throws.
    /// </summary>
    public static void LogFormat(string format, params object?[] args) => Log(string.Format(format, args));

    public static void WarningFormat(string format, params object?[] args) => Warning(string.Format(format, args));

    public static void ErrorFormat(string format, params object?[] args) => Error(string.Format(format, args));
}
