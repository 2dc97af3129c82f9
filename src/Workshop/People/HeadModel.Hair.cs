/*
 * Chooses the hair shape for a head and supplies what the styles are built from. Hairdo passes
 * _look.Hair to a drawing method, which builds a lump, often from Cap or Strands, and adds it to
 * Front. UnderHat trims the lumps already in Front to the hat's line, so it belongs after Hairdo
 * and before Hats: hair added later would stay uncut, and a hat already there could be cut too.
 * Covered lets a style leave out locks on the crown.
 */
using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

public sealed partial class HeadModel
{
    /// <summary>A hat lies on the crown: no lock may stand up there.</summary>
    private bool Covered =>
        _look.Hat
            is Hat.Sun
                or Hat.Panama
                or Hat.Captain
                or Hat.Cook
                or Hat.Sailor
                or Hat.Cap
                or Hat.Beanie
                or Hat.Cowboy
                or Hat.Scarf
                or Hat.TopHat
                or Hat.Bucket
                or Hat.Boater
                or Hat.Helmet
                or Hat.Pointed;

    /// <summary>
    /// Styles that share a method are told apart there by a second look at _look.Hair. A value
    /// without a case adds no hair.
    /// </summary>
    private void Hairdo()
    {
        switch (_look.Hair)
        {
            case Hair.Crop:
                Cropped();
                break;
            case Hair.Part:
                Parting();
                break;
            case Hair.Quiff:
                Quiff();
                break;
            case Hair.Spiky:
                Spikes();
                break;
            case Hair.Mop:
            case Hair.Pixie:
                Tousled();
                break;
            case Hair.Bowl:
                BowlCut();
                break;
            case Hair.Side:
                SweptOver();
                break;
            case Hair.Mohawk:
                Mohawk();
                break;
            case Hair.Dreads:
                Dreads();
                break;
            case Hair.Puff:
                Puff();
                break;
            case Hair.Slick:
                SlickedBack();
                break;
            case Hair.Ring:
                BaldCrown();
                break;
            case Hair.Curly:
            case Hair.Afro:
                Curls();
                break;
            case Hair.Bob:
            case Hair.Long:
            case Hair.Waves:
                LooseHair();
                break;
            case Hair.Pony:
            case Hair.Bun:
            case Hair.Buns:
            case Hair.Pigtails:
            case Hair.Braid:
                TiedHair();
                break;
        }
    }

    /// <summary>
    /// Give fine a whole number: Atan2 jumps by a full turn at the back of the head, and only whole
    /// waves meet there without a seam.
    /// </summary>
    private Lump Strands(float gloss = 0.30f, float fine = 16)
    {
        var mass = new Lump(_hair) { Gloss = gloss, Sharp = 20 };
        mass.Bump = spot =>
        {
            float z = spot.Z + 0.03f;
            float away = Step(0.0004f, 0.012f, spot.X * spot.X + z * z); // no star where the strands meet
            return 0.0016f * away * MathF.Sin(MathF.Atan2(spot.X, z) * fine + spot.Y * 6);
        };
        Vector3 dark = _hair * 0.84f;
        Vector3 light = _hair * 1.22f + Xyz(0.012f, 0.008f, 0.006f);
        mass.Paint = spot => Mix(dark, light, Step(-0.15f, 0.2f, spot.Y));
        return mass;
    }

    /// <summary>The basic cap of hair, opened for the face and cut at the neck.</summary>
    private Lump Cap(float grow = 0, float nape = -0.10f, float brow = 0.075f, float wide = 0.178f)
    {
        // Each cutter is set lower by its own half height, so the opening's top lies at brow and
        // the neck cut at nape: brow 0.075 puts the egg's centre at -0.125 and its top at 0.075.
        // Locks that a style adds later follow these cuts and can hang over the brow.
        var mass = Strands();
        mass.Egg(Xyz(0, 0.03f, -0.014f), Xyz(0.213f + grow, 0.195f + grow, 0.206f + grow));
        mass.Egg(Xyz(0, brow - 0.20f, 0.17f), Xyz(wide, 0.20f, 0.20f), 0.03f, Weld.Cut);
        mass.Box(Xyz(0, nape - 0.3f, 0), Xyz(0.5f, 0.3f, 0.5f), 0.01f, 0.03f, Weld.Cut);
        return mass;
    }

    /// <summary>So many directions, evenly all around.</summary>
    private static IEnumerable<Vector3> Scattered(int count)
    {
        for (int i = 0; i < count; i++)
        {
            // The half step keeps y off both poles, so radius is never zero: a count of 4 gives
            // 0.75, 0.25, -0.25 and -0.75, from the top down.
            float y = 1 - 2 * (i + 0.5f) / count;
            float radius = MathF.Sqrt(1 - y * y);
            float angle = i * 2.399963f;
            yield return Xyz(MathF.Cos(angle) * radius, y, MathF.Sin(angle) * radius);
        }
    }

    /// <summary>Hair gives way to the hat, or it would come through the crown.</summary>
    private void UnderHat()
    {
        // Names the same hats as Covered, so a new hat that hides the crown needs an entry in
        // both. The 1 stands for no level cut.
        float line = _look.Hat switch
        {
            Hat.Panama or Hat.Cowboy => 0.125f,
            Hat.Sun or Hat.Pointed => 0.060f,
            Hat.Boater => 0.13f,
            Hat.TopHat => 0.135f,
            Hat.Bucket or Hat.Helmet => 0.09f,
            Hat.Sailor => 0.13f,
            Hat.Captain => 0.12f,
            Hat.Cook => 0.115f,
            Hat.Cap => 0.085f,
            Hat.Scarf => 0.02f,
            Hat.Beanie => 0.105f,
            _ => 1,
        };
        if (_look.Hat == Hat.Pillbox)
            foreach (var lump in Front)
                if (lump != _skull)
                    lump.Disc(Xyz(0.035f, 0.30f, 0.02f), 0.112f, 0.12f, 0.01f, 0, Weld.Cut, Xyz(6, 0, -14));
        if (line > 0.9f)
            return;
        foreach (var lump in Front)
            if (lump != _skull && lump.Tint == _hair)
            {
                // The box's underside rests at line: 0.060 puts its centre at 0.36, with half its
                // height 0.3. It turns about HatAxis just as the hat does, so the cut follows a
                // tilted brim.
                var at = Vector3.Transform(Xyz(0, line + 0.3f, 0) - HatAxis, Turning(HatTilt)) + HatAxis;
                lump.Box(at, Xyz(0.6f, 0.3f, 0.6f), 0.01f, 0.01f, Weld.Cut, HatTilt);
            }
    }
}
