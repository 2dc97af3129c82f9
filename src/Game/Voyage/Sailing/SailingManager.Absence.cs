namespace Marivos;

/// <summary>What one assistant has earned and the player has not collected. Only the sum of all is saved.</summary>
public sealed class OfflineRevenueInfo
{
    public int Coin { get; set; }
    public TimeSpan TimeSpan { get; set; }
    public bool HaveReceived { get; set; }
    public bool ShowRedDot { get; set; }
}

// While the player is away the liner sails on, and the assistants keep its earnings.
public sealed partial class SailingManager
{
    /// <summary>What a minute of an absence counts: at sea, and for a guest who merely stays aboard.</summary>
    public const float SailingMinute = 0.7f;
    public const float StayingMinute = 0.2f;

    /// <summary>The minutes of the last absence that the liner was at sea.</summary>
    public int OfflineRevenueMin { get; set; }

    public Dictionary<OfflineRoleType, OfflineRevenueInfo> OfflineRevenueDic =>
        field ??= Assets.OfflineLvUpConfigs.Keys.ToDictionary(assistant => assistant, _ => new OfflineRevenueInfo());

    public bool HaveOfflineRevenue => OfflineRevenueDic.Values.Any(revenue => revenue.Coin > 0);

    /// <summary>Those who work for the player, in the order of the table.</summary>
    public IEnumerable<OfflineLvUpConfig> OwnedAssistants =>
        Assets.OfflineLvUpConfigs.Values.Where(assistant => OfflineIAPManager.I.IsNoAssistantId(assistant.AssistantId));

    /// <summary>What the ship's level earns for each of its places; nothing if it has none.</summary>
    public float EarningPerPlace =>
        MarivosManager.I.GetTotalCapacity() is > 0 and var places ? (Save.CurLvInfo?.UnderlyingEarning ?? 0) / (float)places : 0;

    private UserManager User => field ??= Get<UserManager>();
    private Dictionary<OfflineRoleType, int> LastShown => Voyage.LastRewardCoinDic!;

    /// <param name="isFirst">At the start of the game the coins are counted later, by the main screen.</param>
    public void HandleSailingOfflineData(bool isFirst)
    {
        if (User.OfflineMinutes >= 1)
        {
            OfflineRevenueMin = IsAtPort() ? 0 : SailUnwatched();
            if (!isFirst)
                AbsenceIncome.I.Book();
        }
        SaveData();
    }

    public void ResetOfflineInfo()
    {
        foreach (OfflineLvUpConfig assistant in OwnedAssistants)
        {
            int worked = (int)MathF.Max(MathF.Min(User.OfflineSeconds, assistant.Duration * 60f), 0);
            OfflineRevenueDic[assistant.AssistantId].TimeSpan = TimeSpan.FromSeconds(worked);
        }
    }

    public void AddOfflineRevenueCoin(OfflineRoleType type, int coin)
    {
        if (coin < 1)
            return;
        OfflineRevenueInfo revenue = OfflineRevenueDic[type];
        revenue.Coin = revenue.Coin.Plus(Utils.WholeCoins(Assets.OfflineLvUpConfigs[type].Coefficient * coin));
        NoteUnclaimed();
    }

    public OfflineRevenueInfo QueryOfflineRevenue(OfflineRoleType type) => OfflineRevenueDic[type];

    /// <summary>The player has collected it.</summary>
    public void ClearOfflineRevenue(OfflineRoleType type)
    {
        if (OfflineRevenueDic.TryGetValue(type, out OfflineRevenueInfo? revenue))
        {
            revenue.Coin = 0;
            revenue.TimeSpan = TimeSpan.Zero;
            revenue.ShowRedDot = false;
            revenue.HaveReceived = true;
            NoteUnclaimed();
            ClearLastOfflineCoin(type);
        }
        MainUI.RefreshOfflineTipsUI();
    }

    /// <summary>What still waited when the last game ended. It can no longer be doubled.</summary>
    public void PayUnclaimed()
    {
        int coins = Voyage.UnclaimedCoins;
        if (coins <= 0)
            return;
        Voyage.UnclaimedCoins = 0;
        SaveData();
        Save.AddCoin(coins, AddPropertyType.Offline_claim);
    }

    /// <summary>What an assistant would have brought who does not work for the player yet.</summary>
    public int BuyAssistantExtraCoin(OfflineRoleType offlineRoleType)
    {
        int minutes = Assets.OfflineLvUpConfigs[offlineRoleType].Duration;
        int sum = 0;
        float forEach = EarningPerPlace * (minutes * StayingMinute + OfflineRevenueMin * SailingMinute);
        foreach (VisitorInfo guest in Save.LoadAllVisitorInfos())
            sum = sum.Plus(Utils.WholeCoins((Assets.GetVisitorConfig(guest.RoleType)?.AdditionalBenefits ?? 0) * forEach));
        LastShown[offlineRoleType] = sum;
        SaveData();
        return sum;
    }

    /// <summary>What the screen showed last, and counts up from.</summary>
    public int QueryLastOfflineCoin(OfflineRoleType type) => LastShown.GetValueOrDefault(type);

    public void ClearLastOfflineCoin(OfflineRoleType type)
    {
        LastShown[type] = 0;
        SaveData();
    }

    public void RecordAllLastOfflineCoin()
    {
        foreach (OfflineLvUpConfig assistant in OwnedAssistants)
            LastShown[assistant.AssistantId] = OfflineRevenueDic[assistant.AssistantId].Coin;
        SaveData();
    }

    private void NoteUnclaimed()
    {
        Voyage.UnclaimedCoins = OfflineRevenueDic.Values.Aggregate(0, (sum, revenue) => sum.Plus(revenue.Coin));
        Save.PromiseSailingData();
    }

    /// <summary>Gives the minutes at sea. A voyage that has run out arrives with the next tick, before the player's eyes.</summary>
    private int SailUnwatched()
    {
        Voyage.RefreshResidueTime();
        if (User.OfflineSeconds < Voyage.ResidueTime)
        {
            Voyage.SailingTotalTimer += User.OfflineMinutes * 60;
            return User.OfflineMinutes;
        }
        Voyage.SailingTotalTimer = Voyage.DuaTime;
        return (int)Math.Ceiling(Math.Round(Voyage.ResidueTime) / 60);
    }
}
