namespace Marivos;

public sealed class RoleCollectionListSaveData
{
    public Dictionary<RoleType, RoleCollectionSaveData> RoleDataDic = [];
}

/// <summary>One kind of passenger in the album.</summary>
public sealed class RoleCollectionSaveData
{
    public List<int> UnlockEIds = [];
    public List<int> NotReadEIds = [];
    public bool RedMark;
}

public sealed class RewardData
{
    /// <summary>Claimed.</summary>
    public bool IsReward;
    public int RewardCoin;
}

/// <summary>The diamonds that wait in the album for a first meeting with a passenger, a port or an event.</summary>
public abstract class CollectedRewardSaveData<TKey>
    where TKey : struct, Enum
{
    protected Dictionary<TKey, RewardData> Rewards { get; init; } = [];

    public void MarkRewarded(TKey key) => Rewards[key].IsReward = true;

    /// <summary>Whether one waits to be claimed.</summary>
    public bool GetIsCollectedReward(TKey key) => GetCollectedReward(key) is { IsReward: false };

    public RewardData? GetCollectedReward(TKey key) => Rewards.GetValueOrDefault(key);

    protected void AddUnlock(TKey key, int rewardCoin)
    {
        if (rewardCoin >= 1)
            Rewards.TryAdd(key, new RewardData { RewardCoin = rewardCoin });
    }
}

public sealed class RoleCollectedRewardSaveData : CollectedRewardSaveData<RoleType>
{
    public Dictionary<RoleType, RewardData> RoleCollectedRewardDic
    {
        get => Rewards;
        init => Rewards = value;
    }

    public void AddUnlockRole(RoleType key, int rewardCoin) => AddUnlock(key, rewardCoin);
}

public sealed class PortCollectedRewardSaveData : CollectedRewardSaveData<PortType>
{
    public Dictionary<PortType, RewardData> PortCollectedRewardDic
    {
        get => Rewards;
        init => Rewards = value;
    }

    public void AddUnlockPort(PortType key, int rewardCoin) => AddUnlock(key, rewardCoin);
}

public sealed class EventCollectedRewardSaveData : CollectedRewardSaveData<SailingEventType>
{
    public Dictionary<SailingEventType, RewardData> EventCollectedRewardDic
    {
        get => Rewards;
        init => Rewards = value;
    }

    public void AddUnlockEvent(SailingEventType key, int rewardCoin) => AddUnlock(key, rewardCoin);
}

public sealed class CollectProgressSaveData
{
    /// <summary>By the id of the milestone.</summary>
    public Dictionary<int, CollectGift> CollectProgressDictionary = [];
}

public sealed class CollectGift
{
    public bool IsCanPickUp;
    public bool IsPicked;
}

public sealed class PortCollectSaveData
{
    public Dictionary<PortType, bool> PortCollectRedMarkDic = [];
}

public sealed class EventCollectSaveData
{
    public Dictionary<SailingEventType, bool> EventCollectRedMarkDic = [];
}
