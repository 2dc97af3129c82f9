/*
 * Models legs and shoes, standing or seated. Leg takes its joints from _body, while Lap works out
 * seated ones for both sides; both hand them to LegOn, which builds the limb, asks Shoe for the
 * foot and adds shorts if they are worn. Lap then puts a skirt or seat, and any apron, into the
 * same list. Both finish by passing the list through Sealed, so shapes and cuts are added before
 * that.
 */
using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

public sealed partial class BodyModel
{
    public List<Lump> Leg(int side) => Sealed(LegOn(_body.ThighAt(side), _body.KneeAt(side), _body.AnkleAt(side), side));

    /// <summary>The lower half in a chair, modelled as one piece so that the lap is right.</summary>
    public List<Lump> Lap(bool fromBehind)
    {
        List<Lump> lumps = [];
        // A child's feet dangle; all others reach the floor.
        float drop = _look.Build == Build.Child ? 0.12f : 0.185f;
        // The thigh grows with the body: a _body.Hip of 0.235 gives 0.135, one of 0.26 about
        // 0.149.
        float reach = 0.135f * (_body.Hip / 0.235f);
        foreach (int side in Sides)
        {
            Vector3 hip = Xyz(side * _body.Gap, Hip, 0.01f);
            Vector3 knee = Xyz(side * _body.Gap * 1.15f, Hip - 0.006f, reach);
            Vector3 ankle = Xyz(side * _body.Gap * 1.15f, Hip - drop, reach + 0.006f);
            lumps.AddRange(LegOn(hip, knee, ankle, side));
        }
        if (Skirted)
        {
            var ink = Dressed ? _top : _low;
            var skirt = Cloth(ink);
            skirt.Cone(Xyz(0, Hip + 0.05f, 0), Xyz(0, Hip + 0.005f, 0.02f), _body.Waist * 0.90f, _body.Waist * 1.02f);
            foreach (int side in Sides)
                skirt.Cone(
                    Xyz(side * _body.Gap, Hip + 0.004f, 0.02f),
                    Xyz(side * _body.Gap * 1.2f, Hip + 0.000f, reach + 0.004f),
                    _body.Leg * 1.25f,
                    _body.Leg * 1.36f,
                    0.05f
                );
            if (_look.Top == Top.Gown)
                foreach (int side in Sides)
                    skirt.Cone(
                        Xyz(side * _body.Gap * 1.1f, Hip, reach),
                        Xyz(side * _body.Gap * 1.2f, Hip - 0.10f, reach + 0.004f),
                        _body.Leg * 1.3f,
                        _body.Leg * 1.45f,
                        0.05f
                    );
            Weave weave = Dressed ? _weave : new Weave(ink);
            // On a lap the cloth runs along Z at almost one height, so Y alone would smear the
            // pattern. With Y + Z, two spots 0.05 apart along the thigh are 0.05 apart in the
            // weave too.
            skirt.Paint = spot => weave.At(spot.X, spot.Y + spot.Z);
            lumps.Add(skirt);
        }
        else
        {
            var seat = Cloth(_low);
            seat.Egg(Xyz(0, Hip + 0.018f, 0.003f), Xyz(_body.Waist * 0.98f, 0.062f, _body.Deep + 0.006f));
            foreach (int side in Sides)
                seat.Ball(Xyz(side * _body.Gap, Hip, 0.01f), _body.Leg + 0.004f, 0.03f);
            lumps.Add(seat);
        }
        if (_look.Has(Extra.Apron))
        {
            var apron = Cloth(_extra);
            foreach (int side in Sides)
                apron.Cone(
                    Xyz(side * _body.Gap * 0.7f, Hip + 0.022f, 0.03f),
                    Xyz(side * _body.Gap * 0.9f, Hip + 0.018f, reach),
                    _body.Leg * 1.1f,
                    _body.Leg * 1.1f,
                    0.04f
                );
            lumps.Add(apron);
        }
        // From behind the seat hides the shins, but it is drawn first: they would seem to stand on the cushion.
        if (fromBehind)
            foreach (Lump lump in lumps)
                lump.Box(Xyz(0, Hip - _body.Leg * 1.1f - 0.3f, 0), Xyz(0.5f, 0.3f, 0.5f), 0.01f, 0.02f, Weld.Cut);
        // For a view from behind, each lump has by now been cut off below Hip - _body.Leg * 1.1:
        // the box's centre is 0.3 lower and it reaches 0.3 up. A cut works only on what came
        // before it, so a lump or shape added after that loop would keep its lower part.
        return Sealed(lumps);
    }

    private List<Lump> LegOn(Vector3 hip, Vector3 knee, Vector3 ankle, int side)
    {
        List<Lump> lumps = [];
        bool shorts = !Skirted && _look.Bottom == Bottom.Shorts;
        bool swim = _look.Top == Top.Swim;
        var leg = new Lump(Skirted || shorts ? _skin : _low) { Skin = Skirted || shorts ? 1 : 0, Gloss = 0.07f };
        if (Skirted || shorts)
        {
            leg.Cone(hip, knee, _body.Leg * 0.92f, _body.Leg * 0.84f).Cone(knee, ankle, _body.Leg * 0.84f, _body.Leg * 0.74f, 0.012f);
            if (!Dressed && !swim && _look.Top != Top.Trunks && (_look.Build != Build.Elder || !_look.Lashes))
            {
                Vector3 skin = _skin;
                float sock = ankle.Y + 0.034f;
                // The sock is painted, not modelled, up to 0.034 above the ankle. Height alone
                // decides, so the shin has to hang down.
                leg.Paint = spot => spot.Y < sock ? Rgb(0xFFFDF7) : skin;
            }
        }
        else
            leg.Cone(hip, knee, _body.Leg * 1.04f, _body.Leg * 0.98f)
                .Cone(knee, ankle + Xyz(0, 0.042f, 0), _body.Leg * 0.98f, _body.Leg * 0.92f, 0.01f);
        lumps.Add(leg);
        lumps.Add(Shoe(ankle, side));
        if (shorts)
        {
            var cloth = Cloth(_low);
            cloth.Upper = true;
            var hem = hip + (knee - hip) * (swim ? 0.15f : 0.80f);
            cloth.Cone(hip, hem, _body.Leg * 1.08f, _body.Leg * 1.24f);
            var down = Vector3.Normalize(knee - hip);
            // The shorts' cone has a round end that bulges past the hem. This one starts 0.070
            // further on with a radius of 0.070, so the cut just reaches the hem and opens it. Hip
            // and knee must differ, or Normalize has no direction to give.
            cloth.Cone(hem + down * 0.070f, hem + down * 0.2f, 0.070f, 0.08f, 0.008f, Weld.Cut);
            lumps.Add(cloth);
        }
        return lumps;
    }

    private Lump Shoe(Vector3 ankle, int side)
    {
        var shoe = new Lump(_shoe)
        {
            Gloss = 0.30f,
            Sharp = 20,
            Lower = true,
        };
        shoe.Egg(Xyz(ankle.X + side * 0.004f, ankle.Y - 0.010f, ankle.Z + 0.030f), Xyz(0.051f, 0.036f, 0.078f));
        shoe.Ball(ankle - Xyz(0, 0.006f, 0.006f), _body.Leg * 0.90f, 0.02f);
        float sole = ankle.Y - 0.045f;
        // The top of this box is at sole - 0.05 + 0.052 = sole + 0.002. It flattens the egg, which
        // reaches down to sole - 0.001.
        shoe.Box(Xyz(ankle.X, sole - 0.05f, ankle.Z), Xyz(0.2f, 0.052f, 0.2f), 0.002f, 0.006f, Weld.Cut);
        Vector3 leather = _shoe;
        // The weights add up to 1, so a grey of 0.7 counts as 0.7 and gets a darker sole of 0.434.
        // Leather at 0.6 or below gets a pale one, so the sole stands out either way.
        Vector3 rubber = Vector3.Dot(leather, Xyz(0.3f, 0.5f, 0.2f)) > 0.6f ? leather * 0.62f : Rgb(0xFFF8EC);
        shoe.Paint = spot => spot.Y < sole + 0.017f ? rubber : leather;
        return shoe;
    }
}
