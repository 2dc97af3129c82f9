namespace Marivos;

/// <summary>Guests who begin together: an audience, a class, a round of cards. They wait for those on their way, but only so long for others.</summary>
/// <param name="patience">In seconds after the last of them sat down.</param>
public sealed class Gathering(float patience)
{
    private readonly List<Visitor> _coming = [];
    private readonly List<Visitor> _seated = [];
    private float _waited;

    /// <summary>In the order in which they sat down.</summary>
    public IReadOnlyList<Visitor> Seated => _seated;

    /// <summary>It stays true until they begin or somebody else is expected, so a start that has to wait is never lost.</summary>
    public bool HasWaitedEnough => _seated.Count > 0 && _coming.Count == 0 && _waited > patience;

    public void Expect(Visitor visitor) => _coming.Add(visitor);

    public void Seat(Visitor visitor)
    {
        _coming.Remove(visitor);
        _seated.AddOnce(visitor);
        _waited = 0;
    }

    public void Wait(float seconds) => _waited += seconds;

    /// <summary>Hands over those who sit, and begins to gather anew.</summary>
    public Visitor[] Release()
    {
        Visitor[] seated = [.. _seated];
        _seated.Clear();
        return seated;
    }

    public void Remove(Visitor visitor)
    {
        _coming.Remove(visitor);
        _seated.Remove(visitor);
    }

    public void Clear()
    {
        _coming.Clear();
        _seated.Clear();
    }
}
