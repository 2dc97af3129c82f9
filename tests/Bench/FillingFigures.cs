/*
 * Measures the processor time that the whole process spends on a frame of the liner in a real
 * window, at sea and in port. Fill builds the game and the ship, then goes through decks and
 * camera sizes; Look points the camera and Measure plays the frames. An instance serves one game
 * and keeps using it, so the game must outlive it.
 */
using System.Diagnostics;
using Marivos.Content;
using Marivos.Desktop;
using Marivos.Play;
using Pelorn;

namespace Marivos.Bench;

/// <summary>What it takes to fill the window with the whole liner: without a graphics card, all of it is the processor's work.</summary>
public sealed class FillingFigures(Game game)
{
    private const int Frames = 60;
    private const float FrameTime = 1f / Frames;
    private const string Aim = "under 100 ms in software";

    /// <summary>At 60 frames a second.</summary>
    private const string AimOfTwoCores = "under 33 ms in software";

    private readonly Pictures _pictures = game.Get<Pictures>();
    private readonly SceneViewCtrl _view = game.Get<SceneViewCtrl>();

    [Measure]
    public static void AtSea() => Fill("at sea", Parade.PutToSea);

    [Measure]
    public static void InPort() => Fill("in port", _ => { });

    private static void Fill(string where, Action<Game> begin)
    {
        using var window = new DesktopScreen("Bench", 1600, 900);
        using var game = Game.WithoutScene(new Machine(window, new Silence(), new Store(), GameContent.Assembly));
        begin(game);
        DeckPages.WholeLiner(LifetimeScope.Running);
        var figures = new FillingFigures(game);
        foreach (int deck in (int[])[1, 2, 3])
        foreach (float size in (float[])[SceneViewCtrl.SizeMaxDefault, SceneViewCtrl.SizeMinDefault])
            figures.Look(deck, size, $"deck {deck} {where}, at size {size}");
        figures.Look(FloorManager.LowerHold, SceneViewCtrl.SizeMaxDefault, $"the lower hold {where}");
        figures.Look(FloorManager.Outside, SceneViewCtrl.SizeMaxDefault, $"the outside {where}");
        // The settings stay open from here on, over the outside view which the last Look left
        // behind.
        game.Get<SettingPanelExecutor>().Show();
        figures.Measure($"the same behind the settings", AimOfTwoCores);
    }

    private void Look(int deck, float size, string what)
    {
        FloorManager.ChangeFloor(deck, true);
        // Aims at the middle room from left to right: of five rooms, the third. A deck without
        // rooms leaves the camera's place and size as they were.
        Building[] rooms = [.. BuildingManager.I.GetAllBuildings().Where(room => room.Config.Floor == deck)];
        if (rooms is not [])
            _view.SetMainCamera(rooms.OrderBy(room => room.WorldPlace.X).ElementAt(rooms.Length / 2).WorldPlace, size);
        Measure(what, Aim);
    }

    private void Measure(string what, string aim)
    {
        // Plays at least 60 frames untimed, and more while pictures are in work, so that their
        // making does not count.
        for (int frame = 0; frame < Frames || _pictures.Busy; frame++)
            Play();
        TimeSpan before = Environment.CpuUsage.TotalTime;
        long start = Stopwatch.GetTimestamp();
        for (int frame = 0; frame < Frames; frame++)
            Play();
        double took = Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames;
        // Processor time adds up over the cores and can exceed the time on the clock: four cores
        // busy for 10 ms count as 40 ms. That is why both are printed.
        double worked = (Environment.CpuUsage.TotalTime - before).TotalMilliseconds / Frames;
        Figures.Print($"all cores' work for a frame of {what}", $"{worked:0} ms", $"{aim}; there after {took:0} ms");
    }

    private void Play()
    {
        game.Step(default, FrameTime);
        game.Draw();
    }
}
