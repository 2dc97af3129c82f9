namespace Marivos;

/// <summary>Shown with a <see cref="PortType"/>, while the curtain closes.</summary>
public sealed class PortBuildingExecutor() : DialogExecutor(EUILayer.bottom, typeof(PortBuildingPanel))
{
    public void ShowPayBtn(Node button, int buildId) => Invoke(PortBuildingPanel.ShowPayBtn, button, buildId);

    public void ShowInvestBtn(Node? anchor, PortType port) => Invoke(PortBuildingPanel.ShowInvestBtn, anchor, port);

    public void ShowInvestTimeTextBtn(PortType port, string time) => Invoke(PortBuildingPanel.ShowInvestTimeTextBtn, port, time);

    public void RefreshBuildingPro() => Invoke(PortBuildingPanel.RefreshBuildingPro);

    public void RefreshPortBuildState() => Invoke(PortBuildingPanel.RefreshPortBuildState);

    public void ShowPortBuildBtnTagTips(bool show) => Invoke(PortBuildingPanel.ShowPortBuildBtnTagTips, show);

    public Box? GetBackBtnRect() => InvokeReturn(PortBuildingPanel.GetBackBtnRect, null) as Box;

    public void RefreshPortBuildTime(PortType port, string time, float progress) =>
        Invoke(PortBuildingPanel.RefreshPortBuildTime, port, time, progress);
}

/// <summary>The frame around a port that is being built up. The scene stays bright, and what can be done stands where it is done.</summary>
public sealed partial class PortBuildingPanel : ScenePausingPanel
{
    public const int ShowPayBtn = 0;
    public const int ShowInvestBtn = 1;
    public const int ShowInvestTimeTextBtn = 2;
    public const int RefreshBuildingPro = 4;
    public const int GetBackBtnRect = 5;
    public const int GetCoinTrans = 6;
    public const int ShowCoinAnima = 7;
    public const int InvokeHidePanel = 8;
    public const int RefreshPortBuildTime = 9;
    public const int RefreshPortBuildState = 10;
    public const int ShowPortBuildBtnTagTips = 11;
    public const int HideMaskCover = 12;
    public const float UIShowAnimDua = 0.3f;

    /// <summary>Where the time of a construction leaves its site to be seen.</summary>
    private const float AboveTheCrane = 2;
    private const float GapBesideSheet = 36;
    private const float TopWay = 180;
    private const float RightWay = 180;
    private const float InfoWay = 560;

    private PortType _portType;
    private Phase _phase;
    private Node? _investAnchor;

    public PortBuildingPanel() => CatchesTaps = false;

    private enum Phase
    {
        /// <summary>The frame slides in, and nothing is pinned to the scene yet.</summary>
        Arriving,
        Browsing,

        /// <summary>A plot was picked: all else lies in the dusk, and its price is asked.</summary>
        Paying,
        Leaving,
    }

    /// <summary>All three fill the window and rest at its middle.</summary>
    public required Box TopCon { get; init; }
    public required Box RightCon { get; init; }
    public required Box PortInfoView { get; init; }

    /// <summary>Its place is the same in every language, but its lines run as the language does.</summary>
    public required Box InfoSheet { get; init; }
    public required Button backBtn { get; init; }
    public required Button PortBuildBtn { get; init; }
    public required Box PortBuildBtnTagTips { get; init; }
    public required Framed Emblem { get; init; }
    public required Label StartPortName { get; init; }
    public required Label desText { get; init; }
    public required MoneyBtn moneyBtn { get; init; }
    public required DiamondBtn diamondBtn { get; init; }
    public required InvestBtnCon InvestBtnCon { get; init; }

    public required Button InvestBtn { get; init; }
    public required Box TagTips { get; init; }
    public required Button InvestConBtn { get; init; }
    public required Box InvestConAnima { get; init; }
    public required Icon icon { get; init; }
    public required Amount InvestConTime { get; init; }
    public required Amount InvestCoin { get; init; }
    public required Box CollectBadge { get; init; }
    public required Amount ProCpinText { get; init; }

    public PortType Port => _portType;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private PortBuildingManager Ports => field ??= Get<PortBuildingManager>();
    private MainUIExecutor MainUI => field ??= Get<MainUIExecutor>();
    private CoinAnimUIExecutor Flights => field ??= Get<CoinAnimUIExecutor>();
    private Camera Camera => field ??= Get<Camera>();
    private MarivosShipCtrl Ship => field ??= ShipAndWharfManager.I.ShipCtrl;
    private WhartCtrl Wharf => Ship.wharfCtrl;
    private PortInvestDate Investment => Save.InvestmentIn(_portType);

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        backBtn.OnClick(HidePanel);
        PortBuildBtn.OnClick(PortBuildBtnClick);
        InvestBtn.OnClick(() => Get<PortInvestInfoUIExecutor>().Show(_portType));
        InvestConBtn.OnClick(GetReward);
        BindConstruction();
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        isTweenEnd = false;
        _portType = (PortType)args[0]!;
        Ports.IsPortBuilding = true;
        _plotsStand = false;
        _investAnchor = null;
        _site = null;
        LockCamera();
        PortCollectionConfig port = Assets.GetPortCollectionConfig(_portType)!;
        StartPortName.Key = port.NameKey;
        desText.Key = port.DesKey;
        Emblem.Shows = $"{_portType}";
        Emblem.Tone = _portType.Tone();
        Enter(Phase.Arriving);
        buildTimeBtn.Active = RawardInfo.Active = false;
        moneyBtn.Init();
        diamondBtn.Init();
        InvestBtnCon.Init();
        _percentShown = Save.PercentBuilt(_portType);
        SetTimeText(Save.InvestmentTimeLeft(_portType));
        RefreshBuilding();
        RefreshProCpinText();
        TopCon.Y = TopWay;
        RightCon.X = RightWay;
        PortInfoView.X = -InfoWay;
        ShowAnima(true, OnArrived);
    }

    public override void Invoke(int msgID, object?[] args)
    {
        switch (msgID, args)
        {
            case (ShowPayBtn, [Node button, int id]):
                ShowBtn(button, id);
                break;
            case (ShowInvestBtn, [Node anchor, PortType port]) when port == _portType:
                _investAnchor = anchor;
                SetInvestBtnState();
                break;
            case (ShowInvestTimeTextBtn, [PortType port, string time]) when port == _portType:
                SetTimeText(time);
                SetInvestBtnState();
                break;
            case (RefreshBuildingPro, _):
                RefreshBuilding();
                break;
            case (ShowCoinAnima, [Box start, GoodsType.coin]):
                Flights.Fly(start.WorldPlace, moneyBtn.GetGasIconTween(), GoodsType.coin);
                break;
            case (InvokeHidePanel, _):
                GoBack();
                break;
            case (HideMaskCover, _):
                ClosePayView();
                break;
            case (RefreshPortBuildTime, [PortType port, string time, float progress]) when port == _portType:
                RefreshBuildTime(time, progress);
                break;
            case (RefreshPortBuildState, _):
                _plotsStand = true;
                PlaySmokingAnima();
                break;
            case (ShowPortBuildBtnTagTips, [bool show]):
                PortBuildBtnTagTips.Active = show;
                break;
        }
    }

    public override object? InvokeReturn(int msgID, object?[] args) =>
        msgID switch
        {
            GetBackBtnRect => backBtn,
            GetCoinTrans => moneyBtn.GetGasIconTween(),
            _ => null,
        };

    protected override void GoBack()
    {
        if (_phase == Phase.Paying)
            ClosePayView();
        else
            HidePanel();
    }

    // In every frame, for the window may change its size.
    protected override void OnUpdate(float deltaTime) => PinToScene();

    protected override void OnHide()
    {
        base.OnHide();
        this.StopAnimations();
        if (GameEnds)
            return;
        Ports.IsPortBuilding = false;
        if (_phase == Phase.Paying)
            ShowDusk(false);
        MarivosManager.I.MarivosBody.DiyCover.Clicked -= ClosePayView;
    }

    private void OnArrived()
    {
        isTweenEnd = true;
        if (_phase == Phase.Arriving)
            Enter(Phase.Browsing);
    }

    private void Enter(Phase phase)
    {
        _phase = phase;
        PayCon.Active = closeBtn.Active = phase == Phase.Paying;
        backBtn.Active = PortBuildBtn.Active = phase != Phase.Paying;
        InvestBtn.Active = InvestConBtn.Active = false;
        SetInvestBtnState();
    }

    private void PinToScene()
    {
        InfoSheet.Reading = RunsLeftwards ? Reading.RightToLeft : Reading.LeftToRight;
        Pin(InvestBtn, _investAnchor);
        Pin(InvestConBtn, _investAnchor);
        Pin(buildTimeBtn, _site, AboveTheCrane);
        KeepBesideSheet(buildTimeBtn);
        Pin(PayCon, _site, lift: 3.2f);
        if (!Pool.Active || _site is not { Destroyed: false })
            return;
        Pool.WorldPlace = Camera.ToScreen(_site.WorldPlace - new Vector2(0, 0.5f));
        Pool.Scale = Width / Measures.Width;
    }

    private void Pin(Box widget, Node? anchor, float lift = 0)
    {
        if (anchor is not { Destroyed: false })
            return;
        Vector2 room = Vector2.Max((Extent - widget.Extent) / 2 - new Vector2(Measures.Edge), Vector2.Zero);
        widget.Place = Vector2.Clamp(ToLocal(Camera.ToScreen(anchor.WorldPlace + new Vector2(0, lift))), -room, room);
    }

    /// <summary>A site by the water may lie under the sheet with the progress.</summary>
    private void KeepBesideSheet(Box widget)
    {
        float hidden = Sides(InfoSheet).Right + GapBesideSheet * Width / Measures.Width - Sides(widget).Left;
        if (hidden > 0)
            widget.WorldPlace += new Vector2(hidden, 0);
    }

    /// <summary>In pixels, whichever way it reads.</summary>
    private static (float Left, float Right) Sides(Box box)
    {
        float one = box.ToWorld(box.Centre - new Vector2(box.Width / 2, 0)).X;
        float other = box.ToWorld(box.Centre + new Vector2(box.Width / 2, 0)).X;
        return (MathF.Min(one, other), MathF.Max(one, other));
    }

    private void ShowAnima(bool isShow, Action then)
    {
        PortInfoViewAnima(isShow);
        TopCon.StopAnimations();
        TopCon
            .Animate()
            .Append(UIShowAnimDua, TopCon.MovingY(isShow ? 0 : TopWay), Ease.OutSine)
            .Join(UIShowAnimDua, RightCon.MovingX(isShow ? 0 : RightWay), Ease.OutSine)
            .Then(then);
    }

    private void PortInfoViewAnima(bool isShowAnima, Action? action = null)
    {
        PortInfoView.StopAnimations();
        PortInfoView
            .Animate()
            .Append(UIShowAnimDua, PortInfoView.MovingX(isShowAnima ? 0 : -InfoWay), Ease.OutSine)
            .Then(() => action?.Invoke());
    }

    private void HidePanel()
    {
        if (_phase == Phase.Leaving)
            return;
        Enter(Phase.Leaving);
        Get<TutorialManager>().PortInvest9();
        Get<CutSenceExecutor>().Wipe(ReturnToTheLiner);
    }

    private void ReturnToTheLiner()
    {
        SailingSaveData voyage = Save.SailingSaveData;
        PortType berth = voyage.StartPort == PortType.None ? voyage.EndPort : voyage.StartPort;
        _plotsStand = false;
        buildTimeBtn.Active = false;
        if (berth != _portType)
            Wharf.ReleasePortPrefab();
        if (voyage.IsAtWharf)
        {
            Wharf.SetPortPrefab(berth, false);
            Ship.SetPortCamera(FloorManager.Outside);
        }
        else
        {
            FloorManager.ChangeFloor1(true);
            Ship.PortBuildingTranState(true);
            Wharf.Active = false;
            Wharf.ReleasePortBuilding();
        }
        MainUI.ShowAllMainUI(true);
        MainUI.ShowPortBuildBtnTagTips();
        ShowAnima(false, ClosePanel);
    }

    private void PortBuildBtnClick()
    {
        Ports.IsShowTip = false;
        MainUI.ShowPortBuildBtnTagTips();
        Get<PortInvestUIExecutor>().Show(true, _portType);
    }

    private void SetInvestBtnState()
    {
        if (_phase != Phase.Browsing || _investAnchor == null)
            return;
        InvestConBtn.Active = Investment.IsShowBtn;
        InvestBtn.Active = !Investment.IsShowBtn;
        TagTips.Active = Save.CanPayARoute(_portType);
        if (Investment.IsCardAnima)
        {
            Ports.SetCardAanim(_portType);
            InvestConAnima.Enter(Entrance.Pop);
        }
        RefreshPortBuildTimeBtn();
        PinToScene();
        if (!Save.TutorialData.PortInvest)
            Get<TutorialManager>().PortInvest4(InvestBtn);
    }

    private void SetTimeText(string time)
    {
        InvestConTime.Text = time;
        InvestConTime.Active = !Investment.IsReceive;
        InvestCoin.Active = CollectBadge.Active = Investment.IsReceive;
        InvestCoin.Text = Investment.InvestReward.ToString();
        icon.Shows = Save.RouteOf(_portType)?.ThemeIcon ?? icon.Shows;
    }

    private void GetReward()
    {
        if (!Investment.IsReceive)
        {
            if (Investment.IsBeginCD)
                Get<ToastUIExecutor>()
                    .Show(I18n.GetFormattedText(R.Strings.Port_des_prompt, $"<color=#00A9FF>{InvestConTime.Text}</color>"));
            return;
        }
        BigNum reward = Investment.InvestReward;
        Save.AddCoin(reward, AddPropertyType.port_invest);
        Flights.Fly(InvestConBtn.WorldPlace, moneyBtn.GetGasIconTween(), GoodsType.coin);
        Ports.ReceivePortInvest(_portType);
        Ports.PortInvestNum(_portType, reward);
        SetInvestBtnState();
        Wharf.SetBuildingBtn(true); // the coins may be enough for the next building now
        MainUI.ShowPortBuildBtnTagTips();
        RefreshProCpinText();
    }

    private void RefreshProCpinText() => ProCpinText.Text = Investment.InvestNum.ToString();
}
