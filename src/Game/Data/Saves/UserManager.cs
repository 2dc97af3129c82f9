namespace Marivos;

/// <summary>Since when and how long somebody has played, and how long they were away.</summary>
public sealed partial class UserManager : AbstractExecutor, IUpdate
{
    public const string UserDataPath = nameof(UserDataPath);
    public const string GameTimerKey = nameof(GameTimerKey);
    public const int OfflineMinutesMin = 5;
    public const float TarSaveTime = 2;
    public const float AllDataSaveTime = 30;

    private const double LongestAbsence = 999 * 3600;
    private const string FirstAvatar = "Personal_000004";

    private static readonly TimeSpan LongestHitch = TimeSpan.FromMinutes(1);

    private bool _absenceCounted;
    private DateTime _lastSeen;
    private float _saveDataTimer;
    private float _allDataSaveTimer;

    // In single precision a frame would no longer count after some days of play.
    private double _gameTimer;

    public static string RunningVersion { get; } = typeof(UserManager).Assembly.GetName().Version!.ToString(3);

    /// <summary>
    /// The machine has slept with the game open. The time away is counted by then; the argument says if it was an absence.
    /// </summary>
    public event Action<bool>? WokeUp;

    public UserData UserData { get; set; } = null!;
    public int OfflineMinutes { get; set; }
    public float OfflineSeconds { get; set; }

    /// <summary>How many have been counted since the game was started.</summary>
    public int Absences { get; private set; }

    /// <summary>The table names channels, and the ship is far enough along to be told of them.</summary>
    public bool HasSocialMedia => Assets.SocialMediaConfigDic.Count > 0 && Save.GetLv() >= Assets.GlobalSettings.SocialMediaLv;

    private Func<string> Json => field ??= () => JsonUtils.ToJson(UserData);
    private Clock Clock => field ??= Get<Clock>();
    private StorageSystem Storage => field ??= Get<StorageSystem>();
    private RemoteGameSavingManager Remote => field ??= Get<RemoteGameSavingManager>();
    private Store Store => field ??= Get<Store>();
    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();

    protected override void OnInit()
    {
        UserData = Storage.ReadData<UserData>(UserDataPath) ?? new UserData(RunningVersion);
        UserData.SetDTMark();
        if (UserData.ExitGameDate.IsNone)
            UserData.ExitGameDate = TimeSystem.Now;
        if (!Utils.IsVersion(UserData.FirstVersion))
            UserData.FirstVersion = RunningVersion;
        if (!Utils.IsVersion(UserData.Version) || Utils.CompareVersion(UserData.Version, RunningVersion) < 0)
            UserData.Version = RunningVersion;
        if (string.IsNullOrEmpty(UserData.PersonalID))
            UserData.PersonalID = FirstAvatar;
        _gameTimer = Store.GetFloat(GameTimerKey);
        if (UserData.LastPlayed.IsNone)
            UserData.LastPlayed = UserData.ExitGameDate;
        SaveData();
    }

    public void Update(float deltaTime)
    {
        if (!_absenceCounted || !MarivosManager.I.LoadReady) // until then the date of the last session must stand
            return;
        NoticeSleep();
        if (Remote.InLogout)
            return;
        _gameTimer += deltaTime;
        _saveDataTimer += deltaTime;
        if (_saveDataTimer >= TarSaveTime)
        {
            if (!Get<SettingPanelExecutor>().IsShowing) // who only signs in to bring back another ship doesn't play this one
                CountPlay(_saveDataTimer);
            _saveDataTimer = 0;
            SaveGameTimer();
            SetExitGameDate();
        }
        _allDataSaveTimer += deltaTime;
        if (_allDataSaveTimer >= AllDataSaveTime)
        {
            _allDataSaveTimer = 0;
            Store.Flush();
        }
    }

    /// <summary>When the scene is built, and whenever the player comes back. Each absence counts once.</summary>
    public void CaluOfflineTime(bool isFirst)
    {
        _absenceCounted = true;
        _lastSeen = Clock.WallTime;
        if (!Save.CanCaluOfflineTime)
            return;
        double away = TimeSystem.Since(ref UserData.ExitGameDate).TotalSeconds;
        if (away <= OfflineMinutesMin * 60)
            return;
        OfflineSeconds = (float)Math.Min(away, LongestAbsence);
        OfflineMinutes = (int)(OfflineSeconds / 60);
        Absences++;
        Get<SailingManager>().HandleSailingOfflineData(isFirst);
        SetExitGameDate();
    }

    public void SaveData() => Storage.SaveData(UserDataPath, UserData);

    public void SaveGameTimer() => Store.SetFloat(GameTimerKey, (float)_gameTimer);

    public long GameTimeForMinute() => (long)(_gameTimer / 60);

    public bool FirstVersionLowThan(string version) => Utils.CompareVersion(UserData.FirstVersion, version) < 0;

    public void SetExitGameDate()
    {
        UserData.ExitGameDate = TimeSystem.Now;
        Storage.PromiseData(UserDataPath, Json);
    }

    /// <summary>Whoever saves this ship ashore has chosen her: she is as new as her copy.</summary>
    public void CountAsPlayed()
    {
        UserData.LastPlayed = TimeSystem.Now;
        UserData.PlayedSince = 0;
    }

    public void SetPersonalID(string personalID)
    {
        UserData.PersonalID = personalID;
        SaveData();
    }

    public void SetShopPayDiamond(int n)
    {
        UserData.ShopPayDiamond = UserData.ShopPayDiamond.Plus(n);
        SaveData();
    }

    public void SetGiveDiamond(int n)
    {
        UserData.GiveDiamond = UserData.GiveDiamond.Plus(n);
        SaveData();
    }

    public void RegainDiamond()
    {
        Save.AddDiamond(UserData.GiveDiamond, AddPropertyType.compensate);
        UserData.GiveDiamond = 0;
        SaveData();
    }

    public bool IsSocialMediaCompleted(SocialMediaType t) => UserData.GetRewardMediaTypes.Contains(t);

    public bool IsShowSocialMediaGet(SocialMediaType t) =>
        !IsSocialMediaCompleted(t) && Assets.SocialMediaConfigDic.GetValueOrDefault(t) is { Diamond: > 0 };

    public bool IsSocialMediaAllCompleted() => !Assets.SocialMediaConfigDic.Keys.Any(IsShowSocialMediaGet);

    public void AddSocialMediaCompleted(SocialMediaType t)
    {
        UserData.GetRewardMediaTypes.Add(t);
        SaveData();
    }

    public void SetShowRate()
    {
        UserData.IsShowRate = true;
        SaveData();
    }

    public void SetCompleteRate()
    {
        UserData.CompleteRate = true;
        SaveData();
    }

    /// <summary>This record outlives a new beginning: it knows what the player is owed.</summary>
    public void ClearAllData() { }

    /// <summary>
    /// After a break only five minutes make a ship as new as today, in however many sittings: one that has lain here for weeks, and was
    /// only started to bring back another, must not pass for the newer of the two.
    /// </summary>
    private void CountPlay(float seconds)
    {
        UserData.PlayedSince += seconds;
        bool hadBreak = TimeSystem.Since(ref UserData.LastPlayed).TotalMinutes > OfflineMinutesMin;
        if (!hadBreak || UserData.PlayedSince >= OfflineMinutesMin * 60)
            CountAsPlayed();
    }

    // A machine that wakes tells nobody. It must be noticed in this very frame, before the exit date or the oil's clock moves on.
    private void NoticeSleep()
    {
        DateTime before = _lastSeen;
        _lastSeen = Clock.WallTime;
        if (_lastSeen - before <= LongestHitch)
            return;
        int counted = Absences;
        CaluOfflineTime(isFirst: false);
        Get<StaminaManager>().CaluOfflineStamina();
        WokeUp?.Invoke(Absences > counted);
    }
}
