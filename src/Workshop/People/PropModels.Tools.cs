/*
 * Builds the tools and the serving props, the last of the three tables that Make asks, so a name
 * gets here only when Everyday and Plaything both gave null. Tool maps the name to a fresh list of
 * lumps, and Make seals them afterwards. Salver, Cake and Drinks are laid out in the same space
 * around the grip, so they can be combined without being moved. The crate alone gets its pattern
 * from a Paint function instead of from further lumps.
 */
using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

public static partial class PropModels
{
    /// <summary>
    /// Names must match exactly, and null makes Make return null too. A lump has one tint, so each
    /// further colour needs a lump of its own, while shapes of one colour are chained on the same
    /// one. In the pan and the wrench the piece with Weld.Cut follows the shapes it hollows.
    /// </summary>
    private static List<Lump>? Tool(string name) =>
        name switch
        {
            "mop" => Mop(),
            "pan" =>
            [
                Made(0x3B3F4A, 0.5f)
                    .Disc(Xyz(-0.14f, 0.01f, 0.02f), 0.088f, 0.018f, 0.012f)
                    .Disc(Xyz(-0.14f, 0.03f, 0.02f), 0.076f, 0.022f, 0.008f, 0.004f, Weld.Cut),
                Made(0xFFFDF7).Egg(Xyz(-0.14f, 0.012f, 0.02f), Xyz(0.062f, 0.012f, 0.055f)),
                Made(0xFFB02E, 0.6f).Ball(Xyz(-0.145f, 0.016f, 0.025f), 0.023f),
                Made(0x7A4424).Cone(Xyz(-0.06f, 0.01f, 0.01f), Xyz(0.05f, 0.012f, 0), 0.012f, 0.015f),
            ],
            "shaker" =>
            [
                Made(0xD5DAE2, 0.9f)
                    .Cone(Xyz(0, -0.04f, 0), Xyz(0, 0.05f, 0), 0.034f, 0.040f)
                    .Cone(Xyz(0, 0.05f, 0), Xyz(0, 0.105f, 0), 0.036f, 0.018f, 0.006f),
                Made(0xFFC93C, 0.6f).Ring(Xyz(0, 0.052f, 0), 0.040f, 0.006f),
            ],
            "tray" => [Salver(), .. Cake(), .. Drinks()],
            "dish" => [Salver(), .. Cake()],
            "drinks" => [Salver(), .. Drinks()],
            "ace" =>
            [
                Made(0xFFFDF7).Box(Xyz(0, 0.04f, 0.01f), Xyz(0.036f, 0.050f, 0.006f), 0.005f, turn: Xyz(0, 30, 0)),
                Made(0xD8333F).Box(Xyz(0, 0.04f, 0.01f), Xyz(0.015f, 0.015f, 0.009f), 0.003f, turn: Xyz(0, 30, 45)),
            ],
            "pen" => [Made(0x2F6FB2, 0.5f).Cone(Xyz(0, -0.035f, 0.02f), Xyz(0.02f, 0.075f, -0.02f), 0.007f, 0.011f)],
            "clipboard" =>
            [
                Made(0xB9773E).Box(Xyz(0.03f, 0.035f, 0), Xyz(0.066f, 0.084f, 0.008f), 0.007f, turn: Xyz(-35, 20, 0)),
                Made(0xFFFDF7).Box(Xyz(0.03f, 0.035f, 0), Xyz(0.052f, 0.068f, 0.012f), 0.003f, turn: Xyz(-35, 20, 0)),
            ],
            "wrench" =>
            [
                Made(0xB9C2CE, 0.7f)
                    .Cone(Xyz(0, -0.03f, 0), Xyz(0, 0.11f, 0), 0.014f, 0.014f)
                    .Ball(Xyz(0, 0.135f, 0), 0.038f)
                    .Box(Xyz(0, 0.165f, 0), Xyz(0.015f, 0.035f, 0.06f), 0.004f, 0, Weld.Cut, Xyz(0, 36, 0)),
            ],
            "brush" =>
            [
                Made(0xC98B4E).Cone(Xyz(0, -0.03f, 0), Xyz(0, 0.07f, 0), 0.012f, 0.014f),
                Made(0xB9C2CE, 0.6f).Box(Xyz(0, 0.080f, 0), Xyz(0.036f, 0.014f, 0.018f), 0.006f),
                Made(0xE5373F, 0.5f).Box(Xyz(0, 0.120f, 0), Xyz(0.038f, 0.030f, 0.018f), 0.012f),
            ],
            "pail" =>
            [
                Made(0xC9D2DC, 0.6f)
                    .Disc(Xyz(0, -0.105f, 0), 0.060f, 0.052f, 0.008f)
                    .Ring(Xyz(0, -0.056f, 0), 0.056f, 0.007f, turn: Xyz(90, 0, 0)),
                Made(0xE5373F, 0.6f).Disc(Xyz(0, -0.056f, 0), 0.050f, 0.007f, 0.004f),
            ],
            "scrubber" =>
            [
                Made(0xC98B4E)
                    .Cone(Xyz(0, 0.16f, 0), Xyz(0, -0.33f, 0), 0.013f, 0.013f)
                    .Box(Xyz(0, -0.335f, 0), Xyz(0.105f, 0.016f, 0.034f), 0.012f),
                Made(0xFFD24D, 0.05f).Box(Xyz(0, -0.368f, 0), Xyz(0.105f, 0.022f, 0.036f), 0.008f),
            ],
            "crate" => [Crate()],
            _ => null,
        };

    /// <summary>
    /// The ring sits 0.011 above the middle of the disc and almost as far out, which gives the
    /// plate a raised rim.
    /// </summary>
    private static Lump Salver() =>
        Made(0xC9D2DC, 0.6f).Disc(Xyz(0, 0.035f, 0), 0.150f, 0.010f, 0.009f).Ring(Xyz(0, 0.046f, 0), 0.145f, 0.010f);

    /// <summary>
    /// Centres climb from 0.055 to 0.133, all above the salver's 0.035. Moving the cake means
    /// shifting x and z of all four lumps alike.
    /// </summary>
    private static List<Lump> Cake() =>
        [
            Made(0xFFFDF7).Disc(Xyz(-0.055f, 0.055f, 0.025f), 0.068f, 0.008f, 0.007f),
            Made(0xF6A6B8).Disc(Xyz(-0.055f, 0.085f, 0.025f), 0.040f, 0.026f, 0.010f),
            Made(0xFFF6E6).Disc(Xyz(-0.055f, 0.113f, 0.025f), 0.041f, 0.008f, 0.007f),
            Made(0xE5373F, 0.6f).Ball(Xyz(-0.055f, 0.133f, 0.025f), 0.016f),
        ];

    /// <summary>
    /// Both glasses keep clear of the cake: the first stands 0.125 from its middle, more than the
    /// plate's 0.068 and the glass's 0.030 together.
    /// </summary>
    private static List<Lump> Drinks() =>
        [
            Made(0xFF9F2E, 0.6f).Cone(Xyz(0.070f, 0.065f, 0.020f), Xyz(0.070f, 0.125f, 0.020f), 0.024f, 0.030f),
            Made(0xFFE9A8, 0.5f).Disc(Xyz(0.070f, 0.150f, 0.020f), 0.031f, 0.006f, 0.005f),
            Made(0x44B36A).Cone(Xyz(0.076f, 0.145f, 0.020f), Xyz(0.096f, 0.200f, 0.010f), 0.006f, 0.006f),
            Made(0x6DC7E8, 0.6f).Cone(Xyz(0.020f, 0.065f, -0.070f), Xyz(0.020f, 0.115f, -0.070f), 0.022f, 0.027f),
        ];

    private static List<Lump> Mop()
    {
        // Eight steps of 0.785 radians, about 45 degrees, make a full turn; i = 2 ends near x = 0,
        // z = 0.075. The result of Cone is dropped, so the loop relies on Cone adding to this very
        // lump.
        Lump strands = Made(0xF4F0E6, 0.05f);
        for (int i = 0; i < 8; i++)
            strands.Cone(
                Xyz(0, -0.295f, 0),
                Xyz(0.075f * MathF.Cos(i * 0.785f), -0.372f, 0.075f * MathF.Sin(i * 0.785f)),
                0.024f,
                0.020f,
                0.006f
            );
        return
        [
            Made(0xC98B4E).Cone(Xyz(0, 0.22f, 0), Xyz(0, -0.28f, 0), 0.013f, 0.013f),
            Made(0x2F86D6, 0.4f).Cone(Xyz(-0.03f, -0.28f, 0), Xyz(0.03f, -0.28f, 0), 0.026f, 0.026f),
            strands,
        ];
    }

    private static Lump Crate()
    {
        Vector3 middle = Xyz(0, 0.015f, 0.035f);
        Vector3 half = Xyz(0.115f, 0.080f, 0.085f);
        Lump crate = Made(0xE0A860, 0.1f).Box(middle, half, 0.012f);
        // Works in the prop's own coordinates, so it must use the same middle and half as the box.
        crate.Paint = spot =>
        {
            // Distance to the nearest face along each axis. On a face one of them is about 0, so a
            // second one below 0.022 means an edge: (0, 0.080, 0.005) is batten, (0, 0.080, 0.085)
            // is not.
            Vector3 inside = half - Vector3.Abs(spot - middle);
            bool batten = (inside.X < 0.022f ? 1 : 0) + (inside.Y < 0.022f ? 1 : 0) + (inside.Z < 0.022f ? 1 : 0) > 1;
            // Off the battens, a band 0.008 high around the middle is darkened to 0.6 of the tint,
            // like a gap between two boards.
            return batten ? Rgb(0xA9683A) : crate.Tint * (MathF.Abs(spot.Y - middle.Y) < 0.004f ? 0.6f : 1);
        };
        return crate;
    }
}
