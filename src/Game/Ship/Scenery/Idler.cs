namespace Marivos;

/// <summary>One of the <see cref="Idlers"/>: keeps to one place, or goes to and fro on one line.</summary>
public sealed class Idler : Node, IWalker
{
    private const float FadeSeconds = 0.2f;
    private const float SecondsForAMovement = 6;

    /// <summary>Whoever had to make room does not come back at the guest's heels.</summary>
    private const float SecondsAway = 10;

    private readonly Puppet _puppet;

    /// <summary>From 0 to 1, so that neighbours don't move in step.</summary>
    private readonly float _temper;
    private Vector2 _cell;
    private bool _returning;
    private int _movement;
    private float _untilNext;
    private float _away;

    /// <param name="afoot">On the open deck, where guests have to go round.</param>
    public Idler(IdlerPlan plan, Puppet puppet, float temper, bool afoot)
    {
        Plan = plan;
        _puppet = puppet;
        _temper = temper;
        _cell = Vector2.Lerp(plan.Cell, plan.To ?? plan.Cell, temper);
        _untilNext = SecondsForAMovement * temper;
        Active = false;
        puppet.Enabled = false;
        Add(afoot ? new SideStep(puppet) { Children = [puppet] } : puppet);
        Play();
    }

    public IdlerPlan Plan { get; }

    /// <summary>The least bustle that brings them out.</summary>
    public float Rank { get; init; }

    /// <summary>False while the place is somebody else's, or is not there.</summary>
    public Func<bool>? HasRoom { get; init; }

    public PathFinder? Ground => field ??= Get<DeckJPSUtility>().SelectJPSRoot(Above<MarivosFloor>()!.FloorId);
    public bool GivesWay => Plan.To != null;

    private Idlers Company => field ??= Above<Idlers>()!;
    private Vector2 Goal => _returning ? Plan.Cell : Plan.To!.Value;

    /// <summary>After a time unseen: is there or not, as if for long.</summary>
    internal void CatchUp(float bustle)
    {
        _away = 0;
        Active = bustle >= Rank && HasRoom?.Invoke() != false;
        Alpha = Active ? 1 : 0;
        Settle();
    }

    internal void Live(float bustle, float seconds, float gameSpeed)
    {
        float gameSeconds = seconds * gameSpeed;
        _away = HasRoom?.Invoke() == false ? SecondsAway : MathF.Max(0, _away - gameSeconds);
        bool wanted = bustle >= Rank && _away == 0;
        if (wanted && !Active)
            Settle();
        Alpha = Math.Clamp(Alpha + (wanted ? seconds : -seconds) / FadeSeconds, 0, 1);
        Active = Alpha > 0;
        if (!Active)
            return;
        _puppet.Speed = gameSpeed * float.Lerp(0.85f, 1.15f, _temper);
        if (Plan.To != null)
            Go(Plan.Pace * gameSeconds);
        else if (Plan.Does.Count > 1 && (_untilNext -= gameSeconds) < 0)
            TakeUpTheNext();
    }

    /// <summary>A puppet would go on moving unseen.</summary>
    protected override void OnShown(bool shown) => _puppet.Enabled = shown;

    private void Go(float cells)
    {
        Vector2 way = Goal - _cell;
        if (way.Length() > cells)
            _cell += Vector2.Normalize(way) * cells;
        else
        {
            _returning = !_returning;
            Play();
        }
        Settle();
    }

    private void TakeUpTheNext()
    {
        _movement = (_movement + 1) % Plan.Does.Count;
        _untilNext = SecondsForAMovement * (0.5f + _temper);
        Play();
    }

    private void Play()
    {
        var bearing = (Bearing)Plan.Face;
        _puppet.Play(Plan.Does[_movement], _returning ? Opposite(bearing) : bearing);
    }

    private void Settle()
    {
        Place = Company.ToUnits(_cell);
        Z = Company.DepthAt(_cell);
    }

    private static Bearing Opposite(Bearing bearing) =>
        bearing switch
        {
            Bearing.LeftUp => Bearing.RightDown,
            Bearing.RightUp => Bearing.LeftDown,
            Bearing.LeftDown => Bearing.RightUp,
            _ => Bearing.LeftUp,
        };
}
