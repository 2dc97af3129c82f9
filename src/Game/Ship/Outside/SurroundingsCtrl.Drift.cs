namespace Marivos;

/// <summary>A cloud on its line across the sky.</summary>
/// <param name="Index">Its lane.</param>
/// <param name="BValue">Where its line crosses the middle.</param>
/// <param name="Speed">Along x, in a sixtieth of a second.</param>
public readonly record struct MoveItemModel(int Index, Node Trans, float BValue, float Speed);

// While the liner is under way a cloud drifts by on each side, and now and then a lighthouse.
public sealed partial class SurroundingsCtrl : IUpdate
{
    private const float moveItemMaxX = 59;
    private const float cloudItemMinX = -102;
    private const float lightHouseMoveDua = 140;
    private const float createCloudTime = 13;
    private const float StepsPerSecond = 60;

    private static readonly Vector2 lightHouseOriPos = new(-93, -10.875f);

    /// <summary>How high a cloud of each lane may start.</summary>
    private static readonly (float Least, float Most)[] Lanes = [(-78, -70), (-55, -31)];

    /// <summary>Its own, so that the weather changes nobody's luck.</summary>
    private readonly RandomSource _weather = new(11);
    private readonly List<MoveItemModel> _clouds = [];
    private readonly List<int> _freeLanes = [];
    private Sequence? _lightHouseSeq;
    private float _createCloudTimer;
    private bool _ready;

    public required Node lightHouse { get; init; }
    public required Node cloudCon { get; init; }
    public required Func<Node> cloudObj { private get; init; }

    private ObjPool<Node> CloudPool => field ??= new(cloudObj);
    private MarivosManager Ship => field ??= Get<MarivosManager>();

    public static Vector2 CaluPos(float x, float b) => new(x, OutsideDepth.Slope * x + b);

    public static float CaluB(float x, float y) => y - OutsideDepth.Slope * x;

    /// <summary>A clear sky, with both lanes free.</summary>
    public void InitCloud()
    {
        while (_clouds.Count > 0)
            RecycleCloud(0);
        _freeLanes.Clear();
        _freeLanes.AddRange(Enumerable.Range(0, Lanes.Length));
        _createCloudTimer = 0;
    }

    public void Update(float deltaTime) => OnUpdate(deltaTime);

    public void OnUpdate(float deltaTime)
    {
        if (!_ready || Ship.PauseMark)
            return;
        LightHouseBeginMove();
        if ((_createCloudTimer += deltaTime) > createCloudTime)
        {
            _createCloudTimer = 0;
            CreateCloud();
        }
        int before = _clouds.Count;
        for (int i = before - 1; i >= 0; i--)
        {
            (_, Node cloud, float b, float speed) = _clouds[i];
            cloud.Place = CaluPos(cloud.X + speed * StepsPerSecond * deltaTime, b);
            if (cloud.X > moveItemMaxX)
                RecycleCloud(i);
        }
        if (_clouds.Count < before)
            CreateCloud();
    }

    /// <summary>Nothing happens while it is on its way.</summary>
    public void LightHouseBeginMove()
    {
        if (_lightHouseSeq is { Running: true })
            return;
        lightHouse.Place = lightHouseOriPos;
        lightHouse.Active = true;
        Vector2 end = CaluPos(moveItemMaxX, CaluB(lightHouseOriPos.X, lightHouseOriPos.Y));
        _lightHouseSeq = Animate()
            .Interval(_weather.Between(5, 14))
            .Append(lightHouseMoveDua, lightHouse.Moving(lightHouseOriPos, end), Ease.Linear)
            .Then(HideLightHouse);
    }

    private void HideLightHouse() => lightHouse.Active = false;

    private void CreateCloud()
    {
        if (_freeLanes.Count == 0)
            return;
        int lane = _weather.Pick(_freeLanes);
        _freeLanes.Remove(lane);
        Node cloud = CloudPool.Pop();
        cloudCon.Add(cloud);
        cloud.Place = new Vector2(cloudItemMinX, _weather.Between(Lanes[lane].Least, Lanes[lane].Most));
        cloud.Z = -lane;
        cloud.Active = true;
        _clouds.Add(new MoveItemModel(lane, cloud, CaluB(cloud.X, cloud.Y), _weather.Between(0.02f, 0.05f)));
    }

    private void RecycleCloud(int index)
    {
        (int lane, Node cloud, _, _) = _clouds[index];
        _clouds.RemoveAt(index);
        _freeLanes.Add(lane);
        cloud.Active = false;
        CloudPool.Push(cloud);
    }
}
