namespace Marivos;

/// <summary>Lies over a balance, on any screen, and opens the shop where there is more of it.</summary>
public sealed class ShopLink : CoverButton
{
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
        var shop = Get<ShopPanelUIExecutor>();
        UIExecutor? owner = Above<UIPanel>()?.Executor;
        _before?.Invoke();
        if (owner is { IsShowing: true } && owner.UILayer > shop.UILayer)
            owner.Escape(); // or the shop would open beneath it
        shop.Show(Goods);
    }
}
