namespace Marivos;

/// <summary>One assistant in the list.</summary>
public sealed class OfflineToggleInfo : Box
{
    public const float ValueAnimDua = 1.2f;

    private Sequence? _counting;

    public required CardButton toggle { get; init; }
    public required Framed Icon { get; init; }
    public required Box lockImage { get; init; }
    public required Box TagTips { get; init; }
    public required Label postName { get; init; }
    public required Label roleName { get; init; }
    public required Stars starLevel { get; init; }
    public required Label timeText { get; init; }
    public required Amount moneyText { get; init; }
    public required Label RevenueText { get; init; }

    public void ToggleIsOn(bool isOn) => toggle.Chosen = isOn;

    public void RefreshUI(OfflineLvUpConfig offlineLvUpConfig, Action<OfflineLvUpConfig> action)
    {
        SailingManager sailing = Get<SailingManager>();
        OfflineRoleType id = offlineLvUpConfig.AssistantId;
        OfflineRevenueInfo revenue = sailing.QueryOfflineRevenue(id);
        bool owned = OfflineIAPManager.I.IsNoAssistantId(id);
        bool collected = owned && revenue.Coin < 1;
        starLevel.Lit = offlineLvUpConfig.Level;
        lockImage.Active = !owned;
        TagTips.Active = owned && revenue.ShowRedDot;
        Icon.Icon.Picture = Get<AssetsManager>().GetFacilitySprite(offlineLvUpConfig.NameKey);
        Icon.Tone = owned ? Theme.Blue : Theme.Grey;
        postName.Key = offlineLvUpConfig.PostKey;
        roleName.Compose(() => $"· {I18n.GetText(offlineLvUpConfig.NameKey)}");
        int minutes = owned ? (int)revenue.TimeSpan.TotalMinutes : offlineLvUpConfig.Duration;
        timeText.Say(minutes < 60 ? R.Strings.Map_des_time : R.Strings.Hangup_des_time, minutes < 60 ? minutes : minutes / 60);
        moneyText.Active = !collected;
        RevenueText.Active = collected;
        moneyText.Label.Tint = owned ? Theme.Ink : Theme.InkSoft;
        CountUp(sailing.QueryLastOfflineCoin(id), owned ? revenue.Coin : sailing.BuyAssistantExtraCoin(id));
        toggle.RemoveAllListeners();
        toggle.Clicked += () => action(offlineLvUpConfig);
    }

    private void CountUp(int from, int to)
    {
        _counting?.Kill();
        ShowCoins(from, false);
        if (from != to)
            _counting = this.ToiL(from, to, ValueAnimDua, ShowCoins);
    }

    private void ShowCoins(int coins, bool _) => moneyText.Text = new BigNum(coins).ToString();
}
