namespace Marivos;

/// <summary>Shown with any argument, it moves the chain on from the link that was taken.</summary>
public sealed class EndlessGiftExecutor() : GiftExecutor(typeof(EndlessGiftPanel))
{
    /// <summary>A link is taken: the screen stays until its reward has been seen.</summary>
    public void RefreshAnimaState() => Invoke(EndlessGiftPanel.RefreshAnimaState);

    /// <summary>The reward has been seen. Meanwhile the offer may have ended, or a guide or an arrival may have taken the screen.</summary>
    public void GoOnAfterReward()
    {
        if (!IsShowing)
            return;
        if (GiftManager.I.IsStartEndlessGift() && !GuideRuns)
            Show(true);
        else
            Hide(destroy: true, hard: true);
    }
}

/// <summary>A chain of packs of which only the first is open. When that is taken, the others move up.</summary>
public sealed class EndlessGiftPanel : GiftPanel
{
    public const int RefreshAnimaState = 2;

    private const float ShrinkSeconds = 0.2f;
    private const float MoveSeconds = 0.4f;
    private const float CardDelay = 0.25f;

    private Vector2[] _itemPosList = [];
    private Sequence? _chain;
    private bool _isPlayAnima;

    public required Label timeText { get; init; }
    public required Box animaMask { get; init; }
    public required Box EndlessGiftCon { get; init; }

    /// <summary>The links behind the cards and the light behind the first; at the end a word takes their place.</summary>
    public required Box Links { get; init; }
    public required Box AllTaken { get; init; }

    /// <summary>The open one first.</summary>
    public List<EndlessGiftItem> Cards => [.. EndlessGiftCon.Children.OfType<EndlessGiftItem>()];

    public override bool HidesMainScreen => true;

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        _itemPosList = [.. Cards.Select(card => card.Place)];
    }

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == RefreshAnimaState)
            _isPlayAnima = false;
        else
            base.Invoke(msgID, args);
    }

    protected override void ShowOffer(object?[] args)
    {
        _isPlayAnima = true;
        if (_chain is { Running: true })
            return;
        if (args is not [] && Executor.IsShowing && Gifts.ItemList is [var first, ..] && Gifts.IsEndPayId(first.Id))
            ItemAnima();
        else
            InitItem();
    }

    protected override void ShowTime() => Countdown.Write(timeText, Gifts.EndlessGiftData.time);

    protected override void CloseBtnClick()
    {
        if (_isPlayAnima)
            ClosePanel();
    }

    protected override void OnHide()
    {
        _chain?.Kill();
        base.OnHide();
    }

    private void InitItem()
    {
        List<EndlessGiftConfig> steps = Gifts.ItemList;
        steps.Clear();
        steps.AddRange(Assets.gift_endless.Where(step => !Gifts.IsEndPayId(step.Id)).Take(_itemPosList.Length));
        foreach ((int place, EndlessGiftItem card) in Cards.Index())
        {
            card.Active = place < steps.Count;
            if (card.Active)
                card.Init(steps[place]);
        }
        Links.Active = steps.Count > 0;
        Links.Width = Links.Active ? _itemPosList[steps.Count - 1].X - _itemPosList[0].X : 0;
        AllTaken.Active = !Links.Active;
    }

    private void ItemAnima()
    {
        List<EndlessGiftItem> cards = Cards;
        EndlessGiftItem taken = cards[0];
        animaMask.Active = true;
        _chain = taken.AnimaState(Animate()).Append(ShrinkSeconds, taken.Scaling(1, 1.05f)).Append(ShrinkSeconds, taken.Scaling(1.05f, 0));
        float start = _chain.Seconds;
        for (int place = 1; place < cards.Count; place++)
        {
            Action<float> moveUp = cards[place].Moving(_itemPosList[place], _itemPosList[place - 1]);
            _chain.Insert(start + (place - 1) * CardDelay, MoveSeconds, moveUp, Ease.InOutCubic);
        }
        _chain
            .Call(start + MoveSeconds, () => OpenNext(taken))
            .Insert(start + (cards.Count - 1) * CardDelay, ShrinkSeconds, taken.Scaling(0, 1), Ease.OutBack)
            .Then(() => animaMask.Active = false);
    }

    /// <summary>The card that was taken comes back at the far end, as the next link that there is.</summary>
    private void OpenNext(EndlessGiftItem taken)
    {
        taken.SiblingIndex = _itemPosList.Length - 1;
        taken.Place = _itemPosList[^1];
        InitItem();
        if (Gifts.ItemList is not [])
            Cards[0].LockAnima();
    }
}
