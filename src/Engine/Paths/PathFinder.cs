using Marivos.Library;

namespace Marivos.Engine;

/// <summary>
/// Walking on one ground, a deck or the inside of a room: its grid, everybody on it, their ways and their depth. All places
/// are in the space of the ground's node.
/// </summary>
public class PathFinder : IDisposable
{
    private const string NoFreeStart = "错误情况,找不到临近起点 (nothing free near the start)";
    private const string NoFreeTarget = "错误情况,找不到临近目标点 (nothing free near the target)";

    /// <summary>In walk cells: what only touches a cell must not block it because of rounding.</summary>
    private const float Touching = 0.002f;

    private readonly Dictionary<Node, Agent2D> _agentOf = [];
    private readonly List<Agent2D> _agents = [];
    private readonly List<JobPathGrid> _found = [];
    private DepthPools? _pools;
    private Node _ground = null!;
    private Matrix3x2 _toCells;

    public TilemapSettings Settings { get; private set; } = null!;

    /// <summary>Who leaves one ground soon joins another, so grounds may share them.</summary>
    public Stack<Agent2D> Spare { private get; init; } = [];

    /// <summary>The node in whose space its places are.</summary>
    public Node Ground => _ground;

    /// <summary>None before the first bake.</summary>
    public WalkGrid? Grids { get; private set; }

    /// <summary>
    /// A ground that has ranked its things tells the depth of each place itself, exactly and in every frame. Otherwise it is
    /// estimated from the render boxes of the obstacles.
    /// </summary>
    public Func<Vector2, double>? DepthAt { get; set; }

    /// <summary>Who is on the way goes on as planned.</summary>
    /// <param name="cellSize">In cells of the plan.</param>
    /// <param name="centerOff">The middle of the grid.</param>
    public void Bake(
        TilemapSettings settings,
        ELayer layer,
        GridCell cellSize,
        Vector2 centerOff,
        IEnumerable<LayerHandle> layerHandles,
        Node parent
    )
    {
        Settings = settings;
        _ground = parent;
        int density = settings.Densities[(int)layer];
        int width = cellSize.X * density;
        int height = cellSize.Y * density;
        float side = settings.CellSize.X / density / MathF.Sqrt(2);
        Matrix3x2 toGround =
            Matrix3x2.CreateTranslation(-width / 2f, -height / 2f)
            * Matrix3x2.CreateScale(side)
            * settings.MatrixView
            * Matrix3x2.CreateTranslation(centerOff);
        Matrix3x2.Invert(toGround, out _toCells);
        Grids = new WalkGrid(width, height, toGround);
        double parts = Math.Pow(settings.LayerRate, (int)layer);
        ObstacleBound[] obstacles = [.. layerHandles.Select(handle => handle.GetBounds(settings.MatrixView, parent, parts))];
        foreach (ObstacleData footprint in obstacles.SelectMany(obstacle => obstacle.FrontRect))
            Block(Vector2.Transform(footprint.OffSet, _toCells), footprint.Size / side / 2 - new Vector2(Touching));
        Grids.LookAhead();
        _pools = new DepthPools(obstacles, _toCells, 1 / parts, settings, parent);
    }

    /// <summary>The cell under a place; on a shared edge the lower column and row. None outside the grid.</summary>
    public JobPathGrid? CellAt(Vector2 place)
    {
        Vector2 at = Vector2.Transform(place, _toCells);
        if (Grids == null || !(at.X >= -Touching && at.Y >= -Touching))
            return null;
        var cell = new GridCell(Along(at.X), Along(at.Y));
        return Grids.Holds(cell) ? Grids[cell] : null;

        static int Along(float at) => Math.Max(0, (int)MathF.Ceiling(at - Touching) - 1);
    }

    /// <summary>
    /// Begins a walk in place of the one under way, whose end nobody hears of. A blocked start or target gives way to the
    /// nearest free cell. False if there is no way: the walk before may then only be paused, until <see cref="Leave"/> gives it up.
    /// </summary>
    public virtual bool PointDown(
        Node player,
        Vector2 startPos,
        Vector2 targetPos,
        float moveSpeed,
        Action<PlayerDir>? stepCb = null,
        Action? completeCb = null,
        Action<string, Node>? onError = null
    )
    {
        Agent2D agent = AgentOf(player);
        agent.Stop();
        if (CellAt(targetPos) is not { } wanted)
        {
            onError?.Invoke($"[寻路错误] {player.Name}错误情况,目标点为空 (the target is off the grid)", player);
            return false;
        }
        if (Free(wanted, NoFreeTarget) is not { } target)
            return false;
        if (CellAt(startPos) is not { } standing)
        {
            onError?.Invoke(
                $"[寻路错误] {player.Name} 错误情况,起点为空，直接强制位移 (the start is off the grid: put at the target)",
                player
            );
            player.Place = target.Position;
            player.Z = 0;
            return false;
        }
        if (Free(standing, NoFreeStart) is not { } start)
            return false;
        agent.Cancel();
        agent.Path.Clear();
        if (start == target)
        {
            agent.Path.Add(standing.Walkable ? player.Place : start.Position);
            agent.Path.Add(wanted.Walkable ? targetPos : target.Position);
        }
        else if (!Plan(agent, standing, start, target))
            return false;
        else if (EndsOnTheSpot && wanted.Walkable)
            agent.Path[^1] = targetPos;
        agent.SetCall(completeCb, stepCb, null);
        agent.DoPath(moveSpeed);
        return true;
    }

    /// <summary>After a bake: whose way now leads through something finds another to the same end, if there is one.</summary>
    public void AvoidNewObstacles()
    {
        foreach (Agent2D agent in _agents)
        {
            if (!agent.Ready || !IsBarred(agent) || CellAt(agent.Player.Place) is not { } standing || CellAt(agent.Path[^1]) is not { } end)
                continue;
            Vector2[] before = [.. agent.Path];
            bool paused = !agent.Moving;
            agent.Path.Clear();
            if (
                Free(standing, NoFreeStart) is not { } start
                || Free(end, NoFreeTarget) is not { } target
                || start == target
                || !Plan(agent, standing, start, target)
            )
            {
                agent.Path.AddRange(before);
                continue;
            }
            if (end.Walkable)
                agent.Path[^1] = before[^1];
            agent.DoPath(agent.MoveSpeed);
            if (paused)
                agent.Stop();
        }
    }

    /// <summary>A walk ends at the very place that was asked for, not in the middle of its cell: lines are straight then.</summary>
    public bool EndsOnTheSpot { get; init; }

    public bool IsWalking(Node player) => _agentOf.GetValueOrDefault(player) is { Moving: true };

    public bool IsFree(Vector2 place) => CellAt(place) is { Walkable: true };

    /// <summary>Puts somebody on this ground, where they stand in the world.</summary>
    public void Join(Node player)
    {
        if (player.Parent != _ground)
            _ground.Add(player, keepPlace: true);
        Agent2D agent = AgentOf(player);
        agent.Continue();
        RepairZ(player, agent);
    }

    /// <summary>Their walk is given up, and nobody hears of its end.</summary>
    public void Leave(Node player)
    {
        if (!_agentOf.TryGetValue(player, out Agent2D? agent))
            return;
        agent.Cancel();
        agent.Left = true;
    }

    public void OnUpdate(float deltaTime)
    {
        for (int i = 0, count = _agents.Count; i < count; i++)
        {
            Agent2D agent = _agents[i];
            // Before the step: whoever arrives may be seated at once, at a depth that must stay.
            if (agent.Moving && DepthAt != null)
                RepairZ(agent.Player, agent);
            agent.OnUpdate(deltaTime);
            if (agent.Moving && agent.FrameCount >= Settings.SortInterval)
                RepairZ(agent.Player, agent);
        }
        for (int i = _agents.Count - 1; i >= 0; i--)
            if (_agents[i].Left || _agents[i].Player.Destroyed)
            {
                _agentOf.Remove(_agents[i].Player);
                Spare.Push(_agents[i]);
                _agents.RemoveAt(i);
            }
        if (DepthAt == null)
            _pools?.Stack(_agents);
    }

    public void RepairZ(Node player, Agent2D agent)
    {
        agent.ResetFrameCount();
        player.Z = DepthAt?.Invoke(player.Place) ?? _pools!.Enter(agent);
    }

    public void PasueAllPlayerTweener(bool isPasue)
    {
        foreach (Agent2D agent in _agents)
            if (isPasue)
                agent.Stop();
            else
                agent.Continue();
    }

    /// <summary>Frees the grid. Who is on the ground stays, for the next bake.</summary>
    public void Dispose()
    {
        Grids = null;
        GC.SuppressFinalize(this);
    }

    private Agent2D AgentOf(Node player)
    {
        if (!_agentOf.TryGetValue(player, out Agent2D? agent))
            _agents.Add(_agentOf[player] = agent = Spare.TryPop(out Agent2D? spare) ? spare.HandTo(player) : new Agent2D(player));
        agent.Left = false;
        return agent;
    }

    private void Block(Vector2 middle, Vector2 half)
    {
        Vector2 low = Vector2.Max(middle - half, Vector2.Zero);
        Vector2 high = Vector2.Min(middle + half, new Vector2(Grids!.Width, Grids.Height));
        for (int y = (int)low.Y; y < high.Y; y++)
        for (int x = (int)low.X; x < high.X; x++)
            Grids.Block(new GridCell(x, y));
    }

    private bool IsBarred(Agent2D agent)
    {
        Vector2 from = agent.Player.Place;
        foreach (Vector2 to in agent.Path.Skip(agent.Segment + 1))
        {
            // Two looks for each cell, and none exactly on the corner that a diagonal step passes.
            float looks = MathF.Ceiling(Vector2.TransformNormal(to - from, _toCells).Length() * 2);
            for (float look = 0.3f; look < looks; look++)
                if (CellAt(Vector2.Lerp(from, to, look / looks)) is { Walkable: false })
                    return true;
            from = to;
        }
        return false;
    }

    private JobPathGrid? Free(JobPathGrid cell, string complaint)
    {
        if (cell.Walkable)
            return cell;
        _found.Clear();
        new AStarJob(Grids!, cell.Pos, cell.Pos, _found, findNearest: true).Execute();
        if (_found is [var nearest])
            return nearest;
        Log.Error(complaint);
        return null;
    }

    private bool Plan(Agent2D agent, JobPathGrid standing, JobPathGrid start, JobPathGrid target)
    {
        _found.Clear();
        new JPSJob(Grids!, start.Pos, target.Pos, _found).Execute();
        if (_found.Count == 0)
            return false;
        agent.Path.Add(agent.Player.Place);
        // Whoever had something put down on them steps out of it first: a straight line to the first corner may lead through all of it.
        if (start != standing)
            agent.Path.Add(start.Position);
        for (int i = _found.Count - 1; i >= 0; i--)
            agent.Path.Add(_found[i].Position);
        return true;
    }
}
