namespace Marivos;

// What it takes from the store: all that is free, and now and then something that it can spare the diamonds for.
public sealed partial class RobotPlayer
{
    /// <summary>Kept for the engineer and the lobby managers.</summary>
    private const int DiamondsKept = 150;

    private const float BetweenPurchases = 900;

    private StoreIAPManager Counter => field ??= _robot.Get<StoreIAPManager>();

    /// <summary>Ask before tapping a product: the store's question is always answered with yes.</summary>
    private bool WantsToBuy(string productId)
    {
        if (Counter.WhyNot(productId) != null)
            return false;
        int price = Counter.PriceOf(productId);
        return price == 0 || IsRested(Counter) && Save.GetDiamond() - price >= DiamondsKept;
    }

    private bool Agree(PurchaseConfirmPanel question)
    {
        bool costs = question.priceText.Shown;
        Diary.Note($"takes {question.titleText.Text} from the store");
        if (!_robot.TryTap(question.confirmBtn))
            return false;
        if (costs)
            _rests[Counter] = Now + BetweenPurchases;
        return Did(Deed.Purchase);
    }

    /// <summary>Back from an absence, it looks at the next assistant.</summary>
    private bool HireAssistant(OfflineRewardPanel away)
    {
        foreach ((OfflineToggleInfo card, OfflineLvUpConfig assistant) in away.toggles.Zip(Assets.OfflineLvUpConfigs.Values))
            if (WantsToBuy(assistant.Id))
                return TapOnce(card.toggle) || TapOnce(away.iapBtn);
        return false;
    }
}
