/*
 * Alternates between pausing at a corner and walking straight to the next, with the pause timer
 * deciding which. Round needs at least two corners, as the walk begins towards the second.
 */
namespace Marivos;

/// <summary>Somebody of the scenery who walks a round again and again, and pauses at each corner.</summary>
public sealed class Stroller : Node, IUpdate
{
    private const float Speed = 0.42f;

    private int _next = 1;
    /// <summary>
    /// Just above zero, so that the first walk starts through the same branch as later ones, which
    /// sets the animation and bearing.
    /// </summary>
    private float _pause = 0.01f;

    public required Puppet Puppet { get; init; }
    public required Vector2[] Round { get; init; }
    public string Pastime { get; init; } = "idle";
    public float PauseSeconds { get; init; } = 2.5f;

    protected override bool RestsWhileHidden => true;

    public void Update(float deltaTime)
    {
        Vector2 way = Round[_next] - Place;
        if (_pause > 0)
        {
            if ((_pause -= deltaTime) <= 0)
                Puppet.Play("walk", BearingOf(way));
        }
        else if (way.Length() > Speed * deltaTime)
            Place += Vector2.Normalize(way) * Speed * deltaTime;
        else
        {
            _next = (_next + 1) % Round.Length;
            _pause = PauseSeconds;
            // Here way is still what was left of the finished stretch, so the pause keeps its left
            // or right.
            Puppet.Play(Pastime, way.X < 0 ? Bearing.LeftDown : Bearing.RightDown);
        }
        Z = OutsideDepth.At(Place);
    }

    /// <summary>
    /// No sideways movement counts as right, and no upward movement as down.
    /// </summary>
    private static Bearing BearingOf(Vector2 way) =>
        (way.X < 0, way.Y > 0) switch
        {
            (true, true) => Bearing.LeftUp,
            (false, true) => Bearing.RightUp,
            (true, false) => Bearing.LeftDown,
            _ => Bearing.RightDown,
        };
}
