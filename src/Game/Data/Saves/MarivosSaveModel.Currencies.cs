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

    /// <summary>The same for all other money.</summary>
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
    public void Gain(GoodsType goods, int amount, AddPropertyType source)
    {
        if (Currency.Of(goods) is { } currency)
            Add(currency, amount.ToBigNum(), source);
    }

    /// <param name="most">The balance ends there, even if it was higher before.</param>
    public void Add(Currency currency, BigNum amount, AddPropertyType source, Arrives? arrives = null, int most = int.MaxValue)
    {
        if (currency == Currency.Oil && amount == BigNum.Zero)
            return;
        int gain = Change(currency, PropertyChange.Add, amount, source.ToString(), most);
        foreach (PurseStep step in currency.AfterGain)
            if (step == PurseStep.Reported)
                _onAddProperty?.Invoke(currency.Property, source, gain);
            else
                Follow(step, currency, PropertyChange.Add, arrives ?? currency.Arrives);
    }

    /// <param name="spender">The name under which the payment is booked.</param>
    public void Reduce(Currency currency, BigNum price, [CallerMemberName] string spender = "")
    {
        if (currency == Currency.Oil && IsOilMax())
            Property.SetStaminaDT(); // from now on there is room for the next portion
        Change(currency, PropertyChange.Reduce, Payable(currency, price, spender), spender);
        if (currency == Currency.Diamond)
            ReportDiamondsSpent();
        foreach (PurseStep step in currency.AfterPayment)
            Follow(step, currency, PropertyChange.Reduce, Arrives.AtOnce);
    }

    public void AddCoin(int value, AddPropertyType addType, Arrives arrives = Arrives.Flying) =>
        AddCoin(value.ToBigNum(), addType, arrives);

    public void AddCoin(BigNum value, AddPropertyType addType, Arrives arrives = Arrives.Flying) =>
        Add(Currency.Coin, value, addType, arrives);

    public void ReduceCoin(BigNum value, [CallerMemberName] string spender = "") => Reduce(Currency.Coin, value, spender);

    public void AddDiamond(int value, AddPropertyType addType, Arrives arrives = Arrives.Flying) =>
        Add(Currency.Diamond, value.ToBigNum(), addType, arrives);

    /// <summary>The reward for the staff of a room. It is reported with the room, not through <see cref="ListenAddProperty"/>.</summary>
    public void AddDiamond(int value, AddPropertyType addType, int buildID)
    {
        Change(Currency.Diamond, PropertyChange.Add, value.ToBigNum(), addType.ToString());
        Follow(PurseStep.Told, Currency.Diamond, PropertyChange.Add, Arrives.AtOnce);
        Track.ResGet(PropertyType.Diamond, addType, value, buildID);
        Follow(PurseStep.Shown, Currency.Diamond, PropertyChange.Add, Arrives.AtOnce);
        SaveProperty();
    }

    public void ReduceDiamond(int value, [CallerMemberName] string spender = "") => Reduce(Currency.Diamond, value.ToBigNum(), spender);

    public void AddInvest(int value, AddPropertyType addType) => Add(Currency.PortPoint, value.ToBigNum(), addType);

    public void ReduceInvest(int value, [CallerMemberName] string spender = "") => Reduce(Currency.PortPoint, value.ToBigNum(), spender);

    /// <param name="overMax">Otherwise the tank ends at its maximum, even if it held more before.</param>
    public void AddOil(int value, AddPropertyType addType, bool overMax) =>
        Add(Currency.Oil, value.ToBigNum(), addType, most: overMax ? int.MaxValue : Property.MaxOil);

    public void ReduceOil(int value, [CallerMemberName] string spender = "") => Reduce(Currency.Oil, value.ToBigNum(), spender);

    public void AddEmployeeCertificate(int value, AddPropertyType addType) => Add(Currency.Certificate, value.ToBigNum(), addType);

    public void ReduceEmployeeCertificate(int value, [CallerMemberName] string spender = "") =>
        Reduce(Currency.Certificate, value.ToBigNum(), spender);

    /// <summary>What the tank grows by comes filled.</summary>
    public void SetOilMax(int value)
    {
        int increase = value - Property.MaxOil;
        Property.MaxOil = value;
        AddOil(increase, AddPropertyType.None, overMax: true);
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
        _propertyChanged?.Invoke(PropertyType.Exp, PropertyChange.Add);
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
    private BigNum Payable(Currency currency, BigNum price, string spender)
    {
        BigNum balance = currency.Balance(this);
        if (price <= balance)
            return price;
        Log.Error($"{spender} has spent more than there is: {price.ToDouble()} of {balance.ToDouble()} {currency.Name}");
        return balance;
    }

    /// <summary>Tells the books, and by how much a whole number has changed.</summary>
    private int Change(Currency currency, PropertyChange change, BigNum amount, string source, int most = int.MaxValue)
    {
        int whole = amount.ToInt32Clamped();
        bool gains = change == PropertyChange.Add;
        if (currency.Pocket == null)
        {
            Property.Coin = gains ? Property.Coin + amount : Property.Coin - amount;
            CoinBooked?.Invoke(new CoinBooking(change, amount, source, Property.Coin));
            return whole;
        }
        ref int held = ref currency.Pocket(Property);
        int before = held;
        held = gains ? Math.Min(before.Plus(whole), most) : before - whole;
        int difference = held - before;
        GoodsBooked?.Invoke(new GoodsBooking(currency.Property, difference, source, held));
        return difference;
    }

    private void Follow(PurseStep step, Currency currency, PropertyChange change, Arrives arrives)
    {
        if (step == PurseStep.Told)
            _propertyChanged?.Invoke(currency.Property, change);
        else if (step == PurseStep.Shown)
            BalanceChanged?.Invoke(currency, change, arrives);
        else if (step == PurseStep.Written)
            SaveProperty();
    }

    private void ReportDiamondsSpent()
    {
        if (!Store.HasKey(SaveKeys.ReduceDiamondAdjustFirst))
        {
            Store.SetString(SaveKeys.ReduceDiamondAdjustFirst, "true");
            Track.AdjustEvent(AdjustTokens.FirstDiamondsSpent);
        }
        Track.AdjustEvent(AdjustTokens.DiamondsSpent);
    }
}
