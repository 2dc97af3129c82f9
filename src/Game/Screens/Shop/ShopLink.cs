namespace Marivos;

/// <summary>Lies over a balance, on any screen, and opens the shop where there is more of it.</summary>
public sealed class ShopLink : CoverButton
{
    private static readonly EUILayer[] OverTheShop = [EUILayer.top, EUILayer.pop, EUILayer.overlay];

    private Action? _before;

    public ShopLink() => OnClick(OpenShop);

    public required GoodsType Goods { get; init; }

    public void Init(Action? before, bool isClick)
    {
        _before = before;
        Active = isClick;
    }

    private void OpenShop()
    {
        if (Get<TutorialManager>().CurMode() != TutMode.None)
            return;
        UIPanel? owner = Above<UIPanel>();
        _before?.Invoke();
        // The shop would open beneath a dialog of a higher layer, so that one is left first.
        OverTheShop.SelectMany(Get<UISystem>().GetShowingPanel).FirstOrDefault(screen => screen.GetPanel() == owner)?.Escape();
        Get<ShopPanelUIExecutor>().Show(Goods);
    }
}
