using Marivos.Library;

namespace Marivos.Engine;

/// <summary>
/// The depth of walkers among obstacles that are known only by their boxes. Each joins the pool just behind the farthest
/// obstacle that hides it, or just before the nearest that it overlaps; within a pool the lowest on the screen is in front.
/// </summary>
/// <param name="step">From one obstacle to the next.</param>
internal sealed class DepthPools(ObstacleBound[] obstacles, Matrix3x2 toCells, double step, TilemapSettings settings, Node ground)
{
    private readonly ObstacleBound[] _farToNear =
    [
        .. obstacles.Where(obstacle => obstacle is { Sort: true, FrontRect: not [] }).OrderByDescending(obstacle => obstacle.RenderZDepth),
    ];
    private readonly Matrix3x2 _view = settings.MatrixView;
    private readonly double _apart = step / settings.RoleLayerRate;
    private readonly List<(double Pool, float Height, int Number)> _order = [];

    public double Enter(Agent2D agent)
    {
        Quad box = Bounds(agent);
        agent.CurZPool = 0;
        foreach (ObstacleBound obstacle in _farToNear)
        {
            if (!obstacle.RenderBounds.Intersects(box))
                continue;
            bool hidden = Hides(obstacle, Cell(agent.Player.Place));
            agent.CurZPool = obstacle.RenderZDepth + (hidden ? step : 0);
            if (hidden)
                break;
        }
        return agent.CurZPool - _apart;
    }

    public void Stack(List<Agent2D> agents)
    {
        _order.Clear();
        for (int i = 0; i < agents.Count; i++)
            if (agents[i].CurZPool != float.MaxValue)
                _order.Add((agents[i].CurZPool, -Bounds(agents[i]).MinY, i));
        _order.Sort();
        for (int first = 0, end; first < _order.Count; first = end)
        {
            for (end = first + 1; end < _order.Count && _order[end].Pool == _order[first].Pool; )
                end++;
            for (int i = first; i < end && end - first > 1; i++)
                agents[_order[i].Number].Player.Z = _order[i].Pool - (i - first + 1) * _apart;
        }
    }

    private bool Hides(ObstacleBound obstacle, Vector2 cell) =>
        cell.Y > Cell(obstacle.MinPos).Y ? cell.X > Cell(obstacle.LeftPos).X : cell.Y > Cell(obstacle.RightPos).Y;

    private Vector2 Cell(Vector2 place) => Vector2.Transform(place, toCells);

    private Quad Bounds(Agent2D agent) =>
        agent.LayerHandle?.GetRenderBounds(_view, ground) ?? new Quad(agent.Player.X, agent.Player.Y, agent.Player.X, agent.Player.Y);
}
