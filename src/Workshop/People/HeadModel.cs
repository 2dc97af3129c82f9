using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

public enum Expression
{
    Calm,
    Blink,
    Joy,
    Talk,
}

/// <summary>Models a head around its own centre: skull, face, hair, hat, glasses.</summary>
public sealed partial class HeadModel
{
    /// <summary>Where it sits on the neck.</summary>
    public static readonly Vector3 Pivot = new(0, -0.165f, -0.01f);

    private static readonly Vector3 Lid = Rgb(0x241718);

    private readonly Look _look;
    private readonly Lump _skull;
    private readonly Vector3 _skin;
    private readonly Vector3 _hair;
    private readonly bool _behind;

    /// <param name="face">False for a head that is seen from behind.</param>
    public HeadModel(Look look, Expression expression, bool face)
    {
        _look = look;
        _behind = !face;
        _skin = Rgb(_look.Skin);
        _hair = Rgb(_look.HairInk);
        bool wide = _look.Build is Build.Stout;
        float jaw =
            wide ? 0.195f
            : _look.Build == Build.Slim ? 0.166f
            : _look.Build == Build.Broad ? 0.186f
            : 0.178f;
        _skull = Flesh(look);
        _skull.Egg(Xyz(0, 0.02f, 0), Xyz(0.196f, 0.18f, 0.186f)).Egg(Xyz(0, -0.068f, 0.022f), Xyz(jaw, 0.115f, 0.155f), 0.07f);
        _skull
            .Egg(Xyz(-0.197f, -0.035f, -0.005f), Xyz(0.026f, 0.042f, 0.03f), 0.02f)
            .Egg(Xyz(0.197f, -0.035f, -0.005f), Xyz(0.026f, 0.042f, 0.03f), 0.02f);
        _skull.Seal();
        if (face)
            Face(expression);
        Front.Add(_skull);
        Hairdo();
        UnderHat();
        Beards();
        Glasses(face);
        Hats();
        Oddities();
        if (!face)
        {
            // From behind the hair hangs over the back in one piece with the head.
            Front.AddRange(Tail);
            Tail.Clear();
        }
        Sealed(Front);
        Sealed(Tail);
    }

    /// <summary>With a face it begins: eye, brow, eye, brow, nose, skull; lashes follow their eye.</summary>
    public List<Lump> Front { get; } = [];

    /// <summary>Long hair behind the shoulders.</summary>
    public List<Lump> Tail { get; } = [];

    private bool Child => _look.Build == Build.Child;

    private Vector3 OnFace(float x, float y, float lift = 0)
    {
        float z = 0.3f;
        for (int i = 0; i < 40; i++)
        {
            float distance = _skull.Distance(Xyz(x, y, z));
            if (distance < 0.0005f)
                break;
            z -= distance * 0.8f;
        }
        return Xyz(x, y, z + lift);
    }

    private void Face(Expression expression)
    {
        PaintFace(expression);
        foreach (int side in Sides)
            AddEye(side, expression);
        var nose = new Lump(Mix(_skin, _skin * Xyz(1f, 0.72f, 0.66f), 0.55f))
        {
            Skin = 1,
            Gloss = 0.22f,
            Sharp = 22,
        };
        float size =
            _look.Build is Build.Elder or Build.Stout ? 1.3f
            : Child ? 0.85f
            : 1;
        nose.Egg(OnFace(0, -0.066f, 0.004f), Xyz(0.019f, 0.016f, 0.017f) * size);
        Front.Add(nose);
    }

    private void PaintFace(Expression expression)
    {
        Vector3 skin = _skin;
        var blush = Rgb(0xF0605A);
        bool painted = _look.Has(Extra.Lips);
        var lips = painted ? Rgb(0xD42B4B) : Mix(_skin * 0.35f, Rgb(0x8A2B22), 0.6f);
        bool freckles = _look.Has(Extra.Freckles);
        bool stubble = _look.Beard == Beard.Stubble;
        var shade = Mix(_skin, _hair, 0.38f);
        float mouthY = -0.112f;
        float deep = Vector3.Dot(_skin, Xyz(0.33f, 0.33f, 0.33f)) < 0.2f ? 0.32f : 0.42f;
        // Between beard and moustache no closed lips are to be seen, only a smile.
        bool bearded = _look.Beard is Beard.Full or Beard.Long;
        bool smiles = expression == Expression.Joy || bearded && expression != Expression.Talk;
        bool open = smiles || expression == Expression.Talk;
        _skull.Paint = spot =>
        {
            if (spot.Z < 0)
                return skin;
            var colour = skin;
            if (stubble)
                colour = Mix(colour, shade, Step(-0.085f, -0.115f, spot.Y - 0.35f * MathF.Max(0, MathF.Abs(spot.X) - 0.05f)) * 0.75f);
            float cheekX = MathF.Abs(spot.X) - 0.118f;
            float cheekY = spot.Y + 0.083f;
            colour = Mix(
                colour,
                Mix(colour, blush, 0.75f),
                deep * Step(0.052f, 0.010f, MathF.Sqrt(cheekX * cheekX + cheekY * cheekY * 1.5f))
            );
            if (freckles)
                for (int i = 0; i < 6; i++)
                {
                    float dotX = MathF.Abs(spot.X) - 0.085f - 0.016f * (i % 3);
                    float dotY = spot.Y + 0.072f + 0.017f * (i / 3) + 0.004f * (i % 2);
                    if (dotX * dotX + dotY * dotY < 0.00002f)
                        colour = Mix(colour, skin * Xyz(0.6f, 0.4f, 0.3f), 0.8f);
                }
            float x = spot.X;
            float y = spot.Y - mouthY;
            if (open)
            {
                float width = smiles ? 0.052f : 0.030f;
                float height = smiles ? 0.046f : 0.034f;
                float top = smiles ? 0.010f + 2.2f * x * x : 0.014f - 3f * x * x;
                float u = x / width;
                float v = (y - 0.012f) / height;
                if (u * u + v * v < 1 && y < top)
                {
                    var mouth = Rgb(0x6E1A22);
                    if (smiles && y > top - 0.013f)
                        mouth = Rgb(0xFFFDF6);
                    else if (x * x / (width * width * 0.5f) + (y + 0.034f) * (y + 0.034f) / 0.0005f < 1)
                        mouth = Rgb(0xEF6B6B);
                    return mouth;
                }
                if (painted && u * u * 0.8f + v * v * 0.72f < 1 && y < top + 0.008f)
                    return lips;
            }
            else
            {
                float arc = 8.5f * x * x - 0.013f;
                float thick = painted ? 0.0105f * (1 - MathF.Abs(x) / 0.056f) + 0.0035f : 0.0058f;
                if (MathF.Abs(x) < 0.052f && MathF.Abs(y - arc) < thick)
                    return lips;
            }
            return colour;
        };
    }

    /// <summary>A glossy bead set into the face, and its brow.</summary>
    private void AddEye(int side, Expression expression)
    {
        float eyeX = Child ? 0.080f : 0.076f;
        float eyeY = Child ? -0.045f : -0.030f;
        float big =
            Child ? 1.14f
            : _look.Lashes ? 1.08f
            : 1f;
        if (_look.Build == Build.Elder)
            big = 0.90f;
        var at = OnFace(side * eyeX, eyeY);
        float turn = side * 22;
        if (expression is Expression.Blink or Expression.Joy)
        {
            var line = new Lump(Lid) { Gloss = 0.05f };
            float bend = expression == Expression.Joy ? 0.020f : -0.012f;
            for (int i = 0; i < 4; i++)
            {
                float from = (i - 2) / 2f;
                float to = (i - 1) / 2f;
                line.Cone(
                    OnFace(side * eyeX + from * 0.028f, eyeY - 0.004f + bend * (1 - from * from), -0.001f),
                    OnFace(side * eyeX + to * 0.028f, eyeY - 0.004f + bend * (1 - to * to), -0.001f),
                    0.0072f,
                    0.0072f
                );
            }
            Front.Add(line);
        }
        else
        {
            float wide = 0.0295f * big;
            float high = 0.0425f * big;
            var eye = new Lump(Lid) { Gloss = 0.25f, Sharp = 60 };
            eye.Egg(at + Xyz(0, 0, -0.004f), Xyz(wide, high, 0.013f), turn: Xyz(6, turn, 0));
            var low = Rgb(_look.EyeInk);
            eye.Paint = spot =>
            {
                float dx = spot.X - at.X;
                float dy = spot.Y - at.Y;
                float glintX = dx + wide * 0.30f;
                float glintY = dy - high * 0.40f;
                if (glintX * glintX / (wide * wide * 0.17f) + glintY * glintY / (high * high * 0.10f) < 1)
                    return Xyz(1.25f, 1.25f, 1.25f);
                glintX = dx - wide * 0.38f;
                glintY = dy + high * 0.42f;
                if (glintX * glintX + glintY * glintY < wide * wide * 0.05f)
                    return Xyz(0.8f, 0.8f, 0.85f);
                return Mix(Lid, low, Step(0.15f, -0.85f, dy / high));
            };
            Front.Add(eye);
            if (_look.Lashes)
            {
                var lash = new Lump(Lid) { Gloss = 0 };
                lash.Cone(
                    OnFace(side * (eyeX + wide * 0.45f), eyeY + high * 0.80f, 0.001f),
                    OnFace(side * (eyeX + wide * 1.45f), eyeY + high * 1.02f, 0.007f),
                    0.0075f,
                    0.0028f
                );
                lash.Cone(
                    OnFace(side * (eyeX + wide * 0.80f), eyeY + high * 0.45f, 0.001f),
                    OnFace(side * (eyeX + wide * 1.62f), eyeY + high * 0.58f, 0.007f),
                    0.0070f,
                    0.0026f
                );
                Front.Add(lash);
            }
        }
        var brow = new Lump(_look.Hair == Hair.None && _look.Hat != Hat.Turban ? Rgb(0x3A2420) : Mix(_hair * 0.62f, _skin * 0.4f, 0.1f))
        {
            Gloss = 0.02f,
        };
        float browY = eyeY + 0.068f + (expression == Expression.Joy ? 0.012f : 0);
        float thick = _look.Lashes ? 0.0054f : 0.0086f;
        // Only a tip of it would show under the peak, like a stain.
        float lift = _look.Hat == Hat.Captain ? -0.03f : 0;
        brow.Cone(
            OnFace(side * (eyeX - 0.022f), browY + 0.009f, lift),
            OnFace(side * (eyeX + 0.004f), browY + 0.013f, lift),
            thick,
            thick * 1.05f
        );
        brow.Cone(
            OnFace(side * (eyeX + 0.004f), browY + 0.013f, lift),
            OnFace(side * (eyeX + 0.032f), browY - 0.002f, lift),
            thick * 1.05f,
            thick * 0.65f
        );
        Front.Add(brow);
    }
}
