/*
 * Schedules reminders for an absent player and remembers in the save for which morning the one
 * about sponsor breaks was last set. The reminder methods settle on a delay in seconds and pass it
 * through Remind, which looks up the text, to ScheduleLocalNotification, which drops what has no
 * delay or no text. OnInit must have loaded _notiSaveData before AdCountResetNoti or SaveNoti
 * runs.
 */
namespace Marivos;

/// <summary>
/// The name of a member, not its number, is handed on as the notification's tag, so renaming one
/// changes the tag.
/// </summary>
public enum NotificationTag
{
    dailyMission,
    offlineRevenue,
    adCount,
    portRevenue,
    fuel,
    oneDay,
}

public sealed class NotificationSaveData(DateTime dt)
{
    public DateTimeEx PowerDT = dt;
    public DateTimeEx RecallDT = dt;
    public DateTimeEx ResearchPortDT = dt;

    /// <summary>The morning for which the reminder of fresh sponsor breaks was last set.</summary>
    public DateTimeEx AdCountDT = dt;
}

/// <summary>Reminders for a player who is away. A new one replaces the last of its kind.</summary>
public sealed class NotificationManager : AbstractExecutor
{
    public const string NotificationSaveDataPath = "NotificationSaveData";

    private const string Title = "Marivos";
    /// <summary>
    /// In seconds, which makes 4 hours.
    /// </summary>
    private const int UntilTakingsPileUp = 14_400;
    private const int HourOfFreshBreaks = 7;

    /// <summary>A restored game puts its own in this place.</summary>
    public NotificationSaveData _notiSaveData { get; set; } = null!;

    private StorageSystem Storage => field ??= Get<StorageSystem>();

    /// <summary>
    /// Does nothing, without an error, if the delay is zero or less, the text is missing or
    /// notifications are off, so callers need not check.
    /// </summary>
    public void ScheduleLocalNotification(NotificationTag tag, string? content, long afterSeconds)
    {
        var notifications = Get<Notifications>();
        if (afterSeconds > 0 && !string.IsNullOrEmpty(content) && notifications.IsNotificationEnabled())
            notifications.ScheduleLocalNotification(
                content,
                afterSeconds,
                $"{tag}",
                Title,
                cancelPrevious: true,
                canShowInForeground: false
            );
    }

    public void SetNoti()
    {
        DailyMissionNoti();
        OfflineRevenueNoti();
    }

    public void DailyMissionNoti()
    {
        // The delay runs to the next midnight: at 21:30 it is 9,000 seconds. The cast drops
        // fractions, so within the last second of a day it is 0 and nothing is set.
        DateTime now = TimeSystem.GetLoacalTime();
        Remind(NotificationTag.dailyMission, "Main_des_task_tips", (long)(now.Date.AddDays(1) - now).TotalSeconds);
    }

    /// <summary>Only if somebody aboard earns anything while the player is away.</summary>
    public void OfflineRevenueNoti()
    {
        var save = Get<MarivosSaveModel>();
        // A visitor whose info or configuration is null counts as earning nothing.
        if (save.CanCaluOfflineTime && save.VisitorIdSaveData.AllIds.Select(save.LoadVisitorInfo).Any(Earns))
            Remind(NotificationTag.offlineRevenue, "Main_des_offline_tips", UntilTakingsPileUp);

        bool Earns(VisitorInfo? guest) =>
            guest != null && Get<AssetsManager>().GetVisitorConfig(guest.RoleType) is { AdditionalBenefits: not 0 };
    }

    /// <summary>Once a day, even if reminders are off.</summary>
    public void AdCountResetNoti()
    {
        DateTime now = TimeSystem.GetLoacalTime();
        // Tomorrow's morning even if today's is still to come: at 06:00 the target is 25 hours, or
        // 90,000 seconds, away.
        DateTime target = now.Date.AddDays(1).AddHours(HourOfFreshBreaks);
        // The target is the same all day, so the saved date stops later calls. It is saved whether
        // or not Remind could schedule anything.
        if (target == _notiSaveData.AdCountDT.DateTime)
            return;
        Remind(NotificationTag.adCount, "Main_des_advertisement_tips", (long)(target - now).TotalSeconds);
        _notiSaveData.AdCountDT = target;
        SaveNoti();
    }

    public void PortRevenueNoti(int afterSeconds) => Remind(NotificationTag.portRevenue, "Main_des_port_tips", afterSeconds);

    public void FuelMaxNoti(int afterSeconds) => Remind(NotificationTag.fuel, "Main_des_fuel_tips", afterSeconds);

    public void OneDayNoti(int afterSeconds) => Remind(NotificationTag.oneDay, "Main_des_hangup_tips", afterSeconds);

    public void SaveNoti() => Storage.SaveData(NotificationSaveDataPath, _notiSaveData);

    /// <summary>Only a machine that takes pushed messages has a token; a desktop has none.</summary>
    public void SetupAdjustPushToken()
    {
        // The pattern needs at least one character, so neither null nor an empty token is passed
        // on.
        if (Get<FirebaseCore>().RequestFirebaseMessageToken() is [_, ..] token)
            Get<Calvex>().SetPushToken(token);
    }

    protected override void OnInit()
    {
        // Without a save the dates start at DateTime.MinValue, which no target equals, so the
        // first AdCountResetNoti goes through.
        _notiSaveData = Storage.ReadData<NotificationSaveData>(NotificationSaveDataPath) ?? new NotificationSaveData(DateTime.MinValue);
        SetupAdjustPushToken();
    }

    private void Remind(NotificationTag tag, string textId, long afterSeconds) =>
        ScheduleLocalNotification(tag, I18n.GetTextOrNull(textId), afterSeconds);
}
