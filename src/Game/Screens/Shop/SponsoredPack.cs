/*
 * Offers goods for a sponsor break and keeps the rules of the offer. The number watched today
 * comes from the save, the limit from the online parameters, and the rest from the one
 * ShopADManager, so packs of the same goods agree without knowing of each other. A card calls
 * Announce, draws itself with ShowOn and hands its tap to Watch, which grants the goods once the
 * video reports a reward and then calls the card back.
 */
namespace Marivos;

/// <summary>Coins, diamonds or oil for a sponsor break: so many a day, with a rest after each. Shop and shortages share the count.</summary>
public sealed class SponsoredPack(Node card, GoodsConfig goods, string placement, AddPropertyType source)
{
    private readonly MarivosSaveModel _save = card.Get<MarivosSaveModel>();
    private readonly TrackManager _track = card.Get<TrackManager>();
    private readonly ShopADManager _rests = ShopADManager.I;

    /// <summary>
    /// Coins are worked out from the buildings when the pack is made, and stay the same for its
    /// lifetime.
    /// </summary>
    public int Amount { get; } = goods.GoodsType == GoodsType.coin ? BuildingManager.I.ShopRewardCoin(goods.Value) : goods.Value;
    /// <summary>
    /// Never below 0: with 5 watched and a limit of 3, nothing is left.
    /// </summary>
    public int Left => Math.Max(0, Today.Limit - Today.Watched);

    /// <summary>
    /// Here and in the switches below, whatever is neither coin nor oil is treated as diamonds; a
    /// new kind of goods needs a case in each of them.
    /// </summary>
    private bool Rests =>
        goods.GoodsType switch
        {
            GoodsType.coin => _rests.isStartMoneyCD,
            GoodsType.Oil => _rests.isStartOilCD,
            _ => _rests.isStartDiamondCD,
        };

    private bool CanWatch =>
        goods.GoodsType switch
        {
            GoodsType.coin => _save.CanWatchCoinAd(),
            GoodsType.Oil => _save.CanWatchadStaminaAd(),
            _ => _save.CanWatchDiamondAd(),
        };

    private (int Watched, int Limit) Today =>
        goods.GoodsType switch
        {
            GoodsType.coin => (_save.GetCoinAdCount(), OnlineParamManager.CoinAdLimit),
            GoodsType.Oil => (_save.GetStaminaAdCount(), OnlineParamManager.StaminaAdLimit),
            _ => (_save.GetDiamondAdCount(), OnlineParamManager.DiamondAdLimit),
        };

    /// <summary>Once, when its card appears.</summary>
    public void Announce()
    {
        _save.ShopADTimeStamp(TimeSystem.GetLoacalTime());
        if (CanWatch && !Rests)
            _track.ADBtnShow(placement, _track.HasAd(AdType.VIDEO));
    }

    /// <summary>On offer, resting with the time left, or sold out for today.</summary>
    public void ShowOn(OfferButton button, Badge count)
    {
        count.Text = $"{Left}/{Today.Limit}";
        // Sold out is asked first, so a pack that has none left for today does not show a rest
        // that would lead to nothing.
        if (!CanWatch)
            button.ShowSoldOut();
        else if (Rests)
            button.ShowRest(TimeLeft());
        else
            button.ShowBreak();
    }

    /// <param name="granted">A break may end after the card has gone.</param>
    public void Watch(Amount promise, Action granted)
    {
        if (Rests)
        {
            card.Get<ToastUIExecutor>().Say(R.Strings.Shop_des_tips);
            return;
        }
        // What the card displays is handed on as the promise, picture and text alike, before the
        // video is asked for.
        card.Get<SponsorBreakExecutor>().Promise(promise.Icon.Shows!, promise.Text);
        _track.ShowIncentiveVideo(
            placement,
            rewarded =>
            {
                // A break without a reward costs nothing: no goods, no count, no rest, and the
                // card is not called back.
                if (!rewarded)
                    return;
                // Granted before the callback, because the card redraws itself there and has to
                // find the new count and the rest.
                Grant();
                granted();
            }
        );
    }

    private void Grant()
    {
        // In each case the break is counted before Left is read. With a limit of 3, the second
        // break leaves 1 and starts a rest; the third leaves 0, and no rest starts.
        switch (goods.GoodsType)
        {
            case GoodsType.coin:
                _save.AddCoin(new BigNum(Amount), source);
                _save.ADDCoinAdCount(1);
                _track.AdjustEvent(AdjustTokens.CoinVideo);
                if (Left > 0)
                    _rests.StartMoneyCD();
                break;
            case GoodsType.Oil:
                _save.AddOil(Amount, source, overMax: true);
                _save.ADDStaminaAdCount(1);
                _track.AdjustEvent(AdjustTokens.OilVideo);
                if (Left > 0)
                    _rests.StartOilCD();
                break;
            default:
                _save.AddDiamond(Amount, source);
                _save.ADDDiamondAdCount(1);
                _track.AdjustEvent(AdjustTokens.DiamondVideo);
                if (Left > 0)
                    _rests.StartDiamondCD();
                break;
        }
    }

    private string TimeLeft() =>
        goods.GoodsType switch
        {
            GoodsType.coin => _rests.UpdateMoneyCDText(),
            GoodsType.Oil => _rests.UpdateOilCDText(),
            _ => _rests.UpdateDiamondCDText(),
        };
}
