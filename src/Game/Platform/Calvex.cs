using System.Drawing;
using System.Globalization;

namespace Marivos;

public enum EventEndPoint
{
    FIREBASE,
    ADJUST,
    OWN,
    UMENG,
}

/// <summary>What a desktop shows inside the game, having no system dialog for it.</summary>
public enum SystemPage
{
    PrivatePolicy,
    Terms,
    Feedback,
    FeedbackTips,
    Rate,
}

public sealed class RealNameResult;

/// <summary>The game's one door to the services of the system. A request with a callback calls it exactly once.</summary>
public sealed partial class Calvex : Manager<Calvex>
{
    private static readonly string[] Personal = ["emailid", "firebaseid"];

    private readonly Lock _reporting = new();
    private ISystemServices _system = null!;
    private Action? _launchComplete;
    private bool _launched;
    private bool _collectsExceptions = true;
    private bool _forwarding;
    private string _lastError = "";

    public static Calvex Instance => I;

    /// <summary>For the screen that shows these pages.</summary>
    public event Action<SystemPage>? PageAsked;

    /// <summary>In pixels from the upper left corner.</summary>
    public RectangleF safeArea =>
        RectangleF.FromLTRB(
            _system.CutOuts.Left,
            _system.CutOuts.Top,
            Get<IScreen>().Width - _system.CutOuts.Right,
            Get<IScreen>().Height - _system.CutOuts.Bottom
        );

    public override void Init()
    {
        _system = Get<ISystemServices>();
        Get<Log>().Written += Collect;
        _system.Launch(OnLaunchFlowComplete);
    }

    /// <summary>At once if the services are ready; else it replaces the one that waits.</summary>
    public void SetOnLaunchCompleteAction(Action? onLaunchComplete)
    {
        if (_launched)
            onLaunchComplete?.Invoke();
        else
            _launchComplete = onLaunchComplete;
    }

    public void OnLaunchFlowComplete()
    {
        Action? waiting = _launchComplete;
        _launchComplete = null;
        _launched = true;
        waiting?.Invoke();
    }

    public string GetChannel() => _system.Channel;

    public string GetOnlineParam(string key) => _system.GetOnlineParam(key);

    public bool CheckNetworkAvailable() => _system.NetworkAvailable;

    public void QuitApp() => _system.QuitAsked = true;

    // No law limits the time of play here, and nobody is asked for a name or an age: these answer at once.
    public bool IsGameTime() => true;

    public void Exit(Action onExit) => onExit();

    public void ShowRealNameAuthDialog(Action<RealNameResult> callback) => callback(new RealNameResult());

    public void ShowSchoolAgeDialog(int age, Action onDismiss)
    {
        LogCustom($"showSchoolAgeDialog {age}");
        onDismiss();
    }

    /// <summary>Whether the time of play is over, in which case <paramref name="onExit"/> has run.</summary>
    public bool CheckGameTime(Action onExit)
    {
        if (!IsGameTime())
            onExit();
        return !IsGameTime();
    }

    public void ShowPrivatePolicy() => PageAsked?.Invoke(SystemPage.PrivatePolicy);

    public void ShowTerms() => PageAsked?.Invoke(SystemPage.Terms);

    public void ShowFeedback() => PageAsked?.Invoke(SystemPage.Feedback);

    public void ShowFeedbackTips() => PageAsked?.Invoke(SystemPage.FeedbackTips);

    public void Rate() => PageAsked?.Invoke(SystemPage.Rate);

    public void ShowRateDialog(bool isPublicRelease)
    {
        if (isPublicRelease)
            Rate();
    }

    // Nobody is told how the player came to the game.
    public string GetCampaign() => "";

    public string GetAdjustId() => "";

    /// <summary>The wish is noted without the token, with which anybody could send the player messages.</summary>
    public void SetPushToken(string token) => LogCustom($"setPushToken of {token.Length} letters");

    /// <summary>Goes to a file on this machine at most, and without what names the player.</summary>
    public void TrackEvent(EventEndPoint endPoint, string key, IReadOnlyDictionary<string, object?>? parameters = null)
    {
        Dictionary<string, object?>? kept = parameters?.Where(pair => !Personal.Contains(pair.Key)).ToDictionary();
        _system.RecordEvent($"trackEvent {endPoint} {key} {(kept is { Count: > 0 } ? Json.Serialize(kept) : "")}");
    }

    public void SetUserProperty(EventEndPoint endPoint, string key, object value)
    {
        if (value is not string && !value.GetType().IsPrimitive)
            throw new ArgumentException("only support primitive type");
        if (!Personal.Contains(key))
            _system.RecordEvent(string.Create(CultureInfo.InvariantCulture, $"setUserProperty {endPoint} {key} {value}"));
    }

    public void LogCustom(string message) => _system.RecordEvent(message);

    public void SetAutoCollectException(bool enable) => _collectsExceptions = enable;

    /// <summary>From any thread. An error in the reporting itself is not reported, or there would be no end.</summary>
    public void ReportException(string message)
    {
        lock (_reporting)
        {
            if (_forwarding)
                return;
            _forwarding = true;
            try
            {
                _system.ReportException(message);
            }
            finally
            {
                _forwarding = false;
            }
        }
    }

    private void Collect(LogLine line)
    {
        if (!_collectsExceptions || line.Severity != Severity.Error)
            return;
        string message = $"message:{line.Text} stack:{line.Stack}";
        if (Interlocked.Exchange(ref _lastError, message) != message)
            ReportException(message);
    }
}
