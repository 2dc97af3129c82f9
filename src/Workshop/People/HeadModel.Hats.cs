/*
 * Builds the hat named by _look.Hat and adds it to Front. Hats prepares one lump in the main
 * colour and one in the trim colour, hands them to the drawing method for that hat, then adds what
 * was filled. The drawing methods work upright; the lean from HatTilt is applied at the end, about
 * HatAxis. UnderHat reads the same tilt and axis to cut the hair, so the two stay in step only
 * while both use these members.
 */
using static Marivos.Workshop.Modelling;

namespace Marivos.Workshop;

public sealed partial class HeadModel
{
    /// <summary>
    /// The pivot for the hat's lean and for the hair cut in UnderHat. Moving it shifts both
    /// together.
    /// </summary>
    private static readonly Vector3 HatAxis = new(0, 0.02f, -0.03f);

    /// <summary>
    /// Converted again at each read, so a painter that runs for many spots should keep a copy, as
    /// Headscarf does.
    /// </summary>
    private Vector3 HatInk => Rgb(_look.HatInk);
    private Vector3 HatTrim => Rgb(_look.HatTrim);

    /// <summary>Wide brims are worn back a little: they frame the face instead of hiding it.</summary>
    private Vector3 HatTilt =>
        _look.Hat switch
        {
            Hat.Sun or Hat.Pointed => Xyz(-14, 0, 5),
            Hat.Panama => Xyz(-10, 0, 4),
            Hat.Cowboy => Xyz(-10, 0, -3),
            Hat.Boater => Xyz(-8, 0, 8),
            Hat.TopHat => Xyz(-4, 0, 6),
            _ => default,
        };

    private void Hats()
    {
        // Remembers where the hat's lumps begin in Front, so that the tilt below leaves the lumps
        // already there alone.
        int first = Front.Count;
        var hat = new Lump(HatInk) { Gloss = 0.10f, Sharp = 14 };
        var trimming = new Lump(HatTrim) { Gloss = 0.15f };
        switch (_look.Hat)
        {
            case Hat.None:
                return;
            case Hat.Sun:
                SunHat(hat, trimming);
                break;
            case Hat.Panama:
            case Hat.Cowboy:
                Fedora(hat, trimming);
                break;
            case Hat.Captain:
                CaptainsCap(hat, trimming);
                break;
            case Hat.Cook:
                Toque(hat, trimming);
                break;
            case Hat.Sailor:
                SailorsCap(hat, trimming);
                break;
            case Hat.Cap:
                PeakedCap(hat, trimming);
                break;
            case Hat.Beanie:
                Beanie(hat, trimming);
                break;
            case Hat.Beret:
                Beret(hat);
                break;
            case Hat.Flower:
                Flower(hat, trimming);
                break;
            case Hat.Scarf:
                Headscarf(hat);
                break;
            case Hat.Band:
                Headband(hat);
                break;
            case Hat.Visor:
                Visor(hat, trimming);
                break;
            case Hat.Bow:
                Bow(hat);
                break;
            // The guarded case must stand before the plain one, which would take every veil. The
            // test is only against Beard.None, so stubble also leads to Headcloth.
            case Hat.Veil when _look.Beard != Beard.None:
                Headcloth(hat, trimming);
                break;
            case Hat.Veil:
                Veil(hat);
                break;
            case Hat.Turban:
                Turban(hat, trimming);
                break;
            case Hat.Headset:
                Headset(hat, trimming);
                break;
            case Hat.Party:
                PartyHat(hat, trimming);
                break;
            case Hat.TopHat:
                TopHat(hat, trimming);
                break;
            case Hat.Tiara:
                Tiara(hat, trimming);
                break;
            case Hat.Bucket:
                BucketHat(hat, trimming);
                break;
            case Hat.SwimCap:
                SwimCap(hat, trimming);
                break;
            case Hat.Snorkel:
                Snorkel(hat, trimming);
                break;
            case Hat.Boater:
                Boater(hat, trimming);
                break;
            case Hat.Ears:
                RabbitEars(hat, trimming);
                break;
            case Hat.Helmet:
                Helmet(hat, trimming);
                break;
            case Hat.Pillbox:
                Pillbox(hat, trimming);
                break;
            case Hat.Pointed:
                PointedHat(hat, trimming);
                break;
            case Hat.CatCrown:
                CatCrown(hat, trimming);
                break;
        }
        Front.Add(hat);
        // Some cases are never handed the trimming and others may leave it empty; an empty lump is
        // not added. The hat lump gets no such check, so a drawing method has to put a shape in
        // it.
        if (trimming.Blobs.Count > 0)
            Front.Add(trimming);
        // Tilting comes last so that it catches each lump of the hat, including one that a drawing
        // method put in Front itself.
        if (HatTilt != default)
            for (int i = first; i < Front.Count; i++)
                Front[i].Tilt(HatTilt, HatAxis);
    }
}
