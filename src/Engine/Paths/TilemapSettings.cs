namespace Marivos.Engine;

/// <summary>A deck, the inside of a room, a person.</summary>
public enum ELayer
{
    area,
    building,
    player,
}

/// <summary>The slanted net that people walk on. All pictures are made for its rotation and cell size.</summary>
public sealed class TilemapSettings
{
    /// <summary>Walk cells along each side of a cell of the plan, for each layer.</summary>
    public IReadOnlyList<int> Densities { get; init; } = [2, 4, 4];
    public Vector3 Rotate { get; init; } = new(0, 0, 45);
    public Vector3 CellSize { get; init; } = new(1, 0.625f, 1);

    /// <summary>From the middle of a map's bounds to the middle of its grid.</summary>
    public Vector2 OriginOffSet { get; init; } = new(0, 0.125f);
    public float MoveSpeed { get; init; } = 2;

    /// <summary>So many updates of a walker lie between two looks at what it stands behind.</summary>
    public int SortInterval { get; init; } = 5;
    public float LayerRate { get; init; } = 10000;
    public float RoleLayerRate { get; init; } = 100;

    /// <summary>From the upright grid, whose cells of the plan are 1/√2 wide, to the screen's slant.</summary>
    public Matrix3x2 MatrixView =>
        Matrix3x2.CreateRotation(float.DegreesToRadians(Rotate.Z)) * Matrix3x2.CreateScale(CellSize.X, CellSize.Y);
}

public sealed class TilemapSettingsModel : AbstractModel
{
    public TilemapSettings TilemapSettings { get; } = new();
}
