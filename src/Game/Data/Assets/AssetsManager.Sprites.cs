namespace Marivos;

/// <summary>A family of pictures that one screen takes while it is open and gives back afterwards.</summary>
public enum PictureFamily
{
    DIY,
    SailingStar,
    Discord,
    FloorBuildDetails,
    SkinUI,
    SkinPreview,
    Offline,
    RewardWheel,
    Personalicon,
    Automation,
    PortInvest,
}

// Pictures by name. All share one set of names and load by themselves when they are first drawn, so nobody waits here. A family
// with a call to load it answers only between that call and its release.
public sealed partial class AssetsManager
{
    private readonly HashSet<PictureFamily> _heldFamilies = [];
    private readonly Dictionary<RoleType, Picture> _visitorPopHeadDic = [];
    private readonly Dictionary<string, HashSet<int>> _buildingPHHandleCounterDic = [];
    private BuildingType _diyAtlasBType = BuildingType.None;

    private Pictures Pictures => field ??= Get<Pictures>();

    public bool Holds(PictureFamily family) => _heldFamilies.Contains(family);

    /// <summary>Any picture of the interface.</summary>
    public Picture? GetFacilitySprite(string? name) => string.IsNullOrEmpty(name) ? null : Pictures[name];

    public Picture? GetMainAtlasSprite(string name) => GetFacilitySprite(name);

    public Picture? GetOriginalSkinSprite(string spName) => GetFacilitySprite(spName);

    public Picture? GetVisitorPopHeadSprite(RoleType roleType)
    {
        if (!_visitorPopHeadDic.TryGetValue(roleType, out Picture? head) && (head = Pictures[$"img_pop_head_{(int)roleType}"]) != null)
            _visitorPopHeadDic[roleType] = head;
        return head;
    }

    /// <summary>Empty for a type that has no pictures of decorations.</summary>
    public static string GetAtlasPath(BuildingType bType) =>
        bType
            is >= BuildingType.Restaurant
                and <= BuildingType.Pub
                or BuildingType.GiftStore
                or BuildingType.PetHouse
                or >= BuildingType.OperaHouse
                and <= BuildingType.JewelryStore
                or >= BuildingType.GuestRoomLv1
                and <= BuildingType.PresidentialSuite
                or BuildingType.Toilet
                or BuildingType.InformationDesk
            ? $"Building/DiyItem/DIY_{bType}.spriteatlas"
            : "";

    /// <summary>The decorations of the building that is open, in place of those of the one before.</summary>
    public void LoadDIYAtlasAsync(BuildingType bType)
    {
        _diyAtlasBType = bType;
        Hold(PictureFamily.DIY, GetAtlasPath(bType) != "");
    }

    public Picture? GetDIYSprite(string? name)
    {
        Picture? picture = WhileHeld(PictureFamily.DIY, name);
        if (picture == null && Holds(PictureFamily.DIY) && !string.IsNullOrEmpty(name))
            Log.Error($"DIYAtlas is null DIY_{_diyAtlasBType} {name}");
        return picture;
    }

    public void ReleaseDIYAtlas() => _heldFamilies.Remove(PictureFamily.DIY);

    /// <summary>A decoration as a reward or gift; the open building's are not touched.</summary>
    public Picture? LoadDIYAtlas(BuildingType bType, string imageName)
    {
        Hold(PictureFamily.SailingStar, GetAtlasPath(bType) != "");
        return WhileHeld(PictureFamily.SailingStar, imageName);
    }

    public void ReleaseSailingStarAtlas() => _heldFamilies.Remove(PictureFamily.SailingStar);

    public void LoadDiscorAtlasAsync() => _heldFamilies.Add(PictureFamily.Discord);

    public Picture? GetDiscordSprite(string name) => WhileHeld(PictureFamily.Discord, name);

    public void ReleaseDiscordAtlas() => _heldFamilies.Remove(PictureFamily.Discord);

    /// <summary>Only the decks that start locked have a preview.</summary>
    public void LoadFloorBuildDetailsAtlas(int floor) =>
        Hold(PictureFamily.FloorBuildDetails, floor is -1 or 2 or 3 || Holds(PictureFamily.FloorBuildDetails));

    public Picture? GetFloorBuildDetailsImage(string name) => WhileHeld(PictureFamily.FloorBuildDetails, name);

    public void ReleaseFloorBuildDetailsAtlas() => _heldFamilies.Remove(PictureFamily.FloorBuildDetails);

    public void LoadSkinUIAtlasSync() => _heldFamilies.Add(PictureFamily.SkinUI);

    public Picture? GetSkinUI(string name) => WhileHeld(PictureFamily.SkinUI, name);

    public void ReleaseSkinUI() => _heldFamilies.Remove(PictureFamily.SkinUI);

    public void LoadSkinPreviewAtlasSync() => _heldFamilies.Add(PictureFamily.SkinPreview);

    public Picture? GetSkinPreview(string name) => WhileHeld(PictureFamily.SkinPreview, name);

    public void ReleaseSkinPreview() => _heldFamilies.Remove(PictureFamily.SkinPreview);

    public Picture? GetOfflineSprite(string name) => Take(PictureFamily.Offline, name);

    public void ReleaseOfflineAtlas() => _heldFamilies.Remove(PictureFamily.Offline);

    public Picture? GetRewardWheelUI(string name) => Take(PictureFamily.RewardWheel, name);

    public void ReleaseRewardWheelAtlas() => _heldFamilies.Remove(PictureFamily.RewardWheel);

    public Picture? GetPersonaliconUI(string name) => Take(PictureFamily.Personalicon, name);

    public void ReleasePersonaliconAtlas() => _heldFamilies.Remove(PictureFamily.Personalicon);

    public Picture? GetAutomationUI(string name) => Take(PictureFamily.Automation, name);

    public void ReleaseAutomationAtlas() => _heldFamilies.Remove(PictureFamily.Automation);

    public Picture? GetPortInvestSprite(string imageName) => Take(PictureFamily.PortInvest, imageName);

    public void ReleasePortInvestSprite() => _heldFamilies.Remove(PictureFamily.PortInvest);

    /// <summary>What an empty place on a deck shows. Places share it until the last of them lets go.</summary>
    public Picture? GetBuildingPlaceHolderSp(int bId, string? spName)
    {
        if (string.IsNullOrEmpty(spName))
            return null;
        AddPHCounter(bId, spName);
        return Pictures[spName];
    }

    public void AddPHCounter(int bId, string spName) => Under(_buildingPHHandleCounterDic, spName).Add(bId);

    public void ReleasePlaceHolderSp(int bId, string? spName) => _buildingPHHandleCounterDic.GetValueOrDefault(spName ?? "")?.Remove(bId);

    public bool HoldsPlaceHolder(string spName) => _buildingPHHandleCounterDic.GetValueOrDefault(spName) is { Count: > 0 };

    private void Hold(PictureFamily family, bool held)
    {
        if (held)
            _heldFamilies.Add(family);
        else
            _heldFamilies.Remove(family);
    }

    private Picture? WhileHeld(PictureFamily family, string? name) => Holds(family) ? GetFacilitySprite(name) : null;

    private Picture? Take(PictureFamily family, string name)
    {
        _heldFamilies.Add(family);
        return GetFacilitySprite(name);
    }
}
