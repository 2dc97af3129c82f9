namespace Marivos;

public sealed class UnderWayGiftData
{
    /// <summary>Each offer that was ever begun, in that order, and whether it still runs.</summary>
    public Dictionary<GiftType, bool> UnderWayGift = [];
}

/// <summary>The piggy bank.</summary>
public sealed class GiftSaveData
{
    public int SavingGiftDiamond;

    /// <summary>How often it was emptied.</summary>
    public int PayMaxCount;
}

/// <summary>The limited-time offer.</summary>
public sealed class SailingStarGiftData
{
    /// <summary>How often each pack was taken.</summary>
    public Dictionary<string, int> PayGiftCount = [];

    /// <summary>Seconds of play that are left.</summary>
    public int time;

    /// <summary>Its start, only in games of a version in which it ran by the wall clock.</summary>
    public Instant dateTimeEx;
}

public sealed class ProgressGiftData
{
    /// <summary>The packs that are unlocked, and how often each was bought.</summary>
    public Dictionary<string, int> PayProgressId = [];
}

public sealed class ShopDoubleDiamondData
{
    /// <summary>The packs of diamonds that have given their bonus.</summary>
    public List<string> DoubleDiamondId = [];
}

/// <summary>The gift that the first product from the store brings with it.</summary>
public sealed class FirstGiftData
{
    /// <summary>That product, and never another.</summary>
    public List<string> FirstGiftId = [];
    public bool IsShowTip;
    public bool IsShowBtn;
}

public sealed class EndlessGiftData
{
    /// <summary>The links of the chain that were taken.</summary>
    public List<int> EndPayID = [];

    /// <summary>Seconds of play that are left.</summary>
    public int time;

    /// <summary>Its start, only in games of a version in which it ran by the wall clock.</summary>
    public Instant dateTimeEx;
    public bool showTipTag;
    public int AdCount;
}

public sealed class DailyGiftData
{
    /// <summary>The rewards for a number of packs that were taken.</summary>
    public List<int> dailyCountID = [];

    /// <summary>The packs that were taken today.</summary>
    public List<string> dailyPayID = [];

    /// <summary>The packs of all days.</summary>
    public int ExpDemand;

    /// <summary>Seconds that were left at <see cref="dateTimeEx"/>.</summary>
    public int MaxTime;
    public bool IsShowTip = true;

    /// <summary>The offer is still to come.</summary>
    public bool IsShowBtn = true;
    public Instant dateTimeEx;

    /// <summary>The day on which the packs were last renewed.</summary>
    public DateTimeEx? RefreshTimeEx;

    /// <summary>How often the game was started.</summary>
    public int StartCount;
}

public enum ExternalGiftState
{
    None = 0,
    Start = 1,
    End = 2,
}

public sealed class ExternalGiftData
{
    public Dictionary<GiftType, ExternalGiftState> ExternalGift = [];
}

/// <summary>The clock of the bundle of liveries.</summary>
public sealed class ShinMergeGiftData
{
    /// <summary>Seconds that are left.</summary>
    public int ActivityTime;
    public Instant ActivityEndTime;
}

public sealed class InterstitialGiftData
{
    /// <summary>The products that have ended the unasked breaks.</summary>
    public List<string> InterstitialPayID = [];
}
