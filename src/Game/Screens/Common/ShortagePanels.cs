namespace Marivos;

public enum NotEnoughType
{
    Coin,
    Stamina,
    Diamond,
}

/// <summary>
/// Shown with the goods and what is missing of them: a BigNum of coins, an int of oil or certificates, nothing for port tokens.
/// </summary>
public sealed class AllNotEnoughUIExecutor() : DialogExecutor(EUILayer.center, typeof(AllNotEnoughPanel))
{
    /// <summary>Right after the show: what brings back the opener's own screen when this one closes.</summary>
    public void TweenAction(Action closed) => Invoke(AllNotEnoughPanel.TweenAction, closed);

    public void UpdateADCount() => Invoke(AllNotEnoughPanel.UpdateADCount);

    public override bool Escape() => InvokeUnlessGuided(AllNotEnoughPanel.HidePanelInvoke);
}

/// <summary>Its arguments are not read.</summary>
public sealed class NotEnoughDiamondExecutor() : DialogExecutor(EUILayer.center, typeof(NotEnoughDiamondPanel))
{
    public override bool Escape() => CloseUnlessGuided();
}

/// <summary>The ways to get what is missing, side by side under the balances.</summary>
public abstract class ShortagePanel : ScenePausingPanel
{
    private const float CardStep = 412;
    private const float FadeSeconds = 0.15f;

    private UIPanel[] _below = [];

    public required Ribbon Title { get; init; }
    public required Button closeBtn { get; init; }
    public required Button tmpBtn { get; init; }
    public required MoneyBtn moneyBtn { get; init; }
    public required DiamondBtn diamondBtn { get; init; }
    public required EmpBtn empBtn { get; init; }
    public required InvestBtnCon InvestBtnCon { get; init; }
    public required FuelOilBtn fuelOilBtn { get; init; }
    public required Box ItemContent { get; init; }

    public override bool HidesMainScreen => true;

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(HidePanel);
        tmpBtn.OnClick(HidePanel);
        tmpBtn.Enter(Entrance.Fade);
        Title.Enter(Entrance.Unroll);

        // The cards stand on no sheet: the words of the dialog that asked for the money would run between them.
        _below = [.. Parent!.Children.OfType<UIPanel>().Where(panel => panel != this && panel is { Shown: true, Alpha: > 0 })];
        foreach (UIPanel panel in _below)
            Animate().Append(FadeSeconds, panel.Fading(0));
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        AudioManager.PlayOnce("Se_PopUp");
        foreach (CurrencyCounter counter in (CurrencyCounter[])[moneyBtn, diamondBtn, empBtn, InvestBtnCon])
            counter.Init();
        fuelOilBtn.Init(isShopPage: true);
    }

    protected override void OnHide()
    {
        base.OnHide();
        this.StopAnimations();
        foreach (UIPanel panel in _below)
            panel.Alpha = 1;
    }

    protected virtual void HidePanel() => ClosePanel();

    /// <summary>Only these cards are shown; they rise one after the other.</summary>
    protected void Rise(IReadOnlyList<Box> cards, float seconds, float apart)
    {
        ItemContent.StopAnimations();
        foreach (Node card in ItemContent.Children)
            card.Active = cards.Contains(card);
        Sequence rise = ItemContent.Animate().Then(() => isTweenEnd = true);
        foreach ((int place, Box card) in cards.Index())
        {
            card.Place = new Vector2((place - (cards.Count - 1) / 2f) * CardStep, -2 * card.Height);
            rise.Insert(place * apart, seconds, card.MovingY(card.Y, 0), Ease.OutBack);
        }
    }
}

public sealed class AllNotEnoughPanel : ShortagePanel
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

    private bool WheelIsOpen => Get<MarivosSaveModel>().GetLv() >= Get<AssetsManager>().TurntableUnlockLv;

    public override void Show(object?[] args)
    {
        base.Show(args);
        _goodsType = (GoodsType)args[0]!;
        _tweenAction = null;
        Title.Label.Key = _goodsType switch
        {
            GoodsType.coin => R.Strings.Advertisement_title_Insufficient,
            GoodsType.Oil => R.Strings.Tip_text_fuel,
            _ => R.Strings.Staff_des_insufficient,
        };
        List<Box> cards = [];
        if (_goodsType == GoodsType.Invest || _goodsType == GoodsType.EmployeeCertificate && WheelIsOpen)
        {
            _enoughStartItem.Init(HidePanel);
            cards.Add(_enoughStartItem);
        }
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
        Rise(cards, 0.35f, 0.05f);
    }

    public override void Invoke(int msgID, object?[] args)
    {
        switch (msgID)
        {
            case ShowAnima:
                ShowAnimation((Node)args[0]!, (GoodsType)args[1]!);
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

    protected override void HidePanel()
    {
        Get<TrackManager>().NotEnough(_goodsType, "close");
        TellDecorator("close");
        ClosePanel();
        _tweenAction?.Invoke();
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
        ShowAnimation(card.currencyImage, _goodsType);
        if (byDiamonds)
            HidePanel();
    }

    private void ShowAnimation(Node from, GoodsType goodsType) =>
        Get<CoinAnimUIExecutor>()
            .Fly(
                from.WorldPlace,
                goodsType switch
                {
                    GoodsType.coin => moneyBtn.GetGasIconTween(),
                    GoodsType.Oil => fuelOilBtn.GetGasIconTween(),
                    GoodsType.EmployeeCertificate => empBtn.GetGasIconTween(),
                    _ => null,
                },
                goodsType
            );

    private void TellDecorator(string outcome) => Get<DiyUIExecutor>().SetUnlockBuild(outcome);
}

/// <summary>Where diamonds come from. As long as no pack is on offer, that is a sponsor break.</summary>
public sealed class NotEnoughDiamondPanel : ShortagePanel
{
    public const int UpdateAdBtnImage = 0;
    public const int UpdateAdBtnCd = 1;

    public required AllNotEnoughItem AdItem { get; init; }

    public override void Show(object?[] args)
    {
        base.Show(args);
        LockCamera();
        GoodsConfig pack = Get<AssetsManager>()._goodsConfig[GoodsType.diamond].First(row => row.CostType == CostType.Ad);
        AdItem.Init(
            pack,
            BigNum.Zero,
            _ => Get<CoinAnimUIExecutor>().Fly(AdItem.currencyImage.WorldPlace, diamondBtn.GetGasIconTween(), GoodsType.diamond)
        );
        Rise([AdItem], 0.45f, 0.1f);
    }

    public override void Invoke(int msgID, object?[] args) => AdItem.ShowAllowance();
}

/// <summary>The card that leads to the lucky wheel.</summary>
public sealed class AllNotEnoughStartItem : Box
{
    public required Button setSailBtn { get; init; }

    public void Init(Action hidePanel)
    {
        setSailBtn.RemoveAllListeners();
        setSailBtn.OnClick(() =>
        {
            Get<RewardWheelPanelUIExecutor>().Show();
            hidePanel();
        });
    }
}
