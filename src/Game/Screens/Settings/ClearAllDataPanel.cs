namespace Marivos;

public sealed class ClearAllDataExecutor() : DialogExecutor(EUILayer.overlay, typeof(ClearAllDataPanel));

/// <summary>
/// Stands in place of the scene when the saved game is too old. The one way on wipes it and leaves; purchases and liveries stay,
/// and the next start pays the bought diamonds back, with some more for the lost level.
/// </summary>
public sealed class ClearAllDataPanel : CommonPopUpPanel
{
    public required Button confirmBtn { get; init; }

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        confirmBtn.OnClick(Clear);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        LockCamera();
        ShowAnim(bgImgAnim: false);
    }

    private void Clear()
    {
        UserManager user = Get<UserManager>();
        MarivosSaveModel save = Get<MarivosSaveModel>();
        int paid = user.UserData.ShopPayDiamond;
        int bonus = Get<AssetsManager>().ReturnConfigDic.GetValueOrDefault(save.GetLv());
        Get<StorageSystem>().DeleteAll();
        user.UserData = new UserData(UserManager.RunningVersion);
        user.SetGiveDiamond(paid.Plus(bonus));
        user.SetShopPayDiamond(paid);
        save.SaveStoreIAPData();
        save.SaveMarivosSkinData();
        Get<Store>().RefuseWrites(); // or the old game would save itself again on its way out
        confirmBtn.Interactable = false;
        Calvex.Instance.QuitApp();
    }
}
