/*
 * Sails the whole liner with its guests and measures speed without drawing, then the time and
 * garbage of single frames. FramesAndGarbage starts a new process with Alone, where the program's
 * entry calls Sail; Headless runs in the present one. Both build a voyage, whose constructor also
 * sets up a loop that empties full tills as game time passes. Sail measures a minute with a
 * tapping player, lets ten minutes go by without one, and measures another minute.
 */
using System.Diagnostics;
using Marivos.Content;
using Marivos.Play;
using Pelorn;

namespace Marivos.Bench;

/// <summary>The whole liner at sea under the main screen: what a frame costs the main thread, and what it leaves behind.</summary>
public sealed class VoyageFigures : IDisposable
{
    public const string Alone = "--voyage";

    private const int FramesOfAMinute = 3600;
    private const float HeadlessFrameTime = 1 / 30f;
    private const int SecondsOfHurry = 600;
    private const float SecondsBetweenRounds = 2;

    private readonly Game _game;
    private readonly List<Building> _rooms;
    /// <summary>
    /// Decides how EmptyFullTills relieves a room: by the player's tap, or by quietly clearing its
    /// till once LeaveRunning has been called.
    /// </summary>
    private bool _playerTaps = true;

    /// <param name="Milliseconds">Of the main thread's own work, whatever else the machine does.</param>
    private readonly record struct Cost(double Milliseconds, long Bytes);

    private VoyageFigures(IScreen screen)
    {
        _game = Game.WithoutScene(new Machine(screen, new Silence(), new Store(), GameContent.Assembly));
        Parade.PutToSea(_game);
        DeckPages.WholeLiner(LifetimeScope.Running);
        _game.Get<SceneViewCtrl>().SetMainCameraSize(SceneViewCtrl.SizeMaxDefault);
        // Taken after the liner is complete, since rooms that come later would not have their
        // tills emptied.
        _rooms = BuildingManager.I.GetAllBuildings();
        // Hangs on the world's animation, so it runs every 2 s of game time, however fast the
        // steps follow each other.
        _game.Get<Stage>().World.Animate().Interval(SecondsBetweenRounds).Call(EmptyFullTills).Loop();
    }

    private static int Guests => VisitorManager.I.AllVisitors.Count;

    /// <summary>In a process of its own, where no other measure has had the game's code compiled.</summary>
    [Measure]
    public static void FramesAndGarbage()
    {
        using Process alone = Process.Start("dotnet", [typeof(VoyageFigures).Assembly.Location, Alone]);
        alone.WaitForExit();
    }

    [Measure]
    public static void Headless()
    {
        using var voyage = new VoyageFigures(new NoScreen());
        // The first 600 s of game time only warm up the code; the second 600 s are measured. If
        // they take 1500 ms of this thread's time, the speed is 400 times.
        voyage.Hurry();
        double before = ThreadTime.Milliseconds;
        voyage.Hurry();
        double speed = SecondsOfHurry * 1000 / (ThreadTime.Milliseconds - before);
        Figures.Print($"the whole liner at sea with {Guests} guests, headless", $"{speed:0} times", "over 400 times real time");
    }

    public static void Sail()
    {
        using var voyage = new VoyageFigures(new NoScreen { AtlasSize = 8192 });
        voyage.Begin();
        voyage.Print("first minute, a player empties the tills", voyage.Minute());
        voyage.LeaveRunning();
        voyage.Print("left running, with room in the tills", voyage.Minute());
    }

    public void Dispose()
    {
        // The log is fetched while the game can still be asked for it, but emptied after the game
        // is disposed, so that errors raised by the disposal are printed too.
        Log log = _game.Get<Log>();
        _game.Dispose();
        Array.ForEach(log.TakeErrors(), error => Console.Error.WriteLine(error));
    }

    /// <summary>As the game does behind the loading screen and after it.</summary>
    private void Begin()
    {
        // Saving, 3 s of play and the sweep come before the first measured minute, so that what
        // the set-up leaves to do isn't charged to its frames.
        _game.Get<Store>().Flush();
        Parade.Play(_game, 3);
        Leftovers.Sweep();
    }

    private void LeaveRunning()
    {
        // The tap has to be off before the ten minutes begin, so that they and the minute after
        // them run without a player. Steps of 0.1 s make 6000 of them instead of 36,000.
        _playerTaps = false;
        Parade.Play(_game, SecondsOfHurry, frameTime: 0.1f);
    }

    /// <summary>Otherwise all guests would stand still before the cash desks within three minutes, and cost next to nothing.</summary>
    private void EmptyFullTills()
    {
        foreach (Building room in _rooms)
        {
            // Passes over rooms with an empty till, those that can pay by themselves, and those
            // without an FsmImpl, for which the comparison with false also holds. MakeRoomUnseen
            // can therefore rely on FsmImpl being there.
            if (room.Data.StoreCoinCount == 0 || room.FsmImpl?.CanAutoPay() != false)
                continue;
            if (_playerTaps)
                room.OnTapCollectCoinView();
            else
                MakeRoomUnseen(room);
        }
    }

    private static void MakeRoomUnseen(Building room)
    {
        // The till is cleared first, so that the check for waiting guests finds room in it.
        room.Data.StoreCoinCount = 0;
        room.FsmImpl!.CheckWaitPayVisitor();
    }

    private void Hurry()
    {
        for (int frame = 0; frame < SecondsOfHurry / HeadlessFrameTime; frame++)
            _game.Step(default, HeadlessFrameTime);
    }

    /// <summary>At the pace of a window: the compiler has its time, and between two frames the processor's caches go cold.</summary>
    private Cost[] Minute()
    {
        var costs = new Cost[FramesOfAMinute];
        long start = Stopwatch.GetTimestamp();
        for (int frame = 0; frame < costs.Length; frame++)
        {
            costs[frame] = Frame();
            // Each frame is held to a timetable counted from the start of the minute, not from the
            // frame before. After a slow frame the rest shrinks or falls away, so a delay is
            // caught up instead of adding to all later ones.
            TimeSpan rest = TimeSpan.FromSeconds(frame * Parade.FrameTime) - Stopwatch.GetElapsedTime(start);
            if (rest > TimeSpan.Zero)
                Thread.Sleep(rest);
        }
        return costs;
    }

    private Cost Frame()
    {
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        double worked = ThreadTime.Milliseconds;
        _game.Step(default, Parade.FrameTime);
        _game.Draw();
        // The time is read before the bytes, as arguments are evaluated from left to right; the
        // Cost itself is a struct and adds no garbage.
        return new Cost(ThreadTime.Milliseconds - worked, GC.GetAllocatedBytesForCurrentThread() - allocated);
    }

    private void Print(string when, Cost[] costs)
    {
        double[] times = [.. costs.Select(cost => cost.Milliseconds).Order()];
        // Bytes become KB and are divided by the game time of the frames, not by the time the
        // measure took.
        double garbage = costs.Sum(cost => cost.Bytes) / 1024.0 / (costs.Length * Parade.FrameTime);
        int seen = _game.Get<Stage>().World.All<Puppet>().Count(puppet => puppet.InView);
        Figures.Print($"the whole liner at sea: {when}", "", $"{Guests} guests, {seen} people in view");
        Figures.Print("  the median frame, step and draw list", $"{times[times.Length / 2]:0.00} ms", "under 1 ms");
        // For 3600 frames this is index 3564 of the sorted times.
        Figures.Print("  the slowest of a hundred", $"{times[times.Length * 99 / 100]:0.00} ms", "under 2 ms");
        Figures.Print("  the slowest of all, first-time compiling included", $"{times[^1]:0.00} ms", "under 8 ms");
        Figures.Print("  garbage in a second", $"{garbage:0.0} KB", "under 20 KB");
    }
}
