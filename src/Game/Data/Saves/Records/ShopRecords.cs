namespace Marivos;

/// <summary>The videos watched in the shop on one day.</summary>
public sealed class ShopAdData(DateTimeEx? dateTimeEx)
{
    public int CoinAdCount;
    public int StaminaAdCount;
    public int DiamondAdCount;
    public DateTimeEx? dateTimeEx = dateTimeEx;

    /// <summary>Purchases of all days.</summary>
    public int PayCount;
}

public sealed class MarivosSkinSaveData
{
    public MarivosSkinType CurSkin = MarivosSkinType.Original;
    public List<MarivosSkinType> OwnSkins = [MarivosSkinType.Original];

    public bool HadSkin(MarivosSkinType skinType) => OwnSkins.Contains(skinType);

    public bool HadBuySkin() => OwnSkins.Exists(skin => skin != MarivosSkinType.Original);
}

public sealed class StoreIAPData
{
    /// <summary>The packs that are sold only once and were bought.</summary>
    public List<string> GiftIDs = [];

    /// <summary>How often each product was delivered.</summary>
    public Dictionary<string, int> Taken = [];
}

public sealed class DiyAdjustData
{
    /// <summary>How many decorations were paid in each way.</summary>
    public Dictionary<PayType, int> diyData = [];
}

public sealed class AdjustUserKeySaveData
{
    /// <summary>The events that are reported once for each player and have been.</summary>
    public Dictionary<string, int> KeyDic = [];
}
