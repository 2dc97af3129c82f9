namespace Marivos;

/// <summary>A balance on any screen. It follows <see cref="PropertyAnimaManager"/> from its Init until it is hidden, and leads to the shop.</summary>
public abstract class CurrencyCounter : Box
{
    private PropertyAnimaManager? _hub;
    private Sequence? _movement;

    public required Counter View { get; init; }
    public required ShopLink Link { get; init; }

    protected MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();

    /// <param name="action">Runs before the shop opens.</param>
    public void Init(Action? action = null, bool isClick = true)
    {
        Link.Init(action, isClick);
        StopListening();
        Listen(_hub = Get<PropertyAnimaManager>());
        RefreshUI(PropertyChange.None, false);
    }

    /// <summary>Where flying goods land.</summary>
    public Box GetGasIconTween() => View.Icon;

    public abstract void RefreshUI(PropertyChange change, bool anim);

    protected abstract void Listen(PropertyAnimaManager hub);
    protected abstract void Leave(PropertyAnimaManager hub);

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

    private void StopListening()
    {
        if (_hub != null)
            Leave(_hub);
        _hub = null;
    }
}

/// <summary>Coins are too many to count up: the number jumps while it swells.</summary>
public sealed class MoneyBtn : CurrencyCounter
{
    private const float PulseSeconds = 0.2f;
    private const float PulseScale = 1.2f;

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
            .Append(PulseSeconds, View.Label.Scaling(1, PulseScale))
            .Join(PulseSeconds, View.Icon.Scaling(1, PulseScale))
            .Call(ShowBalance)
            .Append(PulseSeconds, View.Label.Scaling(PulseScale, 1))
            .Join(PulseSeconds, View.Icon.Scaling(PulseScale, 1));
    }

    protected override void Listen(PropertyAnimaManager hub) => hub.ListenCoinPropertyChanged(RefreshUI);

    protected override void Leave(PropertyAnimaManager hub) => hub.RemoveCoinPropertyChanged(RefreshUI);

    private void ShowBalance() => View.Text = Save.GetCoin().ToString();
}

/// <summary>A whole number that rolls to the balance, from the one at which it last came to rest.</summary>
public abstract class RollingCounter : CurrencyCounter
{
    private const float RollDelay = 0.5f;
    private const float RollSeconds = 0.4f;

    private int _resting;

    protected abstract int Balance { get; }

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
    protected override int Balance => Save.GetDiamond();

    public void DiamondConAnimation() => Roll();

    protected override void Listen(PropertyAnimaManager hub) => hub.ListenDiamondPropertyChanged(RefreshUI);

    protected override void Leave(PropertyAnimaManager hub) => hub.RemoveDiamondPropertyChanged(RefreshUI);
}

/// <summary>Staff certificates.</summary>
public sealed class EmpBtn : RollingCounter
{
    protected override int Balance => Save.GetEmployeeCertificate();

    public void EmpConAnimation() => Roll();

    protected override void Listen(PropertyAnimaManager hub) => hub.ListenEmpPropertyChanged(RefreshUI);

    protected override void Leave(PropertyAnimaManager hub) => hub.RemoveEmpPropertyChanged(RefreshUI);
}

/// <summary>Points to invest in ports.</summary>
public sealed class InvestBtnCon : RollingCounter
{
    protected override int Balance => Save.PropertySaveData.Invest;

    public void InvestConAnimation() => Roll();

    public override void RefreshUI(PropertyChange change, bool anim)
    {
        base.RefreshUI(change, anim);
        Get<PortInvestInfoUIExecutor>().RefreshPortInvestInfoItem();
    }

    protected override void Listen(PropertyAnimaManager hub) => hub.ListenInvestPropertyChanged(RefreshUI);

    protected override void Leave(PropertyAnimaManager hub) => hub.RemoveInvestPropertyChanged(RefreshUI);
}

public static class ScreenCounters
{
    extension(UIPanel screen)
    {
        /// <summary>Where such goods land on this screen; none if it has no counter for them.</summary>
        public Box? CounterIcon(GoodsType goods) =>
            goods switch
            {
                GoodsType.coin => screen.All<MoneyBtn>().FirstOrDefault()?.GetGasIconTween(),
                GoodsType.diamond => screen.All<DiamondBtn>().FirstOrDefault()?.GetGasIconTween(),
                GoodsType.Oil => screen.All<FuelOilBtn>().FirstOrDefault()?.GetGasIconTween(),
                GoodsType.EmployeeCertificate => screen.All<EmpBtn>().FirstOrDefault()?.GetGasIconTween(),
                GoodsType.Invest => screen.All<InvestBtnCon>().FirstOrDefault()?.GetGasIconTween(),
                _ => null,
            };

        public void FlyToCounter(Node from, GoodsType goods) =>
            screen.Get<CoinAnimUIExecutor>().Fly(from.WorldPlace, screen.CounterIcon(goods), goods);
    }
}
