/*
 * Builds a fixed set of small pictures, each an Emblem put together from ovals, strokes and
 * cut-out outlines when the class is initialised. The helpers at the end turn plain numbers and
 * hex colours into patches; some yield several patches, which are spread into the list.
 * Coordinates lie around the origin with y upwards, and Emblem.Build scales them by its radius.
 * The order in each list matters: ColourAt searches from the last patch back, and Build moves 0.07
 * forward whenever the material changes, so backgrounds come first and details last.
 */
namespace Marivos.Workshop;

/// <summary>The signs that give a decoration its theme.</summary>
public static class Emblems
{
    /// <summary>
    /// Neighbouring patches of one colour stay at one depth as long as their materials compare
    /// equal, so a silhouette pieced together from one constant reads as a single shape.
    /// </summary>
    private const string Ink = "#3a2f45";
    private const string Snow = "#fffaf0";
    private const string Yellow = "#ffc83d";
    private const string Red = "#e8504a";
    private const string Green = "#58b04e";
    private const string Blue = "#4f9fdc";
    private const string Pink = "#ff8fb0";
    private const string Brown = "#a8693c";
    private const string Sand = "#f3c9a0";
    private const string Aqua = "#3fc2b4";

    public static readonly Emblem Star = new(Spikes(0, 0, 5, 1, 0.46f, Yellow));
    /// <summary>
    /// The rays' valleys lie 0.68 from the middle and the disc ends at 0.58, so an orange rim of at
    /// least 0.1 stays visible all round.
    /// </summary>
    public static readonly Emblem Sun = new(Spikes(0, 0, 12, 1, 0.68f, "#ff9f45"), Dot(0, 0, 0.58f, Yellow));
    /// <summary>
    /// A single outline, because a patch can only add colour and a second one could not carve out
    /// the hollow. The first seven points run round the outer edge, the last three back along the
    /// inner one; the origin itself lies in the hollow, where ColourAt finds nothing.
    /// </summary>
    public static readonly Emblem Moon = new(
        Cut(
            "#ffe9a0",
            0.3f,
            0.95f,
            -0.4f,
            0.8f,
            -0.85f,
            0.25f,
            -0.8f,
            -0.4f,
            -0.3f,
            -0.88f,
            0.35f,
            -0.9f,
            0.85f,
            -0.45f,
            0.25f,
            -0.45f,
            -0.15f,
            -0.1f,
            -0.15f,
            0.5f
        )
    );
    public static readonly Emblem Disc = new(Dot(0, 0, 1, "#ffffff"));
    public static readonly Emblem Coin = new(Dot(0, 0, 1, "#e09a28"), Dot(0, 0, 0.76f, Yellow), Spikes(0, 0, 5, 0.55f, 0.25f, "#fff1b0"));
    /// <summary>
    /// The lobes overlap in the middle: at x = 0 they reach up to about y = 0.57, against 0.85 at
    /// their tops, which makes the notch. The outline below fills the gap between them and runs
    /// down to the point.
    /// </summary>
    public static readonly Emblem Heart = new([
        Cut(Red, -0.82f, 0.02f, 0, 0.3f, 0.82f, 0.02f, 0, -0.88f),
        .. Mirrored(side => [Dot(side * 0.45f, 0.35f, 0.5f, Red)]),
    ]);
    public static readonly Emblem Note = new(
        Egg(-0.28f, -0.6f, 0.42f, 0.33f, Snow),
        Line(0.03f, -0.55f, 0.03f, 0.82f, 0.11f, Snow),
        Line(0.06f, 0.78f, 0.55f, 0.35f, 0.15f, Snow)
    );
    public static readonly Emblem Notes = new(
        Egg(-0.58f, -0.62f, 0.37f, 0.3f, Snow),
        Egg(0.42f, -0.42f, 0.37f, 0.3f, Snow),
        Line(-0.31f, -0.6f, -0.31f, 0.6f, 0.1f, Snow),
        Line(0.69f, -0.4f, 0.69f, 0.8f, 0.1f, Snow),
        Line(-0.26f, 0.56f, 0.64f, 0.76f, 0.16f, Snow)
    );
    public static readonly Emblem Cloud = new(
        Dot(-0.55f, -0.1f, 0.38f, Snow),
        Dot(0, 0.12f, 0.52f, Snow),
        Dot(0.55f, -0.1f, 0.38f, Snow),
        Egg(0, -0.25f, 0.8f, 0.25f, Snow)
    );
    public static readonly Emblem Shell = new([
        .. Fan(0, -0.65f, 7, 1.25f, 112, 0.2f, "#ffc4c0"),
        Egg(0, -0.68f, 0.36f, 0.2f, "#ff9f9a"),
        Dot(0, -0.2f, 0.2f, Snow),
    ]);
    /// <summary>
    /// Tail and body share a blue and so a depth; the belly lies 0.07 further forward and the eye
    /// 0.14.
    /// </summary>
    public static readonly Emblem Fish = new(
        Cut(Blue, -0.4f, 0, -0.95f, 0.45f, -0.95f, -0.45f),
        Egg(0.15f, 0, 0.75f, 0.45f, Blue),
        Egg(0.2f, -0.2f, 0.5f, 0.18f, "#cfeefa"),
        Dot(0.55f, 0.12f, 0.09f, Ink)
    );
    public static readonly Emblem Dolphin = new(
        Line(-0.7f, -0.35f, -0.3f, 0.15f, 0.17f, Blue),
        Egg(0.15f, 0.22f, 0.62f, 0.33f, Blue),
        Line(0.6f, 0.12f, 0.92f, -0.05f, 0.09f, Blue),
        Cut(Blue, -0.1f, 0.45f, -0.25f, 0.85f, 0.3f, 0.5f),
        Cut(Blue, -0.7f, -0.3f, -1, -0.6f, -0.45f, -0.75f),
        Line(0.15f, 0, -0.05f, -0.3f, 0.09f, Blue),
        Dot(0.5f, 0.27f, 0.06f, Ink)
    );
    public static readonly Emblem Anchor = new([
        Line(0, -0.8f, 0, 0.6f, 0.11f, Yellow),
        Dot(0, 0.75f, 0.22f, Yellow),
        Line(-0.38f, 0.35f, 0.38f, 0.35f, 0.1f, Yellow),
        .. Mirrored(side =>
            [Line(0, -0.82f, side * 0.5f, -0.6f, 0.11f, Yellow), Line(side * 0.5f, -0.6f, side * 0.72f, -0.2f, 0.11f, Yellow)]
        ),
    ]);
    public static readonly Emblem Boat = new(
        Cut(Snow, 0.05f, 0.95f, 0.05f, -0.25f, 0.8f, -0.25f),
        Cut(Snow, -0.1f, 0.7f, -0.7f, -0.25f, -0.1f, -0.25f),
        Cut(Red, -0.9f, -0.38f, 0.9f, -0.38f, 0.55f, -0.8f, -0.55f, -0.8f)
    );
    public static readonly Emblem Bone = new([
        Line(-0.6f, 0, 0.6f, 0, 0.2f, Snow),
        .. Mirrored(side => [Dot(side * 0.7f, 0.2f, 0.27f, Snow), Dot(side * 0.7f, -0.2f, 0.27f, Snow)]),
    ]);
    public static readonly Emblem Paw = new([
        Egg(0, -0.35f, 0.52f, 0.42f, Brown),
        .. Mirrored(side => [Egg(side * 0.66f, 0.15f, 0.2f, 0.26f, Brown), Egg(side * 0.25f, 0.52f, 0.2f, 0.27f, Brown)]),
    ]);
    /// <summary>
    /// The stalks come before the fruit, so that their lower ends disappear behind the cherries.
    /// </summary>
    public static readonly Emblem Cherries = new(
        Line(-0.42f, -0.2f, 0.15f, 0.8f, 0.06f, Green),
        Line(0.42f, -0.3f, 0.15f, 0.8f, 0.06f, Green),
        Egg(0.45f, 0.78f, 0.32f, 0.15f, Green),
        Dot(-0.42f, -0.35f, 0.4f, Red),
        Dot(0.42f, -0.48f, 0.4f, Red)
    );
    public static readonly Emblem Pineapple = new([
        .. Fan(0, 0.25f, 5, 0.65f, 100, 0.1f, Green),
        Egg(0, -0.35f, 0.48f, 0.62f, "#ffb52e"),
        .. Mirrored(side =>
            [
                Line(side * 0.3f, -0.05f, side * -0.32f, -0.6f, 0.035f, Brown),
                Line(side * 0.38f, -0.4f, side * -0.05f, -0.82f, 0.035f, Brown),
            ]
        ),
    ]);
    public static readonly Emblem Banana = new(
        Cut("#ffd84a", -0.9f, 0.4f, -0.75f, -0.2f, -0.25f, -0.6f, 0.4f, -0.55f, 0.95f, 0.05f, 0.35f, -0.12f, -0.2f, -0.1f, -0.62f, 0.25f),
        Line(-0.8f, 0.38f, -0.85f, 0.58f, 0.08f, Brown)
    );
    public static readonly Emblem Orange = new([
        Dot(0, 0, 0.9f, "#ff8a2b"),
        Dot(0, 0, 0.74f, "#fff0c9"),
        .. Round(7, 0.42f, 0.2f, "#ffab3d"),
    ]);
    public static readonly Emblem Lobster = new([
        Egg(0, -0.15f, 0.26f, 0.55f, Red),
        Egg(0, -0.78f, 0.36f, 0.18f, Red),
        .. Mirrored(side =>
            [
                Line(side * 0.15f, 0.1f, side * 0.55f, 0.35f, 0.08f, Red),
                Egg(side * 0.6f, 0.6f, 0.24f, 0.34f, Red),
                Line(0, -0.1f, side * 0.55f, -0.25f, 0.05f, Red),
                Line(0, -0.3f, side * 0.5f, -0.5f, 0.05f, Red),
            ]
        ),
        Dot(-0.1f, 0.3f, 0.06f, Ink),
        Dot(0.1f, 0.3f, 0.06f, Ink),
    ]);
    /// <summary>
    /// Both ribbons end at (0, 0.1), below the disc's top edge at 0.23, so the disc covers the
    /// place where they meet.
    /// </summary>
    public static readonly Emblem Medal = new([
        .. Mirrored(side => [Line(side * 0.4f, 0.85f, 0, 0.1f, 0.15f, Red)]),
        Dot(0, -0.35f, 0.58f, "#f0a52e"),
        Spikes(0, -0.35f, 5, 0.36f, 0.16f, "#ffe38a"),
    ]);
    /// <summary>
    /// The handles are whole discs laid down first. The bowl covers their inner parts, and only the
    /// outer parts show beside it.
    /// </summary>
    public static readonly Emblem Cup = new([
        .. Mirrored(side => [Dot(side * 0.58f, 0.45f, 0.24f, "#f0a52e")]),
        Cut(
            Yellow,
            -0.55f,
            0.85f,
            0.55f,
            0.85f,
            0.4f,
            0.1f,
            0.1f,
            -0.2f,
            0.1f,
            -0.55f,
            0.45f,
            -0.85f,
            -0.45f,
            -0.85f,
            -0.1f,
            -0.55f,
            -0.1f,
            -0.2f,
            -0.4f,
            0.1f
        ),
    ]);
    public static readonly Emblem Bow = new([
        .. Mirrored(side => [Cut(Red, 0, 0.1f, side * 0.9f, 0.6f, side * 0.9f, -0.2f), Line(0, 0, side * 0.42f, -0.75f, 0.13f, Red)]),
        Dot(0, 0.1f, 0.24f, "#ff7f72"),
    ]);
    /// <summary>
    /// Mirrored gives the four corner pips; the fifth lies on the axis and is added on its own, or
    /// it would be laid twice.
    /// </summary>
    public static readonly Emblem Die = new([
        Cut(Snow, -0.65f, -0.65f, 0.65f, -0.65f, 0.65f, 0.65f, -0.65f, 0.65f),
        Dot(0, 0, 0.14f, Red),
        .. Mirrored(side => [Dot(side * 0.36f, 0.36f, 0.14f, Red), Dot(side * 0.36f, -0.36f, 0.14f, Red)]),
    ]);
    public static readonly Emblem Crown = new(
        Cut(Yellow, -0.7f, -0.55f, 0.7f, -0.55f, 0.88f, 0.45f, 0.4f, 0.02f, 0, 0.68f, -0.4f, 0.02f, -0.88f, 0.45f),
        Dot(0, -0.22f, 0.16f, Red),
        Dot(-0.45f, -0.28f, 0.1f, Red),
        Dot(0.45f, -0.28f, 0.1f, Red)
    );
    public static readonly Emblem Gem = new(
        Cut("#7fdcf0", -0.5f, 0.65f, 0.5f, 0.65f, 0.9f, 0.15f, 0, -0.85f, -0.9f, 0.15f),
        Cut("#d9f8ff", -0.35f, 0.15f, 0, 0.58f, 0.35f, 0.15f, 0, -0.65f)
    );
    public static readonly Emblem Swan = new(
        Egg(-0.1f, -0.5f, 0.72f, 0.38f, Snow),
        Cut(Snow, -0.95f, 0.15f, -0.6f, -0.6f, 0.2f, -0.3f),
        Line(0.45f, -0.4f, 0.3f, 0.55f, 0.13f, Snow),
        Dot(0.4f, 0.65f, 0.22f, Snow),
        Line(0.6f, 0.62f, 0.82f, 0.52f, 0.07f, "#ff8a3d"),
        Dot(0.45f, 0.7f, 0.05f, Ink)
    );
    /// <summary>
    /// The second fan has only two petals, at -20 and 20 degrees, which fall between the first
    /// fan's at -35, 0 and 35.
    /// </summary>
    public static readonly Emblem Lotus = new([
        Egg(0, -0.6f, 0.9f, 0.22f, Green),
        .. Fan(0, -0.45f, 5, 0.85f, 140, 0.2f, Pink),
        .. Fan(0, -0.45f, 2, 0.7f, 40, 0.17f, "#ffd0de"),
    ]);
    public static readonly Emblem Rose = new([
        .. Mirrored(side => [Egg(side * 0.6f, -0.55f, 0.36f, 0.2f, Green)]),
        .. Round(5, 0.38f, 0.34f, "#f06a8f"),
        Dot(0, 0, 0.26f, "#ffc0d0"),
    ]);
    /// <summary>
    /// The leaves are spread over 240 degrees, from -120 to 120, so the outermost pair points below
    /// the horizontal and seems to droop.
    /// </summary>
    public static readonly Emblem Palm = new([Line(0.12f, -0.9f, 0, 0.3f, 0.1f, Brown), .. Fan(0, 0.32f, 6, 0.62f, 240, 0.13f, Green)]);
    /// <summary>
    /// Each bone runs from one side to the other, so the mirrored pair crosses at (0, -0.35). The
    /// lower oval of the head covers that crossing.
    /// </summary>
    public static readonly Emblem Skull = new([
        .. Mirrored(side => [Line(side * 0.75f, 0.1f, side * -0.75f, -0.8f, 0.1f, "#e9dcc6")]),
        Egg(0, 0.3f, 0.56f, 0.52f, Snow),
        Egg(0, -0.2f, 0.32f, 0.25f, Snow),
        Dot(-0.22f, 0.25f, 0.14f, Ink),
        Dot(0.22f, 0.25f, 0.14f, Ink),
    ]);
    public static readonly Emblem Rocket = new(
        Egg(0, -0.72f, 0.17f, 0.28f, Yellow),
        Cut(Red, 0, 0.3f, -0.62f, -0.65f, 0.62f, -0.65f),
        Egg(0, 0.2f, 0.34f, 0.78f, Snow),
        Dot(0, 0.35f, 0.17f, Blue)
    );
    public static readonly Emblem Bolt = new(
        Cut(Yellow, 0.35f, 0.95f, -0.55f, -0.12f, -0.05f, -0.12f, -0.35f, -0.95f, 0.55f, 0.2f, 0.08f, 0.2f)
    );
    /// <summary>
    /// The holes are dark discs on top, since a patch cannot cut through another. Their centres are
    /// about 0.59 apart with a radius of 0.2, so they stay separate.
    /// </summary>
    public static readonly Emblem Reel = new([Dot(0, 0, 0.92f, "#d5dde8"), .. Round(5, 0.5f, 0.2f, Ink), Dot(0, 0, 0.11f, Ink)]);
    public static readonly Emblem Lion = new([
        Spikes(0, 0, 14, 1, 0.78f, "#d9822e"),
        Dot(0, 0, 0.58f, Yellow),
        Egg(0, -0.22f, 0.28f, 0.2f, Snow),
        Dot(0, -0.1f, 0.1f, Ink),
        .. Mirrored(side => [Dot(side * 0.22f, 0.16f, 0.07f, Ink)]),
    ]);
    /// <summary>
    /// The hair comes first to lie behind the head, and the body comes after the tail to cover its
    /// upper end.
    /// </summary>
    public static readonly Emblem Mermaid = new(
        Egg(-0.38f, 0.5f, 0.33f, 0.45f, "#ff6f7f"),
        Line(-0.25f, -0.25f, 0.15f, -0.6f, 0.22f, Aqua),
        Line(0.15f, -0.62f, 0.6f, -0.3f, 0.13f, Aqua),
        Cut(Aqua, 0.55f, -0.35f, 0.45f, 0.25f, 0.7f, 0, 1, 0.05f),
        Line(-0.25f, -0.1f, -0.25f, 0.25f, 0.16f, Sand),
        Dot(-0.22f, 0.58f, 0.23f, Sand),
        Line(-0.15f, 0.25f, 0.25f, 0.5f, 0.06f, Sand)
    );
    /// <summary>
    /// The colour changes four times here, so the layers stand at 0, 0.07, 0.14, 0.21 and 0.28:
    /// hat, bells, face, mouth, eyes. The face reaches up to 0.1 and hides the hat's lower edge at
    /// 0.
    /// </summary>
    public static readonly Emblem Joker = new([
        Cut("#b06fff", -0.5f, 0, -0.9f, 0.55f, -0.25f, 0.35f, 0, 0.85f, 0.25f, 0.35f, 0.9f, 0.55f, 0.5f, 0),
        Dot(0, 0.88f, 0.13f, Yellow),
        .. Mirrored(side => [Dot(side * 0.9f, 0.55f, 0.13f, Yellow)]),
        Dot(0, -0.38f, 0.48f, Snow),
        Egg(0, -0.56f, 0.24f, 0.09f, Red),
        .. Mirrored(side => [Dot(side * 0.18f, -0.28f, 0.07f, Ink)]),
    ]);
    /// <summary>
    /// The snow shares the peak at (-0.15, 0.85), and its lower corners sit just inside the slopes.
    /// Whoever moves the ridge has to move these points too.
    /// </summary>
    public static readonly Emblem Mountain = new(
        Cut("#7f94bd", -1, -0.8f, -0.15f, 0.85f, 0.3f, 0, 0.52f, 0.3f, 1, -0.8f),
        Cut(Snow, -0.47f, 0.22f, -0.15f, 0.85f, 0.16f, 0.25f, -0.12f, 0.36f)
    );
    public static readonly Emblem House = new(
        Cut("#ffe3b0", -0.55f, -0.85f, 0.55f, -0.85f, 0.55f, 0.15f, -0.55f, 0.15f),
        Cut(Red, -0.8f, 0.12f, 0.8f, 0.12f, 0, 0.8f),
        Line(0, -0.7f, 0, -0.4f, 0.15f, Blue)
    );
    /// <summary>
    /// The thread's three strokes share their end points, so that they join without gaps. The
    /// needle follows and passes over them.
    /// </summary>
    public static readonly Emblem Needle = new(
        Line(0.45f, 0.55f, 0.85f, 0, 0.06f, Pink),
        Line(0.85f, 0, 0.3f, -0.3f, 0.06f, Pink),
        Line(0.3f, -0.3f, 0.7f, -0.8f, 0.06f, Pink),
        Line(-0.8f, -0.8f, 0.4f, 0.5f, 0.08f, "#8fe8f6"),
        Dot(0.48f, 0.58f, 0.18f, "#8fe8f6")
    );
    public static readonly Emblem Cone = new(
        Cut("#e0a050", -0.4f, 0, 0.4f, 0, 0, -0.95f),
        Dot(0, 0.15f, 0.45f, Pink),
        Dot(0, 0.6f, 0.34f, Snow)
    );
    /// <summary>
    /// For i = 0, 1, 2 the grains start at heights -0.3, 0 and 0.3, and each ends 0.2 higher and
    /// 0.2 further out.
    /// </summary>
    public static readonly Emblem Wheat = new([
        Line(0, -0.9f, 0, 0.6f, 0.05f, "#d9a040"),
        Egg(0, 0.75f, 0.12f, 0.22f, Yellow),
        .. Mirrored(side =>
            Enumerable.Range(0, 3).Select(i => Line(side * 0.1f, i * 0.3f - 0.3f, side * 0.3f, i * 0.3f - 0.1f, 0.11f, Yellow))
        ),
    ]);

    private static Emblem.Patch Dot(float x, float y, float radius, string hex) => Egg(x, y, radius, radius, hex);

    /// <summary>
    /// Both radii must be above zero, as Covers divides by them. Build makes the shape 1.5 times as
    /// deep as its smaller radius but at most 0.16, so an eye of 0.06 gets 0.09 and large ovals
    /// stay flat.
    /// </summary>
    private static Emblem.Patch Egg(float x, float y, float wide, float high, string hex) =>
        new Emblem.Oval(new Vector2(x, y), new Vector2(wide, high), Material.Glaze(hex));

    /// <summary>
    /// The ends must differ: Covers divides by the squared length, and with a length of zero the
    /// result is NaN and no point is covered. Use Dot for a point. Strokes thicker than 0.12 are
    /// sunk behind their layer; a radius of 0.2 puts them 0.04 back.
    /// </summary>
    private static Emblem.Patch Line(float x, float y, float toX, float toY, float radius, string hex) =>
        new Emblem.Stroke(new Vector2(x, y), new Vector2(toX, toY), radius, Material.Glaze(hex));

    /// <summary>
    /// The outline is x and y in turn, and the last point joins the first by itself. An odd count
    /// of numbers makes Covers read past the end of the array. Points may run either way round,
    /// since Covers only counts the edges it crosses.
    /// </summary>
    private static Emblem.Patch Cut(string hex, params float[] outline) => new Emblem.Cutout(outline, Material.Glaze(hex));

    /// <summary>
    /// Calls half with -1 and then with 1, to multiply the x values by. The whole left half comes
    /// before the right one, so where the two overlap, the right one wins in ColourAt.
    /// </summary>
    private static IEnumerable<Emblem.Patch> Mirrored(Func<int, IEnumerable<Emblem.Patch>> half) => half(-1).Concat(half(1));

    /// <summary>
    /// Takes count * 2 points clockwise from straight up, alternating between the outer and inner
    /// radius. With 5, 1 and 0.46 the step is 36 degrees: first the tip (0, 1), then the valley at
    /// about (0.27, 0.37), ten points in all.
    /// </summary>
    private static Emblem.Patch Spikes(float x, float y, int count, float outer, float inner, string hex) =>
        Cut(
            hex,
            [
                .. Enumerable
                    .Range(0, count * 2)
                    .Select(i => Way(i * 180f / count) * (i % 2 == 0 ? outer : inner))
                    .SelectMany(tip => new[] { x + tip.X, y + tip.Y }),
            ]
        );

    /// <summary>
    /// Spaces the dots evenly round the origin, clockwise from the top. They touch or overlap once
    /// the radius reaches far * sin(180 / count) in degrees: for 5 dots at 0.38 that is about 0.22,
    /// so the rose's petals of 0.34 overlap.
    /// </summary>
    private static IEnumerable<Emblem.Patch> Round(int count, float far, float radius, string hex) =>
        Enumerable.Range(0, count).Select(i => Way(i * 360f / count) * far).Select(at => Dot(at.X, at.Y, radius, hex));

    /// <summary>
    /// Strokes from one shared point, with their directions spread evenly about straight up and
    /// both edges included: 5 over 140 degrees gives -70, -35, 0, 35 and 70. The count must be at
    /// least 2, because a single stroke would divide 0 by 0 and get NaN for its end. The radius
    /// comes on top of the length at each tip.
    /// </summary>
    private static IEnumerable<Emblem.Patch> Fan(float x, float y, int count, float length, float degrees, float radius, string hex) =>
        Enumerable
            .Range(0, count)
            .Select(i => Way(degrees * (i / (count - 1f) - 0.5f)) * length)
            .Select(tip => Line(x, y, x + tip.X, y + tip.Y, radius, hex));

    /// <summary>Degrees from straight up.</summary>
    private static Vector2 Way(float degrees) => new(float.SinPi(degrees / 180), float.CosPi(degrees / 180));
}
