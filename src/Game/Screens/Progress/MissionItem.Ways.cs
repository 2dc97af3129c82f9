namespace Marivos;

// From a mission to the place where it is done. Each way says whether the list is to close.
public sealed partial class MissionItem
{
    private static BuildingManager Buildings => BuildingManager.I;

    /// <summary>A mission may come before its room is built: then it leads to the site.</summary>
    private bool Go()
    {
        bool built = Buildings.GetBuilding(Config.BId) != null;
        switch (Config.Type)
        {
            case MissionType.Build when AreaOver(Config.BId) is { } area:
                return FocusArea(area);
            case MissionType.Build:
                return IsAboard(Buildings.QueryAssetDeliveryTypeByBId(Config.BId)) && FindEngineer();
            case MissionType.BuildUpgrade:
                return built ? FindEngineer() : Focus();
            case MissionType.UnlockEmployee or MissionType.EmployeeLevel:
                return built ? MeetEmployee() : Focus();
            case MissionType.BuildingCollectCoin:
                return built ? Focus() : FocusFullestTill();
            case MissionType.UnlockArea:
                return FocusArea(Config.AreaId);
            case MissionType.Turntable:
                return Open<RewardWheelPanelUIExecutor>();
            case MissionType.SignIn:
                return Open<SignDayPanelExecutor>();
            case MissionType.OpenIllustrated:
                return Open<IllustratedPanelUIExecutor>();
            case MissionType.WatchVideo:
                return Open<ShopPanelUIExecutor>(GoodsType.coin);
            case MissionType.Login:
                return Open<SettingPanelExecutor>();
            case MissionType.Questionnaire:
                return Open<QuestionnaireUIExecutor>();
            case MissionType.SailCount:
                return Advise(R.Strings.Task_des_sail);
            case MissionType.FindGoods:
                return Advise(R.Strings.Task_des_seek);
            case MissionType.RecruitmentCumulativeStar:
                return Advise(R.Strings.Task_des_starrating);
            case MissionType.DailyTaskCount:
                Advise(R.Strings.Task_des_task);
                return false;
            case MissionType.PortInvestCount:
                HidePanel();
                Get<MainUIExecutor>().ShowPortInvest();
                return false;
            default:
                return false;
        }
    }

    private bool Hurry()
    {
        if (Buildings.GetBuilding(Config.BId, Config.Type == MissionType.Build) is null)
            return false;
        Focus();
        Open<BuildSpeedUpUIExecutor>(_info.Building);
        return true;
    }

    private bool FindEngineer()
    {
        if (!Buildings.HadIdleBuildEngineer && !Buildings.IsBuildEnengineerMax)
            return Open<BuyEngineerUIExecutor>(false);
        Focus();
        if (!Buildings.HadIdleBuildEngineer)
            return Buildings.FindEngineerWorkingBuilding() is not { } site || Open<BuildSpeedUpUIExecutor>(site, true);
        Open<DiyUIExecutor>();
        int message = Config.Type == MissionType.Build ? DiyPanel.EnterBuild : DiyPanel.EnterUpgrade;
        Get<DiyUIExecutor>().Invoke(message, Config.BId, BuildingUpgradeEntrance.Mission);
        return true;
    }

    private bool MeetEmployee()
    {
        Open<DiyUIExecutor>();
        Get<DiyUIExecutor>().Invoke(DiyPanel.EnterUpgrade, Config.BId, BuildingUpgradeEntrance.Mission);
        Get<DiyUIExecutor>().UnlockEmployee(Config.EId);
        return true;
    }

    private bool Focus()
    {
        HidePanel();
        MarivosManager.I.GetBuildingOptionView(Config.BId)?.Focus(null);
        return true;
    }

    /// <summary>For coins that may come from any room.</summary>
    private bool FocusFullestTill()
    {
        Building? room = Buildings
            .GetAllBuildings()
            .Where(each => each.Config.Tag == BuildingTag.ConsumptionPlace)
            .MaxBy(each => each.Data.StoreCoin.ToDouble());
        HidePanel();
        room?.OptionView.Focus();
        return true;
    }

    /// <summary>The area whose rubble still lies on a slot.</summary>
    private int? AreaOver(int bId)
    {
        int area = Buildings.GetBuildingInfo(bId)!.ShadowID;
        return area > 0 && !Get<MarivosSaveModel>().IsAreaUnlock(area) ? area : null;
    }

    private bool FocusArea(int areaId)
    {
        if (
            !Assets._BuildingUnlockingInfos.TryGetValue(areaId, out BuildingUnlockingInfo? area)
            || !IsAboard(GPAssetPackMgr.QueryAssetDeliveryTypeByFloorId(area.Floor))
        )
            return false;
        MarivosFloor? floor = MarivosManager.I.MarivosBody?.FloorDic.GetValueOrDefault(area.Floor);
        if (floor?.LockAreaViews.GetValueOrDefault(areaId) is not { } view)
            return false;
        view.Focus(null);
        return true;
    }

    /// <summary>If not, it is fetched, and the list stays.</summary>
    private bool IsAboard(AssetDeliveryType pack)
    {
        bool aboard = Get<GPAssetPackMgr>().IsDownload(pack);
        if (!aboard)
            Get<GPDownloadUIExecutor>().Show(pack);
        return aboard;
    }

    /// <summary>The list goes first: a screen that only holds the camera could not take it over from the list.</summary>
    private bool Open<T>(params object?[] args)
        where T : UIExecutor
    {
        HidePanel();
        Get<T>().Show(args);
        return true;
    }

    private bool Advise(string textId)
    {
        Get<ToastUIExecutor>().Say(textId);
        return true;
    }
}
