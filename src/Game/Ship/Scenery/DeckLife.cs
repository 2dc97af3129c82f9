namespace Marivos;

/// <summary>
/// Keeps a young ship from looking empty: deckhands, gulls and the cat, fewer as guests come. They are scenery. They have a luck of
/// their own, live only while their deck is shown, and no rule knows of them.
/// </summary>
public sealed class DeckLife : Node, IUpdate
{
    private const int GuestsForOneLess = 8;
    private const int Fewest = 2;
    private const int MostTries = 300;

    /// <summary>The share of the view, to each side of its middle, that no button covers.</summary>
    private const float InSight = 0.42f;

    /// <summary>In cells: how much floor is wanted around a spot, and how far it is from the next one's.</summary>
    private const float Clearance = 0.45f;
    private const float Spacing = 2.5f;

    private bool _begun;

    /// <summary>The last ones go first.</summary>
    public required IReadOnlyList<Denizen> Cast
    {
        get;
        init => Children = field = value;
    }

    internal RandomSource Luck { get; } = new(7);
    internal MarivosFloor Floor => field ??= Above<MarivosFloor>()!;
    internal PathFinder Ground => Get<DeckJPSUtility>().SelectJPSRoot(Floor.FloorId)!;

    protected override bool RestsWhileHidden => true;

    private MarivosManager Ship => field ??= Get<MarivosManager>();
    private VisitorManager Visitors => field ??= Get<VisitorManager>();
    private Camera Camera => field ??= Get<Camera>();
    private Vector2[] Gates =>
        field ??= [
            .. Floor.Plan.Decor.Where(decor => decor.Name.StartsWith("gangway", StringComparison.Ordinal)).Select(gate => gate.Box.Middle),
        ];

    /// <summary>Where the near rail is straight. At both ends the hull draws in, and the ground that can be walked on does not.</summary>
    private Vector2[] Rail => field ??= [.. Floor.Plan.Outline.Where(corner => corner.Y == Floor.Plan.Outline.Min(other => other.Y))];

    private Vector2[] Doorways => field ??= [.. Floor.Plan.Slots.SelectMany(slot => slot.Queue.Concat(slot.Entrance).Concat(slot.Exit))];

    public void Update(float deltaTime)
    {
        if (!Ship.LoadReady)
            return;
        int wanted = Math.Max(Fewest, Cast.Count - Visitors.AllVisitors.Count / GuestsForOneLess);
        for (int i = 0; i < Cast.Count; i++)
        {
            Cast[i].Wanted = i < wanted;
            if (!_begun && i < wanted)
                Cast[i].Begin();
            Cast[i].Live(deltaTime, Ship.PauseMark ? 0 : Ship.GameSpeed);
        }
        _begun = true;
    }

    /// <summary>A free place for somebody, where the player looks if there is one. The stairs, if none is found.</summary>
    /// <param name="across">Only so many cells from the near rail.</param>
    internal Vector2 FindSpot(Denizen seeker, float? across = null)
    {
        WalkMapPlan map = Floor.Plan.Map;
        Vector2 sight = new Vector2(Camera.View.Width, Camera.Size * 2) * InSight;
        for (int i = 0; i < MostTries; i++)
        {
            Vector2 cell = map.From + map.Cells * new Vector2(Luck.Between(0f, 1), Luck.Between(0f, 1));
            if (across is { } distance)
                cell = new Vector2(Luck.Between(Rail[0].X, Rail[^1].X), distance);
            Vector2 place = Floor.Plan.ToUnits(cell);
            Vector2 off = Vector2.Abs(Floor.ToWorld(place) - Camera.Place);
            if ((i > MostTries / 2 || off.X < sight.X && off.Y < sight.Y) && IsClear(cell, across != null) && !IsTaken(cell, seeker))
                return place;
        }
        return Floor.ConvertPoint.Place;
    }

    /// <summary>Free floor towards the viewer too: behind a wall only a cap would be seen.</summary>
    private bool IsClear(Vector2 cell, bool atRail) =>
        IsFree(cell)
        && IsFree(cell + new Vector2(Clearance, 0))
        && IsFree(cell - new Vector2(Clearance, 0))
        && IsFree(cell + new Vector2(0, Clearance))
        && (atRail || IsFree(cell - new Vector2(0, Clearance)) && IsFree(cell - Vector2.One));

    private bool IsFree(Vector2 cell) => Ground.IsFree(Floor.Plan.ToUnits(cell));

    /// <summary>By one of the others, or by the guests who come aboard there or wait or pass before a door.</summary>
    private bool IsTaken(Vector2 cell, Denizen seeker)
    {
        DeckPlan plan = Floor.Plan;
        for (int i = 0; i < Cast.Count; i++)
            if (Cast[i] != seeker && Cast[i].Active && Vector2.Distance(plan.ToCell(Cast[i].Goal), cell) < Spacing)
                return true;
        foreach (Vector2 gate in Gates)
            if (Vector2.Distance(gate, cell) < Spacing)
                return true;
        foreach (Vector2 door in Doorways)
            if (Vector2.Distance(door, cell) < Spacing * 0.7f)
                return true;
        return false;
    }
}

/// <summary>One of the cast of a <see cref="DeckLife"/>: goes somewhere, stays a while, and goes on.</summary>
public abstract class Denizen : Node
{
    private const float FadeSeconds = 0.2f;

    private readonly Action<PlayerDir> _turned;
    private readonly Action _arrived;
    private float _stay;
    private bool _leaving;

    protected Denizen()
    {
        Active = false;
        _turned = Turn;
        _arrived = Arrive;
    }

    /// <summary>Where it is or is going to.</summary>
    public Vector2 Goal { get; private set; }

    /// <summary>One who is not leaves when the work in hand is done.</summary>
    internal bool Wanted { get; set; }

    protected bool OnTheWay { get; private set; }
    protected DeckLife Life => field ??= Above<DeckLife>()!;

    /// <summary>Where it comes from and goes to when it is not wanted.</summary>
    protected virtual Vector2 Door => Life.Floor.ConvertPoint.Place;

    /// <summary>Units a second.</summary>
    protected abstract float Pace { get; }

    /// <summary>In the middle of it, as if it had been here for long.</summary>
    internal void Begin()
    {
        Appear(Choose());
        Arrive();
        Alpha = 1;
        _stay = _stay * Life.Luck.Between(0.1f, 1);
    }

    internal void Live(float seconds, float gameSpeed)
    {
        if (!Active && Wanted && gameSpeed > 0)
            Appear(Door);
        if (!Active)
            return;
        bool gone = _leaving && !OnTheWay;
        Alpha = Math.Clamp(Alpha + (gone ? -seconds : seconds) / FadeSeconds, 0, 1);
        Act(seconds * gameSpeed, gameSpeed);
        if (gone)
            Active = Alpha > 0;
        else if (!OnTheWay && (_stay -= seconds * gameSpeed) < 0)
        {
            _leaving = !Wanted;
            OnTheWay = true;
            Travel(Goal = Wanted ? Choose() : Door);
        }
    }

    /// <summary>The next place to go to.</summary>
    protected abstract Vector2 Choose();

    /// <summary>Takes up what it came for, and tells for how many seconds.</summary>
    protected abstract float Stay();

    /// <summary>In each frame.</summary>
    protected abstract void Act(float seconds, float gameSpeed);

    protected virtual void Turn(PlayerDir way) { }

    protected virtual void Travel(Vector2 goal)
    {
        if (!Life.Ground.PointDown(this, Place, goal, Pace, _turned, _arrived))
        {
            OnTheWay = false;
            Goal = Place;
            _leaving = !Wanted;
            _stay = Stay();
        }
    }

    protected virtual double DepthAt(Vector2 place) => Life.Floor.DepthAt(place);

    protected void Arrive()
    {
        OnTheWay = false;
        _stay = Stay();
        Z = DepthAt(Place);
    }

    private void Appear(Vector2 place)
    {
        Active = true;
        Alpha = 0;
        Place = place;
        Goal = place;
        Z = DepthAt(place);
        _leaving = false;
        _stay = 0;
    }
}
