/*
 * Builds the travel icons out of simple solids added to a Model. TravelIcons pairs an icon name
 * with a builder, which draws on the model it is handed and returns nothing. At opens a nested
 * frame (shift, then turn, tilt and roll in degrees, then scale) and Melt opens a group whose
 * shapes fuse; both end with their using scope, so moving a line across a brace changes the
 * picture. By the numbers, x runs right, y up and z towards the viewer, and a Box or Can is placed
 * by its bottom, a Disc or Ball by its centre. Map, Island and Snapshot reuse Pin, Palm and
 * Camera.
 */
using static Marivos.Workshop.IconClay;

namespace Marivos.Workshop;

// Where to go, and what one takes along.
internal static partial class IconModels
{
    /// <summary>
    /// A property body, so a read builds a new array. Pin needs a lambda because a method with
    /// optional parameters does not convert to Action&lt;Model&gt; by its bare name.
    /// </summary>
    private static (string Name, Action<Model> Build)[] TravelIcons =>
        [
            ("map", Map),
            ("pin", model => Pin(model)),
            ("compass", Compass),
            ("anchor", model => model.Anchor(0, 0, 0, 1.6f, 0.09f, Blue)),
            ("island", Island),
            ("bags", Bags),
            ("lifebuoy", Lifebuoy),
            ("passport", Passport),
            ("keycard", KeyCard),
            ("camera", Camera),
            ("snapshot", Snapshot),
            ("binoculars", Binoculars),
            ("suitcase", Suitcase),
            ("signpost", Signpost),
        ];

    private static void Map(Model model)
    {
        Material[] sheets = [Glaze("#8fdc6a"), Glaze("#5cc8f2"), Glaze("#8fdc6a")];
        float x = -0.52f;
        // Panels stand at x = -0.52, 0 and 0.52, turned 26, -26 and 26 degrees, which makes the
        // zigzag fold. Sheet and land patch share the panel's frame and so turn with it.
        for (int i = 0; i < 3; i++, x += 0.52f)
            using (model.At(x, 0, i % 2 == 0 ? 0 : 0, i % 2 == 0 ? 26 : -26))
            {
                model.Box(0, -0.62f, 0, 0.60f, 1.24f, 0.09f, 0.03f, Cream);
                model.Box(0, -0.55f, 0.02f, 0.50f, 1.10f, 0.08f, 0.02f, sheets[i]);
                model.Cookie(
                    i == 0 ? -0.02f : 0.02f,
                    i == 1 ? -0.18f : 0.14f,
                    0.06f,
                    0.05f,
                    i == 1 ? Glaze("#8fdc6a") : Glaze("#5cc8f2"),
                    Smooth(-0.15f, -0.10f, 0.02f, -0.20f, 0.16f, -0.04f, 0.08f, 0.16f, -0.10f, 0.14f),
                    0.02f
                );
            }
        // The dots climb from (-0.58, -0.36) to (0.14, -0.01), with odd ones lifted by 0.05 so the
        // trail wiggles. It leads to the pin, whose tip lands at y = 0.28 - 0.78 * 0.52, about
        // -0.13.
        for (int i = 0; i < 4; i++)
            model.Ball(-0.58f + i * 0.24f, -0.36f + i * 0.10f + i % 2 * 0.05f, 0.20f, 0.055f, White);
        Pin(model, 0.44f, 0.28f, 0.22f, 0.52f);
    }

    /// <summary>
    /// With the defaults this fills a whole icon; Map passes a place and a size to plant a small
    /// one.
    /// </summary>
    private static void Pin(Model model, float x = 0, float y = 0, float z = 0, float size = 1)
    {
        using (model.At(x, y, z, 0, 0, 0, size))
        {
            // Only the head and the tapering point fuse. The white disc stays outside the scope to
            // keep its crisp edge, and its front at z = 0.38 clears the head's 0.34.
            using (model.Melt(0.10f))
            {
                model.Ball(0, 0.34f, 0, 0.52f, 0.52f, 0.34f, Red);
                model.Rod(0, 0.05f, 0, 0, -0.78f, 0, 0.26f, Red, 0.03f);
            }
            model.Disc(0, 0.34f, 0.28f, 0.22f, 0.20f, White, 0.05f);
        }
    }

    private static void Compass(Model model)
    {
        model.Hoop(0, 0.90f, 0, 0.12f, 0.05f, Gold);
        model.Disc(0, 0, 0, 0.80f, 0.26f, Gold, 0.08f);
        model.Disc(0, 0, 0.10f, 0.64f, 0.10f, White, 0.03f);
        model.Hoop(0, 0, 0.14f, 0.70f, 0.07f, Yellow);
        // Quarter turns in radians put the four marks at right, top, left and bottom, 0.52 from
        // the centre.
        for (int i = 0; i < 4; i++)
        {
            float angle = i * MathF.PI / 2;
            model.Ball(0.52f * MathF.Cos(angle), 0.52f * MathF.Sin(angle), 0.16f, 0.045f, Navy);
        }
        // Both needle halves share the base from -0.13 to 0.13 and one frame, so they roll
        // together and stay in line. The negative roll leans the red tip to the right.
        using (model.At(0, 0, 0.20f, 0, 0, -32))
        {
            model.Cookie(0, 0, 0, 0.09f, Red, [-0.13f, 0, 0.13f, 0, 0, 0.50f], 0.025f);
            model.Cookie(0, 0, 0, 0.09f, Blue, [-0.13f, 0, 0, -0.50f, 0.13f, 0], 0.025f);
            model.Ball(0, 0, 0.05f, 0.08f, Lemon);
        }
    }

    private static void Island(Model model)
    {
        // Water, foam and sand shrink in width (1.02, 0.90, 0.80) while their tops rise (-0.46,
        // -0.40, -0.26), so the lower ones show as rims.
        model.Ball(0, -0.62f, 0, 1.02f, 0.16f, 0.86f, Sky);
        model.Ball(0, -0.56f, 0, 0.90f, 0.16f, 0.74f, White);
        using (model.Melt(0.10f))
        {
            model.Ball(0, -0.56f, 0, 0.80f, 0.30f, 0.64f, Glaze("#ffd98a"));
            model.Ball(0.10f, -0.42f, 0, 0.44f, 0.26f, 0.4f, Glaze("#ffd98a"));
        }
        model.Ball(-0.36f, -0.26f, 0.16f, 0.20f, 0.14f, 0.18f, Green);
        // The sand hill peaks at -0.16, so a trunk starting at -0.30 is rooted in it.
        Palm(model, 0, -0.30f, 0, 1.05f);
    }

    /// <summary>
    /// The origin is the foot of the trunk. The value of lean is how far the crown sits sideways at
    /// the top, and fronds and nuts add it to their x, so they follow the trunk when it changes.
    /// </summary>
    private static void Palm(Model model, float x, float y, float z, float size, float lean = 0.25f)
    {
        using (model.At(x, y, z, 0, 0, 0, size))
        {
            model.Tube(Glaze("#b97a45"), 0.09f, 0, 0, 0, lean * 0.3f, 0.45f, 0, lean, 0.95f, 0);
            for (int i = 0; i < 7; i++)
            {
                float angle = i * MathF.Tau / 7 + 0.3f;
                float dx = MathF.Cos(angle);
                float dz = MathF.Sin(angle) * 0.8f;
                // Disposed at the end of each pass, so a frond's two rods fuse with each other and
                // not with the next frond.
                using var lump = model.Melt(0.05f);
                // The frond rises to 1.10 and then droops to 0.80. Both rods are 0.13 thick where
                // they meet, which hides the joint; change the two values together.
                model.Rod(lean, 0.96f, 0, lean + dx * 0.34f, 1.10f, dz * 0.34f, 0.09f, i % 2 == 0 ? Green : Leaf, 0.13f);
                model.Rod(
                    lean + dx * 0.34f,
                    1.10f,
                    dz * 0.34f,
                    lean + dx * 0.66f,
                    0.80f,
                    dz * 0.66f,
                    0.13f,
                    i % 2 == 0 ? Green : Leaf,
                    0.03f
                );
            }
            // Steps of 2.1 radians are close to a third of a turn, spacing the three nuts evenly.
            foreach (int i in new[] { 0, 1, 2 })
                model.Ball(lean + 0.10f * MathF.Cos(i * 2.1f), 0.86f, 0.10f * MathF.Sin(i * 2.1f) + 0.04f, 0.10f, Brown);
        }
    }

    private static void Bags(Model model)
    {
        // Here y is the bottom of the bag. The trim is 0.02 wider and deeper than the body so it
        // stands proud, and the handle starts 0.05 below the top edge so its ends are buried.
        void Bag(float x, float y, float z, float wide, float height, Material material, Material t)
        {
            model.Box(x, y, z, wide, height, 0.44f, 0.04f, material, 0.04f);
            model.Box(x, y + height - 0.14f, z, wide + 0.02f, 0.15f, 0.46f, 0.03f, t);
            model.Tube(
                t,
                0.045f,
                x - wide * 0.24f,
                y + height - 0.05f,
                z + 0.2f,
                x - wide * 0.20f,
                y + height + 0.22f,
                z + 0.2f,
                x + wide * 0.20f,
                y + height + 0.22f,
                z + 0.2f,
                x + wide * 0.24f,
                y + height - 0.05f,
                z + 0.2f
            );
        }
        Bag(0.26f, -0.78f, -0.22f, 0.92f, 1.20f, Blue, Sky);
        Bag(-0.42f, -0.80f, 0.36f, 0.78f, 0.86f, Orange, Yellow);
        // The front bag's face lies at z = 0.36 + 0.22 = 0.58, so the heart at 0.60 sits just
        // before it.
        Heart(model, White, -0.42f, -0.44f, 0.60f, 0.36f);
    }

    private static void Lifebuoy(Model model)
    {
        // A Ring lies flat, so the tilt of 90 degrees stands it up to face the viewer. Inside this
        // frame, y is depth.
        using (model.At(0, 0, 0, 0, 90))
        {
            model.Ring(0, 0, 0, 0.56f, 0.26f, White);
            // A red ring slightly thicker than the white one (0.275 against 0.26) is trimmed by
            // Keep to one box, leaving a raised band. Each band has its own Melt scope, so its box
            // trims no other band.
            for (int i = 0; i < 4; i++)
                using (model.Melt(0.01f))
                {
                    model.Ring(0, 0, 0, 0.56f, 0.275f, Red);
                    using (model.At(0, 0, 0, 45 + i * 90))
                        model.Keep().Box(0, -0.5f, 0.6f, 0.42f, 1, 1.2f, 0.01f, Red);
                }
            // Rope ends at (0.56, 0.62) lie about 42 degrees off the middle of the span, which
            // places them on the red bands at 45.
            for (int i = 0; i < 4; i++)
                using (model.At(0, 0, 0, i * 90))
                    model.Tube(Lemon, 0.035f, -0.56f, 0.02f, 0.62f, 0, 0.06f, 0.86f, 0.56f, 0.02f, 0.62f);
        }
    }

    private static void Passport(Model model)
    {
        using (model.At(0, 0, 0, 0, 0, 8))
        {
            // The rolls add up: -12 inside 8 leaves the slip leaning -4 degrees, so it fans out
            // behind the booklet.
            using (model.At(0.20f, 0.14f, -0.16f, 0, 0, -12))
            {
                model.Box(0, -0.6f, 0, 0.62f, 1.5f, 0.05f, 0.02f, White);
                model.Box(0, 0.62f, 0.01f, 0.63f, 0.2f, 0.05f, 0.02f, Red);
            }
            // The pages stop short of the covers at the top (0.68 against 0.72) and at the right,
            // so the covers overhang them.
            model.Box(0.02f, -0.76f, -0.01f, 1.10f, 1.44f, 0.20f, 0.05f, Cream);
            model.Box(0, -0.80f, 0.10f, 1.18f, 1.52f, 0.08f, 0.04f, Navy);
            model.Box(0, -0.80f, -0.12f, 1.18f, 1.52f, 0.06f, 0.03f, Navy);
            model.Hoop(0, 0.12f, 0.15f, 0.32f, 0.045f, Yellow);
            using (model.At(0, 0.12f, 0.15f))
            {
                model.Rod(-0.32f, 0, 0, 0.32f, 0, 0, 0.03f, Yellow);
                model.Rod(0, -0.32f, 0, 0, 0.32f, 0, 0.03f, Yellow);
                foreach (int i in Sides)
                    model.Tube(Yellow, 0.03f, 0, 0.32f, 0, i * 0.16f, 0, 0, 0, -0.32f, 0);
            }
            model.Box(0, -0.50f, 0.13f, 0.62f, 0.10f, 0.05f, 0.02f, Yellow);
        }
    }

    private static void KeyCard(Model model)
    {
        using (model.At(0, 0, 0, 0, 0, 14))
        {
            model.Box(0.10f, -0.36f, -0.16f, 1.5f, 0.96f, 0.09f, 0.04f, Purple);
            model.Box(0, -0.52f, 0, 1.56f, 1.0f, 0.11f, 0.05f, Teal);
            // The stripe is a hair wider than the card and 0.02 further forward, so their faces do
            // not coincide.
            model.Box(0, 0.18f, 0.02f, 1.565f, 0.17f, 0.11f, 0.03f, Dark);
            Key(model, 0.40f, -0.22f, 0.10f, 0.34f);
            model.Box(-0.42f, -0.30f, 0.05f, 0.44f, 0.30f, 0.05f, 0.03f, Yellow);
        }
    }

    private static void Camera(Model model)
    {
        // From here the parts step towards the viewer: body front at 0.25, lens rings at 0.47 and
        // 0.53, glass at 0.59, glint at 0.60. Moving one back can bury it.
        model.Box(0, -0.58f, 0, 1.56f, 1.04f, 0.50f, 0.14f, Navy);
        model.Box(0, -0.34f, 0, 1.58f, 0.54f, 0.53f, 0.06f, Glaze("#3f7fd0"));
        model.Box(0, 0.40f, 0, 0.62f, 0.24f, 0.42f, 0.08f, Navy);
        model.Box(-0.52f, 0.44f, 0, 0.26f, 0.12f, 0.24f, 0.04f, Red);
        model.Box(0.52f, 0.20f, 0.25f, 0.26f, 0.17f, 0.05f, 0.03f, Lemon);
        model.Disc(0, -0.08f, 0.34f, 0.44f, 0.26f, White, 0.05f);
        model.Disc(0, -0.08f, 0.42f, 0.34f, 0.22f, Dark, 0.04f);
        model.Ball(0, -0.08f, 0.50f, 0.25f, 0.25f, 0.09f, Glaze("#3fb8e8"));
        model.Ball(-0.09f, 0.02f, 0.57f, 0.06f, 0.05f, 0.03f, White);
    }

    /// <summary>The flash goes off.</summary>
    private static void Snapshot(Model model)
    {
        model.Cookie(0, 0, -0.5f, 0.16f, Lemon, Star(10, 1.16f, 0.88f), 0.05f);
        // Scaling the whole camera brings its half width from 0.79 to about 0.73, within the
        // star's inner radius of 0.88, so the burst shows on both sides.
        using (model.At(0, -0.02f, 0, 0, 0, 0, 0.92f))
            Camera(model);
    }

    private static void Binoculars(Model model)
    {
        // The tilt swings the lower ends, which carry the wide lenses, towards the viewer.
        using (model.At(0, 0, 0, 0, -34))
        {
            // Rolling each barrel 4 degrees by its own sign brings the eyepieces together and
            // spreads the lenses.
            foreach (int i in Sides)
                using (model.At(i * 0.40f, 0, 0, 0, 0, i * 4))
                {
                    model.Can(0, -0.78f, 0, 0.42f, 0.70f, 0.06f, Blue, 0.32f);
                    model.Ring(0, -0.76f, 0, 0.38f, 0.07f, Yellow);
                    model.Ball(0, -0.78f, 0, 0.34f, 0.08f, 0.34f, Glaze("#a6ecff"));
                    model.Can(0, -0.12f, 0, 0.28f, 0.56f, 0.05f, Navy, 0.24f);
                    model.Can(0, 0.42f, 0, 0.29f, 0.24f, 0.06f, Dark);
                }
            model.Box(0, -0.30f, 0, 0.46f, 0.36f, 0.30f, 0.08f, Navy);
            model.Can(0, 0.02f, 0, 0.13f, 0.26f, 0.04f, Yellow);
        }
    }

    private static void Suitcase(Model model)
    {
        model.Tube(Dark, 0.07f, -0.26f, 0.46f, 0, -0.24f, 0.74f, 0, 0.24f, 0.74f, 0, 0.26f, 0.46f, 0);
        model.Box(0, -0.74f, 0, 1.50f, 1.26f, 0.58f, 0.14f, Red);
        foreach (int i in Sides)
        {
            // The strap exceeds the case by 0.01 above and below and 0.015 in front, so it reads
            // as wrapped round it.
            model.Box(i * 0.46f, -0.75f, 0, 0.18f, 1.28f, 0.61f, 0.03f, Glaze("#8a4a2c"));
            model.Box(i * 0.46f, 0.08f, 0.29f, 0.22f, 0.16f, 0.08f, 0.03f, Yellow);
        }
        using (model.At(0.02f, -0.24f, 0.30f, 0, 0, -12))
            model.Cookie(0, 0, 0, 0.05f, Cream, Star(5, 0.22f, 0.12f), 0.02f);
        foreach (int i in Sides)
            model.Ball(i * 0.5f, -0.78f, 0.1f, 0.09f, Dark);
    }

    private static void Signpost(Model model)
    {
        model.Ball(0, -0.86f, 0, 0.46f, 0.13f, 0.36f, Green);
        model.Can(0, -0.88f, 0, 0.10f, 1.76f, 0.04f, Wood);
        model.Ball(0, 0.92f, 0, 0.14f, Yellow);
        // Outlines are flat lists of x, y pairs relative to the shape's place. The red board below
        // repeats this one with x negated, so the tips reach 0.76 and -0.76.
        model.Cookie(0.06f, 0.48f, 0.10f, 0.18f, Blue, [-0.56f, 0.18f, 0.46f, 0.18f, 0.70f, 0, 0.46f, -0.18f, -0.56f, -0.18f], 0.05f);
        model.Cookie(-0.06f, -0.02f, 0.10f, 0.18f, Red, [0.56f, 0.18f, -0.46f, 0.18f, -0.70f, 0, -0.46f, -0.18f, 0.56f, -0.18f], 0.05f);
        model.Rod(-0.34f, 0.48f, 0.20f, 0.40f, 0.48f, 0.20f, 0.05f, White);
        model.Rod(-0.40f, -0.02f, 0.20f, 0.34f, -0.02f, 0.20f, 0.05f, White);
    }
}
