namespace Marivos.Engine;

/// <summary>
/// How long a tenant of the atlas will stay. Each kind has blocks of its own: a few heads and hands left among the pieces of a floor
/// would keep the next floor out.
/// </summary>
public enum Lease
{
    /// <summary>Of room that is in no block yet.</summary>
    None,

    /// <summary>As long as the scene: people, small things, sketches, screens.</summary>
    Lasting,

    /// <summary>As long as the camera is near.</summary>
    Passing,
}
