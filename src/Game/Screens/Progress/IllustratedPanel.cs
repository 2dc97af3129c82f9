/*
 * Runs the album panel: its entrance and exit, its tabs with their pages, and the red dots. Turn
 * makes or reuses a page and keeps it in _showPageDic, with _curShowPage naming the one in view.
 * Others reach the panel by messages through Invoke, which refresh a page and the dots or close
 * bubbles. The entrance and the exit share _showSeq and _shown, so either can take over from the
 * other midway.
 */
namespace Marivos;

public sealed class IllustratedPanelUIExecutor() : DialogExecutor(EUILayer.center, typeof(IllustratedPanel))
{
    /// <summary>
    /// The order of the arguments, type and then id, is what the panel's Invoke casts them to.
    /// </summary>
    public void UnLockEvent(IllustratedType type, int id) => Invoke(IllustratedPanel.UnLockEvent, type, id);

    public override bool Escape() => InvokeUnlessGuided(IllustratedPanel.InvokeHidePanel);
}

/// <summary>The album: a tab for the guests and one for the sights. A page is made when its tab is first chosen.</summary>
public sealed class IllustratedPanel : ScenePausingPanel
{
    public const int RefreshUI = 0;
    public const int UnLockEvent = 1;
    public const int ReceiveAward = 2;
    public const int ItemTipDisable = 3;
    public const int CloseCurShowPageOtherBtnTip = 4;
    public const int InvokeHidePanel = 5;
    public const float showAnimDua = 0.3f;
    public const float ShowCurDuaTime = 0.2f;

    private const float WidestPanel = 2200;

    /// <summary>
    /// Holds only pages whose tab has been opened. Lookups therefore allow for a missing page,
    /// which has nothing to refresh yet.
    /// </summary>
    private readonly Dictionary<IllustratedType, IllustratedShowPageItem> _showPageDic = [];
    private IllustratedType _curShowPage;
    private Sequence? _showSeq;
    /// <summary>
    /// How far the panel has come in, from 0 to 1, as last set by Slide; the exit starts from it.
    /// </summary>
    private float _shown;

    public required Button closeBtn { get; init; }
    public required Button maskBtn { get; init; }
    public required Button addPersontBtn { get; init; }
    public required Button addPortBtn { get; init; }
    public required Button addEventBtn { get; init; }

    /// <summary>The header: all that lies above the book.</summary>
    public required Box top { get; init; }
    public required Box panel { get; init; }
    public required MoneyBtn moneyBtn { get; init; }
    public required DiamondBtn diamondBtn { get; init; }
    public required Box pageArea { get; init; }
    public required IReadOnlyDictionary<IllustratedType, SideTab> tabs { get; init; }
    public required Func<IllustratedShowPageItem> showPageItemGameObj { get; init; }

    private CollectIllustratedManager Album => field ??= Get<CollectIllustratedManager>();

    public override bool HidesMainScreen => true;

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(() => Hide(null));
        maskBtn.OnClick(LeaveBubblesOrAlbum);
        addPersontBtn.OnClick(Album.RoleCollectionManager.TestAddRole);
        addPortBtn.OnClick(Album.PortCollectionManager.TestAddPort);
        addEventBtn.OnClick(Album.EventCollectionManager.TestAddEvent);
        addPersontBtn.Active = addPortBtn.Active = addEventBtn.Active = Get<GameLoop>().Developer;
        foreach ((IllustratedType type, SideTab tab) in tabs)
            tab.onValueChanged += isOn =>
            {
                // The tab that is switched off reports a change as well; only the one switched on
                // turns the page.
                if (isOn)
                    Turn(type);
            };
    }

    public override void Show(object?[] args)
    {
        // No sequence yet means that this is the first Show. A repeated one neither sets the panel
        // up again nor slides, unless an exit is under way: then the panel comes back in.
        bool opens = _showSeq == null;
        bool leaves = LetsTapsThrough;
        base.Show(args);
        if (opens)
            Open();
        if (opens || leaves)
            SlideIn();
    }

    public override void Invoke(int msgID, object?[] args)
    {
        switch (msgID)
        {
            case UnLockEvent:
                RefreshItemAndBarByIllustratedTypeAndId((IllustratedType)args[0]!, (int)args[1]!);
                RefreshToggleRedPointTips();
                break;
            case ReceiveAward:
                RefreshReceiveAward((IllustratedType)args[0]!);
                RefreshToggleRedPointTips();
                break;
            case ItemTipDisable:
                RefreshToggleRedPointTips();
                break;
            case CloseCurShowPageOtherBtnTip:
                // The one chest passed along is left out of the closing; null closes the bubbles
                // of them all.
                OnCloseAllBubble((ProgressBarGift?)args[0]);
                break;
            case InvokeHidePanel:
                Hide(null);
                break;
        }
    }

    public void OnCloseAllBubble(ProgressBarGift? progressBarGift) =>
        _showPageDic.GetValueOrDefault(_curShowPage)?.CloseOtherBtnTips(progressBarGift);

    public void RefreshItemAndBarByIllustratedTypeAndId(IllustratedType tempType, int tempId) =>
        _showPageDic.GetValueOrDefault(tempType)?.RefreshShowPage(tempId);

    public void RefreshReceiveAward(IllustratedType tempType) => _showPageDic.GetValueOrDefault(tempType)?.RefreshProgressBar();

    public void Hide(Action? cb)
    {
        // The flag also marks a running exit. A second call returns here, and its callback is not
        // invoked.
        if (LetsTapsThrough)
            return;
        LetsTapsThrough = true;
        _showSeq?.Kill();

        // Not the entrance backwards: that would hardly move in its first frames.
        _showSeq = Animate()
            .Append(showAnimDua, Movements.Counting(_shown, 0, Slide), Ease.Linear)
            .Then(() =>
            {
                cb?.Invoke();
                ClosePanel();
            });
    }

    /// <summary>
    /// Repeated at each update so that the book follows a change of the window or of the safe area.
    /// </summary>
    protected override void OnUpdate(float deltaTime) => FitTheWindow();

    protected override void OnHide()
    {
        base.OnHide();
        _showSeq?.Kill();
        // What was collected in the album can change the mark at its entrance, so that is
        // refreshed on leaving, except when the game ends.
        if (!GameEnds)
            Album.RefreshEntranceTip();
    }

    private void Open()
    {
        AudioManager.PlayOnce("Se_PopUp");
        LockCamera();
        moneyBtn.Init();
        diamondBtn.Init();
        FitTheWindow();
        // The page waits 0.15 seconds, half the entrance, so that its own slide is seen once the
        // book is partly in.
        Turn(IllustratedType.Person, delay: showAnimDua / 2);
        Get<MissionManager>().SetOpenIllustratedMark();
    }

    private void SlideIn()
    {
        _showSeq?.Kill();
        // Moves everything out at once, so that the panel is not seen in its final place before
        // the sequence first runs.
        Slide(0);
        isTweenEnd = false;
        _showSeq = Animate().Append(showAnimDua, Slide, Ease.OutCubic).Then(() => isTweenEnd = true);
    }

    private void Slide(float share)
    {
        _shown = share;
        // At 0 the header is 200 off and the book a full panel height away; at 0.5 it is 100 and
        // half a height; at 1 both rest at 0.
        top.Y = 200 * (1 - share);
        panel.Y = Height * (share - 1);
        maskBtn.Alpha = CommonPopUpPanel.DimAlpha * share;
    }

    private void FitTheWindow()
    {
        float inset = UISystem.GetSafeAreaLeft();
        // The book is centred in what the inset leaves. With a width of 2000 and an inset of 100
        // it is 1900 wide and shifted by 50; with 2600 the limit of 2200 applies.
        panel.Width = MathF.Min(Width - inset, WidestPanel);
        panel.X = inset / 2;
    }

    private void Turn(IllustratedType type, float delay = 0)
    {
        // The page is already in view, so its slide must not start again.
        if (_showPageDic.GetValueOrDefault(type) is { Active: true })
            return;
        OnCloseAllBubble(null);
        // The old page has to be hidden before the next line, which overwrites _curShowPage within
        // its condition.
        _showPageDic.GetValueOrDefault(_curShowPage)?.Active = false;
        if (!_showPageDic.TryGetValue(_curShowPage = type, out IllustratedShowPageItem? page))
        {
            // Stored under its type before Init, so the next visit finds this page and keeps its
            // state.
            pageArea.Add(page = _showPageDic[type] = showPageItemGameObj());
            page.Init(type);
            page.scrollView.Init(new ScrollRectHelperPro(this));
        }
        page.Active = true;
        page.SlideIn(delay);
        RefreshToggleRedPointTips();
    }

    /// <summary>A click on the header only closes bubbles, one beside the book also leads out.</summary>
    private void LeaveBubblesOrAlbum()
    {
        // The mask button takes clicks on the header too, so the place of the pointer has to tell
        // them apart. Beside the book, a first click closes an open bubble and the next one
        // leaves.
        bool onHeader = top.Covers(Get<Pointer>().Place);
        if (onHeader || _showPageDic.GetValueOrDefault(_curShowPage) is { progressBar.Tells: true })
            OnCloseAllBubble(null);
        else
            Hide(null);
    }

    private void RefreshToggleRedPointTips()
    {
        List<IllustratedType> chests = Album.GetNotPickGiftTypes();
        // A dot stands for either of two things, a chest not yet picked up or news among the
        // entries, and goes out only when both are gone.
        foreach ((IllustratedType type, SideTab tab) in tabs)
            tab.Dot.Active = chests.Contains(type) || HasNews(type);
    }

    private bool HasNews(IllustratedType type) =>
        type switch
        {
            IllustratedType.Person => Album.GetPersonIsHadRedPoint(),
            IllustratedType.Port => Album.GetPortIsHadRedPoint(),
            _ => Album.GetEventIsHasRedPoint(),
        };
}

/// <summary>Dragging a page closes what its chests say.</summary>
public sealed class ScrollRectHelperPro(IllustratedPanel illustratedPanel) : IEventSystemHelperPro
{
    /// <summary>
    /// Bubbles close as soon as a drag begins; the other events of the interface need no answer
    /// here.
    /// </summary>
    public void OnBeginDrag(Touch touch) => illustratedPanel.OnCloseAllBubble(null);

    public void OnDrag(Touch touch) { }

    public void OnEndDrag(Touch touch) { }

    public void OnPointerClick(Touch touch) { }

    public void OnPointerUp(Touch touch) { }

    public void OnPointerDown(Touch touch) { }
}
