/*
 * Models what hangs on the hip bone, and the arms. Hips builds a seat or, if Skirted, a skirt,
 * then adds apron, float, bag and tail as the look asks. The other public methods all lead to the
 * Arm that takes an elbow and a wrist: it starts with Hand, adds either LongSleeveOn or bare flesh
 * with its short sleeve and watch, and ends with the braid. Arm pieces are placed from the joints,
 * so a new pose needs only another elbow and wrist. Each list goes through Sealed once it is
 * complete.
 */
using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

public sealed partial class BodyModel
{
    /// <summary>Trousers' seat or skirt, on the hip bone.</summary>
    public List<Lump> Hips()
    {
        List<Lump> lumps = [];
        if (!Skirted)
        {
            var seat = Cloth(_low);
            seat.Egg(Xyz(0, Hip + 0.018f, 0.003f), Xyz(_body.Waist * 0.98f, 0.062f, _body.Deep + 0.006f));
            foreach (int side in Sides)
                seat.Ball(_body.ThighAt(side) + Xyz(0, -0.004f, 0), _body.Leg + 0.003f, 0.03f);
            if (_look.Top is not (Top.Swim or Top.Track or Top.Hoodie))
            {
                Vector3 low = _low;
                float hip = Hip;
                // Paints a belt from Hip + 0.019 to Hip + 0.041, with a buckle 0.032 wide at the
                // front only. The small sum added keeps the belt off pure black when _low is
                // black.
                seat.Paint = spot =>
                    MathF.Abs(spot.Y - hip - 0.030f) < 0.011f
                        ? (spot.Z > 0 && MathF.Abs(spot.X) < 0.016f ? Rgb(0xF2C14A) : low * 0.45f + Xyz(0.02f, 0.01f, 0.005f))
                        : low;
            }
            lumps.Add(seat);
        }
        else
        {
            var ink = Dressed ? _top : _low;
            float hem =
                _look.Top == Top.Gown || _look.Bottom == Bottom.LongSkirt ? Hip - 0.185f
                : _look.Build == Build.Elder ? Hip - 0.125f
                : Hip - 0.085f;
            float flare =
                _look.Top == Top.Gown ? 0.150f
                : _look.Build == Build.Stout ? 0.200f
                : 0.172f;
            var skirt = Cloth(ink);
            skirt.Cone(Xyz(0, Hip + 0.055f, 0), Xyz(0, hem - 0.03f, 0), _body.Waist * 0.86f, flare);
            // The skirt's cone would end in a dome; this box, whose top is just at hem, cuts it
            // level.
            skirt.Box(Xyz(0, hem - 0.3f, 0), Xyz(0.5f, 0.3f, 0.5f), 0.004f, 0.016f, Weld.Cut);
            int folds = Dressed ? 13 : 17;
            float waist = Hip + 0.05f;
            // The number of folds has to be whole. Behind the body Atan2 jumps from pi to -pi, and
            // the sine of a whole multiple is 0 on both sides; 13.5 folds would give -1 on one and
            // 1 on the other, a ridge down the back.
            skirt.Bump = spot => 0.0035f * MathF.Sin(MathF.Atan2(spot.X, spot.Z) * folds) * Step(waist, hem, spot.Y);
            Weave weave = Dressed ? _weave : new Weave(ink);
            Vector3? border = _look.Print == Print.Sequins ? null : _trim;
            // Times 0.17 turns the angle into a length round a skirt of about that radius, so the
            // pattern has much the same scale across as down. The lowest 0.020 takes the trim,
            // unless sequins have left border null.
            skirt.Paint = spot =>
                spot.Y < hem + 0.020f && border is { } trim ? trim : weave.At(MathF.Atan2(spot.X, spot.Z) * 0.17f, spot.Y);
            if (_look.Print == Print.Sequins)
            {
                skirt.Gloss = 0.5f;
                skirt.Sharp = 12;
            }
            lumps.Add(skirt);
            if (Dressed)
                lumps.Add(
                    new Lump(_look.Top is Top.Gown or Top.Robe ? _trim : Mix(_top, _trim, 0.8f)) { Gloss = 0.1f }.Ring(
                        Xyz(0, Hip + 0.072f, 0.003f),
                        _body.Waist * 0.90f,
                        0.016f
                    )
                );
        }
        if (_look.Has(Extra.Apron))
        {
            var apron = Cloth(_extra);
            apron.Cone(Xyz(0, Hip + 0.05f, 0.012f), Xyz(0, Hip - 0.09f, 0.018f), _body.Waist * 0.92f, _body.Waist + 0.012f);
            apron.Box(Xyz(0, Hip - 0.375f, 0), Xyz(0.5f, 0.3f, 0.5f), 0.004f, 0.01f, Weld.Cut);
            apron.Box(Xyz(0, 0.3f, -0.27f + _body.Deep * 0.3f), Xyz(0.4f, 0.5f, 0.3f), 0.005f, 0.01f, Weld.Cut);
            lumps.Add(apron);
        }
        if (_look.Has(Extra.Float))
        {
            var ring = new Lump(_extra) { Gloss = 0.6f, Sharp = 26 };
            ring.Ring(Xyz(0, Hip + 0.045f, 0), 0.155f, 0.056f);
            ring.Paint = spot =>
            {
                // The angle runs from -pi to pi, so this gives about -4 to 4: eight stripes of 45
                // degrees. The & 1 below works for negative numbers too, -1 giving 1 and -2 giving
                // 0, so the colours keep alternating all the way round.
                float around = MathF.Atan2(spot.X, spot.Z) * 1.2732f;
                return ((int)MathF.Floor(around) & 1) == 0 ? Rgb(0xFF5A5F) : Rgb(0xFFFDF7);
            };
            lumps.Add(ring);
        }
        if (_look.Has(Extra.Bag))
        {
            var bag = new Lump(_extra) { Gloss = 0.35f };
            bag.Box(Xyz(_body.Waist + 0.058f, Hip - 0.015f, 0.035f), Xyz(0.026f, 0.046f, 0.058f), 0.018f);
            bag.Ring(Xyz(_body.Waist + 0.056f, Hip + 0.040f, 0.035f), 0.036f, 0.0075f, turn: Xyz(0, 0, 90));
            lumps.Add(bag);
        }
        if (_look.Has(Extra.CatTail))
        {
            Vector3 root = Xyz(0, Hip, -0.10f);
            Vector3 bend = Xyz(0.13f, Hip - 0.02f, -0.21f);
            Vector3 tip = Xyz(0.20f, Hip + 0.15f, -0.22f);
            lumps.Add(Cloth(Rgb(_look.HairInk)).Cone(root, bend, 0.024f, 0.028f).Cone(bend, tip, 0.028f, 0.032f, 0.03f));
            lumps.Add(Cloth(White).Ball(tip + Xyz(0.004f, 0.012f, 0), 0.032f));
        }
        return Sealed(lumps);
    }

    public List<Lump> Arm(int side) => Arm(side, _body.ElbowAt(side), _body.WristAt(side));

    /// <summary>Without what only shows on the forearm.</summary>
    public List<Lump> UpperArm(int side) => Arm(side, _body.ElbowAt(side), _body.WristAt(side), hasCuff: false);

    /// <summary>
    /// hasCuff only changes the colour at the end of a long sleeve; hand, forearm and braid are
    /// built either way. Elbow and wrist must differ, or along has no direction and what is placed
    /// by it has no position.
    /// </summary>
    public List<Lump> Arm(int side, Vector3 elbow, Vector3 wrist, bool hasCuff = true)
    {
        List<Lump> lumps = [];
        Vector3 shoulder = _body.ShoulderAt(side);
        var along = Vector3.Normalize(wrist - elbow);
        lumps.Add(Hand(side, elbow, wrist, along));
        if (LongSleeve)
            lumps.Add(LongSleeveOn(shoulder, elbow, wrist, hasCuff));
        else
        {
            Lump arm = Flesh();
            arm.Cone(shoulder, elbow, _body.Arm * 0.98f, _body.Arm * 0.88f)
                .Cone(elbow, wrist, _body.Arm * 0.88f, _body.Arm * 0.78f, 0.035f);
            lumps.Add(arm);
            if (!Bare)
                lumps.Add(ShortSleeveOn(shoulder, elbow));
            if (_look.Has(Extra.Watch))
                lumps.Add(new Lump(_extra) { Gloss = 0.5f, Lower = true }.Ring(wrist - along * 0.012f, _body.Arm * 0.80f, 0.009f));
        }
        if (_look.Has(Extra.Braid))
        {
            Lump braid = Gold();
            braid.Lower = true;
            // The cone alone is a bulb round the wrist, thicker than a sleeve. The box with
            // Weld.Keep leaves a slab of it 0.028 high, and has to come second, as it works on
            // what is already there.
            lumps.Add(
                braid
                    .Cone(wrist - along * 0.034f, wrist - along * 0.030f, _body.Arm * 1.1f, _body.Arm * 1.1f)
                    .Box(wrist - along * 0.026f, Xyz(0.1f, 0.014f, 0.1f), 0.004f, 0.004f, Weld.Keep)
            );
        }
        return Sealed(lumps);
    }

    private Lump Hand(int side, Vector3 elbow, Vector3 wrist, Vector3 along)
    {
        bool glove = _look.Has(Extra.Gloves) || _look.Has(Extra.WhiteGloves);
        Lump hand = glove ? new Lump(_look.Has(Extra.WhiteGloves) ? White : _extra) { Gloss = 0.1f } : Flesh();
        hand.Lower = true;
        hand.Egg(wrist + along * 0.020f, Xyz(_body.Arm * 0.92f, _body.Arm * 1.08f, _body.Arm * 1.0f))
            .Ball(wrist + along * 0.012f + Xyz(-side * 0.018f, 0, 0.034f), _body.Arm * 0.42f, 0.012f);
        // At 0.95 to 0.85 of _body.Arm the glove's shaft covers a bare forearm, which is 0.88 at
        // most, but stays hidden under a long sleeve, which is 1.00 at least.
        if (glove)
            hand.Cone(elbow + (wrist - elbow) * 0.3f, wrist, _body.Arm * 0.95f, _body.Arm * 0.85f, 0.01f);
        return hand;
    }

    private Lump LongSleeveOn(Vector3 shoulder, Vector3 elbow, Vector3 wrist, bool hasCuff)
    {
        Vector3 ink = SleeveInk;
        var along = Vector3.Normalize(wrist - elbow);
        Lump sleeve = Cloth(ink);
        sleeve
            .Cone(shoulder, elbow, _body.Arm * 1.10f, _body.Arm * 1.02f)
            .Cone(elbow, wrist - along * 0.010f, _body.Arm * 1.02f, _body.Arm * 1.00f, 0.008f);
        Vector3 cuff =
            !hasCuff ? ink
            : _look.Top is Top.Uniform or Top.Whites or Top.Robe ? _trim
            : _look.Top is Top.Suit ? Rgb(0xFFFDF7)
            : _look.Top is Top.Track or Top.Hoodie or Top.Jacket ? ink * 0.72f
            : _look.Print == Print.None ? ink * 0.88f
            : _trim;
        Vector3? stripe = _look.Top == Top.Track ? _trim : null;
        Weave weave = _look.Print == Print.None ? new Weave(ink) : _weave;
        // The cuff is tested first, so it takes the last 0.030 before the wrist and a track stripe
        // stops there.
        sleeve.Paint = spot =>
            Vector3.Dot(spot - wrist, along) > -0.030f ? cuff
            : stripe is { } trim && MathF.Abs(spot.Z) < 0.011f ? trim
            : weave.At(spot.Z, spot.Y);
        return sleeve;
    }

    private Lump ShortSleeveOn(Vector3 shoulder, Vector3 elbow)
    {
        Lump sleeve = Cloth(_top);
        sleeve.Upper = true;
        Vector3 hem = shoulder + (elbow - shoulder) * 0.52f;
        sleeve.Cone(shoulder, hem, _body.Arm * 1.12f, _body.Arm * 1.28f);
        var down = Vector3.Normalize(elbow - shoulder);
        // Starts 0.058 beyond the hem with a radius of 0.058, so the cut just touches the hem and
        // opens the sleeve's rounded end.
        sleeve.Cone(hem + down * 0.058f, hem + down * 0.16f, 0.058f, 0.07f, 0.008f, Weld.Cut);
        Weave weave = _look.Print == Print.Band ? new Weave(_top) : _weave;
        Vector3? border = _look.Print == Print.Palm ? null : _trim;
        // The border is the last 0.012 before the hem, measured along the arm and not by height,
        // so it stays level with the hem in any pose.
        sleeve.Paint = spot => border is { } trim && Vector3.Dot(spot - hem, down) > -0.012f ? trim : weave.At(spot.Z, spot.Y);
        return sleeve;
    }
}
