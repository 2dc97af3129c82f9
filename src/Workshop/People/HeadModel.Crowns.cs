/*
 * Models the hats of a head, one method to a shape, by adding simple solids to the lumps the
 * caller passes in: hat for the main body and, where there is one, trimming for the band, peak or
 * other second part. Some methods also set Paint, Bump, Gloss or Tint on these, and pieces with a
 * colour of their own go into Front as further lumps. The static methods read nothing of the look
 * and leave the colours to whoever made the lumps. Y points up and positive Z to the front, where
 * the peaks sit.
 */
using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

public sealed partial class HeadModel
{
    private void SunHat(Lump hat, Lump trimming)
    {
        hat.Egg(Xyz(0, 0.120f, -0.02f), Xyz(0.232f, 0.180f, 0.226f));
        hat.Disc(Xyz(0, 0.105f, -0.015f), 0.385f, 0.014f, 0.013f, 0.05f, turn: Xyz(-8, 0, 4), curl: -0.35f);
        // Concentric ridges: the wave depends only on the distance from the upright axis and
        // repeats every 2π / 260, about 0.024.
        hat.Bump = spot => 0.0016f * MathF.Sin(MathF.Sqrt(spot.X * spot.X + spot.Z * spot.Z) * 260);
        Vector3 ink = HatInk;
        Vector3 brim = Mix(ink, HatTrim, 0.85f);
        // The brim's radius is 0.385, so the second colour covers roughly its outer 0.035.
        hat.Paint = spot => MathF.Sqrt(spot.X * spot.X + spot.Z * spot.Z) > 0.35f ? brim : ink;
        trimming.Ring(Xyz(0, 0.146f, -0.018f), 0.220f, 0.024f, turn: Xyz(-8, 0, 4));
        for (int i = 0; i < 5; i++)
        {
            // A fifth of a turn, 2π / 5, so that the five petals stand evenly around the yellow
            // heart added last.
            float angle = i * 1.2566f;
            trimming.Ball(Xyz(-0.14f + 0.036f * MathF.Cos(angle), 0.160f + 0.036f * MathF.Sin(angle), 0.185f), 0.027f);
        }
        Front.Add(new Lump(Rgb(0xFFD24D)).Ball(Xyz(-0.146f, 0.160f, 0.205f), 0.025f));
    }

    /// <summary>
    /// Serves the cowboy hat as well: the same crown with a wider brim, 0.345 against 0.300, and a
    /// stronger curl. The band's curl has to follow the brim's when either is changed.
    /// </summary>
    private void Fedora(Lump hat, Lump trimming)
    {
        bool cowboy = _look.Hat == Hat.Cowboy;
        hat.Cone(Xyz(0, 0.100f, -0.01f), Xyz(0, 0.215f, -0.01f), 0.222f, 0.130f);
        // Cuts the crease, narrow across and long from front to back.
        hat.Egg(Xyz(0, 0.375f, 0.02f), Xyz(0.045f, 0.06f, 0.15f), 0.05f, Weld.Cut);
        hat.Box(Xyz(0, -0.135f, 0), Xyz(0.5f, 0.23f, 0.5f), 0.01f, 0.01f, Weld.Cut);
        hat.Disc(Xyz(0, 0.10f, -0.01f), cowboy ? 0.345f : 0.300f, 0.014f, 0.013f, 0.03f, turn: Xyz(-6, 0, 0), curl: cowboy ? 1.15f : 0.25f);
        trimming.Disc(Xyz(0, 0.142f, -0.01f), 0.224f, 0.022f, 0.008f, turn: Xyz(-6, 0, 0), curl: cowboy ? 1.0f : 0.2f);
    }

    private void CaptainsCap(Lump hat, Lump trimming)
    {
        hat.Disc(Xyz(0, 0.212f, -0.015f), 0.262f, 0.036f, 0.030f, turn: Xyz(-10, 0, 0))
            .Egg(Xyz(0, 0.225f, -0.02f), Xyz(0.235f, 0.058f, 0.225f), 0.03f, turn: Xyz(-10, 0, 0));
        hat.Disc(Xyz(0, 0.155f, -0.01f), 0.212f, 0.035f, 0.01f, 0.05f);
        trimming.Disc(Xyz(0, 0.125f, -0.01f), 0.214f, 0.030f, 0.010f);
        trimming.Egg(Xyz(0, 0.078f, 0.165f), Xyz(0.165f, 0.020f, 0.105f), 0.012f, turn: Xyz(24, 0, 0));
        trimming.Gloss = 0.6f;
        var gold = new Lump(Rgb(0xFFC233)) { Gloss = 0.6f };
        gold.Ring(Xyz(0, 0.103f, -0.01f), 0.216f, 0.0085f);
        gold.Egg(Xyz(0, 0.178f, 0.218f), Xyz(0.036f, 0.036f, 0.016f));
        gold.Cone(Xyz(-0.07f, 0.165f, 0.205f), Xyz(0.07f, 0.165f, 0.205f), 0.011f, 0.011f, 0.01f);
        Front.Add(gold);
    }

    private void Toque(Lump hat, Lump trimming)
    {
        trimming.Disc(Xyz(0, 0.155f, -0.01f), 0.207f, 0.060f, 0.014f);
        // Replaces the trimming's tint with the hat's own ink, 7% darker, so that even on a white
        // hat, at 0.93 for each channel, the band stands out from the puffs.
        trimming.Tint = HatInk * 0.93f;
        for (int i = 0; i < 9; i++)
        {
            // Nine puffs, as 0.698 is about 2π / 9. Neighbouring centres lie 0.099 apart, about
            // one radius, so the puffs overlap into a closed ring; fewer would leave gaps.
            float angle = i * 0.698f;
            hat.Ball(Xyz(0.145f * MathF.Cos(angle), 0.305f, 0.145f * MathF.Sin(angle) - 0.01f), 0.098f, 0.014f);
        }
        hat.Ball(Xyz(0, 0.35f, -0.01f), 0.13f, 0.02f);
        hat.Cone(Xyz(0, 0.20f, -0.01f), Xyz(0, 0.26f, -0.01f), 0.185f, 0.20f, 0.03f);
    }

    private void SailorsCap(Lump hat, Lump trimming)
    {
        hat.Egg(Xyz(0, 0.16f, -0.01f), Xyz(0.19f, 0.10f, 0.19f));
        trimming.Disc(Xyz(0, 0.135f, -0.01f), 0.225f, 0.04f, 0.02f);
        trimming.Tint = HatInk;
    }

    private void PeakedCap(Lump hat, Lump trimming)
    {
        hat.Egg(Xyz(0, 0.055f, -0.012f), Xyz(0.224f, 0.188f, 0.222f));
        hat.Box(Xyz(0, -0.225f, 0), Xyz(0.5f, 0.30f, 0.5f), 0.01f, 0.01f, Weld.Cut);
        hat.Ball(Xyz(0, 0.243f, -0.012f), 0.017f);
        Vector3 ink = HatInk;
        Vector3 trim = HatTrim;
        hat.Paint = spot => spot.Z > 0.06f && MathF.Abs(spot.X) < 0.075f ? trim : ink;
        trimming.Egg(Xyz(0, 0.070f, 0.205f), Xyz(0.155f, 0.017f, 0.125f), turn: Xyz(14, 0, 0));
        trimming.Tint = HatInk * 0.85f;
    }

    private void Beanie(Lump hat, Lump trimming)
    {
        hat.Egg(Xyz(0, 0.065f, -0.012f), Xyz(0.226f, 0.205f, 0.222f));
        hat.Box(Xyz(0, -0.21f, 0), Xyz(0.5f, 0.30f, 0.5f), 0.01f, 0.01f, Weld.Cut);
        // The 26 ribs must stay a whole number: Atan2 jumps from π to -π at the back, and only
        // whole waves meet there without a step.
        hat.Bump = spot => 0.004f * MathF.Sin(MathF.Atan2(spot.X, spot.Z) * 26);
        trimming.Disc(Xyz(0, 0.108f, -0.012f), 0.236f, 0.036f, 0.025f);
        trimming.Tint = HatInk * 0.8f;
        // Copied after hat.Bump is set, so that the ribs of the cuff line up with those above it.
        trimming.Bump = hat.Bump;
        Front.Add(
            new Lump(HatTrim) { Gloss = 0.05f, Bump = spot => 0.004f * MathF.Sin(spot.X * 160) * MathF.Sin(spot.Y * 160) }.Ball(
                Xyz(0, 0.285f, -0.012f),
                0.066f
            )
        );
    }

    private static void Beret(Lump hat)
    {
        hat.Egg(Xyz(0.045f, 0.170f, -0.01f), Xyz(0.250f, 0.078f, 0.235f), turn: Xyz(-6, 0, -16));
        hat.Cone(Xyz(0.03f, 0.24f, -0.01f), Xyz(0.035f, 0.275f, -0.01f), 0.012f, 0.010f, 0.01f);
    }

    private void PartyHat(Lump hat, Lump trimming)
    {
        hat.Cone(Xyz(0.04f, 0.215f, 0), Xyz(0.075f, 0.40f, -0.01f), 0.100f, 0.008f);
        Vector3 ink = HatInk;
        Vector3 trim = HatTrim;
        // Slanted stripes of equal width; a pair of them repeats every 2π / 75, about 0.084 of
        // height.
        hat.Paint = spot => MathF.Sin((spot.Y + spot.X * 0.5f) * 75) > 0 ? trim : ink;
        trimming.Ball(Xyz(0.078f, 0.415f, -0.01f), 0.032f);
        trimming.Ring(Xyz(0.036f, 0.185f, 0.0f), 0.105f, 0.012f, turn: Xyz(0, 0, -10));
    }

    private static void TopHat(Lump hat, Lump trimming)
    {
        hat.Disc(Xyz(0, 0.265f, -0.015f), 0.178f, 0.140f, 0.022f).Disc(Xyz(0, 0.125f, -0.01f), 0.285f, 0.014f, 0.012f, 0.03f, curl: 0.5f);
        hat.Gloss = 0.3f;
        // The band has to be wider than the crown, here 0.184 against 0.178, or it would vanish
        // inside it.
        trimming.Disc(Xyz(0, 0.170f, -0.015f), 0.184f, 0.028f, 0.008f);
    }

    private static void BucketHat(Lump hat, Lump trimming)
    {
        hat.Cone(Xyz(0, 0.105f, -0.012f), Xyz(0, 0.165f, -0.012f), 0.218f, 0.172f)
            .Box(Xyz(0, 0.56f, 0), Xyz(0.5f, 0.3f, 0.5f), 0.01f, 0.05f, Weld.Cut);
        hat.Cone(Xyz(0, 0.10f, -0.012f), Xyz(0, 0.055f, -0.008f), 0.215f, 0.268f, 0.02f)
            .Box(Xyz(0, -0.228f, 0), Xyz(0.6f, 0.30f, 0.6f), 0.01f, 0.012f, Weld.Cut);
        // Comes last so that it hollows both crown and brim from beneath; at 0.240 against the
        // brim's 0.268 it leaves a thin edge standing.
        hat.Egg(Xyz(0, -0.02f, 0.0f), Xyz(0.240f, 0.13f, 0.24f), 0.02f, Weld.Cut);
        trimming.Ring(Xyz(0, 0.150f, -0.012f), 0.214f, 0.014f);
    }

    private static void Boater(Lump hat, Lump trimming)
    {
        hat.Disc(Xyz(0, 0.170f, -0.012f), 0.216f, 0.058f, 0.012f).Disc(Xyz(0, 0.115f, -0.012f), 0.305f, 0.013f, 0.011f, 0.01f);
        trimming.Disc(Xyz(0, 0.152f, -0.012f), 0.221f, 0.026f, 0.006f);
        hat.Bump = spot => 0.0014f * MathF.Sin(spot.X * 230) * MathF.Sin(spot.Z * 230);
    }

    private static void Helmet(Lump hat, Lump trimming)
    {
        hat.Gloss = 0.6f;
        hat.Egg(Xyz(0, 0.085f, -0.012f), Xyz(0.228f, 0.178f, 0.235f))
            .Box(Xyz(0, -0.205f, 0), Xyz(0.5f, 0.30f, 0.5f), 0.01f, 0.01f, Weld.Cut)
            .Egg(Xyz(0, 0.098f, 0.09f), Xyz(0.232f, 0.016f, 0.195f), 0.012f)
            .Cone(Xyz(0, 0.262f, 0.08f), Xyz(0, 0.262f, -0.10f), 0.022f, 0.022f, 0.03f);
        trimming.Disc(Xyz(0, 0.155f, 0.205f), 0.036f, 0.014f, 0.01f, turn: Xyz(70, 0, 0));
        trimming.Gloss = 0.7f;
    }

    private static void Pillbox(Lump hat, Lump trimming)
    {
        hat.Disc(Xyz(0.035f, 0.205f, 0.02f), 0.115f, 0.042f, 0.014f, turn: Xyz(6, 0, -14));
        // Takes the same turn as the disc above; change both together, or the ring no longer sits
        // level with the hat.
        trimming.Ring(Xyz(0.030f, 0.180f, 0.022f), 0.114f, 0.010f, turn: Xyz(6, 0, -14));
    }

    private static void PointedHat(Lump hat, Lump trimming)
    {
        hat.Disc(Xyz(0, 0.105f, -0.015f), 0.350f, 0.014f, 0.013f, curl: -0.25f);
        // The second cone starts at the very point and radius, 0.062, where the first ends, so the
        // tip bends over without a step.
        hat.Cone(Xyz(0, 0.13f, -0.015f), Xyz(0.01f, 0.36f, -0.03f), 0.200f, 0.062f, 0.02f)
            .Cone(Xyz(0.01f, 0.36f, -0.03f), Xyz(0.11f, 0.48f, -0.07f), 0.062f, 0.012f, 0.03f);
        hat.Box(Xyz(0, -0.24f, 0), Xyz(0.5f, 0.30f, 0.5f), 0.01f, 0.01f, Weld.Cut);
        trimming.Ring(Xyz(0, 0.150f, -0.015f), 0.196f, 0.024f);
    }
}
