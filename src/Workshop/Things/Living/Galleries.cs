/*
 * Builds gallery parts from boxes, rods and cylinders added to the model the caller passes in.
 * Front, Side, Stair and Steps are centred on x and z and stand on y 0, so half the width or depth
 * gives an edge. Front and Side end by calling Rail at their full height, which sets the
 * balustrade on top of the block. Stair climbs to 0.64 of the height and Steps covers the
 * remaining 0.36, so both must keep that share and get the same height to meet.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Rooms on two floors: the front under the gallery and the stairs up to it.</summary>
public static class Galleries
{
    /// <summary>The front under a gallery: panels between gilded pilasters, a rail along its edge.</summary>
    public static void Front(Model model, float width, float depth, float height, Tones tones, bool salon)
    {
        model.Box(0, 0, 0, width, height - 0.03f, depth, 0.03f, Material.Clay(tones.Panel));
        model.Box(0, height - 0.10f, 0, width + 0.05f, 0.10f, depth + 0.05f, 0.035f, Cream);
        // The coloured floor ends at height + 0.01, just above the cream slab that ends at height,
        // so the slab shows as a border round it.
        model.Box(
            0,
            height - 0.04f,
            0,
            width - 0.08f,
            0.05f,
            depth - 0.08f,
            0.015f,
            Material.Clay(salon ? "#8d6ab8" : Shade(tones.Accent, 0.95f))
        );
        model.Box(0, 0, depth / 2, width, 0.12f, 0.06f, 0.02f, Cream);
        // Bays are about 1.25 wide and at least two: a width of 4 gives 3.2, rounded to 3, and a
        // step of 1.33. Insets are taken off step, up to 0.56 for the lit pane, so a salon bay
        // must stay wider than that.
        int count = Math.Max(2, (int)MathF.Round(width / 1.25f));
        float step = width / count;
        for (int i = 0; i < count; i++)
        {
            float x = -width / 2 + step * (i + 0.5f);
            model.Box(x, 0.18f, depth / 2, step - 0.22f, height - 0.40f, 0.05f, 0.03f, Material.Clay(Shade(tones.Panel, 1.12f)));
            if (salon)
            {
                model.Box(x, 0.42f, depth / 2 + 0.02f, step - 0.46f, height - 0.84f, 0.06f, 0.03f, Gold);
                model.Box(x, 0.47f, depth / 2 + 0.035f, step - 0.56f, height - 0.94f, 0.06f, 0.02f, Material.Light("#ffe9c4", 0.6f));
                for (int k = 0; k < 3; k++)
                    model.Ball(
                        x + (k - 1) * 0.13f,
                        0.62f + 0.16f * (k % 2),
                        depth / 2 + 0.08f,
                        0.05f,
                        Material.Light(new[] { "#ff5f7a", "#5fd6f0", "#8fe36b" }[(i + k) % 3], 0.7f)
                    );
            }
            else
                using (model.At(x, height * 0.56f, depth / 2 + 0.02f, 0, 90))
                {
                    // Rings and cans lie flat by default, so the 90 degree tilt turns their round
                    // face to the front.
                    model.Ring(0, 0.02f, 0, 0.27f, 0.045f, Gold);
                    model.Can(0, -0.02f, 0, 0.26f, 0.05f, 0.01f, Material.Light("#ffe3a6", 0.7f));
                }
        }
        // One more pilaster than bays, so each bay is framed on both sides; the 0.06 inset keeps
        // the outer two within the width.
        for (int i = 0; i <= count; i++)
        {
            float x = -width / 2 + 0.06f + i * (width - 0.12f) / count;
            model.Box(x, 0.05f, depth / 2 + 0.02f, 0.11f, height - 0.14f, 0.08f, 0.03f, Gold);
        }
        Rail(model, width, height, depth / 2 - 0.06f);
    }

    /// <summary>
    /// Posts are 0.46 tall to reach the handrail's centre. A width of 4 gives 11 gaps and 12 posts,
    /// 3.9 / 11 = 0.35 apart; the width must be at least 0.34 for count to be a usable divisor.
    /// </summary>
    public static void Rail(Model model, float width, float y, float z)
    {
        model.Rod(-width / 2 + 0.05f, y + 0.46f, z, width / 2 - 0.05f, y + 0.46f, z, 0.04f, Walnut);
        int count = (int)(width / 0.34f);
        for (int i = 0; i <= count; i++)
            model.Can(-width / 2 + 0.05f + i * (width - 0.1f) / count, y, z, 0.022f, 0.46f, 0.01f, Gold);
    }

    /// <summary>The lower flight, rising to the right along the wall; ends on a landing.</summary>
    public static void Stair(Model model, float width, float depth, float height, Tones tones)
    {
        float land = 1.45f;
        float run = width - land;
        float top = height * 0.64f;
        int count = 7;
        for (int i = 0; i < count; i++)
        {
            float x = -width / 2 + (i + 0.5f) * run / count;
            float y = top * (i + 1) / count;
            // Each step is a solid block down to the floor, and the extra 0.01 of width overlaps
            // its neighbour so no slit opens.
            model.Box(x, 0, 0, run / count + 0.01f, y, depth, 0.025f, Cream);
            model.Box(x + 0.01f, y - 0.02f, 0, run / count + 0.02f, 0.045f, depth * 0.66f, 0.015f, Material.Clay(tones.Accent));
        }
        model.Box(width / 2 - land / 2, 0, 0, land, top, depth, 0.03f, Cream);
        model.Box(width / 2 - land / 2, top - 0.02f, 0, land - 0.1f, 0.045f, depth - 0.3f, 0.015f, Material.Clay(tones.Accent));
        float z = depth / 2 - 0.05f;
        model.Rod(-width / 2 + 0.05f, 0.55f, z, -width / 2 + run, top + 0.46f, z, 0.04f, Walnut);
        model.Rod(-width / 2 + run, top + 0.46f, z, width / 2 - 0.05f, top + 0.46f, z, 0.04f, Walnut);
        for (int i = 0; i < count; i++)
        {
            float x = -width / 2 + (i + 0.5f) * run / count;
            float y = top * (i + 1) / count;
            model.Can(x, y, z, 0.022f, 0.44f, 0.01f, Gold);
        }
        // Four posts at 0.4 spacing span 0.15 to 1.35 of the 1.45 landing, so a change to land
        // needs a new count or spacing here.
        for (int i = 0; i < 4; i++)
            model.Can(width / 2 - land + 0.15f + i * 0.4f, top, z, 0.022f, 0.46f, 0.01f, Gold);
        model.Box(-width / 2 + 0.05f, 0, z, 0.17f, 0.66f, 0.17f, 0.03f, Walnut);
        model.Ball(-width / 2 + 0.05f, 0.76f, z, 0.12f, Material.Light("#ffe7a8", 0.95f));
    }

    /// <summary>
    /// Climbs towards the back, starting from the level where Stair ends: at height 2.5 that is
    /// 1.6, and the three steps reach 1.9, 2.2 and 2.5.
    /// </summary>
    public static void Steps(Model model, float width, float depth, float height, Tones tones)
    {
        int count = 3;
        for (int i = 0; i < count; i++)
        {
            float z = depth / 2 - (i + 0.5f) * depth / count;
            float y = height * 0.64f + height * 0.36f * (i + 1) / count;
            model.Box(0, 0, z, width, y, depth / count + 0.01f, 0.02f, Cream);
            model.Box(0, y - 0.02f, z, width * 0.66f, 0.04f, depth / count + 0.02f, 0.012f, Material.Clay(tones.Accent));
        }
    }

    public static void Side(Model model, float width, float depth, float height, Tones tones)
    {
        model.Box(0, 0, 0, width, height - 0.02f, depth, 0.03f, Material.Clay(tones.Panel));
        model.Box(0, height - 0.08f, 0, width + 0.04f, 0.10f, depth + 0.04f, 0.03f, Cream);
        Rail(model, width, height, 0);
    }
}
