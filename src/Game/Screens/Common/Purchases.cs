namespace Marivos;

/// <summary>What the screens of the ship have in common when something costs.</summary>
public static class Purchases
{
    extension(Box spender)
    {
        /// <summary>Takes the price, or shows the way to what is missing. Sponsors and gifts cost nothing.</summary>
        /// <param name="use">What is reported; nothing without it.</param>
        public bool TryPay(PayType payType, int cost, UsePropertyType? use)
        {
            if (Currency.Of(payType) is not { } currency)
                return true;
            var save = spender.Get<MarivosSaveModel>();
            if (!save.Affords(payType, cost))
            {
                spender.OfferWhatIsMissing(currency, cost);
                return false;
            }
            save.Reduce(currency, cost.ToBigNum(), spender.GetType().Name);
            if (use is { } purpose)
                spender.Get<TrackManager>().ResUse(currency.Property, purpose, cost);
            return true;
        }

        private void OfferWhatIsMissing(Currency currency, int cost)
        {
            if (currency == Currency.Diamond)
                spender.Get<NotEnoughDiamondExecutor>().Show(NotEnoughType.Diamond, cost);
            else
                spender
                    .Get<AllNotEnoughUIExecutor>()
                    .Show(currency.Goods, cost.ToBigNum() - currency.Balance(spender.Get<MarivosSaveModel>()));
        }
    }

    extension(PriceButton button)
    {
        public void ShowPrice(PayType payType, int cost)
        {
            Currency? currency = Currency.Of(payType);
            button.Price.Show(currency?.Look.Icon, currency?.Write(cost) ?? I18n.GetText(R.Strings.Accelerate_button_free)!);
            button.Costs(payType, cost);
            button.Glints = true;
        }

        public void Costs(PayType payType, int cost)
        {
            var save = button.Get<MarivosSaveModel>();
            button.PoorWhile(() => Currency.Of(payType) != null && !save.Affords(payType, cost));
            button.Cost = (payType, cost);
        }
    }

    extension(SlabButton button)
    {
        public void ShowSponsor(string adId, bool ready)
        {
            button.Tone = ready ? Theme.Purple : Theme.Grey;
            button.Glints = ready;
            button.Get<TrackManager>().ADBtnShow(adId, ready);
        }
    }

    /// <summary>Starts the balances in a line, which comes in from the edge of the window.</summary>
    public static Sequence OpenBalances(this Box line)
    {
        foreach (CurrencyCounter counter in line.All<CurrencyCounter>())
            counter.Init();
        Action<float> slide = line.MovingX(line.X + 700, line.X);
        slide(0);
        return line.Animate().Append(0.3f, slide, Ease.OutSine);
    }
}
