namespace Marivos;

public sealed class BuildingListSaveData
{
    /// <summary>The ids of the rooms that the player has.</summary>
    public Dictionary<BuildingType, List<int>> AllBuildingDic = Enum.GetValues<BuildingType>()
        .Distinct()
        .ToDictionary(type => type, _ => new List<int>());

    /// <summary>Decorations that were given to the player before their room was there.</summary>
    public Dictionary<int, List<DIYCacheSaveData>> DIYCacheDic = [];

    public void AddBuilding(BuildingSaveData b) => AllBuildingDic.GetOrAdd(b.Type).AddOnce(b.Id);

    public void AddDiyCacheData(int bId, string customId, int order) => DIYCacheDic.GetOrAdd(bId).Add(new(customId, order));

    /// <summary>The player has this decoration already, for a room that is still to come.</summary>
    public bool Awaits(int bId, string customId, int order) =>
        DIYCacheDic.GetValueOrDefault(bId)?.Exists(gift => gift.CustomId == customId && gift.Order == order) == true;

    public void RemoveDiyCacheData(int bId) => DIYCacheDic.Remove(bId);
}

public sealed class DIYCacheSaveData(string customId, int order)
{
    public string CustomId = customId;
    public int Order = order;
}

public sealed class LockRubbishAreaData
{
    /// <summary>The areas of the decks that are cleared.</summary>
    public List<int> _areaList = [];
}
