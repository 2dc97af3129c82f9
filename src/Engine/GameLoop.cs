using System.Diagnostics;
using System.Reflection;
using Vandrel.Identifier;

namespace Marivos.Engine;

/// <summary>What the game runs on. Desktop and tests differ in nothing but this.</summary>
public sealed record Machine(IScreen Screen, ISound Sound, Store Store, Assembly Content, int Seed = 1)
{
    public ISystemServices System { get; init; } = new NoSystem();
    public IGraphics Graphics { get; init; } = new NoGraphics();
    public IWallClock WallClock { get; init; } = new SimulatedClock();
    public ITimeServers TimeServers { get; init; } = new NoTimeServers();

    /// <summary>Templates that are no part of the game, such as the pages of the gallery.</summary>
    public Assembly[] MoreTemplates { get; init; } = [];

    /// <summary>None: that of the user.</summary>
    public PictureCache? PictureCache { get; init; }

    /// <summary>Pictures are fetched before they come into view. A scout wants to hear only of what is seen.</summary>
    public bool LooksAhead { get; init; } = true;

    /// <summary>The tools for testing are within the player's reach.</summary>
    public bool Developer { get; init; }
}

/// <summary>The scope of the engine's own services, above all others, and the order of a frame.</summary>
public sealed partial class GameLoop : LifetimeScope
{
    private const float FixedStep = 0.02f;

    /// <summary>Half a second: ample for pictures that are in the cache.</summary>
    private static readonly long LongestCut = Stopwatch.Frequency / 2;

    /// <summary>
    /// Those that must be baked first take longer, and so do all on a busy computer. The window keeps the old view for a second, since a
    /// longer standstill would look like a fault, and only then shows a curtain.
    /// </summary>
    private static readonly long LongestHold = Stopwatch.Frequency;

    /// <summary>With so much of the scene there, the rest is waited for half as long again: a curtain would only flash.</summary>
    private const float NearlyAll = 0.9f;

    /// <summary>For what comes into view unforeseen. From the cache it takes a millisecond or two.</summary>
    private static readonly long LongestPause = Stopwatch.Frequency / 40;

    /// <summary>The same if nothing stands in for it, as when it must be baked first: better a late frame than a guest without a head.</summary>
    private static readonly long LongestGap = LongestCut;

    private readonly Machine _machine;
    private readonly Log _log;
    private readonly Clock _clock;
    private readonly MainThread _mainThread;
    private readonly Tweens _tweens = new();
    private readonly Stage _stage;
    private readonly Camera _camera;
    private readonly Pointer _pointer;
    private readonly Pictures _pictures;
    private readonly PicturePrefetcher? _picturePrefetcher;
    private bool _sceneIsLate;
    private float _untilFixed;

    /// <param name="log">That of an earlier try to start, whose listeners go on hearing.</param>
    public GameLoop(Machine machine, Log? log = null)
    {
        _log = log ?? new Log();
        _machine = machine;
        _log.Listen();
        _clock = new Clock(machine.WallClock);
        _mainThread = new MainThread(_clock);
        _pictures = new Pictures(machine.Screen, machine.PictureCache);
        _stage = new Stage(this, _clock);
        _camera = new Camera(machine.Screen);
        _picturePrefetcher = _pictures.HasAtlas && machine.LooksAhead ? new PicturePrefetcher(_stage.World, _pictures) : null;
        _pointer = new Pointer(_stage, _camera, _clock);
        Pelorn();
    }

    /// <summary>Once, while all services are still there: the last moment to save.</summary>
    public event Action? Quitting;

    /// <summary>
    /// With true when a new scene's pictures have not come in time, and with false when they are there. What a listener puts on the
    /// canvas is in that very frame.
    /// </summary>
    public event Action<bool>? SceneLate;

    public bool Developer => _machine.Developer;

    public Frame Frame { get; } = new();

    private I18n Texts => field ??= Get<I18n>();

    protected override void Configure()
    {
        Register(_log);
        Register(_clock);
        Register(_machine.TimeServers);
        Register(_mainThread);
        Register(new RandomSource(_machine.Seed));
        Register(_tweens);
        Register(_stage);
        Register(_camera);
        Register(_pointer);
        Register(new GlobalClickedUtils(_clock));
        var sounds = new Sounds(_machine.Sound, _machine.Content, _clock, _tweens);
        _pointer.MinimisedChanged += minimised => sounds.Away = minimised;
        Register(sounds);
        Serve(_machine.Store);
        Register(_machine.System);
        Register(_machine.Graphics);
        Register(new DeviceIdentifier(_machine.System));
        var tables = new Tables(_machine.Content);
        Register(tables);
        Register(_pictures);
        Register(new Outfits(_pictures));
        Borrow(_machine.Screen);
        Register(new Catalogue(_pictures, tables, [_machine.Content, .. _machine.MoreTemplates]));
        Serve(new I18n(_machine.Content, _machine.System.Locales));
        Serve(new TextServices(_pictures, _machine.Screen, _clock));
        ServeOtherWays();
    }

    public void Step(Input input, float seconds)
    {
        TakeThread();
        _clock.Step(seconds);
        float frameTime = _clock.FrameTime;
        _mainThread.Run();
        _stage.Canvas.Fit(_machine.Screen);
        _stage.Canvas.Reading = Texts.RightToLeft ? Reading.RightToLeft : Reading.LeftToRight;
        (bool, bool) window = (_pointer.Focused, _pointer.Minimised);
        _pointer.Take(input);
        if (window != (_pointer.Focused, _pointer.Minimised))
            _machine.Store.Flush(); // after all who heard of it have saved
        if (_pointer.Minimised)
            return; // the player is away, and the game makes up for that time when the window is back
        for (_untilFixed += frameTime; _untilFixed >= FixedStep; _untilFixed -= FixedStep)
            Run(PlayerLoopTiming.FixedUpdate, FixedStep);
        Run(PlayerLoopTiming.Start);
        _stage.StartNew();
        Run(PlayerLoopTiming.Update, frameTime);
        _stage.Update(frameTime);
        _tweens.Step(frameTime);
        Run(PlayerLoopTiming.LateUpdate, frameTime);
        _stage.LateUpdate(frameTime);
        _mainThread.EndFrame();
        _stage.LayOutNew();
        _stage.BuryDead();
    }

    public void Quit()
    {
        TakeThread();
        _machine.Store.KeepPromises(); // their texts may need services
        foreach (Action listener in Delegate.EnumerateInvocationList(Quitting))
            Stage.Guard(listener, static listener => listener());
        Quitting = null;
        Dispose();
        _machine.Store.FlushAndWait(); // it may have served an earlier game, and a service is disposed of only once
    }

    /// <summary>Apart from the step, so that a simulation can leave it out.</summary>
    public void Draw()
    {
        TakeThread();
        _stage.Canvas.Fit(_machine.Screen); // the window may have opened since the last step
        Compose();
        if (_pictures.TakeCut())
        {
            AwaitPictures(_stage.Curtained ? LongestCut : LongestHold);
            if (_pictures.ProgressInView > NearlyAll)
                AwaitPictures(LongestCut);
            _picturePrefetcher?.LookAtAll(_camera.View, _camera.PixelsPerUnit);
            if (_pictures.Lacking)
                SetSceneLate(true);
        }
        else
        {
            if (_pictures.HasNewInView)
                AwaitPictures(LongestPause);
            _picturePrefetcher?.LookAtNextPart(_camera.View, _camera.PixelsPerUnit);
        }
        if (_sceneIsLate && !_pictures.Lacking)
            SetSceneLate(false);
        _machine.Screen.Show(Frame);
        if (_pictures.TakeSettled())
            Leftovers.SweepLatest();
    }

    /// <summary>From here on this is the game whose services are meant and whose log is written, on this thread.</summary>
    private void TakeThread()
    {
        Running = this;
        _log.Listen();
    }

    /// <summary>What comes may show that more is in view, since a picture's size is not known before, or take another's room.</summary>
    private void AwaitPictures(long atMost)
    {
        long begun = Stopwatch.GetTimestamp();
        while (_pictures.Lacking && Stopwatch.GetTimestamp() < begun + atMost)
        {
            _pictures.Await(begun + atMost);
            Compose();
        }
        // From now on only for what is missing, not for what would be sharper or turned round.
        while (_pictures is { Lacking: true, GapsSeen: > 0 } && Stopwatch.GetTimestamp() < begun + LongestGap)
        {
            _pictures.Await(Stopwatch.GetTimestamp() + LongestPause);
            Compose();
        }
        _pictures.HasNewInView = false; // what is still in the oven is not waited for again
    }

    private void SetSceneLate(bool late)
    {
        _sceneIsLate = late;
        SceneLate?.Invoke(late);
        Compose();

        // The curtain itself may have left the atlas, and until it is back there is only the bare sea.
        long latest = Stopwatch.GetTimestamp() + LongestCut;
        while (late && _pictures.GapsHeldBack > 0 && Stopwatch.GetTimestamp() < latest)
        {
            _pictures.Await(Stopwatch.GetTimestamp() + LongestPause);
            Compose();
        }
    }

    private void Compose()
    {
        _pictures.Deliver();
        _stage.Settle();
        Frame.Clear(_clock.Seconds);
        Frame.Density = _camera.PixelsPerUnit;
        _stage.World.Draw(Frame, _camera.View);
        if (_stage.Curtained)
            Frame.Clear(_clock.Seconds);
        _stage.Canvas.Draw(Frame, _machine.Screen);
        Frame.End();
    }
}
