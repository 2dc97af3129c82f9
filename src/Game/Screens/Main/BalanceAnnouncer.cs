namespace Marivos;

/// <summary>Tells the counters and the main screen what has changed in the saved game, which knows neither.</summary>
public sealed class BalanceAnnouncer : AbstractExecutor
{
    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private MainUIExecutor Main => field ??= Get<MainUIExecutor>();
    private PropertyAnimaManager Counters => field ??= Get<PropertyAnimaManager>();

    protected override void OnInit()
    {
        Save.BalanceChanged += Announce;
        Save.LevelOpened += Main.RefreshCapacity;
        Save.EngineerHired += Main.RefreshBuildEngineerUI;
    }

    private void Announce(Currency currency, PropertyChange change, Arrives arrives)
    {
        if (currency == Currency.Coin)
        {
            AnnounceCoins(change, arrives);
            return;
        }
        if (arrives == Arrives.AtOnce)
            Counters.PlayPropertyAnima(currency, change, animate: change == PropertyChange.Reduce || currency.Arrives == Arrives.AtOnce);
        if (currency == Currency.PortPoint)
            Main.ShowPortBuildBtnTagTips();
    }

    private void AnnounceCoins(PropertyChange change, Arrives arrives)
    {
        if (change == PropertyChange.Add && arrives == Arrives.AtOnce)
            Main.RefreshCoinText();
        Main.ShowPortBuildBtnTagTips();
        if (change == PropertyChange.Reduce)
            Counters.PlayPropertyAnima(Currency.Coin, change, animate: false);
    }
}
