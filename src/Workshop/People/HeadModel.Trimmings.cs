/*
 * Adds beards, glasses and rare extras to the head, each as lumps in Front. Beards and Glasses
 * read one choice from _look and build it from shapes set with OnFace or at fixed points. Oddities
 * tests each extra by itself, so several can be worn together, and leaves the bird to Parrot.
 * Parts of different colour or shine get separate lumps, because those belong to the whole lump.
 */
using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

public sealed partial class HeadModel
{
    private void Beards()
    {
        // Stubble gets no shape here.
        if (_look.Beard is Beard.None or Beard.Stubble)
            return;
        var beard = new Lump(_hair) { Gloss = 0.14f, Sharp = 12 };
        beard.Bump = spot => 0.0018f * MathF.Sin(spot.X * 130 + MathF.Sin(spot.Y * 60));
        bool moustached = _look.Beard is Beard.Moustache or Beard.Full or Beard.Long;
        if (_look.Beard is Beard.Full or Beard.Long)
        {
            beard.Egg(Xyz(0, -0.075f, 0.01f), Xyz(0.196f, 0.135f, 0.180f));
            if (_look.Beard == Beard.Long)
                beard.Cone(Xyz(0, -0.14f, 0.09f), Xyz(0, -0.265f, 0.115f), 0.10f, 0.028f, 0.05f);
            // The full beard is a shell around the jaw, pared down by four cuts: the upper face,
            // everything above -0.04, the mouth, and everything behind -0.01. They come after the
            // long beard's cone, so that is trimmed along with the rest.
            beard.Egg(Xyz(0, 0.045f, 0.17f), Xyz(0.172f, 0.135f, 0.22f), 0.03f, Weld.Cut);
            beard.Box(Xyz(0, 0.26f, 0), Xyz(0.5f, 0.3f, 0.5f), 0.01f, 0.02f, Weld.Cut);
            beard.Egg(Xyz(0, -0.112f, 0.2f), Xyz(0.040f, 0.018f, 0.08f), 0.012f, Weld.Cut);
            beard.Box(Xyz(0, 0, -0.31f), Xyz(0.5f, 0.5f, 0.3f), 0.01f, 0.03f, Weld.Cut);
        }
        if (_look.Beard == Beard.Goatee)
            beard.Egg(OnFace(0, -0.165f, -0.01f), Xyz(0.045f, 0.034f, 0.03f));
        // With a moustache alone nothing was put in this lump, which then serves only to lend its
        // tint below.
        if (beard.Blobs.Count > 0)
            Front.Add(beard);
        if (moustached)
        {
            var moustache = new Lump(beard.Tint * 0.94f) { Gloss = 0.2f, Sharp = 14 };
            foreach (int side in Sides)
            {
                moustache.Cone(OnFace(side * 0.008f, -0.090f, 0.004f), OnFace(side * 0.045f, -0.098f, 0.006f), 0.016f, 0.017f, 0.008f);
                // Starts at the end point and radius of the cone before it, so the two halves of
                // each side join.
                moustache.Cone(OnFace(side * 0.045f, -0.098f, 0.006f), OnFace(side * 0.080f, -0.088f, 0.010f), 0.017f, 0.005f, 0.01f);
            }
            Front.Add(moustache);
        }
    }

    /// <summary>
    /// Glasses in front of the eyes are added only when face is true; those pushed up on the head
    /// are added either way.
    /// </summary>
    private void Glasses(bool face)
    {
        if (_look.Specs == Specs.None)
            return;
        var frame = new Lump(Rgb(_look.SpecsInk)) { Gloss = 0.5f, Sharp = 40 };
        var lens = new Lump(Rgb(_look.SpecsInk)) { Gloss = 0.9f, Sharp = 30 };
        bool dark = _look.Specs is Specs.Sun or Specs.UpSun;
        bool high = _look.Specs == Specs.UpSun;
        float y = high ? 0.135f : -0.032f;
        float radius = 0.052f;
        foreach (int side in Sides)
        {
            // Raised glasses no longer touch the face, so they take a fixed place and a backward
            // tilt instead of OnFace.
            var at = high ? Xyz(side * 0.078f, y, 0.185f) : OnFace(side * 0.078f, y, 0.016f);
            var tilt = Xyz(high ? -38 : 0, side * 18, 0);
            if (dark)
            {
                lens.Egg(at, Xyz(0.062f, 0.046f, 0.012f), 0, Weld.Add, tilt);
                var glass = Rgb(_look.SpecsInk);
                // One painter serves both lenses, since it depends on the spot and not on side.
                // The colour lightens downwards. The sign makes the bright streak lean the same
                // way on both: at height y it lies 0.016 towards negative x from each centre, at
                // 0.062 and -0.094.
                lens.Paint = spot =>
                    Mix(glass, glass * 2.2f + Xyz(0.10f, 0.08f, 0.08f), Step(y + 0.01f, y - 0.045f, spot.Y))
                    + Xyz(0.5f, 0.5f, 0.52f)
                        * (
                            MathF.Abs((MathF.Abs(spot.X) - 0.078f) * (spot.X > 0 ? 1 : -1) + (spot.Y - y) * 0.6f + 0.016f) < 0.006f
                            && spot.Y > y - 0.01f
                                ? 1
                                : 0
                        );
            }
            else if (_look.Specs == Specs.Square)
            {
                for (int i = 0; i < 4; i++)
                {
                    // Corners 0 to 3 go round the rim: upper left, upper right, lower right, lower
                    // left, seen with x to the right. Neighbours thus share a side, and the mask
                    // with 3 leads from the last back to the first. The 0.3 here is in radians,
                    // about 17 degrees.
                    Vector3 Corner(int corner) =>
                        at
                        + Vector3.Transform(
                            Xyz((corner & 1) == (corner >> 1 & 1) ? -0.052f : 0.052f, (corner & 2) == 0 ? 0.042f : -0.042f, 0),
                            Quaternion.CreateFromYawPitchRoll(side * 0.3f, 0, 0)
                        );
                    frame.Cone(Corner(i), Corner((i + 1) & 3), 0.0075f, 0.0075f);
                }
            }
            else
                frame.Ring(at, radius, 0.0075f, turn: Xyz(90, 0, side * -18));
            // Cat glasses have the round rim from the branch above; this only adds the wing at the
            // outer corner.
            if (_look.Specs == Specs.Cat)
                frame.Cone(at + Xyz(side * 0.03f, 0.038f, 0), at + Xyz(side * 0.068f, 0.060f, -0.01f), 0.011f, 0.005f);
            // The side arm is drawn for each kind, dark ones included, whose frame is otherwise
            // just the bridge.
            frame.Cone(
                at + Xyz(side * 0.052f, 0.006f, -0.008f),
                high ? Xyz(side * 0.205f, 0.06f, 0.02f) : Xyz(side * 0.208f, -0.015f, -0.01f),
                0.007f,
                0.006f
            );
        }
        var bridge = high ? Xyz(0, y + 0.006f, 0.205f) : OnFace(0, y + 0.004f, 0.012f);
        frame.Cone(bridge - Xyz(0.026f, 0, 0), bridge + Xyz(0.026f, 0, 0), 0.0068f, 0.0068f);
        if (!face && !high)
            return;
        Front.Add(frame);
        if (dark)
            Front.Add(lens);
    }

    /// <summary>What only one or two aboard have.</summary>
    private void Oddities()
    {
        if (_look.Has(Extra.Earrings))
            foreach (int side in Sides)
                Front.Add(Gold().Ball(Xyz(side * 0.206f, -0.088f, 0.008f), 0.019f));
        if (_look.Has(Extra.Parrot))
            Parrot();
        if (_look.Has(Extra.EyePatch))
        {
            // Covers the eye on the positive x side only; the strap is a ring around the whole
            // head, tilted to pass over the patch.
            Lump patch = new Lump(Lid).Egg(OnFace(0.078f, -0.032f, 0.004f), Xyz(0.050f, 0.054f, 0.016f), turn: Xyz(6, 22, 0));
            Front.Add(patch.Ring(Xyz(0, 0.030f, 0.002f), 0.190f, 0.009f, turn: Xyz(0, 0, -22)));
        }
        if (_look.Has(Extra.Whiskers))
        {
            var whiskers = new Lump(Rgb(0x6B4530));
            foreach (int side in Sides)
                for (int i = -1; i <= 1; i++)
                    whiskers.Cone(
                        OnFace(side * 0.095f, -0.090f + i * 0.012f),
                        Xyz(side * 0.225f, -0.090f + i * 0.036f, 0.150f),
                        0.0065f,
                        0.004f
                    );
            Front.Add(whiskers);
        }
        if (_look.Has(Extra.Antlers))
        {
            var antlers = new Lump(Rgb(0xFFF1CF));
            foreach (int side in Sides)
            {
                // The stem ends here and both branches start here with its end radius of 0.016, so
                // moving the fork keeps the antler whole.
                Vector3 fork = Xyz(side * 0.055f, 0.300f, 0.105f);
                antlers.Cone(Xyz(side * 0.040f, 0.180f, 0.085f), fork, 0.020f, 0.016f);
                antlers
                    .Cone(fork, fork + Xyz(side * 0.070f, 0.050f, 0.03f), 0.016f, 0.009f)
                    .Cone(fork, fork + Xyz(side * -0.020f, 0.095f, 0.01f), 0.016f, 0.009f);
            }
            Front.Add(antlers);
        }
        if (_look.Has(Extra.Robot))
        {
            Front.Add(Flesh(_look).Cone(Xyz(0, 0.25f, -0.01f), Xyz(0, 0.39f, -0.01f), 0.014f, 0.010f));
            // The ball's centre is just above the end of the mast at 0.39, and its radius of 0.034
            // swallows the tip.
            Front.Add(new Lump(Rgb(_look.EyeInk)) { Glow = 0.6f }.Ball(Xyz(0, 0.405f, -0.01f), 0.034f));
        }
    }

    /// <summary>It sits on the shoulder but belongs to the head, whose hair would hide it otherwise.</summary>
    private void Parrot()
    {
        // The bird's parts are set relative to this point, so changing it moves the whole bird.
        Vector3 perch = Xyz(0.265f, -0.165f, 0.115f);
        Front.Add(new Lump(Rgb(0xE5373F)).Egg(perch, Xyz(0.042f, 0.060f, 0.045f)).Ball(perch + Xyz(0.008f, 0.072f, 0.012f), 0.040f, 0.02f));
        Front.Add(new Lump(Rgb(0x2F86D6)).Cone(perch + Xyz(0.030f, 0.015f, 0), perch + Xyz(0.045f, -0.095f, -0.05f), 0.028f, 0.010f));
        Front.Add(Gold().Cone(perch + Xyz(0, 0.070f, 0.045f), perch + Xyz(-0.006f, 0.050f, 0.078f), 0.019f, 0.006f));
        Front.Add(new Lump(Rgb(0x241718)).Ball(perch + Xyz(0.030f, 0.084f, 0.040f), 0.009f));
    }
}
