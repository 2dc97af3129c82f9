namespace Marivos;

// The only thing that the popup grants itself: the same once more, for a sponsor break or for diamonds.
public sealed partial class GetRewardPanel
{
    private const float ReadSeconds = 0.6f;

    private string _adId = "";
    private int _earning;

    /// <summary>None while a sponsor break pays for it.</summary>
    private int? _diamondPrice;

    /// <summary>Ten diamonds for each three level rewards that the voyage has earned.</summary>
    public static int DoublePrice(int earning, int gradeReward) =>
        gradeReward <= 0 ? 1 : (int)Math.Clamp(earning / (3L * gradeReward) * 10, 1, 200);

    private void OfferDouble()
    {
        ShowButtons(false);
        itemContent.Y = NormalTypeItemContentY;
        if (_getRewardInfo.Type == GetRewardPanelType.Settlement)
        {
            describeCon.Text = "+100%"; // the card shows what is added, not what would be doubled
            Word("ad_morereward", R.Strings.Settlement_button_forgetit, R.Strings.Task_button_receive);
            titleCanvasGroup.Label.Key = R.Strings.Task_title_additional;
            OfferSettlementDouble();
        }
        else if (_getRewardInfo.Type == GetRewardPanelType.SignDay)
        {
            Word("ad_sign", R.Strings.Signin_button_received, R.Strings.Signin_button_double);
            if (_getRewardInfo.CanWatchAD)
                Track.AddIncentiveListener(UpdateBtn);
        }
    }

    private void Word(string adId, string decline, string accept)
    {
        _adId = adId;
        itemContent.Y = ButtonTypeItemContentY;
        GetRewardBtn.Caption.Label.Key = decline;
        GetDoubleRewardBtn.Caption.Label.Key = accept;
        GetDoubleRewardBtn.Price.Label.Key = R.Strings.Turntable_des_free;
    }

    private void OfferSettlementDouble()
    {
        _earning = _getRewardInfo.RewardInfos[0].Value;
        _diamondPrice = ((GetRewardUIExecutor)Executor).PriceToDouble(_earning);
        ShowButtons(true);
        if (_diamondPrice is not { } price)
        {
            Track.ADBtnShow(_adId, true);
            return;
        }
        GetDoubleRewardBtn.Price.Label.Key = null;
        GetDoubleRewardBtn.Price.Show("diamond", $"{price}");
        GetDoubleRewardBtn.Diamonds = price;
        GetDoubleRewardBtn.Tone = Theme.Yellow;
        GetDoubleRewardBtn.PoorWhile(() => Save.GetDiamond() < _diamondPrice);
        GetDoubleRewardBtn.Glints = describeCon.Active = !GetDoubleRewardBtn.Poor;
    }

    private void UpdateBtn(bool ready)
    {
        ShowButtons(ready);
        Track.ADBtnShow(_adId, ready);
    }

    private void ShowButtons(bool show)
    {
        GetRewardBtn.Active = GetDoubleRewardBtn.Active = describeCon.Active = show;
        bgImg.Interactable = continueText.Active = !show;
    }

    private void OnClickGetDoubleRewardBtn()
    {
        if (!CanClose)
            return;
        if (_diamondPrice is not { } price)
        {
            DoubleByBreak();
            return;
        }
        if (GetDoubleRewardBtn.Poor)
        {
            GetDoubleRewardBtn.Body.Shake();
            return;
        }
        if (!this.TryPay(PayType.Diamond, price, UsePropertyType.bill_double))
            return;
        CanClose = false;
        GrantDouble();
        Track.AdjustEvent(AdjustTokens.BillDoubledForDiamonds);
        Track.SettlementCount();
    }

    private void DoubleByBreak()
    {
        // A break that never begins never answers, and the popup must stay closable.
        CanClose = !Track.HasAd(AdType.VIDEO);
        RewardInfo first = _getRewardInfo.RewardInfos[0];
        if (first.Type != GoodsType.DIYShin)
            Get<SponsorBreakExecutor>().Promise(Utils.GetBigIconSpriteName(first.Type), "+" + new BigNum(first.Value));
        Track.ShowIncentiveVideo(
            _adId,
            rewarded =>
            {
                CanClose = !rewarded;
                if (!rewarded)
                    return;
                if (_getRewardInfo.Type == GetRewardPanelType.Settlement)
                    Track.AdjustEvent(AdjustTokens.BillDoubledForVideo);
                else
                    Track.AdSignTurnDoubleGet();
                GrantDouble();
            }
        );
    }

    private void GrantDouble()
    {
        if (_getRewardInfo.Type == GetRewardPanelType.Settlement)
        {
            Save.AddCoin(_earning, AddPropertyType.Settlement_bill_double);
            if (_open)
                _items.Find(item => item.GetItemType() == GoodsType.coin)?.ShowDoubled(_earning);
            Voyages.FillPiggyBank(GetDoubleRewardBtn);
        }
        else
            foreach ((RewardInfo line, GetRewardItem item) in _getRewardInfo.RewardInfos.Zip(_items))
            {
                Save.Gain(line.Type, line.Value, AddPropertyType.SignDay);
                line.Value = line.Value.Plus(line.Value);
                if (_open)
                    item.ShowDoubled(line.Value);
            }
        if (_open)
            PlayRewardAnim(ReadSeconds);
        else
            Flights.ShowBalances();
    }
}
