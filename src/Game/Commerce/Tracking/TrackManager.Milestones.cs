/*
 * Decides when a milestone is reached and sends its token to the ADJUST end point. Callers pass a
 * count, an id or a kind; TokenTiers turns it into a token or null, and AdjustIfAny or AdjustOnce
 * skips null. AdjustTier repeats a token as often as its value comes up, while AdjustOnce and
 * AdjustUserEvent tell it once, with marks in the saved game and in the machine's Store. Counters
 * in TrackSaveData are raised by Count, which saves before the tier is looked up.
 */
#pragma warning disable IDE0060   // the wheel says which turn it is, and every turn has the same token

using System.Globalization;

namespace Marivos;

// A milestone is a bare token. Which there are stands in AdjustTokens; here is when each is reached.
public sealed partial class TrackManager
{
    /// <summary>
    /// Both are keys in Store, made from the names of the constants. Renaming one changes its key,
    /// and the mark or sum already stored under the old key is no longer found.
    /// </summary>
    public const string PlayerAdjustADRevenue = nameof(PlayerAdjustADRevenue);
    public const string USDREVENUE = nameof(USDREVENUE);

    /// <summary>The once-only milestones whose marks on this machine go into a backup, and go when the player's data is deleted.</summary>
    public static IReadOnlyList<string> AdjustUserKeys { get; } =
    [
        .. AdjustTokens.TotalRevenue.All,
        AdjustTokens.FiveStars,
        AdjustTokens.TopLevel,
        .. AdjustTokens.Missions.All,
        AdjustTokens.AllMissions,
        AdjustTokens.Deck2,
        AdjustTokens.Deck3,
    ];

    public static IReadOnlyDictionary<string, string> shopId => AdjustTokens.ShopItems;

    /// <summary>Of all sponsor breaks on this machine, as it was last read or written.</summary>
    public double revenue { get; private set; }

    /// <summary>
    /// Sends at once and remembers nothing. Callers that need a token told once go through
    /// AdjustUserEvent instead.
    /// </summary>
    public void AdjustEvent(string key) => Calvex.TrackEvent(EventEndPoint.ADJUST, key);

    public void AdjustEvents(params IEnumerable<string> keys)
    {
        foreach (string key in keys)
            AdjustEvent(key);
    }

    /// <summary>Only if the value is one of the tiers.</summary>
    public void AdjustTier(TokenTiers tiers, int value) => AdjustIfAny(tiers.Of(value));

    /// <summary>
    /// The token is its own mark on the machine, so this milestone shares its mark with no other
    /// token.
    /// </summary>
    public void AdjustUserEvent(string key) => AdjustUserEvent(key, key);

    /// <summary>Once for each player: the saved game remembers it on another machine, the machine after a new beginning.</summary>
    /// <param name="revenueAdjust">The machine's mark. Of all milestones that share one, only the first is told.</param>
    public void AdjustUserEvent(string revenueAdjust, string key)
    {
        // The saved game is asked first. A game restored on another machine brings its keys along,
        // and the token is not told again there.
        if (Save.AdjustUserKeySaveData.KeyDic.ContainsKey(key))
            return;
        // The key is saved even when the machine's mark then stops the token. The saved game knows
        // that the milestone was reached, though nothing is sent.
        Save.AddAdjustUserKey(key);
        if (FirstOnThisMachine(revenueAdjust))
            AdjustEvent(key);
    }

    public void FullLevelBuinding(BuildingType bType)
    {
        // Counts the fully upgraded rooms of this type against all rooms of the type. Called again
        // once all are full, it sends the token again, because AdjustTier keeps no mark.
        if (Save.GetFullLevelBuildingCount(bType) >= Get<AssetsManager>().GetBuildingCount(bType))
            AdjustTier(AdjustTokens.FullRooms, (int)bType);
    }

    public void AdjustClearArea(int areaID) => AdjustTier(AdjustTokens.Areas, areaID);

    public void DIYTimes(PayType type)
    {
        Dictionary<PayType, int> counts = Save.diyAdjustData.diyData;
        // A kind of payment not seen before starts from 0, so its first decoration counts as 1.
        // The new count is saved before any token is sent.
        counts[type] = counts.GetValueOrDefault(type).Plus(1);
        Save.SaveDIYAdjustData();
        TokenTiers? tiers = type switch
        {
            PayType.Money => AdjustTokens.DIYMoneyTimes,
            PayType.Diamond => AdjustTokens.DIYDiamondTimes,
            PayType.video => AdjustTokens.DIYADTimes,
            _ => null,
        };
        // For other kinds of payment tiers is null and no count token is sent, but the count was
        // still raised and Decorated still follows.
        AdjustIfAny(tiers?.Of(counts[type]));
        AdjustEvent(AdjustTokens.Decorated);
    }

    public void TrialLobbyMgr(int floorId)
    {
        // Two tokens may go out: one for any trial, and one for the floor if it is among the
        // tiers.
        AdjustEvent(AdjustTokens.LobbyManagerTried);
        AdjustTier(AdjustTokens.LobbyManagersTried, floorId);
    }

    public void BuyLobbyMgr(int floorId)
    {
        AdjustEvent(AdjustTokens.LobbyManagerBought);
        AdjustTier(AdjustTokens.LobbyManagersBought, floorId);
    }

    public void AssuresCount() => AdjustTier(AdjustTokens.Redraws, Count(ref TrackSaveData.AssuresCount));

    /// <summary>
    /// The count is kept in the saved game and only read here. It must already include the present
    /// speed-up.
    /// </summary>
    public void SpeedUpCounting() => AdjustTier(AdjustTokens.SpeedUps, Save.SpeedUpSaveData.SpeedUpCount);

    /// <summary>
    /// Told once for each player and tier, unlike the redraws and doubled bills, which go through
    /// AdjustTier and keep no mark.
    /// </summary>
    public void SpecialEventComplete() => AdjustOnce(AdjustTokens.EventCounts.Of(Count(ref TrackSaveData.SpecialEventCount)));

    public void SailEnd()
    {
        AdjustEvent(AdjustTokens.Arrival);
        AdjustTier(AdjustTokens.Arrivals, Save.SailingSaveData.CompleteSailCount);
    }

    public void SettlementCount() => AdjustTier(AdjustTokens.DoubledBills, Count(ref TrackSaveData.SettlementCount));

    public void ResearchPortStart() => AdjustEvent(AdjustTokens.ResearchBegun);

    public void ResearchPortEnd() => AdjustEvent(AdjustTokens.ResearchEnded);

    public void IllustratedProgressNum(int num) => AdjustTier(AdjustTokens.AlbumChests, num);

    public void IllustratedUnlockItem() => AdjustEvent(AdjustTokens.AlbumEntry);

    /// <summary>Counts the passengers and events for which no reward waits.</summary>
    public void IllustratedCollectNum()
    {
        List<RoleType> roles = Get<AssetsManager>().GetRoleCollectionList();
        List<EventCollectionDetail> events = Get<EventCollectionManager>().EventCollectDetailList;
        int settledRoles = roles.Count(role => !Save.RoleCollectedRewardSaveData.GetIsCollectedReward(role));
        int settledEvents = events.Count(entry => !Save.EventCollectedRewardSaveData.GetIsCollectedReward(entry.Id));
        // The sum must equal a tier exactly. If it moves from 9 to 11 between two calls, a tier of
        // 10 is missed; if it stays on a tier, its token goes out on each call.
        AdjustTier(AdjustTokens.AlbumEntries, settledRoles + settledEvents);
    }

    public void SignDayNum(int num) => AdjustTier(AdjustTokens.LogDays, num);

    public void AdSignTurnDoubleGet() => AdjustEvent(AdjustTokens.LogDoubled);

    public void WheelTurnNum(int num) => AdjustEvent(AdjustTokens.WheelTurn);

    public void AdWheelTurnNum(int num) => AdjustEvent(AdjustTokens.WheelTurnForVideo);

    /// <param name="timeSpan">Since the player was first seen.</param>
    public void SetLoginTime(TimeSpan timeSpan) => AdjustTier(AdjustTokens.DaysSinceFirstSeen, timeSpan.Days);

    public void AbsenceDoubled(OfflineRoleType assistant)
    {
        AdjustTier(AdjustTokens.AssistantsDoubled, (int)assistant);
        AdjustEvents(AdjustTokens.VideoReward, AdjustTokens.AbsenceDoubled);
    }

    /// <summary>
    /// An id that isn't in the table gives null and sends nothing, so callers may pass any product.
    /// </summary>
    public void ShopPanelAdJust(string ID) => AdjustIfAny(shopId.GetValueOrDefault(ID));

    public void ShortOfDiamondsFor(GoodsType goods)
    {
        // Running short of diamonds counts only when they were to buy coins or oil.
        if (goods is GoodsType.coin or GoodsType.Oil)
            AdjustEvent(AdjustTokens.ShortOfDiamonds);
    }

    /// <summary>For diamonds, and just as much as a purchase lacked.</summary>
    public void MissingBought(GoodsConfig pack)
    {
        // Goods without a case send nothing. Coins alone also look up the pack's id among the shop
        // items.
        switch (pack.GoodsType)
        {
            case GoodsType.coin:
                AdjustEvent(AdjustTokens.CoinsBought);
                ShopPanelAdJust(pack.id);
                break;
            case GoodsType.Oil:
                AdjustEvent(AdjustTokens.OilBought);
                break;
            case GoodsType.EmployeeCertificate:
                AdjustEvent(AdjustTokens.CertificatesBought);
                break;
        }
    }

    public void OilPackBought(string id, int oil)
    {
        // Up to three tokens go out: one for oil as such, one for the amount if it is a tier, and
        // one for the product if it is listed.
        AdjustEvent(AdjustTokens.OilBought);
        StaminaAdjust(oil);
        AdjustIfAny(AdjustTokens.OilProducts.GetValueOrDefault(id));
    }

    public void StaminaAdjust(int value) => AdjustTier(AdjustTokens.OilPacks, value);

    public void ProductDelivered(StoreProduct product)
    {
        ShopPanelAdJust(product.Id);
        // A token of the product's own comes before that of its family. If neither exists, nothing
        // more is sent.
        AdjustIfAny(AdjustTokens.Products.GetValueOrDefault(product.Id) ?? product.Family.Milestone);
    }

    /// <summary>Only the first break on a machine is told, and not even that if it reaches no tier.</summary>
    public void AdjustADRevenue(double revenue)
    {
        // Tiers are thousandths in rising order: with tiers of 10 and 50, a break worth 0.03
        // reaches 10, since 0.03 is at least 0.010 but below 0.050. The tokens share one mark, so
        // the first break uses it up. The else branch sets the mark too, or a later, larger break
        // would pass for the first.
        if (AdjustTokens.FirstRevenue.ReachedBy(revenue) is { } token)
            AdjustUserEvent(PlayerAdjustADRevenue, token);
        else
            FirstOnThisMachine(PlayerAdjustADRevenue);
    }

    public void AdjustADRevenue_USD(double revenue)
    {
        // The stored sum replaces the one in memory when it can be read. Where it is missing or
        // unreadable, the sum in memory is kept and added to. The invariant culture must match
        // that of the writing below, or a decimal comma would spoil the number.
        if (double.TryParse(Store.GetString(USDREVENUE), CultureInfo.InvariantCulture, out double stored))
            this.revenue = stored;
        // The parameter hides the property of the same name, so the total needs "this".
        this.revenue += revenue;
        Store.SetString(USDREVENUE, this.revenue.ToString(CultureInfo.InvariantCulture));
        // Only the highest tier reached is told. A sum that jumps over two tiers sends the upper
        // token and leaves the lower one out.
        AdjustOnce(AdjustTokens.TotalRevenue.ReachedBy(this.revenue));
    }

    private void StaffMilestones(PayType payType, EmployeeType eType, bool isUnlock, bool isMaxLv)
    {
        AdjustTier(isUnlock ? AdjustTokens.Hirings : AdjustTokens.Trainings, (int)eType);
        AdjustEvent(isUnlock ? AdjustTokens.Hired : AdjustTokens.Trained);
        // What follows concerns training alone. A hiring doesn't raise EmployeeLvUpCount.
        if (isUnlock)
            return;
        AdjustTier(AdjustTokens.TrainingPayments, (int)payType);
        if (isMaxLv)
            AdjustEvent(AdjustTokens.FullyTrained);
        AdjustTier(AdjustTokens.TrainingCounts, Count(ref TrackSaveData.EmployeeLvUpCount));
    }

    /// <summary>
    /// Runs after each ship level and asks for both decks every time; the once-only marks keep a
    /// deck that has long been open from being told again.
    /// </summary>
    private void DeckMilestones()
    {
        if (FloorManager.IsFloor2Unlock())
            AdjustUserEvent(AdjustTokens.Deck2);
        if (FloorManager.IsFloor3Unlock())
            AdjustUserEvent(AdjustTokens.Deck3);
    }

    /// <summary>One more, saved.</summary>
    private int Count(ref int counter)
    {
        // The counter is a field of TrackSaveData, passed by reference, so raising it changes the
        // object that SaveData writes. Passing a local variable would save nothing new.
        counter = counter.Plus(1);
        SaveData();
        return counter;
    }

    private void AdjustIfAny(string? token)
    {
        if (token != null)
            AdjustEvent(token);
    }

    private void AdjustOnce(string? token)
    {
        if (token != null)
            AdjustUserEvent(token);
    }
}
