using System.Diagnostics;
using Marivos.Content;

namespace Marivos.Desktop;

/// <summary>The ways in which the program runs. Each answers whether all went well.</summary>
internal sealed class RunModes(Options options)
{
    private const string Title = "Marivos";

    /// <summary>In seconds. Late pictures hold up several frames in a row as well, but each for little more than half a second.</summary>
    private const float UnseenFrame = 0.8f;

    private static readonly TimeSpan FrameWhileWaiting = TimeSpan.FromSeconds(1 / 12.0);
    private static readonly TimeSpan FrameWhileBaking = TimeSpan.FromSeconds(1 / 25.0);

    /// <summary>The folder of the saved game; none for a new player who is forgotten at the end.</summary>
    private readonly string? _folder = options.Data ?? (options is { Live: true, Gallery: null } ? Path.Combine(UserData, Title) : null);

    private readonly CacheWarmer _cacheWarmer = new();
    private readonly DesktopGraphics _graphics = new();
    private readonly LitDisplay _display = new();
    private float _lastFrame;

    private static string UserData =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    private (int Width, int Height) Size => options.Window ?? (1920, 1080);

    public bool Start()
    {
        Leftovers.ShareHeaps();
        NativeParts.Check();
        StartupPreloader.Compile(options.Live ? "play" : "other");
        using var claim = new FolderLock(_folder);
        if (options.Live)
            return Live(claim.Refusal);
        if (claim.Refusal != null)
            throw new StartupError($"The saved game in {_folder} can't be opened: Marivos runs already, or the folder can't be written.");
        StartupPreloader.ReadAllContent();
        if (options.Bake)
            return Bake();
        if (options.Headless)
            return options.Days is { } days ? LetRobotLive(days) : LetRobotPlay(null);
        using var screen = new DesktopScreen(Title, Size.Width, Size.Height);
        return options switch
        {
            { Sheets: { } folder } => Sheets(screen, folder),
            { Tour: not null } => LetRobotPlay(screen),
            _ => Picture(screen, Begin(MachineWith(screen), Browser()), options.Picture!),
        };
    }

    private Machine MachineWith(IScreen screen) =>
        new(
            screen,
            new Silence(),
            new Store(_folder == null ? null : Path.Combine(_folder, "game.json")),
            GameContent.Assembly,
            options.Seed ?? 1
        )
        {
            Developer = options.Developer,
        };

    private string[] Pages()
    {
        using var game = Game.WithoutScene(MachineWith(new NoScreen()).WithGallery() with { Store = new Store() });
        return [.. game.Get<Catalogue>().Under(Gallery.Label)];
    }

    private GalleryBrowser? Browser() => options.Gallery == null ? null : new GalleryBrowser(Pages(), options.Gallery);

    private static Game Begin(Machine machine, GalleryBrowser? browser, StartRefusal? refusal = null)
    {
        Game game = refusal is { } why ? Game.Refusing(machine, why) : browser?.Open(machine) ?? new Game(machine);
        game.Get<Log>().Written += line =>
        {
            if (machine.Developer || line.Severity != Severity.Info)
                Console.Error.WriteLine(line);
        };
        return game;
    }

    /// <param name="refusal">With one, the window only shows its sentence, and the folder is left alone.</param>
    private bool Live(StartRefusal? refusal)
    {
        string? folder = refusal == null ? _folder : null;
        using var signals = new CloseSignals();
        using var sound = new DesktopSound(GameContent.Assembly);
        string? placeFile = folder == null ? null : Path.Combine(folder, "window.json");
        EarlyScreen early = options.Window == null ? EarlyScreen.AsLastTime(placeFile) : new EarlyScreen(Size.Width, Size.Height);
        GalleryBrowser? browser = Browser();
        Task<Game>? begun = browser == null ? StartupPreloader.UpToFirstPicture(NewGame) : null;
        using DesktopScreen screen =
            options.Window == null ? new DesktopScreen(Title, placeFile) : new DesktopScreen(Title, Size.Width, Size.Height);
        StartupLog? moments = options.Timed ? new StartupLog() : null;
        Game game = begun?.GetAwaiter().GetResult() ?? NewGame();
        early.HandTo(screen);
        game.Draw();
        moments?.Note(game);
        StartupPreloader.ReadAllContent();
        _graphics.Open(screen);
        sound.Open();
        var input = new DesktopInput(screen, signals);
        using var lostScreen = new LostScreen(() => game.Dispose());
        using var sessionEnd = new SessionEnd(() => game.Dispose());
        while (Play(game, input, browser, moments))
            game = NewGame();
        Exit.InAnyCase(game.EndedWell ? 0 : 1);
        return game.EndedWell;

        Game NewGame() =>
            Begin(
                MachineWith(early) with
                {
                    Sound = sound,
                    Seed = options.Seed ?? Environment.TickCount,
                    System = new DesktopSystem(folder),
                    Graphics = _graphics,
                    WallClock = new DesktopClock(),
                    TimeServers = new DesktopTimeServers(),
                },
                browser,
                refusal
            );
    }

    /// <summary>Until the game ends. True if that is because a page of the gallery was turned.</summary>
    private bool Play(Game game, DesktopInput input, GalleryBrowser? browser, StartupLog? moments)
    {
        using (game)
        {
            long last = Stopwatch.GetTimestamp();
            do
            {
                if (game.QuitAsked || moments is { AllHaveCome: true } || !input.Next(out Input now))
                    return false;
                _graphics.Pace(now.Unfocused);
                _display.Follow(isSeen: !now.Minimised);
                long time = Stopwatch.GetTimestamp();
                game.Step(now, SailOnUnseen(game, now, (float)Stopwatch.GetElapsedTime(last, time).TotalSeconds));
                input.Show(game.Get<Pointer>().Shape);
                game.Draw();
                moments?.Note(game);
                LookAfterPictures(game, time);
                last = time;
            } while (browser?.Turn() != true);
            return true;
        }
    }

    /// <summary>
    /// Wayland lets a window that is covered, on another desktop or behind the lock draw only once a second, and does not tell it. The game
    /// takes no such frame in full, but there the ship is to sail on at her usual speed. Gives what is left for the frame itself.
    /// </summary>
    private float SailOnUnseen(Game game, in Input now, float seconds)
    {
        float steady = MathF.Min(seconds, _lastFrame); // a longer hitch comes alone, and so does a sleep of the machine
        _lastFrame = seconds;
        if (steady < UnseenFrame || now.Down) // whoever holds the button looks on
            return seconds;

        // Keys and the wheel count once, in the frame itself.
        var nothingDone = new Input(now.Place, Down: false) { Unfocused = now.Unfocused, Minimised = now.Minimised };
        for (; steady > Clock.LongestFrame; steady -= Clock.LongestFrame)
        {
            game.Step(nothingDone, Clock.LongestFrame);
            seconds -= Clock.LongestFrame;
        }
        return seconds;
    }

    private void LookAfterPictures(Game game, long frameBegan)
    {
        if (!game.Loaded || options.Gallery != null)
            return;
        bool playerWaits = game.Get<Stage>().Curtained && game.Get<Pictures>().Awaited > 0;
        _cacheWarmer.Paused = playerWaits;
        if (!playerWaits)
            _cacheWarmer.Begin(game.Get<IScreen>().Height);

        // Without a graphics card the frames would take every core from the bakers.
        if (!playerWaits && !_cacheWarmer.IsInAHurry || !Gl.InSoftware)
            return;
        TimeSpan rest = (playerWaits ? FrameWhileWaiting : FrameWhileBaking) - Stopwatch.GetElapsedTime(frameBegan);
        if (rest > TimeSpan.Zero)
            Thread.Sleep(rest);
    }

    private bool Picture(DesktopScreen screen, Game game, params string[] files)
    {
        using var robot = new Robot(game);
        var screenshotRecorder = new ScreenshotRecorder(robot, screen);
        if (options.Gallery == null)
            screenshotRecorder.AwaitScene();
        foreach (string file in files)
        {
            robot.Run(options.After);
            screenshotRecorder.Keep(file);
        }
        return game.Get<Log>().TakeErrors() is [];
    }

    private bool Sheets(DesktopScreen screen, string folder)
    {
        string[] pages = Array.FindAll(Pages(), page => page.Contains(options.Gallery ?? "", StringComparison.OrdinalIgnoreCase));
        bool well = true;
        foreach (string page in pages)
        {
            Console.WriteLine(page);
            well &= Picture(
                screen,
                Begin(MachineWith(screen), new GalleryBrowser(pages, page)),
                [.. Series(page).Select(name => ScreenshotRecorder.FileOf(folder, name))]
            );
        }
        ScreenshotRecorder.LayOnSheets(folder, [.. pages.SelectMany(Series)]);
        return well;

        IEnumerable<string> Series(string page) => Enumerable.Range(1, options.Series).Select(nth => nth == 1 ? page : $"{page} {nth}");
    }

    private bool LetRobotPlay(DesktopScreen? screen)
    {
        IScreen seen = screen ?? (IScreen)new NoScreen(Size.Width, Size.Height);
        RobotCareer career = CareerOn(seen);
        long start = Stopwatch.GetTimestamp();
        if (screen == null)
            career.Play(options.For);
        else
            career.Sit((robot, player) => Tour(new ScreenshotRecorder(robot, screen) { Watches = true }, player));
        foreach (string line in career.Report())
            Console.WriteLine(line);
        Console.WriteLine($"{Effort(career, start)}, {career.Errors.Count} errors");
        return career.Errors is [];
    }

    private bool LetRobotLive(int days)
    {
        RobotCareer career = CareerOn(new NoScreen(Size.Width, Size.Height));
        var log = new CareerLog(career.Diary, career.Goods, Console.WriteLine);
        long start = Stopwatch.GetTimestamp();
        career.Live(days, log);
        log.Close();
        foreach (string line in career.Summary())
            Console.WriteLine(line);
        if (_folder != null)
            File.WriteAllLines(Path.Combine(_folder, "diary.txt"), career.Diary.Lines);
        Console.WriteLine(Effort(career, start));
        Console.WriteLine(log.LastLine(career.Errors.Count));
        return career.Errors is [];
    }

    private RobotCareer CareerOn(IScreen screen) =>
        new(MachineWith(screen)) { Whims = options.Careless ? new RandomSource(options.Seed ?? 1) : null };

    private string Effort(RobotCareer career, long start)
    {
        double played = career.Diary.Seconds;
        double took = Stopwatch.GetElapsedTime(start).TotalSeconds;
        return $"{played:0} s played in {took:0.0} s, {played / took:0.#} times real time; seed {options.Seed ?? 1}, {career.Taps} taps";
    }

    private void Tour(ScreenshotRecorder screenshotRecorder, RobotPlayer player)
    {
        void Keep(string what) => screenshotRecorder.Keep(ScreenshotRecorder.FileOf(options.Tour!, $"{player.Diary.Seconds:00000} {what}"));
        player.Diary.Happened += Keep;
        try
        {
            player.Play(options.For);
        }
        finally
        {
            Keep("end");
        }
    }

    private bool Bake()
    {
        const int Bar = 40;
        Queue<Recipe> recipes = CacheWarmer.Everything();
        var log = new Log();
        log.Listen();
        long start = Stopwatch.GetTimestamp();
        Lock telling = new();
        int all = recipes.Count;
        int done = 0;
        CacheWarmer.StockAll(new PictureCache(PictureCache.UsersFolder), recipes, Environment.ProcessorCount, Tell);
        Console.WriteLine($" in {Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s");
        LogLine[] errors = log.TakeErrors();
        Array.ForEach(errors, error => Console.Error.WriteLine(error));
        return errors is [];

        void Tell()
        {
            lock (telling)
                if (++done * Bar / all > (done - 1) * Bar / all)
                    Console.Write($"\rBaking [{new string('#', done * Bar / all), -Bar}] {done} of {all}");
        }
    }
}
