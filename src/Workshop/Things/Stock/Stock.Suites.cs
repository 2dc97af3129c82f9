/*
 * Maps the names of cabin, salon and gallery things to actions that draw them, as the table Find
 * asks just before AmongCourts.
 */
namespace Marivos.Workshop;

public static partial class Stock
{
    /// <summary>
    /// The height up is handed on to the Galleries models only. The last argument tells twins
    /// apart: true adds the canopy to WideBed and picks the salon for Galleries.Front.
    /// </summary>
    private static Action<Model>? AmongSuites(string name, float width, float depth, Tones tones, float up) =>
        name switch
        {
            "bed for two" => model => Bedroom.WideBed(model, width, depth, tones, false),
            "bed with canopy" => model => Bedroom.WideBed(model, width, depth, tones, true),
            "sofa" => model => Seats.Couch(model, width, depth, tones),
            "screen and cabinet" => model => Bedroom.Cabinet(model, width, depth, tones),
            "dressing table" => model => Bedroom.Dressing(model, width, depth, tones),
            "front of the upper floor" => model => Galleries.Front(model, width, depth, up, tones, false),
            "front of the salon" => model => Galleries.Front(model, width, depth, up, tones, true),
            "stair" or "curved stair" => model => Galleries.Stair(model, width, depth, up, tones),
            "upper steps" => model => Galleries.Steps(model, width, depth, up, tones),
            "side of the stair" => model => Galleries.Side(model, width, depth, up, tones),
            "deck chair" => model =>
            {
                // Shrinks the chair to 0.66 and moves it down and back a little. Its colour
                // follows the tones, while the sun chair in Find picks one by number.
                using (model.At(0, -0.03f, -0.05f, 0, 0, 0, 0.66f))
                    Terrace.DeckChair(model, tones.Accent);
            },
            "grand mirror" => model => Boutique.Mirror(model, width, depth),
            "flowers" => Plants.FlowerColumn,
            "counter" => model => Counters.InfoDesk(model, width, depth, tones),
            "board with timetables" => model => Halls.Timetables(model, width, 0.88f),
            _ => null,
        };
}
