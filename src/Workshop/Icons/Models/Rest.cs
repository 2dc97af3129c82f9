/*
 * Models small solid scenes out of boxes, balls, cans, rods and outlined plates, and lists them by
 * icon name. Reading RestIcons draws nothing: shapes are added when a listed delegate is called
 * with a Model, and the builders keep no state between calls. The numbers read as x across, y up
 * and z towards the viewer. At and Melt open scopes that last until their using ends, so where a
 * line stands decides which placement it takes and which group Cut or Keep works on.
 */
using static Marivos.Workshop.IconClay;

namespace Marivos.Workshop;

// Sleeping, bathing and being looked after.
internal static partial class IconModels
{
    /// <summary>
    /// The names need not match the methods: "swim" runs Pool and "zzz" runs Sleep. Bed takes a
    /// second argument, so a lambda fixes the level. As an expression-bodied property, this makes a
    /// new array on each read.
    /// </summary>
    private static (string Name, Action<Model> Build)[] RestIcons =>
        [
            ("bed", model => Bed(model, 1)),
            ("bed-2", model => Bed(model, 2)),
            ("suite", model => Bed(model, 3)),
            ("swim", Pool),
            ("parasol", Parasol),
            ("spa", Spa),
            ("sauna", Sauna),
            ("shower", Shower),
            ("toilet", Toilet),
            ("laundry", Washer),
            ("doctor", Doctor),
            ("lotus", Lotus),
            ("lotion", Lotion),
            ("zzz", Sleep),
        ];

    /// <summary>1 is a cabin's bunk, 2 a double bed, 3 the suite's.</summary>
    private static void Bed(Model model, int stars)
    {
        // Frame, cover and fold treat a level other than 2 or 3 as the cabin's, while wide treats
        // a level other than 1 as a double's. A fourth level would get plain wood at the 1.40
        // width unless both kinds of test are extended.
        Material frame =
            stars == 3 ? Glaze("#8a4a2c")
            : stars == 2 ? Cream
            : Wood;
        Material cover =
            stars == 3 ? Glaze("#c8304a")
            : stars == 2 ? Teal
            : Blue;
        Material fold =
            stars == 3 ? Lemon
            : stars == 2 ? Glaze("#ffd08a")
            : Sky;
        float wide = stars == 1 ? 1.06f : 1.40f;
        using (model.At(0, 0, 0, -12, 14))
        {
            model.Box(0, -0.62f, -0.72f, wide + 0.10f, stars == 1 ? 1.12f : 1.26f, 0.18f, 0.08f, frame);
            model.Box(0, -0.62f, 0.72f, wide + 0.10f, 0.56f, 0.16f, 0.07f, frame);
            // The layers overlap from here up, with y read as a box's underside: base -0.50 to
            // -0.16, mattress -0.24 to 0.08, cover -0.28 to 0.18, fold 0.08 to 0.22.
            model.Box(0, -0.50f, 0, wide, 0.34f, 1.44f, 0.05f, frame);
            model.Box(0, -0.24f, 0, wide - 0.06f, 0.32f, 1.36f, 0.12f, White);
            model.Box(0, -0.28f, 0.22f, wide + 0.05f, 0.46f, 0.94f, 0.16f, cover);
            model.Box(0, 0.08f, -0.24f, wide + 0.06f, 0.14f, 0.24f, 0.06f, fold);
            // A pair of pillows has its centres 0.34 either side and is 0.58 wide apiece, so the
            // right one runs from 0.05 to 0.63. That leaves a gap of 0.10 and stays inside the
            // bed's half width of 0.70.
            if (stars == 1)
                using (model.At(0, 0.14f, -0.50f, 0, -26))
                    model.Box(0, -0.08f, 0, 0.78f, 0.24f, 0.40f, 0.115f, White);
            else
                foreach (int i in Sides)
                    using (model.At(i * 0.34f, 0.14f, -0.50f, 0, -26))
                        model.Box(0, -0.08f, 0, 0.58f, 0.24f, 0.40f, 0.115f, White);
            // The 90 degree tilt stands the can on edge as a round top for the headboard. Starting
            // at -0.09 with a height of 0.18 centres it on the pivot, and 0.18 is also the
            // headboard's depth.
            if (stars == 2)
                using (model.At(0, 0.64f, -0.72f, 0, 90))
                    model.Can(0, -0.09f, 0, 0.50f, 0.18f, 0.07f, frame);
            if (stars == 3)
            {
                // The outline is a flat list of x, y pairs, so points are added or dropped two
                // numbers at a time. These seven run along the crown's base and back over three
                // tips.
                model.Cookie(
                    0,
                    0.82f,
                    -0.70f,
                    0.18f,
                    Yellow,
                    [-0.30f, -0.16f, 0.30f, -0.16f, 0.36f, 0.20f, 0.15f, 0.02f, 0, 0.28f, -0.15f, 0.02f, -0.36f, 0.20f],
                    0.04f
                );
                foreach (int i in Sides)
                    model.Ball(i * 0.66f, 0.72f, -0.72f, 0.12f, Gold);
            }
        }
    }

    private static void Pool(Model model)
    {
        using var tilt = model.At(0, 0, 0, 4, 42);
        // The cut starts at -0.20 and the block at -0.40, which leaves a floor 0.20 thick. The
        // walls are 0.16 on both axes, from (1.66 - 1.34) / 2 and (1.52 - 1.20) / 2.
        using (model.Melt(0.01f))
        {
            model.Box(0, -0.40f, 0, 1.66f, 0.36f, 1.52f, 0.16f, White);
            model.Cut().Box(0, -0.20f, 0, 1.34f, 0.5f, 1.20f, 0.10f, Sky);
        }
        // The water stays outside the Melt scope, clear of the cut. It is 0.04 wider and deeper
        // than the hole, so it runs 0.02 into the walls and shows no gap; its top, -0.12, lies
        // 0.08 below the rim.
        model.Box(0, -0.36f, 0, 1.38f, 0.24f, 1.24f, 0.04f, Glaze("#22aaf0"));
        foreach (var (x, z) in new[] { (-0.44f, -0.30f), (0.10f, 0.42f) })
            model.Tube(
                Glaze("#c8f0ff"),
                0.035f,
                x - 0.1f,
                -0.11f,
                z,
                x + 0.05f,
                -0.11f,
                z + 0.07f,
                x + 0.2f,
                -0.11f,
                z,
                x + 0.35f,
                -0.11f,
                z + 0.07f
            );
        // The rails stand at x 0.58 and 0.16, the same two numbers the rungs below run between, so
        // the 0.42 step and the rungs must change together.
        foreach (int i in new[] { 0, 1 })
            model.Tube(
                Grey,
                0.065f,
                0.58f - i * 0.42f,
                -0.24f,
                -0.44f,
                0.58f - i * 0.42f,
                0.24f,
                -0.44f,
                0.58f - i * 0.42f,
                0.42f,
                -0.62f,
                0.58f - i * 0.42f,
                0.24f,
                -0.80f,
                0.58f - i * 0.42f,
                -0.06f,
                -0.80f
            );
        foreach (float y in new[] { 0.00f, 0.20f })
            model.Rod(0.16f, y, -0.44f, 0.58f, y, -0.44f, 0.05f, Grey);
        using (model.At(-0.20f, -0.06f, 0.16f, 0, 8))
        {
            model.Ring(0, 0, 0, 0.31f, 0.15f, White);
            // The box reaches from the centre out to 0.8 on one side, so a pass keeps one red
            // band, at 45, 135, 225 or 315 degrees. Each pass needs its own Melt scope: in a
            // shared one the four boxes would trim one another's bands. Red is 0.01 thicker than
            // the white ring, to lie on top of it.
            for (int i = 0; i < 4; i++)
                using (model.Melt(0.01f))
                {
                    model.Ring(0, 0, 0, 0.31f, 0.16f, Red);
                    using (model.At(0, 0, 0, 45 + i * 90))
                        model.Keep().Box(0, -0.5f, 0.4f, 0.26f, 1, 0.8f, 0.01f, Red);
                }
        }
    }

    private static void Parasol(Model model)
    {
        model.Ball(0, -0.80f, 0, 0.92f, 0.16f, 0.62f, Glaze("#ffd98a"));
        // The pivot is the pole's foot, so the heights inside are measured along the leaning pole
        // and the 12 degree lean carries cloth and knob with it.
        using (model.At(0.04f, -0.8f, 0, 0, 0, 12))
        {
            model.Rod(0, 0, 0, 0, 1.48f, 0, 0.05f, White);
            var cloth = Glaze("#f2453a", Pattern.Fan, "#fffaf0", 0.5f);
            // The lower inner ball hollows the dome, leaving 0.14 of cloth at the crown (1.54
            // against 1.40), and the box then takes off what lies below 1.0. The pole ends at
            // 1.48, hidden inside that thickness.
            using (model.Melt(0.01f))
            {
                model.Ball(0, 0.88f, 0, 0.92f, 0.66f, 0.92f, cloth);
                model.Cut().Ball(0, 0.74f, 0, 0.88f, 0.66f, 0.88f, cloth);
                model.Cut().Box(0, -1, 0, 3, 2.0f, 3, 0.01f, cloth);
            }
            model.Ball(0, 1.58f, 0, 0.09f, Yellow);
        }
        model.Ball(0.56f, -0.54f, 0.34f, 0.22f, Blue);
        model.Ring(0.56f, -0.54f, 0.34f, 0.215f, 0.02f, White);
    }

    private static void Spa(Model model)
    {
        using (model.Melt(0.01f))
        {
            model.Box(0, -0.62f, 0, 1.70f, 0.66f, 0.96f, 0.26f, White, -0.06f);
            model.Cut().Box(0, -0.30f, 0, 1.46f, 0.7f, 0.72f, 0.18f, White);
        }
        foreach (int i in Sides)
            model.Ball(i * 0.56f, -0.68f, 0.28f, 0.12f, 0.14f, 0.12f, Gold);
        // Thirteen bubbles make two rows: i / 7 is whole-number division, so 0 to 6 lie at z -0.10
        // and 7 to 12 at z 0.20. For i = 8, x is -0.64 + 1 * 0.21 = -0.43. The sines vary height
        // and size by a fixed pattern, so the foam repeats from one build to the next.
        using (model.Melt(0.03f))
            for (int i = 0; i < 13; i++)
                model.Ball(
                    -0.64f + i % 7 * 0.21f,
                    0.02f + 0.06f * MathF.Sin(i * 2.1f),
                    i / 7 * 0.30f - 0.10f,
                    0.17f + 0.04f * MathF.Sin(i * 1.3f),
                    Glaze("#e2f6ff")
                );
        model.Tube(Gold, 0.06f, 0.74f, -0.10f, -0.2f, 0.74f, 0.42f, -0.2f, 0.52f, 0.46f, -0.1f, 0.48f, 0.28f, -0.05f);
        foreach (var (x, y, r) in new[] { (-0.40f, 0.46f, 0.15f), (-0.05f, 0.66f, 0.11f), (-0.66f, 0.74f, 0.09f) })
        {
            model.Ball(x, y, 0.1f, r, Sky);
            // The glint's offsets scale with r. Its centre lies about 0.94r from the bubble's,
            // just under the surface, and its radius of 0.25r brings it through.
            model.Ball(x - r * 0.35f, y + r * 0.35f, 0.1f + r * 0.8f, r * 0.25f, White);
        }
        model.Ball(-0.16f, 0.20f, 0.30f, 0.17f, 0.12f, 0.12f, Yellow);
        model.Ball(-0.04f, 0.32f, 0.32f, 0.10f, Yellow);
        model.Ball(0.07f, 0.30f, 0.36f, 0.05f, 0.03f, 0.04f, Orange);
    }

    private static void Sauna(Model model)
    {
        model.Can(0, -0.80f, 0, 0.54f, 0.78f, 0.04f, Wood, 0.64f);
        // The factor 0.128 is the tub's slope, (0.64 - 0.54) / 0.78, so the hoops follow the taper
        // about 0.015 outside the wall. At -0.62 the radius is 0.555 + 0.18 * 0.128 = 0.578. A
        // change to the tub's radii or height must be carried over here.
        foreach (float height in new[] { -0.62f, -0.20f })
            model.Ring(0, height, 0, 0.555f + (height + 0.8f) * 0.128f, 0.045f, Gold);
        // The grooves between the staves run from -1.4 to 1.4 radians, the half that faces the
        // viewer. Their radius grows from 0.55 to 0.65 to keep to the sloping wall.
        for (int i = 0; i < 9; i++)
        {
            float angle = i * 0.35f - 1.4f;
            model.Rod(
                0.55f * MathF.Sin(angle),
                -0.78f,
                0.55f * MathF.Cos(angle),
                0.65f * MathF.Sin(angle),
                -0.04f,
                0.65f * MathF.Cos(angle),
                0.018f,
                Glaze("#8f5526")
            );
        }
        model.Can(0, -0.06f, 0, 0.58f, 0.05f, 0.01f, Sky);
        model.Tube(Wood, 0.05f, -0.62f, -0.06f, 0, -0.40f, 0.56f, 0, 0.40f, 0.56f, 0, 0.62f, -0.06f, 0);
        model.Rod(0.10f, -0.02f, 0.1f, 0.78f, 0.62f, 0.1f, 0.06f, Glaze("#e0a060"));
        foreach (int i in new[] { -1, 0, 1 })
            model.Tube(
                White,
                0.06f,
                i * 0.28f,
                0.20f,
                0.1f,
                i * 0.28f - 0.12f,
                0.40f,
                0.1f,
                i * 0.28f + 0.10f,
                0.64f,
                0.1f,
                i * 0.28f,
                0.88f,
                0.1f
            );
    }

    private static void Shower(Model model)
    {
        model.Tube(Steel, 0.08f, -0.74f, -0.30f, -0.1f, -0.74f, 0.56f, -0.1f, -0.50f, 0.84f, 0, -0.10f, 0.86f, 0.05f, 0.14f, 0.62f, 0.1f);
        using (model.At(0.20f, 0.46f, 0.1f, 0, 12, 14))
        {
            model.Can(0, -0.06f, 0, 0.50f, 0.24f, 0.05f, Steel, 0.18f);
            model.Can(0, -0.12f, 0, 0.50f, 0.10f, 0.04f, Glaze("#8a97a8"));
        }
        // Taking 0.05 off y lowers the whole pattern at once: the first drop is placed at 0.03,
        // not 0.08.
        foreach (
            var (x, y) in new[]
            {
                (-0.10f, 0.08f),
                (0.26f, 0.02f),
                (0.60f, 0.10f),
                (0.06f, -0.30f),
                (0.46f, -0.36f),
                (-0.14f, -0.66f),
                (0.28f, -0.74f),
                (0.64f, -0.70f),
            }
        )
            Drop(model, Sky, x, y - 0.05f, 0.1f, 0.24f);
    }

    private static void Toilet(Model model)
    {
        using (model.At(0, 0, 0, -16))
        {
            model.Box(0, -0.10f, -0.52f, 1.04f, 0.88f, 0.36f, 0.10f, White);
            model.Box(0, 0.74f, -0.52f, 1.14f, 0.13f, 0.44f, 0.05f, Glaze("#dfeaf4"));
            model.Ball(0, 0.90f, -0.52f, 0.12f, 0.06f, 0.12f, Steel);
            model.Can(0, -0.86f, 0, 0.34f, 0.60f, 0.06f, White, 0.42f);
            model.Ball(0, -0.22f, 0.12f, 0.56f, 0.30f, 0.66f, White);
            // The cutting ball is twice as tall as the seat, 0.2 against 0.10, so the hole goes
            // right through the middle rather than leaving a dent.
            using (model.Melt(0.01f))
            {
                model.Ball(0, -0.05f, 0.14f, 0.60f, 0.10f, 0.70f, Glaze("#7fc4f2"));
                model.Cut().Ball(0, 0.03f, 0.16f, 0.36f, 0.2f, 0.46f, Glaze("#7fc4f2"));
            }
            // The radii 0.36 and 0.46 and the centre z 0.16 repeat the cutter's, so the water
            // fills the hole. Its top, 0.03, stays 0.02 below the seat's.
            model.Ball(0, -0.02f, 0.16f, 0.36f, 0.05f, 0.46f, Glaze("#2f8fd8"));
        }
    }

    private static void Washer(Model model)
    {
        model.Box(0, -0.80f, 0, 1.36f, 1.58f, 1.02f, 0.10f, White);
        model.Box(0, 0.46f, 0.08f, 1.30f, 0.26f, 0.92f, 0.05f, Glaze("#cfe0f0"));
        model.Disc(0, -0.16f, 0.52f, 0.50f, 0.14f, Glaze("#a9bccf"), 0.05f);
        // The glass comes forward to 0.66 and the washing to 0.68, so the red and yellow show in
        // front of it. Move the door and these depths must follow.
        model.Ball(0, -0.16f, 0.54f, 0.39f, 0.39f, 0.12f, Glaze("#3cb4ee"));
        model.Ball(-0.05f, -0.30f, 0.60f, 0.27f, 0.15f, 0.08f, Red);
        model.Ball(0.16f, -0.18f, 0.61f, 0.14f, 0.11f, 0.07f, Yellow);
        model.Ball(-0.16f, -0.02f, 0.66f, 0.07f, White);
        model.Ball(0.02f, 0.07f, 0.65f, 0.045f, White);
        model.Disc(0.42f, 0.59f, 0.56f, 0.10f, 0.10f, Red, 0.03f);
        model.Box(-0.30f, 0.53f, 0.53f, 0.46f, 0.12f, 0.05f, 0.02f, Blue);
    }

    private static void Doctor(Model model)
    {
        // The handle ends at y 0.30, while the case reaches 0.40, so both ends are buried in it.
        model.Tube(Glaze("#a8b4c4"), 0.07f, -0.26f, 0.30f, 0, -0.24f, 0.60f, 0, 0.24f, 0.60f, 0, 0.26f, 0.30f, 0);
        model.Box(0, -0.72f, 0, 1.60f, 1.12f, 0.62f, 0.16f, White);
        model.Box(0, -0.20f, 0, 1.62f, 0.08f, 0.64f, 0.03f, Glaze("#cfdbe8"));
        model.Disc(0, -0.16f, 0.33f, 0.40f, 0.10f, Green, 0.04f);
        // Both bars centre on the disc's -0.16 although their y values differ, since a box is
        // placed by its underside: -0.42 + 0.52 / 2 and -0.245 + 0.17 / 2.
        model.Box(0, -0.42f, 0.38f, 0.17f, 0.52f, 0.08f, 0.04f, White);
        model.Box(0, -0.245f, 0.38f, 0.52f, 0.17f, 0.08f, 0.04f, White);
    }

    private static void Lotus(Model model)
    {
        model.Ball(0, -0.52f, 0, 0.94f, 0.08f, 0.70f, Green);
        // Inside Lotus this local function hides the class's Ring(Model). A petal's centre and
        // half height are both length / 2, which puts its foot at the pivot, so the tilt opens it
        // from the base. The tilts 62, 38 and 16 go from spread outer petals to nearly upright
        // inner ones.
        void Ring(int count, float radius, float tilt, float length, Material material, float turn)
        {
            for (int i = 0; i < count; i++)
                using (model.At(0, -0.46f, 0, turn + i * 360f / count, tilt))
                    model.Ball(0, length / 2, radius, 0.24f, length / 2, 0.09f, material);
        }
        Ring(8, 0.10f, 62, 0.92f, Pink, 0);
        // Eight petals stand 45 degrees apart, so a turn of 22.5 sets this row in the gaps of the
        // row beneath.
        Ring(8, 0.10f, 38, 0.98f, Glaze("#ff93b8"), 22.5f);
        Ring(6, 0.06f, 16, 0.96f, Rose, 0);
        model.Ball(0, 0.10f, 0, 0.18f, 0.22f, 0.18f, Yellow);
    }

    private static void Ring(Model model)
    {
        model.Hoop(0, -0.28f, 0, 0.56f, 0.11f, Gold);
        // The setting starts at 0.24, inside the band, whose centre line tops out at -0.28 + 0.56
        // = 0.28, and so no gap opens under the stone.
        model.Can(0, 0.24f, 0, 0.14f, 0.20f, 0.04f, Gold, 0.28f);
        Gem(model, 0, 0.66f, 0, 0.62f);
        model.Cookie(0.62f, 0.78f, 0.2f, 0.10f, White, Star(4, 0.22f, 0.06f), 0.03f);
    }

    private static void Lotion(Model model)
    {
        model.Box(-0.08f, -0.84f, 0, 0.84f, 1.20f, 0.50f, 0.18f, Orange, 0.08f);
        model.Can(-0.08f, 0.32f, 0, 0.22f, 0.14f, 0.03f, White);
        model.Can(-0.08f, 0.44f, 0, 0.26f, 0.28f, 0.05f, Blue, 0.22f);
        model.Disc(-0.08f, -0.22f, 0.25f, 0.23f, 0.08f, Yellow, 0.03f);
        // The rays circle the disc's own centre, (-0.08, -0.22), which is written out again here
        // and must move with it. They start at 0.29, clear of the disc's 0.23.
        for (int i = 0; i < 8; i++)
        {
            float angle = i * MathF.Tau / 8;
            model.Rod(
                -0.08f + 0.29f * MathF.Cos(angle),
                -0.22f + 0.29f * MathF.Sin(angle),
                0.26f,
                -0.08f + 0.35f * MathF.Cos(angle),
                -0.22f + 0.35f * MathF.Sin(angle),
                0.26f,
                0.035f,
                Yellow
            );
        }
        Drop(model, White, 0.62f, -0.56f, 0.2f, 0.36f);
    }

    private static void Sleep(Model model)
    {
        // The last five points are the first five with both signs flipped, so a change to one
        // needs its partner changed too. The size goes to At, which lets one outline serve the
        // three letters.
        void Z(float x, float y, float size, Material c)
        {
            using (model.At(x, y, 0, 0, 0, -8, size))
                model.Cookie(
                    0,
                    0,
                    0,
                    0.26f,
                    c,
                    [
                        -0.36f,
                        0.40f,
                        0.36f,
                        0.40f,
                        0.36f,
                        0.24f,
                        -0.10f,
                        -0.24f,
                        0.36f,
                        -0.24f,
                        0.36f,
                        -0.40f,
                        -0.36f,
                        -0.40f,
                        -0.36f,
                        -0.24f,
                        0.10f,
                        0.24f,
                        -0.36f,
                        0.24f,
                    ],
                    0.06f
                );
        }
        Z(-0.36f, -0.34f, 1.05f, Blue);
        Z(0.30f, 0.26f, 0.76f, Sky);
        Z(0.74f, 0.72f, 0.5f, Purple);
    }
}
