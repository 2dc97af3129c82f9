namespace Marivos;

/// <summary>What lasts of one passenger.</summary>
public sealed class VisitorInfo(
    int id,
    RoleType roleType,
    BuildingType roomType,
    int roomId,
    string skeletonDataName,
    bool isStay,
    int stayTime
)
{
    public int Id = id;
    public RoleType RoleType = roleType;
    public string SkeletonDataName = skeletonDataName;
    public bool TutorialMark;

    /// <summary>Has paid at least once.</summary>
    public bool IsReception;
    public bool IsResident;

    /// <summary>Stays aboard from port to port until <see cref="Duration"/> reaches <see cref="StayTime"/>.</summary>
    public bool IsStay = isStay;
    public bool FinishConsult;
    public bool FinishSleepInRoom;
    public BuildingType RoomType = roomType;
    public int RoomId = roomId;
    public int Duration;
    public int StayTime = stayTime;
    public bool ReplaceMark;
    public int SolicitTime;

    /// <summary>Ordinary recruits of one kind share a card. Which of its faces this one has; none for those who travel along.</summary>
    public int? FaceOnCard;

    /// <summary>A new recruit takes over the id and the room.</summary>
    public void Replace(RoleType roleType, string skeletonDataName, bool isStay, int stayTime)
    {
        RoleType = roleType;
        SkeletonDataName = skeletonDataName;
        IsStay = isStay;
        StayTime = stayTime;
        ReplaceMark = true;
        SolicitTime++;
    }
}

public sealed class VisitorIdSaveData
{
    /// <summary>Everybody who has a <see cref="VisitorInfo"/> in the store.</summary>
    public List<int> AllIds = [];
}

/// <summary>The recruiting of passengers.</summary>
public sealed class SolicitingSaveData
{
    public List<SolicitingRoomInfo> RoomInfos = [];

    /// <summary>Recruited, and waiting for the player's yes.</summary>
    public List<VisitorInfo> ConfirmInfos = [];
    public List<RoleType> UnlockRoleTypes = [];
    public List<RoleType> NewRoleTypes = [];

    /// <summary>Passengers' ids by the id of their room.</summary>
    public Dictionary<int, int> ResidentVisitorDic = [];
    public Dictionary<int, List<int>> StayVisitorDic = [];

    public void Clear()
    {
        RoomInfos.Clear();
        ConfirmInfos.Clear();
        NewRoleTypes.Clear();
    }
}

public sealed class SolicitingRoomInfo(BuildingType bType, int bId)
{
    public BuildingType BType = bType;
    public int BId = bId;
}
