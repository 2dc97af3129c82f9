/*
 * Builds standing lamps from stacked cans, rods and rings, centred on the origin with their foot
 * at y 0. Each piece starts slightly below the top of the one under it, so moving one means moving
 * those above. StreetLamp holds no shapes of its own and changes whenever Lantern does.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Lamps for rooms and avenues.</summary>
public static class Lamps
{
    public static void FloorLamp(Model model)
    {
        model.Can(0, 0, 0, 0.17f, 0.05f, 0.02f, Gold);
        model.Rod(0, 0.03f, 0, 0, 1.15f, 0, 0.025f, Gold);
        model.Can(0, 1.02f, 0, 0.26f, 0.32f, 0.03f, Material.Light("#ffdf9a", 0.75f), 0.16f);
        // The two rings trim the shade's rims, so their radii follow its taper from 0.26 to 0.16.
        model.Ring(0, 1.03f, 0, 0.255f, 0.018f, Gold);
        model.Ring(0, 1.34f, 0, 0.155f, 0.015f, Gold);
    }

    public static void Lantern(Model model)
    {
        model.Can(0, 0, 0, 0.12f, 0.08f, 0.03f, Navy, 0.08f);
        model.Rod(0, 0.05f, 0, 0, 0.95f, 0, 0.035f, Navy, 0.028f);
        model.Can(0, 0.95f, 0, 0.09f, 0.05f, 0.02f, Navy, 0.12f);
        model.Can(0, 0.99f, 0, 0.10f, 0.20f, 0.04f, Material.Light("#ffe7a8", 0.9f), 0.12f);
        model.Can(0, 1.18f, 0, 0.16f, 0.10f, 0.02f, Navy, 0.04f);
        model.Ball(0, 1.30f, 0, 0.03f, Gold);
    }

    public static void StreetLamp(Model model)
    {
        // The scale applies to all that Lantern adds inside the block: its top at 1.33 rises to
        // about 1.49.
        using (model.At(0, 0, 0, 0, 0, 0, 1.12f))
            Lantern(model);
    }
}
