namespace Marivos;

/// <summary>The way into the building mode: show it, then tell it which room.</summary>
public sealed class DiyUIExecutor() : DialogExecutor(EUILayer.center, typeof(DiyPanel))
{
    /// <summary>The back key leads out at once, from however deep.</summary>
    public override bool Escape() => InvokeUnlessGuided(DiyPanel.SetSailHideDiyPanel);

    /// <summary>Shows the screen for an empty slot.</summary>
    public void OpenBuild(int bId, BuildingUpgradeEntrance entrance = BuildingUpgradeEntrance.Build)
    {
        Show();
        Invoke(DiyPanel.EnterBuild, bId, entrance);
    }

    /// <summary>Shows the screen for a room that stands.</summary>
    public void OpenUpgrade(int bId, BuildingUpgradeEntrance entrance = BuildingUpgradeEntrance.Build)
    {
        Show();
        Invoke(DiyPanel.EnterUpgrade, bId, entrance);
    }

    /// <summary>Leads to a room of the hold, or says what keeps the player from it.</summary>
    public void OpenSupplyRoom(int bId)
    {
        AssetDeliveryType pack = BuildingManager.I.QueryAssetDeliveryTypeByBId(bId);
        if (!BuildingManager.I.IsBuildingDownload(pack))
            Get<GPDownloadUIExecutor>().Show(pack);
        else if (!FloorManager.IsLowerHoldFloorUnlock())
            Get<FloorUnlockHintUIExecutor>().Show(FloorManager.LowerHold);
        else if (MarivosManager.I.GetBuildingOptionView(bId) is { } slot)
        {
            slot.Focus();
            if (BuildingManager.I.GetBuilding(bId) != null)
                OpenUpgrade(bId);
        }
    }

    public void SelectDIYItem(BuildingType type, string customId, string name) => Invoke(DiyPanel.SelectDIYItem, type, customId, name);

    public void RefreshDIYItem(int order, bool save) => Invoke(DiyPanel.RefreshDIYItem, order, save);

    public void BackBtnRefreshByMission() => Invoke(DiyPanel.BackBtnRefreshByMission);

    public void UnlockEmployee(int eId) => Invoke(DiyPanel.UnlockEmployee, eId);

    public void UpgradeEmployee(int eId) => Invoke(DiyPanel.UpgradeEmployee, eId);

    public void ResidentVisitor() => Invoke(DiyPanel.ResidentVisitor);

    public void ShowBalances(bool show) => Invoke(DiyPanel.HideRightObj, show);

    public void SetUnlockBuild(string buttonId) => Invoke(DiyPanel.SetUnlockBuild, buttonId);

    public void ResidentPanelOnClose(bool focusCenter) => Invoke(DiyPanel.ResidentPanelOnClose, focusCenter);

    public void RefreshAutomation() => Invoke(DiyPanel.RefreshAutomation);

    /// <summary>Steps back until the screen is closed. The action is lost if it was not open.</summary>
    public void SetSailHideDiyPanel(Action? then = null) => Invoke(DiyPanel.SetSailHideDiyPanel, [then]);

    /// <summary>The balances make way for the dialog that offers what is missing.</summary>
    public void OfferCoins(BigNum missing)
    {
        ShowBalances(false);
        Get<AllNotEnoughUIExecutor>().Show(GoodsType.coin, missing);
        Get<AllNotEnoughUIExecutor>().TweenAction(() => ShowBalances(true));
    }
}
