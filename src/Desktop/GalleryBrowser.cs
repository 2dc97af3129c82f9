using Raylib_cs;

namespace Marivos.Desktop;

/// <summary>Leafs through the gallery. Each page gets a game of its own, so that none finds what another has left behind.</summary>
internal sealed class GalleryBrowser
{
    private readonly string[] _pages;
    private int _page;

    public GalleryBrowser(string[] pages, string first)
    {
        _pages = pages;
        _page = first == "" ? 0 : Array.FindIndex(pages, page => page.Equals(first, StringComparison.OrdinalIgnoreCase));
        if (_page < 0)
            throw new StartupError($"The gallery has no page {first}. It has: {string.Join(", ", pages)}.");
    }

    public Game Open(Machine machine)
    {
        Raylib.SetWindowTitle($"Marivos gallery: {_pages[_page]} ({_page + 1} of {_pages.Length}; Page Up, Page Down)");
        var game = Game.WithoutScene(machine.WithGallery() with { Store = new Store() });
        Gallery.Open(game, _pages[_page]);
        return game;
    }

    /// <summary>True if the player has asked for another page.</summary>
    public bool Turn()
    {
        int step = (Raylib.IsKeyPressed(KeyboardKey.PageDown) ? 1 : 0) - (Raylib.IsKeyPressed(KeyboardKey.PageUp) ? 1 : 0);
        _page = (_page + step + _pages.Length) % _pages.Length;
        return step != 0;
    }
}
