namespace Marivos;

/// <summary>A balance on any screen. It follows <see cref="PropertyAnimaManager"/> from its Init until it is hidden, and leads to the shop.</summary>
public abstract class CurrencyCounter : Box
{
    private PropertyAnimaManager? _hub;
    private Sequence? _movement;

    public required Counter View { get; init; }
    public required ShopLink Link { get; init; }

    public abstract Currency Currency { get; }

    protected MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();

    /// <param name="action">Runs before the shop opens.</param>
    public void Init(Action? action = null, bool isClick = true)
    {
        Link.Init(action, isClick);
        StopListening();
        _hub = Get<PropertyAnimaManager>();
        _hub.Listen(Currency, RefreshUI);
        RefreshUI(PropertyChange.None, false);
    }

    /// <summary>Where flying goods land.</summary>
    public Box GetGasIconTween() => View.Icon;

    public abstract void RefreshUI(PropertyChange change, bool anim);

    protected Sequence StartMovement()
    {
        StopMovement();
        return _movement = Animate();
    }

    /// <summary>Or an older count would write over the balance.</summary>
    protected void StopMovement() => _movement?.Kill();

    protected override void OnShown(bool shown)
    {
        if (!shown)
            StopListening();
    }

    /// <summary>A balance that its screen has never shown is not told that it is hidden.</summary>
    protected override void OnDestroy() => StopListening();

    private void StopListening()
    {
        _hub?.Leave(Currency, RefreshUI);
        _hub = null;
    }
}

/// <summary>Coins are too many to count up: the number jumps while it swells.</summary>
public sealed class MoneyBtn : CurrencyCounter
{
    private const float PulseSeconds = 0.2f;
    private const float PulseScale = 1.2f;

    public override Currency Currency => Currency.Coin;

    public override void RefreshUI(PropertyChange change, bool anim)
    {
        if (anim)
        {
            CoinConAnimation();
            return;
        }
        StopMovement();
        View.Label.Scale = View.Icon.Scale = 1;
        ShowBalance();
    }

    public void CoinConAnimation()
    {
        StartMovement()
            .Append(PulseSeconds, View.Label.Scaling(0, PulseScale))
            .Join(PulseSeconds, View.Icon.Scaling(1, PulseScale))
            .Call(ShowBalance)
            .Append(PulseSeconds, View.Label.Scaling(PulseScale, 1))
            .Join(PulseSeconds, View.Icon.Scaling(PulseScale, 1));
    }

    private void ShowBalance() => View.Text = Save.GetCoin().ToString();
}

/// <summary>A whole number that rolls to the balance, from the one at which it last came to rest.</summary>
public abstract class RollingCounter : CurrencyCounter
{
    private const float RollDelay = 0.5f;
    private const float RollSeconds = 0.4f;

    private int _resting;

    private int Balance => Currency.Balance(Save).ToInt32Clamped();

    public override void RefreshUI(PropertyChange change, bool anim)
    {
        if (anim)
        {
            Roll();
            return;
        }
        StopMovement();
        Rest();
    }

    protected void Roll()
    {
        int from = _resting;
        int to = Balance;
        StartMovement().Interval(RollDelay).Append(RollSeconds, share => Show((int)Math.Round(double.Lerp(from, to, share)))).Call(Rest);
    }

    private void Rest() => Show(_resting = Balance);

    private void Show(int number) => View.Text = number.ToString();
}

public sealed class DiamondBtn : RollingCounter
{
    public override Currency Currency => Currency.Diamond;

    public void DiamondConAnimation() => Roll();
}

/// <summary>Staff certificates.</summary>
public sealed class EmpBtn : RollingCounter
{
    public override Currency Currency => Currency.Certificate;

    public void EmpConAnimation() => Roll();
}

/// <summary>Points to invest in ports.</summary>
public sealed class InvestBtnCon : RollingCounter
{
    public override Currency Currency => Currency.PortPoint;

    public void InvestConAnimation() => Roll();

    public override void RefreshUI(PropertyChange change, bool anim)
    {
        base.RefreshUI(change, anim);
        Get<PortInvestInfoUIExecutor>().RefreshPortInvestInfoItem();
    }
}

public static class ScreenCounters
{
    extension(UIPanel screen)
    {
        /// <summary>Where such goods land on this screen; none if it has no counter for them.</summary>
        public Box? CounterIcon(GoodsType goods) =>
            goods == GoodsType.Oil
                ? screen.All<FuelOilBtn>().FirstOrDefault()?.GetGasIconTween()
                : screen.All<CurrencyCounter>().FirstOrDefault(counter => counter.Currency.Goods == goods)?.GetGasIconTween();

        public void FlyToCounter(Node from, GoodsType goods) =>
            screen.Get<CoinAnimUIExecutor>().Fly(from.WorldPlace, screen.CounterIcon(goods), goods);
    }
}
