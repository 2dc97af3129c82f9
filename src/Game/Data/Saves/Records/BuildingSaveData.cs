using System.Text.Json.Serialization;

namespace Marivos;

public enum BuildingState
{
    None,
    Building,
    Upgrading,
}

/// <summary>What the level of a building gives.</summary>
public sealed class FacilityBuffDeatil
{
    public int ChargingTime;
    public int Speed;
    public int Earning;
    public int Capacity;
    public int Water;
    public int Power;
    public int OilMax;
}

/// <summary>One room of the liner. Its operations change it in memory only: whoever calls them writes it.</summary>
public sealed class BuildingSaveData(int id, BuildingType type)
{
    public int Id = id;
    public BuildingType Type = type;
    public bool CompleteBuild;

    /// <summary>Earned and not yet collected.</summary>
    public BigNum StoreCoin;
    public int StoreCoinCount;
    public bool IsBroken;
    public BuildingState BuildingState;
    public float ChargingTimer;
    public RoleType ResidentRole;
    public int Level = 1;
    public int TimeCold;
    public Instant BuildDT;
    public string? TimeMark;
    public int UpgradeTimeCold;
    public Instant UpgradeDT;
    public int RepairTimeCold;
    public Instant RepairDT;

    /// <summary>For each decoration slot the order that is chosen.</summary>
    public Dictionary<string, int> DIYSelectDic = [];
    public Dictionary<string, List<int>> DIYItemOwnOrderIds = [];
    public Dictionary<string, Dictionary<int, int>> DIYOrferVideoCountDic = [];
    public int PayDIYCount;
    public int PayDIY_Ad_Count;
    public List<string>? RedDotDIYItemIds;

    private Countdown _build;
    private Countdown _upgrade;
    private Countdown _repair;

    public bool IsBuilding => BuildingState == BuildingState.Building;
    public bool IsUpgrading => BuildingState == BuildingState.Upgrading;

    /// <summary>Follows from the tables, so it is never read back: see <see cref="RefreshBuff"/>.</summary>
    [JsonObjectCreationHandling(JsonObjectCreationHandling.Replace)]
    public FacilityBuffDeatil Buff { get; } = new();

    public bool IsGuestRoom => UICommon.GuestRoomTypes.Contains(Type);

    // Reading BuildTs, UpgradeTs or RepairTs looks at the clock. Seconds and progress are those of the last look.
    public double BuildRemainingTime => _build.Left.TotalSeconds;
    public TimeSpan TimeColdTS => TimeSpan.FromSeconds(TimeCold);
    public TimeSpan BuildTs => _build.Look(ref BuildDT, TimeCold);
    public float BuildProgress => _build.Progress;
    public string? BuildRemainingTimeStr { get; set; }

    public double UpgradeRemainingTime => _upgrade.Left.TotalSeconds;
    public TimeSpan UpgradeTs => _upgrade.Look(ref UpgradeDT, UpgradeTimeCold);
    public float UpgradeProgress => _upgrade.Progress;
    public string? UpgradeRemainingTimeStr { get; set; }

    /// <summary>Of a build or an upgrade, by the clock itself: it runs on while the ship stands still.</summary>
    public TimeSpan WorkLeft =>
        IsUpgrading ? UpgradeTs
        : IsBuilding ? BuildTs
        : TimeSpan.Zero;

    public double RemainingTime =>
        IsUpgrading ? UpgradeRemainingTime
        : IsBuilding ? BuildRemainingTime
        : 0;

    public double RepairRemainingTime => _repair.Left.TotalSeconds;
    public TimeSpan RepairTs => _repair.Look(ref RepairDT, RepairTimeCold);
    public float RepairProgress => _repair.Progress;
    public string? RepairRemainingTimeStr { get; set; }

    public int UseWater { get; private set; }
    public int UseElectric { get; private set; }

    private BuildingConfig? Config => LifetimeScope.Running.Get<AssetsManager>().GetBuildingInfo(Id);

    public void SetBuildDT(Instant time, int timeCold)
    {
        BuildDT = time;
        TimeCold = timeCold;
    }

    public void SetUpgradeDT(Instant time, int timeCold)
    {
        UpgradeDT = time;
        UpgradeTimeCold = timeCold;
    }

    public void SetRepairDT(Instant time, int timeCold)
    {
        RepairDT = time;
        RepairTimeCold = timeCold;
    }

    public void RefreshBuff()
    {
        if (Config?.LvInfos.ElementAtOrDefault(Level - 1) is not { } level)
            return;
        Buff.Capacity = Last(EffectType.Capacity);
        Buff.Earning = Last(EffectType.Coin);
        Buff.Speed = Last(EffectType.Speed);
        Buff.Water = Last(EffectType.Water);
        Buff.Power = Last(EffectType.Power);
        Buff.OilMax = Last(EffectType.OilMax);
        Buff.ChargingTime = Last(EffectType.ChargingTime);

        int Last(EffectType kind) => level.Effects.Where(effect => effect.EffectType == kind).Select(e => e.EffectValue).LastOrDefault();
    }

    public void RefreshWaterAndElectric()
    {
        if (Config is not { } config)
            return;
        UseWater = config.LvInfos.Take(Level).Sum(level => level.WaterCost);
        UseElectric = config.LvInfos.Take(Level).Sum(level => level.ElectricCost);
    }

    /// <summary>The first question about a slot is answered with no, and gives it its plain decoration, order 0.</summary>
    public bool DIYItemHadOrderId(string customId, int order)
    {
        if (DIYItemOwnOrderIds.TryGetValue(customId, out List<int>? owned))
            return owned.Contains(order);
        DIYItemOwnOrderIds[customId] = [0];
        return false;
    }

    public void DIYItemAddOrderId(string customId, int order)
    {
        if (!DIYItemHadOrderId(customId, order))
            DIYItemOwnOrderIds[customId].Add(order);
    }

    public void SetDIYItemOrder(string customId, int order)
    {
        DIYItemAddOrderId(customId, order);
        DIYSelectDic[customId] = order;
    }

    public int GetCurDIYItemOrderId(string customID) => DIYSelectDic.GetValueOrDefault(customID);

    public void SetDIYOrderVideoCount(string customId, int order) =>
        DIYOrferVideoCountDic.GetOrAdd(customId)[order] = GetDIYOrderVideoCount(customId, order) + 1;

    public int GetDIYOrderVideoCount(string customId, int order) =>
        DIYOrferVideoCountDic.GetValueOrDefault(customId)?.GetValueOrDefault(order) ?? 0;

    private struct Countdown
    {
        public TimeSpan Left { get; private set; }

        /// <summary>Falls back to 0 once the time is up.</summary>
        public float Progress { get; private set; }

        public TimeSpan Look(ref Instant start, int seconds)
        {
            Left = TimeSpan.FromSeconds(seconds) - TimeSystem.Since(ref start);
            float left = (float)Left.TotalSeconds;
            Progress = left < 0 || seconds <= 0 ? 0 : MathF.Min((seconds - left) / seconds, 1);
            return Left;
        }
    }
}
