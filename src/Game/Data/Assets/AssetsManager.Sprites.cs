namespace Marivos;

/// <summary>A family of pictures that one screen takes while it is open and gives back afterwards.</summary>
public enum Atlas { DIY, SailingStar, Discord, FloorBuildDetails, SkinUI, SkinPreview, Offline, RewardWheel, Personalicon, Automation, PortInvest }

// Pictures by name. All share one set of names and load by themselves when they are first drawn, so nobody waits here. A family
// with a call to load it answers only between that call and its release.
public sealed partial class AssetsManager
{
    private readonly HashSet<Atlas> _heldAtlases = [];
    private readonly Dictionary<RoleType, Picture> _visitorPopHeadDic = [];
    private readonly Dictionary<string, HashSet<int>> _buildingPHHandleCounterDic = [];
    private BuildingType _diyAtlasBType = BuildingType.None;

    private Pictures Pictures => field ??= Get<Pictures>();

    public bool Holds(Atlas atlas) => _heldAtlases.Contains(atlas);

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
    public static string GetAtlasPath(BuildingType bType) => bType is
        >= BuildingType.Restaurant and <= BuildingType.Pub or BuildingType.GiftStore or BuildingType.PetHouse or
        >= BuildingType.OperaHouse and <= BuildingType.JewelryStore or >= BuildingType.GuestRoomLv1 and <= BuildingType.PresidentialSuite or
        BuildingType.Toilet or BuildingType.InformationDesk ? $"Building/DiyItem/DIY_{bType}.spriteatlas" : "";

    /// <summary>The decorations of the building that is open, in place of those of the one before.</summary>
    public void LoadDIYAtlasAsync(BuildingType bType)
    {
        _diyAtlasBType = bType;
        Hold(Atlas.DIY, GetAtlasPath(bType) != "");
    }

    public Picture? GetDIYSprite(string? name)
    {
        Picture? picture = WhileHeld(Atlas.DIY, name);
        if (picture == null && Holds(Atlas.DIY) && !string.IsNullOrEmpty(name))
            Log.Error($"DIYAtlas is null DIY_{_diyAtlasBType} {name}");
        return picture;
    }

    public void ReleaseDIYAtlas() => _heldAtlases.Remove(Atlas.DIY);

    /// <summary>A decoration as a reward or gift; the open building's are not touched.</summary>
    public Picture? LoadDIYAtlas(BuildingType bType, string imageName)
    {
        Hold(Atlas.SailingStar, GetAtlasPath(bType) != "");
        return WhileHeld(Atlas.SailingStar, imageName);
    }

    public void ReleaseSailingStarAtlas() => _heldAtlases.Remove(Atlas.SailingStar);

    public void LoadDiscorAtlasAsync() => _heldAtlases.Add(Atlas.Discord);
    public Picture? GetDiscordSprite(string name) => WhileHeld(Atlas.Discord, name);
    public void ReleaseDiscordAtlas() => _heldAtlases.Remove(Atlas.Discord);

    /// <summary>Only the decks that start locked have a preview.</summary>
    public void LoadFloorBuildDetailsAtlas(int floor) => Hold(Atlas.FloorBuildDetails, floor is -1 or 2 or 3 || Holds(Atlas.FloorBuildDetails));
    public Picture? GetFloorBuildDetailsImage(string name) => WhileHeld(Atlas.FloorBuildDetails, name);
    public void ReleaseFloorBuildDetailsAtlas() => _heldAtlases.Remove(Atlas.FloorBuildDetails);

    public void LoadSkinUIAtlasSync() => _heldAtlases.Add(Atlas.SkinUI);
    public Picture? GetSkinUI(string name) => WhileHeld(Atlas.SkinUI, name);
    public void ReleaseSkinUI() => _heldAtlases.Remove(Atlas.SkinUI);

    public void LoadSkinPreviewAtlasSync() => _heldAtlases.Add(Atlas.SkinPreview);
    public Picture? GetSkinPreview(string name) => WhileHeld(Atlas.SkinPreview, name);
    public void ReleaseSkinPreview() => _heldAtlases.Remove(Atlas.SkinPreview);

    public Picture? GetOfflineSprite(string name) => Take(Atlas.Offline, name);
    public void ReleaseOfflineAtlas() => _heldAtlases.Remove(Atlas.Offline);

    public Picture? GetRewardWheelUI(string name) => Take(Atlas.RewardWheel, name);
    public void ReleaseRewardWheelAtlas() => _heldAtlases.Remove(Atlas.RewardWheel);

    public Picture? GetPersonaliconUI(string name) => Take(Atlas.Personalicon, name);
    public void ReleasePersonaliconAtlas() => _heldAtlases.Remove(Atlas.Personalicon);

    public Picture? GetAutomationUI(string name) => Take(Atlas.Automation, name);
    public void ReleaseAutomationAtlas() => _heldAtlases.Remove(Atlas.Automation);

    public Picture? GetPortInvestSprite(string imageName) => Take(Atlas.PortInvest, imageName);
    public void ReleasePortInvestSprite() => _heldAtlases.Remove(Atlas.PortInvest);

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

    private void Hold(Atlas atlas, bool held)
    {
        if (held)
            _heldAtlases.Add(atlas);
        else
            _heldAtlases.Remove(atlas);
    }

    private Picture? WhileHeld(Atlas atlas, string? name) => Holds(atlas) ? GetFacilitySprite(name) : null;

    private Picture? Take(Atlas atlas, string name)
    {
        _heldAtlases.Add(atlas);
        return GetFacilitySprite(name);
    }
}
