/*
 * Draws the animals of the first deck as frame books and hands out the cast that uses them. Class
 * loading runs Book for each animal, which names one picture per turn and pose and lists its
 * recipe in the shared Needed list. Pictures() then offers those recipes as templates, and Life()
 * looks the finished pictures up in the catalogue under the same names.
 */
namespace Marivos.Content;

/// <summary>The deckhands, gulls and the cat of the first deck.</summary>
public static class DeckLifeTemplates
{
    private const int Steps = 6;
    private const float Density = 180;
    private const float CatSize = 1.3f;

    /// <summary>In the order of the ways that a walker can take.</summary>
    private static readonly int[] Ways = [-90, 180, 0, 90, -45, 135, 225, 45];
    private static readonly int[] Sides = [0, 90];
    private static readonly int[] Flights = [-30, 130];
    /// <summary>
    /// A there-and-back swing: eight frames but five different poses, so the repeated ones share a
    /// picture by name.
    /// </summary>
    private static readonly float[] Swish = [0, 0.6f, 1, 0.6f, 0, -0.6f, -1, -0.6f];
    private static readonly float[] Beat = [1, 0.4f, -0.4f, 0.4f];
    private static readonly float[] Gaze = [0, 40, 0, -45];

    /// <summary>
    /// Must stay above the books: static fields are set in the order of the text, and Book already
    /// adds to this list.
    /// </summary>
    private static readonly PictureList Needed = new();

    /// <summary>
    /// Eight turns by six poses. The poses run 0, 1/6 up to 5/6 and leave out 1.
    /// </summary>
    private static readonly Cutout[][] CatWalking = Book(
        "cat walking",
        Ways,
        [.. Enumerable.Range(0, Steps).Select(step => (float)step / Steps)],
        ShipAnimals.WalkingCat,
        CatSize,
        true
    );
    private static readonly Cutout[][] CatSitting = Book("cat sitting", [10, 80], Swish, ShipAnimals.SittingCat, CatSize, true);
    private static readonly Cutout[][] GullFlying = Book("gull flying", Flights, Beat, SeaLife.Gull, 1.2f, false);
    private static readonly Cutout[][] GullPerched = Book("gull perched", Sides, Gaze, ShipAnimals.PerchedGull, 1.3f, false);

    [Template]
    public static IEnumerable<(string, Recipe)> Pictures() => Needed.Recipes.Select(pair => (pair.Key, pair.Value));

    public static DeckLife Life(Catalogue from)
    {
        return new DeckLife
        {
            Cast =
            [
                new ShipsCat { Walking = Of(CatWalking), Sitting = Of(CatSitting) },
                Bird(),
                Hand(1, Chore.Scrub),
                Hand(2, Chore.Paint),
                Hand(3, Chore.Carry),
                Bird(),
                Hand(2, Chore.Scrub),
                Hand(1, Chore.Carry),
                Hand(3, Chore.Paint),
                Bird(),
                Hand(3, Chore.Scrub),
                Hand(2, Chore.Carry),
            ],
        };

        Deckhand Hand(int look, Chore chore) => new(from.Make<Puppet>($"Deckhand_{look}"), chore);
        Gull Bird() => new() { Flying = Of(GullFlying), Perched = Of(GullPerched) };
        // Keeps the shape of the book: one row per turn, one picture per pose.
        Picture?[][] Of(Cutout[][] book) => [.. book.Select(frames => frames.Select(frame => from.Pictures[frame.Picture]).ToArray())];
    }

    /// <summary>
    /// The name carries turn and pose but neither size nor ground, so each book needs a name of its
    /// own.
    /// </summary>
    private static Cutout[][] Book(string name, int[] yaws, float[] poses, Action<Model, float> build, float size, bool ground) =>
        [
            .. yaws.Select(yaw =>
                poses
                    .Select(pose =>
                        Needed.Add(
                            $"ship/{name} {yaw} {pose:0.##}",
                            new ClayRecipe(Dressing.Put(model => build(model, pose), 0, 0, 0, size), Density) { Yaw = yaw, Ground = ground }
                        )
                    )
                    .ToArray()
            ),
        ];
}
