namespace Marivos.Tests;

/// <summary>Passengers, ports and what happens at sea.</summary>
public abstract class VoyageTableTests(string group) : Demands(group)
{
    public sealed class GroupA() : VoyageTableTests("A");

    public sealed class GroupB() : VoyageTableTests("B");

    public sealed class GroupC() : VoyageTableTests("C");

    private Dictionary<PortType, PortData> Ports => Assets.GetPortDic();

    [Fact]
    public void Every_passenger_has_a_row_and_every_special_one_a_page()
    {
        MustBeJust([.. Assets.SpecialRoleTypes, .. Assets.NormalRoleTypes], Enum.GetValues<RoleType>().Skip(1), "passengers");
        MustBeJust(Assets.NormalRoleTypes.Select(role => (int)role), Range(490001, 490006), "ordinary passengers");
        MustBeJust(Assets.GetRoleCollectionList(), Assets.SpecialRoleTypes, "guest book");
        foreach (VisitorConfig role in Rows<VisitorConfig>("VisitorConfig"))
        {
            Must(role.AdditionalBenefits is 0 or > 1, $"{role.RoleType} would pay less than others");
            Must(!role.IsSpecial || role is { HousingIncome: > 0, Duration: > 0, AdditionalBenefits: > 1 }, $"{role.RoleType}");
        }
        foreach (RoleCollectionConfig page in Assets._roleCollectionConfigDic.Values)
            Must(page is { Reward: > 0, Level: 1 or 2 or 3 } && (page.Port == PortType.None || Ports.ContainsKey(page.Port)), $"{page.Id}");
    }

    [Fact]
    public void Passengers_of_all_stars_can_be_drawn_for_every_voyage()
    {
        foreach (PortType start in Ports.Keys)
        {
            Must(Assets.GetRoleTypesInPort(start).Count > 0, $"passengers of {start}");
            foreach (PortType end in Ports.Keys)
                MustHave(
                    Assets.GetRoleTypesInPortBySoliciting(start, end).Select(Assets.GetRoleLevel),
                    [1, 2, 3],
                    $"stars, {start} to {end}"
                );
        }
        foreach (RecruitPoolID pool in Enum.GetValues<RecruitPoolID>())
            Must(Assets.GetRecruitConfigUpgrade(pool, 0) != null, $"pool {pool}");
        foreach (RecruitConfig pool in Rows<RecruitConfig>("RecruitData"))
        foreach (RecruitConfigUpgrade step in pool.Upgrade)
        {
            float[] promised = [step.Percentage1, step.Percentage2, step.Percentage3];
            Must(promised.Where(share => share < 1).Sum() < 1, $"pool {pool.PoolID}");
            if (pool.PoolID == RecruitPoolID.Diamond)
                Must(promised.Any(heads => heads >= 1), "whoever pays for stars gets one, however few places are free");
            MustBeJust(step.Weight.Select(weight => weight.Level), [0, 1, 2, 3], $"weights of pool {pool.PoolID}");
        }
    }

    [Fact]
    public void Ports_open_one_by_one_with_their_buildings_pages_and_routes()
    {
        MustBeJust(Ports.Keys, Enum.GetValues<PortType>().Where(port => port > PortType.AllPort), "ports");
        MustBeJust(
            Ports.Values.Where(port => port.UnlockLevel <= 1).Select(port => port.Id),
            [PortType.Miami, PortType.Boston],
            "first ports"
        );
        Must(Differ(Ports.Values.Select(port => port.UnlockLevel).Where(level => level > 1)), "a new level shows one port");
        MustBeJust(Assets._portCollectionConfigDic.Keys, Ports.Keys, "book of ports");
        MustBeJust(Assets.PortInvestComfigs.Keys, Ports.Keys, "trade routes");
        foreach (PortData port in Ports.Values)
            Must(port is { Infos.Count: 4, TimeCost: > 0, OilCost: > 0 } && port.UnlockLevel <= Assets.MarivosMaxLv, $"{port.Id}");
        foreach (PortInvestComfig port in Assets.PortInvestComfigs.Values)
        {
            Must(
                port.Infos is [{ Level: 1 }, ..] and [.., { Level: <= 5 }] && Rise(port.Infos.Select(route => route.Level)),
                $"routes of {port.Id}"
            );
            Must(port.Infos.All(route => route is { ReturnAmount: > 0, CDTime: > 0 }), $"routes of {port.Id}");
            Must(port.Infos.All(route => route.InvestmentAmount >= port.Infos[0].InvestmentAmount), $"routes of {port.Id}");
        }
    }

    /// <summary>The price is that of the next building whichever plot is picked, but the chest is the plot's own.</summary>
    [Fact]
    public void No_plot_of_a_port_pays_more_coins_than_it_costs_when_it_is_built_first()
    {
        foreach (PortData port in Ports.Values)
            Must(port.Infos.All(plot => plot.CoinReward <= port.Infos[0].ConsumptionNum), $"chests of {port.Id}");
    }

    /// <summary>The guide opens above level 3, points at the third card and can't be left.</summary>
    [Fact]
    public void The_third_trade_route_can_be_paid_at_level_four()
    {
        PortInvestComfig third = Assets.PortInvestComfigs.Values.ElementAt(2);
        Must(Ports[third.Id].UnlockLevel <= 4 && Ports.Values.Count(port => port.UnlockLevel <= 4) >= 3, $"{third.Id}");
        Must(Range(2, 4).Sum(level => Assets.GetMarivosLvInfo(level)!.LvUpinvest) >= third.Infos[0].InvestmentAmount, $"{third.Id}");
    }

    [Fact]
    public void Each_event_stands_in_its_group_with_all_its_rewards()
    {
        MustBeJust(Of(EventControlGroup.SailingEvent), [.. Range(7, 13), .. Range(24, 28)], "sights and flotsam");
        MustBeJust(Of(EventControlGroup.FindTreasure), [1, .. Range(15, 20)], "finds");
        MustBeJust(Of(EventControlGroup.TipEvent), Range(21, 23), "tips");
        Must(Differ(Assets.EventControlConfigDic.Values.SelectMany(row => row.Events).Select(detail => detail.Id)), "events");
        foreach ((EventControlGroup kind, EventControlConfig row) in Assets.EventControlConfigDic)
        foreach (EventControlDetail detail in row.Events)
        {
            string what = $"{detail.EventType}";
            Must(detail.EventCloseTime >= 30 && detail.EventCloseTime == row.Events[0].EventCloseTime, what);
            Must(detail is { Weight: > 0, MaxCount: > 0, Duration: > 0, RewardMultiplier: > 0, GameMultply.Count: 3 }, what);
            Must(detail is { CoinReward.Count: 2, DiamondReward.Count: 2, CertificateReward.Count: 2, InvestReward.Count: > 0 }, what);
            Must(kind != EventControlGroup.SailingEvent || Settings.EventInterval1 >= detail.Duration + 10, what);
            Must(kind != EventControlGroup.SailingEvent || detail.EventTexture != "", what);
            Must(kind != EventControlGroup.TipEvent || detail.RoleTypes.Count > 0, what);
        }

        IEnumerable<int> Of(EventControlGroup kind) =>
            Assets.EventDetailGroupDic.Where(each => each.Value == kind).Select(each => (int)each.Key);
    }

    [Fact]
    public void The_books_can_be_filled()
    {
        MustBeJust(Assets._eventCollectionConfigDic.Keys, [.. Range(7, 13), .. Range(21, 28)], "book of sights");
        foreach (EventCollectionConfig page in Assets._eventCollectionConfigDic.Values)
            Must(page.Id == (int)page.EventType && page.Reward > 0, $"{page.EventType}");
        foreach (PortCollectionConfig page in Assets._portCollectionConfigDic.Values)
            Must(page.Reward > 0, $"{page.Id}");
        Must(Differ(Assets.CollectProgressDictionary.Values.SelectMany(steps => steps).Select(step => step.Id)), "milestones");
        Reaches(IllustratedType.Person, Assets.GetRoleCollectionList().Count);
        Reaches(IllustratedType.SpecialEvent, Assets._eventCollectionConfigDic.Count);
        // The ports have no tab, so a milestone that was reached could never be taken and its red mark would stay.
        Must(Assets.CollectProgressDictionary.GetValueOrDefault(IllustratedType.Port)?[0].Value > Ports.Count, "milestones of the ports");

        void Reaches(IllustratedType book, int pages) =>
            Must(
                Assets.CollectProgressDictionary.GetValueOrDefault(book) is [.., var last] steps
                    && Rise(steps.Select(step => step.Value))
                    && last.Value > 0
                    && last.Value <= pages,
                $"milestones of {book}"
            );
    }

    [Fact]
    public void The_settings_leave_nothing_at_zero_that_divides_or_limits()
    {
        Must(Settings is { StaminaRecoverInterval: > 0, StaminaRecoverValue: > 0 }, "oil");
        Must(Settings is { GameSpeedUp: > 1, SpeedUpDua: > 0, SpeedUpDiamondCost: > 0, BuildSpeedUpMinute: >= 1 and <= 5 }, "hurrying");
        Must(Settings is { FirstMarivoTime: > 30 }, "the count-down of an arrival starts at 30");
        Must(Settings is { EventInterval1: > 0, EventInterval2: > 0, EventInterval3: > 0, EventAdditionalMax: >= 0 }, "events");
        Must(Settings is { CoinAdLimit: > 0, StaminaAdLimit: > 0, DiamondAdLimit: > 0, TurntableADLimit: > 0 }, "sponsor breaks");
        Must(Settings is { ForedeckCapacity: > 0 and <= 23, StrollStay: > 0 }, "strolling");
    }
}
