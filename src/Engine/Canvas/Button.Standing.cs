namespace Marivos.Engine;

// Since when a button has been where it is and what it is: the pointer asks before it lets a tap through.
public partial class Button
{
    /// <summary>How much of half its smaller side it may sway or swell, as under a finger, and still stand.</summary>
    private const float MostSway = 0.8f;

    private bool _watched;
    private bool _inScene;
    private Vector2 _place;
    private float _size;
    private int _stoodFor;

    /// <summary>It always comes back to where the player knows it to be, so a tap can be meant for it while it is still on its way.</summary>
    public bool KeepsPlace { get; set; }

    /// <summary>In the seconds of the clock; in the future while nobody has looked yet.</summary>
    internal double StandsSince { get; private set; } = double.PositiveInfinity;

    /// <summary>Tells what a tap on it does from what it did. A button that means something else stands anew, wherever it is.</summary>
    protected internal virtual int Meaning => GetType().GetHashCode();

    /// <summary>False once it is hidden: then it is watched no longer.</summary>
    internal bool Watch(double now)
    {
        _watched = Shown;
        if (!Shown)
            StandAnew();
        else if (StandsSince > now || _stoodFor != Meaning || HasMoved())
            Stand(now);
        return _watched;
    }

    private void StandAnew() => StandsSince = double.PositiveInfinity;

    private void AskToBeWatched()
    {
        if (!_watched)
            Stage!.Buttons.Add(this);
        _watched = true;
    }

    private void Stand(double now)
    {
        StandsSince = now;
        _stoodFor = Meaning;
        _inScene = InScene;
        (_place, _size) = Measure();
    }

    /// <summary>In the scene it is the view that moves, with all that is in it.</summary>
    private bool HasMoved()
    {
        if (_inScene || KeepsPlace)
            return false;
        (Vector2 place, float size) = Measure();
        float sway = _size * MostSway;
        return Vector2.Distance(place, _place) > sway || MathF.Abs(size - _size) > sway;
    }

    private (Vector2 Place, float Size) Measure()
    {
        Vector2 middle = ToWorld(Centre);
        float halfSide = MathF.Min(Width, Height) / 2;
        return (middle, Vector2.Distance(middle, ToWorld(Centre + new Vector2(halfSide, 0))));
    }
}
