namespace Marivos;

/// <summary>What a room or its next level costs and brings. Its foot stays where it is; it grows upwards with its rows.</summary>
public sealed class BuildOrUpLevelView : Box, IUpdate
{
    public const float RowStep = 66;
    public const float BareHeight = 376;
    public const float BillHeight = 86;
    public const float SupplyHeight = 84;

    private const float BetweenLooks = 0.25f;

    private Action? _action;
    private bool _wanted;
    private float _sinceLook;
    private int bid;
    private int attriItemIndex;
    private int nextElectricity;
    private int nextWater;

    public required Label buildName { get; init; }
    public required Label desText { get; init; }
    public required IReadOnlyList<AttributeItem> _attributeItems { get; init; }

    /// <summary>What the room will draw from the hold.</summary>
    public required Box lowerHold { get; init; }
    public required Amount electricity { get; init; }
    public required Amount water { get; init; }

    /// <summary>Price and time.</summary>
    public required Box con { get; init; }
    public required Amount coinNum { get; init; }
    public required Amount timeNum { get; init; }
    public required SlabButton buildingBtn { get; init; }
    public required Box buyTips { get; init; }

    /// <summary>While no engineer is free for this: who is busy where, and for how much longer.</summary>
    public required Badge Busy { get; init; }

    /// <summary>In the place of the button at the top level.</summary>
    public required Box Laurels { get; init; }

    public bool canBuy { get; private set; }
    public BigNum cost { get; private set; }
    public Label electricityText => electricity.Label;
    public Label waterText => water.Label;
    public Label funText => buildingBtn.Caption.Label;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private MissionManager Missions => field ??= Get<MissionManager>();

    /// <param name="action">What the main button does when water and power suffice.</param>
    public void Init(Action action)
    {
        if (_action == null)
            buildingBtn.OnClick(CheckSupplies);
        _action = action;
    }

    public bool IsCanBuy() => canBuy;

    public Box GetBtnRectTran() => buildingBtn;

    public void RefreshBuildInfo(int bId, BuildingUpgradeEntrance entrance)
    {
        BuildingConfig config = InitItem(bId);
        ShowCost(config.CoinCost, entrance == BuildingUpgradeEntrance.Mission || Missions.CanShowRedTips);
        ShowAction(R.Strings.Main_button_build, "build", true);
        NextRow().Init(EffectType.Level, config, false);
        if (config.IsGuestRoom)
            NextRow().Init(EffectType.Passenger, config, false);
        if (config.InitialPassenger > 0)
            NextRow().Init(EffectType.Capacity, config, false);
        if (config.Earning > 0)
            NextRow().Init(EffectType.Coin, config, false);
        if (config.IsGuestRoom)
            NextRow().Init(EffectType.Capacity, config, true);
        ShowFoot(config, config.LvInfos[0]);
    }

    public void RefreshUpGrade(int bId, BuildingUpgradeEntrance entrance, Building? building)
    {
        if (bId == 0 || building == null)
            return;
        BuildingConfig config = InitItem(bId);
        bool max = building.IsMaxLevel();
        FacilityBuffDeatil now = building.Data.Buff;
        (EffectType Kind, bool Applies)[] rows =
        [
            (EffectType.Level, true),
            (EffectType.Passenger, config.IsGuestRoom),
            (EffectType.Capacity, now.Capacity > 0),
            (EffectType.Coin, now.Earning > 0),
            (EffectType.ChargingTime, config.IsGuestRoom),
            (EffectType.Water, config.BType == BuildingType.LH_WaterRoom),
            (EffectType.Power, config.BType == BuildingType.LH_PowerRoom),
            (EffectType.OilMax, config.BType == BuildingType.LH_DynamicRoom),
        ];
        foreach ((EffectType kind, _) in rows.Where(row => row.Applies))
            NextRow().UpLevelBuild(kind, max, building);
        if (building.Data.IsUpgrading)
            ShowAction(R.Strings.Task_button_afoot, "build", false);
        else
            ShowAction(R.Strings.Diy_des_upgrade, "upgrade", true);
        UpdateCoinNumColor(bId, entrance, building);
        ShowFoot(config, max ? null : building.NextLevelInfo());
    }

    public void UpdateCoinNumColor(int bId, BuildingUpgradeEntrance entrance, Building? building)
    {
        if (building == null || building.IsMaxLevel())
            return;
        bool wanted =
            entrance == BuildingUpgradeEntrance.Mission
                ? Missions.FindBuildLevelMissionConfig(bId) is not { } mission || building.Data.Level < mission.Value
                : Missions.CanShowRedTips;
        ShowCost(building.NextLevelInfo().CoinCost, wanted && !building.Data.IsUpgrading);
    }

    public void Update(float deltaTime)
    {
        _sinceLook += deltaTime;
        if (_sinceLook >= BetweenLooks)
            ShowReadiness();
    }

    /// <summary>What the room will draw of what no other room needs.</summary>
    private static void ShowNeed(Label supply, int need, int left, bool lacks)
    {
        supply.Say(R.Strings.Diy_des_supply, $"+{need}", Math.Max(0, left));
        supply.Tint = lacks ? Theme.Bad : Theme.Good;
    }

    private BuildingConfig InitItem(int bId)
    {
        BuildingConfig config = BuildingManager.I.GetBuildingInfo(bid = bId)!;
        foreach (AttributeItem row in _attributeItems)
            row.Active = false;
        attriItemIndex = 0;
        buyTips.Active = false;
        desText.Key = config.Bdes;
        buildName.Compose(() => config.DisplayName);
        return config;
    }

    private AttributeItem NextRow() => _attributeItems[attriItemIndex++];

    private void ShowCost(int coins, bool hint)
    {
        cost = coins.ToBigNum();
        canBuy = Save.GetCoin() >= cost;
        coinNum.Text = $"{cost}";
        coinNum.Label.Tint = canBuy ? Theme.Ink : Theme.Bad;
        _wanted = hint;
        ShowReadiness();
    }

    private void ShowReadiness()
    {
        _sinceLook = 0;
        bool asks = buildingBtn is { Active: true, Interactable: true };
        Building? site = asks && !BuildingManager.I.HadIdleBuildEngineer ? BuildingManager.I.FindEngineerWorkingBuilding() : null;
        Busy.Active = site != null;
        if (site != null)
            Busy.Label.Compose(() => BuildingManager.DescribeWork(site));
        buildingBtn.Tone = canBuy ? Theme.Green : Theme.Grey;
        buyTips.Active = canBuy && _wanted;
    }

    private void ShowAction(string caption, string sign, bool possible)
    {
        buildingBtn.Caption.Compose($"sign/{sign}", () => I18n.GetText(caption));
        buildingBtn.Interactable = possible;
    }

    /// <param name="level">What is to be paid for; none at the top.</param>
    private void ShowFoot(BuildingConfig config, BuildingConfigLevel? level)
    {
        electricity.Active = config.ElectricCost > 0;
        water.Active = config.WaterCost > 0;
        con.Active = level != null;
        buildingBtn.Active = level != null;
        Laurels.Active = level == null;
        lowerHold.Active = level != null && (electricity.Active || water.Active);
        ShowReadiness();
        Height = BareHeight + attriItemIndex * RowStep + (con.Active ? BillHeight : 0) + (lowerHold.Active ? SupplyHeight : 0);
        if (level == null)
            return;
        BuildingManager buildings = BuildingManager.I;
        buildings.RefreshUseWaterAndElectric();
        nextElectricity = level.ElectricCost + buildings.UseElectric;
        nextWater = level.WaterCost + buildings.UseWater;
        timeNum.Text = Units.Duration(level.UpgradeTime);
        timeNum.Active = level.UpgradeTime > 0;
        ShowNeed(electricityText, level.ElectricCost, Save.PropertySaveData.Power - buildings.UseElectric, LacksPower);
        ShowNeed(waterText, level.WaterCost, Save.PropertySaveData.Water - buildings.UseWater, LacksWater);
    }

    private bool LacksPower => Save.PropertySaveData.Power < nextElectricity;
    private bool LacksWater => Save.PropertySaveData.Water < nextWater;

    /// <summary>The rooms of the hold are never held back by what they supply.</summary>
    private void CheckSupplies()
    {
        if (BuildingManager.LH_BuildingId.Contains(bid) || !(LacksPower || LacksWater))
        {
            _action?.Invoke();
            return;
        }
        var screen = Get<DiyUIExecutor>();
        var shortage = Get<NoneWaterAndElectricityExecutor>();
        (NoneWEType kind, int supplier) = LacksPower
            ? (NoneWEType.Power, BuildingManager.UsePowerBuildingId)
            : (NoneWEType.Water, BuildingManager.UseWaterBuildingId);
        screen.SetSailHideDiyPanel();
        shortage.Show(kind, () => screen.OpenSupplyRoom(supplier));
    }
}
