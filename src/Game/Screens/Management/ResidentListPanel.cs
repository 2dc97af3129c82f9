namespace Marivos;

public sealed class ResidentListUIExecutor() : DialogExecutor(EUILayer.center, typeof(ResidentListPanel))
{
    public override bool Escape() => CloseUnlessGuided();
}

/// <summary>Every guest room with its resident, those that could earn more first. The ship goes on meanwhile.</summary>
public sealed class ResidentListPanel : ScenePausingPanel
{
    public const int InvokeHidePanel = 0;
    public const int InvokeRefreshPanel = 1;
    public const float CardWidth = 356;
    public const float Gap = 24;

    private const float LeastMargin = 50;

    private List<ResidentRoomInfo> _infos = [];

    /// <summary>From a stack beyond the edge, 0, to the row, 1.</summary>
    private float _spread;

    public required Button maskBtn { get; init; }
    public required Button closeBtn { get; init; }
    public required ScrollView listView { get; init; }
    public float showAnimDua { get; init; } = 0.4f;
    public Curve showCurve { get; init; } = Ease.OutCubic;

    public override bool HidesMainScreen => true;

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(ClosePanel);
        listView.onItemRender = SetResidentListItemInfo;
    }

    public override void Show(object?[] args)
    {
        _spread = 0;
        maskBtn.Alpha = 0;
        base.Show(args);
        Get<Pointer>().MultiTouch = false;
        Get<SceneViewCtrl>().CancelFocusCompleteCb();
        LockCamera();
        isTweenEnd = false;
        Animate()
            .Append(showAnimDua, Spread, showCurve)
            .Join(showAnimDua, maskBtn.Fading(0, CommonPopUpPanel.DimAlpha))
            .Then(() => isTweenEnd = true);
    }

    public override void UpdateText() => Refresh();

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == InvokeHidePanel)
            ClosePanel();
        else if (msgID == InvokeRefreshPanel)
            Refresh();
    }

    protected override void OnHide()
    {
        base.OnHide();
        if (!GameEnds)
            Get<Pointer>().MultiTouch = true;
    }

    private void Refresh()
    {
        _infos = Get<SolicitingManager>().GetResidentRoomList();
        float inset = MathF.Ceiling(UISystem.GetSafeAreaLeft());
        listView.margin = new Padding(LeastMargin + inset, 20, LeastMargin, 20);
        listView.numItems = _infos.Count;
    }

    private void SetResidentListItemInfo(int index, Box item)
    {
        var card = (ResidentListItem)item;
        card.Init(_infos[index], room => Get<ResidentUIExecutor>().Show(room));
        card.Name = $"room{_infos[index].BuildingData.Id}";
        card.Way = (index + 1) * listView.GetCellSize(0) + listView.margin.Left - LeastMargin;
        card.Spread(_spread);
    }

    private void Spread(float share)
    {
        _spread = share;
        foreach (ResidentListItem card in listView.All<ResidentListItem>())
            card.Spread(share);
    }
}

public sealed class ResidentListItem : Box
{
    public required Box Body { get; init; }
    public required Label titleText { get; init; }
    public required Plate Backdrop { get; init; }
    public required Icon roleImg { get; init; }
    public required Stars stars { get; init; }
    public required Badge betterBadge { get; init; }
    public required Box rentCon { get; init; }
    public required Amount rentText { get; init; }
    public required Label emptyText { get; init; }
    public required SlabButton btn { get; init; }

    /// <summary>How far it comes when the list opens.</summary>
    public float Way { get; set; }

    public void Init(ResidentRoomInfo info, Action<BuildingSaveData> action)
    {
        bool taken = info.HadResident;
        titleText.Text = info.BuildingName;
        stars.Lit = info.Level;
        stars.Active = taken;
        betterBadge.Active = info.IsBetter;
        roleImg.Shows = taken ? info.RoleTexture : "img_illustrate_400001";
        Backdrop.Tone = taken ? Theme.Rarity(info.Level) : Theme.Grey;
        roleImg.Unknown = !taken;
        rentCon.Active = taken;
        emptyText.Active = !taken;
        // The mark behind the slash keeps the rent before its seconds where one reads from the right.
        rentText.Compose("coin", () => $"{info.InCome}<color=#614220>/\u200F</color><color=#E47D00>{PeriodOf(info)}</color>");
        btn.Caption.Show(
            taken ? "sign/swap" : "sign/invite",
            I18n.GetText(taken ? R.Strings.VisitorEvent_400011 : R.Strings.VisitorEvent_400012)!
        );
        btn.Tone = taken ? Theme.Green : Theme.Yellow;
        btn.RemoveAllListeners();
        btn.OnClick(() => action(info.BuildingData));
    }

    public void Spread(float share) => Body.X = -Way * (1 - share);

    /// <summary>The number is as dark as the slash before it; its unit stands out.</summary>
    private static string PeriodOf(ResidentRoomInfo info) => Units.Seconds($"<color=#614220>{info.InComeTime}</color>");
}
