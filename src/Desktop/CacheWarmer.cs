using System.Collections.Concurrent;
using Marivos.Content;
using Marivos.Workshop;

namespace Marivos.Desktop;

/// <summary>Fills the cache while somebody plays, in the order in which a player meets the pictures.</summary>
public sealed class CacheWarmer
{
    private const float ScoutedSeconds = 20 * 60;
    private const int FramesBetweenLooks = 15;

    /// <summary>With so many pictures noted and not yet baked, the robot rests.</summary>
    private const int MostWaiting = 200;

    private static readonly TimeSpan Nap = TimeSpan.FromMilliseconds(50);

    private Thread? _work;
    private volatile bool _paused;
    private volatile bool _inAHurry;

    /// <summary>Changes with every change of how things look or of what there is.</summary>
    private static string Version =>
        $"{GameContent.Assembly.ManifestModule.ModuleVersionId:N}{typeof(ClayRecipe).Assembly.ManifestModule.ModuleVersionId:N}";

    /// <summary>One core is left to the frame, and the others are given up to whoever wants them.</summary>
    private static int Threads => Math.Max(1, Environment.ProcessorCount - 1);

    /// <summary>It is baking what a new player will meet in the next minutes.</summary>
    public bool IsInAHurry => _inAHurry;

    /// <summary>While the player waits for other pictures, no new one is begun.</summary>
    public bool Paused
    {
        set => _paused = value;
    }

    /// <summary>In the background. Twice does no harm.</summary>
    public void Begin(int windowHeight) => _work ??= Start(windowHeight);

    /// <summary>Of all that the game may show.</summary>
    public static Queue<Recipe> Everything()
    {
        using var game = Game.WithoutScene(new Machine(new NoScreen(), new Silence(), new Store(), GameContent.Assembly));
        Catalogue catalogue = game.Get<Catalogue>();
        Inventory.Take(catalogue);
        return new Queue<Recipe>(catalogue.Pictures.Recipes);
    }

    /// <summary>A recipe that has been baked may hold its model: each is let go as soon as it is taken.</summary>
    public static void StockAll(PictureCache cache, Queue<Recipe> recipes, int threads, Action? stocked = null)
    {
        DateTime begun = DateTime.UtcNow;
        cache.Stock(OneByOne(), threads, stocked);
        cache.NoteFullFor(Version);
        cache.ForgetAllBefore(begun);

        IEnumerable<Recipe> OneByOne()
        {
            while (recipes.TryDequeue(out Recipe? recipe))
                yield return recipe;
        }
    }

    /// <summary>Finding a picture's file or making its copy takes longer than reading it, and a change of deck should not have to.</summary>
    public static void StockTheShip(PictureCache cache, int windowHeight)
    {
        float inWidestView = windowHeight / (2 * SceneViewCtrl.SizeMaxDefault);
        cache.StockCopies(ShipLooks.Pictures().Select(picture => picture.Item2), inWidestView);
        float atSea = windowHeight / (2 * MarivosShipCtrl.SailingSize) * OutsideArt.ShipScale;
        cache.StockCopies(OutsideArt.LinerPictures().Select(picture => picture.Item2), atSea);
    }

    private Thread Start(int windowHeight) => BackgroundWork.Start(nameof(CacheWarmer), () => Work(windowHeight));

    private void Work(int windowHeight)
    {
        var cache = new PictureCache(PictureCache.UsersFolder);
        try
        {
            if (!cache.IsFullFor(Version))
                Fill(cache);
            StockTheShip(cache, windowHeight);
            cache.DeleteCopiesToSpare();
        }
        catch (Exception fault) when (!BackgroundWork.IsCalledOff)
        {
            _inAHurry = false;
            Log.Warning($"No pictures are baked ahead; each is baked when it is first seen: {fault.Message}");
        }
    }

    private void Fill(PictureCache cache)
    {
        _inAHurry = cache.IsNew;
        StockWhatComesFirst(cache);
        _inAHurry = false;
        StockAll(cache, Everything(), Threads);
        Leftovers.Sweep(); // one slow frame for each version of the game, or two more games' worth of memory would stay all day
    }

    /// <summary>The robot plays the beginning of a game of its own, far faster than life, and what it would see is baked.</summary>
    private void StockWhatComesFirst(PictureCache cache)
    {
        var scout = new Scout();
        Thread stocking = BackgroundWork.Start(nameof(CacheWarmer), () => cache.Stock(InTurn(scout), Threads));
        try
        {
            var screen = new NoScreen { AtlasSize = AtlasTexture.LeastSide };
            var machine = new Machine(screen, new Silence(), new Store(), GameContent.Assembly)
            {
                PictureCache = scout,
                LooksAhead = false,
            };
            new RobotCareer(machine).Sit((robot, player) => PlayAndLook(robot, player, scout));
        }
        finally
        {
            scout.End();
        }
        stocking.Join();
    }

    private IEnumerable<Recipe> InTurn(Scout scout)
    {
        foreach (Recipe recipe in scout.Met.GetConsumingEnumerable())
        {
            while (_paused)
                TakeANap();
            yield return recipe;
        }
    }

    /// <summary>Never far ahead of the bakers: as long as it meets new code, the runtime does not get round to making theirs fast.</summary>
    private static void PlayAndLook(Robot robot, RobotPlayer player, Scout scout)
    {
        int frames = 0;
        robot.Stepped += () =>
        {
            if (++frames % FramesBetweenLooks == 0 || !robot.Game.Loaded || robot.Get<Stage>().Curtained)
                robot.Draw();
            BackgroundWork.StopIfCalledOff();
            while (scout.Met.Count > MostWaiting)
                TakeANap();
        };
        player.Play(ScoutedSeconds);
    }

    private static void TakeANap()
    {
        Thread.Sleep(Nap);
        BackgroundWork.StopIfCalledOff();
    }

    /// <summary>A cache that only notes what it is asked for, and answers with a blank as large as a room.</summary>
    private sealed class Scout() : PictureCache("")
    {
        private readonly HashSet<Recipe> _noted = [];

        public BlockingCollection<Recipe> Met { get; } = [];

        public void End()
        {
            lock (_noted)
                Met.CompleteAdding();
        }

        protected override string? KeyOf(Recipe recipe) => null;

        protected override Bitmap Bake(Recipe recipe, float seenWith)
        {
            lock (_noted)
                if (!Met.IsAddingCompleted && _noted.Add(recipe))
                    Met.Add(recipe);
            return new Bitmap(6, 6);
        }
    }
}
