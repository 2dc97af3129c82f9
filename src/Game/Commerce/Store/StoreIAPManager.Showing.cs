namespace Marivos;

// What the screens do once a product is delivered. None of it grants anything, so an arrival may cut it short.
public sealed partial class StoreIAPManager
{
    private void ShowDelivery(StoreProduct product, GetRewardInfo reward)
    {
        AudioManager.PlayOnce("Se_Purchase");
        switch (product.Family)
        {
            case ProductFamily.PiggyBank:
                Get<MainUIExecutor>().RefreshSavingDiamond();
                Get<SavingGiftExecutor>().Close();
                ShowReward(reward);
                break;
            case ProductFamily.LimitedTime:
                Get<SailingStarGiftExecutor>().Close();
                ShowReward(reward);
                break;
            case ProductFamily.Diamonds or ProductFamily.Progress when Get<ShopPanelUIExecutor>().IsShowing:
                ShowInShop(reward);
                break;
            case ProductFamily.Progress:
                Get<ProgressGiftExecutor>().Close();
                ShowReward(reward);
                break;
            case ProductFamily.Daily:
                Get<DailyGiftExecutor>().ShowGain(reward, currencyIcon);
                break;
            case ProductFamily.NoBreaks:
                Get<InterstitialGiftUIExecutor>().Close();
                break;
            case ProductFamily.EndlessStep:
                reward.Type = GetRewardPanelType.EndlessGift;
                ShowReward(reward);
                break;
            case ProductFamily.Assistant when reward.RewardInfos.Count > 0 && Get<TutorialManager>().CurMode() == TutMode.None:
                ShowReward(reward);
                break;
            case ProductFamily.Engineer:
                Get<BuyEngineerUIExecutor>().Invoke(BuyEngineerPanel.HidePanel);
                break;
            case ProductFamily.Skin:
                Skins.ShopOf(SkinPack.Of(product.Id).Skin)?.Invoke(SeasonShopPanel.HideShipShopPanel);
                Get<MarivosSkinUIExecutor>().Invoke(MarivosSkinPanel.InvokeHidePanel);
                Get<CoinAnimUIExecutor>().ShowBalances();
                break;
            case ProductFamily.SkinBundle:
                Get<MarivosSkinUIExecutor>().Show();
                Get<CoinAnimUIExecutor>().ShowBalances();
                break;
            case ProductFamily.PassCard:
                Get<PassCardBuyPanelUIExecutor>().Invoke(PassCardBuyPanel.HidePanel);
                Get<PassCardPanelUIExecutor>().OnUserBuyVipSucceed(TierOf(product));
                Get<CoinAnimUIExecutor>().ShowBalances();
                break;
            default:
                Get<CoinAnimUIExecutor>().ShowBalances();
                break;
        }
    }

    private void ShowInShop(GetRewardInfo reward)
    {
        var shop = Get<ShopPanelUIExecutor>();
        foreach (RewardInfo goods in reward.RewardInfos)
            shop.ShowAnima(currencyIcon is { Destroyed: false } start ? start : shop.GetPanel()!, goods.Type);
        shop.UpdateCurrencyGiftItem();
        shop.UpdateDiamondItem();
    }

    private void ShowReward(GetRewardInfo reward) => Get<GetRewardUIExecutor>().Show(reward);
}
