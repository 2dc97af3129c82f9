/*
 * Builds the furnishings of an opera house by adding boxes, balls, cans, rods and rings to the
 * Model that the caller passes in. The methods are static and keep nothing between calls, so the
 * shapes added to the model are their whole result. Widths are laid out around x = 0, heights are
 * measured up from y = 0, and the ornamented face is the one toward +z. RoyalBox leaves its
 * parapet to BoxFront, and the two share BoxFloor so that floor, chairs and parapet stay level.
 * Repeated ornaments are mostly counted from the width first and then spread evenly over it.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Red velvet and gilding.</summary>
public static class Opera
{
    /// <summary>
    /// The brass slab ends at height and the wooden boards at height + 0.02, so the boards stand
    /// just proud of a brass rim that shows 0.07 wide on each side. Callers who place things on the
    /// stage should count from the boards, not from height.
    /// </summary>
    public static void OperaStage(Model model, float width, float depth, float height)
    {
        model.Box(0, 0, 0, width, height - 0.02f, depth, 0.04f, Material.Clay("#8c2f42"));
        model.Box(0, height - 0.08f, 0, width + 0.06f, 0.08f, depth + 0.06f, 0.03f, Brass);
        model.Box(
            0,
            height - 0.06f,
            0,
            width - 0.08f,
            0.08f,
            depth - 0.08f,
            0.02f,
            Material.Glaze("#c98d54", Pattern.Wood, "#b5773f", 0.9f)
        );
        for (int i = 0; i < 11; i++)
        {
            // Eleven lamps have ten gaps, hence the division by 10: the first sits 0.3 in from the
            // left edge and the last 0.3 in from the right. At width 4 they run from -1.7 to 1.7
            // in steps of 0.34.
            float x = -width / 2 + 0.3f + i * (width - 0.6f) / 10;
            model.Ball(x, height + 0.02f, depth / 2 - 0.06f, 0.085f, 0.07f, 0.06f, Brass);
            model.Ball(x, height + 0.03f, depth / 2 - 0.12f, 0.06f, Material.Light("#ffe9a8", 1));
        }
    }

    public static void Curtain(Model model, float width, float height)
    {
        // The cast drops the fraction, so folds are at least 0.30 apart: width 2 gives 6 folds at
        // a pitch of 0.33, less than their breadth of 0.36, and they overlap. Below 0.30 the count
        // is zero, and the loop that divides by it does not run.
        int count = (int)(width / 0.30f);
        // The scope has no braces and ends with the loop, so the gathered side curtains, swags and
        // brass added below stay outside the melt.
        using (model.Melt(0.04f))
            for (int i = 0; i < count; i++)
            {
                float x = -width / 2 + (i + 0.5f) * width / count;
                model.Can(x, 0, 0.02f + 0.05f * (i % 2), 0.18f, height, 0.05f, Material.Clay(i % 2 == 0 ? "#d23f4e" : "#b83243"));
            }
        foreach (int side in Sides)
        {
            model.Rod(
                side * (width / 2 - 0.3f),
                0.02f,
                0.18f,
                side * (width / 2 - 0.35f),
                height - 0.2f,
                0.14f,
                0.20f,
                Material.Clay("#dd4d5b"),
                0.26f
            );
            model.Ring(side * (width / 2 - 0.32f), height * 0.42f, 0.17f, 0.22f, 0.045f, Brass);
        }
        for (int i = 0; i < 5; i++)
        {
            float x = -width / 2 + (i + 0.5f) * width / 5;
            // Twice width / 9.2 is slightly more than the pitch of width / 5, so neighbouring
            // swags overlap; the brass under them, at width / 12, leaves gaps.
            model.Ball(x, height - 0.08f, 0.16f, width / 9.2f, 0.34f, 0.12f, Material.Clay("#e05865"));
            model.Ball(x, height - 0.34f, 0.22f, width / 12f, 0.06f, 0.05f, Brass);
        }
        model.Box(0, height - 0.05f, 0.12f, width, 0.16f, 0.34f, 0.05f, Brass);
    }

    public static void ScreenWall(Model model, float width, float height)
    {
        model.Box(0, 0, 0, width, height, 0.16f, 0.03f, Material.Clay("#9c3048"));
        model.Box(0, height - 0.03f, 0, width + 0.05f, 0.09f, 0.24f, 0.035f, Brass);
        model.Box(0, 0, 0, width + 0.03f, 0.10f, 0.22f, 0.03f, Brass);
        // At least one panel is kept, which also guards the divisions by count below. Width 3
        // gives 3 panels at a pitch of 1.
        int count = Math.Max(1, (int)(width / 0.8f));
        for (int i = 0; i < count; i++)
        {
            float x = -width / 2 + (i + 0.5f) * width / count;
            model.Box(x, 0.20f, 0.06f, width / count - 0.16f, height - 0.36f, 0.06f, 0.02f, Brass);
            // Smaller than the brass by 0.05 on each edge and 0.015 further forward, so the brass
            // shows as an even frame. A change to one of the two boxes needs the same change in
            // the other.
            model.Box(x, 0.25f, 0.075f, width / count - 0.26f, height - 0.46f, 0.06f, 0.02f, Material.Clay("#c9485a"));
            model.Ball(x, height * 0.55f, 0.11f, 0.07f, Material.Light("#ffe3a0", 0.9f));
        }
    }

    /// <summary>A balcony on gilded pillars, with two chairs behind its front. Those who sit there are drawn between the two.</summary>
    public static void RoyalBox(Model model, float width, float depth)
    {
        const float top = 2.64f;
        float front = depth / 2 - 0.05f;
        model.Box(0, 0, -0.14f, width - 0.3f, BoxFloor, depth - 0.3f, 0.04f, Material.Clay("#8c2f42"));
        model.Box(0, 0.16f, 0.02f, width - 0.7f, BoxFloor - 0.36f, 0.05f, 0.02f, Brass);
        model.Box(0, 0.2f, 0.035f, width - 0.78f, BoxFloor - 0.44f, 0.05f, 0.02f, Material.Clay("#a83c50"));
        model.Box(0, BoxFloor - 0.1f, -0.04f, width, 0.12f, depth - 0.08f, 0.03f, Brass);
        foreach (int side in Sides)
            using (model.At(side * width * 0.2f, BoxFloor, -0.14f))
            {
                model.Box(0, 0.02f, 0.02f, 0.5f, 0.28f, 0.3f, 0.06f, Velvet);
                model.Box(0, 0.1f, -0.1f, 0.56f, 0.78f, 0.1f, 0.05f, Brass);
                model.Box(0, 0.2f, -0.07f, 0.44f, 0.6f, 0.1f, 0.05f, Velvet);
            }
        BoxFront(model, width, front);
        foreach (int side in Sides)
        {
            float x = side * (width / 2 - 0.09f);
            model.Rod(x, 0, front, x, top, front, 0.055f, Brass);
            model.Can(x, 0, front, 0.1f, 0.1f, 0.03f, Brass);
            model.Rod(x - side * 0.12f, BoxFloor + 0.5f, front, x - side * 0.15f, top, front, 0.07f, Velvet, 0.14f);
            model.Ring(x - side * 0.13f, BoxFloor + 0.8f, front, 0.09f, 0.025f, Brass);
        }
        // Two swags to each unit of width: 2.5 gives 5, spaced 0.5 apart and 0.55 broad, so they
        // overlap. Dividing by 2f below matters for odd counts; a whole-number 5 / 2 would shift
        // the row by half a swag.
        int swags = (int)MathF.Round(width * 2);
        for (int i = 0; i < swags; i++)
            model.Ball((i + 0.5f - swags / 2f) * width / swags, top, front, width / swags * 0.55f, 0.15f, 0.08f, Velvet);
        model.Box(0, top + 0.04f, front - 0.06f, width + 0.04f, 0.1f, 0.2f, 0.04f, Brass);
        // Narrow boxes end here without the crown, so anything that every box needs has to be
        // added before this return.
        if (width < 2.5f)
            return;
        model.Can(0, top + 0.13f, front - 0.04f, 0.13f, 0.12f, 0.03f, Brass, 0.18f);
        for (int i = -1; i <= 1; i++)
            model.Ball(i * 0.13f, top + 0.29f, front - 0.04f, 0.045f, Brass);
    }

    /// <summary>In cells: the floor of a box.</summary>
    private const float BoxFloor = 0.95f;

    /// <summary>
    /// Takes z from RoyalBox, so the parapet stands in line with the pillars. One ornament goes to
    /// each half unit of width, rounded: width 2.6 gives 5 at a pitch of 0.52.
    /// </summary>
    private static void BoxFront(Model model, float width, float z)
    {
        model.Box(0, BoxFloor, z, width, 0.46f, 0.1f, 0.04f, Material.Clay("#ffe9cf"));
        model.Box(0, BoxFloor + 0.42f, z, width + 0.05f, 0.08f, 0.18f, 0.035f, Brass);
        model.Box(0, BoxFloor - 0.02f, z, width + 0.03f, 0.07f, 0.16f, 0.025f, Brass);
        int count = (int)MathF.Round(width / 0.5f);
        for (int i = 0; i < count; i++)
        {
            float x = (i + 0.5f - count / 2f) * width / count;
            model.Ball(x, BoxFloor + 0.3f, z + 0.05f, width / count * 0.4f, 0.11f, 0.04f, Brass);
            // Narrower, a little higher and 0.02 further forward than the brass behind it, so the
            // brass shows mainly as a rim along the lower edge.
            model.Ball(x, BoxFloor + 0.33f, z + 0.07f, width / count * 0.3f, 0.07f, 0.04f, Velvet);
        }
    }

    /// <summary>The boards that the orchestra sits on, with a gilded edge.</summary>
    public static void OrchestraFloor(Model model, float width, float depth)
    {
        model.Box(0, 0.002f, 0, width, 0.05f, depth, 0.02f, Brass);
        model.Box(0, 0.012f, 0, width - 0.14f, 0.05f, depth - 0.14f, 0.015f, Material.Glaze("#a8683f", Pattern.Wood, "#8f5230", 0.9f));
    }

    /// <summary>A cello on its spike, and the notes before it.</summary>
    public static void Cello(Model model)
    {
        Material varnish = Material.Glaze("#c9652f");
        // The origin is lifted by 0.1 and the spike reaches 0.1 below it, so the tip meets the
        // ground while the whole cello leans. The music stand is built after this scope and stays
        // upright.
        using (model.At(0.06f, 0.1f, -0.08f, 0, -10, -8))
        {
            model.Rod(0, -0.1f, 0, 0, 0.1f, 0, 0.015f, Steel);
            using (model.Melt(0.03f))
            {
                model.Ball(0, 0.22f, 0, 0.2f, 0.2f, 0.08f, varnish);
                model.Ball(0, 0.5f, 0, 0.15f, 0.15f, 0.07f, varnish);
            }
            model.Rod(0, 0.5f, 0.06f, 0, 1.02f, 0.02f, 0.026f, Walnut);
            model.Ball(0, 1.07f, 0.02f, 0.045f, Walnut);
            model.Rod(0, 0.12f, 0.09f, 0, 0.5f, 0.09f, 0.014f, Cream);
        }
        model.Can(0, 0, 0.26f, 0.1f, 0.03f, 0.01f, Brass);
        model.Rod(0, 0.02f, 0.26f, 0, 0.56f, 0.26f, 0.018f, Brass);
        // The white sheet lies on the -z side of the brass plate, toward the cello. Box returns
        // the model, which lets the second call follow in the same scope.
        using (model.At(0, 0.54f, 0.26f, 0, -28))
            model.Box(0, 0, 0, 0.34f, 0.2f, 0.03f, 0.01f, Brass).Box(0, 0.02f, -0.02f, 0.28f, 0.16f, 0.02f, 0.005f, White);
    }

    public static void KettleDrums(Model model)
    {
        foreach (int side in Sides)
        {
            model.Can(side * 0.3f, 0, 0, 0.1f, 0.2f, 0.03f, Brass, 0.16f);
            model.Ball(side * 0.3f, 0.42f, 0, 0.28f, 0.26f, 0.28f, Copper);
            model.Can(side * 0.3f, 0.42f, 0, 0.29f, 0.13f, 0.03f, Copper);
            model.Can(side * 0.3f, 0.54f, 0, 0.27f, 0.03f, 0.01f, White);
            model.Ring(side * 0.3f, 0.55f, 0, 0.28f, 0.025f, Brass);
        }
    }

    /// <summary>
    /// A low step 0.16 high: the brass slab covers the whole top, and the velvet shows at the sides
    /// below it.
    /// </summary>
    public static void ConductorsDesk(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width, 0.14f, depth, 0.04f, Velvet);
        model.Box(0, 0.1f, 0, width + 0.03f, 0.06f, depth + 0.03f, 0.025f, Brass);
    }

    public static void TicketMachine(Model model, float width, float depth)
    {
        model.Box(0, 0, 0, width - 0.06f, 1.02f, depth - 0.06f, 0.06f, Material.Glaze("#8c2f42"));
        model.Box(0, 1.0f, 0, width, 0.10f, depth, 0.04f, Brass);
        model.Box(0, 0.60f, depth / 2 - 0.05f, width - 0.2f, 0.30f, 0.05f, 0.02f, Material.Light("#9fe6f0", 0.8f));
        model.Box(0, 0.36f, depth / 2 - 0.04f, width - 0.26f, 0.08f, 0.05f, 0.02f, Brass);
        // The ticket overlaps the lower edge of the brass slot and reaches 0.005 beyond depth / 2,
        // so it appears to hang out of the machine.
        model.Box(0.03f, 0.30f, depth / 2 - 0.01f, 0.14f, 0.09f, 0.03f, 0.005f, White);
    }

    public static void Harp(Model model)
    {
        model.Box(0, 0, 0, 0.62f, 0.10f, 0.40f, 0.04f, Gold);
        model.Rod(-0.24f, 0.1f, 0, -0.24f, 1.32f, 0, 0.05f, Gold, 0.04f);
        model.Rod(0.24f, 0.12f, 0, 0.16f, 0.95f, 0, 0.10f, Material.Glaze("#c98450"), 0.05f);
        model.Rod(-0.24f, 1.32f, 0, -0.06f, 1.10f, 0, 0.05f, Gold);
        model.Rod(-0.06f, 1.10f, 0, 0.17f, 1.0f, 0, 0.05f, Gold);
        model.Ball(-0.25f, 1.36f, 0, 0.08f, Gold);
        for (int i = 0; i < 7; i++)
        {
            // Runs from 0 to 1 over the seven strings; 6f keeps the fraction that whole-number
            // division would drop. The first string spans y 0.2 to 1.20, the last 0.5 to 1.03,
            // following the neck and the slanted body, so moving those rods means refitting these
            // numbers.
            float k = i / 6f;
            model.Rod(-0.17f + k * 0.29f, 1.20f - k * 0.17f, 0, -0.14f + k * 0.34f, 0.2f + k * 0.3f, 0, 0.009f, White);
        }
    }

    public static void PianoStool(Model model)
    {
        model.Can(0, 0, 0, 0.07f, 0.24f, 0.02f, Gold, 0.16f);
        model.Can(0, 0.23f, 0, 0.21f, 0.09f, 0.04f, Velvet);
    }
}
