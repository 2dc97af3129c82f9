namespace Marivos;

/// <summary>Owns all passengers, and hands game time to them and to the staff.</summary>
public sealed partial class VisitorManager : Manager<VisitorManager>
{
    public const float CacheVisitorBeginTime = 1;
    public const float CacheVisitorInterval = 0.15f;
    public const float VisitorDurSaveTime = 2;

    private readonly Dictionary<string, Figure?> _figures = [];

    // Who leaves in the middle of a frame leaves a gap, closed after it.
    private readonly List<IPerson?> _living = [];
    private MarivosBodyCtrl _body = null!;
    private Node _tmpCon = null!;
    private float _visitorDurTimer;
    private float _nextCache;
    private int? _targetCacheNum;

    /// <summary>Everybody aboard, and the recruits who still wait on the wharf.</summary>
    public Dictionary<int, Visitor> AllVisitors { get; } = [];

    /// <summary>The guest with whom a new player learns the ropes.</summary>
    public Visitor? TutorialVisitor { get; set; }

    internal DeckFsmImpl Deck { get; } = new();

    private ObjPool<Visitor> Pool => field ??= new(MakeVisitor);
    private AssetsManager Assets => field ??= Get<AssetsManager>();
    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();
    private Clock Clock => field ??= Get<Clock>();

    /// <param name="tmpCon">Where passengers are kept between two lives.</param>
    public void Init(MarivosBodyCtrl bodyCtrl, Node tmpCon)
    {
        _body = bodyCtrl;
        _tmpCon = tmpCon;
    }

    public Figure? GetVisitorSkData(string skDataName) =>
        _figures.TryGetValue(skDataName, out Figure? known)
            ? known
            : _figures[skDataName] = Get<AssetsManager>().GetVisitorSkData(skDataName);

    public void ListenUpdate(IPerson person) => _living.AddOnce(person);

    public void RemoveListenUpdate(IPerson person)
    {
        if (_living.IndexOf(person) is >= 0 and var index)
            _living[index] = null;
    }

    /// <param name="deltaTime">Game time.</param>
    public override void OnUpdate(float deltaTime)
    {
        FillPool();
        for (int i = 0, count = _living.Count; i < count; i++)
            _living[i]?.OnUpdate(deltaTime);
        if (Save.TutorialData.MissionReward && (_visitorDurTimer += deltaTime) >= VisitorDurSaveTime)
        {
            _visitorDurTimer = 0;
            for (int i = 0, count = _living.Count; i < count; i++)
                _living[i]?.VisitorDurationUpdate(VisitorDurSaveTime);
        }
        _living.RemoveAll(static person => person == null);
    }

    public Visitor PopVisitor()
    {
        Visitor visitor = Pool.Pop();
        visitor.Active = true;
        visitor.Scale = 1;
        visitor.Alpha = 1;
        visitor.SetAnimConZ(0);
        visitor.StandAtHeight(0);
        visitor.HideShadow(false);
        visitor.ShowContent(true);
        return visitor;
    }

    /// <summary>Takes a passenger off the ship. The saved record is the caller's affair. Twice does no harm.</summary>
    public void Push(Visitor visitor)
    {
        if (visitor.Parent == _tmpCon && !visitor.Active)
            return;
        visitor.ResetStatus(true);
        if (AllVisitors.GetValueOrDefault(visitor.Info.Id) == visitor)
            AllVisitors.Remove(visitor.Info.Id);
        visitor.Active = false;
        _tmpCon.Add(visitor);
        Pool.Push(visitor);
    }

    /// <summary>In port there is time to make the next voyage's passengers one by one, so that boarding doesn't stutter.</summary>
    public void BeginCreateCacheVisitor()
    {
        if (Get<SailingManager>().IsAtPort())
        {
            _targetCacheNum = MarivosManager.I.GetTotalCapacity();
            _nextCache = CacheVisitorBeginTime + CacheVisitorInterval;
        }
    }

    public void CaluOfflineRevenue() => Get<AbsenceIncome>().Book();

    protected override void Disposeable(bool disposing) => Pool.Dispose();

    private void FillPool()
    {
        if (_targetCacheNum == null || (_nextCache -= Clock.FrameTime) > 0)
            return;
        _nextCache = CacheVisitorInterval;
        Pool.Push(MakeVisitor());
        if (Pool.Count() > _targetCacheNum)
            _targetCacheNum = null;
    }

    private Visitor MakeVisitor()
    {
        var visitor = Assets.GetPersonPrefab("Visitor")!.Instantiate<Visitor>();
        visitor.Active = false;
        _tmpCon.Add(visitor);
        return visitor;
    }
}
