/*
 * Measures drawing in three ways: a crowded scene stepped and drawn without a window, the depth
 * sorter alone against Array.Sort, and a real window being filled. The first two time the
 * processor's work only. The window's figures go through Filled, which also waits for the graphics
 * to finish, and Batch there compares the engine's own drawing with plain library calls. Games
 * come from Empty, and the caller disposes them.
 */
using Marivos.Content;
using Marivos.Desktop;
using Pelorn;
using Raylib_cs;
using Image = Marivos.Engine.Image;

namespace Marivos.Bench;

public static class DrawingFigures
{
    private const int Sprites = 5000;

    [Measure]
    public static void FullShip()
    {
        using Game game = Empty(new NoScreen());
        Picture picture = game.Get<Pictures>().Hold(new Bitmap(64, 64) { Density = 64 });
        game.Get<Camera>().Size = 9;
        // The fixed seed scatters the pictures alike in each run of the program, so that figures
        // can be compared.
        var random = new Random(1);
        // The 280 rooms make 14 rows of 20, four units apart: room 279 stands at X = 19 * 4 - 40 =
        // 36 and Y = 13 * 4 - 28 = 24. With 100 pictures in each they are 28,280 nodes; the
        // dancers below add 100 * 20 = 2,000, which gives the 30,000 printed.
        for (int room = 0; room < 280; room++)
            game.Get<Stage>()
                .World.Add(
                    new Node
                    {
                        X = room % 20 * 4 - 40,
                        Y = room / 20 * 4 - 28,
                        Z = -room,
                        Children = [.. Enumerable.Range(0, 100).Select(_ => Scattered(picture, random))],
                    }
                );
        for (int person = 0; person < 100; person++)
            game.Get<Stage>().World.Add(new Dancer { Children = [.. Enumerable.Range(0, 19).Select(_ => Scattered(picture, random))] });
        void Frame()
        {
            game.Step(default, 1 / 60f);
            game.Draw();
        }
        double time = Figures.Milliseconds(Frame);
        Figures.Print($"a frame of 30,000 objects, 100 people, {game.Frame.Sprites.Length} sprites seen", $"{time:0.00} ms", "under 4 ms");
        // Comes after the timing on purpose: by then the frame has run hundreds of times, and what
        // is allocated only once no longer shows.
        Figures.Print("allocated in that frame", $"{Figures.BytesAllocated(Frame)} bytes", "nothing");
        // Moves the point one pixel to the right with each run and back to 0 after 1919, so that
        // the time is not that of a single spot.
        float across = 0;
        double hover = Figures.Milliseconds(() => game.Get<Pointer>().Hit(new Vector2(across++ % 1920, 540)));
        Figures.Print("finding what is under the mouse there", $"{hover:0.00} ms");
    }

    [Measure]
    public static void DepthSort()
    {
        // The depths made from this have a whole part from 0 to -80 and a fraction below 0.01, so
        // many lie close together.
        var random = new Random(1);
        // Another stretch each time: a processor learns one list by heart.
        double[] depths = [.. Enumerable.Range(0, Sprites * 32).Select(_ => -random.Next(81) - random.Next(9999) * 1e-6)];
        double[] keys = new double[Sprites];
        int[] items = new int[Sprites];
        var sorter = new DepthSorter();
        var entries = new DepthSorter.Entry[Sprites];
        // The entries are filled anew in each run, or the sorter would get a list already in
        // order. The stretch starts at 31 * 5,000 = 155,000 at most, so its last index is 159,999,
        // the end of the list.
        double ours = Figures.Milliseconds(() =>
        {
            for (int i = 0, first = random.Next(32) * Sprites; i < Sprites; i++)
                entries[i] = new DepthSorter.Entry(depths[first + i], i);
            sorter.Sort(entries, Sprites);
        });
        // Array.Sort orders the keys in place and moves the items with them, so both are refilled.
        // This copying is timed here as it is above, which keeps the two figures comparable.
        double plain = Figures.Milliseconds(() =>
        {
            for (int i = 0, first = random.Next(32) * Sprites; i < Sprites; i++)
            {
                keys[i] = depths[first + i];
                items[i] = i;
            }
            Array.Sort(keys, items);
        });
        Figures.Print("5,000 depths sorted, equals kept in order", $"{ours:0.000} ms", $"Array.Sort, not stable: {plain:0.000} ms");
    }

    [Measure]
    public static void Window()
    {
        using var screen = new DesktopScreen("Bench", 1920, 1080);
        using Game game = Empty(screen);
        Batch(game, screen);
        foreach (string page in (string[])[nameof(DrawingPages.Waves), nameof(DrawingPages.FiveThousand)])
        {
            Node shown = Gallery.Open(game, page);
            game.Step(default, 0.02f);
            do game.Draw();
            while (game.Get<Pictures>().Busy);
            // Draws once more after the pictures have come to rest. Only the rendering of this
            // finished frame is timed below, not the step or the draw that made it.
            game.Draw();
            Figures.Print(
                $"the page {page} filled at 1920 x 1080{(Gl.InSoftware ? " in software" : "")}",
                Filled(() => screen.Render(game.Frame))
            );
            shown.Destroy();
        }
    }

    /// <summary>Eight pictures in turn, as depth mixes them. The library's way has a texture for each.</summary>
    private static void Batch(Game game, DesktopScreen screen)
    {
        const int Kinds = 8;
        const int Side = 16;
        Picture[] pictures = [.. Enumerable.Range(0, Kinds).Select(_ => game.Get<Pictures>().Hold(new Bitmap(Side, Side)))];
        Raylib_cs.Image white = Raylib.GenImageColor(Side, Side, Color.White);
        // Loads the same white image eight times, which gives eight separate textures. As the
        // sprites take them in turn, the library has to change texture at each one.
        Texture2D[] textures = [.. pictures.Select(_ => Raylib.LoadTextureFromImage(white))];
        var frame = new Frame();
        string ours = Filled(() =>
        {
            // The frame is reused from run to run, so it must be emptied first. Put belongs
            // between Begin and End, and only then is the frame rendered.
            frame.Clear();
            frame.Begin(new View(0, 1080, 1920, -1080));
            for (int i = 0; i < Sprites; i++)
                frame.Put(pictures[i % Kinds], Matrix3x2.CreateRotation(i) with { Translation = Place(i) }, Colour.White);
            frame.End();
            screen.Render(frame);
        });
        string plain = Filled(() =>
        {
            Raylib.ClearBackground(Color.Blue);
            // DrawTextureEx takes degrees where CreateRotation takes radians; the conversion gives
            // both ways the same angles.
            for (int i = 0; i < Sprites; i++)
                Raylib.DrawTextureEx(textures[i % Kinds], Place(i), float.RadiansToDegrees(i), 1, Color.White);
            // The library collects its sprites in a batch. Without this call the last of them
            // might not yet be sent when Filled waits for the graphics.
            Rlgl.DrawRenderBatchActive();
        });
        Figures.Print("5,000 turned sprites of 8 pictures, put and drawn", ours, $"the library's plain way: {plain}");
        // The collector does not free these. They have to go while the window is still open, as
        // textures belong to its graphics context.
        Array.ForEach(textures, Raylib.UnloadTexture);
        Raylib.UnloadImage(white);

        // Lays 100 sprites in a row, 19 pixels apart, and the rows 21 apart: the last, 4,999, lies
        // at 99 * 19 = 1881 and 49 * 21 = 1029, still inside the window.
        static Vector2 Place(int i) => new(i % 100 * 19, i / 100 * 21);
    }

    private static string Filled(Action draw)
    {
        double time = Figures.Milliseconds(
            () =>
            {
                draw();
                // Drawing calls may return before the graphics have done their work. Without this
                // wait the time would be only that of handing over the commands.
                Gl.Finish();
            },
            15
        );
        return $"{time:0.0} ms";
    }

    private static Game Empty(IScreen screen) =>
        Game.WithoutScene(new Machine(screen, new Silence(), new Store(), GameContent.Assembly).WithGallery());

    /// <summary>
    /// Z runs from 0 down to -0.0999, far less than the step of 1 between two rooms.
    /// </summary>
    private static Image Scattered(Picture picture, Random random) =>
        new()
        {
            Picture = picture,
            X = random.NextSingle() * 4,
            Y = random.NextSingle() * 4,
            Z = random.Next(1000) * -0.0001,
        };

    /// <summary>
    /// Turns its children at each step, 1.5 degrees at 60 frames a second, so that the measured
    /// scene does not stand still.
    /// </summary>
    private sealed class Dancer : Node, IUpdate
    {
        public void Update(float deltaTime)
        {
            for (int i = 0; i < Children.Count; i++)
                Children[i].Rotation += deltaTime * 90;
        }
    }
}
