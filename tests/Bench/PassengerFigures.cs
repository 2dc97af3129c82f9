using System.Diagnostics;
using Marivos.Content;
using Pelorn;

namespace Marivos.Bench;

/// <summary>The real game with its main screen, all rooms of the first deck at their best, and a hundred guests.</summary>
public static class PassengerFigures
{
    private const float FrameTime = 1 / 60f, HeadlessFrameTime = 1 / 30f;

    [Measure]
    public static void Passengers()
    {
        const int Frames = 18_000;
        using Game game = FullShip(new NoScreen());
        for (int i = 0; i < Frames; i++)
            game.Step(default, HeadlessFrameTime);
        TimeSpan before = Environment.CpuUsage.TotalTime;
        for (int i = 0; i < Frames; i++)
            game.Step(default, HeadlessFrameTime);
        double speed = Frames * HeadlessFrameTime / (Environment.CpuUsage.TotalTime - before).TotalSeconds;
        Figures.Print("a full first deck with 100 guests, headless, by processor time", $"{speed:0} times", "over 300 times real speed");
    }

    [Measure]
    public static void FullDeck()
    {
        const int Frames = 3600;
        using Game game = FullShip(new NoScreen(2560, 1080) { AtlasSize = 8192 });
        var pictures = game.Get<Pictures>();
        Play(game, 20);
        (double[] times, long[] bytes) = (new double[Frames], new long[Frames]);
        for (int i = 0; i < Frames; i++)
        {
            (long start, long before) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            game.Step(default, FrameTime);
            game.Draw();
            (bytes[i], times[i]) = (GC.GetAllocatedBytesForCurrentThread() - before, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        Array.Sort(times);
        int seen = game.Get<Stage>().World.All<Puppet>().Count(puppet => puppet.InView);
        Figures.Print($"a full deck, step and draw list ({seen} people in view), median", $"{times[Frames / 2]:0.00} ms", "under 4 ms");
        Figures.Print("  the slowest frame of a hundred", $"{times[Frames * 99 / 100]:0.00} ms");
        Figures.Print("  allocated in the median frame", $"{bytes.Order().ElementAt(Frames / 2)} bytes", "nothing");
        Figures.Print("  frames that allocate nothing", $"{100 * bytes.Count(n => n == 0) / Frames} %",
            "all in which nobody begins anything");
        Figures.Print("  allocated in a second", $"{bytes.Sum() / 1024 / (Frames * FrameTime):0} KB");

        Figures.Print("  frames of 180 that allocate while all 100 walk", $"{WhileAllWalk(game)}", "only those that save, one in 2 s");

        game.Get<MissionUIExecutor>().Show();
        Play(game, 1);
        Atlas("with a dialog");
        game.Get<MissionUIExecutor>().Hide();
        foreach (int floor in (int[])[FloorManager.Outside, 1, FloorManager.Outside, 1, 2, 1])
        {
            long start = Stopwatch.GetTimestamp();
            FloorManager.ChangeFloor(floor, true);
            game.Step(default, FrameTime);
            game.Draw();
            string view = floor == FloorManager.Outside ? "outside" : $"deck {floor}";
            Figures.Print($"first frame of {view}: {(pictures.Lacking ? "NOT whole" : "whole")}",
                $"{Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms", "whole");
            Play(game, 2);
            Atlas(view);
            foreach (Picture coarse in pictures.Resident.Where(picture => picture.Halvings > 0).Take(3))
                Figures.Print($"    coarse: {coarse}", $"{coarse.Bytes >> 10} KB");
        }
        Figures.Print("the process, without the atlas", $"{Environment.WorkingSet >> 20} MB", "under 600 MB");

        void Atlas(string when) => Figures.Print($"  atlas, {when}: {pictures.Resident.Count(picture => picture.Halvings > 0)} coarse",
            $"{pictures.Resident.Sum(picture => picture.Bytes) >> 20} MB", "none coarse; there are 256 MB");
    }

    private static int WhileAllWalk(Game game)
    {
        DeckPlan deck = MarivosManager.I.MarivosBody.GetFloor(1).Plan;
        Visitor[] guests = [.. VisitorManager.I.AllVisitors.Values];
        Array.ForEach(guests, guest => guest.ResetStatus(readyOutShip: false));
        BuildingManager.I.GetAllBuildings().ForEach(room => room.ResetStatus());
        Play(game, 5);
        foreach ((int i, Visitor guest) in guests.Index())
        {
            guest.Join(1);
            guest.Place = deck.ToUnits(new Vector2(38 + i * 0.3f, 2 + i % 3 * 0.6f));
            guest.Walk(deck.ToUnits(new Vector2(i % 2 == 0 ? 100 : 24, 2.6f)), null);
        }
        Play(game, 1);
        int frames = Enumerable.Range(0, 180).Count(_ => Figures.BytesAllocated(() => Play(game, FrameTime)) > 0);
        Array.ForEach(guests, guest => DeckFsmImpl.I.RandomVisitorInFloor(guest, 1, false));
        return frames;
    }

    private static Game FullShip(IScreen screen)
    {
        Game game = Game.WithoutScene(new Machine(screen, new Silence(), new Store(), typeof(Gallery).Assembly));
        while (!game.Loaded)
            game.Step(default, FrameTime);
        DeckPages.Full(LifetimeScope.Running);
        return game;
    }

    /// <summary>As if every picture came at once.</summary>
    private static void Play(Game game, float seconds)
    {
        var pictures = game.Get<Pictures>();
        for (int i = 0; i < seconds / FrameTime; i++)
        {
            game.Step(default, FrameTime);
            for (game.Draw(); pictures.Busy; game.Draw())
                Thread.Sleep(5);
        }
    }
}
