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

    private void Announce(PropertyType type, PropertyChange change, Arrives arrives)
    {
        switch (type)
        {
            case PropertyType.Coin:
                AnnounceCoins(change, arrives);
                break;
            case PropertyType.Diamond when arrives == Arrives.AtOnce:
                Counters.PlayPropertyAnima(change, animate: change == PropertyChange.Reduce);
                break;
            case PropertyType.Invest:
                Counters.PlayInvestPropertyAnima(change, animate: true);
                Main.ShowPortBuildBtnTagTips();
                break;
        }
    }

    private void AnnounceCoins(PropertyChange change, Arrives arrives)
    {
        if (change == PropertyChange.Add && arrives == Arrives.AtOnce)
            Main.RefreshCoinText();
        Main.ShowPortBuildBtnTagTips();
        if (change == PropertyChange.Reduce)
            Counters.PlayCoinPropertyAnima(change, animate: false);
    }
}
