/*
 * Lists a second group of people in the same form, one Look per person, with no logic of its own.
 * The entries rely on rules in BodyModel that read several values at once: Print sets the sleeve
 * length of a Tee or Shirt, and Lashes decide how a Tank or Gown is cut. Check those rules before
 * changing a value here, since a new print or hat can also change the amount of skin shown.
 */
namespace Marivos.Workshop;

public static partial class Cast
{
    /// <summary>
    /// Reading this creates new Look objects each time, as with Holidaymakers. Some entries depend
    /// on an exact combination. Honeymoon she has a strapless Gown that gets straps only because of
    /// Hat.Flower; Opera lover, with no hat set, has none. Desert guest and Zen master have no
    /// Lashes, so their Gowns stay closed with long sleeves. The Gardener's Check means long
    /// sleeves, while the Explorer's Shirt sets no Print and has short ones. Twin Tim and Twin Tom
    /// differ only in Hair and TopInk, so change their other values in both entries.
    /// </summary>
    private static Look[] Travellers =>
    [
        new("Reggae fan")
        {
            // Stripes on a Tee mean long sleeves here, with an elbow of 1.02 of the arm; the
            // Skater's Tee has Print.Band and so short ones. Bottom.Shorts gives the narrower
            // knee, 0.84 of the leg. A Tee is neither thickened nor lengthened, so its hem lies at
            // Hip + 0.018, and the neck ring takes TopTrim.
            Build = Build.Regular, Skin = Deep, Hair = Hair.Dreads, HairInk = 0x4A2D1C, Hat = Hat.Beanie, HatInk = 0x3E9E4E,
            HatTrim = 0xE5373F, Top = Top.Tee, Print = Print.Stripes, TopInk = 0xFFC93C, TopTrim = 0x3E9E4E, Bottom = Bottom.Shorts,
            BottomInk = 0xB5895A, ShoeInk = 0xE5373F, Beard = Beard.Goatee,
        },
        new("Dancer")
        {
            Build = Build.Slim, Skin = Brown, Hair = Hair.Puff, HairInk = 0x3A2119, Top = Top.Tank, TopInk = 0xFF5F8D, TopTrim = 0xFFFFFF,
            BottomInk = 0x2E3447, ShoeInk = 0xFF5F8D, Lashes = true, Extras = [Extra.Earrings], ExtraInk = 0xFFD24D,
        },
        new("Fisher")
        {
            EyeInk = 0x4A7FB0, Build = Build.Stout, Skin = Peach, Hair = Hair.Ring, HairInk = 0xC9C2B8, Hat = Hat.Bucket, HatInk = 0x7E8F55,
            HatTrim = 0x5B6B3A, Beard = Beard.Full, Top = Top.Vest, TopInk = 0xB98B52, TopTrim = 0xD8493C, BottomInk = 0x5B6B4A,
            ShoeInk = 0x4A5A3A,
        },
        new("Water aerobics")
        {
            Build = Build.Stout, Skin = Rose, Hair = Hair.None, Hat = Hat.SwimCap, HatInk = 0xFF7FA5, HatTrim = 0xFFFFFF, Top = Top.Swim,
            TopInk = 0x6A4FC9, TopTrim = 0xFFD24D, Bottom = Bottom.Shorts, BottomInk = 0x6A4FC9, ShoeInk = 0xFF7FA5, Lashes = true,
            Extras = [Extra.Lips],
        },
        new("Rower")
        {
            EyeInk = 0x2E7FC2, Build = Build.Broad, Skin = Fair, Hair = Hair.Side, HairInk = 0xD9963A, Hat = Hat.Boater, HatInk = 0xF6DE9C,
            HatTrim = 0x1F4E8C, Top = Top.Suit, TopInk = 0xF4F0E2, TopTrim = 0x7FB7E8, BottomInk = 0x1F4E8C, ShoeInk = 0x9A6240,
            Extras = [Extra.Tie], ExtraInk = 0x1F4E8C,
        },
        new("Journalist")
        {
            Build = Build.Regular, Skin = Tan, Hair = Hair.Bob, HairInk = 0x5B2F1E, Specs = Specs.Square, SpecsInk = 0x2A2E3F,
            Top = Top.Jacket, TopInk = 0xC99A5B, TopTrim = 0x2A2E3F, BottomInk = 0x2A2E3F, ShoeInk = 0x7A4424, Lashes = true,
            Extras = [Extra.Camera],
        },
        new("Granny in sport")
        {
            EyeInk = 0x3F8F5A, Build = Build.Elder, Skin = Fair, Hair = Hair.Curly, HairInk = 0xF0EAF2, Hat = Hat.Band, HatInk = 0xFF5F8D,
            Top = Top.Track, TopInk = 0x2FB7A8, TopTrim = 0xFF9DB8, BottomInk = 0x2FB7A8, ShoeInk = 0xFFFFFF, Lashes = true,
            Specs = Specs.Round, SpecsInk = 0xFFFFFF,
        },
        new("Chess player")
        {
            Build = Build.Elder, Skin = Deep, Hair = Hair.Ring, HairInk = 0xE6E2DE, Hat = Hat.None, Specs = Specs.Round,
            SpecsInk = 0xE0B040, Beard = Beard.Moustache, Top = Top.Vest, TopInk = 0x7C3E57, TopTrim = 0xFFF6E6, BottomInk = 0x4A4250,
            ShoeInk = 0x3A2A28, Extras = [Extra.BowTie], ExtraInk = 0xE0A93A,
        },
        new("Tennis ace")
        {
            EyeInk = 0x2F9A5A, Build = Build.Broad, Skin = Tan, Hair = Hair.Mop, HairInk = 0x5B3320, Hat = Hat.Band, HatInk = 0xE5373F,
            Top = Top.Polo, TopInk = 0xFFFFFF, TopTrim = 0xE5373F, Bottom = Bottom.Shorts, BottomInk = 0xFFFFFF, ShoeInk = 0xFFFFFF,
        },
        new("Influencer")
        {
            EyeInk = 0x3B8FB8, Build = Build.Slim, Skin = Peach, Hair = Hair.Pony, HairInk = 0xFF8FC0, Specs = Specs.UpSun,
            SpecsInk = 0xE9557A, Top = Top.Hoodie, TopInk = 0xFFFFFF, TopTrim = 0xFF8FC0, Bottom = Bottom.Skirt, BottomInk = 0x46C8D8,
            ShoeInk = 0xFFFFFF, Lashes = true, Extras = [Extra.Lips], Held = "phone",
        },
        new("Skater")
        {
            Build = Build.Slim, Skin = Brown, Hair = Hair.Dreads, HairInk = 0x2B1A18, Top = Top.Tee, Print = Print.Band, TopInk = 0x59C06B,
            TopTrim = 0xFFFFFF, BottomInk = 0x6B5A8A, ShoeInk = 0xFF7A3D,
        },
        new("Desert guest")
        {
            Build = Build.Regular, Skin = Olive, Hair = Hair.None, HairInk = 0x2B1A18, Hat = Hat.Veil, HatInk = 0xFFFFFF,
            HatTrim = 0x2A2733, Beard = Beard.Full, Top = Top.Gown, TopInk = 0xFBF7EE, TopTrim = 0xE0B040, ShoeInk = 0x9A6240,
        },
        new("Opera lover")
        {
            Build = Build.Stout, Skin = Fair, Hair = Hair.Bun, HairInk = 0x8C2F23, Top = Top.Gown, Print = Print.Sequins, TopInk = 0x1F8A70,
            TopTrim = 0xB9F0DA, ShoeInk = 0xE0B040, Lashes = true, Extras = [Extra.Pearls, Extra.Lips, Extra.Gloves], ExtraInk = 0xFFF4E4,
        },
        new("Baker on leave")
        {
            Build = Build.Stout, Skin = Rose, Hair = Hair.Side, HairInk = 0xC6602C, Top = Top.Tee, Print = Print.Stripes, TopInk = 0xFFFFFF,
            TopTrim = 0xF2A33A, Bottom = Bottom.Shorts, BottomInk = 0x4E78B5, ShoeInk = 0x9A6240, Beard = Beard.Full, Held = "icecream",
        },
        new("Photographer")
        {
            Build = Build.Regular, Skin = Olive, Hair = Hair.Curly, HairInk = 0x4A2D1C, Hat = Hat.None, Beard = Beard.Stubble,
            Top = Top.Vest, TopInk = 0x6E7B4B, TopTrim = 0xE9E2CF, BottomInk = 0x8A7350, ShoeInk = 0x5B3320, Extras = [Extra.Camera],
        },
        new("Snow bird")
        {
            EyeInk = 0x4A7FB0, Build = Build.Regular, Skin = Fair, Hair = Hair.Waves, HairInk = 0xF3E3B0, Hat = Hat.Beanie,
            HatInk = 0x6FA8E0, HatTrim = 0xFFFFFF, Top = Top.Cardigan, TopInk = 0x4F7FC2, TopTrim = 0xFFFFFF, BottomInk = 0xE9E2D6,
            ShoeInk = 0x9A6240, Lashes = true, Extras = [Extra.Scarf], ExtraInk = 0xFFFFFF,
        },
        new("Bookworm")
        {
            Build = Build.Slim, Skin = Deep, Hair = Hair.Braid, HairInk = 0x2B1A18, Specs = Specs.Round, SpecsInk = 0xFFD24D,
            Top = Top.Cardigan, TopInk = 0xE8A23A, TopTrim = 0xFFFFFF, Bottom = Bottom.LongSkirt, BottomInk = 0x7A3F4F, ShoeInk = 0x5B3320,
            Lashes = true, Held = "book",
        },
        new("Twin Tim")
        {
            EyeInk = 0x3F8F5A, Build = Build.Child, Skin = Fair, Hair = Hair.Crop, HairInk = 0xE0602A, Top = Top.Polo, TopInk = 0x46B7E0,
            TopTrim = 0xFFFFFF, Bottom = Bottom.Shorts, BottomInk = 0x2E4F86, ShoeInk = 0xFFFFFF, Extras = [Extra.Freckles],
        },
        new("Twin Tom")
        {
            EyeInk = 0x3F8F5A, Build = Build.Child, Skin = Fair, Hair = Hair.Spiky, HairInk = 0xE0602A, Top = Top.Polo, TopInk = 0xFF9A3D,
            TopTrim = 0xFFFFFF, Bottom = Bottom.Shorts, BottomInk = 0x2E4F86, ShoeInk = 0xFFFFFF, Extras = [Extra.Freckles],
        },
        new("Honeymoon she")
        {
            Build = Build.Slim, Skin = Olive, Hair = Hair.Bun, HairInk = 0x4A2D1C, Hat = Hat.Flower, HatInk = 0xFFFFFF, HatTrim = 0xFFD24D,
            Top = Top.Gown, TopInk = 0xFFFDF7, TopTrim = 0xFFD9E2, ShoeInk = 0xFFE9EE, Lashes = true, Extras = [Extra.Pearls],
        },
        new("Honeymoon he")
        {
            EyeInk = 0x4A7F8A, Build = Build.Regular, Skin = Peach, Hair = Hair.Part, HairInk = 0x8A5A2E, Top = Top.Suit, TopInk = 0xD9C7A4,
            TopTrim = 0xFFFFFF, BottomInk = 0xCBB78F, ShoeInk = 0x7A4424, Extras = [Extra.BowTie], ExtraInk = 0x7FB7E8,
        },
        new("Gold miner")
        {
            Build = Build.Stout, Skin = Tan, Hair = Hair.Slick, HairInk = 0x2A1C1E, Specs = Specs.Sun, SpecsInk = 0x5B3A12, Top = Top.Shirt,
            Print = Print.Dots, TopInk = 0x2A2733, TopTrim = 0xFFC93C, BottomInk = 0xFFFFFF, ShoeInk = 0xE0B040, Extras = [Extra.Medal],
            Beard = Beard.Stubble,
        },
        new("Gardener")
        {
            EyeInk = 0x2F9A5A, Build = Build.Elder, Skin = Peach, Hair = Hair.Waves, HairInk = 0xC9C2B8, Hat = Hat.Sun, HatInk = 0xE8C98A,
            HatTrim = 0x59A04F, Top = Top.Shirt, Print = Print.Check, TopInk = 0x7FB069, TopTrim = 0xFFFFFF, BottomInk = 0x4E6FA5,
            ShoeInk = 0x4E7A3A, Lashes = true,
        },
        new("DJ")
        {
            Build = Build.Regular, Skin = Deep, Hair = Hair.Mohawk, HairInk = 0x46E0C0, Hat = Hat.Headset, HatInk = 0xFFFFFF,
            HatTrim = 0xFF5F8D, Specs = Specs.Sun, SpecsInk = 0x3B2A5A, Top = Top.Tank, TopInk = 0xFF5F8D, TopTrim = 0xFFFFFF,
            BottomInk = 0x2A2733, ShoeInk = 0x46E0C0,
        },
        new("Explorer")
        {
            Build = Build.Broad, Skin = Fair, Hair = Hair.Crop, HairInk = 0xB5532A, Hat = Hat.Bucket, HatInk = 0xE6CE9A, HatTrim = 0x7A4424,
            Beard = Beard.Moustache, Top = Top.Shirt, TopInk = 0xD9BC84, TopTrim = 0x9A7A4A, Bottom = Bottom.Shorts, BottomInk = 0xB89A63,
            ShoeInk = 0x5B3320, Extras = [Extra.Backpack, Extra.Scarf], ExtraInk = 0xB5463A,
        },
        new("Cheerleader")
        {
            EyeInk = 0x2E7FC2, Build = Build.Regular, Skin = Peach, Hair = Hair.Pigtails, HairInk = 0xF4D27A, Hat = Hat.Bow,
            HatInk = 0xE5373F, Top = Top.Tank, TopInk = 0xE5373F, TopTrim = 0xFFFFFF, Bottom = Bottom.Skirt, BottomInk = 0xE5373F,
            ShoeInk = 0xFFFFFF, Lashes = true,
        },
        new("Zen master")
        {
            Build = Build.Slim, Skin = Tan, Hair = Hair.None, HairInk = 0xF1EDE6, Beard = Beard.Long, Top = Top.Gown, TopInk = 0xE8803A,
            TopTrim = 0xFFD24D, ShoeInk = 0x9A6240,
        },
        new("Lottery winner")
        {
            EyeInk = 0x4A7FB0, Build = Build.Stout, Skin = Fair, Hair = Hair.Curly, HairInk = 0xE8803A, Specs = Specs.Cat,
            SpecsInk = 0x2FB7A8, Top = Top.Dress, Print = Print.Palm, TopInk = 0xE83F8C, TopTrim = 0xFFD24D, ShoeInk = 0x2FB7A8,
            Lashes = true, Extras = [Extra.Pearls, Extra.Lips, Extra.Bag], ExtraInk = 0xFFD24D,
        },
        new("Sailor's son")
        {
            Build = Build.Child, Skin = Olive, Hair = Hair.Mop, HairInk = 0x2A1C1E, Hat = Hat.Sailor, HatInk = 0xFFFFFF, Top = Top.Tee,
            Print = Print.Stripes, TopInk = 0xFFFFFF, TopTrim = 0x2F6FB2, Bottom = Bottom.Shorts, BottomInk = 0xFFFFFF, ShoeInk = 0x2F6FB2,
            Extras = [Extra.Scarf], ExtraInk = 0xE5373F,
        },
        new("Night owl")
        {
            EyeInk = 0x7A55C2, Build = Build.Slim, Skin = Fair, Hair = Hair.Long, HairInk = 0x5B3F8C, Top = Top.Dress, TopInk = 0x2B2833,
            TopTrim = 0x8E5FC2, ShoeInk = 0x2B2833, Lashes = true, Extras = [Extra.Lips],
        },
    ];
}
