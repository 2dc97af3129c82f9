namespace Marivos.Engine;

/// <summary>Spins its parent about the upright axis, like a coin. It grows narrow, and then shows its mirror image.</summary>
public sealed class Rotate : Node, IUpdate
{
    private const float DegreesASecond = 100;

    private double _angle;
    private float _width;

    public void Update(float deltaTime)
    {
        _angle += deltaTime * DegreesASecond;
        Parent!.ScaleX = _width * (float)Math.Cos(double.DegreesToRadians(_angle));
    }

    protected override void OnStart() => _width = Parent!.ScaleX;
}
