namespace Marivos;

/// <summary>Shown with the <see cref="MarivosLvInfo"/> of a level that opens a port.</summary>
public sealed class ResearchPortRewardUIExecutor() : DialogExecutor(EUILayer.top, typeof(ResearchPortRewardPanel));

/// <summary>Celebrates a new port, and hands over to whatever else the level brings.</summary>
public sealed class ResearchPortRewardPanel : FeastPanel
{
    private MarivosLvInfo? unlockBuildItem;

    public required Framed PortLogoImage { get; init; }
    public required Ribbon portNameText { get; init; }
    public required Sparks Sparks { get; init; }

    public override bool HidesMainScreen => true;

    public override void Show(object?[] args)
    {
        base.Show(args);
        unlockBuildItem = args.FirstOrDefault() as MarivosLvInfo;

        // Not the ship's level: the feast may have waited in line while it rose again.
        int level = unlockBuildItem?.Level ?? Get<MarivosSaveModel>().GetLv();
        if (Get<AssetsManager>().GetPortDic().Values.LastOrDefault(row => row.UnlockLevel == level) is not { } port)
        {
            ClosePanel();
            return;
        }
        PauseScene();
        AudioManager.PlayOnce("se_Reward");
        PortLogoImage.Shows = $"{port.Id}";
        PortLogoImage.Tone = port.Id.Tone();
        portNameText.Label.Key = port.NameKey;
        PortLogoImage.Scale = portNameText.Scale = 0;
        Opening()
            .Join(0.35f, PortLogoImage.Scaling(0, 1), Ease.OutBack)
            .Join(0.35f, portNameText.Scaling(0, 1), Ease.OutBack)
            .Call(animBgDua + 0.1f, Sparks.Burst)
            .Then(OfferToContinue);
    }

    protected override void Continue() =>
        Leave(
            Animate(),
            () =>
            {
                if (unlockBuildItem is { signinUnlock: true } or { TurntableUnlock: true })
                    AutoPopLayerManger.I.Insert2PopList(new PanelPopData(Get<UnLockNewSystemPanelExecutor>(), [unlockBuildItem]));
                ClosePanel();
            }
        );

    protected override void OnHide()
    {
        base.OnHide();
        if (!GameEnds && unlockBuildItem is { PortUPUnlock: true })
            Get<MainUIExecutor>().ShowPortBuildingBtnUI(true);
    }
}
