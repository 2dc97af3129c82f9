namespace Marivos;

// Each number has a typed method of the same name on MainUIExecutor.
public sealed partial class MainPanel
{
    public const int ShowStatusBar = 0;
    public const int RefreshCapacity = 1;
    public const int HideAllPopUp = 2;
    public const int PrepareExitShip = 3;
    public const int ReachTheWharf = 4;
    public const int RefreshMission = 5;
    public const int RefreshShippingProgress = 6;
    public const int RefreshSailBtn = 7;
    public const int RefreshResidentTips = 8;
    public const int ShowAllMainUI = 9;
    public const int CompleteBuild = 10;
    public const int SailBtnEnabled = 11;
    public const int ShowSettlement = 12;
    public const int ResetShipIconPos = 13;
    public const int RefreshSpeeding = 15;
    public const int RefreshCollectTip = 16;
    public const int AddCapacity = 17;
    public const int BeginSail = 19;
    public const int Update = 20;
    public const int ExpViewConAnima = 22;
    public const int ShowSpeedUp = 23;
    public const int CheckFloorUnlock = 24;
    public const int ShowCapacityConUI = 25;
    public const int ShowEventBtn = 27;
    public const int UpdateEventBtnProgress = 29;
    public const int CloseAssuresPanel = 31;
    public const int HideAllOverlayPanel = 32;
    public const int UnfoldStairsAnimComplete = 34;
    public const int SailingBtnHandTip = 36;
    public const int RefreshWheelBtn = 37;
    public const int RefreshCoinText = 38;
    public const int RefreshBuildEngineerUI = 39;
    public const int ShowMissionComplete = 42;
    public const int ShowBeginSailHand = 45;
    public const int RefreshOfflineTipsUI = 46;
    public const int ShowOfflineBtnUI = 47;
    public const int ShowSocialMediaBtnUI = 48;
    public const int ShowPortBuildingBtnUI = 49;
    public const int ShowPortBuildBtnTagTips = 50;
    public const int OpenAndroidReview = 51;
    public const int ShowPortInvest = 52;
    public const int RefreshPersonalIcon = 53;
    public const int PrepareSignDayDisplay = 54;
    public const int PrepareWheelDisplay = 55;
    public const int RefreshSignDayBtn = 105;
    public const int RefreshLimitBtn = 106;
    public const int RefreshSavingDiamond = 111;
    public const int RefreshSailingStarBtn = 113;
    public const int RefreshSailingStarBtnTime = 114;
    public const int RefreshFirstGiftBtn = 115;
    public const int RefreshEndlessBtn = 116;
    public const int RefreshEndlessBtnTime = 117;
    public const int RefreshDailyBtn = 118;
    public const int RefreshDailyBtnTime = 119;
    public const int RefreshGiftList = 120;
    public const int RefreshPassGiftBtn = 121;
    public const int RefreshPassGiftBtnTip = 122;
    public const int RefreshSkinMergeGiftBtn = 124;
    public const int RefreshSkinMergeGiftTime = 125;

    public const int GetCoinIcon = 100;
    public const int GetDiamondIcon = 101;
    public const int GetExpIcon = 102;
    public const int GetOilRect = 104;
    public const int GetTurnTable = 107;
    public const int GetSignDay = 108;
    public const int GetSavingDiamondBtn = 112;
    public const int GetShopingBtn = 123;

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
            case ShowSocialMediaBtnUI:
                RefreshSocialMediaBtn();
                break;
            case ShowPortBuildingBtnUI:
                PortBuildBtn.Active = Flag(0);
                SetPortBuildingPos();
                break;
            case ShowPortBuildBtnTagTips:
                ShowPortBuildBtnTagTipsUI();
                break;
            case OpenAndroidReview:
                LaunchReview();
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
            case RefreshSavingDiamond:
                savingGiftBtn.RefreshUI();
                RefreshShopTip(Save.GetLv());
                break;
            case RefreshSailingStarBtn:
                RefreshEntrance(sailingStarBtn);
                break;
            case RefreshSailingStarBtnTime:
                sailingStarBtn.RefreshUI();
                break;
            case RefreshFirstGiftBtn:
                RefreshEntrance(firstGiftBtn);
                break;
            case RefreshEndlessBtn:
                RefreshEntrance(EndlessBtn);
                break;
            case RefreshEndlessBtnTime:
                EndlessBtn.RefreshUI();
                break;
            case RefreshDailyBtn:
                RefreshEntrance(DailyBtn);
                break;
            case RefreshDailyBtnTime:
                DailyBtn.RefreshUI();
                break;
            case RefreshGiftList:
                RefreshGiftButtons();
                break;
            case RefreshPassGiftBtn or RefreshPassGiftBtnTip:
                RefreshEntrance(PassGiftBtn);
                break;
            case RefreshSkinMergeGiftBtn or RefreshSkinMergeGiftTime:
                RefreshBundleTime();
                break;
        }

        bool Flag(int index) => index < args.Length && args[index] is true;
    }

    public override object? InvokeReturn(int msgID, object?[] args) =>
        msgID switch
        {
            GetCoinIcon => moneyBtn.GetGasIconTween(),
            GetDiamondIcon => diamondBtn.GetGasIconTween(),
            GetExpIcon => expView.GetExpIcon(),
            GetOilRect => fuelOilBtn.GetGasIconTween(),
            GetTurnTable => RewardWheelBtn,
            GetSignDay => SignDayBtn,
            GetSavingDiamondBtn => diamondImageIcon,
            GetShopingBtn => storeBtn,
            _ => null,
        };

    /// <summary>Unseen but in its place, so that the picture of a new feature knows where to fly.</summary>
    private void KeepPlaceFor(Sticker button)
    {
        button.Active = true;
        button.Alpha = 0;
        ActivityBtnGroup.Arrange();
    }
}
