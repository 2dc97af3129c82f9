namespace Marivos;

/// <summary>Starts the game, once: when the services of the system are ready, or when it has waited long enough for them.</summary>
/// <param name="trials">None for a game without a scene, which takes its store as it is.</param>
public sealed class GameManager(LifetimeScope engine, SaveTrials? trials)
{
    public const string GameInitTimeOutKey = "GameInitTimeOutKey";

    /// <summary>Milliseconds. A machine on which the services once were late is not waited for long again.</summary>
    public const int GameInitTimeOutL = 8000;
    public const int GameInitTimeOutS = 1000;

    /// <summary>Troubles of drivers, services and the network, which say nothing about the game.</summary>
    private static readonly string[] IGNORE_MSG_LIST =
    [
        "Screen position out of view frustum",
        "Failed to retrieve asset pack",
        "RenderTexture.Create failed",
        "Unable to find a constructor to use for type FirebaseExt.FirebaseMessage",
        "转发 ", // forwarded
        "Unable to acquire context: EGL_BAD_NATIVE_WINDOW",
        "[EGL] Failed to create window surface: EGL_BAD_ALLOC",
        "Operation on non-blocking socket",
        $"Could not resolve host '{TimeSystem.OnlineTime_Address2}'",
        "None of the discovered or specified addresses match the socket address family",
        "Network is unreachable",
    ];

    private static readonly string[] IGNORE_STACK_LIST = ["CoinAnimPanel.SettlementAnimaFun"];

    private readonly Calvex _calvex = engine.Get<Calvex>();
    private bool _isGameInit;

    /// <summary>Off for gallery pages and small tests, which have no loading screen either.</summary>
    public bool WithScene => trials != null;

    public bool Loaded { get; internal set; }

    /// <summary>This start leads nowhere. Another one may, unless there is a <see cref="Refusal"/>.</summary>
    public bool HasFailed { get; private set; }

    public StartRefusal? Refusal { get; private set; }

    /// <summary>Before any service reads the saved game. False if there is none to start from.</summary>
    public bool ChooseSave()
    {
        if (!Loaded)
            Refusal = trials?.Choose(new SaveCheck(engine.Get<Tables>()));
        HasFailed = Refusal != null;
        return !HasFailed;
    }

    /// <summary>A step of the start, without which the loading screen would stay for ever.</summary>
    public void Attempt(Action step)
    {
        try
        {
            step();
        }
        catch (Exception fault)
        {
            Log.Error("The start has failed", fault);
            trials?.NoteFailure();
            HasFailed = true;
        }
    }

    /// <summary>The log outlives a start that has failed.</summary>
    public void StopReporting() => engine.Get<Log>().Written -= Report;

    public void GameStart()
    {
        CheckGameInit();
        _calvex.SetOnLaunchCompleteAction(GameInit);
    }

    public void GameInit()
    {
        if (_isGameInit)
            return;
        _isGameInit = true;
        _calvex.SetAdListener(engine.Get<AdListenerManager>());
        engine.Get<Notifications>().RequestAuthorization(_ => { });
        _calvex.SetAutoCollectException(false);
        engine.Get<Log>().Written += Report;
        new GamePrepareLifetimeScope(engine, this).Pelorn();
    }

    private async void CheckGameInit()
    {
        Store store = engine.Get<Store>();
        await engine.Get<MainThread>().Wait((store.HasKey(GameInitTimeOutKey) ? GameInitTimeOutS : GameInitTimeOutL) / 1000f);
        if (!_isGameInit)
            store.SetInt(GameInitTimeOutKey, 0);
        GameInit();
    }

    private void Report(LogLine line)
    {
        if (line.Severity == Severity.Error && !IGNORE_MSG_LIST.Any(line.Text.Contains) && !IGNORE_STACK_LIST.Any(line.Stack.Contains))
            _calvex.ReportException($"message: {line.Text} stack:{line.Stack}");
    }
}
