namespace Marivos;

/// <summary>The whole game on some machine: a window, or nothing at all.</summary>
public sealed class Game : IDisposable
{
    private const int MostFramesOfLoading = 1000;

    private readonly GameLoop _loop;
    private readonly GameManager _manager;

    /// <summary>Starts as for a player: the next frames bring the loading screen, and then the scene.</summary>
    public Game(Machine machine)
        : this(machine, withScene: true) { }

    private Game(Machine machine, bool withScene)
    {
        RecordShapes.PrepareAside();
        _loop = new GameLoop(machine);
        _manager = new GameManager(_loop, withScene);
        _manager.GameStart();
    }

    /// <summary>All services are there and have their data; the scene, if there is to be one, is built.</summary>
    public bool Loaded => _manager.Loaded;

    /// <summary>The player has chosen to leave.</summary>
    public bool QuitAsked => _loop.Get<ISystemServices>().QuitAsked;

    /// <summary>What was drawn last.</summary>
    public Frame Frame => _loop.Frame;

    /// <summary>
    /// For gallery pages and small tests: <see cref="Loaded"/> at once, with every service, table and record, but with no loading
    /// screen and no scene. No time has passed.
    /// </summary>
    public static Game WithoutScene(Machine machine)
    {
        var game = new Game(machine, withScene: false);
        for (int frame = 0; !game.Loaded; frame++)
        {
            if (frame == MostFramesOfLoading)
                throw new InvalidOperationException($"The game does not start.\n{string.Join('\n', game.Get<Log>().TakeErrors())}");
            game.Step(default, 0);
        }
        return game;
    }

    /// <summary>The engine's services can be had from the beginning, those of the game once it is <see cref="Loaded"/>.</summary>
    public T Get<T>()
        where T : class => _loop.Innermost.Get<T>();

    public void Step(Input input, float seconds) => _loop.Step(input, seconds);

    public void Draw() => _loop.Draw();

    public void Dispose() => _loop.Quit();
}
