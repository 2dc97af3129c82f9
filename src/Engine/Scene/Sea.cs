namespace Marivos.Engine;

/// <summary>
/// Water wherever the camera looks. One seamless picture lies on a net whose knots sway and darken in long, slow patches, so
/// that no repeat is seen and each pixel is still filled only once. White caps rise and sink on it.
/// </summary>
public sealed class Sea : Drawn, IUpdate
{
    private const int MeshesInATile = 8;
    private const float Sway = 0.085f;
    private const float CapSeconds = 4.6f;
    private const float WidestView = 200;

    private static readonly Vector2 CapsApart = new(2.1f, 1.25f);
    private static readonly Vector3 Depths = new(0.58f, 0.80f, 0.87f);

    private ShapePoint[] _row = [];
    private double _driftX;
    private double _driftY;
    private double _seconds;

    public Sea() => Pass = Pass.Floor;

    public required Picture? Water { get; init; }
    public required Picture? Cap { get; init; }

    /// <summary>How fast the water passes, in units a second. It may change at any time without a jump.</summary>
    public Vector2 Speed { get; set; }

    /// <summary>How plainly the white caps show, from 0 to 1.</summary>
    public float Roughness { get; set; } = 1;

    protected override float Reach => float.MaxValue;

    public void Update(float deltaTime)
    {
        _seconds += deltaTime;
        _driftX += Speed.X * deltaTime;
        _driftY += Speed.Y * deltaTime;
    }

    protected internal override void Draw(Frame frame)
    {
        if (Water == null || !Water.UseInOnePiece() || frame.View.Width > WidestView)
            return;
        Vector2 mesh = Water.Size / MeshesInATile;
        (int left, int bottom, int right, int top) = CellsInView(frame.View, mesh);
        if (_row.Length <= right - left)
            _row = new ShapePoint[(right - left) * 2];
        for (int y = bottom; y <= top; y++)
        {
            ShapePoint lowerLeft = default;
            for (int x = left; x <= right; x++)
            {
                ShapePoint lowerRight = _row[x - left];
                _row[x - left] = PointAt(x, y, mesh);
                if (x > left && y > bottom)
                {
                    var corner = new Vector2(x - 1 & MeshesInATile - 1, y - 1 & MeshesInATile - 1);
                    frame.Quad(
                        Water,
                        In(lowerLeft, corner),
                        In(lowerRight, corner + Vector2.UnitX),
                        In(_row[x - left], corner + Vector2.One),
                        In(_row[x - left - 1], corner + Vector2.UnitY)
                    );
                }
                lowerLeft = lowerRight;
            }
        }
        if (Cap != null)
            DrawCaps(frame, Cap);

        static ShapePoint In(ShapePoint point, Vector2 meshes) => point with { InPicture = meshes / MeshesInATile };
    }

    private static float Dice(int x, int y, int cast)
    {
        uint bits = (uint)(x * 374761393 + y * 668265263 + cast * 1442695041);
        bits = (bits ^ bits >> 13) * 1274126177u;
        return ((bits ^ bits >> 16) & 0xFFFF) / 65535f;
    }

    private ShapePoint PointAt(int x, int y, Vector2 mesh)
    {
        double across = x * (double)mesh.X;
        double up = y * (double)mesh.Y;
        float swell = (float)Math.Sin(across * 0.45 + up * 1.3 + _seconds * 1.1);
        float cross = (float)Math.Sin(across * 0.8 - up * 0.7 + _seconds * 0.7);
        double patches = Math.Sin(across * 0.23 + up * 0.31 + _seconds * 0.05) + Math.Sin(across * 0.13 - up * 0.47 + 2) * 0.8;
        var light = Vector3.Lerp(Vector3.One, Depths, 0.42f + (float)patches * 0.2f + swell * 0.06f);
        double bend = Math.Sin(up * 0.37) * 0.9; // or the tiles would line up in columns
        return new ShapePoint(OnScreen(across + bend, up) + new Vector2(cross, swell * 0.7f) * Sway, default, Colour.Of(light, Cover));
    }

    private void DrawCaps(Frame frame, Picture cap)
    {
        (int left, int bottom, int right, int top) = CellsInView(frame.View, CapsApart);
        for (int y = bottom; y < top; y++)
        for (int x = left; x < right; x++)
        {
            // Each time round a cap comes up somewhere else in its cell.
            double life = _seconds / CapSeconds + Dice(x, y, 0);
            int round = (int)life * 3;
            float age = (float)(life % 1);
            float height = MathF.Sin(age * MathF.PI);
            float size = (0.6f + 0.55f * Dice(x, y, round + 1)) * (0.7f + 0.45f * age);
            Vector2 at = OnScreen((x + (double)Dice(x, y, round + 2)) * CapsApart.X, (y + (double)Dice(x, y, round + 3)) * CapsApart.Y);
            frame.Put(cap, new Matrix3x2(size, 0, 0, size, at.X, at.Y - age * 0.2f), Light.Fade(height * height * 0.9f * Roughness));
        }
    }

    private Vector2 OnScreen(double across, double up) => new((float)(across + _driftX) + InWorld.M31, (float)(up + _driftY) + InWorld.M32);

    private (int Left, int Bottom, int Right, int Top) CellsInView(View view, Vector2 cell)
    {
        const float Rim = 1.1f;
        double left = view.Left - InWorld.M31 - _driftX;
        double top = view.Top - InWorld.M32 - _driftY;
        return (
            (int)Math.Floor((left - Rim) / cell.X),
            (int)Math.Floor((top + view.Height - Rim) / cell.Y),
            (int)Math.Ceiling((left + view.Width + Rim) / cell.X),
            (int)Math.Ceiling((top + Rim) / cell.Y)
        );
    }
}
