namespace Marivos;

/// <summary>The whole game on some machine: a window, or nothing at all.</summary>
public sealed class Game : IDisposable
{
    private const int MostFramesOfLoading = 1000;

    private readonly Machine _machine;
    private readonly SaveTrials? _trials;
    private GameLoop _loop;

    /// <summary>Until the start has come to its end, whichever that is.</summary>
    private GameManager? _starting;

    /// <summary>Starts as for a player: the next frames bring the loading screen, and then the scene.</summary>
    public Game(Machine machine)
        : this(machine, new SaveTrials(machine.Store)) => Start();

    private Game(Machine machine, SaveTrials? trials)
    {
        RecordShapes.PrepareAside();
        _machine = machine;
        _trials = trials;
        _loop = new GameLoop(machine);
        if (trials != null)
            machine.Store.BeginTrial();
    }

    /// <summary>All services are there and have their data; the scene, if there is to be one, is built.</summary>
    public bool Loaded { get; private set; }

    /// <summary>If there is one, the screen shows its sentence and nothing else, and no file is touched.</summary>
    public StartRefusal? Refusal { get; private set; }

    /// <summary>The player has chosen to leave.</summary>
    public bool QuitAsked => _loop.Get<ISystemServices>().QuitAsked;

    /// <summary>After <see cref="Dispose"/>: there was a game, and its last state is on the disk.</summary>
    public bool EndedWell => Refusal == null && !_machine.Store.CannotSave;

    /// <summary>What was drawn last.</summary>
    public Frame Frame => _loop.Frame;

    /// <summary>
    /// For gallery pages and small tests: <see cref="Loaded"/> at once, with every service, table and record, but with no loading
    /// screen and no scene. No time has passed.
    /// </summary>
    public static Game WithoutScene(Machine machine)
    {
        var game = new Game(machine, trials: null);
        game.Start();
        for (int frame = 0; !game.Loaded; frame++)
        {
            if (frame == MostFramesOfLoading)
                throw new InvalidOperationException($"The game does not start.\n{string.Join('\n', game.Get<Log>().TakeErrors())}");
            game.Step(default, 0);
        }
        return game;
    }

    /// <summary>For a machine on which no game can start: it only says why.</summary>
    public static Game Refusing(Machine machine, StartRefusal why)
    {
        var game = new Game(machine, new SaveTrials(machine.Store));
        game.Refuse(why);
        return game;
    }

    /// <summary>The engine's services can be had from the beginning, those of the game once it is <see cref="Loaded"/>.</summary>
    public T Get<T>()
        where T : class => _loop.Innermost.Get<T>();

    public void Step(Input input, float seconds)
    {
        _loop.Step(input, seconds);
        if (_starting is { HasFailed: true } && _trials != null)
            StartOver(_starting);
        else if (_starting is { Loaded: true })
            FinishStart();
    }

    public void Draw() => _loop.Draw();

    public void Dispose() => _loop.Quit();

    private void Start()
    {
        _starting = new GameManager(_loop, _trials);
        _starting.GameStart();
    }

    /// <summary>With a new engine, since nobody knows what a start has left behind that broke off halfway.</summary>
    private void StartOver(GameManager failed)
    {
        Log log = Get<Log>();
        failed.StopReporting();
        _loop.Quit();
        _loop = new GameLoop(_machine, log);
        if (failed.Refusal is { } why)
            Refuse(why);
        else
            Start();
    }

    private void FinishStart()
    {
        _starting = null;
        Loaded = true;
        if (_trials == null)
            return;
        if (_trials.News is { } news)
            SaveNotice.Tell(_loop, news);
        _machine.Store.PassTrial();
    }

    private void Refuse(StartRefusal why)
    {
        _starting = null;
        Refusal = why;
        SaveNotice.Refuse(_loop, why);
    }
}
