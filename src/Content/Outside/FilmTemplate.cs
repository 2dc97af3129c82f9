/*
 * Builds the night scene of the opening film: the sea, a moonlit sky, the lit liner, and the gulls
 * and dolphins that cross it. NightSceneFilm puts the tree together and hands the moving parts to
 * the named fields of the scene node, while FilmPictures supplies the sky and moon that Heavens
 * fetches by name. The painted sky and the image that shows it share SkyHeight and a margin of 4
 * below the horizon, so these must change together. The ship's hull is drawn in Pass.Floor; stars,
 * moon, lamps and animals go to Pass.Marks.
 */
using static Marivos.Content.LinerTemplates;
using static Marivos.Content.QuayPlan;

namespace Marivos.Content;

/// <summary>The night in which the game begins. What shines is drawn among the marks, which no darkness dims.</summary>
public static class FilmTemplate
{
    /// <summary>
    /// The scene's Y at which the painted height is 0. The sky image, the stars and the moon's road
    /// are all placed from it, so moving it moves them together; the moon itself has a fixed place.
    /// </summary>
    private const float Horizon = 5.2f;
    private const float SkyHeight = 16;
    /// <summary>
    /// The same sum as in LinerTemplates, whose Flags hangs the lamps from this floor.
    /// </summary>
    private const float SunDeck = 3 * Liner.Storey + Liner.Roof;

    private static readonly Vector2 Moon = new(12.5f, 8.6f);
    private static readonly Vector2 Berth = new(-1, -4.5f);
    private static readonly Colour Moonlight = Colour.Of(0xFFF2C8);
    private static readonly Colour AddedLight = new(0x005088D0);

    /// <summary>
    /// The sky's y of -1 to 1 is turned into a height of -4 to 16 above the horizon: y = 0 gives 6.
    /// Heavens shows it 20 high around Y 11.2, so it begins at 1.2, and height 0 falls on 5.2, the
    /// horizon.
    /// </summary>
    [Template]
    public static IEnumerable<(string, Recipe)> FilmPictures() =>
        [
            ("film/sky", new Painting(new(-0.1f, -1), new(0.1f, 1), 256, (_, y) => Sky((y + 1) / 2 * (SkyHeight + 4) - 4))),
            (
                "film/moon",
                new ClayRecipe(
                    model =>
                        model.Ball(
                            0,
                            0,
                            0,
                            2,
                            Material.Light("#fff2c8", 0.9f) with
                            {
                                Pattern = Pattern.Marble,
                                Second = Material.Hex("#ecd6a8"),
                                Scale = 0.3f,
                            }
                        ),
                    64
                )
                {
                    Ground = false,
                }
            ),
        ];

    [Template]
    public static NightSceneFilm NightSceneFilm(Catalogue from)
    {
        // The same two nodes are children of the overlay and fields of the scene, so that the film
        // can change what is on view.
        var black = new Blackout { Fills = true, CatchesTaps = true };
        Label hint = new()
        {
            Key = "Guide_text_0",
            Size = 52,
            Face = Face.Heading,
            Tint = Moonlight,
            MaxWidth = 1300,
            MaxLines = 3,
            Align = Align.Center,
        };
        Sea sea = Elements.OpenSea(from);
        // The sea gets a parent of its own, so the film holds a plain node and need not touch the
        // Sea inside.
        Node waves = Group(sea);
        // The array is needed: the birds are read twice, for the field and for Children, and a
        // lazy query would build a second flock. The first flies from (-21, -1) over (-2, 2) to
        // (22, 14), the last from (-14.4, -3) over (1, 3) to (26.5, 11).
        var gulls = Enumerable
            .Range(0, 4)
            .Select(i =>
                (
                    Bird: (Node)Gull(from),
                    From: new Vector2(-21 + i * 2.2f, -1 - i % 2 * 2),
                    Over: new Vector2(-2 + i, 2 + i % 2),
                    To: new Vector2(22 + i * 1.5f, 14 - i)
                )
            )
            .ToArray();
        Node[] dolphins = [.. Enumerable.Range(0, 7).Select(i => Dolphin(from, i))];
        return new NightSceneFilm
        {
            Overlay = new Box { Fills = true, Children = [black, hint] },
            blackBg = black,
            hint_Txt = hint,
            haiLang = waves,
            seagull = gulls,
            dolphin = dolphins,
            Children = [waves, Heavens(from), LitLiner(from), .. gulls.Select(gull => gull.Bird), .. dolphins],
        };
    }

    /// <summary>
    /// Below the horizon one colour fades out by a square, so that the sky melts into the sea:
    /// height -2 has an opacity of 0.25, and -4 none. Above it, low turns to middle between -1 and
    /// 3.5, and the result turns to high between 2 and 12.
    /// </summary>
    private static Colour Sky(float height)
    {
        Vector3 low = new(0.42f, 0.36f, 0.66f);
        Vector3 middle = new(0.13f, 0.17f, 0.48f);
        Vector3 high = new(0.04f, 0.06f, 0.24f);
        if (height < 0)
            return Colour.Of(new Vector3(0.17f, 0.22f, 0.52f), MathF.Pow(1 + height / 4, 2));
        return Colour.Of(Vector3.Lerp(Vector3.Lerp(low, middle, Floors.Step(-1, 3.5f, height)), high, Floors.Step(2, 12, height)));
    }

    private static Node Heavens(Catalogue from)
    {
        // Takes two hashes, cast and cast + 1, so casts must lie at least two apart to stay
        // independent: 1, 3 and 7 do. The moon's road asks for cast 3 more than once and relies on
        // the same answer, which ties a spark's spread to its distance.
        Vector2 Strewn(int i, int cast) => new(Floors.Hash(i, cast) * 2 - 1, Floors.Hash(i, cast + 1));
        return Group(
            new Image
            {
                Picture = from.Pictures["film/sky"],
                KeepsSize = true,
                Width = 200,
                Height = SkyHeight + 4,
                Y = Horizon + SkyHeight / 2 - 2,
                Pass = Pass.Marks,
                Z = 9,
            },
            Sparks("outside/bulb", 260, i => Strewn(i, 1) * new Vector2(40, 13) + new Vector2(0, Horizon + 0.6f), 4, (0.5f, 0.8f)),
            new Image
            {
                Picture = from.Pictures["lamp halo"],
                Place = Moon,
                Scale = 7,
                Tint = Moonlight.Fade(0.4f),
                Pass = Pass.Marks,
                Z = 7,
            },
            new Image
            {
                Picture = from.Pictures["film/moon"],
                Place = Moon,
                Pass = Pass.Marks,
                Z = 6,
            },
            // The moon's road over the water, wider as it comes nearer.
            Sparks(
                "sea cap",
                150,
                i => new Vector2(
                    Moon.X + Strewn(i, 3).X * Strewn(i, 7).Y * (1.6f + Strewn(i, 3).Y * 4),
                    Horizon - 0.1f - MathF.Pow(Strewn(i, 3).Y, 1.7f) * 17
                ),
                1.6f,
                (0.6f, 1.3f)
            )
        );

        // With no Way the sparks stay where they are and come and go in place. Z 8 puts them
        // before the sky at 9 and behind the halo at 7 and the moon at 6, since a lower Z is
        // nearer.
        Plume Sparks(string picture, int count, Func<int, Vector2> place, float seconds, (float, float) sizes) =>
            new()
            {
                Puff = from.Pictures[picture],
                Sources = [.. Enumerable.Range(0, count).Select(place)],
                Way = default,
                Seconds = seconds,
                PuffsPerSource = 1,
                Sizes = sizes,
                Tint = Moonlight,
                Pass = Pass.Marks,
                Z = 8,
            };
    }

    /// <summary>
    /// The ship is drawn twice in the same place and scale: once as a whole in the floor pass, then
    /// its lights alone among the marks. Both pictures are made at the same density from the same
    /// lit model, so the windows fall on each other.
    /// </summary>
    private static Node LitLiner(Catalogue from)
    {
        (Node side, Node stern) = Spray(from);
        Node lamps = Flags(from, 35.5f, SunDeck, 89, SunDeck, "outside/bulb");
        // Flags leaves the pass of its lines alone and returns them inside a group, so they are
        // looked up here and moved to the marks, where the bulbs shine.
        lamps.All<Bunting>().ForEach(line => line.Pass = Pass.Marks);
        Node liner = Group([
            new Image
            {
                Picture = from.Pictures["liner/at night"],
                Place = Keel,
                Scale = OutsideArt.ShipScale,
                Z = Layers.Hull,
                Pass = Pass.Floor,
            },
            new Image
            {
                Picture = from.Pictures["liner/lights"],
                Place = Keel,
                Scale = OutsideArt.ShipScale,
                Tint = AddedLight,
                Pass = Pass.Marks,
            },
            side,
            stern,
            lamps,
            new Plume
            {
                Puff = from.Pictures["sea cap"],
                Sources = [.. Enumerable.Range(0, 40).Select(i => Deck(24 + i * 2.1f, -4 - i * 7 % 9, -2.4f))],
                Way = new(0.8f, 0.3f),
                Stray = 0.2f,
                Seconds = 1.4f,
                PuffsPerSource = 1,
                Sizes = (0.5f, 1),
                Tint = Colour.Of(0xFFC870),
                Pass = Pass.Marks,
            },
            .. Enumerable.Range(0, 9).Select(i => Elements.Lamp(from, Deck(28 + i * 9, 2, 1.2f), 2.6f, 0.4f)),
            .. Enumerable.Range(0, 5).Select(i => Elements.Lamp(from, Deck(40 + i * 11, 12, SunDeck + 0.4f), 2.8f, 0.42f)),
            .. Enumerable.Range(0, 8).Select(i => Elements.Lamp(from, Deck(30 + i * 10, -5, -2.3f), 2.4f, 0.16f)),
            Elements.Lamp(from, Deck(13, 14.5f), 3.4f, 0.55f),
        ]);
        // Everything above is placed around the keel, so the berth is set on the group and not on
        // the single parts.
        liner.Place = Berth;
        return liner;
    }

    private static Flipbook Gull(Catalogue from) =>
        new()
        {
            Loops = new Dictionary<string, IReadOnlyList<Picture?>> { ["fly"] = from.Wings() },
            PagesPerSecond = 9,
            Pass = Pass.Marks,
            Scale = 0.9f,
        };

    private static Drifter Dolphin(Catalogue from, int i)
    {
        // Two schools: the first four start near the middle, from (-3, -10.6) to (4.8, -7.3), and
        // the other three further left, from (-16.2, -4.6) on.
        Vector2 start = i < 4 ? new(-3 + i * 2.6f, -10.6f + i % 2 * 1.2f + i * 0.7f) : new(-25 + i * 2.2f, -7 + i % 2 * 1.6f + i * 0.6f);
        // The phase drops by 0.05 for each dolphin, from 0.98 to 0.68, so that they leap one after
        // another.
        Drifter dolphin = from.Passing("sea/dolphin", Drift.Leaps, start, start + new Vector2(9, 3), 4.5f, 0.98f - i * 0.05f);
        // Hidden at first; the film has to switch it on.
        dolphin.Active = false;
        dolphin.Scale = 1;
        dolphin.Pass = Pass.Marks;
        dolphin.Tint = Colour.Of(0xA8B8F0);
        return dolphin;
    }

    private sealed class Blackout : Drawn
    {
        /// <summary>
        /// The colour is multiplied by the node's Light, so fading the node fades the whole cover.
        /// </summary>
        protected override void Draw(Frame frame) => frame.Rectangle(InWorld, Spread.Corner, Spread.Size, Colour.Of(0x03040F).Times(Light));
    }
}
