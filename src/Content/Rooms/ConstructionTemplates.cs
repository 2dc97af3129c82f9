/*
 * Builds the walls and crew shown on a slot while its room is under construction. BayPictures
 * draws a wall bay at every stage, from no boards to Worksite.Boards, for both directions. Walls
 * sets bays along the two far edges of the site, hands each its row of stages, and adds two
 * deckhands. Both methods take their picture names from BayName, which keeps recipe and lookup in
 * step.
 */
namespace Marivos.Content;

/// <summary>What goes on at a building site besides the builder: walls rise, one hand paints and one carries.</summary>
public static class ConstructionTemplates
{
    /// <summary>In cells from the edge of the site.</summary>
    private const float WallInset = 0.2f;
    private const float CrewInset = 0.65f;

    private const int AlongFace = 4;
    private const int AcrossFace = 3;

    /// <summary>A terrace at the bow reaches beyond the hull and has no walls: only a shelter goes up on it.</summary>
    private static readonly Vector2 Shelter = new(5, 7);

    [Template]
    public static IEnumerable<(string, Recipe)> BayPictures() =>
        from face in (int[])[AlongFace, AcrossFace]
        from boards in Enumerable.Range(0, Worksite.Boards + 1)
        select (BayName(face, boards), (Recipe)new ClayRecipe(model => Worksite.Bay(model, boards)) { Yaw = PictureList.Yaw(face) });

    public static ConstructionWalls Walls(Catalogue from, SlotPlan slot, DeckLook deck)
    {
        // The shelter keeps the slot's middle but has its own size of 5 by 7, whatever the slot
        // measures.
        CellBox site = slot.Front == "a+" ? CellBox.Around(slot.Box.Middle, Shelter) : slot.Box;
        Vector2 corner = site.High - new Vector2(WallInset);
        // The bays form one run: up the X axis to the far corner, then, through Reverse, from that
        // corner back down the Y axis.
        ConstructionWalls.Bay[] bays =
        [
            .. Middles(site.Low.X, site.Size.X).Select(along => Bay(corner with { X = along }, AlongFace)),
            .. Middles(site.Low.Y, site.Size.Y).Reverse().Select(across => Bay(corner with { Y = across }, AcrossFace)),
        ];
        Vector2 lane = site.High - new Vector2(CrewInset);
        // The painter keeps to one spot, while the carrier has a second place, To, at the far
        // corner.
        IdlerPlan[] crew =
        [
            new(lane with { Y = site.Low.Y + 1.2f }, (int)Bearing.RightUp, ["paint"]) { Crew = "Deckhand_2" },
            new(lane with { X = site.Low.X + CrewInset }, (int)Bearing.RightUp, ["carry"]) { Crew = "Deckhand_1", To = lane },
        ];
        return new ConstructionWalls
        {
            Bays = bays,
            Children = [.. bays.Select(bay => bay.Look), IdlerTemplates.OnSite(from, deck, new HauntPlan(slot.Name, crew))],
        };

        // The position in the array equals the number of boards, so the stages must stay in
        // ascending order.
        ConstructionWalls.Bay Bay(Vector2 cell, int face) =>
            new(
                new Image { Place = deck.Plan.ToUnits(cell), Z = deck.DepthAt(cell) },
                [.. Enumerable.Range(0, Worksite.Boards + 1).Select(boards => from.Pictures[BayName(face, boards)])]
            );
    }

    /// <summary>
    /// Middles of whole cells; a fraction at the end is dropped. A start of 2 and a length of 3.7
    /// give 2.5, 3.5 and 4.5.
    /// </summary>
    private static IEnumerable<float> Middles(float start, float length) => Enumerable.Range(0, (int)length).Select(i => start + i + 0.5f);

    private static string BayName(int face, int boards) => $"ship/bay {face} {boards}";
}
