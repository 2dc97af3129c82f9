using System.Diagnostics;

namespace Marivos.Soak;

/// <summary>
/// The real game without a window, from a new ship to the finished one, voyage after voyage. In the first half it grows and is
/// often closed and started again; the second is one sitting, in which memory must stay flat. See docs/long-run.md.
/// </summary>
public sealed class Cruise
{
    /// <summary>The longest frame that the game takes whole. Every tenth voyage has the robot's short ones.</summary>
    public const float LongFrame = 0.1f;

    private const double GrownAt = 0.4;
    private const double LastRestartAt = 0.5;
    private const double MostMegabytesGained = 8;
    private const double LongestPause = 120;
    private const int StepsOfGrowth = 300;
    private const int LongVoyage = 1800;

    /// <summary>What leads from the bill of one voyage to the start of the next, and out of all that comes up by itself.</summary>
    private static readonly string[] Buttons =
    [
        "GetRewardBtn",
        "receiveBtn",
        "tutorialConBtn",
        "confirmBtn",
        "fastForwardBtn",
        "explanationBtn",
        "startSailingBtn",
        "ConfirmBtn",
        "NoAssuresBtn",
        "SetBtn",
        "ShowPortItemBtn",
    ];

    private readonly Findings _findings = new();
    private readonly RandomSource _random;
    private readonly double _length;
    private readonly Store _store = new();
    private readonly SimulatedClock _clock = new();
    private Robot _robot = null!;
    private Watcher _watcher = null!;
    private Steward _steward = null!;
    private Shipwright _shipwright = null!;
    private double _nextWork;
    private double _nextRestart;

    private Cruise(int seed, TimeSpan length)
    {
        _random = new RandomSource(seed);
        _length = length.TotalSeconds;
    }

    private double Now => _findings.Seconds;
    private MarivosSaveModel Save => _robot.Get<MarivosSaveModel>();
    private static MarivosManager Ship => MarivosManager.I;

    public static Findings Run(int seed, TimeSpan length)
    {
        var cruise = new Cruise(seed, length);
        long begun = Stopwatch.GetTimestamp();
        try
        {
            cruise.Play();
        }
        catch (Exception fault)
        {
            cruise._findings.Fault("the cruise broke off", $"{fault}");
        }
        cruise.Close();
        cruise._findings.Took = Stopwatch.GetElapsedTime(begun);
        return cruise._findings;
    }

    private void Play()
    {
        Start();
        while (Now < _length)
        {
            _watcher.HearErrors();
            if (Now >= _nextRestart && Now < _length * LastRestartAt)
                Restart();
            else if (!InView())
                Return();
            else if (Save.SailingSaveData.IsAtWharf)
                LieInPort();
            else
                Live(_findings.Voyages % 10 == 5 ? Robot.FrameTime : LongFrame);
        }
        foreach (int id in _shipwright.Unfinished)
            _findings.Fault("a room never reached its last level", $"{id}");
        CheckMemory([.. _findings.Memory.Skip((int)Math.Ceiling(_length * LastRestartAt / 3600))]);
    }

    /// <summary>The first hour of the sitting against its last.</summary>
    private void CheckMemory(double[] sitting)
    {
        if (sitting is [var first, .., var last] && last - first > MostMegabytesGained)
            _findings.Fault("memory grows", $"from {first:0.0} to {last:0.0} MB");
    }

    private void Start()
    {
        var machine = new Machine(new NoScreen(), new Silence(), _store, GameContent.Assembly, _random.Below(int.MaxValue));
        if (!_store.HasKey(Shipwright.GuidesKey))
            Shipwright.SkipGuides(_store);
        var game = new Game(machine with { WallClock = _clock });
        _robot = new Robot(game);
        _watcher = new(game, _findings);
        _steward = new(game, _findings);
        _shipwright = new(game, _random);
        _robot.Until(() => game.Loaded && Ship.LoadReady && _robot.Get<Stage>().Canvas.All<LoadingPanel>() is [], float.MaxValue);
        _robot.Stepped += () => AfterFrame(Robot.FrameTime);
        _nextRestart = Now + _length * _random.Between(0.3f, 1) * (_length > 3600 ? 0.05 : 0.4);
    }

    private void Close()
    {
        _watcher.HearErrors();
        _robot.Dispose();
    }

    private void Restart()
    {
        Close();
        _clock.Pass(TimeSpan.FromSeconds(_random.Pick([1, 100, 10_000])));
        _findings.Restarts++;
        Start();
    }

    private UIPanel? Dialog() =>
        Enum.GetValues<EUILayer>()
            .SelectMany(layer => _robot.Get<Stage>().Canvas[layer].Children)
            .OfType<UIPanel>()
            .LastOrDefault(panel => panel is { Shown: true } and not (MainPanel or ToastPanel or CoinAnimPanel or ClickedWavePanel));

    private bool InView() => !Ship.PauseMark && Dialog() == null;

    /// <summary>Through whatever is open, by finger.</summary>
    private void Return()
    {
        for (double end = _robot.Seconds + LongestPause; !InView(); _robot.Run(0.5f))
        {
            if (_robot.Seconds > end)
                throw new TimeoutException($"No way out of {Dialog()?.ToString() ?? "the pause"}");
            if (Dialog() is not { } dialog)
                continue;
            List<Box> shown = dialog
                .All<Box>()
                .FindAll(box => box is { Shown: true } and not Button { Interactable: false } && Buttons.Contains(box.Name));
            Box?[] choices = [.. shown.OrderBy(box => Array.IndexOf(Buttons, box.Name)), (dialog as FeastPanel)?.bgImg];
            if (!choices.Any(_robot.TryTap) && dialog is not PortSheetPanel)
                _robot.Escape();
        }
    }

    private void LieInPort()
    {
        if (!Save.SailingSaveData.SailMark && _robot.Find("beginSailBtn") is { } button && _robot.Reach(button) != null)
        {
            Save.PropertySaveData.Oil = Math.Max(Save.PropertySaveData.Oil, 1000);
            _robot.TryTap(button);
        }
        _robot.Run(1);
        if (Save.SailingSaveData.IsAtWharf)
            return;
        _findings.Voyages++;
        // Each port clears the rooms. Only a long voyage shows whether somebody would have stayed stuck.
        if (_findings.Voyages % 3 == 1)
            _robot.Get<SailingManager>().AddSailingTime((int)Math.Min(LongVoyage, _length / 3));
        Ship.HandleSpeedUp(_findings.Voyages % 2 == 0 ? 1 : Ship.GlobalSettings.GameSpeedUp);
    }

    /// <summary>A second at sea.</summary>
    private void Live(float frame)
    {
        if (FloorManager.IsOutsideNow())
            FloorManager.ChangeFloor1(true);
        if (Now >= _nextWork)
        {
            _nextWork = Now + _length * GrownAt / StepsOfGrowth;
            _shipwright.Work(Now / (_length * GrownAt));
            if (_random.Below(20) == 0)
                FloorManager.ChangeFloor(_random.Pick([.. Ship.MarivosBody.FloorDic.Keys]), true);
        }
        for (float time = 0; time < 1; time += frame)
        {
            _robot.Game.Step(default, frame);
            AfterFrame(frame);
        }
    }

    private void AfterFrame(float frame)
    {
        if (Ship.PauseMark)
            return;
        _findings.Seconds += frame * Ship.GameSpeed;
        _watcher.Look(frame * Ship.GameSpeed);
        _steward.Serve();
        if (Now >= (_findings.Memory.Count + 1) * 3600)
            _findings.Memory.Add(GC.GetTotalMemory(forceFullCollection: true) / 1e6);
    }
}
