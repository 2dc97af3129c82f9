namespace Marivos;

public enum BuildingType
{
    None = -1,
    Restaurant = 1,
    FruitJuiceShop = 2,
    Cinema = 3,
    ClothingShop = 4,
    Hydrotherapy = 5,
    Gym = 6,
    YLZX = 7,
    Buffet = 8,
    Pub = 9,
    ServiceCenter = 10,
    GiftStore = 11,
    PetHouse = 12,
    LH_WaterRoom = 13,
    LH_PowerRoom = 14,
    LH_DynamicRoom = 15,
    OperaHouse = 16,
    Arena = 17,
    SaunaRoom = 18,
    WestrnRestaurant = 19,
    JewelryStore = 20,
    ObservationDeck = 21,
    LH_FreightHouseAreaRoom = 23,
    GuestRoomLv1 = 101,
    GuestRoomLv2 = 102,
    PresidentialSuite = 103,
    Toilet = 201,
    InformationDesk = 202,
    ServiceCenter_3F = 203,
    Foredeck = 901,
    MarivosBody = 902,
}

public enum BuildingTag
{
    None = 0,
    GuestRoom = 1,
    ConsumptionPlace = 2,
    ServiceCounter = 3,
}

public enum EffectType
{
    Capacity = 0,
    Coin = 1,
    Speed = 2,
    Water = 3,
    Power = 4,
    OilMax = 5,
    ChargingTime = 6,
    Level = 100,
    Passenger = 101,
}

/// <summary>A place on a deck, and what each level of its building costs and gives.</summary>
public sealed record BuildingConfig
{
    public int Id { get; init; }

    /// <summary>1 to 3, or -1 for the lower hold.</summary>
    public int Floor { get; init; }

    /// <summary>The locked area that covers this place; 0 for none.</summary>
    public int ShadowID { get; init; }
    public BuildingType BType { get; init; }
    public BuildingTag Tag { get; init; }
    public bool isDefault { get; init; }
    public bool Flip { get; init; }
    public string BName { get; init; } = "";
    public int BNumber { get; init; }
    public string Bdes { get; init; } = "";

    /// <summary>A factor on the rent.</summary>
    public float ResidentCoefficient { get; init; }

    /// <summary>In level order; the first is the build itself.</summary>
    public IReadOnlyList<BuildingConfigLevel> LvInfos { get; init; } = [];

    public bool IsGuestRoom => BType is BuildingType.GuestRoomLv1 or BuildingType.GuestRoomLv2 or BuildingType.PresidentialSuite;

    /// <summary>The cargo hold stands by itself: nothing can be built, upgraded or visited there.</summary>
    public bool IsScenery => BType == BuildingType.LH_FreightHouseAreaRoom;

    /// <summary>Rooms of which there are several carry their number.</summary>
    public string DisplayName => I18n.GetTextOrNull(BName) + (BNumber >= 1 ? $"-NO.{BNumber}" : "");

    public int CoinCost => FirstLevel?.CoinCost ?? 0;
    public int WaterCost => FirstLevel?.WaterCost ?? 0;
    public int ElectricCost => FirstLevel?.ElectricCost ?? 0;
    public int BuildTime => FirstLevel?.UpgradeTime ?? 0;
    public int Earning => GetBaseValue(EffectType.Coin);
    public int InitialPassenger => GetBaseValue(EffectType.Capacity);
    public int ChargingTime => GetBaseValue(EffectType.ChargingTime);
    private BuildingConfigLevel? FirstLevel => LvInfos.Count > 0 ? LvInfos[0] : null;

    /// <summary>Its template. Cabins and suites have one for each side.</summary>
    public string PrefabName =>
        BType switch
        {
            BuildingType.GuestRoomLv1 or BuildingType.GuestRoomLv2 => $"{BType}_{(Flip ? 'F' : 'Z')}",
            BuildingType.PresidentialSuite => $"{BType}{(Flip ? "Left" : "Right")}",
            _ => $"{BType}",
        };

    public int GetBaseValue(EffectType effectType)
    {
        IReadOnlyList<BuildingConfigEffect> effects = FirstLevel?.Effects ?? [];
        for (int i = 0; i < effects.Count; i++)
            if (effects[i].EffectType == effectType)
                return effects[i].EffectValue;
        return 0;
    }
}

public sealed record BuildingConfigLevel
{
    public int Level { get; init; }

    /// <summary>Seconds.</summary>
    public int UpgradeTime { get; init; }
    public int CoinCost { get; init; }
    public int WaterCost { get; init; }
    public int ElectricCost { get; init; }
    public EffectType EffectType { get; init; }
    public int EffectValue { get; init; }
    public EffectType EffectType2 { get; init; }
    public int EffectValue2 { get; init; }

    /// <summary>The two effects, without one whose value is 0.</summary>
    public IReadOnlyList<BuildingConfigEffect> Effects =>
        field ??= (EffectValue, EffectValue2) switch
        {
            (0, 0) => [],
            (_, 0) => [new(EffectType, EffectValue)],
            (0, _) => [new(EffectType2, EffectValue2)],
            _ => [new(EffectType, EffectValue), new(EffectType2, EffectValue2)],
        };
}

public sealed record BuildingConfigEffect(EffectType EffectType, int EffectValue);

/// <summary>What changes inside a type of building from level to level.</summary>
public sealed record BuildingUpgradeConfig
{
    public BuildingType BType { get; init; }

    /// <summary>The entry at L - 1 leads from level L to L + 1.</summary>
    public IReadOnlyList<BuildingUpgradeInfo> Upgrade { get; init; } = [];
}

public sealed record BuildingUpgradeInfo
{
    public string Lv { get; init; } = "";

    /// <summary>Markers in the room that appear with this level.</summary>
    public IReadOnlyList<string> UnlockIds { get; init; } = [];
    public IReadOnlyList<string> LockIds { get; init; } = [];
    public IReadOnlyList<string> DIYIds { get; init; } = [];
    public string Des { get; init; } = "";
}

/// <summary>The ship level from which a building is offered. Rows ascend by that level.</summary>
public sealed record BuildingOrderConfig
{
    public int Id { get; init; }
    public int LevelLimit { get; init; }
}

/// <summary>A decoration slot of a type of building, with its choices.</summary>
public sealed record DIYItemInfo
{
    public string ID { get; init; } = "";
    public BuildingType BType { get; init; }
    public IReadOnlyList<DIYItemDetail> Details { get; init; } = [];
    public IReadOnlyList<DIYItemDefaultIcon> Defaults { get; init; } = [];
}

public sealed record DIYItemDetail
{
    public int Order { get; init; }
    public string NameKey { get; init; } = "";
    public string DescribeKey { get; init; } = "";
    public string Texture { get; init; } = "";
    public PayType PayType { get; init; }
    public int Value { get; init; }
}

public sealed record DIYItemDefaultIcon
{
    public int Level { get; init; }
    public string Texture { get; init; } = "";
}

/// <summary>What a type of building earns while the game is closed.</summary>
public sealed record OfflineRevenue
{
    public BuildingType BType { get; init; }
    public IReadOnlyList<OfflineRevenueUpgrade> Upgrade { get; init; } = [];
}

public sealed record OfflineRevenueUpgrade
{
    public int Lv { get; init; }
    public int OfflineEarning { get; init; }
}
