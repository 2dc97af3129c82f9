namespace Marivos;

/// <summary>Show it with a <see cref="TutMode"/> and what that guide needs; <see cref="TutorialManager"/> knows when.</summary>
public sealed class TutorialPanelExecutor() : DialogExecutor(EUILayer.overlay, typeof(TutorialPanel))
{
    public TutorialPanel? Overlay => GetPanel() as TutorialPanel;

    /// <summary>Without arguments the running guide moves on; else the one that comes first among them, if it runs.</summary>
    public void TutorialNextStep(params object?[] args) => Invoke(TutorialPanel.TutorialNextStep, args);

    public void SetTutParas(params object?[] args) => Invoke(TutorialPanel.SetTutParas, args);

    public void SetCurStep(TutMode mode, int step) => Invoke(TutorialPanel.SetCurStep, mode, step);

    // Asked in every frame, so they go without boxing.
    public TutMode CurTutMode() => Overlay?.Mode ?? TutMode.None;

    public int CurStep() => Overlay?.Step ?? 0;
}
