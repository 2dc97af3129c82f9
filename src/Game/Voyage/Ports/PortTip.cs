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
            var assets = ports.ThisScope.Get<AssetsManager>();
            ports.IsShowTip = CanInvest(save, assets, ports.IsShowTip);
            return ports.IsShowTip || RewardWaits(save.PortBuildingData) || CanBuild(save, assets);
        }
    }

    /// <summary>Once it has lit, the dot stays until the player has looked or an investment runs.</summary>
    private static bool CanInvest(MarivosSaveModel save, AssetsManager assets, bool remembered)
    {
        foreach ((PortType port, PortInvestDate investment) in save.PortBuildingData.PortInvestTime)
        {
            if (!save.SailingSaveData.UnLockPortDic.ContainsKey(port))
                continue;
            if (investment.IsBeginCD)
                remembered = false;
            else if (
                investment.IsReceive
                || assets.PortInvestComfigs.GetValueOrDefault(port)?.Infos is [var first, ..]
                    && save.PropertySaveData.Invest >= first.InvestmentAmount
            )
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

    private static bool CanBuild(MarivosSaveModel save, AssetsManager assets)
    {
        foreach (PortType port in save.SailingSaveData.UnLockPortDic.Keys)
            if (
                assets.GetPortData(port)?.Infos.ElementAtOrDefault(save.PortBuildingData.PortLevelDic.GetValueOrDefault(port) - 1)
                    is { } next
                && save.GetCoin() >= next.ConsumptionNum.ToBigNum()
            )
                return true;
        return false;
    }
}
