namespace Marivos;

/// <summary>The screen that stays under all others. Until it is first shown its messages are lost and its questions answer null.</summary>
public sealed class MainUIExecutor : UIExecutor
{
    public override EUILayer UILayer => EUILayer.bottom;
    public override Type PanelType => typeof(MainPanel);

    /// <summary>For plain calls: <c>View?.StepVoyage(seconds)</c>. None until the screen is first shown.</summary>
    private MainPanel? View => GetPanel() as MainPanel;

    /// <summary>No dialog is open, and the bars are in: the ship neither casts off nor docks, nor does the camera show anybody.</summary>
    public bool PlayerHasShip => View is { IsAtRest: true } && !UISystem.HasDialogOpen;

    /// <summary>Only with no other screen open does the back key get here, and asks whether to leave if nothing is going on.</summary>
    public override bool Escape()
    {
        if (Get<TutorialManager>().CurMode() == TutMode.None && PlayerHasShip)
            Get<GameQuitUIExecutor>().Show();
        return true;
    }

    public void Update(float deltaTime) => View?.StepVoyage(deltaTime);

    /// <summary>Whether its bars or buttons lie over the box with this middle and half this size, in pixels of the window.</summary>
    public bool Covers(Vector2 middle, Vector2 half) => View?.Outline.Overlaps(middle, half) == true;

    public void ShowStatusBar(bool show) => Invoke(MainPanel.ShowStatusBar, show);

    public void RefreshCapacity() => Invoke(MainPanel.RefreshCapacity);

    public void HideAllPopUp(Node? ignore = null) => Invoke(MainPanel.HideAllPopUp, [ignore]);

    public void PrepareExitShip() => Invoke(MainPanel.PrepareExitShip);

    /// <summary>The arrival: all screens close, and the scene changes behind a wipe.</summary>
    public void ReachTheWharf() => Invoke(MainPanel.ReachTheWharf);

    public void RefreshMission() => Invoke(MainPanel.RefreshMission);

    public void RefreshShippingProgress(bool sailing) => Invoke(MainPanel.RefreshShippingProgress, sailing);

    public void RefreshSailBtn() => Invoke(MainPanel.RefreshSailBtn);

    public void RefreshResidentTips(bool show) => Invoke(MainPanel.RefreshResidentTips, show);

    /// <summary>All at the edges slides in or out.</summary>
    public void ShowAllMainUI(bool show) => Invoke(MainPanel.ShowAllMainUI, show);

    public void CompleteBuild() => Invoke(MainPanel.CompleteBuild);

    public void SailBtnEnabled(bool enable) => Invoke(MainPanel.SailBtnEnabled, enable);

    public void ShowSettlement() => Invoke(MainPanel.ShowSettlement);

    public void ResetShipIconPos() => Invoke(MainPanel.ResetShipIconPos);

    public void RefreshSpeeding() => Invoke(MainPanel.RefreshSpeeding);

    public void RefreshCollectTip(bool show) => Invoke(MainPanel.RefreshCollectTip, show);

    /// <summary>A bed flies from that pixel of the window to the count of places.</summary>
    public void AddCapacity(Vector2 pixel, int added) => Invoke(MainPanel.AddCapacity, pixel, added);

    public void BeginSail() => Invoke(MainPanel.BeginSail);

    public void ExpViewConAnima() => Invoke(MainPanel.ExpViewConAnima);

    public void ShowSpeedUp(bool show, bool forceButton = false) => Invoke(MainPanel.ShowSpeedUp, show, forceButton);

    public void CheckFloorUnlock() => Invoke(MainPanel.CheckFloorUnlock);

    public void ShowCapacityConUI(bool show) => Invoke(MainPanel.ShowCapacityConUI, show);

    public void ShowEventBtn(EventControlGroup group, bool show, bool firstSailingEvent = false) =>
        Invoke(MainPanel.ShowEventBtn, firstSailingEvent ? [group, show, true] : [group, show]);

    public void UpdateEventBtnProgress(EventControlGroup group, string time, float progress) =>
        Invoke(MainPanel.UpdateEventBtnProgress, group, time, progress);

    public void CloseAssuresPanel() => Invoke(MainPanel.CloseAssuresPanel);

    public void HideAllOverlayPanel() => Invoke(MainPanel.HideAllOverlayPanel);

    public void UnfoldStairsAnimComplete() => Invoke(MainPanel.UnfoldStairsAnimComplete);

    public void SailingBtnHandTip(bool show, bool immediately = false) => Invoke(MainPanel.SailingBtnHandTip, show, immediately);

    public void RefreshWheelBtn() => Invoke(MainPanel.RefreshWheelBtn);

    public void RefreshCoinText() => Invoke(MainPanel.RefreshCoinText);

    public void RefreshBuildEngineerUI() => Invoke(MainPanel.RefreshBuildEngineerUI);

    public void ShowMissionComplete() => Invoke(MainPanel.ShowMissionComplete);

    public void ShowBeginSailHand(bool show) => Invoke(MainPanel.ShowBeginSailHand, show);

    public void RefreshOfflineTipsUI() => Invoke(MainPanel.RefreshOfflineTipsUI);

    public void ShowOfflineBtnUI() => Invoke(MainPanel.ShowOfflineBtnUI);

    public void ShowPortBuildingBtnUI(bool show) => Invoke(MainPanel.ShowPortBuildingBtnUI, show);

    public void ShowPortBuildBtnTagTips() => Invoke(MainPanel.ShowPortBuildBtnTagTips);

    public void ShowSocialMediaBtnUI() => Invoke(MainPanel.ShowSocialMediaBtnUI);

    public void OpenAndroidReview() => Invoke(MainPanel.OpenAndroidReview);

    public void ShowPortInvest() => Invoke(MainPanel.ShowPortInvest);

    public void RefreshPersonalIcon() => Invoke(MainPanel.RefreshPersonalIcon);

    public void PrepareSignDayDisplay() => Invoke(MainPanel.PrepareSignDayDisplay);

    public void PrepareWheelDisplay() => Invoke(MainPanel.PrepareWheelDisplay);

    public void RefreshSignDayBtn() => Invoke(MainPanel.RefreshSignDayBtn);

    public void RefreshLimitBtn() => Invoke(MainPanel.RefreshLimitBtn);

    public void RefreshSavingDiamond() => Invoke(MainPanel.RefreshSavingDiamond);

    public void RefreshSailingStarBtn() => Invoke(MainPanel.RefreshSailingStarBtn);

    public void RefreshSailingStarBtnTime() => Invoke(MainPanel.RefreshSailingStarBtnTime);

    public void RefreshFirstGiftBtn() => Invoke(MainPanel.RefreshFirstGiftBtn);

    public void RefreshEndlessBtn() => Invoke(MainPanel.RefreshEndlessBtn);

    public void RefreshEndlessBtnTime() => Invoke(MainPanel.RefreshEndlessBtnTime);

    public void RefreshDailyBtn() => Invoke(MainPanel.RefreshDailyBtn);

    public void RefreshDailyBtnTime() => Invoke(MainPanel.RefreshDailyBtnTime);

    public void RefreshGiftList() => Invoke(MainPanel.RefreshGiftList);

    public void RefreshPassGiftBtn() => Invoke(MainPanel.RefreshPassGiftBtn);

    public void RefreshPassGiftBtnTip() => Invoke(MainPanel.RefreshPassGiftBtnTip);

    public void RefreshSkinMergeGiftBtn() => Invoke(MainPanel.RefreshSkinMergeGiftBtn);

    public void RefreshSkinMergeGiftTime() => Invoke(MainPanel.RefreshSkinMergeGiftTime);

    // Where flying goods land: take the WorldPlace, which is a pixel of the window.
    public Box? GetCoinIcon() => InvokeReturn(MainPanel.GetCoinIcon, null) as Box;

    public Box? GetDiamondIcon() => InvokeReturn(MainPanel.GetDiamondIcon, null) as Box;

    public Box? GetExpIcon() => InvokeReturn(MainPanel.GetExpIcon, null) as Box;

    public Box? GetOilRect() => InvokeReturn(MainPanel.GetOilRect, null) as Box;

    public Box? GetTurnTable() => InvokeReturn(MainPanel.GetTurnTable, null) as Box;

    public Box? GetSignDay() => InvokeReturn(MainPanel.GetSignDay, null) as Box;

    public Box? GetSavingDiamondBtn() => InvokeReturn(MainPanel.GetSavingDiamondBtn, null) as Box;

    public Box? GetShopingBtn() => InvokeReturn(MainPanel.GetShopingBtn, null) as Box;
}
