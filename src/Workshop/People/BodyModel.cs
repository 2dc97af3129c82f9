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

    public bool Shorts => !Skirted && _look.Bottom == Bottom.Shorts && _look.Top != Top.Swim;

    /// <summary>Half the width of a limb at its middle joint: the round overlap must match it exactly.</summary>
    public float ElbowRadius => _body.Arm * (LongSleeve ? 1.02f : 0.88f);
    public float KneeRadius => _body.Leg * (Skirted || _look.Bottom == Bottom.Shorts ? 0.84f : 0.98f);

    private bool Dressed => _look.Top is Top.Dress or Top.Gown or Top.Robe;
    private bool Skirted => Dressed || _look.Bottom is Bottom.Skirt or Bottom.LongSkirt;
    private bool Strapless => _look.Top == Top.Gown && _look.Lashes && _look.Hat != Hat.Veil;

    private bool LongSleeve =>
        _look.Top switch
        {
            Top.Shirt => _look.Print == Print.Check,
            Top.Tee => _look.Print == Print.Stripes,
            Top.Gown => !Strapless,
            _ => _look.Top is not (Top.Polo or Top.Tank or Top.Dress or Top.Swim or Top.Trunks),
        };

    private bool Vesty => _look.Top == Top.Tank && !_look.Lashes;
    private bool Bare => _look.Top is Top.Tank or Top.Swim or Top.Trunks || Strapless;
    private Vector3 SleeveInk => _look.Top == Top.Vest ? _trim : _top;
    private Vector3 Seam => _top * 0.62f;
    private float Neck => _body.Neck;
    private float Hip => _body.Hip;

    /// <summary>What lies further forwards is the front of a garment.</summary>
    private float Breast => _body.Deep * 0.25f;

    private static Lump Cloth(Vector3 ink) => new(ink) { Gloss = 0.06f, Sharp = 10 };

    private Lump Flesh() => Modelling.Flesh(_look);

    /// <summary>Pattern of the cloth: it runs round the body and up.</summary>
    private Vector3 Weave(float around, float up)
    {
        switch (_look.Print)
        {
            case Print.Stripes:
                return (up * 21 - MathF.Floor(up * 21)) < 0.42f ? _trim : _top;
            case Print.Band:
                return MathF.Abs(up - (_body.Neck - 0.145f)) < 0.026f ? _trim : _top;
            case Print.Dots:
            {
                float across = around * 17;
                float along = up * 17;
                int row = (int)MathF.Floor(along);
                across += (row & 1) * 0.5f;
                float x = across - MathF.Floor(across) - 0.5f;
                float y = along - row - 0.5f;
                return x * x + y * y < 0.075f ? _trim : _top;
            }
            case Print.Check:
            {
                float across = around * 15;
                float along = up * 15;
                across -= MathF.Floor(across);
                along -= MathF.Floor(along);
                return _top * ((across < 0.42f ? 0.62f : 1) * (along < 0.42f ? 0.62f : 1))
                    + _trim * ((across is > 0.68f and < 0.76f ? 0.35f : 0) + (along is > 0.68f and < 0.76f ? 0.35f : 0));
            }
            case Print.Floral:
            case Print.Palm:
            {
                float count = _look.Print == Print.Palm ? 10 : 11.5f;
                float across = around * count;
                float along = up * count;
                int row = (int)MathF.Floor(along);
                across += (row & 1) * 0.5f;
                int column = (int)MathF.Floor(across);
                float luck = Hash(column, row);
                float x = across - column - 0.5f + (luck - 0.5f) * 0.3f;
                float y = along - row - 0.5f + (Hash(row, column) - 0.5f) * 0.3f;
                float radius = MathF.Sqrt(x * x + y * y);
                float angle = MathF.Atan2(y, x) + luck * 6;
                float petal = 0.25f + 0.12f * MathF.Cos(angle * 5);
                if (radius < 0.10f)
                    return _look.Print == Print.Palm ? Rgb(0xFFFFFF) : Rgb(0xFFD24D);
                if (radius < petal + 0.04f)
                    return luck < 0.5f ? _trim
                        : _look.Print == Print.Palm ? Rgb(0x2FA37C)
                        : Rgb(0xFF7FA5);
                return _top;
            }
            case Print.Sequins:
            {
                float across = around * 40;
                float along = up * 40;
                int row = (int)MathF.Floor(along);
                across += (row & 1) * 0.5f;
                int column = (int)MathF.Floor(across);
                float luck = Hash(column, row);
                float x = across - column - 0.5f;
                float y = along - row - 0.5f;
                return x * x + y * y > 0.20f ? _top * 0.80f
                    : luck > 0.88f ? _trim * 1.25f
                    : _top * (0.88f + luck * 0.30f);
            }
        }
        return _top;
    }

    private Vector3 Weave(Vector3 spot) => Weave(MathF.Atan2(spot.X, spot.Z) * 0.125f, spot.Y);

    /// <summary>The point on the front of a lump at a given place, lifted a little.</summary>
    private static Vector3 On(Lump lump, float x, float y, float lift = 0)
    {
        float z = 0.35f;
        for (int i = 0; i < 40; i++)
        {
            float distance = lump.Distance(Xyz(x, y, z));
            if (distance < 0.0005f)
                break;
            z -= distance * 0.8f;
            if (z < 0)
                return Xyz(x, y, 0.05f);
        }
        return Xyz(x, y, z + lift);
    }
}
