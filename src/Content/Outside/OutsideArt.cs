/*
 * Draws every picture of the outside view: the liner in its liveries, the sea and its animals, the
 * quay and the ports. The template methods yield pairs of a name and a recipe, and the scenes look
 * the pictures up by exactly those names. Small helpers set the detail: OnShip for the liner,
 * Ashore for the quay, Close for what is also seen from near, Soft for white patches that are
 * tinted later. The scales are public because the scenes must show a picture at the scale for
 * which it was drawn.
 */
namespace Marivos.Content;

/// <summary>The pictures of the outside view. They are seen from further away than the decks, and do with fewer pixels.</summary>
public static class OutsideArt
{
    /// <summary>How large a cell of the liner's model and one of the quay are, beside one of the decks.</summary>
    public const float ShipScale = 0.3f * Liner.Cell;
    public const float QuayScale = 0.6f;

    /// <summary>Of one piece of a gangway, in cells of the quay.</summary>
    public const float StepRun = 0.505f;
    /// <summary>
    /// Piece and rail of a gangway are drawn with the same rise and run, or they would part. The
    /// rise comes first in the call.
    /// </summary>
    public const float StepRise = 0.379f;

    /// <summary>
    /// Both the length of a drawn rail and the step at which LinerTemplates sets the rails, so that
    /// they join.
    /// </summary>
    public const float RailCells = 3.2f;
    /// <summary>
    /// The camel's legs swing by the sine of half a turn times stride / 2, which gives 0, 1, 0 and
    /// -1: four pictures are one full round. Another count would need another divisor.
    /// </summary>
    public const int Strides = 4;

    /// <summary>
    /// Multiplied by ShipScale in OnShip, because the images are shown shrunk by that factor.
    /// </summary>
    private const float PixelsPerUnit = 104;
    private const float GroundDensity = 60;
    /// <summary>
    /// The distance between the tiles and also the side of the window that each one shows, so they
    /// meet without gap or overlap.
    /// </summary>
    private const float GroundTile = 8;
    private const float PierDensity = 80;
    private const float MapDensity = 36;

    /// <summary>
    /// One beat of the wings, to be shown in a circle. The 0.6 occurs twice, on the way down and
    /// up, so SeaPictures draws the distinct values and no name comes twice.
    /// </summary>
    public static readonly float[] Flaps = [1, 0.6f, 0.2f, 0.6f];

    /// <summary>
    /// How each livery but the original is painted and what is hung on it. The keys end up in the
    /// names of the pictures.
    /// </summary>
    private static readonly Dictionary<MarivosSkinType, (Livery Livery, Action<Model> Festoon)> Seasons = new()
    {
        [MarivosSkinType.Xmas] = (Festoons.Winter, Festoons.ForWinter),
        [MarivosSkinType.BreakIce] = (Festoons.Polar, Festoons.ForPolar),
        [MarivosSkinType.Hallowmas] = (Festoons.Autumn, Festoons.ForAutumn),
        [MarivosSkinType.Frog] = (Festoons.Pond, Festoons.ForPond),
    };

    /// <summary>The middles of the squares of a quay that any camera can see.</summary>
    public static readonly Vector2[] GroundTiles =
    [
        .. from x in Enumerable.Range(-3, 8)
        from y in Enumerable.Range(-2, 5)
        where y * GroundTile < (x + 1) * GroundTile * OutsideDepth.Slope - 2
        select new Vector2(x + 0.5f, y + 0.5f) * GroundTile,
    ];

    /// <summary>
    /// The original comes in parts, one for each level that can be built; the seasons come as one
    /// hull and one house. What touches the water or hangs on the hull is drawn without ground.
    /// </summary>
    [Template]
    public static IEnumerable<(string, Recipe)> LinerPictures()
    {
        var classic = new Liner(Livery.Classic);
        yield return ("liner/hull Original", OnShip(classic.Hull, ground: false));
        // The painting is measured in units and the shade in cells, hence the conversion at each
        // point.
        yield return ("liner/shade", new Painting(new(-9, -6.5f), new(10, 6), 12, (x, y) => HullShade(Cells.FromUnits(new Vector2(x, y)))));
        yield return ("liner/foredeck", OnShip(classic.Foredeck));
        yield return ("OriginalSkin_f_lv1", OnShip(classic.Wheelhouse));
        yield return ("OriginalSkin_c1_lv1", OnShip(classic.LowHouse));
        yield return ("OriginalSkin_c2_lv1", OnShip(classic.RoofCafe));
        yield return ("OriginalSkin_c2_lv2", OnShip(classic.UpperHouse));
        yield return ("OriginalSkin_c1_lv3", OnShip(classic.TallHouse));
        yield return ("OriginalSkin_c2_lv3", OnShip(classic.Crown));
        yield return ("liner/rail", OnShip(model => Liner.RailPiece(model, RailCells), ground: false));
        yield return ("liner/gate", OnShip(classic.Gate, ground: false));
        yield return ("liner/autumn gate", OnShip(new Liner(Festoons.Autumn).Gate, ground: false));
        foreach ((MarivosSkinType skin, (Livery livery, Action<Model> festoon)) in Seasons)
        {
            // A new liner for each turn of the loop, held by the recipes, so a recipe that is
            // drawn later still has the right livery.
            var liner = new Liner(livery);
            yield return ($"liner/hull {skin}", OnShip(liner.Hull, ground: false));
            // The house and its festoon share one origin at the foot of the house. In the preview,
            // which includes the hull, the festoon must be raised by the height of the deck.
            yield return ($"liner/house {skin}", OnShip(model => model.With(0, 0, 0, liner.Crowned).With(0, 0, 0, festoon)));
        }
        // Whole and Lights come from the same model at the same density, since the night scene
        // lays one exactly over the other.
        var lit = new Liner(Livery.Classic with { LitWindows = 7 });
        yield return ("liner/at night", new ClayRecipe(lit.Whole, 72));
        yield return ("liner/lights", new ClayRecipe(lit.Lights, 72) { Ground = false });
        // A gangway is cut lengthwise: this half has the floor and the far side, the next one the
        // near side alone. People can so be drawn between the two.
        yield return ("gangway/piece", Ashore(model => Quayside.HalfGangway(model, StepRise, StepRun, true, 1), 90, ground: false));
        yield return ("gangway/rail", Ashore(model => Quayside.HalfGangway(model, StepRise, StepRun, false, -1), 90, ground: false));
        yield return (
            "gangway/landing",
            Ashore(model => model.Box(-0.25f, -0.04f, 0, 0.75f, 0.12f, 1.25f, 0.04f, Palette.Oak), ground: false)
        );
        // Both halves in one picture, for where nobody needs to pass between them.
        yield return ("gangway/ramp", Close(Ramp, 90));
        yield return ("gangway/foot", Ashore(model => model.Box(0.25f, 0, 0, 0.6f, 0.09f, 1.25f, 0.04f, Palette.Coral), ground: false));
    }

    /// <summary>The grown liner in each livery, seen more from the side, under the names that the table of hulls gives.</summary>
    [Template]
    public static IEnumerable<(string, Recipe)> LiveryPictures()
    {
        // The names do not follow the keys: Aurora is the livery called BreakIce here. The
        // original has no entry among the seasons and gets a festoon that does nothing.
        return
        [
            ("skin_default_preview", Dressed((Livery.Classic, _ => { }))),
            ("skin_xmas_preview", Dressed(Seasons[MarivosSkinType.Xmas])),
            ("skin_Aurora", Dressed(Seasons[MarivosSkinType.BreakIce])),
            ("skin_hallowmas_preview", Dressed(Seasons[MarivosSkinType.Hallowmas])),
            ("skin_frog_preview", Dressed(Seasons[MarivosSkinType.Frog])),
        ];

        // The liner is built inside the recipe, when the picture is drawn.
        static ClayRecipe Dressed((Livery Livery, Action<Model> Festoon) look) =>
            new(model => model.With(0, 0, 0, new Liner(look.Livery).Whole).With(0, Liner.DeckHeight, 0, look.Festoon), 60)
            {
                Yaw = -36,
                Ground = false,
            };
    }

    /// <summary>
    /// Some covers go beyond 1 on purpose, for a solid core with a soft rim: the puff is full up to
    /// 0.27 from its middle and gone at 0.5. The bulb needs its Max, as the fourth power would turn
    /// the negative values beyond 0.3 into a glow in the corners. The pennant is a triangle with
    /// its tip at -0.26, just under 0.1 wide to each side at the rope. The camels make 2 * 2 * 4 =
    /// 16 pictures.
    /// </summary>
    [Template]
    public static IEnumerable<(string, Recipe)> SeaPictures() =>
        [
            ("outside/puff", Soft(new Vector2(0.5f), (x, y) => (1 - new Vector2(x, y).Length() * 2) * 2.2f)),
            ("outside/foam", Soft(new Vector2(0.5f, 0.32f), Foam)),
            (
                "outside/wave",
                Soft(
                    new Vector2(0.3f, 0.22f),
                    (x, y) => (1 - x * x * 12) * 1.6f - MathF.Abs(y - x * OutsideDepth.Slope + MathF.Sin(x * 26) * 0.009f) * 130
                )
            ),
            (
                "outside/rope",
                new Painting(new(0, -0.03f), new(1, 0.03f), 128, (_, y) => MathF.Abs(y) < 0.012f ? Colour.White : Colour.Clear)
            ),
            (
                "outside/pennant",
                new Painting(
                    new(-0.11f, -0.28f),
                    new(0.11f, 0.02f),
                    160,
                    (x, y) => y < 0 && MathF.Abs(x) < (0.26f + y) * 0.38f ? Colour.White.Shade(0.95f - x * 0.5f) : Colour.Clear
                )
            ),
            ("outside/bulb", Soft(new Vector2(0.3f), (x, y) => MathF.Pow(MathF.Max(0, 1 - new Vector2(x, y).Length() / 0.3f), 4) * 2.6f)),
            (
                "outside/cloud",
                new ClayRecipe(model => model.Ball(0, 0, 0, 0.55f, Palette.SeaFoam).Ball(0.4f, -0.1f, -0.3f, 0.4f, Palette.SeaFoam), 96)
                {
                    Ground = false,
                }
            ),
            ("sea/red boat", Ashore(model => SeaLife.SailBoat(model), 62, 1.7f)),
            ("sea/blue boat", Ashore(model => SeaLife.SailBoat(model, "#3f8fc4", "#ffe9b0"), 40, 1.3f)),
            ("sea/buoy", Ashore(SeaLife.Buoy, 0, 1.5f)),
            ("sea/dolphin", Ashore(SeaLife.Dolphin, 60, 1.6f, false)),
            ("sea/splash", Ashore(SeaLife.Splash, 0, 1.8f, false)),
            ("sea/cay", Ashore(SeaLife.Cay, 0, 1.7f)),
            ("sea/island", Ashore(SeaLife.Island, 0, 2.2f)),
            .. Flaps.Distinct().Select(flap => (Gull(flap), Ashore(model => SeaLife.Gull(model, flap), 100, 1.7f, false))),
            .. from blanket in Enumerable.Range(0, 2)
            from yaw in (int[])[0, 180]
            from stride in Enumerable.Range(0, Strides)
            select (
                $"camel {blanket} {yaw} {stride}",
                Ashore(model => Curios.Camel(model, float.SinPi(stride / 2f), Palette.Bright[blanket]), yaw, 1.2f)
            ),
        ];

    /// <summary>
    /// The first number after a model turns it, and the second enlarges it. Bollard and bench are
    /// drawn at full detail with Close, the other models with Ashore.
    /// </summary>
    [Template]
    public static IEnumerable<(string, Recipe)> QuayPictures() =>
        [
            ("quay/shade", new Painting(new(-13, -10), new(18, 11), 40, (x, y) => Shade(Cells.FromUnits(new Vector2(x, y))))),
            ("quay/bollard", Close(Quayside.Bollard, 0, 1.25f)),
            ("quay/arch", Ashore(Quayside.Arch, 90, 1.15f)),
            ("quay/fountain", Ashore(Salon.Fountain, 0, 1.5f)),
            ("quay/ice cart", Ashore(Quayside.IceCart, 90, 1.1f)),
            ("quay/stall", Ashore(Quayside.Stall, 90, 1.1f)),
            ("quay/balloons", Ashore(Quayside.Balloons, 0, 1.1f)),
            ("quay/bench", Close(Quayside.ParkBench, 90)),
            ("quay/crate", Ashore(Cargo.Crate)),
            ("quay/site", Ashore(BuildingSite.Whole, 0, 1.12f)),
            ("quay/taxi", Ashore(Traffic.Taxi, 90, 1.1f)),
        ];

    /// <summary>
    /// Each port gets the same set of names with its own in the middle, so a scene can change ports
    /// by changing one word.
    /// </summary>
    [Template]
    public static IEnumerable<(string, Recipe)> PortPictures()
    {
        // Ends at Y 0, the edge of the quay, and is far larger than the tiles, so that no other
        // edge comes into view.
        Vector2[] town = [new(-80, -80), new(80, -80), new(80, 0), new(-80, 0)];
        foreach ((string port, PortStyle style) in Ports.Styles)
        {
            FloorPaint paint = style.Paving.Town();
            // Each tile is a window on the same floor, moved by its middle, so the paving runs on
            // from tile to tile. The index is part of the name and follows the order of
            // GroundTiles.
            foreach ((int i, Vector2 middle) in GroundTiles.Index())
                yield return (
                    $"port/{port} ground {i}",
                    new FloorRecipe(paint, town, QuayPlan.Origin + Cells.FromUnits(middle))
                    {
                        Density = GroundDensity,
                        Window = (new Vector2(-GroundTile / 2), new Vector2(GroundTile / 2)),
                    }
                );
            yield return ($"port/{port} pier", new FloorRecipe(style.Paving.Pier(), PierOutline(), default) { Density = PierDensity });
            yield return ($"port/{port} monument", Ashore(style.Monument));
            // The monument once more, small and without ground.
            yield return ($"port/{port} on the map", new ClayRecipe(style.Monument, MapDensity) { Ground = false });
            yield return ($"port/{port} tree", Close(style.Tree, 0, 1.2f));
            yield return ($"port/{port} park tree", Ashore(style.ParkTree, 0, 1.15f));
            yield return ($"port/{port} bush", Ashore(style.Bush, 45, 1.2f));
            yield return ($"port/{port} bed", Ashore(style.Bed));
            yield return ($"port/{port} lamp", Close(style.Lamp, 0, 1.8f));
            yield return ($"port/{port} boat", Ashore(style.Boat, 62, 1.7f));
            // A port may have no statue. Then there is no picture of that name, and whoever asks
            // for it has to know.
            if (style.Statue != null)
                yield return ($"port/{port} statue", Ashore(style.Statue, 0, 1.15f));
            yield return ($"port/{port} houses", Ashore(style.Houses, 90));
            yield return ($"port/{port} vehicle", Ashore(style.Vehicle, 90, 1.1f));
            yield return ($"port/{port} building 1", Ashore(style.Terminal, 0, 1.28f));
            // The terminal is building 1, so the landmarks begin at 2: index 0 becomes building 2.
            // The gardens below count in the same way, and a garden has the number of its
            // building.
            foreach ((int i, Action<Model> landmark) in style.Landmarks.Index())
                yield return ($"port/{port} building {i + 2}", Ashore(landmark, 0, 1.12f));
            foreach ((int i, Action<Model> garden) in style.Gardens.Index())
                yield return ($"port/{port} garden {i + 2}", Ashore(garden, 0, 1.1f));
        }
    }

    /// <summary>
    /// The flap in tenths: 1, 0.6 and 0.2 give 10, 6 and 2. Flaps that share a tenth would share a
    /// name.
    /// </summary>
    public static string Gull(float flap) => $"sea/gull {(int)(flap * 10)}";

    /// <summary>
    /// The shadow at the foot of the quay, at most 0.26 strong. It is full from the edge down to
    /// -1.7 and gone at -2.6, and it fades out to the left between -15 and -22 and to the right
    /// between 26 and 31.
    /// </summary>
    private static Colour Shade(Vector2 cell) =>
        cell.Y > 0
            ? Colour.Clear
            : Colour
                .Of(0x4A2C6C)
                .Fade(0.26f * Floors.Step(-2.6f, -1.7f, cell.Y) * Floors.Step(-22, -15, cell.X) * (1 - Floors.Step(26, 31, cell.X)));

    /// <summary>Deep water beside the hull, under the foam. A true shadow would fall on the foam too, and turn it mauve.</summary>
    private static Colour HullShade(Vector2 cell)
    {
        // From here on the cell is counted from the middle of the shade.
        cell -= new Vector2(0.9f, -0.7f);
        // Between -4 and 10 along the hull both ends are 0 and the distance across alone counts.
        // Beyond, one of them grows to 1 at the tip, at -12.4 or 12.6, which rounds the shape off.
        // A cell 3.06 across in the middle reaches 0.85 and has the full shade; at 4.5 it reaches
        // 1.25 and has none.
        float bow = MathF.Max(0, -cell.X - 4) / 8.4f;
        float stern = MathF.Max(0, cell.X - 10) / 2.6f;
        return Colour.Of(0x04407A).Fade(0.5f * (1 - Floors.Step(0.85f, 1.25f, new Vector2(bow + stern, cell.Y / 3.6f).Length())));
    }

    /// <summary>It takes in the near wall, and reaches a little over the next piece.</summary>
    private static Vector2[] PierOutline()
    {
        // The wall's height is turned into cells and added below the width, as the wall is painted
        // on the same flat floor.
        float across = -Paving.PierWidth + Cells.FromUnits(new Vector2(0, -Paving.PierHeight)).Y;
        // The extra 0.06 covers the seam.
        float along = Paving.PierPiece + 0.06f;
        return [new(0, across), new(along, across), new(along, 0), new(0, 0)];
    }

    /// <summary>
    /// The floor is laid with one side only, or it would be there twice.
    /// </summary>
    private static void Ramp(Model model)
    {
        foreach (int side in Palette.Sides)
            Quayside.HalfGangway(model, PierDraft.GangwayRise, PierDraft.GangwayRun, floor: side == 1, side);
    }

    /// <summary>
    /// Ground is on unless the caller declines it, here and in Ashore.
    /// </summary>
    private static Recipe OnShip(Action<Model> build, bool ground = true) =>
        new ClayRecipe(build, PixelsPerUnit * ShipScale) { Ground = ground };

    /// <summary>
    /// The size enlarges the model and not the finished picture, so large things stay sharp. The
    /// density is 128 * 0.6 = 76.8.
    /// </summary>
    private static Recipe Ashore(Action<Model> build, float yaw = 0, float size = 1, bool ground = true) =>
        new ClayRecipe(model => model.With(0, 0, 0, build, size), 128 * QuayScale) { Yaw = yaw, Ground = ground };

    /// <summary>For what also stands on the pier, which the decks see from near.</summary>
    private static Recipe Close(Action<Model> build, float yaw, float size = 1) =>
        new ClayRecipe(model => model.With(0, 0, 0, build, size), 128) { Yaw = yaw };

    /// <summary>
    /// Turns a cover into the opacity of plain white, which the scenes can tint. The clamp lets the
    /// covers run above 1 and below 0.
    /// </summary>
    private static Recipe Soft(Vector2 half, Func<float, float, float> cover) =>
        new Painting(-half, half, 128, (x, y) => Colour.Of(Vector3.One, Math.Clamp(cover(x, y), 0, 1)));

    /// <summary>Large and small bubbles that have melted into one patch with a frayed rim, so that many together make one white trail.</summary>
    private static float Foam(float x, float y)
    {
        // Squeezes the patch: the bubbles are wider than high.
        const float flat = 1.55f;
        float bubbles = 0;
        // Turning by 2.4 radians, close to the golden angle, and moving out by the root of i
        // spreads the bubbles evenly without rows. The hashes make distance and size uneven.
        for (int i = 0; i < 26; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            float away = (0.07f + 0.03f * Floors.Hash(i, 3)) * MathF.Sqrt(i);
            // Outer bubbles are smaller: the first factor falls from 0.105 to 0.04. It would reach
            // zero near i = 40, which limits the count.
            float radius = (0.105f - 0.0026f * i) * (0.55f + 0.7f * Floors.Hash(i, 8));
            // A sum of soft bells, so that neighbours run together before the step below cuts the
            // rim.
            bubbles += MathF.Exp(-new Vector2(x - cos * away, y * flat - sin * away).LengthSquared() / (radius * radius));
        }
        float churned = MathF.Max(0, 1 - new Vector2(x * 2, y * 3.2f).Length());
        // At most 0.9, so a single patch never covers fully and overlapping ones still build up.
        // The faint first part fills the gaps between the bubbles and ends inside the picture.
        return 0.25f * churned + 0.65f * Floors.Step(0.35f, 0.7f, bubbles);
    }
}
