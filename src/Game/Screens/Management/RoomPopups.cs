namespace Marivos;

public sealed class MaintainSmokePanelExecutor() : DialogExecutor(EUILayer.center, typeof(MaintainSmokePanel));

/// <summary>Tells of a room in repair, and holds the ship meanwhile. It grants nothing: each of its buttons only closes it.</summary>
public sealed class MaintainSmokePanel : CommonPopUpPanel
{
    public const string AdId = "mechanical";

    public required PriceButton adBtn { get; init; }
    public required Button getBtn { get; init; }
    public required Button closeBtn { get; init; }

    private TrackManager Track => field ??= Get<TrackManager>();

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        foreach (Button button in (Button[])[adBtn, getBtn, closeBtn])
            button.OnClick(ClosePanel);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        PauseScene();
        Track.AddIncentiveListener(UpdateBtn);
        ShowAnim();
    }

    protected override void GoBack() => ClosePanel();

    protected override void OnHide()
    {
        base.OnHide();
        Track.RemoveIncentiveListener(UpdateBtn);
    }

    private void UpdateBtn(bool ready) => adBtn.ShowSponsor(AdId, ready);
}

public sealed class CollectBuildingCoinUIExecutor() : DialogExecutor(EUILayer.center, typeof(CollectBuildingCoinPanel));

/// <summary>Sends the takings of a room to the purse. Whoever opens it has booked them already.</summary>
public sealed class CollectBuildingCoinPanel : CommonPopUpPanel
{
    public required Button okBtnA { get; init; }
    public required Label descrText { get; init; }

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        okBtnA.OnClick(() =>
        {
            Get<CoinAnimUIExecutor>().Fly(okBtnA.WorldPlace, Get<MainUIExecutor>().GetCoinIcon(), GoodsType.coin);
            ClosePanel();
        });
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        LockCamera();
        ShowAnim();
    }
}
