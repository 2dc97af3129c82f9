/*
 * Covers an area with rubble and a marker, and clears it on a tap once the level is high enough.
 * OnClearBtnClick records the clearing and sweeps the pieces away in three groups that share one
 * RubbishTween. When the last group is gone, FadeDust fades what is left, and Open refreshes the
 * slots, brings in the decorations, takes the area out of DeckJPSUtility and destroys the view.
 * Init must run first, since it stores the row and the look that the rest relies on.
 */
namespace Marivos;

/// <summary>A part of a deck that lies under rubble. From a certain ship level on one tap clears it, for nothing and for good.</summary>
public sealed class LockAreaView : Node, IListenFloorChange
{
    /// <summary>The id of an area that can never be cleared.</summary>
    public const int Never = -1;

    private const float Stagger = 0.05f;
    private const int Groups = 3;

    private readonly RubbishTween _tween = new(0, 0);
    private BuildingUnlockingInfo _row = null!;
    private DeckLook _look = null!;
    private Action<int>? _onUnlock;
    private bool _clearing;

    public required int areaId { get; init; }
    public required Node content { get; init; }
    public required Node OptionBtn { get; init; }
    public required Marker ClearBtnIcon { get; init; }
    public required WideMarker UnLockIcon { get; init; }
    public required BuildSmogAnim SpineTrans { get; init; }

    /// <summary>The decorations that it hides.</summary>
    public IReadOnlyList<Node> zhuangshi { get; private set; } = [];

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private Node Rubble => _look.Rubble[_row.ShadowID];

    /// <summary>It must stand on its deck by now, whose look has the rubble.</summary>
    public void Init(BuildingUnlockingInfo buildingUnlocking, Action<int>? onUnlock)
    {
        _row = buildingUnlocking;
        _onUnlock = onUnlock;
        _look = Above<MarivosFloor>()!.Look;
        _look.ShowLocked(_row.ShadowID, true);
        zhuangshi = DecorateManager.I.GetDecorateDic().GetValueOrDefault(_row.ShadowID) ?? [];
        UnLockIcon.Amount.Active = areaId != Never;
        UnLockIcon.Amount.Text = $"{_row.Level}";
        ClearBtnIcon.Init(OnClearBtnClick);
        UnLockIcon.Init(OnUnLockBtnClick);
        Save.ListenLevelUp(OnLevelUp);
        MarivosManager.I.ListenDIYModeChanged(OnDiyModeChanged);
        FloorManager.ListenFloorChange(this);
        FloorChange(FloorManager.CurFloorId);
        Refresh();
        OnDiyModeChanged(MarivosManager.I.CurDiyMode);
    }

    public void Refresh()
    {
        // One of the two markers is up: an area with Never keeps the locked one at any level.
        ClearBtnIcon.Active = areaId != Never && Save.GetLv() >= _row.Level;
        UnLockIcon.Active = !ClearBtnIcon.Active;
    }

    public void FloorChange(int cur) => content.Active = cur == _row.Floor;

    /// <summary>
    /// Once the clearing has begun, leaving the DIY mode must not bring the button back.
    /// </summary>
    public void SetOptionState(bool isShow) => OptionBtn.Active = isShow && !_clearing;

    public void Focus(Action? cb = null) => this.FocusOn(OptionBtn, _row.Floor, cb);

    public Box GetClearBtnIcon() => ClearBtnIcon;

    public void OnUnLockBtnClick() =>
        Get<ToastUIExecutor>()
            .Show(
                _row.Floor == FloorManager.LowerHold
                    ? I18n.GetText(R.Strings.Main_des_tips_trade)
                    : I18n.GetFormattedText(R.Strings.Diy_des_Grade, _row.Level)
            );

    public void OnClearBtnClick()
    {
        // A second tap during the sweep would add the groups to the counter again and animate the
        // same pieces twice.
        if (_clearing)
            return;
        if (!Save.TutorialData.ClearArea)
            Get<TutorialManager>().ClearAreaStep4();
        // Recorded at the start, before any piece has moved, and not in Open.
        Save.SetLockRubbishAreaId(areaId);
        Get<TrackManager>().AdjustClearArea(areaId);
        _clearing = true;
        OptionBtn.Active = false;
        SpineTrans.Play();

        // The rubble goes from both ends inwards, and at random in the middle.
        List<Node> pieces = [.. Rubble.Children.Where(piece => piece is not Drawn { Pass: Pass.Floor }).OrderBy(piece => piece.X)];
        // Eight pieces give 2 on the left, 2 on the right and 4 in the middle. With fewer than
        // three, third is 0 and all go to the middle.
        int third = pieces.Count / Groups;
        List<Node> middle = pieces[third..^third];
        Utils.ListRandom(middle);
        Sweep(pieces[..third]);
        // Reversed so that the outermost piece on the right goes first.
        Sweep([.. Enumerable.Reverse(pieces[^third..])]);
        Sweep(middle);
        // With nothing to sweep no tween would call FadeDust, and Open would not run.
        if (pieces.Count == 0)
            FadeDust();
    }

    private void OnLevelUp(int lv) => Refresh();

    private void OnDiyModeChanged(DIYMode mode) => SetOptionState(mode == DIYMode.None);

    private void Sweep(List<Node> group)
    {
        // Adds 1 for a group with pieces and 0 for an empty one, since an empty group has no last
        // piece to report its end. Eight pieces make 3, two pieces make 1.
        _tween.animaCount += Math.Sign(group.Count);
        foreach ((int i, Node piece) in group.Index())
        {
            bool last = i == group.Count - 1;
            _tween.RubbishItemTween(piece, last, last ? FadeDust : null).Delay(i * Stagger);
        }
    }

    private void FadeDust() => RubbishTween.MeshRenderColorTweenZero(Rubble, Open);

    private void Open()
    {
        _look.ShowLocked(_row.ShadowID, false);
        foreach (int slot in Get<AssetsManager>()._buildingShadowInfos.GetValueOrDefault(_row.ShadowID) ?? [])
            MarivosManager.I.GetBuildingOptionView(slot)?.Refresh();
        foreach ((int i, Node decoration) in zhuangshi.Index())
            RubbishTween.ZhuangShiItemTween(decoration, i, null);
        Active = false;
        Get<DeckJPSUtility>().RemoveLockArea(_row);
        _onUnlock?.Invoke(areaId);
        // The listeners go before Destroy, or the managers would still call a view that is gone.
        FloorManager.RemoveListenFloorChange(this);
        MarivosManager.I.RemoveDIYModeChanged(OnDiyModeChanged);
        Save.RemoveLevelUp(OnLevelUp);
        Destroy();
    }
}

/// <summary>How rubble leaves and decorations come. Neither a pause nor the game's speed touches it.</summary>
public sealed class RubbishTween(int endCount, int count)
{
    private const float Step = 0.3f;
    private const float Stagger = 0.05f;

    public int endTweenCount { get; private set; } = endCount;

    /// <summary>So many counted pieces must have gone before anybody is called.</summary>
    public int animaCount { get; set; } = count;

    public Sequence RubbishItemTween(Node item, bool isOutCount, Action? action) =>
        SwellAndVanish(item, Step)
            .Then(() =>
            {
                // Counted before the comparison: with 3 groups the first two ends give 1 and 2 and
                // call nobody, the third calls the action.
                endTweenCount += isOutCount ? 1 : 0;
                if (endTweenCount >= animaCount)
                    action?.Invoke();
            });

    /// <summary>One piece by itself, in half the time.</summary>
    public static void RubbishItemTween(Node item, Action? action) => SwellAndVanish(item, Step / 2).Then(() => action?.Invoke());

    public static void ZhuangShiItemTween(Node item, int index, Action? action)
    {
        // The size at the call is taken as the one to return to, so a piece must not be started
        // again while it still grows.
        var rest = new Vector2(item.ScaleX, item.ScaleY);
        item.ScaleX = rest.X * 0.1f;
        item.ScaleY = rest.Y * 0.1f;
        item.Active = true;
        item.Animate().Delay(index * Stagger).Append(Step, item.Scaling(rest), Ease.OutBack).Then(() => action?.Invoke());
    }

    /// <summary>Shows a piece and the whole that its group belongs to, and goes on a step later.</summary>
    public static void MeshRenderColorTween(Node item, Action? action)
    {
        item.Active = true;
        item.Parent?.Parent?.Active = true;
        item.Animate().Interval(Step).Then(() => action?.Invoke());
    }

    public static void MeshRenderColorTweenZero(Node item, Action? action)
    {
        // The item ends invisible but still active; hiding it is left to the action.
        item.Alpha = 1;
        item.Active = true;
        item.Animate().Append(Step, item.Fading(1, 0)).Then(() => action?.Invoke());
    }

    /// <summary>
    /// Grows by a tenth and then shrinks to nothing, so it lasts two steps: 0.6 seconds at the
    /// usual Step.
    /// </summary>
    private static Sequence SwellAndVanish(Node item, float step) =>
        item.Animate()
            .Append(step, item.Scaling(new Vector2(item.ScaleX, item.ScaleY) * 1.1f), Ease.InQuad)
            .Append(step, item.Scaling(0), Ease.InQuad);
}
