namespace Marivos;

// All that a product changes in the saved game. Nothing here shows anything.
public sealed partial class StoreIAPManager
{
    /// <summary>Delivers a product that has passed the gate and is paid. A one-time product is never delivered again.</summary>
    public void ProcessPurchase(string productId)
    {
        if (GetProductData(productId) is not { } product || product.IsOneTime && Save.HadGiftID(productId))
            return;
        List<PackItem> goods = GoodsOf(product);
        GetRewardInfo reward = Packs.Grant(goods, SourceOf(product));
        Get<UserManager>().SetShopPayDiamond(goods.Sum(DiamondsIn));
        Record(product);
        Deliver(product);
        ShowDelivery(product, reward);
        Get<Store>().Flush();
    }

    /// <summary>They are aboard at once. Their feast is left out while a guide has the screen.</summary>
    public void ReplenishSpecialVisitor(IReadOnlyList<RoleType> roleTypes)
    {
        if (roleTypes.Count == 0)
            return;
        if (Get<TutorialManager>().CurMode() == TutMode.None && Save.TutorialData.MissionReward)
            Get<NewRolePanelExecutor>().Show(roleTypes);
        else
            VisitorManager.I.ReplenishSpecialVisitor(roleTypes, playFocus: false);
    }

    private void Record(StoreProduct product)
    {
        Save.CountTaken(product.Id);
        if (product.Family is not (ProductFamily.Diamonds or ProductFamily.PiggyBank or ProductFamily.PassCard))
            Save.AddGiftID(product.Id);
        Gifts.AddFirstGiftGoodsId(product.Id);
        Get<RemoteGameSavingManager>().ResetManualUploadDT();
        Track.ProductDelivered(product);
    }

    /// <summary>What it brings beside currencies and decorations, and its mark in the record of its offer.</summary>
    private void Deliver(StoreProduct product)
    {
        switch (product.Family)
        {
            case ProductFamily.Diamonds:
                DeliverDiamonds(product);
                break;
            case ProductFamily.PiggyBank:
                Gifts.SavingPayMaxCount();
                break;
            case ProductFamily.Skin:
                DeliverSkins([PackOf(product)], SourceOf(product));
                break;
            case ProductFamily.SkinBundle:
                DeliverSkins(PacksIn(product), SourceOf(product));
                break;
            case ProductFamily.LimitedTime:
                Gifts.AddSalingStarPayCount(product.Id);
                break;
            case ProductFamily.Progress:
                Gifts.AddProgressGiftId(product.Id, 1);
                break;
            case ProductFamily.EndlessStep:
                Gifts.AddEndPayId(StepOf(product).Id);
                break;
            case ProductFamily.Daily:
                Gifts.AddDailyPayId(product.Id);
                Gifts.ADDExpDemand();
                break;
            case ProductFamily.PassCard:
                Pass.OnUserBuyPassCardSucceed(TierOf(product));
                break;
            case ProductFamily.Assistant:
                Get<SailingManager>().ClearOfflineRevenue(AssistantOf(product).AssistantId);
                OfflineIAPManager.I.SaveOfflineIAP(AssistantOf(product).AssistantId);
                break;
            case ProductFamily.Engineer:
                Save.AddBuildEngineer();
                break;
            case ProductFamily.NoBreaks:
                Gifts.SetInterstitialGiftShowBtn(product.Id);
                break;
        }
    }

    private void DeliverDiamonds(StoreProduct product)
    {
        Gifts.AddShopDoubleDiamondId(product.Id);
        if (Save.ShopAdData.PayCount > 0)
            return;
        Save.ShopPayCount();
        Track.AdjustEvent(AdjustTokens.FirstShopDelivery);
    }

    /// <summary>A livery that comes alone is put on at once.</summary>
    private void DeliverSkins(List<GiftConfig> packs, AddPropertyType source)
    {
        foreach (SkinPack livery in packs.Select(pack => SkinPack.Of(pack.Id)))
        {
            Skins.AddSkin(livery.Skin, livery.Property, source, isMergeGift: packs.Count > 1);
            if (livery.Offer == GiftType.Aurora_Skin)
                Gifts.SetGiftState(livery.Offer);
            else
                Gifts.SetSkinGiftState(livery.Offer);
        }
        IEnumerable<GiftInfo> passengers = packs.SelectMany(pack => pack.Infos).Where(part => part.GoodsType == GoodsType.Visitor);
        ReplenishSpecialVisitor([.. passengers.Select(part => (RoleType)part.GoodsValue)]);
    }

    private static AddPropertyType SourceOf(StoreProduct product) =>
        product.Family switch
        {
            ProductFamily.PiggyBank => AddPropertyType.savingpot,
            ProductFamily.Skin => SkinPack.Of(product.Id).Source,
            ProductFamily.SkinBundle => AddPropertyType.gift_combopack_a,
            ProductFamily.LimitedTime => AddPropertyType.gift_limitedtime,
            ProductFamily.Progress when product.Id == GiftManager.gift_sailing_b => AddPropertyType.gift_sailing,
            ProductFamily.Progress when product.Id == GiftManager.gift_navigation_b => AddPropertyType.gift_navigation,
            ProductFamily.Progress => AddPropertyType.gift_luxurious,
            ProductFamily.EndlessStep => AddPropertyType.gift_endless,
            ProductFamily.Daily => AddPropertyType.gift_daily,
            ProductFamily.Assistant => AddPropertyType.offline_benefits,
            _ => AddPropertyType.Store,
        };
}
