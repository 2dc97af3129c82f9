namespace Marivos.Content;

/// <summary>What the passengers look like, by the number of their role.</summary>
public static class PassengerLooks
{
    /// <summary>Those with a name and a page in the book.</summary>
    public static readonly IReadOnlyDictionary<int, Look> Named = new Dictionary<int, Look>
    {
        [400001] = Cast.Who("Diva"), // Coco Delray
        // Otto Inkwell
        [400002] = Cast.Who("Honeymoon he") with
        {
            Hat = Hat.Beret,
            HatInk = 0x2F4F8F,
            Top = Top.Vest,
            TopInk = 0x3E6B5C,
            BottomInk = 0x6B4A33,
            Beard = Beard.Goatee,
            Held = "book",
        },
        // Dr Ada Farfield
        [400003] = Cast.Who("Explorer") with
        {
            Beard = Beard.None,
            Hair = Hair.Braid,
            Lashes = true,
            Specs = Specs.Round,
            SpecsInk = 0x7A4424,
        },
        [400004] = Cast.Who("Baker on leave"), // Benny Bistro
        [400005] = Cast.Who("Backpacker"), // Kit Rucksack
        // Mr Hedgerow
        [400006] = Cast.Who("Gardener") with
        {
            Lashes = false,
            Hair = Hair.Ring,
            Beard = Beard.Moustache,
            Hat = Hat.Boater,
            Extras = [Extra.Scarf],
            ExtraInk = 0xE0A93A,
        },
        [400007] = Cast.Who("Painter"), // Fiammetta Blu
        // Shaky Joe
        [400008] = Cast.Who("Birthday uncle") with
        {
            Hat = Hat.None,
            Hair = Hair.Quiff,
            Top = Top.Shirt,
            Print = Print.Palm,
            TopInk = 0x1F8A70,
            TopTrim = 0xFFE58A,
            Extras = [Extra.Lei],
            ExtraInk = 0xFF7A3D,
            Held = "glass",
        },
        [400009] = Cast.Who("Banker"), // Sir Ledger
        [400010] = Cast.Who("Grandma"), // Abuela Pilar
        // Timo Twice
        [400011] = Cast.Who("Gamer") with
        {
            Hat = Hat.None,
            Hair = Hair.Mop,
            HairInk = 0x4A2D1C,
            Specs = Specs.Round,
            SpecsInk = 0x2A2E3F,
            TopInk = 0xD8493C,
            TopTrim = 0xFFFFFF,
            ShoeInk = 0xFFFFFF,
            Held = "book",
        },
        [400012] = Cast.Who("Journalist"), // Nell Newsworthy
        // Dr Plaster
        [400013] = Cast.Who("Professor") with
        {
            Top = Top.Whites,
            TopInk = 0xFFFFFF,
            TopTrim = 0x7FB7E8,
            Hair = Hair.Ring,
            Extras = [Extra.Tie],
            ExtraInk = 0x2E8B7B,
            BottomInk = 0x5D6C80,
        },
        [400015] = Cast.Who("Photographer"), // Clicky Vic
        [400016] = Cast.Who("Disco queen"), // Lola Fontaine
        // Wicket Wes
        [400017] = Cast.Who("Tennis ace") with
        {
            Hat = Hat.Cap,
            HatInk = 0x1F6F4A,
            HatTrim = 0xFFC93C,
            Bottom = Bottom.Trousers,
            TopTrim = 0x1F6F4A,
        },
        // Paco Penalty
        [400018] = Cast.Who("Skater") with
        {
            Hair = Hair.Mohawk,
            HairInk = 0xF2CF6B,
            Print = Print.Stripes,
            TopInk = 0x2D4B8C,
            TopTrim = 0xC9423A,
            Bottom = Bottom.Shorts,
            BottomInk = 0x2D4B8C,
        },
        // Madame Orbit
        [400019] = Cast.Who("Lottery winner") with
        {
            Hair = Hair.Waves,
            HairInk = 0x4A202A,
            Hat = Hat.Scarf,
            HatInk = 0x6A4FC9,
            HatTrim = 0xFFD24D,
            Specs = Specs.None,
            Top = Top.Gown,
            Print = Print.Sequins,
            TopInk = 0x4A2B83,
            TopTrim = 0xFFD24D,
            Extras = [Extra.Earrings, Extra.Lips],
        },
        // El Magnífico
        [400020] = Cast.Who("Rocker") with
        {
            Hair = Hair.Slick,
            Top = Top.Uniform,
            TopInk = 0xC9332E,
            TopTrim = 0xF2B632,
            BottomInk = 0xC9332E,
            ShoeInk = 0x2A2027,
            Hat = Hat.Pillbox,
            HatInk = 0x2A2027,
            HatTrim = 0x2A2027,
            Extras = [Extra.Epaulettes],
        },
        [400021] = Cast.Who("Bookworm"), // Miss Riddle
        [400022] = Cast.Who("Swimmer"), // Barrel Bree
        [400023] = Cast.Who("Island guest"), // Leilani Sway
        [400024] = Cast.Who("Opera lover"), // Signora Fortissima
        // Rollo Roar
        [400025] = Cast.Who("Rower") with
        {
            Hat = Hat.TopHat,
            HatInk = 0x2A2027,
            HatTrim = 0xF2B632,
            Beard = Beard.Moustache,
            Top = Top.Uniform,
            TopInk = 0xD8333F,
            TopTrim = 0xF2B632,
            BottomInk = 0xFFFFFF,
            ShoeInk = 0x2A2027,
            Extras = [Extra.Epaulettes],
        },
        // Anya Plié
        [400026] = Cast.Who("Dancer") with
        {
            Hair = Hair.Bun,
            Top = Top.Dress,
            TopInk = 0xFFC7DC,
            TopTrim = 0xFFFFFF,
            ShoeInk = 0xFF9DB8,
            Hat = Hat.Tiara,
            HatInk = 0xFFD24D,
        },
        [400027] = Cast.Who("Zen master"), // Master Wu Wei
        [400028] = Cast.Who("DJ"), // DJ Tiptoe
        [400029] = Cast.Who("Magician"), // The Great Presto
        // Old Man Neptune
        [400030] = Cast.Who("Fisher") with
        {
            Hat = Hat.Tiara,
            HatInk = 0xFFC93C,
            HatTrim = 0x46E0C0,
            Hair = Hair.Long,
            HairInk = 0x9FD6CF,
            Beard = Beard.Long,
            Top = Top.Gown,
            TopInk = 0x1F8A8F,
            TopTrim = 0xB9F0DA,
            Held = "trident",
        },
        // Coral Reeves
        [400031] = Cast.Who("Cheerleader") with
        {
            Hair = Hair.Pony,
            HairInk = 0xC6602C,
            Hat = Hat.Snorkel,
            HatInk = 0xFF7A5C,
            HatTrim = 0x6DD3F0,
            Top = Top.Swim,
            TopInk = 0x1F6F8A,
            TopTrim = 0xFF7A5C,
            Bottom = Bottom.Shorts,
            BottomInk = 0x1F6F8A,
        },
        // Bubbles Bauer
        [400032] = Cast.Who("Surfer") with
        {
            Build = Build.Stout,
            Hair = Hair.None,
            Hat = Hat.SwimCap,
            HatInk = 0x2F86D6,
            HatTrim = 0xFFFFFF,
            Specs = Specs.None,
            Beard = Beard.Moustache,
            Print = Print.Stripes,
            TopInk = 0x2F86D6,
        },
        // Commodore Crumb
        [400033] = Cast.Who("Captain") with
        {
            TopInk = 0x24407A,
            BottomInk = 0xFFFFFF,
            Hair = Hair.Ring,
            Beard = Beard.Moustache,
            Extras = [Extra.Medal],
        },
        // Captain Patch
        [400034] = Cast.Who("Rocker") with
        {
            Hat = Hat.Captain,
            HatInk = 0x2A2733,
            HatTrim = 0xFFFFFF,
            Hair = Hair.Dreads,
            HairInk = 0x8A4A24,
            Beard = Beard.Full,
            TopInk = 0x8C2436,
            TopTrim = 0xFFE9C9,
            BottomInk = 0x2A2733,
            ShoeInk = 0x5B3320,
            Extras = [Extra.EyePatch, Extra.Parrot],
        },
        // Her Majesty Miso
        [400035] = Cast.Who("Princess") with
        {
            Hat = Hat.CatCrown,
            HatInk = 0xF2A33A,
            HatTrim = 0xFF9DB8,
            HairInk = 0xF2A33A,
            EyeInk = 0x59A04F,
            TopInk = 0xC9332E,
            TopTrim = 0xFFFFFF,
            Extras = [Extra.Whiskers, Extra.CatTail],
        },
        [400036] = Cast.Who("Gold miner"), // Van der Bargain
        [400037] = Cast.Who("Gamer"), // Pixel Star
        // Light-Finger Lou
        [400038] = Cast.Who("Skater") with
        {
            Hair = Hair.Crop,
            Hat = Hat.Beanie,
            HatInk = 0x2A2733,
            HatTrim = 0x2A2733,
            Print = Print.Stripes,
            TopInk = 0xFFFFFF,
            TopTrim = 0x2A2733,
            BottomInk = 0x2A2733,
            Extras = [Extra.Gloves, Extra.Bag],
            ExtraInk = 0x6B4A33,
        },
        // Queen Nefertara
        [400039] = Cast.Who("Honeymoon she") with
        {
            Hair = Hair.Bob,
            HairInk = 0x1F1A22,
            Hat = Hat.Tiara,
            HatInk = 0xFFC93C,
            HatTrim = 0x2FA7C9,
            TopTrim = 0xFFC93C,
            Extras = [Extra.Earrings, Extra.Lips],
            ExtraInk = 0xFFC93C,
        },
        // Brother Incense
        [400040] = Cast.Who("Zen master") with
        {
            Build = Build.Stout,
            Skin = 0xF3C09A,
            Beard = Beard.None,
            Hair = Hair.Ring,
            HairInk = 0x7A4424,
            TopInk = 0x8A5A34,
            TopTrim = 0xF4E3B5,
        },
        // Mr Moneybags
        [400041] = Cast.Who("Chess player") with
        {
            Skin = 0xF7C4AC,
            Hat = Hat.TopHat,
            HatInk = 0x2A2733,
            HatTrim = 0xFFC93C,
            Top = Top.Suit,
            TopInk = 0x2A2733,
            BottomInk = 0x6B6B7A,
            Extras = [Extra.BowTie, Extra.Watch],
        },
        // Morgana Hex
        [400042] = Cast.Who("Night owl") with
        {
            Hat = Hat.Pointed,
            HatInk = 0x3A2B5A,
            HatTrim = 0x59C06B,
            HairInk = 0x3E8E4E,
            EyeInk = 0x59A04F,
            TopInk = 0x3A2B5A,
            TopTrim = 0x59C06B,
        },
        // Jack A. Lope
        [400043] = Cast.Who("Cowboy") with
        {
            Hat = Hat.Ears,
            HatInk = 0xB98B62,
            HatTrim = 0xFFC9B8,
            HairInk = 0xB98B62,
            Beard = Beard.None,
            Top = Top.Vest,
            TopInk = 0x5B6B3A,
            Extras = [Extra.Scarf, Extra.Antlers],
        },
        [400044] = Cast.Who("Night owl"), // Raven Lace
        // The Pale Bride
        [400045] = Cast.Who("Honeymoon she") with
        {
            Skin = 0xD6E6E4,
            Hair = Hair.None,
            Hat = Hat.Veil,
            HatInk = 0xF4FBFB,
            HatTrim = 0xD6E6E4,
            TopInk = 0xE6F2F2,
            TopTrim = 0xAFC6CC,
            Extras = [Extra.Lips],
        },
        // Nick Northpole
        [400051] = Cast.Who("Grandpa") with
        {
            Build = Build.Stout,
            Hat = Hat.Beanie,
            HatInk = 0xD8333F,
            HatTrim = 0xFFFFFF,
            Beard = Beard.Long,
            Top = Top.Uniform,
            TopInk = 0xD8333F,
            TopTrim = 0xFFFFFF,
            BottomInk = 0xD8333F,
            ShoeInk = 0x2A2027,
            Extras = [],
        },
        // Finn Fathom
        [400052] = Cast.Who("Little diver") with
        {
            Build = Build.Regular,
            Skin = 0xF3C09A,
            HairInk = 0xE0A23C,
            HatInk = 0xFF7A3D,
            Top = Top.Swim,
            TopInk = 0x2A2E3F,
            TopTrim = 0xFF7A3D,
            BottomInk = 0x2A2E3F,
        },
        // Unit Ruby
        [400053] = Cast.Who("Cheerleader") with
        {
            Skin = 0xC9D2DE,
            EyeInk = 0x46E0C0,
            Hair = Hair.None,
            Hat = Hat.Helmet,
            HatInk = 0xE5373F,
            HatTrim = 0xFFFFFF,
            Top = Top.Track,
            TopInk = 0xE5373F,
            TopTrim = 0xC9D2DE,
            Bottom = Bottom.Trousers,
            BottomInk = 0x9AA6B5,
            Extras = [Extra.Robot],
        },
    };

    /// <summary>An ordinary role stands for several people; the first sits for its portrait.</summary>
    public static readonly IReadOnlyDictionary<int, string[]> Ordinary = new Dictionary<int, string[]>
    {
        [490001] = ["Aunt Sunny", "Tourist", "Cowboy", "Rocker", "Birthday uncle", "Princess", "Bunny girl"],
        [490002] = ["Student", "Skater", "Punk", "Balloon kid", "Boy", "Explorer", "Cheerleader"],
        [490003] = ["Honeymoon she", "Honeymoon he", "Twin Tim", "Twin Tom", "Girl"],
        [490004] = ["Surfer", "Water aerobics", "Yogi", "Little diver", "Reggae fan", "Redhead", "Influencer"],
        [490005] = ["Grandpa", "Professor", "Merchant", "Desert guest", "Chess player", "Reader", "Rower", "Lottery winner"],
        [490006] = ["Dancer", "Fisher", "Granny in sport", "Tennis ace", "Snow bird", "Gardener", "Sailor's son"],
    };
}
