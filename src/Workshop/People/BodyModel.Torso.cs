/*
 * Builds the torso as a list of lumps: neck, trunk, then a collar and other additions. Torso joins
 * and cuts the basic shapes, PaintGarment gives the trunk a function that picks a colour for each
 * spot, and AddCollar chooses a collar by garment. Shape and paint depend on the same Look and
 * must agree, because some tops show skin through a cut and others by painting it on. The trunk is
 * shaped, painted and sealed before the add-on steps receive it.
 */
using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

public sealed partial class BodyModel
{
    /// <summary>
    /// The caller gets a new list on each call. The trunk joins the list before its paint and gloss
    /// are set, which works only while Lump is a reference type.
    /// </summary>
    public List<Lump> Torso()
    {
        List<Lump> lumps = [];
        Lump neck = Flesh();
        neck.Cone(Xyz(0, Neck - 0.06f, -0.004f), Xyz(0, Neck + 0.03f, 0), 0.046f, 0.044f);
        // Bare tops need flesh under the cloth. This chest is a little smaller than the trunk
        // below (0.99 of Chest, 0.9 of Deep), so the garment stays outside it wherever it has not
        // been cut away. The shoulders are made of flesh here too, in place of the cloth ones
        // added further down.
        if (Bare)
        {
            neck.Egg(Xyz(0, Neck - 0.085f, 0), Xyz(_body.Chest * 0.99f, 0.072f, _body.Deep * 0.9f), 0.03f);
            foreach (int side in Sides)
                neck.Ball(_body.ShoulderAt(side) + Xyz(-side * 0.008f, 0, 0), _body.Arm, 0.03f);
        }
        lumps.Add(neck);

        // With Trunks the trunk itself is skin, which is why PaintGarment leaves that case alone.
        var trunk = _look.Top == Top.Trunks ? Flesh() : Cloth(_top);
        // Outer garments stand 0.008 further out than the others. The list differs from the one
        // for length: Track is thicker but not longer, Whites longer but not thicker.
        float grow = _look.Top is Top.Suit or Top.Jacket or Top.Cardigan or Top.Hoodie or Top.Uniform or Top.Track ? 0.008f : 0;
        float longer = _look.Top is Top.Suit or Top.Jacket or Top.Cardigan or Top.Whites or Top.Uniform or Top.Hoodie ? 0.03f : 0;
        trunk.Egg(Xyz(0, Neck - 0.112f, 0), Xyz(_body.Chest + grow, 0.100f, _body.Deep + grow));
        trunk.Egg(Xyz(0, Hip + 0.062f, 0.006f), Xyz(_body.Waist + grow, 0.096f, _body.Deep + 0.010f + grow), 0.07f);
        // Cloth shoulders sit deeper in than the bare ones (0.016 against 0.008) and are 0.006
        // thicker than the arm, so the sleeve joint is covered.
        foreach (int side in Sides)
            if (!Bare)
                trunk.Ball(_body.ShoulderAt(side) + Xyz(-side * 0.016f, 0, 0), _body.Arm + 0.006f, 0.035f);
        if (_look.Lashes && _look.Build != Build.Child)
            foreach (int side in Sides)
                trunk.Ball(Xyz(side * 0.046f, Neck - 0.125f, _body.Deep - 0.028f), 0.044f, 0.03f);
        // Reached by a Tank with Lashes, by Swim and by a strapless Gown. A Tank without Lashes
        // keeps its full shape and has its neckline painted instead.
        if (Bare && !Vesty && _look.Top != Top.Trunks)
        {
            // Removes the cloth above about Neck - 0.072 (centre Neck - 0.02 less 0.052). The
            // straps must come after this cut, or it would take them away as well.
            trunk.Box(Xyz(0, Neck - 0.02f, 0), Xyz(0.3f, 0.052f, 0.3f), 0.01f, 0.012f, Weld.Cut);
            // A strapless Gown gets straps only together with Hat.Flower; Tank and Swim get them
            // regardless of the hat.
            if (_look.Top != Top.Gown || _look.Hat == Hat.Flower)
                foreach (int side in Sides)
                {
                    // The front half of a strap starts at Neck - 0.085, below the cut edge, so its
                    // foot is anchored in the cloth.
                    trunk.Cone(
                        Xyz(side * 0.062f, Neck - 0.085f, _body.Deep * 0.80f),
                        Xyz(side * 0.060f, Neck - 0.018f, 0.03f),
                        0.013f,
                        0.012f,
                        0.004f
                    );
                    // The back half starts at the very point and radius where the front half
                    // ended, which keeps the strap unbroken over the shoulder. Move both ends
                    // together.
                    trunk.Cone(
                        Xyz(side * 0.060f, Neck - 0.018f, 0.03f),
                        Xyz(side * 0.062f, Neck - 0.085f, -_body.Deep * 0.80f),
                        0.012f,
                        0.013f,
                        0.004f
                    );
                }
        }
        // The -0.30 cancels the height of the box, so the hem lies at Hip + 0.018 - longer: Hip +
        // 0.018 for a Tee, Hip - 0.012 for a Suit. This cut follows the trunk shapes because it
        // has to trim them all.
        trunk.Box(Xyz(0, Hip - 0.30f + 0.018f - longer, 0), Xyz(0.4f, 0.30f, 0.4f), 0.004f, 0.012f, Weld.Cut);
        lumps.Add(trunk);
        PaintGarment(trunk);
        // Replaces the dull finish that Cloth gave the trunk; the collar is a separate lump and
        // keeps its own.
        if (_look.Print == Print.Sequins)
        {
            trunk.Gloss = 0.5f;
            trunk.Sharp = 12;
        }
        // Sealed ahead of the add-ons, since AddCollar measures distances to this lump through On.
        trunk.Seal();
        AddCollar(lumps, trunk);
        AddNeckwear(lumps, trunk);
        AddGear(lumps, trunk);
        AddHonours(lumps, trunk);
        return Sealed(lumps);
    }

    /// <summary>
    /// Sets trunk.Paint by garment. Inside a painter the first matching test wins, so openings come
    /// before lapels, seams and buttons, and the base colour comes last. A Print shows only in the
    /// cases that call weave.At: Shirt, Polo, Tank and the default.
    /// </summary>
    private void PaintGarment(Lump trunk)
    {
        // The painters capture these locals and not the model, so values such as Seam are worked
        // out once per garment instead of once per spot.
        Top kind = _look.Top;
        Weave weave = _weave;
        bool plain = _look.Print == Print.None;
        bool vesty = Vesty;
        Vector3 top = _top;
        Vector3 trim = _trim;
        Vector3 skin = _skin;
        Vector3 seam = Seam;
        float neck = Neck;
        float hip = Hip;
        float shoulder = _body.Shoulder;
        float breast = _body.Deep * 0.25f; // what lies further forwards is the front of a garment
        switch (kind)
        {
            case Top.Suit:
            case Top.Jacket:
            case Top.Cardigan:
            case Top.Vest:
            {
                // The height where the front opening closes. For a Jacket it lies below the hem,
                // so the jacket hangs open all the way down.
                float end =
                    kind == Top.Jacket ? hip - 0.1f
                    : kind == Top.Vest ? neck - 0.17f
                    : neck - 0.20f;
                float spread = kind == Top.Jacket ? 0.50f : 0.60f;
                var inner = kind == Top.Jacket ? White : trim;
                trunk.Paint = spot =>
                {
                    // Half the width of the opening at this height. A Suit at neck - 0.10 is 0.10
                    // above its end, giving 0.10 * 0.60 = 0.06. Below the end the result turns
                    // negative and no spot can match. The Jacket starts from 0.030 instead and
                    // widens slowly, to about 0.039 at its hem.
                    float width = kind == Top.Jacket ? 0.030f + (spot.Y - end) * 0.10f : (spot.Y - end) * spread;
                    float x = MathF.Abs(spot.X);
                    if (spot.Z > breast && x < width)
                        return inner;
                    if (spot.Z > breast && x < width + 0.022f && spot.Y > end - 0.01f)
                        return kind == Top.Vest ? seam : top * 0.70f + Xyz(0.012f, 0.012f, 0.012f);
                    if (spot.Z > breast && x < 0.0035f)
                        return seam;
                    // Three buttons run down from end - 0.025 in steps of 0.036. They sit 0.016 to
                    // one side, clear of the centre seam, with a radius of about 0.008 (the square
                    // root of 0.00007).
                    if (spot.Z > breast && kind != Top.Jacket)
                        for (int i = 0; i < 3; i++)
                        {
                            float dx = spot.X - 0.016f;
                            float dy = spot.Y - (end - 0.025f - i * 0.036f);
                            if (dx * dx + dy * dy < 0.00007f)
                                return kind == Top.Vest ? Rgb(0xFFC93C) : seam * 0.6f;
                        }
                    // On a Vest the outer shoulder takes the trim colour, the same one SleeveInk
                    // returns, so the shirt sleeve appears to continue under the vest.
                    return kind == Top.Vest && MathF.Abs(spot.X) > shoulder + 0.004f && spot.Y > neck - 0.15f ? trim : top;
                };
                break;
            }
            case Top.Uniform:
                trunk.Paint = spot =>
                {
                    if (spot.Z > breast && MathF.Abs(spot.X) < (spot.Y - (neck - 0.135f)) * 0.7f)
                        return White;
                    // Abs folds left onto right, so one test covers both columns at 0.034 from the
                    // centre. i >> 1 runs 0, 0, 1, 1, 2, 2, which gives three rows at neck -
                    // 0.155, - 0.197 and - 0.239.
                    if (spot.Z > breast)
                        for (int i = 0; i < 6; i++)
                        {
                            float dx = MathF.Abs(spot.X) - 0.034f;
                            float dy = spot.Y - (neck - 0.155f - (i >> 1) * 0.042f);
                            if (dx * dx + dy * dy < 0.00011f)
                                return trim;
                        }
                    return top;
                };
                break;
            case Top.Whites:
                trunk.Paint = spot =>
                {
                    if (spot.Z > breast)
                        for (int i = 0; i < 6; i++)
                        {
                            // The fold is around x = 0.004, so the columns lie at 0.040 and
                            // -0.032.
                            float dx = MathF.Abs(spot.X - 0.004f) - 0.036f;
                            float dy = spot.Y - (neck - 0.13f - (i >> 1) * 0.045f);
                            if (dx * dx + dy * dy < 0.00009f)
                                return trim;
                        }
                    // The closing edge runs down one side, just beyond the button column at 0.040.
                    return MathF.Abs(spot.X - 0.052f) < 0.003f && spot.Z > breast ? top * 0.7f : top;
                };
                break;
            case Top.Shirt:
            case Top.Polo:
                trunk.Paint = spot =>
                {
                    // A V that closes at neck - 0.115. At neck - 0.05 its half width is 0.065 *
                    // 0.62, about 0.04. The Polo shows skin there, the Shirt an off-white.
                    if (spot.Z > breast && MathF.Abs(spot.X) < (spot.Y - (neck - 0.115f)) * 0.62f)
                        return kind == Top.Polo ? skin : White * 0.95f;
                    // The front strip darkens the weave instead of using one flat colour, so a
                    // print carries on through it. It runs the full length of a Shirt but stops at
                    // neck - 0.16 on a Polo.
                    if (spot.Z > breast && MathF.Abs(spot.X) < 0.004f && (kind == Top.Shirt || spot.Y > neck - 0.16f))
                        return weave.At(spot) * 0.6f;
                    return kind == Top.Polo && MathF.Abs(spot.Y - (neck - 0.165f)) < 0.017f ? trim : weave.At(spot);
                };
                break;
            case Top.Track:
                // The chest stripe is lowest in the middle and climbs outwards by 0.4: at x = 0.10
                // it is centred on neck - 0.095 instead of neck - 0.135. With no test on Z it also
                // goes round the back.
                trunk.Paint = spot =>
                    spot.Z > breast && MathF.Abs(spot.X) < 0.0045f ? trim * 0.8f
                    : MathF.Abs(spot.Y - (neck - 0.135f) - MathF.Abs(spot.X) * 0.4f) < 0.014f ? trim
                    : top;
                break;
            case Top.Hoodie:
                trunk.Paint = spot =>
                {
                    // Height measured from the middle of the pocket. Its slanted edges move
                    // inwards as y rises: 0.080 from the centre at the bottom, 0.044 at the top.
                    float y = spot.Y - (hip + 0.055f);
                    if (spot.Z > breast && MathF.Abs(y) < 0.036f && MathF.Abs(MathF.Abs(spot.X) - (0.062f - y * 0.5f)) < 0.004f)
                        return seam;
                    if (spot.Z > breast && MathF.Abs(MathF.Abs(spot.X) - 0.030f) < 0.006f && spot.Y > neck - 0.15f)
                        return trim;
                    return top;
                };
                break;
            case Top.Swim:
                trunk.Paint = spot => spot.Y is var y && MathF.Abs(y - (neck - 0.155f)) < 0.014f ? trim : top;
                break;
            case Top.Tank:
                trunk.Paint = spot =>
                {
                    // This Tank was not cut, so neckline and armholes are painted as skin. The
                    // neck is a half ellipse, 0.052 deep in front and 0.024 behind, and edge is 1
                    // on its rim. The arm line moves outwards below neck - 0.125: at neck - 0.16
                    // it has gained 0.035 * 1.4 = 0.049.
                    if (vesty)
                    {
                        float x = MathF.Abs(spot.X);
                        float y = spot.Y - (neck - 0.055f);
                        float scoop = spot.Z > 0 ? 0.052f : 0.024f;
                        float u = x / 0.058f;
                        float v = y / scoop;
                        float edge = MathF.Sqrt(u * u + v * v);
                        float arm = shoulder - 0.020f + MathF.Max(0, neck - 0.125f - spot.Y) * 1.4f;
                        if (edge < 1 || y > 0 && x < 0.058f || x > arm && spot.Y > neck - 0.16f)
                            return skin;
                        // The binding follows the skin test and so covers just a narrow rim
                        // outside the neck and inside the arm line. Swapping the two tests would
                        // paint the openings in trim.
                        if (edge < 1.16f || x > arm - 0.008f && spot.Y > neck - 0.165f)
                            return trim;
                    }
                    return plain && MathF.Abs(spot.Y - (neck - 0.185f)) < 0.012f ? trim : weave.At(spot);
                };
                break;
            case Top.Trunks:
                break;
            case Top.Robe:
                // The switch works on the distance outside the V: negative is skin, the next 0.022
                // is trim. In front at neck - 0.05 and x = 0.06 it is 0.06 - 0.05 = 0.01, so trim.
                // Spots that are not in front get 1 and fall through to the top colour.
                trunk.Paint = spot =>
                    (spot.Z > breast ? MathF.Abs(spot.X) - (spot.Y - neck + 0.15f) * 0.5f : 1) switch
                    {
                        < 0 => skin,
                        < 0.022f => trim,
                        _ => top,
                    };
                break;
            default:
                // Without a print there is no painter, and the trunk has just the ink it was
                // created with.
                trunk.Paint = plain ? null : spot => weave.At(spot);
                break;
        }
    }

    /// <summary>
    /// The four tests name different tops, so a look gets at most one collar. Tank, Swim, Trunks,
    /// Gown and Robe match none and get nothing.
    /// </summary>
    private void AddCollar(List<Lump> lumps, Lump trunk)
    {
        if (_look.Top is Top.Shirt or Top.Polo or Top.Suit or Top.Vest or Top.Uniform or Top.Jacket)
        {
            // The constant added for a Jacket keeps its collar lighter than the cloth even when
            // the ink is black. A Uniform has a white collar only with a tie.
            var collar = Cloth(
                _look.Top == Top.Polo ? _trim
                : _look.Top == Top.Jacket ? _top * 1.5f + Xyz(0.02f, 0.02f, 0.025f)
                : _look.Top == Top.Shirt ? _top * 1.05f
                : _look.Top == Top.Uniform && !_look.Has(Extra.Tie) ? _trim
                : White
            );
            collar.Ring(Xyz(0, Neck - 0.032f, 0), 0.052f, 0.016f, turn: Xyz(12, 0, 0));
            // The collar points run from the ring down to the chest. A Jacket's tips are found on
            // the trunk surface with On, while the others use a fixed share of the body's depth.
            foreach (int side in Sides)
                collar.Cone(
                    Xyz(side * 0.045f, Neck - 0.038f, 0.040f),
                    _look.Top == Top.Jacket
                        ? On(trunk, side * 0.062f, Neck - 0.100f, 0)
                        : Xyz(side * 0.034f, Neck - 0.078f, _body.Deep * 0.86f),
                    0.016f,
                    _look.Top == Top.Jacket ? 0.014f : 0.008f,
                    0.01f
                );
            lumps.Add(collar);
        }
        // A Hoodie's ring is wider and thicker than a Track collar, so it reads as a hood lying
        // folded at the neck.
        if (_look.Top is Top.Hoodie or Top.Track)
            lumps.Add(
                Cloth(_look.Top == Top.Track ? _trim : _top * 0.9f)
                    .Ring(
                        Xyz(0, Neck - 0.030f, -0.012f),
                        _look.Top == Top.Track ? 0.050f : 0.066f,
                        _look.Top == Top.Track ? 0.018f : 0.030f,
                        turn: Xyz(16, 0, 0)
                    )
            );
        if (_look.Top is Top.Tee or Top.Dress or Top.Cardigan)
            lumps.Add(Cloth(_trim).Ring(Xyz(0, Neck - 0.036f, 0), 0.050f, 0.010f, turn: Xyz(14, 0, 0)));
        if (_look.Top == Top.Whites)
            lumps.Add(Cloth(White).Ring(Xyz(0, Neck - 0.032f, 0), 0.050f, 0.018f));
    }
}
