namespace Marivos;

// What the rest of the game calls when something has happened that a mission may ask for.
public sealed partial class MissionManager
{
    public void AddSailCount() => CountAndShow(ref Record.SailCount, 1);

    public void AddFindGoodsCount() => CountAndShow(ref Record.FindGoodsCount, 1);

    public void AddRecruitmentCumulativeStar(int value) => CountAndShow(ref Record.RecruitmentCumulativeStar, value);

    public void SetIncentiveVideoCount()
    {
        Record.IncentiveVideoCount++;
        Save.SaveMissionData();
        if (Record.IncentiveVideoCount == _targetVideoCount)
            Congratulate();
    }

    public void AddPortInvest()
    {
        Record.PortInvestCount++;
        Save.SaveMissionData();
        if (FindMissionConfigByType(MissionType.PortInvestCount) is { } row && CountOf(row) == row.Value)
            Congratulate();
    }

    public void SetOpenIllustratedMark()
    {
        if (Mark(ref Record.OpenIllustratedMark, MissionType.OpenIllustrated))
            Congratulate();
    }

    public void SetLoginMark()
    {
        if (Mark(ref Record.OpenLoginMark, MissionType.Login))
            NotifiRefreshUI();
    }

    public void QuestionnaireComplete()
    {
        Record.QuestionnaireMark = true;
        Save.SaveMissionData();
    }

    /// <summary>A coin mission comes or goes. Those that run beside it keep what they have.</summary>
    private void CountCoinsAnew(MissionConfig row)
    {
        Record.CarriedCoins.Remove(row.Id);
        foreach (MissionConfig other in _items.Select(item => item.MissionConfig))
            if (!row.IsDaily && other is { Type: MissionType.BuildingCollectCoin, IsDaily: false })
                Record.CarriedCoins[other.Id] = CoinsOf(other);
        Save.ResetBuildingEarnCoin(row.IsDaily);
    }

    /// <summary>A day ends. The missions of the chain have as long as they like, so each keeps what it has.</summary>
    private void CarryCountsOver()
    {
        foreach (MissionConfig row in _items.Where(item => !item.IsDaily).Select(item => item.MissionConfig))
            if (CountOf(row) is > 0 and var count)
                Record.CarriedCounts[row.Id] = count;
    }

    private int CountOf(MissionConfig row) => CountToday(row.Type).Plus(Record.CarriedCounts.GetValueOrDefault(row.Id));

    private int CountToday(MissionType type) =>
        type switch
        {
            MissionType.WatchVideo => Record.IncentiveVideoCount,
            MissionType.SailCount => Record.SailCount,
            MissionType.FindGoods => Record.FindGoodsCount,
            MissionType.DailyTaskCount => Record.DailyCompleteIds.Count,
            MissionType.RecruitmentCumulativeStar => Record.RecruitmentCumulativeStar,
            MissionType.PortInvestCount => Record.PortInvestCount,
            _ => 0,
        };

    private int CoinsOf(MissionConfig row) =>
        row.IsDaily
            ? Save.StatisticalSaveData.DailyBuildingEarnCoin
            : Save.StatisticalSaveData.BuildingEarnCoin.Plus(Record.CarriedCoins.GetValueOrDefault(row.Id));

    private void CountAndShow(ref int counter, int more)
    {
        counter = counter.Plus(more);
        Save.SaveMissionData();
        NotifiRefreshUI();
    }

    /// <summary>Counts only the first time, and only while a mission asks for it.</summary>
    private bool Mark(ref bool mark, MissionType type)
    {
        if (mark || FindMissionConfigByType(type) == null)
            return false;
        mark = true;
        Save.SaveMissionData();
        return true;
    }

    /// <summary>At once, over whatever screen has done it. The mission button says it again when it can be seen.</summary>
    private void Congratulate()
    {
        Get<ToastUIExecutor>().Say(R.Strings.Task_des_missioncompleted);
        NotifiRefreshUI();
    }
}
