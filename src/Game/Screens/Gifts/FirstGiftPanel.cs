namespace Marivos;

public sealed class FirstGiftExecutor() : GiftExecutor(typeof(FirstGiftPanel));

/// <summary>The welcome gift, with a guest of honour. Until the store has delivered anything, it leads there.</summary>
public sealed class FirstGiftPanel : GiftPanel
{
    private const float RevealSeconds = 0.25f;

    public required SlabButton payBtn { get; init; }
    public required GoodsRow awardItems { get; init; }
    public required Icon Guest { get; init; }
    public required Stars starLevel { get; init; }
    public required Label Words { get; init; }
    public required Box TagTips { get; init; }

    private GiftConfig Pack => Assets.gift_first[GiftManager.gift_recharge_a];
    private List<RoleType> Passengers =>
        [.. Pack.Infos.Where(part => part.GoodsType == GoodsType.Visitor).Select(part => (RoleType)part.GoodsValue)];

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        payBtn.OnClick(PayBtnClick);
    }

    protected override void ShowOffer(object?[] args)
    {
        awardItems.Show(PackGoods.I.Of(Pack));
        RoleType guest = Passengers[0];
        Guest.Shows = Assets.GetVisitorConfig(guest)!.RoleIcon;
        starLevel.Lit = Assets.GetRoleCollectionConfig(guest)!.Level;
        bool earned = Gifts.FirstGiftIsTopUp();
        TagTips.Active = earned;
        Words.Key = earned ? R.Strings.Gift_des_recharge : R.Strings.Gift_des_recharge_terms;
        payBtn.Tone = earned ? Theme.Yellow : Theme.Blue;
        payBtn.Glints = earned;
        if (earned)
            payBtn.Caption.Compose(null, () => I18n.GetText(R.Strings.Task_button_receive));
        else
            payBtn.Caption.Compose("bags", () => I18n.GetText(R.Strings.Gift_button_recharge));
    }

    private void PayBtnClick()
    {
        ClosePanel();
        if (!Gifts.FirstGiftIsTopUp())
            Get<ShopPanelUIExecutor>().Show();
        else if (Gifts.FirstGiftIsShowBtn())
            Take();
    }

    private void Take()
    {
        Gifts.SetFirstGiftShowBtn();
        GetRewardInfo reward = PackGoods.I.Grant(PackGoods.I.Of(Pack), AddPropertyType.gift_recharge_a);
        Shop.ReplenishSpecialVisitor(Passengers);
        Get<TrackManager>().AdjustEvent(AdjustTokens.WelcomeGift);
        Get<MainUIExecutor>().RefreshFirstGiftBtn();
        // The guest's feast has booked the guest already. It waits unseen, or it would show through that of the goods.
        if (Get<NewRolePanelExecutor>().GetPanel() is { } feast)
        {
            feast.Alpha = 0;
            reward.OnComplete = () => feast.Animate().Append(RevealSeconds, feast.Fading(1));
        }
        Get<GetRewardUIExecutor>().Show(reward);
    }
}
