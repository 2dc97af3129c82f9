namespace Marivos;

public enum PersonStatus
{
    Idle,
    Busy,
}

public enum PersonMarkValue
{
    None,
    ClothingShopPickUp,
}

/// <summary>Where somebody is, what lies ahead and what is behind. None of it is saved.</summary>
public sealed class PersonData
{
    private readonly HashSet<string> _done = [];

    public PersonData(int personID, int floor)
    {
        Id = personID;
        Floor = floor;
        PathID = floor;
    }

    public PersonData(BuildingType type, int buildingID, int employeeMark)
    {
        BuildingType = type;
        BuildingID = buildingID;
        EmployeeMark = employeeMark;
    }

    /// <summary>The room that one belongs to, from the moment one sets out for it.</summary>
    public BuildingType BuildingType { get; set; } = BuildingType.None;
    public int BuildingID { get; set; } = UICommon.NoBId;
    public int Floor { get; set; }

    /// <summary>0 for staff.</summary>
    public int Id { get; }
    public int EmployeeMark { get; }

    /// <summary>The ground under one's feet: the id of a floor or of a building.</summary>
    public int PathID { get; set; }

    /// <summary>The camera follows this passenger.</summary>
    public bool IsFollowing { get; set; }

    /// <summary>The first is under way.</summary>
    public List<TaskInfo> TaskInfos { get; } = [];

    public HashSet<BuildingType> EnterBuildingHistory { get; } = [];
    public int ConsumeCount { get; set; }
    public int StrollCount { get; set; }
    public PersonStatus Status { get; set; }
    public PersonMarkValue MarkValue { get; set; }

    /// <summary>Has come out of some room since boarding.</summary>
    public bool HadConsume { get; set; }

    /// <summary>The place in the line that one was last sent to.</summary>
    public int LineUpMark { get; set; } = -1;
    public int PayLineUpMark { get; set; } = -1;

    /// <summary>Games to play in the game room, and those played.</summary>
    public int GameCount { get; set; }
    public int AtCount { get; set; }

    public string ReserveCustomId { get; set; } = "";
    public string UsingFacilityId { get; set; } = "";

    public void EnterBuilding(BuildingType type, int bId)
    {
        EnterBuildingHistory.Add(type);
        BuildingType = type;
        BuildingID = bId;
    }

    public void ExitBuilding()
    {
        BuildingType = BuildingType.None;
        BuildingID = UICommon.NoBId;
        PayLineUpMark = -1;
        GameCount = 0;
        AtCount = 0;
        ReserveCustomId = "";
        TaskInfos.Clear();
        _done.Clear();
    }

    public bool HadEnterBuilding(BuildingType buildingType) => EnterBuildingHistory.Contains(buildingType);

    public void CleanBuildingHistory()
    {
        EnterBuildingHistory.Clear();
        ConsumeCount = 0;
    }

    /// <summary>Remembered until the visit ends.</summary>
    public void AddDone(string fsmName) => _done.Add(fsmName);

    public bool HadDone(string fsmName) => _done.Contains(fsmName);
}
