namespace Marivos;

/// <summary>How many sponsor breaks a day may bring coins, oil and diamonds, in the game that runs on this thread.</summary>
public static class OnlineParamManager
{
    public static int CoinAdLimit => Settings.CoinAdLimit;
    public static int StaminaAdLimit => Settings.StaminaAdLimit;
    public static int DiamondAdLimit => Settings.DiamondAdLimit;

    private static GlobalSettings Settings => LifetimeScope.Running.Get<AssetsManager>().GlobalSettings;
}
