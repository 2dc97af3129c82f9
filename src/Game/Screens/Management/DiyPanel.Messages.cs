namespace Marivos;

// What the scene, the cards and other screens tell the building mode.
public sealed partial class DiyPanel
{
    public const int EnterBuild = 1;
    public const int EnterUpgrade = 2;
    public const int SelectDIYItem = 3;
    public const int RefreshDIYItem = 4;
    public const int DIYItemDesShow = 5;
    public const int EnterDIY = 6;
    public const int CoverClick = 7;
    public const int CoinConAnima = 8;
    public const int GetCoinIcon = 10;
    public const int GetDiamondIcon = 11;
    public const int HideCoinOrDiamond = 12;
    public const int ShowCoinOrDiamond = 13;
    public const int BackBtnRefreshByMission = 14;
    public const int SetSailHideDiyPanel = 15;
    public const int UnlockEmployee = 16;
    public const int UpgradeEmployee = 17;
    public const int ResidentVisitor = 18;
    public const int HideRightObj = 20;
    public const int SetUnlockBuild = 21;
    public const int ResidentPanelOnClose = 22;
    public const int RefreshDIYBuildingInfo = 23;
    public const int TutDiyStep10 = 24;
    public const int InvokeHidePanel = 25;
    public const int RefreshAutomation = 26;

    public override void Invoke(int msgID, object?[] args)
    {
        switch (msgID, args)
        {
            case (EnterBuild, [int bId, ..]) when _diyMode != DIYMode.Build:
                TurnTo(bId, args);
                ReadyBuild();
                break;
            case (EnterUpgrade, [int bId, ..]):
                TurnTo(bId, args);
                ReadyUpgrade();
                break;
            case (EnterDIY, [int bId, ..]):
                TurnTo(bId, args);
                ReadyDIY();
                break;
            case (SelectDIYItem, [BuildingType type, string customId, string name]) when !_enterDIYPageMoving:
                OpenDIYItem(type, customId, name);
                break;
            case (RefreshDIYItem, [int order, bool save]) when _diyMode == DIYMode.DIYSelect:
                ShowStyle(order, save);
                break;
            case (DIYItemDesShow, [string customId, int order]):
                _upgradeBuilding?.ChangeDIYItem(customId, _previewDiyId = order, false);
                break;
            case (CoverClick, _):
                OnBackBtnClick();
                break;
            case (CoinConAnima, _):
                CoinConAnimation();
                break;
            case (HideCoinOrDiamond or ShowCoinOrDiamond, _):
                SlideBalances(msgID == ShowCoinOrDiamond);
                break;
            case (HideRightObj, [bool show]):
                SlideBalances(show);
                break;
            case (BackBtnRefreshByMission, _):
                PopBubleBackTips.Active = TagTips.Active = true;
                Animate()
                    .Append(TweenTime, PopBubleBackTips.Scaling(0, 1), Ease.OutBack)
                    .Join(TweenTime, TagTips.Scaling(0, 1), Ease.OutBack);
                break;
            case (SetSailHideDiyPanel, _):
                if (BackToTheShip() && args is [Action then])
                    then();
                break;
            case (UnlockEmployee or UpgradeEmployee, [int eId]) when _upgradeBuilding != null:
                SlideBalances(false);
                Get<EmployeeInfoExecutor>().Show(_upgradeBuilding, eId);
                break;
            case (ResidentVisitor, _) when _upgradeBuilding != null:
                Get<ResidentUIExecutor>().Show(_upgradeBuilding.Data);
                break;
            case (SetUnlockBuild, [{ } buttonId]) when _diyMode == DIYMode.Build && !_buildOrUpLevelView.canBuy:
                Track.UnlockBuild($"{buttonId}");
                break;
            case (ResidentPanelOnClose, [bool focusCenter]):
                UpgradeBuildingFocus(focusCenter);
                Guides.ResidentVisitor6(backBtn);
                break;
            case (RefreshDIYBuildingInfo, _):
                _buildOrUpLevelView.RefreshUpGrade(_bId, _entrance, _upgradeBuilding);
                break;
            case (TutDiyStep10, _):
                Guides.DIYStep10(BackUpGradeBtn);
                break;
            case (RefreshAutomation, _):
                RefreshAutomate();
                break;
        }
    }

    public override object? InvokeReturn(int msgID, object?[] args) =>
        msgID switch
        {
            GetCoinIcon => moneyBtn.GetGasIconTween(),
            GetDiamondIcon => DiamondIcon,
            _ => null,
        };

    /// <summary>A dialog over this screen may lead to another room while the first is still lit.</summary>
    private void TurnTo(int bId, object?[] args)
    {
        PutRoomBack();
        _upgradeBuilding?.OnDiyModeChanged(DIYMode.None);
        _bId = bId;
        _upgradeBuilding = null;
        if (args is [_, BuildingUpgradeEntrance entrance])
            _entrance = entrance;
        Ship.ShowDiyCover(true);
    }
}
