/*
 * Supplies gallery pages that test layering and depth. Disc is a white picture that Discs fetches
 * by name and tints thirty-two times. On both layered pages a smaller Z lies in front.
 */
namespace Marivos.Content;

public static class DrawingPages
{
    [Template("disc")]
    public static Recipe Disc() => new Painting(-Vector2.One / 2, Vector2.One / 2, 128, (x, y) =>
        x * x + y * y < 0.25f ? Colour.White : Colour.Clear);

    [Template(Label = Gallery.Label)]
    public static Node Discs(Catalogue from) => Gallery.Grid(8, Vector2.One * 0.8f, Enumerable.Range(0, 32).Select(i =>
        new Image { Picture = from.Pictures["disc"], Z = -i, Tint = Colour.Of(0xFF4000 + i * 0x0507) }));

    /// <summary>A sunflower of beads a millionth apart in depth, added in no order: each must lie on those further out.</summary>
    [Template(Label = Gallery.Label)]
    public static Node FiveThousand(Catalogue from)
    {
        const int Count = 5000;
        const float GoldenAngle = 2.399963f;
        Picture bead = from.Pictures.Add("bead", new ClayRecipe(model => model.Ball(0, 0, 0, 0.2f, Stuff.Glaze("#ffffff"))) { Ground = false });
        var flower = new Node { Z = -81 };
        for (int i = 0; i < Count; i++)
        {
            // 2357 shares no factor with 5000, so turn takes each value from 0 to 4999 once, out
            // of order: i = 3 gives 7071 % 5000 = 2071.
            int turn = i * 2357 % Count;
            (float sin, float cos) = MathF.SinCos(turn * GoldenAngle);
            // Area grows with the square of the radius, so the root spaces the beads evenly: turn
            // 1250 lands half way out.
            float far = MathF.Sqrt((float)turn / Count);
            Vector3 rainbow = new Vector3(0.72f) + 0.28f * Vector3.Cos(new Vector3(0, 2.1f, 4.2f) + new Vector3(far * 9));
            var place = new Vector2(cos * 8.4f, sin * 4.7f) * far;
            // The step needs a double: near 81, neighbouring floats are about 7.6e-6 apart and
            // would merge several beads.
            flower.Add(new Image { Picture = bead, Place = place, Z = turn * 1e-6, Tint = Colour.Of(rainbow) });
        }
        return flower;
    }

    [Template(Label = Gallery.Label)]
    public static Node Waves(Catalogue from) => new() { Children = [Elements.OpenSea(from)] };
}
