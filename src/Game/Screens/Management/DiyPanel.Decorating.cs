namespace Marivos;

// Decorating: pins on all that can be changed, and the shelf with the styles of one of them.
public sealed partial class DiyPanel
{
    public const string Lock_FocusDIYItem = "FocusDIYItem";

    private string DIYCustomId = "";

    /// <summary>The style that was saved when the shelf opened, the one saved now, and the one to be seen.</summary>
    private int DiyID;
    private int selectDiyId;
    private int _previewDiyId;

    private void ReadyDIY()
    {
        if (!HoldRoom())
            return;
        Buildings.SetDIYBuildingZ(_upgradeBuilding!, true);
        DiyBtnOnClick();
        BackCon.Active = _upgradeBuilding!.UpgradeConfig != null;
    }

    private void DiyBtnOnClick()
    {
        if (_upgradeBuilding is not { } room)
            return;
        SetMode(DIYMode.DIY);
        SlideBalances(false);
        sequence?.PlayBackwards();
        isTweenEnd = true;
        Slide(BackCon, BarShownY);
        room.ExitUpgradePreview();
        room.ShowDIYOption(true);
        Guides.DIYStep5();
        UpgradeBuildingFocus(true, Guides.DIYStep6);
    }

    private void UpGradeBtnOnClick()
    {
        _upgradeBuilding!.ClearRedDotDIYItem();
        _upgradeBuilding.ShowDIYOption(false);
        EnterUpgradeMode();
    }

    private void OpenDIYItem(BuildingType type, string customId, string name)
    {
        if (_diyMode != DIYMode.DIY || _upgradeBuilding is not { } room || Assets.GetDIYItemInfo(type, name) is not { } item)
            return;
        room.ShowDIYOption(false);
        _diyMode = DIYMode.DIYSelect;
        DIYCustomId = customId;
        bottomMask.Active = false;
        Slide(DIYDes, ShelfShownY);
        DiyID = selectDiyId = _previewDiyId = room.Data.GetCurDIYItemOrderId(customId);
        room.ClearRedDotDIYItem();
        for (int i = 0; i < dIYDesItems.Count; i++)
            if (dIYDesItems[i].Active = i < item.Details.Count)
                dIYDesItems[i].Init(item.Details[i], customId, room, item.Defaults);
        SlideBalances(true);

        // A piece stands out of the dark by itself. Floors and walls can't come to the front, so their room keeps its light.
        Buildings.SetDIYBuildingZ(room, !room.StandsOut(customId));
        SceneView.Pause(true, Lock_FocusDIYItem);
        room.SetFocusDIYItemZ(
            customId,
            true,
            () =>
            {
                if (item.Details.Count >= 2)
                    Guides.DIYStep8(dIYDesItems[1]);
            }
        );
    }

    private void ShowStyle(int order, bool save)
    {
        _upgradeBuilding!.ChangeDIYItem(DIYCustomId, _previewDiyId = order, save);
        if (save)
            selectDiyId = order;
        foreach (DIYDesItem card in dIYDesItems.Where(card => card.Active))
            card.Refresh(order);
    }

    private void CloseDIYItem()
    {
        bottomMask.Active = true;
        SlideBalances(false);
        _diyMode = DIYMode.DIY;
        Slide(DIYDes, ShelfHiddenY).Then(() => bottomMask.Active = false);
        LeaveDIYItem();
        _upgradeBuilding!.ShowDIYOption(true);
        Frame(_upgradeBuilding, true, null);
    }

    private void LeaveDIYItem()
    {
        Building room = _upgradeBuilding!;
        Buildings.SetDIYBuildingZ(room, true);
        SceneView.Pause(false, Lock_FocusDIYItem);
        room.SetFocusDIYItemZ(DIYCustomId, false);
        if (selectDiyId != DiyID)
            Track.DIYElecteStyle($"{room.bId}", DIYCustomId, selectDiyId);
        if (_previewDiyId != selectDiyId)
            room.ChangeDIYItem(DIYCustomId, selectDiyId, false);
        foreach (DIYDesItem card in dIYDesItems)
            Track.RemoveIncentiveListener(card.UpdateADBtn);
    }
}
