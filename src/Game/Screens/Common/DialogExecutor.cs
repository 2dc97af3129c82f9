namespace Marivos;

/// <summary>What the executors of dialogs and feasts have in common.</summary>
/// <param name="late">Its template is not among those that are loaded at the start.</param>
public abstract class DialogExecutor(EUILayer layer, Type panelType, bool late = false) : UIExecutor
{
    public override EUILayer UILayer => layer;
    public override Type PanelType => panelType;
    public override EPanelInstantiateMode InstantiateMode => late ? EPanelInstantiateMode.addressableSync : base.InstantiateMode;
    public override string AddressableSyncPath => late ? UICommon.AddressableSyncPath : "";

    /// <summary>A screen that closes because the game ends must not open the next one.</summary>
    public bool GameEnds { get; private set; }

    public bool GuideRuns => Get<TutorialManager>().CurMode() != TutMode.None;

    /// <summary>A guide leaves no way but its own.</summary>
    public override bool Escape() => GuideRuns || base.Escape();

    /// <summary>The usual answer to the back key.</summary>
    protected bool CloseUnlessGuided()
    {
        if (!GuideRuns)
            Hide(destroy: true, hard: true);
        return true;
    }

    /// <summary>The same for a panel that has its own way of closing.</summary>
    protected bool InvokeUnlessGuided(int msgID)
    {
        if (!GuideRuns)
            Invoke(msgID);
        return true;
    }

    protected override void Disposeable(bool disposing)
    {
        GameEnds = true;
        base.Disposeable(disposing);
    }
}
