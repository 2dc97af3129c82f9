namespace Marivos;

// What is allowed only so often a day: the shop's videos and the speed-up.
public sealed partial class MarivosSaveModel
{
    private GlobalSettings Settings => Assets.GlobalSettings;

    public int GetCoinAdCount() => ShopAdData.CoinAdCount;

    public int GetStaminaAdCount() => ShopAdData.StaminaAdCount;

    public int GetDiamondAdCount() => ShopAdData.DiamondAdCount;

    public bool CanWatchCoinAd() => ShopAdData.CoinAdCount < OnlineParamManager.CoinAdLimit;

    public bool CanWatchadStaminaAd() => ShopAdData.StaminaAdCount < OnlineParamManager.StaminaAdLimit;

    public bool CanWatchDiamondAd() => ShopAdData.DiamondAdCount < OnlineParamManager.DiamondAdLimit;

    public void ADDCoinAdCount(int num) => CountVideos(ref ShopAdData.CoinAdCount, num, OnlineParamManager.CoinAdLimit);

    public void ADDStaminaAdCount(int num) => CountVideos(ref ShopAdData.StaminaAdCount, num, OnlineParamManager.StaminaAdLimit);

    public void ADDDiamondAdCount(int num) => CountVideos(ref ShopAdData.DiamondAdCount, num, OnlineParamManager.DiamondAdLimit);

    public void SetADTime()
    {
        if (ShopAdData.dateTimeEx == null)
            BeginShopDay(TimeSystem.GetLoacalTime());
    }

    /// <summary>True if a new day began: the year is another than the stored one, or the month or the day of the month is higher.</summary>
    public bool ShopADTimeStamp(DateTimeEx date)
    {
        DateTime stored = ShopAdData.dateTimeEx?.DateTime ?? DateTime.MinValue;
        DateTime given = date;
        if (stored.Year == given.Year && stored.Month >= given.Month && stored.Day >= given.Day)
            return false;
        BeginShopDay(given);
        return true;
    }

    public void ShopPayCount()
    {
        ShopAdData.PayCount++;
        SaveShopADDate();
    }

    public void ResetADSpeedUp()
    {
        if (TimeSystem.DaysSince(SpeedUpSaveData.ADDateTime) == 0)
            return;
        SpeedUpSaveData.ADCount = 0;
        SpeedUpSaveData.ADDateTime = TimeSystem.GetLoacalTime();
        SaveSpeedUpData();
    }

    public bool CanWatchSpeedUpAD() => SpeedUpSaveData.ADCount < Settings.SpeedUpADLimit;

    public void BuySpeedUp(bool isAD)
    {
        SpeedUpSaveData.Timer = Settings.SpeedUpDua;
        if (isAD)
        {
            SpeedUpSaveData.ADCount++;
            if (!CanWatchSpeedUpAD())
                Get<NotificationManager>().AdCountResetNoti();
        }
        SpeedUpSaveData.SpeedUpCount++;
        Track.SpeedUpCounting();
        if (SpeedUpSaveData.SailCount != SailingSaveData.SailCount)
            Track.AdjustEvent(AdjustTokens.SpeedUpOfVoyage);
        SpeedUpSaveData.SailCount = SailingSaveData.SailCount;
        SaveSpeedUpData();
    }

    /// <summary>True if some of it is left. In port it rests.</summary>
    public bool JudgeSpeeding()
    {
        if (!SpeedUpSaveData.CanSpeeding())
            return false;
        SpeedUpSaveData.IsSpeeding = !Get<SailingManager>().IsAtPort();
        SaveSpeedUpData();
        return true;
    }

    public void EndSpeeding()
    {
        SpeedUpSaveData.Timer = 0;
        SpeedUpSaveData.IsSpeeding = false;
        SaveSpeedUpData();
    }

    private void CountVideos(ref int count, int more, int limit)
    {
        count = Math.Min(count.Plus(more), limit);
        if (count == limit)
            Get<NotificationManager>().AdCountResetNoti();
        SaveShopADDate();
    }

    private void BeginShopDay(DateTime date)
    {
        ShopAdData.dateTimeEx = date;
        ShopAdData.CoinAdCount = ShopAdData.StaminaAdCount = ShopAdData.DiamondAdCount = 0;
        SaveShopADDate();
    }
}
