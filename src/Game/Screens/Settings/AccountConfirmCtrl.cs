namespace Marivos;

/// <summary>A button that wakes after five seconds, so that nobody replaces or deletes a ship by mistake.</summary>
public sealed class AccountConfirmCtrl : Box, IUpdate
{
    public const int WaitSeconds = 5;

    private int _waitTimer;
    private float _timer;
    private string _btnTitleKey = "";

    public required SlabButton btn { get; init; }

    /// <summary>Keeps it asleep beyond its countdown, which is not shown meanwhile: it would promise that the button wakes.</summary>
    public bool Held
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    private bool CanClick => _waitTimer == 0 && !Held;

    public void Init(string btnTitleKey, Action onClick)
    {
        _btnTitleKey = btnTitleKey;
        _waitTimer = WaitSeconds;
        _timer = 0;
        btn.RemoveAllListeners();
        btn.OnClick(onClick);
        Refresh();
    }

    public void Update(float deltaTime)
    {
        if (_waitTimer == 0 || !Shown)
            return;
        _timer += deltaTime;
        if (_timer < 1)
            return;
        _timer = 0;
        _waitTimer--;
        Refresh();
    }

    private void Refresh()
    {
        btn.Interactable = CanClick;
        btn.Caption.Compose(null, () => I18n.GetTextOrNull(_btnTitleKey) + (_waitTimer > 0 && !Held ? $"({_waitTimer})" : ""));
    }
}
