/*
 * Maps the names of bath, sauna and washroom things to actions that draw them, as one of the
 * tables that Find asks in turn.
 */
namespace Marivos.Workshop;

public static partial class Stock
{
    /// <summary>
    /// Null tells Find to go on to the next table. The cold pool shares Baths.Pool with the plain
    /// pool in Find and differs from it by the last argument, true here and false there.
    /// </summary>
    private static Action<Model>? AmongBaths(string name, float width, float depth, Tones tones) =>
        name switch
        {
            "bathtub" => model => Baths.Tub(model, width, depth),
            "massage table" or "massage bed" => model => Baths.Massage(model, width, depth),
            "resting chair" => model => Baths.Rest(model, width, tones.Accent),
            "low shelf with towels" => model => Baths.Towels(model, width, depth),
            "fountain" => model =>
            {
                // The fountain is given no size, so the scale alone makes it smaller and the
                // plan's width and depth have no effect.
                using (model.At(0, 0, 0, 0, 0, 0, 0.88f))
                    Salon.Fountain(model);
            },
            "sauna bench" or "sauna bench, lower" => model => Baths.SaunaBench(model, width, depth),
            "stove with stones" => model => Baths.Stove(model, width, depth),
            "duckboards" => model => Baths.Duckboards(model, width, depth),
            "slate tiles" => model => Baths.Slate(model, width, depth),
            "bucket and ladle" => Baths.Bucket,
            "cold pool" => model => Baths.Pool(model, width, depth, true),
            "marble whirlpool bath" => model => Baths.Whirlpool(model, width, depth),
            "frosted partition" or "screen of frosted glass" or "bath partition" => model => Baths.Frosted(model, width, 0.86f),
            "toilet" => model =>
            {
                // Shrinks the toilet to 0.86 and lets it down by 0.04, only until the using block
                // ends.
                using (model.At(0, -0.04f, 0, 0, 0, 0, 0.86f))
                    Washroom.Toilet(model);
            },
            _ => null,
        };
}
