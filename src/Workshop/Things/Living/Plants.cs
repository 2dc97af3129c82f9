/*
 * Builds potted plants and the loose parts they share, all from shapes added to the given model.
 * Flower and Fronds take a position, so other plants can place them: Planter and FlowerColumn call
 * Flower, while PalmPot calls Fronds, as does the round sofa in Seats. The remaining methods stand
 * on the origin with their base at y 0. Crowns are several balls inside a Melt block, which blends
 * them into one mass; leaves and fruit are added after it so that they keep their own outline.
 */
using static Marivos.Workshop.Palette;

namespace Marivos.Workshop;

/// <summary>Flowers, palms and trees in tubs.</summary>
public static class Plants
{
    /// <summary>
    /// y is where the blossom meets the greenery. The stem starts 0.05 below it whatever the size,
    /// so it is rooted in the leaf ball underneath, while the petals and centre above y scale with
    /// size.
    /// </summary>
    public static void Flower(Model model, float x, float y, float z, string hex, float size = 1)
    {
        model.Rod(x, y - 0.05f, z, x, y + 0.06f * size, z, 0.01f, Leaf);
        for (int i = 0; i < 5; i++)
        {
            float angle = i * MathF.Tau / 5;
            model.Ball(
                x + MathF.Cos(angle) * 0.035f * size,
                y + 0.07f * size,
                z + MathF.Sin(angle) * 0.035f * size,
                0.028f * size,
                Material.Clay(hex)
            );
        }
        model.Ball(x, y + 0.085f * size, z, 0.022f * size, Material.Clay("#ffd35c"));
    }

    public static void Ficus(Model model, string pot = "#fff1d8")
    {
        model.Can(0, 0, 0, 0.19f, 0.34f, 0.04f, Material.Clay(pot), 0.26f);
        model.Ring(0, 0.33f, 0, 0.245f, 0.035f, Material.Clay(pot));
        model.Can(0, 0.30f, 0, 0.22f, 0.03f, 0.01f, Soil);
        model.Rod(0, 0.3f, 0, 0.02f, 0.72f, 0, 0.045f, Material.Clay("#8d5c3a"), 0.03f);
        using (model.Melt(0.07f))
        {
            model.Ball(0, 0.92f, 0, 0.28f, 0.25f, 0.28f, Leaf);
            model.Ball(-0.16f, 0.78f, 0.10f, 0.20f, Leaf);
            model.Ball(0.18f, 0.80f, -0.03f, 0.21f, Leaf);
            model.Ball(0.03f, 0.80f, 0.20f, 0.17f, Leaf);
            model.Ball(0.05f, 1.08f, -0.02f, 0.19f, Leaf);
        }
        for (int i = 0; i < 14; i++)
        {
            // A turn of 2.4 radians, about 137.5 degrees, keeps successive leaves from lining up
            // in columns.
            float angle = i * 2.4f;
            float height = 0.72f + i * 0.034f;
            // The radius is widest, 0.32, at height 0.9 and shrinks both ways, to 0.23 at the
            // lowest leaf and 0.19 at the highest, so the leaves follow the round crown.
            float radius = 0.32f - MathF.Abs(height - 0.9f) * 0.5f;
            // At takes degrees, hence the factor 57.3; the yaw changes with the angle so that each
            // leaf turns with its place round the trunk.
            using (model.At(MathF.Cos(angle) * radius, height, MathF.Sin(angle) * radius, -angle * 57.3f, 0, 25))
                model.Ball(0, 0, 0, 0.11f, 0.03f, 0.07f, i % 2 == 0 ? Material.Clay("#79c25c") : LeafDark);
        }
    }

    public static void PalmPot(Model model, string pot = "#d9774f")
    {
        model.Can(0, 0, 0, 0.18f, 0.32f, 0.05f, Material.Clay(pot), 0.25f);
        model.Ring(0, 0.31f, 0, 0.235f, 0.035f, Material.Clay(pot));
        model.Can(0, 0.29f, 0, 0.21f, 0.03f, 0.01f, Soil);
        // Segments are 0.12 tall but 0.1 apart, so they overlap, and each widens upwards to give a
        // ringed trunk. The last ends at 0.3 + 0.4 + 0.12 = 0.82, the height handed to Fronds.
        for (int i = 0; i < 5; i++)
            model.Can(0, 0.3f + i * 0.1f, 0, 0.055f, 0.12f, 0.02f, Material.Clay("#a8744a"), 0.07f);
        Fronds(model, 0, 0.82f, 0, 9, 0.62f, 0.10f);
    }

    /// <summary>
    /// Spreads count long, flat balls evenly round a point, tilted by 22 and 48 degrees in turn so
    /// that they form two tiers. A count of zero adds nothing; length is a divisor and must not be
    /// zero.
    /// </summary>
    public static void Fronds(Model model, float x, float y, float z, int count, float length, float wide)
    {
        for (int i = 0; i < count; i++)
        {
            float a = i * 360f / count + 10;
            float lift = i % 2 == 0 ? 22 : 48;
            // The order of the two frames matters: the first turns and tilts, and the second then
            // shifts along the tilted frond, so its inner end stays near the crown.
            using (model.At(x, y, z, a, 0, lift))
            using (model.At(length * 0.5f, length * 0.18f, 0))
                model.Ball(
                    0,
                    0,
                    0,
                    length * 0.55f,
                    0.022f + wide * 0.1f,
                    wide,
                    i % 3 == 0 ? LeafDark
                        : i % 3 == 1 ? Leaf
                        : Material.Clay("#79c25c"),
                    0.9f / length * 0.62f
                );
        }
    }

    public static void Planter(Model model, float length = 1.9f)
    {
        model.Box(0, 0, 0, length, 0.34f, 0.40f, 0.05f, Material.Clay("#fff1d8"));
        model.Box(0, 0.26f, 0, length + 0.05f, 0.08f, 0.45f, 0.035f, Oak);
        model.Box(0, 0.30f, 0, length - 0.08f, 0.05f, 0.32f, 0.02f, Soil);
        string[] colours = ["#ff6f91", "#ffd35c", "#ff8b5e", "#fff3e0", "#c58be8"];
        // The default length of 1.9 gives 11 bushes spaced 1.66 / 10 = 0.166 apart. The spacing
        // divides by count - 1, so the length must allow at least two bushes.
        int count = (int)(length / 0.17f);
        for (int i = 0; i < count; i++)
        {
            float x = -length / 2 + 0.12f + i * (length - 0.24f) / (count - 1);
            float z = (i % 3 - 1) * 0.09f;
            model.Ball(x, 0.40f, z, 0.12f, 0.10f, 0.12f, i % 2 == 0 ? Leaf : LeafDark);
            // With 11 bushes, flowers fall on 0, 1, 2, 4, 6, 8 and 10; the extra test for i % 5 ==
            // 1 brings in bush 1 and breaks the even rhythm.
            if (i % 2 == 0 || i % 5 == 1)
                Flower(model, x, 0.46f + 0.03f * (i % 2), z + 0.04f, colours[i % 5], 1.4f);
        }
    }

    public static void OrangeTree(Model model)
    {
        model.Box(0, 0, 0, 0.42f, 0.32f, 0.42f, 0.05f, Cream);
        model.Box(0, 0.26f, 0, 0.46f, 0.08f, 0.46f, 0.03f, Teal);
        model.Can(0, 0.3f, 0, 0.045f, 0.40f, 0.02f, Material.Clay("#8d5c3a"));
        using (model.Melt(0.05f))
        {
            model.Ball(0, 0.98f, 0, 0.33f, 0.32f, 0.33f, Leaf);
            model.Ball(0.14f, 0.86f, 0.12f, 0.2f, Leaf);
            model.Ball(-0.16f, 0.90f, 0.1f, 0.2f, Leaf);
        }
        for (int i = 0; i < 11; i++)
        {
            float angle = i * 2.4f;
            float y = 0.76f + i * 0.045f;
            // Keeps the fruit centres near the surface of the main crown ball: at y 0.76 the
            // radius is 0.23 where the ball's own is about 0.24, so roughly half of an orange
            // stands out.
            float radius = 0.33f - MathF.Abs(y - 0.98f) * 0.45f;
            model.Ball(MathF.Cos(angle) * radius, y, MathF.Sin(angle) * radius, 0.062f, Material.Glaze("#ff8a2b"));
        }
    }

    /// <summary>A round-cut tree in a tub: its crown looks over a back wall.</summary>
    public static void Topiary(Model model)
    {
        model.Can(0, 0, 0, 0.22f, 0.40f, 0.05f, Material.Clay("#3fb0ac"), 0.29f);
        model.Ring(0, 0.39f, 0, 0.275f, 0.035f, Cream);
        model.Can(0, 0.4f, 0, 0.05f, 0.55f, 0.02f, Material.Clay("#8d5c3a"));
        using (model.Melt(0.12f))
        {
            // The greens go from dark on the lowest balls to light on the highest, so keep that
            // order when moving one.
            model.Ball(0, 1.20f, 0, 0.34f, 0.32f, 0.34f, Material.Clay("#62b04e"));
            model.Ball(-0.16f, 1.36f, 0.06f, 0.24f, Material.Clay("#7ac45e"));
            model.Ball(0.19f, 1.30f, -0.06f, 0.23f, Material.Clay("#6cba55"));
            model.Ball(0.05f, 1.12f, 0.24f, 0.22f, Material.Clay("#62b04e"));
            model.Ball(0.20f, 1.10f, 0.12f, 0.20f, Material.Clay("#57a447"));
            model.Ball(0.03f, 1.47f, -0.02f, 0.18f, Material.Clay("#86cc68"));
        }
    }

    public static void FlowerColumn(Model model)
    {
        model.Can(0, 0, 0, 0.15f, 0.52f, 0.04f, Marble, 0.12f);
        model.Can(0, 0.5f, 0, 0.10f, 0.20f, 0.04f, Gold, 0.15f);
        for (int i = 0; i < 7; i++)
        {
            model.Ball(MathF.Cos(i * 0.9f) * 0.13f, 0.80f, MathF.Sin(i * 0.9f) * 0.13f, 0.10f, Leaf);
            // Seven turns of 0.9 radians make 6.3, almost a full circle, so the flowers close into
            // a ring. Bright must hold at least seven colours for this index.
            Flower(model, MathF.Cos(i * 0.9f) * 0.14f, 0.90f, MathF.Sin(i * 0.9f) * 0.14f, Bright[i % 7], 1.7f);
        }
    }
}
