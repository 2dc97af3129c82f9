namespace Marivos;

/// <summary>Guests who wait one behind the other. Where there are more guests than places, they share the last.</summary>
/// <param name="forPayment">At a cash desk, who is still on the way to the line is served too.</param>
public sealed class WaitingLine(Func<IReadOnlyList<BITrigger>> places, bool forPayment = false)
{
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
        Send(visitor, index, () =>
        {
            Coming.Remove(visitor);
            Standing.Add(visitor);
            arrived();
        });
    }

    /// <summary>Offers service to the first. Then whoever is not at the right place moves there.</summary>
    public bool Offer(Func<Visitor, bool> serve)
    {
        bool served = false;
        if ((Standing.Count == 0 && forPayment ? Coming : Standing) is [var first, ..] && (served = serve(first)))
            Remove(first);
        for (int i = 0; i < Standing.Count; i++)
            if ((forPayment ? Standing[i].Data.PayLineUpMark : Standing[i].Data.LineUpMark) != PlaceOf(i))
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

    private int PlaceOf(int index) => Math.Min(index, places().Count - 1);

    private void Send(Visitor visitor, int index, Action? arrived)
    {
        int place = PlaceOf(index);
        if (forPayment)
            visitor.Data.PayLineUpMark = place;
        else
            visitor.Data.LineUpMark = place;
        visitor.Do(new TaskInfo(VisitorFSMState.Walk) { Target = places()[place], CompleteCb = arrived });
    }
}
