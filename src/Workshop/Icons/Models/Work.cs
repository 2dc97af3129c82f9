/*
 * Builds the icons for tools, machines and cargo on a Model, listed by name in WorkIcons. Where a
 * form repeats, it is drawn once in simple upright coordinates and placed again by frames: Face
 * for the crate's sides, Lattice for the crane's mast and arm, Container for the stacked pair. Jaw
 * and Gear carve their openings with Cut inside one Melt scope, with cutters deeper than the
 * metal. Detail is mostly laid on the front, so turning an icon far round would show bare sides.
 */
using static Marivos.Workshop.IconClay;

namespace Marivos.Workshop;

// Tools, machines and freight.
internal static partial class IconModels
{
    /// <summary>
    /// Container and Gear go through lambdas: the first needs a colour, and the second has optional
    /// parameters, which a bare method name cannot fill in for Action&lt;Model&gt;.
    /// </summary>
    private static (string Name, Action<Model> Build)[] WorkIcons =>
        [
            ("crate", Crate),
            ("box", Box),
            ("container", model => Container(model, Red)),
            ("container-2", Containers),
            ("toolbox", Toolbox),
            ("wrench", Wrench),
            ("gear", model => Gear(model)),
            ("hammer", Hammer),
            ("crane", Crane),
            ("barrier", Barrier),
            ("pump", Pump),
            ("generator", Generator),
            ("engine", Engine),
            ("broom", Broom),
            ("alarm", Alarm),
            ("sponge", Sponge),
        ];

    private static void Crate(Model model)
    {
        Material a = Glaze("#d99a52");
        Material b = Glaze("#b87433");
        model.Box(0, -0.66f, 0, 1.26f, 1.28f, 1.26f, 0.03f, b);
        // Draws the planks, brace, frame and nails for the side facing the viewer. The calls below
        // repeat it under other frames, so a change here shows on three sides; the remaining three
        // stay plain.
        void Face()
        {
            // Planks are 0.27 high at steps of 0.30, so the darker body shows through the 0.03
            // gaps.
            for (int i = 0; i < 4; i++)
                model.Box(0, -0.60f + i * 0.30f, 0.62f, 1.16f, 0.27f, 0.06f, 0.02f, a);
            using (model.At(0, -0.02f, 0.67f, 0, 0, 45))
                model.Box(0, -0.72f, 0, 0.19f, 1.44f, 0.07f, 0.02f, b);
            foreach (int i in Sides)
            {
                model.Box(i * 0.57f, -0.67f, 0.64f, 0.20f, 1.30f, 0.13f, 0.03f, b);
                model.Box(0, i * 0.56f - 0.12f, 0.64f, 1.3f, 0.20f, 0.13f, 0.03f, b);
                foreach (int j in Sides)
                    model.Ball(i * 0.57f, j * 0.56f - 0.02f, 0.71f, 0.045f, Lemon);
            }
        }
        Face();
        using (model.At(0, 0, 0, 90))
            Face();
        // Tilting by -90 degrees lays the front face on top. The shift of -0.02 matches the middle
        // of the body, which spans -0.66 to 0.62.
        using (model.At(0, -0.02f, 0, 0, -90))
            Face();
    }

    private static void Box(Model model)
    {
        model.Box(0, -0.62f, 0, 1.32f, 1.08f, 1.12f, 0.04f, Glaze("#d9a066"));
        // The tape is larger than the carton in height and depth, so it shows on the top as well
        // as the front.
        model.Box(0, -0.63f, 0, 0.26f, 1.11f, 1.15f, 0.02f, Glaze("#f4d9a4"));
        using (model.At(0.34f, -0.30f, 0.58f))
            model.Cookie(0, 0, 0, 0.04f, Red, [-0.12f, -0.14f, 0.12f, -0.14f, 0.12f, 0.04f, 0, 0.18f, -0.12f, 0.04f], 0.015f);
    }

    /// <summary>
    /// The one material colours the walls, ribs, doors and even the anchor, so callers pick a
    /// container's look with a single argument.
    /// </summary>
    private static void Container(Model model, Material material)
    {
        model.Box(0, -0.40f, 0, 1.70f, 0.80f, 0.76f, 0.04f, material);
        // Nine ribs run from -0.70 to 0.70 on the front wall only.
        for (int i = 0; i < 9; i++)
            model.Box(-0.70f + i * 0.175f, -0.32f, 0.38f, 0.09f, 0.64f, 0.06f, 0.02f, material);
        foreach (float y in new[] { -0.42f, 0.32f })
            model.Box(0, y, 0, 1.76f, 0.11f, 0.82f, 0.03f, material);
        foreach (int i in Sides)
        {
            model.Box(i * 0.83f, -0.40f, 0.37f, 0.11f, 0.80f, 0.10f, 0.03f, material);
            // In this loop the sign also picks the door leaf: both leaves hang on the right end,
            // split along z.
            model.Box(0.86f, -0.30f, i * 0.17f, 0.05f, 0.58f, 0.28f, 0.02f, material);
            model.Rod(0.90f, -0.28f, i * 0.08f, 0.90f, 0.28f, i * 0.08f, 0.03f, Grey);
        }
        model.Disc(0, 0.0f, 0.42f, 0.27f, 0.07f, White, 0.03f);
        model.Anchor(0, 0.01f, 0.47f, 0.40f, 0.10f, material);
    }

    private static void Containers(Model model)
    {
        // The frames are 0.84 apart while a container is 0.85 from rail to rail, so the upper one
        // rests on the lower with no gap.
        using (model.At(0, -0.42f, 0))
            Container(model, Blue);
        using (model.At(0.02f, 0.42f, 0))
            Container(model, Orange);
    }

    private static void Toolbox(Model model)
    {
        // The handle's ends at y = 0.18 are buried in the lid, whose top is at 0.24.
        model.Tube(Yellow, 0.08f, -0.42f, 0.18f, 0, -0.40f, 0.62f, 0, 0.40f, 0.62f, 0, 0.42f, 0.18f, 0);
        model.Box(0, -0.70f, 0, 1.66f, 0.70f, 0.84f, 0.08f, Red);
        model.Box(0, -0.04f, 0, 1.72f, 0.28f, 0.90f, 0.08f, Glaze("#ff6152"));
        // The latches span -0.20 to 0.10 and so bridge the seam between lid and body.
        foreach (int i in Sides)
            model.Box(i * 0.48f, -0.20f, 0.44f, 0.22f, 0.30f, 0.08f, 0.03f, Yellow);
        model.Box(0, -0.50f, 0.42f, 0.50f, 0.22f, 0.05f, 0.02f, White);
    }

    private static void Wrench(Model model)
    {
        using (model.At(0, 0, 0, 0, 0, -40))
            Jaw(model, Grey);
    }

    private static void Jaw(Model model, Material material)
    {
        // Lasts to the end of the method, so head, shank and ring form one piece.
        using var lump = model.Melt(0.03f);
        model.Disc(0, 0.58f, 0, 0.38f, 0.26f, material, 0.08f);
        // The slot starts at 0.52, just below the middle of the head, and runs past its top at
        // 0.96, which leaves the jaw open upward.
        model.Cut().Box(0, 0.52f, 0, 0.28f, 0.8f, 0.6f, 0.03f, material);
        model.Box(0, -0.62f, 0, 0.26f, 1.0f, 0.20f, 0.07f, material);
        model.Disc(0, -0.66f, 0, 0.28f, 0.24f, material, 0.07f);
        // The shank begins at -0.62, within the hole's reach of -0.53, so the hole follows both
        // shapes it has to pierce.
        model.Cut().Disc(0, -0.66f, 0, 0.13f, 0.6f, material, 0.01f);
    }

    private static void Gear(Model model, float x = 0, float y = 0, float z = 0, float size = 1, Material? s = null)
    {
        // Null means the default steel colour. It is set here because a default argument must be a
        // constant, and the result of Glaze is not.
        s ??= Glaze("#8fa3bd");
        using (model.At(x, y, z, 0, 0, 0, size))
        {
            using (model.Melt(0.03f))
            {
                model.Disc(0, 0, 0, 0.62f, 0.34f, s, 0.06f);
                // Teeth start at 0.52, inside the disc's radius of 0.62, so they fuse with it.
                // Eight steps of 45 degrees close the circle.
                for (int i = 0; i < 8; i++)
                    using (model.At(0, 0, 0, 0, 0, i * 45))
                        model.Box(0, 0.52f, 0, 0.28f, 0.32f, 0.34f, 0.07f, s, 0.14f);
                model.Cut().Disc(0, 0, 0, 0.24f, 1, s, 0.01f);
            }
            // Outside the Melt scope, so the yellow ring neither fuses with the wheel nor gets cut
            // by the bore.
            model.Hoop(0, 0, 0.15f, 0.32f, 0.07f, Yellow);
        }
    }

    private static void Hammer(Model model)
    {
        using (model.At(0, 0, 0, 0, 0, -38))
        {
            // The handle ends at 0.46, inside the head that starts at 0.34.
            model.Rod(0, -0.88f, 0, 0, 0.46f, 0, 0.13f, Wood, 0.10f);
            model.Can(0, -0.94f, 0, 0.15f, 0.44f, 0.06f, Red);
            model.Box(0, 0.34f, 0, 0.66f, 0.36f, 0.36f, 0.08f, Grey);
            // Rolled by 90 degrees, the can lies sideways at mid height of the head and covers x =
            // 0.32 to 0.60, so it overlaps the head's end at 0.33.
            using (model.At(0.40f, 0.52f, 0, 0, 0, 90))
                model.Can(0, -0.20f, 0, 0.23f, 0.28f, 0.06f, Iron);
            using (model.At(-0.28f, 0.52f, 0))
                model.Cookie(-0.16f, 0, 0, 0.30f, Grey, [0.08f, 0.13f, 0.08f, -0.13f, -0.26f, -0.24f, -0.22f, -0.10f], 0.05f);
        }
    }

    private static void Crane(Model model)
    {
        model.Box(-0.36f, -0.92f, 0, 0.86f, 0.18f, 0.66f, 0.05f, Iron);
        // Draws a square girder standing on the origin; wide is half its side. Callers lay it down
        // with a frame.
        void Lattice(float wide, float length)
        {
            foreach (int i in Sides)
            foreach (int j in Sides)
                model.Rod(i * wide, 0, j * wide, i * wide, length, j * wide, 0.045f, Yellow);
            // A braced cell is as tall as the girder is broad, and the cast drops a partial one so
            // no brace passes the end. The mast gets 1.36 / 0.32 = 4 cells, the arm 1.72 / 0.22 =
            // 7, with a short unbraced rest.
            int count = (int)(length / (wide * 2));
            for (int i = 0; i < count; i++)
                foreach (int j in Sides)
                {
                    model.Rod(-wide, i * wide * 2, j * wide, wide, (i + 1) * wide * 2, j * wide, 0.035f, Orange);
                    model.Rod(j * wide, i * wide * 2, -wide, j * wide, (i + 1) * wide * 2, wide, 0.035f, Orange);
                }
        }
        using (model.At(-0.36f, -0.78f, 0))
            Lattice(0.16f, 1.36f);
        // The roll of -90 degrees turns the girder's height into reach to the right, from x =
        // -0.86 to 0.86. The rope at 0.58 hangs beneath it.
        using (model.At(-0.86f, 0.66f, 0, 0, 0, -90))
            Lattice(0.11f, 1.72f);
        model.Box(-0.36f, 0.34f, 0.10f, 0.42f, 0.36f, 0.42f, 0.06f, Red);
        model.Box(-0.36f, 0.42f, 0.30f, 0.28f, 0.19f, 0.06f, 0.02f, Sky);
        model.Box(-0.80f, 0.36f, 0, 0.30f, 0.34f, 0.34f, 0.05f, Iron);
        model.Rod(0.58f, 0.56f, 0, 0.58f, -0.04f, 0, 0.03f, Dark);
        model.Box(0.58f, -0.52f, 0, 0.56f, 0.40f, 0.44f, 0.05f, Blue);
        // The slings spread from the rope to just inside the top of the load at -0.12.
        foreach (int i in Sides)
            model.Rod(0.58f, 0.02f, 0, 0.58f + i * 0.22f, -0.14f, 0, 0.025f, Dark);
    }

    private static void Barrier(Model model)
    {
        foreach (int i in Sides)
        {
            model.Rod(i * 0.56f, 0.36f, 0, i * 0.56f, -0.74f, 0, 0.08f, Iron);
            model.Rod(i * 0.56f, -0.76f, -0.28f, i * 0.56f, -0.76f, 0.28f, 0.08f, Iron);
            model.Ball(i * 0.56f, 0.56f, 0, 0.17f, Lit("#ffb21e", 0.6f));
        }
        foreach (float y in new[] { 0.02f, -0.46f })
        {
            model.Box(0, y, 0.08f, 1.74f, 0.36f, 0.14f, 0.05f, White);
            // Since y is the bottom of a board 0.36 high, y + 0.18 is its middle. The slanted
            // stripes reach 0.15 either way, leaving a white margin, and their front stands 0.02
            // before the board.
            for (int i = 0; i < 4; i++)
                model.Cookie(
                    -0.60f + i * 0.42f,
                    y + 0.18f,
                    0.10f,
                    0.14f,
                    Red,
                    [-0.16f, -0.15f, 0.02f, -0.15f, 0.16f, 0.15f, -0.02f, 0.15f],
                    0.015f
                );
        }
    }

    private static void Pump(Model model)
    {
        model.Box(-0.16f, -0.88f, 0, 1.08f, 0.16f, 0.72f, 0.05f, Iron);
        model.Box(-0.16f, -0.76f, 0, 0.94f, 1.56f, 0.60f, 0.10f, Red);
        model.Box(-0.16f, 0.18f, 0.28f, 0.66f, 0.38f, 0.08f, 0.04f, Glaze("#cdf2ff"));
        Drop(model, Yellow, -0.16f, -0.26f, 0.30f, 0.36f);
        // Five x, y, z points lead the hose from just inside the pump's right wall at 0.31, down
        // in a sag and up into the nozzle.
        model.Tube(
            Dark,
            0.065f,
            0.30f,
            -0.40f,
            0.05f,
            0.62f,
            -0.52f,
            0.05f,
            0.68f,
            -0.10f,
            0.05f,
            0.64f,
            0.30f,
            0.05f,
            0.74f,
            0.52f,
            0.05f
        );
        model.Box(0.72f, 0.46f, 0.05f, 0.20f, 0.26f, 0.2f, 0.05f, Yellow);
        model.Rod(0.72f, 0.66f, 0.05f, 0.52f, 0.76f, 0.05f, 0.055f, Grey);
    }

    private static void Generator(Model model)
    {
        model.Box(0, -0.84f, 0, 1.60f, 0.16f, 0.90f, 0.05f, Iron);
        model.Box(0, -0.70f, 0, 1.40f, 1.06f, 0.78f, 0.10f, Yellow);
        model.Box(0, 0.32f, 0, 1.46f, 0.14f, 0.84f, 0.05f, Orange);
        // Bolt takes no position or size, so the frame supplies both and sets it in front of the
        // navy disc, whose face is at z = 0.40.
        using (model.At(-0.24f, -0.16f, 0.42f, 0, 0, 0, 0.52f))
            Bolt(model);
        model.Disc(-0.24f, -0.16f, 0.36f, 0.42f, 0.08f, Navy, 0.03f);
        for (int i = 0; i < 4; i++)
            model.Rod(0.34f, 0.12f - i * 0.15f, 0.39f, 0.58f, 0.12f - i * 0.15f, 0.39f, 0.04f, Glaze("#a8660c"));
        model.Can(0.44f, 0.42f, 0, 0.10f, 0.36f, 0.03f, Iron);
        model.Tube(Dark, 0.05f, 0.70f, -0.4f, 0.1f, 0.96f, -0.44f, 0.2f, 0.92f, -0.76f, 0.3f);
    }

    private static void Engine(Model model)
    {
        model.Can(0.52f, 0.26f, -0.05f, 0.13f, 0.60f, 0.03f, Red);
        model.Can(0.52f, 0.82f, -0.05f, 0.18f, 0.12f, 0.04f, Yellow);
        model.Can(0.18f, 0.30f, -0.05f, 0.11f, 0.40f, 0.03f, Red);
        model.Can(0.18f, 0.66f, -0.05f, 0.15f, 0.10f, 0.04f, Yellow);
        // The roll lays the drum on its side, and the gold rings inside the frame turn with it to
        // become bands. Chimneys, feet and gauge stay outside to remain upright.
        using (model.At(0, 0, 0, 0, 0, 90))
        {
            model.Can(0, -0.86f, 0, 0.52f, 1.72f, 0.16f, Blue);
            foreach (float height in new[] { -0.56f, 0.56f })
                model.Ring(0, height, 0, 0.52f, 0.06f, Gold);
        }
        foreach (int i in Sides)
            model.Box(i * 0.52f, -0.80f, 0, 0.34f, 0.40f, 0.74f, 0.06f, Iron);
        // The gauge builds up from the drum's front at 0.52: rim to 0.58, dial to 0.61, then
        // needle and marks.
        model.Disc(0, 0.04f, 0.50f, 0.36f, 0.16f, Gold, 0.05f);
        model.Disc(0, 0.04f, 0.56f, 0.28f, 0.10f, White, 0.03f);
        model.Rod(0, 0.04f, 0.63f, 0.14f, 0.20f, 0.63f, 0.04f, Red);
        model.Ball(0, 0.04f, 0.63f, 0.06f, Red);
        // Dividing by 57.3 turns degrees into radians. The marks cover the upper half of the dial;
        // 60 gives about (0.10, 0.21).
        foreach (float angle in new[] { 0f, 60, 120, 180 })
            model.Ball(0.20f * MathF.Cos(angle / 57.3f), 0.04f + 0.20f * MathF.Sin(angle / 57.3f), 0.615f, 0.025f, Navy);
    }

    private static void Broom(Model model)
    {
        using (model.At(0, 0, 0, 0, 0, -34))
        {
            model.Can(0, -0.10f, 0, 0.07f, 1.10f, 0.03f, Blue);
            model.Can(0, -0.30f, 0, 0.30f, 0.26f, 0.05f, Red, 0.12f);
            // Seven bristles fan from 0.225 either side at the top to 0.51 at the bottom and fuse
            // into one brush. The amber strands stay out of the scope and lie in front, so they
            // remain visible as lines.
            using (model.Melt(0.02f))
                for (int i = -3; i <= 3; i++)
                    model.Rod(i * 0.075f, -0.26f, 0, i * 0.17f, -0.92f, 0, 0.085f, Yellow, 0.10f);
            for (int i = -2; i <= 2; i++)
                model.Rod(i * 0.11f + 0.02f, -0.42f, 0.08f, i * 0.18f + 0.03f, -0.90f, 0.10f, 0.022f, Amber);
        }
        // The bubbles are outside the broom's frame, so they keep their places if its roll
        // changes.
        foreach (var (x, y, r) in new[] { (0.02f, -0.82f, 0.12f), (0.28f, -0.90f, 0.09f), (0.26f, -0.60f, 0.08f) })
            model.Ball(x + 0.2f, y, 0.1f, r, Sky);
    }

    private static void Alarm(Model model)
    {
        model.Can(0, -0.70f, 0, 0.74f, 0.26f, 0.08f, Iron);
        model.Can(0, -0.46f, 0, 0.60f, 0.12f, 0.04f, Grey);
        // Cylinder and dome share the radius 0.50 and overlap in height, so they fuse without a
        // ledge.
        using (model.Melt(0.02f))
        {
            model.Can(0, -0.36f, 0, 0.50f, 0.50f, 0.05f, Lit("#ff3b30", 0.5f));
            model.Ball(0, 0.12f, 0, 0.50f, 0.42f, 0.50f, Lit("#ff3b30", 0.5f));
        }
        model.Ball(-0.20f, 0.18f, 0.42f, 0.08f, 0.20f, 0.05f, Glaze("#ffd0c8"));
        // The rays fan evenly in steps of 34 degrees about the upright, starting clear of the
        // dome.
        foreach (float angle in new[] { -68f, -34, 0, 34, 68 })
            using (model.At(0, 0, 0, 0, 0, angle))
                model.Rod(0, 0.74f, 0, 0, 0.94f, 0, 0.065f, Yellow);
    }

    private static void Sponge(Model model)
    {
        using (model.At(0, 0, 0, -10, 0, -6))
        {
            model.Box(0, -0.38f, 0, 1.44f, 0.44f, 0.84f, 0.12f, Yellow);
            // The green layer ends at -0.32, above the yellow one's bottom at -0.38, so the two
            // halves overlap.
            model.Box(0, -0.56f, 0, 1.44f, 0.24f, 0.84f, 0.08f, Green);
            // Flattened balls centred on the front face at z = 0.42 look like pores; the next loop
            // does the same on the top at y = 0.06.
            foreach (var (x, y) in new[] { (-0.50f, -0.10f), (-0.20f, -0.20f), (0.10f, -0.06f), (0.42f, -0.18f) })
                model.Ball(x, y, 0.42f, 0.07f, 0.06f, 0.02f, Amber);
            foreach (var (x, z) in new[] { (-0.46f, 0.1f), (0.40f, -0.05f), (0.1f, 0.2f) })
                model.Ball(x, 0.06f, z, 0.08f, 0.02f, 0.07f, Amber);
        }
        foreach (
            var (x, y, z, r) in new[]
            {
                (-0.40f, 0.24f, 0.1f, 0.22f),
                (-0.06f, 0.34f, 0, 0.28f),
                (0.32f, 0.22f, 0.1f, 0.20f),
                (0.14f, 0.66f, 0, 0.13f),
                (0.52f, 0.58f, 0, 0.10f),
                (-0.34f, 0.66f, 0, 0.10f),
            }
        )
        {
            model.Ball(x, y, z, r, Glaze("#a8e6ff"));
            // The glint scales with its bubble. Its centre is about 0.94 r from the bubble's, up,
            // left and forward, so with a radius of 0.22 r it breaks through the surface.
            model.Ball(x - r * 0.35f, y + r * 0.35f, z + r * 0.8f, r * 0.22f, White);
        }
    }
}
