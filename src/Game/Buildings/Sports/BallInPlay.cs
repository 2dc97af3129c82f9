namespace Marivos;

/// <summary>
/// A ball that goes its round once for each pass of its player's movement, and so pauses and hurries with them. It is gone as
/// soon as they do something else.
/// </summary>
public sealed class BallInPlay : Image, IUpdate
{
    /// <summary>Where the ball is at a share of the pass, and how high it arches on its way there. Heights are in units.</summary>
    public readonly record struct Stop(float Share, Vector2 Cell, float Height, float Arc = 0);

    private Puppet? _player;
    private string _movement = "";

    public required RoomLook Room { get; init; }

    /// <summary>From share 0 to share 1.</summary>
    public required Stop[] Round { get; init; }

    public void Follow(Puppet player)
    {
        _player = player;
        _movement = player.Playing;
    }

    public void Update(float deltaTime)
    {
        if (_player?.Playing != _movement)
            _player = null;
        // Guests are hidden while their room is worked on.
        Active = _player is { Shown: true };
        if (_player != null && Active)
            FlyTo(_player.Time / _player.Length(_movement));
    }

    private void FlyTo(float share)
    {
        int next = 1;
        while (next < Round.Length - 1 && Round[next].Share < share)
            next++;
        Stop from = Round[next - 1];
        Stop to = Round[next];
        float way = (share - from.Share) / (to.Share - from.Share);
        Vector2 cell = Vector2.Lerp(from.Cell, to.Cell, way);
        float height = float.Lerp(from.Height, to.Height, way) + 4 * to.Arc * way * (1 - way);
        Place = Room.Plan.ToUnits(cell) + new Vector2(0, height);
        Z = Room.DepthAt(cell);
    }
}
