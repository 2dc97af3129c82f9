/*
 * Builds the long, tied and voluminous hair styles that Hairdo selects. Each method shapes a main
 * mass around the head, opens it for the face and adds it to Front. Hair that hangs behind is a
 * separate lump: LooseHair and the pony tail put theirs in Tail, unless _behind makes LooseHair
 * merge it into the main mass. UnderHat looks only at Front, so what goes into Tail is not trimmed
 * for a hat. Covered holds back the loose locks over the brow.
 */
using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

public sealed partial class HeadModel
{
    private void Dreads()
    {
        var mass = Cap(0.002f, -0.05f, 0.085f);
        for (int i = 0; i < 15; i++)
        {
            // Angle 0 is the front. The locks run from 0.95 to a full turn less 0.95, which leaves
            // about 109 degrees free for the face; fifteen locks have fourteen gaps, hence the
            // division by 14.
            float along = 0.95f + i * (MathF.Tau - 1.9f) / 14;
            float x = MathF.Sin(along);
            float z = MathF.Cos(along);
            // Lengths repeat in threes, so the tips end at -0.165, -0.185 and -0.205 in turn and
            // form no straight hem.
            float far = 0.02f * (i % 3);
            // The second cone starts at this one's end point with the same radius of 0.032. Change
            // one and the other must follow, or the lock breaks at the bend.
            mass.Cone(Xyz(x * 0.175f, 0.09f, z * 0.175f - 0.01f), Xyz(x * 0.225f, -0.02f, z * 0.215f - 0.01f), 0.036f, 0.032f, 0.014f);
            mass.Cone(
                Xyz(x * 0.225f, -0.02f, z * 0.215f - 0.01f),
                Xyz(x * 0.238f, -0.165f - far, z * 0.22f - 0.01f),
                0.032f,
                0.024f,
                0.008f
            );
        }
        // Replaces the lengthwise strands from Cap with rings across the locks.
        mass.Bump = spot => 0.0020f * MathF.Sin(spot.Y * 150);
        Front.Add(mass);
    }

    private void Puff()
    {
        var mass = Cap(0, -0.08f, 0.095f);
        // Its tint stays exactly _hair, which is what makes UnderHat cut it away under a hat.
        var puff = new Lump(_hair) { Gloss = 0.08f, Sharp = 10 };
        puff.Ball(Xyz(0, 0.29f, -0.04f), 0.125f);
        // The small balls are centred 0.115 out from the middle of the 0.125 ball, so they swell
        // out of its surface. Both lines have to keep the same centre.
        foreach (var normal in Scattered(34))
            puff.Ball(normal * 0.115f + Xyz(0, 0.29f, -0.04f), 0.048f, 0.02f);
        Front.Add(mass);
        Front.Add(puff);
        Front.Add(new Lump(Rgb(_look.TopInk)) { Gloss = 0.2f }.Ring(Xyz(0, 0.195f, -0.03f), 0.090f, 0.020f, turn: Xyz(-8, 0, 0)));
    }

    private void Curls()
    {
        bool afro = _look.Hair == Hair.Afro;
        var mass = new Lump(_hair) { Gloss = 0.10f, Sharp = 10 };
        float radius = afro ? 0.225f : 0.175f;
        float ball = afro ? 0.088f : 0.058f;
        if (afro)
            mass.Egg(Xyz(0, 0.08f, -0.05f), Xyz(0.245f, 0.225f, 0.22f));
        else
        {
            mass.Egg(Xyz(0, 0.03f, -0.014f), Xyz(0.208f, 0.19f, 0.2f));
            // The short curls get their face opening before the balls are added, so curls can
            // tumble over its edge. The afro is cut after its balls, which gives the face a clear
            // outline.
            mass.Egg(Xyz(0, -0.12f, 0.17f), Xyz(0.175f, 0.20f, 0.20f), 0.02f, Weld.Cut);
        }
        foreach (var normal in Scattered(afro ? 70 : 64))
        {
            // Drops the directions towards the neck. Of the 64 for short curls 43 pass this test,
            // of the 70 for the afro 54.
            if (normal.Y < (afro ? -0.55f : -0.35f))
                continue;
            // Leaves the face free: at the front only directions high enough for the hairline are
            // kept.
            if (normal.Z > 0.25f && normal.Y < (afro ? 0.38f : 0.52f))
                continue;
            mass.Ball(normal * radius + Xyz(0, afro ? 0.075f : 0.035f, afro ? -0.04f : -0.01f), ball, afro ? 0.035f : 0.014f);
        }
        if (afro)
            mass.Egg(Xyz(0, -0.13f, 0.19f), Xyz(0.178f, 0.19f, 0.20f), 0.03f, Weld.Cut);
        mass.Bump = spot => 0.0013f * MathF.Sin(spot.X * 130) * MathF.Sin(spot.Y * 130) * MathF.Sin(spot.Z * 130);
        Front.Add(mass);
    }

    private void LooseHair()
    {
        bool bob = _look.Hair == Hair.Bob;
        bool waves = _look.Hair == Hair.Waves;
        var mass = Strands(0.42f, 20);
        mass.Egg(Xyz(0, 0.025f, -0.014f), Xyz(0.220f, 0.203f, 0.212f));
        foreach (int side in Sides)
        {
            if (bob)
                mass.Cone(Xyz(side * 0.185f, 0.05f, -0.01f), Xyz(side * 0.200f, -0.135f, 0.020f), 0.062f, 0.052f, 0.05f);
            else
                mass.Cone(Xyz(side * 0.185f, 0.04f, -0.03f), Xyz(side * 0.196f, -0.150f, -0.045f), 0.058f, 0.050f, 0.06f);
            mass.Cone(Xyz(side * 0.12f, 0.03f, -0.12f), Xyz(side * 0.11f, -0.16f, -0.10f), 0.09f, 0.07f, 0.08f);
            if (waves)
            {
                mass.Ball(Xyz(side * 0.222f, -0.03f, -0.005f), 0.060f, 0.02f);
                mass.Ball(Xyz(side * 0.236f, -0.115f, 0.002f), 0.064f, 0.02f);
                mass.Ball(Xyz(side * 0.215f, -0.195f, 0.0f), 0.052f, 0.02f);
            }
        }
        // The bob's opening ends lower on the forehead, at 0.052 against 0.085, so its fringe
        // comes further down.
        mass.Egg(Xyz(0, -0.13f, 0.175f), Xyz(bob ? 0.160f : 0.158f, bob ? 0.182f : 0.215f, 0.19f), 0.018f, Weld.Cut);
        if (!bob && !Covered)
        {
            // two swept locks from a side parting
            mass.Cone(Xyz(0.060f, 0.165f, 0.070f), Xyz(-0.085f, 0.130f, 0.130f), 0.040f, 0.036f, 0.07f);
            // Each lock is a chain: a cone begins where the one before it ended, with that radius,
            // so the points must be changed in pairs. They come after the face cut and so keep
            // their full shape beside the face.
            mass.Cone(Xyz(-0.085f, 0.130f, 0.130f), Xyz(-0.178f, 0.015f, 0.085f), 0.036f, 0.028f, 0.07f);
            mass.Cone(Xyz(-0.178f, 0.015f, 0.085f), Xyz(-0.195f, -0.13f, 0.030f), 0.028f, 0.030f, 0.07f);
            mass.Cone(Xyz(0.060f, 0.165f, 0.070f), Xyz(0.150f, 0.080f, 0.105f), 0.040f, 0.030f, 0.07f);
            mass.Cone(Xyz(0.150f, 0.080f, 0.105f), Xyz(0.194f, -0.06f, 0.055f), 0.030f, 0.026f, 0.07f);
        }
        Front.Add(mass);
        if (!bob)
        {
            var tail = Strands(0.35f, 20);
            // Five rows of five balls, each row smaller than the one above. Odd rows are wider and
            // shifted the other way, which makes the wave: the outermost ball is at x 0.144 in the
            // first row and 0.175 in the second.
            if (waves)
                for (int i = -2; i <= 2; i++)
                for (int row = 0; row < 5; row++)
                    tail.Ball(
                        Xyz(
                            i * 0.068f * (1.15f + 0.05f * (row & 1)) + 0.012f * ((row & 1) * 2 - 1),
                            -0.06f - row * 0.05f,
                            -0.135f + 0.01f * i * i
                        ),
                        0.062f - row * 0.004f,
                        0.04f
                    );
            else
            {
                tail.Egg(Xyz(0, -0.12f, -0.105f), Xyz(0.222f, 0.17f, 0.105f));
                for (int i = -2; i <= 2; i++)
                    tail.Cone(
                        Xyz(i * 0.072f, -0.16f, -0.125f + 0.012f * i * i),
                        Xyz(i * 0.060f, -0.335f + 0.016f * i * i, -0.125f + 0.010f * i * i),
                        0.072f,
                        0.038f,
                        0.06f
                    );
            }
            // The mass is already in Front, but it is the same object, so shapes added now still
            // count. They take its paint and bump, not the tail's, and get a softness of their
            // own; standing after the face cut, they are not opened by it.
            if (_behind)
                mass.Blobs.AddRange(tail.Blobs.Select(blob => blob with { Soft = blob.Shape == BlobShape.Cone ? 0.035f : 0.08f }));
            else
                Tail.Add(tail);
        }
    }

    private void TiedHair()
    {
        var mass = Cap(0.003f, -0.09f, 0.085f);
        mass.Gloss = 0.45f;
        if (!Covered)
        {
            mass.Cone(Xyz(0.05f, 0.150f, 0.100f), Xyz(-0.120f, 0.090f, 0.130f), 0.036f, 0.026f, 0.09f);
            foreach (int side in Sides)
                mass.Cone(Xyz(side * 0.180f, 0.05f, 0.075f), Xyz(side * 0.194f, -0.055f, 0.062f), 0.022f, 0.008f, 0.03f);
        }
        Front.Add(mass);
        var tail = Strands(0.35f, 18);
        // The tie matches the clothes when the head is bare or wears a visor, and otherwise the
        // hat.
        var tie = new Lump(Rgb(_look.Hat is Hat.None or Hat.Visor ? _look.TopInk : _look.HatInk)) { Gloss = 0.2f };
        if (_look.Hair == Hair.Bun)
        {
            tail.Ball(Xyz(0.02f, 0.235f, -0.085f), 0.082f);
            tail.Ring(Xyz(0.02f, 0.205f, -0.075f), 0.060f, 0.026f, 0.02f, turn: Xyz(-18, 0, 0));
            // The bun has no visible tie, so that lump is left out here.
            Front.Add(tail);
        }
        else if (_look.Hair == Hair.Buns)
        {
            foreach (int side in Sides)
            {
                tail.Ball(Xyz(side * 0.165f, 0.185f, -0.03f), 0.084f);
                tie.Ring(Xyz(side * 0.135f, 0.142f, -0.025f), 0.052f, 0.016f, turn: Xyz(0, 0, side * -42));
            }
            // Swaps the strands for small knobs, since the buns are round and have no hanging
            // direction.
            tail.Bump = spot => 0.0022f * MathF.Sin(spot.X * 150) * MathF.Sin(spot.Y * 150) * MathF.Sin(spot.Z * 150);
            Front.Add(tail);
            Front.Add(tie);
        }
        else if (_look.Hair == Hair.Pigtails)
        {
            foreach (int side in Sides)
            {
                tail.Cone(Xyz(side * 0.225f, 0.03f, -0.05f), Xyz(side * 0.285f, -0.06f, -0.05f), 0.045f, 0.058f, 0.02f);
                tail.Cone(Xyz(side * 0.285f, -0.06f, -0.05f), Xyz(side * 0.272f, -0.17f, -0.03f), 0.058f, 0.012f, 0.03f);
                tie.Ball(Xyz(side * 0.212f, 0.04f, -0.05f), 0.036f);
            }
            Front.Add(tail);
            Front.Add(tie);
        }
        else if (_look.Hair == Hair.Pony)
        {
            tail.Cone(Xyz(0, 0.12f, -0.20f), Xyz(0.01f, 0.10f, -0.30f), 0.045f, 0.066f, 0.02f);
            tail.Cone(Xyz(0.01f, 0.10f, -0.30f), Xyz(0.02f, -0.06f, -0.335f), 0.066f, 0.055f, 0.03f);
            tail.Cone(Xyz(0.02f, -0.06f, -0.335f), Xyz(0.03f, -0.19f, -0.28f), 0.055f, 0.010f, 0.03f);
            tie.Ring(Xyz(0, 0.118f, -0.215f), 0.040f, 0.018f, turn: Xyz(80, 0, 0));
            // Alone among the tied styles, the pony puts its hair in Tail, while its tie stays in
            // Front.
            Tail.Add(tail);
            Front.Add(tie);
        }
        else
        {
            // Hairdo leads only Hair.Braid here. The links shrink from full size to 0.7 and lean
            // 18 degrees to either side in turn; they move outwards up to the fourth and forwards
            // up to the fifth, then hang straight. The tie below has to follow the last link, at x
            // 0.26 and y -0.336.
            for (int i = 0; i < 7; i++)
                tail.Egg(
                    Xyz(0.155f + 0.035f * MathF.Min(i, 3), -0.06f - i * 0.046f, -0.06f + 0.035f * MathF.Min(i, 4)),
                    Xyz(0.046f, 0.036f, 0.042f) * (1 - i * 0.05f),
                    0.008f,
                    turn: Xyz(0, 0, (i & 1) == 0 ? 18 : -18)
                );
            tie.Ball(Xyz(0.262f, -0.375f, 0.08f), 0.024f);
            Front.Add(tail);
            Front.Add(tie);
        }
    }
}
