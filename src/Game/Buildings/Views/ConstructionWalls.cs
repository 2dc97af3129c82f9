namespace Marivos;

/// <summary>The back walls of a room that is being built: a frame that is boarded up as the work goes on.</summary>
public sealed class ConstructionWalls : Node
{
    /// <summary>A stretch of wall, and its pictures from the bare frame to the last board.</summary>
    public sealed record Bay(Image Look, Picture?[] Stages);

    public required IReadOnlyList<Bay> Bays { get; init; }

    /// <summary>Row by row, and in each row bay by bay.</summary>
    /// <param name="progress">From 0 to 1.</param>
    public void Rise(float progress)
    {
        for (int i = 0; i < Bays.Count; i++)
        {
            (Image look, Picture?[] stages) = Bays[i];
            int rows = stages.Length - 1;
            float lead = 1 - (i + 0.5f) / Bays.Count;
            look.Flip(stages[Math.Clamp((int)(progress * rows + lead), 0, rows)]);
        }
    }
}
