/*
 * Decides which liveries can be had and puts the chosen one on the ship. MarivosSkinManager works
 * on the saved list of owned liveries and on CurSkin; AddSkin and ChangeSkin go through Wear and
 * then save. MarivosSkin takes CurSkin from the same save data, makes the node for it if there is
 * none yet, and shows that one alone. OriginalSkinCtrl is the node for the original livery and
 * picks its parts by the player's level.
 */
namespace Marivos;

public enum MarivosSkinStatus
{
    InUse,
    Use,
    Acquire,
    ActivityEnd,
    Lock,
}

/// <summary>Which liveries the player owns, and which the liner wears.</summary>
public sealed class MarivosSkinManager : AbstractExecutor
{
    /// <summary>
    /// The level at which liveries can be offered. QueryStatus and CanOffer both count level 10
    /// itself as high enough.
    /// </summary>
    public const int FromLevel = 10;

    /// <summary>
    /// Level 10 is included, so it ends at level 11 or as soon as another livery is worn.
    /// </summary>
    public bool IsShowShipLvUp => Skins.CurSkin == MarivosSkinType.Original && Save.GetLv() <= FromLevel;

    public bool OwnsPartOfBundle => Skins.OwnSkins.Exists(IsInBundle);
    public int SavedOilPercent => Get<AssetsManager>().GetSkinConfig(Skins.CurSkin)?.StaminaDeratePer ?? 0;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private MarivosSkinSaveData Skins => Save.MarivosSkinSaveData;

    /// <summary>
    /// The first match wins, so owning a livery outweighs the level. At level 8 an owned one that
    /// is not worn gives Use and one not owned gives Lock; at level 10 the latter becomes Acquire.
    /// </summary>
    public MarivosSkinStatus QueryStatus(MarivosSkinConfig config) =>
        config.Id == MarivosSkinType.Lock ? MarivosSkinStatus.Lock
        : config.Id == Skins.CurSkin ? MarivosSkinStatus.InUse
        : IsOwn(config.Id) ? MarivosSkinStatus.Use
        : Save.GetLv() < FromLevel ? MarivosSkinStatus.Lock
        : MarivosSkinStatus.Acquire;

    public bool IsOwn(MarivosSkinType type) => Skins.HadSkin(type);

    /// <summary>None for a livery that is not sold.</summary>
    public SeasonShopExecutor? ShopOf(MarivosSkinType type) =>
        type switch
        {
            MarivosSkinType.Xmas => Get<ChristmasShopExecutor>(),
            MarivosSkinType.BreakIce => Get<SkinShopExecutor>(),
            MarivosSkinType.Hallowmas => Get<HallowmasShopExecutor>(),
            MarivosSkinType.Frog => Get<FrogShopExecutor>(),
            _ => null,
        };

    public bool IsTakeTurnSkinStart() =>
        IsOwn(MarivosSkinType.Hallowmas) && IsOwn(MarivosSkinType.Frog) && IsOwn(MarivosSkinType.Xmas) && IsOwn(MarivosSkinType.BreakIce);

    /// <param name="isMergeGift">It comes with others, so it is not put on.</param>
    public void AddSkin(MarivosSkinType type, PropertyType propertyType, AddPropertyType addType, bool isMergeGift)
    {
        // When AddOnce refuses the livery, nothing is worn, tracked or saved.
        if (!Skins.OwnSkins.AddOnce(type))
            return;
        if (!isMergeGift)
            Wear(type);
        Get<TrackManager>().ResGet(propertyType, addType, 1);
        // Comes after Wear so that one save covers both the new entry and the changed CurSkin.
        SaveData();
        // One livery of the bundle is enough to change the state of the merged gift. BreakIce is
        // not in the bundle and leaves it alone.
        if (IsInBundle(type))
            GiftManager.I.SetExteralGiftState(GiftType.ShinMergeGift);
    }

    public void StartAuroraSkin()
    {
        if (CanOffer(MarivosSkinType.BreakIce))
            GiftManager.I.AddGift(GiftType.Aurora_Skin);
    }

    public void StartHallowmas() => StartQuietly(MarivosSkinType.Hallowmas, GiftType.Hallowmas_Skin);

    public void StartChristmas() => StartQuietly(MarivosSkinType.Xmas, GiftType.Christmas_Skin);

    public void StartFrog() => StartQuietly(MarivosSkinType.Frog, GiftType.Frog_Skin);

    public void ChangeSkin(MarivosSkinType type)
    {
        Wear(type);
        SaveData();
    }

    public void SaveData() => Save.SaveMarivosSkinData();

    private static bool IsInBundle(MarivosSkinType type) =>
        type is MarivosSkinType.Hallowmas or MarivosSkinType.Xmas or MarivosSkinType.Frog;

    /// <summary>
    /// Asked before any livery gift is added, so an owned livery is not offered again.
    /// </summary>
    private bool CanOffer(MarivosSkinType type) => Save.GetLv() >= FromLevel && !IsOwn(type);

    private void StartQuietly(MarivosSkinType type, GiftType offer)
    {
        if (CanOffer(type))
            GiftManager.I.AddSkinGift(offer);
    }

    /// <summary>
    /// CurSkin is set first, because the ship's look is worked out from it. Nothing is saved here;
    /// the callers do that afterwards.
    /// </summary>
    private void Wear(MarivosSkinType type)
    {
        Skins.CurSkin = type;
        MarivosManager.I.HandleBGM();
        ShipAndWharfManager.I.SetShipSkin();
    }
}

/// <summary>Dresses the liner. Each livery is made when it is first worn, and kept.</summary>
public sealed class MarivosSkin : Node
{
    /// <summary>
    /// One node for each livery worn so far. Entries are not removed; changing liveries only
    /// switches which node is active.
    /// </summary>
    private readonly Dictionary<MarivosSkinType, Node> _skinConDic = [];

    public required Node foredeckCon { get; init; }
    public required IReadOnlyList<Image> Doors { get; init; }
    public required Picture? NormalDoor { get; init; }
    public required Picture? HallowmasDoor { get; init; }

    public void Init() => SetSkinByType();

    public void SetSkinByType()
    {
        MarivosSkinType worn = Get<MarivosSaveModel>().MarivosSkinSaveData.CurSkin;
        // Only the local choice falls back to the original; the saved CurSkin stays as it is.
        if (!UICommon.MarivosSkinPrefabNameDic.ContainsKey(worn))
            worn = MarivosSkinType.Original;
        if (!_skinConDic.ContainsKey(worn))
        {
            // Without a prefab the liner keeps its present livery, foredeck and doors. Nothing is
            // stored, so the next call tries again.
            if (Get<AssetsManager>().GetMarivosSkinPrefab(worn) is not { } prefab)
                return;
            Add(_skinConDic[worn] = prefab.Instantiate<Node>());
            // Matters when the node just made is the original one: its parts must fit the player's
            // level before it is shown. Later changes of level need their own call.
            RefreshOriginalSkin();
        }
        ShowSkinCon(worn);
        foredeckCon.Active = worn is not (MarivosSkinType.Hallowmas or MarivosSkinType.Frog);
        // Only Hallowmas has a door of its own. Frog hides the foredeck too, but keeps the normal
        // door.
        foreach (Image door in Doors)
            door.Picture = worn == MarivosSkinType.Hallowmas ? HallowmasDoor : NormalDoor;
    }

    /// <summary>
    /// Does nothing until the original livery has been made.
    /// </summary>
    public void RefreshOriginalSkin() => (_skinConDic.GetValueOrDefault(MarivosSkinType.Original) as OriginalSkinCtrl)?.Refresh();

    public void ShowSkinCon(MarivosSkinType type)
    {
        foreach ((MarivosSkinType own, Node skin) in _skinConDic)
            skin.Active = own == type;
    }
}

/// <summary>The liner in its own colours grows with the player: a second storey at level 4, a third at level 10.</summary>
public sealed class OriginalSkinCtrl : Node
{
    public required Node f_lv1 { get; init; }
    public required Node c1_lv1 { get; init; }
    public required Node c1_lv3 { get; init; }
    public required Node c2_lv1 { get; init; }
    public required Node c2_lv2 { get; init; }
    public required Node c2_lv3 { get; init; }

    public void Refresh() => ShowLevel(Get<MarivosSaveModel>().GetLv());

    /// <summary>
    /// The ranges leave no gap. Level 3 shows f_lv1, c1_lv1 and c2_lv1; level 4 swaps the first and
    /// last of these for c2_lv2; level 10 shows only c1_lv3 and c2_lv3.
    /// </summary>
    public void ShowLevel(int level)
    {
        f_lv1.Active = c2_lv1.Active = level < 4;
        c2_lv2.Active = level is >= 4 and < 10;
        c1_lv1.Active = level < 10;
        c1_lv3.Active = c2_lv3.Active = level >= 10;
    }
}
