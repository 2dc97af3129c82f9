using System.Globalization;

namespace Marivos;

/// <summary>
/// Keeps a record point: a reading of the boot clock, which nobody can set, and the time that was trusted then. A wall clock that
/// has gone another way since is corrected. Once the network has told the time, only the boot clock counts.
/// </summary>
internal sealed class TrustedTime : Manager<TrustedTime>
{
    public const string BootKey = "LastBootId_SaveKey";

    private const long MostDrift = 59;
    private const long LongestGap = 900;

    private long _lastTick;
    private long _lastTime;
    private DateTime? _networkTime;

    public bool EnableLog { get; set; }
    public bool NeedRecheckNetTime { get; set; }
    public bool Unchecked { get; set; }
    public (Action? Online, Action? OffLine, Action? Cheat) Hooks { get; set; }

    public long TickCountMs
    {
        get
        {
            ShowDebug("直接调用 安卓端 开机时间 (asks the system how long it has been up)");
            return (long)Clock.SinceBoot.TotalMilliseconds;
        }
    }

    public TimeZoneInfo Zone => Clock.Zone;

    private long TickCount => TickCountMs / 1000;
    private DateTime WallTime => Clock.WallTime;
    private Clock Clock => field ??= Get<Clock>();
    private Func<string> LastTimeText => field ??= () => _lastTime.ToString(CultureInfo.InvariantCulture);
    private Func<string> LastTickText => field ??= () => _lastTick.ToString(CultureInfo.InvariantCulture);
    private Store Store => field ??= Get<Store>();
    private NetworkTime Network => field ??= new NetworkTime(Get<ITimeServers>(), SetOnlineTime, ShowDebug);

    public override void Init()
    {
        _lastTick = GetSavedTime(TimeSystem.LastTickTime_SaveKey);
        _lastTime = GetSavedTime(TimeSystem.LastLocalTime_SaveKey);
        bool damaged = _lastTick < 1 || _lastTime < 1 || _lastTime > TimeSystem.GetTimeTick(new DateTime(9000, 1, 1));
        // Who plays each morning soon after switching on shows nearly the same boot clock each time: the night would count as cheating.
        bool rebooted = Store.GetString(BootKey) != Clock.BootId;
        if (rebooted)
            Store.SetString(BootKey, Clock.BootId);
        if (damaged || rebooted)
            Record(TickCount, TimeSystem.GetTimeTick(WallTime));
    }

    /// <summary>After a short break a wrong clock is remembered; after a long one it gets the benefit of the doubt.</summary>
    public void Begin(bool useNetTime)
    {
        long tick = TickCount;
        long local = TimeSystem.GetTimeTick(WallTime);
        long gap = tick - _lastTick;
        ShowReadings(tick, local);
        bool renew = true;
        if (gap < LongestGap)
        {
            long drift = Math.Abs(local - _lastTime - gap);
            renew = drift <= MostDrift;
            ShowDebug($"lastTickTimeSpan:{gap},lastLocalTimeSpan={local - _lastTime}");
            if (renew)
                ShowDebug("时间可靠，刷新时间记录点:", drift, "reliable, noted anew");
            else
                ShowDebug("时间不可靠，不刷新时间记录点:", drift, "unreliable, not noted");
        }
        else
            ShowDebug("两次启动距离太久:", gap, "too long since the last start");
        if (renew)
            Record(tick, local);
        if (useNetTime)
            Network.Ask();
    }

    public DateTime Read() =>
        Unchecked ? WallTime
        : _networkTime is { } anchor ? ReadFrom(anchor)
        : ReadWallClock();

    public void Leave()
    {
        ShowDebug("离开游戏保存最后记录的时间 (the game is left: the last time is saved)");
        long time = TimeSystem.GetTimeTick(Read());
        Record(TickCount, time);
        SaveRecordPoint();
    }

    private DateTime ReadFrom(DateTime anchor)
    {
        long tick = TickCount;
        DateTime now = anchor.AddSeconds(tick - _lastTick);
        _networkTime = now;
        ShowDebug("刷新时间记录点 (noted anew)");
        Record(tick, TimeSystem.GetTimeTick(now));
        Hooks.Online?.Invoke();
        return now;
    }

    private DateTime ReadWallClock()
    {
        DateTime now = WallTime;
        long tick = TickCount;
        long local = TimeSystem.GetTimeTick(now);
        ShowReadings(tick, local);
        bool rebooted = tick < _lastTick;
        long drift = rebooted ? 0 : local - _lastTime - (tick - _lastTick);
        if (Math.Abs(drift) > MostDrift)
        {
            ShowDebug("时间不可靠:", drift, "unreliable");
            now = now.AddSeconds(-drift);
            Record(tick, local - drift);
            Hooks.Cheat?.Invoke();
        }
        else
        {
            ShowDebug("时间可靠，刷新时间记录点:", drift, "reliable, noted anew");
            Record(tick, local);
            Hooks.OffLine?.Invoke();
        }
        if (NeedRecheckNetTime)
            Network.Ask();
        return now;
    }

    private void SetOnlineTime(DateTime time)
    {
        _networkTime = time;
        ShowDebug($"获取到在线时间:{time} (the time from the network)");
        Record(TickCount, TimeSystem.GetTimeTick(time));
    }

    /// <summary>Most readings fall into the same second as the last one and cost nothing.</summary>
    private void Record(long tick, long time)
    {
        if ((tick, time) == (_lastTick, _lastTime))
            return;
        _lastTick = tick;
        _lastTime = time;
        SaveRecordPoint();
    }

    private void SaveRecordPoint()
    {
        Store.Promise(TimeSystem.LastLocalTime_SaveKey, LastTimeText);
        Store.Promise(TimeSystem.LastTickTime_SaveKey, LastTickText);
    }

    private long GetSavedTime(string key) => long.TryParse(Store.GetString(key), CultureInfo.InvariantCulture, out long value) ? value : 0;

    private void ShowReadings(long tick, long local)
    {
        if (EnableLog)
            ShowDebug($"tickTime={tick},lastTickTime={_lastTick},localTime={local},lastLocalTime={_lastTime}");
    }

    private void ShowDebug(string text, long seconds, string meaning)
    {
        if (EnableLog)
            ShowDebug($"{text}{seconds} ({meaning})");
    }

    private void ShowDebug(string text)
    {
        if (EnableLog)
            Log.Info($"TCD:{text}");
    }
}
