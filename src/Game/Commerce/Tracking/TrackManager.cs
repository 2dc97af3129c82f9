/*
 * Sends reports of what the player does, and holds the state that they need between sessions.
 * OnInit reads TrackSaveData and starts listening to the saved game; from then on gains arrive in
 * ResGet and changes of balance in PropertyChanged. Frequent coin gains are summed in
 * CoinDataCache, and Update calls UploadCacheData about once a minute to count time and empty that
 * sum when its interval is over. Reports pass through TrackEvent, which adds the level, device and
 * account. Nothing may be reported before OnInit has set TrackSaveData and the save function.
 */
using System.Globalization;

namespace Marivos;

/// <summary>
/// Written as JSON under TrackSaveDataPath. The field names are part of that format, so a renamed
/// field loses its stored value.
/// </summary>
public sealed class TrackSaveData
{
    /// <summary>
    /// Raised by Count and compared with milestone tiers. Setting one back would let its tiers be
    /// reached again.
    /// </summary>
    public int BuildingLvUpCount;
    public int EmployeeLvUpCount;
    public int SpecialEventCount;
    public int AssuresCount;
    public int SettlementCount;

    /// <summary>Small gains by their source, summed until they are reported.</summary>
    public Dictionary<string, int> CoinDataCache = [];
    /// <summary>
    /// The interval now running, in seconds, and the time already counted towards it. Both are
    /// saved, so a restart doesn't begin the interval anew.
    /// </summary>
    public int CacheDataCD = TrackManager.CacheDataCD1;
    public int CacheDataCDTimer;
}

/// <summary>Tells what the player does, to a file on this machine and only if that is switched on. No rule depends on it.</summary>
public sealed partial class TrackManager : AbstractExecutor, IUpdate
{
    public const string TrackSaveDataPath = nameof(TrackSaveDataPath);
    /// <summary>
    /// Seconds, as are the two intervals below. UploadCacheData adds this value on each call, so it
    /// must match the wait in Update.
    /// </summary>
    public const int CacheDataCheckTime = 60;
    public const int CacheDataCD1 = 600;
    public const int CacheDataCD2 = 300;

    private const string MarivosLevelUpTrackKey = nameof(MarivosLevelUpTrackKey);

    /// <summary>
    /// One dictionary serves all reports and is cleared at the start of each, so its contents last
    /// only until the next report.
    /// </summary>
    private readonly Dictionary<string, object?> _trackEventDic = [];
    private Func<string> _json = null!;
    /// <summary>
    /// The last account id that wasn't empty. After a logout, reports still carry it until another
    /// account appears or the game is restarted.
    /// </summary>
    private string? _lastAccount;
    private BigNum _coin;
    private int _diamond;
    private float _cacheDataCheckTimer;

    public TrackSaveData TrackSaveData { get; private set; } = null!;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private StorageSystem Storage => field ??= Get<StorageSystem>();
    private Store Store => field ??= Get<Store>();
    private Calvex Calvex => field ??= Get<Calvex>();
    private long MinutesPlayed => Get<UserManager>().GameTimeForMinute();

    protected override void OnInit()
    {
        // A first start has no stored data and begins with zero counters and the long interval.
        TrackSaveData = Storage.ReadData<TrackSaveData>(TrackSaveDataPath) ?? new();
        // Turns the data into JSON when it is called, not here, so one function serves all saves
        // and sees the state of that moment.
        _json = () => JsonUtils.ToJson(TrackSaveData);
        SetGameStartTime();
        Get<AdListenerManager>().SetTrackManager(this);
        Save.ListenPropertyChanged(PropertyChanged);
        Save.ListenAddProperty(ResGet);
        SetUserProperty("latest_start_game_times", TimeSystem.GetLoacalTime().ToString("yyyyMMdd", CultureInfo.InvariantCulture));
        // The first channel is set once and the mark stays in Store, while the latest channel is
        // set on each start.
        if (FirstOnThisMachine("first_channel"))
            SetUserProperty("first_channel", Calvex.GetChannel());
        SetUserProperty("latest_channel", Calvex.GetChannel());
    }

    public void Update(float deltaTime)
    {
        // No time is counted while the game is loading.
        if (!MarivosManager.I.LoadReady)
            return;
        LookForVideo(deltaTime);
        _cacheDataCheckTimer += deltaTime;
        // UploadCacheData sets the timer back to zero itself; without that it would run on every
        // frame after the first minute.
        if (_cacheDataCheckTimer >= CacheDataCheckTime)
            UploadCacheData();
    }

    public void SaveData() => Storage.PromiseData(TrackSaveDataPath, _json);

    public void SetUserProperty(string key, object value) => Calvex.SetUserProperty(EventEndPoint.OWN, key, value);

    public void SetABTest(string scheme) => SetUserProperty("abtest", scheme);

    public void SetABTestLocal(string scheme) => SetUserProperty("abtest_local", scheme);

    public void ResGet(PropertyType propertyType, AddPropertyType addType, int value)
    {
        // A gain without a source, or of a type that has no report name, is not told.
        if (addType == AddPropertyType.None || TrackKeys.Resource(propertyType) is not { } resource)
            return;
        string source = TrackKeys.Source(addType);
        // Only coins from frequent sources are held back. Everything else, frequent or not, is
        // reported at once.
        if (propertyType != PropertyType.Coin || !TrackKeys.IsFrequent(addType))
        {
            ReportGain(resource, source, value);
            return;
        }
        // Gains are summed by the source's word: 20 and then 30 coins from Bubble leave 50 under
        // "bubble", later sent as one report.
        TrackSaveData.CoinDataCache[source] = TrackSaveData.CoinDataCache.GetValueOrDefault(source).Plus(value);
        SaveData();
    }

    /// <summary>Diamonds for the staff of a room.</summary>
    public void ResGet(PropertyType propertyType, AddPropertyType addType, int value, int buildID)
    {
        if (addType == AddPropertyType.None || propertyType != PropertyType.Diamond)
            return;
        // These two sources keep the spelling of the enum here, whereas TrackKeys.Source gives an
        // empty string for them. Any other source is sent empty.
        string source = addType is AddPropertyType.auto_employee or AddPropertyType.auto_employeelvup ? $"{addType}" : "";
        TrackEvent("res_get", ("res_id", "diamond"), ("res_evt_id", buildID), ("res_evt_key", source), ("amount", value));
    }

    public void ResUse(PropertyType propertyType, UsePropertyType useType, int value)
    {
        // Spent coins are not reported, nor are types that are no currency. Amounts below 1 are
        // left out by the next test.
        bool isTold = propertyType != PropertyType.Coin && Currency.Of(propertyType) != null;
        if (isTold && value >= 1)
            TrackEvent("res_use", ("res_id", TrackKeys.Resource(propertyType)), ("res_evt_key", TrackKeys.Use(useType)), ("amount", value));
    }

    public void MarivosLevelUp()
    {
        AdjustTier(AdjustTokens.Levels, Save.GetLv());
        // Levels other than 1 are reported on each call. Level 1 is reported only the first time
        // on this machine, so a new beginning doesn't repeat it. The mark is touched only at level
        // 1, because the test stops early otherwise.
        if (Save.GetLv() != 1 || FirstOnThisMachine(MarivosLevelUpTrackKey, mark: 1))
            TrackEvent("upgrade", (Target, "user_level"), ("time_cost", MinutesPlayed));
        SetUserProperty("latest_current_stars", Save.GetLv());
        DeckMilestones();
    }

    public void PropertyChanged(PropertyType type, PropertyChange change)
    {
        // The arguments are not used. Both balances are compared with the last ones sent, so a
        // change of something else sends nothing.
        if (_coin != Save.GetCoin())
        {
            _coin = Save.GetCoin();
            // Sums too large for a long are cut to its greatest value instead of wrapping round.
            SetUserProperty("latest_current_cash", long.CreateSaturating(Math.Round(_coin.ToDouble())));
        }
        if (_diamond != Save.GetDiamond())
        {
            _diamond = Save.GetDiamond();
            SetUserProperty("latest_current_diamond", _diamond);
        }
    }

    /// <summary>Counts one more minute of play. The summed coins are reported after ten and after five of them, in turn.</summary>
    public void UploadCacheData()
    {
        TrackSaveData.CacheDataCDTimer = TrackSaveData.CacheDataCDTimer.Plus(CacheDataCheckTime);
        if (TrackSaveData.CacheDataCDTimer >= TrackSaveData.CacheDataCD)
        {
            // The interval is switched before the sums go out: ten calls of 60 reach 600 and set
            // the next to 300, then five calls reach 300 and set 600 again.
            TrackSaveData.CacheDataCD = TrackSaveData.CacheDataCD == CacheDataCD1 ? CacheDataCD2 : CacheDataCD1;
            TrackSaveData.CacheDataCDTimer = 0;
            foreach ((string source, int sum) in TrackSaveData.CoinDataCache)
                ReportGain("cash", source, sum);
            // Must follow the loop. Sums left in place would be reported a second time.
            TrackSaveData.CoinDataCache.Clear();
        }
        // Saves in minutes without a report as well, so the time counted so far outlives a
        // restart.
        SaveData();
        _cacheDataCheckTimer = 0;
    }

    private void ReportGain(string resource, string source, int amount) =>
        TrackEvent("res_get", ("res_id", resource), ("res_evt_key", source), ("amount", amount));

    /// <summary>A parameter without a value is left out.</summary>
    private void TrackEvent(string key, params ReadOnlySpan<(string Name, object? Value)> parameters)
    {
        _trackEventDic.Clear();
        foreach ((string name, object? value) in parameters)
            if (value != null)
                _trackEventDic[name] = value;
        // Set after the parameters, so a parameter called "stars", "uid" or "firebaseid" would be
        // overwritten.
        _trackEventDic["stars"] = Save.GetLv();
        _trackEventDic["uid"] = Utils.DeviceID();
        // The pattern matches a string with at least one character; null and empty leave the
        // remembered account as it is.
        if (Get<RemoteGameSavingManager>().GetUid() is [_, ..] account)
            _lastAccount = account;
        if (_lastAccount != null)
            _trackEventDic["firebaseid"] = _lastAccount;
        Calvex.TrackEvent(EventEndPoint.OWN, key, _trackEventDic);
    }

    /// <summary>
    /// Asking sets the mark, so a second call with the same key gives false. Call it only where the
    /// answer is acted on. The value of the mark isn't looked at here, only its presence.
    /// </summary>
    private bool FirstOnThisMachine(string key, int mark = 0)
    {
        if (Store.HasKey(key))
            return false;
        Store.SetInt(key, mark);
        return true;
    }
}
