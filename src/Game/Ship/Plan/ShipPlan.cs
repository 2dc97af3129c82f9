namespace Marivos;

/// <summary>
/// Where everything aboard is. Places are cells, [along, across]; heights are units. A face is 1 left-up, 2 right-up,
/// 3 left-down or 4 right-down, 0 where it does not matter. Plans are shared by all games and never written.
/// </summary>
public sealed class ShipPlan(Tables tables)
{
    private sealed record DeckFile(IReadOnlyDictionary<string, string> About, IReadOnlyList<DeckPlan> Decks);

    private sealed record RoomFile(IReadOnlyDictionary<string, string> About, IReadOnlyList<RoomPlan> Facilities);

    private sealed record HauntFile(IReadOnlyDictionary<string, string> About, IReadOnlyList<HauntPlan> Haunts);

    public IReadOnlyList<DeckPlan> Decks { get; } = tables.Read<DeckFile>("Plans.decks").Decks;
    public IReadOnlyList<RoomPlan> Rooms { get; } = tables.Read<RoomFile>("Plans.facilities").Facilities;
    public IReadOnlyList<HauntPlan> Haunts => field ??= tables.Read<HauntFile>("Plans.haunts").Haunts;
    public OutsidePlan Outside => field ??= tables.Read<OutsidePlan>("Plans.outside");
    public IEnumerable<SlotPlan> Slots => Decks.SelectMany(deck => deck.Slots);

    public DeckPlan Deck(int floor) => Decks.First(deck => deck.Floor == floor);

    public DeckPlan DeckOf(SlotPlan slot) => Decks.First(deck => deck.Slots.Contains(slot));

    public SlotPlan Slot(int id) => Slots.First(slot => slot.Id == id);

    public RoomPlan Room(string template) => Rooms.First(room => room.Template == template);
}
