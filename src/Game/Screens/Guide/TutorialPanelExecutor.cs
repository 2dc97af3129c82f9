namespace Marivos;

/// <summary>Show it with a <see cref="TutMode"/> and what that guide needs; <see cref="TutorialManager"/> knows when.</summary>
public sealed class TutorialPanelExecutor() : DialogExecutor(EUILayer.overlay, typeof(TutorialPanel))
{
    public TutorialPanel? Overlay => GetPanel() as TutorialPanel;

    /// <summary>While the player deals with another screen, the back key is for that one.</summary>
    public override bool OnlyFloats => Overlay is { StandsAside: true, SignsIn: false };

    /// <summary>Pressed in haste, it must not end a guide, but it closes the form that opens over one.</summary>
    public override bool Escape()
    {
        Overlay?.CloseLogin();
        return true;
    }

    /// <summary>Without arguments the running guide moves on; else the one that comes first among them, if it runs.</summary>
    public void TutorialNextStep(params object?[] args) => Invoke(TutorialPanel.TutorialNextStep, args);

    public void SetTutParas(params object?[] args) => Invoke(TutorialPanel.SetTutParas, args);

    public void SetCurStep(TutMode mode, int step) => Invoke(TutorialPanel.SetCurStep, mode, step);

    // Asked in every frame, so they go without boxing.
    public TutMode CurTutMode() => Overlay?.Mode ?? TutMode.None;

    public int CurStep() => Overlay?.Step ?? 0;
}
