namespace Pelorn;

public abstract class LoadingPanel : UIPanel
{
    public override void Invoke(int msgID, object?[] args)
    {
        if (msgID == LoadingExecutor.MSG_SetProcess)
            SetProcess((float)args[0]!);
    }

    /// <summary>From 0 to 1.</summary>
    public abstract void SetProcess(float value);
}

/// <summary>The loading screen follows the loader by itself. Its bar keeps the last tenth for a short run when all is loaded.</summary>
public sealed class LoadingExecutor : UIExecutor
{
    public const int MSG_SetProcess = 0;

    private const float WhileLoading = 0.9f;
    private const float LastRunSeconds = 0.2f;

    private Sequence? _lastRun;

    public override EUILayer UILayer => EUILayer.bottom;
    public override Type PanelType => typeof(LoadingPanel);
    public override EPanelInstantiateMode InstantiateMode => EPanelInstantiateMode.addressableSync;
    public override string AddressableSyncPath => "Main/UIPanels/{0}";

    private ResSystem Loader => field ??= Get<ResSystem>();

    protected override void OnInit() => Loader.Process.Register(LoadingProcess);

    protected override void Disposeable(bool disposing)
    {
        base.Disposeable(disposing);
        _lastRun?.Kill();
        Loader.Process.UnRegister(LoadingProcess);
    }

    private void LoadingProcess(float value)
    {
        if (value is < 0 or float.NaN)
        {
            Hide();
            return;
        }
        _lastRun?.Kill();
        if (!IsShowing)
            Show();
        if (value <= 1)
            SetProcess(value * WhileLoading);
        else
            _lastRun = Get<LifetimeQuarnUtility>()
                .Animate()
                .Append(LastRunSeconds, Movements.Counting(WhileLoading, 1, SetProcess), Ease.InOutSine)
                .Call(Finish);
    }

    private void SetProcess(float value) => Invoke(MSG_SetProcess, value);

    private void Finish()
    {
        Loader.UILoadFinish();
        Hide();
    }
}
