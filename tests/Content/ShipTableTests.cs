namespace Marivos.Tests;

/// <summary>Buildings, decks, decorations and staff.</summary>
public abstract class ShipTableTests(string group) : Demands(group)
{
    private const int FirstRestaurant = 102001;
    private const int FirstWaiter = 300002;
    private const int WaterRoom = 102012;
    private const int PowerRoom = 102013;
    private const int EngineRoom = 101030;

    public sealed class GroupA() : ShipTableTests("A");

    public sealed class GroupB() : ShipTableTests("B");

    public sealed class GroupC() : ShipTableTests("C");

    private IEnumerable<BuildingConfig> Buildings => Assets.BuildingInfoDic.Values;

    [Fact]
    public void A_new_player_can_afford_what_the_guide_asks_for()
    {
        BuildingConfig? restaurant = Assets.GetBuildingInfo(FirstRestaurant);
        Must(restaurant is { BType: BuildingType.Restaurant, Floor: 1, ShadowID: 0 }, "first restaurant");
        Must(Assets.GetBuildingLvLimitConfig(FirstRestaurant) <= 1 && restaurant?.CoinCost <= Settings.BeginMoney, "first restaurant");
        Must(
            Assets.GetEmployeeConfig(FirstRestaurant)?.Employees.Any(post => post is { EId: FirstWaiter, Recruit: true }) == true,
            "waiter"
        );
        Must(Assets.GetEmployeeUpgradeConfig(FirstWaiter)?.Upgrades is [{ PayType: PayType.Money }, ..], "waiter");
        Must(Assets.GetDIYItemInfo(BuildingType.Restaurant, "Floor")?.Details is [_, { PayType: PayType.Money }, ..], "restaurant floor");
        Must(Assets.GetBuildingInfo(200000) is { BType: BuildingType.Foredeck, isDefault: true }, "foredeck");
        Must(Assets._BuildingUnlockingInfos.GetValueOrDefault(200002) is { Floor: 1 }, "first area");
    }

    [Theory]
    [InlineData(WaterRoom, BuildingType.LH_WaterRoom, EffectType.Water)]
    [InlineData(PowerRoom, BuildingType.LH_PowerRoom, EffectType.Power)]
    [InlineData(EngineRoom, BuildingType.LH_DynamicRoom, EffectType.OilMax)]
    public void The_hold_supplies_the_whole_ship(int id, BuildingType type, EffectType supply)
    {
        BuildingConfig room = Assert.Contains(id, Assets.BuildingInfoDic);
        Must(room.BType == type && room.Floor == -1, $"building {id}");
        Must(room.LvInfos.All(level => level.EffectType == supply && level.EffectValue > 0), $"building {id}");
        Must(Rise(room.LvInfos.Select(level => level.EffectValue)), $"a level of {id} brings nothing");
        IEnumerable<BuildingConfigLevel> all = Buildings.SelectMany(building => building.LvInfos);
        int most = room.LvInfos[^1].EffectValue;
        Must(supply != EffectType.Water || most >= all.Sum(level => level.WaterCost), "water");
        Must(supply != EffectType.Power || most >= all.Sum(level => level.ElectricCost), "power");
        Must(supply != EffectType.OilMax || most <= 999, "the oil gauge has three digits");
        Must(
            supply != EffectType.OilMax
                || Assets.GetPortDic().Values.All(port => port.OilCost <= (port.UnlockLevel == 1 ? room.LvInfos[0].EffectValue : most)),
            "the tank reaches every port"
        );
    }

    [Fact]
    public void Decks_and_areas_open_before_what_stands_on_them()
    {
        MustBeJust(Assets.GetFloorUnlockings.Keys, [-1, 2, 3], "locked decks");
        Must(Opens(-1) <= Opens(2) && Opens(2) <= Opens(3), "the padlocks open one after another");
        MustHave(Assets.FloorUnlockHintItemInfo.Where(hint => hint.Value.Count > 0).Select(hint => hint.Key), [-1, 2, 3], "deck hints");
        MustBeJust(Assets._BuildingUnlockingInfos.Keys, Range(200001, 200008), "areas");
        MustBeJust(Assets._buildingShadowInfos.Keys, Assets._BuildingUnlockingInfos.Keys, "areas with a building");
        MustBeJust(Assets._buildingOrderConfigList.Select(row => row.Id), Assets.BuildingInfoDic.Keys, "build order");
        Must(Assets._buildingOrderConfigList.SequenceEqual(Assets._buildingOrderConfigList.OrderBy(row => row.LevelLimit)), "build order");
        IEnumerable<BuildingConfig> asOneBuilds = Assets._buildingOrderConfigList.Select(row => Assets.BuildingInfoDic[row.Id]);
        foreach (var doors in asOneBuilds.Where(row => row.BNumber > 0).GroupBy(row => (row.BName, row.Floor), row => row.BNumber))
            Must(Rise(doors), $"the numbers of {doors.Key}");
        Must(Differ(Buildings.Where(row => row.Tag == BuildingTag.ServiceCounter).Select(row => row.Floor)), "one reception to a deck");
        foreach (BuildingConfig building in Buildings)
        {
            int offered = Assets.GetBuildingLvLimitConfig(building.Id);
            BuildingUnlockingInfo? area = Assets._BuildingUnlockingInfos.GetValueOrDefault(building.ShadowID);
            Must(building is { Floor: -1 or 1 or 2 or 3, Id: > 3 }, $"building {building.Id}, which shares its ids with the decks");
            Must(offered <= Assets.MarivosMaxLv && (building.isDefault || Opens(building.Floor) <= offered), $"building {building.Id}");
            Must(area == null || area.Level <= offered && area.Floor == building.Floor, $"building {building.Id}");
        }

        int Opens(int deck) => Assets.GetFloorUnlockings.GetValueOrDefault(deck)?.Level ?? 0;
    }

    [Fact]
    public void Every_level_of_a_building_can_be_reached_and_is_worth_it()
    {
        int quickestTask = Rows<BehaviorTimeInfo>("AnimationConfig").Min(row => row.Value[0]);
        foreach (BuildingConfig building in Buildings)
        {
            string what = $"building {building.Id}";
            Must(building.LvInfos.Count > 0 && CountFrom(1, building.LvInfos.Select(level => level.Level)), what);
            Must((Assets.GetBuildingUpgradeConfig(building.BType)?.Upgrade.Count ?? 0) >= building.LvInfos.Count - 1, what);
            Must(building.IsGuestRoom == (building.Tag == BuildingTag.GuestRoom), what);
            Must(building.Tag == BuildingTag.ServiceCounter || Rise(building.LvInfos.Select(level => level.CoinCost)), what);
            foreach (BuildingConfigLevel level in building.LvInfos)
            {
                Must(level is { CoinCost: >= 0, UpgradeTime: >= 0, WaterCost: >= 0, ElectricCost: >= 0 }, what);
                Must(Effect(level, EffectType.Speed) < quickestTask, what);
                if (building.IsGuestRoom)
                    Must(building.ResidentCoefficient > 0 && Effect(level, EffectType.ChargingTime) > 0, what);
                if (building.IsGuestRoom)
                    Must(Effect(level, EffectType.Capacity) > 0, what);
                if (building.Tag == BuildingTag.ConsumptionPlace)
                    Must(Effect(level, EffectType.Coin) > 0 && Assets.GetBuildingOfflineRevenue(building.BType, level.Level) > 0, what);
            }
            if (building.Tag == BuildingTag.ConsumptionPlace)
                Must(Rise(building.LvInfos.Select(level => Effect(level, EffectType.Coin))), what);
        }

        static int Effect(BuildingConfigLevel level, EffectType type) =>
            level.Effects.LastOrDefault(effect => effect.EffectType == type)?.EffectValue ?? 0;
    }

    [Fact]
    public void A_decoration_has_a_free_first_choice_and_a_price_for_the_others()
    {
        foreach (DIYItemInfo slot in Assets._diyItemInfoDic.Values.SelectMany(slots => slots.Values))
        {
            string what = $"decoration {slot.ID} of {slot.BType}";
            Must(Assets.GetBuildingCount(slot.BType) > 0, what);
            Must(
                slot is { Details: [{ Value: 0 }, ..], Defaults.Count: > 0 } && CountFrom(0, slot.Details.Select(each => each.Order)),
                what
            );
            Must(
                slot.Details.Skip(1).All(choice => choice is { PayType: PayType.Money or PayType.Diamond or PayType.video, Value: > 0 }),
                what
            );
        }
    }

    [Fact]
    public void Every_post_has_somebody_with_ten_levels()
    {
        IReadOnlyList<BehaviorTimeInfo> times = Rows<BehaviorTimeInfo>("AnimationConfig");
        foreach (BehaviorTimeInfo time in times)
            Must(time.Value is [>= 1] or [>= 1, _] && time.Value[0] <= time.Value[^1], $"behaviour {time.Id}");
        Must(Assets.GetFirstBehaviorTime(9057) >= 4, "the pins need their time to fall");
        foreach (EmployeeConfig crew in Rows<EmployeeConfig>("EmployeeConfig"))
        {
            BuildingConfig? building = Assets.GetBuildingInfo(crew.BId);
            Must(building != null && (building.Floor == -1 || crew.Employees.Any(post => post.Recruit)), $"crew of {crew.BId}");
            Must(crew.Employees.Count > 0 && Differ(crew.Employees.Select(post => post.EId)), $"crew of {crew.BId}");
            foreach (EmployeeInfo post in crew.Employees)
                Must(Assets.GetEmployeeUpgradeConfig(post.EId)?.EType == post.EType, $"staff {post.EId}");
        }
        foreach (EmployeeUpgradeConfig member in Rows<EmployeeUpgradeConfig>("EmployeeUpgrade"))
        {
            string what = $"staff {member.EId}";
            Must(member.MaxLv >= 10 && CountFrom(1, member.Upgrades.Select(level => level.Lv)), what);
            Must(times.Any(time => time.Id == member.AnimationId), what);
            foreach (EmployeeUpgradeInfo level in member.Upgrades)
            {
                Must(Currency.Of(level.PayType) != null && level.Skill.Count is 1 or 2, what);
                Must(level.Skill.Select(skill => skill.Type).SequenceEqual(member.Upgrades[0].Skill.Select(skill => skill.Type)), what);
                Must(level.Skill.All(skill => skill is { Value: > 0 } or { Type: EmployeeSkill.CoinCapacity, Value: -1 }), what);
            }
        }
    }

    [Fact]
    public void Each_deck_has_its_manager_and_the_night_its_five_assistants()
    {
        MustBeJust(Assets.LobbyManagerConfigDic.Keys, [1, 2, 3], "lobby managers");
        foreach (LobbyManagerConfig manager in Assets.LobbyManagerConfigDic.Values)
        {
            Must(manager.ManageSpan > 0 && manager.ManageSpan % 60 == 0, $"manager {manager.Id}");
            Must(manager.MaxLv > 0 && manager.Infos.All(level => level.Storage is -1 or > 0), $"manager {manager.Id}");
        }
        Must(Assets.OfflineLvUpConfigs.Keys.SequenceEqual(Enum.GetValues<OfflineRoleType>()), "assistants");
        Must(Assets.OfflineLvUpConfigs.Values.First().CostType == CostType.Free, "the first assistant");
        foreach (OfflineLvUpConfig assistant in Assets.OfflineLvUpConfigs.Values)
            Must(assistant is { Duration: > 0, Coefficient: >= 0 and <= 1 }, $"assistant {assistant.AssistantId}");
    }
}
