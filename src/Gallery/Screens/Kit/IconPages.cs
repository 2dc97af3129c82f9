/*
 * Lays out the game's icons and signs in a grid, each at two sizes with its short name. Sheets
 * cuts the icon names into chunks and yields a named page function for each, while Signs puts all
 * its names on one page; both draw through Sheet.
 */
namespace Marivos.Pages;

public static class IconPages
{
    private const int Columns = 14;
    /// <summary>
    /// Six full rows of 14, the last of them at y = -410.
    /// </summary>
    private const int OnASheet = 84;

    /// <summary>
    /// Pages are numbered from 1, and the last may hold fewer than 84 names. Pictures are looked up
    /// only when a page function is called with its catalogue.
    /// </summary>
    [Template(Label = Gallery.Label)]
    public static IEnumerable<(string, Func<Catalogue, Node>)> Sheets() =>
        Icons
            .All.Select(icon => icon.Name)
            .Chunk(OnASheet)
            .Select((names, i) => ($"Icons{i + 1}", (Func<Catalogue, Node>)(from => Sheet(from, names))));

    [Template(Label = Gallery.Label)]
    public static Node Signs(Catalogue from) => Sheet(from, [.. Icons.AllSigns.Select(sign => sign.Name)]);

    /// <summary>Each one large, and at the smallest size that the game shows.</summary>
    private static Box Sheet(Catalogue from, string[] names) =>
        new()
        {
            Fills = true,
            Children =
            [
                .. names.Select(
                    (name, i) =>
                        new Box
                        {
                            Place = new Vector2((i % Columns - (Columns - 1) / 2f) * 134, 450 - i / Columns * 172),
                            Children =
                            [
                                new Image
                                {
                                    // The name is both the key into Pictures and the source of the
                                    // label, which takes what follows the first slash, so
                                    // "sign/film" reads "film". A name without a slash would
                                    // throw. Position comes from the index: 20 is column 6, row 1,
                                    // so x is -67 and y is 278.
                                    Picture = from.Pictures[name],
                                    KeepsSize = true,
                                    Width = 112,
                                    Height = 112,
                                },
                                new Image
                                {
                                    Picture = from.Pictures[name],
                                    KeepsSize = true,
                                    Width = 32,
                                    Height = 32,
                                    X = -46,
                                    Y = -76,
                                },
                                new Label
                                {
                                    Text = name.Split('/')[1],
                                    Face = Face.Body,
                                    Size = 22,
                                    MinSize = 8,
                                    MaxWidth = 90,
                                    X = 18,
                                    Y = -76,
                                },
                            ],
                        }
                ),
            ],
        };
}
