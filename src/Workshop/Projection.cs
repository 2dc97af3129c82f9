namespace Marivos.Workshop;

/// <summary>How everything aboard is seen.</summary>
public static class Projection
{
    /// <summary>One cell of height on the screen, in units.</summary>
    public const float CellHeight = 0.552f;
}
