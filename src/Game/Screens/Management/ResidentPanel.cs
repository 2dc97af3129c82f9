namespace Marivos;

/// <summary>Shown with the record of a guest room.</summary>
public sealed class ResidentUIExecutor() : DialogExecutor(EUILayer.center, typeof(ResidentPanel))
{
    public override bool Escape() => InvokeUnlessGuided(ResidentPanel.InvokeHidePanel);
}

/// <summary>Who is to live in a room. A tap only compares; nobody moves before the green button is pressed.</summary>
public sealed class ResidentPanel : SheetPanel
{
    public const int InvokeHidePanel = 0;

    private BuildingSaveData _bData = null!;
    private BuildingConfig _bConfig = null!;
    private List<SolicitingVisitorInfo> _infos = [];
    private SolicitingVisitorInfo? _inUseInfo;
    private SolicitingVisitorInfo? _curSelectInfo;
    private ResidentItem? _firstCard;

    public required Label titleText { get; init; }
    public required Label desText { get; init; }
    public required Label roomDesText { get; init; }
    public required Label emptyTip { get; init; }
    public required ScrollView listView { get; init; }

    public required GuestCard head { get; init; }
    public required Box notSet { get; init; }
    public required Label nameText { get; init; }
    public required Change rent { get; init; }
    public required Change spending { get; init; }
    public required SlabButton confirm { get; init; }

    public bool CanReplace => _curSelectInfo != null && _curSelectInfo.VisitorID != _inUseInfo?.VisitorID;

    private SolicitingManager Soliciting => field ??= Get<SolicitingManager>();
    private AssetsManager Assets => field ??= Get<AssetsManager>();

    private (string Rule, string NoEarningsTipStr) Texts =>
        _bData.Type switch
        {
            BuildingType.PresidentialSuite => (R.Strings.VisitorEvent_400018, R.Strings.VisitorEvent_400021),
            BuildingType.GuestRoomLv2 => (R.Strings.VisitorEvent_400017, R.Strings.VisitorEvent_400020),
            _ => (R.Strings.VisitorEvent_400016, R.Strings.VisitorEvent_400019),
        };

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(Sink);
        confirm.OnClick(OnReplaceBtnClick);
        listView.onItemRender = SetResidentItemInfo;
    }

    public override void Show(object?[] args)
    {
        _bData = (BuildingSaveData)args[0]!;
        _bConfig = Assets.GetBuildingInfo(_bData.Id)!;
        base.Show(args);
        Get<Pointer>().MultiTouch = false;
        roomDesText.Key = Texts.Rule;
        emptyTip.Key = Texts.NoEarningsTipStr;
        titleText.Compose(() => _bConfig.DisplayName);
        desText.Say(
            CheckIn.Scheme.ResidentsLeave ? R.Strings.Passenger_des_tips2 : R.Strings.Passenger_des_tips,
            "<sprite=8>",
            CheckIn.ResidentStayFactor
        );
        listView.movementType = GuideRuns ? MovementType.Clamped : MovementType.Elastic;
        Select(null);
        Get<SceneViewCtrl>().CancelFocusCompleteCb();
        PauseScene();
        Rise(() =>
        {
            if (_firstCard != null)
                Get<TutorialManager>().ResidentVisitor4(_firstCard);
        });
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == InvokeHidePanel)
            Sink();
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (GameEnds)
            return;
        Get<Pointer>().MultiTouch = true;
        Get<DiyUIExecutor>().ResidentPanelOnClose(false);
        Get<ResidentListUIExecutor>().Invoke(ResidentListPanel.InvokeRefreshPanel);
    }

    private void SetResidentItemInfo(int index, Box item)
    {
        var card = (ResidentItem)item;
        card.Name = $"candidate{index}";
        card.Init(_bConfig, _infos[index], Assets, OnSelect);
        if (index == 0)
            _firstCard = card;
    }

    private void OnSelect(SolicitingVisitorInfo info)
    {
        if (!TakesOrders)
            return;
        if (info.Id == RoleType.None)
        {
            Get<ToastUIExecutor>().Say(Texts.NoEarningsTipStr);
            return;
        }
        Select(info.VisitorID);
        Get<TrackManager>().AdjustEvent(AdjustTokens.ResidentSelected);
        Get<TutorialManager>().ResidentVisitor5(confirm);
    }

    private void Select(int? visitorId)
    {
        _infos = Soliciting.GetResidentList(_bData.Type, _bData.Id);
        _inUseInfo = _infos.Find(info => info.InUse);
        _curSelectInfo = _infos.Find(info => info.VisitorID == visitorId);
        _curSelectInfo?.IsSelected = true;
        listView.numItems = _infos.Count;
        listView.Active = _infos.Count > 0;
        emptyTip.Active = _infos.Count == 0;
        confirm.Tone = CanReplace ? Theme.Green : Theme.Grey;
        confirm.Glints = CanReplace;
        RefreshSelectHead(_curSelectInfo ?? _inUseInfo);
    }

    private void RefreshSelectHead(SolicitingVisitorInfo? info)
    {
        head.Active = info != null;
        notSet.Active = info == null;
        VisitorConfig? now = ConfigOf(_inUseInfo);
        VisitorConfig? next = ConfigOf(info);
        nameText.Key = next?.Name ?? R.Strings.Passenger_des_vacant;
        if (info != null)
            head.Show(
                new GuestInfo(ResidentItem.FaceOf(info.Id), info.Level) { Against = Math.Sign(info.Level - (_inUseInfo?.Level ?? 0)) }
            );
        Compare(rent, Rent(now), Rent(next), coins => $"{((int)coins).ToBigNum()}");
        Compare(spending, Extra(now), Extra(next), share => Units.Percent(share));

        VisitorConfig? ConfigOf(SolicitingVisitorInfo? guest) => guest == null ? null : Assets.GetVisitorConfig(guest.Id);
        double Rent(VisitorConfig? guest) =>
            guest == null ? 0 : Math.Round(BuildingManager.I.GetResidentInCome(guest, _bConfig).ToDouble());
        static double Extra(VisitorConfig? guest) => guest == null ? 0 : (guest.AdditionalBenefits - 1) * 100;

        static void Compare(Change row, double now, double next, Func<double, string> words)
        {
            row.Show(now == next ? null : words(now), words(next), next >= now);
            if (now == next)
                row.Next.Tint = Theme.Ink;
        }
    }

    private void OnReplaceBtnClick()
    {
        if (!TakesOrders)
            return;
        if (!CanReplace)
        {
            bool isNobodyFree = _infos is [] or [{ Id: RoleType.None }, ..];
            Get<ToastUIExecutor>().Say(isNobodyFree ? Texts.NoEarningsTipStr : R.Strings.Passenger_des_choose);
            return;
        }
        Soliciting.SetResidentVisitor(_bData, _curSelectInfo!.VisitorID);
        if (BuildingManager.I.GetBuilding(_bData.Id) is { } room)
        {
            room.OptionView.Refresh();
            room.RefreshResident();
        }
        Get<TrackManager>().AdjustEvent(AdjustTokens.ResidentConfirmed);
        Sink();
    }
}

/// <summary>A special passenger who might move in, or the empty card that says why nobody can.</summary>
public sealed class ResidentItem : Box
{
    private SolicitingVisitorInfo _info = null!;
    private Action<SolicitingVisitorInfo>? _action;

    public required GuestCard Card { get; init; }
    public required Button addBtn { get; init; }

    public SolicitingVisitorInfo Info => _info;

    public static string FaceOf(RoleType role) => $"img_pop_head_{(int)role}";

    public void Init(BuildingConfig bConfig, SolicitingVisitorInfo info, AssetsManager assetsManager, Action<SolicitingVisitorInfo> action)
    {
        if (_action == null)
        {
            Card.OnClick(OnTap);
            addBtn.OnClick(OnTap);
        }
        _info = info;
        _action = action;
        addBtn.Active = info.Id == RoleType.None;
        Card.Active = info.Id != RoleType.None;
        if (!Card.Active)
            return;
        VisitorConfig guest = assetsManager.GetVisitorConfig(info.Id)!;
        Card.Chosen = info.IsSelected;
        Card.Show(
            new GuestInfo(FaceOf(info.Id), info.Level)
            {
                Gain = ("coin", $"{BuildingManager.I.GetResidentInCome(guest, bConfig)}"),
                Stay =
                    !info.IsSpecial ? null
                    : info.IsResident || guest.Duration == -1 ? "∞"
                    : Units.Stay(info.Duration),
                Against = info.ComparisonResult - ComparisonResult.Same,
                Busy = info.IsLocked,
                Badge = info.InUse ? "<sprite=8>" : null,
            }
        );
    }

    public void OnTap()
    {
        if (_info.IsLocked)
            Get<ToastUIExecutor>().Say(R.Strings.VisitorEvent_400009);
        else
            _action!(_info);
    }
}
