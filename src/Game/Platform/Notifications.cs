namespace Marivos;

/// <summary>Hands reminders to the system, and its answers to the main thread.</summary>
public sealed class Notifications : Manager<Notifications>, INotifications
{
    public static Notifications Instance => I;

    private INotifications Platform => field ??= Get<ISystemServices>().Notifications;

    /// <summary>Whenever and wherever the system answers, the callback hears it in a later frame.</summary>
    public void RequestAuthorization(Action<bool> callback)
    {
        MainThread mainThread = Get<MainThread>();
        Platform.RequestAuthorization(granted => mainThread.Post(_ => callback(granted), null));
    }

    public void ScheduleLocalNotification(
        string body,
        long expectShowAfterSeconds,
        string tag,
        string title,
        bool cancelPrevious,
        bool canShowInForeground
    ) => Platform.ScheduleLocalNotification(body, expectShowAfterSeconds, tag, title, cancelPrevious, canShowInForeground);

    public void SetIsPaidUser() => Platform.SetIsPaidUser();

    public void Cancel(string tag) => Platform.Cancel(tag);

    public void CancelAll() => Platform.CancelAll();

    public bool IsNotificationEnabled() => Platform.IsNotificationEnabled();

    public void OpenNotificationSettings() => Platform.OpenNotificationSettings();
}
