/*
 * Turns the name of a prop into sealed lumps, modelled with the grip at the zero point. Make asks
 * Everyday, Plaything and Tool in that order and takes the first list that isn't null, so a name
 * present in two tables would get the earlier model. Only then are the lumps sealed, after all
 * their shapes and paint are in place. Every call builds new lumps, so sealing or changing one
 * prop leaves the others alone. Portrait bakes the lumps about the zero point and lays that point
 * on the palm, and it counts on a model for any name in Held.
 */
using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

/// <summary>Things held in a hand. Each is modelled around its grip and stays upright unless a movement tilts it.</summary>
public static partial class PropModels
{
    /// <summary>None for a name that nobody has modelled.</summary>
    public static List<Lump>? Make(string name) => (Everyday(name) ?? Plaything(name) ?? Tool(name)) is { } lumps ? Sealed(lumps) : null;

    /// <summary>
    /// Inks are written as ordinary screen colours, and Rgb turns them into linear light: a channel
    /// of 0x80 becomes about 0.22, not 0.5. Shapes chained onto the result share its tint and
    /// gloss, so a part that should shine differently needs its own call.
    /// </summary>
    private static Lump Made(uint ink, float gloss = 0.2f) => new(Rgb(ink)) { Gloss = gloss };

    /// <summary>
    /// One lump holds both discs, mirrored about the grip. A disc lies flat unless turned, as the
    /// plate does; 90 degrees about z stands it across a bar that runs along x. The barbell calls
    /// this twice, with the smaller pair further out at 0.355, still within the bar's end at 0.40.
    /// </summary>
    private static Lump Weights(uint ink, float apart, float radius) =>
        Made(ink, 0.5f)
            .Disc(Xyz(-apart, 0, 0), radius, 0.020f, 0.012f, turn: Xyz(0, 0, 90))
            .Disc(Xyz(apart, 0, 0), radius, 0.020f, 0.012f, turn: Xyz(0, 0, 90));

    /// <summary>
    /// Null for an unknown name is what passes the search on to Plaything. Layers that belong
    /// together repeat the same turn, or the stripe would come loose from the card. A layer that
    /// should show is made slightly larger than what it covers: the luggage band reaches 0.080
    /// where the case reaches 0.078. The luggage hangs from its handle at height 0, with the top of
    /// the case at -0.14 + 0.098 = -0.042, just where the posts begin.
    /// </summary>
    private static List<Lump>? Everyday(string name) =>
        name switch
        {
            "card" =>
            [
                Made(0xFFC93C, 0.5f).Box(Xyz(0, 0.035f, 0.01f), Xyz(0.052f, 0.034f, 0.006f), 0.005f, turn: Xyz(0, 30, 0)),
                Made(0x2F6FB2).Box(Xyz(0, 0.045f, 0.015f), Xyz(0.053f, 0.009f, 0.006f), 0.003f, turn: Xyz(0, 30, 0)),
            ],
            "glass" =>
            [
                Made(0xFF7A5C, 0.8f).Cone(Xyz(0, -0.01f, 0), Xyz(0, 0.045f, 0), 0.022f, 0.032f),
                Made(0xFFD9A0, 0.6f).Disc(Xyz(0, 0.072f, 0), 0.033f, 0.007f, 0.006f),
                Made(0xFFC93C).Disc(Xyz(0.03f, 0.085f, 0.01f), 0.024f, 0.005f, 0.004f, turn: Xyz(90, 0, 0)),
                Made(0x44B36A).Cone(Xyz(-0.01f, 0.07f, 0), Xyz(-0.028f, 0.125f, 0), 0.005f, 0.005f),
            ],
            "fork" =>
            [
                Made(0xD5DAE2, 0.7f).Cone(Xyz(0, -0.03f, 0), Xyz(0, 0.055f, 0), 0.007f, 0.007f),
                Made(0xE5533D).Ball(Xyz(0, 0.070f, 0), 0.025f),
                Made(0x44B36A).Egg(Xyz(0.004f, 0.092f, 0), Xyz(0.02f, 0.009f, 0.016f)),
            ],
            "phone" =>
            [
                Made(0x2A2E3F, 0.7f).Box(Xyz(0, 0.040f, 0), Xyz(0.034f, 0.058f, 0.009f), 0.008f, turn: Xyz(0, 36, 0)),
                Made(0xFF5F8D, 0.4f).Box(Xyz(-0.004f, 0.040f, -0.006f), Xyz(0.035f, 0.059f, 0.006f), 0.006f, turn: Xyz(0, 36, 0)),
            ],
            "icecream" =>
            [
                Made(0xE0A050, 0.1f).Cone(Xyz(0, -0.045f, 0), Xyz(0, 0.050f, 0), 0.007f, 0.034f),
                Made(0xFF9DB8, 0.3f).Ball(Xyz(0, 0.088f, 0), 0.044f),
                Made(0xFFF6E6, 0.3f).Ball(Xyz(0.004f, 0.140f, 0), 0.036f),
                Made(0xE5373F, 0.6f).Ball(Xyz(0.006f, 0.182f, 0), 0.014f),
            ],
            "book" =>
            [
                Made(0x2F7FA8, 0.2f).Box(Xyz(0, 0.0f, 0.012f), Xyz(0.050f, 0.064f, 0.020f), 0.006f, turn: Xyz(0, 60, 0)),
                Made(0xFFF6E6).Box(Xyz(0, 0.004f, 0.012f), Xyz(0.046f, 0.063f, 0.014f), 0.003f, turn: Xyz(0, 60, 0)),
            ],
            "luggage" =>
            [
                Made(0xE9557A, 0.35f).Box(Xyz(0, -0.14f, 0), Xyz(0.078f, 0.098f, 0.048f), 0.022f),
                Made(0xFFF1CF, 0.3f).Box(Xyz(0, -0.14f, 0), Xyz(0.080f, 0.010f, 0.050f), 0.005f),
                Made(0x8A8F9C, 0.5f)
                    .Cone(Xyz(-0.04f, -0.04f, 0), Xyz(-0.04f, 0.0f, 0), 0.007f, 0.007f)
                    .Cone(Xyz(0.04f, -0.04f, 0), Xyz(0.04f, 0.0f, 0), 0.007f, 0.007f)
                    .Cone(Xyz(-0.04f, 0.0f, 0), Xyz(0.04f, 0.0f, 0), 0.010f, 0.010f),
            ],
            "plate" =>
            [
                Made(0xFFFDF7).Disc(Xyz(0, 0.030f, 0), 0.080f, 0.008f, 0.007f),
                Made(0xE5533D).Ball(Xyz(0.02f, 0.050f, 0.01f), 0.026f),
                Made(0x44B36A).Egg(Xyz(-0.028f, 0.045f, 0), Xyz(0.032f, 0.016f, 0.03f)),
            ],
            _ => null,
        };

    /// <summary>
    /// Props that reach far from the hand still have to pass through the grip. The trident's shaft
    /// leans from x = -0.06 at y = -0.35 to x = 0.08 at y = 0.46, which puts it at x = 0.0005 when
    /// y is 0. The balloon's string starts at the zero point and ends at y = 0.40, where the knot
    /// leads into the balloon, whose lowest point is 0.54 - 0.150 = 0.39. Discs turned 90 degrees
    /// about x face along z, as the lens and the racket do.
    /// </summary>
    private static List<Lump>? Plaything(string name) =>
        name switch
        {
            "mic" =>
            [
                Made(0x2A2733, 0.5f).Cone(Xyz(0, -0.03f, 0), Xyz(0, 0.055f, 0), 0.013f, 0.018f),
                Made(0xD5DAE2, 0.7f).Ball(Xyz(0, 0.078f, 0), 0.031f),
                Made(0xFFC93C, 0.5f).Ring(Xyz(0, 0.058f, 0), 0.021f, 0.006f),
            ],
            "camera" =>
            [
                Made(0x353A48, 0.3f).Box(Xyz(0, 0.02f, 0), Xyz(0.066f, 0.042f, 0.026f), 0.01f, turn: Xyz(0, 8, 0)),
                Made(0xE8E4DC, 0.5f).Disc(Xyz(-0.006f, 0.02f, 0.04f), 0.034f, 0.024f, 0.006f, turn: Xyz(90, 0, 0)),
                Made(0x2B4F86, 0.9f).Ball(Xyz(-0.008f, 0.02f, 0.055f), 0.024f),
            ],
            "guitar" =>
            [
                Made(0xD98236, 0.5f)
                    .Egg(Xyz(-0.02f, -0.01f, 0), Xyz(0.092f, 0.088f, 0.030f))
                    .Egg(Xyz(0.075f, 0.028f, 0), Xyz(0.068f, 0.066f, 0.028f), 0.03f),
                Made(0x5B3320).Disc(Xyz(0.030f, 0.008f, 0.027f), 0.028f, 0.006f, 0.003f, turn: Xyz(90, 0, 0)),
                Made(0x6B4530).Cone(Xyz(0.08f, 0.030f, 0.028f), Xyz(0.30f, 0.125f, 0.02f), 0.014f, 0.012f),
                Made(0x4A2D1C).Box(Xyz(0.325f, 0.135f, 0.02f), Xyz(0.034f, 0.020f, 0.01f), 0.006f, turn: Xyz(0, 0, 23)),
                Made(0xFFF6E6).Cone(Xyz(-0.07f, -0.035f, 0.030f), Xyz(0.30f, 0.125f, 0.036f), 0.003f, 0.003f),
            ],
            "barbell" =>
            [
                Made(0xD5DAE2, 0.7f).Cone(Xyz(-0.40f, 0, 0), Xyz(0.40f, 0, 0), 0.014f, 0.014f),
                Weights(0xFF6F5E, 0.315f, 0.092f),
                Weights(0xFFC93C, 0.355f, 0.062f),
            ],
            "racket" =>
            [
                Made(0x7A4424).Cone(Xyz(0, -0.03f, 0), Xyz(0, 0.09f, 0), 0.013f, 0.012f),
                Made(0xE5373F, 0.5f).Disc(Xyz(0, 0.175f, 0), 0.078f, 0.010f, 0.008f, turn: Xyz(90, 0, 0)),
                Made(0xFFFDF0, 0.3f).Disc(Xyz(0, 0.175f, 0), 0.060f, 0.013f, 0.004f, turn: Xyz(90, 0, 0)),
            ],
            "ball" => [Made(0x5F4BD0, 0.8f).Ball(Xyz(0, -0.03f, 0), 0.066f)],
            "basketball" => [Made(0xF2762E, 0.3f).Ball(Xyz(0, 0.01f, 0), 0.078f), Made(0x5B3320).Ring(Xyz(0, 0.01f, 0), 0.074f, 0.006f)],
            "balloon" =>
            [
                Made(0xFFFFFF).Cone(Xyz(0, 0, 0), Xyz(0.10f, 0.40f, -0.06f), 0.0045f, 0.0045f),
                Made(0xFF4F6D, 0.7f)
                    .Egg(Xyz(0.125f, 0.54f, -0.075f), Xyz(0.125f, 0.150f, 0.125f))
                    .Cone(Xyz(0.102f, 0.40f, -0.06f), Xyz(0.100f, 0.385f, -0.06f), 0.012f, 0.018f, 0.01f),
            ],
            "trident" =>
            [
                Gold()
                    .Cone(Xyz(-0.06f, -0.35f, 0), Xyz(0.08f, 0.46f, 0), 0.013f, 0.013f)
                    .Cone(Xyz(0.08f, 0.46f, 0), Xyz(0.097f, 0.56f, 0), 0.020f, 0.005f)
                    .Cone(Xyz(0, 0.41f, 0), Xyz(0.14f, 0.385f, 0), 0.014f, 0.014f)
                    .Cone(Xyz(0, 0.41f, 0), Xyz(0.015f, 0.53f, 0), 0.017f, 0.005f)
                    .Cone(Xyz(0.14f, 0.385f, 0), Xyz(0.17f, 0.505f, 0), 0.017f, 0.005f),
            ],
            _ => null,
        };
}
