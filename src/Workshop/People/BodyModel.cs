/*
 * Holds what the body's shapes share: colours converted once from the Look, flags that sort
 * garments into cases, and helpers that create lumps or find a point on one. The flags build on
 * each other, Strapless feeding both LongSleeve and Bare, so changing one can alter sleeves, skin
 * and cut together. The fields are filled from the constructor's Look and are readonly, so a model
 * describes one person.
 */
using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

/// <summary>Models everything below the head, standing still.</summary>
public sealed partial class BodyModel(Look look)
{
    private static readonly Vector3 White = Rgb(0xFFFDF7);

    private readonly Look _look = look;
    private readonly Physique _body = look.Physique;
    private readonly Vector3 _skin = Rgb(look.Skin);
    private readonly Vector3 _top = Rgb(look.TopInk);
    private readonly Vector3 _trim = Rgb(look.TopTrim);
    private readonly Vector3 _low = Rgb(look.BottomInk);
    private readonly Vector3 _shoe = Rgb(look.ShoeInk);
    private readonly Vector3 _extra = Rgb(look.ExtraInk);
    private readonly Weave _weave = Weave.Of(look);

    public Look Look => _look;

    /// <summary>
    /// Swim is left out even when Bottom is Shorts. KneeRadius tests Bottom alone, so such a look
    /// still gets the narrower 0.84 knee.
    /// </summary>
    public bool Shorts => !Skirted && _look.Bottom == Bottom.Shorts && _look.Top != Top.Swim;

    /// <summary>Half the width of a limb at its middle joint: the round overlap must match it exactly.</summary>
    public float ElbowRadius => _body.Arm * (LongSleeve ? 1.02f : 0.88f);
    public float KneeRadius => _body.Leg * (Skirted || _look.Bottom == Bottom.Shorts ? 0.84f : 0.98f);

    private bool Dressed => _look.Top is Top.Dress or Top.Gown or Top.Robe;
    private bool Skirted => Dressed || _look.Bottom is Bottom.Skirt or Bottom.LongSkirt;
    /// <summary>
    /// Needs a Gown with Lashes and without a Veil; every other Gown is covered and has long
    /// sleeves.
    /// </summary>
    private bool Strapless => _look.Top == Top.Gown && _look.Lashes && _look.Hat != Hat.Veil;

    /// <summary>
    /// For a Shirt or a Tee the print decides: Check gives a Shirt long sleeves and Stripes give
    /// them to a Tee, while other prints leave them short. Tops that are not named here are long.
    /// </summary>
    private bool LongSleeve =>
        _look.Top switch
        {
            Top.Shirt => _look.Print == Print.Check,
            Top.Tee => _look.Print == Print.Stripes,
            Top.Gown => !Strapless,
            _ => _look.Top is not (Top.Polo or Top.Tank or Top.Dress or Top.Swim or Top.Trunks),
        };

    /// <summary>
    /// Marks the Tank whose neckline is painted on rather than cut.
    /// </summary>
    private bool Vesty => _look.Top == Top.Tank && !_look.Lashes;
    private bool Bare => _look.Top is Top.Tank or Top.Swim or Top.Trunks || Strapless;
    private Vector3 SleeveInk => _look.Top == Top.Vest ? _trim : _top;
    private Vector3 Seam => _top * 0.62f;
    private float Neck => _body.Neck;
    private float Hip => _body.Hip;

    private static Lump Cloth(Vector3 ink) => new(ink) { Gloss = 0.06f, Sharp = 10 };

    private Lump Flesh() => Modelling.Flesh(_look);

    /// <summary>The point on the front of a lump at a given place, lifted a little.</summary>
    private static Vector3 On(Lump lump, float x, float y, float lift = 0)
    {
        // Starts well in front of the body and walks backwards along Z, using the distance to the
        // lump as the step, until it is within 0.0005 or 40 steps are used up.
        float z = 0.35f;
        for (int i = 0; i < 40; i++)
        {
            float distance = lump.Distance(Xyz(x, y, z));
            if (distance < 0.0005f)
                break;
            // Taking only 0.8 of the distance lowers the risk of stepping through the surface
            // where the reported distance is too large.
            z -= distance * 0.8f;
            // Passing the middle of the body means the line missed the lump. The caller then gets
            // a fixed point at z = 0.05, without the lift.
            if (z < 0)
                return Xyz(x, y, 0.05f);
        }
        return Xyz(x, y, z + lift);
    }
}
