namespace Marivos;

/// <summary>One thing that a room gives, and what the next level makes of it.</summary>
public sealed class AttributeItem : Box
{
    private Sequence? _uplevelAnima;

    public required Change View { get; init; }

    public Icon itemImage => View.Icon;
    public Label itemText => View.Title;
    public Label atLevelText => View.Now;
    public Icon nextImage => View.Arrow;
    public Label nextLevelText => View.Next;

    /// <summary>For a room that is still to be built.</summary>
    public void Init(EffectType effectType, BuildingConfig bConfig, bool isChargingTime)
    {
        EffectType kind = isChargingTime ? EffectType.ChargingTime : effectType;
        Describe(kind, bConfig);
        View.Show(
            kind is EffectType.Level or EffectType.ChargingTime ? null : "0",
            kind switch
            {
                EffectType.Level or EffectType.Passenger => Figure(kind, 1),
                EffectType.Coin => $"+{bConfig.Earning}",
                _ => Figure(kind, bConfig.GetBaseValue(kind)),
            }
        );
    }

    public void UpLevelBuild(EffectType effectType, bool IsMaxLevel, Building upgradeBuilding)
    {
        Describe(effectType, upgradeBuilding.Config);
        int now = Present(effectType, upgradeBuilding.Data);
        int next = IsMaxLevel ? now : Coming(effectType, upgradeBuilding, now);
        View.Show(next == now ? null : Figure(effectType, now), Figure(effectType, next));
        if (next == now)
            nextLevelText.Tint = Theme.Ink;
        UpLevelAnima();
    }

    private static string Figure(EffectType kind, int value) =>
        kind switch
        {
            EffectType.Level => I18n.GetFormattedText(R.Strings.Map_des_grade, value),
            EffectType.ChargingTime => Units.Seconds(value),
            _ => $"{value}",
        };

    /// <summary>What the next level does not touch stays as it is.</summary>
    private static int Coming(EffectType kind, Building room, int now)
    {
        int? given = room.NextLevelInfo().Effects.FirstOrDefault(effect => effect.EffectType == kind)?.EffectValue;
        return kind switch
        {
            EffectType.Level => now + 1,
            EffectType.Passenger => now + (given ?? 0),
            _ => given ?? now,
        };
    }

    private int Present(EffectType kind, BuildingSaveData room) =>
        kind switch
        {
            EffectType.Level => room.Level,
            EffectType.Capacity => room.Buff.Capacity,
            EffectType.Coin => room.Buff.Earning,
            EffectType.ChargingTime => room.Buff.ChargingTime,
            EffectType.Water => Get<MarivosSaveModel>().PropertySaveData.Water,
            EffectType.Power => Get<MarivosSaveModel>().PropertySaveData.Power,
            EffectType.OilMax => Get<MarivosSaveModel>().PropertySaveData.MaxOil,
            _ => 1,
        };

    private void Describe(EffectType kind, BuildingConfig config)
    {
        (string? icon, string name) = kind switch
        {
            EffectType.Capacity when config.IsGuestRoom => ("ic_population_s", R.Strings.Diy_des_passenger2),
            EffectType.Capacity => ("ic_jiedaikerong_s", R.Strings.Diy_des_passenger),
            EffectType.Coin => ("ic_common_coin_s", R.Strings.Diy_des_price),
            EffectType.ChargingTime => ("ic_common_time_s", R.Strings.Diy_des_Charging),
            EffectType.Passenger => ("ic_resident_s", R.Strings.Diy_des_Residentpassengers),
            EffectType.Water => ("ic_common_water_s", R.Strings.Diy_des_water),
            EffectType.Power => ("ic_common_electric_power_s", R.Strings.Diy_des_electric),
            EffectType.OilMax => ("ic_common_gas_s", R.Strings.Shop_des_fuel),
            _ => (null, R.Strings.Diy_des_next),
        };
        itemImage.Shows = icon;
        itemImage.Active = icon != null;
        itemText.Key = name;
        Active = true;
    }

    private void UpLevelAnima()
    {
        _uplevelAnima?.Kill();
        _uplevelAnima = Animate()
            .Append(0.15f, nextLevelText.Scaling(1, 1.2f))
            .Join(0.15f, atLevelText.Scaling(1, 1.2f))
            .Loop(Looping.BackAndForth, 2);
    }
}
