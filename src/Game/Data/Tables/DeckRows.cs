namespace Marivos;

/// <summary>An area of a deck that lies under rubble until a ship level is reached.</summary>
public sealed record BuildingUnlockingInfo
{
    public int ShadowID { get; init; }
    public int Floor { get; init; }
    public int Level { get; init; }

    /// <summary>The template of the rubble.</summary>
    public string NameKey { get; init; } = "";
}

/// <summary>The ship level that opens a deck. Deck 1 is always open and has no row.</summary>
public sealed record FloorUnlocking
{
    public int ID { get; init; }
    public int Level { get; init; }
}

/// <summary>The preview of what a locked deck offers.</summary>
public sealed record FloorUnlockHintItemConfig
{
    public int FloorId { get; init; }
    public IReadOnlyList<FloorUnlockHintItemInfo> Infos { get; init; } = [];
}

public sealed record FloorUnlockHintItemInfo
{
    public string NameKey { get; init; } = "";
    public string TextureName { get; init; } = "";
}

/// <summary>The manager who collects the rent of a deck.</summary>
public sealed record LobbyManagerConfig
{
    /// <summary>The deck.</summary>
    public int Id { get; init; }
    public CostType CostType { get; init; }
    public int Price { get; init; }

    /// <summary>Seconds that one hiring lasts.</summary>
    public int ManageSpan { get; init; }
    public int ManageADLimit { get; init; }
    public int Level { get; init; }
    public IReadOnlyList<LobbyManagerUpgrade> Infos { get; init; } = [];

    public int MaxLv => Infos.Count;
}

public sealed record LobbyManagerUpgrade
{
    public int Lv { get; init; }
    public PayType PayType { get; init; }
    public int Cost { get; init; }

    /// <summary>How many rents the manager can hold; below 0 there is no limit.</summary>
    public int Storage { get; init; }
}
