namespace Marivos;

/// <summary>Shown with the goods and what is missing of them, as a BigNum or an int; nothing for port tokens.</summary>
public sealed class AllNotEnoughUIExecutor() : DialogExecutor(EUILayer.center, typeof(AllNotEnoughPanel))
{
    /// <summary>Right after the show: what brings back the opener's own screen when this one closes.</summary>
    public void TweenAction(Action closed) => Invoke(AllNotEnoughPanel.TweenAction, closed);

    public void UpdateAdBtnImage() => Invoke(AllNotEnoughPanel.UpdateAdBtnImage);

    public void UpdateAdBtnCd() => Invoke(AllNotEnoughPanel.UpdateAdBtnCd);

    public override bool Escape() => InvokeUnlessGuided(AllNotEnoughPanel.HidePanelInvoke);
}

/// <summary>Its arguments are not read.</summary>
public sealed class NotEnoughDiamondExecutor() : DialogExecutor(EUILayer.center, typeof(NotEnoughDiamondPanel))
{
    private static readonly EUILayer[] Above = [EUILayer.overlay, EUILayer.top];

    /// <summary>An offer on a higher layer would hide the ways to more diamonds, so it closes.</summary>
    public void ReplaceOffers(int price)
    {
        List<UIExecutor> above = [.. Above.SelectMany(UISystem.GetShowingPanel)];
        foreach (UIExecutor screen in above)
            (screen.GetPanel() as ScenePausingPanel)?.ClosePanel();
        Show(NotEnoughType.Diamond, price);
    }

    public void UpdateAdBtnImage() => Invoke(NotEnoughDiamondPanel.UpdateAdBtnImage);

    public void UpdateAdBtnCd() => Invoke(NotEnoughDiamondPanel.UpdateAdBtnCd);

    public override bool Escape() => CloseUnlessGuided();
}

/// <summary>The ways to get what is missing, side by side under the balances.</summary>
public abstract class ShortagePanel : ScenePausingPanel
{
    private const float CardStep = 412;

    public required Ribbon Title { get; init; }
    public required Button closeBtn { get; init; }
    public required Button tmpBtn { get; init; }
    public required Button goShopBtn { get; init; }
    public required MoneyBtn moneyBtn { get; init; }
    public required DiamondBtn diamondBtn { get; init; }
    public required EmpBtn empBtn { get; init; }
    public required InvestBtnCon InvestBtnCon { get; init; }
    public required FuelOilBtn fuelOilBtn { get; init; }
    public required Box ItemContent { get; init; }

    public override bool HidesMainScreen => true;

    protected abstract GoodsType Missing { get; }

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(HidePanel);
        tmpBtn.OnClick(HidePanel);
        tmpBtn.Enter(Entrance.Fade);
        Title.Enter(Entrance.Unroll);
        goShopBtn.OnClick(GoToShop);
        FadeScreensBelow();
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        AudioManager.PlayOnce("Se_PopUp");
        foreach (CurrencyCounter counter in (CurrencyCounter[])[moneyBtn, diamondBtn, empBtn, InvestBtnCon])
            counter.Init(HidePanel);
        fuelOilBtn.Init(isShopPage: true);
    }

    protected virtual void HidePanel() => ClosePanel();

    protected void TellDecorator(string outcome) => Get<DiyUIExecutor>().SetUnlockBuild(outcome);

    protected virtual void GoToShop()
    {
        HidePanel();
        Get<ShopPanelUIExecutor>().Show(Missing);
        TellDecorator("more");
    }

    /// <summary>Only these cards are shown; they rise one after the other.</summary>
    protected void Rise(IReadOnlyList<Box> cards, float seconds, float apart)
    {
        ItemContent.StopAnimations();
        foreach (Node card in ItemContent.Children)
            card.Active = cards.Contains(card);
        foreach ((int place, Box card) in cards.Index())
            card.Place = new Vector2((place - (cards.Count - 1) / 2f) * CardStep, 0);
        isTweenEnd = false;
        Sequence rise = ItemContent.Animate().Then(() => isTweenEnd = true);
        foreach ((int place, Box card) in cards.Index())
        {
            Action<float> comeUp = card.MovingY(-2 * card.Height, 0);
            comeUp(0);
            rise.Insert(place * apart, seconds, comeUp, Ease.OutBack);
        }
    }
}

public sealed class AllNotEnoughPanel : ShortagePanel, IShowsToday
{
    public const int ShowAnima = 0;
    public const int TweenAction = 3;
    public const int UpdateADCount = 4;
    public const int UpdateEmpCount = 5;
    public const int HidePanelInvoke = 6;
    public const int UpdateAdBtnCd = 7;
    public const int UpdateAdBtnImage = 8;

    private static readonly string[] FirstOffers = ["inapp_cash_0", "inapp_oil_0", "inapp_staff_1"];
    private static readonly string[] SecondOffers = ["inapp_cash_1", "inapp_oil_1"];

    private GoodsType _goodsType;
    private Action? _tweenAction;

    public required IReadOnlyList<AllNotEnoughItem> payItems { get; init; }
    public required AllNotEnoughStartItem _enoughStartItem { get; init; }
    public required Box ShopCard { get; init; }

    protected override GoodsType Missing => _goodsType;

    private bool OffersStartCard =>
        _goodsType switch
        {
            GoodsType.coin => false,
            GoodsType.Oil => RouteIsSet && GiftManager.I.OffersOilSaving,
            _ => WheelIsOpen,
        };

    private bool RouteIsSet =>
        Get<MarivosSaveModel>().SailingSaveData is { IsAtWharf: true, StartPort: not PortType.None, EndPort: not PortType.None };
    private bool WheelIsOpen => Get<MarivosSaveModel>().GetLv() >= Get<AssetsManager>().TurntableUnlockLv;

    public override void Show(object?[] args)
    {
        base.Show(args);
        _goodsType = (GoodsType)args[0]!;
        _tweenAction = null;
        Title.Label.Key = Currency.Of(_goodsType)!.Look.ShortageTitle;
        PrepareStartCard();
        List<Box> cards = OffersStartCard ? [_enoughStartItem] : [];
        BigNum missing = args.ElementAtOrDefault(1) switch
        {
            BigNum many => many,
            int few => new BigNum(few),
            _ => BigNum.Zero,
        };
        List<GoodsConfig> rows = Get<AssetsManager>()._goodsConfig.GetValueOrDefault(_goodsType) ?? [];
        IEnumerable<GoodsConfig> offers = rows.Where(row => FirstOffers.Contains(row.id))
            .Concat(rows.Where(row => SecondOffers.Contains(row.id)));
        foreach ((AllNotEnoughItem card, GoodsConfig offer) in payItems.Zip(offers))
        {
            card.Init(offer, missing, byDiamonds => Granted(card, byDiamonds));
            cards.Add(card);
        }
        cards.Add(ShopCard);
        Rise(cards, 0.35f, 0.05f);
    }

    public override void Invoke(int msgID, object?[] args)
    {
        switch (msgID)
        {
            case ShowAnima:
                this.FlyToCounter((Node)args[0]!, (GoodsType)args[1]!);
                break;
            case TweenAction:
                _tweenAction = args[0] as Action;
                break;
            case UpdateEmpCount:
                empBtn.EmpConAnimation();
                break;
            case HidePanelInvoke:
                HidePanel();
                break;
            case UpdateADCount or UpdateAdBtnCd or UpdateAdBtnImage:
                foreach (AllNotEnoughItem card in payItems)
                    card.ShowAllowance();
                break;
        }
    }

    public void BeginDay() => Invoke(UpdateADCount, []);

    /// <summary>It goes as soon as nothing is missing, whichever way that came.</summary>
    protected override void OnUpdate(float deltaTime)
    {
        bool settled = false;
        for (int i = 0; i < payItems.Count; i++)
        {
            payItems[i].FollowBalance();
            settled |= payItems[i].IsSettled;
        }
        if (settled && isTweenEnd)
            HidePanel();
    }

    protected override void HidePanel()
    {
        Get<TrackManager>().NotEnough(_goodsType, "close");
        TellDecorator("close");
        ClosePanel();
        _tweenAction?.Invoke();
    }

    protected override void GoToShop()
    {
        base.GoToShop();
        Get<TrackManager>().NotEnough(_goodsType, "more");
    }

    private void Granted(AllNotEnoughItem card, bool byDiamonds)
    {
        if (_goodsType == GoodsType.coin)
            TellDecorator(byDiamonds ? "diamond" : "ad");
        if (Destroyed)
        {
            Get<CoinAnimUIExecutor>().ShowBalances();
            return;
        }
        this.FlyToCounter(card.currencyImage, _goodsType);
        if (byDiamonds)
            HidePanel();
    }

    private void PrepareStartCard()
    {
        Action go = _goodsType switch
        {
            GoodsType.coin => SetSail,
            GoodsType.Oil => GiftManager.I.ShowSkinShopPanel,
            _ => () => Get<RewardWheelPanelUIExecutor>().Show(),
        };
        _enoughStartItem.Init(_goodsType, HidePanel, go);
    }

    private void SetSail()
    {
        TellDecorator("start");
        Get<DiyUIExecutor>().SetSailHideDiyPanel();
        Get<EmployeeInfoExecutor>().Hide(destroy: true, hard: true);
        Get<TrackManager>().NotEnough(_goodsType, "start");
        Get<AssuresUIExecutor>().Show(OPENPATH.ALLNOTENOUGHPANEL);
    }
}

/// <summary>Where diamonds come from: whichever offers have some waiting just now, or else a sponsor break.</summary>
public sealed class NotEnoughDiamondPanel : ShortagePanel, IShowsToday
{
    public const int UpdateAdBtnImage = 0;
    public const int UpdateAdBtnCd = 1;

    public required AllNotEnoughItem AdItem { get; init; }
    public required ShortageCard PigGift { get; init; }
    public required ShortageCard PassGift { get; init; }
    public required ShortageCard ProgressGift { get; init; }

    protected override GoodsType Missing => GoodsType.diamond;

    public bool PiggyBankIsReady => Gifts.IsShowSavingBtn() && Store.WhyNot(Gifts.PiggyBank.Id) == null;

    /// <summary>Only a row that is there for the taking: who lacks diamonds is not sent to a card that costs some.</summary>
    public bool PassHoldsDiamonds => Pass.IsOffered && Pass.PassCardSaveData.Keys.Where(Pass.Owns).Any(HasDiamondsWaiting);

    /// <summary>Its price is diamonds as well, so it helps only if it holds more than that, and can be paid.</summary>
    public bool ChestBringsDiamonds =>
        Store.WhyNot(GiftManager.gift_sailing_b) == null
        && Store.CanAfford(GiftManager.gift_sailing_b)
        && Store.GetProductData(GiftManager.gift_sailing_b) is { } chest
        && chest.Goods.Sum(item => item.Diamonds) > chest.Price;

    private static GiftManager Gifts => GiftManager.I;
    private static PassCardManager Pass => PassCardManager.I;
    private static StoreIAPManager Store => StoreIAPManager.I;

    // The ship goes on standing still as under the offer that led here: a voyage that ran out in the player's absence would end
    // at once, and an arrival clears all screens.
    public override void Show(object?[] args)
    {
        base.Show(args);
        PauseScene();
        GoodsConfig pack = Get<AssetsManager>()._goodsConfig[GoodsType.diamond].First(row => row.CostType == CostType.Ad);
        AdItem.Init(pack, BigNum.Zero, _ => ShowGain());
        PigGift.Words.Compose(() => $"{I18n.GetText(R.Strings.Gift_title_piggybank)}\n+{Gifts.giftSaveData.SavingGiftDiamond}");
        PassGift.LeadTo(HidePanel, () => Get<PassCardPanelUIExecutor>().Show());
        PigGift.LeadTo(HidePanel, () => Get<SavingGiftExecutor>().Show());
        ProgressGift.LeadTo(HidePanel, () => Get<ProgressGiftExecutor>().Show(GiftManager.gift_sailing_b));
        (Box Card, bool Helps)[] offers = [(PigGift, PiggyBankIsReady), (PassGift, PassHoldsDiamonds), (ProgressGift, ChestBringsDiamonds)];
        Rise([.. offers.Where(offer => offer.Helps).Select(offer => offer.Card).DefaultIfEmpty(AdItem)], 0.45f, 0.1f);
    }

    public override void Invoke(int msgID, object?[] args) => AdItem.ShowAllowance();

    public void BeginDay() => AdItem.ShowAllowance();

    private static bool HasDiamondsWaiting(PassCardType tier) =>
        Pass.PassCardSaveData[tier]
            .Exists(row =>
                row is { isCanGet: true, isGeted: false } && Pass.GetItemConf(tier, row.Lv)?.GoodsType == (int)GoodsType.diamond
            );

    /// <summary>A break may end after the screen has gone.</summary>
    private void ShowGain()
    {
        if (Destroyed)
            Get<CoinAnimUIExecutor>().ShowBalances();
        else
            this.FlyToCounter(AdItem.currencyImage, GoodsType.diamond);
    }
}

/// <summary>A card that leads to another screen.</summary>
public class ShortageCard : Box
{
    public required Icon Picture { get; init; }
    public required Label Words { get; init; }
    public required SlabButton Go { get; init; }

    /// <summary>The shortage goes first: it has faded the screens of its layer, and holds the camera.</summary>
    public void LeadTo(Action hidePanel, Action open)
    {
        Go.RemoveAllListeners();
        Go.OnClick(() =>
        {
            hidePanel();
            open();
        });
    }
}

/// <summary>The way that needs no shop: a voyage for coins, a thrifty hull for oil, the lucky wheel for the rest.</summary>
public sealed class AllNotEnoughStartItem : ShortageCard
{
    public Button setSailBtn => Go;

    public void Init(GoodsType goodsType, Action hidePanel, Action go)
    {
        LeadTo(hidePanel, go);
        if (goodsType == GoodsType.coin)
            Show("liner", R.Strings.Main_button_setsail, () => I18n.GetText(R.Strings.Advertisement_des_earn));
        else if (goodsType == GoodsType.Oil)
            Show("aurora", R.Strings.Task_button_go, DescribeSaving);
        else
            Show("wheel", R.Strings.Turntable_des_turntable, () => I18n.GetText(R.Strings.Staff_des_roulette));
    }

    private string DescribeSaving() =>
        $"{I18n.GetText(R.Strings.Hull_des_tips1)}\n{Get<AssetsManager>().ThriftiestLivery.DescribeSaving()}";

    private void Show(string picture, string captionId, Func<string?> words)
    {
        Picture.Shows = picture;
        Go.Caption.Compose(null, () => I18n.GetText(captionId));
        Words.Compose(words);
    }
}
