/*
 * Draws one wall decoration, chosen by a letter, around the origin of the frame that the caller
 * has set. Walls.Wall calls it once for each letter of its decor string, with the frame in the
 * middle of that letter's slot and just in front of the wall. Here x runs along the wall, y up and
 * z out into the room, so layers are kept apart by small steps in z. The round pieces are built
 * lying flat inside a frame tipped by 90, where y points out of the wall instead.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Windows, pictures and lamps that repeat along a high wall.</summary>
public static class WallHangings
{
    /// <summary>
    /// Around its own middle, by its letter: o round window, w wide window, p picture, l lamp, f flags, b board, c clock, n neon,
    /// s star, t screen, d dart board, m marlin, a anchor, G gilded arch, R roses, A alps, C cup, M medal. A space stays bare.
    /// </summary>
    public static void Hang(Model model, char what, Tones tones)
    {
        // Letters are case-sensitive: 'a' is the anchor and 'A' the alps. There is no default
        // branch, so a space, or a letter without a case, draws nothing and its slot stays empty.
        switch (what)
        {
            case 'R':
                Emblems.Rose.Build(model, new Vector3(-0.25f, 0.3f, 0), 0.2f);
                Emblems.Rose.Build(model, new Vector3(0.25f, -0.25f, 0), 0.2f);
                break;
            case 'A':
                // Mural returns a drawing action, which is run on the model at once.
                Dressing.Mural(1.15f, -0.5f, 0.5f, 0, "#9fdcf6", "#8fcf6a", Emblems.Mountain)(model);
                break;
            case 'C' or 'M':
                (what == 'C' ? Emblems.Cup : Emblems.Medal).Build(model, Vector3.Zero, 0.42f, glow: 0.25f);
                break;
            case 'o':
                // Tipped by 90, so the heights below are distances from the wall: the pane ends at
                // -0.02 + 0.035 = 0.015 and the ring around it lies at 0.02.
                using (model.At(0, 0, 0, 0, 90))
                {
                    model.Ring(0, 0.02f, 0, 0.29f, 0.055f, Gold);
                    model.Can(0, -0.02f, 0, 0.29f, 0.035f, 0.01f, Material.Light("#9fe0f3", 0.8f));
                    model.Ball(-0.07f, 0.02f, 0.12f, 0.11f, 0.02f, 0.05f, Material.Light("#ffffff", 0.9f));
                    // 1.047 is a sixth of a full turn, so six studs go evenly round the ring at
                    // its own radius of 0.29.
                    for (int i = 0; i < 6; i++)
                        model.Ball(MathF.Cos(i * 1.047f) * 0.29f, 0.075f, MathF.Sin(i * 1.047f) * 0.29f, 0.02f, Gold);
                }
                break;
            case 'w':
                model.Box(0, -0.34f, 0, 1.0f, 0.70f, 0.08f, 0.06f, Material.Clay(Tones.Cap));
                // Each layer's front must pass the one before, or it would be hidden: frame 0.04,
                // pane 0.06, the darker strip 0.07, the bar 0.085 and the side hangings 0.095.
                model.Box(0, -0.27f, 0.03f, 0.84f, 0.56f, 0.06f, 0.04f, Material.Light("#8fdaf0", 0.8f));
                model.Box(0, -0.27f, 0.045f, 0.84f, 0.17f, 0.05f, 0.03f, Material.Light("#3fb0cf", 0.8f));
                model.Box(0, -0.28f, 0.06f, 0.05f, 0.58f, 0.05f, 0.02f, Material.Clay(Tones.Cap));
                foreach (int side in Sides)
                    model.Box(side * 0.50f, -0.36f, 0.05f, 0.17f, 0.80f, 0.09f, 0.04f, Material.Clay(tones.Accent));
                model.Rod(-0.6f, 0.42f, 0.07f, 0.6f, 0.42f, 0.07f, 0.03f, Gold);
                break;
            case 'p':
                model.Box(0, -0.28f, 0.01f, 0.72f, 0.56f, 0.06f, 0.02f, Gold);
                model.Box(0, -0.22f, 0.03f, 0.60f, 0.44f, 0.05f, 0.01f, Material.Clay("#a5dff0"));
                model.Ball(0.15f, 0.12f, 0.05f, 0.06f, 0.06f, 0.02f, Material.Clay("#ffd35c"));
                // Its front at 0.06 lies just before the canvas at 0.055, and it covers only the
                // lower part. The balls reach 0.07 and stand in front of both.
                model.Box(0, -0.21f, 0.035f, 0.59f, 0.14f, 0.05f, 0.01f, Material.Clay("#2fa7c0"));
                model.Ball(-0.08f, -0.05f, 0.05f, 0.15f, 0.06f, 0.02f, Material.Clay("#fff6e6"));
                model.Ball(-0.08f, 0.06f, 0.05f, 0.07f, 0.10f, 0.02f, Material.Clay("#f0705f"));
                break;
            case 'l':
                model.Box(0, -0.16f, 0.01f, 0.11f, 0.22f, 0.05f, 0.02f, Gold);
                model.Rod(0, -0.08f, 0.02f, 0, -0.05f, 0.14f, 0.022f, Gold);
                // The last argument is the radius at the top, so the shade narrows from 0.13 to
                // 0.085. Its bottom at -0.04 rests on the end of the arm at -0.05, which is 0.022
                // thick around its middle.
                model.Can(0, -0.04f, 0.15f, 0.13f, 0.20f, 0.02f, Material.Light("#ffdf9a", 0.85f), 0.085f);
                break;
            case 'f':
                for (int i = 0; i < 5; i++)
                    using (model.At(-0.44f + i * 0.22f, 0.20f - 0.05f * MathF.Sin(i * 0.785f), 0.03f))
                        model.Box(
                            0,
                            -0.20f,
                            0,
                            0.19f,
                            0.24f,
                            0.03f,
                            0.01f,
                            Material.Clay(new[] { "#f0705f", "#ffc83d", "#3fb0ac", "#5f8fe0", "#ff8fb0" }[i]),
                            0.5f
                        );
                model.Rod(-0.56f, 0.25f, 0.03f, 0.56f, 0.25f, 0.03f, 0.02f, Material.Clay(Tones.Cap));
                break;
            case 'b':
                model.Box(0, -0.22f, 0.02f, 1.1f, 0.46f, 0.08f, 0.07f, Gold);
                model.Box(0, -0.16f, 0.05f, 0.98f, 0.34f, 0.07f, 0.05f, Material.Glaze(tones.Accent));
                for (int i = 0; i < 3; i++)
                    model.Ball(-0.28f + i * 0.28f, 0.01f, 0.10f, 0.085f, 0.085f, 0.03f, Material.Light("#fff1c9", 0.8f));
                break;
            case 'n': // neon waves
                model.Box(0, -0.26f, 0.01f, 1.15f, 0.54f, 0.06f, 0.05f, Material.Clay("#2f2552"));
                // Even pieces rise and odd ones fall, each starting where the last ended: the
                // first goes from (-0.45, -0.12) to (-0.30, 0.10) and the second from there down
                // to (-0.15, -0.12). The step of 0.15 in both x values keeps the line unbroken.
                for (int i = 0; i < 6; i++)
                    model.Rod(
                        -0.45f + i * 0.15f,
                        i % 2 == 0 ? -0.12f : 0.10f,
                        0.07f,
                        -0.30f + i * 0.15f,
                        i % 2 == 0 ? 0.10f : -0.12f,
                        0.07f,
                        0.035f,
                        Material.Light(i % 2 == 0 ? "#ff7fd0" : "#6fe8f0", 1)
                    );
                break;
            case 's': // a star of lamps
                for (int i = 0; i < 5; i++)
                {
                    // A fifth of a turn for each arm, beginning with a quarter turn so that the
                    // first points up. The arms start together in the middle and thin from 0.075
                    // to 0.03.
                    float angle = i * 1.2566f + 1.5708f;
                    model.Rod(
                        0,
                        0,
                        0.04f,
                        MathF.Cos(angle) * 0.24f,
                        MathF.Sin(angle) * 0.24f,
                        0.04f,
                        0.075f,
                        Material.Light("#ffd84a", 0.8f),
                        0.03f
                    );
                }
                break;
            case 't':
                model.Box(0, -0.30f, 0.02f, 0.98f, 0.60f, 0.07f, 0.04f, Material.Clay("#3e4658"));
                model.Box(0, -0.25f, 0.045f, 0.88f, 0.50f, 0.05f, 0.02f, Material.Light("#5fc8e0", 0.8f));
                // A lower strip over the screen: its front at 0.08 passes the screen's at 0.07,
                // and the ball stands further out still.
                model.Box(0, -0.25f, 0.055f, 0.88f, 0.17f, 0.05f, 0.02f, Material.Light("#7fcf6a", 0.8f));
                model.Ball(0.15f, 0.02f, 0.09f, 0.075f, 0.075f, 0.02f, Material.Light("#ff9b45", 0.9f));
                break;
            case 'd':
                // In this tipped frame the layers stack by y: the walnut ends at 0.05, the
                // patterned face at 0.07 and the red centre at 0.09.
                using (model.At(0, 0, 0, 0, 90))
                {
                    model.Can(0, -0.02f, 0, 0.36f, 0.07f, 0.03f, Walnut);
                    model.Can(0, 0.03f, 0, 0.29f, 0.04f, 0.01f, Material.Clay("#fff1d8", Pattern.Fan, "#3f8f68", 1));
                    model.Ring(0, 0.075f, 0, 0.20f, 0.016f, Material.Clay("#e2574c"));
                    model.Can(0, 0.05f, 0, 0.05f, 0.04f, 0.01f, Material.Clay("#e2574c"));
                }
                // Drawn after the tipped frame has closed, so z points into the room again and the
                // dart sticks out from 0.1 to 0.3.
                model.Rod(0.05f, 0.06f, 0.1f, 0.12f, 0.12f, 0.3f, 0.014f, Material.Clay("#ffc83d"));
                break;
            case 'm': // the stuffed marlin
                model.Box(0, -0.24f, 0, 1.12f, 0.46f, 0.06f, 0.05f, Walnut);
                // Body, bill and tail share one Melt and one colour, and run together as a single
                // fish. Bill and tail start inside the body, which spans x from -0.34 to 0.38. The
                // fin and belly come after it, as separate shapes with their own colours.
                using (model.Melt(0.05f))
                {
                    model.Ball(0.02f, 0, 0.10f, 0.36f, 0.13f, 0.07f, Material.Glaze("#3f7fc0"), 0.3f);
                    model.Rod(0.32f, -0.02f, 0.10f, 0.62f, -0.02f, 0.10f, 0.03f, Material.Glaze("#3f7fc0"), 0.012f);
                    model.Rod(-0.30f, -0.03f, 0.10f, -0.46f, 0.14f, 0.10f, 0.035f, Material.Glaze("#3f7fc0"));
                    model.Rod(-0.30f, -0.03f, 0.10f, -0.46f, -0.18f, 0.10f, 0.035f, Material.Glaze("#3f7fc0"));
                }
                model.Ball(0.05f, 0.15f, 0.10f, 0.18f, 0.10f, 0.02f, Material.Glaze("#5f9fd8"));
                model.Ball(0.02f, -0.07f, 0.12f, 0.28f, 0.06f, 0.055f, Material.Glaze("#e8f1f5"));
                break;
            case 'a':
                {
                    var material = Gold;
                    model.Rod(0, -0.26f, 0.05f, 0, 0.20f, 0.05f, 0.045f, material);
                    model.Rod(-0.17f, 0.12f, 0.05f, 0.17f, 0.12f, 0.05f, 0.04f, material);
                    using (model.At(0, 0.26f, 0.05f, 0, 90))
                        model.Ring(0, 0, 0, 0.07f, 0.025f, material);
                    foreach (int side in Sides)
                    {
                        // Each arm is two rods that share the point (side * 0.2, -0.18), and the
                        // second thins to a tip. Move that point in both calls or the arm breaks.
                        model.Rod(0, -0.26f, 0.05f, side * 0.2f, -0.18f, 0.05f, 0.04f, material);
                        model.Rod(side * 0.2f, -0.18f, 0.05f, side * 0.27f, -0.03f, 0.05f, 0.04f, material, 0.02f);
                    }
                }
                break;
            case 'G': // a gilded arch with a shell above
                model.Box(0, -0.40f, 0.01f, 0.86f, 0.72f, 0.07f, 0.03f, Gold);
                // The round top has half the box's width as its radius, 0.43 of 0.86, and its
                // centre at the box's top, -0.40 + 0.72 = 0.32. The inner pair keeps the same rule
                // with 0.35 and 0.70. The arch thus reaches from -0.40 to 0.75, which Walls.Wall
                // allows for when it shrinks this letter.
                using (model.At(0, 0.32f, 0.01f, 0, 90))
                    model.Can(0, -0.03f, 0, 0.43f, 0.07f, 0.02f, Gold);
                model.Box(0, -0.34f, 0.035f, 0.70f, 0.66f, 0.06f, 0.02f, Material.Clay(Shade(tones.Wall, 1.12f)));
                using (model.At(0, 0.32f, 0.035f, 0, 90))
                    model.Can(0, -0.03f, 0, 0.35f, 0.06f, 0.02f, Material.Clay(Shade(tones.Wall, 1.12f)));
                // Five ribs fan out from one point. The square term lowers the outer ones: the
                // middle tip is at 0.42, the outermost at 0.42 - 4 * 0.03 = 0.30.
                for (int i = -2; i <= 2; i++)
                    model.Rod(0, 0.10f, 0.08f, i * 0.11f, 0.42f - i * i * 0.03f, 0.08f, 0.035f, Gold, 0.05f);
                model.Ball(0, -0.12f, 0.09f, 0.10f, 0.12f, 0.03f, Material.Light("#ffe7b0", 0.8f));
                break;
            case 'c':
                using (model.At(0, 0, 0, 0, 90))
                {
                    model.Can(0, -0.02f, 0, 0.32f, 0.09f, 0.03f, Gold);
                    model.Can(0, 0.05f, 0, 0.26f, 0.04f, 0.02f, White);
                    // Both hands lie at 0.10, just clear of the white face, which ends at 0.05 +
                    // 0.04 = 0.09.
                    model.Rod(0, 0.10f, 0, 0, 0.10f, -0.17f, 0.022f, Navy);
                    model.Rod(0, 0.10f, 0, 0.12f, 0.10f, 0.04f, 0.022f, Navy);
                }
                break;
        }
    }
}
