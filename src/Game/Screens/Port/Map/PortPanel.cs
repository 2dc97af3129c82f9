namespace Marivos;

public sealed class PortExecutor() : DialogExecutor(EUILayer.center, typeof(PortPanel))
{
    public override bool Escape() => InvokeUnlessGuided(PortPanel.HidePanleConst);
}

/// <summary>Choosing the next port, on the map or in a list. No oil is spent here.</summary>
public sealed class PortPanel : PortSheetPanel, IWheeled
{
    public const int UpdateConListItem = 0;
    public const int UpdateConItemImage = 1;
    public const int HidePanleConst = 2;
    public const int PortsOnPage = 3;

    /// <summary>The first two cards are those of the berth and the destination.</summary>
    private const int FirstChoice = 2;
    private const float BannerLift = 62;

    public static readonly IReadOnlyList<PortType> portTypes =
    [
        PortType.Barcelona,
        PortType.Amsterdam,
        PortType.Venice,
        PortType.Egypt,
        PortType.HongKong,
        PortType.Melbourne,
        PortType.Miami,
        PortType.Boston,
    ];

    private readonly List<PortItem> portItems = [];
    private readonly List<int> NewPage = [];
    private int page;
    private int ItemNewIndex;

    public required Box Con { get; init; }
    public required IReadOnlyList<Box> PortPageDic { get; init; }
    public required IReadOnlyList<ConPortItem> conPortItems { get; init; }

    /// <summary>The card of the port that is picked on the map.</summary>
    public required PortItem bottom { get; init; }
    public required SlabButton leftBtn { get; init; }
    public required SlabButton rightBtn { get; init; }
    public required Box leftTagTips { get; init; }
    public required Box rightTagTips { get; init; }
    public required Box ConList { get; init; }
    public required ScrollRect portItemScrollRect { get; init; }
    public required Func<PortItem> portItem { get; init; }
    public required Button ShowPortItemBtn { get; init; }
    public required SlabButton switchBtn { get; init; }
    public required SlabButton shinDoorBtn { get; init; }
    public required Button closeBtn { get; init; }

    /// <summary>The map is shown, not the list.</summary>
    public bool IsSwitch => Con.Active;

    private PortCollectionManager Ports => field ??= Get<PortCollectionManager>();
    private SailingSaveData Voyage => Save.SailingSaveData;
    private IEnumerable<PortType> PortsInView => portTypes.Skip(page * PortsOnPage).Take(PortsOnPage);
    private bool MapOffersPort => PortsInView.Any(port => port != Voyage.StartPort && Ports.IsPortUnLocked(port));
    private Line ContentList => (Line)portItemScrollRect.content;

    /// <summary>How far the list is scrolled when the new port is its second card in view.</summary>
    private float NewPortOffset =>
        MathF.Min(
            (portItems[0].Height + ContentList.Spacing) * (ItemNewIndex - 1),
            MathF.Max(0, ContentList.Height - portItemScrollRect.Height)
        );

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        leftBtn.OnClick(() => TabPage(-1));
        rightBtn.OnClick(() => TabPage(1));
        closeBtn.OnClick(HidePanel);
        switchBtn.OnClick(SwitchBtnOnClick);
        shinDoorBtn.OnClick(GiftManager.I.ShowSkinShopPanel);
        ShowPortItemBtn.OnClick(ShowPortItemBtnClick);
        foreach (ConPortItem marker in conPortItems)
            marker.PortItemBtn.OnClick(() => Pick(marker.PortData));
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        Get<Pointer>().MultiTouch = false;
        LockCamera();
        FillList();
        FillMap();
        shinDoorBtn.Active = GiftManager.I.OffersOilSaving;
        shinDoorBtn.Caption.Label.Say(
            R.Strings.Map_button_cost,
            $"-{Units.Percent(Get<AssetsManager>().ThriftiestLivery.StaminaDeratePer)}"
        );

        // A new port is shown in the list, where it has a button of its own. The guide to this screen counts on that button.
        ItemNewIndex = GuideRuns ? FirstChoice : portItems.FindIndex(FirstChoice, card => IsNew(card.PortData.Id));
        ShowPortItemBtn.Active = ItemNewIndex >= 0;
        ShowMap(!ShowPortItemBtn.Active && MapOffersPort);
        if (ShowPortItemBtn.Active)
            Get<TutorialManager>().SetPortEnd();
        SlideIn(restY: ShowBanner() ? BannerLift : 0, completeCb: () => Get<TutorialManager>().SetPortStep4(ShowPortItemBtn));
    }

    public override void Invoke(int msgID, object?[] args)
    {
        switch (msgID)
        {
            case UpdateConListItem:
                portItems.ForEach(card => card.UpdateItem());
                bottom.UpdateItem();
                break;
            case UpdateConItemImage:
                foreach (ConPortItem marker in conPortItems)
                    marker.UpdateItem();
                break;
            case HidePanleConst:
                HidePanel();
                break;
        }
    }

    /// <summary>It counts as a tap on an arrow, so that one stroke on a touch pad does not rush through all pages.</summary>
    public void Wheel(Vector2 notches)
    {
        int pages = -MathF.Sign(notches.X + notches.Y);
        SlabButton arrow = pages < 0 ? leftBtn : rightBtn;
        if (pages != 0 && arrow is { Shown: true, Interactable: true } && Get<GlobalClickedUtils>().AllowClickedLonger)
            TabPage(pages);
    }

    public void CheckSetEndPort(PortType port)
    {
        if (Leaves || port == Voyage.StartPort || !Ports.IsPortUnLocked(port))
            return;
        if (port is not (PortType.Miami or PortType.Boston) && !Get<GPAssetPackMgr>().IsDownload(AssetDeliveryType.gpport))
            Get<GPDownloadUIExecutor>().Show(AssetDeliveryType.gpport);
        else if (Math.Max(Save.GetOil(), Save.PropertySaveData.MaxOil) < Get<StaminaManager>().CaluSailCost(port))
            Get<OilTankNotEnoughExecutor>().Show();
        else
        {
            Get<SailingManager>().SetEndPort(port);
            Invoke(UpdateConListItem, []);
            Get<AssuresUIExecutor>().Show(OPENPATH.MAINPANEL);
            HidePanel();
        }
    }

    protected override void OnUpdate(float deltaTime)
    {
        if (ShowPortItemBtn.Shown && ContentList.Y > 0 && ContentList.Y >= NewPortOffset - 1)
            NewPortSeen();
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (GameEnds)
            return;
        Track.HideNativeAd();
        Get<Pointer>().MultiTouch = !Get<AssuresUIExecutor>().IsShowing;
        if (ShowPortItemBtn.Active)
            Ports.SetPortListStatus();
    }

    private bool IsNew(PortType port) => Voyage.UnLockPortDic.GetValueOrDefault(port);

    private void FillList()
    {
        portItems.ForEach(card => card.Destroy());
        portItems.Clear();
        foreach (PortData port in Ports.SetPortList().Select(Assets.GetPortData).OfType<PortData>())
        {
            PortItem card = portItem();
            card.Name = $"Card{port.Id}";
            ContentList.Add(card);
            card.Init(this, port);
            portItems.Add(card);
        }
        ContentList.Arrange();
    }

    private void FillMap()
    {
        NewPage.Clear();
        foreach ((int index, PortType port) in portTypes.Index())
        {
            conPortItems[index].Init(Assets.GetPortData(port)!);
            if (port == Voyage.StartPort)
                page = index / PortsOnPage;
            if (IsNew(port))
                NewPage.AddOnce(index / PortsOnPage);
        }
        NewPage.Remove(page);
        Pick(Assets.GetPortData(Voyage.StartPort) ?? conPortItems[0].PortData);
        TabPage(0);
    }

    private void Pick(PortData port)
    {
        bottom.Init(this, port);
        foreach (ConPortItem marker in conPortItems)
            marker.SetItemImage(port.Id);
    }

    private void TabPage(int pg)
    {
        page = Math.Clamp(page + pg, 0, PortPageDic.Count - 1);
        leftBtn.Interactable = page > 0;
        rightBtn.Interactable = page < PortPageDic.Count - 1;
        foreach ((int index, Box map) in PortPageDic.Index())
            map.Active = index == page;
        if (pg != 0)
            Animate().Append(0.3f, PortPageDic[page].MovingX(pg * 160, 0), Ease.OutCubic).Join(0.2f, PortPageDic[page].Fading(0, 1));
        if (NewPage.Remove(page))
            foreach (PortType port in PortsInView)
                Ports.SetProtListStatus(port);
        leftTagTips.Active = NewPage.Exists(other => other < page);
        rightTagTips.Active = NewPage.Exists(other => other > page);
    }

    private void ShowMap(bool show)
    {
        Con.Active = show;
        ConList.Active = !show;
        switchBtn.Caption.Icon.Shows = show ? "sign/list" : "sign/map";
    }

    private void SwitchBtnOnClick()
    {
        ShowMap(!IsSwitch);
        if (IsSwitch)
            Ports.SetPortListStatus();
    }

    private void ShowPortItemBtnClick()
    {
        portItemScrollRect.StopMovement();
        ContentList.Y = NewPortOffset;
        portItemScrollRect.vertical = !GuideRuns;
        Get<TutorialManager>().SetPortStep5(portItems[FirstChoice].SetBtnRect);
        NewPortSeen();
    }

    private void NewPortSeen()
    {
        ShowPortItemBtn.Active = leftTagTips.Active = rightTagTips.Active = false;
        NewPage.Clear();
        Ports.SetPortListStatus();
        Get<TutorialManager>().SetPortEnd();
    }

    private bool ShowBanner()
    {
        if (!Track.HasAd(AdType.NATIVE))
            return false;
        float share = Calvex.Instance.safeArea.Height / Measures.Height;
        int height = (int)(MathF.Min(share, 1) * 154);
        int width = share < 1 ? (int)(height * 7.5324674f) : 1160;
        Track.ShowNativeAd("native_port", Calvex.NativeAdLayoutBanner, width, height, alignBottom: true, marginVertical: 0);
        return true;
    }

    private void HidePanel()
    {
        if (Leaves)
            return;
        Get<TutorialManager>().SetPortStep6();
        SlideAway();
    }
}
