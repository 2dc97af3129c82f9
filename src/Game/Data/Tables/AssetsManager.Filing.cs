namespace Marivos;

// How the rows of each table get into the indexes. A broken table or a key that stands twice is logged and left out.
public sealed partial class AssetsManager
{
    /// <summary>No table looks at another one, so the order in which they arrive doesn't matter.</summary>
    public void LoadAllJson()
    {
        LoadJsonFile<VisitorConfig>("VisitorConfig", FileVisitor);
        LoadJsonFile<BehaviorTimeInfo>("AnimationConfig", row => _behaviorTimeInfoDic.TryAdd(row.Id, row));
        LoadJsonFile<BuildingUpgradeConfig>("BuildingUpgradeConfig", row => _buildingUpgradeDic.TryAdd(row.BType, row));
        LoadJsonFile<MarivosLvInfo>("LevelExpConfig", FileLevel, done: () => Save.CorrectionMarivosLv(MarivosMaxLv));
        LoadJsonFile<MissionConfig>("TaskData", FileMainMission, hadValueC: true);
        LoadJsonFile<MissionConfig>("TaskDailyData", row => FileDailyMission(row with { IsDaily = true }));
        LoadJsonFile<GoodsConfig>("GoodsConfig", FileGoods, hadValueB: true);
        LoadJsonFile<PassCardConfig>("PassConfig", row => _passCardGiftBagConfig.TryAdd(row.Id, row with { Iosid = "" }));
        LoadJsonFile<GiftConfig>("GiftConfig", FileGift);
        LoadJsonFile<DailyConfig>("DailyConfig", row => gift_dailyCount.TryAdd(row.ID, row));
        LoadJsonFile<EndlessGiftConfig>(
            "EndlessConfig",
            row => (row.CostType != CostType.InApp || gift_endlessInapp.TryAdd(row.InappId, row)) && Append(gift_endless, row)
        );
        LoadJsonFile<PiggyBankConfig>("PiggyBankConfig", row => Append(piggyBankConfig, row));
        LoadJsonFile<GiftTimeConfig>("GiftTimeConfig", row => _giftTimeConfigs.TryAdd(row.Type, row));
        LoadJsonFile<RoleCollectionConfig>("RoleCollectionData", FileRolePage);
        LoadJsonFile<DIYItemInfo>("DIYItemConfig", row => Under(_diyItemInfoDic, row.BType).TryAdd(row.ID, row));
        LoadJsonFile<PortData>("PortData", row => _portDataDic.TryAdd(row.Id, row));
        LoadJsonFile<MarivosSkinConfig>(
            "MarivosSkinConfig",
            row => _marivosSkinConfigDic.TryAdd(row.Id, row) && Append(MarivosSkinConfigs, row)
        );
        LoadJsonFile<EventControlConfig>("EventControl", FileEventGroup, hadValueB: true, hadValueC: true);
        LoadJsonFile<FloorUnlockHintItemConfig>("FloorUnlockHintItemConfig", row => FloorUnlockHintItemInfo.TryAdd(row.FloorId, row.Infos));
        LoadJsonFile<EventCollectionConfig>("EventCollectionData", row => _eventCollectionConfigDic.TryAdd(row.Id, row));
        LoadJsonFile<PortCollectionConfig>("PortCollectionData", row => _portCollectionConfigDic.TryAdd(row.Id, row));
        LoadJsonFile<IconcollectionprogressItem>("Iconcollectionprogress", row => Append(Under(CollectProgressDictionary, row.BType), row));
        LoadJsonFile<OfflineRevenue>("OfflineRevenue", FileOfflineRevenue);
        LoadJsonFile<EmployeeConfig>("EmployeeConfig", row => _employeeConfigDic.TryAdd(row.BId, row));
        LoadJsonFile<EmployeeUpgradeConfig>("EmployeeUpgrade", row => _employeeUpgradeConfigDic.TryAdd(row.EId, row), hadValueC: true);
        LoadJsonFile<WheelConfig>("Turntable", row => _rewardWheelConfig.TryAdd(row.PoolID, row), hadValueB: true);
        LoadJsonFile<SignConfig>("Activity", row => _signConfig.TryAdd(row.PeriodID, row));
        LoadJsonFile<GiftBag>("Commodity", row => _signGiftBags.TryAdd(row.GiftBagId, row));
        LoadJsonFile<BuildingUnlockingInfo>("BuildingUnlocking", row => _BuildingUnlockingInfos.TryAdd(row.ShadowID, row));
        LoadJsonFile<RecruitConfig>("RecruitData", row => _recruitConfigDic.TryAdd(row.PoolID, row));
        LoadJsonFile<FloorUnlocking>("FloorUnlocking", row => GetFloorUnlockings.TryAdd(row.ID, row));
        LoadJsonFile<ReturnConfig>("ReturnConfig", row => ReturnConfigDic.TryAdd(row.Level, row.Diamond));
        LoadJsonFile<LobbyManagerConfig>("ManageConfig", row => LobbyManagerConfigDic.TryAdd(row.Id, row));
        LoadJsonFile<HalloweenConfig>("HalloweenConfig", row => halloweenConfigDic.TryAdd(row.ID, row));
        LoadJsonFile<ActivityTimeConfig>("ActivityTimeConfig", row => Append(ActivityTimeConfigList, row));
        LoadJsonFile<OfflineLvUpConfig>("OfflineLvUp", row => OfflineLvUpConfigs.TryAdd(row.AssistantId, row));
        LoadJsonFile<SocialMediaConfig>("SocialMediaConfig", row => SocialMediaConfigDic.TryAdd(row.ID, row));
        LoadJsonFile<PortInvestComfig>("PortInvestData", row => row.Id == PortType.None || PortInvestComfigs.TryAdd(row.Id, row));
        LoadJsonFile<QuestionnaireConfig>("QuestionnaireSurveyData", row => Append(QuestionnaireConfigs, row));
        LoadJsonFile<StoreOffer>("store", row => StoreOffers.TryAdd(row.Id, row));
    }

    public void LoadBuildingConfig() =>
        LoadJsonFileAtResources<BuildingConfig>(
            "BuildingConfig",
            row => FileBuilding(row.Floor == 0 ? row with { Floor = 1 } : row),
            hadValueB: true
        );

    public void LoadBuildingOrderConfig() =>
        LoadJsonFileAtResources<BuildingOrderConfig>(
            "BuildingOrderConfig",
            row => _buildingLvLimitConfigDic.TryAdd(row.Id, row) && Append(_buildingOrderConfigList, row)
        );

    /// <summary>Hands over each row when the loader has read the table. The callback answers false for a key that is taken.</summary>
    private void LoadJsonFile<T>(string jsonName, Func<T, bool> cb, bool hadValueB = false, bool hadValueC = false, Action? done = null)
        where T : new()
    {
        string name = Get<ABTestManager>().VariantOf(jsonName, hadValueB, hadValueC);
        Tables tables = Get<Tables>();
        Loader.Load(
            name,
            () => tables.Rows<T>(name),
            rows =>
            {
                FileAll(name, rows ?? [], cb);
                done?.Invoke();
            }
        );
    }

    /// <summary>The same at once, for what the start-up load itself must know.</summary>
    private void LoadJsonFileAtResources<T>(string jsonName, Func<T, bool> cb, bool hadValueB = false)
        where T : new()
    {
        string name = Get<ABTestManager>().VariantOf(jsonName, hadValueB, hadValueC: false);
        try
        {
            FileAll(name, Get<Tables>().Rows<T>(name), cb);
        }
        catch (InvalidDataException fault)
        {
            Log.Error($"{name} can't be loaded", fault);
        }
    }

    private static void FileAll<T>(string table, IReadOnlyList<T> rows, Func<T, bool> file)
    {
        for (int i = 0; i < rows.Count; i++)
            if (!file(rows[i]))
                Log.Error($"{table}[{i}]: its key stands twice");
    }

    private bool FileVisitor(VisitorConfig row) =>
        _visitorConfigDic.TryAdd(row.RoleType, row) && Append(row.IsSpecial ? SpecialRoleTypes : NormalRoleTypes, row.RoleType);

    private bool FileRolePage(RoleCollectionConfig row) =>
        _roleCollectionConfigDic.TryAdd(row.Id, row)
        && Append(_roleCollectionList, row.Id)
        && Append(Under(_roleAppearInPortDic, row.Port), row.Id);

    private bool FileGoods(GoodsConfig row) => _goodsValue.TryAdd(row.id, row) && Append(Under(_goodsConfig, row.GoodsType), row);

    private bool FileDailyMission(MissionConfig row) => _missionConfigDic.TryAdd(row.Id, row) && DailyMissionConfigDic.TryAdd(row.Id, row);

    private bool FileMainMission(MissionConfig row)
    {
        if (!_missionConfigDic.TryAdd(row.Id, row))
            return false;
        TotalMissionCount++;
        if (!Save.MissionSaveData.CompleteIds.ContainsKey(row.Id))
            _missionWithOutCompleted.Add(row);
        return true;
    }

    private bool FileLevel(MarivosLvInfo row)
    {
        if (!_marivosLvInfoDic.TryAdd(row.Level, row))
            return false;
        MarivosMaxLv = row.Level;
        if (row.signinUnlock)
            SigninUnlockLv = row.Level;
        if (row.TurntableUnlock)
            TurntableUnlockLv = row.Level;
        return true;
    }

    private bool FileGift(GiftConfig row)
    {
        if (!allGiftConfigs.TryAdd(row.Id, row))
            return false;
        Dictionary<string, GiftConfig>? ofItsKind = row.Type switch
        {
            GiftType.XMAS_Skin or GiftType.Aurora_Skin or GiftType.Hallowmas_Skin or GiftType.Christmas_Skin or GiftType.Frog_Skin =>
                _giftConfig,
            GiftType.Gift_Sailing => gift_progress,
            GiftType.Gift_Daily => gift_daily,
            GiftType.Gift_Limitedtime => gift_limitedtime,
            GiftType.Gift_Recharge => gift_first,
            GiftType.gift_boatman_b => gift_boatman,
            GiftType.NoAD_Interstitial => InterstitialGift,
            GiftType.ShinMergeGift => gift_skinMerge,
            _ => null,
        };
        ofItsKind?.Add(row.Id, row);
        if (ofItsKind == _giftConfig)
            _giftValue.Add(row.Id, row.Infos);
        return true;
    }

    private bool FileEventGroup(EventControlConfig row)
    {
        if (!EventControlConfigDic.TryAdd(row.Group, row))
            return false;
        bool allNew = true;
        foreach (EventControlDetail detail in row.Events)
            allNew &= _eventControlDetailDic.TryAdd(detail.EventType, detail) && EventDetailGroupDic.TryAdd(detail.EventType, row.Group);
        return allNew;
    }

    private bool FileOfflineRevenue(OfflineRevenue row)
    {
        bool allNew = true;
        foreach (OfflineRevenueUpgrade level in row.Upgrade)
            allNew &= Under(_offlineRevenueDic, row.BType).TryAdd(level.Lv, level.OfflineEarning);
        return allNew;
    }

    private bool FileBuilding(BuildingConfig row)
    {
        if (!BuildingInfoDic.TryAdd(row.Id, row))
            return false;
        _floorBuildingTotalDic[row.Floor] = GetFloorBuildingTotal(row.Floor) + 1;
        Under(BuildingTypeIdsDic, row.BType).Add(row.Id);
        Under(BuildingTypeInfosDic, row.BType).Add(row);
        if (row.ShadowID > 0)
            Under(_buildingShadowInfos, row.ShadowID).Add(row.Id);
        if (row.Tag == BuildingTag.ConsumptionPlace && !Under(ConsumptionPlaceDic, row.Floor).Contains(row.BType))
            ConsumptionPlaceDic[row.Floor].Add(row.BType);
        return true;
    }

    /// <summary>A list has no keys, so it takes every row.</summary>
    private static bool Append<T>(List<T> list, T row)
    {
        list.Add(row);
        return true;
    }

    private static TGroup Under<TKey, TGroup>(Dictionary<TKey, TGroup> groups, TKey key)
        where TKey : notnull
        where TGroup : new() => groups.TryGetValue(key, out TGroup? group) ? group : groups[key] = new TGroup();
}
