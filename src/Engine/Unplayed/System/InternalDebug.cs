using EngineLog = Marivos.Engine.Log;

namespace Vandrel.Internal;

/// <summary>The lines of the system services in the log.</summary>
public static class InternalDebug
{
    private const string Title = "OstrelAgent-> ";

    public static void Log(object? message) => EngineLog.Info(Title + message);

    public static void Warn(object? message) => EngineLog.Warning(Title + message);

    public static void Error(object? message) => EngineLog.Error(Title + message);
}
