namespace Marivos;

/// <summary>
/// Plays like a careful person, with a robot's eyes and finger. It follows whatever guide is up; left alone it answers the screen in
/// front, or runs the ship. It reads the model to decide, and never changes it. Being stuck is a <see cref="TimeoutException"/>.
/// </summary>
public sealed partial class RobotPlayer
{
    /// <summary>How long it takes to see what a new screen wants, and how often an idle player looks up.</summary>
    private const float Glance = 0.6f;
    private const float Doze = 1.5f;

    private const float LongestOnAScreen = 120;
    private const float LongestPause = 30;
    private const float LongestWithoutDeed = 600;

    private readonly Robot _robot;
    private readonly CoinLedger _coins;
    private readonly GoodsLedger _goods;

    /// <summary>What it has tried, and from when on that is worth another try.</summary>
    private readonly Dictionary<object, double> _rests = [];

    private UIPanel? _front;
    private double _sawTheShip;
    private double _sawItRun;
    private double _tookOver = double.NegativeInfinity;
    private bool _begun;

    public RobotPlayer(Robot robot, PlayDiary? diary = null, CoinLedger? coins = null, GoodsLedger? goods = null)
    {
        _robot = robot;
        Diary = diary ?? new PlayDiary();
        _coins = coins ?? new CoinLedger();
        _goods = goods ?? new GoodsLedger();
        Guide = new GuideFollower(robot);
        Guide.Asked += (mode, _) =>
        {
            Diary.Did(Deed.Guide);
            Diary.Mark($"guide {mode}");
        };
    }

    public GuideFollower Guide { get; }
    public PlayDiary Diary { get; }

    private MarivosSaveModel Save => field ??= _robot.Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= _robot.Get<AssetsManager>();
    private BuildingManager Buildings => field ??= _robot.Get<BuildingManager>();
    private double Now => _robot.Seconds;

    public void Play(float seconds) => PlayUntil(() => false, seconds);

    /// <summary>Tells whether it came in time.</summary>
    public bool PlayUntil(Func<bool> reached, float atMost)
    {
        if (!_begun)
            Begin();
        for (double end = Now + atMost; !reached(); Act())
            if (Now > end)
                return false;
        return true;
    }

    /// <summary>Somebody else has played meanwhile: whatever is open now is new to it.</summary>
    public void TakeOver()
    {
        _tookOver = _sawTheShip = _sawItRun = Now;
        Guide.TakeOver();
    }

    private void Begin()
    {
        // In a window the first start may take minutes of baking, in which the robot's frames go by much faster.
        float patience = _robot.Get<IScreen>() is NoScreen ? LongestOnAScreen : float.MaxValue;
        _robot.Within(patience, () => SavedGameIsRead() || StartHasEnded());
        if (SavedGameIsRead())
            _goods.Open(_robot.Get<MarivosSaveModel>());
        if (!_robot.Within(patience, StartHasEnded))
            throw new TimeoutException("The game does not get past its loading screen");
        if (_robot.Game.Refusal is { } why)
            throw new TimeoutException($"The game refuses to start: {why}");
        if (_robot.Sees(nameof(SaveNotice)))
            _robot.Tap("goOnBtn");
        _begun = true;
        _sawTheShip = Now;
        _sawItRun = Now;
        _robot.Stepped += () => Diary.Seconds += _robot.SecondsPerFrame;
        _robot.Stepped += LeaveOnAWhim;
        _coins.Open(Save);
    }

    private static bool SavedGameIsRead() => LifetimeScope.Running.Get<MarivosSaveModel>(findInParent: true) != null;

    private bool StartHasEnded() => _robot.Game.Loaded || _robot.Game.Refusal != null;

    private void Act()
    {
        MarkMilestones();
        if (Stray())
            return;
        if (Guide.Follow())
        {
            _sawTheShip = _sawItRun = Now;
            return;
        }
        UIPanel? before = _front;
        double began = Now;
        _front = FrontPanel();
        CheckNotStuck();
        bool acted = _front == before && (_front is MainPanel main ? RunTheShip(main) : _front != null && Answer(_front));

        // Whatever it believes to have done: without time passing, nobody would ever find it stuck.
        if (!acted || Now == began)
            _robot.Run(_front == before && _front is MainPanel ? Doze : Glance);
    }

    private void MarkMilestones()
    {
        Diary.Mark(PlayDiary.Level(Save.GetLv()));
        if (Save.StatisticalSaveData.BuildingEarnCoin > 0)
            Diary.Mark(PlayDiary.FirstGuest);
        if (Save.SailingSaveData.CompleteSailCount > 0)
            Diary.Mark(PlayDiary.FirstPort);
    }

    private void CheckNotStuck()
    {
        if (_front is MainPanel)
            _sawTheShip = Now;
        if (_front is not MainPanel || !_robot.Get<MarivosManager>().PauseMark)
            _sawItRun = Now;
        if (Now - _sawTheShip > LongestOnAScreen)
            throw new TimeoutException($"There is no way from {_front} back to the ship");
        if (Now - _sawItRun > LongestPause)
            throw new TimeoutException("The ship stands still, and no screen is open");
        if (Math.Min(Diary.SinceLastDeed, Now - _tookOver) > LongestWithoutDeed)
            throw new TimeoutException($"Nothing worth doing for {LongestWithoutDeed} s");
    }

    private bool IsRested(object what) => Now >= _rests.GetValueOrDefault(what);

    /// <summary>Taps it if it can, and then leaves it alone for a while.</summary>
    private bool TapAndRest(Box button, float seconds)
    {
        if (!IsRested(button) || !_robot.TryTap(button))
            return false;
        _rests[button] = Now + seconds;
        return true;
    }

    private bool Did(Deed deed)
    {
        Diary.Did(deed);
        return true;
    }
}
