namespace Marivos;

/// <summary>What the saved game and the tables say of a port that is being developed.</summary>
public static class PortLedger
{
    public static int PercentAt(int portLevel) => 25 * portLevel - 25;

    extension(MarivosSaveModel save)
    {
        public int PortLevel(PortType port) => save.PortBuildingData.PortLevelDic.GetValueOrDefault(port, 1);

        /// <summary>Of what has been paid for, as the port's routes count it.</summary>
        public int PercentBuilt(PortType port) => PercentAt(save.PortLevel(port));

        public PortInvestDate InvestmentIn(PortType port) => save.PortBuildingData.PortInvestTime.GetOrAdd(port);

        public string InvestmentTimeLeft(PortType port) =>
            save.InvestmentIn(port) is { IsBeginCD: true } running ? Utils.HoursMinutesSeconds((long)running.TimeLeft().TotalSeconds) : "";

        public IReadOnlyList<PortInvertInfo> Routes(PortType port) =>
            save.ThisScope.Get<AssetsManager>().PortInvestComfigs.GetValueOrDefault(port)?.Infos ?? [];

        /// <summary>The one that is invested in.</summary>
        public PortInvertInfo? RouteOf(PortType port) =>
            save.Routes(port).FirstOrDefault(route => route.Level == save.InvestmentIn(port).level);

        public bool CanPayARoute(PortType port) =>
            save.Routes(port) is [var first, ..] && save.PropertySaveData.Invest >= first.InvestmentAmount;

        public PortInfo? NextConstruction(PortType port) =>
            save.ThisScope.Get<AssetsManager>().GetPortData(port)?.Infos.ElementAtOrDefault(save.PortLevel(port) - 1);

        public bool CanPayAConstruction(PortType port) =>
            save.NextConstruction(port) is { } next && save.GetCoin() >= new BigNum(next.ConsumptionNum);
    }
}
