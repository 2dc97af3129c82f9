namespace Marivos;

public enum GetRewardPanelType
{
    Normal,
    SignDay,
    Settlement,
    Mission,
    EndlessGift,
    HalloweenProgress,
    FindGoods,
}

/// <summary>One card of the reward popup.</summary>
public sealed class RewardInfo(GoodsType type, int value)
{
    public GoodsType Type { get; } = type;
    public int Value { get; set; } = value;
}

/// <summary>What the reward popup shows. The giver has added the goods already: the popup grants nothing but a doubling.</summary>
public sealed class GetRewardInfo
{
    public GetRewardPanelType Type { get; set; }

    /// <summary>It comes many times in a sitting, so it gets a card over the ship and no fanfare.</summary>
    public bool IsEveryday
    {
        get => field || Type is GetRewardPanelType.Mission or GetRewardPanelType.Settlement;
        init;
    }

    /// <summary>The new level is celebrated afterwards.</summary>
    public bool ShowLvUp { get; set; }
    public List<RewardInfo> RewardInfos { get; set; } = [];

    /// <summary>A sponsor break doubles it.</summary>
    public bool CanWatchAD { get; set; }
    public Action? OnComplete { get; set; }

    /// <summary>The picture of a decoration among the rewards.</summary>
    public string diyShinId { get; set; } = "";
}
