namespace Marivos;

/// <summary>The red dot that calls the player to the ports.</summary>
public static class PortTip
{
    extension(PortBuildingManager ports)
    {
        /// <summary>An investment, a reward or a building is within reach.</summary>
        public bool HasSomethingToDo()
        {
            var save = ports.ThisScope.Get<MarivosSaveModel>();
            ports.IsShowTip = CanInvest(save, ports.IsShowTip);
            return ports.IsShowTip || RewardWaits(save.PortBuildingData) || CanBuild(save);
        }
    }

    /// <summary>Once it has lit, the dot stays until the player has looked or an investment runs.</summary>
    private static bool CanInvest(MarivosSaveModel save, bool remembered)
    {
        foreach ((PortType port, PortInvestDate investment) in save.PortBuildingData.PortInvestTime)
        {
            if (!save.SailingSaveData.UnLockPortDic.ContainsKey(port))
                continue;
            if (investment.IsBeginCD)
                remembered = false;
            else if (investment.IsReceive || save.CanPayARoute(port))
                return true;
        }
        return remembered;
    }

    private static bool RewardWaits(PortBuildingData record)
    {
        foreach (List<UnLockPortRawardInfo> rewards in record.UnLockPortRawardDic.Values)
            if (rewards.Exists(reward => reward.RawardState == UnLockPortRawardState.Claimable))
                return true;
        return false;
    }

    private static bool CanBuild(MarivosSaveModel save)
    {
        foreach (PortType port in save.SailingSaveData.UnLockPortDic.Keys)
            if (save.CanPayAConstruction(port))
                return true;
        return false;
    }
}
