namespace Marivos;

/// <summary>Lets what is in it drift through its box: snow and petals fall, sparks rise. Each fades in and out at the edges.</summary>
public sealed class Flurry : Box, IUpdate
{
    private const float Sway = 18;

    private float _time;

    /// <summary>Units in a second; below 0 they rise.</summary>
    public required float Fall { get; init; }

    protected override bool RestsWhileHidden => true;

    public void Update(float deltaTime)
    {
        _time += deltaTime;
        for (int i = 0; i < Children.Count; i++)
        {
            // Irrational steps scatter them evenly, without drawing on the game's chance.
            float across = i * 0.618034f % 1;
            float pace = 0.6f + i * 0.56984f % 1;
            float way = i * 0.754878f + _time * pace * Fall / Height;
            float down = way - MathF.Floor(way);
            Node flake = Children[i];
            flake.X = (across - 0.5f) * (Width - 4 * Sway) + MathF.Sin(_time * pace + i) * Sway;
            flake.Y = (0.5f - down) * Height;
            flake.Rotation = MathF.Sin(_time * pace * 0.7f + i) * 40;
            flake.Alpha = MathF.Min(1, 8 * MathF.Min(down, 1 - down));
        }
    }
}
