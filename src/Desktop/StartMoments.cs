namespace Marivos.Desktop;

/// <summary>Names each moment of the start as it comes, for whoever holds a stopwatch outside.</summary>
public sealed class StartMoments
{
    public const string Window = "window open";
    public const string Picture = "first picture: the loading screen, whole";
    public const string Loaded = "loaded, and the scene built";

    private bool _seen;

    internal StartMoments() => Console.WriteLine(Window);

    internal bool AllHaveCome { get; private set; }

    /// <summary>After each frame that was shown.</summary>
    internal void Note(Game game)
    {
        if (!_seen && (_seen = !game.Get<Pictures>().Lacking))
            Console.WriteLine(Picture);
        if (AllHaveCome = _seen && game.Loaded)
            Console.WriteLine(Loaded);
    }
}
