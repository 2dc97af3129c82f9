namespace Marivos;

/// <summary>Refills the oil that voyages cost: a portion in each interval, whether the player is there or away.</summary>
public sealed class StaminaManager : AbstractExecutor, IUpdate
{
    public const int DAY_SECONDS = 86_400;

    private const float BetweenLooks = 0.2f;
    private const int LongestAbsence = 365 * DAY_SECONDS;
    private const int EarliestReminder = 3600;

    private Action<PropertyChange, bool>? _onOilValueChanged;
    private Action<string>? _onRecoverTimeChanged;
    private float _timer;
    private bool _started;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private NotificationManager Notifications => field ??= Get<NotificationManager>();
    private RemoteGameSavingManager Remote => field ??= Get<RemoteGameSavingManager>();
    private PropertySaveData Property => Save.PropertySaveData;
    private int Interval => Assets.GlobalSettings.StaminaRecoverInterval;
    private string[] Countdown => field ??= [.. Enumerable.Range(0, Interval + 1).Select(second => Worded(TimeSpan.FromSeconds(second)))];
    private int Portion => Assets.GlobalSettings.StaminaRecoverValue;

    public void ListenOilValueChanged(Action<PropertyChange, bool> cb) => _onOilValueChanged += cb;

    public void RemoveOilValueChanged(Action<PropertyChange, bool> cb) => _onOilValueChanged -= cb;

    public void ListenRecoverTimeChanged(Action<string> cb) => _onRecoverTimeChanged += cb;

    public void RemoveRecoverTimeChanged(Action<string> cb) => _onRecoverTimeChanged -= cb;

    public bool IsOilMax() => Save.IsOilMax();

    public void ResetTimer() => _timer = 0;

    public void SaveProperty() => Save.SaveProperty();

    public void RecallNoti() => Notifications.OneDayNoti(DAY_SECONDS);

    /// <summary>When the scene is built.</summary>
    public void Start()
    {
        CaluOfflineStamina();
        RecallNoti();
        SetFirstStaminaDT();
        if (!_started)
            Save.ListenPropertyChanged(PropertyChanged);
        _started = true;
    }

    public void Update(float deltaTime)
    {
        if (!_started || !MarivosManager.I.LoadReady || IsOilMax() || Remote.InLogout)
            return;
        _timer += deltaTime;
        if (_timer < BetweenLooks)
            return;
        _timer = 0;
        TimeSpan left = Property.GetStaminaDT() - TimeSystem.Now + TimeSpan.FromSeconds(Interval);
        ShowCountdown(left > TimeSpan.Zero ? left : TimeSpan.Zero);
        if (left > TimeSpan.Zero)
            return;
        Property.SetStaminaDT();
        Save.AddOil(Portion, AddPropertyType.Online_stamina, overMax: true);
    }

    /// <summary>Whole intervals only, and never beyond a full tank.</summary>
    public void CaluOfflineStamina()
    {
        if (IsOilMax())
            return;
        Instant since = Property.GetStaminaDT();
        double away = (TimeSystem.Now - since).TotalSeconds;
        int portions = Interval == 0 ? 0 : (int)Math.Round(Math.Min(away, LongestAbsence)) / Interval;
        if (portions != 0)
        {
            Property.SetStaminaDT();
            Save.AddOil(int.CreateSaturating((long)Portion * portions), AddPropertyType.Offline_stamina, overMax: false);
        }
        PowerNoti();
    }

    public void PowerNoti()
    {
        if (IsOilMax())
            return;
        int portions = (int)MathF.Ceiling((float)(Property.MaxOil - Property.Oil) / Portion);
        Notifications.FuelMaxNoti(Math.Max(portions * Interval, EarliestReminder));
    }

    public void SetFirstStaminaDT()
    {
        if (!string.IsNullOrEmpty(Property.StaminaDT))
            return;
        Property.SetStaminaDT();
        SaveProperty();
    }

    public void PropertyChanged(PropertyType type, PropertyChange change)
    {
        if (type != PropertyType.Oil)
            return;
        _onOilValueChanged?.Invoke(change, true);
        PowerNoti();
    }

    /// <summary>The oil for a voyage there, less what the liner's skin saves.</summary>
    public int CaluSailCost(PortType port)
    {
        int oil = Get<PortCollectionManager>().GetSailingOil(port);
        float saved = Get<MarivosSkinManager>().SavedOilPercent;
        return (int)MathF.Ceiling((1 - saved / 100) * oil);
    }

    private void ShowCountdown(TimeSpan left) =>
        _onRecoverTimeChanged?.Invoke((int)left.TotalSeconds < Countdown.Length ? Countdown[(int)left.TotalSeconds] : Worded(left));

    private static string Worded(TimeSpan left) => $"{left.Minutes:00}:{left.Seconds:00}";
}
