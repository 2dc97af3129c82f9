namespace Marivos;

/// <summary>
/// Moves what it holds by the time for which it has been shown. The ship's pause does not stop it: a sight is seen in one.
/// </summary>
public sealed class Living(Action<float> pose) : Node, IUpdate
{
    private float _seconds;

    protected override bool RestsWhileHidden => true;

    public void Update(float deltaTime) => pose(_seconds += deltaTime);

    protected override void OnShown(bool shown) => pose(_seconds = 0);
}
