namespace Marivos.Desktop;

/// <summary>Names each moment of the start as it comes, for whoever holds a stopwatch outside.</summary>
public sealed class StartupLog
{
    public const string Window = "window open";
    public const string Picture = "first picture: the loading screen, whole";
    public const string Loaded = "loaded, and the scene built";
    public const string Scene = "first scene, whole";

    private bool _seen;
    private bool _loaded;

    internal StartupLog() => Console.WriteLine(Window);

    internal bool AllHaveCome { get; private set; }

    /// <summary>After each frame that was shown.</summary>
    internal void Note(Game game)
    {
        if (!_seen && (_seen = !game.Get<Pictures>().Lacking))
            Console.WriteLine(Picture);
        if (!_loaded && (_loaded = game.Loaded))
            Console.WriteLine(Loaded);
        if (AllHaveCome = _loaded && !game.Get<Stage>().Curtained)
            Console.WriteLine(Scene);
    }
}
