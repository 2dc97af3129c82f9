/*
 * Supplies staff templates, the picture of a used plate, and steam for hot furniture. Steaming
 * looks through a room's pieces by name, hangs a plume on those that are hot, and returns the same
 * parts. Buffet passes its parts through it first, and then adds the menu and the used plate.
 */
namespace Marivos.Content;

/// <summary>The staff of gym and sauna, the buffet's plates, and steam.</summary>
public static class LeisureTemplates
{
    /// <summary>Before whoever sits in it, behind the next piece.</summary>
    private const double OverBather = -0.95e-4;

    [Template(Label = AssetsManager.PersonLabel)]
    public static GymnasiumCoach Employee_GymCoach(Catalogue from) => new() { Parts = PersonTemplates.Parts(from, "GymCoach_1") };

    [Template(Label = AssetsManager.PersonLabel)]
    public static Chiropractor Employee_Chiropractor(Catalogue from) => new() { Parts = PersonTemplates.Parts(from, "Chiropractor_1") };

    [Template("used plate")]
    public static Recipe UsedPlate() => new ClayRecipe(Dressing.Put(Dining.UsedPlate, 0, 0, 0, size: 0.82f)) { Ground = false };

    /// <summary>
    /// Evenly 0.7 opaque out to a radius of 0.095, then fading to nothing at 0.13, so the picture's
    /// edge at 0.16 cuts nothing off.
    /// </summary>
    [Template("steam puff")]
    public static Recipe SteamPuff() =>
        new Painting(
            new(-0.16f),
            new(0.16f),
            160,
            (x, y) => Colour.White.Fade(Math.Clamp(2.6f - new Vector2(x, y).Length() / 0.05f, 0, 0.7f))
        );

    public static Buffet Buffet(Catalogue from, RoomParts parts) =>
        new(Steaming(from, parts)) { Menu = KindTemplates.Menu(from, "dish"), UsedPlate = from.Pictures["used plate"]! };

    /// <summary>Steam rises from all that is hot in a room, and comes and goes with its piece.</summary>
    public static RoomParts Steaming(Catalogue from, RoomParts parts)
    {
        // Goes by the name in the plan, so a piece that is renamed there loses its steam.
        foreach (PieceLook piece in parts.Look.Pieces)
            if (piece.Plan.Name == "stove with stones")
                piece.Add(Steam([new(-0.1f, 0.34f), new(0.1f, 0.36f)], rise: 1.2f, puffs: 6, size: 2.2f));
            else if (piece.Plan.Name == "bathtub")
                piece.Add(Steam([new(-0.4f, 0.2f), new(0.4f, 0.3f)], rise: 0.85f, puffs: 4, size: 1.4f));
            else if (piece.Plan.Name == "hot food counter")
                piece.Add(Steam([.. Enumerable.Range(-2, 5).Select(OverPan)], rise: 0.45f, puffs: 2, size: 0.8f));
        return parts;

        // Five pans, numbered -2 to 2, at 1.15 cells from each other: the outermost are 2.3 cells
        // from the counter's middle.
        static Vector2 OverPan(int pan) => Cells.ToUnits(new Vector2(pan * 1.15f, 0)) + new Vector2(0, 0.4f);

        // Size also sets how far the puffs stray and how small they begin: 2.2 gives a stray of
        // 0.286 and a growth from 0.66 to 2.2.
        Plume Steam(Vector2[] sources, float rise, int puffs, float size) =>
            new()
            {
                Puff = from.Pictures["steam puff"],
                Z = OverBather,
                Sources = sources,
                Way = new(0.08f, rise),
                Stray = 0.13f * size,
                Seconds = 3.4f,
                PuffsPerSource = puffs,
                Sizes = (0.3f * size, size),
            };
    }
}
