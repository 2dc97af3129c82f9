namespace Marivos;

/// <summary>The ship seen from outside and the quay of a port, in units of that view.</summary>
public sealed record OutsidePlan(
    IReadOnlyDictionary<string, string> About,
    OutsidePlan.Body Ship,
    OutsidePlan.Growth HullParts,
    IReadOnlyList<OutsidePlan.Door> Doors,
    IReadOnlyList<OutsidePlan.Gangway> Gangways,
    IReadOnlyList<PointPlan> LoutiEnterPoints,
    IReadOnlyList<PointPlan> LoutiExitPoints,
    PointPlan ExitShipDoorPoint,
    OutsidePlan.Wash Water,
    IReadOnlyList<OutsidePlan.Shot> Cameras,
    OutsidePlan.Harbour Port
)
{
    public sealed record Body(
        Vector2 Length,
        Vector2 Width,
        float Scale,
        IReadOnlyDictionary<string, float> Heights,
        IReadOnlyDictionary<string, float> Lines,
        IReadOnlyList<Vector2> Hull,
        string Colours
    );

    public sealed record Growth(string About, IReadOnlyList<HullPart> Parts, IReadOnlyList<HullStage> Stages);

    public sealed record HullPart(string Sprite, Vector2 Along, string Top, string Look);

    public sealed record HullStage(int FromLevel, IReadOnlyList<string> Shows);

    public sealed record Door(string Name, float ClosedX, Vector2 Closed, Vector2 Open, float Width, float Height);

    public sealed record Gangway(
        string Name,
        Vector2 DeckCell,
        Vector2 Terrace,
        IReadOnlyList<Vector2> Stairs,
        Vector2 LastStairs,
        float Width,
        string About
    );

    public sealed record Wash(PointPlan SideSpray, PointPlan SternSpray, PointPlan BowWave, WaveLines HullWaves);

    public sealed record WaveLines(
        string About,
        Vector2 startPos_0,
        Vector2 endPos_0,
        Vector2 startPos_1,
        Vector2 endPos_1,
        Vector2 startPos_2,
        Vector2 endPos_2,
        Vector2 startPos_3,
        Vector2 endPos_3
    );

    public sealed record Shot(string Name, Vector2 Pos, float Size, string About = "");

    public sealed record Harbour(
        string About,
        QuayEdge Quay,
        IReadOnlyList<PointPlan> standPoints,
        IReadOnlyList<PointPlan> enterStairPoints,
        IReadOnlyList<PointPlan> exitPoints,
        IReadOnlyList<Way> ways,
        IReadOnlyList<House> buildings,
        Vector2 portInvestPos,
        IReadOnlyList<PointPlan> Crowd,
        Drive Car
    );

    public sealed record QuayEdge(IReadOnlyList<Vector2> Edge, float Height, string Depth);

    public sealed record Way(string Name, IReadOnlyList<PointPlan> Points);

    public sealed record House(int Level, string Name, Vector2 Pos, Vector2 Footprint, float Height, Vector2 Button, Vector2 Smoke);

    public sealed record Drive(Vector2 From, Vector2 To);
}
