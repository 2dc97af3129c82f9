/*
 * Gathers the looks of three groups, Holidaymakers, Travellers and Crew, into one dictionary keyed
 * by name and hands them out from there. The dictionary is filled once, when the class is first
 * used, by joining the groups in that order; after that Names lists the keys and Who finds a
 * single Look. The crew is written out as plain data, with skin tones taken from a small shared
 * set of constants and the other colours given in place. To add a person, add an entry whose name
 * differs from those in all three groups.
 */
namespace Marivos.Workshop;

/// <summary>
/// The looks that all people aboard begin from. Their colours are chosen so that neighbours in a queue never melt into one.
/// </summary>
public static partial class Cast
{
    /// <summary>
    /// The skin tones are shared, so a change to one recolours everybody who uses it: in the crew,
    /// Tan is worn by the cleaner, the lobby manager, the salesman and the deckhand. As constants
    /// they are fixed at compile time, and so they are ready when the initialiser of ByName reads
    /// the groups, whatever order static fields are set up in.
    /// </summary>
    private const uint Fair = 0xFBD3B4;
    private const uint Peach = 0xF3C09A;
    private const uint Tan = 0xDB9F6E;
    private const uint Olive = 0xC98B5C;
    private const uint Brown = 0xA66A45;
    private const uint Deep = 0x82503A;
    private const uint Rose = 0xF7C4AC;

    /// <summary>
    /// Joined and indexed once, at type initialisation. ToDictionary throws on a repeated key, so a
    /// holidaymaker who was also named "Cook" would stop the whole class from loading, and whoever
    /// touched it first would get a TypeInitializationException with the real cause inside. Names
    /// are compared exactly, case included: "Lobby manager" is found, "Lobby Manager" is not.
    /// </summary>
    private static readonly Dictionary<string, Look> ByName = Holidaymakers.Concat(Travellers).Concat(Crew).ToDictionary(look => look.Name);

    /// <summary>
    /// A view of the dictionary's keys, not a copy, with each name in it once. Dictionary makes no
    /// promise about the order of its keys, so a caller that needs a fixed order has to sort them.
    /// </summary>
    public static IEnumerable<string> Names => ByName.Keys;

    /// <summary>
    /// Throws KeyNotFoundException for a name that is in none of the groups, and
    /// ArgumentNullException for null, so renaming an entry breaks callers that still ask for the
    /// old name. Calls with the same name return the same Look object, which their callers
    /// therefore share.
    /// </summary>
    public static Look Who(string name) => ByName[name];

    /// <summary>
    /// Being a property, this builds fourteen new looks each time it is read; ByName reads it once,
    /// and the objects kept there are the ones that Who returns. It could not simply become a
    /// static field at this place: initialisers run in textual order, so the field would still be
    /// null while ByName is being filled, and Concat would throw. An entry sets only what it needs,
    /// and whatever it leaves out, such as the waiter's Hat, keeps the value that Look starts with.
    /// </summary>
    private static Look[] Crew =>
        [
            new("Waiter")
            {
                // The name on the left is the property of Look, the one on the right is the type
                // of the same name; the compiler tells them apart by their place. An entry has a
                // single ExtraInk however many Extras it lists, so the waiter's bow tie and apron
                // cannot be given separate colours here.
                Build = Build.Slim,
                Skin = Peach,
                Hair = Hair.Part,
                HairInk = 0x5B3320,
                Top = Top.Vest,
                TopInk = 0x8E2436,
                TopTrim = 0xFFFFFF,
                BottomInk = 0x2A2733,
                ShoeInk = 0x2A2027,
                Extras = [Extra.BowTie, Extra.Apron],
                ExtraInk = 0x2A2733,
            },
            new("Cook")
            {
                Build = Build.Stout,
                Skin = Rose,
                Hair = Hair.Crop,
                HairInk = 0x3A2119,
                Hat = Hat.Cook,
                HatInk = 0xFFFFFF,
                HatTrim = 0xFFFFFF,
                Beard = Beard.Moustache,
                Top = Top.Whites,
                TopInk = 0xFFFFFF,
                TopTrim = 0xD8493C,
                BottomInk = 0x5D6C80,
                ShoeInk = 0x2A2733,
                Extras = [Extra.Scarf],
                ExtraInk = 0xD8493C,
            },
            new("Bartender")
            {
                Build = Build.Regular,
                Skin = Brown,
                Hair = Hair.Pony,
                HairInk = 0x2B1A18,
                Top = Top.Vest,
                TopInk = 0x1F7A6D,
                TopTrim = 0xFFF6E6,
                BottomInk = 0x2A2733,
                ShoeInk = 0x2A2027,
                Lashes = true,
                Extras = [Extra.BowTie, Extra.Earrings],
                ExtraInk = 0xFFC93C,
            },
            new("Cleaner")
            {
                Build = Build.Regular,
                Skin = Tan,
                Hair = Hair.Bun,
                HairInk = 0x4A2D1C,
                Hat = Hat.Scarf,
                HatInk = 0xFFC93C,
                HatTrim = 0xFFFFFF,
                Top = Top.Tee,
                TopInk = 0x5CBFE0,
                TopTrim = 0xFFFFFF,
                BottomInk = 0x3C6C9E,
                ShoeInk = 0xFFFFFF,
                Lashes = true,
                Extras = [Extra.Apron, Extra.Gloves],
                ExtraInk = 0xFFFFFF,
            },
            new("Lobby manager")
            {
                Build = Build.Slim,
                Skin = Tan,
                Hair = Hair.Bun,
                HairInk = 0x8A3B1E,
                Top = Top.Suit,
                TopInk = 0x5B3A9E,
                TopTrim = 0xFFF1CF,
                Bottom = Bottom.Trousers,
                BottomInk = 0x3B2770,
                ShoeInk = 0x2A2027,
                Lashes = true,
                Extras = [Extra.Tie, Extra.Badge, Extra.Braid, Extra.Earrings, Extra.Lips],
                ExtraInk = 0xFFC93C,
            },
            new("Cashier")
            {
                Build = Build.Regular,
                Skin = Deep,
                Hair = Hair.Pixie,
                HairInk = 0x2B1A18,
                Specs = Specs.Round,
                SpecsInk = 0xFFC93C,
                Hat = Hat.Pillbox,
                HatInk = 0xD8333F,
                HatTrim = 0xFFC93C,
                Top = Top.Uniform,
                TopInk = 0xD8333F,
                TopTrim = 0xFFC93C,
                Bottom = Bottom.Skirt,
                BottomInk = 0x9E2433,
                ShoeInk = 0x3A2126,
                Lashes = true,
                Extras = [Extra.Scarf, Extra.Badge, Extra.Lips],
                ExtraInk = 0xFFE9A8,
            },
            new("Salesman")
            {
                Build = Build.Slim,
                Skin = Tan,
                Hair = Hair.Quiff,
                HairInk = 0x7A4424,
                Top = Top.Vest,
                TopInk = 0x2E5FA8,
                TopTrim = 0xFFFFFF,
                BottomInk = 0x34405E,
                ShoeInk = 0x3A2620,
                Extras = [Extra.Tie, Extra.Badge],
                ExtraInk = 0xFFC93C,
            },
            new("Gym coach")
            {
                Build = Build.Broad,
                Skin = Olive,
                Hair = Hair.Crop,
                HairInk = 0x2A1C1E,
                Hat = Hat.Band,
                HatInk = 0xFFFFFF,
                Beard = Beard.Stubble,
                Top = Top.Track,
                TopInk = 0xF2572B,
                TopTrim = 0xFFFFFF,
                BottomInk = 0x2E3447,
                ShoeInk = 0xD9F24F,
                Extras = [Extra.Whistle],
                ExtraInk = 0xFFC93C,
            },
            new("Singer")
            {
                Build = Build.Slim,
                Skin = Brown,
                Hair = Hair.Waves,
                HairInk = 0x45202A,
                Top = Top.Gown,
                Print = Print.Sequins,
                TopInk = 0x4B51D6,
                TopTrim = 0xB9C4FF,
                ShoeInk = 0xB9C4FF,
                Lashes = true,
                Hat = Hat.Flower,
                HatInk = 0xFFF4F0,
                HatTrim = 0xFFC93C,
                Extras = [Extra.Earrings, Extra.Lips, Extra.Gloves],
                ExtraInk = 0xFFFFFF,
            },
            new("Captain")
            {
                EyeInk = 0x2E6FB0,
                Build = Build.Broad,
                Skin = Peach,
                Hair = Hair.Crop,
                HairInk = 0xECE6DC,
                Hat = Hat.Captain,
                HatInk = 0xFFFFFF,
                HatTrim = 0x1F2B4D,
                Beard = Beard.Full,
                Top = Top.Uniform,
                TopInk = 0xFFFFFF,
                TopTrim = 0xF2B632,
                BottomInk = 0xFFFFFF,
                ShoeInk = 0xFFFFFF,
                Extras = [Extra.Epaulettes, Extra.Tie],
                ExtraInk = 0x1F2B4D,
            },
            new("Deckhand")
            {
                EyeInk = 0x2E7FC2,
                Build = Build.Broad,
                Skin = Tan,
                Hair = Hair.Crop,
                HairInk = 0xC6803A,
                Hat = Hat.Sailor,
                HatInk = 0xFFFFFF,
                Beard = Beard.Stubble,
                Top = Top.Tee,
                Print = Print.Stripes,
                TopInk = 0xFFFFFF,
                TopTrim = 0x2D4B8C,
                BottomInk = 0xFFFFFF,
                ShoeInk = 0x2D4B8C,
                Extras = [Extra.Scarf],
                ExtraInk = 0x2D4B8C,
            },
            new("Lifeguard")
            {
                Build = Build.Broad,
                Skin = Deep,
                Hair = Hair.Pony,
                HairInk = 0x2B1A18,
                Hat = Hat.Visor,
                HatInk = 0xFFFFFF,
                HatTrim = 0xE5373F,
                Top = Top.Tank,
                TopInk = 0xE5373F,
                TopTrim = 0xFFFFFF,
                Bottom = Bottom.Shorts,
                BottomInk = 0xE5373F,
                ShoeInk = 0xFFFFFF,
                Lashes = true,
                Extras = [Extra.Whistle],
                ExtraInk = 0xFFD24D,
            },
            new("Engineer")
            {
                EyeInk = 0x3F8F5A,
                Build = Build.Regular,
                Skin = Peach,
                Hair = Hair.Braid,
                HairInk = 0xB5532A,
                Hat = Hat.Helmet,
                HatInk = 0xFFC93C,
                HatTrim = 0xFFFFFF,
                Top = Top.Vest,
                TopInk = 0xFF7A2E,
                TopTrim = 0x3F6597,
                BottomInk = 0x3F6597,
                ShoeInk = 0x5B3320,
                Lashes = true,
                Extras = [Extra.Freckles],
            },
            new("Guitarist")
            {
                Build = Build.Slim,
                Skin = Olive,
                Hair = Hair.Side,
                HairInk = 0x2A1C1E,
                Beard = Beard.Goatee,
                Top = Top.Shirt,
                Print = Print.Floral,
                TopInk = 0x1F6F8A,
                TopTrim = 0xFFD24D,
                BottomInk = 0xFFF6E6,
                ShoeInk = 0x7A4424,
                Extras = [Extra.Lei],
                ExtraInk = 0xFF7A3D,
            },
        ];
}
