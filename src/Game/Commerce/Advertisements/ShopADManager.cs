/*
 * Holds a countdown for each of three goods and keeps the sponsor buttons in step with it.
 * Starting one fills its seconds and redraws the button; OnUpdate then takes off one second at a
 * time and redraws the remaining time, and the button once more at zero. The shop is redrawn for
 * all three goods, while diamonds have a shortage window of their own and coins and oil share the
 * other.
 */
namespace Marivos;

/// <summary>After a sponsor break for coins, diamonds or oil, the offer of those goods rests for a minute. A restart ends it.</summary>
public sealed class ShopADManager : Manager<ShopADManager>
{
    public const int RestSeconds = 60;

    private readonly Rest _money = new(GoodsType.coin);
    private readonly Rest _diamond = new(GoodsType.diamond);
    private readonly Rest _oil = new(GoodsType.Oil);

    public bool isStartMoneyCD => _money.SecondsLeft > 0;
    public bool isStartDiamondCD => _diamond.SecondsLeft > 0;
    public bool isStartOilCD => _oil.SecondsLeft > 0;

    private ShopPanelUIExecutor Shop => field ??= Get<ShopPanelUIExecutor>();
    private AllNotEnoughUIExecutor Shortage => field ??= Get<AllNotEnoughUIExecutor>();
    private NotEnoughDiamondExecutor DiamondShortage => field ??= Get<NotEnoughDiamondExecutor>();

    public void StartMoneyCD() => Start(_money);

    public void StartDiamondCD() => Start(_diamond);

    public void StartOilCD() => Start(_oil);

    public string UpdateMoneyCDText() => Utils.MinutesSeconds(_money.SecondsLeft);

    public string UpdateDiamondCDText() => Utils.MinutesSeconds(_diamond.SecondsLeft);

    public string UpdateOilCDText() => Utils.MinutesSeconds(_oil.SecondsLeft);

    public override void OnUpdate(float deltaTime)
    {
        Count(_money, deltaTime);
        Count(_diamond, deltaTime);
        Count(_oil, deltaTime);
    }

    private void Start(Rest rest)
    {
        // Sets the full minute and does not add to it: a start with 20 seconds left gives 60, not
        // 80.
        rest.SecondsLeft = RestSeconds;
        RedrawButton(rest.Goods);
    }

    private void Count(Rest rest, float deltaTime)
    {
        // A finished rest stops here before its timer is advanced, so the count never falls below
        // zero and nothing is redrawn while idle.
        if (rest.SecondsLeft == 0 || !rest.Hand.Ticks(deltaTime))
            return;
        rest.SecondsLeft--;
        if (rest.SecondsLeft == 0)
            RedrawButton(rest.Goods);
        RedrawTime(rest.Goods);
    }

    private void RedrawButton(GoodsType goods)
    {
        Shop.UpdateAdBtnImage();
        if (goods == GoodsType.diamond)
            DiamondShortage.UpdateAdBtnImage();
        else
            Shortage.UpdateAdBtnImage();
    }

    private void RedrawTime(GoodsType goods)
    {
        Shop.UpdateAdBtnCd();
        if (goods == GoodsType.diamond)
            DiamondShortage.UpdateAdBtnCd();
        else
            Shortage.UpdateAdBtnCd();
    }

    private sealed class Rest(GoodsType goods)
    {
        /// <summary>
        /// Must stay a field: the timer is a mutable value, and through a property Ticks would
        /// advance a copy.
        /// </summary>
        public SecondTimer Hand;

        public GoodsType Goods => goods;
        public int SecondsLeft { get; set; }
    }
}
