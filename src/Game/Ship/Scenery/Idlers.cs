namespace Marivos;

/// <summary>
/// The swimmers, sunbathers and onlookers of a deck or a room, more as the ship grows and as guests are aboard. They are scenery:
/// made when somebody first sees their place, at rest while it is hidden, and unknown to every rule.
/// </summary>
public sealed class Idlers : Node, IUpdate
{
    /// <summary>With so many guests on a ship of this level, every place is taken.</summary>
    private const float GuestsForAll = 60;
    private const float LevelForAll = 40;
    private const float ShareOfAYoungShip = 0.6f;

    private Idler[]? _cast;
    private bool _justShown;

    public required Func<IEnumerable<Idler>> Make { private get; init; }

    /// <summary>Of whoever is at a cell.</summary>
    public required Func<Vector2, double> DepthAt { get; init; }
    public required Func<Vector2, Vector2> ToUnits { get; init; }

    /// <summary>Nobody until they have been seen.</summary>
    public IReadOnlyList<Idler> Cast => _cast ?? [];

    protected override bool RestsWhileHidden => true;

    private MarivosManager Ship => field ??= Get<MarivosManager>();
    private VisitorManager Visitors => field ??= Get<VisitorManager>();
    private MarivosSaveModel Save => field ??= Get<MarivosSaveModel>();

    /// <summary>From 0 to 1. The first guests count most, so that a small ship has some life too.</summary>
    private float Bustle =>
        MathF.Sqrt(MathF.Min(1, Visitors.AllVisitors.Count / GuestsForAll))
        * float.Lerp(ShareOfAYoungShip, 1, MathF.Min(1, Save.GetLv() / LevelForAll));

    public void Update(float deltaTime)
    {
        if (!Ship.LoadReady)
            return;
        if (_cast == null)
        {
            _cast = [.. Make()];
            Array.ForEach(_cast, idler => Add(idler));
        }
        float bustle = Bustle;
        float gameSpeed = Ship.PauseMark ? 0 : Ship.GameSpeed;
        foreach (Idler idler in _cast)
        {
            if (_justShown)
                idler.CatchUp(bustle);
            idler.Live(bustle, deltaTime, gameSpeed);
        }
        _justShown = false;
    }

    protected override void OnStart() => Enabled = Get<Pictures>().HasAtlas;

    protected override void OnShown(bool shown) => _justShown = shown;
}
