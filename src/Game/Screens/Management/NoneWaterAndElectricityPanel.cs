namespace Marivos;

public enum NoneWEType
{
    Power,
    Water,
}

/// <summary>Shown with what is lacking, and the action that leads to the room which supplies it.</summary>
public sealed class NoneWaterAndElectricityExecutor() : DialogExecutor(EUILayer.overlay, typeof(NoneWaterAndElectricityPanel))
{
    public override bool Escape() => CloseUnlessGuided();
}

public sealed class NoneWaterAndElectricityPanel : CommonPopUpPanel
{
    private Action? _action;

    public required Icon conIcon { get; init; }
    public required Label detailText { get; init; }
    public required Label supplierText { get; init; }
    public required Button getBtn { get; init; }
    public required Button closeBtn { get; init; }

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(ClosePanel);
        getBtn.OnClick(() =>
        {
            ClosePanel();
            _action?.Invoke();
        });
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        _action = args.ElementAtOrDefault(1) as Action;
        (conIcon.Shows, detailText.Key, int supplier) =
            args[0] is NoneWEType.Water
                ? ("ic_common_water_s", R.Strings.Advertisement_title_water, BuildingManager.UseWaterBuildingId)
                : ("ic_common_electric_power_s", R.Strings.Advertisement_title_electric, BuildingManager.UsePowerBuildingId);
        BuildingConfig room = BuildingManager.I.GetBuildingInfo(supplier)!;
        supplierText.Compose(() => $"<color=#1587C8>{room.DisplayName}</color>\n{I18n.GetText(room.Bdes)}");
        LockCamera();
        ShowAnim();
    }
}
