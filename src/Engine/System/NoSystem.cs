using System.Collections.Concurrent;
using Vandrel;
using Vandrel.Identifier;

namespace Marivos.Engine;

/// <summary>Nothing around the game, and the same on every machine. A test sets the answers and reads what was asked.</summary>
public sealed class NoSystem : ISystemServices
{
    private readonly ScratchFolder _scratch = new();

    public string Channel => "none";
    public string? DataFolder => null;
    public string TransferFolder => Path.Combine(_scratch.Path, "data");
    public string BackupFolder => Path.Combine(_scratch.Path, "Marivos");
    public int Processors { get; init; } = 8;
    public int? ProcessorMegahertz { get; init; }
    public bool NetworkAvailable { get; set; } = true;
    public bool HasVibrator { get; set; }
    public ShareRectI CutOuts { get; set; }
    public string Clipboard { get; set; } = "";
    public IReadOnlyList<Locale> Locales { get; init; } = [];
    public INotifications Notifications { get; init; } = new DummyNotifications();
    public bool QuitAsked { get; set; }

    /// <summary>On: a backup travels beside the game, as on a real machine, and not within one of its frames.</summary>
    public bool HasWorker { get; init; }

    /// <summary>Off: services that hang.</summary>
    public bool Launches { get; init; } = true;

    public Dictionary<string, string> OnlineParams { get; } = [];
    public List<string> OpenedAddresses { get; } = [];
    public List<int[]> Vibrations { get; } = [];
    public ConcurrentQueue<string> Exceptions { get; } = [];

    /// <summary>Kept only if a test gives it a list.</summary>
    public List<string>? Events { get; set; }

    public void Launch(Action complete)
    {
        if (Launches)
            complete();
    }

    public void Vibrate(params ReadOnlySpan<int> pattern)
    {
        if (HasVibrator)
            Vibrations.Add([.. pattern]);
    }

    public void OpenAddress(string address) => OpenedAddresses.Add(address);

    public Identifier RequestIdentifier() => new(IdentifierType.Guid, Guid.Empty.ToString("N"), Guid.Empty.ToString());

    public string GetOnlineParam(string key) => OnlineParams.GetValueOrDefault(key, "");

    public void RecordEvent(string line) => Events?.Add(line);

    public void ReportException(string message) => Exceptions.Enqueue(message);
}
