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

    public override void Invoke(int msgID, object?[] args)
    {
        switch (msgID)
        {
            case ShowStatusBar:
                StatusBarAnim(Flag(0));
                HideAllPopUpView();
                break;
            case RefreshCapacity:
                RefreshCapacityText();
                break;
            case HideAllPopUp:
                HideAllPopUpView(args.FirstOrDefault() as Node);
                break;
            case PrepareExitShip:
                ShipAndWharfManager.I.PrepareExitShip();
                break;
            case ReachTheWharf:
                Arrive();
                break;
            case RefreshMission:
                missionBtn.CheckRedDot(false);
                break;
            case RefreshShippingProgress:
                shippingProgressView.Refresh(Flag(0));
                break;
            case RefreshSailBtn or CloseAssuresPanel or UnfoldStairsAnimComplete:
                beginSailView.Refresh();
                break;
            case RefreshResidentTips:
                residentReplaceBtn.Dot.Active = Flag(0);
                break;
            case ShowAllMainUI:
                ShowAllUI(Flag(0));
                break;
            case CompleteBuild:
                RefreshResidentButton();
                break;
            case SailBtnEnabled:
                beginSailView.SetEnable(Flag(0));
                break;
            case ShowSettlement:
                Settle();
                break;
            case ResetShipIconPos:
                shippingProgressView.ResetShipPos();
                break;
            case RefreshSpeeding:
                speedUpBtn.RefreshSpeeding();
                break;
            case RefreshCollectTip:
                roleCollectBtn.Dot.Active = Flag(0) && Get<MissionManager>().CanShowRedTips;
                break;
            case AddCapacity:
                AddCapacityAnim((Vector2)args[0]!, (int)args[1]!);
                break;
            case BeginSail:
                HandleBeginSail();
                break;
            case Update:
                StepVoyage((float)args[0]!);
                break;
            case ExpViewConAnima:
                PulseExpView();
                break;
            case ShowSpeedUp:
                ShowSpeedUpCon(Flag(0), Flag(1));
                break;
            case CheckFloorUnlock:
                floorSelect.CheckLowerHoldFloorUnlock();
                break;
            case ShowCapacityConUI:
                ShowCapacityCon(Flag(0));
                break;
            case ShowEventBtn:
                eventBtnControl.ShowCruEventUI((EventControlGroup)args[0]!, Flag(1), args.Length > 2);
                break;
            case UpdateEventBtnProgress:
                eventBtnControl.UpdateProgress((EventControlGroup)args[0]!, (string)args[1]!, (float)args[2]!);
                break;
            case HideAllOverlayPanel:
                HideAllPanel();
                break;
            case SailingBtnHandTip:
                SailingBtnHandTipFun(Flag(0), Flag(1));
                break;
            case RefreshWheelBtn or RefreshSignDayBtn:
                RefreshActivityTips();
                break;
            case RefreshCoinText:
                moneyBtn.RefreshUI(PropertyChange.None, false);
                break;
            case RefreshBuildEngineerUI:
                RefreshEngineers();
                break;
            case ShowMissionComplete:
                AnnounceMission();
                break;
            case ShowBeginSailHand:
                beginSailView.ShowOrHideHand(Flag(0));
                break;
            case RefreshOfflineTipsUI:
                offlineBtn.Dot.Active = Sailing.HaveOfflineRevenue;
                break;
            case ShowOfflineBtnUI:
                offlineBtn.Active = Save.CanCaluOfflineTime;
                break;
            case ShowPortBuildingBtnUI:
                PortBuildBtn.Active = Flag(0);
                SetPortBuildingPos();
                break;
            case ShowPortBuildBtnTagTips:
                ShowPortBuildBtnTagTipsUI();
                break;
            case ShowPortInvest:
                OnPortBuildBtnClick();
                break;
            case RefreshPersonalIcon:
                expView.RefreshPersonalIcon();
                break;
            case PrepareSignDayDisplay:
                KeepPlaceFor(SignDayBtn);
                break;
            case PrepareWheelDisplay:
                KeepPlaceFor(RewardWheelBtn);
                break;
            case RefreshLimitBtn:
                RefreshActivities();
                break;
        }

        bool Flag(int index) => index < args.Length && args[index] is true;
    }

    public override object? InvokeReturn(int msgID, object?[] args) => msgID switch
    {
        GetCoinIcon => moneyBtn.GetGasIconTween(),
        GetDiamondIcon => diamondBtn.GetGasIconTween(),
        GetExpIcon => expView.GetExpIcon(),
        GetOilRect => fuelOilBtn.GetGasIconTween(),
        GetTurnTable => RewardWheelBtn,
        GetSignDay => SignDayBtn,
        _ => null,
    };

    /// <summary>Unseen but in its place, so that the picture of a new feature knows where to fly.</summary>
    private void KeepPlaceFor(Sticker button)
    {
        (button.Active, button.Alpha) = (true, 0);
        ActivityBtnGroup.Arrange();
    }
}
