namespace Marivos;

public sealed class RegainDiamondExecutor() : DialogExecutor(EUILayer.overlay, typeof(RegainDiamondPanel));

/// <summary>Pays what <see cref="ClearAllDataPanel"/> has promised, before the captain says his first word.</summary>
public sealed class RegainDiamondPanel : CommonPopUpPanel
{
    public required Button confirmBtn { get; init; }
    public required Label diamondText { get; init; }
    public required Label tip { get; init; }

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        confirmBtn.OnClick(Regain);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        int owed = Get<UserManager>().UserData.GiveDiamond;
        diamondText.Text = $"+{owed}";
        tip.Say(R.Strings.Main_des_text2, $"<color=#00BB00>{owed} <sprite=2></color>");
        LockCamera();
        ShowAnim();
    }

    private void Regain()
    {
        Get<UserManager>().RegainDiamond();
        Get<CoinAnimUIExecutor>().FlyHome(WorldPlace, GoodsType.diamond);
        MarivosSkinType worn = Get<MarivosSaveModel>().MarivosSkinSaveData.CurSkin;
        if (worn != MarivosSkinType.Original)
            Get<MarivosSkinManager>().ChangeSkin(worn);
        ClosePanel();
    }
}
