namespace Marivos;

/// <summary>Cabin, large cabin, suite: also the stars that a resident needs.</summary>
public enum GuestRoomLevel
{
    None,
    Level1,
    Level2,
    Level3,
}

public enum SolicitingDisplayType
{
    Empty,
    NotFull,
    SolicitedNotFull,
    Full,
}

public enum ComparisonResult
{
    Lower,
    Same,
    Higher,
}

/// <summary>One card in a list of recruits or of possible residents.</summary>
public sealed class SolicitingVisitorInfo(int vId, RoleType roleType)
{
    /// <summary>So many of a party are pictured on its card: one large, the others small.</summary>
    public const int MostFaces = 5;

    public SolicitingVisitorInfo(RoleType id)
        : this(0, id) { }

    public RoleType Id => roleType;
    public int VisitorID => vId;
    public bool IsSpecial { get; set; }

    /// <summary>Stars.</summary>
    public int Level { get; set; }
    public string RoleIcon { get; set; } = "";

    /// <summary>Can't be chosen: aboard already, or at home in another room.</summary>
    public bool IsLocked { get; set; }
    public bool IsResident { get; set; }
    public bool IsStay { get; set; }

    /// <summary>Came with the last redraw.</summary>
    public bool ReplaceMark { get; set; }

    /// <summary>The vacant room that this newcomer could fill.</summary>
    public GuestRoomLevel FillRoomLevel { get; set; }
    public float AdditionalBenefits { get; set; }

    /// <summary>Has never been aboard.</summary>
    public bool RedMark { get; set; }

    /// <summary>Ordinary recruits of one kind share a card.</summary>
    public List<VisitorInfo> VisitorInfos { get; } = [];

    /// <summary>Seconds of stay, or what is left of them.</summary>
    public int Duration { get; set; }

    /// <summary>Lives in the room that the list is for.</summary>
    public bool InUse { get; set; }
    public bool IsSelected { get; set; }
    public ComparisonResult ComparisonResult { get; set; }
}

public sealed class VacantRoomInfo(GuestRoomLevel level, int capacity)
{
    public GuestRoomLevel Level => level;
    public int Capacity => capacity;
    public int CurNum { get; set; }
    public bool IsFull => CurNum >= Capacity;
}

/// <summary>Who will sail.</summary>
public sealed class SolicitingDisplay
{
    /// <summary>The recruits.</summary>
    public List<SolicitingVisitorInfo> Infos { get; } = [];

    /// <summary>Those who are aboard and stay.</summary>
    public List<SolicitingVisitorInfo> StayInfos { get; } = [];
    public List<VacantRoomInfo> VacantRoomInfos { get; } = [];
    public int CurVisitorNum { get; set; }
    public int TotalVisitorNum { get; set; }
    public SolicitingDisplayType DisplayType { get; set; }

    public void Clear()
    {
        Infos.Clear();
        StayInfos.Clear();
    }
}

/// <summary>One row in the list of guest rooms.</summary>
public sealed record ResidentRoomInfo(BuildingSaveData BuildingData, string BuildingName)
{
    public bool HadResident { get; init; }

    /// <summary>The resident's stars.</summary>
    public int Level { get; init; }
    public string RoleTexture { get; init; } = "";
    public BigNum InCome { get; init; }
    public int InComeTime { get; init; }

    /// <summary>Somebody aboard could move in, or would pay more than the resident.</summary>
    public bool IsBetter { get; init; }
}
