namespace Marivos;

/// <summary>The one row of numbers that tune the whole game.</summary>
public sealed record GlobalSettings
{
    public int BeginMoney { get; init; }
    public int BeginDiamond { get; init; }
    public float StrollStay { get; init; }
    public int ForedeckCapacity { get; init; }
    public int EventInterval1 { get; init; }
    public int EventInterval2 { get; init; }
    public int EventInterval3 { get; init; }
    public int EventAdditionalMax { get; init; }
    public float GameSpeedUp { get; init; }
    public int SpeedUpDua { get; init; }
    public int SpeedUpDiamondCost { get; init; }
    public int SpeedUpADLimit { get; init; }
    public int CoinAdLimit { get; init; }
    public int StaminaAdLimit { get; init; }
    public int DiamondAdLimit { get; init; }

    /// <summary>Seconds between two refills of oil.</summary>
    public int StaminaRecoverInterval { get; init; }
    public int StaminaRecoverValue { get; init; }
    public float SettleRewardMultiple { get; init; }

    /// <summary>Diamonds for each minute of building that is skipped.</summary>
    public int BuildSpeedUpMinute { get; init; }
    public float BuildSpeedUpAdShow { get; init; }
    public int TurntableADLimit { get; init; }

    /// <summary>Seconds that the first voyage takes.</summary>
    public int FirstMarivoTime { get; init; }
    public int SocialMediaLv { get; init; }
    public float TipCoefficient { get; init; }

    /// <summary>In diamonds, for whatever is being built aboard or ashore.</summary>
    public int PriceToFinish(double secondsLeft) =>
        int.CreateSaturating(Math.Ceiling(Math.Max(0, secondsLeft) * (BuildSpeedUpMinute / 60f)));
}

/// <summary>Switches that can be set from outside, without a new version.</summary>
public sealed record RemoteParam
{
    public bool HallowmasSwitch { get; init; }
}
