/*
 * Makes a page for each pair of ship level and view that fits the level, and one page of three
 * rooms under construction. A page acts inside a Gallery.Stand: Arrange writes the save,
 * StartScene brings up the ship from it, then rooms and guests are added and the camera is aimed
 * last. The pages work on the game in LifetimeScope.Running, and ShipViews, LivePages and
 * DeckPages do the heavy steps.
 */
namespace Marivos.Pages;

/// <summary>
/// The decks of the running game, with the rooms of their level and a guest for each berth. The guests need a minute to find the rooms.
/// </summary>
public static class LifePages
{
    private const int LastLevel = 50;
    private const float CameraSize = 8;

    /// <summary>
    /// FirstLevel keeps a view out of younger ships: left at 0 it shows at 10, 25 and 50, while 25
    /// drops it at level 10. That makes 5, 6 and 12 pages, 23 in all.
    /// </summary>
    private sealed record View(string Name, int Floor, Vector2 Cell, int FirstLevel = 0);

    private static readonly View[] Views =
    [
        new("Bow", 1, new(16, 14)),
        new("Promenade", 1, new(54, 11)),
        new("Stern", 1, new(95, 11)),
        new("Deck2", 2, new(58, 14)),
        new("Deck2Bow", 2, new(26, 14), LastLevel),
        new("Deck2Stern", 2, new(94, 14), LastLevel),
        new("Deck3", 3, new(60, 17), 25),
        new("Deck3Bow", 3, new(28, 14), LastLevel),
        new("Deck3Stern", 3, new(92, 11), LastLevel),
        new("Hold", FloorManager.LowerHold, new(68, 14)),
        new("HoldBow", FloorManager.LowerHold, new(42, 14), LastLevel),
        new("HoldStern", FloorManager.LowerHold, new(90, 14), LastLevel),
    ];

    [Template(Label = Gallery.Label)]
    public static IEnumerable<(string, Func<Catalogue, Node>)> Pages() =>
        from level in (int[])[10, 25, LastLevel]
        from view in Views
        where level >= view.FirstLevel
        select ($"LifeAt{level}{view.Name}", (Func<Catalogue, Node>)(_ => new Gallery.Stand(page => Show(page, view, level))));

    /// <summary>The walls of three rooms, each farther on than the last.</summary>
    [Template(Label = Gallery.Label)]
    public static Node LifeOnSites(Catalogue _) =>
        new Gallery.Stand(page =>
        {
            ShipViews.Arrange(page.Get<MarivosSaveModel>(), page.Get<AssetsManager>(), level: 10, atSea: true);
            LivePages.StartScene(LifetimeScope.Running);
            FloorManager.ChangeFloor1(true);
            foreach ((int room, float progress) in ((int, float)[])[(102002, 0.1f), (102011, 0.5f), (102001, 0.9f)])
                MarivosManager.I.GetBuildingOptionView(room)!.UpdateBuildPorgress(BuildingState.Building, progress, "");
            LookAt(page, 1, new Vector2(42, 9));
        });

    private static void Show(Node page, View view, int level)
    {
        var tables = page.Get<AssetsManager>();
        ShipViews.Arrange(page.Get<MarivosSaveModel>(), tables, level, atSea: true);
        LivePages.StartScene(LifetimeScope.Running);
        // Read after the scene has started on the arranged save, and kept as an array because both
        // the furnishing and the berths go by the same floors.
        int[] open = [.. FloorManager.AllFloorIds.Where(FloorManager.IsFloorUnlock)];
        foreach (int floor in open)
            ShipViews.Furnish(tables, level, floor);
        DeckPages.FillBerths(LifetimeScope.Running, open);
        FloorManager.ChangeFloor(view.Floor, true);
        LookAt(page, view.Floor, view.Cell);
    }

    private static void LookAt(Node page, int floor, Vector2 cell)
    {
        DeckPlan deck = ShipLooks.Plan.Deck(floor);
        var camera = page.Get<SceneViewCtrl>();
        page.Get<MainUIExecutor>().Hide();
        camera.CancelFocus();
        // A cell counts from the deck's own corner, so it is turned into units and moved by the
        // deck's root.
        camera.SetMainCamera(deck.Root + deck.ToUnits(cell), CameraSize);
    }
}
