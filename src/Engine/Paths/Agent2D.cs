namespace Marivos.Engine;

public enum PlayerDir
{
    None,
    LeftUp,
    RigthUp,
    LeftDown,
    RigthDown,
    Left,
    Right,
    Up,
    Down,
}

/// <summary>Moves somebody along way points at an even pace. It never touches the depth.</summary>
public sealed class Agent2D(Node player)
{
    /// <summary>Keeps a way of no length from dividing by zero.</summary>
    private const float Least = 0.0001f;

    private readonly List<float> _shares = [];
    private float _walked;
    private float _duration;
    private float _length;
    private int _segment;
    private Action? _completed;
    private Action<PlayerDir>? _turned;
    private Action<int>? _passed;

    public Node Player { get; set; } = player;
    public LayerHandle? LayerHandle { get; set; } = HandleOf(player);
    public List<Vector2> Path { get; set; } = [];
    public float MoveSpeed { get; set; }
    public bool Moving { get; set; }

    /// <summary>It has a walk that is not finished.</summary>
    public bool Ready { get; set; }

    /// <summary>The last point of <see cref="Path"/> that was passed.</summary>
    public int Segment => Math.Max(0, _segment);

    /// <summary>Updates made on the move since the depth was last repaired.</summary>
    public int FrameCount { get; set; }

    /// <summary>The depth that it shares with all who stand between the same obstacles.</summary>
    public double CurZPool { get; internal set; } = float.MaxValue;

    internal bool Left { get; set; }

    /// <summary>A step straight up the screen is a diagonal of the grid, exact only up to rounding.</summary>
    public static PlayerDir Facing(Vector2 way) =>
        (way.X, way.Y) switch
        {
            (< -Least, > Least) => PlayerDir.LeftUp,
            (> Least, > Least) => PlayerDir.RigthUp,
            (< -Least, < -Least) => PlayerDir.LeftDown,
            (> Least, < -Least) => PlayerDir.RigthDown,
            (< -Least, _) => PlayerDir.Left,
            (> Least, _) => PlayerDir.Right,
            (_, > Least) => PlayerDir.Up,
            (_, < -Least) => PlayerDir.Down,
            _ => PlayerDir.None,
        };

    public void SetCall(Action? completed, Action<PlayerDir>? dirAction, Action<int>? wayAction)
    {
        _completed = completed;
        _turned = dirAction;
        _passed = wayAction;
    }

    /// <summary>Sets out along <see cref="Path"/>, which has two points at least.</summary>
    public void DoPath(float moveSp)
    {
        _length = Least;
        _shares.Clear();
        _shares.Add(0);
        for (int i = 1; i < Path.Count; i++)
            _shares.Add(_length += Vector2.Distance(Path[i - 1], Path[i]));
        for (int i = 1; i < _shares.Count; i++)
            _shares[i] /= _length;
        MoveSpeed = moveSp;
        _duration = _length / moveSp;
        _walked = 0;
        _segment = -1;
        FrameCount = 0;
        Moving = Ready = true;
    }

    public void OnUpdate(float deltaTime)
    {
        if (!Moving || !Ready)
            return;
        _walked += deltaTime;
        FrameCount++;
        float share = MathF.Min(_walked / _duration, 1);
        (int segment, Player.Place) = GetPoint(share);
        if (segment != _segment)
        {
            _segment = segment;
            _passed?.Invoke(segment);
            if (segment < Path.Count - 1)
                _turned?.Invoke(Facing(Path[segment + 1] - Path[segment]));
        }
        if (share < 1)
            return;
        Cancel();
        _completed?.Invoke();
    }

    public (int Segment, Vector2 Point) GetPoint(float perc)
    {
        for (int i = 0; perc > 0 && i < Path.Count - 1; i++)
            if (perc <= _shares[i + 1])
            {
                float reach = _length * (perc - _shares[i]);
                float length = Vector2.Distance(Path[i], Path[i + 1]);
                return (i, length > reach && perc < 1 ? Vector2.Lerp(Path[i], Path[i + 1], reach / length) : Path[i + 1]);
            }
        return (0, Path[0]);
    }

    public void Stop() => Moving = false;

    public void Continue() => Moving = Ready;

    public void Cancel() => Moving = Ready = false;

    public void ResetFrameCount() => FrameCount = 0;

    /// <summary>As good as new, but with the room that its lists have grown.</summary>
    internal Agent2D HandTo(Node next)
    {
        Player = next;
        LayerHandle = HandleOf(next);
        CurZPool = float.MaxValue;
        Path.Clear();
        Cancel();
        SetCall(null, null, null);
        return this;
    }

    private static LayerHandle? HandleOf(Node walker) => (LayerHandle?)walker.ChildList.Find(static child => child is LayerHandle);
}
