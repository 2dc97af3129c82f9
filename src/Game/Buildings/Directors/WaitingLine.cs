namespace Marivos;

/// <summary>Guests who wait one behind the other. Where there are more guests than places, they gather round the last.</summary>
/// <param name="forPayment">At a cash desk, who is still on the way to the line is served too.</param>
public sealed class WaitingLine(Func<IReadOnlyList<BITrigger>> places, bool forPayment = false)
{
    /// <summary>In cells, from one to the next.</summary>
    private const float Elbows = 0.85f;

    private static readonly Vector2[] Around =
    [
        .. from along in Enumerable.Range(-3, 7)
        from across in Enumerable.Range(-3, 7)
        orderby along * along + across * across
        select new Vector2(along, across) * Elbows,
    ];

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
        Vector2[] taken = [.. line.Select(place => visitor.Parent!.ToLocal(place.StandAPos))];
        Building room = line[0].Above<Building>()!;
        PathFinder ground = visitor.Get<DeckJPSUtility>().SelectJPSRoot(visitor.Data.PathID)!;
        return Around
            .Select(cell => taken[^1] + Cells.ToUnits(cell))
            .Where(spot => ground.IsFree(spot) && IsInside(spot) == IsInside(taken[^1]) && taken.All(place => Apart(place, spot)))
            .Skip(nth)
            .FirstOrDefault(taken[^1]);

        static bool Apart(Vector2 one, Vector2 other) => Cells.FromUnits(one - other).Length() > 0.9f * Elbows;
        bool IsInside(Vector2 spot) =>
            new CellBox(new Vector2(Elbows / 2), room.Plan.Footprint - new Vector2(Elbows / 2)).Contains(
                room.Plan.ToCell(room.ToLocal(visitor.Parent!.ToWorld(spot)))
            );
    }
}
