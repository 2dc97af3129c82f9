/*
 * Holds the looks of the crew in tables built once, when the class is first used, and works out
 * what a promotion changes. The entries start from a figure that Cast.Who returns, many altered
 * through with-expressions, so a change to that figure reaches the looks derived from it. Of takes
 * a profession's first look and, for a higher rank, lays the cloth from FinerCloth and the marks
 * of honour over a copy. Professions and FinerCloth must keep the same keys, or promotion fails
 * while the first rank still works. Assistants and Deckhands take no part in ranks.
 */
namespace Marivos.Content;

/// <summary>What those who work aboard look like.</summary>
public static class StaffLooks
{
    /// <summary>Each in the first of three looks.</summary>
    public static readonly IReadOnlyDictionary<string, Look> Professions = new Dictionary<string, Look>
    {
        ["Chef"] = Cast.Who("Cook"),
        ["Waiter"] = Cast.Who("Waiter"),
        ["Cashier"] = Cast.Who("Cashier"),
        ["Cleaner"] = Cast.Who("Cleaner"),
        ["Salesman"] = Cast.Who("Salesman"),
        ["GymCoach"] = Cast.Who("Gym coach"),
        ["Dealer"] = Cast.Who("Bartender"),
        ["Singer"] = Cast.Who("Singer"),
        ["Engineer"] = Cast.Who("Engineer"),
        ["Performer"] = Cast.Who("Guitarist") with
        {
            Top = Top.Suit,
            Print = Print.None,
            TopInk = 0x2A2733,
            TopTrim = 0xFFFFFF,
            BottomInk = 0x2A2733,
            ShoeInk = 0x2A2027,
            Extras = [Extra.BowTie],
            ExtraInk = 0xC9332E,
        },
        ["Chiropractor"] = Cast.Who("Lifeguard") with
        {
            Hat = Hat.Band,
            HatInk = 0xB9F0DA,
            Hair = Hair.Bun,
            Top = Top.Whites,
            TopInk = 0xE9FBFA,
            TopTrim = 0x2FB7A8,
            Bottom = Bottom.Trousers,
            BottomInk = 0x2FB7A8,
            Extras = [Extra.Towel],
            ExtraInk = 0xFFFFFF,
        },
    };

    /// <summary>Who minds the ship while the player is away.</summary>
    public static readonly IReadOnlyDictionary<int, Look> Assistants = new Dictionary<int, Look>
    {
        // Nils Nightlight, the night porter
        [400046] = Cast.Who("Sailor's son") with
        {
            Build = Build.Slim,
            Skin = 0xFBD3B4,
            HairInk = 0xE0A23C,
            Hat = Hat.Pillbox,
            HatInk = 0x3A3F78,
            HatTrim = 0xFFD24D,
            Top = Top.Uniform,
            Print = Print.None,
            TopInk = 0x3A3F78,
            TopTrim = 0xFFD24D,
            Bottom = Bottom.Trousers,
            BottomInk = 0x2C2F5C,
            Extras = [Extra.Freckles],
        },
        // Penny Pinch
        [400047] = Cast.Who("Student") with
        {
            Skin = 0xA66A45,
            SpecsInk = 0xFFC93C,
            Top = Top.Uniform,
            Print = Print.None,
            TopInk = 0x2FA7A0,
            TopTrim = 0xFFFFFF,
            BottomInk = 0x1F6F6A,
            Extras = [Extra.Scarf, Extra.Badge, Extra.Lips],
            ExtraInk = 0xFFC93C,
        },
        // Abacus Abe, the bookkeeper
        [400048] = Cast.Who("Grandpa") with
        {
            Hat = Hat.Visor,
            HatInk = 0x2F7A4E,
            HatTrim = 0x59C06B,
            Beard = Beard.Moustache,
            Top = Top.Vest,
            TopInk = 0x8A5A34,
            Held = "book",
        },
        // Madame Suite, the hotel director
        [400049] = Cast.Who("Journalist") with
        {
            Hair = Hair.Waves,
            HairInk = 0xE6E2EE,
            Specs = Specs.Cat,
            SpecsInk = 0x8C2F57,
            Top = Top.Suit,
            TopInk = 0x8C2F57,
            TopTrim = 0xFFF1CF,
            Bottom = Bottom.Skirt,
            BottomInk = 0x6B2343,
            Extras = [Extra.Pearls, Extra.Lips, Extra.Earrings, Extra.Braid],
        },
        // Midas Gold
        [400050] = Cast.Who("Captain") with
        {
            Skin = 0x82503A,
            EyeInk = 0x7A452C,
            TopInk = 0x1F2B4D,
            HatTrim = 0xF2B632,
            Extras = [Extra.Epaulettes, Extra.Braid, Extra.WhiteGloves],
        },
    };

    /// <summary>
    /// Three variants of one figure, the second and third written as changes to the same cast
    /// entry. What they don't name, such as the top, stays as Cast.Who gives it. A list is read by
    /// position, so a new variant belongs at the end if the present indexes are to keep their
    /// meaning.
    /// </summary>
    public static readonly IReadOnlyList<Look> Deckhands =
    [
        Cast.Who("Deckhand"),
        Cast.Who("Deckhand") with
        {
            Build = Build.Slim,
            Skin = 0xA66A45,
            Hair = Hair.Pony,
            HairInk = 0x2B1A18,
            Beard = Beard.None,
            Lashes = true,
        },
        Cast.Who("Deckhand") with
        {
            Build = Build.Stout,
            Skin = 0xF7C4AC,
            HairInk = 0xB5532A,
            Beard = Beard.Full,
            BottomInk = 0x2D4B8C,
        },
    ];

    /// <summary>The cloth of the second and the third look: braid alone can't be seen in the first view.</summary>
    private static readonly Dictionary<string, uint[]> FinerCloth = new()
    {
        ["Chef"] = [0xFFE9B8, 0x2E3447],
        ["Waiter"] = [0x24407A, 0xF2C14E],
        ["Cashier"] = [0x24589F, 0xFFF6E6],
        ["Cleaner"] = [0x2FB78A, 0x8E5FC2],
        ["Salesman"] = [0x8C2F57, 0xFFF1CF],
        ["GymCoach"] = [0x2F86D6, 0x2A2733],
        ["Dealer"] = [0x7B3FA0, 0xC9332E],
        ["Singer"] = [0xD6274E, 0xF2C14E],
        ["Engineer"] = [0x59B04F, 0xFFF6E6],
        ["Performer"] = [0x7C2440, 0xFFF6E6],
        ["Chiropractor"] = [0x8FE0CF, 0xB9A2F0],
    };

    /// <summary>The same person in finer cloth: gold braid in the second look, epaulettes and white gloves too in the third.</summary>
    public static Look Of(string profession, int rank)
    {
        // Throws KeyNotFoundException for a name that isn't in the table. Keys are case-sensitive:
        // "Chef" is found, "chef" isn't.
        Look look = Professions[profession];
        if (rank == 1)
            return look;
        // Rank 2 reads index 0 and rank 3 index 1, so ranks run from 1 to 3 and another number
        // throws here. The Waiter gets 0x24407A at rank 2 and 0xF2C14E at rank 3.
        uint cloth = FinerCloth[profession][rank - 2];
        // The right-hand sides still read the old look, so the hat is compared with the top's
        // former ink. A hat that matched the top is dyed along with it; one of another colour, or
        // a cook's hat, keeps its own. The Chiropractor's band (0xB9F0DA) differs from the top
        // (0xE9FBFA), so it stays when the top turns 0x8FE0CF.
        look = look with { TopInk = cloth, HatInk = look.HatInk == look.TopInk && look.Hat != Hat.Cook ? cloth : look.HatInk };
        // The third rank depends on the top: a gown gets pearls in place of epaulettes and white
        // gloves.
        Extra[] honours =
            rank == 2 ? [Extra.Braid]
            : look.Top == Top.Gown ? [Extra.Braid, Extra.Pearls]
            : [Extra.Braid, Extra.Epaulettes, Extra.WhiteGloves];
        // The honours follow what the person already wears, in a new collection, so the shared
        // entry in Professions doesn't gather extras from call to call. The Performer at rank 3
        // ends up with BowTie, Braid, Epaulettes and WhiteGloves.
        return look with { Extras = [.. look.Extras, .. honours] };
    }
}
