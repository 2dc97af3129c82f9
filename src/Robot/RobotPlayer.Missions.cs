namespace Marivos;

// Missions come first: it takes their pay, follows their buttons when it can afford what they ask, and saves up for them.
public sealed partial class RobotPlayer
{
    private const int MostTries = 12;

    private readonly Dictionary<int, int> _tries = [];

    /// <summary>The one for whose sake it has left the main screen.</summary>
    private MissionItemInfo? _mission;

    private static bool IsDone(MissionItemInfo mission) => mission.ItemState == MissionItemState.Completed;

    private static bool NeedsEngineer(MissionItemInfo mission) =>
        mission is { ItemState: MissionItemState.NotStarted, MissionConfig.Type: MissionType.Build or MissionType.BuildUpgrade };

    private IReadOnlyList<MissionItemInfo> Missions() => _robot.Get<MissionManager>().Running;

    private bool OpenMissions(MainPanel main)
    {
        if ((Missions().FirstOrDefault(IsDone) ?? Missions().FirstOrDefault(IsDue)) is not { } mission || !_robot.TryTap(main.missionBtn))
            return false;
        _mission = mission;
        return true;
    }

    /// <summary>A new day's missions come only when somebody looks.</summary>
    private bool BrowseMissions(MainPanel main) => TapAndRest(main.missionBtn, 900);

    private bool IsDue(MissionItemInfo mission) =>
        mission.ItemState == MissionItemState.NotStarted
        && IsRested(mission)
        && mission.MissionConfig.Type switch
        {
            MissionType.Build or MissionType.BuildUpgrade => Buildings.HadIdleBuildEngineer
                && NextWork(mission.MissionConfig.BId) is { } work
                && Save.Affords(PayType.Money, work.CoinCost),
            MissionType.UnlockEmployee or MissionType.EmployeeLevel => Buildings.GetBuilding(mission.MissionConfig.BId)
                is { Data.BuildingState: BuildingState.None }
                && TrainingsLeft(mission).FirstOrDefault() is { } training
                && Save.Affords(training.PayType, training.Cost),
            MissionType.UnlockArea or MissionType.SignIn or MissionType.OpenIllustrated => true,
            MissionType.Login or MissionType.Questionnaire => true,
            MissionType.Turntable => _robot.Get<RewardWheelManager>().IsNeedAutoPopUI,
            _ => false,
        };

    private bool IsOpen(MissionType type) => Missions().Any(mission => mission.MissionConfig.Type == type && !IsDone(mission));

    /// <summary>None for a mission that is not about staff.</summary>
    private IEnumerable<EmployeeUpgradeInfo> TrainingsLeft(MissionItemInfo mission)
    {
        MissionConfig row = mission.MissionConfig;
        return row.EId == 0 ? [] : Assets.GetEmployeeUpgradeConfig(row.EId)!.Upgrades.Take(RankOf(PostOf(row))..row.Value);
    }

    private static Post PostOf(MissionConfig row) => new(row.BId, row.EId);

    private bool WorkOnMission(MissionPanel list)
    {
        if (_mission is not { } mission || _tried.Contains(list))
            return GoBack();
        if (list.All<MissionItem>().Find(item => item.Shown && item.Info == mission) is not { } card)
            return TapOnce(mission.IsDaily ? list.dailyMissionBtn : list.mainMissionBtn) || GoBack();
        if (!_robot.Within(Glance, () => _robot.Reach(card.ItemBtn) != null))
            return Scroll(list.scrollView, card);
        MissionConfig row = mission.MissionConfig;
        if (IsDone(mission))
        {
            Did(Deed.Mission);
            Diary.Note($"mission {row.Id} {row.Type} {Assets.GetBuildingInfo(row.BId)?.DisplayName}");
        }
        else if (Whims == null && (_tries[row.Id] = _tries.GetValueOrDefault(row.Id) + 1) > MostTries)
            throw new TimeoutException($"Mission {row.Id} does not get done");
        _rests[mission] = Now + 10;
        _tried.Add(list);
        _errand = NeedsEngineer(mission) ? Errand.Build : Errand.None;
        _post = row.EId == 0 ? null : PostOf(row);
        return _robot.TryTap(card.ItemBtn);
    }
}
