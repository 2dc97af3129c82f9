namespace Marivos;

/// <summary>Fades its parent, the controls of a screen, for as long as screens in front want the bare scene behind them.</summary>
public sealed class Receding : Node
{
    private const float Seconds = 0.15f;

    private int _wishes;

    public void Recede() => Fade(++_wishes);
    public void Return() => Fade(--_wishes);

    private void Fade(int wishes)
    {
        this.StopAnimations();
        if (!Destroyed)
            Animate().Append(Seconds, Parent!.Fading(wishes > 0 ? 0 : 1));
    }
}
