namespace Marivos;

/// <summary>How one tier of the pass card is sold.</summary>
public sealed record RegisterPassCardInfoData(PassCardType PassCardType, CostType CostType, string InappId, float Price);

/// <summary>A ladder of gifts by ship level, in a free tier and two that are bought.</summary>
public sealed class PassCardManager : Manager<PassCardManager>
{
    private const int FromVoyages = 2;
    private const int FromLevel = 2;

    private MarivosSaveModel? _listensTo;

    public Dictionary<PassCardType, RegisterPassCardInfoData> registPassCardInfoDic =>
        field ??= PassCardGiftBagConfig.Values.Select(SaleOf).ToDictionary(sale => sale.PassCardType);

    public Dictionary<PassCardType, List<PassCardGetStateSaveData>> PassCardSaveData => Save.PassCardSaveData.GetPassCardGiftData;
    public Dictionary<int, PassCardConfig> PassCardGiftBagConfig => Get<AssetsManager>()._passCardGiftBagConfig;

    public bool IsOffered =>
        Get<ABTestManager>().ABType_Gift == ABType_Gift.B
        && Save.SailingSaveData.CompleteSailCount >= FromVoyages
        && Save.GetLv() >= FromLevel;

    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private MainUIExecutor MainUI => field ??= Get<MainUIExecutor>();

    /// <summary>When the main screen is built, after the gifts.</summary>
    public void InitManager()
    {
        _listensTo = Save;
        _listensTo.ListenLevelUp(PropertyChanged);
        if (PassCardSaveData.Count == 0)
            FillRecord();
        else
            RefreshAllSaveData();
        Save.SavePassCardSaveData();
    }

    /// <summary>The coins of the pass card are plain amounts.</summary>
    public static PackItem GoodsOf(PassCardGiftItemInfo item) =>
        PackItem.From((GoodsType)item.GoodsType, item.GoodsValue, item.FacilitiesId, item.OrderId);

    public PassCardGiftItemInfo? GetItemConf(PassCardType passCardType, int Lv) =>
        PassCardGiftBagConfig.GetValueOrDefault((int)passCardType)?.Infos.FirstOrDefault(item => item.Level == Lv);

    public PassCardGetStateSaveData? GetItemGetStateSaveData(PassCardType passCardType, int Lv) =>
        PassCardSaveData.GetValueOrDefault(passCardType)?.Find(row => row.Lv == Lv);

    public bool Owns(PassCardType passCardType) =>
        passCardType switch
        {
            PassCardType.Normal => true,
            PassCardType.VipCard => Save.GetIsVip(),
            PassCardType.SVipCard => Save.GetIsSvip(),
            _ => throw new ArgumentOutOfRangeException(nameof(passCardType)),
        };

    /// <summary>Whether it is offered; if so, it has its place in the gift bar from now on.</summary>
    public bool GetEnterState()
    {
        if (IsOffered)
            GiftManager.I.AddGift(GiftType.gift_Pass);
        return IsOffered;
    }

    public bool GetRedPointState() => GetEnterState() && FirstWaitingLevel() != null;

    /// <summary>Of the gifts that can be taken now.</summary>
    public int? FirstWaitingLevel() =>
        PassCardSaveData
            .Where(tier => Owns(tier.Key))
            .SelectMany(tier => tier.Value)
            .Where(claim => claim is { isCanGet: true, isGeted: false })
            .Min(claim => (int?)claim.Lv);

    /// <summary>Lets the main screen look at the button, if there is to be one.</summary>
    public void ShowEntrance()
    {
        if (GetEnterState())
            RefreshEntrance();
    }

    /// <summary>True if the goods were granted; the screen shows them.</summary>
    public bool OnUserGetGift(PassCardType passCardType, int lv)
    {
        if (!Owns(passCardType))
        {
            OnUserBuyPassCard(passCardType);
            return false;
        }
        if (GetItemGetStateSaveData(passCardType, lv) is not { isCanGet: true, isGeted: false } row)
            return false;
        if (GetItemConf(passCardType, lv) is not { } item)
            return false;
        PackItem goods = GoodsOf(item);
        if (goods.Type is not ((>= GoodsType.coin and <= GoodsType.DIYShin) or GoodsType.Skin))
            throw new ArgumentOutOfRangeException(nameof(lv), goods.Type, "The pass card holds no such goods");

        // Marked first: whoever hears of the goods must find the row taken.
        row.isGeted = true;
        Save.SavePassCardSaveData();
        PackGoods.I.Give(goods, SourceOf(passCardType));
        Get<TrackManager>().AdjustEvent(AdjustTokens.PassGift);
        MainUI.RefreshPassGiftBtnTip();
        return true;
    }

    public void OnUserBuyPassCard(PassCardType passCardType)
    {
        if (!Owns(passCardType) && registPassCardInfoDic.TryGetValue(passCardType, out RegisterPassCardInfoData? sale))
            Get<PassCardBuyPanelUIExecutor>().Show(sale);
    }

    public void OnUserBuyPassCardSucceed(PassCardType passCardType)
    {
        if (Owns(passCardType))
            return;
        Save.PropertySaveData.isVip |= passCardType == PassCardType.VipCard;
        Save.PropertySaveData.isSVip |= passCardType == PassCardType.SVipCard;
        Save.SaveProperty();
        RefreshSaveDataByType(passCardType);
        MainUI.RefreshPassGiftBtnTip();
    }

    public void RefreshAllSaveData()
    {
        foreach (PassCardType tier in PassCardSaveData.Keys)
            RefreshSaveDataByType(tier);
    }

    /// <summary>A row whose level has left the table can't be claimed.</summary>
    public void RefreshSaveDataByType(PassCardType passCardType)
    {
        bool owned = Owns(passCardType);
        foreach (PassCardGetStateSaveData row in PassCardSaveData.GetValueOrDefault(passCardType) ?? [])
            row.isCanGet = owned && GetItemConf(passCardType, row.Lv)?.Level <= Save.GetLv();
    }

    public void PropertyChanged(int lv)
    {
        RefreshAllSaveData();
        RefreshEntrance();
    }

    protected override void Disposeable(bool disposing) => _listensTo?.RemoveLevelUp(PropertyChanged);

    private static RegisterPassCardInfoData SaleOf(PassCardConfig tier) =>
        new((PassCardType)tier.Id, (CostType)tier.CostType, tier.InappId, tier.Price);

    private static AddPropertyType SourceOf(PassCardType tier) =>
        tier switch
        {
            PassCardType.VipCard => AddPropertyType.gift_pass_vip,
            PassCardType.SVipCard => AddPropertyType.gift_pass_svip,
            _ => AddPropertyType.gift_pass_normal,
        };

    private void FillRecord()
    {
        foreach (PassCardConfig tier in PassCardGiftBagConfig.Values)
        foreach (PassCardGiftItemInfo item in tier.Infos)
        {
            bool reached = Save.GetLv() >= item.Level;
            Save.PassCardSaveData.Add((PassCardType)tier.Id, (CostType)tier.CostType, item.GiftBagId, reached, bIsGeted: false, item.Level);
        }
    }

    private void RefreshEntrance()
    {
        MainUI.RefreshPassGiftBtn();
        MainUI.RefreshPassGiftBtnTip();
    }
}
