/*
 * Builds a round sign on a gold post and puts a small raised picture for the room on its face.
 * Post sets up the turned frames and then hands the innermost one to Symbol, which draws around
 * its own middle with x across, y up and z towards the viewer. Has is a separate test by room
 * name: Post does not consult it, and a name that Symbol has no case for gets a star. A new room
 * therefore needs its name in Has and, unless the star will do, a case in Symbol.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>A round sign on a post beside each shop door: what is sold here, readable from afar.</summary>
public static class DoorSigns
{
    /// <summary>
    /// Matches the exact spelling, case included. "Cinema" is listed here but has no case in
    /// Symbol, so its sign shows the star from the default branch.
    /// </summary>
    public static bool Has(string room) =>
        room
            is "Restaurant"
                or "FruitJuiceShop"
                or "GiftStore"
                or "ClothingShop"
                or "PetHouse"
                or "Cinema"
                or "Pub"
                or "Buffet"
                or "Gym"
                or "Hydrotherapy"
                or "YLZX"
                or "OperaHouse"
                or "JewelryStore"
                or "WestrnRestaurant"
                or "SaunaRoom"
                or "Arena";

    /// <summary>
    /// The origin is the foot of the post on the ground. The gold post runs from 0.1, inside the
    /// foot, up to 1.40, and so ends behind the disc, which is centred at 1.55 with a radius of
    /// 0.40.
    /// </summary>
    public static void Post(Model model, string room, Tones tones)
    {
        model.Box(0, 0, 0, 0.24f, 0.16f, 0.24f, 0.04f, Gold);
        model.Can(0, 0.1f, 0, 0.045f, 1.30f, 0.02f, Gold);
        // The outer frame turns and leans the whole sign; the inner one tips it by 90, so that the
        // flat end of a Can becomes the face of the sign. They stay separate so that the tip alone
        // can be undone for the symbol.
        using (model.At(0, 1.55f, 0, 45, -20))
        using (model.At(0, 0, 0, 0, 90))
        {
            model.Can(0, -0.07f, 0, 0.40f, 0.14f, 0.05f, Material.Glaze("#fff6e6"));
            model.Can(0, 0.04f, 0, 0.33f, 0.05f, 0.02f, Material.Glaze(tones.Accent));
            // Takes back the 90 tip, so Symbol can work upright. The offset of 0.10 is still
            // measured along the disc's axis: the accent face ends at 0.04 + 0.05 = 0.09, which
            // puts the symbol's middle just in front of it.
            using (model.At(0, 0.10f, 0, 0, -90))
                Symbol(model, room);
        }
    }

    /// <summary>
    /// Symbols must stay within the accent face, a circle of radius 0.33. A Box is placed by its
    /// bottom edge and a Ball by its centre, so a box centred on y = 0 starts at minus half its
    /// height.
    /// </summary>
    private static void Symbol(Model model, string room)
    {
        Material material = Material.Glaze("#fffaf0");
        static Material G(string colour) => Material.Glaze(colour);
        switch (room)
        {
            case "Restaurant":
                model.Box(0, -0.13f, 0, 0.46f, 0.05f, 0.07f, 0.02f, material);
                using (model.Melt(0.01f))
                {
                    model.Ball(0, -0.08f, 0, 0.19f, 0.20f, 0.07f, material);
                    // Cuts away the lower half of the ball just added, so it has to follow it
                    // inside the same Melt. The cutter reaches from -0.4 to -0.08, the ball's
                    // centre, and leaves a dome standing on the plate, whose top is also at -0.13
                    // + 0.05 = -0.08.
                    model.Cut().Box(0, -0.4f, 0, 0.6f, 0.32f, 0.3f, 0.01f, material);
                }
                model.Ball(0, 0.14f, 0, 0.035f, G("#ffc83d"));
                break;
            case "FruitJuiceShop":
                model.Box(0, -0.17f, 0, 0.20f, 0.27f, 0.08f, 0.04f, material, 0.2f);
                model.Rod(0.02f, 0.08f, 0, 0.10f, 0.22f, 0, 0.022f, G("#f0563f"));
                model.Ball(-0.10f, 0.10f, 0.02f, 0.08f, 0.08f, 0.04f, G("#ffe066"));
                break;
            case "GiftStore":
                model.Box(0, -0.17f, 0, 0.32f, 0.24f, 0.08f, 0.02f, G("#f0563f"));
                // The ribbon sits 0.03 forward, so its front at 0.065 stands proud of the box's
                // front at 0.04.
                model.Box(0, -0.17f, 0.03f, 0.06f, 0.25f, 0.07f, 0.01f, material);
                model.Box(0, 0.05f, 0, 0.38f, 0.06f, 0.10f, 0.02f, material);
                foreach (int side in Sides)
                    model.Ball(side * 0.07f, 0.15f, 0, 0.07f, 0.05f, 0.04f, material);
                break;
            case "ClothingShop":
                model.Box(0, -0.20f, 0, 0.30f, 0.24f, 0.07f, 0.03f, material, -0.45f);
                model.Box(0, 0.01f, 0, 0.16f, 0.16f, 0.07f, 0.03f, material);
                foreach (int side in Sides)
                    model.Rod(side * 0.05f, 0.14f, 0, side * 0.06f, 0.20f, 0, 0.02f, material);
                break;
            case "PetHouse":
                model.Ball(0, -0.06f, 0, 0.12f, 0.10f, 0.05f, material);
                // Four toes in an arc: the outer pair sits lower, at 0.05, than the inner pair at
                // 0.13.
                foreach (var (x, y) in new[] { (-0.15f, 0.05f), (-0.055f, 0.13f), (0.055f, 0.13f), (0.15f, 0.05f) })
                    model.Ball(x, y, 0, 0.045f, 0.058f, 0.045f, material);
                break;
            case "Pub":
                model.Box(-0.03f, -0.17f, 0, 0.24f, 0.27f, 0.08f, 0.04f, G("#ffc145"));
                model.Ball(-0.11f, 0.12f, 0.02f, 0.075f, 0.06f, 0.05f, material);
                model.Ball(0.0f, 0.14f, 0.02f, 0.08f, 0.07f, 0.05f, material);
                model.Ball(0.07f, 0.11f, 0.02f, 0.06f, 0.05f, 0.05f, material);
                // A Ring lies flat until it is turned by 90. The handle's centre at 0.12 is close
                // enough to the mug's side at 0.09 for its inner part to be buried in the mug.
                using (model.At(0.12f, -0.03f, 0, 0, 90))
                    model.Ring(0, 0, 0, 0.075f, 0.026f, material);
                break;
            case "Buffet":
                foreach (int side in Sides)
                    model.Rod(side * 0.13f, -0.2f, 0, side * -0.11f, 0.10f, 0, 0.032f, material);
                model.Ball(-0.13f, 0.13f, 0, 0.075f, 0.095f, 0.045f, material);
                for (int i = -1; i <= 1; i++)
                    model.Rod(0.11f + i * 0.045f, 0.08f, 0, 0.14f + i * 0.05f, 0.21f, 0, 0.02f, material);
                break;
            case "Gym":
                model.Rod(-0.2f, 0, 0, 0.2f, 0, 0, 0.035f, material);
                foreach (int side in Sides)
                {
                    // Starts at minus half its height (-0.14 for 0.28) to stay centred on the bar
                    // at y = 0; the smaller outer weight does the same.
                    model.Box(side * 0.12f, -0.14f, 0, 0.075f, 0.28f, 0.09f, 0.03f, material);
                    model.Box(side * 0.205f, -0.095f, 0, 0.06f, 0.19f, 0.08f, 0.025f, material);
                }
                break;
            case "Hydrotherapy":
                model.Ball(0.0f, -0.06f, 0, 0.16f, 0.10f, 0.06f, G("#ffd23f"));
                model.Ball(0.08f, 0.08f, 0.01f, 0.09f, 0.09f, 0.055f, G("#ffd23f"));
                model.Ball(0.18f, 0.07f, 0.02f, 0.05f, 0.025f, 0.03f, G("#ff7a3d"));
                model.Ball(0.10f, 0.11f, 0.07f, 0.018f, G("#3a2430"));
                for (int i = -1; i <= 1; i++)
                    model.Ball(i * 0.13f, -0.17f, 0.02f, 0.075f, 0.03f, 0.04f, material);
                break;
            case "YLZX":
                using (model.At(0, 0, 0, 0, 0, 12))
                {
                    model.Box(0, -0.16f, 0, 0.32f, 0.32f, 0.08f, 0.05f, material);
                    // The pips' centres lie at 0.045, just beyond the box's front at 0.04, so they
                    // show as low bumps. They share the tilted frame and lean with the box.
                    foreach (var (x, y) in new[] { (-0.085f, 0.085f), (0.085f, 0.085f), (0, 0f), (-0.085f, -0.085f), (0.085f, -0.085f) })
                        model.Ball(x, y, 0.045f, 0.032f, 0.032f, 0.015f, G("#5f48a8"));
                }
                break;
            case "OperaHouse":
                foreach (int side in Sides)
                {
                    model.Ball(side * 0.10f - 0.02f, -0.13f, 0, 0.075f, 0.055f, 0.05f, material);
                    model.Rod(side * 0.10f + 0.04f, -0.12f, 0, side * 0.10f + 0.04f, 0.15f + side * 0.03f, 0, 0.024f, material);
                }
                // The ends repeat the tops of the two stems: -0.10 + 0.04 = -0.06 at 0.15 - 0.03 =
                // 0.12, and 0.14 at 0.18. Change the stems and this beam has to follow.
                model.Rod(-0.06f, 0.12f, 0, 0.14f, 0.18f, 0, 0.042f, material);
                break;
            case "JewelryStore":
                // After the material come the corners as x, y pairs, in order around the outline.
                // The lines below lie at z 0.05 to show on its front; the cross line uses the
                // height of the side corners, 0.03.
                model.Plate(0, 0, 0, 0.09f, 0.015f, G("#a5ecf6"), -0.10f, 0.13f, 0.10f, 0.13f, 0.19f, 0.03f, 0, -0.19f, -0.19f, 0.03f);
                model.Rod(-0.18f, 0.03f, 0.05f, 0.18f, 0.03f, 0.05f, 0.014f, material);
                model.Rod(-0.06f, 0.03f, 0.05f, 0, -0.17f, 0.05f, 0.012f, material);
                model.Rod(0.06f, 0.03f, 0.05f, 0, -0.17f, 0.05f, 0.012f, material);
                break;
            case "WestrnRestaurant":
                model.Ball(-0.01f, 0, 0, 0.20f, 0.145f, 0.05f, material);
                model.Ball(-0.01f, 0, 0.025f, 0.165f, 0.11f, 0.05f, G("#d9503f"));
                model.Ball(0.05f, 0.02f, 0.06f, 0.045f, 0.035f, 0.02f, material);
                for (int i = 0; i < 2; i++)
                    model.Rod(-0.11f + i * 0.07f, -0.04f, 0.075f, -0.06f + i * 0.07f, 0.05f, 0.075f, 0.012f, G("#8a2f28"));
                break;
            case "SaunaRoom":
                for (int i = -1; i <= 1; i++)
                {
                    model.Rod(i * 0.11f, -0.02f, 0, i * 0.11f + 0.035f, 0.08f, 0, 0.026f, material);
                    // Starts exactly where the rod before ends, to make one bent wisp, and thins
                    // from 0.026 to 0.016 at the top.
                    model.Rod(i * 0.11f + 0.035f, 0.08f, 0, i * 0.11f - 0.01f, 0.19f, 0, 0.026f, material, 0.016f);
                }
                model.Box(0, -0.19f, 0, 0.30f, 0.13f, 0.08f, 0.03f, G("#e8b070"));
                break;
            case "Arena":
                model.Ball(0, 0, 0, 0.19f, 0.19f, 0.05f, G("#fff6e6"));
                model.Ball(0, 0, 0.01f, 0.165f, 0.165f, 0.055f, G("#f2762e"));
                model.Rod(-0.15f, 0, 0.06f, 0.15f, 0, 0.06f, 0.014f, G("#6b3a20"));
                model.Rod(0, -0.15f, 0.06f, 0, 0.15f, 0.06f, 0.014f, G("#6b3a20"));
                break;
            default:
                for (int k = 0; k < 5; k++)
                {
                    // 1.2566 is a fifth of a full turn and 1.5708 a quarter, so the first arm
                    // points straight up and the others follow evenly. For k = 1 the angle is
                    // about 2.83, which puts the tip near (-0.16, 0.05).
                    float angle = k * 1.2566f + 1.5708f;
                    model.Rod(0, 0, 0, MathF.Cos(angle) * 0.17f, MathF.Sin(angle) * 0.17f, 0, 0.075f, G("#ffe066"), 0.025f);
                }
                break;
        }
    }
}
