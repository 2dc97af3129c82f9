namespace Marivos;

/// <summary>Shown with the <see cref="PortType"/> in which something is being built.</summary>
public sealed class PortUnderConstructionExecutor() : DialogExecutor(EUILayer.bottom, typeof(PortUnderConstructionPanel))
{
    public override bool Escape() => CloseUnlessGuided();
}

/// <summary>Finishes a construction at once. The price is that of the moment in which it opens.</summary>
public sealed class PortUnderConstructionPanel : CommonPopUpPanel
{
    private const int MostThatASponsorPays = 10;
    private const string Placement = "ad_portbuild";

    private PortType _portType;
    private int diamondNum;

    public required PriceButton ADBuyBtn { get; init; }
    public required PriceButton DiamondBuyBtn { get; init; }
    public required Button closeBtn { get; init; }
    public required DiamondBtn diamondBtn { get; init; }
    public required Icon Building { get; init; }
    public required Label AreaName { get; init; }
    public required Badge TimeLeft { get; init; }

    public override bool HidesMainScreen => true;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private TrackManager Track => field ??= Get<TrackManager>();
    private PortBuildingManager Ports => field ??= Get<PortBuildingManager>();

    public static int DiamondSpeedUpCost(double seconds, int diamondsAMinute) =>
        int.CreateSaturating(Math.Ceiling(Math.Max(0, seconds) * (diamondsAMinute / 60f)));

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        ADBuyBtn.OnClick(ADBuyBtnClick);
        DiamondBuyBtn.OnClick(DiamondBuyBtnClick);
        closeBtn.OnClick(ClosePanel);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        _portType = (PortType)args[0]!;
        PauseScene();
        Track.AddIncentiveListener(UpdateBtn);
        diamondBtn.Init();
        AssetsManager assets = Get<AssetsManager>();
        PortBuildInfo work = Save.PortBuildingData.PortBuildData[_portType];
        double seconds = work.TimeLeft().TotalSeconds;
        diamondNum = DiamondSpeedUpCost(seconds, assets.GlobalSettings.BuildSpeedUpMinute);
        DiamondBuyBtn.Price.Text = $"{diamondNum}";
        DiamondBuyBtn.PoorWhile(() => Save.GetDiamond() < diamondNum);
        ADBuyBtn.Active = diamondNum <= MostThatASponsorPays;
        Building.Shows = $"port/{_portType} building {work.BuildId}";
        TimeLeft.Text = Utils.HoursMinutesSeconds((long)seconds);
        AreaName.Key = assets.GetPortData(_portType)!.Infos[work.BuildId - 2].AreaName;
        ShowAnim();
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (!GameEnds)
            Track.RemoveIncentiveListener(UpdateBtn);
    }

    private void UpdateBtn(bool ready)
    {
        ADBuyBtn.Interactable = ready;
        Track.ADBtnShow(Placement, ready);
    }

    private void ADBuyBtnClick()
    {
        Get<SponsorBreakExecutor>().Promise("crane", I18n.GetText(R.Strings.Port_des_accomplish) ?? "");
        Track.ShowIncentiveVideo(
            Placement,
            rewarded =>
            {
                if (rewarded && !GameEnds)
                    Finish(AdjustTokens.PortBuiltForVideo);
            }
        );
    }

    private void DiamondBuyBtnClick()
    {
        if (this.TryPay(PayType.Diamond, diamondNum, UsePropertyType.portbuild))
            Finish(AdjustTokens.PortBuiltForDiamonds);
    }

    private void Finish(string token)
    {
        PortBuildingManager ports = Ports;
        Track.AdjustEvent(token);
        ClosePanel();
        ports.EndPortBuildTime(_portType);
    }
}
