namespace Marivos;

// What it takes from the store: all that is free, and now and then something that it can spare the diamonds for.
public sealed partial class RobotPlayer
{
    /// <summary>About a day.</summary>
    private const float BetweenPurchases = 3000;

    private StoreIAPManager Counter => field ??= _robot.Get<StoreIAPManager>();

    /// <summary>Ask before tapping a product: the store's question is always answered with yes.</summary>
    private bool WantsToBuy(string productId)
    {
        if (Counter.WhyNot(productId) != null)
            return false;
        int price = Counter.PriceOf(productId);
        if (price == 0 || IsWish(productId))
            return Counter.CanAfford(productId);
        return Diary.Since(Deed.Purchase) >= BetweenPurchases && CanSpare(PayType.Diamond, price);
    }

    private bool Agree(PurchaseConfirmPanel question)
    {
        bool isRareTreat = question.priceText.Shown && Counter.GetProductData(question.ProductId) != null;
        Diary.Note($"takes {question.titleText.Text} from the store");
        if (!_robot.TryTap(question.confirmBtn))
            return false;
        if (isRareTreat)
            Diary.Remember(Deed.Purchase);
        return Did(Deed.Purchase);
    }

    /// <summary>Each assistant keeps a sum of their own.</summary>
    private bool CollectEarnings(OfflineRewardPanel away)
    {
        foreach ((OfflineToggleInfo card, OfflineRoleType assistant) in away.toggles.Zip(Assets.OfflineLvUpConfigs.Keys))
        {
            OfflineRevenueInfo earnings = _robot.Get<SailingManager>().QueryOfflineRevenue(assistant);
            if (earnings.Coin <= 0)
                continue;
            if (!_robot.TryTap(card.toggle.Chosen ? away.receiveBtn : card.toggle))
                return false;
            return earnings.Coin > 0 || Did(card == away.toggles[0] ? Deed.TimeAway : Deed.Assistant);
        }
        return false;
    }

    /// <summary>Back from an absence, it looks at the next assistant.</summary>
    private bool HireAssistant(OfflineRewardPanel away)
    {
        foreach ((OfflineToggleInfo card, OfflineLvUpConfig assistant) in away.toggles.Zip(Assets.OfflineLvUpConfigs.Values))
            if (WantsToBuy(assistant.Id))
                return card.toggle.Chosen ? TapOnce(away.iapBtn) : _robot.TryTap(card.toggle);
        return false;
    }
}
