using System.Diagnostics;
using Marivos.Content;

namespace Marivos.Bench;

public static class PassengerFigures
{
    private const int Aboard = 100, Frames = 18_000;
    private const float FrameTime = 1 / 30f;

    [Measure]
    public static void Passengers()
    {
        var store = new Store();
        var machine = new Machine(new NoScreen(), new Silence(), store, typeof(Gallery).Assembly);
        using (Game before = Game.WithoutScene(machine))
        {
            MarivosSaveModel save = before.Get<MarivosSaveModel>();
            foreach (System.Reflection.FieldInfo step in typeof(TutorialData).GetFields().Where(step => step.FieldType == typeof(bool)))
                step.SetValue(save.TutorialData, true);
            save.SaveTutorialData();
        }
        using var game = new Game(machine);
        while (!game.Loaded)
            game.Step(default, FrameTime);
        FloorManager.ChangeFloor(1, true);
        long start = Stopwatch.GetTimestamp();
        for (int i = 0; i < Aboard; i++)
            DeckFsmImpl.I.RandomVisitorInFloor(VisitorManager.I.ReplenishNormalVisitor(), 1, false);
        Figures.Print("a passenger made and put on deck", $"{Stopwatch.GetElapsedTime(start).TotalMilliseconds / Aboard:0.00} ms");

        for (int i = 0; i < Frames; i++)
            game.Step(default, FrameTime);
        (start, int clean) = (Stopwatch.GetTimestamp(), 0);
        for (int i = 0; i < Frames; i++)
        {
            long bytes = GC.GetAllocatedBytesForCurrentThread();
            game.Step(default, FrameTime);
            clean += GC.GetAllocatedBytesForCurrentThread() == bytes ? 1 : 0;
        }
        double speed = Frames * FrameTime / Stopwatch.GetElapsedTime(start).TotalSeconds;
        Figures.Print($"{Aboard} passengers on deck, headless", $"{speed:0} times", "over 300 times real speed");
        Figures.Print("frames that allocate nothing", $"{100 * clean / Frames} %", "all in which nobody sets out or arrives");
    }
}
