namespace Marivos;

public enum MissionItemType
{
    None,
    Main,
    Daily,
}

public enum MissionItemState
{
    NotStarted,
    UnderWay,
    Completed,
}

/// <summary>A running mission as it stood at the last refresh. It is not saved.</summary>
public sealed class MissionItemInfo(MissionConfig config)
{
    public MissionConfig MissionConfig => config;
    public int MId => config.Id;
    public bool IsDaily => config.IsDaily;
    public bool UrgencyMark { get; set; }

    public BigNum CurValue { get; set; }
    public BigNum TargetValue { get; set; }
    public MissionItemState ItemState { get; set; }
    public bool ShowRedDot { get; set; }

    public Building? Building => BuildingManager.I.GetBuilding(config.BId, true);

    /// <summary>The seconds that the building or the upgrade takes; none for other missions.</summary>
    public int? WorkTime { get; set; }

    /// <summary>What the player saw last, and where the bar has to go from there.</summary>
    public float LastProgress { get; private set; }
    public float CurProgress { get; set; }

    public float CaluProgress => CurValue >= TargetValue ? 1 : (float)(CurValue.ToDouble() / TargetValue.ToDouble());
    public bool IsProgressChanged => LastProgress < CurProgress;

    public void SetLastProgress(float progress)
    {
        LastProgress = Math.Clamp(progress, 0, 1);
        if (CurProgress == 0)
            CurProgress = LastProgress;
    }

    public bool IsOfKind(MissionItemType kind) => kind == MissionItemType.None || IsDaily == (kind == MissionItemType.Daily);
}
