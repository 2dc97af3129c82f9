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
            var save = spender.Get<MarivosSaveModel>();
            switch (payType)
            {
                case PayType.Money when save.GetCoin() < cost.ToBigNum():
                    spender.Get<AllNotEnoughUIExecutor>().Show(GoodsType.coin, cost.ToBigNum() - save.GetCoin());
                    return false;
                case PayType.Diamond when save.GetDiamond() < cost:
                    spender.Get<NotEnoughDiamondExecutor>().Show(NotEnoughType.Diamond, cost);
                    return false;
                case PayType.EmployeeCertificate when save.GetEmployeeCertificate() < cost:
                    spender.Get<AllNotEnoughUIExecutor>().Show(GoodsType.EmployeeCertificate, cost - save.GetEmployeeCertificate());
                    return false;
                case PayType.Money:
                    save.ReduceCoin(cost.ToBigNum(), spender.GetType().Name);
                    return Report(PropertyType.Coin);
                case PayType.Diamond:
                    save.ReduceDiamond(cost, spender.GetType().Name);
                    return Report(PropertyType.Diamond);
                case PayType.EmployeeCertificate:
                    save.ReduceEmployeeCertificate(cost, spender.GetType().Name);
                    return Report(PropertyType.EmployeeCertificate);
                default:
                    return true;
            }

            bool Report(PropertyType currency)
            {
                if (use is { } purpose)
                    spender.Get<TrackManager>().ResUse(currency, purpose, cost);
                return true;
            }
        }
    }

    extension(PriceButton button)
    {
        public void ShowPrice(PayType payType, int cost)
        {
            (string? icon, string price) = payType switch
            {
                PayType.Money => ("coin", $"{cost.ToBigNum()}"),
                PayType.Diamond => ("diamond", $"{cost}"),
                PayType.EmployeeCertificate => ("certificate", $"{cost}"),
                _ => (null, I18n.GetText(R.Strings.Accelerate_button_free)!),
            };
            button.Price.Show(icon, price);
            var save = button.Get<MarivosSaveModel>();
            button.PoorWhile(() => icon != null && !save.Affords(payType, cost));
            button.Glints = true;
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
