/*
 * Shows the pass card: a head card for each tier, a scrolling track of gifts and a bar for the
 * level reached. The executor sends messages, and the panel's Invoke sorts them by number and
 * unpacks their arguments, so both sides must agree on order and type. Init wires the track's
 * renderer before Show sets the number of steps, which it needs to fill them. A purchase comes
 * back as OnUserBuyVipSucceed and redraws the tier's head card and the track.
 */
namespace Marivos;

public sealed class PassCardPanelUIExecutor() : DialogExecutor(EUILayer.center, typeof(PassCardPanel))
{
    public override bool Escape() => InvokeUnlessGuided(PassCardPanel.InvokeHidePanel);

    /// <summary>What was claimed flies from there to its counter.</summary>
    public void ShowAnima(Node from, GoodsType goods) => Invoke(PassCardPanel.ShowAnima, from, (int)goods);

    public void OnUserBuyVipSucceed(PassCardType tier) => Invoke(PassCardPanel.OnUserBuyVipSucceed, tier);
}

/// <summary>Three rows of gifts along the ship's levels. Only the steps in view exist: they are filled anew as the track scrolls.</summary>
public sealed class PassCardPanel : ScenePausingPanel
{
    public const int ShowAnima = 1;
    public const int EmployeeConAnima = 4;
    public const int OnUserBuyVipSucceed = 5;
    public const int InvokeHidePanel = 6;

    public required Button closeBtn { get; init; }
    public required EmpBtn empBtn { get; init; }
    public required FuelOilBtn fuelOilBtn { get; init; }
    public required MoneyBtn moneyBtn { get; init; }
    public required DiamondBtn diamondBtn { get; init; }
    public required IReadOnlyDictionary<PassCardType, MiddleDescItem> middleDescItems { get; init; }
    public required ScrollView rightScrollView { get; init; }
    public required ProgressBar ProgressBar { get; init; }

    public override bool HidesMainScreen => true;

    /// <summary>
    /// The normal row sets the steps for all rows. The other tiers are looked up by the level found
    /// here, so a level missing from the normal row has no place on the track.
    /// </summary>
    private static IReadOnlyList<PassCardGiftItemInfo> Steps => PassCardManager.I.PassCardGiftBagConfig[(int)PassCardType.Normal].Infos;

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        closeBtn.OnClick(ClosePanel);
        // The place in the list is turned into a level, and the step finds its gifts from that
        // alone, so a step reused for another place needs nothing else.
        rightScrollView.onItemRender = (place, step) => ((PassCardStep)step).Show(Steps[place].Level);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        AudioManager.PlayOnce("Se_PopUp");
        foreach (CurrencyCounter counter in (CurrencyCounter[])[moneyBtn, diamondBtn, empBtn])
            counter.Init();
        fuelOilBtn.Init(isShopPage: true);
        foreach ((PassCardType tier, MiddleDescItem card) in middleDescItems)
            card.Init(tier);
        rightScrollView.numItems = Steps.Count;
        ProgressBar.SetPercent(Steps, Get<MarivosSaveModel>().GetLv());
    }

    public override void Invoke(int msgID, object?[] args)
    {
        switch (msgID)
        {
            case ShowAnima:
                // ShowAnima in the executor passes the goods as an int, hence the cast in two
                // stages.
                this.FlyToCounter((Node)args[0]!, (GoodsType)(int)args[1]!);
                break;
            case EmployeeConAnima:
                empBtn.EmpConAnimation();
                break;
            case OnUserBuyVipSucceed:
                var tier = (PassCardType)args[0]!;
                middleDescItems[tier].Init(tier);
                // The gifts in view read ownership when they are drawn, so the list is drawn again
                // to show the new tier's gifts as open.
                rightScrollView.RefreshList();
                break;
            case InvokeHidePanel:
                ClosePanel();
                break;
        }
    }
}

/// <summary>The card at the head of a row: its price, until it is the player's.</summary>
public sealed class MiddleDescItem : Box
{
    public required SlabButton cardBtn { get; init; }
    public required Amount costMoney { get; init; }
    public required Label ownText { get; init; }

    public void Init(PassCardType tempPassCardType)
    {
        PassCardManager pass = PassCardManager.I;
        bool owned = pass.Owns(tempPassCardType);
        ownText.Active = owned;
        costMoney.Active = !owned;
        costMoney.Text = StoreIAPManager.I.PriceOf(pass.registPassCardInfoDic[tempPassCardType].InappId).ToString();
        cardBtn.Glints = !owned;
        cardBtn.CatchesTaps = !owned;
        // Init runs at every Show and again after a purchase; without this the handlers would pile
        // up and one tap would ask to buy several times.
        cardBtn.RemoveAllListeners();
        cardBtn.OnClick(() => pass.OnUserBuyPassCard(tempPassCardType));
    }
}
