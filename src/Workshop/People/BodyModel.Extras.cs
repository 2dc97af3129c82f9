/*
 * Adds what a body wears round the neck and carries on the trunk. AddNeckwear and AddGear test one
 * Extra after another, each on its own, so a look may have several at once; for each they build
 * lumps and append them to the caller's list. Pieces that lie on the chest take their points from
 * trunk through On, so trunk needs its shape before either is called. Other pieces are placed by
 * Neck, Hip and the measures in _body. Where one lump needs two colours, a Paint function picks
 * the colour by the spot.
 */
using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

public sealed partial class BodyModel
{
    private void AddNeckwear(List<Lump> lumps, Lump trunk)
    {
        if (_look.Has(Extra.Tie))
        {
            var tie = new Lump(_extra) { Gloss = 0.25f };
            tie.Ball(On(trunk, 0, Neck - 0.066f, 0.004f), 0.017f);
            // Both cones share the point at Neck - 0.150 and the radius 0.019 there, so the tie
            // widens and then narrows without a step.
            tie.Cone(On(trunk, 0, Neck - 0.080f, 0.002f), On(trunk, 0, Neck - 0.150f, 0), 0.010f, 0.019f, 0.006f);
            tie.Cone(On(trunk, 0, Neck - 0.150f, 0), On(trunk, 0, Neck - 0.182f, 0), 0.019f, 0.006f, 0.004f);
            lumps.Add(tie);
        }
        if (_look.Has(Extra.BowTie))
        {
            var bow = new Lump(_extra) { Gloss = 0.3f };
            foreach (int side in Sides)
                bow.Cone(On(trunk, 0, Neck - 0.064f, 0.010f), On(trunk, side * 0.046f, Neck - 0.062f, 0.012f), 0.009f, 0.024f, 0.006f);
            bow.Ball(On(trunk, 0, Neck - 0.064f, 0.016f), 0.015f);
            lumps.Add(bow);
        }
        if (_look.Has(Extra.Scarf))
        {
            var scarf = Cloth(_extra);
            scarf.Ring(Xyz(0, Neck - 0.032f, 0), 0.056f, 0.024f, turn: Xyz(12, 0, 0));
            scarf.Cone(Xyz(-0.03f, Neck - 0.055f, _body.Deep * 0.8f), On(trunk, -0.045f, Neck - 0.130f, 0.006f), 0.020f, 0.024f, 0.01f);
            scarf.Cone(Xyz(-0.02f, Neck - 0.055f, _body.Deep * 0.8f), On(trunk, 0.012f, Neck - 0.110f, 0.010f), 0.018f, 0.020f, 0.01f);
            lumps.Add(scarf);
        }
        if (_look.Has(Extra.Pearls))
        {
            var pearls = new Lump(Rgb(0xFFF4E4)) { Gloss = 0.7f, Sharp = 40 };
            for (int i = 0; i < 13; i++)
            {
                // Angles run from -1.8 to 1.8, with pearl 6 at 0, the lowest and foremost, at Neck
                // - 0.076. At the ends the cosine is about -0.23, which lifts them to about Neck -
                // 0.032 and takes them back beside the neck.
                float angle = (i - 6) * 0.30f;
                pearls.Ball(
                    Xyz(
                        0.066f * MathF.Sin(angle),
                        Neck - 0.040f - 0.036f * MathF.Cos(angle),
                        _body.Deep * 0.72f * MathF.Cos(angle) + 0.016f
                    ),
                    0.0125f
                );
            }
            lumps.Add(pearls);
        }
        if (_look.Has(Extra.Lei))
        {
            for (int colour = 0; colour < 3; colour++)
            {
                var blossoms = Cloth(
                    colour == 0 ? _extra
                    : colour == 1 ? Rgb(0xFFFFFF)
                    : Rgb(0xFFD24D)
                );
                // Starting at colour and stepping by three deals the 18 blossoms out in turn: 0,
                // 3, 6 and so on to the first lump, 1, 4, 7 to the second. Each lump is made with
                // one ink, so each colour has its own.
                for (int i = colour; i < 18; i += 3)
                {
                    // Since 8.5 is the middle of 0 to 17, no blossom hangs at the centre: 8 and 9
                    // sit at -0.175 and 0.175.
                    float angle = (i - 8.5f) * 0.35f;
                    blossoms.Ball(
                        Xyz(
                            0.080f * MathF.Sin(angle),
                            Neck - 0.060f - 0.050f * MathF.Cos(angle),
                            _body.Deep * 0.94f * MathF.Cos(angle) + 0.012f
                        ),
                        0.025f
                    );
                }
                lumps.Add(blossoms);
            }
        }
        if (_look.Has(Extra.Whistle))
        {
            var cord = Cloth(_extra);
            foreach (int side in Sides)
            {
                cord.Cone(Xyz(side * 0.05f, Neck - 0.032f, 0.03f), On(trunk, side * 0.036f, Neck - 0.085f, 0.003f), 0.0075f, 0.0075f);
                cord.Cone(On(trunk, side * 0.036f, Neck - 0.085f, 0.003f), On(trunk, 0, Neck - 0.165f, 0.006f), 0.0075f, 0.0075f);
            }
            lumps.Add(cord);
            lumps.Add(
                new Lump(Rgb(0xD9DEE6)) { Gloss = 0.8f }
                    .Ball(On(trunk, 0, Neck - 0.178f, 0.010f), 0.021f)
                    .Box(On(trunk, 0.018f, Neck - 0.170f, 0.010f), Xyz(0.02f, 0.009f, 0.01f), 0.004f)
            );
        }
        if (_look.Has(Extra.Towel))
        {
            var towel = Cloth(_extra);
            foreach (int side in Sides)
            {
                // Of two heights on the trunk, the one further forward sets the depth, so the
                // towel's end is not sunk in the chest where that is fuller.
                float z = MathF.Max(On(trunk, side * 0.064f, Neck - 0.10f).Z, On(trunk, side * 0.064f, Neck - 0.17f).Z);
                towel.Cone(Xyz(side * 0.062f, Neck - 0.028f, -0.01f), Xyz(side * 0.064f, Neck - 0.085f, z - 0.006f), 0.026f, 0.026f, 0.03f);
                towel.Cone(
                    Xyz(side * 0.064f, Neck - 0.085f, z - 0.006f),
                    Xyz(side * 0.066f, Neck - 0.180f, z - 0.002f),
                    0.026f,
                    0.028f,
                    0.03f
                );
            }
            towel.Cone(Xyz(-0.062f, Neck - 0.028f, -0.01f), Xyz(0.062f, Neck - 0.028f, -0.01f), 0.028f, 0.028f, 0.02f);
            Vector3 ink = _extra;
            float stripe = Neck - 0.170f;
            // The test on Z keeps the stripe to the front. It runs from Neck - 0.180 to Neck -
            // 0.160, near the towel's lower ends.
            towel.Paint = spot => spot.Z > 0 && MathF.Abs(spot.Y - stripe) < 0.010f ? Rgb(0xFFFFFF) : ink;
            lumps.Add(towel);
        }
    }

    private void AddGear(List<Lump> lumps, Lump trunk)
    {
        if (_look.Has(Extra.Camera))
        {
            var strap = Cloth(Rgb(0x3A2A28));
            foreach (int side in Sides)
                strap.Cone(
                    Xyz(side * 0.055f, Neck - 0.03f, 0.02f),
                    Xyz(side * 0.042f, Neck - 0.15f, _body.Deep + 0.020f),
                    0.0085f,
                    0.0085f
                );
            lumps.Add(strap);
            var camera = new Lump(Rgb(0x353A48)) { Gloss = 0.3f };
            camera
                .Box(Xyz(0, Neck - 0.175f, _body.Deep + 0.036f), Xyz(0.060f, 0.038f, 0.024f), 0.010f)
                .Box(Xyz(0, Neck - 0.134f, _body.Deep + 0.036f), Xyz(0.022f, 0.012f, 0.018f), 0.005f);
            float lid = Neck - 0.155f;
            camera.Paint = spot => spot.Y > lid ? Rgb(0xD9D6D0) : Rgb(0x353A48);
            lumps.Add(camera);
            // An unturned disc lies flat, its round measured across X and Z; 90 degrees about X
            // makes it face forwards.
            lumps.Add(
                new Lump(Rgb(0xE8E4DC)) { Gloss = 0.4f }.Disc(
                    Xyz(0, Neck - 0.178f, _body.Deep + 0.070f),
                    0.030f,
                    0.020f,
                    0.005f,
                    turn: Xyz(90, 0, 0)
                )
            );
            lumps.Add(new Lump(Rgb(0x2B4F86)) { Gloss = 0.9f }.Ball(Xyz(0, Neck - 0.178f, _body.Deep + 0.078f), 0.021f));
        }
        if (_look.Has(Extra.Apron))
        {
            var apron = Cloth(_extra);
            // Two whole eggs come first, since a cut works on what was there before it. The three
            // boxes then leave only a front panel.
            apron.Egg(Xyz(0, Hip + 0.062f, 0.010f), Xyz(_body.Waist + 0.012f, 0.098f, _body.Deep + 0.022f));
            apron.Egg(Xyz(0, Neck - 0.112f, 0), Xyz(_body.Chest + 0.010f, 0.104f, _body.Deep + 0.012f), 0.05f);
            bool bib = _look.Hat == Hat.Scarf;
            // The box reaches 0.3 up and down from its centre, so it takes off what is above Neck
            // - 0.09 with a bib, and above Hip + 0.095 without.
            apron.Box(Xyz(0, bib ? Neck + 0.21f : Hip + 0.395f, 0), Xyz(0.4f, 0.3f, 0.4f), 0.005f, 0.01f, Weld.Cut);
            // The front face of this box is at z 0.01 + _body.Deep * 0.3. What lies behind it
            // goes, which leaves the back open.
            apron.Box(Xyz(0, 0.3f, -0.29f + _body.Deep * 0.3f), Xyz(0.4f, 0.5f, 0.3f), 0.005f, 0.01f, Weld.Cut);
            // What is below Hip + 0.012 goes. Hips and Lap add an apron of their own for that
            // part, so it can follow the pose.
            apron.Box(Xyz(0, Hip - 0.30f + 0.012f, 0), Xyz(0.4f, 0.30f, 0.4f), 0.004f, 0.01f, Weld.Cut);
            if (bib)
            {
                Vector3 ink = _extra;
                Vector3 seam = _top;
                float pocket = Hip + 0.055f;
                apron.Paint = spot =>
                {
                    float y = spot.Y - pocket;
                    // The three tests draw strokes 0.008 wide: both sides, then the top, then the
                    // bottom. A spot at x 0.05 and y 0.02 is on a side and gets seam; one at x 0
                    // and y 0 gets ink.
                    return
                        MathF.Abs(y) < 0.034f && MathF.Abs(MathF.Abs(spot.X) - 0.050f) < 0.004f
                        || MathF.Abs(y - 0.034f) < 0.004f && MathF.Abs(spot.X) < 0.050f
                        || MathF.Abs(y + 0.034f) < 0.004f && MathF.Abs(spot.X) < 0.05f
                        ? seam
                        : ink;
                };
            }
            lumps.Add(apron);
        }
        if (_look.Has(Extra.Backpack))
        {
            var pack = Cloth(_extra);
            pack.Box(Xyz(0, Neck - 0.125f, -_body.Deep - 0.062f), Xyz(0.098f, 0.122f, 0.060f), 0.045f)
                .Box(Xyz(0, Neck - 0.165f, -_body.Deep - 0.118f), Xyz(0.070f, 0.058f, 0.028f), 0.02f, 0.01f);
            foreach (int side in Sides)
            {
                pack.Cone(
                    Xyz(side * 0.082f, Neck - 0.035f, -0.03f),
                    Xyz(side * 0.080f, Neck - 0.075f, _body.Deep * 0.82f),
                    0.016f,
                    0.016f,
                    0.01f
                );
                // Starts where the first piece of strap ends, with the same radius of 0.016, so
                // the strap bends at the chest without a gap.
                pack.Cone(
                    Xyz(side * 0.080f, Neck - 0.075f, _body.Deep * 0.82f),
                    Xyz(side * 0.094f, Neck - 0.185f, _body.Deep * 0.70f),
                    0.016f,
                    0.013f,
                    0.01f
                );
            }
            lumps.Add(pack);
            lumps.Add(
                Cloth(Rgb(0xF0A63A))
                    .Cone(Xyz(-0.09f, Neck + 0.015f, -_body.Deep - 0.06f), Xyz(0.09f, Neck + 0.015f, -_body.Deep - 0.06f), 0.038f, 0.038f)
            );
        }
        if (_look.Has(Extra.Badge))
            lumps.Add(
                new Lump(_extra) { Gloss = 0.5f }.Box(
                    On(trunk, 0.062f, Neck - 0.120f, 0),
                    Xyz(0.026f, 0.014f, 0.010f),
                    0.005f,
                    turn: Xyz(0, 26, 0)
                )
            );
    }
}
