/*
 * Keeps the markers over one slot in step with its room, the player's level and coins, the deck in
 * view and the DIY mode. Init wires the taps and the listeners; Refresh works out the site, the
 * sign and the icons from the save data, and CheckBuildAndUpgradeTips sets the coin hints. While
 * work goes on, UpdateBuildPorgress brings in the builder on its first call and raises the walls,
 * until PushBuildingEngineer gives the builder back. Taps open other screens and change nothing
 * here.
 */
namespace Marivos;

/// <summary>Stands on the place of a room: shows what could be built there, what can be done now, and the builder at work.</summary>
public sealed class BuildingOptionView : Node, IListenFloorChange
{
    private BuildingEngineer? _engineer;
    private ConstructionWalls? _walls;

    public required SlotPlan Slot { get; init; }
    public required Node FocusPoint { get; init; }

    /// <summary>All that is seen only on its own deck.</summary>
    public required Node content { get; init; }
    public required Node optionBtn { get; init; }
    public required Marker buildIcon { get; init; }
    public required WideMarker lockIcon { get; init; }
    public required Marker residentIcon { get; init; }

    /// <summary>Holds <see cref="lvUpIcon"/>: the hint that coins suffice is also the way to spend them.</summary>
    public required Node upgradeTips { get; init; }
    public required Marker lvUpIcon { get; init; }

    public required Node engineerCon { get; init; }
    public required Node engineerBuildCon { get; init; }
    public required Node engineerUpgradeCon { get; init; }
    public bool UpdateEngineerFlipX { get; init; }

    /// <summary>The building site, which is part of the deck's look, and the sign of what is to come.</summary>
    public required Node placeholder { get; init; }
    public required SpriteMeshRenderer placeholderIcon { get; init; }
    public required string placeholderIconSpName { get; init; }
    public required Func<ConstructionWalls> MakeWalls { private get; init; }

    public int BId => Slot.Id;
    public Vector3 BuildingPos => new(Slot.Place, (float)Slot.Depth);
    public Node buildTips => buildIcon.Dot;
    public BuildingConfig BConfig => field ??= Assets.GetBuildingInfo(BId) ?? throw new KeyNotFoundException($"There is no room {BId}");

    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    /// <summary>
    /// A room that is found is kept, but null is not, so an empty slot asks the manager again at
    /// each use until a room stands there.
    /// </summary>
    private Building? Building => field ??= BuildingManager.I.GetBuilding(BId, true);
    private int LevelLimit => Assets.GetBuildingLvLimitConfig(BId);

    public void Init()
    {
        lockIcon.Amount.Text = $"{LevelLimit}";
        buildIcon.Init(OnBuildClick);
        lockIcon.Init(OnLockClick);
        lvUpIcon.Init(OnUpgradeClick);
        residentIcon.Init(OnResidentClick);
        // The listener reports later changes, so the present deck is applied by hand.
        FloorChange(FloorManager.CurFloorId);
        FloorManager.ListenFloorChange(this);
        MarivosManager.I.ListenDIYModeChanged(_ => Refresh());
        Save.ListenLevelUp(OnLevelUp);
        Save.ListenPropertyChanged((_, _) => CheckBuildAndUpgradeTips());
    }

    public void Refresh()
    {
        BuildingSaveData? data = Building?.Data;
        // A negative ShadowID is looked up as area 0.
        bool covered = !Save.IsAreaUnlock(Math.Max(0, BConfig.ShadowID));
        bool complete = data is { CompleteBuild: true };
        // The site shows for an empty slot whose rubble is gone and for a room that is not yet
        // complete. It is hidden under rubble and once the room is complete.
        if (data == null ? covered : complete)
            HidePlaceholder(true);
        else
            LoadAndShowPlaceholder();
        engineerCon.Active = MarivosManager.I.CurDiyMode == DIYMode.None;
        // The return leaves the icons as they were; they are set again by the first Refresh that
        // gets past this point.
        if (!engineerCon.Active || data is { IsBuilding: true })
        {
            optionBtn.Active = false;
            return;
        }
        // A room not yet complete gets one of the two: at a level limit of 5, level 4 shows the
        // lock and level 5 the build icon.
        buildIcon.Active = !complete && CanBuildNow();
        lockIcon.Active = !complete && !CanBuildNow();
        lvUpIcon.Active = data is { CompleteBuild: true, BuildingState: BuildingState.None };
        // Relies on lvUpIcon being set just above: if it is active, data can't be null.
        residentIcon.Active = lvUpIcon.Active && data!.IsGuestRoom && !ShowsResident(data);
        optionBtn.Active = !covered && !BConfig.IsScenery;
        CheckBuildAndUpgradeTips();
    }

    public void FloorChange(int cur) => ShowContent(cur == BConfig.Floor);

    public void ShowContent(bool show) => content.Active = show;

    public void OnLevelUp(int lv) => Refresh();

    public void HidePlaceholder(bool release)
    {
        placeholder.Active = placeholderIcon.Active = false;
        if (release)
            placeholderIcon.SetTexture(null);
    }

    public void LoadAndShowPlaceholder()
    {
        // The sign would hide the builder, promise a room that can't be had, or shine through the dusk around a room being worked on.
        placeholder.Active = true;
        placeholderIcon.Active = Building == null && !BConfig.IsScenery && MarivosManager.I.CurDiyMode == DIYMode.None;
        // Loaded when there is none, so a sign that HidePlaceholder has released is fetched again.
        if (placeholderIcon.Sprite == null)
            placeholderIcon.SetTexture(Assets.GetFacilitySprite(placeholderIconSpName));
    }

    public bool CanBuildNow() => Save.GetLv() >= LevelLimit;

    /// <summary>Whether the coins suffice for the next step, also for a player who has switched the hints off.</summary>
    public bool CheckBuildAndUpgradeTips()
    {
        // An empty slot needs the level, and a standing room must not be under work. Otherwise the
        // answer is false and the hints stay as they were.
        if (Building == null ? !CanBuildNow() : Building.Data.IsBuilding)
            return false;
        bool enough = Building == null ? BuildingManager.I.EnoughToBuild(BId) : Building.EnoughToUpgrade();
        (Building == null ? buildTips : upgradeTips).Active = enough && Save.MissionSaveData.RedDotSwitch;
        return enough;
    }

    public void Focus(Action? cb = null) => this.FocusOn(FocusPoint, BConfig.Floor, cb);

    public void PopBuildingEngineer(BuildingState buildingState)
    {
        // Called at every progress update, so a builder who is already here is kept.
        if (_engineer != null || Building == null)
            return;
        lvUpIcon.Active = false;
        bool upgrading = Building.Data.IsUpgrading;
        Node place = upgrading ? engineerUpgradeCon : engineerBuildCon;
        _engineer = BuildingManager.I.PopBuildingEngineer(Building, buildingState, place, upgrading && UpdateEngineerFlipX);
    }

    public void UpdateBuildPorgress(BuildingState buildingState, float progress, string? remainingTimeStr)
    {
        PopBuildingEngineer(buildingState);
        _engineer?.RefreshProgress(progress, remainingTimeStr);
        // The walls belong to this state alone; in others just the builder and the time are shown.
        if (buildingState != BuildingState.Building)
            return;
        // Made once and hung into the site, so they are hidden along with it.
        if (_walls == null)
            placeholder.Add(_walls = MakeWalls());
        _walls.Rise(progress);
    }

    public void PushBuildingEngineer()
    {
        if (_engineer != null)
            BuildingManager.I.PushBuildingEngineer(_engineer);
        // Without this, PopBuildingEngineer would take the returned builder for one still at work
        // and bring no new one.
        _engineer = null;
    }

    public void HandleBuildSpeedUp()
    {
        Get<BuildSpeedUpUIExecutor>().Show(Building);
    }

    public Box GetBuildBtnTrans() => buildIcon;

    public Node GetPlacehodlerTrans() => placeholderIcon;

    private bool ShowsResident(BuildingSaveData data) => Get<SolicitingManager>().IsShowGuestRoomResidentHead(data).Show;

    private void OnBuildClick()
    {
        Get<DiyUIExecutor>().OpenBuild(BId);
    }

    private void OnUpgradeClick()
    {
        Get<DiyUIExecutor>().OpenUpgrade(BId);
    }

    private void OnLockClick() => Get<ToastUIExecutor>().Show(I18n.GetFormattedText(R.Strings.Diy_des_Grade, LevelLimit));

    private void OnResidentClick()
    {
        Get<ResidentUIExecutor>().Show(Building!.Data);
    }
}
