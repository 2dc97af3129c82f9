/*
 * Runs the shop as one scrolling shelf, with tabs that follow it. The executor turns calls from
 * elsewhere into numbered messages, which the panel answers in Invoke. The first Show binds the
 * controls and builds the rows; a later one slides the panel in again if it was leaving, or else
 * only jumps to the goods. One category number serves as index for the tabs, BtnGoodsTypes and the
 * children of Content, so all three must keep the same order. Jumps and scrolling by hand share
 * _jumpedTo, _scrolledTo and _category, by which the scroll handler tells one from the other.
 */
namespace Marivos;

/// <summary>Shown with the <see cref="GoodsType"/> to begin at, or with nothing for the packs.</summary>
public sealed class ShopPanelUIExecutor() : DialogExecutor(EUILayer.center, typeof(ShopPanel))
{
    public override bool Escape() => InvokeUnlessGuided(ShopPanel.InvokeHidePanel);

    /// <summary>Goods that have been granted fly to their counters, and the shelf shows what is left.</summary>
    public void ShowGain(GetRewardInfo reward, Node? from)
    {
        // A node that is missing or destroyed cannot be a starting point, so the goods then fly
        // from the panel itself.
        Node start = from is { Destroyed: false } ? from : GetPanel()!;
        // One flight for each kind: a reward with two lines of coins and one of oil makes two
        // flights.
        foreach (GoodsType goods in reward.RewardInfos.Select(line => line.Type).Distinct())
            ShowAnima(start, goods);
        UpdateCurrencyGiftItem();
        UpdateDiamondItem();
    }

    /// <summary>What was bought flies from there to its counter.</summary>
    public void ShowAnima(Node from, GoodsType goods) => Invoke(ShopPanel.ShowAnima, from, goods);

    public void UpdateAdBtnCd() => Invoke(ShopPanel.UpdateAdBtnCd);

    public void UpdateAdBtnImage() => Invoke(ShopPanel.UpdateAdBtnImage);

    public void UpdateCurrencyGiftItem() => Invoke(ShopPanel.UpdateCurrencyGiftItem);

    public void UpdateDiamondItem() => Invoke(ShopPanel.UpdateDiamondItem);
}

/// <summary>One long shelf: the packs, then a row for each kind of goods. The tabs beside it jump to a row and follow the scrolling.</summary>
public sealed class ShopPanel : ScenePausingPanel, IShowsToday
{
    public const int ShowAnima = 1;
    public const int EmployeeConAnima = 4;
    public const int UpdateADCount = 7;
    public const int UpdateCurrencyGiftItem = 9;
    public const int UpdateDiamondItem = 10;
    public const int UpdateAdBtnCd = 11;
    public const int UpdateAdBtnImage = 12;
    public const int InvokeHidePanel = 13;

    public const int GetStaminaIcon = 5;
    public const int GetDiamondIcon = 6;

    public const float showAnimDua = 0.3f;

    /// <summary>A row for each, below the packs.</summary>
    public static readonly IReadOnlyList<Currency> Currencies = [.. Currency.All.Where(currency => currency.Shelf != null)];

    /// <summary>
    /// Category 0 is the packs, and category n is the row of Currencies[n - 1].
    /// </summary>
    private static readonly List<GoodsType> BtnGoodsTypes = [GoodsType.Gift, .. Currencies.Select(currency => currency.Goods)];

    private readonly List<CurrencyItem> _currencyParents = [];
    /// <summary>
    /// Null until the panel has first been shown, which is how Show knows that the shelf is still
    /// to be built. Leave plays it backwards.
    /// </summary>
    private Sequence? _showSeq;
    private Sequence? _jump;
    private int _category;
    /// <summary>
    /// Where the last jump leads, or float.MinValue once the shelf has been scrolled away from
    /// there by hand.
    /// </summary>
    private float _jumpedTo;
    /// <summary>
    /// The offset at the last jump or counted scroll; the next scroll is compared with it to find
    /// its direction.
    /// </summary>
    private float _scrolledTo;

    public required Box bg { get; init; }
    public required Box top { get; init; }
    public required Box panel { get; init; }
    public required Button closeBtn { get; init; }
    public required IReadOnlyList<SideTab> goodsBtn { get; init; }
    public required ScrollRectPro scrollRect { get; init; }
    public required CurrencyGiftItem giftComponent { get; init; }

    /// <summary>Makes a row for so many products.</summary>
    public required Func<int, CurrencyItem> currencyItem { get; init; }

    public required MoneyBtn moneyBtn { get; init; }
    public required DiamondBtn diamondBtn { get; init; }
    public required EmpBtn empBtn { get; init; }
    public required InvestBtnCon InvestBtnCon { get; init; }
    public required FuelOilBtn fuelOilBtn { get; init; }

    public override bool HidesMainScreen => true;

    private Line Content => (Line)scrollRect.content;
    /// <summary>
    /// A jump to the place where the shelf already stands still runs for its 0.3 seconds but moves
    /// nothing, so it does not hold up a tap.
    /// </summary>
    private bool Turns => _jump is { Running: true } && Content.Y != _jumpedTo;
    /// <summary>
    /// The furthest that the shelf can scroll; 0 if it fits into the window.
    /// </summary>
    private float Way => MathF.Max(0, Content.Height - scrollRect.Height);

    /// <summary>
    /// Goods without a row give -1 in the search, which becomes 0 and leads to the packs.
    /// </summary>
    public static int CategoryOf(GoodsType goods) => Math.Max(0, BtnGoodsTypes.IndexOf(goods));

    public override void Show(object?[] args)
    {
        // Both are read before base.Show, so that they tell how this call found the panel: never
        // opened, on its way out, or standing open.
        bool opens = _showSeq == null;
        bool leaves = LetsTapsThrough;
        base.Show(args);
        int category = args is [GoodsType goods, ..] ? CategoryOf(goods) : 0;
        if (opens)
            Open();
        if (opens || leaves)
            SlideIn(category);
        else
            OnGoodsBtnsClick(category);
    }

    public override void Invoke(int msgID, object?[] args)
    {
        switch (msgID)
        {
            case ShowAnima:
                this.FlyToCounter((Node)args[0]!, (GoodsType)args[1]!);
                break;
            case EmployeeConAnima:
                empBtn.EmpConAnimation();
                break;
            case UpdateCurrencyGiftItem:
                giftComponent.Init();
                break;
            // All four messages redraw every row, since a card works out its whole look from the
            // present state. BeginDay uses the first to show the new day's counts.
            case UpdateADCount or UpdateDiamondItem or UpdateAdBtnCd or UpdateAdBtnImage:
                foreach (CurrencyItem row in _currencyParents)
                    row.RefreshItem();
                break;
            case InvokeHidePanel:
                Leave();
                break;
        }
    }

    public override object? InvokeReturn(int msgID, object?[] args) =>
        msgID switch
        {
            GetStaminaIcon => this.CounterIcon(GoodsType.Oil),
            GetDiamondIcon => this.CounterIcon(GoodsType.diamond),
            _ => null,
        };

    public void BeginDay() => Invoke(UpdateADCount, []);

    private void Open()
    {
        LockCamera();
        FadeScreensBelow();
        foreach (CurrencyCounter counter in top.All<CurrencyCounter>())
            counter.Init(isClick: false);
        fuelOilBtn.Init(isShopPage: true);
        BindControls();
        FillShelf();
    }

    /// <summary>The shelf comes in at its top, and then turns to the goods that were asked for.</summary>
    private void SlideIn(int category)
    {
        // Older movements end first, or they would go on writing the positions that are set below.
        _showSeq?.Kill();
        _jump?.Kill();
        Light(category);
        // The three are set alike so that the scroll handler takes the top for the end of a jump
        // and leaves the asked-for tab lit.
        _jumpedTo = _scrolledTo = Content.Y = 0;
        bg.Alpha = 0;
        top.Y = top.Height;
        panel.Y = -Height;
        isTweenEnd = false;
        _showSeq = Animate()
            .Append(showAnimDua, bg.Fading(0, CommonPopUpPanel.DimAlpha), Ease.Linear)
            .Join(showAnimDua, top.MovingY(top.Y, 0), Ease.OutQuad)
            .Join(showAnimDua, panel.MovingY(panel.Y, 0), Ease.OutQuad)
            .Then(() =>
            {
                isTweenEnd = true;
                OnGoodsBtnsClick(category);
            });
    }

    private void BindControls()
    {
        closeBtn.OnClick(Leave);
        scrollRect.onValueChanged = OnScrllRectValueChange;
        foreach ((int category, SideTab tab) in goodsBtn.Index())
            tab.Clicked += () => Choose(category);
    }

    private void FillShelf()
    {
        giftComponent.Init();
        foreach (Currency currency in Currencies)
        {
            List<GoodsConfig> products = Get<AssetsManager>()._goodsConfig[currency.Goods];
            CurrencyItem row = currencyItem(products.Count);
            Content.Add(row);
            row.Init(currency, products);
            _currencyParents.Add(row);
        }
        // Once, after the last row is in. HeightAbove later adds up the heights of these children
        // to find where a row begins.
        Content.Arrange();
    }

    private void Leave()
    {
        // The flag marks a panel on its way out: a second call changes nothing, and a Show that
        // comes meanwhile slides the panel in anew.
        if (LetsTapsThrough)
            return;
        LetsTapsThrough = true;
        _showSeq!.PlayBackwards(ClosePanel);
    }

    /// <summary>Not while the shelf comes in, nor while it turns to another.</summary>
    private void Choose(int category)
    {
        if (isTweenEnd && !Turns)
        {
            OnGoodsBtnsClick(category);
            return;
        }
        // The tap is refused, so the light is put back on the current category and the tapped tab
        // only shakes.
        Light(_category);
        goodsBtn[category].Body.Shake();
    }

    /// <summary>The tab that is lit hears no tap.</summary>
    private void Light(int category)
    {
        _category = category;
        goodsBtn[category].SetIsOnWithoutNotify(true);
        foreach (SideTab tab in goodsBtn)
            tab.Interactable = !tab.isOn;
    }

    private void OnGoodsBtnsClick(int category)
    {
        Light(category);
        scrollRect.StopMovement();
        // The goal is noted before the movement starts, because the scroll handler compares the
        // shelf with it.
        _jumpedTo = _scrolledTo = TopOf(category);
        _jump?.Kill();
        _jump = Animate().Append(showAnimDua, Content.MovingY(_jumpedTo), Ease.OutCubic);
    }

    /// <summary>The last rows never reach the top, so the line that counts sinks through the window as the shelf nears its end.</summary>
    private void OnScrllRectValueChange(Vector2 position)
    {
        // Scrolling that comes from a jump, or that is still within 1 unit of its goal, must not
        // change the tab that the jump has lit.
        if (_jump is { Running: true } || MathF.Abs(Content.Y - _jumpedTo) < 1)
            return;
        // No offset is within 1 of this, so later scrolling counts even if it passes the old goal
        // again, until the next jump.
        _jumpedTo = float.MinValue;
        // With a window of 600, an offset of 300 and position.Y at 0.75, the line lies at 300 +
        // 0.25 * 600 = 450. If the rows begin at 0, 400 and 900, the search below goes from the
        // last to category 1. Category 0 has no test, so it also takes a line above the shelf.
        float line = Content.Y + (1 - position.Y) * scrollRect.Height;
        int category = goodsBtn.Count - 1;
        while (category > 0 && line < HeightAbove(category))
            category--;
        // After a jump the line may lie rows further down: nobody who scrolls up is led there.
        bool goesBack = Content.Y > _scrolledTo ? category < _category : category > _category;
        // Noted even if the tab stays as it is, or the next call would judge the direction from an
        // old offset.
        _scrolledTo = Content.Y;
        if (!goesBack)
            Light(category);
    }

    /// <summary>
    /// A row near the end cannot reach the top: if it begins at 900 and the shelf scrolls no
    /// further than 700, the jump ends at 700.
    /// </summary>
    private float TopOf(int category) => MathF.Min(HeightAbove(category), Way);

    /// <summary>
    /// Each row above counts with the gap after it: 300 and 200 with a spacing of 20 give 540 for
    /// category 2.
    /// </summary>
    private float HeightAbove(int category)
    {
        float height = 0;
        for (int row = 0; row < category; row++)
            height += ((Box)Content.Children[row]).Height + Content.Spacing;
        return height;
    }
}
