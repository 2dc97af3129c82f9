/*
 * Shapes the headdresses that Hats calls for, from a flower or a bow to veils, a headset and cat
 * ears. Each method fills the hat lump it is given, and where there is one the trimming lump, and
 * Hats adds them to Front afterwards; CatCrown also adds a third lump of its own. Most of the
 * cloth coverings follow one pattern: an egg a little larger than the head, then cuts for the face
 * and often the neck. The order of shapes matters, since parts added after a cut are meant to
 * escape it.
 */
using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

public sealed partial class HeadModel
{
    private static void Flower(Lump hat, Lump trimming)
    {
        for (int i = 0; i < 6; i++)
        {
            // Six petals stand 60 degrees apart. Depth falls as x grows, so the flower lies
            // slantwise against the side of the brow: the first petal is at x 0.187 and z 0.095,
            // the fourth at x 0.113 and z 0.155.
            float angle = i * 1.0472f;
            hat.Egg(
                Xyz(0.150f + 0.046f * MathF.Cos(angle) * 0.8f, 0.135f + 0.046f * MathF.Sin(angle), 0.125f - 0.03f * MathF.Cos(angle)),
                Xyz(0.032f, 0.032f, 0.018f),
                0.004f
            );
        }
        trimming.Ball(Xyz(0.160f, 0.135f, 0.145f), 0.026f);
    }

    private void Headscarf(Lump hat)
    {
        hat.Egg(Xyz(0, 0.050f, -0.014f), Xyz(0.223f, 0.196f, 0.220f));
        hat.Egg(Xyz(0, -0.125f, 0.17f), Xyz(0.19f, 0.20f, 0.20f), 0.02f, Weld.Cut);
        hat.Box(Xyz(0, -0.34f, 0), Xyz(0.5f, 0.30f, 0.5f), 0.01f, 0.02f, Weld.Cut);
        hat.Cone(Xyz(0.02f, 0.185f, 0.13f), Xyz(0.085f, 0.255f, 0.13f), 0.022f, 0.034f, 0.01f);
        hat.Cone(Xyz(0.02f, 0.185f, 0.13f), Xyz(-0.05f, 0.250f, 0.14f), 0.022f, 0.032f, 0.01f);
        // Read once here, because the painter runs for each spot and the properties convert the
        // colour at each read.
        Vector3 ink = HatInk;
        Vector3 trim = HatTrim;
        hat.Paint = spot =>
        {
            float u = MathF.Atan2(spot.X, spot.Z + 0.02f) * 4.2f;
            float v = spot.Y * 19;
            // Floor, not a bare cast, keeps dv between -0.5 and 0.5 below zero height too, where a
            // cast would round towards zero. Odd rows are shifted by half a cell. A height of 0.08
            // gives v 1.52, row 1 and dv 0.02, so a dot can show; at 0.1 dv is 0.4, its square
            // 0.16 exceeds 0.055, and the spot keeps the ink.
            int row = (int)MathF.Floor(v);
            u += row * 0.5f;
            float du = u - MathF.Floor(u) - 0.5f;
            float dv = v - row - 0.5f;
            return du * du + dv * dv < 0.055f ? trim : ink;
        };
    }

    private void Headband(Lump hat)
    {
        hat.Ring(Xyz(0, 0.088f, -0.012f), 0.200f, 0.025f, turn: Xyz(-12, 0, 0));
        if (_look.Hair == Hair.Afro)
        {
            // The afro takes a smaller, flatter ring instead of the usual one. Without the
            // clearing the lump would hold both.
            hat.Blobs.Clear();
            hat.Ring(Xyz(0, 0.075f, 0.0f), 0.188f, 0.028f, turn: Xyz(-4, 0, 0));
        }
    }

    private static void Visor(Lump hat, Lump trimming)
    {
        // The radius of 0.222 is more than the 0.213 of a plain Cap, so the band shows outside the
        // hair.
        hat.Disc(Xyz(0, 0.090f, -0.012f), 0.222f, 0.030f, 0.01f, turn: Xyz(-6, 0, 0));
        trimming.Egg(Xyz(0, 0.082f, 0.205f), Xyz(0.150f, 0.015f, 0.120f), turn: Xyz(16, 0, 0));
    }

    private static void Bow(Lump hat)
    {
        foreach (int side in Sides)
            hat.Cone(Xyz(0.06f, 0.205f, 0.05f), Xyz(0.06f + side * 0.085f, 0.235f, 0.05f), 0.018f, 0.045f, 0.01f);
        hat.Ball(Xyz(0.06f, 0.205f, 0.06f), 0.026f);
    }

    private static void Headcloth(Lump hat, Lump trimming)
    {
        hat.Egg(Xyz(0, 0.030f, -0.014f), Xyz(0.226f, 0.205f, 0.220f));
        foreach (int side in Sides)
            hat.Cone(Xyz(side * 0.180f, 0.02f, -0.03f), Xyz(side * 0.188f, -0.200f, 0.000f), 0.060f, 0.044f, 0.05f);
        hat.Cone(Xyz(0, 0, -0.13f), Xyz(0, -0.22f, -0.11f), 0.11f, 0.10f, 0.10f);
        // Cut after the side drapes and the back fall, so that the opening clears them from the
        // face as well.
        hat.Egg(Xyz(0, -0.12f, 0.19f), Xyz(0.168f, 0.215f, 0.20f), 0.02f, Weld.Cut);
        // A whole number of folds, 18, lets the wave close at the back where Atan2 jumps.
        hat.Bump = spot => 0.0020f * MathF.Sin(MathF.Atan2(spot.X, spot.Z + 0.02f) * 18);
        trimming
            .Ring(Xyz(0, 0.126f, -0.022f), 0.212f, 0.017f, turn: Xyz(-10, 0, 0))
            .Ring(Xyz(0, 0.094f, -0.022f), 0.226f, 0.017f, turn: Xyz(-10, 0, 0));
    }

    private static void Veil(Lump hat)
    {
        hat.Egg(Xyz(0, 0.02f, -0.014f), Xyz(0.224f, 0.212f, 0.218f));
        hat.Cone(Xyz(0, -0.08f, -0.02f), Xyz(0, -0.17f, 0.01f), 0.19f, 0.165f, 0.05f);
        foreach (int side in Sides)
            hat.Egg(Xyz(side * 0.190f, -0.035f, -0.005f), Xyz(0.046f, 0.07f, 0.06f), 0.06f);
        hat.Egg(Xyz(0, -0.045f, 0.20f), Xyz(0.152f, 0.165f, 0.17f), 0.02f, Weld.Cut);
        // The fold under the chin comes after the face opening, whose lower edge it crosses; cut
        // later, it would lose part of its thickness.
        hat.Cone(Xyz(0.10f, -0.20f, 0.11f), Xyz(-0.14f, -0.165f, 0.09f), 0.035f, 0.045f, 0.04f);
        hat.Bump = spot => 0.0026f * MathF.Sin((spot.Y * 1.2f + spot.X * 0.6f) * 85);
    }

    private static void Turban(Lump hat, Lump trimming)
    {
        hat.Egg(Xyz(0, 0.125f, -0.015f), Xyz(0.242f, 0.158f, 0.232f));
        hat.Egg(Xyz(0, -0.09f, 0.16f), Xyz(0.19f, 0.17f, 0.2f), 0.02f, Weld.Cut);
        hat.Box(Xyz(0, -0.29f, 0), Xyz(0.5f, 0.30f, 0.5f), 0.01f, 0.03f, Weld.Cut);
        // The absolute x mirrors the folds, so they run down from the middle to both sides. The
        // veil's plain x makes them slant one way instead.
        hat.Bump = spot => 0.0055f * MathF.Sin((spot.Y * 1.0f + MathF.Abs(spot.X) * 0.75f) * 95);
        trimming.Egg(Xyz(0, 0.155f, 0.222f), Xyz(0.026f, 0.034f, 0.016f));
        trimming.Gloss = 0.8f;
    }

    private static void Headset(Lump hat, Lump trimming)
    {
        hat.Ring(Xyz(0, 0.01f, -0.01f), 0.232f, 0.018f, turn: Xyz(90, 0, 0));
        // The ring stands upright around the head, and this box, whose top is at -0.02, removes
        // its lower part to leave an arch. The ear cups reach down to about -0.09, so they must be
        // added after the cut.
        hat.Box(Xyz(0, -0.30f, 0), Xyz(0.5f, 0.28f, 0.5f), 0.01f, 0, Weld.Cut);
        foreach (int side in Sides)
        {
            hat.Disc(Xyz(side * 0.225f, -0.025f, -0.005f), 0.068f, 0.030f, 0.016f, turn: Xyz(0, 0, 90));
            trimming.Disc(Xyz(side * 0.250f, -0.025f, -0.005f), 0.044f, 0.012f, 0.008f, turn: Xyz(0, 0, 90));
        }
        trimming.Glow = 0.25f;
    }

    private static void Tiara(Lump hat, Lump trimming)
    {
        hat.Gloss = 0.8f;
        hat.Ring(Xyz(0, 0.128f, -0.005f), 0.190f, 0.011f, turn: Xyz(-14, 0, 0));
        for (int i = -2; i <= 2; i++)
        {
            float angle = i * 0.34f;
            // The five points fall away from the middle: 0.085 high at the centre, then 0.065,
            // then 0.045 at the ends. The stones use the same height, so they stay on the tips.
            float height = 0.085f - 0.020f * MathF.Abs(i);
            hat.Cone(
                Xyz(0.190f * MathF.Sin(angle), 0.170f, 0.185f * MathF.Cos(angle) - 0.005f),
                Xyz(0.196f * MathF.Sin(angle), 0.170f + height, 0.186f * MathF.Cos(angle)),
                0.016f,
                0.005f,
                0.008f
            );
            trimming.Ball(Xyz(0.196f * MathF.Sin(angle), 0.176f + height, 0.186f * MathF.Cos(angle)), 0.014f);
        }
        trimming.Gloss = 0.8f;
    }

    private static void SwimCap(Lump hat, Lump trimming)
    {
        hat.Gloss = 0.5f;
        hat.Egg(Xyz(0, 0.040f, -0.012f), Xyz(0.213f, 0.194f, 0.208f));
        hat.Egg(Xyz(0, -0.12f, 0.17f), Xyz(0.186f, 0.205f, 0.20f), 0.02f, Weld.Cut);
        hat.Box(Xyz(0, -0.39f, 0), Xyz(0.5f, 0.30f, 0.5f), 0.01f, 0.02f, Weld.Cut);
        // The knobs sit on the cap's surface because they repeat its radii and centre; change the
        // egg above and these numbers must follow. The test keeps the upper part only and skips
        // low spots at the front, where the face opening is.
        foreach (var normal in Scattered(40))
            if (normal.Y > 0.15f && !(normal.Z > 0.5f && normal.Y < 0.45f))
                trimming.Ball(Xyz(normal.X * 0.213f, normal.Y * 0.194f + 0.04f, normal.Z * 0.208f - 0.012f), 0.022f);
    }

    private static void Snorkel(Lump hat, Lump trimming)
    {
        hat.Box(Xyz(0, 0.118f, 0.175f), Xyz(0.118f, 0.052f, 0.030f), 0.026f, turn: Xyz(-30, 0, 0))
            .Ring(Xyz(0, 0.085f, -0.012f), 0.210f, 0.014f, turn: Xyz(-10, 0, 0));
        hat.Cone(Xyz(0.222f, -0.06f, 0.05f), Xyz(0.232f, 0.26f, -0.02f), 0.018f, 0.018f);
        trimming.Box(Xyz(0, 0.128f, 0.196f), Xyz(0.098f, 0.036f, 0.022f), 0.018f, turn: Xyz(-30, 0, 0));
        trimming.Gloss = 0.9f;
    }

    private static void RabbitEars(Lump hat, Lump trimming)
    {
        // Turned upright and cut at a height of 0.03, so that only the arch over the head remains.
        hat.Ring(Xyz(0, 0.05f, -0.01f), 0.218f, 0.013f, turn: Xyz(90, 0, 0))
            .Box(Xyz(0, -0.25f, 0), Xyz(0.5f, 0.28f, 0.5f), 0.01f, 0, Weld.Cut);
        foreach (int side in Sides)
        {
            hat.Egg(Xyz(side * 0.105f, 0.345f, -0.01f), Xyz(0.046f, 0.125f, 0.026f), 0.01f, turn: Xyz(0, 0, side * -12));
            // The inner ear is smaller but set forward: its front reaches 0.024 against 0.016 for
            // the outer one, so it shows.
            trimming.Egg(Xyz(side * 0.105f, 0.345f, 0.010f), Xyz(0.026f, 0.095f, 0.014f), turn: Xyz(0, 0, side * -12));
        }
    }

    private void CatCrown(Lump hat, Lump trimming)
    {
        foreach (int side in Sides)
        {
            hat.Cone(Xyz(side * 0.135f, 0.165f, 0.02f), Xyz(side * 0.185f, 0.300f, 0.02f), 0.070f, 0.012f);
            trimming.Cone(Xyz(side * 0.140f, 0.185f, 0.058f), Xyz(side * 0.178f, 0.275f, 0.036f), 0.038f, 0.008f);
        }
        // A third colour needs a third lump, so this one goes into Front here, ahead of the two
        // that Hats adds.
        Lump crown = Gold().Disc(Xyz(0, 0.240f, 0.02f), 0.066f, 0.022f, 0.008f);
        for (int i = 0; i < 6; i++)
        {
            (float x, float z) = MathF.SinCos(i * MathF.Tau / 6);
            // SinCos gives the sine first, so x is the sine and the first point stands at the
            // front. The points lean outwards, from 0.052 at the foot to 0.070 at the tip.
            crown.Cone(Xyz(x * 0.052f, 0.25f, 0.02f + z * 0.052f), Xyz(x * 0.070f, 0.315f, 0.02f + z * 0.070f), 0.018f, 0.009f);
        }
        Front.Add(crown);
    }
}
