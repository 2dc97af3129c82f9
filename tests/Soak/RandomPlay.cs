namespace Marivos.Soak;

/// <summary>
/// Any button, any place, any key, and the game closed at any moment. Again and again a careful player takes over, who must find back
/// to a ship that sails on and a camera that moves. See docs/long-run.md.
/// </summary>
public sealed class RandomPlay
{
    /// <summary>The ways back may lead through a guide, a bill and several feasts.</summary>
    private const float LongestWayBack = 400;

    /// <summary>So long a screen may hold the ship and the camera after it has closed.</summary>
    private const float LongestFarewell = 5;

    /// <summary>What a tap has bought may be paid for only when a dialog has closed or a list has slid out.</summary>
    private const float LongestPayment = 10;
    private const float Rest = 20;
    private const int StepsRemembered = 12;

    private const double SecondsPerShip = 1200;
    private const int LastLevel = 50;
    private const int StepsOfGrowth = 30;

    private static readonly string[] Texts = ["c", "7", "Ann", "ß", "🚢", "-1", " "];
    private static readonly Key[] Keys = Enum.GetValues<Key>();
    private static readonly TimeSpan[] Absences = [TimeSpan.Zero, TimeSpan.FromMinutes(5), TimeSpan.FromHours(9), TimeSpan.FromDays(3)];

    private readonly RandomSource _random;
    private readonly RandomFindings _findings;
    private readonly NoSystem _system = new();
    private readonly Machine _machine;
    private readonly Queue<string> _steps = [];
    private RobotCareer _career;
    private Robot _robot = null!;
    private RobotPlayer _careful = null!;
    private bool _needsNewBooks;

    private RandomPlay(RandomSource random, RandomFindings findings, Store store)
    {
        _random = random;
        _findings = findings;
        _machine = MachineWith(store, random) with { System = _system };
        _career = new RobotCareer(_machine);
        _career.TakeUpTheClock();
    }

    private MarivosSaveModel Save => _robot.Get<MarivosSaveModel>();
    private MarivosManager Ship => _robot.Get<MarivosManager>();

    /// <summary>The player has deleted the saved game, or brought back one from the backup.</summary>
    private bool HasExchangedGame => _robot.Get<RestartPanelExecutor>().IsShowing;

    private bool HasQuit => _system.QuitAsked || HasExchangedGame;

    private bool SeesTheShip => _robot.Get<TutorialManager>().CurMode() == TutMode.None && _robot.Get<MainUIExecutor>().PlayerHasShip;

    private bool IsFree => !Ship.PauseMark && !_robot.Get<SceneViewCtrl>().IsPaused;

    /// <summary>First a new player with all the guides, then one ship after another of any level.</summary>
    public static RandomFindings Run(int seed, TimeSpan length)
    {
        var findings = new RandomFindings();
        var random = new RandomSource(seed);
        for (var store = new Store(); findings.Seconds < length.TotalSeconds; store = Launch(random.Between(1, LastLevel), random))
            new RandomPlay(random, findings, store).Play(Math.Min(length.TotalSeconds / 2, SecondsPerShip));
        return findings;
    }

    /// <summary>A saved game, such as a career keeps of each level. It goes on in there.</summary>
    public static RandomFindings Run(int seed, TimeSpan length, Store store)
    {
        var findings = new RandomFindings();
        new RandomPlay(new RandomSource(seed), findings, store).Play(length.TotalSeconds);
        return findings;
    }

    private static Machine MachineWith(Store store, RandomSource random) =>
        new(new NoScreen(), new Silence(), store, GameContent.Assembly, random.Below(int.MaxValue));

    /// <summary>A ship of that level with rooms, staff and guests, as if her player had seen all guides.</summary>
    private static Store Launch(int level, RandomSource random)
    {
        var store = new Store();
        Shipwright.SkipGuides(store);
        using var game = new Game(MachineWith(store, random));
        var robot = new Robot(game) { SecondsPerFrame = Clock.LongestFrame };
        robot.Until(() => game.Loaded && robot.Get<MarivosManager>().LoadReady);
        var shipwright = new Shipwright(game, random);
        shipwright.RaiseShip(level);
        for (int step = 0; step < StepsOfGrowth; step++)
        {
            shipwright.Work(level / (double)LastLevel);
            robot.Run(1);
        }
        return store;
    }

    private void Play(double seconds)
    {
        for (double end = _findings.Seconds + seconds; _findings.Seconds < end; )
        {
            double before = _career.Diary.Seconds;
            _needsNewBooks = false;
            Sit();
            _findings.Seconds += Math.Max(1, _career.Diary.Seconds - before); // also if the game did not even start
            if (_needsNewBooks)
                _career = new RobotCareer(_machine);
        }
    }

    private void Sit()
    {
        int errorsBefore = _career.Errors.Count;
        _steps.Clear();
        _system.QuitAsked = false;
        try
        {
            _career.Sit(Play, Clock.LongestFrame);
        }
        catch (Exception fault) when (fault is not OutOfMemoryException)
        {
            _findings.Fault("the game broke off", $"{fault}");
        }
        Blame(_career.Errors[errorsBefore..]);
        _findings.Restarts++;
        _career.StayAway(_random.Pick(Absences));
    }

    private void Play(Robot robot, RobotPlayer careful)
    {
        _robot = robot;
        _careful = careful;
        FindBack();

        // The last round ends wherever it is.
        for (int rounds = _random.Below(6); rounds >= 0 && !HasQuit; rounds--)
        {
            for (int steps = _random.Between(5, 40); steps > 0 && !HasQuit; steps--)
                Meddle();
            if (rounds > 0 && !HasQuit)
            {
                FindBack();
                SitBack();
            }
        }
        _needsNewBooks = HasExchangedGame;
    }

    private void FindBack()
    {
        _careful.TakeOver();
        do
        {
            if (!_careful.PlayUntil(() => SeesTheShip || HasQuit, LongestWayBack))
                throw new TimeoutException($"There is no way back to the ship from {string.Join(", ", OpenScreens())}");
            if (!_robot.Within(LongestFarewell, () => IsFree || !SeesTheShip))
                throw new TimeoutException($"Nothing is open, but {(Ship.PauseMark ? "the ship stands still" : "the camera is held")}");
        } while (!SeesTheShip && !HasQuit);
        HearErrors();
    }

    private IEnumerable<UIPanel> OpenScreens() => _robot.Get<Stage>().Canvas.All<UIPanel>().Where(panel => panel.Shown);

    /// <summary>While nobody touches anything, no purse may become lighter.</summary>
    private void SitBack()
    {
        _robot.Run(LongestPayment);
        List<(Currency Currency, BigNum Balance)> purse =
        [
            .. Currency.All.Where(currency => currency != Currency.Oil).Select(currency => (currency, currency.Balance(Save))),
        ];
        _robot.Run(Rest);
        foreach ((Currency currency, BigNum before) in purse)
            if (currency.Balance(Save) < before)
                Log.Error($"{currency.Property} has gone from {before} to {currency.Balance(Save)} by itself");
        HearErrors();
    }

    private void Meddle()
    {
        switch (_random.Below(20))
        {
            case < 10:
                PressAButton();
                break;
            case < 13:
                Vector2 place = AnyPlace();
                Remember($"tap at {place}");
                _robot.TapAt(place);
                break;
            case < 15:
                Remember("drag");
                _robot.Drag(AnyPlace(), AnyPlace(), _random.Between(0.1f, 1));
                break;
            case 15:
                Remember("wheel");
                _robot.Wheel(AnyPlace(), _random.Between(-5, 5));
                break;
            case < 18:
                Remember("back key");
                _robot.Escape();
                break;
            case 18:
                Type();
                break;
            default:
                Remember("wait");
                _robot.Run(_random.Between(0.1f, 8));
                break;
        }
        _findings.Steps++;
        HearErrors();
    }

    private void PressAButton()
    {
        List<Box> buttons = [.. _robot.Look().Where(box => box.CatchesTaps)];
        _random.Shuffle(buttons);
        if (buttons.Find(box => _robot.Reach(box) != null) is not { } button)
            return;
        string screen = button.Above<UIPanel>()?.Name ?? "the ship";
        _findings.Screens.Add(screen);
        Remember($"{screen}/{button.Name}");
        _robot.TryTap(button);
    }

    private void Type()
    {
        string text = _random.Pick(Texts);
        Key key = _random.Pick(Keys);
        Remember($"key {key} and \"{text}\"");
        _robot.Step(
            new Input(AnyPlace(), false)
            {
                Typed = text,
                Keys = key,
                Arrows = new Vector2(_random.Between(-1, 1), 0),
            }
        );
    }

    private Vector2 AnyPlace()
    {
        IScreen screen = _robot.Get<IScreen>();
        return new Vector2(_random.Below(screen.Width), _random.Below(screen.Height));
    }

    private void Remember(string step)
    {
        _steps.Enqueue(step);
        if (_steps.Count > StepsRemembered)
            _steps.Dequeue();
    }

    private void HearErrors() => Blame(_robot.Get<Log>().TakeErrors());

    private void Blame(IReadOnlyList<LogLine> errors)
    {
        foreach (LogLine error in errors)
            _findings.Error(error, $", after: {string.Join(", ", _steps)}");
    }
}
