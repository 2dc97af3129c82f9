namespace Marivos;

/// <summary>
/// The golden line around the room that is being worked on. It lies just behind the room, so only its outer half is seen.
/// </summary>
public sealed class RoomRim : Drawn
{
    private const float Line = 0.05f;
    private const float Feather = 0.03f;
    private const float Glow = 0.3f;
    private const float Behind = 0.5f;
    private const float Headroom = 1.2f;

    /// <summary>Clockwise from the back.</summary>
    private readonly Vector2[] _corners;

    public RoomRim(Building room)
    {
        RoomPlan plan = room.Plan;
        Vector2[] cells = [Vector2.Zero, plan.Footprint with { Y = 0 }, plan.Footprint, plan.Footprint with { X = 0 }];
        Vector2[] floor = [.. cells.Select(plan.ToUnits)];
        _corners = [floor.MaxBy(at => at.Y), floor.MaxBy(at => at.X), floor.MinBy(at => at.Y), floor.MinBy(at => at.X)];
        Vector2 low = new(_corners[3].X, _corners[2].Y);
        Vector2 high = new(_corners[1].X, _corners[0].Y + Headroom);
        Heart = (low + high) / 2;
        Span = high - low;
        Width = 2 * Span.X;
        Height = 2 * Span.Y;
        Z = Behind;
        Pass = Pass.Things;
        Tint = Theme.Gold;
        Active = room is not Foredeck; // the bow is round: the corners would jut out over the sea
    }

    /// <summary>Of all that is seen of the room, in its own units.</summary>
    public Vector2 Heart { get; }
    public Vector2 Span { get; }

    /// <summary>Whether a point of the scene lies on the room: on its floor or its walls, or on whoever is in it.</summary>
    public bool Encloses(Vector2 world)
    {
        Vector2 at = ToLocal(world);
        Vector2 up = new(0, Headroom);
        (Vector2 back, Vector2 right, Vector2 front, Vector2 left) = (_corners[0], _corners[1], _corners[2], _corners[3]);
        ReadOnlySpan<Vector2> outline = [back + up, right + up, right, front, left, left + up];
        for (int i = 0; i < outline.Length; i++)
        {
            Vector2 from = outline[i];
            Vector2 side = outline[(i + 1) % outline.Length] - from;
            Vector2 way = at - from;
            if (side.X * way.Y - side.Y * way.X > 0)
                return false;
        }
        return true;
    }

    protected override void Draw(Frame frame)
    {
        Colour gold = Light;
        Colour shine = gold.Fade(0.4f);
        for (int i = 0; i < _corners.Length; i++)
        {
            // Both edges fade over a pixel or two, or the slanting line shows stairs.
            Band(frame, i, -Feather, 0, gold.Fade(0), gold);
            Band(frame, i, 0, Line, gold, gold);
            Band(frame, i, Line, Line + Feather, gold, shine);
            Band(frame, i, Line + Feather, Glow, shine, gold.Fade(0));
        }
    }

    private void Band(Frame frame, int side, float from, float to, Colour inner, Colour outer) =>
        frame.Quad(null, At(side, from, inner), At(side + 1, from, inner), At(side + 1, to, outer), At(side, to, outer));

    private ShapePoint At(int corner, float beyond, Colour colour)
    {
        corner %= _corners.Length;
        Vector2 outwards = corner switch
        {
            0 => new(0, 1.18f),
            1 => new(1.89f, 0),
            2 => new(0, -1.18f),
            _ => new(-1.89f, 0),
        };
        return new ShapePoint(ToWorld(_corners[corner] + outwards * beyond), default, colour);
    }
}
