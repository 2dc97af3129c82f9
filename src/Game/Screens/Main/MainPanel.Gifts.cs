namespace Marivos;

// The offers: the gift bar, and beside it the piggy bank and the bundle of hulls.
public sealed partial class MainPanel
{
    public required GiftCon GiftCon { get; init; }
    public required SavingGiftBtn savingGiftBtn { get; init; }
    public required SailingStarBtn sailingStarBtn { get; init; }
    public required FirstGiftBtn firstGiftBtn { get; init; }
    public required EndlessBtn EndlessBtn { get; init; }
    public required DailyBtn DailyBtn { get; init; }
    public required PassGiftBtn PassGiftBtn { get; init; }
    public required InterstitialGiftBtnGiftBtn interstitialGift { get; init; }

    public Box diamondImageIcon => savingGiftBtn.savingGiftBtn.Icon;

    private GiftManager Gifts => field ??= Get<GiftManager>();

    /// <summary>At the start of the game.</summary>
    public void RefreshGiftCon()
    {
        Gifts.BeginSailingPack();
        PassCardManager.I.ShowEntrance();
        if (Get<TutorialManager>().CurMode() == TutMode.None && OfferThatGreets() is { } offer)
            AutoPopLayerManger.I.Insert2PopList(offer);
        if (Gifts.BeginDailyOffer())
            AutoPopLayerManger.I.Insert2PopList(new PanelPopData(Get<DailyGiftExecutor>(), []));
        RefreshGiftButtons();
        RefreshShopTip(Save.GetLv());
    }

    public void RefreshGiftButtons()
    {
        savingGiftBtn.RefreshUI();
        foreach (GiftEntrance entrance in GiftCon.Entrances)
            entrance.Refresh();
        GiftCon.RefreshGiftList();
        RefreshBundleTime();
    }

    private void BindGiftButtons()
    {
        GiftCon.Init();
        PassGiftBtn.Init(Get<PassCardPanelUIExecutor>());
        skinBtn.OnClick(() => Get<MarivosSkinUIExecutor>().Show());
        skinMergeBtn.OnClick(() => Get<SkinMergeGiftExecutor>().Show());
        RefreshSkinBtn(Save.GetLv());
        DailyBtn.Init(Get<DailyGiftExecutor>());
        sailingStarBtn.Init(Get<SailingStarGiftExecutor>());
        firstGiftBtn.Init(Get<FirstGiftExecutor>());
        EndlessBtn.Init(Get<EndlessGiftExecutor>());
        interstitialGift.Init(Get<InterstitialGiftUIExecutor>());
        savingGiftBtn.Init(Get<SavingGiftExecutor>());
    }

    /// <summary>The limited offer while it runs, or else the newest chest. Where liveries are on offer they greet instead.</summary>
    private PanelPopData? OfferThatGreets()
    {
        foreach (GiftType running in Gifts.showGiftTypes.Where(Gifts.IsUnlockGift))
            return running == GiftType.Gift_Limitedtime ? new PanelPopData(Get<SailingStarGiftExecutor>(), []) : null;
        return Gifts.NewestChest is { } chest && Gifts.HasChestsLeft(chest) ? new PanelPopData(Get<ProgressGiftExecutor>(), [chest]) : null;
    }

    private void RefreshEntrance(GiftEntrance entrance)
    {
        entrance.Refresh();
        GiftCon.RefreshGiftList();
    }

    /// <summary>A thank-you waits in the shop, where nobody would look for something free.</summary>
    private void RefreshShopTip(int _) =>
        storeBtn.Dot.Active = Assets._goodsConfig[GoodsType.diamond].Exists(pack => StoreIAPManager.I.WhyNot(pack.id) == null);

    /// <summary>For developers, whether or not the bundle runs. Under another screen the letter may be meant for a field.</summary>
    private void HearBundleKey()
    {
        if (!modifierBtn.Active || Get<Pointer>().Typed is not ("c" or "C"))
            return;
        if (!Get<Stage>().Canvas.All<ScenePausingPanel>().Exists(screen => screen.Shown))
            Get<SkinMergeGiftExecutor>().Show();
    }

    private void RefreshSkinBtn(int level) =>
        skinBtn.Active = level >= MarivosSkinManager.FromLevel || Save.MarivosSkinSaveData.HadBuySkin();

    private void RefreshBundleTime()
    {
        skinMergeBtn.Active = Gifts.IsSkinMergeRunning;
        Countdown.Write(skinMergeBtnText, Gifts.ShinMergeGiftData.ActivityTime);
    }
}
