using Zenthal.Components;

namespace Marivos;

/// <summary>Turns what is loaded and what was saved into the running scene. Each step relies on those before it.</summary>
public sealed class SceneCreator : AbstractExecutor
{
    public const int Start = 0, HadShowingPanel = 101;

    /// <summary>The main screen lies below these: it is no dialog.</summary>
    private static readonly EUILayer[] DialogLayers = [EUILayer.center, EUILayer.overlay, EUILayer.pop, EUILayer.top];

    private UISystem UISystem => field ??= Get<UISystem>();

    public override void Invoke(int msgID, params object?[] args)
    {
        if (msgID == Start)
            StartGame();
    }

    public override object? InvokeReturn(int msgID, object? defaultValue, params object?[] args) =>
        msgID == HadShowingPanel ? CheckHadShowingPanel() : defaultValue;

    /// <summary>Whether a dialog is open. Flying coins are none.</summary>
    public bool CheckHadShowingPanel()
    {
        foreach (EUILayer layer in DialogLayers)
        {
            IReadOnlyList<UIExecutor> showing = UISystem.GetShowingPanel(layer);
            for (int i = 0; i < showing.Count; i++)
                if (showing[i].PanelName != "CoinAnimPanel")
                    return true;
        }
        return false;
    }

    private void StartGame()
    {
        CreateSceneUI();
        Get<MainThreadDispatch>().Initialize();
        Get<GameManager>().Loaded = true;
    }

    private void CreateSceneUI()
    {
        Get<StaminaManager>().Start();
        Get<UserManager>().CaluOfflineTime(isFirst: true);
    }
}
