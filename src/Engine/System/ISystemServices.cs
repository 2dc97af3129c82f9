using Vandrel;
using Vandrel.Identifier;

namespace Marivos.Engine;

/// <summary>All that the game asks of the system around it. A request with a callback calls it exactly once.</summary>
public interface ISystemServices
{
    /// <summary>Where this copy of the game came from.</summary>
    string Channel { get; }

    /// <summary>Where the saved game lies; none if nothing is kept.</summary>
    string? DataFolder { get; }

    /// <summary>Where a backup rests on its way in or out.</summary>
    string TransferFolder { get; }

    /// <summary>What the player is offered as the place of the backup.</summary>
    string BackupFolder { get; }

    int Processors { get; }

    /// <summary>The highest frequency of the fastest core; none where the system does not tell it.</summary>
    int? ProcessorMegahertz { get; }

    bool NetworkAvailable { get; }
    bool HasVibrator { get; }

    /// <summary>Pixels at each edge of the screen in which nothing important may lie.</summary>
    ShareRectI CutOuts { get; }

    string Clipboard { get; set; }

    /// <summary>The languages of the system, the best liked first.</summary>
    IReadOnlyList<Locale> Locales { get; }
    INotifications Notifications { get; }

    /// <summary>The game wants to end; whoever steps it should stop.</summary>
    bool QuitAsked { get; set; }

    /// <summary>Calls back when the services are ready.</summary>
    void Launch(Action complete);

    /// <summary>Shows a page of the web outside the game.</summary>
    void OpenAddress(string address);

    /// <summary>Milliseconds of pause and of vibration in turn.</summary>
    void Vibrate(params ReadOnlySpan<int> pattern);

    Identifier RequestIdentifier();

    /// <summary>Empty if there is none.</summary>
    string GetOnlineParam(string key);

    /// <summary>One line for the log of events, if the player keeps one.</summary>
    void RecordEvent(string line);

    /// <summary>From any thread.</summary>
    void ReportException(string message);
}

public interface INotifications
{
    void RequestAuthorization(Action<bool> callback);

    void ScheduleLocalNotification(
        string body,
        long expectShowAfterSeconds,
        string tag,
        string title,
        bool cancelPrevious,
        bool canShowInForeground
    );

    void SetIsPaidUser();
    void Cancel(string tag);
    void CancelAll();
    bool IsNotificationEnabled();
    void OpenNotificationSettings();
}

/// <summary>Accepts every reminder and shows none: a game that has ended has no business on a desktop.</summary>
public class DummyNotifications : INotifications
{
    public void RequestAuthorization(Action<bool> callback) => callback(true);

    public virtual void ScheduleLocalNotification(
        string body,
        long expectShowAfterSeconds,
        string tag,
        string title,
        bool cancelPrevious,
        bool canShowInForeground
    ) { }

    public void SetIsPaidUser() { }

    public void Cancel(string tag) { }

    public void CancelAll() { }

    public bool IsNotificationEnabled() => true;

    public void OpenNotificationSettings() { }
}
