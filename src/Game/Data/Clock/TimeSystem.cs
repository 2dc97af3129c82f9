namespace Marivos;

/// <summary>The only "now" that a rule may ask for: that of the game which runs on this thread.</summary>
public static class TimeSystem
{
    public enum ActionType
    {
        Online,
        OffLine,
        Cheat,
    }

    public const string LastTickTime_SaveKey = nameof(LastTickTime_SaveKey);
    public const string LastLocalTime_SaveKey = nameof(LastLocalTime_SaveKey);
    public const string OnlineTime_Address = "https://www.ntppool.org/";
    public const string OnlineTime_Address2 = "pool.ntp.org";

    public static readonly DateTime MinTime = DateTime.UnixEpoch;

    public static bool EnableLog
    {
        get => Time.EnableLog;
        set => Time.EnableLog = value;
    }

    /// <summary>Every reading asks the network again, until it has answered.</summary>
    public static bool NeedRecheckNetTime
    {
        get => Time.NeedRecheckNetTime;
        set => Time.NeedRecheckNetTime = value;
    }

    /// <summary>Since the machine was switched on, sleep included.</summary>
    public static long TickCountMs => Time.TickCountMs;
    public static long TickCount => TickCountMs / 1000;

    /// <summary>For whatever lasts a while: keep this, and ask <see cref="Since"/> or <see cref="Until"/>.</summary>
    public static Instant Now => new(TimeZoneInfo.ConvertTime(new DateTimeOffset(GetTime()), Time.Zone));

    private static TrustedTime Time => TrustedTime.I;

    public static void Init(bool useNetTime) => Time.Begin(useNetTime);

    /// <summary>For the calendar only: which day it is. It jumps with the time zone.</summary>
    public static DateTime GetLoacalTime() => Now.Time.DateTime;

    /// <summary>Never negative: a start in the future, which a wrong clock has left, is moved to now.</summary>
    public static TimeSpan Since(ref Instant start)
    {
        Instant now = Now;
        if (start > now)
            start = now;
        return now - start;
    }

    /// <summary>Zero once it is reached, and never more than the whole wait: an end beyond that is brought forward.</summary>
    public static TimeSpan Until(ref Instant end, double wholeSeconds)
    {
        Instant now = Now;
        Instant latest = now.AddSeconds(wholeSeconds);
        if (end > latest)
            end = latest;
        return end > now ? end - now : TimeSpan.Zero;
    }

    /// <summary>
    /// Midnights since that day. Fewer than none if a wrong clock has left it ahead: then whoever asks saves today in its place, or each
    /// start would begin to count anew.
    /// </summary>
    public static int? DaysSince(DateTimeEx? day) => (GetLoacalTime().Date - day?.DateTime.Date)?.Days;

    /// <summary>Universal time.</summary>
    public static DateTime GetTime() => Time.Read();

    public static long GetTimeTick(DateTime time) => (long)Math.Round((time - MinTime).TotalSeconds);

    public static void OnApplicationQuit() => Time.Leave();

    public static void Regist(Action? online, Action? offline, Action? cheat) => Time.Hooks = (online, offline, cheat);

    public static void DeregistAll() => Time.Hooks = default;

    /// <summary>Believes the machine's clock, whatever it says.</summary>
    public static void ForbidCheck(bool forbid) => Time.Unchecked = forbid;
}
