/*
 * Plays the whole liner in a process of its own and prints how soon decks appear, how many frames
 * lack pictures during a drag, and how much memory is used. PlayInAWindow sets the order: change
 * decks twice, drag at four sizes, heel, then tour the screens, with the memory printed before and
 * after the tour. Frame plays one frame and Settle waits until the pictures are done, so that one
 * part's leftover work does not fall into the next. The game draws to Glimpses, which passes on
 * the atlas but not the frames.
 */
using System.Diagnostics;
using Marivos.Content;
using Marivos.Desktop;
using Pelorn;

namespace Marivos.Bench;

/// <summary>The whole liner at sea in a real window: what it takes of the memory, and how soon a deck is there.</summary>
public sealed class LinerFigures(Game game)
{
    public const string Alone = "--liner";

    private const float FrameTime = 1 / 60f;

    /// <summary>A brisk drag, in heights of the view a second.</summary>
    private const float DragSpeed = 2;

    /// <summary>
    /// Deck 1 has to come last: Drag follows ChangeDecks and takes the rooms of deck 1 without
    /// changing the floor itself. It also makes the second round begin with a real change, from 1
    /// to 2.
    /// </summary>
    private static readonly int[] Floors = [2, 3, FloorManager.LowerHold, FloorManager.Outside, 1];
    private static readonly float[] Zooms = [SceneViewCtrl.SizeMaxDefault, 7, 5, SceneViewCtrl.SizeMinDefault];

    private readonly Pictures _pictures = game.Get<Pictures>();
    private readonly SceneViewCtrl _view = game.Get<SceneViewCtrl>();

    /// <summary>In a process of its own, which no other measure has used.</summary>
    [Measure]
    public static void MemoryAndDecks()
    {
        using Process alone = Process.Start("dotnet", [typeof(LinerFigures).Assembly.Location, Alone, "1920x1080"]);
        alone.WaitForExit();
    }

    public static void PlayInAWindow(string size)
    {
        Leftovers.ShareHeaps();
        // Width and height joined by an x: "1920x1080" gives 1920 and 1080. Anything but whole
        // numbers there throws.
        int[] sides = Array.ConvertAll(size.Split('x'), int.Parse);
        using var window = new DesktopScreen("Bench", sides[0], sides[1]);
        var screen = new Glimpses(window);
        using var game = Game.WithoutScene(new Machine(screen, new Silence(), new Store(), GameContent.Assembly));
        Play.Parade.PutToSea(game);
        DeckPages.WholeLiner(LifetimeScope.Running);
        CacheWarmer.StockTheShip(new PictureCache(PictureCache.UsersFolder), window.Height); // as a game does after its start
        var figures = new LinerFigures(game);
        figures.Settle();
        Leftovers.Sweep(); // as behind the loading screen
        figures.ChangeDecks("for the first time");
        // By now each deck has been shown once, so this round tells what coming back to it costs.
        figures.ChangeDecks("again");
        foreach (float zoom in Zooms)
            figures.Drag(zoom);
        figures.Heel();
        figures.Memory($"after all this, {VisitorManager.I.AllVisitors.Count} guests, window of {size}");
        figures.Tour();
        figures.Memory("after a tour of all decks, rooms and large screens");
    }

    private void ChangeDecks(string when)
    {
        foreach (int floor in Floors)
        {
            // Three clocks start before the change of floor: the time that passes, the work of all
            // threads, and that of this thread alone. Together they tell waiting from working.
            long start = Stopwatch.GetTimestamp();
            TimeSpan worked = Environment.CpuUsage.TotalTime;
            double own = ThreadTime.Milliseconds;
            FloorManager.ChangeFloor(floor, true);
            // Draws at least once and goes on until no picture is lacking, so the time covers all
            // frames up to the first whole one.
            do Frame();
            while (_pictures.Lacking);
            double all = (Environment.CpuUsage.TotalTime - worked).TotalMilliseconds;
            Figures.Print(
                $"first whole frame of {(floor == FloorManager.Outside ? "the outside" : $"deck {floor}")}, {when}",
                $"{Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms",
                $"under 48 ms; the main thread worked {ThreadTime.Milliseconds - own:0} ms, all {all:0}"
            );
            Settle();
        }
    }

    /// <summary>From stern to bow and back, at the pace of a real window.</summary>
    private void Drag(float zoom)
    {
        Vector2[] rooms = [.. BuildingManager.I.GetAllBuildings().Where(room => room.Config.Floor == 1).Select(room => room.WorldPlace)];
        Vector2 stern = rooms.MinBy(room => room.X);
        Vector2 bow = rooms.MaxBy(room => room.X);
        // There and back is twice the distance, and a frame covers DragSpeed heights of zoom * 2
        // each, times FrameTime. At zoom 5 that is 2 * 10 / 60, a third of a unit, so rooms 50
        // units apart take about 300 frames.
        int frames = (int)(2 * Vector2.Distance(stern, bow) / (DragSpeed * zoom * 2 * FrameTime));
        _view.SetMainCamera(stern, zoom);
        Settle();
        // Gaps counts frames in which a picture was missing, soft those in which one was still
        // lacking when drawn.
        int gaps = 0;
        int soft = 0;
        for (int frame = 0; frame < frames; frame++)
        {
            // The weight falls from 1 to 0 and rises again: of 300 frames, the first is at the
            // stern, frame 150 at the bow, and frame 225 halfway back.
            _view.SetMainCamera(Vector2.Lerp(bow, stern, MathF.Abs(1 - 2f * frame / frames)), zoom);
            Frame();
            gaps += _pictures.GapsSeen > 0 ? 1 : 0;
            soft += _pictures.Lacking ? 1 : 0;
            // Gives the threads that make pictures the time they would have between the frames of
            // a real window.
            Thread.Sleep(TimeSpan.FromSeconds(FrameTime));
        }
        Figures.Print($"dragged along deck 1 at size {zoom}: frames of {frames} that miss a picture", $"{gaps}", "none");
        Figures.Print("  in which one is not yet sharp", $"{soft}");
        // Looks at the pictures held at the end of the drag, not at single frames.
        Figures.Print("  pictures left coarse for lack of room", $"{_pictures.Resident.Count(picture => picture.Squeezes > 0)}", "none");
    }

    /// <summary>What is turned needs room for each picture in one piece, and hull and houses are among the largest.</summary>
    private void Heel()
    {
        FloorManager.ChangeFloor(FloorManager.Outside, true);
        // Lets the upright ship's pictures come first, then those of the turned one. Nothing is
        // printed here; the effect shows in the memory figures that follow.
        Settle();
        ShipAndWharfManager.I.SetShipRate(0.1f);
        Settle();
    }

    /// <summary>As somebody does who wants to see everything: it fills the atlas and leaves the collector the most.</summary>
    private void Tour()
    {
        UIExecutor[] screens =
        [
            game.Get<ShopPanelUIExecutor>(),
            game.Get<IllustratedPanelUIExecutor>(),
            game.Get<MarivosSkinUIExecutor>(),
            game.Get<SkinShopExecutor>(),
            game.Get<PortExecutor>(),
            game.Get<PortInvestUIExecutor>(),
            game.Get<RewardWheelPanelUIExecutor>(),
            game.Get<SettingPanelExecutor>(),
        ];
        var management = game.Get<DiyUIExecutor>();
        foreach (int floor in Floors)
        {
            FloorManager.ChangeFloor(floor, true);
            foreach (UIExecutor screen in screens)
                Visit(() => screen.Show());
            // Opens the upgrade view for each room of this floor, after the eight screens above
            // have been opened and closed on it.
            foreach (Building room in BuildingManager.I.GetAllBuildings().Where(room => room.Config.Floor == floor))
                Visit(() => management.OpenUpgrade(room.Config.Id));
        }
    }

    private void Visit(Action open)
    {
        open();
        Settle();
        // Presses Escape in each frame until the screens are closed, at least once. What is opened
        // here must therefore close on Escape, or the loop would not end.
        do Frame(new Input(default, false, Escape: true));
        while (AnyScreenIsOpen());
    }

    /// <summary>
    /// Leaves out the bottom layer and panels that only float, for Visit would otherwise wait for
    /// them to close.
    /// </summary>
    private bool AnyScreenIsOpen() =>
        Enum.GetValues<EUILayer>()
            .Any(layer => layer > EUILayer.bottom && game.Get<UISystem>().GetShowingPanel(layer).Any(screen => !screen.OnlyFloats));

    private void Memory(string when)
    {
        using Process process = Process.GetCurrentProcess();
        // Shifting by 20 divides by 1,048,576 and drops the rest: 524,288,000 bytes are 500 MB.
        Figures.Print($"memory {when}", $"{process.WorkingSet64 >> 20} MB", "under 500 MB");
        // The peak counts from the start of the process, which is why this measure needs one that
        // nothing else has used.
        Figures.Print("  at its highest", $"{process.PeakWorkingSet64 >> 20} MB", "under 500 MB");
        // This is the state at the last collection, not at this moment.
        Figures.Print("  the collector's heap", $"{GC.GetGCMemoryInfo().TotalCommittedBytes >> 20} MB");
        Figures.Print(
            $"  the atlas, {(Gl.InSoftware ? "counted: there is no" : "on the")} graphics card",
            $"{_pictures.AtlasBytes >> 20} MB"
        );
    }

    /// <summary>A second of play, with time for all that is ordered to come.</summary>
    private void Settle()
    {
        // 1 / FrameTime is about 60 frames; more follow while pictures are in work. The sleep is
        // longer then, to leave the processor to the threads that make them.
        for (int frame = 0; frame < 1 / FrameTime || _pictures.Busy; frame++)
        {
            Frame();
            Thread.Sleep(_pictures.Busy ? 4 : 1);
        }
        ((Glimpses)game.Get<IScreen>()).Window.Show(game.Frame);
    }

    private void Frame(Input input = default)
    {
        game.Step(input, FrameTime);
        game.Draw();
    }

    /// <summary>The window's atlas, without its frames: filling pixels in software would hide what is measured.</summary>
    private sealed class Glimpses(DesktopScreen window) : IScreen
    {
        /// <summary>
        /// Lets Settle show its last frame in the real window, past the empty Show below.
        /// </summary>
        public DesktopScreen Window => window;
        public int Width => window.Width;
        public int Height => window.Height;
        public int AtlasSize => window.AtlasSize;

        public bool GrowAtlas(int width, int height) => window.GrowAtlas(width, height);

        /// <summary>
        /// The pixels do reach the window's atlas, so its memory and the cost of filling it stay in
        /// the figures.
        /// </summary>
        public void Write(int level, int x, int y, int width, int height, ReadOnlySpan<uint> rgba) =>
            window.Write(level, x, y, width, height, rgba);

        public void Show(Frame frame) { }
    }
}
