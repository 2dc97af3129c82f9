/*
 * Builds the short hair styles that Hairdo selects. Most methods start from Cap with their own
 * brow and nape, add cones or eggs for the locks and put the lump in Front; BowlCut, Mohawk and
 * BaldCrown build theirs directly from Strands. Cropped and Tousled ask Covered before raising
 * hair on the crown, while the other tall styles draw it regardless and rely on UnderHat to cut
 * it.
 */
using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

public sealed partial class HeadModel
{
    private void Cropped()
    {
        var mass = Cap(0, -0.07f, 0.085f);
        if (!Covered)
            mass.Egg(Xyz(0.02f, 0.165f, 0.10f), Xyz(0.13f, 0.05f, 0.07f), 0.04f, turn: Xyz(-20, 0, 6));
        Front.Add(mass);
    }

    private void Parting()
    {
        var mass = Cap(0.004f, -0.08f, 0.085f);
        // The hair parts near x 0.10: two linked cones sweep across the brow to the far side, and
        // a single one falls down the near side.
        mass.Cone(Xyz(0.10f, 0.17f, 0.10f), Xyz(-0.06f, 0.150f, 0.165f), 0.045f, 0.042f, 0.03f);
        mass.Cone(Xyz(-0.06f, 0.150f, 0.165f), Xyz(-0.185f, 0.05f, 0.085f), 0.042f, 0.018f, 0.03f);
        mass.Cone(Xyz(0.11f, 0.16f, 0.09f), Xyz(0.185f, 0.05f, 0.075f), 0.036f, 0.016f, 0.02f);
        Front.Add(mass);
    }

    private void Quiff()
    {
        // A higher brow than the usual 0.075 bares the forehead beneath the raised front.
        var mass = Cap(0.004f, -0.09f, 0.10f);
        mass.Cone(Xyz(-0.11f, 0.165f, 0.115f), Xyz(0.09f, 0.195f, 0.125f), 0.050f, 0.066f, 0.05f);
        mass.Cone(Xyz(-0.10f, 0.215f, 0.130f), Xyz(0.08f, 0.262f, 0.105f), 0.044f, 0.062f, 0.04f);
        mass.Cone(Xyz(0.05f, 0.245f, 0.09f), Xyz(0.03f, 0.185f, -0.09f), 0.062f, 0.05f, 0.06f);
        mass.Cone(Xyz(-0.195f, 0.04f, 0.05f), Xyz(-0.188f, -0.075f, 0.055f), 0.022f, 0.012f, 0.02f);
        mass.Cone(Xyz(0.195f, 0.04f, 0.05f), Xyz(0.188f, -0.075f, 0.055f), 0.022f, 0.012f, 0.02f);
        Front.Add(mass);
    }

    private void Spikes()
    {
        var mass = Cap(0, -0.08f, 0.085f);
        // Takes the upper directions only, and at the front only the higher ones, so that no spike
        // grows out of the face.
        foreach (var normal in Scattered(30))
            if (normal.Y > 0.08f && !(normal.Z > 0.6f && normal.Y < 0.35f))
            {
                // Rooted at 0.155, well inside the cap's radius of about 0.2, so the foot of the
                // spike is hidden.
                var root = normal * 0.155f + Xyz(0, 0.03f, -0.01f);
                // A shared lean bends the spikes one way. The direction has length 0.8 and the
                // lean about 0.66, so they cannot cancel out and Normalize has a length to divide
                // by.
                var up = Vector3.Normalize(normal * 0.8f + Xyz(-0.42f, 0.42f, 0.28f));
                mass.Cone(root, root + up * 0.135f, 0.080f, 0.010f, 0.030f);
            }
        Front.Add(mass);
    }

    private void Tousled()
    {
        var mass = Cap(0.008f, _look.Hair == Hair.Mop ? -0.10f : -0.06f, 0.075f);
        for (int i = 0; i < 6; i++)
        {
            // Runs from -1 to 1 over the six locks of the fringe; squaring it sets the outer ones
            // back, from about 0.185 in the middle to 0.115 at the ends.
            float along = (i - 2.5f) / 2.5f;
            float x = along * 0.15f;
            float z = 0.185f - along * along * 0.07f;
            // The pixie fringe slants evenly, from 0.02 at one end to 0.09 at the other. The mop
            // varies around 0.045 without looking random from one build to the next.
            float drop = _look.Hair == Hair.Pixie ? 0.055f + 0.035f * along : 0.045f + 0.02f * MathF.Sin(i * 2.3f);
            mass.Cone(Xyz(x * 0.6f + 0.02f, 0.165f, z * 0.62f), Xyz(x - 0.02f, drop + 0.02f, z + 0.004f), 0.048f, 0.014f, 0.012f);
        }
        foreach (int side in Sides)
            mass.Cone(Xyz(side * 0.19f, 0.06f, 0.05f), Xyz(side * 0.196f, -0.055f, 0.07f), 0.032f, 0.012f, 0.015f);
        if (!Covered)
        {
            mass.Cone(Xyz(0, 0.2f, -0.02f), Xyz(-0.03f, 0.265f, 0.02f), 0.04f, 0.008f, 0.02f);
            mass.Cone(Xyz(0.03f, 0.2f, -0.05f), Xyz(0.065f, 0.26f, -0.04f), 0.04f, 0.008f, 0.02f);
        }
        Front.Add(mass);
    }

    private void BowlCut()
    {
        var mass = Strands(0.45f, 22);
        mass.Egg(Xyz(0, 0.03f, -0.008f), Xyz(0.228f, 0.205f, 0.222f));
        // Reaches up to 0.035 only, so the fringe hangs lower than that of a plain Cap.
        mass.Egg(Xyz(0, -0.15f, 0.17f), Xyz(0.165f, 0.185f, 0.20f), 0.015f, Weld.Cut);
        mass.Box(Xyz(0, -0.36f, 0), Xyz(0.5f, 0.3f, 0.5f), 0.01f, 0.02f, Weld.Cut);
        Front.Add(mass);
    }

    private void SweptOver()
    {
        // A slightly shrunken cap lies close to the head, so that the swept cones stand out from
        // it.
        var mass = Cap(-0.006f, -0.07f, 0.095f);
        mass.Cone(Xyz(0.105f, 0.165f, 0.05f), Xyz(-0.105f, 0.195f, 0.105f), 0.052f, 0.062f, 0.05f);
        mass.Cone(Xyz(-0.105f, 0.195f, 0.105f), Xyz(-0.185f, 0.085f, 0.105f), 0.055f, 0.020f, 0.04f);
        mass.Cone(Xyz(0.06f, 0.18f, -0.05f), Xyz(-0.11f, 0.20f, -0.01f), 0.05f, 0.055f, 0.06f);
        Front.Add(mass);
    }

    private void Mohawk()
    {
        var mass = Strands(0.3f, 18);
        for (int i = 0; i < 7; i++)
        {
            // Steps over the head in its middle plane, from the forehead at -0.55 through the
            // crown near 0 to the back of the head at 1.85.
            float along = -0.55f + i * 0.40f;
            float y = MathF.Cos(along);
            float z = -MathF.Sin(along);
            mass.Cone(Xyz(0, 0.02f + y * 0.165f, z * 0.165f), Xyz(0, 0.03f + y * 0.330f, z * 0.300f - 0.01f), 0.058f, 0.022f, 0.045f);
        }
        // The blended tint is not equal to _hair, so UnderHat passes over the shaven sides and
        // cuts only the crest.
        var sides = new Lump(Mix(_skin, _hair, 0.30f)) { Gloss = 0.04f };
        sides
            .Egg(Xyz(0, 0.026f, -0.012f), Xyz(0.201f, 0.186f, 0.192f))
            .Egg(Xyz(0, -0.11f, 0.17f), Xyz(0.178f, 0.20f, 0.20f), 0.02f, Weld.Cut)
            .Box(Xyz(0, -0.38f, 0), Xyz(0.5f, 0.3f, 0.5f), 0.01f, 0.02f, Weld.Cut);
        Front.Add(sides);
        Front.Add(mass);
    }

    private void SlickedBack()
    {
        var mass = Cap(0.002f, -0.09f, 0.115f, 0.165f);
        mass.Gloss = 0.75f;
        mass.Sharp = 30;
        mass.Egg(Xyz(0, 0.17f, 0.07f), Xyz(0.13f, 0.05f, 0.10f), 0.05f, turn: Xyz(14, 0, 0));
        Front.Add(mass);
    }

    private void BaldCrown()
    {
        // No Cap here: the shapes stay below about 0.08, and the crown remains bare.
        var mass = Strands();
        foreach (int side in Sides)
            mass.Egg(Xyz(side * 0.178f, 0.000f, -0.04f), Xyz(0.045f, 0.075f, 0.09f), 0.04f);
        mass.Egg(Xyz(0, -0.018f, -0.10f), Xyz(0.196f, 0.080f, 0.105f), 0.07f);
        Front.Add(mass);
    }
}
