namespace Marivos;

// Builds and upgrades under way. They run on the wall clock: closing, pausing or hurrying the game changes nothing about their end.
public sealed partial class BuildingManager
{
    /// <summary>Real seconds between two looks at the clock.</summary>
    public const float UpgradeTime = 0.1f;

    /// <summary>Newcomers appear at one of so many points in the boarding hall.</summary>
    private const int BoardingPoints = 10;

    private readonly List<Building> _updateBuildings = [];
    private float _updateTimer;

    /// <summary>Each room under work keeps one engineer busy.</summary>
    public int BusyBuildEngineer => _updateBuildings.Count;

    /// <summary>While the ship stands still nobody takes over a room that is done, but its engineer is free for the next one.</summary>
    public bool HadIdleBuildEngineer => _updateBuildings.Count(HasWorkLeft) < Save.PropertySaveData.BuildEnengineer;
    public bool IsBuildEnengineerMax => Save.PropertySaveData.BuildEnengineer >= UICommon.MaxBuildEngineerNum;

    /// <param name="deltaTime">Game time.</param>
    public override void OnUpdate(float deltaTime)
    {
        _updateTimer += deltaTime;
        if (_updateTimer < Ship.GameSpeed * UpgradeTime)
            return;
        _updateTimer = 0;
        for (int i = 0; i < _updateBuildings.Count; i++)
            LookAtWork(_updateBuildings[i]);
    }

    /// <summary>Looks at the clock for a record: time left, progress, and the text of whole minutes and seconds.</summary>
    public void RefreshBuildRemainingTime(BuildingSaveData bData)
    {
        if (bData.IsBuilding)
            bData.BuildRemainingTimeStr = Units.TimeLeft(bData.BuildTs);
        else if (bData.IsUpgrading)
            bData.UpgradeRemainingTimeStr = Units.TimeLeft(bData.UpgradeTs);
    }

    public void AddUpdateBuilding(Building building)
    {
        if (!_updateBuildings.AddOnce(building))
            return;
        if (_updateBuildings.Count == 1)
            _updateTimer = 0;
        MainUI.RefreshBuildEngineerUI();
    }

    public void RemoveUpdateBuilding(Building building)
    {
        _updateBuildings.Remove(building);
        MainUI.RefreshBuildEngineerUI();
        Missions.RefreshAllItems();
    }

    public void CompleteBuild(Building building)
    {
        HandleCompltetBuildData(building);
        RemoveUpdateBuilding(building);
        RefreshUseWaterAndElectric();
        building.OptionView.Refresh();
        building.OptionView.PushBuildingEngineer();
        Missions.NotifiRefreshUI();
        AudioManager.PlayOnce("se_House");
        ReplenishNormalVisitors(building.Config.Tag);
        MainUI.CompleteBuild();
        if (building.Data.IsGuestRoom)
            Get<SolicitingManager>().CheckResidentListBtnTips(true);
    }

    /// <summary>What the end of a build changes in the records.</summary>
    public void HandleCompltetBuildData(Building building)
    {
        BuildingSaveData data = building.Data;
        data.CompleteBuild = true;
        data.BuildingState = BuildingState.None;
        data.RefreshBuff();
        Track.UnlockBuilding(building);
        AddFloorCompleteBuildCount(building.Config.Floor);
        if (data.Type == BuildingType.GuestRoomLv1)
            Get<TutorialManager>().ResidentVisitor();
        HandOverDecorations(data);
        building.SaveData();
    }

    /// <summary>Those that were given to the player before the room was there.</summary>
    private void HandOverDecorations(BuildingSaveData room)
    {
        if (!Save.BuildingListSaveData.DIYCacheDic.Remove(room.Id, out List<DIYCacheSaveData>? gifts))
            return;
        gifts.ForEach(gift => room.DIYItemAddOrderId(gift.CustomId, gift.Order));
        Save.SaveBuildingListData();
    }

    /// <summary>Begins an upgrade; the caller has seen to price and engineer.</summary>
    public void BuildingUpgrade(Building building)
    {
        if (building.IsMaxLevel() || building.Data.BuildingState != BuildingState.None)
            return;
        Missions.SetBuildUpgradeLastProgress(building.bId, true);
        building.Data.BuildingState = BuildingState.Upgrading;
        building.Data.SetUpgradeDT(TimeSystem.Now, building.NextLevelInfo().UpgradeTime);
        building.SaveData();
        AddUpdateBuilding(building);
        (building as GuestRoom)?.CheckIncomeView();
        if (building.Data.IsGuestRoom)
            building.OptionView.Refresh();
    }

    public void CompleteUpgrade(Building building)
    {
        building.OptionView.Refresh();
        building.OptionView.PushBuildingEngineer();
        RemoveUpdateBuilding(building);
    }

    /// <summary>What the end of an upgrade changes in the records.</summary>
    public void HandleUpgradeBuildData(BuildingUpgradeEntrance entrance, BuildingSaveData bData)
    {
        bData.BuildingState = BuildingState.None;
        Missions.SetBuildUpgradeLastProgress(bData.Id, false);
        BuildingUpgradeInfo upgrade = Assets.GetBuildingUpgradeConfig(bData.Type)!.Upgrade[bData.Level - 1];
        bData.RedDotDIYItemIds?.AddRange(upgrade.DIYIds);
        bData.Level++;
        bData.RefreshBuff();
        if (bData.Type == BuildingType.LH_DynamicRoom)
            Save.SetOilMax(bData.Buff.OilMax);
        else if (bData.Type == BuildingType.LH_PowerRoom)
            Save.SetPower(bData.Buff.Power);
        else if (bData.Type == BuildingType.LH_WaterRoom)
            Save.SetWater(bData.Buff.Water);
        Save.SaveBuildingData(bData, false);
        if (IsMaxLevel(bData))
        {
            Save.AddFullLevelBuilding(bData.Type, bData.Id);
            Track.FullLevelBuinding(bData.Type);
        }
        Track.BuildingLvUp(entrance, bData);
        MainUI.RefreshMission();
        if (bData.IsGuestRoom)
            MainUI.RefreshCapacity();
    }

    public bool IsMaxLevel(BuildingSaveData bData) => bData.Level >= GetBuildingInfo(bData.Id)!.LvInfos.Count;

    public int DiamondSpeedUpCost(Building building) => Assets.GlobalSettings.PriceToFinish(SecondsLeft(building));

    public bool CanWatchAdSpeedUp(Building? building) =>
        building?.Data != null && Math.Ceiling(SecondsLeft(building) / 60) <= Assets.GlobalSettings.BuildSpeedUpAdShow;

    /// <summary>Which room it is, and for how much longer its engineer is busy.</summary>
    public static string DescribeWork(Building site) =>
        $"<sprite name=icon/hammer> {site.Config.DisplayName} <sprite name=icon/clock> {Units.Duration(WholeSecondsLeft(site))}";

    public static int WholeSecondsLeft(Building site) => (int)Math.Ceiling(site.Data.WorkLeft.TotalSeconds);

    /// <summary>The room whose engineer is free first; of two alike, the later begun.</summary>
    public Building? FindEngineerWorkingBuilding() => Enumerable.Reverse(_updateBuildings).Where(HasWorkLeft).MinBy(SecondsLeft);

    /// <summary>At sea, new beds are taken at once by guests who come in through the boarding hall.</summary>
    public void ReplenishNormalVisitors(BuildingTag tag)
    {
        if (tag != BuildingTag.GuestRoom || Get<SailingManager>().IsAtPort())
            return;
        for (int free = Ship.GetTotalCapacity() - Save.VisitorIdSaveData.AllIds.Count; free > 0; free--)
        {
            Visitor visitor = VisitorManager.I.ReplenishNormalVisitor();
            DeckFsmImpl.I.VisitorOutsideToInside(visitor, Get<RandomSource>().Below(BoardingPoints));
            visitor.PauseAnim(Ship.PauseMark);
            visitor.ShowContent(Ship.CurDiyMode == DIYMode.None && visitor.Data.Floor == FloorManager.CurFloorId);
        }
        MainUI.RefreshCapacity();
    }

    /// <summary>Never below 0: work that ran out during a pause must not be paid for with a negative price.</summary>
    public double SecondsLeft(Building building)
    {
        RefreshBuildRemainingTime(building.Data);
        return Math.Max(0, building.Data.RemainingTime);
    }

    private static bool HasWorkLeft(Building building) => building.Data.WorkLeft > TimeSpan.Zero;

    private void LookAtWork(Building building)
    {
        bool over = SecondsLeft(building) == 0;
        ShowWork(building);
        if (building.Data.IsUpgrading)
        {
            if (over)
                building.CompleteUpgrade();
        }
        else if (building.Data.IsBuilding)
        {
            if (!over)
                return;
            building.OptionView.Refresh();
            Get<TutorialManager>().BuildRestaurantStep6();
            building.CompleteBuild();
        }
        else
            RemoveUpdateBuilding(building);
    }

    private static void ShowWork(Building site)
    {
        BuildingSaveData data = site.Data;
        if (data.IsUpgrading)
            site.OptionView.UpdateBuildPorgress(BuildingState.Upgrading, data.UpgradeProgress, data.UpgradeRemainingTimeStr);
        else if (data.IsBuilding)
            site.OptionView.UpdateBuildPorgress(BuildingState.Building, data.BuildProgress, data.BuildRemainingTimeStr);
    }
}
