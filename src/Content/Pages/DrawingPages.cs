namespace Marivos.Content;

public static class DrawingPages
{
    [Template("disc")]
    public static Recipe Disc() => new Painting(-Vector2.One / 2, Vector2.One / 2, 128, (x, y) =>
        x * x + y * y < 0.25f ? Colour.White : Colour.Clear);

    [Template(Label = Gallery.Label)]
    public static Node Discs(Catalogue from) => Gallery.Grid(8, Vector2.One * 0.8f, Enumerable.Range(0, 32).Select(i =>
        new Image { Picture = from.Pictures["disc"], Z = -i, Tint = Colour.Of(0xFF4000 + i * 0x0507) }));
}
