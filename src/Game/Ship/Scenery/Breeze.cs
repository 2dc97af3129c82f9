namespace Marivos;

/// <summary>Sways a tree about its foot. The gusts run along the quay.</summary>
public sealed class Breeze : Node, IUpdate
{
    private double _time;

    public required Node Tree { get; init; }

    public void Update(float deltaTime)
    {
        _time += deltaTime;
        double gust = _time * 1.2 - Tree.X * 0.6;
        Tree.Rotation = (float)Math.Sin(gust) * 1.1f;
    }
}
