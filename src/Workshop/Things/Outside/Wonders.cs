/*
 * Models the sights met on a voyage, from a whale and its spout to a helicopter and a cloud, each
 * as a method that adds shapes to the Model it is given. Whale and Fluke finish their Melt blocks
 * with Waterline, which trims what lies below y = 0, so that they seem to rise from the sea.
 * StoneGiant and Balloon start from ready icon models and add to or recolour them. The rest are
 * built from primitives alone, and what moves or varies, such as rotor angle and cloth, comes in
 * as a parameter.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>What is worth a detour, and what comes by on the way. All of it lies along x and looks that way.</summary>
public static class Wonders
{
    /// <summary>
    /// Worn by both Whale and Fluke, so one change here keeps the two matching.
    /// </summary>
    private static readonly Material Hide = Material.Glaze("#3f78c2");
    private static readonly Material Dark = Material.Glaze("#2a2433");
    private static readonly Material Water = Material.Glaze("#bfeaff");

    /// <summary>As much of it as is above the water.</summary>
    public static void Whale(Model model)
    {
        // Body, back, fin and side flipper are joined first and Waterline comes last, so that the
        // cut meets the finished shape.
        using (model.Melt(0.16f))
        {
            model.Ball(0.45f, 0.12f, 0, 1.05f, 0.72f, 0.74f, Hide);
            model.Ball(-0.5f, -0.02f, 0, 1.15f, 0.56f, 0.56f, Hide);
            model.Rod(-0.55f, 0.42f, 0, -0.8f, 0.68f, 0, 0.14f, Hide, 0.04f);
            model.Ball(0.05f, 0.02f, 0.86f, 0.24f, 0.07f, 0.42f, Hide);
            Waterline(model);
        }
        // The pale belly has its own block with a much smaller blend, and so needs a Waterline
        // call of its own. It reaches 0.77 in z where the body reaches 0.74, which is what lets it
        // show through the flank, and its top lies at 0.4, below the back.
        using (model.Melt(0.01f))
        {
            model.Ball(0.58f, -0.1f, 0, 1.02f, 0.5f, 0.77f, Material.Glaze("#e6f1f7"));
            Waterline(model);
        }
        model.Ball(0.8f, 0.42f, 0.61f, 0.085f, 0.1f, 0.06f, Dark).Ball(0.8f, 0.47f, 0.665f, 0.028f, White);
        model.Ball(0.58f, 0.29f, 0.7f, 0.12f, 0.06f, 0.04f, Material.Skin("#f0a0a0")).Ball(0.5f, 0.82f, 0, 0.09f, 0.03f, 0.07f, Dark);
        // The remainder is taken before the multiplication, so the drops zigzag: even ones sit at
        // y 0.66 and z 0.34, odd ones at y 0.73 and z 0.20.
        for (int i = 0; i < 5; i++)
            model.Ball(-0.2f + i * 0.13f, 0.66f + i % 2 * 0.07f, 0.34f - i % 2 * 0.14f, 0.05f, 0.025f, 0.04f, Water);
    }

    public static void Fluke(Model model)
    {
        using (model.Melt(0.1f))
        {
            model.Rod(0.1f, -0.1f, 0, -0.1f, 0.7f, 0, 0.3f, Hide, 0.13f);
            // Lobes centred at x -0.44 and 0.20 are rolled by -24 and 24 degrees, so they mirror
            // each other about the top of the stalk.
            foreach (int side in Sides)
                using (model.At(-0.12f + side * 0.32f, 0.92f, 0, 0, 0, side * 24))
                    model.Ball(0, 0, 0, 0.42f, 0.18f, 0.08f, Hide);
            Waterline(model);
        }
    }

    public static void Spout(Model model)
    {
        using (model.Melt(0.07f))
        {
            model.Rod(0, 0, 0, 0, 0.75f, 0, 0.04f, Water, 0.12f);
            // Seven jets stand 360 / 7, or about 51, degrees apart. Each climbs from the column's
            // top at 0.75 to 0.92, then bends down to 0.74 further out.
            for (int i = 0; i < 7; i++)
            {
                (float x, float z) = MathF.SinCos(i * MathF.Tau / 7);
                model.Rod(0, 0.75f, 0, x * 0.26f, 0.92f, z * 0.26f, 0.07f, Water);
                // Starts exactly where the rising rod ends; move both points together or the jet
                // breaks in the middle.
                model.Rod(x * 0.26f, 0.92f, z * 0.26f, x * 0.46f, 0.74f, z * 0.46f, 0.06f, Water, 0.085f);
            }
        }
    }

    public static void StoneGiant(Model model)
    {
        using (model.Melt(0.2f))
            model
                .Ball(0, -0.05f, 0, 1.9f, 0.3f, 1.5f, Material.Clay("#f3dca8"))
                .Ball(0, 0.1f, -0.1f, 1.4f, 0.4f, 1.05f, Material.Clay("#8fc96a"));
        // The icon comes as a builder, which With runs at this spot, just as it runs the palm
        // lambdas below.
        model.With(0, 1.75f, -0.1f, Icons.ModelOf("statue"), 1.55f, -14);
        model.With(-1.3f, 0.2f, 0.3f, top => Quayside.Palm(top), 0.5f, 40).With(1.3f, 0.2f, 0.2f, top => Quayside.Palm(top), 0.42f, 200);
    }

    /// <summary>Laid with a cloth, for what a grateful guest leaves on it.</summary>
    public static void Table(Model model) =>
        model.Ball(0, 0, 0, 1, 0.07f, 1, Material.Clay("#f2566a")).Ball(0, 0.04f, 0, 0.88f, 0.06f, 0.88f, White);

    public static void Balloon(Model model, string cloth, string stripes)
    {
        Icons.ModelOf("balloon")(model);
        // Runs after the icon has added its shapes, and picks what to repaint by colour. The hex
        // must therefore match the one the icon uses for its cloth.
        model.Swap("#f2453a", Material.Glaze(cloth, Pattern.Fan, stripes, 0.5f));
    }

    /// <param name="turn">Of its rotors, in degrees.</param>
    public static void Helicopter(Model model, float turn)
    {
        Material red = Material.Glaze("#f2453a");
        Material glass = Material.Glaze("#8fe0ff");
        Material iron = Material.Glaze("#4d5a68");
        using (model.Melt(0.08f))
            model.Ball(0.18f, 0, 0, 0.54f, 0.4f, 0.38f, red).Rod(-0.2f, 0.08f, 0, -1.05f, 0.2f, 0, 0.17f, red, 0.07f);
        model.Ball(0.42f, 0.07f, 0, 0.33f, 0.28f, 0.31f, glass).Box(0.02f, -0.02f, 0.33f, 0.24f, 0.22f, 0.08f, 0.04f, glass);
        model
            .Rod(-1.03f, 0.2f, 0, -1.14f, 0.5f, 0, 0.07f, Material.Glaze("#ffc526"), 0.05f)
            .Rod(0.1f, 0.36f, 0, 0.1f, 0.56f, 0, 0.06f, iron);
        // The tail rotor rolls about z at twice the rate of the main one, which turns about y. A
        // quarter turn of the main cross is a half turn of the tail blade, and both then look as
        // they did, so the picture repeats with every 90 degrees of turn.
        using (model.At(-1.05f, 0.24f, 0.11f, 0, 0, turn * 2))
            model.Rod(0, -0.22f, 0, 0, 0.22f, 0, 0.035f, White);
        using (model.At(0.1f, 0.56f, 0, turn))
            model
                .Box(0, 0, 0, 1.9f, 0.035f, 0.12f, 0.015f, iron)
                .Box(0, 0, 0, 0.12f, 0.035f, 1.9f, 0.015f, iron)
                .Ball(0, 0.04f, 0, 0.08f, White);
        foreach (int side in Sides)
        {
            // The struts below end at this same height and z, so they land on the skid; they start
            // closer in, at z 0.18, which splays them outward.
            model.Rod(-0.25f, -0.56f, side * 0.3f, 0.62f, -0.56f, side * 0.3f, 0.035f, White);
            foreach (float x in (float[])[-0.05f, 0.4f])
                model.Rod(x, -0.28f, side * 0.18f, x, -0.56f, side * 0.3f, 0.028f, White);
        }
    }

    public static void Cloud(Model model)
    {
        // Outer puffs are smaller and sit lower than the middle one, from y 0.1 down to -0.16, and
        // the blend closes the dips between them.
        using (model.Melt(0.08f))
            model
                .Ball(0, 0.1f, 0, 0.5f, White)
                .Ball(-0.55f, -0.05f, 0, 0.36f, White)
                .Ball(0.55f, -0.02f, 0, 0.4f, White)
                .Ball(0.98f, -0.14f, 0, 0.24f, White)
                .Ball(-0.92f, -0.16f, 0, 0.22f, White);
    }

    /// <summary>
    /// The box stands on y = -2 and is 2 high, so its top is the sea at y = 0. It reaches 3 along x
    /// and 2 along z from the centre; a bigger model needs a bigger box. Call it last in a Melt
    /// block, after the shapes it is to trim.
    /// </summary>
    private static void Waterline(Model model) => model.Cut().Box(0, -2, 0, 6, 2, 4, 0.01f, SeaFoam);
}
