/*
 * Times a crowded first deck in three ways: headless speed, the cost of single frames, and
 * allocations while guests walk. Passengers only steps the game and divides game time by processor
 * time. FullDeck and FullDeckAtSea build a ship through Parade, let it play for 20 s, then pass
 * the same game to Frames and after it to Walking. That order matters, because Walking sends the
 * guests out and scatters them at its end, which would change the scene that Frames measures.
 */
using System.Diagnostics;
using System.Runtime;
using Marivos.Content;
using Marivos.Play;

namespace Marivos.Bench;

/// <summary>The real game with its main screen, all rooms of the first deck at their best, and a hundred guests.</summary>
public static class PassengerFigures
{
    private const float FrameTime = Parade.FrameTime;
    private const float HeadlessFrameTime = 1 / 30f;

    [Measure]
    public static void Passengers()
    {
        const int Frames = 18_000;
        using Game game = FullShip(new NoScreen());
        // A first round of 18,000 steps, 600 s of game time, goes unmeasured, so that start-up
        // work and first-time compiling stay out of the speed.
        for (int i = 0; i < Frames; i++)
            game.Step(default, HeadlessFrameTime);
        // Processor time is that of the whole process, so work on other threads counts against the
        // speed, while waiting for other programs doesn't. With 600 s played in 2 s of it, the
        // result is 300 times.
        TimeSpan before = Environment.CpuUsage.TotalTime;
        for (int i = 0; i < Frames; i++)
            game.Step(default, HeadlessFrameTime);
        double speed = Frames * HeadlessFrameTime / (Environment.CpuUsage.TotalTime - before).TotalSeconds;
        Figures.Print("a full first deck with 100 guests, headless, by processor time", $"{speed:0} times", "over 300 times real speed");
    }

    [Measure]
    public static void FullDeck()
    {
        using Game game = FullShip(Wide());
        Play(game, 20);
        Frames(game, "a busy deck");
        Walking(game, "at the quay");
    }

    [Measure]
    public static void FullDeckAtSea()
    {
        using Game game = FullShip(Wide(), atSea: true);
        Play(game, 20);
        Frames(game, "a busy deck at sea");
        Walking(game, "at sea");
    }

    /// <summary>
    /// Steps and draws 3600 frames and keeps three readings of each: time by the clock, the
    /// thread's own time, and bytes allocated. The two maxima, settled and saving, are gathered
    /// during the loop, because sorting afterwards loses which frame a time belonged to.
    /// </summary>
    private static void Frames(Game game, string where)
    {
        const int Count = 3600;
        var store = game.Get<Store>();
        double settled = 0;
        double[] times = new double[Count];
        double[] own = new double[Count];
        long[] bytes = new long[Count];
        double saving = 0;
        for (int i = 0; i < Count; i++)
        {
            long start = Stopwatch.GetTimestamp();
            double worked = ThreadTime.Milliseconds;
            int flushes = store.Flushes;
            long methods = JitInfo.GetCompiledMethodCount(currentThread: true);
            // Read last before the step and first after the drawing, so that the other readings
            // taken here don't add to the frame's bytes.
            long before = GC.GetAllocatedBytesForCurrentThread();
            game.Step(default, FrameTime);
            game.Draw();
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            own[i] = ThreadTime.Milliseconds - worked;
            // A frame counts as settled only if this thread compiled no method during it.
            // Otherwise the earlier maximum stands, so one frame with compiling can't raise the
            // figure.
            settled = JitInfo.GetCompiledMethodCount(currentThread: true) == methods ? Math.Max(settled, own[i]) : settled;
            // Takes only frames during which the store's count of flushes rose. If none did,
            // saving stays 0 and is printed as such.
            saving = store.Flushes > flushes ? Math.Max(saving, own[i]) : saving;
        }
        Array.Sort(times);
        Array.Sort(own);
        int seen = game.Get<Stage>().World.All<Puppet>().Count(puppet => puppet.InView);
        Figures.Print($"{where}, step and draw list ({seen} people in view), median", $"{times[Count / 2]:0.00} ms", "under 4 ms");
        // Index 3600 * 99 / 100 is 3564 in the sorted array, which leaves 35 frames that were
        // slower or equal.
        Figures.Print("  the slowest frame of a hundred", $"{times[Count * 99 / 100]:0.00} ms", "under 4 ms");
        Figures.Print($"  the slowest of all {Count}, by the clock", $"{times[^1]:0.00} ms", "other programs and the collector count too");
        Figures.Print("  the same by the main thread's own time", $"{own[^1]:0.00} ms", "code is compiled when it first runs");
        Figures.Print("  the same among those in which nothing is compiled", $"{settled:0.00} ms", "under 4 ms");
        Figures.Print("  the slowest frame that saves, one in 30 s", $"{saving:0.00} ms");
        Figures.Print("  calls to nodes in a frame", $"{game.Get<Stage>().Calls}");
        // Whole-number division rounds down, so 100 % appears only if not a single frame
        // allocated: 3599 of 3600 gives 99.
        Figures.Print(
            "  frames that allocate nothing",
            $"{100 * bytes.Count(n => n == 0) / Count} %",
            "all in which nobody begins anything"
        );
        Figures.Print("  allocated in a second", $"{bytes.Sum() / 1024 / (Count * FrameTime):0} KB");
    }

    private static void Walking(Game game, string where)
    {
        const int Count = 900;
        Parade.SetOut(game);
        // Allocations are gathered first and walking guests counted afterwards, so the number
        // printed is that of guests still walking when the last frame has run.
        int allocating = Parade.Allocations(game, Count).Count(bytes => bytes > 0);
        int walking = VisitorManager.I.AllVisitors.Values.Count(guest => guest.PersonSk.Stance == Stance.Walk);
        Figures.Print(
            $"  frames of {Count} that allocate while {walking} guests walk, {where}",
            $"{allocating}",
            "none; one that saves is not counted"
        );
        // Goes through a copy, so that placing a guest can't disturb the collection being
        // enumerated.
        foreach (Visitor guest in VisitorManager.I.AllVisitors.Values.ToList())
            DeckFsmImpl.I.RandomVisitorInFloor(guest, 1, false);
    }

    private static NoScreen Wide() => new(2560, 1080) { AtlasSize = 8192 };

    private static Game FullShip(IScreen screen, bool atSea = false) =>
        Parade.FullShip(new Machine(screen, new Silence(), new Store(), GameContent.Assembly), atSea);

    private static void Play(Game game, float seconds) => Parade.Play(game, seconds);
}
