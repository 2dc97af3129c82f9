namespace Marivos;

/// <summary>
/// Plays the game by itself with a robot's eyes and finger, and keeps a diary of it. It follows whatever guide is up; left alone it
/// answers the screen in front, serves the guests, works through the missions and keeps sailing.
/// </summary>
public sealed partial class RobotPlayer
{
    /// <summary>Between two looks at missions that are not yet done.</summary>
    private const float ErrandPause = 8;

    private const float Patience = 120;

    private readonly Robot _robot;
    private readonly List<(double Seconds, string What)> _diary = [];
    private (int Count, double Seconds) _lastTap = (-1, 0);
    private double _nextErrand;
    private int _level;

    public RobotPlayer(Robot robot)
    {
        (_robot, Guide) = (robot, new GuideFollower(robot));
        Guide.Asked += (mode, step) => Note($"guide {mode} {step}");
    }

    public GuideFollower Guide { get; }
    public IReadOnlyList<(double Seconds, string What)> Diary => _diary;

    /// <summary>Something worth a line in the diary, and a picture on a tour.</summary>
    public event Action<string>? Happened;

    private MarivosSaveModel Save => _robot.Get<MarivosSaveModel>();

    public void Play(float seconds) => PlayUntil(() => false, seconds);

    /// <summary>Tells whether it came in time.</summary>
    public bool PlayUntil(Func<bool> reached, float atMost)
    {
        // The first start may take minutes of baking, in which the robot's frames go by much faster.
        _robot.Until(() => _robot.Game.Loaded, atMost: float.MaxValue);
        for (double end = _robot.Seconds + atMost; !reached(); Act())
            if (_robot.Seconds > end)
                return false;
        return true;
    }

    private void Act()
    {
        if (_level != (_level = Save.GetLv()))
            Note($"level {_level}");
        if (_lastTap.Count != _robot.Taps)
            _lastTap = (_robot.Taps, _robot.Seconds);
        if (_robot.Seconds - _lastTap.Seconds > Patience)
            throw new TimeoutException($"Nothing can be tapped on {FrontPanel()}");
        if (Guide.Follow())
            return;
        if (FrontPanel() is { } panel && (panel is MainPanel main ? RunTheShip(main) : Answer(panel)))
            return;
        _robot.Run(0.5f);
    }

    private bool RunTheShip(MainPanel main)
    {
        _errand = false;
        if ((_robot.Get<MissionManager>().GetMissionItems(MissionItemType.Main).Exists(IsDone) || _robot.Seconds > _nextErrand) &&
            _robot.TryTap(main.missionBtn))
        {
            _nextErrand = _robot.Seconds + ErrandPause;
            return true;
        }
        return _robot.TryTap(main.beginSailView.beginSailBtn) || Serve();
    }

    /// <summary>Taps the nearest thing that waits for a hand, or drags the scene towards it.</summary>
    private bool Serve()
    {
        IScreen screen = _robot.Get<IScreen>();
        Vector2 middle = new Vector2(screen.Width, screen.Height) / 2;
        Box[] waiting = [.. _robot.Look().Where(WaitsForHand).OrderBy(box => Vector2.Distance(_robot.PixelOf(box), middle))];
        if (waiting.Any(_robot.TryTap))
            return true;
        if (waiting is [])
            return false;
        Vector2 way = Vector2.Clamp(middle - _robot.PixelOf(waiting[0]), middle / -2, middle / 2);
        _robot.Drag(middle, middle + way, 0.8f);
        return true;
    }

    private static bool WaitsForHand(Box box) =>
        box.InScene && box.Name is "manualBtn" or "orderBox" or "payBox" or "enterBuildingBox" or "collectCoinBtn" or "clearBtn";

    private void Note(string what)
    {
        _diary.Add((_robot.Seconds, what));
        Happened?.Invoke(what);
    }
}
