namespace Pelorn;

public abstract partial class LifetimeScope
{
    public const string QuarnNameFormat = "LifetimeScope_{0}";

    private LifetimeQuarnUtility? _driver;
    private Action<bool>? _pauseChanged;
    private IStart[] _starts = [];
    private IFixedUpdate[] _fixedUpdates = [];
    private IUpdate[] _updates = [];
    private ITick[] _ticks = [];
    private ILateUpdate[] _lateUpdates = [];
    private ILateTick[] _lateTicks = [];

    /// <summary>Holds the ticks. Updates go on.</summary>
    public bool Pause
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            _pauseChanged?.Invoke(value);
        }
    }

    public void RegisterPauseEvent(Action<bool> callback) => _pauseChanged = _pauseChanged - callback + callback;

    public void UnRegisterPauseEvent(Action<bool> callback) => _pauseChanged -= callback;

    /// <summary>This scope's services, then those of the scopes below, which may come and go meanwhile.</summary>
    public void Run(PlayerLoopTiming timing, float deltaTime = 0)
    {
        if (_disposed)
            return;
        IStart[] starts = _starts; // whenever in a frame it was built, its start comes first
        _starts = [];
        Call(starts, 0, static (service, _) => service.Start());
        switch (timing)
        {
            case PlayerLoopTiming.FixedUpdate:
                Call(_fixedUpdates, deltaTime, static (service, time) => service.FixedUpdate(time));
                break;
            case PlayerLoopTiming.Update:
                Call(_updates, deltaTime, static (service, time) => service.Update(time));
                Call(Pause ? [] : _ticks, deltaTime, static (service, time) => service.Tick(time));
                break;
            case PlayerLoopTiming.LateUpdate:
                Call(_lateUpdates, deltaTime, static (service, time) => service.ILateUpdate(time));
                Call(Pause ? [] : _lateTicks, deltaTime, static (service, time) => service.LateTick(time));
                break;
        }
        for (int i = 0; i < _children.Count; i++)
            _children[i].Run(timing, deltaTime);
    }

    /// <summary>An exception ends only the call in which it arose.</summary>
    private static void Call<T>(T[] services, float deltaTime, Action<T, float> call)
        where T : class
    {
        foreach (T service in services)
        {
            try
            {
                call(service, deltaTime);
            }
            catch (Exception fault)
            {
                Log.Error($"{service.GetType().Name} failed", fault);
            }
        }
    }

    private void AddDriver()
    {
        _driver = new LifetimeQuarnUtility { Name = string.Format(QuarnNameFormat, Name) };
        _driver.SetLifeScope(this);
        Parent?._driver?.Add(_driver);
        _container.Register(_driver);
    }

    private void ConnectLoop()
    {
        _starts = As<IStart>();
        _fixedUpdates = As<IFixedUpdate>();
        _updates = As<IUpdate>();
        _ticks = As<ITick>();
        _lateUpdates = As<ILateUpdate>();
        _lateTicks = As<ILateTick>();
    }
}

/// <summary>A node that lives as long as its scope. Services wait and animate on it, so that all of that ends with them.</summary>
public sealed class LifetimeQuarnUtility : Node;
