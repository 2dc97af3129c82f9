namespace Marivos;

// For a week, a few packs that are renewed each day, and rewards for how many were taken.
public sealed partial class GiftManager
{
    /// <summary>A new day has come: all packs can be taken again.</summary>
    public event Action? DailyPacksRenewed;

    public DailyGiftData DailyGiftData => Save.DailyGiftData;
    public bool IsDailyBtnShowTip => DailyGiftData.IsShowTip;

    public void InitDailyGift()
    {
        if (!OffersAreOn)
            return;
        DailyGiftData.dateTimeEx = TimeSystem.Now;
        DailyGiftData.RefreshTimeEx = TimeSystem.GetLoacalTime();
        DailyGiftData.MaxTime = RunTimeOf(GiftType.Gift_Daily);
        DailyGiftData.IsShowBtn = false;
        SaveDailyGiftData();
        AddGift(GiftType.Gift_Daily);
    }

    public bool IsStartDailyGift() => DailyGiftData.MaxTime > 0;

    /// <param name="str">Without one the time is told in days and hours, with any as a clock.</param>
    public string SetDailyMaxTime(string? str)
    {
        if (!string.IsNullOrEmpty(str))
            return Utils.HoursMinutesSeconds(DailyGiftData.MaxTime);
        var left = TimeSpan.FromSeconds(DailyGiftData.MaxTime);
        return string.Format(I18n.GetTextOrNull(R.Strings.Gift_des_time) ?? "", left.Days, left.Hours);
    }

    /// <summary>Renews the packs if another day has come.</summary>
    public void RefreshDailyPayCount()
    {
        if (TimeSystem.DaysSince(DailyGiftData.RefreshTimeEx) == 0)
            return;
        DailyGiftData.IsShowTip = true;
        DailyGiftData.dailyPayID.Clear();
        DailyGiftData.RefreshTimeEx = TimeSystem.GetLoacalTime();
        SaveDailyGiftData();
        InitDailyTime();
        DailyPacksRenewed?.Invoke();
    }

    public void AddDailyStartCount()
    {
        DailyGiftData.StartCount++;
        SaveDailyGiftData();
    }

    public bool IsDailyPayId(string id) => DailyGiftData.dailyPayID.Contains(id);

    public void AddDailyPayId(string id)
    {
        if (DailyGiftData.dailyPayID.AddOnce(id))
            SaveDailyGiftData();
    }

    public int GetExpDemand() => DailyGiftData.ExpDemand;

    public void ADDExpDemand()
    {
        DailyGiftData.ExpDemand++;
        SaveDailyGiftData();
    }

    public bool IsDailyCountId(int id) => DailyGiftData.dailyCountID.Contains(id);

    /// <summary>So many packs were taken, and the prize for them was not.</summary>
    public bool IsDailyPrizeOpen(DailyConfig prize) => GetExpDemand() >= prize.ExpDemand && !IsDailyCountId(prize.ID);

    public void AddDailyCountId(int id)
    {
        if (DailyGiftData.dailyCountID.AddOnce(id))
            SaveDailyGiftData();
    }

    /// <summary>Once for the whole offer. The answer is what the reward popup would show.</summary>
    public GetRewardInfo GrantDailyPrizes(IReadOnlyList<DailyConfig> prizes)
    {
        foreach (DailyConfig prize in prizes)
            AddDailyCountId(prize.ID);
        return PackGoods.I.Grant(prizes.Select(PackGoods.I.Of), AddPropertyType.gift_daily);
    }

    public void SetDailyBtnTip(bool isShow)
    {
        DailyGiftData.IsShowTip = isShow;
        SaveDailyGiftData();
        OfferChanged?.Invoke(GiftType.Gift_Daily);
    }

    public void SaveDailyGiftData() => Save.SaveDailyGiftData();

    /// <summary>Takes off the whole seconds that no tick has counted.</summary>
    private void InitDailyTime()
    {
        if (!IsStartDailyGift())
            return;
        double away = TimeSystem.Since(ref DailyGiftData.dateTimeEx).TotalSeconds;
        SpendDailySeconds((int)Math.Min(away, DailyGiftData.MaxTime));
    }

    private void TickDaily() => SpendDailySeconds(1);

    /// <summary>The stamp moves with the count, or seconds of play would be taken off again as time away.</summary>
    private void SpendDailySeconds(int seconds)
    {
        DailyGiftData.MaxTime -= seconds;
        DailyGiftData.dateTimeEx = DailyGiftData.dateTimeEx.AddSeconds(seconds);
        Save.Promise<DailyGiftData>();
        SecondPassed?.Invoke(GiftType.Gift_Daily);
        if (!IsStartDailyGift())
            EndDaily();
    }

    /// <summary>No way leads to its prizes any more: those that were reached and not taken are paid now.</summary>
    private void EndDaily()
    {
        SetGiftState(GiftType.Gift_Daily);
        OfferEnded?.Invoke(GiftType.Gift_Daily);
        DailyConfig[] waiting = [.. Assets.gift_dailyCount.Values.Where(IsDailyPrizeOpen)];
        if (waiting.Length > 0)
            AutoPopLayerManger.I.Insert2PopList(new PanelPopData(Get<GetRewardUIExecutor>(), [GrantDailyPrizes(waiting)]));
    }
}
