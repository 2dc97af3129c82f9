namespace Marivos;

/// <summary>
/// Moves what it holds by the time for which it has been shown. The ship's pause does not stop it: a sight is seen in one.
/// </summary>
public sealed class Living(Action<float> pose) : Node, IUpdate
{
    private float _seconds;

    public void Update(float deltaTime)
    {
        if (Shown)
            pose(_seconds += deltaTime);
    }

    protected override void OnShown(bool shown) => pose(_seconds = 0);
}
