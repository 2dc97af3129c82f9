using System.Runtime.CompilerServices;

namespace Marivos;

// Whoever spends has compared first. Listeners are called at once and may change a currency themselves. What the currencies are,
// and how they differ elsewhere, says Currency.
public sealed partial class MarivosSaveModel
{
    private Action<PropertyType, PropertyChange>? _propertyChanged;
    private Action<PropertyType, AddPropertyType, int>? _onAddProperty;
    private Action<int>? _onLevelUp;

    /// <summary>Every coin that comes or goes, before any other listener can move the next.</summary>
    public event Action<CoinBooking>? CoinBooked;

    /// <summary>The same for every diamond, certificate and port point.</summary>
    public event Action<GoodsBooking>? GoodsBooked;

    /// <summary>For those who show a balance. The rules have heard of the change before.</summary>
    public event Action<Currency, PropertyChange, Arrives>? BalanceChanged;

    /// <summary>The rooms and ports of the new level are there.</summary>
    public event Action? LevelOpened;

    public event Action? EngineerHired;

    public MarivosLvInfo? CurLvInfo => Assets.GetMarivosLvInfo(Property.Lv);

    private PropertySaveData Property => PropertySaveData;

    public void ListenPropertyChanged(Action<PropertyType, PropertyChange> action) => _propertyChanged += action;

    public void RemovePropertyChanged(Action<PropertyType, PropertyChange> action) => _propertyChanged -= action;

    public void ListenAddProperty(Action<PropertyType, AddPropertyType, int> action) => _onAddProperty += action;

    public void RemoveAddProperty(Action<PropertyType, AddPropertyType, int> action) => _onAddProperty -= action;

    public void ListenLevelUp(Action<int> action) => _onLevelUp += action;

    public void RemoveLevelUp(Action<int> action) => _onLevelUp -= action;

    public void CallOnLevelUp() => _onLevelUp?.Invoke(Property.Lv);

    public BigNum GetCoin() => Property.Coin;

    public int GetDiamond() => Property.Diamond;

    public int GetOil() => Property.Oil;

    public int GetEmployeeCertificate() => Property.EmployeeCertificate;

    public int GetLv() => Property.Lv;

    public int GetLvExp() => Property.Exp;

    public bool GetIsVip() => Property.isVip;

    public bool GetIsSvip() => Property.isSVip;

    public bool IsOilMax() => Property.Oil >= Property.MaxOil;

    public bool IsMaxLevel() => Assets.IsMaxMarivosLv(Property.Lv);

    public float ExpProgress() => Assets.GetMarivosLvExpDemand(Property.Lv) is > 0 and var demand ? (float)Property.Exp / demand : 1;

    /// <summary>Videos and gifts are never afforded: they ask for no saving up.</summary>
    public bool Affords(PayType payType, int cost) => Currency.Of(payType) is { } currency && currency.Balance(this) >= cost.ToBigNum();

    /// <summary>Any kind of money. Other goods are not for the purse.</summary>
    public void Gain(GoodsType goods, int amount, AddPropertyType source) => Currency.Of(goods)?.Gain(this, amount.ToBigNum(), source);

    public void AddCoin(int value, AddPropertyType addType, Arrives arrives = Arrives.Flying) =>
        AddCoin(value.ToBigNum(), addType, arrives);

    public void AddCoin(BigNum value, AddPropertyType addType, Arrives arrives = Arrives.Flying)
    {
        Property.Coin += value;
        CoinBooked?.Invoke(new CoinBooking(PropertyChange.Add, value, addType.ToString(), Property.Coin));
        Changed(PropertyType.Coin, PropertyChange.Add);
        SaveProperty();
        Gained(PropertyType.Coin, addType, value.ToInt32Clamped());
        BalanceChanged?.Invoke(Currency.Coin, PropertyChange.Add, arrives);
    }

    public void ReduceCoin(BigNum value, [CallerMemberName] string spender = "")
    {
        value = Payable(value, Property.Coin, Currency.Coin, spender);
        Property.Coin -= value;
        CoinBooked?.Invoke(new CoinBooking(PropertyChange.Reduce, value, spender, Property.Coin));
        Changed(PropertyType.Coin, PropertyChange.Reduce);
        BalanceChanged?.Invoke(Currency.Coin, PropertyChange.Reduce, Arrives.AtOnce);
        SaveProperty();
    }

    public void AddDiamond(int value, AddPropertyType addType, Arrives arrives = Arrives.Flying)
    {
        Property.Diamond = Property.Diamond.Plus(value);
        Book(PropertyType.Diamond, value, addType.ToString(), Property.Diamond);
        Changed(PropertyType.Diamond, PropertyChange.Add);
        Gained(PropertyType.Diamond, addType, value);
        SaveProperty();
        BalanceChanged?.Invoke(Currency.Diamond, PropertyChange.Add, arrives);
    }

    /// <summary>The reward for the staff of a room. It is reported with the room, not through <see cref="ListenAddProperty"/>.</summary>
    public void AddDiamond(int value, AddPropertyType addType, int buildID)
    {
        Property.Diamond = Property.Diamond.Plus(value);
        Book(PropertyType.Diamond, value, addType.ToString(), Property.Diamond);
        Changed(PropertyType.Diamond, PropertyChange.Add);
        Track.ResGet(PropertyType.Diamond, addType, value, buildID);
        BalanceChanged?.Invoke(Currency.Diamond, PropertyChange.Add, Arrives.AtOnce);
        SaveProperty();
    }

    public void ReduceDiamond(int value, [CallerMemberName] string spender = "")
    {
        value = Payable(value, Property.Diamond, Currency.Diamond, spender);
        Property.Diamond -= value;
        Book(PropertyType.Diamond, -value, spender, Property.Diamond);
        if (!Store.HasKey(SaveKeys.ReduceDiamondAdjustFirst))
        {
            Store.SetString(SaveKeys.ReduceDiamondAdjustFirst, "true");
            Track.AdjustEvent(AdjustTokens.FirstDiamondsSpent);
        }
        Track.AdjustEvent(AdjustTokens.DiamondsSpent);
        Changed(PropertyType.Diamond, PropertyChange.Reduce);
        BalanceChanged?.Invoke(Currency.Diamond, PropertyChange.Reduce, Arrives.AtOnce);
        SaveProperty();
    }

    public void AddInvest(int value, AddPropertyType addType)
    {
        Property.Invest = Property.Invest.Plus(value);
        Book(PropertyType.Invest, value, addType.ToString(), Property.Invest);
        Gained(PropertyType.Invest, addType, value);
        Changed(PropertyType.Invest, PropertyChange.Add);
        BalanceChanged?.Invoke(Currency.PortPoint, PropertyChange.Add, Arrives.AtOnce);
        SaveProperty();
    }

    public void ReduceInvest(int value, [CallerMemberName] string spender = "")
    {
        value = Payable(value, Property.Invest, Currency.PortPoint, spender);
        Property.Invest -= value;
        Book(PropertyType.Invest, -value, spender, Property.Invest);
        Changed(PropertyType.Invest, PropertyChange.Reduce);
        BalanceChanged?.Invoke(Currency.PortPoint, PropertyChange.Reduce, Arrives.AtOnce);
        SaveProperty();
    }

    /// <param name="overMax">Otherwise the tank ends at its maximum, even if it held more before.</param>
    public void AddOil(int value, AddPropertyType addType, bool overMax)
    {
        if (value < 1)
            return;
        int before = Property.Oil;
        Property.Oil = overMax ? before.Plus(value) : Math.Min(before.Plus(value), Property.MaxOil);
        Gained(PropertyType.Oil, addType, Property.Oil - before);
        Changed(PropertyType.Oil, PropertyChange.Add);
        SaveProperty();
    }

    public void ReduceOil(int value, [CallerMemberName] string spender = "")
    {
        if (IsOilMax())
            Property.SetStaminaDT();
        Property.Oil -= Payable(value, Property.Oil, Currency.Oil, spender);
        Changed(PropertyType.Oil, PropertyChange.Reduce);
        SaveProperty();
    }

    /// <summary>What the tank grows by comes filled.</summary>
    public void SetOilMax(int value)
    {
        int increase = value - Property.MaxOil;
        Property.MaxOil = value;
        AddOil(increase, AddPropertyType.None, overMax: true);
        SaveProperty();
    }

    public void AddEmployeeCertificate(int value, AddPropertyType addType)
    {
        Property.EmployeeCertificate = Property.EmployeeCertificate.Plus(value);
        Book(PropertyType.EmployeeCertificate, value, addType.ToString(), Property.EmployeeCertificate);
        SaveProperty();
        Changed(PropertyType.EmployeeCertificate, PropertyChange.Add);
        Gained(PropertyType.EmployeeCertificate, addType, value);
    }

    public void ReduceEmployeeCertificate(int value, [CallerMemberName] string spender = "")
    {
        value = Payable(value, Property.EmployeeCertificate, Currency.Certificate, spender);
        Property.EmployeeCertificate -= value;
        Book(PropertyType.EmployeeCertificate, -value, spender, Property.EmployeeCertificate);
        Changed(PropertyType.EmployeeCertificate, PropertyChange.Reduce);
        SaveProperty();
    }

    public void SetWater(int value)
    {
        Property.Water = value;
        SaveProperty();
    }

    public void SetPower(int value)
    {
        Property.Power = value;
        SaveProperty();
    }

    public void AddBuildEngineer()
    {
        if (Property.BuildEnengineer >= UICommon.MaxBuildEngineerNum)
            return;
        Property.BuildEnengineer++;
        SaveProperty();
        EngineerHired?.Invoke();
    }

    /// <summary>True if the level went up: its feast is up to the caller. By one at most: what is left over waits for the next call.</summary>
    public bool AddExp(int exp)
    {
        int demand = Assets.GetMarivosLvExpDemand(Property.Lv);
        bool atTop = IsMaxLevel();
        Property.Exp = atTop ? 0 : Property.Exp.Plus(exp);
        bool rises = !atTop && Property.Exp >= demand;
        if (rises)
            LevelUp(demand);
        Changed(PropertyType.Exp, PropertyChange.Add);
        SaveProperty();
        return rises;
    }

    /// <summary>What the levels bring that were reached and not paid yet: as a feast begins, and at the start if none did.</summary>
    public void GrantLevelRewards()
    {
        int firstUnpaid = LastLevelPaid + 1;
        KeepLevelPaid(Math.Max(LastLevelPaid, Property.Lv));
        for (int level = firstUnpaid; level <= Property.Lv; level++)
            if (Assets.GetMarivosLvInfo(level) is { } info)
                GrantLevelReward(info);
    }

    /// <summary>For a game that was saved when the table had more levels.</summary>
    public void CorrectionMarivosLv(int maxLv)
    {
        if (Property.Lv <= maxLv || maxLv < 1) // a table that failed to load must not cost the level
            return;
        Property.Lv = maxLv;
        Property.Exp = 0;
        SaveProperty();
    }

    /// <summary>Older games kept the one level that they owed instead, or nothing while they owed none.</summary>
    private int LastLevelPaid => Store.GetInt(SaveKeys.LevelRewardPaidKey, Store.GetInt(SaveKeys.LevelRewardOwedKey, Property.Lv + 1) - 1);

    private void KeepLevelPaid(int level)
    {
        Store.SetInt(SaveKeys.LevelRewardPaidKey, level);
        Store.DeleteKey(SaveKeys.LevelRewardOwedKey);
    }

    private void GrantLevelReward(MarivosLvInfo level)
    {
        if (level.LvUpinvest > 0)
            AddInvest(level.LvUpinvest, AddPropertyType.lvup);
        if (level.LvUpcertificate > 0)
            AddEmployeeCertificate(level.LvUpcertificate, AddPropertyType.LvUp);
        AddOil(level.LvUpOliReward, AddPropertyType.LvUp, overMax: true);
    }

    private void LevelUp(int demand)
    {
        KeepLevelPaid(LastLevelPaid);
        Property.Lv++;
        Property.Exp = IsMaxLevel() ? 0 : Property.Exp - demand;
        if (IsMaxLevel())
            Track.AdjustUserEvent(AdjustTokens.TopLevel);
        CallOnLevelUp();
        Get<MissionManager>().NotifiRefreshUI();
        Track.MarivosLevelUp();
        Assets.AddBuildingPrefabByLevel();
        Get<PortCollectionManager>().AddPort();
        LevelOpened?.Invoke();
        if (Property.Lv == Assets.SigninUnlockLv)
            Track.Guide(TutMode.UnlockCheckin);
        else if (Property.Lv == Assets.TurntableUnlockLv)
            Track.Guide(TutMode.Turntable);
    }

    /// <summary>No balance sinks below zero, whoever pays: a price that is not covered is an error, and takes what there is.</summary>
    private static T Payable<T>(T price, T balance, Currency currency, string spender)
        where T : IComparisonOperators<T, T, bool>
    {
        if (price <= balance)
            return price;
        Log.Error($"{spender} has spent more than there is: {price} of {balance} {currency.Name}");
        return balance;
    }

    private void Book(PropertyType type, int amount, string source, int balance) =>
        GoodsBooked?.Invoke(new GoodsBooking(type, amount, source, balance));

    private void Changed(PropertyType type, PropertyChange change) => _propertyChanged?.Invoke(type, change);

    private void Gained(PropertyType type, AddPropertyType source, int amount) => _onAddProperty?.Invoke(type, source, amount);
}
