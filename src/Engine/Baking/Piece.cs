namespace Marivos.Engine;

/// <summary>A rectangle of a picture that has a plot of the atlas to itself.</summary>
/// <param name="From">Its upper left corner, from (0, 0), that of the picture, to (1, 1).</param>
/// <param name="Pixels">How many it shows. An odd length ends in the middle of a halved pixel: rounded, the picture would shift.</param>
/// <param name="Width">Of its plot, with the margin.</param>
internal record struct Piece(Vector2 From, Vector2 To, Vector2 Pixels, int Width, int Height)
{
    /// <summary>Around what it shows lie its neighbours' pixels, or its own again: so nothing bleeds in and no seam is seen.</summary>
    public const int Margin = Atlas.Step / 2;

    public Atlas.Plot? Plot
    {
        get;
        set
        {
            field = value;
            Region = new Region(new Vector2(value?.X ?? 0, value?.Y ?? 0) + new Vector2(Margin), Pixels);
        }
    }

    public Region Region { get; private set; } = new(default, Pixels);

    public static int Padded(int length) => (length + Margin * 2 + Atlas.Step - 1) / Atlas.Step * Atlas.Step;
}
