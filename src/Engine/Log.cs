namespace Marivos.Engine;

public enum Severity
{
    Info,
    Warning,
    Error,
}

public readonly record struct LogLine(Severity Severity, string Text, string Stack = "")
{
    public override string ToString() => Stack == "" ? Text : $"{Text}\n{Stack}";
}

/// <summary>
/// What one game has to say. Anybody may write without asking for it: a line goes to the game that runs on this thread or
/// that started this piece of background work. A robot's run fails on an error.
/// </summary>
public sealed class Log
{
    private const int MostErrorsKept = 200;

    private static readonly AsyncLocal<Log?> Listening = new();

    private readonly List<LogLine> _errors = [];

    /// <summary>Every line, on the thread that wrote it.</summary>
    public event Action<LogLine>? Written;

    public static void Info(string text) => Write(new LogLine(Severity.Info, text));

    public static void Warning(string text) => Write(new LogLine(Severity.Warning, text));

    public static void Error(string text) => Write(new LogLine(Severity.Error, text));

    public static void Error(Exception fault) => Error(fault.GetType().Name, fault);

    public static void Error(string text, Exception fault) => Write(new LogLine(Severity.Error, $"{text}: {fault.Message}", $"{fault}"));

    /// <summary>From now on this one hears what is written on this thread.</summary>
    public void Listen()
    {
        if (Listening.Value != this)
            Listening.Value = this;
    }

    /// <summary>The errors since the last call.</summary>
    public LogLine[] TakeErrors()
    {
        lock (_errors)
        {
            LogLine[] taken = [.. _errors];
            _errors.Clear();
            return taken;
        }
    }

    private static void Write(LogLine line)
    {
        if (Listening.Value is { } log)
            log.Keep(line);
        else if (line.Severity != Severity.Info)
            Console.Error.WriteLine(line);
    }

    private void Keep(LogLine line)
    {
        lock (_errors)
            if (line.Severity == Severity.Error && _errors.Count < MostErrorsKept)
                _errors.Add(line);
        Written?.Invoke(line);
    }
}
