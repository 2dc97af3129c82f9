namespace Marivos;

// Hiring and training: as far as a mission asks, and beyond that with what it can spare.
public sealed partial class RobotPlayer
{
    /// <summary>The one whose card it has asked for.</summary>
    private Post? _post;

    /// <summary>0 while nobody is hired.</summary>
    private int RankOf(Post post) => Save.GetEmployeeSaveData(post.Room, post.Employee)?.Lv ?? 0;

    private bool CanSpareTraining(Post post) =>
        Assets.GetEmployeeUpgradeConfig(post.Employee)!.Upgrades.ElementAtOrDefault(RankOf(post)) is { } next
        && CanSpare(next.PayType, next.Cost);

    private bool HasPostToFill(Building room) => room.GetEmployUnlockTriggerDic().Keys.Any(id => CanSpareTraining(new Post(room.bId, id)));

    private bool PickPost(Building room)
    {
        foreach (EmployeeView marker in room.All<EmployeeView>())
        {
            _post = new Post(room.bId, marker.EmployeeId);
            if (marker.Shown && CanSpareTraining(_post) && TapOnce(marker.btn))
                return _robot.Within(2, () => FrontPanel() is not DiyPanel);
        }
        return false;
    }

    private bool Train(EmployeeInfoPanel card)
    {
        if (_post == null || card.lockBtn.Poor)
            return false;
        int before = RankOf(_post);
        bool wanted = _mission == null ? CanSpareTraining(_post) : before < _mission.MissionConfig.Value;
        if (!wanted || !_robot.TryTap(card.lockBtn))
            return false;
        return RankOf(_post) == before || Did(Deed.Staff);
    }

    private sealed record Post(int Room, int Employee);
}
