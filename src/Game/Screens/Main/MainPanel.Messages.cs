namespace Marivos;

// Each number has a typed method of the same name on MainUIExecutor.
public sealed partial class MainPanel
{
    public const int ShowStatusBar = 0, RefreshCapacity = 1, HideAllPopUp = 2, PrepareExitShip = 3, ReachTheWharf = 4, RefreshMission = 5,
        RefreshShippingProgress = 6, RefreshSailBtn = 7, RefreshResidentTips = 8, ShowAllMainUI = 9, CompleteBuild = 10,
        SailBtnEnabled = 11, ShowSettlement = 12, ResetShipIconPos = 13, RefreshSpeeding = 15, RefreshCollectTip = 16, AddCapacity = 17,
        BeginSail = 19, Update = 20, ExpViewConAnima = 22, ShowSpeedUp = 23, CheckFloorUnlock = 24, ShowCapacityConUI = 25,
        ShowEventBtn = 27, UpdateEventBtnProgress = 29, CloseAssuresPanel = 31, HideAllOverlayPanel = 32, UnfoldStairsAnimComplete = 34,
        SailingBtnHandTip = 36, RefreshWheelBtn = 37, RefreshCoinText = 38, RefreshBuildEngineerUI = 39, ShowMissionComplete = 42,
        ShowBeginSailHand = 45, RefreshOfflineTipsUI = 46, ShowOfflineBtnUI = 47, ShowPortBuildingBtnUI = 49,
        ShowPortBuildBtnTagTips = 50, ShowPortInvest = 52, RefreshPersonalIcon = 53, PrepareSignDayDisplay = 54, PrepareWheelDisplay = 55,
        RefreshSignDayBtn = 105, RefreshLimitBtn = 106;

    public const int GetCoinIcon = 100, GetDiamondIcon = 101, GetExpIcon = 102, GetOilRect = 104, GetTurnTable = 107, GetSignDay = 108;
}
