namespace Marivos;

/// <summary>The ship's gates and gangways seen from outside, and where people stand on the quay, in units of that view.</summary>
public sealed record OutsidePlan(
    IReadOnlyDictionary<string, string> About,
    IReadOnlyList<OutsidePlan.Door> Doors,
    IReadOnlyList<OutsidePlan.Gangway> Gangways,
    OutsidePlan.Harbour Port
)
{
    public sealed record Door(string Name, Vector2 Closed);

    public sealed record Gangway(string Name, Vector2 Terrace, IReadOnlyList<Vector2> Stairs, string About);

    public sealed record Harbour(string About, IReadOnlyList<PointPlan> standPoints, IReadOnlyList<PointPlan> enterStairPoints);
}
