/*
 * Lists the pictures of sights as recipes under the "sight/" names that Postcards asks for. Solid
 * things are models turned into pictures by Clay or Upright; light, sky and water are Paintings
 * whose functions give a colour for each point, with y upwards. The colour functions rely on Mix,
 * which clamps both share and alpha, so they may run past 0 and 1 on purpose to get flat areas and
 * clear edges.
 */
namespace Marivos.Content;

/// <summary>The pictures of sights and of what passes the ship. They serve at sea and on the postcards.</summary>
public static class SightArt
{
    /// <summary>
    /// The frames divide a quarter turn into 0, 30 and 60 degrees; 90 would be the place where
    /// frame 0 begins again.
    /// </summary>
    public const int RotorFrames = 3;

    /// <summary>Turned by this, a model's x runs to the right of the screen.</summary>
    private const float SideOn = 45;

    /// <summary>
    /// The position in this list becomes the number in "sight/balloon 0" and so on. Postcards uses
    /// 0 to 3, so don't shorten the list without changing it there.
    /// </summary>
    public static readonly (string Cloth, string Stripes)[] Balloons =
    [
        ("#f2453a", "#ffc526"),
        ("#2f8fe6", "#ffffff"),
        ("#a85cf0", "#ff8fb0"),
        ("#4fb848", "#fff3a8"),
    ];

    /// <summary>
    /// Runs from the inner edge of the main bow to its outer edge.
    /// </summary>
    private static readonly int[] Spectrum = [0xA85CF0, 0x4A8CFF, 0x3FD0E8, 0x6FDC5A, 0xFFE14A, 0xFF9A3C, 0xFF5A5A];

    /// <summary>
    /// Names are looked up as text, partly joined from "sight/" and an hour or motif, so a renamed
    /// entry isn't caught when compiling.
    /// </summary>
    [Template]
    public static IEnumerable<(string, Recipe)> SightPictures() =>
        [
            ("sight/whale", Clay(Wonders.Whale, 220, 30)),
            ("sight/fluke", Clay(Wonders.Fluke, 200, 30)),
            ("sight/spout", Clay(Wonders.Spout, 180)),
            ("sight/dolphin", Clay(SeaLife.Dolphin, 240)),
            ("sight/splash", Clay(SeaLife.Splash, 240)),
            ("sight/giant", Clay(Wonders.StoneGiant, 190)),
            ("sight/cloud", Clay(Wonders.Cloud, 150)),
            ("sight/crate", Clay(Icons.ModelOf("crate"), 170, 10)),
            ("sight/container", Clay(Icons.ModelOf("container"), 170, 10)),
            ("sight/containers", Clay(Icons.ModelOf("container-2"), 190, 10)),
            .. Balloons.Select(
                (dress, i) => ($"sight/balloon {i}", Upright(model => Wonders.Balloon(model, dress.Cloth, dress.Stripes), 240))
            ),
            .. Enumerable
                .Range(0, RotorFrames)
                .Select(i => ($"sight/helicopter {i}", Upright(model => Wonders.Helicopter(model, i * 90f / RotorFrames), 200))),
            ("sight/rainbow", new Painting(new(-1, 0), new(1, 1), 400, Rainbow)),
            ("sight/sun", new Painting(new(-1, 0), new(1, 1), 200, Sun)),
            ("sight/glitter", new Painting(new(-1), new(1), 120, Glitter)),
            ("sight/table", Clay(Wonders.Table, 200)),
            ("sight/ray", new Painting(new(-0.5f, -0.1f), new(0.5f, 1), 64, Ray)),
            (
                "sight/ripple",
                new Painting(
                    new(-1),
                    new(1),
                    200,
                    (x, y) => Colour.Of(Vector3.One, Math.Clamp(1.4f - MathF.Abs(new Vector2(x, y * 3.6f).Length() - 0.92f) * 26, 0, 1))
                )
            ),
            ("sight/veil", new Painting(new(-0.5f), new(0.5f), 16, (_, _) => Colour.White)),
            ("sight/evening sky", Sky(0xFFE08A, 0xFF8A5C, 0xB0508E)),
            ("sight/night sky", Sky(0x2C6C94, 0x182C6C, 0x0C1440)),
            ("sight/day", Seascape(0xEAFBFF, 0x58BEF5, 0x5CD6EC, 0x0F9CCB)),
            ("sight/evening", Seascape(0xFFE08A, 0xE8608A, 0xF09A6A, 0x4C4C9C)),
            ("sight/night", Seascape(0x2C6C94, 0x0C1440, 0x1C6C84, 0x0C2450)),
        ];

    private static Recipe Clay(Action<Model> build, float density, float yaw = SideOn) =>
        new ClayRecipe(build, density) { Yaw = yaw, Ground = false };

    /// <summary>What flies is seen less from above than the ship.</summary>
    private static Recipe Upright(Action<Model> build, float density) =>
        Clay(
            model =>
            {
                // The tilt holds inside the using alone, so the model is back in its former
                // position once build is done.
                using (model.At(0, 0, 0, 0, -20))
                    build(model);
            },
            density
        );

    /// <summary>
    /// A share below 0 gives the first colour, above 1 the second; a negative alpha gives nothing.
    /// </summary>
    private static Colour Mix(int from, int to, float share, float alpha = 1) =>
        Colour.Of(Vector3.Lerp(Channels(from), Channels(to), Math.Clamp(share, 0, 1)), Math.Clamp(alpha, 0, 1));

    /// <summary>
    /// Splits 0xRRGGBB into parts of 1: 0xFF8A5C becomes about (1, 0.54, 0.36). The highest byte
    /// must be zero, as red is not masked.
    /// </summary>
    private static Vector3 Channels(int rgb) => new Vector3(rgb >> 16, rgb >> 8 & 255, rgb & 255) / 255;

    /// <summary>The second bow is fainter, and has its colours the other way round.</summary>
    private static Colour Rainbow(float x, float y)
    {
        float far = new Vector2(x, y).Length();
        // Place within a bow, from 0 to 1. The main one counts outwards from 0.58 to 0.80, the
        // second inwards from 0.99 to 0.88, which turns its colours round. The gap between them
        // falls outside 0 to 1 and stays clear.
        float across = far < 0.85f ? (far - 0.58f) / 0.22f : (0.99f - far) / 0.11f;
        if (across is <= 0 or >= 1)
            return Colour.Clear;
        // The check above keeps across below 1, so band stays within 0 to 6.
        int band = (int)(across * Spectrum.Length);
        // Softens both edges of the bow and fades its feet below a height of one sixth.
        float cover = MathF.Min(1, MathF.Min(across, 1 - across) * 16) * MathF.Min(1, y * 6) * (far < 0.85f ? 0.86f : 0.4f);
        // Each band keeps its pure colour for 60 percent of its width and blends into the next
        // over the rest. At across 0.5 the place is 3.5, the share -0.25, and band 3 shows
        // unmixed.
        return Mix(
            Spectrum[band],
            Spectrum[Math.Min(band + 1, Spectrum.Length - 1)],
            (across * Spectrum.Length - band - 0.6f) * 2.5f,
            cover
        );
    }

    /// <summary>
    /// A disc of radius 0.4 with a halo from alpha 0.7 at its rim to nothing at 0.88, which just
    /// reaches the top of the picture. Without the Max, squaring would make the halo grow again
    /// beyond that.
    /// </summary>
    private static Colour Sun(float x, float y) =>
        new Vector2(x, y - 0.12f).Length() is var far && far < 0.4f
            ? Mix(0xFFD04A, 0xFFFBD0, y * 2.2f)
            : Mix(0xFFE9A0, 0xFFB060, far, MathF.Pow(MathF.Max(0, 0.88f - far) / 0.48f, 2) * 0.7f);

    /// <summary>The sun's path on the water, which widens towards the viewer.</summary>
    private static Colour Glitter(float x, float y)
    {
        // 0 at the horizon, 1 at the lower edge. Its root in the next line packs the crests closer
        // near the horizon.
        float near = (1 - y) / 2;
        float crest = Paint.Noise(new Vector3(x * 3 + 9, 22 * MathF.Sqrt(near), 5));
        // Distance from the middle counts less as near grows, divided by 1.3 at the top and 2.3 at
        // the bottom, which widens the path. The last factor fades it out at the lower edge.
        return Mix(0xFFFBD0, 0xFFC060, near, (crest - 0.3f - MathF.Abs(x) / (1.3f + near) * 0.8f) * 4 * (1 - near * near));
    }

    /// <summary>One fold of the northern lights: green at its hem, violet above.</summary>
    private static Colour Ray(float x, float y) =>
        Mix(0x4DFFB0, 0xB45CFF, y * 1.7f - 0.15f, MathF.Pow(1 - 4 * x * x, 2) * (y < 0 ? 1 + y * 10 : MathF.Pow(1 - y, 1.4f)) * 0.6f);

    /// <summary>
    /// Below the horizon the low colour fades to nothing at -0.1. Above it the parts join without a
    /// step: at 0.14 both formulas give middle, and high is reached at about 0.47.
    /// </summary>
    private static Recipe Sky(int low, int middle, int high) =>
        new Painting(
            new(-0.5f, -0.1f),
            new(0.5f, 1),
            160,
            (_, y) =>
                y < 0 ? Mix(low, low, 0, MathF.Pow(1 + y * 10, 2) * 0.6f)
                : y < 0.14f ? Mix(low, middle, y / 0.14f)
                : Mix(middle, high, y * 3 - 0.42f)
        );

    /// <summary>
    /// The horizon lies at y = 0, the middle of the picture, and a postcard's View counts from the
    /// middle of the card. Move one and motifs no longer sit on the water.
    /// </summary>
    private static Recipe Seascape(int haze, int sky, int far, int near) =>
        new Painting(
            new(-2, -1.5f),
            new(2, 1.5f),
            170,
            (x, y) =>
            {
                if (y > 0)
                    return Mix(haze, sky, MathF.Sqrt(y / 1.3f));
                // Crests crowd towards the horizon.
                float away = 1 / (0.35f - y);
                // Away falls from about 2.9 at the horizon to 0.54 at the lower edge. The 0.35
                // keeps its divisor above zero, as y is at most 0 here.
                float crest = Paint.Noise(new Vector3(x * away * 2.2f + 30, away * 26, 3));
                Vector3 water = Vector3.Lerp(Channels(far), Channels(near), MathF.Min(1, -y / 1.2f));
                // Crests above 0.72 take on the haze colour, a quarter of it at 0.77 and never
                // more than half.
                return Colour.Of(
                    Vector3.Lerp(water * (0.92f + crest * 0.12f), Channels(haze), Math.Clamp((crest - 0.72f) * 5, 0, 0.5f)),
                    1
                );
            }
        );
}
