/*
 * Tells the player how much is missing and gives one button, which leads to a sponsor break or to
 * the shop. Show keeps the type and the reward, fills in the texts and dresses the button. The
 * click asks OffersBreak again instead of relying on what was drawn. After a rewarded break
 * OnBreakEnded closes the dialog, counts the break and pays the coins.
 */
namespace Marivos;

/// <summary>Shown with a <see cref="NotEnoughType"/> and the price: a BigNum of coins, or an int of diamonds.</summary>
public sealed class NotEnoughCoinUIPanelExecutor() : DialogExecutor(EUILayer.overlay, typeof(NotEnoughCoinPanel))
{
    public override bool Escape() => CloseUnlessGuided();
}

/// <summary>A shortage in one small dialog: a sponsor break for coins while there is one left today, else the way to the shop.</summary>
public sealed class NotEnoughCoinPanel : CommonPopUpPanel
{
    private const int CoinMultiple = 4;

    private NotEnoughType _notEnoughType;
    /// <summary>
    /// Worked out once in Show, so the sum promised in the text is the sum paid after the break.
    /// </summary>
    private int _addCoin;

    public required Label TitleText { get; init; }
    public required Icon conIcon { get; init; }
    public required Label coinText { get; init; }
    public required Label detailText { get; init; }
    public required SlabButton getBtn { get; init; }
    public required Button closeBtn { get; init; }

    public string AD_ID =>
        _notEnoughType switch
        {
            NotEnoughType.Coin => "inapp_bill_1",
            NotEnoughType.Stamina => "ad_stamina",
            _ => "ad_diamond",
        };

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private TrackManager Track => field ??= Get<TrackManager>();

    /// <summary>
    /// Asks the save model at each use, so the answer can change while the dialog is open.
    /// </summary>
    private bool OffersBreak =>
        _notEnoughType switch
        {
            NotEnoughType.Coin => Save.CanWatchCoinAd(),
            NotEnoughType.Stamina => Save.CanWatchadStaminaAd(),
            _ => false,
        };

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        getBtn.OnClick(OnGetBtnClick);
        closeBtn.OnClick(ClosePanel);
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        _notEnoughType = (NotEnoughType)args[0]!;
        _addCoin = BuildingManager.I.RewardVideoCoin(CoinMultiple);
        LockCamera();
        // The casts from object need the exact type: an int passed as the price in coins throws.
        // For other types the second argument is not read.
        if (_notEnoughType == NotEnoughType.Coin)
            ShowCoins((BigNum)args[1]! - Save.GetCoin());
        else if (_notEnoughType == NotEnoughType.Diamond)
            ShowDiamonds((int)args[1]! - Save.GetDiamond());
        ShowButton();
        ShowAnim();
    }

    private static string Missing(object amount) =>
        I18n.GetFormattedText(R.Strings.Advertisement_des_getfuel, $"<color=#00BB00>{amount}</color>");

    private void ShowCoins(BigNum missing)
    {
        // Taken once, when the dialog opens: a limit of 5 with 2 already counted reads as 3 left.
        int left = OnlineParamManager.CoinAdLimit - Save.GetCoinAdCount();
        TitleText.Key = R.Strings.Advertisement_title_Insufficient;
        conIcon.Shows = "coins-2";
        coinText.Text = $"+{_addCoin.ToBigNum()}";
        // The bonus is hidden when no break is on offer, as the button then leads to the shop and
        // pays nothing.
        coinText.Active = OffersBreak;
        detailText.Compose(() =>
            $"{Missing(missing)} <color=#A15B0F>({I18n.GetFormattedText(R.Strings.Advertisement_des_surplus, left)})</color>"
        );
    }

    private void ShowDiamonds(int missing)
    {
        TitleText.Key = R.Strings.Tip_text_DiamondInsufficient;
        conIcon.Shows = "diamonds-2";
        detailText.Compose(() => Missing(missing));
    }

    private void ShowButton()
    {
        // Without a break the button becomes a plain way to the shop and ShowSponsor is not
        // called.
        if (!OffersBreak)
        {
            getBtn.Caption.Compose("bags", () => I18n.GetText(R.Strings.Main_button_mall));
            return;
        }
        getBtn.Caption.Compose("sign/film", () => I18n.GetText(R.Strings.Advertisement_button_watch));
        getBtn.ShowSponsor(AD_ID, Track.HasAd(AdType.VIDEO));
    }

    private void OnGetBtnClick()
    {
        if (OffersBreak)
        {
            Track.ShowIncentiveVideo(AD_ID, OnBreakEnded);
            return;
        }
        ClosePanel();
        // Coins have no case of their own and open the Gift page.
        Get<ShopPanelUIExecutor>()
            .Show(
                _notEnoughType switch
                {
                    NotEnoughType.Diamond => GoodsType.diamond,
                    NotEnoughType.Stamina => GoodsType.Oil,
                    _ => GoodsType.Gift,
                }
            );
    }

    private void OnBreakEnded(bool rewarded)
    {
        if (!rewarded)
            return;
        // The panel may be gone by the time the break ends. Only the closing depends on it; the
        // reward below is still paid.
        if (!Destroyed)
            ClosePanel();
        if (_notEnoughType != NotEnoughType.Coin)
            return;
        // Raises the count that ShowCoins takes from the daily limit.
        Save.ADDCoinAdCount(1);
        Save.AddCoin(_addCoin, AddPropertyType.AD);
        Track.AdjustEvent(AdjustTokens.CoinVideo);
        Get<GetRewardUIExecutor>().ShowGoods(GoodsType.coin, _addCoin);
    }
}
