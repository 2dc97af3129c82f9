namespace Marivos;

// What is there only in a game that was started with --developer.
public sealed partial class MainPanel
{
    private const int FirstRestaurant = 102001;

    public required Box testBtnsCon { get; init; }
    public required Button testBtn2 { get; init; }
    public required Button testBtn3 { get; init; }
    public required Button testBtn5 { get; init; }

    private void BindDeveloperButtons()
    {
        modifierBtn.Active = Get<GameLoop>().Developer;
        testBtnsCon.Active = modifierBtn.Active;
        modifierBtn.OnClick(() => Get<ModifierExecutor>().Show());
        testBtn2.OnClick(() => BuildingManager.I.GetBuilding(FirstRestaurant, true)?.PlaySmogAnim());
        testBtn3.OnClick(() => Get<ShipBodyLevelUpUIExecutor>().Show());
        testBtn5.OnClick(UISystem.HideBesidesBottomAllPanel);
    }
}
