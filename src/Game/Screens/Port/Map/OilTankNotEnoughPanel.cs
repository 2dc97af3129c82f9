namespace Marivos;

public sealed class OilTankNotEnoughExecutor() : DialogExecutor(EUILayer.center, typeof(OilTankNotEnoughPanel))
{
    public override bool Escape() => CloseUnlessGuided();
}

/// <summary>Even a full tank would not do. Leads to the engine room, or says how to get down there.</summary>
public sealed class OilTankNotEnoughPanel : CommonPopUpPanel
{
    public required Button goBtn { get; init; }
    public required Button closeBtn { get; init; }

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        goBtn.OnClick(OnGoBtnClick);
        closeBtn.OnClick(ClosePanel);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        ShowAnim();
    }

    private void OnGoBtnClick()
    {
        if (!BuildingManager.I.IsBuildingDownload(AssetDeliveryType.gplowerhold))
            Get<GPDownloadUIExecutor>().Show(AssetDeliveryType.gplowerhold);
        else if (FloorManager.IsLowerHoldFloorUnlock())
        {
            BuildingManager.I.FocusLowerHoldBuilding(BuildingType.LH_DynamicRoom);
            Get<PortExecutor>().Hide(destroy: true, hard: true);
            ClosePanel();
        }
        else
            Get<FloorUnlockHintUIExecutor>().Show(FloorManager.LowerHold);
    }
}
