/*
 * Describes a group of people as data: each Look combines a build, colours, clothes and
 * accessories, and nothing is modelled here. BodyModel takes one Look, converts its inks to
 * colours and chooses shapes from its Top, Bottom, Print, Hat and Lashes. Those choices act
 * together, so changing one value can alter more than its name suggests; a Gown, for example,
 * gains or loses its sleeves with the hat.
 */
namespace Marivos.Workshop;

public static partial class Cast
{
    /// <summary>
    /// An expression-bodied property, so each read builds the whole array and every Look again;
    /// keep the result if the same objects are needed twice. Values can have side effects on the
    /// body. The Diva's Gown with Lashes and no Veil is strapless, while the Reader's Veil gives
    /// the same kind of Gown long sleeves. The Surfer's Tank has no Lashes and so gets a painted
    /// neckline, but the Disco queen's is cut away and strapped. Held is a plain string, so the
    /// compiler will not catch a misspelt item.
    /// </summary>
    private static Look[] Holidaymakers =>
    [
        new("Aunt Sunny")
        {
            // A Dress counts as skirted whatever Bottom says, so this entry sets neither Bottom
            // nor BottomInk, and the same goes for the other dresses and gowns in the list. The
            // Dress also fixes short sleeves, with an elbow of 0.88 of the arm and a knee of 0.84
            // of the leg. The Floral print reaches the trunk through the default painter, and
            // TopTrim colours the thin ring at the neck. Lashes matter beyond the face: on any
            // build but Child they also shape the front of the trunk.
            EyeInk = 0x2F8F6B, Build = Build.Stout, Skin = Rose, Hair = Hair.Waves, HairInk = 0xC6602C, Hat = Hat.Sun, HatInk = 0xF6DE9C,
            HatTrim = 0xE9557A, Top = Top.Dress, Print = Print.Floral, TopInk = 0x35B7B0, TopTrim = 0xFFD3DE, ShoeInk = 0xE9557A,
            Lashes = true, Extras = [Extra.Lips, Extra.Earrings], ExtraInk = 0xFFD24D,
        },
        new("Tourist")
        {
            Build = Build.Stout, Skin = Peach, Hair = Hair.Ring, HairInk = 0x6B4A33, Hat = Hat.Panama, HatInk = 0xFFF1CF,
            HatTrim = 0x2F6FB2, Beard = Beard.Moustache, Top = Top.Shirt, Print = Print.Palm, TopInk = 0xF26B4E, TopTrim = 0xFFE58A,
            Bottom = Bottom.Shorts, BottomInk = 0xE9D3A2, ShoeInk = 0x9A6240, Extras = [Extra.Camera],
        },
        new("Student")
        {
            Build = Build.Slim, Skin = Tan, Hair = Hair.Bun, HairInk = 0x2A1C1E, Specs = Specs.Round, SpecsInk = 0xD84C4C, Top = Top.Tee,
            Print = Print.Stripes, TopInk = 0xFFF3E0, TopTrim = 0xE5533D, Bottom = Bottom.Skirt, BottomInk = 0x3D63A8, Lashes = true,
        },
        new("Grandpa")
        {
            EyeInk = 0x4A7FB0, Build = Build.Elder, Skin = Fair, Hair = Hair.Ring, HairInk = 0xF1EDE6, Specs = Specs.Round,
            SpecsInk = 0xB88A3A, Beard = Beard.Full, Top = Top.Cardigan, TopInk = 0x7A9B57, TopTrim = 0xFFF1D8, BottomInk = 0x8A6B4E,
            ShoeInk = 0x6B4530, Extras = [Extra.BowTie], ExtraInk = 0xC9423A,
        },
        new("Grandma")
        {
            EyeInk = 0x4A7FB0, Build = Build.Elder, Skin = Rose, Hair = Hair.Bun, HairInk = 0xD9D2E6, Specs = Specs.Cat,
            SpecsInk = 0x8E4FA0, Top = Top.Dress, Print = Print.Dots, TopInk = 0x9B6BC4, TopTrim = 0xFFF0F6, ShoeInk = 0x6D4388,
            Lashes = true, Extras = [Extra.Pearls, Extra.Lips],
        },
        new("Boy")
        {
            EyeInk = 0x2E7FC2, Build = Build.Child, Skin = Peach, Hair = Hair.Mop, HairInk = 0xE0A23C, Hat = Hat.Cap, HatInk = 0x2F86D6,
            HatTrim = 0xFFD24D, Top = Top.Tee, Print = Print.Band, TopInk = 0xFFCB3D, TopTrim = 0xE5533D, Bottom = Bottom.Shorts,
            BottomInk = 0x3A6FB5, ShoeInk = 0xE5533D, Extras = [Extra.Freckles],
        },
        new("Girl")
        {
            Build = Build.Child, Skin = Brown, Hair = Hair.Buns, HairInk = 0x2B1A18, Top = Top.Dress, Print = Print.Dots, TopInk = 0xFF7FA5,
            TopTrim = 0xFFF4F0, ShoeInk = 0xFFF4F0, Lashes = true, Extras = [Extra.Float], ExtraInk = 0xFFD24D,
        },
        new("Surfer")
        {
            EyeInk = 0x2E7FC2, Build = Build.Broad, Skin = Olive, Hair = Hair.Spiky, HairInk = 0xF2CF6B, Specs = Specs.Sun,
            SpecsInk = 0x222A3A, Top = Top.Tank, TopInk = 0x23B3C9, TopTrim = 0xFFFFFF, Bottom = Bottom.Shorts, Print = Print.None,
            BottomInk = 0xFF7A3D, ShoeInk = 0x2C4257,
        },
        new("Disco queen")
        {
            Build = Build.Regular, Skin = Deep, Hair = Hair.Afro, HairInk = 0x35201C, Hat = Hat.Band, HatInk = 0xFFB02E, Top = Top.Tank,
            Print = Print.Sequins, TopInk = 0xFF9F1C, TopTrim = 0xFFE58A, BottomInk = 0x8E3CB8, ShoeInk = 0xFFB02E, Lashes = true,
            Extras = [Extra.Earrings, Extra.Lips], ExtraInk = 0xFFD24D,
        },
        new("Banker")
        {
            Build = Build.Regular, Skin = Peach, Hair = Hair.Slick, HairInk = 0x33231E, Top = Top.Suit, TopInk = 0x34476B,
            TopTrim = 0xFFFFFF, BottomInk = 0x2C3B59, ShoeInk = 0x3A2620, Extras = [Extra.Tie], ExtraInk = 0xD8493C, Specs = Specs.Square,
        },
        new("Diva")
        {
            Build = Build.Slim, Skin = Fair, Hair = Hair.Long, HairInk = 0xF4D27A, Specs = Specs.Sun, SpecsInk = 0x4A1F3D, Top = Top.Gown,
            TopInk = 0xD6274E, TopTrim = 0xFF8FA8, ShoeInk = 0xD6274E, Lashes = true, Extras = [Extra.Pearls, Extra.Lips, Extra.Bag],
            ExtraInk = 0xFFF2DC,
        },
        new("Cowboy")
        {
            Build = Build.Broad, Skin = Tan, Hair = Hair.Crop, HairInk = 0x7A4424, Hat = Hat.Cowboy, HatInk = 0xA9683A, HatTrim = 0x5C3420,
            Beard = Beard.Moustache, Top = Top.Shirt, Print = Print.Check, TopInk = 0xC73B32, TopTrim = 0xFFE9C9, BottomInk = 0x3F6597,
            ShoeInk = 0x7A4424, Extras = [Extra.Scarf], ExtraInk = 0xFFC93C,
        },
        new("Painter")
        {
            EyeInk = 0x3B6FA8, Build = Build.Slim, Skin = Fair, Hair = Hair.Bob, HairInk = 0x241C26, Hat = Hat.Beret, HatInk = 0xD8333F,
            Top = Top.Tee, Print = Print.Stripes, TopInk = 0xFFFFFF, TopTrim = 0x2D4B8C, BottomInk = 0x2A2E3F, ShoeInk = 0xD8333F,
            Lashes = true, Extras = [Extra.Scarf, Extra.Lips], ExtraInk = 0xD8333F,
        },
        new("Backpacker")
        {
            EyeInk = 0x3F8F5A, Build = Build.Regular, Skin = Peach, Hair = Hair.Mop, HairInk = 0xB5532A, Hat = Hat.Beanie,
            HatInk = 0x3E8E6E, HatTrim = 0xFFF1CF, Beard = Beard.Full, Top = Top.Hoodie, TopInk = 0xF0A63A, TopTrim = 0xFFF1CF,
            Bottom = Bottom.Shorts, BottomInk = 0x6E7B4B, ShoeInk = 0x7A4424, Extras = [Extra.Backpack], ExtraInk = 0x2F7FA8,
        },
        new("Island guest")
        {
            Build = Build.Regular, Skin = Olive, Hair = Hair.Long, HairInk = 0x2A1B1A, Hat = Hat.Flower, HatInk = 0xFF5F8D,
            HatTrim = 0xFFD24D, Top = Top.Dress, Print = Print.Floral, TopInk = 0xFFB23E, TopTrim = 0xFFF4DC, ShoeInk = 0x9A6240,
            Lashes = true, Extras = [Extra.Lei], ExtraInk = 0xFF5F8D,
        },
        new("Gamer")
        {
            EyeInk = 0x2E9FB8, Build = Build.Slim, Skin = Fair, Hair = Hair.Bowl, HairInk = 0x3B6BD6, Hat = Hat.Headset, HatInk = 0x2A2E3F,
            HatTrim = 0x46E0C0, Top = Top.Hoodie, TopInk = 0x6A55D9, TopTrim = 0x46E0C0, BottomInk = 0x2A2E3F, ShoeInk = 0x46E0C0,
        },
        new("Yogi")
        {
            Build = Build.Regular, Skin = Brown, Hair = Hair.Braid, HairInk = 0x3A2119, Hat = Hat.Band, HatInk = 0x4FC3A1, Top = Top.Tank,
            TopInk = 0x4FC3A1, TopTrim = 0xFFFFFF, BottomInk = 0xD65A8A, ShoeInk = 0xFFFFFF, Lashes = true, Extras = [Extra.Towel],
            ExtraInk = 0xFFF1CF,
        },
        new("Professor")
        {
            Build = Build.Stout, Skin = Deep, Hair = Hair.Curly, HairInk = 0xB9B3B0, Specs = Specs.Square, SpecsInk = 0xE0B040,
            Beard = Beard.Goatee, Top = Top.Suit, TopInk = 0xA06A3E, TopTrim = 0xFFF1D8, BottomInk = 0x5C4636, ShoeInk = 0x4A2D1C,
            Extras = [Extra.BowTie], ExtraInk = 0x2E8B7B,
        },
        new("Reader")
        {
            Build = Build.Regular, Skin = Tan, Hair = Hair.None, Hat = Hat.Veil, HatInk = 0x5BB6C9, HatTrim = 0xFFF1CF, Top = Top.Gown,
            TopInk = 0x3F7FA8, TopTrim = 0xFFE2A8, ShoeInk = 0xE9D3A2, Lashes = true, Extras = [Extra.Bag], ExtraInk = 0xE07A4E,
        },
        new("Merchant")
        {
            Build = Build.Broad, Skin = Brown, Hair = Hair.None, HairInk = 0x2B1A18, Hat = Hat.Turban, HatInk = 0xE8662E,
            HatTrim = 0xFFD24D, Beard = Beard.Long, Top = Top.Cardigan, TopInk = 0x8C2F57, TopTrim = 0xFFF1CF, BottomInk = 0xFFF1CF,
            ShoeInk = 0xB5532A,
        },
        new("Swimmer")
        {
            Build = Build.Regular, Skin = Peach, Hair = Hair.Pony, HairInk = 0x9A4A24, Specs = Specs.UpSun, SpecsInk = 0x2A6FC0,
            Top = Top.Swim, TopInk = 0xE5373F, TopTrim = 0xFFFFFF, Bottom = Bottom.Shorts, BottomInk = 0xE5373F, ShoeInk = 0xFFD24D,
            Lashes = true, Extras = [Extra.Towel, Extra.Freckles], ExtraInk = 0x7FD6F0,
        },
        new("Rocker")
        {
            EyeInk = 0x4A7F8A, Build = Build.Slim, Skin = Fair, Hair = Hair.Quiff, HairInk = 0x1F1A22, Specs = Specs.None, Top = Top.Jacket,
            TopInk = 0x2B2833, TopTrim = 0xFFFFFF, BottomInk = 0x3F6597, ShoeInk = 0xC73B32,
        },
        new("Redhead")
        {
            EyeInk = 0x2F9A5A, Build = Build.Regular, Skin = Fair, Hair = Hair.Pigtails, HairInk = 0xE0602A, Hat = Hat.Visor,
            HatInk = 0xFFFFFF, HatTrim = 0x44B36A, Top = Top.Polo, TopInk = 0xFFFFFF, TopTrim = 0x44B36A, Bottom = Bottom.Skirt,
            BottomInk = 0x44B36A, Lashes = true, Extras = [Extra.Freckles],
        },
        new("Birthday uncle")
        {
            Build = Build.Stout, Skin = Tan, Hair = Hair.Crop, HairInk = 0x2A1C1E, Hat = Hat.Party, HatInk = 0xFF6FA3, HatTrim = 0xFFE066,
            Beard = Beard.Stubble, Top = Top.Polo, TopInk = 0x59B04F, TopTrim = 0xFFF1CF, BottomInk = 0x5A4A7A, ShoeInk = 0xFFF1CF,
            Extras = [Extra.Medal],
        },
        new("Balloon kid")
        {
            Build = Build.Child, Skin = Tan, Hair = Hair.Bowl, HairInk = 0x2A1C1E, Top = Top.Hoodie, TopInk = 0xE5533D, TopTrim = 0xFFF1CF,
            BottomInk = 0x3F6597, ShoeInk = 0xFFD24D, Held = "balloon",
        },
        new("Princess")
        {
            EyeInk = 0x2E7FC2, Build = Build.Child, Skin = Fair, Hair = Hair.Long, HairInk = 0xE8A23A, Hat = Hat.Tiara, HatInk = 0xFFD24D,
            HatTrim = 0xFF5F8D, Top = Top.Dress, TopInk = 0xB78BE8, TopTrim = 0xFFE9FA, ShoeInk = 0xFF8FB8, Lashes = true,
        },
        new("Bunny girl")
        {
            Build = Build.Child, Skin = Peach, Hair = Hair.Bob, HairInk = 0x7A4424, Hat = Hat.Ears, HatInk = 0xFFFFFF, HatTrim = 0xFF9DB8,
            Top = Top.Cardigan, TopInk = 0xFFB9CC, TopTrim = 0xFFFFFF, Bottom = Bottom.Skirt, BottomInk = 0x8FB7E8, ShoeInk = 0xE9557A,
            Lashes = true, Held = "icecream",
        },
        new("Little diver")
        {
            Build = Build.Child, Skin = Deep, Hair = Hair.Crop, HairInk = 0x2B1A18, Hat = Hat.Snorkel, HatInk = 0xFFD24D,
            HatTrim = 0x6DD3F0, Top = Top.Tank, TopInk = 0xFFFFFF, TopTrim = 0x2F86D6, Bottom = Bottom.Shorts, BottomInk = 0x2F86D6,
            ShoeInk = 0xFF7A3D,
        },
        new("Magician")
        {
            Build = Build.Slim, Skin = Fair, Hair = Hair.Slick, HairInk = 0x2A2027, Hat = Hat.TopHat, HatInk = 0x2B2833, HatTrim = 0xD8333F,
            Beard = Beard.Goatee, Top = Top.Suit, TopInk = 0x4A2B63, TopTrim = 0xFFFFFF, BottomInk = 0x2B2833, ShoeInk = 0x2A2027,
            Extras = [Extra.BowTie], ExtraInk = 0xD8333F,
        },
        new("Punk")
        {
            EyeInk = 0x3F8F5A, Build = Build.Slim, Skin = Peach, Hair = Hair.Mohawk, HairInk = 0xE83F8C, Top = Top.Jacket,
            TopInk = 0x3A3644, TopTrim = 0xFFD24D, BottomInk = 0x8C2433, ShoeInk = 0x2A2027, Lashes = true,
            Extras = [Extra.Lips, Extra.Earrings], ExtraInk = 0xFFD24D,
        },
    ];
}
