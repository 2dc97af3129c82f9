namespace Marivos.Workshop;

/// <summary>A thing of any size in the middle of a square, as large as it fits: for the cards of a screen.</summary>
/// <param name="thing">Its recipe at a density.</param>
public sealed class Thumbnail(Func<float, Recipe> thing) : Recipe
{
    private const int Side = 224;
    private const int Margin = 10;
    private const int TrialDensity = 40;

    public override string Fingerprint() => $"thumbnail{Side}-{thing(TrialDensity).Fingerprint()}";

    public override Bitmap Bake()
    {
        Bitmap trial = thing(TrialDensity).Bake();
        Bitmap fitted = thing(TrialDensity * (Side - 2f * Margin) / Math.Max(Math.Max(trial.Width, trial.Height), 16)).Bake();
        var square = new Bitmap(Side, Side);
        int width = Math.Min(fitted.Width, Side);
        int height = Math.Min(fitted.Height, Side);
        for (int y = 0; y < height; y++)
            fitted
                .Pixels.AsSpan(y * fitted.Width * 4, width * 4)
                .CopyTo(square.Pixels.AsSpan(((y + (Side - height) / 2) * Side + (Side - width) / 2) * 4));
        return square;
    }
}
