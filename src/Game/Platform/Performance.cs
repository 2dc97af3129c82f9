namespace Marivos;

/// <summary>How much the machine is trusted with. Any desktop carries the whole ship, and its screen mode is never changed.</summary>
public sealed class Performance : AbstractUtility
{
    /// <summary>From 1, the best, to 4.</summary>
    public int QualityLevel { get; set; }

    /// <summary>How many loads may run at once.</summary>
    public int LoadTaskCount { get; set; }

    protected override void OnInit()
    {
        QualityLevel = 1;
        LoadTaskCount = Get<ISystemServices>().Processors;
    }
}
