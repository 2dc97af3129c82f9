namespace Marivos;

/// <summary>Fades its parent, the controls of a screen, while another screen in front has a top line of its own.</summary>
public sealed class Receding : Node, IUpdate
{
    private const float Seconds = 0.15f;

    private static readonly EUILayer[] FrontToBack = [EUILayer.overlay, EUILayer.top, EUILayer.center, EUILayer.bottom];

    private UISystem UISystem => field ??= Get<UISystem>();
    private UIPanel? Own => field ??= Above<UIPanel>();

    // Asked in each frame rather than told: however the other screen closes, these come back.
    public void Update(float deltaTime) =>
        Parent!.Alpha = Math.Clamp(Parent.Alpha + (IsCovered() ? -deltaTime : deltaTime) / Seconds, 0, 1);

    private bool IsCovered()
    {
        foreach (EUILayer layer in FrontToBack)
        {
            IReadOnlyList<UIExecutor> screens = UISystem.GetShowingPanel(layer);
            for (int i = screens.Count - 1; i >= 0; i--)
                if (screens[i].GetPanel() is ScenePausingPanel { HidesMainScreen: true, LetsTapsThrough: false } front)
                    return front != Own;
        }
        return false;
    }
}

public static class RecedingControls
{
    extension<T>(T controls)
        where T : Box
    {
        /// <summary>Gives way to a screen with a top line of its own.</summary>
        public T Recedes()
        {
            controls.Add(new Receding());
            return controls;
        }
    }
}
