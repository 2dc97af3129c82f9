namespace Marivos;

// After a voyage: the diamonds that its oil has dropped into the piggy bank.
public sealed partial class GetRewardPanel
{
    private void savingGiftAnima(Node from)
    {
        if (GiftManager.I.SavingGiftDiamond <= 0 || !GiftManager.I.SaveStartSavingGiftData())
            return;
        Flights.Fly(from.WorldPlace, Get<MainUIExecutor>().GetSavingDiamondBtn(), GoodsType.diamond);
    }

    /// <summary>Once in a game it opens by itself.</summary>
    private void IntroducePiggyBank()
    {
        Store store = Get<Store>();
        if (GuideRuns || store.HasKey(GiftManager.IsFirstShowSavingGiftPanel))
            return;
        store[GiftManager.IsFirstShowSavingGiftPanel] = "true";
        if (GiftManager.I.SaveStartSavingGiftData())
            Get<SavingGiftExecutor>().Show();
    }
}
