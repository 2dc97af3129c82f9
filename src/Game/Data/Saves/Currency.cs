namespace Marivos;

/// <summary>Where a kind of money lies in the purse.</summary>
public delegate ref int Pocket(PropertySaveData purse);

/// <summary>What follows each change of a balance. The currencies differ in the order.</summary>
public enum PurseStep
{
    /// <summary>The rules and screens that listen to the purse hear of it.</summary>
    Told,

    /// <summary>So does whoever wants to know where a gain comes from.</summary>
    Reported,

    /// <summary>To the saved game.</summary>
    Written,

    /// <summary>By the counters.</summary>
    Shown,
}

/// <summary>
/// One kind of money, with all in which the kinds differ. Whoever grants, charges, shows or reports money asks here, so a new
/// currency is a new entry and not one more case on every screen.
/// </summary>
public sealed class Currency
{
    public static readonly Currency Coin = new()
    {
        Name = "coins",
        Goods = GoodsType.coin,
        Property = PropertyType.Coin,
        Price = PayType.Money,
        ReportName = "cash",
        Pocket = null,
        AfterGain = [PurseStep.Told, PurseStep.Written, PurseStep.Reported, PurseStep.Shown],
        Look = new CurrencyLook
        {
            Icon = "coin",
            Title = R.Strings.Task_text_cash,
            Tone = Theme.Green,
            ShortageTitle = R.Strings.Advertisement_title_Insufficient,
        },
        Shelf = new Shelf
        {
            Tab = R.Strings.Shop_des_bill,
            Title = R.Strings.Shop_des_money,
            Praise = R.Strings.Shop_des_Abills,
            Tone = Theme.Yellow,
            Pack = new Exchange(AddPropertyType.Diamond, UsePropertyType.Coin),
            Missing = new Exchange(AddPropertyType.completion_cash, UsePropertyType.completion_cash),
        },
    };

    public static readonly Currency Diamond = new()
    {
        Name = "diamonds",
        Goods = GoodsType.diamond,
        Property = PropertyType.Diamond,
        Price = PayType.Diamond,
        ReportName = "diamond",
        Pocket = static purse => ref purse.Diamond,
        Look = new CurrencyLook
        {
            Icon = "diamond",
            Title = R.Strings.Main_des_diamond,
            Tone = Theme.Purple,
        },
        Shelf = new Shelf
        {
            Tab = R.Strings.Shop_des_diamond,
            Title = R.Strings.Shop_des_diamonds,
            Tone = Theme.Purple,
        },
    };

    /// <summary>For the training of the staff.</summary>
    public static readonly Currency Certificate = new()
    {
        Name = "certificates",
        Goods = GoodsType.EmployeeCertificate,
        Property = PropertyType.EmployeeCertificate,
        Price = PayType.EmployeeCertificate,
        ReportName = "certificate",
        Pocket = static purse => ref purse.EmployeeCertificate,
        AfterGain = [PurseStep.Written, PurseStep.Told, PurseStep.Reported],
        AfterPayment = [PurseStep.Told, PurseStep.Written],
        Look = new CurrencyLook
        {
            Icon = "certificate",
            Pile = "certificates",
            Title = R.Strings.Main_des_certificate,
            Tone = Theme.Red,
        },
        Shelf = new Shelf
        {
            Tab = R.Strings.Shop_des_certificate,
            Title = R.Strings.Shop_des_staff,
            Praise = R.Strings.Shop_des_Acertificates,
            Tone = Theme.Red,
            Pack = new Exchange(AddPropertyType.get_certificate, UsePropertyType.get_certificate),
            Missing = new Exchange(AddPropertyType.completion_certificate, UsePropertyType.completion_certificate),
        },
    };

    /// <summary>For voyages. It refills by itself, and a gift may overfill the tank.</summary>
    public static readonly Currency Oil = new()
    {
        Name = "oil",
        Goods = GoodsType.Oil,
        Property = PropertyType.Oil,
        ReportName = "stamina",
        Pocket = static purse => ref purse.Oil,
        AfterGain = [PurseStep.Reported, PurseStep.Told, PurseStep.Written],
        AfterPayment = [PurseStep.Told, PurseStep.Written],
        Look = new CurrencyLook
        {
            Icon = "oil",
            Title = R.Strings.Shop_des_fuel,
            Tone = Theme.Yellow,
            ShortageTitle = R.Strings.Tip_text_fuel,
        },
        Shelf = new Shelf
        {
            Tab = R.Strings.Shop_des_fuel,
            Title = R.Strings.Shop_des_fuelgift,
            Praise = R.Strings.Shop_des_Afuels,
            Tone = Theme.Green,
            Pack = new Exchange(AddPropertyType.Get_Stamina, UsePropertyType.get_stamina),
            Missing = new Exchange(AddPropertyType.completion_stamina, UsePropertyType.completion_stamina),
        },
    };

    /// <summary>To invest in ports.</summary>
    public static readonly Currency PortPoint = new()
    {
        Name = "port points",
        Goods = GoodsType.Invest,
        Property = PropertyType.Invest,
        ReportName = "invest",
        Arrives = Arrives.AtOnce,
        Pocket = static purse => ref purse.Invest,
        AfterGain = [PurseStep.Reported, PurseStep.Told, PurseStep.Shown, PurseStep.Written],
        Look = new CurrencyLook
        {
            Icon = "invest",
            Title = R.Strings.Port_button_invest,
            Tone = Theme.Yellow,
        },
        Shelf = new Shelf
        {
            Tab = R.Strings.Main_button_ports,
            Title = R.Strings.Shop_des_invest,
            Tone = Theme.Blue,
            Pack = new Exchange(AddPropertyType.get_invest, UsePropertyType.get_invest),
        },
    };

    private static readonly Currency[] Kinds = [Coin, Diamond, Certificate, Oil, PortPoint];

    /// <summary>In the order of the shop.</summary>
    public static IReadOnlyList<Currency> All => Kinds;

    /// <summary>What the robot's reports call it.</summary>
    public required string Name { get; init; }

    /// <summary>What tables call it as a gain.</summary>
    public required GoodsType Goods { get; init; }

    /// <summary>What those who listen to the saved game are told.</summary>
    public required PropertyType Property { get; init; }

    /// <summary>What tables call it as a price; none if rooms, staff and decorations never cost it.</summary>
    public PayType? Price { get; init; }

    /// <summary>What the game's own reports call it. Old ones are read beside new ones, so no word may change.</summary>
    public required string ReportName { get; init; }

    /// <summary>How a gain is seen unless whoever grants it says otherwise.</summary>
    public Arrives Arrives { get; init; }

    /// <summary>None for coins: they may be too many for a whole number.</summary>
    public required Pocket? Pocket { get; init; }

    public IReadOnlyList<PurseStep> AfterGain { get; init; } = [PurseStep.Told, PurseStep.Reported, PurseStep.Written, PurseStep.Shown];

    public IReadOnlyList<PurseStep> AfterPayment { get; init; } = [PurseStep.Told, PurseStep.Shown, PurseStep.Written];

    public required CurrencyLook Look { get; init; }

    /// <summary>None if the shop doesn't have it.</summary>
    public Shelf? Shelf { get; init; }

    /// <summary>None for goods that are no money: stars, decorations, liveries.</summary>
    public static Currency? Of(GoodsType goods)
    {
        foreach (Currency kind in Kinds)
            if (kind.Goods == goods)
                return kind;
        return null;
    }

    /// <summary>None for sponsor breaks and gifts.</summary>
    public static Currency? Of(PayType payType)
    {
        foreach (Currency kind in Kinds)
            if (kind.Price == payType)
                return kind;
        return null;
    }

    public static Currency? Of(PropertyType property)
    {
        foreach (Currency kind in Kinds)
            if (kind.Property == property)
                return kind;
        return null;
    }

    public BigNum Balance(MarivosSaveModel save) => Pocket?.Invoke(save.PropertySaveData).ToBigNum() ?? save.GetCoin();

    /// <summary>Coins are many, so they are written short; all others to the last one.</summary>
    public string Write(int amount) => this == Coin ? amount.ToBigNum().ToString() : amount.ToString();
}

/// <summary>What stands for a currency on a screen. No rule looks in here.</summary>
public sealed record CurrencyLook
{
    public required string Icon { get; init; }

    /// <summary>The icon of a reward, where it differs.</summary>
    public string Pile
    {
        get => field ?? Icon;
        init;
    }

    /// <summary>Under a reward.</summary>
    public required string Title { get; init; }
    public required Tone Tone { get; init; }

    /// <summary>Over the offers for whoever lacks it.</summary>
    public string ShortageTitle { get; init; } = R.Strings.Staff_des_insufficient;

    /// <summary>The icon's full name, for an image that knows no short ones.</summary>
    public string Picture => field ??= $"icon/{Icon}";
}

/// <summary>A currency in the shop.</summary>
public sealed record Shelf
{
    public required string Tab { get; init; }

    /// <summary>What the goods are for.</summary>
    public required string Title { get; init; }

    /// <summary>On the pack that is the best buy, if one is marked so.</summary>
    public string? Praise { get; init; }
    public required Tone Tone { get; init; }

    /// <summary>A whole pack for diamonds.</summary>
    public Exchange Pack { get; init; }

    /// <summary>Just as much as a purchase lacks.</summary>
    public Exchange Missing { get; init; }
}

/// <summary>What reports call diamonds that were changed into a currency: where the gain comes from, and what they were used for.</summary>
public readonly record struct Exchange(AddPropertyType Source, UsePropertyType Use);
