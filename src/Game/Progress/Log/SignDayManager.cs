namespace Marivos;

public enum SignDayItemState
{
    Enable,
    Disable,
    Overed,
    OveredToday,
}

/// <summary>The captain's log: one gift for each date on which it is signed, in weeks of seven. A missed day costs nothing.</summary>
public sealed class SignDayManager : AbstractExecutor
{
    public const int Days = 7;

    private const int LaterWeeks = 1;

    public MarivosSaveModel GetSaveModel => field ??= Get<MarivosSaveModel>();
    public AssetsManager GetAssetsManager => field ??= Get<AssetsManager>();

    public SignDaySaveData GetSignSaveData
    {
        get
        {
            SignDaySaveData log = GetSaveModel.SignDaySaveData;
            if (log.LastSignTime == DateTime.MinValue)
            {
                log.SignDayIndex = 0;
                log.WeekIndex = 0;
                log.CurShowConfigIndex = 0;
            }
            log.SignDayIndex = Math.Clamp(log.SignDayIndex, 0, Days - 1);
            log.CurShowConfigIndex = Math.Clamp(log.CurShowConfigIndex, 0, LaterWeeks);
            return log;
        }
    }

    public bool IsCanSign => GetSignSaveData.LastSignTime.Date != TimeSystem.GetLoacalTime().Date;
    public bool IsNeedAutoPopUI => IsCanSign;

    public bool IsArriveLimitLv() => GetSaveModel.GetLv() >= GetAssetsManager.SigninUnlockLv;

    public void AddSignDay()
    {
        if (!IsCanSign)
            return;
        SignDaySaveData log = GetSignSaveData;
        log.LastSignTime = TimeSystem.GetLoacalTime().Date;
        log.SignDayIndex++;
        Get<TrackManager>().SignDayNum(log.SignDayIndex);
        if (log.SignDayIndex == Days)
        {
            log.SignDayIndex = 0;
            log.WeekIndex++;
            log.CurShowConfigIndex = LaterWeeks;
        }
        GetSaveModel.SaveSignDaySaveData();
        Get<MainUIExecutor>().RefreshMission();
    }

    public SignConfig? GetSignConfigBySaveData() => GetAssetsManager._signConfig.GetValueOrDefault(GetSignSaveData.CurShowConfigIndex);

    /// <summary>The day that is signed next.</summary>
    public SignInfo GetBagGiftBySaveData() => GetBagGiftBySaveData(GetSignSaveData.SignDayIndex);

    public SignInfo GetBagGiftBySaveData(int index) => GetSignConfigBySaveData()!.Infos[index];

    public IReadOnlyList<GiftSignInfo>? GetGiftBagListInfo() => GetGiftBagListInfo(GetSignSaveData.SignDayIndex);

    public IReadOnlyList<GiftSignInfo>? GetGiftBagListInfo(int index) => GetGiftBagByIndex(index)?.Infos;

    public GiftBag? GetGiftBagByIndex(int index) => GetAssetsManager._signGiftBags.GetValueOrDefault(GetBagGiftBySaveData(index).Id);

    public SignDayItemState GetSignDayItemState(int index) =>
        (index - GetSignSaveData.SignDayIndex) switch
        {
            0 when IsCanSign => SignDayItemState.Enable,
            -1 when !IsCanSign => SignDayItemState.OveredToday,
            < 0 => SignDayItemState.Overed,
            _ => SignDayItemState.Disable,
        };
}
