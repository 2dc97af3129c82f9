namespace Marivos;

/// <summary>
/// All that one sees of a deck but its rooms and people: floors, rails, the ship's side and what stands about, in the deck's
/// own units. At first every lock area is cleared and no slot is a building site.
/// </summary>
public sealed class DeckLook : Node
{
    public required DeckPlan Plan { get; init; }
    public required DepthOrder Order { private get; init; }

    public required Waterside Waterside { get; init; }

    /// <summary>The light that the world should have while this deck is shown.</summary>
    public required AmbientLight AmbientLight { get; init; }

    /// <summary>Dust sheets and crates for each slot, by its id.</summary>
    public required IReadOnlyDictionary<int, Node> Sites { get; init; }

    /// <summary>Barriers and rubble of each lock area, by its id.</summary>
    public required IReadOnlyDictionary<int, Node> Rubble { get; init; }

    /// <summary>What appears when a lock area is cleared.</summary>
    public required LockAreaItemBase Uncovered { get; init; }

    /// <summary>Of whoever stands at a cell outside the rooms. Rooms have the depth of their slot.</summary>
    public double DepthAt(Vector2 cell) => Order.At(cell);

    public void ShowSite(int slotId, bool shown) => Sites[slotId].Active = shown;

    public void ShowLocked(int shadowId, bool locked)
    {
        Rubble[shadowId].Active = locked;
        foreach (LockAreaItem item in Uncovered.Children.OfType<LockAreaItem>().Where(item => item.AreaID == shadowId))
            item.Active = !locked;
    }
}
