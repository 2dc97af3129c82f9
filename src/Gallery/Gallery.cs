namespace Marivos.Pages;

/// <summary>Every part by itself, on pages in folders like those of the content. The tests build each page and let it run.</summary>
public static class Gallery
{
    public const string Label = "Gallery";

    /// <summary>Half the height of the world that a page finds in view: 17.8 by 10 units around the origin.</summary>
    private const float CameraSize = 5;

    /// <summary>The same machine, on which a game also finds the pages.</summary>
    public static Machine WithGallery(this Machine machine) => machine with { MoreTemplates = [typeof(Gallery).Assembly] };

    /// <summary>Shows a page: a box fills the canvas, any other node stands in the world. Destroying it closes the page.</summary>
    public static Node Open(Game game, string address)
    {
        Stage stage = game.Get<Stage>();
        Camera camera = game.Get<Camera>();
        camera.Place = Vector2.Zero;
        camera.Size = CameraSize;
        var page = game.Get<Catalogue>().Make<Node>(address);
        (page is Box ? stage.Canvas[EUILayer.bottom] : (Node)stage.World).Add(page);
        return page;
    }

    /// <summary>In rows from the upper left, all of it in view.</summary>
    public static Node Grid(int columns, Vector2 apart, IEnumerable<Node> nodes)
    {
        Node[] all = [.. nodes];
        int rows = (all.Length + columns - 1) / columns;
        for (int i = 0; i < all.Length; i++)
            all[i].Place = apart * new Vector2(i % columns - (columns - 1) / 2f, (rows - 1) / 2f - i / columns);
        return new Node { Scale = MathF.Min(16 / (apart.X * columns), 9 / (apart.Y * rows)), Children = all };
    }

    /// <summary>A page that needs the services of the game.</summary>
    public sealed class Stand(Action<Node> show) : Node
    {
        protected override void OnStart() => show(this);
    }
}
