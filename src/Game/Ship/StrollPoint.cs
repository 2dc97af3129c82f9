namespace Marivos;

public enum PersonDir
{
    None,
    LeftUp,
    RigthUp,
    LeftDown,
    RigthDown,
    Left,
    Right,
    Up,
    Down,
}

/// <summary>A place on a deck where people like to stand, and where they look then.</summary>
public sealed class StrollPoint : Node
{
    public PersonDir PersonDir { get; init; }

    /// <summary>How far from it they may stop, so that two don't stand in one spot.</summary>
    public float Offset { get; init; } = 0.3f;

    /// <summary>In the world.</summary>
    public Vector2 RandomPos => Offset == 0 ? WorldPlace : WorldPlace + new Vector2(Spread(), Spread());

    private float Spread() => Get<RandomSource>().Between(-Offset, Offset);
}
