namespace Marivos;

public sealed class OfflineRewardUIExecutor() : DialogExecutor(EUILayer.top, typeof(OfflineRewardPanel), late: true)
{
    public void RefreshUI() => Invoke(OfflineRewardPanel.RefreshUI);

    /// <summary>It may greet a player who comes back in the middle of a guide, and no guide needs it.</summary>
    public override bool Escape()
    {
        Hide(destroy: true, hard: true);
        return true;
    }
}

/// <summary>What the assistants have earned while the player was away: to take, to double, or to see what one more would bring.</summary>
public sealed class OfflineRewardPanel : CommonPopUpPanel
{
    public const int RefreshUI = 0;
    public const int InvokeHidePanel = 1;

    private OfflineLvUpConfig _offlineLvUpConfig = null!;
    private Dictionary<OfflineRoleType, Puppet> _cast = [];

    public required IReadOnlyList<OfflineToggleInfo> toggles { get; init; }
    public required Label offlineTimeText { get; init; }
    public required Plate rightbg { get; init; }
    public required Badge rightTitle { get; init; }

    /// <summary>Where the chosen assistant stands.</summary>
    public required Box RoleStand { get; init; }
    public required Box lockImage { get; init; }
    public required Label RunTimeText { get; init; }
    public required Amount moneyText { get; init; }
    public required Label buyText { get; init; }
    public required SlabButton receiveBtn { get; init; }
    public required SlabButton adBtn { get; init; }
    public required OfferButton iapBtn { get; init; }
    public required Button closeBtn { get; init; }

    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private SailingManager Sailing => field ??= Get<SailingManager>();
    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private TrackManager Track => field ??= Get<TrackManager>();
    private OfflineRoleType Chosen => _offlineLvUpConfig.AssistantId;

    private (string Placement, AddPropertyType Source) Account =>
        Chosen switch
        {
            OfflineRoleType.VisitorName_400047 => ("offline_benefits_1", AddPropertyType.offline_benefits_1),
            OfflineRoleType.VisitorName_400048 => ("offline_benefits_5", AddPropertyType.offline_benefits_5),
            OfflineRoleType.VisitorName_400049 => ("offline_benefits_6", AddPropertyType.offline_benefits_6),
            OfflineRoleType.VisitorName_400050 => ("offline_benefits_7", AddPropertyType.offline_benefits_7),
            _ => ("offline_claim", AddPropertyType.Offline_claim),
        };

    public override void Init(UIExecutor executor, UISystem uiSystem)
    {
        base.Init(executor, uiSystem);
        _cast = Assets.OfflineLvUpConfigs.Values.ToDictionary(row => row.AssistantId, Hire);
        closeBtn.OnClick(ClosePanel);
        receiveBtn.OnClick(OnOkBtnClick);
        adBtn.OnClick(OnAdBtnClick);
        adBtn.Caption.Compose("sign/film", () => I18n.GetText(R.Strings.Settlement_button_reward) + "x2");
        iapBtn.OnClick(() => StoreIAPManager.I.OnPurchaseClicked(_offlineLvUpConfig.Id, null));
    }

    public override void Show(object?[] args)
    {
        base.Show(args);
        PauseScene();
        ShowAnim();
    }

    public override void UpdateText() =>
        SaySpan(offlineTimeText, R.Strings.Hangup_des_describe, TimeSpan.FromSeconds((long)Get<UserManager>().OfflineSeconds));

    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID != RefreshUI)
            return;
        UpdateText();
        Fill(_offlineLvUpConfig);
    }

    protected override void OnUpdate(float deltaTime)
    {
        foreach (Puppet assistant in _cast.Values)
            if (!assistant.Active)
                assistant.PreparePictures();
    }

    protected override void UpdatePanel()
    {
        base.UpdatePanel();
        Fill(Assets.OfflineLvUpConfigs.Values.First());
        Sailing.RecordAllLastOfflineCoin();
    }

    private static void SaySpan(Label label, string textId, TimeSpan span) => label.Say(textId, (int)span.TotalHours, span.Minutes, "\n");

    private void Fill(OfflineLvUpConfig chosen)
    {
        foreach ((OfflineToggleInfo toggle, OfflineLvUpConfig row) in toggles.Zip(Assets.OfflineLvUpConfigs.Values))
            toggle.RefreshUI(row, SetOfflineInfo);
        SetOfflineInfo(chosen);
    }

    private void SetOfflineInfo(OfflineLvUpConfig row)
    {
        if (row != _offlineLvUpConfig)
            BringOn(row);
        _offlineLvUpConfig = row;
        foreach ((OfflineToggleInfo toggle, OfflineLvUpConfig other) in toggles.Zip(Assets.OfflineLvUpConfigs.Values))
            toggle.ToggleIsOn(other == row);
        bool owned = OfflineIAPManager.I.IsNoAssistantId(Chosen);
        OfflineRevenueInfo revenue = Sailing.QueryOfflineRevenue(Chosen);
        rightbg.Tone = owned ? Theme.Blue : Theme.Steel;
        rightTitle.Tone = owned ? Theme.Yellow : Theme.Grey;
        rightTitle.Label.Key = row.PostKey;
        lockImage.Active = !owned;
        receiveBtn.Active = owned;
        adBtn.Active = owned;
        iapBtn.Active = StoreIAPManager.I.WhyNot(row.Id) == null;
        iapBtn.ShowPrice(StoreIAPManager.I.PriceOf(row.Id), Theme.Yellow);
        buyText.Active = owned && revenue.Coin < 1;
        moneyText.Active = !buyText.Active;
        receiveBtn.Interactable = moneyText.Active;
        adBtn.Interactable = moneyText.Active;
        moneyText.Text = new BigNum(owned ? revenue.Coin : Sailing.BuyAssistantExtraCoin(Chosen)).ToString();
        if (owned)
            SaySpan(RunTimeText, R.Strings.Hangup_des_describe3, revenue.TimeSpan);
        else
            RunTimeText.Say(R.Strings.Hangup_des_earn);
        if (owned && revenue.Coin > 0)
            Track.ADBtnShow(Account.Placement, Track.HasAd(AdType.VIDEO));
    }

    private Puppet Hire(OfflineLvUpConfig row)
    {
        var assistant = Assets.GetOfflineSpine(row.NameKey)!.Instantiate<Puppet>();
        assistant.Active = false;
        RoleStand.Add(assistant);
        return assistant;
    }

    private void BringOn(OfflineLvUpConfig row)
    {
        foreach ((OfflineRoleType role, Puppet assistant) in _cast)
            assistant.Active = role == row.AssistantId;
        Puppet chosen = _cast[row.AssistantId];
        chosen.Play("animation");
        chosen.Animate().Append(0.25f, chosen.Scaling(0.8f, 1), Ease.OutBack);
    }

    private void OnOkBtnClick()
    {
        if (Claim(Chosen, Account.Source, doubled: false))
            Track.AdjustEvent(AdjustTokens.AbsenceClaimed);
    }

    private void OnAdBtnClick()
    {
        // Who is chosen, whether this screen is still there and what has been earned may change before the break ends.
        OfflineRoleType assistant = Chosen;
        (string placement, AddPropertyType source) = Account;
        int coins = Sailing.QueryOfflineRevenue(assistant).Coin;
        Get<SponsorBreakExecutor>().Promise("coin", "+" + new BigNum(coins.Plus(coins)));
        Track.ShowIncentiveVideo(
            placement,
            rewarded =>
            {
                if (rewarded && Claim(assistant, source, doubled: true))
                    Track.AbsenceDoubled(assistant);
            }
        );
    }

    /// <summary>False if there was nothing left to take.</summary>
    private bool Claim(OfflineRoleType assistant, AddPropertyType source, bool doubled)
    {
        int coins = Sailing.QueryOfflineRevenue(assistant).Coin;
        if (coins <= 0)
            return false;
        if (doubled)
            coins = coins.Plus(coins);
        Sailing.ClearOfflineRevenue(assistant);
        Save.AddCoin(coins, source);
        Get<GetRewardUIExecutor>().ShowGoods(GoodsType.coin, coins, everyday: true);
        if (!Destroyed)
            Fill(_offlineLvUpConfig);
        return true;
    }
}
