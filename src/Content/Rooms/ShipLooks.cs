namespace Marivos.Content;

/// <summary>Makes what one sees of rooms and decks. All that takes thought is drafted once and shared by all games.</summary>
public static class ShipLooks
{
    private static readonly PictureList Needed = new();

    public static readonly ShipPlan Plan = new(new Tables(typeof(ShipLooks).Assembly));

    private static readonly Dictionary<int, RoomDraft> Rooms = DraftRooms();
    private static readonly Dictionary<int, DeckDraft> Decks = Plan.Decks.ToDictionary(
        deck => deck.Floor,
        deck => new DeckDraft(deck, Plan, Needed)
    );

    /// <summary>Stands on the origin. On its deck it belongs at the slot's place and depth.</summary>
    public static RoomLook Room(Catalogue from, int slotId) => Rooms[slotId].Make(from);

    /// <summary>Stands at its root in the world.</summary>
    public static DeckLook Deck(Catalogue from, int floor) => Decks[floor].Make(from);

    [Template]
    public static IEnumerable<(string, Recipe)> Pictures() => Needed.Recipes.Select(pair => (pair.Key, pair.Value));

    /// <summary>What is served: "dish 0" to "dish 6", and as many of "drink", "mug" and "steak", each hanging on its foot.</summary>
    [Template]
    public static IEnumerable<(string, Recipe)> Servings() =>
        Enumerable
            .Range(0, Palette.Bright.Length)
            .SelectMany(kind =>
                new (string, Recipe)[]
                {
                    ($"dish {kind}", new ClayRecipe(model => Kitchen.Dish(model, 0, 0, 0, kind)) { Ground = false }),
                    ($"steak {kind}", new ClayRecipe(model => Canteen.Steak(model, kind)) { Ground = false }),
                    ($"mug {kind}", new ClayRecipe(model => Taproom.Order(model, kind)) { Ground = false }),
                    ($"drink {kind}", new ClayRecipe(model => Dining.Drink(model, 0, 0, 0, Palette.Bright[kind], 1.7f)) { Ground = false }),
                }
            );

    private static Dictionary<int, RoomDraft> DraftRooms() =>
        Plan
            .Decks.SelectMany(deck => deck.Slots.GroupBy(slot => (slot.Template, deck.Floor, slot.Front)))
            .SelectMany(alike =>
            {
                var draft = new RoomDraft(Plan.Room(alike.Key.Template), alike.Key.Floor, alike.Key.Front, Needed);
                return alike.Select(slot => (slot.Id, draft));
            })
            .ToDictionary();
}
