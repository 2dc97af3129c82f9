namespace Marivos.Workshop;

public enum Build
{
    Regular,
    Slim,
    Stout,
    Broad,
    Child,
    Elder,
}

public enum Hair
{
    None,
    Crop,
    Part,
    Quiff,
    Curly,
    Afro,
    Bob,
    Long,
    Pony,
    Bun,
    Buns,
    Pigtails,
    Braid,
    Spiky,
    Waves,
    Slick,
    Ring,
    Mop,
    Pixie,
    Bowl,
    Mohawk,
    Dreads,
    Puff,
    Side,
}

public enum Hat
{
    None,
    Sun,
    Panama,
    Captain,
    Cook,
    Sailor,
    Cap,
    Beanie,
    Beret,
    Flower,
    Scarf,
    Band,
    Visor,
    Cowboy,
    Bow,
    Veil,
    Turban,
    Headset,
    Party,
    Pillbox,
    TopHat,
    Tiara,
    Bucket,
    SwimCap,
    Snorkel,
    Boater,
    Ears,
    Helmet,
    Pointed,
    CatCrown,
}

public enum Specs
{
    None,
    Round,
    Square,
    Sun,
    Cat,
    UpSun,
}

public enum Beard
{
    None,
    Full,
    Moustache,
    Goatee,
    Stubble,
    Long,
}

public enum Top
{
    Tee,
    Polo,
    Shirt,
    Suit,
    Vest,
    Tank,
    Hoodie,
    Cardigan,
    Jacket,
    Uniform,
    Dress,
    Gown,
    Track,
    Whites,
    Swim,
    Trunks,
    Robe,
}

public enum Print
{
    None,
    Stripes,
    Dots,
    Floral,
    Check,
    Band,
    Sequins,
    Palm,
}

public enum Bottom
{
    Trousers,
    Shorts,
    Skirt,
    LongSkirt,
}

/// <summary>Those from Freckles on belong to the person and stay on in other clothes.</summary>
public enum Extra
{
    Camera,
    Pearls,
    Lei,
    Bag,
    Backpack,
    Tie,
    BowTie,
    Apron,
    Scarf,
    Whistle,
    Badge,
    Watch,
    Towel,
    Float,
    Medal,
    Gloves,
    Earrings,
    Epaulettes,
    Braid,
    WhiteGloves,
    Parrot,
    Freckles,
    Lips,
    EyePatch,
    Whiskers,
    CatTail,
    Antlers,
    Robot,
}

/// <summary>Everything that makes one person look like that person. Colours are 0xRRGGBB.</summary>
public sealed record Look(string Name)
{
    private static readonly Physique Regular = new();

    private static readonly Physique Slim = new()
    {
        Hip = 0.255f,
        Neck = 0.535f,
        Shoulder = 0.104f,
        Chest = 0.106f,
        Waist = 0.095f,
        Deep = 0.078f,
        Arm = 0.036f,
        Leg = 0.048f,
        Gap = 0.050f,
        Skull = 0.97f,
    };

    private static readonly Physique Stout = new()
    {
        Hip = 0.220f,
        Shoulder = 0.135f,
        Chest = 0.142f,
        Waist = 0.160f,
        Deep = 0.128f,
        Arm = 0.048f,
        Leg = 0.062f,
        Gap = 0.070f,
    };

    private static readonly Physique Broad = new()
    {
        Hip = 0.240f,
        Neck = 0.545f,
        Shoulder = 0.152f,
        Chest = 0.158f,
        Waist = 0.116f,
        Deep = 0.100f,
        Arm = 0.051f,
        Leg = 0.058f,
        Gap = 0.064f,
        Skull = 0.98f,
    };

    private static readonly Physique Child = new()
    {
        Hip = 0.190f,
        Neck = 0.425f,
        Shoulder = 0.100f,
        Chest = 0.108f,
        Waist = 0.106f,
        Arm = 0.040f,
        Leg = 0.052f,
        Gap = 0.052f,
        Reach = 0.82f,
        Skull = 1.04f,
    };

    private static readonly Physique Elder = new()
    {
        Hip = 0.205f,
        Neck = 0.470f,
        Chest = 0.126f,
        Waist = 0.130f,
        Deep = 0.105f,
        Skull = 0.98f,
    };

    public Build Build { get; init; }
    public uint Skin { get; init; } = 0xF3C29C;
    public Hair Hair { get; init; } = Hair.Crop;
    public uint EyeInk { get; init; } = 0x7A452C;
    public uint HairInk { get; init; } = 0x4A2D1C;
    public Hat Hat { get; init; }
    public uint HatInk { get; init; } = 0xF4E3B5;
    public uint HatTrim { get; init; } = 0xD8493C;
    public Specs Specs { get; init; }
    public uint SpecsInk { get; init; } = 0x3A2A28;
    public Beard Beard { get; init; }
    public Top Top { get; init; }
    public uint TopInk { get; init; } = 0x4FA3D9;
    public uint TopTrim { get; init; } = 0xFFF6E6;
    public Print Print { get; init; }
    public Bottom Bottom { get; init; }
    public uint BottomInk { get; init; } = 0x3E5C86;
    public uint ShoeInk { get; init; } = 0xF5F0E6;
    public bool Lashes { get; init; }
    public Extra[] Extras { get; init; } = [];
    public uint ExtraInk { get; init; } = 0xD8493C;

    /// <summary>A prop in the left hand whenever that has nothing else to do.</summary>
    public string? Held { get; init; }

    internal Physique Physique =>
        Build switch
        {
            Build.Slim => Slim,
            Build.Stout => Stout,
            Build.Broad => Broad,
            Build.Child => Child,
            Build.Elder => Elder,
            _ => Regular,
        };

    public bool Has(Extra extra) => Extras.Contains(extra);

    /// <summary>All that can be seen of it, whatever it is called.</summary>
    internal string Describe() => $"{this with { Name = "" }} {string.Join(' ', Extras)}";
}
