/*
 * Changes a person's look into other clothes by copying the given Look and replacing parts of it.
 * Dress picks clothes for an Attire and Returning picks new colours for a repeated visit. Both
 * start from Taste, a number from 0 to 5 worked out from the name, so no state is kept and equal
 * names get equal choices. The six-colour tables are indexed by that number, directly or shifted
 * modulo 6, and must not become shorter.
 */
namespace Marivos.Workshop;

/// <summary>The same person in other clothes. Each owns one set of a kind, so that there is an end to the baking.</summary>
public static class Wardrobe
{
    /// <summary>So many sets of day clothes has an ordinary guest.</summary>
    internal const int Rounds = 3;

    private static readonly uint[] Bathing = [0xF0563F, 0x2F86D6, 0x3FB0AC, 0xFFB53D, 0xC75FB0, 0x6A4FC9];
    private static readonly uint[] Bright = [0xFF8A3D, 0x3FB0AC, 0xFF5F8D, 0x5F8FE0, 0xFFC93C, 0x7CC76B];
    private static readonly uint[] Silk = [0xB5304A, 0x2F6F9F, 0x6A4B9F, 0x1F8A70, 0xD98A2E, 0x3A3F78];
    /// <summary>
    /// Three colours, so the index is taste % 3 and not taste itself.
    /// </summary>
    private static readonly uint[] Worsted = [0x34476B, 0x4A3350, 0x2F5A58];
    private static readonly uint[] Trousers = [0x3E5C86, 0xE9D3A2, 0x5D6C80, 0xFFF6E6, 0x6B4A33, 0x2E3447];

    /// <summary>
    /// Returns the very look it was given when there is nothing to change, otherwise a copy whose
    /// name ends in the attire.
    /// </summary>
    public static Look Dress(Look look, Attire attire)
    {
        // && binds before ||, so this reads: own clothes for anybody, or evening clothes for a
        // child.
        if (attire == Attire.Own || attire == Attire.Evening && look.Build == Build.Child)
            return look;
        int taste = Taste(look);
        bool covered = look.Hat is Hat.Veil or Hat.Turban;
        bool bandFits = look.Specs != Specs.UpSun && look.Hair is Hair.Crop or Hair.Mop or Hair.Pony or Hair.Bun or Hair.Braid or Hair.Ring;
        // The common ground for the arms below. Extras are kept by comparing enum values, so the
        // order in which Extra is declared decides what survives: Freckles and whatever has a
        // higher value.
        Look bare = look with
        {
            Name = $"{look.Name} {attire}",
            Hat = covered || look.Hat == Hat.CatCrown ? look.Hat : Hat.None,
            Held = null,
            Print = Print.None,
            Extras = [.. look.Extras.Where(extra => extra >= Extra.Freckles)],
            TopTrim = 0xFFFFFF,
            Bottom = Bottom.Trousers,
            ShoeInk = 0xFFF6E6,
        };
        // Order matters: the veiled swimmer must come before the general one, and the two last
        // arms take whatever attire is left, parted by Lashes.
        return attire switch
        {
            Attire.Swim when look.Hat == Hat.Veil => bare with { Top = Top.Track, TopInk = Bathing[taste], BottomInk = Bathing[taste] },
            Attire.Swim => bare with
            {
                Top = look.Lashes ? Top.Swim : Top.Trunks,
                TopInk = Bathing[taste],
                Bottom = Bottom.Shorts,
                BottomInk = Bathing[taste],
                ShoeInk = Bathing[taste],
            },
            Attire.Robe => bare with { Top = Top.Robe, TopInk = 0xFFFDF7, TopTrim = Bathing[taste] },
            Attire.Sport => bare with
            {
                Top = taste % 3 == 0 || covered ? Top.Track : Top.Tank,
                TopInk = Bright[taste],
                ShoeInk = 0xFFFFFF,
                Bottom = taste % 2 == 0 && !covered ? Bottom.Shorts : Bottom.Trousers,
                BottomInk = taste % 2 == 0 ? 0x2E3447 : Bright[(taste + 2) % 6],
                Hat = bare.Hat == Hat.None && bandFits ? Hat.Band : bare.Hat,
                HatInk = bare.Hat == Hat.None ? 0xFFFFFF : look.HatInk,
            },
            Attire.Night => bare with
            {
                Specs = Specs.None,
                Top = Top.Tee,
                Print = taste % 2 == 0 ? Print.Stripes : Print.Dots,
                TopInk = Bright[taste],
                BottomInk = Bright[taste],
            },
            _ when look.Lashes => bare with
            {
                Top = Top.Gown,
                TopInk = Silk[taste],
                TopTrim = 0xFFE2A8,
                ShoeInk = 0xE0B040,
                Print = taste % 2 == 0 ? Print.Sequins : Print.None,
                Extras = [.. bare.Extras, Extra.Pearls, Extra.Earrings],
            },
            _ => bare with
            {
                Top = Top.Suit,
                TopInk = Worsted[taste % 3],
                BottomInk = Worsted[taste % 3],
                ShoeInk = 0x2A2027,
                Extras = [.. bare.Extras, Extra.BowTie],
                ExtraInk = 0xD8493C,
            },
        };
    }

    /// <summary>When everybody has been seen once, guests come back in another top, other trousers and another hat band.</summary>
    public static Look Returning(Look look, uint visit)
    {
        int round = (int)(visit % Rounds);
        // A step of two for each round keeps the three picks apart: taste 5 gives 1 in round 1 and
        // 3 in round 2.
        int pick = (Taste(look) + round * 2) % 6;
        if (round == 0)
            return look;
        uint top = (look.Top is Top.Suit or Top.Jacket or Top.Vest or Top.Gown ? Silk : Bright)[pick];
        // The round goes into the name, and Taste reads the name, so Dress may choose other
        // colours for this copy than for the look it came from.
        return look with
        {
            Name = $"{look.Name} {round}",
            TopInk = top,
            TopTrim = 0xFFF6E6,
            BottomInk = look.Top == Top.Swim ? top : Trousers[(pick + round) % 6],
            HatTrim = top,
            HatInk = look.Hat is Hat.Cap or Hat.Beanie or Hat.Band or Hat.Bow or Hat.SwimCap ? Bathing[(pick + 1) % 6] : look.HatInk,
        };
    }

    /// <summary>
    /// The remainder at each letter keeps the sum below 9973, so the product cannot overflow. "ab"
    /// gives 97, then 97 * 31 + 98 = 3105, and 3105 % 6 = 3. An empty name gives 0.
    /// </summary>
    private static int Taste(Look look) => look.Name.Aggregate(0, (sum, letter) => (sum * 31 + letter) % 9973) % 6;
}
