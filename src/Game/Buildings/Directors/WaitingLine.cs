namespace Marivos;

/// <summary>Guests who wait one behind the other. Where there are more guests than places, they gather round the last.</summary>
/// <param name="forPayment">At a cash desk, who is still on the way to the line is served too.</param>
public sealed class WaitingLine(Func<IReadOnlyList<BITrigger>> places, bool forPayment = false)
{
    /// <summary>In cells, from one to the next.</summary>
    private const float Elbows = 0.85f;

    /// <summary>The farthest that a guest stands from the end of the line, in steps along and across.</summary>
    private const int Reach = 3;

    private static readonly List<Vector2> Around = NearestFirst();

    /// <summary>Front first.</summary>
    public List<Visitor> Standing { get; } = [];

    /// <summary>They have a place, but have not reached it.</summary>
    public List<Visitor> Coming { get; } = [];

    public int Count => Standing.Count + Coming.Count;

    /// <param name="arrived">Something may have become free on the way.</param>
    public void Join(Visitor visitor, Action arrived)
    {
        int index = Count;
        Coming.Add(visitor);
        Send(
            visitor,
            index,
            () =>
            {
                Coming.Remove(visitor);
                Standing.Add(visitor);
                arrived();
            }
        );
    }

    /// <summary>Offers service to the first. Then whoever is not at the right place moves there.</summary>
    public bool Offer(Func<Visitor, bool> serve)
    {
        bool served = false;
        if ((Standing.Count == 0 && forPayment ? Coming : Standing) is [var first, ..] && (served = serve(first)))
            Remove(first);
        for (int i = 0; i < Standing.Count; i++)
            if ((forPayment ? Standing[i].Data.PayLineUpMark : Standing[i].Data.LineUpMark) != i)
                Send(Standing[i], i, null);
        return served;
    }

    public void Remove(Visitor visitor)
    {
        Standing.Remove(visitor);
        Coming.Remove(visitor);
    }

    public void Clear()
    {
        Standing.Clear();
        Coming.Clear();
    }

    private void Send(Visitor visitor, int index, Action? arrived)
    {
        if (forPayment)
            visitor.Data.PayLineUpMark = index;
        else
            visitor.Data.LineUpMark = index;
        IReadOnlyList<BITrigger> line = places();
        visitor.Do(
            index < line.Count
                ? new TaskInfo(VisitorFSMState.Walk) { Target = line[index], CompleteCb = arrived }
                : new TaskInfo(VisitorFSMState.Walk)
                {
                    TarPos = Beside(line, index - line.Count, visitor),
                    Dir = line[^1].StandDirA,
                    CompleteCb = arrived,
                }
        );
    }

    /// <summary>Free floor near the end of a line, the nearest first. The end itself where there is no more.</summary>
    private static Vector2 Beside(IReadOnlyList<BITrigger> line, int nth, Visitor visitor)
    {
        Node deck = visitor.Parent!;
        Span<Vector2> taken = stackalloc Vector2[line.Count];
        for (int i = 0; i < taken.Length; i++)
            taken[i] = deck.ToLocal(line[i].StandAPos);
        Vector2 end = taken[^1];
        Building room = line[0].Above<Building>()!;
        PathFinder ground = visitor.Get<DeckJPSUtility>().SelectJPSRoot(visitor.Data.PathID)!;
        bool endsInside = IsInside(end);
        foreach (Vector2 cell in Around)
        {
            Vector2 spot = end + Cells.ToUnits(cell);
            if (ground.IsFree(spot) && IsInside(spot) == endsInside && IsApart(spot, taken) && nth-- == 0)
                return spot;
        }
        return end;

        bool IsInside(Vector2 spot) =>
            new CellBox(new Vector2(Elbows / 2), room.Plan.Footprint - new Vector2(Elbows / 2)).Contains(
                room.Plan.ToCell(room.ToLocal(deck.ToWorld(spot)))
            );
    }

    private static bool IsApart(Vector2 spot, ReadOnlySpan<Vector2> taken)
    {
        foreach (Vector2 place in taken)
            if (Cells.FromUnits(place - spot).Length() <= 0.9f * Elbows)
                return false;
        return true;
    }

    private static List<Vector2> NearestFirst()
    {
        List<Vector2> steps = [];
        for (int distance = 0; distance <= 2 * Reach * Reach; distance++)
        for (int along = -Reach; along <= Reach; along++)
        for (int across = -Reach; across <= Reach; across++)
            if (along * along + across * across == distance)
                steps.Add(new Vector2(along, across) * Elbows);
        return steps;
    }
}
