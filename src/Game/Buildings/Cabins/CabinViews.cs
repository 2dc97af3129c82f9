/*
 * Shows a cabin's rent and its resident. The income node holds two markers, progress and collect,
 * of which one is active at rest, and a swap moves between them. The cabin pushes cash, progress
 * and completeness in, and clicks go back out through the callbacks given to Init. The resident
 * node works the other way: it asks SolicitingManager for its state by building id at each
 * Refresh, and both of its buttons end in the same executor call.
 */
namespace Marivos;

/// <summary>Over a cabin with a resident: the rent grows, and then waits to be collected.</summary>
public sealed class GuestRoomIncomeView : Node
{
    /// <summary>
    /// The latest swap, kept so that the next change can kill it before it touches the same two
    /// markers.
    /// </summary>
    private Sequence? _switchSeq;

    public required WideMarker progressBtn { get; init; }
    public required WideMarker collectCoinBtn { get; init; }
    public required Node TutPoint { get; init; }

    public NumMeshRenderer cashText => field ??= new(collectCoinBtn.Amount);

    public void Init(Action onCollectClick, Action onProgressClick)
    {
        collectCoinBtn.Init(onCollectClick);
        progressBtn.Init(onProgressClick);
        progressBtn.WantsPause = true; // it opens the cabin
    }

    public void SetCash(BigNum cash) => cashText.Text = $"{cash}";

    public void SetProgress(float progress) => progressBtn.Bar.Part = progress;

    /// <summary>
    /// Rest comes first, so the right marker shows even when the role has no config and the rest is
    /// skipped.
    /// </summary>
    public void Refresh(bool isComplete, RoleType roleType)
    {
        Rest(isComplete);
        var assets = Get<AssetsManager>();
        if (assets.GetRoleCollectionConfig(roleType) is not { } role)
            return;
        // The hidden marker is dressed too, because a later swap brings it in without another
        // Refresh.
        foreach (WideMarker bubble in (WideMarker[])[progressBtn, collectCoinBtn])
        {
            bubble.Icon.Picture = assets.GetVisitorPopHeadSprite(roleType);
            bubble.Icon.Above<Framed>()!.Tone = Theme.Rarity(role.Level);
            bubble.Stars.Lit = role.Level;
        }
    }

    /// <summary>
    /// The anim flag counts only when hiding, since showing is always a swap. The bar is emptied
    /// after that swap, so the next cycle's marker starts from zero.
    /// </summary>
    public void ShowCollectCon(bool show, bool anim)
    {
        _switchSeq?.Kill();
        if (show)
            _switchSeq = this.Swap(progressBtn, collectCoinBtn).Then(() => SetProgress(0));
        else if (anim)
            _switchSeq = this.Swap(collectCoinBtn, progressBtn);
        else
            Rest(false);
    }

    public void PlayCollectCoinAnim() => collectCoinBtn.FlyCoins();

    private void Rest(bool complete)
    {
        _switchSeq?.Kill();
        // A killed swap may stop part-way, so the scale is set as well as the active flag.
        progressBtn.Scale = 1;
        progressBtn.Active = !complete;
        collectCoinBtn.Scale = 1;
        collectCoinBtn.Active = complete;
    }
}

/// <summary>While a cabin is managed: who lives there, and whether somebody better is aboard.</summary>
public sealed class ResidentView : Node
{
    private int _bId;

    public required Marker addBtn { get; init; }
    public required Marker replaceBtn { get; init; }
    public required Node betterIcon { get; init; }

    public void Init(int bId)
    {
        _bId = bId;
        addBtn.Init(OnAddBtnClick);
        replaceBtn.Init(OnReplaceBtnClick);
        Refresh();
    }

    public void Refresh()
    {
        var soliciting = Get<SolicitingManager>();
        (bool has, int vId, VisitorInfo? resident) = soliciting.IsRoomHadSetResidentVisitor(_bId);
        addBtn.Active = !has;
        replaceBtn.Active = has;
        // Without a resident only the add button shows; the icon and stars under the inactive
        // replace button keep their old values.
        if (!has || resident == null)
            return;
        var assets = Get<AssetsManager>();
        int level = assets.GetRoleLevel(resident.RoleType);
        betterIcon.Active = soliciting.HadBetterResidentVisitor(_bId, vId, level);
        replaceBtn.Body.Icon.Picture = assets.GetFacilitySprite(assets.GetVisitorConfig(resident.RoleType)?.HeadIcon);
        replaceBtn.Body.Tone = Theme.Rarity(level);
        replaceBtn.Stars.Lit = level;
    }

    public void OnAddBtnClick()
    {
        Get<DiyUIExecutor>().ResidentVisitor();
    }

    public void OnReplaceBtnClick() => OnAddBtnClick();
}
