namespace Marivos;

/// <summary>Shown with the <see cref="PortType"/> in which something is being built.</summary>
public sealed class PortUnderConstructionExecutor() : DialogExecutor(EUILayer.bottom, typeof(PortUnderConstructionPanel))
{
    public override bool Escape() => CloseUnlessGuided();
}

/// <summary>Finishes a construction at once. Its price falls with the time left, and it closes when the work ends by itself.</summary>
public sealed class PortUnderConstructionPanel : CommonPopUpPanel
{
    private const int MostThatASponsorPays = 10;
    private const string Placement = "ad_portbuild";

    private PortType _portType;
    private int diamondNum;
    private long _secondsShown;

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
    private PortBuildInfo Work => Save.PortBuildingData.PortBuildData[_portType];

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
        DiamondBuyBtn.PoorWhile(() => Save.GetDiamond() < diamondNum);
        Building.Shows = $"port/{_portType} building {Work.BuildId}";
        AreaName.Key = Get<AssetsManager>().GetPortData(_portType)!.Infos[Work.BuildId - 2].AreaName;
        ShowRest(Work.TimeLeft());
        ShowAnim();
    }

    /// <summary>The ship stands still behind this dialog, and the ports look at their sites only while it moves.</summary>
    protected override void OnUpdate(float deltaTime)
    {
        TimeSpan left = Work.TimeLeft();
        if (left <= TimeSpan.Zero)
            Finish();
        else if ((long)left.TotalSeconds != _secondsShown)
            ShowRest(left);
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (!GameEnds)
            Track.RemoveIncentiveListener(UpdateBtn);
    }

    private void ShowRest(TimeSpan left)
    {
        _secondsShown = (long)left.TotalSeconds;
        diamondNum = Get<AssetsManager>().GlobalSettings.PriceToFinish(left.TotalSeconds);
        DiamondBuyBtn.Price.Text = $"{diamondNum}";
        DiamondBuyBtn.Diamonds = diamondNum;
        ADBuyBtn.Active = diamondNum <= MostThatASponsorPays;
        TimeLeft.Text = Utils.HoursMinutesSeconds(_secondsShown);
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
                if (!rewarded || GameEnds)
                    return;
                Track.AdjustEvent(AdjustTokens.PortBuiltForVideo);
                Finish();
            }
        );
    }

    private void DiamondBuyBtnClick()
    {
        if (!this.TryPay(PayType.Diamond, diamondNum, UsePropertyType.portbuild))
            return;
        Track.AdjustEvent(AdjustTokens.PortBuiltForDiamonds);
        Finish();
    }

    private void Finish()
    {
        PortBuildingManager ports = Ports;
        ClosePanel();
        ports.EndPortBuildTime(_portType);
    }
}
