namespace Marivos;

/// <summary>A row of tall cards that fan out from a pile.</summary>
public abstract class PortCardsPanel : ScenePausingPanel
{
    private const float PileLeft = -200;
    private const float PileSpacing = -240;
    private const float Spacing = 36;

    public required Button closeBtn { get; init; }
    public required Button maskBtn { get; init; }
    public required Line _horizontalLayout { get; init; }
    public Curve showCurve { get; init; } = Ease.OutCubic;
    public float showAnimDua { get; init; } = 0.4f;

    public override bool HidesMainScreen => true;

    protected MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(HideAction);
    }

    protected virtual void HideAction() => ClosePanel();

    protected void Deal<T>(List<T> cards, IEnumerable<T> fresh)
        where T : Box
    {
        cards.ForEach(card => card.Destroy());
        cards.Clear();
        cards.AddRange(fresh);
        foreach ((int index, T card) in cards.Index())
        {
            card.SortingOrder = -index; // the first lies on top of the pile
            _horizontalLayout.Add(card);
        }
    }

    protected void ShowAnim(float left, Action completeCb)
    {
        this.StopAnimations();
        Spread(0);
        maskBtn.Alpha = 0;
        isTweenEnd = false;
        Animate()
            .Append(showAnimDua, Spread, showCurve)
            .Join(showAnimDua, maskBtn.Fading(0, CommonPopUpPanel.DimAlpha))
            .Then(() =>
            {
                _horizontalLayout.Arrange();
                isTweenEnd = true;
                completeCb();
            });

        void Spread(float share)
        {
            _horizontalLayout.Padding = _horizontalLayout.Padding with { Left = float.Lerp(PileLeft, left, share) };
            _horizontalLayout.Spacing = float.Lerp(PileSpacing, Spacing, share);
        }
    }
}

/// <summary>Shown without arguments from the main screen, or with true and the port whose screen lies below.</summary>
public sealed class PortInvestUIExecutor() : DialogExecutor(EUILayer.center, typeof(PortInvestPanel))
{
    public void RefreshPortInvestItem(PortType port, string time) => Invoke(PortInvestPanel.RefreshPortInvestItem, port, time);

    public bool IsInAtPort(PortType port) => InvokeReturn(PortInvestPanel.ReturnPortType, false, port) is true;

    public override bool Escape() => InvokeUnlessGuided(PortInvestPanel.ClosePanel);
}

/// <summary>All ports, how far each is built, and what its trade is doing.</summary>
public sealed class PortInvestPanel : PortCardsPanel
{
    public const int RefreshPortInvestItem = 0;
    public const int ReturnPortType = 2;
    public new const int ClosePanel = 1;

    private const int CardOfTheGuide = 2;
    private const int Margin = 51;

    private readonly List<PortInvestItem> _itemList = [];
    private PortType? atPortType;

    public required ScrollRect scrollView { get; init; }
    public required Func<PortInvestItem> portInvestItem { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        atPortType = args is [true, PortType port] ? port : null;
        AudioManager.PlayOnce("Se_PopUp");
        LockCamera();
        Dictionary<PortType, PortInvestComfig> ports = Get<AssetsManager>().PortInvestComfigs;
        Deal(_itemList, ports.Select(_ => portInvestItem()));
        foreach ((PortInvestItem card, KeyValuePair<PortType, PortInvestComfig> pair) in _itemList.Zip(ports))
            card.Init(pair);
        scrollView.horizontal = !GuideRuns;
        ShowAnim(
            MathF.Ceiling(UISystem.GetSafeAreaLeft()) + Margin,
            () =>
            {
                if (!Save.TutorialData.PortInvest)
                    Get<TutorialManager>().PortInvest3(_itemList[CardOfTheGuide].GetItemBtnRect());
            }
        );
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == ClosePanel)
            HideAction();
        else if (msgID == RefreshPortInvestItem && args is [PortType port, string time])
            _itemList.ForEach(card => card.RefreshTime(port, time));
    }

    public override object? InvokeReturn(int msgID, object?[] args) => msgID == ReturnPortType ? args[0] as PortType? == atPortType : null;

    protected override void HideAction()
    {
        if (atPortType == null)
            Get<MainUIExecutor>().ShowAllMainUI(true);
        base.HideAction();
    }
}

public sealed class PortInvestItem : Box
{
    private PortType _port;

    public required Card PortInvestBg { get; init; }
    public required Framed portIIcon { get; init; }
    public required Label TitleText { get; init; }
    public required Bar progress { get; init; }
    public required Plate banner { get; init; }
    public required Icon Icon { get; init; }
    public required Amount bannerText { get; init; }
    public required Button bannerBgBtn { get; init; }
    public required Button ItemBtn { get; init; }

    /// <summary>In the place of the button: when the port opens.</summary>
    public required Amount ItemText { get; init; }
    public required Box TagTips { get; init; }

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();

    public PortType Port => _port;

    public Box GetItemBtnRect() => ItemBtn;

    public void Init(KeyValuePair<PortType, PortInvestComfig> pair)
    {
        _port = pair.Key;
        Name = $"Port{pair.Key}";
        PortData port = Get<AssetsManager>().GetPortData(_port)!;
        bool open = Save.SailingSaveData.UnLockPortDic.ContainsKey(_port);
        int built = open ? Save.PercentBuilt(_port) : 0;
        portIIcon.Shows = $"{_port}";
        portIIcon.Tone = open ? _port.Tone() : Theme.Grey;
        portIIcon.Unknown = !open;
        progress.Part = built / 100f;
        progress.Text = Units.Percent(built);
        ItemBtn.Active = open;
        ItemText.Active = !open;
        TagTips.Active = false;
        bannerBgBtn.Interactable = false;
        ItemBtn.OnClick(ItemBtnClick);
        bannerBgBtn.OnClick(ItemBtnClick);
        if (open)
        {
            TitleText.Key = port.NameKey;
            RefreshTime(_port, Save.InvestmentTimeLeft(_port));
            return;
        }
        TitleText.Text = "???";
        PortInvestBg.Tone = Theme.Faded;
        ItemText.Label.Say(R.Strings.Staff_des_appearance, port.UnlockLevel);
        ShowBanner(Theme.Faded, "lock", R.Strings.Map_des_unlock);
        TitleText.Tint = Theme.InkSoft;
        bannerText.Label.Tint = Theme.InkSoft;
        bannerText.Contour = Colour.Clear;
    }

    public void RefreshTime(PortType port, string time)
    {
        if (port != _port || !ItemBtn.Active)
            return;
        PortInvestDate investment = Save.InvestmentIn(port);
        string picture = Save.RouteOf(port)?.ThemeIcon ?? "invest";
        if (investment.PortInvestState == PortInvestState.BeginCD)
        {
            ShowBanner(Theme.Blue, picture, null);
            bannerText.Text = time;
        }
        else if (investment.PortInvestState == PortInvestState.Receive)
            ShowBanner(Theme.Yellow, picture, R.Strings.Portrait_des_get);
        else
            ShowBanner(Theme.Green, "invest", R.Strings.Port_des_notinvested);
        List<UnLockPortRawardInfo> chests = Save.PortBuildingData.UnLockPortRawardDic.GetValueOrDefault(port) ?? [];
        bannerBgBtn.Interactable = TagTips.Active |=
            investment.PortInvestState == PortInvestState.Receive
            || chests.Exists(chest => chest.RawardState == UnLockPortRawardState.Claimable)
            || Save.CanPayAConstruction(port)
            || investment.PortInvestState == PortInvestState.Invest && Save.CanPayARoute(port);
    }

    private void ShowBanner(Tone tone, string picture, string? textId)
    {
        banner.Tone = tone;
        Icon.Shows = picture;
        bannerText.Contour = tone.Contour;
        bannerText.Icon.Active = textId == null;
        if (textId != null)
            bannerText.Label.Key = textId;
    }

    private void ItemBtnClick()
    {
        PortInvestUIExecutor list = Get<PortInvestUIExecutor>();
        PortBuildingExecutor building = Get<PortBuildingExecutor>();
        if (list.IsInAtPort(_port))
        {
            list.Hide(destroy: true, hard: true);
            return;
        }
        MarivosShipCtrl ship = ShipAndWharfManager.I.ShipCtrl;
        Save.PortBuildingData.UnLockPortLevelDic.TryAdd(_port, [1]);
        Get<CutSenceExecutor>()
            .Wipe(
                atEnd: building.RefreshPortBuildState,
                atCover: () =>
                {
                    ship.wharfCtrl.SetPortPrefab(_port, true);
                    ship.SetPortCamera(_port);
                }
            );
        FloorManager.ChangeOutside(true);
        list.Hide(destroy: true, hard: true);
        building.Show(_port);
    }
}
