namespace Marivos;

public sealed partial class MainPanel : UIPanel
{
    public required MoneyBtn moneyBtn { get; init; }

    public void StepVoyage(float deltaTime) => OnUpdate(deltaTime);
}
