/*
 * Lays out the pictures of DeckLifeTemplates over the open sea, twelve to a row, with the camera
 * brought closer when the page starts.
 */
namespace Marivos.Pages;

public static class DeckLifePages
{
    /// <summary>
    /// Whole-number division gives the row: picture 13 stands at 0.9 - 5 = -4.1 across and 2.2 - 1
    /// = 1.2 up.
    /// </summary>
    [Template(Label = Gallery.Label)]
    public static Node ShipAnimalSheet(Catalogue from) =>
        new Gallery.Stand(page => page.Get<Camera>().Size = 3.2f)
        {
            Children =
            [
                Elements.OpenSea(from),
                .. DeckLifeTemplates
                    .Pictures()
                    .Select(picture => picture.Item1)
                    .Select(
                        (name, i) =>
                            new Image
                            {
                                Picture = from.Pictures[name],
                                X = i % 12 * 0.9f - 5,
                                Y = 2.2f - i / 12,
                            }
                    ),
            ],
        };
}
