namespace Marivos;

/// <summary>Whoever closes a reward unread must find a way back to it. One that waits for many hours of play has none, and is an error.</summary>
public sealed class UntakenRewards
{
    private const double LongestWait = 5 * 3600;

    private Dictionary<string, double> _since = [];

    /// <param name="now">In seconds of play.</param>
    public void Look(MarivosSaveModel save, double now)
    {
        _since = Waiting(save).ToDictionary(reward => reward, reward => _since.GetValueOrDefault(reward, now));
        foreach (string lost in _since.Keys.Where(reward => now - _since[reward] > LongestWait).ToArray())
        {
            Log.Error($"Nobody finds the way to a reward: {lost}");
            _since[lost] = double.PositiveInfinity; // one fault is one error
        }
    }

    private static IEnumerable<string> Waiting(MarivosSaveModel save)
    {
        foreach (Building room in save.ThisScope.Get<BuildingManager>().GetAllBuildings())
            if (room.AutomateState())
                yield return $"crew of {room.bId}";
        foreach (MissionItemInfo mission in save.ThisScope.Get<MissionManager>().Running)
            if (mission.ItemState == MissionItemState.Completed)
                yield return $"mission {mission.MissionConfig.Id}";
        foreach ((PortType port, List<UnLockPortRawardInfo> chests) in save.PortBuildingData.UnLockPortRawardDic)
            if (chests.Exists(chest => chest.RawardState == UnLockPortRawardState.Claimable))
                yield return $"chest in {port}";
    }
}
