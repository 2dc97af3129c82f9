namespace Marivos.Tests;

/// <summary>Ship levels, missions, rewards and the shop.</summary>
public abstract class ProgressTableTests(string group) : Demands(group)
{
    public sealed class GroupA() : ProgressTableTests("A");

    public sealed class GroupB() : ProgressTableTests("B");

    public sealed class GroupC() : ProgressTableTests("C");

    private IReadOnlyList<MarivosLvInfo> Levels => Rows<MarivosLvInfo>("LevelExpConfig");
    private IReadOnlyList<MissionConfig> Missions => Rows<MissionConfig>("TaskData");
    private IEnumerable<GiftConfig> Gifts => Assets.allGiftConfigs.Values;

    [Fact]
    public void Levels_rise_from_one_and_each_feature_opens_once()
    {
        Must(CountFrom(1, Levels.Select(level => level.Level)) && Levels[0].PeopleUnlock > 0, "levels");
        Must(Levels[^1].ExpDemand == -1 && Levels.SkipLast(1).All(level => level.ExpDemand > 0), "experience");
        Must(Levels.All(level => level is { BasicReward: > 0, UnderlyingEarning: > 0, Certificate: >= 1 }), "rewards");
        Must(Rise(Levels.Select(level => level.BasicReward)), "rewards");
        Must(Assets.SigninUnlockLv != Assets.TurntableUnlockLv, "a level introduces one feature");
        string[] repeated = [nameof(MarivosLvInfo.BuildingUnlock), nameof(MarivosLvInfo.PortUnlock)];
        foreach (var flag in typeof(MarivosLvInfo).GetProperties().Where(each => each.PropertyType == typeof(bool)))
            Must(repeated.Contains(flag.Name) || Levels.Count(level => flag.GetValue(level) is true) == 1, flag.Name);
    }

    [Fact]
    public void No_reward_overflows_even_tenfold()
    {
        IEnumerable<float> factors =
        [
            .. Assets._goodsConfig[GoodsType.coin].Select(goods => goods.Value),
            .. Rewards().Except(PassRewards()).Where(reward => reward.Type == GoodsType.coin).Select(reward => reward.Value),
            .. Assets.PortInvestComfigs.Values.SelectMany(port => port.Infos).Select(route => route.ReturnAmount),
            .. Assets.EventControlConfigDic.Values.SelectMany(row => row.Events).SelectMany(detail => detail.CoinReward),
        ];
        Must(10.0 * factors.Max() * Levels[^1].BasicReward < int.MaxValue, $"{factors.Max()} times the basic reward");
    }

    [Fact]
    public void The_guide_finds_its_missions()
    {
        MustHave(Missions.Select(mission => mission.Id), [900003, 900004, 900017, 910000], "missions");
        MustBeJust(
            Missions.Where(mission => mission is { FrontId: 0, Level: <= 1 }).Select(mission => mission.Id),
            [Missions[0].Id],
            "at the start"
        );
        Must(Missions[0] is { Type: MissionType.Build, BId: 102001 }, "the first mission is done when the first guest has paid");
        Must(
            Missions.Any(mission => mission is { Type: MissionType.UnlockEmployee, EId: 300002, Level: 1, FrontId: 900002 or 900003 }),
            "waiter"
        );
        Must(Missions.Any(mission => mission is { Prompt: true, Level: <= 2 }), "an early mission switches the red marks on");
        Must(Assets.GetMissionConfig(910008) is { IsDaily: true, Type: MissionType.Turntable }, "daily missions");
        Must(Assets.DailyMissionConfigDic.Values.Any(mission => mission.Type == MissionType.WatchVideo), "daily missions");
        Must(Range(900319, 900321).All(id => Assets.GetMissionConfig(id) == null), "retired missions");
    }

    /// <summary>The chains run side by side, so within a level only its own chain can make a mission wait.</summary>
    [Fact]
    public void A_mission_about_a_room_comes_after_the_one_that_builds_it()
    {
        foreach (MissionConfig build in Missions.Where(mission => mission.Type == MissionType.Build))
        foreach (MissionConfig mission in Missions.Where(mission => mission.BId == build.BId && mission.Level <= build.Level))
            Must(LeadsTo(build, mission), $"mission {mission.Id}");

        bool LeadsTo(MissionConfig first, MissionConfig? later) =>
            later != null && (later.Id == first.Id || LeadsTo(first, Assets.GetMissionConfig(later.FrontId)));
    }

    [Fact]
    public void Missions_form_chains_that_can_be_done_and_lead_to_the_top_level()
    {
        foreach (MissionConfig mission in Missions.Concat(Assets.DailyMissionConfigDic.Values))
        {
            string what = $"mission {mission.Id}";
            MissionConfig? before = Assets.GetMissionConfig(mission.FrontId);
            BuildingConfig? building = Assets.GetBuildingInfo(mission.BId);
            Must(mission.FrontId == 0 || before != null && before.PostId.Contains(mission.Id) && before.Level <= mission.Level, what);
            Must(mission.PostId.All(id => Assets.GetMissionConfig(id)?.FrontId == mission.Id), what);
            Must(mission.Value > 0 && mission.Level < Assets.MarivosMaxLv, what);
            int[] rewards = [mission.ExpReward, mission.CoinReward, mission.DiamondReward, mission.InvestReward, mission.CertificateReward];
            Must(rewards.Count(reward => reward > 0) <= 4, what);
            if (mission.Type is MissionType.Build or MissionType.BuildUpgrade or MissionType.UnlockEmployee or MissionType.EmployeeLevel)
                Must(building?.BType == mission.BType && Assets.GetBuildingLvLimitConfig(mission.BId) <= mission.Level, what);
            if (mission.Type is MissionType.UnlockEmployee or MissionType.EmployeeLevel)
                Must(Assets.GetEmployeeConfig(mission.BId)?.Employees.Any(post => post.EId == mission.EId) == true, what);
            if (mission.Type is MissionType.BuildUpgrade)
                Must(mission.Value >= 2 && mission.Value <= building?.LvInfos.Count, what);
            if (mission.Type is MissionType.EmployeeLevel)
                Must(mission.Value >= 2 && mission.Value <= Assets.GetEmployeeUpgradeConfig(mission.EId)?.MaxLv, what);
            if (mission.Type is MissionType.UnlockArea)
                Must(Assets._BuildingUnlockingInfos.GetValueOrDefault(mission.AreaId)?.Level <= mission.Level, what);
        }
        List<MissionConfig> reached = [.. Missions.Where(mission => mission.FrontId == 0)];
        for (int i = 0; i < reached.Count && reached.Count <= Missions.Count; i++)
            reached.AddRange(reached[i].PostId.Select(Assets.GetMissionConfig).OfType<MissionConfig>());
        MustHave(reached.Select(mission => mission.Id), Missions.Select(mission => mission.Id), "missions that a chain leads to");
        foreach (int level in Range(1, Assets.MarivosMaxLv - 1))
            Must(
                Missions.Where(mission => mission.Level <= level).Sum(mission => mission.ExpReward)
                    >= Levels.Take(level).Sum(row => row.ExpDemand),
                $"experience of level {level}"
            );
    }

    [Fact]
    public void Wheel_log_and_pass_fit_their_screens()
    {
        GoodsType[] money = [.. Currency.All.Select(currency => currency.Goods)];
        MustBeJust(Assets._rewardWheelConfig.Keys, [0, 1, 2], "wheels");
        foreach (WheelConfig wheel in Assets._rewardWheelConfig.Values)
        {
            Must(wheel.Infos.Count == 8 && wheel.Infos.Sum(prize => prize.Weight) > 0, $"wheel {wheel.PoolID}");
            MustHave(money, wheel.Infos.Select(prize => prize.TypeId), $"kinds that wheel {wheel.PoolID} can pay");
        }
        MustBeJust(Assets._signConfig.Keys, [0, 1], "periods of the log");
        foreach (SignConfig period in Assets._signConfig.Values)
            Must(period.Infos.Count == 7 && period.Infos.All(day => Assets._signGiftBags.ContainsKey(day.Id)), $"period {period.PeriodID}");
        foreach (GiftBag bag in Assets._signGiftBags.Values)
            Must(
                bag.Infos.Count > 0 && bag.Infos.All(goods => goods.Type != GoodsType.Invest && money.Contains(goods.Type)),
                $"bag {bag.GiftBagId}"
            );
        MustBeJust(Assets._passCardGiftBagConfig.Keys, [1, 2, 3], "lanes of the pass");
        foreach (PassCardConfig lane in Assets._passCardGiftBagConfig.Values)
        {
            IEnumerable<int> levels = lane.Infos.Select(tier => tier.Level);
            Must(lane.Infos is [_, .., { Level: 50 }] && Rise(levels), $"lane {lane.Id}");
            Must(levels.SequenceEqual(Assets._passCardGiftBagConfig[1].Infos.Select(tier => tier.Level)), $"lane {lane.Id}");
            MustHave(
                [GoodsType.coin, GoodsType.diamond, GoodsType.Oil, GoodsType.EmployeeCertificate, GoodsType.DIYShin],
                lane.Infos.Select(tier => (GoodsType)tier.GoodsType),
                $"kinds that lane {lane.Id} can pay"
            );
        }
    }

    [Fact]
    public void Each_row_has_its_place_on_a_screen_with_a_fixed_number_of_them()
    {
        DailyGiftPanel daily = Screen<DailyGiftPanel>();
        Must(Assets.gift_dailyCount.Count <= daily.countItem.Count, "prizes of the daily gifts");
        Must(Assets.gift_daily.Count <= daily.dailyPayItem.Count, "daily gifts");
        Must(Assets.OfflineLvUpConfigs.Count <= Screen<OfflineRewardPanel>().toggles.Count, "assistants");
        int mostLines = Gifts.Max(gift => PackGoods.I.Of(gift).Count);
        Must(mostLines <= Screen<PurchaseConfirmPanel>().goodsLines.Count, "goods in a pack");

        T Screen<T>()
            where T : UIPanel => new Prefab(Get<Catalogue>(), typeof(T).Name).Instantiate<T>();
    }

    [Fact]
    public void Whatever_is_given_exists()
    {
        foreach ((string what, GoodsType type, float value, string slot, int order) in Rewards())
        {
            Must(value > 0 || type is GoodsType.Gift or GoodsType.Skin, what);
            if (type == GoodsType.Visitor)
                Must(Assets.GetVisitorConfig((RoleType)value) != null, what);
            if (type == GoodsType.DIYShin)
                Must(
                    Assets.GetBuildingInfo((int)value) is { } room && order < Assets.GetDIYItemInfo(room.BType, slot)?.Details.Count,
                    what
                );
        }
        MustHave(Assets.allGiftConfigs.Keys.Append(""), Gifts.SelectMany(gift => gift.Infos).Select(part => part.GiftId), "packs in packs");
    }

    [Fact]
    public void The_shop_has_what_its_screens_ask_for()
    {
        Must(Assets._goodsConfig.Keys.SequenceEqual(ShopPanel.Currencies.Select(currency => currency.Goods)), "the order of the tabs");
        Must(Assets._goodsValue.Values.All(goods => goods is { Value: > 0, Price: > 0, Icon: not "" }), "goods");
        foreach (string id in (string[])["inapp_cash_0", "inapp_oil_0", "inapp_diamond_0"])
            Must(Assets._goodsValue.GetValueOrDefault(id)?.CostType == CostType.Ad, id);
        foreach (string id in (string[])["inapp_cash_1", "inapp_oil_1", "inapp_staff_1", "inapp_staff_2"])
            Must(Assets._goodsValue.GetValueOrDefault(id)?.CostType == CostType.Diamond, id);
        MustHave(Assets._goodsValue.Keys, ["inapp_diamond_1"], "goods");
        MustHave(
            Gifts.Select(gift => (gift.Id, gift.Type)),
            [
                ("gift_sailing_b", GiftType.Gift_Sailing),
                ("gift_navigation_b", GiftType.Gift_Sailing),
                ("gift_luxurious_b", GiftType.Gift_Sailing),
                ("gift_recharge_a", GiftType.Gift_Recharge),
                ("gift_interstitial_a", GiftType.NoAD_Interstitial),
                ("gift_halloween_a", GiftType.Hallowmas_Skin),
                ("gift_christmas_a", GiftType.Christmas_Skin),
                ("gift_christmas_b", GiftType.Frog_Skin),
                ("dawn_pack_a", GiftType.Aurora_Skin),
                ("gift_boatman_b", GiftType.gift_boatman_b),
            ],
            "packs"
        );
        Must(Gifts.All(gift => gift.Quota > 0), "packs");
        Must(Assets.gift_daily.Count >= 3 && Assets.gift_limitedtime.Count >= 4, "packs");
        Must(Assets.gift_limitedtime.Values.Any(gift => gift.CostType == CostType.Ad), "the red mark of the timed packs");
        Must(Assets._giftValue.Values.All(parts => parts.Any(part => part.GoodsType == GoodsType.diamond)), "packs with a hull");
        MustBeJust(
            Assets.gift_skinMerge.Values.SelectMany(gift => gift.Infos).Select(part => part.GiftId),
            ["gift_halloween_a", "gift_christmas_a", "gift_christmas_b"],
            "the bundle of hulls"
        );
        MustHave(
            Assets._giftTimeConfigs.Values.Where(time => time.LimitedTime > 0).Select(time => time.Type),
            [GiftType.Gift_Daily, GiftType.Gift_Limitedtime, GiftType.gift_Endless, GiftType.ShinMergeGift],
            "times of the offers"
        );
        Must(Assets.gift_endless.Count >= 8 && CountFrom(1, Assets.gift_endless.Select(link => link.Id)), "chain of gifts");
        Must(Assets.gift_endless.All(link => link.CostType == CostType.InApp == (link.InappId != "")), "chain of gifts");
        MustHave(Assets.gift_endlessInapp.Keys, Range(1, 6).Select(n => $"gift_endless_{n}_b"), "chain of gifts");
        Must(
            Assets.piggyBankConfig is [{ GoodsValue1: > 0, Proportion: > 0, Quota: 1 } pig, ..] && pig.GoodsValue1 < pig.GoodsValue2,
            "pig"
        );
        Must(Rise(Assets.gift_dailyCount.Values.Select(step => step.ExpDemand)), "daily gifts");
        Must(
            Assets.gift_dailyCount.Values.All(step =>
                step.Infos is [{ GoodsType: GoodsType.coin or GoodsType.diamond or GoodsType.EmployeeCertificate }, ..]
            ),
            "daily gifts"
        );
        MustBeJust(Assets.MarivosSkinConfigs.Select(skin => (int)skin.Id), Range(0, 4), "hulls");
        Must(Assets.MarivosSkinConfigs.All(skin => skin.StaminaDeratePer is >= 0 and < 100), "hulls");
        Must(Assets.SocialMediaConfigDic.Count is 0 or 5, "the page of channels shows all or isn't there");
        Must(Assets.SocialMediaConfigDic.Values.All(channel => channel.Url.StartsWith("https://", StringComparison.Ordinal)), "channels");
        Must(Assets.QuestionnaireConfigs.Count > 0 && Assets.QuestionnaireConfigs.All(each => each.Options.Count <= 4), "questions");
    }

    [Fact]
    public void The_store_prices_each_product_and_makes_no_diamonds_out_of_diamonds()
    {
        MustBeJust(
            Assets.StoreOffers.Keys,
            [
                .. Assets._goodsValue.Values.Where(row => row.CostType == CostType.InApp).Select(row => row.id),
                .. Gifts.Where(row => row.CostType == CostType.InApp).Select(row => row.Id),
                .. Assets.piggyBankConfig.Where(row => row.CostType == CostType.InApp).Select(row => row.Id),
                .. Assets.OfflineLvUpConfigs.Values.Where(row => row.CostType == CostType.InApp).Select(row => row.Id),
                .. Assets._passCardGiftBagConfig.Values.Where(row => row.CostType == (int)CostType.InApp).Select(row => row.InappId),
                .. Assets.gift_endlessInapp.Keys,
            ],
            "store"
        );
        foreach (StoreOffer offer in Assets.StoreOffers.Values)
        {
            int back =
                Assets
                    .allGiftConfigs.GetValueOrDefault(offer.Id)
                    ?.Infos.Where(part => part.GoodsType == GoodsType.diamond)
                    .Sum(part => part.GoodsValue)
                ?? 0;
            Must(offer.Times == 1 || offer.Diamonds > back, offer.Id);
        }
    }

    /// <summary>The badge of a progress pack is its worth in per cent of its price; any other says how many per cent are off.</summary>
    [Fact]
    public void Every_pack_costs_less_than_its_goods_do_in_the_shop_and_its_badge_is_true()
    {
        IEnumerable<GiftConfig> packs = Gifts.Where(gift =>
            gift is { CostType: CostType.InApp, Type: GiftType.Gift_Sailing or GiftType.Gift_Daily or GiftType.Gift_Limitedtime }
        );
        foreach (GiftConfig pack in packs)
            MustBeFair(
                pack.Id,
                pack.Type == GiftType.Gift_Sailing ? 100d / pack.Off : 1 - pack.Off / 100d,
                pack.Infos.Sum(part => Worth(part.GoodsType, part.GoodsValue, part.FacilitiesId, part.OrderId))
            );
        foreach (EndlessGiftConfig link in Assets.gift_endlessInapp.Values)
            MustBeFair(
                link.InappId,
                1 - link.Off / 100d,
                link.Infos.Sum(part => Worth(part.GoodsType, part.GoodsValue, part.FacilitiesId, part.OrderId))
            );
        foreach (GiftConfig bundle in Assets.gift_skinMerge.Values)
            Must(Price(bundle.Id) * 100 <= bundle.Infos.Sum(part => Price(part.GiftId)) * (100 - bundle.Off), bundle.Id);
        foreach (GiftConfig gift in Gifts.Where(gift => gift.CostType == CostType.InApp))
            Must(gift.VirtualPrice == Price(gift.Id), gift.Id);

        int Price(string id) => Assets.StoreOffers[id].Diamonds;

        void MustBeFair(string id, double promisedShare, double worth) =>
            Must(
                promisedShare < 1 && Price(id) <= Math.Round(promisedShare * worth, 2),
                $"{id} costs {Price(id)} and is worth {worth:0.#}"
            );

        // At the rate of the shop's smallest pack; a decoration at its price in its room.
        double Worth(GoodsType type, float amount, string piece, int order)
        {
            if (type != GoodsType.DIYShin)
                return amount * Assets._goodsConfig[type].Where(row => row.CostType == CostType.Diamond).Max(row => row.Price / row.Value);
            DIYItemDetail look = Assets.GetDIYItemInfo(Assets.GetBuildingInfo((int)amount)!.BType, piece)!.Details[order];
            return look.PayType == PayType.Diamond ? look.Value : 0;
        }
    }

    private sealed record Reward(string What, GoodsType Type, float Value, string Slot = "", int Order = 0);

    /// <summary>Only these give coins as an amount; everywhere else coins count in the level's basic reward.</summary>
    private IEnumerable<Reward> PassRewards() =>
        Assets
            ._passCardGiftBagConfig.Values.SelectMany(lane => lane.Infos)
            .Select(tier => new Reward(
                $"tier {tier.GiftBagId}",
                (GoodsType)tier.GoodsType,
                tier.GoodsValue,
                tier.FacilitiesId,
                tier.OrderId
            ));

    private IEnumerable<Reward> Rewards() =>
        [
            .. Gifts.SelectMany(gift =>
                gift.Infos.Select(part => new Reward(gift.Id, part.GoodsType, part.GoodsValue, part.FacilitiesId, part.OrderId))
            ),
            .. Assets.gift_endless.SelectMany(link =>
                link.Infos.Select(part => new Reward($"link {link.Id}", part.GoodsType, part.GoodsValue, part.FacilitiesId, part.OrderId))
            ),
            .. PassRewards(),
            .. Assets._rewardWheelConfig.Values.SelectMany(wheel =>
                wheel.Infos.Select(prize => new Reward($"wheel {wheel.PoolID}", prize.TypeId, prize.CoinCost))
            ),
            .. Assets._signGiftBags.Values.SelectMany(bag =>
                bag.Infos.Select(goods => new Reward($"bag {bag.GiftBagId}", goods.Type, goods.num))
            ),
        ];
}
