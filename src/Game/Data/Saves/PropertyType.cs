namespace Marivos;

public enum PropertyType
{
    All,
    Coin,
    Diamond,
    Exp,
    Oil,
    EmployeeCertificate,
    Water,
    Power,
    OilMax,
    Invest,
    Skin_dawn_pack_a,
    Skin_gift_halloween_a,
    Skin_gift_christmas_b,
    Skin_gift_christmas_a,
}

public enum PropertyChange
{
    None,
    Add,
    Reduce,
}

/// <summary>When a gain is seen in the balance: as its goods land on the counter, or at once.</summary>
public enum Arrives
{
    Flying,
    AtOnce,
}

/// <summary>One line of the account book: all of them together explain the balance.</summary>
/// <param name="Source">Of a gain its <see cref="AddPropertyType"/>; of a payment the name of the method that paid.</param>
/// <param name="Balance">Right after it.</param>
public readonly record struct CoinBooking(PropertyChange Change, BigNum Amount, string Source, BigNum Balance);

/// <summary>The same for all other money. A payment is below zero.</summary>
public readonly record struct GoodsBooking(PropertyType Type, int Amount, string Source, int Balance);

/// <summary>Where a gain comes from. Reports know these by number: new ones go to the end.</summary>
public enum AddPropertyType
{
    None,
    AD,
    Store,
    Bubble,
    Build,
    Task,
    Settlement_bill,
    Settlement_bill_double,
    Offline,
    Offline_double,
    Diamond,
    offlinelvup,
    Event,
    Get_Stamina,
    LvUp,
    Iecberg,
    Christmas_skin,
    Dawn_pack,
    gift_halloween_a,
    gift_christmas_a,
    gift_christmas_b,
    halloween,
    gift_combopack_a,
    Randombox,
    Poolparty_autocash,
    Poolparty_clickcash,
    Tycoon_autocash,
    Tycoon_clickcash,
    Icebergs_cash,
    Online_stamina,
    Offline_stamina,
    Init_stamina,
    Mechanical,
    Scenery,
    Offline_claim,
    offline_benefits,
    offline_benefits_1,
    offline_benefits_5,
    offline_benefits_6,
    offline_benefits_7,
    Ocean,
    Collection,
    Turntable,
    SignDay,
    Seek,
    get_certificate,
    randombox,
    Gratuity,
    completion_cash,
    completion_stamina,
    completion_certificate,
    ad_popwindows_cash,
    ad_popwindows_stamina,
    gift_pass_normal,
    gift_pass_vip,
    gift_pass_svip,
    daily_task,
    stop_normal_start,
    stop_force_start,
    stop_click_add,
    marivo_click_add,
    marivo_rescue_start,
    gift_pass,
    gift_sailing,
    gift_navigation,
    gift_luxurious,
    gift_daily,
    gift_limitedtime,
    savingpot,
    gift_endless,
    tip,
    drift,
    compensate,
    room_rev,
    gift_recharge_a,
    port_invest,
    get_invest,
    turntable,
    SocialMedia,
    lvup,
    portbuild_reward,
    cdkey,
    auto_employee,
    auto_employeelvup,
}

/// <summary>What something is spent on. Whoever spends reports it.</summary>
public enum UsePropertyType
{
    Coin,
    Building,
    BuyFacility,
    offlinelvup,
    DiamondsBuild,
    diy_facilities_diamonds,
    diy_facilities_cash,
    start,
    get_stamina,
    speedup,
    turntable,
    other_passenger,
    bill_double,
    advanced,
    get_certificate,
    employee_lvup,
    completion_cash,
    completion_stamina,
    completion_certificate,
    normal_start,
    force_start,
    rescue_start,
    buy_manager,
    port_invest,
    get_invest,
    portbuild,
    manage_lvup,
    store,
}
