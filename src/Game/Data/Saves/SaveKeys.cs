namespace Marivos;

/// <summary>The plain values beside the records of <see cref="SavedGame"/>.</summary>
public static class SaveKeys
{
    public const string VisitorIdKey = nameof(VisitorIdKey);
    public const string LevelRewardPaidKey = nameof(LevelRewardPaidKey);
    public const string LevelRewardOwedKey = nameof(LevelRewardOwedKey);
    public const string ReduceDiamondAdjustFirst = nameof(ReduceDiamondAdjustFirst);
}
