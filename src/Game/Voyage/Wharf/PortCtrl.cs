namespace Marivos;

/// <summary>The scene of one port.</summary>
public sealed class PortCtrl : Node
{
    public required Node standPointsCon { get; init; }
    public required Node enterStairPointsCon { get; init; }
    public required Node exitPointsCon { get; init; }
    public required IReadOnlyList<Node> waysCon { get; init; }
    public required Node GetConParent { get; init; }

    /// <summary>One child for each level from the second on, like the gardens, which fill a plot until it is built on.</summary>
    public required Node GetSmokingPos { get; init; }
    public required Node Gardens { get; init; }

    /// <summary>Stands on the plot that is being built on.</summary>
    public required Node Site { get; init; }
    public required SmokeBurst GetSmoking { get; init; }
    public required Node BuildList { get; init; }
    public required Node PortInvestPos { get; init; }

    /// <summary>What the liner throws on the quay.</summary>
    public required Node Shade { get; init; }

    /// <summary>What floats on the far side of the liner.</summary>
    public required Node Harbour { get; init; }
    public required AmbientLight Light { get; init; }

    public List<StrollPoint> GetStandPoints() => standPointsCon.All<StrollPoint>();

    public List<StrollPoint> GetEnterStairPoints() => enterStairPointsCon.All<StrollPoint>();

    /// <summary>Off the gangway, then along one of the ways into town.</summary>
    public List<StrollPoint> GetExitPoints() =>
        [.. exitPointsCon.All<StrollPoint>(), .. Get<RandomSource>().Pick(waysCon).All<StrollPoint>()];

    /// <param name="site">The level that is under construction, until the player has seen it rise.</param>
    public void RefreshPlots(int? site)
    {
        List<PortBuildingItem> buildings = GetConParent.All<PortBuildingItem>();
        Site.Active = false;
        foreach ((int i, Node garden) in Gardens.Children.Index())
        {
            int level = i + 2;
            garden.Active = level != site && !buildings.Exists(building => building.Active && building.ItemIndex == level);
            if (level == site)
            {
                Site.Active = true;
                Site.Place = garden.Place;
                Site.Z = garden.Z;
            }
        }
    }
}

public sealed class PortBuildingItem : Image
{
    /// <summary>The port's level that it stands for.</summary>
    public required int ItemIndex { get; init; }
    public required Vector2 GetLocation { get; init; }
}

public sealed class PortBuildingBtnItem : Node
{
    /// <summary>The level that it builds.</summary>
    public required int Id { get; init; }
    public required ScaleButton2D buildBtn { get; init; }
    public required Node BuildTip2D { get; init; }

    public void Init(Action action) => buildBtn.Init(action);

    public void ShowTip(bool isShow) => BuildTip2D.Active = isShow;
}
