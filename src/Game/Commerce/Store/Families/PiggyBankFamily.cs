namespace Marivos;

/// <summary>The diamonds that the voyages have saved up.</summary>
public sealed class PiggyBankFamily : ProductFamily
{
    public override bool IsListed => false;
    public override string Milestone => AdjustTokens.PiggyBank;

    private int Saved => Gifts.giftSaveData.SavingGiftDiamond;

    public override bool Has(string id) => Assets.piggyBankConfig.Exists(row => row.Id == id);

    public override Refusal? WhyNoMore(string id) => Gifts.IsPiggyBankSpent ? Refusal.QuotaUsedUp : null;

    public override Refusal? WhyNotYet(string id) => Saved < Gifts.PiggyBank.GoodsValue1 ? Refusal.PotUnderMark : null;

    public override List<PackItem> GoodsOf(string id) => [new PackItem(GoodsType.diamond, Saved)];

    public override AddPropertyType SourceOf(string id) => AddPropertyType.savingpot;

    public override void Deliver(string id) => Gifts.SavingPayMaxCount();

    public override void ShowDelivery(string id, GetRewardInfo reward)
    {
        Get<MainUIExecutor>().RefreshSavingDiamond();
        Get<SavingGiftExecutor>().Close();
        ShowReward(reward);
    }

    public override ProductLook LookOf(string id) => new(R.Strings.Gift_title_piggybank, "piggy") { IsTheGoods = true };

    /// <summary>What waiting would bring.</summary>
    public override void SayThanks(Label terms)
    {
        if (Gifts.RoomInPiggyBank is > 0 and var room)
            terms.Say(R.Strings.Purchase_des_piggybank, room);
        else
            terms.Say(R.Strings.Purchase_des_piggybankfull);
    }
}
